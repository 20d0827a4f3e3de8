// Describes what a player sees on a screen, so that tests can compare two moments.
#pragma once
#include "engine/Figure.h"
#include "engine/Sprite.h"
#include "engine/Views.h"
#include <cmath>
#include <set>
#include <string>

// Returns the node's text, its picture's name or its value; an empty text if it has none.
inline std::string contentOf(const Node& node) {
    const auto percent = [](double share) { return std::to_string(std::lround(share)) + "%"; };
    if (const auto* label = dynamic_cast<const Label*>(&node)) return label->text();
    if (const auto* number = dynamic_cast<const PictureLabel*>(&node)) return number->text();
    if (const auto* button = dynamic_cast<const Button*>(&node)) return button->text();
    if (const auto* field = dynamic_cast<const TextField*>(&node)) return field->text();
    if (const auto* box = dynamic_cast<const CheckBox*>(&node)) return box->selected() ? "on" : "off";
    if (const auto* bar = dynamic_cast<const ProgressBar*>(&node)) return percent(bar->percent());
    if (const auto* bar = dynamic_cast<const Indicator*>(&node)) return percent(bar->percent());
    if (const auto* image = dynamic_cast<const Image*>(&node))
        return image->picture() ? image->picture()->name : "";
    std::string words;
    if (const auto* rich = dynamic_cast<const RichText*>(&node))
        for (const RichText::Element& part : rich->elements()) words += part.text + part.picture;
    return words;
}

// What the player sees and can use on a screen: one line for each text, bar, widget and figure.
using Look = std::multiset<std::string>;
inline void describe(const Node& node, const std::string& above, Look& look) {
    if (!node.visible()) return;
    const std::string name = above + "/" + node.name, content = contentOf(node);
    const auto* widget = dynamic_cast<const Widget*>(&node);
    if (widget || !content.empty() || dynamic_cast<const Figure*>(&node))
        look.insert(name + " " + content + (widget && !widget->bright() ? " (dim)" : "") +
                    (widget && widget->hasHandler() && !widget->takesTouch() ? " (off)" : ""));
    for (const NodePtr& child : node.children()) describe(*child, name, look);
}
inline Look lookOf(const Node& node) {
    Look look;
    describe(node, "", look);
    return look;
}
