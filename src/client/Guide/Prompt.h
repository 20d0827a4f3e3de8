// A layer in which a hero speaks to the player or a hand points at a control, with a sign to skip it. The
// guide shows it over a screen, dialogues and the tutorial over a battle. It takes all touches; its owner
// decides what a tap does.
#pragma once
#include "ui/Screen.h"

struct Speech {
    int heroId = 0; // of cfg_hero; -1: the player himself, who looks like the first hero
    int side = 1;   // 1: from the left, 2: from the right
    std::string text;
    std::string name = {};                               // the speaker's; empty: the hero's or the player's
    std::optional<Color> nameColor = {}, textColor = {}; // textColor: also darkens the background
    bool isTakenByMist = false;                          // shows the darker figure of a possessed hero
};

class Prompt {
  public:
    void bind(const NodePtr& layer); // call while the layer is being built
    void clear();                    // removes everything but the skip sign
    void say(const Speech& speech);  // an invalid speech is logged, and only the skip sign is shown

    // A frame of light and a hand that follow a control. `control` is called in each frame, because a list
    // may recreate its cells.
    struct Target {
        std::function<WidgetPtr()> control;
        double frameSize = 194;
        // The frame's upper left corner and the hand's middle, relative to the control's middle.
        Vec2 frameAt{-97, 97}, handAt{0, 0};
        std::string text = {};
        std::function<void()> tapped;
    };
    void point(const Target& target);

    bool isSkip(Vec2 touch) const; // true if the touch is on the skip sign
    void setTouch(bool on);        // pass false while a box covers the layer
    bool takesTouches() const { return touches; }
    const NodePtr& content() const { return shown; }

  private:
    Node* layer = nullptr; // a raw pointer, because the layer owns this object
    NodePtr shown;
    WidgetPtr tapArea;
    bool touches = true;
};

std::string Prompt_Text(const std::string& text); // a table's text, with the player's name inserted

using PromptLayer = ScreenLayer<Prompt>;
// Adds the layer to the battle's scene, which the screen manager doesn't handle. False without a battle.
bool Prompt_PutOverBattle(PromptLayer& layer, void (*tapped)(bool skip));
void Prompt_TakeOff(PromptLayer& layer);

// Pass false while a box covers any of these layers.
void Prompts_SetTouchEnabled(bool on);
