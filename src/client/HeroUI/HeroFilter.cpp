#include "client/HeroUI/HeroFilter.h"
#include "ui/Screen.h"

void HeroFilter::bind(const NodePtr& root, std::function<void()> changed) {
    for (std::size_t i = 0; i < tabs.size(); ++i) {
        const std::string name = "btn_filter" + std::to_string(i + 1);
        tabs[i] = find<Button>(root, name);
        onClick(root, name, [this, i, changed] {
            choose(static_cast<Row>(i));
            changed();
        });
    }
    choose(All);
}

void HeroFilter::choose(Row chosen) {
    row = chosen;
    for (std::size_t i = 0; i < tabs.size(); ++i) {
        const bool on = static_cast<int>(i) == row;
        tabs[i]->setEnabled(!on);
        tabs[i]->setBright(!on); // the chosen tab has the disabled look
    }
}

bool HeroFilter::allows(const Card& card) const {
    const HeroRow* hero = card.getHeroEntry();
    const int standRow = hero ? hero->StandID / 1000 : 0; // 0 for the leading hero, who counts as middle row
    return row == All || (standRow == 0 ? Middle : standRow) == row;
}
