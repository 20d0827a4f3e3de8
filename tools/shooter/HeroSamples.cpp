#include "client/HeroUI/HeroUI.h"
#include "client/Player/DrawCardPart.h"
#include "client/SummonUI/SummonRS.h"
#include "Samples.h"

static const Sample hero("HeroUI", [] { HeroUI_SetHeroGuidAndIndex(15, 1, HeroUIPanel_Hero); });
static const Sample experience("AddExp", [] { HeroUI_SetHeroGuidAndIndex(15, 1, HeroUIPanel_Hero); });
static const Sample prizes("SummonRS", [] {
    SummonRS_SetSummonResult({.type = SummonType_Inter,
                              .ten = true,
                              .items = {{1009, 5},
                                        {5201, 2},
                                        {2006, 2},
                                        {1013, 5},
                                        {1002, 5},
                                        {5224, 2},
                                        {1021, 5},
                                        {2006, 2},
                                        {5210, 2},
                                        {25, 40}}});
});
