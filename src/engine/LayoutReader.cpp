#include "engine/LayoutReader.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/Theme.h"
#include <map>
#include <numeric>

namespace {
constexpr int LastFrame = 100'000;
constexpr std::size_t MostNodes = 10'000; // includes could multiply without an end

std::size_t changesBetween(std::string_view a, std::string_view b) {
    std::vector<std::size_t> row(b.size() + 1);
    std::iota(row.begin(), row.end(), std::size_t{0});
    for (std::size_t i = 0; i < a.size(); ++i) {
        std::size_t corner = std::exchange(row[0], i + 1);
        for (std::size_t j = 0; j < b.size(); ++j) {
            const std::size_t changed = corner + (a[i] != b[j]);
            corner = row[j + 1];
            row[j + 1] = std::min({changed, row[j] + 1, corner + 1});
        }
    }
    return row.back();
}

const std::string& nearest(std::string_view word, const std::vector<std::string>& right) {
    return *std::min_element(right.begin(), right.end(), [&](const std::string& a, const std::string& b) {
        return changesBetween(word, a) < changesBetween(word, b);
    });
}

std::string textOf(const JsonAt& at, const char* member) {
    return at.has(member) && at.json.at(member).is_string() ? at.json.at(member).get<std::string>() : "";
}

std::vector<std::string> names(const NodePlan& tree) {
    std::vector<std::string> all;
    if (!tree.name.empty()) all.push_back(tree.name);
    for (const NodePlan& child : tree.children)
        for (std::string& name : names(child)) all.push_back(std::move(name));
    return all;
}

struct LayoutsState {
    std::vector<std::string> searchPaths; // what they were read from
    std::map<std::string, LayoutDataPtr> known;
    std::vector<std::string> reading; // each includes the next
};
LayoutsState Layouts;
} // namespace

// --- plans

NodePtr NodePlan::build() const {
    const NodePtr node = type->make();
    for (const Setting& setting : settings) setting.property->set(*node, setting.value);
    for (const NodePlan& child : children) node->add(child.build());
    return node;
}

const NodePlan* NodePlan::find(std::string_view wanted) const {
    for (const NodePlan& child : children) {
        if (child.name == wanted) return &child;
        if (const NodePlan* found = child.find(wanted)) return found;
    }
    return nullptr;
}

const NodePlan* NodePlan::target(std::string_view path) const {
    const NodePlan* at = this;
    for (bool first = true; at; first = false) {
        const std::size_t end = path.find('/');
        const std::string_view part = path.substr(0, end);
        if (!first || at->name != part) at = at->find(part);
        if (end == std::string_view::npos) return at;
        path.remove_prefix(end + 1);
    }
    return nullptr;
}

std::size_t NodePlan::count() const {
    std::size_t all = 1;
    for (const NodePlan& child : children) all += child.count();
    return all;
}

void NodePlan::set(Setting setting) {
    auto rank = [this](const Setting& it) {
        return std::find(type->properties.begin(), type->properties.end(), it.property);
    };
    const auto place =
        std::lower_bound(settings.begin(), settings.end(), setting,
                         [&](const Setting& a, const Setting& b) { return rank(a) < rank(b); });
    if (place != settings.end() && place->property == setting.property)
        *place = std::move(setting);
    else
        settings.insert(place, std::move(setting));
}

// --- the reader

LayoutReader::LayoutReader(std::string_view name, const std::vector<NodeType>& known) : types(known) {
    const std::string file = Files_PlainName(name) + ".json";
    const FileContent read = Files_Read(file);
    if (read.result == ReadResult::NoFile) return;
    path = file;
    text = read.bytes;
    std::string error;
    content = parseJson(text, &error);
    if (content) return;
    // "parse error at line 3, column 5: ..."
    LayoutProblem syntax{1, 1, error};
    const std::size_t at = error.find("line ");
    if (at != std::string::npos &&
        std::sscanf(error.c_str() + at, "line %d, column %d", &syntax.line, &syntax.column) == 2)
        syntax.text = error.substr(std::min(error.find(": ", at) + 2, error.size()));
    wrong.push_back(syntax);
}

const NodeType* LayoutReader::type(std::string_view name) const {
    for (const NodeType& it : types)
        if (it.name == name) return &it;
    return nullptr;
}

void LayoutReader::problem(const JsonAt& at, const std::string& what) {
    std::vector<std::string> way;
    for (const JsonAt* step = &at; step->up; step = step->up) way.insert(way.begin(), step->key);
    const TextPlace place = placeInJson(text, way);
    wrong.push_back({place.line, place.column, what});
}

void LayoutReader::unknown(const JsonAt& at, const std::string& what, const std::string& word,
                           const std::vector<std::string>& right) {
    problem(at, "there is no " + what + " \"" + word + "\"" +
                    (right.empty() ? "" : "; the nearest is \"" + nearest(word, right) + "\""));
}

void LayoutReader::log() const {
    for (const LayoutProblem& it : wrong)
        Log_Once(LogLevel_Error,
                 path + ":" + std::to_string(it.line) + ":" + std::to_string(it.column) + ": " + it.text);
}

void LayoutReader::members(const JsonAt& at, const std::vector<std::string>& right) {
    if (!at.json.is_object()) return problem(at, "this should be an object: { ... }");
    for (const auto& [key, value] : at.json.items())
        if (std::find(right.begin(), right.end(), key) == right.end())
            unknown(at.at(key), "property", key, right);
}

LayoutDataPtr LayoutReader::layout() {
    if (!content) return nullptr;
    const JsonAt top{*content};
    members(top, {"fps", "size", "root", "tracks", "events", "sequences"});
    if (!top.has("root")) {
        problem(top, "a layout needs a \"root\": its outermost node");
        return nullptr;
    }
    auto data = std::make_shared<LayoutData>();
    data->file = path;
    data->root = node(top.at("root"));
    const Property* size = data->root.type->find("size");
    const bool sized = std::any_of(data->root.settings.begin(), data->root.settings.end(),
                                   [&](const auto& setting) { return setting.property == size; });
    if (top.has("size")) {
        const auto value = readValue(top.json["size"], ValueKind::Pair);
        if (!value) problem(top.at("size"), "this should be " + describe(ValueKind::Pair));
        if (value && !sized) data->root.set({size, *value});
    }
    data->timeline = timeline(top, data->root);
    return data;
}

NodePlan LayoutReader::node(const JsonAt& at) {
    NodePlan plan;
    plan.type = type("node");
    if (!at.json.is_object()) {
        problem(at, "a node is an object: { \"type\": ..., \"name\": ... }");
        return plan;
    }
    const std::string named = textOf(at, "type");
    if (named == "include") {
        include(plan, at);
    } else if (const NodeType* known = type(named.empty() ? "node" : named)) {
        plan.type = known;
    } else {
        std::vector<std::string> right{"include"};
        for (const NodeType& it : types) right.emplace_back(it.name);
        unknown(at.at("type"), "type", named, right);
    }
    settings(plan, at);
    if (at.has("children")) {
        const JsonAt list = at.at("children");
        if (!list.json.is_array()) problem(list, "this should be a list of nodes: [ ... ]");
        for (std::size_t i = 0; list.json.is_array() && i < list.json.size(); ++i)
            plan.children.push_back(node(list.at(i)));
    }
    return plan;
}

void LayoutReader::include(NodePlan& into, const JsonAt& at) {
    const std::string file = textOf(at, "file");
    if (file.empty()) return problem(at, "an include needs a \"file\"");
    const auto& reading = Layouts.reading;
    if (std::find(reading.begin(), reading.end(), Files_PlainName(file)) != reading.end())
        return problem(at.at("file"), file + " includes itself");
    const LayoutDataPtr other = layoutData(file);
    if (!other) return problem(at.at("file"), "there is no layout " + file + ", or it is broken");
    if (other->root.count() * 2 > MostNodes) return problem(at.at("file"), file + " is too large");
    into = other->root;
}

void LayoutReader::settings(NodePlan& of, const JsonAt& at) {
    if (at.has("style") && !of.type->find("style")) style(of, at.at("style"));
    for (const auto& [key, value] : at.json.items()) {
        const bool included = key == "file" && textOf(at, "type") == "include";
        if (key == "type" || key == "children" || included) continue;
        const Property* property = of.type->find(key);
        if (!property) {
            if (key == "style") continue;
            std::vector<std::string> right{"type", "style", "children"};
            for (const Property* it : of.type->properties) right.emplace_back(it->name);
            unknown(at.at(key), std::string("property of a ") + of.type->name, key, right);
        } else if (auto read = readValue(value, property->kind, property->choices)) {
            if (key == "name") of.name = read->text;
            of.set({property, std::move(*read)});
        } else {
            problem(at.at(key), "\"" + key + "\" should be " + describe(property->kind, property->choices));
        }
    }
}

void LayoutReader::style(NodePlan& of, const JsonAt& at) {
    const std::string name = at.json.is_string() ? at.json.get<std::string>() : "";
    if (!Theme_Has(of.type->name, name))
        return unknown(at, std::string("style of a ") + of.type->name, name, Theme_Styles(of.type->name));
    for (const auto& [key, value] : Theme_Style(of.type->name, name).items())
        if (const Property* property = of.type->find(key)) // the theme's own check names what is wrong there
            if (auto read = readValue(value, property->kind, property->choices))
                of.set({property, std::move(*read)});
}

// --- keyed frames

std::optional<int> LayoutReader::frame(const JsonAt& at) {
    const auto number = readValue(at.json, ValueKind::Whole);
    if (number && number->x >= 0 && number->x <= LastFrame) return static_cast<int>(number->x);
    problem(at, "a frame is a whole number from 0 to " + std::to_string(LastFrame));
    return std::nullopt;
}

std::shared_ptr<Timeline> LayoutReader::timeline(const JsonAt& at, const NodePlan& root) {
    auto made = std::make_shared<Timeline>();
    auto each = [&](const char* member, auto read) {
        if (!at.has(member)) return;
        const JsonAt list = at.at(member);
        if (!list.json.is_array()) return problem(list, "this should be a list: [ ... ]");
        for (std::size_t i = 0; i < list.json.size(); ++i) read(list.at(i));
    };
    if (at.has("fps")) {
        const auto fps = readValue(at.json["fps"], ValueKind::Number);
        if (fps && fps->x >= 1 && fps->x <= 120)
            made->fps = fps->x;
        else
            problem(at.at("fps"), "\"fps\" should be a number from 1 to 120");
    }
    each("tracks", [&](const JsonAt& it) { track(*made, it, root); });
    each("events", [&](const JsonAt& it) {
        if (!it.json.is_array() || it.json.size() != 2 || !it.json[1].is_string())
            return problem(it, "an event is [frame, \"name\"]");
        if (const auto when = frame(it.at(0))) made->events.push_back({*when, it.json[1]});
    });
    each("sequences", [&](const JsonAt& it) {
        if (!it.json.is_array() || it.json.size() != 3 || !it.json[0].is_string())
            return problem(it, "a sequence is [\"name\", first frame, last frame]");
        const auto first = frame(it.at(1)), last = frame(it.at(2));
        if (first && last && *last < *first) return problem(it, "a sequence ends before it begins");
        if (first && last) made->sequences.push_back({it.json[0], *first, *last});
    });
    std::stable_sort(made->events.begin(), made->events.end(),
                     [](const TimelineEvent& a, const TimelineEvent& b) { return a.frame < b.frame; });
    for (const Track& track : made->tracks)
        made->last = std::max(made->last, static_cast<int>(track.frames.back().frame));
    for (const TimelineEvent& event : made->events) made->last = std::max(made->last, event.frame);
    for (const Sequence& sequence : made->sequences) made->last = std::max(made->last, sequence.last);
    return made;
}

std::optional<KeyFrame> LayoutReader::keyFrame(const JsonAt& at, const Property& property) {
    static const std::vector<std::string> easings{"linear",    "backIn", "backOut", "elasticOut", "cubicOut",
                                                  "sineInOut", "quadIn", "quadOut", "hold"};
    if (!at.json.is_array() || at.json.size() < 2 || at.json.size() > 3) {
        problem(at, "a keyed frame is [frame, value] or [frame, value, \"easing\"]");
        return std::nullopt;
    }
    const auto when = frame(at.at(0));
    auto value = readValue(at.json[1], property.kind, property.choices);
    if (!value)
        problem(at.at(1),
                std::string(property.name) + " should be " + describe(property.kind, property.choices));
    if (!when || !value) return std::nullopt;
    KeyFrame key{static_cast<double>(*when), std::move(*value)};
    if (at.json.size() < 3) return key;
    const std::string easing = at.json[2].is_string() ? at.json[2].get<std::string>() : "";
    const auto found = std::find(easings.begin(), easings.end(), easing);
    if (found == easings.end()) unknown(at.at(2), "easing", easing, easings);
    key.hold = easing == "hold";
    if (!key.hold && found != easings.end()) key.ease = static_cast<Ease>(found - easings.begin());
    return key;
}

void LayoutReader::track(Timeline& into, const JsonAt& at, const NodePlan& root) {
    members(at, {"node", "key", "frames"});
    const std::string name = textOf(at, "node"), key = textOf(at, "key");
    if (!at.has("node") || !at.has("key") || !at.has("frames") || !at.json["frames"].is_array() ||
        at.json["frames"].empty())
        return problem(at, R"(a track is { "node": ..., "key": ..., "frames": [[frame, value], ...] })");
    const NodePlan* target = root.target(name);
    if (!target) {
        return unknown(at.at("node"), "node", name, names(root));
    }
    const Property* property = target->type->find(key);
    if (!property) {
        std::vector<std::string> right;
        for (const Property* it : target->type->properties) right.emplace_back(it->name);
        return unknown(at.at("key"), std::string("key of a ") + target->type->name, key, right);
    }
    Track track{0, property, {}};
    const JsonAt frames = at.at("frames");
    for (std::size_t i = 0; i < frames.json.size(); ++i) {
        auto next = keyFrame(frames.at(i), *property);
        if (!next) return;
        if (!track.frames.empty() && next->frame <= track.frames.back().frame)
            return problem(frames.at(i), "keyed frames stand in ascending order");
        track.frames.push_back(std::move(*next));
    }
    const auto known = std::find(into.targets.begin(), into.targets.end(), name);
    track.target = static_cast<std::size_t>(known - into.targets.begin());
    if (known == into.targets.end()) into.targets.push_back(name);
    into.tracks.push_back(std::move(track));
}

// --- figures

std::string figureFile(std::string_view name) {
    const std::string plain = Files_PlainName(name);
    return plain.find('/') != std::string::npos ? plain : "Skeleton/" + plain + "/" + plain;
}

std::optional<FigurePlan> LayoutReader::figure() {
    if (!content) return std::nullopt;
    const JsonAt top{*content};
    members(top, {"fps", "size", "root", "animations", "base", "set"});
    FigurePlan plan;
    if (top.has("base")) {
        static int depth = 0;
        constexpr int deepest = 5;
        LayoutReader base(figureFile(textOf(top, "base")), types);
        ++depth;
        auto from = depth < deepest ? base.figure() : std::nullopt;
        --depth;
        if (!from) problem(top.at("base"), "there is no such figure, or it is broken");
        if (from) plan = std::move(*from);
    }
    if (top.has("root")) plan.root = node(top.at("root"));
    if (!plan.root.type) {
        problem(top, "a figure needs a \"root\" or a \"base\"");
        return std::nullopt;
    }
    if (top.has("set") && top.json["set"].is_object())
        for (const auto& [name, properties] : top.json["set"].items()) {
            const JsonAt all = top.at("set"), at = all.at(name);
            if (const NodePlan* part = plan.root.target(name))
                settings(const_cast<NodePlan&>(*part), at);
            else
                unknown(at, "node", name, names(plan.root));
        }
    const double fps = timeline(top, plan.root)->fps;
    if (top.has("animations") && top.json["animations"].is_object())
        for (const auto& [name, animation] : top.json["animations"].items()) {
            const JsonAt all = top.at("animations"), at = all.at(name);
            members(at, {"length", "tracks", "events"});
            const auto made = timeline(at, plan.root);
            made->fps = fps;
            if (const auto length = at.has("length") ? frame(at.at("length")) : std::nullopt) {
                if (*length < made->last) problem(at.at("length"), "the animation has frames behind its end");
                made->last = *length;
            }
            plan.animations[name] = made;
        }
    return plan;
}

// --- files that are known

LayoutDataPtr layoutData(std::string_view name) {
    if (Layouts.searchPaths != Files.searchPaths) Layouts = {Files.searchPaths, {}, {}};
    const std::string plain = Files_PlainName(name);
    if (const auto known = Layouts.known.find(plain); known != Layouts.known.end()) return known->second;
    LayoutReader reader(plain);
    if (reader.missing()) Log_Once(LogLevel_Error, "there is no layout " + plain);
    Layouts.reading.push_back(plain);
    const LayoutDataPtr data = reader.layout();
    Layouts.reading.pop_back();
    reader.log();
    if (data) Layouts.known[plain] = data;
    return data;
}
