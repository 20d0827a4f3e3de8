#include "client/HeroUI/HeroAttrs.h"
#include "core/Text.h"
#include "ui/StringEffect.h"
#include <algorithm>

static constexpr int base[] = {Card_MaxHP_B, Card_Attack_B, Card_SuperAttack_B, Card_Defend_B,
                               Card_SuperDefend_B};

HeroAttrs HeroUI_BaseAttrCalc(const Card& card) {
    HeroAttrs values;
    std::ranges::transform(base, values.begin(), [&](int attr) { return card.getInt(attr); });
    return values;
}

HeroAttrs HeroUI_PlusAttrCalc(const Card& card) {
    constexpr double tenThousandth = 0.0001;
    constexpr int toFlatBonus = Card_MaxHP_Plus_V - Card_MaxHP_B,
                  toShareBonus = Card_MaxHP_Plus_P - Card_MaxHP_B;
    HeroAttrs values;
    std::ranges::transform(base, values.begin(), [&](int attr) {
        const int flatBonus = std::max(card.getInt(attr + toFlatBonus), 0),
                  shareBonus = std::max(card.getInt(attr + toShareBonus), 0);
        return flatBonus + card.getInt(attr) * shareBonus * tenThousandth;
    });
    return values;
}

std::string HeroAttrs_GetName(std::size_t index) {
    constexpr int first = 4018;
    return StringEffect_GetText(first + static_cast<int>(index));
}

std::vector<std::string> HeroAttrs_Gains(const HeroAttrs& before, const HeroAttrs& after, const char* sign) {
    std::vector<std::string> texts;
    for (std::size_t i = 0; i < before.size(); ++i)
        if (const double gain = after[i] - before[i]; gain > 0)
            texts.push_back(HeroAttrs_GetName(i) + sign + formatText("%s", gain));
    return texts;
}
