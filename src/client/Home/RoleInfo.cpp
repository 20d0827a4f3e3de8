#include "client/Home/RoleInfo.h"
#include "client/Platform/ThirdPartSDK.h"
#include "core/Scheduler.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "ui/AudioManager.h"
#include "ui/Functions.h"
#include "ui/Global.h"
#include "ui/HeroHead.h"
#include "ui/Screen.h"

namespace {
struct RoleInfoState {
    std::int64_t curTime = 0;     // the server's, when the countdown was set up; 0: it has to be asked for
    std::int64_t timeNeedRun = 0; // seconds to the next point of stamina
    int timer = 0;                // 0: no countdown runs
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

std::int64_t interval() { return GetConfig("Player_RestoreStaminaInterval", 360); }

// Nothing: there is no player, or his level has no row.
std::optional<bool> missesStamina() {
    const auto player = getHero();
    const CfgRow* row = GetEntry(cfg_upgrade, player->getInt(Player_God_Level));
    if (!row) return std::nullopt;
    return player->getInt(Player_God_Stamina) < row->getInt("Physical");
}

void showTime(std::int64_t seconds) {
    if (layer) layer->timeLeft->setText(timeConvert1(seconds));
}

void RoleInfo_TimerCallback() {
    const auto misses = missesStamina();
    if (!misses) return;
    if (!*misses) {
        KillTimer(RoleInfo->timer);
        *RoleInfo = {};
        return showTime(0);
    }
    std::int64_t& left = RoleInfo->timeNeedRun;
    if (left >= 0) showTime(left);
    left = left > 0 ? left - 1 : interval() - 1;
}

void startCountdown(std::int64_t sinceLastPoint) {
    if (sinceLastPoint <= 0) {
        RoleInfo->curTime = 0; // it makes no sense: the next opening asks again
        return;
    }
    RoleInfo->timeNeedRun = interval() - sinceLastPoint;
    RoleInfo->timer = SetTimerEx(
        {}, [](const Value&) { RoleInfo_TimerCallback(); }, 1000);
}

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
        },
        DimBackdrop);
}

void RoleInfo_Show() {
    layer->music.show(!AudioManager.musicDie);
    layer->effects.show(!AudioManager.effectDie);
    RoleInfo_InitData();
}

void enter() {
    if (RoleInfo->curTime == 0 && missesStamina().value_or(true))
        getHero()->lgcRequestNowTime(PartId_RoleInfo); // whose answer opens it
    else
        UIManager_Show("RoleInfo");
}
} // namespace

void RoleInfo_InitData(std::int64_t time) {
    if (time > 0 && RoleInfo->curTime == 0) RoleInfo->curTime = time;
    const auto player = getHero();
    if (!layer) return;
    showRole(*player);
    const auto misses = missesStamina();
    if (!misses) return;
    if (!*misses || RoleInfo->curTime == 0)
        showTime(RoleInfo->timeNeedRun);
    else if (RoleInfo->timer == 0)
        startCountdown(RoleInfo->curTime - player->getInt(Player_God_RestoreStaTime));
    else if (time == RoleInfo_StaminaGrew && layer.root()->running())
        RoleInfo->timeNeedRun = interval() - 1;
}

extern const ScreenCode Screen_RoleInfo{.load = RoleInfo_Load, .show = RoleInfo_Show, .enter = enter};
