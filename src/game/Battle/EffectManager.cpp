#include "game/Battle/EffectManager.h"

namespace {
template <class Kind>
std::unique_ptr<Effect> make() {
    return std::make_unique<Kind>();
}
constexpr std::unique_ptr<Effect> (*makers[])() = { // in the order of EffectType_*
    make<EffectSkillLevelAttrChange>,
    make<EffectLevelAttrChange>,
    make<EffectSimpleAttrChange>,
    make<EffectSpeed>,
    make<EffectCXSS>,
    make<EffectZM>,
    make<EffectSHXS>,
    make<EffectSHFT>,
    make<EffectSHFJ>,
    make<EffectXX>,
    make<EffectFH>};
static_assert(std::size(makers) == EffectType_FH);
} // namespace

std::unique_ptr<Effect> EffectManager_CreateEffect(int effectId) {
    const auto* row = findRow<EffectRow>(effectId);
    if (!row || row->Type < 1 || row->Type > EffectType_FH) return nullptr;
    auto effect = makers[row->Type - 1]();
    return effect->create(*row) ? std::move(effect) : nullptr;
}
