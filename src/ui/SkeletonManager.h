// Makes the moving figures of heroes and monsters, and keeps the data of ten of them loaded while they come
// and go.
#pragma once
#include "engine/Figure.h"
#include "engine/FigureData.h"
#include <map>
#include <optional>

struct SkeletonOptions {
    std::string name; // BoneRes of the hero's row
    NodePtr src;      // parent
    Vec2 pos = {0, 0};
    double scale = 1;
    int zOrder = 0;
    std::string animation = "idle";
    bool loop = true, showAnimation = true; // false: it stands still until it is told to move
    bool isClean = false;                   // goes when an animation completes
    std::function<void(const FigureEvent&)> completeFunc = {}, eventFunc = {};
};

struct SkeletonManagerState {
    std::map<std::string, FigureDataPtr> CacheList; // by name
    unsigned loops = 0;                             // begun so far
};
extern SkeletonManagerState SkeletonManager;
// The figures of the line-up, which stay; nothing while nobody plays. The start hands it in.
inline std::optional<std::vector<std::string>> (*SkeletonManager_Needed)() = nullptr;

FigurePtr SkeletonManager_New(const SkeletonOptions& options); // never null: a missing one shows nothing
// How that figure looks whom the mist has taken: a "foe" in a fight, a "boss" on the raid's pages, which show him large.
std::string SkeletonManager_Taken(const std::string& name, const std::string& as = "foe");
void SkeletonManager_PreLoading(const std::string& name);
// From the setup pose on.
void SkeletonManager_SetAnimation(Figure& figure, std::string_view animation, bool loop = false);
// All that it covers, in its parent's space, while it does again and again what it does now.
Rect SkeletonManager_Reach(Figure& figure, std::string_view animation = "idle");
