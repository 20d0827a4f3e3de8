#include "engine/Sprite.h"
#include "engine/Tween.h"
#include "engine/Widgets.h"

static double percentOf(const Node& node) {
    if (auto indicator = dynamic_cast<const Indicator*>(&node)) return indicator->percent();
    auto bar = dynamic_cast<const ProgressBar*>(&node);
    return bar ? bar->percent() : 0;
}

static void setPercentOf(Node& node, double percent) {
    if (auto indicator = dynamic_cast<Indicator*>(&node)) indicator->setPercent(percent);
    if (auto bar = dynamic_cast<ProgressBar*>(&node)) bar->setPercent(percent);
}

ActionPtr act::percentTo(double seconds, double percent) {
    return std::make_shared<TweenTo<double>>(seconds, NodeProperty<double>{percentOf, setPercentOf}, percent);
}
