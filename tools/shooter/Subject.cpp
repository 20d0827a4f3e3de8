#include "Subject.h"
#include "client/Battle/BattleDemo.h"
#include "client/Battle/BattleScene.h"
#include "client/EnterAs.h"
#include "client/Guide/NewbieGuide.h"
#include "client/Nimbus.h"
#include "client/Prompt/GuideConfig.h"
#include "client/ScreenList.h"
#include "client/Session/Settings.h"
#include "client/Session/UserInfo.h"
#include "core/Files.h"
#include "engine/Figure.h"
#include "engine/Layout.h"
#include "engine/LayoutPlan.h"
#include "engine/Sprite.h"
#include "engine/Timeline.h"
#include "engine/VectorAnimation.h"
#include "game/Battle/BattleLineup.h"
#include "game/Scp/Scp.h"
#include "Pieces.h"
#include "player/ArenaPart.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "Samples.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"
#include <cstdio>
#include <filesystem>

namespace {
bool isEffect(const std::string& name) { return name.starts_with("Effect/"); }

Subject layout(const std::string& name, const std::string& part) {
    if (!Files_Find(name + ".json")) return {};
    const Layout made = loadLayout(name);
    if (!made) return {};
    const LayoutPlayerPtr player = made.player;
    return {.node = made.root,
            .play =
                [player, part] {
                    if (part.empty())
                        player->play(0);
                    else
                        player->play(part);
                },
            .frames = player->lastFrame(),
            .fps = player->timeline()->fps,
            .height = isEffect(name) ? 400.0 : 640.0,
            .isAnimated = isEffect(name) || !part.empty()};
}

Subject figure(const std::string& name, const std::string& part) {
    const std::string file = figureFile(name);
    if (!file.starts_with("Skeleton/") || !Files_Find(file + ".json")) return {};
    const FigurePtr made = Figure::create(name);
    const std::string animation = part.empty() ? "idle" : part;
    if (!made || (!part.empty() && !made->hasAnimation(part))) return {};
    const auto ground = std::make_shared<Node>();
    ground->setSize({200, 200});
    made->setPosition(100, 0);
    ground->add(made);
    return {.node = ground,
            .play = [made, animation] { made->setAnimation(0, animation, false); },
            .frames = static_cast<int>(made->length(animation) * 30),
            .height = 260,
            .isAnimated = true};
}

Subject vector(const std::string& name, const std::string& part) {
    if (!name.starts_with("VectorAnimation/")) return {};
    const auto made = VectorAnimation::create(loadVectorAsset(name));
    if (made->children().empty()) return {};
    made->setFps(24);
    return {.node = made,
            .play =
                [made, part] {
                    if (part.empty())
                        made->start(false);
                    else
                        made->play(part, true);
                },
            .frames = made->frameCount(),
            .fps = 24,
            .height = std::max(made->size().height, 100.0) * 1.5,
            .isAnimated = true};
}

Subject picture(const std::string& name, const std::string&) {
    if (!Pictures_Exists(name)) return {};
    const auto sprite = Sprite::create(name);
    return {.node = sprite,
            .height = std::max(sprite->size().height, sprite->size().width * 640 / 1136) * 1.1};
}

// Starts the client and opens the home screen, over which another screen or a battle is shown.
void startClient(const std::string& account, bool leadsNewcomers = false) {
    Settings.writablePath = std::filesystem::temp_directory_path() / "nimbus-shot";
    Settings.leadsNewcomers = leadsNewcomers; // true: the newcomer's guide covers a part of the screen
    Nimbus_Start();
    NimbusInit();
    StartScene_End();
    enterAs(createAccount(account));
    UIManager_Show("Home"); // the background of dialogs
}

// Opens a screen in the running client. `part` selects the sample data (Samples.h), if there are several for
// this screen.
Subject screen(const std::string& name, const std::string& part, const std::string& account) {
    if (!findScreen(name)) return {};
    if (name == "LogoTW" || name == "Update" || name == "UpdateBox") {
        Settings.writablePath = std::filesystem::temp_directory_path() / "nimbus-shot";
        Nimbus_Start();
        giveSample(name);
        StartScene_ShowLayer(name);
        return {.node = StarScene_GetStarScene(), .stillFrame = 60};
    }
    startClient(account);
    giveSample(part.empty() ? name : name + ":" + part);
    UIManager_Show(name);
    if (name != "Loading") UIManager_UnLoad("Loading"); // without a server no reply would close it
    return {.node = UIManager.MainScene, .stillFrame = 60};
}

// Shows one step of the newcomer's guide, on the screen where it happens. `part` is the number of the step:
// "9" if tools/shot was called with Guide:9.
Subject guide(const std::string& part) {
    int step = 0;
    if (std::sscanf(part.c_str(), "%d", &step) != 1) return {};
    startClient("new", true);
    UserInfo_Write({.UserName = "shot"});
    const CfgRow* row = GetEntry(cfg_guideBranch, step);
    if (!row) return {};
    constexpr int firstOfTheSecondLevel = 35;
    const int level = step < firstOfTheSecondLevel ? 1 : 2;
    getHero()->updateInt(Player_God_Level, level - 1);
    constexpr int firstSummon = 45, summonedHero = 4;
    if (step > firstSummon) { // the next steps are about the summoned hero
        getHeroCard(summonedHero)->updateInt(Card_IsGain, 1);
        getHero()->getCardPart()->kindCardList();
    }
    NewbieGuide_GoOnAfter(step == firstOfTheSecondLevel ? 0 : step - 1);
    const std::string& name = row->getText("LayerName");
    UIManager_UnLoad("NewbieGuide"); // closes the guide that the home screen has opened
    giveSample(name);
    if (name == NewbieGuide_Battle) {
        Settings.leadsNewcomers = false; // skips the dialogue before the battle
        BattleScene_PushScene(1, BATTLE_TYPE::Normal, 5);
        NewbieGuide_ShowNewbieGuide(name, 0);
    } else {
        UIManager_Show(name);
    }
    return {.node = Director::get().runningScene(), .stillFrame = 60};
}

// Starts a battle. `part` is what follows "Battle:" in the arguments of tools/shot: "36" for stage 36,
// "1-2036" for stage 2036 of BATTLE_TYPE 1, "arena" for a replay between two computer players, "lighthouse"
// for a gauntlet battle between the same two, or a file name for the replay of a record. "tutorial" and
// "story" begin with a dialogue.
Subject battle(const std::string& part, const std::string& account) {
    startClient(account, part == "tutorial" || part == "story");
    int kind = BATTLE_TYPE::Normal, stage = 1;
    if (part == "tutorial") {
        BattleDemo_SetPlayerState(true);
        BattleScene_PushSceneWithCfg();
    } else if (part == "story") {
        UserInfo_Write({.UserName = "shot"});
        GuideConfig_WriteDialoge({});
        BattleScene_PushScene(1, BATTLE_TYPE::Normal, 5);
    } else if (part == "lighthouse") {
        BattleScene_PushSceneWithCard(
            {BattleLineup_Dummy(1, 1), BattleLineup_Dummy(2, 10), {2901, 2902, 0}, {2901, 2902, 0}},
            BATTLE_TYPE::ProtectXian, 0, 1);
    } else if (part == "arena" || part.find('.') != std::string::npos) {
        const auto video = std::make_shared<BattleVideo>();
        if (part == "arena") {
            video->Init(1, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, getHero()->getActorId(), 2,
                        BattleLineup_Dummy(1, 1), BattleLineup_Dummy(2, 10), {2901, 2902}, {2901, 2902});
            video->SetRandomSeed(1);
            getHero()->getArenaPart()->updateActorTable({{.ActorId = 2, .ActorName = "纸鸢", .FaceId = 8}});
        } else {
            video->Read(part);
        }
        BattleScene_PushSceneWithVideo(video, BATTLEVIDEO_TYPE::Normal);
    } else if (part.empty() || std::sscanf(part.c_str(), "%d-%d", &kind, &stage) == 2 ||
               (kind = BATTLE_TYPE::Normal, std::sscanf(part.c_str(), "%d", &stage) == 1)) {
        BattleScene_PushScene(stage, kind, 5);
    }
    if (!BattleScene_isStart()) return {};
    return {.node = Director::get().runningScene(), .stillFrame = 150};
}

constexpr Subject (*kinds[])(const std::string&, const std::string&) = {figure, vector, layout, picture,
                                                                        findPiece};
} // namespace

Subject findSubject(const std::string& given, const std::string& part, const std::string& account) {
    const std::string name = Files_PlainName(given);
    for (auto kind : kinds)
        if (Subject found = kind(name, part); found.node) return found;
    if (name == "Battle") return battle(part, account);
    if (name == "Guide") return guide(part);
    return screen(name, part, account);
}
