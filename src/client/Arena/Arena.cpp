#include "client/Arena/Arena.h"
#include "client/Home/MoneyShare.h"
#include "client/Lineup/Lineup.h"
#include "client/Rank/Rank.h"
#include "client/Shop/Shop.h"
#include "client/StageData/BarrierChoice.h"
#include "core/Clock.h"
#include "core/Scheduler.h"
#include "game/Arena.h"
#include "player/ArenaPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "ui/AnimeFunction.h"
#include "ui/Countdown.h"
#include "ui/HeroFigures.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
constexpr int opponentCount = 5;

struct ArenaState {
    bool isOutdated = false; // a new day has begun since the server sent the arena's data
};
AccountState<ArenaState> Arena;

struct Widgets {
    NodePtr root;
    std::shared_ptr<Label> rank, power, count, cooldown;
    std::array<NodePtr, opponentCount> rows;
    HeroFigures figures;
    std::int64_t changeAllowedAt = 0; // microseconds; earliest time for requesting new opponents
};
ScreenLayer<Widgets> layer;

ArenaPart* part() { return getHero()->getArenaPart(); }

int challengesLeft() { return part()->getChallengeCount(); }

// --- Questions before diamonds are spent

void ask(int question, const Value::List& values, void (*yes)()) {
    MsgBox_SetData({.tabMsgInfo = {{question, values}}, .funOk = yes});
    UIManager_Show("MsgBox");
}

void Arena_BuyChallengeCount() { part()->BuyChallengeCount(); }
void Arena_ResetCDTime() { part()->ResetCDTime(); }
void Arena_upgradeVipLevel() { UIManager_Show("ChargeMain"); }

constexpr int noChallengesLeftQuestion = 5029;

void buyChallenge(int question) {
    if (part()->getBoughtCount() >= part()->getCanBuyCount()) return ask(5037, {}, Arena_upgradeVipLevel);
    ask(question, {Arena_ChallengePrice()}, Arena_BuyChallengeCount);
}

void buy() {
    if (challengesLeft() >= Arena_MaxChallenges()) return StringEffecf_FloatWord(5035);
    buyChallenge(5028);
}

// --- The five opponents

const ArenaOpponent* opponentAt(std::size_t place) {
    return place < part()->getActorTable().size() ? &part()->getActorTable()[place] : nullptr;
}

void challenge(std::size_t place) {
    const ArenaOpponent* opponent = opponentAt(place);
    if (!opponent) return;
    if (challengesLeft() <= 0) return buyChallenge(noChallengesLeftQuestion);
    if (part()->getCDTime() > 0) return ask(5031, {Arena_RestPrice()}, Arena_ResetCDTime);
    Lineup_SetData({.otherActorId = opponent->ActorId, .dummyFlag = opponent->Flag});
    UIManager_Show("Lineup");
}

void showOpponent(std::size_t place) {
    if (const ArenaOpponent* opponent = opponentAt(place))
        part()->ViewPlayer(opponent->ActorId, opponent->Flag);
}

void changeOpponents() {
    if (quillo_tick() < layer->changeAllowedAt) return StringEffecf_FloatWord(5066);
    constexpr std::int64_t interval = 5'000'000;
    layer->changeAllowedAt = quillo_tick() + interval;
    part()->ChangePlayer();
}

void bindRows(Widgets& ui, const NodePtr& root) {
    const auto list = find<ListView>(root, "ListView");
    const NodePtr pattern = find(root, "LisetCell");
    pattern->remove();
    for (std::size_t i = 0; i < opponentCount; ++i) {
        const NodePtr row = ui.rows[i] = cloneTree(*pattern);
        onClick(row, "Image_Bg", [i] { showOpponent(i); });
        onClick(root, "Figure_" + std::to_string(i + 1), [i] { showOpponent(i); });
        onClick(row, "Button_Challenge", [i] { challenge(i); });
        row->setVisible(false);
        list->append(row);
    }
}

void showRow(const NodePtr& row, const ArenaOpponent* opponent) {
    row->setVisible(opponent != nullptr);
    if (!opponent) return;
    writeToFit(find(row, "Text_Name"), opponent->ActorName);
    writeText(find(row, "Text_Level"), "LV." + std::to_string(opponent->ActorLevel));
    writeText(find(row, "Text_Power"), std::to_string(opponent->ActorPower));
    writeText(find(row, "Text_Rank"), std::to_string(opponent->Rank));
}

// --- The screen

void editDefence() {
    Lineup_SetData({.type = LineupType::ARENA});
    UIManager_Show("Lineup");
}

void openShop() {
    UIManager_LoadLayer("Shop");
    Shop_SetCurrentShop(ShopType_Arena);
    UIManager_Show("Shop");
}

void openRanking() {
    Rank_SetCurrentRank(RankKind::Arena);
    UIManager_Show("Rank");
}

NodePtr Arena_Load() {
    return layer.load("Arena/Arena", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        MoneyShare_Create("Arena", root);
        constexpr std::pair<const char*, int> captions[] = {{"Text_Current_Rank", 5043},
                                                            {"Text_Defence_Power", 5044},
                                                            {"Text_Reward", 5045},
                                                            {"Text_Remain_Count", 5046},
                                                            {"Text_CD_Time", 5047}};
        for (const auto& [label, text] : captions)
            StringEffecf_SetStringToCfg(*find<Label>(root, label), text);
        ui.rank = find<Label>(root, "BitmapFontLabel_Rank");
        ui.power = find<Label>(root, "BitmapFontLabel_Power");
        ui.count = find<Label>(root, "BitmapFontLabel_Count");
        ui.cooldown = find<Label>(root, "Text_CD");
        ui.figures.bind(root, "Node_", opponentCount);
        bindRows(ui, root);
        onClick(root, "Button_Return", [] { UIManager_Hide("Arena"); });
        onClick(root, "Button_Buy", buy);
        onClick(root, "Button_Refresh", changeOpponents);
        onClick(root, "Button_Defence_Lineup", editDefence);
        onClick(root, "Button_Store_Exchange", openShop);
        onClick(root, "Button_Rank_List", openRanking);
        onClick(root, "Button_Rule", [] { UIManager_Show("ArenaRule"); });
        onClick(root, "Button_Record", [] { part()->RequestReportInfo(); });
    });
}

void showData() {
    const auto player = getHero();
    const ArenaPart& arena = *player->getArenaPart();
    constexpr int fightsBeforeBuying = 5; // fights before the button for buying challenges appears
    layer->rank->setText(std::to_string(arena.getCurrentRank()));
    layer->rank->setVisible(arena.getCurrentRank() > 0); // 0: the server hasn't told it yet
    AnimeFunction_ShowPower(layer->power, player->getLineupPart()->getLineupPower(LineupType::ARENA));
    layer->count->setText(std::to_string(challengesLeft()) + "/" + std::to_string(Arena_MaxChallenges()));
    find(layer->root, "Button_Buy")->setVisible(arena.getFightCount() >= fightsBeforeBuying);
    std::vector<int> faces;
    for (std::size_t i = 0; i < opponentCount; ++i) {
        const ArenaOpponent* opponent = opponentAt(i);
        showRow(layer->rows[i], opponent);
        faces.push_back(opponent ? opponent->FaceId : 0);
    }
    layer->figures.show(faces, 0.82); // small enough that weapons don't reach the next figure
}

void showCooldown(bool isActive) {
    find(layer->root, "Text_CD_Time")->setVisible(isActive);
    layer->cooldown->setVisible(isActive);
}

void startCooldown() {
    const int seconds = part()->getCDTime();
    showCooldown(seconds > 0);
    if (seconds == 0) return Countdown_Stop(layer->cooldown);
    Countdown_Start(
        layer->cooldown, seconds,
        {.text = [](std::int64_t left) { return timeConvert1(left); }, .done = [] { showCooldown(false); }});
}

void requestNewData() {
    if (std::exchange(Arena->isOutdated, false)) part()->RequestPlayer(ArenaPart::Opens);
}

void Arena_Show() {
    requestNewData();
    Barrier_SetData({.type = BATTLE_TYPE::Area});
    MoneyShare_SetData("Arena");
    showData();
    startCooldown();
}

void Arena_Hide() {
    if (!layer) return;
    layer->figures.clear();
    layer->changeAllowedAt = 0;
    Countdown_Stop(layer->cooldown);
}

void Arena_Enter() {
    UIManager_Show("Arena");
    part()->RequestPlayer(ArenaPart::Opens);
}

// The arena's button on the home screen has a red dot while the player has challenges left. The first call
// only requests their number from the server, which then reports each change.
std::optional<bool> Arena_HasRedDot() {
    if (getHero()->getInt(Player_God_Level) < Arena_OpenLevel()) return false;
    if (!part()->needsCountRequest()) return part()->getChallengeCount() > 0;
    part()->RequestChallengeCount();
    return std::nullopt;
}

bool isShown() { return layer && layer.root()->running(); }
} // namespace

void Arena_SetData() {
    if (challengesLeft() > 0) MsgBox_Withdraw(noChallengesLeftQuestion);
    if (isShown()) showData();
}
void Arena_SetCDTime() {
    if (isShown()) startCooldown();
}
void Arena_NewDay() {
    Arena->isOutdated = true;
    if (isShown()) requestNewData();
}

extern const ScreenCode Screen_Arena{.load = Arena_Load,
                                     .show = Arena_Show,
                                     .hide = Arena_Hide,
                                     .enter = Arena_Enter,
                                     .hasRedDot = Arena_HasRedDot};
