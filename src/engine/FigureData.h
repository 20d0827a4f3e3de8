// The data that all figures (animated characters) with the same name share: parts, pictures and animations. A
// pose is one list of numbers, so that animating a figure is fast.
#pragma once
#include "engine/Picture.h"
#include "engine/Timeline.h"
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

// The properties of a figure's part that can be animated. A pose has one number for each of them.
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
    FigureChannel_Z, // drawing order among all parts
    FigureChannel_Visible,
    FigureChannel_Picture, // an index into FigureData::pictures
    FigureChannel_Count
};
// The look of a figure at one moment: FigureChannel_Count numbers for each part, in the order of the parts.
using FigurePose = std::vector<float>;

struct FigurePart {
    int parent;     // index of the parent, which is earlier in the list; -1: the figure itself
    Size size = {}; // {}: the size of the picture
    bool isAdditive = false;
    std::string name = {};
};

struct FigureTrack {
    struct Key {
        float frame;
        float values[3];
        Ease ease;
        bool hold;
    };
    // A pose is a list of numbers: the track changes `count` of them, from the index `first` on.
    std::size_t first;
    int count;
    bool smooth; // false: values jump at each keyframe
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
    std::vector<PicturePtr> pictures; // the first is null, for parts without a picture
    FigurePose setup;
    bool needsSorting = false; // the z of some part isn't always 0, so the parts must be sorted
    const FigureAnimation* animation(std::string_view animationName) const; // null if there is none

    // All animations by name. Each is empty until it is first needed; then `read` parses it, and adds its
    // pictures to `pictures` if they are new.
    mutable std::map<std::string, std::optional<FigureAnimation>, std::less<>> animations;
    std::function<FigureAnimation(const std::string& animationName)> read;
};
using FigureDataPtr = std::shared_ptr<const FigureData>;
// Returns the shared data of a figure, and loads it if necessary. Returns null, and logs an error, if there
// is no such figure. A name without a folder, "hero_01", means "Skeleton/hero_01/hero_01".
FigureDataPtr figureData(std::string_view name);
