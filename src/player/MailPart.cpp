#include "player/MailPart.h"
#include "core/Log.h"
#include "player/Net.h"
#include <algorithm>

void MailPart::clearMailList() {
    mUnReadMailArray.clear();
    mReadMailArray.clear();
}

// Keeps the list sorted, newest first.
static void insert(std::vector<MailPtr>& list, MailPtr mail) {
    const auto place = std::ranges::upper_bound(list, mail->mReveiceTime, std::greater(),
                                                [](const MailPtr& each) { return each->mReveiceTime; });
    list.insert(place, std::move(mail));
}

void MailPart::addUnReadMail(MailPtr mail) { insert(mUnReadMailArray, std::move(mail)); }
void MailPart::addReadMail(MailPtr mail) { insert(mReadMailArray, std::move(mail)); }

void MailPart::addMail(MailPtr mail) {
    if (mail->mState == MailState_Unread) return addUnReadMail(std::move(mail));
    if (mail->mState == MailState_Read || mail->mState == MailState_Taken)
        return addReadMail(std::move(mail));
    Log_PrintEmphasis("error mail state!", mail->mState);
}

bool MailPart::destroyMail(const MailPtr& mail) { return std::erase(mUnReadMailArray, mail) != 0; }

void MailPart::readMail(const MailPtr& mail) {
    if (!destroyMail(mail)) return;
    mail->mState = MailState_Read;
    addMail(mail);
}

MailPtr MailPart::getMailForId(int id) const {
    for (const auto* list : {&mUnReadMailArray, &mReadMailArray})
        if (const auto found = std::ranges::find(*list, id, &Mail::mID); found != list->end()) return *found;
    Log_PrintEmphasis("没有该邮件", id);
    return nullptr;
}

bool MailPart::hasWaitingMail() const { return !mUnReadMailArray.empty() || hasReadMailWithGifts(); }

bool MailPart::hasReadMailWithGifts() const {
    return std::ranges::any_of(mReadMailArray, [](const MailPtr& mail) { return mail->isReadWithGifts(); });
}

void MailPart::RequestOpenMail(int id) { Net_Ask(LgcOBuff_New(MsgId_Mail_Open).outputInt(id)); }

void MailPart::RequestReadMail() { Net_Send(LgcOBuff_New(MsgId_Mail_Read)); }
void MailPart::RequestGetPrize(int id) { Net_Ask(LgcOBuff_New(MsgId_Mail_GetPrize).outputInt(id)); }
