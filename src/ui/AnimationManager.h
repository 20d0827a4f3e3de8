// Plays effects (animated layouts) on a node, and the opening and closing animations of windows and panels.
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
    Vec2 pos = {0, 0}; // of the effect's middle, in the parent
    int zOrder = 0;
    double scale = 1, rotation = 0, timeSpeed = 1;
    bool loop = false;
    bool isClean = false; // removes the effect at its "end" event; false: the last frame stays
    std::function<void()> onComplete = {}; // called at every "end" event
};

enum showMoveType : int { UPTODOWN = 1, DOWNTOUP, LEFTTORIGHT, RIGHTTOLEFT };

struct AnimationManagerState {
    // Plays an effect and returns its node, which is never null. If the effect's layout is missing, the node
    // is empty, and onComplete is called in the next frame.
    NodePtr playCSBAnimation(const EffectOptions& options);
    // Preloaded pictures of effects, by file, so that the first hit of a battle doesn't wait for them.
    std::map<std::string, std::vector<PicturePtr>> loadTexture;
    void loadNodeTexture(const std::string& name);
    void ClearAllNodeTexture();

    // Scale a box up to its full size, or down before it is hidden, then call `done`. While a box is closing,
    // another closeWindowAnimation() does nothing and never calls `done`. While the engine is paused, the box
    // changes its size without animation.
    void openWindowAnimation(Node& window, std::function<void()> done = {});
    void closeWindowAnimation(Node& window, std::function<void()> done = {});

    // Runs the action on the node, then calls `end`. If a full-screen page opens meanwhile, the node's screen
    // is hidden and the action stops early: `end` is called in the next frame, if the node still exists. A
    // battle that covers the screen only pauses the action. `end` is never called if the node itself is
    // removed, or if the action is stopped or replaced by another one with the same tag.
    void runToItsEnd(Node& node, const ActionPtr& action, std::function<void()> end, int tag = 0);
    // For an animation that is not an action: calls `end` in the next frame if a full-screen page hides the
    // node's screen and so stops the animation early. `isRunning` tells whether the animation still plays.
    // Call this function before you start the animation.
    void callWhenDetached(Node& node, std::function<bool()> isRunning, std::function<void()> end);

    void ShowEnterAnimation(Node& panel, showMoveType direction, std::function<void()> done = {});
    // Slides the panel away by its own size, then puts it back in its place. So hide the panel in `done`, or
    // it will be visible again.
    void ShowOutAnimation(Node& panel, showMoveType direction, std::function<void()> done = {});
    void ShowOutAndEnterAnimation(Node& panel, showMoveType direction, std::function<void()> done = {});
};
extern AnimationManagerState AnimationManager;
