// A layer in which a hero speaks to the player, or a hand points at a control. The newcomer's guide shows it
// over screens; the tutorial and the dialogues before fights show it over the battle. It takes all touches;
// the module that shows it decides what a tap does. A tap on the sign in the upper right corner skips the
// guide, the dialogue or the tutorial.
#pragma once
#include "ui/Screen.h"

struct Speech {
    int heroId = 0; // id in cfg_hero; -1: the player himself, with the figure of hero 1
    int side = 1;   // where the speaker stands; 1: on the left, 2: on the right
    std::string text;
    std::string name = {}; // empty: the hero's name, or the player's if heroId is -1
    std::optional<Color> nameColor = {}, textColor = {}; // with a textColor, the text's box is dark
    bool isPossessed = false;                            // shows the darker figure of a possessed hero
};

class Prompt {
  public:
    void bind(const NodePtr& layer); // finds the nodes of the layout; call it while the layer is being built
    void clear();                    // removes the speaker or the pointing hand, not the sign for skipping
    void say(const Speech& speech);  // shows a hero who speaks; only logs an invalid speech

    // What the hand points at. `control` returns the widget; it is called again in each frame of the game,
    // because a list may replace its cells by new ones.
    struct Target {
        std::function<WidgetPtr()> control;
        double frameSize = 194;
        // Position of the frame of light (its upper left corner) and of the pointing hand (its middle),
        // relative to the middle of the control.
        Vec2 frameAt{-97, 97}, handAt{0, 0};
        std::string text = {};
        bool isAtRest = false;   // true if the control's screen is not sliding in: points at it at once
        bool isInBattle = false; // the text then leaves the heroes' portraits beside the control visible
        std::function<void()> tapped;
    };
    void point(const Target& target); // shows a frame of light and a hand, which follow the control

    bool isSkip(Vec2 touch) const; // true if the touch is on the skip sign in the corner
    void setTouch(bool on);        // pass false to ignore touches while the exit dialog is open
    bool takesTouches() const { return isTouchEnabled; }
    const NodePtr& content() const { return contentNode; }

  private:
    Node* layer = nullptr; // a raw pointer, because the layer owns this object
    NodePtr contentNode;
    WidgetPtr tapArea;
    bool isTouchEnabled = true;
};

std::string Prompt_Text(const std::string& text); // a table's text, with the player's name inserted

using PromptLayer = ScreenLayer<Prompt>;
// Adds the layer directly to the battle's scene, which the screen manager doesn't handle: call
// Prompt_Remove() to remove it. A tap calls `tapped`; `skip` is true if it hit the sign for skipping. Returns
// false if `battle` is null: then there is no battle.
bool Prompt_PutOverBattle(const ScenePtr& battle, PromptLayer& layer, void (*tapped)(bool skip));
void Prompt_Remove(PromptLayer& layer);
