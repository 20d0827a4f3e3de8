// Reads the server's replies about a hero and updates his card. The screens show a change only if they are
// showing this hero.
#include "client/HeroUI/AddExp.h"
#include "client/HeroUI/HeroAttrs.h"
#include "client/HeroUI/HeroList.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Session/MessageList.h"
#include "core/Log.h"
#include "core/ReadId.h"
#include "game/Entity/Growth.h"
#include "player/Analytics.h"
#include "player/CardPart.h"
#include "ui/PicturesAndColors.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"
#include <cmath>
#include <limits>

namespace {
constexpr int Success = 1, SealCount = 5;

CardPtr readCard(Player& player, std::int64_t guid) {
    return guid > 0 && guid <= std::numeric_limits<int>::max()
               ? player.getCardPart()->findCardForGuid(static_cast<int>(guid))
               : nullptr;
}

void HeroUI_AdvanceTips(const Card& card, const HeroAttrs& old, const HeroAttrs& now) {
    if (card.getGuid() != HeroUI->heroShowGuid) return;
    StringEffect_FloatSeries(HeroAttrs_Gains(old, now), HeroUI_AboveHero(r_UIColor("green")),
                             HeroNotes_Gains);
}

void logRefusal(const char* what, std::int64_t guid) { Log_PrintWarning(what, guid); }

// Unlocks skills of a hero by setting their level to 1. `opens` decides which. Its arguments are two advance
// levels (ranks): the one that unlocks the skill, and the one that the hero has.
void openSkills(Card& card, bool (*opens)(int needed, int advanceLevel)) {
    const HeroRow* hero = card.getHeroEntry();
    for (int slot = 1; hero && slot <= Growth_SkillSlots(*hero); ++slot)
        if (opens(Growth_SkillAdvanceLevel(card.getId(), slot), card.getInt(Card_AdvanceLevel)))
            card.setInt(r_skill(slot), 1);
}

void evolve(Player& player, Card& card) {
    const HeroAttrs before = HeroUI_PlusAttrCalc(card);
    card.setInt(Card_AdvanceLevel, card.getInt(Card_AdvanceLevel) + 1);
    for (int slot = 1; slot <= SealCount; ++slot) card.setInt(r_seal(slot), 0);
    openSkills(card, [](int needed, int advanceLevel) { return needed == advanceLevel; });
    int newest = 0;
    for (int slot = 1; slot <= Growth_SkillSlots(*card.getHeroEntry()); ++slot)
        if (Growth_SkillAdvanceLevel(card.getId(), slot) == card.getInt(Card_AdvanceLevel)) newest = slot;
    if (newest != 0) player.getCardPart()->addToCardNewSkill(card.getGuid(), newest);
    card.calc();
    HeroUI_SetHeroSeal(card, 0);
    HeroUI_AdvanceTips(card, before, HeroUI_PlusAttrCalc(card));
}
} // namespace

void LgcNet_OnMsgId_Card_SummonHero(Player& player, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Loading");
    const int result = reader.inputByte();
    const std::int64_t guid = reader.inputUInt(), souls = reader.inputUInt();
    if (reader.failed()) return;
    const CardPtr card = readCard(player, guid);
    if (result != Success || !card) return logRefusal(__func__, guid);
    Log_PrintInfo(__func__, guid);
    card->setInt(Card_IsGain, 1);
    openSkills(*card, [](int needed, int advanceLevel) { return needed <= advanceLevel; });
    card->setInt(Card_SoulCount, souls);
    card->calc();
    player.getCardPart()->sortkindCardList();
    if (UIManager_IsLoaded("HeroList"))
        HeroList_Refresh();
    else
        UIManager_Show("HeroList");
}

void LgcNet_OnMsgId_Card_PromoteStarLevel(Player& player, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Wait");
    const int result = reader.inputByte();
    const std::int64_t guid = reader.inputUInt();
    if (reader.failed()) return;
    const CardPtr card = readCard(player, guid);
    const auto souls = card ? Growth_StarSouls(card->getInt(Card_StarLevel)) : std::nullopt;
    if (result != Success || !souls) return logRefusal(__func__, guid);
    Log_PrintInfo(__func__, guid);
    const HeroAttrs before = HeroUI_BaseAttrCalc(*card);
    card->setInt(Card_StarLevel, card->getInt(Card_StarLevel) + 1);
    card->setInt(Card_SoulCount, card->getInt(Card_SoulCount) - *souls);
    card->calc();
    if (card->getGuid() != HeroUI->heroShowGuid) return;
    HeroUI_AdvanceTips(*card, before, HeroUI_BaseAttrCalc(*card));
    HeroUI_Refresh(true);
}

void LgcNet_OnMsgId_Card_Evolve(Player& player, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Wait");
    const int result = reader.inputByte(), seal = reader.inputByte();
    const std::int64_t guid = reader.inputUInt();
    if (reader.failed()) return;
    const CardPtr card = readCard(player, guid);
    const HeroRow* hero = card ? card->getHeroEntry() : nullptr;
    const bool possible =
        hero && seal <= SealCount && card->getInt(Card_AdvanceLevel) < Growth_TopAdvanceLevel(*hero);
    if (result != Success || !possible) return logRefusal(__func__, guid);
    Log_PrintInfo(__func__, guid, seal);
    if (seal == 0) return evolve(player, *card);
    card->setInt(r_seal(seal), 1);
    card->calc();
    HeroUI_SetHeroSeal(*card, seal);
    HeroUI_ShowSealFloat(*card, seal);
}

void LgcNet_OnMsgId_Card_UpgradeSkill(Player& player, int, CLgcIBuff& reader, std::size_t) {
    UIManager_Hide("Wait");
    const int result = reader.inputByte(), slot = reader.inputByte();
    const std::int64_t guid = reader.inputUInt();
    if (reader.failed()) return;
    const CardPtr card = readCard(player, guid);
    const HeroRow* hero = card ? card->getHeroEntry() : nullptr;
    const SkillRow* skill = hero ? Growth_Skill(*hero, slot) : nullptr;
    const int level = skill ? card->getInt(r_skill(slot)) : 0;
    if (result != Success || level == 0 || level >= card->getInt(Card_Level) - skill->LevelMax)
        return logRefusal(__func__, guid);
    Log_PrintInfo(__func__, guid, slot);
    card->setInt(r_skill(slot), level + 1);
    HeroUI_UpdateSkillLevel(*card, slot);
}

// Shows how much a hero's attributes have risen with his new level. Takes the values of the old and the new
// level from the table, not from his card: a separate message updates the card, before or after this one.
void LgcNet_OnMsgId_Card_UpGrade(Player& player, int, CLgcIBuff& reader, std::size_t) {
    reader.inputByte();
    const int guid = reader.inputInt(), before = reader.inputByte(), after = reader.inputByte();
    if (reader.failed()) return;
    const CardPtr card = readCard(player, guid);
    const HeroRow* hero = card ? card->getHeroEntry() : nullptr;
    const auto *from = findRow<HeroBasePropRow>(before), *to = findRow<HeroBasePropRow>(after);
    if (!hero || !from || !to) return;
    // If the screen shows another hero than the one who has levelled up, only updates the level-up box,
    // because it also shows the experience pool of all heroes.
    if (guid != HeroUI->heroShowGuid) return AddExp_ShowUI();
    const auto star = static_cast<std::size_t>(card->getInt(Card_StarLevel)) - 1;
    const auto gain = [&](const std::vector<int>& factors, int more) {
        return star < factors.size() ? std::floor(0.01 * factors[star] * more) : 0;
    };
    const HeroAttrs more = {gain(hero->HpK, to->Hp - from->Hp),
                            gain(hero->AttackK, to->Attack - from->Attack),
                            gain(hero->SuperAttackK, to->SuperAttack - from->SuperAttack),
                            gain(hero->DefendK, to->Defend - from->Defend),
                            gain(hero->SuperDefendK, to->SuperDefend - from->SuperDefend)};
    std::vector<std::string> gains = HeroAttrs_Gains({}, more, " +");
    // About every third level raises no attribute. But each level allows higher levels of the hero's skills.
    if (gains.empty() && after > before) gains = {"技能等级上限 +" + std::to_string(after - before)};
    AddExp_UpgradeTipsShow(std::move(gains));
    HeroUI_Refresh();
}

void LgcNet_OnMsgId_Lgc_ExpConvert(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int gainedExp = readId(reader);
    int counts[3]; // the message leaves out the fourth kind of books
    for (int& count : counts) count = readId(reader);
    if (reader.failed()) return;
    for (std::size_t i = 0; i < std::size(counts); ++i)
        Analytics_Use(Analytics_GetGoodsName(Growth_Books[i]), counts[i]);
    player.updateInt(Player_God_ExpPool, gainedExp);
    AddExp_ShowPool();
    UIManager_Hide("ExpConversion");
}
