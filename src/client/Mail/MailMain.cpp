#include "client/Mail/MailMain.h"
#include "core/Clock.h"
#include "core/Scheduler.h"
#include "game/Mail.h"
#include "player/EntityClient.h"
#include "player/MailPart.h"
#include "ui/Countdown.h"
#include "ui/LabelText.h"
#include "ui/RowPattern.h"
#include "ui/Screen.h"

AccountState<MailMainState> MailMain;

namespace {
struct Widgets {
    NodePtr root;
    std::shared_ptr<RowList> rows;
    // The ids of the letters in the list. A letter that arrives or is read changes currentList() at once, but
    // the list only when it is shown anew.
    std::vector<int> listed;
};
ScreenLayer<Widgets> layer;

const std::vector<MailPtr>& currentList() {
    static const std::vector<MailPtr> none;
    const MailPart& part = *getHero()->getMailPart();
    return MailMain->sign == 0 ? part.getUnReadMailList() : part.getReadMailList();
}

void openMail(int mailId) {
    if (mailId == 0) return;
    getHero()->getMailPart()->RequestOpenMail(mailId);
}

void fillRow(const WidgetPtr& row, int index) {
    constexpr std::int64_t day = 86400;
    const MailPtr found = getHero()->getMailPart()->getMailForId(layer->listed[index]);
    row->setVisible(found != nullptr); // the server may have deleted the letter
    if (!found) return;
    const Mail& mail = *found;
    find<Image>(row, "img_ico")
        ->setPicture(MailMain->sign == 0 ? "Mail/icon_mail_on.png" : "Mail/icon_mail_off.png");
    writeToFit(find(row, "lab_title"), mail.mTitle);
    writeToFit(find(row, "lab_name"), mail.mSenderName.empty() ? "送灯所" : mail.mSenderName);
    writeText(find(row, "lab_date"), timeText("%Y-%m-%d", mail.mReveiceTime));
    const std::int64_t age = TimerHandler.scheduler->clocks().wall() - mail.mReveiceTime;
    writeText(find(row, "lab_left"), std::to_string(Mail_DaysKept - (age >= 0 ? age : age - day + 1) / day));
    find(row, "img_gift")->setVisible(mail.mHasPrizen && mail.mState != MailState_Taken);
    find(row, "img_forgotten")->setVisible(mail.isReadWithGifts());
    onClick(row, [id = mail.mID] { openMail(id); });
}

void showForgotten() {
    find(layer->root, "img_waits")->setVisible(getHero()->getMailPart()->hasReadMailWithGifts());
}

void showTab(int sign) {
    MailMain->sign = sign;
    const NodePtr& root = layer->root;
    for (const auto& [button, shown] : {std::pair{"Button_1", sign == 0},
                                        {"Button_2", sign == 1},
                                        {"Button_3", sign == 1},
                                        {"Button_4", sign == 0}})
        find(root, button)->setVisible(shown);
    layer->listed.clear();
    for (const MailPtr& mail : currentList()) layer->listed.push_back(mail->mID);
    const int count = static_cast<int>(layer->listed.size());
    if (sign == 0) {
        find(root, "img_remind")->setVisible(count > 0);
        find(root, "lab_unum")->setVisible(count > 0);
        writeText(find(root, "lab_unum"), std::to_string(count));
    }
    showForgotten();
    find(root, "lab_nomails")->setVisible(sign == 0 && count == 0);
    layer->rows->setCount(count);
}

NodePtr MailMain_Load() {
    return layer.load("Mail/MailMain", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.rows = RowPattern_Create(root, "ScrollView_1", "Panel_1", fillRow);
        // Updates in each row how many days are left until the letter is deleted.
        Countdown_EachSecond(root, [] { layer->rows->refill(); });
        onClick(root, "btn_close", [] { UIManager_Hide("MailMain"); });
        onClick(root, "Button_2", [] { showTab(0); });
        onClick(root, "Button_4", [] { showTab(1); });
    });
}

void MailMain_Show() { showTab(0); }

void enter() { getHero()->getMailPart()->RequestReadMail(); }

std::optional<bool> hasRedDot() { return getHero()->getMailPart()->hasWaitingMail(); }
} // namespace

void MailMain_Refresh() {
    if (!layer) return;
    if (MailMain->sign == 0) return showTab(0);
    showForgotten();
    layer->rows->refill();
}

extern const ScreenCode Screen_MailMain{
    .load = MailMain_Load, .show = MailMain_Show, .enter = enter, .hasRedDot = hasRedDot};
