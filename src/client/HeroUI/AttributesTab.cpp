#include "client/HeroUI/HeroAttrs.h"
#include "client/HeroUI/HeroTabs.h"
#include "game/Entity/Equip.h"
#include "game/Scp/Rows.h"
#include "ui/Screen.h"
#include "ui/WrapText.h"
#include <algorithm>
#include <cmath>

namespace {
bool wears(int guid, const std::vector<int>& pieces) {
    if (!Equip.worn) return false;
    const auto worn = Equip.worn(guid);
    return std::ranges::any_of(
        worn, [&](const EquipRecord* piece) { return std::ranges::count(pieces, piece->resId); });
}

constexpr int LineWidth = 18; // characters
int linesOf(const std::string& text) { return static_cast<int>(std::ceil(utf8len2(text) / LineWidth)); }

template <class Row>
std::string namesOf(const std::vector<int>& ids) {
    std::string names;
    for (const int id : ids)
        if (const auto* row = id > 0 ? findRow<Row>(id) : nullptr)
            names += (names.empty() ? "" : "/") + row->Name;
    return names;
}
} // namespace

void AttributesTab::bind(const NodePtr& root) {
    view = find<ScrollView>(root, "scv_attributes");
    storyPanel = find(root, "Panel_story");
    setsPanel = find(root, "Panel_sets");
    valuesPanel = find(root, "Panel_values");
    story = find<Label>(root, "lab_story");
    quote = find<Label>(root, "lab_quote");
    sets = find<RichText>(root, "rich_sets");
    for (std::size_t i = 0; i < base.size(); ++i) {
        find<Label>(root, "lab_attr" + std::to_string(i + 1))->setText(HeroAttrs_GetName(i));
        base[i] = find<Label>(root, "lab_base" + std::to_string(i + 1));
        plus[i] = find<Label>(root, "lab_plus" + std::to_string(i + 1));
    }
}

void AttributesTab::show(const Card& card) {
    const HeroRow* hero = card.getHeroEntry();
    if (!hero) return;
    constexpr std::string_view separator = "||"; // between the hero's story and his quote
    const std::size_t end = hero->Desc.find(separator);
    const std::string storyText = hero->Desc.substr(0, end);
    story->setText(utf8clip(storyText, LineWidth).text);
    quote->setText(
        end == std::string::npos ? "" : utf8clip(hero->Desc.substr(end + separator.size()), LineWidth).text);

    sets->removeAll();
    int setLineCount = 0;
    for (const int id : hero->ConnectId) {
        const auto* set = id > 0 ? findRow<AssembleRow>(id) : nullptr;
        if (!set) continue;
        const std::string line =
            "装备" + namesOf<EquipmentRow>(set->AssembleReq) + "，" + namesOf<EffectRow>(set->EffectList);
        const bool worn = wears(card.getGuid(), set->AssembleReq);
        sets->append({.color = worn ? Color{0, 229, 32} : Color{255, 255, 255},
                      .text = (sets->elements().empty() ? "" : "\\n") + line,
                      .size = 21,
                      .markup = true});
        // A text that fills its line exactly is followed by an empty line, which needs space, too.
        setLineCount += linesOf(line) + (utf8len2(line) == LineWidth);
    }

    const HeroAttrs values = HeroUI_BaseAttrCalc(card), bonus = HeroUI_PlusAttrCalc(card);
    for (std::size_t i = 0; i < base.size(); ++i) {
        base[i]->setText(std::to_string(static_cast<int>(values[i])));
        plus[i]->setText("+" + std::to_string(static_cast<std::int64_t>(std::floor(bonus[i]))));
        plus[i]->setVisible(bonus[i] > 0);
    }

    // Places the panels below each other, each as high as its text.
    constexpr double line = 24, edge = 16, twoLineHeight = 126;
    struct Block {
        NodePtr panel;
        double height, gap;
    };
    // The story's panel has space for two lines; `extra` counts those beyond. For a story of one line it is
    // -1: the panel doesn't shrink, but the panel with the equipment sets moves up by a line.
    const int extra = linesOf(storyText) - 2;
    const Block blocks[] = {
        {storyPanel, twoLineHeight + line * std::max(extra, 0), 8 + line * std::min(extra, 0)},
        {setsPanel, line * (setLineCount + 1) + 12, 36},
        {valuesPanel, valuesPanel->size().height, 0}};
    double totalHeight = 0;
    for (const Block& block : blocks) totalHeight += block.height + block.gap;
    view->setInnerSize({view->size().width, totalHeight});
    double top = view->innerSize().height;
    for (const auto& [panel, height, gap] : blocks) {
        panel->setSize({panel->size().width, height});
        panel->setY(top);
        top -= height + gap;
    }
    story->setY(storyPanel->size().height - edge);
    sets->setY(setsPanel->size().height - edge);
    view->jumpToTop();
}
