/*
 * Prepares the hero screens, a soul tip and the summon results. The samples look at the player's
 * own cards, so what they show depends on the account. selectHero() serves three screens, while
 * draw() serves the summon results.
 */
#include "client/HeroUI/HeroUI.h"
#include "client/SummonUI/SummonRS.h"
#include "client/Tips/HeroListTips.h"
#include "game/Scp/Rows.h"
#include "player/CardPart.h"
#include "player/DrawCardPart.h"
#include "player/EntityClient.h"
#include "Samples.h"

static void selectHero() {
    constexpr int archer = 15, leader = 1;
    // Hero 15 may be missing from the account, and then hero 1 is shown instead.
    const bool owned = getHero()->getCardPart()->findGodForGuid(archer).has_value();
    HeroUI_SetHeroGuidAndIndex(owned ? archer : leader, 1, HeroUIPanel_Hero);
}
static const Sample hero("HeroUI", selectHero), experience("AddExp", selectHero),
    sources("GetSoul", selectHero);
static const Sample soul("HeroListTips", [] { HeroListTips_SetData({300, 250}, 9); });

// Sets the result that the summon screen shows. Instead of a hero whom the player already has, it shows soul
// crystals.
static void draw(int type, bool ten, std::vector<ItemCount> items) {
    // Only ids with a HeroRow are changed: an owned hero gets the count 7, a new one 0. Other
    // items keep the count they came with.
    for (ItemCount& item : items)
        if (findRow<HeroRow>(item.id)) item.count = getHero()->getCardPart()->findGodForGuid(item.id) ? 7 : 0;
    SummonRS_SetSummonResult({.type = type, .ten = ten, .items = std::move(items)});
}
// The 0 is only a placeholder if 13 has a HeroRow, because draw() then sets the count.
static const Sample one("SummonRS:1", [] { draw(SummonType_Common, false, {{13, 0}}); });
static const Sample five("SummonRS:5", [] {
    draw(SummonType_Senior, false, {{1009, 5}, {30, 0}, {5224, 2}, {2006, 2}, {1021, 5}});
});
static const Sample ten("SummonRS", [] {
    draw(SummonType_Inter, true,
         {{1009, 5},
          {5201, 2},
          {13, 0},
          {1013, 5},
          {1002, 5},
          {5224, 2},
          {1021, 5},
          {2006, 2},
          {7, 0},
          {5210, 2}});
});
