/*
 * Adds a named frame animation to a parent node, and rolls the number in a label up to its target.
 */
#include "client/Common/AnimeFunction.h"
#include "client/Common/Global.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "engine/VectorAnimation.h"

std::shared_ptr<Sprite> AnimeFunction_CreateAnim(const AnimOptions& options) {
    const std::string& name = options.fileName;
    if (name.empty() || !options.parentNode) {
        Log_PrintEmphasis("fileName == ", name, "parentNode == ", Value(options.parentNode));
        return nullptr;
    }
    auto sprite = frameAnimation(Dir::VectorAnimation + name + "/" + name, name, options.playTime,
                                 options.isLoop, options.callbackFun);
    sprite->setAnchor(options.anchorPot);
    sprite->setPosition(options.pos);
    sprite->setScale(options.scale);
    options.parentNode->add(sprite, options.zoder);
    return sprite;
}

void AnimeFunction_ScrollNumbers(Label& label, std::int64_t target, int steps) {
    constexpr int rollingTag = 0x0E0004;
    constexpr double interval = 0.025;
    // The share starts at 24 percent and grows by 2 a step: a target of 1000 in 3 steps shows 240,
    // 260, 1000. The last step writes the target itself, since the share need not have reached
    // 100. With steps of 0 or less, the first step is the last.
    const auto step = [&label, target, steps, percent = 22, left = steps]() mutable {
        percent += 2;
        const bool arrived = --left <= 0;
        label.setText(std::to_string(arrived ? target : target * percent / 100));
        if (arrived) label.stopActions(rollingTag);
    };
    label.run(act::forever(act::sequence({act::delay(interval), act::call(step)})), rollingTag);
}
