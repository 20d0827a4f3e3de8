#include "ui/CellParts.h"
#include <algorithm>
#include <cctype>

namespace {
template <class T>
bool take(std::shared_ptr<T>& part, const NodePtr& node) {
    if (!part) part = std::dynamic_pointer_cast<T>(node);
    return true;
}

// Returns the name in lower case and without trailing digits: "Image_Frame2" becomes "image_frame".
std::string plainName(std::string name) {
    while (!name.empty() && std::isdigit(static_cast<unsigned char>(name.back()))) name.pop_back();
    std::transform(name.begin(), name.end(), name.begin(),
                   [](unsigned char letter) { return static_cast<char>(std::tolower(letter)); });
    return name;
}

struct Role {
    bool (*take)(CellParts& parts, const NodePtr& node);
    std::vector<std::string_view> names;
};

const Role roles[] = {
    {[](CellParts& parts, const NodePtr& node) { return take(parts.ground, node); },
     {"image_bg", "image_itembg", "image_iconbg", "image_accumurewardbg", "img_bg", "img_bj"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.frame, node); },
     {"image_frame", "image_fram", "image_iconframe", "image_accumurewardframe", "img_frame", "img_fream"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.icon, node); },
     {"image_item", "image_itemicon", "image_accumureward", "image_icon", "image_icoin", "image_head",
      "img_icon", "img_ico"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.mark, node); },
     {"image_debris", "image_dribis", "image_tip", "img_soul"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.star, node); },
     {"image_star", "img_star"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.job, node); }, {"image_job", "img_job"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.count, node); },
     {"text_count", "text_num", "lab_count", "bitmapfontlabel_num"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.name, node); }, {"text_name", "lab_name"}},
    {[](CellParts& parts, const NodePtr& node) { return take(parts.level, node); },
     {"text_level", "text_lv", "lab_level", "lab_lv", "bitmapfontlabel_level"}},
};
} // namespace

CellParts CellParts::of(const NodePtr& cell) {
    CellParts parts;
    if (!cell) return parts;
    cell->visit([&](Node& node) {
        if (node.name.empty()) return;
        const std::string plain = plainName(node.name);
        for (const Role& role : roles)
            if (std::find(role.names.begin(), role.names.end(), plain) != role.names.end())
                role.take(parts, node.self());
    });
    return parts;
}

void setOrHide(const std::shared_ptr<Image>& image, const std::string& picture, ResType type) {
    if (!image) return;
    image->setVisible(!picture.empty());
    if (!picture.empty()) image->setPicture(picture, type);
}
