#include "client/HeroList/HeroListTips.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Player/DrawCardPart.h"
#include "client/SummonUI/SummonRS.h"
#include "Samples.h"

static void showSomebody() { HeroUI_SetHeroGuidAndIndex(15, 1, HeroUIPanel_Hero); }
static const Sample hero("HeroUI", showSomebody), experience("AddExp", showSomebody),
    sources("GetSoul", showSomebody);
static const Sample soul("HeroListTips", [] { HeroListTips_SetData({300, 250}, 9); });
static const Sample prizes("SummonRS", [] { // a hero who is new, and one who comes as souls
    SummonRS_SetSummonResult({.type = SummonType_Inter,
                              .ten = true,
                              .items = {{1009, 5},
                                        {5201, 2},
                                        {13, 0},
                                        {1013, 5},
                                        {1002, 5},
                                        {5224, 2},
                                        {1021, 5},
                                        {2006, 2},
                                        {7, 7},
                                        {5210, 2}}});
});
