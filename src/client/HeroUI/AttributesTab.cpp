#include "client/HeroUI/HeroAttrs.h"
#include "client/HeroUI/HeroTabs.h"
#include "game/Entity/Equip.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "ui/Functions.h"
#include "ui/Global.h"
#include "ui/Screen.h"
#include <algorithm>
#include <cmath>

namespace {
bool wears(int guid, const std::vector<int>& pieces) {
    if (!Equip.worn) return false;
    const auto worn = Equip.worn(guid);
    return std::ranges::any_of(
        worn, [&](const EquipRecord* piece) { return std::ranges::count(pieces, piece->resId); });
}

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
    constexpr std::string_view separator = "||"; // between his story and what he says
    const std::size_t end = hero->Desc.find(separator);
    constexpr int line = 18; // characters
    story->setText(utf8clip(hero->Desc.substr(0, end), line).text);
    quote->setText(end == std::string::npos
                       ? ""
                       : utf8clip("“" + hero->Desc.substr(end + separator.size()) + "”", line).text);

    sets->removeAll();
    for (const int id : hero->ConnectId) {
        const auto* set = id > 0 ? findRow<AssembleRow>(id) : nullptr;
        if (!set) continue;
        const std::string line =
            "装备" + namesOf<EquipmentRow>(set->AssembleReq) + "，" + namesOf<EffectRow>(set->EffectList);
        const bool worn = wears(card.getGuid(), set->AssembleReq);
        sets->append({.color = worn ? Color{0, 229, 32} : Color{201, 207, 230},
                      .text = (sets->elements().empty() ? "" : "\\n") + line,
                      .size = 18,
                      .markup = true});
    }

    const HeroAttrs values = HeroAttrs_Base(card), more = HeroAttrs_Plus(card);
    for (std::size_t i = 0; i < base.size(); ++i) {
        base[i]->setText(std::to_string(static_cast<int>(values[i])));
        plus[i]->setText("+" + std::to_string(static_cast<std::int64_t>(std::floor(more[i]))));
        plus[i]->setVisible(more[i] > 0);
    }

    // One below the other, as high as their texts.
    constexpr double edge = 16, gap = 8;
    const double saying = quote->text().empty() ? 0 : quote->size().height + gap;
    const double heights[] = {story->size().height + saying + 2 * edge, sets->measuredHeight() + 2 * edge,
                              valuesPanel->size().height};
    const NodePtr panels[] = {storyPanel, setsPanel, valuesPanel};
    double all = 0;
    for (const double height : heights) all += height + gap;
    view->setInnerSize({view->size().width, all - gap});
    double top = view->innerSize().height;
    for (std::size_t i = 0; i < std::size(panels); ++i) {
        panels[i]->setSize({panels[i]->size().width, heights[i]});
        panels[i]->setY(top);
        top -= heights[i] + gap;
    }
    story->setY(heights[0] - edge);
    quote->setY(edge + quote->size().height);
    sets->setY(heights[1] - edge);
    view->jumpToTop();
}
