#include "ui/Arrival.h"
#include "engine/Action.h"
#include "ui/VectorAnimManager.h"

void Arrival_Play(const NodePtr& figure, Vec2 middle, double size) {
    constexpr double startScale = 0.6, growTime = 0.35, colourTime = 0.6;
    constexpr int arrivalTag = 7;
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
}
