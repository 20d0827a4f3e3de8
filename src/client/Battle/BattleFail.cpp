#include "client/Battle/BattleFail.h"
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleScene.h"
#include "client/HeroUI/HeroHints.h"
#include "client/Home/Places.h"
#include "client/Lineup/Lineup.h"
#include "game/GameDef.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "ui/AudioManager.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
struct Widgets {
    int barriertype = BATTLE_TYPE::Normal;
};
ScreenLayer<Widgets> layer;

// What would help most: a row of cfg_string with its values.
std::pair<int, Value::List> hintFor(int battleType) {
    const bool byHand = battleType != BATTLE_TYPE::Area; // who can't cast has nothing to save up
    constexpr int healing = 1028, level = 5071, places = 5072;
    const int skills = byHand ? 5073 : 5076, team = byHand ? 5074 : 5077;
    LineupPart& lineups = *getHero()->getLineupPart();
    const int kind = Lineup_GetType();
    std::vector<CardPtr> fighters;
    for (const LineupSlot& slot : lineups.getLineupMap(kind))
        if (const CardPtr card = slot.guid ? getHeroCard(slot.guid) : nullptr) fighters.push_back(card);
    if (fighters.empty()) return {team, {}};
    int mine = 0;
    for (const CardPtr& card : fighters) mine += card->getInt(Card_Level);
    mine /= static_cast<int>(fighters.size());
    const BarrierRow* stage = BattleResults_Stage(battleType);
    const auto* leader =
        stage && !stage->MonsterInfo.empty() ? findRow<MonsterRow>(stage->MonsterInfo.back()) : nullptr;
    constexpr int bearable = 2;
    if (leader && leader->Level >= mine + bearable) return {level, {leader->Level, mine}};
    constexpr std::size_t most = 6;
    if (fighters.size() < most &&
        getHero()->getCardPart()->getGainCardCount() > static_cast<int>(fighters.size()))
        return {places, {}};
    constexpr int healingSkill = 2901;
    if (std::ranges::count(lineups.getSkillIdTab(kind), healingSkill) == 0) return {healing, {}};
    return {std::ranges::any_of(fighters, [](const CardPtr& card) { return HeroHints_CanRaiseSkill(*card); })
                ? skills
                : team,
            {}};
}

void BattleFail_Close() {
    const int type = layer->barriertype;
    UIManager_Hide("BattleFail");
    BattleResults_GoBack(type, false);
}

void closeAndGo(const NodePtr& root, const char* button, Place place) {
    onClick(root, button, [place] {
        BattleFail_Close();
        Places_Go(place);
    });
}

NodePtr BattleFail_Load() {
    return layer.load("Battle/BattleFail", [](Widgets&, const NodePtr& root) {
        onClick(root, "btn_close", BattleFail_Close);
        onClick(root, "btn_data", [] { BattleResults_ShowData(layer->barriertype); });
        closeAndGo(root, "btn_develop", Place::Heroes);
        closeAndGo(root, "btn_summon", Place::Summon);
        closeAndGo(root, "btn_rebuild", Place::Bag);
    });
}

void BattleFail_Show() {
    BattleResults_ShowGround(layer.root(), layer->barriertype, BattleScene->wave);
    const auto [hint, values] = hintFor(layer->barriertype);
    StringEffecf_SetStringToCfg(*find<Label>(layer.root(), "lab_lose"), hint, values);
    layer.root()->delay(0.1, [] {
        AudioManager.playEffect("fight_lose.mp3");
        constexpr double read =
            0.9; // until the last hero fell, the player was tapping where the ways lie now
        Director::get().touches().settle(read);
    });
    layer.player()->play(0);
}
} // namespace

void BattleFail_SetData(int battleType) {
    if (layer) layer->barriertype = battleType;
}
extern const ScreenCode Screen_BattleFail{.load = BattleFail_Load, .show = BattleFail_Show};
