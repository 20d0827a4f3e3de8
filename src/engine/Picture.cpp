#include "engine/Picture.h"
#include "core/Files.h"
#include "core/Json.h"
#include "core/Log.h"
#include "engine/Label.h"
#include "engine/LayoutPlan.h"
#include "engine/Texture.h"
#include "engine/Theme.h"
#include <fstream>
#include <list>
#include <map>
#include <unordered_map>

namespace {
// Pixels per design unit, unless the JSON file of a sheet (texture atlas) gives another number.
constexpr double Density = 2;
constexpr int LargestSide = 8192;
constexpr std::string_view PackedPageExtension = ".zst"; // compressed pixels only; other pages are PNG files

struct Page {
    std::string file;
    Size sizeInPixels; // 0 x 0 for a PNG file until its size is first needed
};

// A texture atlas. It consists of large images, the pages, and a JSON file, the index, which says where on
// which page each picture is.
struct Sheet {
    Sheet(std::string from, std::string content) : path(std::move(from)), text(std::move(content)) {}
    std::string path, text;
    double density = 0;
    std::vector<Page> pages;
    std::string_view framesJson;
};

struct Entry {
    Sheet* sheet;
    std::string_view text; // the picture's JSON, parsed when the picture is first requested
};

struct Frame {
    Page* page;
    double density;
    // The picture belongs to an animated character, which may be shown enlarged. False for characters that
    // have more pixels for this purpose.
    bool mayBeEnlarged;
    // In pixels, y down: x, y, width and height of the picture on the page, where its transparent edges are
    // cut off; how wide these edges were at the left and at the top; width and height of the uncut picture.
    std::array<double, 8> place;
    Insets fixedEdges;
};

struct PicturesState {
    std::list<Sheet> sheets;
    std::unordered_map<std::string, Entry> entries;
    std::unordered_map<std::string_view, const Entry*> byLastName; // "button_ok" of "Image/common/button_ok"
    std::unordered_map<std::string, PicturePtr> cache;
    // The content of each folder's words.json, by folder name. It lists pictures that consist only of a word
    // and are drawn as text.
    std::map<std::string, std::optional<Json>> words;
    std::map<std::string, std::weak_ptr<Texture>> textures;
};
PicturesState Pictures;

std::string_view lastName(std::string_view name) { return name.substr(name.rfind('/') + 1); }

// Reads a picture's size from the first bytes of a PNG file.
std::optional<Size> pixelSize(const std::string& path) {
    unsigned char head[24] = {};
    std::ifstream(path, std::ios::binary).read(reinterpret_cast<char*>(head), sizeof head);
    if (std::string_view(reinterpret_cast<char*>(head), 8) != "\x89PNG\r\n\x1a\n") return std::nullopt;
    auto number = [&](int at) {
        return head[at] << 24 | head[at + 1] << 16 | head[at + 2] << 8 | head[at + 3];
    };
    int width = number(16), height = number(20);
    if (width <= 0 || height <= 0 || width > LargestSide || height > LargestSide) return std::nullopt;
    return Size{double(width), double(height)};
}

std::shared_ptr<Texture> textureOf(const std::string& file, Size pixels, bool mayBeEnlarged = false) {
    auto& slot = Pictures.textures[file];
    auto texture = slot.lock();
    if (!texture) {
        texture = std::make_shared<Texture>();
        texture->width = static_cast<int>(pixels.width);
        texture->height = static_cast<int>(pixels.height);
        texture->mayBeEnlarged = mayBeEnlarged;
        texture->readContent = [file, width = texture->width, height = texture->height](bool isHalfSize) {
            if (file.ends_with(PackedPageExtension)) return readPage(file, width, height, isHalfSize);
            const auto read = readPixels(file);
            const bool fits = read && read->width == width && read->height == height;
            return !fits ? std::nullopt : isHalfSize ? halved(*read) : read;
        };
        slot = texture;
    }
    return texture;
}

void logBroken(const Sheet& sheet, const std::exception& problem) {
    Log_Once(LogLevel_Error, "the sheet index " + sheet.path + " is broken: " + problem.what());
}

Json valueOf(std::string_view text) {
    std::string error;
    auto value = parseJson(text, &error);
    return value ? *std::move(value) : throw std::runtime_error(error);
}

// Reads the entry of a page in a sheet's JSON file: "Home-0.png" or ["Home-0.zst", width, height]
Page readPageEntry(const Json& it) {
    if (it.is_string()) return {it.get<std::string>(), {}};
    Page page{it.at(0).get<std::string>(), {it.at(1).get<double>(), it.at(2).get<double>()}};
    const auto [width, height] = page.sizeInPixels;
    if (!(width >= 1 && height >= 1 && width <= LargestSide && height <= LargestSide))
        throw std::runtime_error("no size: " + page.file);
    return page;
}

bool readSheet(Sheet& sheet) try {
    for (const auto& [name, value] : jsonMembers(sheet.text)) {
        if (name == "density") sheet.density = valueOf(value).get<double>();
        if (name == "pages")
            for (const Json& page : valueOf(value)) sheet.pages.push_back(readPageEntry(page));
        if (name == "frames") sheet.framesJson = value;
    }
    if (!(sheet.density > 0)) throw std::runtime_error("no density");
    return true;
} catch (const std::exception& problem) {
    logBroken(sheet, problem);
    return false;
}

// Reads the JSON files of all sheets together: they are small, and callers needn't know a picture's sheet.
void readIndexes() {
    static CacheValidity validity;
    if (!validity.becameOutdated()) return;
    Pictures = {};
    const auto files = Files_List("Sheets");
    const auto exists = [&](const Page& page) { return files.contains(page.file); };
    for (const auto& [name, paths] : files) {
        if (!name.ends_with(".json")) continue;
        for (const std::string& path : paths) {
            Sheet& sheet = Pictures.sheets.emplace_back(path, Files_ReadPath(path).bytes);
            const bool isComplete = readSheet(sheet) && std::ranges::all_of(sheet.pages, exists);
            // A patch for an older version of the game may have left an index whose pages are gone: uses the
            // index of the next search folder instead, if there is one.
            if (!isComplete && path != paths.back()) continue;
            for (auto& [picture, text] : jsonMembers(sheet.framesJson)) {
                const auto [entry, isNew] = Pictures.entries.try_emplace(picture, Entry{&sheet, text});
                if (isNew) Pictures.byLastName.emplace(lastName(entry->first), &entry->second);
            }
            break;
        }
    }
}

const Entry* findEntry(const std::string& name, ResType type) {
    for (const char* folder : {"", "Interface/"}) { // the same order as in the search for files
        const auto entry = Pictures.entries.find(folder + name);
        if (entry != Pictures.entries.end()) return &entry->second;
    }
    // A picture on a sheet can also be found by the last part of its name alone, such as "button_ok".
    if (type == ResType::File && name.find('/') != std::string::npos) return nullptr;
    const auto found = Pictures.byLastName.find(lastName(name));
    return found == Pictures.byLastName.end() ? nullptr : found->second;
}

std::optional<Frame> readFrame(const Entry& entry) try {
    const Json it = valueOf(entry.text);
    Sheet& sheet = *entry.sheet;
    Page& page = sheet.pages.at(it.at(0).get<std::size_t>());
    Frame frame{&page, sheet.density, page.file.starts_with("Skeleton") && sheet.density <= Density, {}, {}};
    for (std::size_t i = 0; i < 8; i++) frame.place[i] = it.at(i + 1).get<double>();
    for (std::size_t i = 9; i < it.size(); i++) {
        if (it[i].is_number()) {
            frame.density = it[i].get<double>();
        } else {
            const auto edges = it[i].get<std::array<double, 4>>();
            frame.fixedEdges = {edges[0], edges[1], edges[2], edges[3]};
        }
    }
    if (!(frame.density > 0)) throw std::runtime_error("no density");
    return frame;
} catch (const std::exception& problem) {
    logBroken(*entry.sheet, problem);
    return std::nullopt;
}

bool loadFromFile(Picture& picture, const std::string& path) {
    auto sizeInPixels = pixelSize(path);
    if (!sizeInPixels) {
        Log_Once(LogLevel_Error, "the picture " + path + " is broken");
        return false;
    }
    picture.size = {sizeInPixels->width / Density, sizeInPixels->height / Density};
    picture.trimmedRect = {0, 0, picture.size.width, picture.size.height};
    picture.uv = {0, 0, 1, 1};
    picture.texture = textureOf(picture.name + ".png", *sizeInPixels);
    return true;
}

bool loadFromFrame(Picture& picture, const Frame& frame) {
    const std::string file = "Sheets/" + frame.page->file;
    Size& page = frame.page->sizeInPixels;
    if (page.width <= 0) {
        const auto path = Files_Find(file);
        page = (path ? pixelSize(*path) : std::nullopt).value_or(Size{});
        if (page.width <= 0) Log_Once(LogLevel_Error, "the sheet " + file + " is missing or broken");
    }
    if (page.width <= 0) return false;
    auto [x, y, w, h, offsetX, offsetY, fullW, fullH] = frame.place;
    double d = frame.density;
    picture.size = {fullW / d, fullH / d};
    picture.trimmedRect = {offsetX / d, (fullH - offsetY - h) / d, w / d, h / d};
    picture.uv = {x / page.width, y / page.height, w / page.width, h / page.height};
    picture.texture = textureOf(file, page, frame.mayBeEnlarged);
    return true;
}

// Tries to make a picture that consists only of a word, drawn as text. In its folder's words.json an entry
// has the picture's name, the word and a text style: {"title_1": ["提示", "title"]}
bool loadFromWord(Picture& picture) {
    const std::string folder = picture.name.substr(0, picture.name.rfind('/') + 1);
    auto& words = Pictures.words[folder];
    if (!words) words = parseJson(Files_Read(folder + "words.json").bytes).value_or(Json::object());
    const auto word = words->find(std::string(lastName(picture.name)));
    if (word == words->end() || !word->is_array() || word->size() != 2) return false;
    if (!word->at(0).is_string() || !word->at(1).is_string()) return false;
    picture.text = word->at(0);
    picture.textStyle = word->at(1);
    picture.size = measureText(picture.text, Theme_Text(picture.textStyle));
    return true;
}

PicturePtr load(const std::string& name, ResType type) {
    auto picture = std::make_shared<Picture>();
    picture->name = name;
    const Entry* entry = findEntry(name, type);
    const auto frame = entry ? readFrame(*entry) : std::nullopt;
    if (frame) picture->fixedEdges = frame->fixedEdges; // also if a file replaces the sheet's picture
    auto path = Files_Find(name + ".png");
    if (path ? loadFromFile(*picture, *path) : frame && loadFromFrame(*picture, *frame)) return picture;
    if (!path && !entry && loadFromWord(*picture)) return picture;
    if (!path && !entry) Log_Once(LogLevel_Warning, "there is no picture " + name);
    picture->missing = true;
    picture->size = {64, 64};
    picture->trimmedRect = {0, 0, 64, 64};
    return picture;
}

void collect(const Property& property, const PropertyValue& value, std::vector<PicturePtr>& found) {
    if (property.kind == ValueKind::Picture && !value.text.empty()) found.push_back(Pictures_Get(value.text));
}

void collect(const NodePlan& plan, std::vector<PicturePtr>& found) {
    for (const NodePlan::Setting& setting : plan.settings) collect(*setting.property, setting.value, found);
    for (const NodePlan& child : plan.children) collect(child, found);
}
} // namespace

PicturePtr Pictures_Get(std::string_view name, ResType type) {
    readIndexes();
    std::string plain = Files_PlainName(name);
    // One name can mean two pictures, a file of its own and a part of a sheet, so the cache has a key for
    // each.
    std::string key = type == ResType::Sheet ? "*" + plain : plain;
    auto cached = Pictures.cache.find(key);
    if (cached != Pictures.cache.end()) return cached->second;
    return Pictures.cache[key] = load(plain, type);
}

bool Pictures_Exists(std::string_view name, ResType type) {
    readIndexes();
    std::string plain = Files_PlainName(name);
    Picture word;
    word.name = plain;
    return findEntry(plain, type) || Files_Find(plain + ".png") || loadFromWord(word);
}

void Pictures_LoadSheet(std::string_view) { readIndexes(); }

std::vector<PicturePtr> Pictures_LoadLayout(std::string_view file) {
    std::vector<PicturePtr> found;
    const LayoutDataPtr layout = layoutData(file);
    if (!layout) return found;
    collect(layout->root, found);
    for (const Track& track : layout->timeline->tracks)
        for (const KeyFrame& key : track.frames) collect(*track.property, key.value, found);
    for (const PicturePtr& picture : found)
        if (picture->texture) prepareTexture(picture->texture);
    return found;
}

void Pictures_DropUnused() {
    std::erase_if(Pictures.cache, [](const auto& entry) { return entry.second.use_count() == 1; });
    std::erase_if(Pictures.textures, [](const auto& entry) { return entry.second.expired(); });
}

int Pictures_TextureCount() {
    return static_cast<int>(std::count_if(Pictures.textures.begin(), Pictures.textures.end(),
                                          [](const auto& entry) { return !entry.second.expired(); }));
}
