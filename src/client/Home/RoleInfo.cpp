#include "client/Home/RoleInfo.h"
#include "client/Home/HomeStaminaTip.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "ui/AudioManager.h"
#include "ui/Countdown.h"
#include "ui/ExitBox.h"
#include "ui/Global.h"
#include "ui/HeroHead.h"
#include "ui/Screen.h"

namespace {
struct RoleInfoState {
    // True if the server's time is known, which the page needs to count down to the next point of stamina.
    // Reset when the page opens with full stamina, so the next countdown asks for the time again.
    bool isTimeKnown = false;
};
AccountState<RoleInfoState> RoleInfo;

struct Switch {
    std::shared_ptr<CheckBox> box;
    std::shared_ptr<Image> status;

    void show(bool on) const {
        box->setSelected(on);
        status->setPicture(on ? "Home/button_fighting_sound_on" : "Home/button_fighting_sound_off");
    }
};
struct Widgets {
    std::shared_ptr<Image> portrait;
    std::shared_ptr<Label> name, level, exp, heroes, heroLevel, timeLeft;
    Switch music, effects;
};
ScreenLayer<Widgets> layer;

void RoleInfo_TimerCallback() { layer->timeLeft->setText(timeConvert1(HomeStaminaTip_NextPoint())); }

void showRole(const Player& player) {
    const int level = player.getInt(Player_God_Level);
    layer->name->setText(player.getName());
    layer->level->setText(std::to_string(level));
    layer->heroes->setText(std::to_string(player.getCardPart()->getGainCardCount()));
    HeroHead_SetPicture(layer->portrait, player.getInt(Player_God_PortraitId));
    const CfgRow* row = GetEntry(cfg_upgrade, level);
    if (!row) return;
    layer->exp->setText(std::to_string(player.getInt(Player_God_Exp)) + "/" +
                        std::to_string(row->getInt("Exp")));
    layer->heroLevel->setText(std::to_string(row->getInt("MaxHeroLevel")));
}

void switchMusic(bool on) {
    layer->music.show(on);
    AudioManager.musicDie = !on;
    if (on)
        AudioManager.playBgMusic();
    else
        AudioManager.stopBgMusic();
}

void switchEffects(bool on) {
    layer->effects.show(on);
    AudioManager.effectDie = !on;
}

Switch bindSwitch(const NodePtr& root, const char* box, const char* status, void (*change)(bool)) {
    Switch made{find<CheckBox>(root, box), find<Image>(root, status)};
    made.box->onChange(change);
    return made;
}

void quit() {
    UIManager_LoadLayer("ExitBox");
    ExitBox_SetData(ExitBox_exitStatus);
    UIManager_Show("ExitBox");
}

NodePtr RoleInfo_Load() {
    return layer.load(
        "Home/RoleInfo",
        [](Widgets& ui, const NodePtr& root) {
            ui.portrait = find<Image>(root, "Image_portrait");
            ui.name = find<Label>(root, "Text_name");
            ui.level = find<Label>(root, "Text_squadron_lv");
            ui.exp = find<Label>(root, "Text_squadronexp_max");
            ui.heroes = find<Label>(root, "Text_heronum");
            ui.heroLevel = find<Label>(root, "Text_heroLvMax");
            ui.timeLeft = find<Label>(root, "Text_powerRecover_timeLeft");
            ui.music = bindSwitch(root, "CheckBox_music", "Image_musicStatus", switchMusic);
            ui.effects = bindSwitch(root, "CheckBox_soundeffect", "Image_soundeffectStatus", switchEffects);
            onClick(root, "Button_close", [] { UIManager_Hide("RoleInfo"); });
            onClick(root, "Button_change_portrait", [] { UIManager_Show("ChangeHead"); });
            onClick(root, "Button_change_nickname", [] { UIManager_Show("ChangeName"); });
            onClick(root, "Button_switchAccount", ThirdPartSDK_Logout);
            onClick(root, "Button_quit", quit);
            Countdown_EachSecond(root, RoleInfo_TimerCallback);
        },
        DimBackdrop);
}

void RoleInfo_Show() {
    layer->music.show(!AudioManager.musicDie);
    layer->effects.show(!AudioManager.effectDie);
    RoleInfo_InitData();
}

// Opens the page. While stamina isn't full, the page counts down to the next point, which needs the server's
// time. If that isn't known yet, requests it; the page opens when the reply arrives.
void enter() {
    const auto player = getHero();
    const CfgRow* level = GetEntry(cfg_upgrade, player->getInt(Player_God_Level));
    const int cap = level ? level->getInt("Physical") : 200;
    if (player->getInt(Player_God_Stamina) >= cap)
        RoleInfo->isTimeKnown = false;
    else if (!RoleInfo->isTimeKnown)
        return player->lgcRequestNowTime(PartId_RoleInfo); // the reply opens the screen
    UIManager_Show("RoleInfo");
}
} // namespace

void RoleInfo_InitData() {
    if (!layer) return;
    showRole(*getHero());
    RoleInfo_TimerCallback();
}

void RoleInfo_TimeIsKnown() {
    // If the player has tapped twice, two replies arrive. Only the first opens the page: he may have closed
    // it before the second.
    if (!std::exchange(RoleInfo->isTimeKnown, true)) UIManager_Show("RoleInfo");
}

extern const ScreenCode Screen_RoleInfo{.load = RoleInfo_Load, .show = RoleInfo_Show, .enter = enter};
