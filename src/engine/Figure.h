// A hero or monster made of moving parts. Figures of one name share their data, which goes with the last of
// them.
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
    Figure(); // without parts: it stands in for one that is missing
    // In its setup pose, still. Null when there is no such figure (logged).
    static std::shared_ptr<Figure> create(std::string_view name);
    bool setFigure(std::string_view name); // in place of the one that it shows; false when there is none

    // Replaces what plays and waits there. From a moment on: nothing is called for what lies before it.
    void setAnimation(int track, std::string_view animation, bool loop, double from = 0);
    void addAnimation(int track, std::string_view animation, bool loop, double delay = 0); // behind it
    void setToSetupPose();
    void hide(std::string_view part); // if it has it; in every pose, until setFigure
    void setMix(std::string_view from, std::string_view to, double seconds); // cross-fade
    void setTimeScale(double scale);
    bool hasAnimation(std::string_view animation) const;
    std::vector<std::string> animations() const;
    double length(std::string_view animation) const; // seconds
    void update(double seconds);                     // also by 0, to have the pose applied
    Rect boundingBox() const;                        // of the current pose, in the parent's space

    // A missing animation is logged and completes in the next frame; every round of a loop completes too.
    std::function<void(const FigureEvent&)> onComplete, onEvent;

    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    struct State;
    std::shared_ptr<State> state;
};
using FigurePtr = std::shared_ptr<Figure>;
