// Reads the JSON of layouts, effects, figures and vector animations. What is wrong is collected with its
// place and its remedy, and left out; the rest is used.
#pragma once
#include "core/Json.h"
#include "engine/Layout.h"
#include "engine/Timeline.h"
#include <map>
#include <optional>
#include <string>
#include <vector>

// A node and all below it, ready to be built.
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
    const NodePlan* find(std::string_view name) const; // depth first below it
    const NodePlan* target(std::string_view path) const;
    std::size_t count() const;
    void set(Setting setting); // in place of an earlier one of the same property
};

struct LayoutData {
    std::string file;
    NodePlan root;
    std::shared_ptr<const Timeline> timeline;
};
using LayoutDataPtr = std::shared_ptr<const LayoutData>;
// A figure file: what its base says, and what it changes.
struct FigurePlan {
    NodePlan root;
    std::map<std::string, std::shared_ptr<const Timeline>> animations;
};
std::string figureFile(std::string_view name); // of a name without a folder: Skeleton/name/name

// The file is read once. Null when it is missing or broken (logged). The extension does not matter.
LayoutDataPtr layoutData(std::string_view name);

// A value in a JSON text, with the way that leads to it.
struct JsonAt {
    const Json& json;
    const JsonAt* up = nullptr;
    std::string key = {}; // or index
    JsonAt at(const std::string& member) const { return {json.at(member), this, member}; }
    JsonAt at(std::size_t index) const { return {json.at(index), this, std::to_string(index)}; }
    bool has(const char* member) const { return json.is_object() && json.contains(member); }
};

class LayoutReader {
  public:
    // Reads the file. Its nodes are of these types.
    explicit LayoutReader(std::string_view name, const std::vector<NodeType>& types = nodeTypes());
    const Json* file() const { return content ? &*content : nullptr; }
    bool missing() const { return path.empty(); }

    LayoutDataPtr layout();
    std::optional<FigurePlan> figure();
    NodePlan node(const JsonAt& at);
    void settings(NodePlan& of, const JsonAt& at); // the properties of a node
    std::shared_ptr<Timeline> timeline(const JsonAt& at, const NodePlan& root);

    void problem(const JsonAt& at, const std::string& text);
    // The same, with the right word that comes closest.
    void unknown(const JsonAt& at, const std::string& what, const std::string& word,
                 const std::vector<std::string>& right);
    const std::vector<LayoutProblem>& problems() const { return wrong; }
    void log() const;

    bool strict = false; // also asks whether the pictures and files exist

  private:
    const NodeType* type(std::string_view name) const;
    void members(const JsonAt& at, const std::vector<std::string>& right);
    void style(NodePlan& of, const JsonAt& at);
    void include(NodePlan& into, const JsonAt& at);
    void track(Timeline& into, const JsonAt& at, const NodePlan& root);
    std::optional<KeyFrame> keyFrame(const JsonAt& at, const Property& property);
    std::optional<int> frame(const JsonAt& at);

    const std::vector<NodeType>& types;
    std::string path, text;
    std::optional<Json> content;
    std::vector<LayoutProblem> wrong;
};
