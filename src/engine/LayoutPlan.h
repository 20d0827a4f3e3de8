// What the files of layouts and figures say, checked and ready to be built.
#pragma once
#include "engine/Timeline.h"
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class JsonReader;

// A node and all below it.
struct NodePlan {
    struct Setting {
        const Property* property;
        PropertyValue value;
    };
    const NodeType* type = nullptr;
    std::string name;
    std::vector<Setting> settings;
    std::vector<NodePlan> children;

    NodePtr build() const;
    void set(Setting setting);                 // in place of an earlier one of the same property
    bool has(std::string_view property) const; // is it set?
    NodePlan* target(std::string_view path);   // as findTarget finds it in the built tree
    const NodePlan* target(std::string_view path) const { return const_cast<NodePlan*>(this)->target(path); }
    std::size_t count() const;
    std::vector<std::string> names() const;
};

// Layouts, effects and vector animations.
struct LayoutData {
    std::string file;
    NodePlan root;
    std::shared_ptr<const Timeline> timeline;
};
using LayoutDataPtr = std::shared_ptr<const LayoutData>;
// The file is read once. Null when it is missing or broken (logged). The extension does not matter.
LayoutDataPtr layoutData(std::string_view name);

// Nearly all of a figure's file are its animations, and few of them are seen at once: each is read when it first plays.
struct FigurePlan {
    struct Animation {
        std::string file, text;
        double fps;
    };
    NodePlan root;
    std::map<std::string, Animation> animations;
    std::shared_ptr<const Timeline> read(const Animation& animation) const;
};
constexpr const char* FigureAnimations = "animations"; // the member that a reader leaves for later
std::string figureFile(std::string_view name);         // of a name without a folder: Skeleton/name/name
std::string vectorFile(std::string_view name);         // "" when there is none
const std::vector<NodeType>& figurePartTypes();

// What is wrong is reported to the reader and left out. Null, or nothing, when little is left.
LayoutDataPtr readLayout(JsonReader& reader);
// Animations that the reader has parsed are only checked.
std::optional<FigurePlan> readFigure(JsonReader& reader);
void checkTheme(JsonReader& reader);
