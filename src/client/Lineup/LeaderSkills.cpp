#include "client/Lineup/LeaderSkills.h"
#include "client/Tips/SkillTip.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/AnimeFunction.h"
#include "ui/AudioManager.h"
#include "ui/PolygonMask.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

constexpr std::size_t MostSkills = 2;

void LeaderSkills::bind(const NodePtr& root) {
    for (std::size_t i = 0; i < panels.size(); ++i) {
        Panel& panel = panels[i];
        panel.widget = find<Widget>(root, "Panel_skill" + std::to_string(i + 1));
        panel.background = find<Image>(panel.widget, "image_ground");
        panel.selected = find(panel.widget, "image_selected");
        panel.badge = find<Image>(panel.widget, "image_place");
        panel.widget->onTouch(
            [this, i](Widget&, TouchPhase phase) { handleTouch(static_cast<int>(i), phase); });
    }
}

void LeaderSkills::changeSkill(Panel& panel, int skillId) {
    panel.skillId = skillId;
    removeNode(panel.icon);
    if (skillId == 0) return;
    const auto* skill = findRow<SkillRow>(skillId);
    if (!skill) return Log_PrintError("skillInfo = nil，v.skillId = ", skillId);
    panel.icon = PolygonMask_Create("Lineup/war_icon_skillmask", "Image/Skill/" + skill->Icon, 1, 1, true);
    panel.icon->setPosition(panel.background->position());
    panel.widget->add(panel.icon);
}

void LeaderSkills::show(const CardPtr& leader, std::span<const int> saved) {
    const HeroRow* hero = leader ? leader->getHeroEntry() : nullptr;
    leaderGuid = leader ? leader->getGuid() : 0;
    selection.clear();
    for (std::size_t i = 0; i < panels.size(); ++i) {
        Panel& panel = panels[i];
        const std::size_t entry = i + 1; // entry 0 is the plain attack
        const int skillId = hero && entry < hero->SkillGiftId.size() ? hero->SkillGiftId[entry] : 0;
        if (panel.skillId != skillId) changeSkill(panel, skillId);
        panel.learned = leader && leader->getSkillLevel(skillId).value_or(0) > 0;
        if (panel.icon) panel.icon->setProgram(panel.learned ? ProgramType::Normal : ProgramType::Gray);
        panel.background->setBright(panel.learned);
    }
    for (const int skill : saved)
        for (std::size_t i = 0; i < panels.size(); ++i)
            if (skill != 0 && panels[i].skillId == skill && panels[i].learned &&
                selection.size() < MostSkills)
                selection.push_back(static_cast<int>(i));
    refresh();
}

void LeaderSkills::refresh() {
    constexpr double secondsPerPicture = 0.04;
    for (std::size_t i = 0; i < panels.size(); ++i) {
        Panel& panel = panels[i];
        const auto place = std::ranges::find(selection, static_cast<int>(i));
        const bool isChosen = place != selection.end();
        panel.selected->setVisible(isChosen);
        panel.badge->setVisible(isChosen);
        if (isChosen)
            panel.badge->setPicture("Lineup/text_skill_" + std::to_string(place - selection.begin() + 1));
        if (isChosen && !panel.glow)
            panel.glow = AnimeFunction_CreateAnim({.fileName = "sixf_skill",
                                                   .parentNode = panel.widget,
                                                   .playTime = secondsPerPicture,
                                                   .isLoop = true,
                                                   .pos = panel.background->position(),
                                                   .scale = 0.9}); // so that neighbours don't overlap
        if (!isChosen) removeNode(panel.glow);
    }
}

void LeaderSkills::hide() {
    show(nullptr, {}); // without a hero it removes all icons, which frees their textures
}

std::array<int, LineupSkills> LeaderSkills::chosen() const {
    std::array<int, LineupSkills> skills{};
    for (std::size_t i = 0; i < selection.size(); ++i) skills[i] = panels[selection[i]].skillId;
    return skills;
}

int LeaderSkills::learnedCount() const {
    return static_cast<int>(std::ranges::count(panels, true, &Panel::learned));
}

// A tap selects or deselects the skill; a long press opens its tooltip instead. A touch that leaves the panel
// does neither.
void LeaderSkills::handleTouch(int index, TouchPhase phase) {
    constexpr double longPress = 0.3;
    Panel& panel = panels[index];
    const bool leaves =
        phase == TouchPhase::Cancelled ||
        (phase == TouchPhase::Moved && !panel.widget->worldRect().contains(panel.widget->touchPosition()));
    if (phase == TouchPhase::Began)
        panel.press = panel.widget->delay(longPress, [this, &panel, index] {
            panel.press = nullptr;
            SkillTip_SetTouchPoint(panel.widget->touchStart());
            SkillTip_SetCardGuidAndSkillIndex(leaderGuid, index + 1, SkillTipCaller_Lineup);
            UIManager_Show("SkillTip");
        });
    if (phase != TouchPhase::Ended && !leaves) return;
    UIManager_Hide("SkillTip");
    const ActionPtr running = std::exchange(panel.press, nullptr);
    if (!running) return;
    panel.widget->stopAction(running);
    if (!leaves) toggle(index);
}

void LeaderSkills::toggle(int index) {
    AudioManager.playButtonEffect();
    if (!panels[index].learned) return;
    if (std::erase(selection, index) == 0) {
        if (selection.size() >= MostSkills) return StringEffecf_FloatWord(2007);
        const int needed = GetConfig(selection.empty() ? "Skill1_Limit_Level" : "Skill2_Limit_Level", 1);
        if (getHero()->getInt(Player_God_Level) < needed)
            return StringEffecf_FloatWord(2048, {needed}, {.speed = 2});
        selection.push_back(index);
    }
    refresh();
}
