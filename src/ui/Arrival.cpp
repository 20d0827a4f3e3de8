#include "ui/Arrival.h"
#include "engine/Action.h"
#include "ui/VectorAnimManager.h"

void Arrival_Play(const NodePtr& who, Vec2 middle, double size) {
    constexpr double smaller = 0.6, grows = 0.35, colours = 0.6;
    constexpr int arriving = 7;
    const Vec2 full{who->scaleX(), who->scaleY()};
    VectorAnimManager_Create({.path = "hero_arrives",
                              .src = who->parent()->shared_from_this(),
                              .pos = middle,
                              .scale = size,
                              .isLoop = false,
                              .isRemove = true})
        ->setZ(who->z() - 1);
    who->setVisible(false);
    who->setScale(full.x * smaller, full.y * smaller);
    who->run(act::sequence({act::delay(Arrival_Gathers), act::show(),
                            act::together({act::ease(Ease::BackOut, act::scaleTo(grows, full.x, full.y)),
                                           act::lightUp(colours)})}),
             arriving);
}
