// The part of the line-up screen with the six skills of the leading hero, the one who stands for the player.
// The player selects up to two for the fight; a long press opens a skill's tooltip.
#pragma once
#include "engine/Widgets.h"
#include "player/LineupPart.h"

class LeaderSkills {
  public:
    void bind(const NodePtr& root);
    // Shows the skills of `leader`, and selects those in `saved` that he has learned.
    void show(const CardPtr& leader, std::span<const int> saved);
    void hide(); // removes the icons and stops the animations

    std::array<int, LineupSkills> chosen() const; // skill ids, in the order of selection; 0: none
    int chosenCount() const { return static_cast<int>(selection.size()); }
    int learnedCount() const;
    const WidgetPtr& first() const { return panels[0].widget; }

  private:
    struct Panel {
        WidgetPtr widget;
        NodePtr icon, selected, glow;
        std::shared_ptr<Image> background, badge;
        int skillId = 0;
        bool learned = false;
        ActionPtr press; // the delay before a touch becomes a long press; null afterwards
    };
    static void changeSkill(Panel& panel, int skillId); // also changes the icon; 0: no skill, no icon
    void handleTouch(int index, TouchPhase phase);
    void toggle(int index);
    void refresh();
    std::array<Panel, 6> panels;
    std::vector<int> selection; // indexes of the selected panels, first selected first
    int leaderGuid = 0;
};
