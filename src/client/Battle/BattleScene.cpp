#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/Ground.h"
#include "client/StageData/StageRecord.h"
#include "core/Callback.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "engine/VectorAnimation.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "ui/AnimationManager.h"
#include "ui/AudioManager.h"
#include "ui/Global.h"
#include "ui/LabelText.h"

RunState<BattleSceneState> BattleScene;
ScreenLayer<BattleWidgets> battleLayer;

namespace {
BattleSceneHooks sceneHooks;
constexpr int curtainTag = 1;
constexpr int darkness = 175; // opacity of the layer that darkens the field during an ultimate

// How ultimates and the leading hero's skills are cast. AsChosen: as the player last set the auto button.
enum class Casting { Manual, Automatic, AsChosen };

// Everything that start() has to know about a new battle.
struct SetUp {
    BattleSides sides = {}; // the fighters of the first wave
    std::vector<CardMap> laterWaves = {};
    int barrierId = 0, barrierType = BATTLE_TYPE::Normal, VideoType = BATTLEVIDEO_TYPE::Count;
    // The record of a battle, sent by the server. Has its own fighters, skills and random numbers, so `sides`
    // and `seed` stay empty.
    std::shared_ptr<BattleVideo> video = nullptr;
    std::optional<std::int32_t> seed = {};
    int battleScene = 1; // row of cfg_battlescene
    int walkIn = BATTLE_APPEAR_TYPE::StaticSreen;
    Casting casting = Casting::Manual;
    bool hasAutoButton = true;
    int chests = 0;
    void (*callback)(const BattleResult& result, int wavesLeft) = BattleScene_CallBackFun;
};

NodePtr BattleScene_Load() {
    return battleLayer.load("Battle/BattleScene", [](BattleWidgets& ui, const NodePtr& root) {
        const NodePtr background = find(root, "bg_war");
        background->add(ui.field = std::make_shared<Layer>());
        background->add(ui.runLayer = std::make_shared<Layer>());
        ui.dark = ColorLayer::create({0, 0, 0, darkness}, {1152, 656});
        ui.dark->setPosition(-8, -8); // larger than the screen, so that a shaken field shows no edge
        ui.dark->setVisible(false);
        ui.field->add(ui.dark, HeroView::aboveDarkField - 1);
        root->add(ui.curtain = ColorLayer::create({12, 14, 34, 255}, {1152, 656}), 100);
        ui.curtain->setPosition(-8, -8);
        ui.curtain->setOpacity(0);
        ui.curtain->setGlobalZ(OverBattle - 1); // otherwise hp bars are drawn over it
        BattleScene_BindDisplay(ui, root);
        BattleScene_BindControls(ui, root);
    });
}

// An ultimate pauses the battle until it hits. If its caster dies first, the rules end the pause only after
// ten seconds. Simulates these ten seconds within a single frame, because nothing happens in them.
void skipEmptyPause() {
    const auto waits = [](const auto& hero) { return !hero || hero->getTimeState() == TimeState::pause; };
    while (BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat && BattleLogic->battleTimeFrameRate == 0 &&
           BattleLogic->timeState == Battle_Time_State::Resume &&
           std::ranges::all_of(HeroController->HeroBase, waits))
        BattleLogic_MainProgress();
}

bool pushScene() {
    const NodePtr layer = BattleScene_Load();
    if (!layer) return false;
    const auto scene = std::make_shared<Scene>();
    battleLayer->scene = scene;
    // Lets a frame advance time by 1/30 second at most, the length of a step of the battle rules. So on a
    // slow device, the fight and its animations slow down together.
    scene->longestFrame = 1.0 / 30;
    scene->add(layer);
    fitToScreen(*scene, [battle = scene.get()] {
        for (const NodePtr& shown : battle->children())
            squeezeToScreen(*shown); // scales the battle and its dialogues to the screen's proportions
    });
    battleLayer->runLayer->onFrame([](double) {
        skipEmptyPause();
        for (const auto& view : battleLayer->heroViews) view->showSide();
    });
    Director::get().pushScene(scene);
    return true;
}

// --- Loading ahead. Loading a sound or an effect at its first use would make a frame too long, so they are
// loaded one by one while the fighters walk in.

void collectFiles(const AnimationRow* row) {
    if (!row) return;
    battleLayer->sounds.insert({row->soundStart, row->soundName});
    battleLayer->effects.insert({row->AmStart, row->AmEnd, row->AmFly, row->AmHit, row->FollowAmHit});
}

void collectFiles(const SkillRow& skill) {
    collectFiles(findRow<AnimationRow>(skill.Effect));
    for (const int id : skill.Buff)
        if (const auto* buff = findRow<BuffRow>(id)) collectFiles(findRow<AnimationRow>(buff->EffectAdd));
}

void collectFiles(const CardMap& side) {
    for (const auto& [slot, card] : side)
        if (const HeroRow* hero = card->getHeroEntry())
            for (const int id : hero->SkillGiftId)
                if (const auto* skill = findRow<SkillRow>(id); skill && card->getSkillLevel4Id(id) > 0)
                    collectFiles(*skill);
}

void preload() {
    for (const auto* skills : {&BattleLogic->mySkillids, &BattleLogic->enemySkillids})
        for (const int id : *skills)
            if (const auto* skill = findRow<SkillRow>(id)) collectFiles(*skill);
    collectFiles(BattleLogic->leftCards);
    for (const CardMap& wave : BattleLogic->rightCards) collectFiles(wave);
    const auto oneByOne = [](const std::set<std::string>& names, void (*load)(const std::string& name)) {
        double wait = 0.1; // loads nothing in the first frames, which are the busiest
        for (const std::string& name : names)
            if (!name.empty()) battleLayer->runLayer->delay(wait += 1.0 / 30, [load, &name] { load(name); });
    };
    oneByOne(battleLayer->sounds, [](const std::string& name) { AudioManager.loadEffect(name); });
    oneByOne(battleLayer->effects, [](const std::string& name) { AnimationManager.loadNodeTexture(name); });
}

void start(SetUp setUp) {
    BattleScene_SetTimeScale(1);
    if (!pushScene()) return;
    auto& state = *BattleScene;
    state.phase = BattleSceneState::Fighting;
    state.barrierId = setUp.barrierId;
    state.barrierType = setUp.barrierType;
    state.VideoType = setUp.VideoType;
    state.battleCount = 1 + static_cast<int>(setUp.laterWaves.size());
    battleLayer->battleSceneCfg = GetEntry(cfg_battlescene, setUp.battleScene);

    BattleLogic_SetViewHooks(&sceneHooks);
    if (setUp.video) {
        BattleLogic_SetVideo(setUp.video);
    } else {
        BattleLogic_ClearAll();
        BattleLogic->video = nullptr;
        BattleLogic->lgcRandom = LgcRandom();
        if (setUp.seed) BattleLogic->lgcRandom.srand(*setUp.seed);
        std::vector<CardMap> waves = {setUp.sides.right};
        waves.insert(waves.end(), setUp.laterWaves.begin(), setUp.laterWaves.end());
        BattleLogic_SetBattleLayout(setUp.sides.left, std::move(waves), setUp.sides.leftSkills,
                                    setUp.sides.rightSkills, state.battleCount, setUp.barrierType);
        HeroController_SetStarIndex(1);
    }
    for (const auto& [slot, card] : BattleLogic->leftCards) card->setBattleDamage(0);
    preload();

    if (setUp.casting == Casting::Manual) HeroController_AutoMySkill(false);
    if (setUp.casting == Casting::Automatic) HeroController_AutoMySkill(true);
    if (setUp.casting == Casting::AsChosen) HeroController_AutoMySkill(HeroController_GetSkillAutoState());
    HeroController_SetWalkType(setUp.walkIn);

    BattleScene_SetBattleSceneType(setUp.barrierType);
    BattleScene_SetAllHeadIco(BattleLogic->leftCards);
    BattleScene_SetAllSkill(BattleLogic->mySkillids);
    BattleScene_ShowAuto(setUp.hasAutoButton, HeroController_GetAutoMySkill());
    BattleScene_SetBout(1);

    BattleLogic_SetCallBackFun(setUp.callback);
    BattleLogic_Start();
    BattleLogic_SetChest(setUp.chests);
    BattleScene_SetContinue(true);
    BattleLogic_MainProgress(); // creates the fighters now, while the previous screen is still visible
}

bool logIfInvalid(bool isInvalid) {
    if (isInvalid) Log_PrintEmphasis("BattleScene_PushScene,参数错误");
    return isInvalid;
}

std::array<int, 3> skillsOf(Player& player, int lineup) {
    std::array<int, 3> skills{};
    const auto chosen = player.getLineupPart()->getSkillIdTab(lineup);
    if (chosen.empty()) Log_PrintInfo("BattleScene_GetLineup skills is nil");
    std::copy_n(chosen.begin(), std::min(chosen.size(), skills.size()), skills.begin());
    return skills;
}

} // namespace

bool BattleScene_isStart() { return BattleScene->phase != BattleSceneState::Gone; }
ScenePtr BattleScene_GetScene() { return BattleScene_isStart() ? battleLayer->scene : nullptr; }

void BattleScene_PushScene(int stageId, int battleType, int chests, int lineup) {
    if (BattleScene_isStart()) return;
    const auto player = getHero();
    const BarrierRow* stage = findStage(battleType, stageId);
    if (logIfInvalid(stageId < 0 || battleType < 0)) return;
    if (!stage) return Log_PrintError("BattleScene_GetMonsterData barrierConfig is nil", battleType, stageId);
    CardMap own = player->getLineupPart()->getFighters(lineup);
    if (own.empty()) return Log_PrintInfo("BattleScene_GetLineup lineup is nil");
    std::vector<CardMap> waves;
    for (const std::vector<int>* group :
         {&stage->MonsterGroup1, &stage->MonsterGroup2, &stage->MonsterGroup3})
        if (static_cast<int>(waves.size()) < stage->GroupNum) waves.push_back(BattleLineup_Monsters(*group));
    if (waves.empty()) return Log_PrintError("This stage has no wave", stageId);
    const bool automatic = BattleScene_mayCastAutomatically(battleType, stageId);
    const double processorTime = Director::get().scheduler().clocks().processor();
    if (!Global.CloseGuide) UIManager_UnLoad("NewbieGuide");
    start({.sides = {std::move(own), std::move(waves.front()), skillsOf(*player, lineup)},
           .laterWaves = {std::make_move_iterator(waves.begin() + 1), std::make_move_iterator(waves.end())},
           .barrierId = stageId,
           .barrierType = battleType,
           .seed = static_cast<std::int32_t>(static_cast<std::int64_t>(processorTime * 1e6)),
           .battleScene = stage->ZoneCall,
           .walkIn = BATTLE_APPEAR_TYPE::SideStaticSreen,
           .casting = automatic ? Casting::AsChosen : Casting::Manual,
           .hasAutoButton = automatic,
           .chests = std::max(0, chests)});
}

void BattleScene_PushSceneWithVideo(const std::shared_ptr<BattleVideo>& video, BATTLEVIDEO_TYPE::Kind type) {
    if (BattleScene_isStart() || logIfInvalid(!video)) return;
    // If the record can't be saved, starts the fight all the same: the server has already counted the attempt.
    guarded([&] { video->Write(Files.writablePath + "battle.video"); });
    Log_PrintEmphasis("RandomSeed", video->GetRandomSeed().value_or(0));
    start({.barrierId = video->mBattleId,
           .barrierType = video->mBattleType,
           .VideoType = type,
           .video = video,
           .casting = Casting::Automatic,
           .callback =
               type == BATTLEVIDEO_TYPE::OnlyShow ? BattleScene_CallBackFun3 : BattleScene_CallBackFun2});
}

void BattleScene_PushSceneWithCard(BattleSides sides, int battleType, int chests, int stage) {
    if (BattleScene_isStart() || logIfInvalid(sides.left.empty() || sides.right.empty())) return;
    start({.sides = std::move(sides), .barrierId = stage, .barrierType = battleType, .chests = chests});
}

void BattleScene_PushSceneWithCfg() {
    if (BattleScene_isStart()) return;
    start({.sides = {BattleLineup_Monsters({0, 5001, 5002, 0, 5003, 5004, 0, 5005, 5006},
                                           HeroController->CardIndex.self.Begin),
                     BattleLineup_Monsters({0, 5007, 5008, 0, 5009, 5010, 0, 5011, 5012}),
                     {2905, 2906, 0}},
           .barrierType = BATTLE_TYPE::Show,
           .seed = 3,
           .callback = BattleScene_CallBackFun5});
}

// --- the scene around the fighters

static void BattleScene_AddHeroView(const std::shared_ptr<HeroView>& view) {
    BattleScene_GetLayer()->add(view);
    battleLayer->heroViews.push_back(view);
}

std::shared_ptr<BattleHeroView> BattleSceneHooks::newHeroView(const std::shared_ptr<BattleHero>& hero) {
    const auto view = std::make_shared<HeroView>(hero);
    view->init();
    BattleScene_AddHeroView(view);
    return view;
}

// Pauses or resumes everything on the field except the fighters, which game/Battle pauses one by one through
// their HeroView.
static void pauseField(bool isPaused) {
    const NodePtr& field = BattleScene_GetLayer();
    field->setPaused(isPaused);
    for (const NodePtr& child : field->children())
        if (!dynamic_cast<HeroView*>(child.get())) child->setPaused(isPaused);
}

static void darkenField(bool isDark) {
    BattleScene_GetUltimateSkillLayer()->setVisible(isDark);
    // The dark layer doesn't cover numbers and words that are drawn above the portraits: makes them as dark.
    for (const NodePtr& child : BattleScene_GetLayer()->children())
        if (child->globalZ() > 0) child->setOpacity(isDark ? 255 - darkness : 255);
}

void BattleSceneHooks::BattleScene_StopTime(bool overlay) {
    pauseField(true);
    if (overlay) darkenField(true);
}
void BattleSceneHooks::BattleScene_StarTime() {
    pauseField(false);
    darkenField(false);
}

void BattleScene_Shake(int strength) {
    std::vector<ActionPtr> steps;
    for (int i = 0; i < 5 * strength; ++i) {
        const Vec2 jolt{0, i % 2 == 0 ? 5 : -5};
        steps.insert(steps.end(), {act::moveBy(0.02, jolt), act::delay(0.01), act::moveBy(0.02, -jolt)});
    }
    battleLayer->scene->run(act::sequence(std::move(steps)));
}

void BattleScene_LetSpectatorsCheer() {
    const NodePtr crowd = battleLayer->ground ? battleLayer->ground->find("crowd") : nullptr;
    if (const auto stands = std::dynamic_pointer_cast<VectorAnimation>(crowd)) stands->start(false);
}

void BattleScene_SetBout(int wave) {
    auto& ui = *battleLayer;
    BattleScene->wave = wave;
    writeText(find(battleLayer.root(), "bnf_bout_new"), std::to_string(wave));
    writeText(find(battleLayer.root(), "bnf_bout_count"), std::to_string(BattleScene->battleCount));
    if (!ui.battleSceneCfg) return;
    if (wave == 1) BattlePauseBox_GetMusicState();
    if (const NodePtr ground = Ground_Create(ui.battleSceneCfg, wave, BattleScene->barrierType)) {
        if (ui.ground) ui.ground->remove();
        ui.field->add(ui.ground = ground, -10);
    }
    if (wave == 1) BattleScene_PlayMusic();
    // Fades out the curtain, a dark overlay. Between two waves it already covers the scene. Before the first
    // wave it doesn't: shows it now, but not completely dark, because the fight begins meanwhile.
    if (wave == 1) ui.curtain->setOpacity(230);
    ui.curtain->run(act::fadeOut(wave == 1 ? 0.25 : 0.4), curtainTag);
}

void BattleScene_LeaveWave() {
    BattleScene_GetAllChest();
    // Seconds from now until the last survivor has walked off the field, and until the next wave appears.
    constexpr double lastLeftAt = 1.6, nextWaveAt = 2.35;
    battleLayer->curtain->run(act::sequence({act::delay(lastLeftAt), act::fadeIn(nextWaveAt - lastLeftAt)}),
                              curtainTag);
}

void BattleScene_PlayMusic() {
    const CfgRow* row = battleLayer->battleSceneCfg;
    if (row && !row->getText("Music").empty()) AudioManager.playBgMusic(row->getText("Music"));
}

// Removes the fighters' views. Survivors stay for the next wave, unless `all` is set.
void BattleScene_RemoveAllHeroView(bool all) {
    std::erase_if(battleLayer->heroViews, [all](const std::shared_ptr<HeroView>& view) {
        const bool goes = all || view->getActionState() == HERO_ACTION_STATE::Dead;
        if (goes) view->remove();
        return goes;
    });
}

void BattleScene_SetContinue(bool on) { Director::get().setPaused(!on); }
void BattleScene_SetTimeScale(double scale) {
    Director::get().setTimeScale(scale);
    BattleLogic_SetFrameRateScale(scale);
}

bool BattleScene_mayCastAutomatically(int battleType, int stage) {
    return battleType == BATTLE_TYPE::ProtectXian || findStageRecord(battleType, stage).stars >= 3;
}
