// Four tabs that filter a list of heroes: all, or those for the front, middle or back row of a line-up. In
// the list's layout the tabs are btn_filter1 to btn_filter4.
#pragma once
#include "engine/Widgets.h"
#include "game/Entity/Card.h"
#include <array>

class HeroFilter {
  public:
    enum Row { All, Front, Middle, Back };
    // Finds the tabs in the layout. Calls `changed` each time the player chooses a tab.
    void bind(const NodePtr& root, std::function<void()> changed);
    void choose(Row row);
    Row chosen() const { return row; }
    bool allows(const Card& card) const;

  private:
    std::array<std::shared_ptr<Button>, 4> tabs;
    Row row = All;
};
