// Reads the server's messages about mail: the list of letters, new letters, and the replies to requests.
#include "client/Home/Home.h"
#include "client/Mail/MailMain.h"
#include "client/Mail/MailOpen.h"
#include "client/Session/MessageList.h"
#include "core/ReadId.h"
#include "player/Analytics.h"
#include "player/MailPart.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"
#include <algorithm>

void Net_OnMsgId_Mail_Update(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 14;
    std::vector<MailPtr> mails(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entrySize)));
    for (MailPtr& mail : mails) {
        mail = std::make_shared<Mail>();
        mail->mID = reader.inputInt();
        mail->mState = reader.inputByte();
        mail->mTitle = reader.inputString();
        mail->mReveiceTime = reader.inputInt();
        mail->mHasPrizen = reader.inputByte() == 1;
        mail->mSenderName = reader.inputString();
    }
    if (reader.failed()) return;
    player.getMailPart()->clearMailList();
    for (MailPtr& mail : mails) player.getMailPart()->addMail(std::move(mail));
    Home_RefreshTip("MailMain");
}

void Net_OnMsgId_Mail_Recv(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const auto mail = std::make_shared<Mail>();
    mail->mID = reader.inputInt();
    mail->mTitle = reader.inputString();
    mail->mReveiceTime = reader.inputInt();
    mail->mHasPrizen = reader.inputByte() == 1;
    reader.inputByte();
    if (reader.failed()) return;
    player.getMailPart()->addMail(mail);
    Home_RefreshTip("MailMain");
}

void LgcNet_OnMsgId_Mail_Open(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int id = readId(reader);
    const std::string title = reader.inputString(), text = reader.inputString();
    reader.inputUInt();
    std::int64_t amounts[5];
    for (std::int64_t& amount : amounts) amount = reader.inputUInt();
    const std::string goods = reader.inputString();
    if (reader.failed()) return;
    const MailPtr mail = player.getMailPart()->getMailForId(id);
    if (!mail) return;
    mail->mDiamond = amounts[0];
    mail->mGold = amounts[1];
    mail->mHonor = amounts[2];
    mail->mCrystal = amounts[3];
    mail->mSP = amounts[4];
    mail->mPacks = goods;
    UIManager_UnLoad("Loading");
    UIManager_LoadLayer("MailOpen");
    MailOpen_SetData(mail->mID);
    UIManager_Show("MailOpen");
    MailOpen_SetContent(mail->mID, title, text);
}

void LgcNet_OnMsgId_Mail_Read(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool opens = reader.inputByte() == 1;
    if (!reader.failed() && opens) UIManager_Show("MailMain");
}

void LgcNet_OnMsgId_Mail_GetPrize(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const bool done = reader.inputByte() == 1;
    const int id = readId(reader);
    if (reader.failed() || !done) return;
    const MailPtr mail = player.getMailPart()->getMailForId(id);
    if (mail) {
        Analytics_Reward(static_cast<int>(std::min<std::int64_t>(mail->mDiamond, INT32_MAX)), mail->mTitle);
        mail->mState = MailState_Taken;
    }
    UIManager_UnLoad("Loading");
    MailOpen_PrizeTaken(static_cast<int>(id));
    Home_RefreshTip("MailMain");
    StringEffecf_FloatWord(1040);
}
