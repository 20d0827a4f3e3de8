#include "ui/CellParts.h"
#include "core/Text.h"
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

// Returns the width, in the label's own units, that a line can have without leaving the label's parent.
double widthFor(const Node& label) {
    const double width = label.parent() ? label.parent()->size().width : 0, x = label.position().x,
                 leftPart = label.anchor().x, rightPart = 1 - leftPart;
    double available = width;
    if (leftPart > 0) available = std::min(available, x / leftPart);
    if (rightPart > 0) available = std::min(available, (width - x) / rightPart);
    return available / std::max(label.scaleX(), 0.01);
}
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

void writeText(const NodePtr& node, std::string_view text) {
    if (const auto label = std::dynamic_pointer_cast<Label>(node)) return label->setText(text);
    if (const auto digits = std::dynamic_pointer_cast<PictureLabel>(node)) digits->setText(text);
}

void writeToFit(const NodePtr& node, std::string_view text) {
    writeText(node, text);
    const auto label = std::dynamic_pointer_cast<Label>(node);
    if (!label) return;
    const Size area = label->area();
    const auto heightOf = [&](std::string_view lines) {
        return measureText(lines, label->style(), area.width).height;
    };
    double available = widthFor(*label);
    if (area.width > 0)
        available = area.height > 0 ? std::max(area.height, heightOf("…")) : 0; // one line at least
    const auto needed = [&] { return area.width > 0 ? heightOf(label->text()) : label->size().width; };
    if (available <= 0 || needed() <= available) return;
    const auto fits = [&](std::size_t bytes) {
        label->setText(cutText(text, bytes) + "…");
        return needed() <= available;
    };
    std::size_t fitting = 0, tooMany = text.size();
    while (fitting + 1 < tooMany) {
        const std::size_t half = (fitting + tooMany) / 2;
        (fits(half) ? fitting : tooMany) = half;
    }
    fits(fitting);
}

void writeCount(const NodePtr& label, int count) {
    if (!label) return;
    constexpr const char* scaleKey = "shrunk"; // key of the scale that an earlier, longer number needed
    const double oldScale = label->values[scaleKey].toDouble(1);
    label->setScale(label->scaleX() / oldScale, label->scaleY() / oldScale);
    writeText(label, std::to_string(count));
    double available = widthFor(*label);
    // A right-aligned number has a margin on its right. Keeps as much space free on its left.
    if (label->anchor().x == 1 && label->parent())
        available -= (label->parent()->size().width - label->position().x) / std::max(label->scaleX(), 0.01);
    const double newScale = available > 0 ? std::min(1.0, available / label->size().width) : 1;
    label->setScale(label->scaleX() * newScale, label->scaleY() * newScale);
    label->values[scaleKey] = newScale;
}

void centerInRow(double middle, std::initializer_list<NodePtr> parts, double gap) {
    const auto width = [](const Node& part) { return part.size().width * part.scaleX(); };
    double x = middle + gap / 2;
    for (const NodePtr& part : parts) x -= (width(*part) + gap) / 2;
    for (const NodePtr& part : parts) {
        part->setX(x + width(*part) * part->anchor().x);
        x += width(*part) + gap;
    }
}

void setOrHide(const std::shared_ptr<Image>& image, const std::string& picture, ResType type) {
    if (!image) return;
    image->setVisible(!picture.empty());
    if (!picture.empty()) image->setPicture(picture, type);
}
