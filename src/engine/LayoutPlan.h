// Plans: the checked content of layout and figure files, from which node trees are built.
#pragma once
#include "engine/Timeline.h"
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class JsonReader;

// What a file says about a node and its children: their types, names and properties. build() makes the nodes.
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
    void set(Setting setting); // replaces an earlier setting of the same property
    bool has(std::string_view property) const;
    NodePlan* target(std::string_view path); // finds a node by its name or path: "a/b" is b below a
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
// Returns the content of a layout file, which is read only once. Returns null, and logs an error, if the file
// is missing or broken. An extension in `name` is ignored.
LayoutDataPtr layoutData(std::string_view name);

// The content of a figure's file, which consists almost entirely of animations. Few of them play at the same
// time, so each is kept as text until it first plays; then read() parses it.
struct FigurePlan {
    struct Animation {
        std::string file, text;
        double fps;
    };
    NodePlan root;
    std::map<std::string, Animation> animations;
    std::shared_ptr<const Timeline> read(const Animation& animation) const;
};
constexpr const char* FigureAnimations = "animations"; // this member of a figure's file is parsed later
std::string figureFile(std::string_view name);         // a name without a folder means Skeleton/name/name
std::string vectorFile(std::string_view name);         // "" if there is no such vector animation
const std::vector<NodeType>& figurePartTypes();

// These functions convert a file that `reader` has opened. They report its mistakes to `reader` and leave out
// the faulty parts. Without a root node, readLayout() returns null and readFigure() nothing.
LayoutDataPtr readLayout(JsonReader& reader);
// The plan gets only the animations that the reader has left unparsed (JsonReader::open). If the reader has
// parsed them, as for the data check, readFigure() only looks for mistakes in them.
std::optional<FigurePlan> readFigure(JsonReader& reader);
void checkTheme(JsonReader& reader);
