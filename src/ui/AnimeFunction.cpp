#include "ui/AnimeFunction.h"
#include "core/Log.h"
#include "engine/Tween.h"
#include "engine/VectorAnimation.h"
#include "ui/AnimationManager.h"
#include "ui/Global.h"
#include "ui/LabelText.h"
#include <algorithm>

namespace {
// Counts a label up to a number, while the label swells and shrinks once. If the action is stopped early, the
// label still shows the final number.
struct Rise final : TimedAction {
    static constexpr double time = 0.4;
    double delay;
    std::int64_t from, to;
    Rise(double wait, std::int64_t low, std::int64_t high)
        : TimedAction(wait + time), delay(wait), from(low), to(high) {}
    void progress(Node& label, double share) override {
        constexpr double maxGrowth = 0.25;
        const double riseShare = share == 1 ? 1 : std::max(0.0, (share * duration() - delay) / time);
        writeText(label.self(), std::to_string(from + static_cast<std::int64_t>(
                                                          static_cast<double>(to - from) * riseShare)));
        label.setZoom(1 + maxGrowth * 4 * riseShare * (1 - riseShare));
    }
    void dropped(Node& label) override {
        if (elapsed < duration()) progress(label, 1);
        TimedAction::dropped(label);
    }
};
} // namespace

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

void AnimeFunction_ShowPower(const NodePtr& label, std::int64_t power, std::int64_t ownerId, double delay) {
    constexpr int risingTag = 0x0E0005;
    Value &shownPower = label->values["power"], &owner = label->values["whose"];
    const bool isSameOwner = shownPower.isInt() && owner == Value(ownerId);
    if (isSameOwner && label->running() && shownPower.toInt() == power && label->runsAction(risingTag))
        return; // the label is already counting up to this number
    const bool countsUp = isSameOwner && label->running() && shownPower.toInt() < power;
    label->stopActions(risingTag);
    writeText(label, std::to_string(countsUp ? shownPower.toInt() : power));
    if (isSameOwner && !label->running())
        return; // off screen: `shownPower` stays, so that a later call counts up from it
    if (countsUp) label->run(std::make_shared<Rise>(delay, shownPower.toInt(), power), risingTag);
    shownPower = power;
    owner = ownerId;
}
