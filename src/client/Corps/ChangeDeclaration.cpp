// The dialog in which a guild's leader changes its declaration, the text that introduces it to other players.
#include "core/Log.h"
#include "player/CorpsPart.h"
#include "player/EntityClient.h"
#include "ui/ForbiddenWords.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::shared_ptr<TextField> text;
};
ScreenLayer<Widgets> layer;

void change() {
    CorpsPart& part = *getHero()->getCorpsPart();
    const std::string& text = layer->text->text();
    if (text == part.getDeclaration()) {
        Log_PrintInfo("declaration no change");
        return StringEffecf_FloatWord(4125);
    }
    part.requestSetDeclaration(String_Check(text).text);
}

NodePtr ChangeDeclaration_Load() {
    return layer.load(
        "Corps/ChangeDeclaration",
        [](Widgets& ui, const NodePtr& root) {
            ui.text = find<TextField>(root, "field_text");
            onClick(root, "button_ok", change);
        },
        DuskBackdrop);
}

void ChangeDeclaration_Show() { layer->text->setText(""); }
} // namespace

extern const ScreenCode Screen_ChangeDeclaration{
    .load = ChangeDeclaration_Load, .show = ChangeDeclaration_Show, .closesOnOutsideTap = true};
