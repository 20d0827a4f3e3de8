#include "ui/Arrival.h"
#include "engine/Action.h"
#include "ui/VectorAnimManager.h"

namespace {
constexpr int arrivalTag = 7;

// Shows the whole figure if its arrival is stopped early, because the player has left the screen.
struct ShowWhenStopped final : Animated {
    Vec2 full;
    explicit ShowWhenStopped(Vec2 fullScale) : full(fullScale) {}
    bool advance(Node& figure, double) override { return figure.runsAction(arrivalTag); }
    void dropped(Node& figure) override {
        figure.setVisible(true);
        figure.setScale(full.x, full.y);
    }
};
} // namespace

void Arrival_Play(const NodePtr& figure, Vec2 middle, double size) {
    constexpr double startScale = 0.6, growTime = 0.35, colourTime = 0.6;
    const Vec2 full{figure->scaleX(), figure->scaleY()};
    VectorAnimManager_Create({.path = "hero_arrives",
                              .src = figure->parent()->shared_from_this(),
                              .pos = middle,
                              .scale = size,
                              .isLoop = false,
                              .isRemove = true})
        ->setZ(figure->z() - 1);
    figure->setVisible(false);
    figure->setScale(full.x * startScale, full.y * startScale);
    figure->run(
        act::sequence({act::delay(Arrival_Gathers), act::show(),
                       act::together({act::ease(Ease::BackOut, act::scaleTo(growTime, full.x, full.y)),
                                      act::lightUp(colourTime)})}),
        arrivalTag);
    figure->animate(AnimationPhase::Actions, std::make_shared<ShowWhenStopped>(full));
}
