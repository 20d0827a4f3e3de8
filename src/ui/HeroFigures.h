// Shows figures of heroes on numbered nodes of a layout: "Node_hero1", "Node_hero2" ... A figure is expensive
// to create, so a hero who stays in his place keeps his figure. Make a `HeroFigures` a member of the screen's
// Widgets:
//   ui.team.bind(root, "Node_hero", 6);
//   layer->team.show({1, 8, 0, 14});     hero ids; the third place and all after the fourth are empty
//   layer->team.show(heroIdsOfMonsters(stage->MonsterInfo));
#pragma once
#include "engine/Figure.h"
#include <string_view>
#include <vector>

class HeroFigures {
  public:
    // Finds the nodes on which the heroes' figures will stand. Their names are `name` and a number; the
    // numbers begin with `first`, and there are as many as `places`. Call it while the screen is being built.
    // Nodes and figures keep their shape on screens of any proportions.
    void bind(const NodePtr& root, std::string_view name, int places, int first = 1);
    // Shows the first hero on the first node, the second on the second, and so on. Ignores further heroes if
    // there are fewer nodes. `scale` is multiplied by the hero's own scale. With `bosses` the heroes look
    // possessed, as raid bosses do.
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

// Returns for each monster the id of the hero whose figure it uses.
std::vector<int> heroIdsOfMonsters(const std::vector<int>& monsterIds);
