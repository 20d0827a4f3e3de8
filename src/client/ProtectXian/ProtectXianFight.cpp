#include "client/ProtectXian/ProtectXianFight.h"
#include "client/Battle/BattleScene.h"
#include "client/Lineup/Lineup.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "client/StageData/BarrierChoice.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BattleVideo.h"
#include "game/Battle/HeroController.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "player/Net.h"
#include "player/ProtectXianPart.h"
#include "ui/Screen.h"
#include <algorithm>

namespace {
struct Widgets {
    NodePtr cell;
    std::shared_ptr<ListView> heroes;
};
ScreenLayer<Widgets> layer;

ProtectXianPart* part() { return getHero()->getProtectXianPart(); }

void ProtectXianFight_OnButtonFight() { part()->GetProtectXianLineup(); }
void ProtectXianFight_OnButtonClose() { UIManager_Hide("ProtectXianFight"); }

NodePtr ProtectXianFight_Load() {
    return layer.load(
        "ProtectXian/ProtectXianFight",
        [](Widgets& ui, const NodePtr& root) {
            ui.heroes = find<ListView>(root, "ListView_1");
            ui.cell = find(root, "Panel_1");
            ui.heroes->clear();
            onClick(root, "btn_close", ProtectXianFight_OnButtonClose);
            onClick(root, "Panel_2", ProtectXianFight_OnButtonClose);
            onClick(root, "btn_fight", ProtectXianFight_OnButtonFight);
        },
        DuskBackdrop);
}

void ProtectXianFight_Show() {
    if (ProtectXianMain->barrierid == 0) return;
    Barrier->curBarrierid = ProtectXianMain->barrierid;
    layer->heroes->clear();
    for (const HeroFace& face : ProtectXianMain_GetOpponent()) {
        const NodePtr cell = cloneTree(*layer->cell);
        HeroHead_Set(cell, face);
        layer->heroes->append(cell);
    }
}

// --- The fight

// Returns the player's line-up, with the hp and anger that his heroes had after the last fight. Leaves out
// fallen heroes.
CardMap ownSide(Player& player) {
    CardMap side = player.getLineupPart()->getFighters(LineupType::PROTECTXIAN);
    std::erase_if(side, [](const auto& each) {
        Card& card = *each.second;
        const auto found = ProtectXianFight->tabCanLineup.find(card.getGuid());
        if (found != ProtectXianFight->tabCanLineup.end()) {
            card.setCurHp(found->second.hasHp);
            card.setAnger(found->second.hasMp);
        }
        return card.getCurHp() <= 0;
    });
    return side;
}

CardMap otherSide(const std::vector<CardAttrs>& fighters) {
    CardMap side;
    for (const CardAttrs& fighter : fighters) {
        if (fighter.pos < 1 || fighter.pos > LineupCells) continue;
        const CardPtr card = BattleVideo::CrateCard(fighter);
        BattleLineup_PrepareCard(*card, fighter.pos + HeroControllerState::CardIndex.self.End);
        const auto& wounds = ProtectXianFight->tabRetOther;
        if (const auto found = wounds.find(card->getId()); found != wounds.end()) {
            card->setCurHp(found->second.hasHp);
            card->setAnger(found->second.hasMp);
        }
        if (card->getCurHp() > 0) side[card->getPos()] = card;
    }
    return side;
}

ProtectXianFightState::FighterState stateOf(const Card& card) {
    return {card.getPos(), card.getId(), card.getCurHp(), card.getAnger()};
}

void writeState(CLgcOBuff& message, const ProtectXianFightState::FighterState& fighter) {
    message.outputUInt(fighter.guid).outputUInt(fighter.hasHp).outputUInt(fighter.hasMp);
}

// Saves the hp and anger of the player's heroes for the next fight, and sends them to the server. The leading
// hero regains his full hp, or half of it if he fell. Other fallen heroes leave the line-up.
void saveOwnSide(Player& player) {
    ProtectXianFightState& state = *ProtectXianFight;
    if (state.tabMyCard.empty()) return;
    const CardPtr leader = player.getCardPart()->findLeadingCard();
    state.tabRetMy.clear();
    CLgcOBuff message = LgcOBuff_New(MsgId_lgc_ProtectXian_SaveHp);
    message.outputUInt(static_cast<std::int64_t>(state.tabMyCard.size()));
    for (const auto& [slot, card] : state.tabMyCard) {
        const auto left = stateOf(*card);
        state.tabRetMy.push_back(left);
        writeState(message, left);
        auto& hero = state.tabCanLineup[left.guid];
        hero = {.hasHp = left.hasHp, .maxHp = card->getMaxHp(), .hasMp = left.hasMp};
        if (leader && leader->getGuid() == left.guid)
            hero.hasHp = left.hasHp > 0 ? hero.maxHp : (hero.maxHp + 1) / 2;
        else if (left.hasHp == 0)
            player.getLineupPart()->setLineupCardDead(LineupType::PROTECTXIAN, left.guid);
    }
    Net_Send(message);
}

void saveOpponent(bool won) {
    ProtectXianFightState& state = *ProtectXianFight;
    const auto isAlive = [](const auto& each) { return each.second->getCurHp() > 0; };
    const auto aliveCount = std::ranges::count_if(state.tabOtherCard, isAlive);
    if (aliveCount == 0) return;
    CLgcOBuff message = LgcOBuff_New(MsgId_lgc_ProtectXian_SaveOtherHp).outputByte(won);
    if (!won) {
        message.outputUInt(aliveCount);
        // Also stores fallen heroes in tabRetOther, with 0 hp. Otherwise a hero who fell in an earlier fight
        // would fight again if the server sends him again.
        for (const auto& each : state.tabOtherCard) {
            const auto left = state.tabRetOther[each.second->getId()] = stateOf(*each.second);
            if (left.hasHp > 0) writeState(message, left);
        }
    }
    Net_Send(message);
}
} // namespace

void ProtectXianFight_setLineupCard(std::map<int, ProtectXianFightState::Hero> heroes) {
    ProtectXianFight->tabCanLineup = std::move(heroes);
    // The screen ProtectXianFight has requested these heroes. If it is no longer in front and a line-up
    // screen is open, changes nothing: that screen is for another fight, or an earlier reply has opened it.
    const bool isInFront = UIManager_GetCurrentShowLayer() == "ProtectXianFight";
    if (!isInFront && UIManager_IsOpen("Lineup")) return;
    Lineup_SetData({.type = LineupType::PROTECTXIAN});
    UIManager_Show("Lineup");
}

void ProtectXianFight_setOtherLineupCard(std::map<int, ProtectXianFightState::FighterState> heroes) {
    ProtectXianFight->tabRetOther = std::move(heroes);
}

void ProtectXianFight_Start(const FightStart& fight) {
    const auto player = getHero();
    if (BattleScene_isStart()) return;
    ProtectXianFightState& state = *ProtectXianFight;
    state.tabOtherCard = otherSide(fight.fighters);
    state.tabMyCard = ownSide(*player);
    BattleSides sides{.left = state.tabMyCard, .right = state.tabOtherCard};
    const auto copy = [](const auto& from, std::array<int, 3>& to) {
        std::copy_n(from.begin(), std::min(from.size(), to.size()), to.begin());
    };
    copy(player->getLineupPart()->getSkillIdTab(LineupType::PROTECTXIAN), sides.leftSkills);
    copy(fight.skills, sides.rightSkills);
    BattleScene_PushSceneWithCard(std::move(sides), BATTLE_TYPE::ProtectXian, 0, fight.stage);
}

void ProtectXianFight_CarryOver(bool won) {
    saveOwnSide(*getHero());
    saveOpponent(won);
}

extern const ScreenCode Screen_ProtectXianFight{.load = ProtectXianFight_Load, .show = ProtectXianFight_Show};
