#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleScene.h"
#include "game/Battle/BattleLogic.h"
#include "ui/AudioManager.h"
#include "ui/Screen.h"
#include "ui/ScreenMoment.h"

namespace {
struct SoundBefore {
    bool captured = false, musicDie = false, effectDie = false;
    std::string LastMusic;
};
RunState<SoundBefore> soundBefore;

struct Widgets {
    std::shared_ptr<Image> sound;
    std::shared_ptr<Label> caption;
};
ScreenLayer<Widgets> layer;

// Stops the music. Also clears playingMusic, the name of the current track, because playBgMusic() ignores a
// request for the track that is named there.
void silence() {
    AudioManager.stopBgMusic();
    AudioManager.playingMusic.clear();
}

void showSound() {
    const bool on = !AudioManager.musicDie;
    layer->sound->setPicture(on ? "Interface/Battle/button_fighting_sound_on"
                                : "Interface/Battle/button_fighting_sound_off");
    layer->caption->setText(on ? "声音：开" : "声音：关");
}

void resumeBattle() {
    BattlePauseBox_Hide();
    BattleScene_SetContinue(true);
    BattleLogic_SetTimeState(Battle_Time_State::Resume);
}

void giveUp() {
    BattleScene_GiveUp();
    UIManager_Hide("Lineup");
    UIManager_Hide("Barrier");
    // The map is visible again, but was only uncovered, not shown: the newcomer's guide doesn't know it yet.
    ScreenMoment_Report(ScreenMoment::ContentReady);
}

void switchSound() {
    const bool on = AudioManager.musicDie;
    AudioManager.SetMusicAndEffect(on);
    if (on) {
        AudioManager.resumeBgMusic();
        BattleScene_PlayMusic(); // starts it if the battle began without sound
    } else {
        AudioManager.pauseBgMusic();
    }
    showSound();
}

// Makes a tap on the button call `act`, and shows a frame of light while the button is pressed.
void bindButton(const NodePtr& root, const std::string& name, void (*act)()) {
    const auto button = find<Widget>(root, "img_" + name);
    const NodePtr frame = find(root, "img_frame_" + name);
    frame->setVisible(false);
    button->onTouch([frame = frame.get(), act](Widget&, TouchPhase phase) {
        if (phase == TouchPhase::Moved) return;
        frame->setVisible(phase == TouchPhase::Began);
        if (phase != TouchPhase::Ended) return;
        AudioManager.playButtonEffect();
        act();
    });
}
} // namespace

void BattlePauseBox_Show(const ScenePtr& battle) {
    const NodePtr box = layer.load(
        "Battle/BattlePauseBox",
        [](Widgets& ui, const NodePtr& root) {
            ui.sound = find<Image>(root, "img_sound");
            ui.caption = find<Label>(root, "Text_2");
            bindButton(root, "stop", giveUp);
            bindButton(root, "sound", switchSound);
            bindButton(root, "continue", resumeBattle);
        },
        DimBackdrop);
    if (!box) return resumeBattle();
    regTouch(
        *box, [](const Touch&) { return true; }, {}, {}, true);
    squeezeToScreen(*box);
    box->setGlobalZ(OverBattle);
    battle->add(box, 1000);
    Director::get().touches().ignoreQuickTaps();
    showSound();
}

void BattlePauseBox_Hide() {
    const NodePtr box = layer.root();
    if (!box) return;
    box->remove();
    releaseScreenLayer(box);
}

void BattlePauseBox_GetMusicState() {
    // Saves the sound settings, to restore them after the battle. While the result screen of an earlier
    // battle is open, the settings from before that battle are still saved: doesn't overwrite them.
    if (!soundBefore->captured)
        *soundBefore = {true, AudioManager.musicDie, AudioManager.effectDie, AudioManager.playingMusic};
    if (!AudioManager.musicDie) return;
    silence();
    AudioManager.stopAllEffects();
    AudioManager.effectDie = true;
}

void BattlePauseBox_KeepMusicState() {
    // If the music was off before the battle, BattlePauseBox_GetMusicState() has muted the effects, too. The
    // player may want them, so restores that setting.
    if (soundBefore->captured && soundBefore->musicDie && AudioManager.musicDie)
        AudioManager.effectDie = soundBefore->effectDie;
    soundBefore->captured = false;
}

void BattlePauseBox_ReturnMusicState() {
    if (!soundBefore->captured) return;
    soundBefore->captured = false;
    AudioManager.musicDie = soundBefore->musicDie;
    AudioManager.effectDie = soundBefore->effectDie;
    if (AudioManager.musicDie) return silence();
    const std::string& before = soundBefore->LastMusic;
    AudioManager.playBgMusic(before.empty() ? AudioManager.bgMusic : before);
}
