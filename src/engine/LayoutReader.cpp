// Reads the JSON files of layouts and figures (animated characters), and finds mistakes in the theme file.
#include "core/Files.h"
#include "engine/JsonReader.h"
#include "engine/LayoutPlan.h"
#include "engine/Theme.h"
#include "engine/TimelineReader.h"
#include "engine/Widgets.h"
#include <cmath>
#include <map>

namespace {
// How many nodes a layout may include from other files: nested includes could multiply them without limit. An
// include that exceeds this number is reported and left out.
constexpr std::size_t MostNodes = 10'000;

// Returns by how much a label's or button's text is too large, such as "12 too wide", or "" if it fits. The
// limit is the node's size or, for a label without one, the line length that its text style is meant for.
std::string excessOf(Node& node, const std::string& style) {
    // A button is checked for its width only. A label with a width of its own can only be too
    // high, since just one without is compared with the line length of its style.
    double excessWidth = 0, excessHeight = 0;
    if (auto* button = dynamic_cast<Button*>(&node)) {
        excessWidth = button->title().size().width - button->size().width;
    } else if (const auto* label = dynamic_cast<const Label*>(&node)) {
        const Size area = label->area(), size = measureText(label->text(), label->style(), area.width);
        const double line = Theme_Has("text", style) ? Theme_LineWidth(style) : 0;
        if (area.height > 0) excessHeight = size.height - area.height;
        if (area.width <= 0 && line > 0) excessWidth = size.width - line;
    }
    // Takes the larger excess and rounds it up: 12.3 too wide and 4 too high give "13 too wide",
    // and an excess of 0.2 counts as 1.
    const double excessLength = std::ceil(std::max(excessWidth, excessHeight));
    if (excessLength <= 0) return "";
    return std::to_string(static_cast<int>(excessLength)) +
           (excessWidth > excessHeight ? " too wide" : " too high");
}

// Turns the JSON of nodes into NodePlans, each node before its children. One NodeReader serves a
// whole tree, because the count and the names of included nodes add up over all its includes. It
// holds the list of types by reference, and isInclude() depends on the address of that list.
class NodeReader {
  public:
    NodeReader(JsonReader& from, const std::vector<NodeType>& all) : reader(from), types(all) {}

    NodePlan readNode(const JsonAt& at) {
        NodePlan plan;
        // The first type stands in until another is found. So even a node that is wrong or has an
        // unknown type gets a plan with a type, which readSettings() needs.
        plan.type = &types[0];
        if (!at.json.is_object()) {
            reader.addProblem(at, "a node is an object: { \"type\": ..., \"name\": ... }");
            return plan;
        }
        // Has to come before the settings: they are looked up in the plan's type, and those given
        // beside an include replace the ones of the included root. The included children also stay
        // in front of those listed here.
        if (isInclude(at))
            readInclude(plan, at);
        else if (at.has("type"))
            setType(plan, at);
        readSettings(plan, at);
        if (reader.checksFiles && !isInclude(at) && includedNames.contains(plan.name))
            reader.addProblem(at.at("name"), "a search for \"" + plan.name + "\" finds that of " +
                                                 includedNames.at(plan.name) + ", which stands before it");
        if (reader.checksFiles && at.has("text"))
            if (const std::string excess = excessOf(*plan.build(), at.text("style")); !excess.empty())
                reader.warn(at.at("text"), "the text is " + excess + " for its place: " + at.text("text"));
        if (!at.has("children")) return plan;
        const JsonAt list = at.at("children");
        if (!list.json.is_array()) reader.addProblem(list, "this should be a list of nodes: [ ... ]");
        for (std::size_t i = 0; list.json.is_array() && i < list.json.size(); ++i)
            plan.children.push_back(readNode(list.at(i)));
        return plan;
    }

    void readSettings(NodePlan& nodePlan, const JsonAt& at) {
        if (!at.json.is_object()) return reader.addProblem(at, "this should be an object: { ... }");
        // The style goes first, wherever it stands in the file, because set() replaces earlier
        // values: a node's own "color" thus wins over that of its style. If the type has a
        // property called "style", the loop reads it like any other.
        if (at.has("style") && !nodePlan.type->find("style")) applyStyle(nodePlan, at.at("style"));
        for (const auto& [key, value] : at.json.items()) {
            if (key == "type" || key == "children" || (key == "file" && isInclude(at)) ||
                (key == "like" && isInTheme))
                continue;
            const JsonAt member = at.at(key);
            const Property* property = nodePlan.type->find(key);
            if (!property && key == "style") continue;
            if (!property) {
                reader.reportUnknown(member, std::string("property of a ") + nodePlan.type->name, key,
                                     nodePlan.type->keys());
            } else if (auto read = reader.value(member, *property)) {
                if (key == "name") nodePlan.name = read->text;
                nodePlan.set({property, std::move(*read)});
            }
        }
    }

    // Reports the mistakes in a style that the theme defines for nodes of the type `type`.
    void checkStyle(const NodeType& type, const JsonAt& at) {
        // The plan only serves to run the checks of readSettings() and is thrown away; what counts
        // is what the reader collects. isInTheme is true just for that call, so that "like" is
        // passed over there and compared with the styles of the same type afterwards.
        NodePlan plan;
        plan.type = &type;
        isInTheme = true;
        readSettings(plan, at);
        isInTheme = false;
        const std::string like = at.text("like");
        if (at.has("like") && !Theme_Has(type.name, like))
            reader.reportUnknown(at.at("like"), std::string("style of a ") + type.name, like,
                                 Theme_Styles(type.name));
    }

  private:
    // Compares addresses: includes exist only for a reader that was given the list of nodeTypes()
    // itself. With figurePartTypes(), a node of the type "include" goes to setType() instead.
    bool isInclude(const JsonAt& at) const { return &types == &nodeTypes() && at.text("type") == "include"; }

    void setType(NodePlan& plan, const JsonAt& at) {
        const std::string wanted = at.text("type");
        std::vector<std::string> allowed;
        for (const NodeType& it : types) {
            if (it.name == wanted) {
                plan.type = &it;
                return;
            }
            allowed.emplace_back(it.name);
        }
        allowed.emplace_back("include");
        reader.reportUnknown(at.at("type"), "type", wanted, allowed);
    }

    void readInclude(NodePlan& into, const JsonAt& at) {
        if (!at.has("file")) return reader.addProblem(at, "an include needs a \"file\"");
        const std::string file = at.text("file");
        // The root is copied below, so settings beside the include leave the shared LayoutData as
        // it was. A refused include still counts: after 6,000 nodes, one of 5,000 brings the sum
        // to 11,000, and a later one of 10 is refused too.
        const LayoutDataPtr included = layoutData(file);
        if (!included)
            reader.addProblem(at.at("file"),
                              "there is no layout \"" + file + "\", or it is broken or includes this one");
        else if (includedNodes += included->root.count(); includedNodes > MostNodes)
            reader.addProblem(at.at("file"),
                              "all that is included has more than " + std::to_string(MostNodes) + " nodes");
        else
            into = included->root;
        // emplace() keeps the first file for a name that occurs twice, which is the one that a
        // search meets first. The root's own name is left out, as the include can rename it.
        for (const NodePlan& child : into.children)
            for (const std::string& name : child.names()) includedNames.emplace(name, file);
    }

    void applyStyle(NodePlan& nodePlan, const JsonAt& at) {
        const std::string name = at.json.is_string() ? at.json.get<std::string>() : "";
        if (!Theme_Has(nodePlan.type->name, name))
            return reader.reportUnknown(at, std::string("style of a ") + nodePlan.type->name, name,
                                        Theme_Styles(nodePlan.type->name));
        for (const auto& [key, value] : Theme_Style(nodePlan.type->name, name).items())
            // Skips unknown properties and wrong values: checkTheme() reports them.
            if (const Property* property = nodePlan.type->find(key))
                if (auto read = readValue(value, property->kind, property->choices))
                    nodePlan.set({property, std::move(*read)});
    }

    JsonReader& reader;
    const std::vector<NodeType>& types;
    std::size_t includedNodes = 0;
    // Names of included nodes, each with the file it comes from.
    std::map<std::string, std::string> includedNames;
    bool isInTheme = false;
};
} // namespace

LayoutDataPtr readLayout(JsonReader& reader) {
    if (!reader.content()) return nullptr;
    const JsonAt top{*reader.content()};
    reader.checkMembers(top, {"fps", "size", "root", "tracks", "events", "sequences"});
    if (!top.has("root")) {
        reader.addProblem(top, "a layout needs a \"root\": its outermost node");
        return nullptr;
    }
    auto data = std::make_shared<LayoutData>();
    data->file = reader.file();
    data->root = NodeReader(reader, nodeTypes()).readNode(top.at("root"));
    // The file's own "size" is a default for the root: it is read, and reported if wrong, but a
    // size from the root or its style wins. The type of a root has to know "size", since the
    // result of find() is dereferenced below.
    const Property* size = data->root.type->find("size");
    if (top.has("size"))
        if (auto value = reader.value(top.at("size"), *size); value && !data->root.has("size"))
            data->root.set({size, std::move(*value)});
    data->timeline = readTimeline(reader, top, data->root);
    return data;
}

// --- figures

static void readBase(JsonReader& reader, const JsonAt& at, FigurePlan& into) {
    // Counts the bases being read inside one another, so that figures based on each other in a
    // circle come to an end. Four levels are read; the fifth finds depth at 5 and is reported like
    // a missing figure.
    static int depth = 0;
    constexpr int maxDepth = 5;
    auto base =
        JsonReader::open(figureFile(at.json.is_string() ? at.json.get<std::string>() : ""), FigureAnimations);
    ++depth;
    auto plan = base && depth < maxDepth ? readFigure(*base) : std::nullopt;
    --depth;
    if (plan)
        into = std::move(*plan);
    else
        reader.addProblem(at, "there is no such figure, or it is broken");
}

static std::shared_ptr<Timeline> readAnimation(JsonReader& reader, const JsonAt& at, const NodePlan& root) {
    reader.checkMembers(at, {"length", "tracks", "events"});
    const auto made = readTimeline(reader, at, root);
    // The length replaces the end that readTimeline() found: an animation that ends at frame 20
    // goes on to 30 if that is its length. A length that is too short is reported, but still
    // taken.
    if (const auto length = at.has("length") ? readFrame(reader, at.at("length")) : std::nullopt) {
        if (*length < made->last)
            reader.addProblem(at.at("length"), "the animation goes on after its length");
        made->last = *length;
    }
    return made;
}

// Parses an animation when it is wanted, against the root of this plan, so one taken over from a
// base works on the nodes of the figure built on it. Text without readable content gives an empty
// Timeline, not null. The frame rate is that of the figure file and is therefore set last, over
// what readTimeline() left.
std::shared_ptr<const Timeline> FigurePlan::read(const Animation& animation) const {
    JsonReader reader(animation.file, animation.text);
    const auto made = reader.content() ? readAnimation(reader, JsonAt{*reader.content()}, root)
                                       : std::make_shared<Timeline>();
    made->fps = animation.fps;
    reader.log();
    return made;
}

std::optional<FigurePlan> readFigure(JsonReader& reader) {
    if (!reader.content()) return std::nullopt;
    const JsonAt top{*reader.content()};
    reader.checkMembers(top, {"fps", "root", FigureAnimations, "base", "set"});
    FigurePlan plan;
    NodeReader nodes(reader, figurePartTypes());
    // The order matters: a base fills the whole plan, a root then replaces its nodes but not its
    // animations, and "set" changes single nodes of the result.
    if (top.has("base")) readBase(reader, top.at("base"), plan);
    if (top.has("root")) plan.root = nodes.readNode(top.at("root"));
    if (!plan.root.type) {
        reader.addProblem(top, "a figure needs a \"root\" or a \"base\"");
        return std::nullopt;
    }
    auto forEachMember = [&](const char* member, auto read) {
        if (!top.has(member)) return;
        const JsonAt all = top.at(member);
        if (!all.json.is_object())
            return reader.addProblem(all, "this should be an object: { \"name\": ... }");
        for (const auto& entry : all.json.items()) read(entry.key(), all.at(entry.key()));
    };
    forEachMember("set", [&](const std::string& name, const JsonAt& at) {
        if (NodePlan* part = plan.root.target(name))
            nodes.readSettings(*part, at);
        else
            reader.reportUnknown(at, "node", name, plan.root.names());
    });
    const double fps = readFps(reader, top);
    // An entry replaces the base's animation of the same name. A string is stored unparsed for
    // FigurePlan::read(); an object is read at once for its mistakes, and its timeline is dropped.
    forEachMember(FigureAnimations, [&](const std::string& name, const JsonAt& at) {
        if (at.json.is_string())
            plan.animations[name] = {reader.file() + ", " + name, at.json.get<std::string>(), fps};
        else
            readAnimation(reader, at, plan.root);
    });
    return plan;
}

// --- the theme

// Reports the mistakes in the theme file, which defines styles for each type of node. A style sets properties
// of such nodes; its member "like" can name another style, whose properties it takes over.
void checkTheme(JsonReader& reader) {
    if (!reader.content()) return;
    // Static, because textStyle keeps pointers to these entries. The color has to stay first: the
    // section "colors" is checked with it by index.
    static const Property textProperties[] = {
        {"color", ValueKind::Color, nullptr},     {"size", ValueKind::Number, nullptr},
        {"font", ValueKind::Font, nullptr},       {"lineHeight", ValueKind::Number, nullptr},
        {"outline", ValueKind::Outline, nullptr}, {"shadow", ValueKind::Shadow, nullptr},
        {"bold", ValueKind::Flag, nullptr},       {"fits", ValueKind::Number, nullptr},
        {"sheen", ValueKind::Number, nullptr},
    };
    static const NodeType textStyle = [] {
        NodeType type{"text", nullptr, {}};
        for (const Property& part : textProperties) type.properties.push_back(&part);
        return type;
    }();
    const JsonAt top{*reader.content()};
    std::vector<std::string> allowed{"colors"};
    for (const NodeType& type : nodeTypes()) allowed.emplace_back(type.name);
    reader.checkMembers(top, allowed);
    for (const auto& section : top.json.items()) {
        const JsonAt styles = top.at(section.key());
        if (!styles.json.is_object()) {
            reader.addProblem(styles, "this should be an object: { \"name\": ... }");
            continue;
        }
        NodeReader nodes(reader, nodeTypes());
        for (const auto& entry : styles.json.items()) {
            const JsonAt style = styles.at(entry.key());
            if (section.key() == "colors")
                reader.value(style, textProperties[0]);
            else if (section.key() == "text")
                nodes.checkStyle(textStyle, style);
            else if (const NodeType* type = findNodeType(section.key()))
                nodes.checkStyle(*type, style);
        }
    }
}
