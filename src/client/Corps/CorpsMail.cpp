// The dialog in which a guild's leader writes a mail to all members.
#include "core/Clock.h"
#include "core/Scheduler.h"
#include "core/Text.h"
#include "player/CorpsPart.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ui/Countdown.h"
#include "ui/ForbiddenWords.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr date;
    std::shared_ptr<TextField> text;
    AskOnce request; // a second tap doesn't send the mail again
};
ScreenLayer<Widgets> layer;

void send() {
    const std::string& text = layer->text->text();
    if (text.empty()) return StringEffecf_FloatWord(4082);
    const auto player = getHero();
    CorpsPart& part = *player->getCorpsPart();
    if (part.getOwnCorpsInfo().LeaderId != player->getActorId()) return StringEffecf_FloatWord(4077);
    // In a mail, # begins markup, and ## stands for a plain #.
    layer->request.ask([&] { part.requestSendMail(replaceText(String_Check(text).text, "#", "##")); });
}

void showDate() { writeText(layer->date, timeText("%Y.%m.%d %X", TimerHandler.scheduler->clocks().wall())); }

NodePtr CorpsMail_Load() {
    return layer.load(
        "Corps/CorpsMail",
        [](Widgets& ui, const NodePtr& root) {
            ui.date = find(root, "text_date");
            ui.text = find<TextField>(root, "field_text");
            onClick(root, "button_ok", send);
            Countdown_EachSecond(root, showDate);
        },
        DuskBackdrop);
}

void CorpsMail_Show() {
    showDate();
    layer->text->setText("");
    layer->request.answered(); // the player writes another mail
}
} // namespace

extern const ScreenCode Screen_CorpsMail{
    .load = CorpsMail_Load, .show = CorpsMail_Show, .closesOnOutsideTap = true};
