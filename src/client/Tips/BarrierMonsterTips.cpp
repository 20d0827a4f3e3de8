#include "client/Tips/BarrierMonsterTips.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "ui/HeroHead.h"
#include "ui/Screen.h"
#include "ui/Tip.h"
#include "ui/WrapText.h"

namespace {
struct Subject {
    Vec2 finger{0, 0};
    int monsterId = 0;
};
AccountState<Subject> subject;

struct Widgets {
    NodePtr tip, head;
    std::shared_ptr<Label> name, level, text;
};
ScreenLayer<Widgets> layer;

void BarrierMonsterTips_Close() { UIManager_Hide("BarrierMonsterTips"); }

NodePtr BarrierMonsterTips_Load() {
    return layer.load("Barrier/BarrierMonsterTips", [](Widgets& ui, const NodePtr& root) {
        ui.tip = find(root, "Panel_tip");
        ui.head = find(root, "Panel_head");
        ui.name = find<Label>(root, "lab_name");
        ui.level = find<Label>(root, "lab_level");
        ui.text = find<Label>(root, "lab_describe");
        find<Widget>(root, "Panel_close")->onTap(BarrierMonsterTips_Close);
    });
}

void BarrierMonsterTips_Show() {
    const auto* monster = findRow<MonsterRow>(subject->monsterId);
    const auto* hero = monster ? findRow<HeroRow>(monster->HeroId) : nullptr;
    layer->tip->setVisible(hero != nullptr);
    if (!hero) return;
    HeroHead_SetMonster(layer->head, monster->Id);
    layer->name->setText(monster->Name);
    layer->level->setText("Lv." + std::to_string(monster->Level));
    constexpr int perLine = 18;
    // Leaves out the hero's quote, which follows the description.
    layer->text->setText(wrapText(hero->Desc.substr(0, hero->Desc.find('|')), perLine));
    Tip_PutBeside(*layer->tip, subject->finger);
}

bool BarrierMonsterTips_OnTouchBegan(const Touch&) {
    Log_PrintEmphasis("BarrierMonsterTips:onTouchBegan");
    return true;
}
} // namespace
extern const ScreenCode Screen_BarrierMonsterTips{.load = BarrierMonsterTips_Load,
                                                  .show = BarrierMonsterTips_Show,
                                                  .touchBegan = BarrierMonsterTips_OnTouchBegan};

void BarrierMonsterTips_SetData(Vec2 finger, int monsterId) { *subject = {finger, monsterId}; }

void BarrierMonsterTips_OpenOnTouch(const NodePtr& head, int monsterId) {
    Tip_OpenOnTouch(std::dynamic_pointer_cast<Widget>(head), [monsterId](Vec2 finger) {
        BarrierMonsterTips_SetData(finger, monsterId);
        UIManager_Show("BarrierMonsterTips");
    });
}
