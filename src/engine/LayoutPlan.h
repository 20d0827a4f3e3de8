// Plans: the checked content of layout and figure files, from which node trees are built.
#pragma once
#include "engine/Timeline.h"
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class JsonReader;

// The plan of a node and its whole subtree.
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
    void set(Setting setting);                 // replaces an earlier setting of the same property
    bool has(std::string_view property) const; // is the property set?
    NodePlan* target(std::string_view path);   // finds a node's plan by name or by a path, "a/b"
    const NodePlan* target(std::string_view path) const { return const_cast<NodePlan*>(this)->target(path); }
    std::size_t count() const;
    std::vector<std::string> names() const;
};

// The content of a layout, an effect or a vector animation.
struct LayoutData {
    std::string file;
    NodePlan root;
    std::shared_ptr<const Timeline> timeline;
};
using LayoutDataPtr = std::shared_ptr<const LayoutData>;
// Reads each file once. Returns null, and logs an error, if it is missing or broken. Ignores extensions.
LayoutDataPtr layoutData(std::string_view name);

// A figure's file consists almost entirely of animations, of which few play at the same time. So each is
// parsed only when it first plays.
struct FigurePlan {
    struct Animation {
        std::string file, text;
        double fps;
    };
    NodePlan root;
    std::map<std::string, Animation> animations;
    std::shared_ptr<const Timeline> read(const Animation& animation) const;
};
constexpr const char* FigureAnimations = "animations"; // the member of a figure's file to parse later
std::string figureFile(std::string_view name);         // a name without a folder means Skeleton/name/name
std::string vectorFile(std::string_view name);         // "" if there is no such vector animation
const std::vector<NodeType>& figurePartTypes();

// These functions report mistakes to the reader and leave out the faulty parts. They return null, or nothing,
// if there is no root node.
LayoutDataPtr readLayout(JsonReader& reader);
// The plan gets only the animations that the reader has left unparsed (JsonReader::open). If the reader has
// parsed them, as for the data check, readFigure() only looks for mistakes in them.
std::optional<FigurePlan> readFigure(JsonReader& reader);
void checkTheme(JsonReader& reader);
