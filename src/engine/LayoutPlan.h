// Plans: the checked content of layout files, and of the files of figures (animated characters). Node trees
// and figures are built from them.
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

// The content of a layout file. Visual effects and vector animations are layouts, too.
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
constexpr const char* FigureAnimations = "animations"; // member of a figure's file that is parsed later
// Returns the path of a figure's file, without its extension: "Skeleton/hero_01/hero_01" for "hero_01". A
// name with a folder is such a path already.
std::string figureFile(std::string_view name);
// Returns the path of a vector animation's file, without its extension, or "" if there is none.
std::string vectorFile(std::string_view name);
const std::vector<NodeType>& figurePartTypes();

// These functions read the JSON file that `reader` has opened. They report mistakes to `reader`, and leave
// out the faulty parts. Without a root node, readLayout() returns null and readFigure() nothing.
LayoutDataPtr readLayout(JsonReader& reader);
// Reads a figure's file. If the reader has left the animations unparsed (`later` in JsonReader::open),
// returns them as text. If it has parsed them, as in `tools/check`, only reports their mistakes.
std::optional<FigurePlan> readFigure(JsonReader& reader);
void checkTheme(JsonReader& reader);
