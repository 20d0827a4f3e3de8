#include "client/Battle/BattleFail.h"
#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleScene.h"
#include "client/Home/Places.h"
#include "core/Log.h"
#include "game/GameDef.h"
#include "ui/AudioManager.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    int barriertype = BATTLE_TYPE::Normal;
};
ScreenLayer<Widgets> layer;

void BattleFail_Close() {
    const int type = layer->barriertype;
    UIManager_Hide("BattleFail");
    BattleResults_GoBack(type, false);
}

void BattleFail_OnButtonClose() {
    BattlePauseBox_ReturnMusicState();
    BattleFail_Close();
}

void BattleFail_OnButtonData() { BattleResults_ShowData(layer->barriertype); }

void closeAndGo(const NodePtr& root, const char* button, Place place) {
    onClick(root, button, [place] {
        BattlePauseBox_KeepMusicState();
        BattleFail_Close();
        Places_Go(place);
    });
}

NodePtr BattleFail_Load() {
    return layer.load("Battle/BattleFail", [](Widgets&, const NodePtr& root) {
        onQuietTap(find<Widget>(root, "btn_close"), BattleFail_OnButtonClose);
        onClick(root, "btn_data", BattleFail_OnButtonData);
        closeAndGo(root, "btn_develop", Place::Heroes);
        closeAndGo(root, "btn_summon", Place::Summon);
        closeAndGo(root, "btn_rebuild", Place::Bag);
    });
}

void BattleFail_Show() {
    BattleResults_ShowGround(layer.root(), layer->barriertype, BattleScene->wave);
    constexpr int hint = 1028;
    StringEffecf_SetStringToCfg(*find<Label>(layer.root(), "lab_lose"), hint);
    layer.root()->delay(0.1, [] { AudioManager.playEffect("fight_lose.mp3"); });
    layer.player()->play(0);
}
} // namespace

void BattleFail_SetData(int battleType) {
    if (layer) layer->barriertype = battleType;
}
extern const ScreenCode Screen_BattleFail{
    .load = BattleFail_Load, .show = BattleFail_Show, .touchBegan = [](const Touch&) {
        Log_PrintEmphasis("BattleFail:onTouchBegan");
        return true;
    }};
