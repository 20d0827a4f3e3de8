#include "engine/LayoutPlan.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/JsonReader.h"

NodePtr NodePlan::build() const {
    NodePtr node = type->make();
    for (const Setting& setting : settings) setting.property->set(*node, setting.value);
    for (const NodePlan& child : children) node->add(child.build());
    return node;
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

bool NodePlan::has(std::string_view property) const {
    return std::any_of(settings.begin(), settings.end(),
                       [&](const Setting& setting) { return setting.property->name == property; });
}

static NodePlan* findBelow(NodePlan& plan, std::string_view name) {
    for (NodePlan& child : plan.children) {
        if (child.name == name) return &child;
        if (NodePlan* found = findBelow(child, name)) return found;
    }
    return nullptr;
}

NodePlan* NodePlan::target(std::string_view path) {
    NodePlan* at = this;
    for (bool first = true; at; first = false) {
        const std::size_t end = path.find('/');
        const std::string_view part = path.substr(0, end);
        if (!first || at->name != part) at = findBelow(*at, part);
        if (end == std::string_view::npos) return at;
        path.remove_prefix(end + 1);
    }
    return nullptr;
}

std::size_t NodePlan::count() const {
    std::size_t total = 1;
    for (const NodePlan& child : children) total += child.count();
    return total;
}

std::vector<std::string> NodePlan::names() const {
    std::vector<std::string> all;
    if (!name.empty()) all.push_back(name);
    for (const NodePlan& child : children)
        for (std::string& other : child.names()) all.push_back(std::move(other));
    return all;
}

// --- the cache of layouts

static std::map<std::string, LayoutDataPtr> loadedLayouts;

LayoutDataPtr layoutData(std::string_view name) {
    static CacheValidity validity;
    if (validity.becameOutdated()) loadedLayouts.clear();
    const std::string plain = Files_PlainName(name);
    if (const auto found = loadedLayouts.find(plain); found != loadedLayouts.end()) return found->second;
    auto reader = JsonReader::open(plain);
    if (!reader) {
        Log_Once(LogLevel_Error, "there is no layout " + plain);
        return nullptr;
    }
    // While the file is being read, its cache entry is null. So a layout that includes itself gets an error,
    // not an endless recursion.
    loadedLayouts[plain] = nullptr;
    LayoutDataPtr data = readLayout(*reader);
    reader->log();
    if (data)
        loadedLayouts[plain] = data;
    else
        loadedLayouts.erase(plain);
    return data;
}

std::string figureFile(std::string_view name) {
    const std::string plain = Files_PlainName(name);
    return plain.find('/') != std::string::npos ? plain : "Skeleton/" + plain + "/" + plain;
}

std::string vectorFile(std::string_view name) {
    const std::string plain = Files_PlainName(name),
                      nestedPath = plain + "/" + plain.substr(plain.rfind('/') + 1);
    for (const char* folder : {"", "VectorAnimation/"})
        for (const std::string& file : {folder + plain, folder + nestedPath})
            if (Files_Find(file + ".json")) return file;
    return "";
}
