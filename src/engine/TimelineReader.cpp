#include "engine/TimelineReader.h"

static constexpr int LastFrame = 100'000;

std::optional<int> readFrame(JsonReader& reader, const JsonAt& at) {
    const auto number = readValue(at.json, ValueKind::Whole);
    if (number && number->x >= 0 && number->x <= LastFrame) return static_cast<int>(number->x);
    reader.addProblem(at, "a frame is a whole number from 0 to " + std::to_string(LastFrame));
    return std::nullopt;
}

double readFps(JsonReader& reader, const JsonAt& at) {
    constexpr double defaultFps = 30, maxFps = 120;
    if (!at.has("fps")) return defaultFps;
    const auto fps = readValue(at.json["fps"], ValueKind::Number);
    if (fps && fps->x >= 1 && fps->x <= maxFps) return fps->x;
    reader.addProblem(at.at("fps"), "\"fps\" should be a number from 1 to 120");
    return defaultFps;
}

static std::optional<KeyFrame> readKeyFrame(JsonReader& reader, const JsonAt& at, const Property& property) {
    static const std::vector<std::string> easings{"linear",    "backIn", "backOut", "elasticOut", "cubicOut",
                                                  "sineInOut", "quadIn", "quadOut", "hold"};
    if (!at.isList(2, 3)) {
        reader.addProblem(at, "a keyed frame is [frame, value] or [frame, value, \"easing\"]");
        return std::nullopt;
    }
    const auto frame = readFrame(reader, at.at(0));
    auto value = reader.value(at.at(1), property);
    if (!frame || !value) return std::nullopt;
    KeyFrame key{static_cast<double>(*frame), std::move(*value)};
    if (at.json.size() < 3) return key;
    const std::string easing = at.json[2].is_string() ? at.json[2].get<std::string>() : "";
    const auto found = std::find(easings.begin(), easings.end(), easing);
    if (found == easings.end()) reader.reportUnknown(at.at(2), "easing", easing, easings);
    key.hold = easing == "hold";
    if (!key.hold && found != easings.end()) key.ease = static_cast<Ease>(found - easings.begin());
    return key;
}

static void readTrack(JsonReader& reader, const JsonAt& at, const NodePlan& root, Timeline& into) {
    reader.checkMembers(at, {"node", "key", "frames"});
    const std::string name = at.text("node"), key = at.text("key");
    if (!at.has("node") || !at.has("key") || !at.has("frames") || !at.at("frames").isList(1, LastFrame))
        return reader.addProblem(
            at, R"(a track is { "node": ..., "key": ..., "frames": [[frame, value], ...] })");
    const NodePlan* target = root.target(name);
    if (!target) return reader.reportUnknown(at.at("node"), "node", name, root.names());
    const Property* property = target->type->find(key);
    if (!property)
        return reader.reportUnknown(at.at("key"), std::string("key of a ") + target->type->name, key,
                                    target->type->keys());
    Track track{0, property, {}};
    const JsonAt frames = at.at("frames");
    for (std::size_t i = 0; i < frames.json.size(); ++i) {
        auto next = readKeyFrame(reader, frames.at(i), *property);
        if (!next) continue;
        if (!track.frames.empty() && next->frame <= track.frames.back().frame)
            reader.addProblem(frames.at(i), "keyed frames stand in ascending order");
        else
            track.frames.push_back(std::move(*next));
    }
    if (track.frames.empty()) return;
    const auto known = std::find(into.targets.begin(), into.targets.end(), name);
    track.target = static_cast<std::size_t>(known - into.targets.begin());
    if (known == into.targets.end()) into.targets.push_back(name);
    into.last = std::max(into.last, static_cast<int>(track.frames.back().frame));
    into.tracks.push_back(std::move(track));
}

static void readEvent(JsonReader& reader, const JsonAt& at, Timeline& into) {
    if (!at.isList(2, 2) || !at.json[1].is_string())
        return reader.addProblem(at, "an event is [frame, \"name\"]");
    const auto frame = readFrame(reader, at.at(0));
    if (!frame) return;
    into.events.push_back({*frame, at.json[1]});
    into.last = std::max(into.last, *frame);
}

static void readSequence(JsonReader& reader, const JsonAt& at, Timeline& into) {
    if (!at.isList(3, 3) || !at.json[0].is_string())
        return reader.addProblem(at, "a sequence is [\"name\", first frame, last frame]");
    const auto first = readFrame(reader, at.at(1)), last = readFrame(reader, at.at(2));
    if (!first || !last) return;
    if (*last < *first) return reader.addProblem(at, "a sequence ends before it begins");
    into.sequences.push_back({at.json[0], *first, *last});
    into.last = std::max(into.last, *last);
}

std::shared_ptr<Timeline> readTimeline(JsonReader& reader, const JsonAt& at, const NodePlan& root) {
    auto timeline = std::make_shared<Timeline>();
    auto each = [&](const char* member, auto read) {
        if (!at.has(member)) return;
        const JsonAt list = at.at(member);
        if (!list.json.is_array()) return reader.addProblem(list, "this should be a list: [ ... ]");
        for (std::size_t i = 0; i < list.json.size(); ++i) read(list.at(i));
    };
    timeline->fps = readFps(reader, at);
    each("tracks", [&](const JsonAt& it) { readTrack(reader, it, root, *timeline); });
    each("events", [&](const JsonAt& it) { readEvent(reader, it, *timeline); });
    each("sequences", [&](const JsonAt& it) { readSequence(reader, it, *timeline); });
    std::ranges::stable_sort(timeline->events, {}, &TimelineEvent::frame);
    return timeline;
}
