// The actions that Action.h declares: they move, scale, turn or fade a node over time, or combine other
// actions.
#include "core/Callback.h"
#include "engine/Tween.h"
#include <limits>

namespace {
constexpr NodeProperty<Vec2> positionProperty{[](const Node& n) { return n.position(); },
                                              [](Node& n, Vec2 to) { n.setPosition(to); }};
constexpr NodeProperty<Vec2> scaleProperty{[](const Node& n) {
                                               return Vec2{n.scaleX(), n.scaleY()};
                                           },
                                           [](Node& n, Vec2 to) { n.setScale(to.x, to.y); }};
constexpr NodeProperty<double> rotationProperty{[](const Node& n) { return n.rotation(); },
                                                [](Node& n, double to) { n.setRotation(to); }};
constexpr NodeProperty<double> opacityProperty{
    [](const Node& n) { return static_cast<double>(n.opacity()); },
    [](Node& n, double to) { n.setOpacity(static_cast<int>(std::lround(to))); }};

class Curve : public TimedAction {
  public:
    Curve(double seconds, Vec2 first, Vec2 second, Vec2 target)
        : TimedAction(seconds), control1(first), control2(second), to(target) {}
    void begin(Node& node) override { from = node.position(); }
    void progress(Node& node, double t) override {
        const double u = 1 - t;
        node.setPosition(u * u * u * from + 3 * u * u * t * control1 + 3 * u * t * t * control2 +
                         t * t * t * to);
    }

  private:
    Vec2 from{}, control1, control2, to;
};

class Jump : public TweenTo<Vec2> {
  public:
    Jump(double seconds, Vec2 target, double hopHeight, int count)
        : TweenTo(seconds, positionProperty, target), height(hopHeight), hops(count) {}
    void progress(Node& node, double share) override {
        TweenTo::progress(node, share);
        if (share == 1) return;
        // Easing may make `share` negative. Unlike a cast to int, std::floor keeps hopShare from 0 to 1.
        const double hopsDone = share * hops, hopShare = hopsDone - std::floor(hopsDone);
        node.setPosition(node.position() + Vec2{0, height * 4 * hopShare * (1 - hopShare)});
    }

  private:
    double height;
    int hops;
};

class Blink : public TimedAction {
  public:
    Blink(double seconds, int count) : TimedAction(seconds), times(count) {}
    void begin(Node& node) override { wasVisible = node.visible(); }
    void progress(Node& node, double share) override {
        const double blinksDone = share * times;
        node.setVisible(share == 1 ? wasVisible : blinksDone - std::floor(blinksDone) >= 0.5);
    }
    void dropped(Node& node) override {
        Action::dropped(node);
        if (begun && elapsed < duration()) node.setVisible(wasVisible);
    }

  private:
    int times;
    bool wasVisible = true;
};

class LightUp : public TimedAction {
  public:
    using TimedAction::TimedAction;
    void begin(Node& node) override { progress(node, 0); }
    void progress(Node& node, double share) override {
        constexpr double red = 38, green = 28, blue = 74;
        const auto lit = [=](double dark) {
            return static_cast<std::uint8_t>(std::lround(dark + (255 - dark) * share));
        };
        node.setColor({lit(red), lit(green), lit(blue)});
    }
    void dropped(Node& node) override {
        Action::dropped(node);
        node.setColor({});
    }
};

class Instant : public Action {
  public:
    explicit Instant(std::function<void(Node&)> function) : callback(std::move(function)) {}
    void progress(Node& node, double) override { guarded(callback, node); }

  private:
    std::function<void(Node&)> callback;
};

// Must an action with several parts wait before it goes on with the next part? A callback of the part before
// may have removed the node from the scene or paused it.
bool isHalted(const Node& node) { return !node.running() || node.paused(); }

class Composite : public Action {
  public:
    explicit Composite(std::vector<ActionPtr> actions) : parts(std::move(actions)) {
        std::erase(parts, nullptr);
    }
    void setEase(Ease ease) override {
        for (auto& part : parts) part->setEase(ease);
    }
    void rewind() override {
        Action::rewind();
        for (auto& part : parts) part->rewind();
    }

  protected:
    std::vector<ActionPtr> parts;
};

class Sequence : public Composite {
  public:
    using Composite::Composite;
    double duration() const override {
        double total = 0;
        for (auto& part : parts) total += part->duration();
        return total;
    }
    double step(Node& node, double seconds) override {
        while (current < parts.size()) {
            seconds = parts[current]->step(node, seconds);
            if (stopped || seconds < 0) return -1;
            if (++current < parts.size() && isHalted(node)) return -1;
        }
        return seconds;
    }
    void rewind() override {
        Composite::rewind();
        current = 0;
    }
    void dropped(Node& node) override {
        Action::dropped(node);
        if (current < parts.size()) parts[current]->dropped(node);
    }

  private:
    std::size_t current = 0;
};

class Together : public Composite {
  public:
    using Composite::Composite;
    double duration() const override {
        double longest = 0;
        for (auto& part : parts) longest = std::max(longest, part->duration());
        return longest;
    }
    double step(Node& node, double seconds) override {
        double left = seconds;
        bool allDone = true;
        for (std::size_t i = 0; i < parts.size(); ++i) {
            if (done[i]) continue;
            const double rest = parts[i]->step(node, seconds);
            if (stopped) return -1;
            done[i] = rest >= 0;
            allDone &= done[i];
            if (done[i]) left = std::min(left, rest);
            if (isHalted(node)) return -1;
        }
        return allDone ? left : -1;
    }
    void rewind() override {
        Composite::rewind();
        done.assign(parts.size(), false);
    }
    void dropped(Node& node) override {
        Action::dropped(node);
        for (std::size_t i = 0; i < parts.size(); ++i)
            if (!done[i]) parts[i]->dropped(node);
    }

  private:
    std::vector<bool> done = std::vector<bool>(parts.size());
};

class Repeat : public Composite {
  public:
    static constexpr int forEver = -1;
    Repeat(int rounds, ActionPtr part) : Composite({std::move(part)}), times(rounds) {}
    double duration() const override {
        if (parts.empty()) return 0;
        return times == forEver ? std::numeric_limits<double>::infinity() : times * parts[0]->duration();
    }
    double step(Node& node, double seconds) override {
        // If the action takes fewer seconds, it runs only once a frame: with a duration of 0, this loop would
        // never end.
        constexpr double shortestRound = 1e-4;
        while (!parts.empty() && round != times) {
            seconds = parts[0]->step(node, seconds);
            if (stopped || seconds < 0) return -1;
            if (times != forEver) ++round;
            if (round == times) break;
            parts[0]->rewind();
            if (parts[0]->duration() < shortestRound || isHalted(node)) return -1;
        }
        return seconds;
    }
    void rewind() override {
        Composite::rewind();
        round = 0;
    }
    void dropped(Node& node) override {
        Action::dropped(node);
        if (!parts.empty()) parts[0]->dropped(node);
    }

  private:
    int times, round = 0;
};
} // namespace

namespace act {
using std::make_shared;
ActionPtr moveTo(double seconds, Vec2 to) {
    return make_shared<TweenTo<Vec2>>(seconds, positionProperty, to);
}
ActionPtr moveBy(double seconds, Vec2 by) {
    return make_shared<TweenBy<Vec2>>(seconds, positionProperty, by);
}
ActionPtr curve(double seconds, Vec2 control1, Vec2 control2, Vec2 to) {
    return make_shared<Curve>(seconds, control1, control2, to);
}
ActionPtr jumpTo(double seconds, Vec2 to, double height, int hops) {
    return make_shared<Jump>(seconds, to, height, hops);
}
ActionPtr scaleTo(double seconds, double both) { return scaleTo(seconds, both, both); }
ActionPtr scaleTo(double seconds, double x, double y) {
    return make_shared<TweenTo<Vec2>>(seconds, scaleProperty, Vec2{x, y});
}
ActionPtr rotateBy(double seconds, double degrees) {
    return make_shared<TweenBy<double>>(seconds, rotationProperty, degrees);
}
ActionPtr fadeTo(double seconds, int to) {
    return make_shared<TweenTo<double>>(seconds, opacityProperty, to);
}
ActionPtr fadeIn(double seconds) { return fadeTo(seconds, 255); }
ActionPtr fadeOut(double seconds) { return fadeTo(seconds, 0); }
ActionPtr lightUp(double seconds) { return make_shared<LightUp>(seconds); }
ActionPtr blink(double seconds, int times) { return make_shared<Blink>(seconds, times); }
ActionPtr show() {
    return make_shared<Instant>([](Node& node) { node.setVisible(true); });
}
ActionPtr hide() {
    return make_shared<Instant>([](Node& node) { node.setVisible(false); });
}
ActionPtr remove() {
    return make_shared<Instant>([](Node& node) { node.remove(); });
}
ActionPtr delay(double seconds) { return make_shared<TimedAction>(seconds); }
ActionPtr call(std::function<void()> function) {
    return make_shared<Instant>([function = std::move(function)](Node&) {
        if (function) function();
    });
}
ActionPtr sequence(std::vector<ActionPtr> parts) { return make_shared<Sequence>(std::move(parts)); }
ActionPtr together(std::vector<ActionPtr> parts) { return make_shared<Together>(std::move(parts)); }
ActionPtr repeat(int times, ActionPtr part) {
    return make_shared<Repeat>(std::max(times, 0), std::move(part));
}
ActionPtr forever(ActionPtr part) { return make_shared<Repeat>(Repeat::forEver, std::move(part)); }
ActionPtr ease(Ease ease, ActionPtr timed) {
    if (timed) timed->setEase(ease);
    return timed;
}
} // namespace act
