#include "engine/Picture.h"
#include "core/Files.h"
#include "core/Json.h"
#include "core/Log.h"
#include "engine/Label.h"
#include "engine/LayoutPlan.h"
#include "engine/Texture.h"
#include "engine/Theme.h"
#include <fstream>
#include <map>
#include <unordered_map>

namespace {
constexpr double Density = 2; // a loose file is drawn at twice its size, as the sheets are
constexpr int LargestSide = 8192;
constexpr std::string_view PackedPage = ".zst"; // other pages are pictures with a size of their own

struct Frame {
    std::string page;
    double density;
    std::array<double, 8> place; // x, y, w, h, offset x, offset y, full width, full height: pixels, y down
    Insets stretch;
};

struct PicturesState {
    std::map<std::string, Frame> frames;
    std::map<std::string, std::string> byLastName; // "button_ok" of "Image/common/button_ok"
    std::map<std::string, Size> pageSizes;
    std::unordered_map<std::string, PicturePtr> known;
    std::map<std::string, std::optional<Json>> words; // by folder
    std::map<std::string, std::weak_ptr<Texture>> textures;
};
PicturesState Pictures;

std::string lastName(const std::string& name) { return name.substr(name.rfind('/') + 1); }

// The size stands in the first bytes of a PNG file.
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

std::shared_ptr<Texture> textureOf(const std::string& file, Size pixels) {
    auto& slot = Pictures.textures[file];
    auto texture = slot.lock();
    if (!texture) {
        texture = std::make_shared<Texture>();
        texture->width = static_cast<int>(pixels.width);
        texture->height = static_cast<int>(pixels.height);
        texture->enlarged = file.starts_with("Sheets/Skeleton");
        texture->content = [file, width = texture->width, height = texture->height] {
            return file.ends_with(PackedPage) ? readPage(file, width, height) : readPixels(file);
        };
        slot = texture;
    }
    return texture;
}

void readFrame(const std::string& name, const Json& it, const std::vector<std::string>& pages,
               double density) {
    Frame frame{pages.at(it.at(0).get<std::size_t>()), density, {}, {}};
    for (std::size_t i = 0; i < 8; i++) frame.place[i] = it.at(i + 1).get<double>();
    for (std::size_t i = 9; i < it.size(); i++) {
        if (it[i].is_number()) {
            frame.density = it[i].get<double>();
        } else {
            auto edges = it[i].get<std::array<double, 4>>();
            frame.stretch = {edges[0], edges[1], edges[2], edges[3]};
        }
    }
    if (!(frame.density > 0)) throw std::runtime_error("no density: " + name);
    Pictures.frames[name] = frame;
    Pictures.byLastName.emplace(lastName(name), name);
}

// "Home-0.png" or ["Home-0.zst", width, height]
std::string readPageEntry(const Json& it) {
    if (it.is_string()) return "Sheets/" + it.get<std::string>();
    const std::string file = "Sheets/" + it.at(0).get<std::string>();
    const Size size{it.at(1).get<double>(), it.at(2).get<double>()};
    if (!(size.width >= 1 && size.height >= 1 && size.width <= LargestSide && size.height <= LargestSide))
        throw std::runtime_error("no size: " + file);
    Pictures.pageSizes[file] = size;
    return file;
}

void readIndex(const std::string& file) {
    std::string error;
    auto index = parseJson(Files_Read("Sheets/" + file).bytes, &error);
    try {
        if (!index) throw std::runtime_error(error);
        double density = index->at("density").get<double>();
        if (!(density > 0)) throw std::runtime_error("no density");
        std::vector<std::string> pages;
        for (auto& page : index->at("pages")) pages.push_back(readPageEntry(page));
        for (auto& [name, frame] : index->at("frames").items()) readFrame(name, frame, pages, density);
    } catch (const std::exception& problem) {
        Log_Once(LogLevel_Error, "the sheet index Sheets/" + file + " is broken: " + problem.what());
    }
}

// All indexes are small and read at once, so that nobody has to know which sheet holds a picture.
void readIndexes() {
    static FilesSeen seen;
    if (!seen.outdated()) return;
    Pictures = {};
    for (const std::string& file : Files_List("Sheets", ".json")) readIndex(file);
}

const Frame* findFrame(const std::string& name, ResType type) {
    for (const char* folder : {"", "Interface/"}) { // as the search order has it for files
        auto frame = Pictures.frames.find(folder + name);
        if (frame != Pictures.frames.end()) return &frame->second;
    }
    // The shared frames are asked for by their last name alone.
    if (type == ResType::File && name.find('/') != std::string::npos) return nullptr;
    auto full = Pictures.byLastName.find(lastName(name));
    return full == Pictures.byLastName.end() ? nullptr : &Pictures.frames[full->second];
}

bool fromFile(Picture& picture, const std::string& path) {
    auto pixels = pixelSize(path);
    if (!pixels) {
        Log_Once(LogLevel_Error, "the picture " + path + " is broken");
        return false;
    }
    picture.size = {pixels->width / Density, pixels->height / Density};
    picture.solid = {0, 0, picture.size.width, picture.size.height};
    picture.uv = {0, 0, 1, 1};
    picture.texture = textureOf(picture.name + ".png", *pixels);
    return true;
}

bool fromFrame(Picture& picture, const Frame& frame) {
    auto known = Pictures.pageSizes.find(frame.page);
    if (known == Pictures.pageSizes.end()) {
        auto path = Files_Find(frame.page);
        auto size = path ? pixelSize(*path) : std::nullopt;
        if (!size) Log_Once(LogLevel_Error, "the sheet " + frame.page + " is missing or broken");
        known = Pictures.pageSizes.emplace(frame.page, size.value_or(Size{})).first;
    }
    Size page = known->second;
    if (page.width <= 0) return false;
    auto [x, y, w, h, offsetX, offsetY, fullW, fullH] = frame.place;
    double d = frame.density;
    picture.size = {fullW / d, fullH / d};
    picture.solid = {offsetX / d, (fullH - offsetY - h) / d, w / d, h / d};
    picture.uv = {x / page.width, y / page.height, w / page.width, h / page.height};
    picture.texture = textureOf(frame.page, page);
    return true;
}

// {"title_1": ["提示", "title"]}
bool fromWord(Picture& picture) {
    const std::string folder = picture.name.substr(0, picture.name.rfind('/') + 1);
    auto& words = Pictures.words[folder];
    if (!words) words = parseJson(Files_Read(folder + "words.json").bytes).value_or(Json::object());
    const auto word = words->find(lastName(picture.name));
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
    const Frame* frame = findFrame(name, type);
    if (frame) picture->stretch = frame->stretch;
    auto path = Files_Find(name + ".png");
    if (path ? fromFile(*picture, *path) : frame && fromFrame(*picture, *frame)) return picture;
    if (!path && !frame && fromWord(*picture)) return picture;
    if (!path && !frame) Log_Once(LogLevel_Warning, "there is no picture " + name);
    picture->missing = true;
    picture->size = {64, 64};
    picture->solid = {0, 0, 64, 64};
    return picture;
}
} // namespace

PicturePtr Pictures_Get(std::string_view name, ResType type) {
    readIndexes();
    std::string plain = Files_PlainName(name);
    // A path that does not exist as a file may still be found as a frame by its last name.
    std::string key = type == ResType::Sheet ? "*" + plain : plain;
    auto known = Pictures.known.find(key);
    if (known != Pictures.known.end()) return known->second;
    return Pictures.known[key] = load(plain, type);
}

bool Pictures_Exists(std::string_view name, ResType type) {
    readIndexes();
    std::string plain = Files_PlainName(name);
    Picture word;
    word.name = plain;
    return findFrame(plain, type) || Files_Find(plain + ".png") || fromWord(word);
}

void Pictures_LoadSheet(std::string_view) { readIndexes(); }

void Pictures_DropUnused() {
    std::erase_if(Pictures.known, [](const auto& entry) { return entry.second.use_count() == 1; });
    std::erase_if(Pictures.textures, [](const auto& entry) { return entry.second.expired(); });
}

int Pictures_TextureCount() {
    return static_cast<int>(std::count_if(Pictures.textures.begin(), Pictures.textures.end(),
                                          [](const auto& entry) { return !entry.second.expired(); }));
}
