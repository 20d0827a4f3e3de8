// The dialog that explains the arena's rules. It also lists the daily rewards for the player's rank and for
// the best ranks.
#include "game/Arena.h"
#include "game/Scp/Scp.h"
#include "player/ArenaPart.h"
#include "player/EntityClient.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/RichTTF.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <cmath>

namespace {
struct Widgets {
    NodePtr ownPanel; // the player's rank and its reward
};
ScreenLayer<Widgets> layer;

NodePtr ArenaRule_ReadRule(const std::shared_ptr<Label>& sample, double width) {
    constexpr int charactersPerLine = 30;
    constexpr double margin = 10;
    const auto& rules = GetCfg(cfg_arenarule)->rows();
    double lines = 0;
    for (const CfgRow& rule : rules)
        lines += std::max(1.0, std::ceil(utf8RichLen(rule.getText("content")) / charactersPerLine));
    const auto sheet = std::make_shared<Node>();
    sheet->setSize({width, lines * sample->style().size});
    sheet->setAnchor({0, 0});
    sheet->setPosition(2 * margin, margin / 2);
    int line = 0;
    for (const CfgRow& rule : rules)
        line = BuildRichTTF(*sample, rule.getText("content"), *sheet, {charactersPerLine, line});
    auto page = std::make_shared<Node>();
    page->setSize({width, sheet->size().height + margin});
    page->add(sheet);
    // A decoration, in a place that the text doesn't reach.
    const auto cup = Image::create("Interface/Arena/cup_large");
    cup->setPosition(width - 118, page->size().height - 238);
    cup->setScale(0.88);
    page->add(cup);
    return page;
}

void showPrize(const NodePtr& row, const CfgRow* prize) {
    for (const char* part : {"Panel_Prize", "Panel_Leechdom_1"})
        find(row, part)->setVisible(prize != nullptr);
    if (!prize) return;
    writeText(find(row, "BitmapFontLabel_Money"), std::to_string(prize->getInt("Money")));
    writeText(find(row, "BitmapFontLabel_Gold"), std::to_string(prize->getInt("Gold")));
    writeText(find(row, "BitmapFontLabel_Honor"), std::to_string(prize->getInt("Prestige")));
    const auto item = prize->getList("Leechdom1");
    find(row, "Panel_Leechdom_1")->setVisible(item.size() == 2);
    if (item.size() == 2) ItemCell_Set(find(row, "Panel_Leechdom_1"), {item[0], item[1]});
}

NodePtr ArenaRule_Load() {
    return layer.load(
        "Arena/ArenaRule",
        [](Widgets& ui, const NodePtr& root) {
            const auto page = find<ListView>(root, "ListView_Rule");
            const auto sample = find<Label>(root, "Text_Rule");
            const NodePtr pattern = find(root, "Panel_Reward");
            ui.ownPanel = find(root, "Panel_Own");
            pattern->remove();
            page->append(ArenaRule_ReadRule(sample, page->size().width));
            constexpr int shownRankCount = 6;
            for (int rank = 1; rank <= shownRankCount + 1; ++rank) {
                const NodePtr row = cloneTree(*pattern);
                page->append(row);
                showPrize(row, rank <= shownRankCount ? Arena_DailyPrize(rank) : nullptr);
                const auto caption = find<Label>(row, "Text_Rank");
                if (rank <= shownRankCount) {
                    StringEffecf_SetStringToCfg(*caption, 5038, {rank});
                } else { // the last list row shows that there are more ranks
                    caption->setText("...");
                    centerInRow(row->size().width / 2, {caption});
                }
            }
            page->jumpToTop();
            page->onTap([] { UIManager_Hide("ArenaRule"); }); // like a tap anywhere else on this screen
        },
        DuskBackdrop);
}

void ArenaRule_SetData() {
    const ArenaPart& arena = *getHero()->getArenaPart();
    const int rank = arena.getCurrentRank();
    StringEffecf_SetStringToCfg(*find<Label>(layer->ownPanel, "Text_Current_Rank"), 5030, {rank});
    writeText(find(layer->ownPanel, "Text_Max_Rank"), std::to_string(arena.getHistoryMaxRank()));
    showPrize(layer->ownPanel, Arena_DailyPrize(rank));
    playOpening(*layer.player());
}

} // namespace

extern const ScreenCode Screen_ArenaRule{
    .load = ArenaRule_Load, .show = ArenaRule_SetData, .closesOnOutsideTap = true};
