#include "client/Barrier/StageRecord.h"
#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/Ground.h"
#include "client/Settings.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Text.h"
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
#include "ui/CellParts.h"
#include "ui/Global.h"

RunState<BattleSceneState> BattleScene;
ScreenLayer<BattleWidgets> battleLayer;

namespace {
BattleSceneHooks sceneHooks;
constexpr int curtainTag = 1;

enum class Casting { ByHand, ByItself, AsChosen }; // of the protagonist's skills and the ultimates

// All in which one battle differs from another.
struct SetUp {
    BattleSides sides = {}; // of the first wave
    std::vector<CardMap> laterWaves = {};
    int barrierId = 0, barrierType = BATTLE_TYPE::Normal, VideoType = BATTLEVIDEO_TYPE::Count;
    std::shared_ptr<BattleVideo> video = nullptr; // brings sides, skills and chance
    std::optional<std::int32_t> seed = {};
    int battleScene = 1; // row of cfg_battlescene
    int walkIn = BATTLE_APPEAR_TYPE::StaticSreen;
    Casting casting = Casting::ByHand;
    bool showsAuto = true;
    int chests = 0;
    void (*callback)(const BattleResult& result, int wavesLeft) = BattleScene_CallBackFun;
};

NodePtr BattleScene_Load() {
    return battleLayer.load("Battle/BattleScene", [](BattleWidgets& ui, const NodePtr& root) {
        const NodePtr below = find(root, "bg_war");
        below->add(ui.field = std::make_shared<Layer>());
        below->add(ui.running = std::make_shared<Layer>());
        ui.dark = ColorLayer::create({0, 0, 0, 175}, {1152, 656});
        ui.dark->setPosition(-8, -8); // a shaken field shows no edge
        ui.dark->setVisible(false);
        ui.field->add(ui.dark, HeroView::aboveTheDark - 1);
        root->add(ui.curtain = ColorLayer::create({12, 14, 34, 255}, {1152, 656}), 100);
        ui.curtain->setPosition(-8, -8);
        ui.curtain->setOpacity(0);
        BattleScene_BindDisplay(ui, root);
        BattleScene_BindControls(ui, root);
    });
}

// Who casts holds the field, and may fall before his blow. Nobody is left to end that but the rules, ten seconds
// later: these steps, in which nothing happens, take no time.
void passEmptyFreeze() {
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
    scene->longestFrame = 1.0 / 30; // the fight's own step: on a slow machine all slows down together
    scene->add(layer);
    fitToScreen(*scene, [it = scene.get()] {
        for (const NodePtr& shown : it->children()) squeezeToScreen(*shown); // and what talks over it
    });
    battleLayer->running->onFrame([](double) {
        passEmptyFreeze();
        for (const auto& view : battleLayer->heroViews) view->showSide();
    });
    Director::get().pushScene(scene);
    return true;
}

// --- What is heard and seen for the first time takes longer than all else in a frame: it is loaded one after another
// while the fighters come.

void loadsOf(const AnimationRow* row) {
    if (!row) return;
    battleLayer->sounds.insert({row->soundStart, row->soundName});
    battleLayer->effects.insert({row->AmStart, row->AmEnd, row->AmFly, row->AmHit, row->FollowAmHit});
}

void loadsOf(const SkillRow& skill) {
    loadsOf(findRow<AnimationRow>(skill.Effect));
    for (const int id : skill.Buff)
        if (const auto* buff = findRow<BuffRow>(id)) loadsOf(findRow<AnimationRow>(buff->EffectAdd));
}

void loadsOf(const CardMap& side) {
    for (const auto& [slot, card] : side)
        if (const HeroRow* hero = card->getHeroEntry())
            for (const int id : hero->SkillGiftId)
                if (const auto* skill = findRow<SkillRow>(id); skill && card->getSkillLevel4Id(id) > 0)
                    loadsOf(*skill);
}

void loadAhead() {
    for (const auto* skills : {&BattleLogic->mySkillids, &BattleLogic->enemySkillids})
        for (const int id : *skills)
            if (const auto* skill = findRow<SkillRow>(id)) loadsOf(*skill);
    loadsOf(BattleLogic->leftCards);
    for (const CardMap& wave : BattleLogic->rightCards) loadsOf(wave);
    const auto oneByOne = [](const std::set<std::string>& names, void (*load)(const std::string& name)) {
        double wait = 0.1; // the first frames have enough to do
        for (const std::string& name : names)
            if (!name.empty()) battleLayer->running->delay(wait += 1.0 / 30, [load, &name] { load(name); });
    };
    oneByOne(battleLayer->sounds, [](const std::string& name) { AudioManager.loadEffect(name); });
    oneByOne(battleLayer->effects, [](const std::string& name) { AnimationManager.loadNodeTexture(name); });
}

void start(SetUp it) {
    BattleScene_SetTimeScale(1);
    if (!pushScene()) return;
    auto& state = *BattleScene;
    state.phase = BattleSceneState::Fighting;
    state.barrierId = it.barrierId;
    state.barrierType = it.barrierType;
    state.VideoType = it.VideoType;
    state.battleCount = 1 + static_cast<int>(it.laterWaves.size());
    battleLayer->battleSceneCfg = GetEntry(cfg_battlescene, it.battleScene);

    BattleLogic_SetViewHooks(&sceneHooks);
    if (it.video) {
        BattleLogic_SetVideo(it.video);
    } else {
        BattleLogic_ClearAll();
        BattleLogic->video = nullptr;
        BattleLogic->lgcRandom = LgcRandom();
        if (it.seed) BattleLogic->lgcRandom.srand(*it.seed);
        std::vector<CardMap> waves = {it.sides.right};
        waves.insert(waves.end(), it.laterWaves.begin(), it.laterWaves.end());
        BattleLogic_SetBattleLayout(it.sides.left, std::move(waves), it.sides.leftSkills,
                                    it.sides.rightSkills, state.battleCount, it.barrierType);
        HeroController_SetStarIndex(1);
    }
    for (const auto& [slot, card] : BattleLogic->leftCards) card->setBattleDamage(0);
    loadAhead();

    if (it.casting == Casting::ByHand) HeroController_AutoMySkill(false);
    if (it.casting == Casting::ByItself) HeroController_AutoMySkill(true);
    if (it.casting == Casting::AsChosen) HeroController_AutoMySkill(HeroController_GetSkillAutoState());
    HeroController_SetWalkType(it.walkIn);

    BattleScene_SetBattleSceneType(it.barrierType);
    BattleScene_SetAllHeadIco(BattleLogic->leftCards);
    BattleScene_SetAllSkill(BattleLogic->mySkillids);
    BattleScene_ShowAuto(it.showsAuto, HeroController_GetAutoMySkill());
    BattleScene_SetBout(1);

    BattleLogic_SetCallBackFun(it.callback);
    BattleLogic_Start();
    BattleLogic_SetChest(it.chests);
    BattleScene_SetContinue(true);
    BattleLogic_MainProgress(); // the fighters are made now, while the screen before is still seen
}

bool refused(bool bad) {
    if (bad) Log_PrintEmphasis("BattleScene_PushScene,参数错误");
    return bad;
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
    if (refused(stageId < 0 || battleType < 0)) return;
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
           .casting = automatic ? Casting::AsChosen : Casting::ByHand,
           .showsAuto = automatic,
           .chests = std::max(0, chests)});
}

void BattleScene_PushSceneWithVideo(const std::shared_ptr<BattleVideo>& video, BATTLEVIDEO_TYPE::Kind type) {
    if (BattleScene_isStart() || refused(!video)) return;
    video->Write(Files.writablePath + "battle.video");
    Log_PrintEmphasis("RandomSeed", video->GetRandomSeed().value_or(0));
    start({.barrierId = video->mBattleId,
           .barrierType = video->mBattleType,
           .VideoType = type,
           .video = video,
           .casting = Casting::ByItself,
           .callback =
               type == BATTLEVIDEO_TYPE::OnlyShow ? BattleScene_CallBackFun3 : BattleScene_CallBackFun2});
}

void BattleScene_PushSceneWithCard(BattleSides sides, int battleType, int chests, int stage) {
    if (BattleScene_isStart() || refused(sides.left.empty() || sides.right.empty())) return;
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

// Each fighter's view decides for itself what stands still.
static void holdField(bool hold) {
    const NodePtr& field = BattleScene_GetLayer();
    field->setPaused(hold);
    for (const NodePtr& child : field->children())
        if (!dynamic_cast<HeroView*>(child.get())) child->setPaused(hold);
}

void BattleSceneHooks::BattleScene_StopTime(bool overlay) {
    holdField(true);
    if (overlay) BattleScene_GetUltimateSkillLayer()->setVisible(true);
}
void BattleSceneHooks::BattleScene_StarTime() {
    holdField(false);
    BattleScene_GetUltimateSkillLayer()->setVisible(false);
}

void BattleScene_Jolt(int strength) {
    std::vector<ActionPtr> steps;
    for (int i = 0; i < 5 * strength; ++i) {
        const Vec2 jolt{0, i % 2 == 0 ? 5 : -5};
        steps.insert(steps.end(), {act::moveBy(0.02, jolt), act::delay(0.01), act::moveBy(0.02, -jolt)});
    }
    battleLayer->scene->run(act::sequence(std::move(steps)));
}

void BattleScene_Excite() {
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
    if (wave == 1) ui.curtain->setOpacity(230); // the fight comes out of the dusk, too, and begins at once
    ui.curtain->run(act::fadeOut(wave == 1 ? 0.25 : 0.4), curtainTag);
}

void BattleScene_GoOn() {
    BattleScene_GetAllChest();
    constexpr double lastHasLeft = 1.6, nextComes = 2.35;
    battleLayer->curtain->run(act::sequence({act::delay(lastHasLeft), act::fadeIn(nextComes - lastHasLeft)}),
                              curtainTag);
}

void BattleScene_PlayMusic() {
    const CfgRow* row = battleLayer->battleSceneCfg;
    if (row && !row->getText("Music").empty()) AudioManager.playBgMusic(row->getText("Music"));
}

// Who lives stays for the next wave.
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
