// A hero or monster made of moving parts. Figures with the same name share data, which the last one frees.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <memory>
#include <string>

struct FigureData;

struct FigureEvent {
    std::string type; // "complete" or "event"
    std::string animation, name;
};

class Figure : public Node {
  public:
    Figure(); // an empty figure, a placeholder for a missing one
    // Shows the setup pose, without an animation. Returns null if there is no such figure, which is logged.
    static std::shared_ptr<Figure> create(std::string_view name);
    bool setFigure(std::string_view name); // shows another figure; false if there is none of that name

    // Replaces the track's current and queued animations. Starts `from` seconds into the new one, without
    // callbacks for the part before.
    void setAnimation(int track, std::string_view animation, bool loop, double from = 0);
    // Queues an animation, which starts `delay` seconds after the end of the one before it.
    void addAnimation(int track, std::string_view animation, bool loop, double delay = 0);
    void setToSetupPose();
    void hide(std::string_view part); // hides it in every pose until setFigure(); ignores unknown parts
    // Sets how long the cross-fade from one animation to another takes.
    void setMix(std::string_view from, std::string_view to, double seconds);
    void setTimeScale(double scale);
    bool hasAnimation(std::string_view animation) const;
    std::vector<std::string> animations() const;
    double length(std::string_view animation) const; // seconds
    void update(double seconds);                     // advances the animations; 0 only updates the pose
    Rect boundingBox() const;                        // of the current pose, in the parent's space

    // onComplete is called after every round, also in a loop. For a missing animation, which is logged, it is
    // called in the next frame.
    std::function<void(const FigureEvent&)> onComplete, onEvent;

    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    struct State;
    std::shared_ptr<State> state;
};
using FigurePtr = std::shared_ptr<Figure>;
