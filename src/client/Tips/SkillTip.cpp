#include "client/Tips/SkillTip.h"
#include "client/Tips/SkillTipValues.h"
#include "core/Text.h"
#include "game/Entity/Growth.h"
#include "player/EntityClient.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"
#include <algorithm>
#include <cmath>

namespace {
struct SkillTipState {
    int guid = 0, slot = 0;
    bool showsAll = false;
    Vec2 touchPoint{568, 320};
};
AccountState<SkillTipState> SkillTip;

struct Widgets {
    NodePtr tip;
    std::shared_ptr<Label> name, description, values;
};
ScreenLayer<Widgets> layer;

const SkillRow* skillOf(const Card& card, int slot) {
    const HeroRow* hero = card.getHeroEntry();
    return hero ? Growth_Skill(*hero, slot) : nullptr;
}

int levelOf(const Card& card, int slot) { return slot >= 1 && slot <= 6 ? card.getInt(r_skill(slot)) : 0; }

std::string unlockText(const Card& card, int slot) {
    return StringEffect_GetText(4014, {r_skilltip(Growth_SkillAdvanceLevel(card.getId(), slot))});
}

struct SkillText {
    std::string description;
    std::vector<std::string> values; // lines like "伤害 +120" (damage); empty while the skill is locked
};
SkillText textOf(const Card& card, const SkillRow& skill, int level) {
    constexpr std::string_view separator = "||"; // between the text and the values
    const std::size_t end = skill.Desc.find(separator);
    SkillText text{.description = skill.Desc.substr(0, end), .values = {}};
    if (level > 0 && end != std::string::npos)
        text.values = splitText(
            SkillTip_CalcSkillValue(skill.Desc.substr(end + separator.size()), card, skill, level), "|");
    return text;
}

NodePtr SkillTip_Load() {
    return layer.load("HeroUI/SkillTip", [](Widgets& ui, const NodePtr& root) {
        ui.tip = find(root, "Panel_tip");
        ui.name = find<Label>(root, "lab_skill");
        ui.description = find<Label>(root, "lab_describe");
        ui.values = find<Label>(root, "lab_value");
        find<Widget>(root, "Panel_close")->onTap([] { UIManager_Hide("SkillTip"); });
    });
}

constexpr int LineWidth = 13; // characters

int linesOf(const std::string& text) { return static_cast<int>(std::ceil(utf8len2(text) / LineWidth)); }

// Places the tooltip. On the hero's screen it lies beside the list of skills. On the line-up screen it lies
// beside the touch, on the side where the middle of the screen is.
void placeTip(Node& tip) {
    constexpr double besideSkills = 200;
    constexpr int firstRightSlot = 4, lastUpperSlot = 2;
    const Vec2 touchPoint = tip.parent()->fromWorld(SkillTip->touchPoint);
    const Rect box = tip.toParent().bounds(tip.box());
    const int slot = SkillTip->slot;
    const double left = !SkillTip->showsAll      ? besideSkills
                        : slot >= firstRightSlot ? std::max(touchPoint.x - box.width, 0.0)
                                                 : touchPoint.x;
    const double top = SkillTip->showsAll || slot > lastUpperSlot ? touchPoint.y + box.height : touchPoint.y;
    tip.setPosition(left + tip.anchor().x * box.width, top - (1 - tip.anchor().y) * box.height);
}

void SkillTip_Show() {
    const CardPtr card = getHeroCard(SkillTip->guid);
    const SkillRow* skill = card ? skillOf(*card, SkillTip->slot) : nullptr;
    layer->tip->setVisible(skill != nullptr);
    if (!skill) return;
    const int level = levelOf(*card, SkillTip->slot);
    const bool showsAll = SkillTip->showsAll;
    const SkillText text = textOf(*card, *skill, level);
    std::string description = wrapText(text.description, LineWidth), values;
    int descriptionLines = linesOf(text.description), valueLines = 0;
    for (const std::string& line : text.values) {
        values += wrapText(line, LineWidth) + "\n";
        valueLines += linesOf(line);
    }
    if (showsAll) {
        descriptionLines += 2; // lines for the skill's name and cost
        description = StringEffect_GetText(4181) + std::to_string(skill->Power) + "\n" + description;
        layer->name->setText(skill->Name + (level > 0 ? "(Lv." + std::to_string(level) + ")" : ""));
        if (level == 0) values = unlockText(*card, SkillTip->slot), valueLines = 1;
    }
    layer->name->setVisible(showsAll);
    layer->description->setText(description);
    layer->values->setText(values);
    layer->values->setVisible(valueLines > 0);

    constexpr double lineHeight = 27, edge = 17, gap = 20;
    const int lineCount = descriptionLines + valueLines;
    const double height = 25 * lineCount + 2 * (lineCount - 1) + (valueLines > 0 ? 53 : 33);
    layer->tip->setSize({layer->tip->size().width, height});
    layer->name->setY(height - edge);
    layer->description->setY(height - edge - (showsAll ? lineHeight : 0));
    layer->values->setY(height - edge - lineHeight * descriptionLines - gap);
    placeTip(*layer->tip);
}
} // namespace
extern const ScreenCode Screen_SkillTip{.load = SkillTip_Load, .show = SkillTip_Show};

void SkillTip_SetTouchPoint(Vec2 touchPoint) { SkillTip->touchPoint = touchPoint; }

void SkillTip_SetCardGuidAndSkillIndex(int guid, int slot, SkillTipCaller caller) {
    SkillTip->guid = guid;
    SkillTip->slot = slot;
    SkillTip->showsAll = caller == SkillTipCaller_Lineup;
}
