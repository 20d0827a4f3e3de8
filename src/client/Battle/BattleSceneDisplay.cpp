// The display over a battle: portraits with hp and anger, the leading hero's panel, clock and waves.
#include "client/Battle/BattleSceneParts.h"
#include "core/Text.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/ArenaPart.h"
#include "player/EntityClient.h"
#include "ui/AnimationManager.h"
#include "ui/AnimeFunction.h"
#include "ui/Global.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/VectorAnimManager.h"

namespace {
constexpr int pulseTag = 1, barTag = 2, flameTag = 3;

std::string numbered(const char* name, std::size_t i) { return name + std::to_string(i + 1); }
std::string battlePicture(const std::string& name) { return std::string(Dir::Interface) + "Battle/" + name; }

// Lets a node pulse, two beats and a pause, to show that it can be tapped.
void pulse(Node& node, bool on, double size) {
    if (on == node.runsAction(pulseTag)) return;
    node.stopActions(pulseTag);
    node.setScale(1);
    if (!on) return;
    node.run(act::forever(act::sequence({act::scaleTo(0.2, size), act::scaleTo(0.2, 1),
                                         act::scaleTo(0.2, size), act::scaleTo(0.2, 1), act::delay(0.3)})),
             pulseTag);
}

void animateBar(Indicator& bar, double seconds, double percent) {
    bar.run(act::percentTo(seconds, percent), barTag);
}

void setBarColour(Indicator& bar, const std::string& family, int percent) {
    if (percent <= 100)
        bar.setPicture(battlePicture(family + (percent >= 75 ? "" : percent >= 35 ? "_2" : "_3")));
}

NodePtr addGlow(const NodePtr& parent, const char* path, double scale = 1, bool loops = true) {
    return VectorAnimManager_Create({.path = path,
                                     .src = parent,
                                     .pos = parent->box().middle(),
                                     .scale = scale,
                                     .isLoop = loops,
                                     .isRemove = !loops});
}

HeadIcon* findHead(int slot) {
    for (HeadIcon& head : battleLayer->heads)
        if (slot != 0 && head.pos == slot) return &head;
    return nullptr;
}

void dim(const NodePtr& panel, bool isDim) {
    panel->visit([isDim](Node& node) {
        if (auto* widget = dynamic_cast<Widget*>(&node)) widget->setBright(!isDim);
    });
}

void setLit(const SkillButton& button, bool on) {
    if (button.icon) button.icon->setProgram(on ? ProgramType::Normal : ProgramType::Gray);
}

// Turns the glow of a portrait on or off; only portraits of heroes with full anger have one. Turns it off in
// any case if the hero can't cast his ultimate now.
void showFullAnger(HeadIcon& head, bool on) {
    const BattleHero* hero = HeroController_Get(head.pos);
    on = on && hero && hero->CheckState(CheckState::Cycle) == CycleState::Normal;
    for (const NodePtr& light : {head.glow, head.line})
        if (light) light->setVisible(on);
    pulse(*head.face, on && head.glow, 1.05);
}

HeroFace faceOf(const Card& card) {
    const HeroRow* hero = card.getHeroEntry();
    const int id = hero ? hero->Id : 0;
    if (BattleScene->barrierType == BATTLE_TYPE::Show) return {.heroId = id, .advance = 5, .star = 6};
    return {.heroId = id, .advance = card.getInt(Card_AdvanceLevel), .star = card.getInt(Card_StarLevel)};
}
} // namespace

void BattleScene_BindDisplay(BattleWidgets& ui, const NodePtr& root) {
    for (std::size_t i = 0; i < ui.heads.size(); ++i) {
        HeadIcon& head = ui.heads[i];
        head.panel = find(root, numbered("pan_headico", i));
        head.face = find(head.panel, numbered("pan_face", i));
        head.frame = find<Widget>(head.panel, numbered("img_headico_frame", i));
        head.trailingHp = find<Indicator>(head.panel, numbered("bar_white", i));
        head.hp = find<Indicator>(head.panel, numbered("bar_blood", i));
        head.anger = find<Indicator>(head.panel, numbered("bar_anger", i));
        head.panel->setVisible(false);
    }
    ui.hero = find(root, "pan_hero");
    ui.heroTrailingHp = find<Indicator>(ui.hero, "bar_white");
    ui.heroHp = find<Indicator>(ui.hero, "bar_blood");
    ui.heroAngerPanel = find(ui.hero, "pan_anger");
    ui.heroAnger = find<Indicator>(ui.hero, "bar_anger");
    ui.heroAngerNum = find(ui.hero, "bmf_heroanger");
    ui.heroFlame = addGlow(ui.heroAnger, "combat_angry/combat_angry");
    ui.heroFull = addGlow(ui.heroAnger, "combat_angry_full/combat_angry_full");
    ui.heroFlame->setVisible(false);
    ui.heroFull->setVisible(false);
    ui.status[HeroController->protagonistHeroIdx].holder = find(ui.hero, "pan_status");
    for (std::size_t i = 0; i < ui.myskills.size(); ++i) {
        SkillButton& button = ui.myskills[i];
        button.tap = find<Widget>(ui.hero, numbered("img_skill_bg", i));
        button.tap->tag = static_cast<int>(i) + 1;
        button.cooldown = find<Indicator>(ui.hero, numbered("bar_skill", i));
        button.cost = find(ui.hero, numbered("bnf_skill_anger", i));
        button.cost->setVisible(false);
    }
    const NodePtr boss = find(root, "pan_boss");
    ui.bossTrailingHp = find<Indicator>(boss, "bar_white");
    ui.bossHp = find<Indicator>(boss, "bar_blood");
    ui.time = find(root, "bnf_time");
    ui.chestCount = find(root, "bnf_chest");
}

void BattleScene_SetAllHeadIco(const CardMap& own) {
    auto& ui = *battleLayer;
    std::size_t next = 0;
    for (auto it = own.rbegin(); it != own.rend(); ++it) {
        const auto& [slot, card] = *it;
        if (HeroController_IsProtagonistHero(slot)) {
            const NodePtr portrait = find(ui.hero, "img_ico_hero");
            HeroHead_SetPicture(portrait, faceOf(*card).heroId);
            portrait->setScale(-1, 1);
        } else if (next < ui.heads.size()) {
            HeadIcon& head = ui.heads[next++];
            head.pos = head.frame->tag = slot;
            HeroHead_Set(head.panel, faceOf(*card));
            head.panel->setVisible(true);
            ui.status[slot].holder = head.frame;
        }
    }
    // A full line-up has six heroes: the leading hero and five portraits. If there are fewer, moves the
    // portraits next to the leading hero's panel.
    const int missing = 6 - static_cast<int>(own.size());
    if (missing > 0) {
        const NodePtr strip = find(battleLayer.root(), "pan_headico");
        strip->setX(strip->position().x + 90 * missing);
    }
}

void BattleScene_SetAllSkill(const std::array<int, 3>& skills) {
    for (std::size_t i = 0; i < battleLayer->myskills.size(); ++i) {
        SkillButton& button = battleLayer->myskills[i];
        const auto* skill = findRow<SkillRow>(skills[i]);
        if (!skill) continue;
        const Size size = button.tap->size();
        const auto icon = maskedSprite(std::string(Dir::Image) + "Skill/" + skill->Icon, size.width / 100,
                                       battlePicture("war_icon_skill_mask"), size.width / 84, true);
        icon->setPosition(size.width / 2, size.height / 2);
        button.tap->add(button.icon = icon, -1);
        writeText(button.cost, std::to_string(skill->Power));
        button.cost->setVisible(true);
        button.glow = AnimeFunction_CreateAnim({.fileName = "sixf_skill",
                                                .parentNode = button.tap,
                                                .playTime = 0.04,
                                                .isLoop = true,
                                                .pos = {size.width / 2, size.height / 2},
                                                .zoder = 2});
        setLit(button, false);
        if (button.glow) button.glow->setVisible(false);
    }
}

// --- panels that depend on the type of battle

// Returns the name and the portrait of the opponent: from the arena report if a replay is shown, otherwise
// from the list of opponents.
static std::pair<std::string, int> nameAndFaceOfOther(const Player& player, std::int64_t other) {
    if (BattleScene->VideoType == BATTLEVIDEO_TYPE::OnlyShow) {
        const ArenaReport* report = player.getArenaPart()->findReplayed(other);
        return report ? std::pair(report->other.ActorName, report->FaceId) : std::pair(std::string(), 0);
    }
    const ArenaOpponent* opponent = player.getArenaPart()->findActor(other);
    return opponent ? std::pair(opponent->ActorName, opponent->FaceId) : std::pair(std::string(), 0);
}

static void nameSides(const NodePtr& root) {
    const auto player = getHero();
    const auto& video = BattleLogic->video;
    if (!video) return;
    const bool defends =
        BattleScene->VideoType == BATTLEVIDEO_TYPE::OnlyShow && video->mAttacker != player->getActorId();
    const NodePtr attacker = find(root, "pan_attacker"), defender = find(root, "pan_defenser");
    const NodePtr &own = defends ? defender : attacker, &other = defends ? attacker : defender;
    HeroHead_Set(own, {.heroId = player->getInt(Player_God_PortraitId)});
    writeToFit(find(own, "ttf_name"), player->getName());
    const auto [name, face] = nameAndFaceOfOther(*player, defends ? video->mAttacker : video->mDefender);
    const CardMap& side = defends ? BattleLogic->leftCards : BattleLogic->rightCards[0];
    HeroHead_Set(other, {.heroId = face != 0 || side.empty() ? face : side.begin()->second->getId()});
    writeToFit(find(other, "ttf_name"), name);
}

void BattleScene_SetBattleSceneType(int battleType) {
    const NodePtr root = battleLayer.root();
    const bool isArena = battleType == BATTLE_TYPE::Area, isRaidBoss = battleType == BATTLE_TYPE::FORTFIELD,
               isTutorial = battleType == BATTLE_TYPE::Show;
    const auto show = [&](const char* name, bool on) { find(root, name)->setVisible(on); };
    show("pan_boss", isRaidBoss);
    show("pan_bout", !isRaidBoss && !isArena && !isTutorial);
    show("pan_info", !isArena);
    show("pan_attacker", isArena);
    show("pan_defenser", isArena);
    show("pan_area_time", isArena);
    show("pan_button", !isTutorial);
    show("btn_pause", !isArena);
    if (isArena) {
        // The arena has no pause button; the auto button takes its place.
        battleLayer->btnAuto->setX(battleLayer->btnPause->position().x);
        battleLayer->time = find(root, "ttf_time");
        nameSides(root);
    }
    if (!isRaidBoss || BattleLogic->rightCards.empty()) return;
    const auto& wave = BattleLogic->rightCards[0];
    const auto found = wave.find(BattleScene_Boss);
    if (found == wave.end()) return;
    const int id = found->second->getId();
    battleLayer->bossSlot = BattleScene_Boss;
    HeroHead_SetMonster(find(root, "pan_boss"), id, MonsterFrame::AdvanceLevel);
    const auto* row = findRow<MonsterRow>(id);
    writeText(find(root, "ttf_boss_name"), row ? row->Name : "");
}

// Shows the time left, in whole seconds. Adds one step of the battle, because the first call comes after the
// first step and should still show the full time.
void BattleSceneHooks::BattleScene_SetTime(double milliseconds) {
    const int seconds = static_cast<int>((BattleLogic->battleTime - milliseconds + Battle_FrameRate) / 1000);
    writeText(battleLayer->time, formatText("%02d:%02d", seconds / 60, seconds % 60));
}

void BattleScene_ShowPanels(bool on) {
    if (!BattleScene_isStart()) return;
    for (const char* panel : {"pan_headico", "pan_hero", "pan_chest"})
        find(battleLayer.root(), panel)->setVisible(on);
}

// --- hp and anger

void BattleSceneHooks::Battle_SetAllHeroState() {
    for (int slot = 1; slot <= HeroControllerState::CardIndex.allMax; ++slot) {
        const BattleHero* hero = HeroController_Get(slot);
        if (!hero) continue;
        BattleScene_SetHeroHp(slot, hero->getShownPercent());
        if (HeroController_IsProtagonistHero(slot))
            BattleScene_SetHeroAnger(hero->getAnger());
        else
            BattleScene_SetAnger(slot, hero->getAnger(), 0);
    }
}

void BattleSceneHooks::BattleScene_SetHeroHp(int slot, int percent) {
    auto& ui = *battleLayer;
    if (slot == ui.bossSlot) {
        animateBar(*ui.bossTrailingHp, 0.2, percent);
        ui.bossHp->setPercent(percent);
        dim(find(battleLayer.root(), "pan_boss_face"), percent <= 0);
    } else if (HeroController_IsProtagonistHero(slot)) {
        setBarColour(*ui.heroHp, "bg_war_blood_res1", percent);
        ui.heroHp->setPercent(percent);
        animateBar(*ui.heroTrailingHp, 0.3, percent);
        dim(find(ui.hero, "pan_face"), percent <= 0);
        if (percent > 0) return;
        for (SkillButton& button : ui.myskills) {
            button.cooldown->setPercent(0);
            setLit(button, false);
        }
    } else if (HeadIcon* head = findHead(slot)) {
        setBarColour(*head->hp, "bg_war_blood_res2", percent);
        head->hp->setPercent(percent);
        animateBar(*head->trailingHp, 0.2, percent);
        dim(head->face, percent <= 0); // bright again when a dead hero revives
        find(head->panel, "pan_bars")->setVisible(percent > 0);
        if (percent <= 0) BattleScene_SetAnger(slot, 0, 0);
    }
}

void BattleSceneHooks::BattleScene_SetAnger(int slot, int anger, int /*direction*/) {
    HeadIcon* head = findHead(slot);
    if (!head) return;
    const BattleHero* hero = HeroController_Get(slot);
    if (!hero || hero->getCurHp() <= 0) anger = 0;
    const int maxAnger = BattleLogic->config.MaxPower;
    animateBar(*head->anger, 0.2, 100.0 * anger / maxAnger);
    if (anger >= maxAnger && !head->glow) {
        head->glow = addGlow(head->face, "skill_energy_new/skill_energy_new", 1.18);
        head->line = addGlow(head->anger, "enegy_line_full_s_2/enegy_line_full_s_2");
        addGlow(head->anger, "enegy_line_full_s_1/enegy_line_full_s_1", 1, false);
        showFullAnger(*head, true);
        if (head->glow->visible()) BattleScene_PromptUltimate(slot);
    } else if (anger < maxAnger && head->glow) {
        removeNode(head->glow);
        removeNode(head->line);
        pulse(*head->face, false, 1);
    }
}

void BattleSceneHooks::BattleScene_SetAngerAnimation(int slot, bool on) {
    HeadIcon* head = findHead(slot);
    if (!head || !head->glow) return;
    showFullAnger(*head, on);
    if (head->glow->visible()) BattleScene_PromptUltimate(slot);
}

void BattleSceneHooks::BattleScene_SetHeroAnger(int anger) {
    auto& ui = *battleLayer;
    const int maxAnger = BattleLogic->config.MaxPower;
    const double percent = std::clamp(100.0 * anger / maxAnger, 0.0, 100.0);
    const bool full = anger >= maxAnger;
    animateBar(*ui.heroAnger, 0.3, percent);
    writeText(ui.heroAngerNum, std::to_string(anger));
    ui.heroFull->setVisible(full);
    pulse(*ui.heroAngerPanel, full, 1.03);
    ui.heroFlame->setX(ui.heroAnger->size().width * percent / 100);
    if (!full) { // shows a flame at the end of the bar for two seconds after each change
        ui.heroFlame->setVisible(true);
        ui.runLayer->run(act::sequence({act::delay(2), act::call([flame = ui.heroFlame.get()] {
                                            flame->setVisible(false);
                                        })}),
                         flameTag);
    }
    if (anger == 0)
        for (SkillButton& button : ui.myskills)
            if (button.glow) button.glow->setVisible(false);
}

void BattleSceneHooks::BattleScene_SetMySkillGray(int number, bool ready, const SkillCool* cool) {
    if (number < 1 || number > static_cast<int>(battleLayer->myskills.size())) return;
    SkillButton& button = battleLayer->myskills[number - 1];
    if (!button.icon) return;
    const bool lit = cool ? cool->angerEnough : ready;
    bool glows = lit;
    if (cool && cool->left > 0 && cool->total > 0) {
        const double percent = 100 * cool->left / cool->total;
        button.cooldown->setPercent(percent < 4 ? 0 : percent);
        if (percent >= 4) glows = false;
    }
    setLit(button, lit);
    if (button.glow) button.glow->setVisible(glows);
    button.ready = ready;
    BattleScene_OpenSkill(button);
}

// --- statuses, texts, the last hit

void BattleSceneHooks::BattleScene_SetBuffState(int slot, const char* icon, bool on) {
    if (slot < 1 || slot > HeroControllerState::CardIndex.selfMax) return;
    auto& [holder, shown] = battleLayer->status[slot];
    if (!holder) return;
    const auto same = std::ranges::find(shown, icon, [](const NodePtr& node) { return node->name; });
    if (on && same == shown.end()) {
        const auto image = Sprite::create(std::string(Dir::Effect) + "Res/" + icon);
        image->name = icon;
        holder->add(image, 5);
        shown.push_back(image);
    } else if (!on && same != shown.end()) {
        (*same)->remove();
        shown.erase(same);
    }
    // Centres a single icon. Of several, shows the two oldest side by side.
    for (std::size_t i = 0; i < shown.size(); ++i) {
        shown[i]->setPosition(shown.size() == 1 ? 50 : i == 0 ? 20 : 80, 90);
        shown[i]->setVisible(i < 2);
    }
}

void BattleScene_ShowText(ShowTextType::Kind type, int slot) {
    const auto play = [](const char* text, const NodePtr& on, Vec2 at) {
        return AnimationManager.playCSBAnimation(
            {.animationName = text, .src = on, .pos = at, .zOrder = 100, .isClean = true});
    };
    const NodePtr title = find(battleLayer->hero, "bg_war_title6");
    const HeadIcon* head = findHead(slot);
    if (type == ShowTextType::NIAO) {
        play("war_text_12", title, {-120, 20});
    } else if (type == ShowTextType::HEADSHOT && !head) {
        play("war_text_10", title, {});
    } else if (type == ShowTextType::HEADSHOT) {
        // Places the text so that the hero's face and his status icons stay visible.
        const double gap = battleLayer->status[slot].shown.empty() ? 16 : 62;
        const Size frame = head->frame->size();
        constexpr double noWiderThanAPortrait = 0.75;
        play("war_text_10", head->frame, {frame.width / 2, frame.height + gap})
            ->setScale(noWiderThanAPortrait);
    }
}

// If a leap attack ends the battle, shows it in slow motion.
void BattleSceneHooks::BattleScene_LastAttack(BattleHero& killer, BattleHero& fallen,
                                              const AnimationRow& row) {
    if (BattleLogic->curBattleCount != 1) return;
    if (row.MoveType != MoveType::Leaps) return;
    constexpr double slowTimeScale = 0.1, slowMotionTime = 0.8;
    for (const BattleHero* hero : {&killer, &fallen})
        if (auto* view = dynamic_cast<HeroView*>(&hero->getModel())) {
            view->figure().setTimeScale(slowTimeScale);
            view->setZ(HeroView::aboveDarkField);
            later(*BattleScene_GetRunLayer(), slowMotionTime,
                  std::static_pointer_cast<HeroView>(view->self()), [view] {
                      view->figure().setTimeScale(1);
                      view->resetZOrder();
                  });
        }
}
