// Creates the animated figures of heroes and monsters, and keeps the data of up to ten figures in a cache.
#pragma once
#include "engine/Figure.h"
#include "engine/FigureData.h"
#include <map>
#include <optional>

struct SkeletonOptions {
    std::string name; // the figure, such as "hero_23": column BoneRes of cfg_hero
    NodePtr src;      // parent
    Vec2 pos = {0, 0};
    double scale = 1;
    int zOrder = 0;
    std::string animation = "idle";
    bool loop = true, showAnimation = true; // showAnimation: false lets the figure stand still at first
    bool isClean = false;                   // removes the figure when an animation completes
    std::function<void(const FigureEvent&)> completeFunc = {}, eventFunc = {};
};

struct SkeletonManagerState {
    std::map<std::string, FigureDataPtr> CacheList; // by name
    unsigned loops = 0;                             // number of looping animations started so far
};
extern SkeletonManagerState SkeletonManager;
// Returns the names of the figures that stay in the cache: those of the heroes in the player's line-up. No
// value before the login. The client sets this function at startup.
inline std::optional<std::vector<std::string>> (*SkeletonManager_Needed)() = nullptr;

// Creates a figure. Never returns null: if the figure's file is missing, the returned one is invisible.
FigurePtr SkeletonManager_New(const SkeletonOptions& options);
// Returns the name of a hero's other figure, which shows him possessed, as an enemy: "foe_23" for "hero_23".
// `as` is the new first part of the name: "foe" for the usual figure, "boss" for the one with finer lines,
// which the screens of the raid boss show large.
std::string SkeletonManager_PossessedName(const std::string& name, const std::string& as = "foe");
void SkeletonManager_PreLoading(const std::string& name); // loads the figure's data into the cache
// Resets the figure to its setup pose, then starts the animation.
void SkeletonManager_SetAnimation(Figure& figure, std::string_view animation, bool loop = false);
// Returns the area in the parent's space that the figure covers during one loop of `animation`. The figure
// must already be playing this animation.
Rect SkeletonManager_LoopArea(Figure& figure, std::string_view animation = "idle");
