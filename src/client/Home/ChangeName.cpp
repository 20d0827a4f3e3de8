#include "client/Home/ChangeName.h"
#include "client/Session/CreateActorInfo.h"
#include "game/ActorName.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::shared_ptr<TextField> name;
    std::shared_ptr<Label> cost, price;
    NodePtr diamond;
    bool canClick = true; // false while the server checks a new name
};
ScreenLayer<Widgets> layer;

bool hasRenamePrice(const Player& player) { return player.getInt(Player_God_FirstRename) == 1; }

void ChangeName_rename(const std::string& current, const std::string& name) {
    enum { Same = 3026, Invalid = 3027, TooExpensive = 2014 };
    const auto player = getHero();
    if (name == current) return StringEffecf_FloatWord(Same);
    if (!CreateActorInfo_CheckActorName(name)) return StringEffecf_FloatWord(Invalid);
    if (hasRenamePrice(*player) && !player->isMoneyEnough(ActorName_Price()))
        return StringEffecf_FloatWord(TooExpensive);
    layer->canClick = false;
    player->lgcRequestRename(name);
}

void pickRandomName() {
    CreateActorInfo_RandomName();
    layer->name->setText(CreateActorInfo_GetActorInfo().name);
}

void confirm() {
    if (layer->canClick) ChangeName_rename(getHero()->getName(), layer->name->text());
}

void showTexts(const NodePtr& root, TextField& field) {
    StringEffecf_SetStringToCfg(*find<Label>(root, "Text_title"), 3032);
    StringEffecf_SetStringToCfg(*find<Label>(root, "Text_tips"), 3008);
    const auto placeholder = StringEffect_GetWords(3009);
    if (!placeholder) return;
    field.setPlaceholder(placeholder->text);
    field.setTextColor(placeholder->color);
}

NodePtr ChangeName_Load() {
    return layer.load(
        "Home/ChangeName",
        [](Widgets& ui, const NodePtr& root) {
            ui.name = find<TextField>(root, "TextField_inputname");
            ui.cost = find<Label>(root, "Text_renameTips");
            ui.price = find<Label>(root, "Text_price");
            ui.diamond = find(root, "Image_cost");
            showTexts(root, *ui.name);
            onClick(root, "Button_random", pickRandomName);
            onClick(root, "Button_ok", confirm);
            onClick(root, "Button_close", [] { UIManager_Hide("ChangeName"); });
        },
        DimBackdrop);
}

void ChangeName_Show() {
    layer->canClick = true;
    const bool hasPrice = hasRenamePrice(*getHero());
    layer->price->setText(std::to_string(ActorName_Price()));
    layer->price->setVisible(hasPrice);
    layer->diamond->setVisible(hasPrice);
    StringEffecf_SetStringToCfg(*layer->cost, hasPrice ? 3010 : 3011);
    layer->cost->setAnchor({hasPrice ? 1 : 0.5, 0.5}); // text left of the price, or centred without it
}
} // namespace

void ChangeName_Callback(int code) {
    enum { Done = 1 };
    constexpr std::pair<int, int> refusals[] = {
        {1000, 3028}, {1001, 3029}, {1002, 3030}, {1005, 3027}, {1006, 2014}};
    if (code == Done) UIManager_Hide("ChangeName");
    for (const auto& [refusal, text] : refusals)
        if (code == refusal) StringEffecf_FloatWord(text);
    if (layer) layer->canClick = true;
}

extern const ScreenCode Screen_ChangeName{.load = ChangeName_Load, .show = ChangeName_Show};
