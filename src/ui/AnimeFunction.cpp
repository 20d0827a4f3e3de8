#include "ui/AnimeFunction.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "engine/VectorAnimation.h"
#include "ui/AnimationManager.h"
#include "ui/Global.h"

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
    constexpr double secondsPerStep = 0.025;
    const auto step = [&label, target, percent = 22]() mutable {
        percent += 2;
        label.setText(std::to_string(target * percent / 100));
    };
    AnimationManager.runToItsEnd(
        label,
        act::sequence({act::repeat(steps - 1, act::sequence({act::delay(secondsPerStep), act::call(step)})),
                       act::delay(secondsPerStep)}),
        [&label, target] { label.setText(std::to_string(target)); }, rollingTag);
}
