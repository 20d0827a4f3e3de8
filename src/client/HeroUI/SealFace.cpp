#include "client/HeroUI/SealFace.h"
#include "client/Common/Screen.h"
#include "client/Common/StringEffect.h"
#include "core/Text.h"
#include "game/Entity/Growth.h"

void SealFace_Open(const Card&, int) { notBuilt("ItemCompose"); }

std::vector<std::string> SealFace_GetGains(const Card& card, int stage, int slot) {
    const HeroRow* hero = card.getHeroEntry();
    const auto at = static_cast<std::size_t>(stage);
    const auto* row =
        hero && at < hero->HeroCrackId.size() ? findRow<HeroCrackRow>(hero->HeroCrackId[at]) : nullptr;
    if (!row || slot < 1 || slot > 5) return {};
    const std::vector<int>* effects[] = {&row->SealEffect1, &row->SealEffect2, &row->SealEffect3,
                                         &row->SealEffect4, &row->SealEffect5};
    std::vector<std::string> lines;
    for (const int id : *effects[slot - 1]) {
        constexpr int beforeNames = 4017, attributes = 11;
        const auto* effect = findRow<EffectRow>(id);
        if (!effect || effect->Param2 < 1 || effect->Param2 > attributes) continue;
        const auto name = StringEffect_GetWords(beforeNames + effect->Param2);
        // A share of the base is told in percent.
        const std::string value = effect->Param1 == 0 ? formatText("%d", effect->Param3)
                                                      : formatText("%s%%", effect->Param3 / 100.0);
        if (name) lines.push_back(name->text + " +" + value);
    }
    return lines;
}
