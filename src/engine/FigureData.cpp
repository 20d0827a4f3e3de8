#include "engine/FigureData.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/JsonReader.h"
#include "engine/LayoutPlan.h"
#include <optional>

namespace {
struct Channels {
    const char* property;
    FigureChannel first;
    int count;
};
constexpr Channels channels[] = {
    {"pos", FigureChannel_X, 2},
    {"x", FigureChannel_X, 1},
    {"y", FigureChannel_Y, 1},
    {"scale", FigureChannel_ScaleX, 2},
    {"scaleX", FigureChannel_ScaleX, 1},
    {"scaleY", FigureChannel_ScaleY, 1},
    {"rotation", FigureChannel_Rotation, 1},
    {"anchor", FigureChannel_AnchorX, 2},
    {"color", FigureChannel_Red, 3},
    {"opacity", FigureChannel_Opacity, 1},
    {"z", FigureChannel_Z, 1},
    {"visible", FigureChannel_Visible, 1},
    {"picture", FigureChannel_Picture, 1},
};
const Channels* channelsOf(const Property& property) {
    for (const Channels& it : channels)
        if (std::string_view(it.property) == property.name) return &it;
    return nullptr;
}

class FigureMaker {
  public:
    FigureMaker(FigureData& into, FigurePlan from) : data(into), plan(std::move(from)) {
        data.pictures.push_back(nullptr);
        addPart(plan.root, -1);
        for (const auto& animation : plan.animations) data.animations[animation.first];
    }

    FigureAnimation animation(const std::string& name) {
        const std::shared_ptr<const Timeline> timeline = plan.read(plan.animations.at(name));
        FigureAnimation made{timeline->fps, timeline->last, {}, timeline->events};
        for (const Track& track : timeline->tracks) {
            const Channels* to = channelsOf(*track.property);
            const std::size_t partIndex = partIndices[plan.root.target(timeline->targets[track.target])];
            if (!to) continue;
            data.needsSorting |= to->first == FigureChannel_Z;
            FigureTrack keyed{partIndex * FigureChannel_Count + static_cast<std::size_t>(to->first),
                              to->count,
                              movesSmoothly(track.property->kind),
                              {}};
            for (const KeyFrame& from : track.frames) {
                keyed.frames.push_back({static_cast<float>(from.frame), {}, from.ease, from.hold});
                write(*track.property, from.value, keyed.frames.back().values);
            }
            made.tracks.push_back(std::move(keyed));
        }
        return made;
    }

  private:
    void addPart(const NodePlan& node, int parent) {
        const int index = static_cast<int>(data.parts.size());
        partIndices[&node] = static_cast<std::size_t>(index);
        data.parts.push_back({parent});
        const float defaults[FigureChannel_Count] = {0, 0, 1, 1, 0, 0.5, 0.5, 255, 255, 255, 255, 0, 1, 0};
        data.setup.insert(data.setup.end(), std::begin(defaults), std::end(defaults));
        float* pose = &data.setup[data.setup.size() - FigureChannel_Count];
        for (const NodePlan::Setting& setting : node.settings) {
            const std::string_view name = setting.property->name;
            if (const Channels* to = channelsOf(*setting.property))
                write(*setting.property, setting.value, pose + to->first);
            if (name == "size") data.parts.back().size = {setting.value.x, setting.value.y};
            if (name == "light") data.parts.back().isAdditive = setting.value.x != 0;
            if (name == "name") data.parts.back().name = setting.value.text;
        }
        data.needsSorting |= pose[FigureChannel_Z] != 0;
        for (const NodePlan& child : node.children) addPart(child, index);
    }

    void write(const Property& property, const PropertyValue& value, float* into) {
        if (property.kind == ValueKind::Color) {
            into[0] = value.color.r, into[1] = value.color.g, into[2] = value.color.b;
        } else if (property.kind == ValueKind::Picture) {
            into[0] = static_cast<float>(pictureIndex(value.text));
        } else {
            into[0] = static_cast<float>(value.x);
            if (channelsOf(property)->count > 1) into[1] = static_cast<float>(value.y);
        }
    }

    std::size_t pictureIndex(const std::string& name) {
        if (name.empty()) return 0;
        const PicturePtr wanted = Pictures_Get(name);
        const auto known = std::find(data.pictures.begin(), data.pictures.end(), wanted);
        const auto index = static_cast<std::size_t>(known - data.pictures.begin());
        if (known == data.pictures.end()) data.pictures.push_back(wanted);
        return index;
    }

    FigureData& data;
    const FigurePlan plan;
    std::map<const NodePlan*, std::size_t> partIndices;
};

std::map<std::string, std::weak_ptr<const FigureData>> loadedFigures;
} // namespace

// The types that a part can have: nodes and sprites, reduced to the properties that figures support.
const std::vector<NodeType>& figurePartTypes() {
    static const std::vector<NodeType> types = [] {
        std::vector<NodeType> all;
        for (NodeType type : nodeTypes()) {
            if (type.name != std::string_view("node") && type.name != std::string_view("sprite")) continue;
            std::erase_if(type.properties, [](const Property* property) {
                const std::string_view name = property->name;
                return !channelsOf(*property) && name != "name" && name != "size" && name != "light";
            });
            all.push_back(std::move(type));
        }
        return all;
    }();
    return types;
}

void FigureAnimation::apply(FigurePose& pose, double frame) const {
    for (const FigureTrack& track : tracks) {
        const KeyPlace at = keyframesAround(track.frames, frame);
        const float *from = track.frames[at.from].values, *to = track.frames[at.to].values;
        const float share = track.smooth ? static_cast<float>(at.share) : 0;
        for (int i = 0; i < track.count; ++i)
            pose[track.first + static_cast<std::size_t>(i)] = from[i] + (to[i] - from[i]) * share;
    }
}

const FigureAnimation* FigureData::animation(std::string_view animationName) const {
    const auto found = animations.find(animationName);
    if (found == animations.end()) return nullptr;
    if (!found->second) found->second = read(found->first);
    return &*found->second;
}

FigureDataPtr figureData(std::string_view name) {
    static CacheValidity validity;
    if (validity.becameOutdated()) loadedFigures.clear();
    const std::string file = figureFile(name);
    if (FigureDataPtr shared = loadedFigures[file].lock()) return shared;
    auto reader = JsonReader::open(file, FigureAnimations);
    if (!reader) Log_Once(LogLevel_Error, "there is no figure " + file);
    auto plan = reader ? readFigure(*reader) : std::nullopt;
    if (reader) reader->log();
    if (!plan) return nullptr;
    auto data = std::make_shared<FigureData>();
    data->name = file;
    const auto maker = std::make_shared<FigureMaker>(*data, std::move(*plan)); // kept alive by data->read
    data->read = [maker](const std::string& animationName) { return maker->animation(animationName); };
    loadedFigures[file] = data;
    return data;
}
