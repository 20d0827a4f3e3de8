// Effects on a node, and how windows and panels come and go.
#pragma once
#include "engine/Action.h"
#include "engine/Picture.h"
#include "ui/Global.h"
#include <functional>
#include <map>
#include <string>

struct EffectOptions {
    std::string animationName; // a layout in `path`
    NodePtr src = {};          // parent
    std::string path = Dir::Effect;
    Vec2 pos = {0, 0}; // of its middle
    int zOrder = 0;
    double scale = 1, rotation = 0, timeSpeed = 1;
    bool loop = false;
    bool isClean = false;                  // goes at its "end"; otherwise its last frame stays
    std::function<void()> onComplete = {}; // at every "end"
};

enum showMoveType : int { UPTODOWN = 1, DOWNTOUP, LEFTTORIGHT, RIGHTTOLEFT };

struct AnimationManagerState {
    // Never null: one that is missing shows nothing and ends in the next frame.
    NodePtr playCSBAnimation(const EffectOptions& options);
    // The pictures of effects that will play, by file: the first blow doesn't wait for them.
    std::map<std::string, std::vector<PicturePtr>> loadTexture;
    void loadNodeTexture(const std::string& name);
    void ClearAllNodeTexture();

    // A box grows to its full size; before it is hidden it shrinks. While it closes, a second call does nothing
    // and never calls back. Both work in an engine pause too.
    void openWindowAnimation(Node& window, std::function<void()> done = {});
    void closeWindowAnimation(Node& window, std::function<void()> done = {});

    // Below a page that covers the screen nothing goes on, for good: whoever waits for an end there would wait for
    // ever. So it comes in the next frame, if the node still lives; below a battle all only waits. Whoever takes off
    // the node itself, or replaces the action, hears nothing.
    void runToItsEnd(Node& node, const ActionPtr& action, std::function<void()> end, int tag = 0);
    // The same for what plays without an action; call it before that starts.
    void endWhenTakenOff(Node& node, std::function<bool()> plays, std::function<void()> end);

    void ShowEnterAnimation(Node& panel, showMoveType way, std::function<void()> done = {});
    // Afterwards it stands where it was: hide it in `done`.
    void ShowOutAnimation(Node& panel, showMoveType way, std::function<void()> done = {});
    void ShowOutAndEnterAnimation(Node& panel, showMoveType way, std::function<void()> done = {});
};
extern AnimationManagerState AnimationManager;
