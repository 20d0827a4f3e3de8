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
    // Never returns null: a missing effect shows nothing and completes in the next frame.
    NodePtr playCSBAnimation(const EffectOptions& options);
    // Preloaded pictures of effects, by file, so that the first hit of a battle doesn't wait for them.
    std::map<std::string, std::vector<PicturePtr>> loadTexture;
    void loadNodeTexture(const std::string& name);
    void ClearAllNodeTexture();

    // Scale a box up to its full size, or down before it is hidden. While a box is closing, another
    // closeWindowAnimation() does nothing and never calls `done`. Both work in an engine pause, too.
    void openWindowAnimation(Node& window, std::function<void()> done = {});
    void closeWindowAnimation(Node& window, std::function<void()> done = {});

    // Runs the action, then calls `end`, even if a full-screen page opens meanwhile: the page detaches the
    // screen below and drops its actions, so `end` is called in the next frame, if the node still lives.
    // While a battle covers the screen, the action only pauses. If the node itself is removed or the action
    // is replaced, `end` is never called.
    void runToItsEnd(Node& node, const ActionPtr& action, std::function<void()> end, int tag = 0);
    // For an animation that is not an action: calls `end` in the next frame if a full-screen page detaches
    // the node while the animation is still running, which `plays` tells. Call this before the animation
    // starts.
    void callWhenDetached(Node& node, std::function<bool()> plays, std::function<void()> end);

    void ShowEnterAnimation(Node& panel, showMoveType direction, std::function<void()> done = {});
    // Slides the panel out, then puts it back in its place: hide it in `done`.
    void ShowOutAnimation(Node& panel, showMoveType direction, std::function<void()> done = {});
    void ShowOutAndEnterAnimation(Node& panel, showMoveType direction, std::function<void()> done = {});
};
extern AnimationManagerState AnimationManager;
