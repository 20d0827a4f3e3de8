// The layer that speaks to the player or points at one control, and the sign that skips it. The guide lays it over a
// page, stories and the tutorial over a battle. It takes every touch; whose layer it is says what a tap does.
#pragma once
#include "ui/Screen.h"

struct Speech {
    int heroId = 0; // of cfg_hero; -1: the player himself, who looks like the first hero
    int side = 1;   // 1: from the left, 2: from the right
    std::string text;
    std::string name = {};                               // of the speaker; empty: the hero's, or the player's
    std::optional<Color> nameColor = {}, textColor = {}; // with one the words stand on dark ground
    bool taken = false;                                  // by the mist, and looks so
};

class Prompt {
  public:
    void bind(const NodePtr& layer); // while the layer is being built
    void clear();                    // the skip sign stays
    void say(const Speech& speech);  // what can't be said is logged; the skip sign is there all the same

    // A frame of light around the control and a hand on it, wherever the control moves. It is asked for in each frame,
    // since a list may make it anew.
    struct Target {
        std::function<WidgetPtr()> control;
        double frameSize = 194;
        Vec2 frameAt{-97, 97},
            handAt{0, 0}; // its upper left corner and the hand's middle, from the control's
        std::string text = {};
        std::function<void()> tapped;
    };
    void point(const Target& target);

    bool isSkip(Vec2 touch) const; // the point of the screen lies on the sign
    void setTouch(bool on);        // off while a box lies over the layer
    bool takesTouches() const { return touches; }
    const NodePtr& content() const { return shown; }

  private:
    Node* layer = nullptr; // owns this
    NodePtr shown;
    WidgetPtr tapArea;
    bool touches = true;
};

std::string Prompt_Text(const std::string& text); // of a table, with the player's name in it

// On the battle's scene, which no screen manager keeps. False without a battle.
using PromptLayer = ScreenLayer<Prompt>;
bool Prompt_PutOverBattle(PromptLayer& layer, void (*tapped)(bool skip));
void Prompt_TakeOff(PromptLayer& layer);

// For the boxes that may lie over any of them.
void Prompts_SetTouchEnabled(bool on);
