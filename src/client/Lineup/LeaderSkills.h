// The leading hero's six skills on the line-up screen, of which two are taken along. A long press explains one.
#pragma once
#include "engine/Widgets.h"
#include "player/LineupPart.h"

class LeaderSkills {
  public:
    void bind(const NodePtr& root);
    void show(const CardPtr& leader,
              std::span<const int> saved); // those that he has learned and that were saved
    void hide();                           // stops what moves

    std::array<int, LineupSkills> chosen() const; // by skill, in the order of choosing
    int chosenCount() const { return static_cast<int>(order.size()); }
    int learnedCount() const;
    const WidgetPtr& first() const { return panels[0].widget; }

  private:
    struct Panel {
        WidgetPtr widget;
        NodePtr icon, selected, glow;
        std::shared_ptr<Image> ground, badge;
        int skillId = 0;
        bool learned = false;
        ActionPtr press; // runs until it has become a long one
    };
    void touched(int index, TouchPhase phase);
    void toggle(int index);
    void refresh();
    std::array<Panel, 6> panels;
    std::vector<int> order; // of the chosen panels
    int leaderGuid = 0;
};
