// What all figures of one name share: their parts, pictures and animations, as plain numbers that are quick to
// move.
#pragma once
#include "engine/Picture.h"
#include "engine/Timeline.h"
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

// What can change of a part, each a number.
enum FigureChannel : int {
    FigureChannel_X,
    FigureChannel_Y,
    FigureChannel_ScaleX,
    FigureChannel_ScaleY,
    FigureChannel_Rotation,
    FigureChannel_AnchorX,
    FigureChannel_AnchorY,
    FigureChannel_Red,
    FigureChannel_Green,
    FigureChannel_Blue,
    FigureChannel_Opacity,
    FigureChannel_Z, // among all parts
    FigureChannel_Visible,
    FigureChannel_Picture, // an index
    FigureChannel_Count
};
using FigurePose = std::vector<float>; // part by part

struct FigurePart {
    int parent;         // comes before its children; -1: the figure itself
    Size size = {};     // {}: that of the picture
    bool light = false; // adds to what is behind it
    std::string name = {};
};

struct FigureTrack {
    struct Key {
        float frame;
        float values[3];
        Ease ease;
        bool hold;
    };
    std::size_t first; // of the channels in the pose
    int count;
    bool smooth;
    std::vector<Key> frames;
};

struct FigureAnimation {
    double fps = 30;
    int length = 0; // frames
    std::vector<FigureTrack> tracks;
    std::vector<TimelineEvent> events;
    void apply(FigurePose& pose, double frame) const;
};

struct FigureData {
    std::string name;
    std::vector<FigurePart> parts;
    std::vector<PicturePtr> pictures; // the first is none
    FigurePose setup;
    bool reorders = false;                                           // some part has a z
    const FigureAnimation* animation(std::string_view called) const; // null when there is none

    // Each is read when it is first asked for, and may bring pictures along.
    mutable std::map<std::string, std::optional<FigureAnimation>, std::less<>> animations;
    std::function<FigureAnimation(const std::string& called)> read;
};
using FigureDataPtr = std::shared_ptr<const FigureData>;
// Null when there is no such figure (logged). A name without a folder is Skeleton/name/name.
FigureDataPtr figureData(std::string_view name);
