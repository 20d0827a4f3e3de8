// How a fighter takes hits, gains anger, dies, and reacts to buffs that begin or end.
#include "game/Battle/BattleHero.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/CardBuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Entity/SkillPart.h"
#include <cmath>

double BattleHero::getHpPercent() const { return double(getCurHp()) / std::max(1, getMaxHp()); }

int BattleHero::getShownPercent() const {
    const int percent = static_cast<int>(std::min(100.0, std::floor(getHpPercent() * 100)));
    return getCurHp() > 0 && percent == 0 ? 1 : percent;
}

bool BattleHero::IsMaxAnger() const { return getAnger() >= BattleLogic->config.MaxPower; }

void BattleHero::setAnger(int anger) {
    const int old = getAnger();
    card->setAnger(std::max(0, std::min(anger, BattleLogic->config.MaxPower)));
    ShowAnger(anger < old ? -1 : anger > old ? 1 : 0);
}

void BattleHero::ShowAnger(int direction) {
    if (getPos() == HeroController->protagonistHeroIdx)
        tellView([&] { BattleLogic->hooks->BattleScene_SetHeroAnger(getAnger()); });
    else
        tellView([&] { BattleLogic->hooks->BattleScene_SetAnger(getPos(), getAnger(), direction); });
}

int BattleHero::updateCurHp(double delta, Card* attacker) {
    const int hp = card->addHp(delta, attacker);
    tellView([&] { model->setCurHp(hp); });
    return hp;
}

// Returns the text for the immunity that cancels a hit, or nothing if the target has none.
static std::optional<ShowTextType::Kind> immunity(const BuffPart& target, const SkillRow& skill) {
    if (target.isExistBuffEffectState(BuffEffectState_BuffWD)) return ShowTextType::WD;
    if (skill.Type == SKILL_TYPE::Physical && target.isExistBuffEffectState(BuffEffectState_BuffWLMY))
        return ShowTextType::WLMY;
    if (skill.Type == SKILL_TYPE::Magic && target.isExistBuffEffectState(BuffEffectState_BuffMFMY))
        return ShowTextType::FSMY;
    return std::nullopt;
}

void BattleHero::Hit(const HitTarget& use, TargetEntry& entry, const HeroActionArg& pose, double recoil) {
    BattleHero* attacker = HeroController_Get(use.srcIdxReal);
    if (!attacker) return; // the attacker has died meanwhile
    if (survivalState == HERO_SURVIVAL_STATE::Ghost && attacker != this)
        return; // a dying fighter is affected only by its own last skill
    const SkillRow& skill = *use.skillCfg;
    if (const auto text = immunity(*buffPart, skill)) {
        ShowText(*text);
        return;
    }
    DamageEvent event{skill, *attacker->card, *card, entry.damage};
    // Only the target's buffs change the damage, so this result is unused. But keep the call: if a fighter
    // hits itself, the damage wears its shield down twice, as on the game server.
    attacker->buffPart->onBeforeDamage(event);
    event.change = buffPart->onBeforeDamage(event);
    const double change = event.change;

    const bool dodged = entry.flag == EAttackResultType_Hedge;
    if (!dodged) {
        if (!entry.addbuff) {
            attacker->card->skillPart()->checkBuffProb(&skill, entry);
            entry.addbuff = true;
        }
        if (entry.flag != EAttackResultType_None && change == 0) ShowText(ShowTextType::XISHOU);
        setHitStopTime(recoil);
    }
    const int hp = updateCurHp(change, attacker->card.get());
    entry.totalDamage += change;
    if (change < 0) {
        CardBuffPart_OnCardHit(*card);
        // Don't correct the rounding, or battles would end differently than on the game server: 0.29 * 100 is
        // 28.999..., so a loss of 29 percent gives 28 anger.
        const double lostPercent = std::floor(-change / std::max(1, getMaxHp()) * 100);
        addAnger(static_cast<int>(std::clamp(lostPercent, 1.0, 1000.0)));
        if (!dodged && CheckState(CheckState::Hit) != HitState::Stop)
            tellView([&] { model->ActionStateChange(HERO_ACTION_STATE::Hit, pose); });
    }
    const int percent = getShownPercent();
    tellView([&] { model->ShowDamge({change, entry.flag}, percent); });
    tellView([&] { BattleLogic->hooks->BattleScene_SetHeroHp(getPos(), percent); });

    if (hp <= 0) {
        const auto deadState = Dead();
        if (deadState != HERO_DEAD_STATE::Live) {
            attacker->addAnger(BattleLogic->config.DeadPower);
            attacker->ShowText(ShowTextType::HEADSHOT);
        }
        if (deadState == HERO_DEAD_STATE::Over) {
            tellView([&] {
                BattleLogic->hooks->BattleScene_LastAttack(*attacker, *this,
                                                           *attacker->curSkill->animationcfg);
            });
            return;
        }
    }
    if (change < 0 && !dodged) {
        attacker->buffPart->onAfterDamage(event);
        buffPart->onAfterDamage(event);
    }
}

void BattleHero::AddHp(const DamageResult& result, bool show, bool apply, double delay) {
    if (apply)
        updateCurHp(result.damage, nullptr);
    else
        tellView([&] { model->setCurHp(getCurHp()); }); // the card already has the new hp
    if (show) {
        const int percent = getShownPercent();
        tellView([&] { model->ActionStateChange(HERO_ACTION_STATE::Hit); });
        tellView([&] { model->ShowDamge(result, percent, delay); });
        tellView([&] { BattleLogic->hooks->BattleScene_SetHeroHp(getPos(), percent); });
    }
    if (getCurHp() <= 0) Dead();
}

HERO_DEAD_STATE::Kind BattleHero::Dead() {
    CardBuffPart_OnCardDead(*card, HeroController->myBattleCard);
    survivalState = HERO_SURVIVAL_STATE::Ghost;
    if (timeState == TimeState::pause) timeState = TimeState::resume;
    if (deadFunc) { // queues a last skill: the fighter stays on the field to cast it
        std::exchange(deadFunc, nullptr)(*this);
        return HERO_DEAD_STATE::Live;
    }
    survivalState = HERO_SURVIVAL_STATE::Dead;
    setAnger(0);
    const int slot = getPos();
    if (slot != HeroController->protagonistHeroIdx && slot != HeroController->enemyHeroIdx)
        HeroController_AddDeadAnger(isOwnSide() ? HeroController->protagonistHeroIdx
                                                : HeroController->enemyHeroIdx);
    HeroController_RemoveHero(slot);
    tellView([&] { model->StopAnimation(); });
    tellView([&] { model->ActionStateChange(HERO_ACTION_STATE::Dead); });
    if (!isOwnSide()) tellView([&] { BattleLogic->hooks->BattleScene_Chest(*model); });
    return BattleLogic_IsOver();
}

namespace {
using SetLook = void (BattleHeroView::*)(bool);
// Does the fighter return to its place when the status ends? UnlessBlocked: only if no other status still
// keeps it frozen, petrified or floating.
enum PositionReset { Never, UnlessBlocked, Always };

struct Status {
    const char* icon;
    PositionReset positionReset;
    SetLook setLook;     // shows (true) or removes (false) the status on the figure; null: it looks as usual
    bool keepsAnimation; // false: the beginning of the status stops the fighter's animation
    std::optional<ShowTextType::Kind> text; // appears above the fighter when the status begins
};
// The statuses that interrupt the fighter, from BuffType_BuffStatusXY to MH. The others have no icon:
// buffCallback() handles invisibility, Hit() and BuffPart the immunities.
constexpr Status statuses[] = {
    {"war_yun", UnlessBlocked, nullptr, false, {}},                                 // XY: stunned
    {"war_imprisonment", UnlessBlocked, nullptr, false, {}},                        // JG: imprisoned
    {"war_paralysis", Always, nullptr, false, {}},                                  // MB: paralysed
    {"war_trap", UnlessBlocked, nullptr, false, {}},                                // XJ: trapped
    {"war_hypnotize", UnlessBlocked, nullptr, false, {}},                           // CM: hypnotised
    {"war_fear", UnlessBlocked, nullptr, false, {}},                                // KJ: afraid
    {"war_mixture", UnlessBlocked, nullptr, false, {}},                             // HL: confused
    {"war_trapping", UnlessBlocked, nullptr, false, {}},                            // YB: entangled
    {"war_floating", UnlessBlocked, &BattleHeroView::Floating, true, {}},           // FK: floating
    {"war_frezening", UnlessBlocked, &BattleHeroView::Frozen, true, {}},            // BF: frozen
    {"war_petrifaction", UnlessBlocked, &BattleHeroView::Petrifaction, true, {}},   // SH: petrified
    {"war_sheep", Always, &BattleHeroView::Sheep, false, {}},                       // BY: turned into a sheep
    {"fly_forbidden_2", Never, nullptr, false, ShowTextType::JINMO},                // JM: silenced
    {"fly_confuse_2", Never, &BattleHeroView::setTurn, false, ShowTextType::MIHUO}, // MH: charmed
};
static_assert(std::size(statuses) == BuffType_BuffStatusMH - BuffType_BuffStatusXY + 1);
} // namespace

void BattleHero::onStatusBegin(int type) {
    const Status& status = statuses[type - BuffType_BuffStatusXY];
    SkillOver();
    if (type != BuffType_BuffStatusJM) StopAttack(); // a silenced fighter still lands its remaining hits
    // Turns a charmed fighter's figure round only after StopAnimation(), because that function resets the
    // direction in which the figure faces.
    const bool isCharm = type == BuffType_BuffStatusMH;
    if (status.setLook && !isCharm) tellView([&] { (*model.*status.setLook)(true); });
    if (!status.keepsAnimation) tellView([&] { model->StopAnimation(); });
    if (isCharm) tellView([&] { model->setTurn(true); });
    if (status.text) ShowText(*status.text);
    tellView([&] { BattleLogic->hooks->BattleScene_SetAngerAnimation(getPos(), false); });
    tellView([&] { BattleLogic->hooks->BattleScene_SetBuffState(getPos(), status.icon, true); });
}

void BattleHero::onStatusEnd(int type) {
    const Status& status = statuses[type - BuffType_BuffStatusXY];
    if (status.setLook) tellView([&] { (*model.*status.setLook)(false); });
    if (IsMaxAnger()) tellView([&] { BattleLogic->hooks->BattleScene_SetAngerAnimation(getPos(), true); });
    tellView([&] { BattleLogic->hooks->BattleScene_SetBuffState(getPos(), status.icon, false); });
    const bool blocked = CheckState(CheckState::Hit) == HitState::Stop;
    if (status.positionReset == Always || (status.positionReset == UnlessBlocked && !blocked))
        tellView([&] { model->resetPos(); });
}

void BattleHero::buffCallback(const BuffRow& buff, int phase) {
    const bool begins = phase == EffectState_Create, ends = phase == EffectState_Destroy;
    if (buff.Type == BuffType_BuffStatusYS && (begins || ends)) {
        tellView([&] { model->Invisible(begins); });
        if (begins) ShowText(ShowTextType::YINSHEN);
        canChoose = ends;
    } else if (buff.Type >= BuffType_BuffStatusXY && buff.Type <= BuffType_BuffStatusMH) {
        if (begins) onStatusBegin(buff.Type);
        if (ends) onStatusEnd(buff.Type);
    }
    if (begins) tellView([&] { model->addBuffAnimation(buff); });
    if (ends) tellView([&] { model->removeBuffAnimation(buff); });
}
