// The left side of the screen that shows a hero: his figure, name, stars, soul crystals and equipment.
#pragma once
#include "engine/Figure.h"
#include "engine/Label.h"
#include "engine/Sprite.h"
#include "engine/Widgets.h"
#include "game/Entity/Card.h"

class HeroPane {
  public:
    void bind(const NodePtr& root); // call it once, when the screen is built
    void show(const Card& card);    // everything but the figure
    void showFigure(const HeroRow& hero);
    void hideFigure() { removeNode(figure); }
    void playAttack(); // does nothing while there is no figure
    void hide();       // removes the figure and the looping animations

  private:
    void showBackdrop(int advanceLevel);
    void showSouls(const Card& card);

    std::shared_ptr<Image> job, stars;
    std::shared_ptr<Label> name, souls;
    std::shared_ptr<ProgressBar> soulBar;
    WidgetPtr addStar;
    NodePtr topStar, ground, slots;
    FigurePtr figure;
    NodePtr backdrop, light;
    int backdropLevel = -1;
};
