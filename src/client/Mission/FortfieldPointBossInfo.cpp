// The screen about today's raid boss: his skills, the items that he drops, and how often the player can still
// fight him today.
#include "client/Home/MoneyShare.h"
#include "client/Mission/BossName.h"
#include "client/Tips/BarrierItemTips.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/EntityClient.h"
#include "ui/Global.h"
#include "ui/HeroFigures.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr root, drop;
    std::shared_ptr<ListView> drops;
    HeroFigures boss;
};
ScreenLayer<Widgets> layer;

void challenge() {
    if (AttackOnFortfieldPoint->leftCnt <= 0) return StringEffecf_FloatWord(3150);
    UIManager_Show("FortfieldPointBossDifficultyShow");
}

void showPlan() {
    if (Global.nowTime() == 0) return getHero()->lgcRequestNowTime(PartId_FortfieldPointBossShow);
    UIManager_Show("FortfieldPointBossShow");
}

NodePtr FortfieldPointBossInfo_Load() {
    return layer.load("Mission/FortfieldPointBossInfo", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        MoneyShare_Create("FortfieldPointBossInfo", root);
        ui.drops = find<ListView>(root, "ListView_reward");
        ui.drops->onEvent([](ScrollView&, ViewEvent) { UIManager_Hide("BarrierItemTips"); });
        ui.drop = ui.drops->item(0);
        ui.drops->clear();
        ui.boss.bind(root, "Node_boss", 1);
        onClick(root, "Button_return", [] { UIManager_Hide("FortfieldPointBossInfo"); });
        onClick(root, "Button_challenge", challenge);
        onClick(root, "Image_37", challenge);
        onClick(root, "Button_attackPlan", showPlan);
        const std::pair<const char*, int> texts[] = {{"Text_title", 3152},
                                                     {"Text_skill", 3153},
                                                     {"Text_detect", 3154},
                                                     {"Text_drop", 3155},
                                                     {"Text_bossDeadLine", 3162}};
        for (const auto& [label, text] : texts) StringEffecf_SetStringToCfg(*find<Label>(root, label), text);
    });
}

void FortfieldPointBossInfo_Show() {
    MoneyShare_SetData("FortfieldPointBossInfo");
    const int index = AttackOnFortfieldPoint->bossIndex;
    const CfgRow* boss = GetEntry(cfg_attackonfortfield, index);
    if (!boss) return;
    showBossName(find(layer->root, "Image_bossName"), index);
    find<Label>(layer->root, "Text_skillInfo")
        ->setText(boss->getText("SkillDesc1") + "\n" + boss->getText("SkillDesc2"));
    find<Label>(layer->root, "Text_detectInfo")->setText(boss->getText("DetectInfo"));
    const BarrierRow* stage = findStage(BATTLE_TYPE::FORTFIELD, boss->getInt("elitebarrierId"));
    if (!stage) return;
    find<Label>(layer->root, "BitmapFontLabel_challengeCnt")
        ->setText(std::to_string(AttackOnFortfieldPoint->leftCnt));
    find<Label>(layer->root, "BitmapFontLabel_consumePP")->setText(std::to_string(stage->Stamina));
    layer->drops->clear();
    for (const int item : stage->DropShow) {
        if (item == 0) continue;
        const NodePtr cell = cloneTree(*layer->drop);
        ItemCell_Set(cell, {item, 0});
        BarrierItemTips_OpenOnTouch(cell, item);
        layer->drops->append(cell);
    }
    layer->boss.show({boss->getInt("HeroId")}, 2.2, true);
}

std::optional<bool> FortfieldPointBossInfo_HasRedDot() {
    const CfgRow* boss = GetEntry(cfg_attackonfortfield, AttackOnFortfieldPoint->bossIndex);
    return boss && AttackOnFortfieldPoint->leftCnt > 0 &&
           getHero()->getInt(Player_God_Level) >= boss->getInt("LimitLevel");
}
} // namespace

extern const ScreenCode Screen_FortfieldPointBossInfo{.load = FortfieldPointBossInfo_Load,
                                                      .show = FortfieldPointBossInfo_Show,
                                                      .enter = AttackOnFortfieldPoint_RequestBossInfo,
                                                      .hasRedDot = FortfieldPointBossInfo_HasRedDot};
