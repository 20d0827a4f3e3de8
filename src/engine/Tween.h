// Actions that change one property of a node over time: to a value (TweenTo) or by a difference (TweenBy).
#pragma once
#include "engine/Action.h"
#include <cmath>

class TimedAction : public Action {
  public:
    explicit TimedAction(double seconds) : length(std::max(seconds, 0.0)) {}
    double duration() const override { return length; }

  private:
    double length;
};

template <class T>
struct NodeProperty {
    T (*get)(const Node&);
    void (*set)(Node&, T);
};

template <class T>
class TweenTo : public TimedAction {
  public:
    TweenTo(double seconds, NodeProperty<T> what, T target)
        : TimedAction(seconds), property(what), to(target) {}
    void begin(Node& node) override { from = property.get(node); }
    void progress(Node& node, double share) override {
        property.set(node, share == 1 ? to : from + (to - from) * share);
    }

  private:
    NodeProperty<T> property;
    T from{}, to;
};

// Changes a property by a given difference, a part of it in each step. All parts are multiples of 2^-20, so
// that their sum has no rounding error: a node that moves there and back ends exactly where it began.
template <class T>
class TweenBy : public TimedAction {
  public:
    TweenBy(double seconds, NodeProperty<T> what, T all) : TimedAction(seconds), property(what), by(all) {}
    void begin(Node&) override { added = T{}; }
    void progress(Node& node, double share) override {
        constexpr double grid = 1 << 20;
        const T newTotal = share == 1 ? by : rounded(by * share * grid) / grid;
        property.set(node, property.get(node) + (newTotal - added));
        added = newTotal;
    }

  private:
    static double rounded(double value) { return std::round(value); }
    static Vec2 rounded(Vec2 value) { return {std::round(value.x), std::round(value.y)}; }
    NodeProperty<T> property;
    T by, added{};
};
