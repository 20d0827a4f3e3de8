#include "ui/LabelText.h"
#include "core/Text.h"
#include "engine/Label.h"
#include <algorithm>

// Returns the width, in the label's own units, that a line can have without leaving the label's parent.
static double widthFor(const Node& label) {
    const double width = label.parent() ? label.parent()->size().width : 0, x = label.position().x,
                 leftPart = label.anchor().x, rightPart = 1 - leftPart;
    double available = width;
    if (leftPart > 0) available = std::min(available, x / leftPart);
    if (rightPart > 0) available = std::min(available, (width - x) / rightPart);
    return available / std::max(label.scaleX(), 0.01);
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
