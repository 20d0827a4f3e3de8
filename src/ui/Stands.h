// Shows figures of heroes on numbered nodes of a layout: "Node_hero1", "Node_hero2" ... A figure is expensive
// to create, so a hero who stays in his place keeps his figure. Keep the Stands in the screen's Widgets:
//   ui.team.bind(root, "Node_hero", 6);
//   layer->team.show({1, 8, 0, 14});     hero ids; the third place and all after the fourth are empty
//   layer->team.show(heroesOf(stage->MonsterInfo));
#pragma once
#include "engine/Figure.h"
#include <string_view>
#include <vector>

class Stands {
  public:
    // Finds the nodes on which the figures will stand. Call it while the screen is being built. The figures
    // keep their shape on screens of any proportions.
    void bind(const NodePtr& root, std::string_view name, int places, int first = 1);
    // Ids beyond the last place are ignored. `scale` is multiplied by the hero's own scale. `bosses`: shows
    // the heroes as raid bosses.
    void show(const std::vector<int>& heroIds, double scale = 0.8, bool bosses = false);
    void clear() { show({}); }
    void setPaused(bool paused);
    void setVisible(bool visible);
    FigurePtr figure(int place) const; // `place` counts from 0; null if it is empty

  private:
    struct Stand {
        NodePtr node;
        FigurePtr figure{};
        int heroId = 0;
        double scale = 0;
    };
    std::vector<Stand> stands;
};

std::vector<int> heroesOf(const std::vector<int>& monsterIds); // heroes whose figures the monsters use
