// The box that shows the experience books in the bag. Its button converts them all into experience for the
// pool that all heroes share.
#include "client/HeroUI/AddExp.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Rows.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include <utility>

namespace {
struct Widgets {
    std::array<NodePtr, Growth_Books.size()> cells;
    std::shared_ptr<Label> total;
    // The conversion of all books has been requested. Further taps are ignored: none will be left, so the
    // server would refuse a second request.
    bool isRequested = false;
};
ScreenLayer<Widgets> layer;

int countOwned(int itemId) { return getHero()->getSkepPart()->getItemCount(itemId); }

void ExpConversion_OnTouchReturnButton() {
    UIManager_Hide("ExpConversion");
    AddExp_ShowUI();
}

void ExpConversion_OnTouchConvertButton() {
    if (std::ranges::none_of(Growth_Books, [](int book) { return countOwned(book) > 0; })) return;
    if (std::exchange(layer->isRequested, true)) return;
    getHero()->getSkepPart()->requestExpConvert();
}

NodePtr ExpConversion_Load() {
    return layer.load("HeroUI/ExpConversion", [](Widgets& ui, const NodePtr& root) {
        for (std::size_t i = 0; i < Growth_Books.size(); ++i)
            ui.cells[i] = find(root, "panel_item" + std::to_string(i + 1));
        ui.total = find<Label>(root, "lab_total");
        onQuietTap(find<Widget>(root, "btn_convert"), ExpConversion_OnTouchConvertButton);
        for (const char* way : {"Panel_close", "btn_close"})
            onClick(root, way, ExpConversion_OnTouchReturnButton);
    });
}

// Shows the player's experience books in a centred row, and the experience that they contain.
void ExpConversion_Show() {
    layer->isRequested = false;
    constexpr double pitch = 122;
    std::int64_t total = 0;
    std::size_t used = 0;
    for (const int book : Growth_Books) {
        const int count = countOwned(book);
        const auto* row = findRow<LeechdomRow>(book);
        if (count <= 0 || !row) continue;
        ItemCell_Set(layer->cells[used++], {book, count}, ItemLook::Bag);
        total += std::int64_t{row->GainCardExp} * count;
    }
    for (std::size_t i = 0; i < Growth_Books.size(); ++i) {
        const NodePtr& cell = layer->cells[i];
        cell->setVisible(i < used);
        cell->setX(cell->parent()->size().width / 2 +
                   (static_cast<double>(i) - (static_cast<double>(used) - 1) / 2) * pitch);
    }
    layer->total->setText(std::to_string(total));
    centerInRow(layer->total->parent()->size().width / 2, {find(layer.root(), "text_total"), layer->total});
}
} // namespace
extern const ScreenCode Screen_ExpConversion{.load = ExpConversion_Load, .show = ExpConversion_Show};
