// Figures of heroes on numbered places of a layout: "Node_hero1", "Node_hero2" ... Figures are costly: who stands
// where he stood stays. Keep them among the screen's widgets:
//   ui.team.bind(root, "Node_hero", 6);
//   layer->team.show({1, 8, 0, 14});     hero ids; nobody on the third place and behind the fourth
//   layer->team.show(heroesOf(stage->MonsterInfo));
#pragma once
#include "engine/Figure.h"
#include <string_view>
#include <vector>

class Stands {
  public:
    // While the screen is being built. The places keep their shape on every screen.
    void bind(const NodePtr& root, std::string_view name, int places, int first = 1);
    // Who finds no place is left out. The scale comes on top of the hero's own. Bosses are those of the raid.
    void show(const std::vector<int>& heroIds, double scale = 0.8, bool bosses = false);
    void clear() { show({}); }
    void setPaused(bool paused);
    void setVisible(bool visible);
    FigurePtr figure(int place) const; // from 0; null when nobody stands there

  private:
    struct Stand {
        NodePtr node;
        FigurePtr figure{};
        int heroId = 0;
        double scale = 0;
    };
    std::vector<Stand> stands;
};

std::vector<int> heroesOf(const std::vector<int>& monsterIds); // whose figures these monsters have
