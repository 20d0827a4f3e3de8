// A node that shows an animated hero or monster, made of moving parts. Figures with the same name share their
// data, which is freed with the last of them.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <memory>
#include <string>

struct FigureData;

struct FigureEvent {
    std::string type; // "complete": at the end of `animation`; "event": at its event `name`
    std::string animation, name;
};

class Figure : public Node {
  public:
    Figure(); // an empty figure, a placeholder for a missing one
    // Creates a figure that stands still, in the pose that its file defines (the setup pose). Returns null,
    // and logs an error, if there is no such figure.
    static std::shared_ptr<Figure> create(std::string_view name);
    bool setFigure(std::string_view name); // shows another figure; false if there is none of that name

    // Plays an animation in place of the track's current and queued ones. Skips its first `from` seconds,
    // without callbacks for them.
    void setAnimation(int track, std::string_view animation, bool loop, double from = 0);
    // Queues an animation, which starts `delay` seconds after the end of the one before it.
    void addAnimation(int track, std::string_view animation, bool loop, double delay = 0);
    void setToSetupPose();            // undoes what animations have changed, except those still playing
    void hide(std::string_view part); // in every pose, until setFigure(); ignores unknown parts
    // Sets how long the cross-fade from one animation to another takes.
    void setMix(std::string_view from, std::string_view to, double seconds);
    void setTimeScale(double scale);
    bool hasAnimation(std::string_view animation) const;
    std::vector<std::string> animations() const;
    double length(std::string_view animation) const; // seconds
    void update(double seconds);                     // advances the animations; 0 only recalculates the pose
    Rect boundingBox() const;                        // of the current pose, in the parent's space

    // onComplete is called each time an animation has reached its end, also in a loop. If an animation is
    // missing, logs that and calls onComplete in the next frame. onEvent is called for the events in the
    // figure's file.
    std::function<void(const FigureEvent&)> onComplete, onEvent;

    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    struct State;
    std::shared_ptr<State> state;
};
using FigurePtr = std::shared_ptr<Figure>;
