// The menu of challenge modes over the home screen: a row of cards that the player can swipe through.
#include "client/Home/Places.h"
#include "ui/Carousel.h"
#include "ui/Screen.h"

namespace {
// The challenge modes that the menu's cards open. The cards have the tags 1 to 7, in this order.
constexpr Place modes[] = {Place::Boss,  Place::Gauntlet, Place::Shops, Place::Summon,
                           Place::Arena, Place::Treasure, Place::Trials};

struct Widgets {
    std::shared_ptr<Control::ScrollView> cards;
};
ScreenLayer<Widgets> layer;

void ChallengeHall_ShowSubUI(int tag) { Places_Go(modes[tag - 1]); }

// Covers the card with an invisible button that only the newcomer's guide (a tutorial) uses: if the guide
// points at it, a tap opens the card's challenge mode at once, even if the card is not in the middle of the
// row.
WidgetPtr addGuideButton(const WidgetPtr& card) {
    const WidgetPtr button = Panel::create(card->size());
    button->setPosition(card->box().middle());
    button->onTap([tag = card->tag] { ChallengeHall_ShowSubUI(tag); });
    card->add(button);
    return button;
}

NodePtr ChallengeHall_Load() {
    return layer.load(
        "Home/ChallengeHall",
        [](Widgets& ui, const NodePtr& root) {
            onClick(root, "Button_close", [] { UIManager_Hide("ChallengeHall"); });
            ui.cards = Control::ScrollView::create({.cellWidth = 346,
                                                    .cellHeight = 406,
                                                    .triggerLen = 460,
                                                    .scaleXY = 1.2,
                                                    .maxOffsetY = 40,
                                                    .showSubUI = ChallengeHall_ShowSubUI});
            find(root, "Node_cards")->add(ui.cards);
            for (int tag = 1; tag <= static_cast<int>(std::size(modes)); ++tag) {
                const auto card = find<Widget>(root, "Panel_card" + std::to_string(tag));
                card->tag = tag;
                ui.cards->appendCell(card);
                layer.tabControl().push_back(addGuideButton(card));
            }
        },
        DimBackdrop);
}

void ChallengeHall_Show() {
    const auto& cards = *layer->cards;
    // The menu opens with an animation: the row slides from the first card to the middle one.
    layer->cards->jumpToCell(cards.getCellByTag(1));
    layer->cards->gotoCell(cards.getCellByTag(4));
}
} // namespace

extern const ScreenCode Screen_ChallengeHall{.load = ChallengeHall_Load, .show = ChallengeHall_Show};
