// The choice of challenge modes: a row of cards that the player can fling, over the home screen.
#include "client/Home/Places.h"
#include "ui/Control.h"
#include "ui/Screen.h"

namespace {
constexpr Place modes[] = {Place::Boss,  Place::Gauntlet, Place::Shops, Place::Summon,
                           Place::Arena, Place::Treasure, Place::Trials}; // in the order of the cards' tags

struct Widgets {
    std::shared_ptr<Control::ScrollView> cards;
};
ScreenLayer<Widgets> layer;

void ChallengeHall_ShowSubUI(int tag) { Places_Go(modes[tag - 1]); }

// Adds a button that the guide can point at. It opens the card's mode from any position in the row.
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
    layer->cards->jumpToCell(cards.getCellByTag(1));
    layer->cards->gotoCell(cards.getCellByTag(4)); // the middle one
}
} // namespace

extern const ScreenCode Screen_ChallengeHall{.load = ChallengeHall_Load, .show = ChallengeHall_Show};
