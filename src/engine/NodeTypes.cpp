#include "engine/NodeTypes.h"
#include "engine/Figure.h"
#include "engine/Sprite.h"
#include "engine/Theme.h"
#include "engine/VectorAnimation.h"
#include "engine/Views.h"
#include <cmath>
#include <span>

namespace {
using V = const PropertyValue&;
using Kind = ValueKind;

// Sets a property if the node has the type T, else does nothing: animations find their nodes by name only, so
// a node may have another type than expected.
template <class T, auto set>
void on(Node& node, V value) {
    if (auto* it = dynamic_cast<T*>(&node)) set(*it, value);
}

int roundToInt(double value) { return static_cast<int>(std::lround(value)); }
std::optional<Outline> outline(V v) {
    return v.color.a ? std::optional(Outline{v.color, v.x}) : std::nullopt;
}
std::optional<Shadow> shadow(V v) {
    return v.color.a ? std::optional(Shadow{v.color, {v.x, v.y}}) : std::nullopt;
}

const Property ofNodes[] = {
    {"name", Kind::Text, on<Node, [](Node& n, V v) { n.name = v.text; }>},
    {"tag", Kind::Whole, on<Node, [](Node& n, V v) { n.tag = roundToInt(v.x); }>},
    {"size", Kind::Pair,
     on<Node,
        [](Node& n, V v) {
            n.setSize({v.x, v.y});
        }>},
    {"anchor", Kind::Pair,
     on<Node,
        [](Node& n, V v) {
            n.setAnchor({v.x, v.y});
        }>},
    {"pos", Kind::Pair, on<Node, [](Node& n, V v) { n.setPosition(v.x, v.y); }>},
    {"x", Kind::Number, on<Node, [](Node& n, V v) { n.setX(v.x); }>},
    {"y", Kind::Number, on<Node, [](Node& n, V v) { n.setY(v.x); }>},
    {"scale", Kind::Scale, on<Node, [](Node& n, V v) { n.setScale(v.x, v.y); }>},
    {"scaleX", Kind::Number, on<Node, [](Node& n, V v) { n.setScale(v.x, n.scaleY()); }>},
    {"scaleY", Kind::Number, on<Node, [](Node& n, V v) { n.setScale(n.scaleX(), v.x); }>},
    {"squeeze", Kind::Choice, on<Node, [](Node& n, V v) { n.squeeze = static_cast<Node::Squeeze>(v.x); }>,
     "both evenly not lines amply"},
    {"rotation", Kind::Number, on<Node, [](Node& n, V v) { n.setRotation(v.x); }>},
    {"visible", Kind::Flag, on<Node, [](Node& n, V v) { n.setVisible(v.x != 0); }>},
    {"opacity", Kind::Number, on<Node, [](Node& n, V v) { n.setOpacity(roundToInt(v.x)); }>},
    {"color", Kind::Color, on<Node, [](Node& n, V v) { n.setColor(v.color); }>},
    {"z", Kind::Whole, on<Node, [](Node& n, V v) { n.setZ(roundToInt(v.x)); }>},
};
const Property ofWidgets[] = {
    {"touch", Kind::Flag, on<Widget, [](Widget& w, V v) { w.setTouch(v.x != 0); }>},
    {"enabled", Kind::Flag, on<Widget, [](Widget& w, V v) { w.setEnabled(v.x != 0); }>},
    {"bright", Kind::Flag, on<Widget, [](Widget& w, V v) { w.setBright(v.x != 0); }>},
};
// Properties are set in this order: first the pictures, then the size, which stretches them.
const Property ofPanels[] = {
    {"picture", Kind::Picture, on<Panel, [](Panel& p, V v) { p.setBackground(v.text); }>},
    {"pattern", Kind::Picture, on<Panel, [](Panel& p, V v) { p.setPattern(v.text); }>},
    {"fill", Kind::Color, on<Panel, [](Panel& p, V v) { p.setBackgroundColor(v.color); }>},
    {"clip", Kind::Flag, on<Panel, [](Panel& p, V v) { p.setClipping(v.x != 0); }>},
};
const Property ofSprites[] = {
    {"picture", Kind::Picture, on<Sprite, [](Sprite& s, V v) { s.setPicture(v.text); }>},
    {"flipX", Kind::Flag, on<Sprite, [](Sprite& s, V v) { s.setFlip(v.x != 0, s.flippedY()); }>},
    {"flipY", Kind::Flag, on<Sprite, [](Sprite& s, V v) { s.setFlip(s.flippedX(), v.x != 0); }>},
    {"light", Kind::Flag, on<Sprite, [](Sprite& s, V v) { s.setLight(v.x != 0); }>},
};
const Property ofImages[] = {
    {"picture", Kind::Picture, on<Image, [](Image& i, V v) { i.setPicture(v.text); }>},
};
const Property ofButtons[] = {
    {"normal", Kind::Picture, on<Button, [](Button& b, V v) { b.setPicture(Button::Look::Normal, v.text); }>},
    {"pressed", Kind::Picture,
     on<Button, [](Button& b, V v) { b.setPicture(Button::Look::Pressed, v.text); }>},
    {"disabled", Kind::Picture,
     on<Button, [](Button& b, V v) { b.setPicture(Button::Look::Disabled, v.text); }>},
    {"zoom", Kind::Flag, on<Button, [](Button& b, V v) { b.setZoomWhenPressed(v.x != 0); }>},
    {"textStyle", Kind::TextStyle,
     on<Button, [](Button& b, V v) { b.title().setStyle(Theme_Text(v.text)); }>},
    {"fontSize", Kind::Number, on<Button, [](Button& b, V v) { b.title().setFontSize(v.x); }>},
    {"text", Kind::Text, on<Button, [](Button& b, V v) { b.setText(v.text); }>},
};
const Property ofTexts[] = {
    {"style", Kind::TextStyle, on<Label, [](Label& l, V v) { l.setStyle(Theme_Text(v.text)); }>},
    {"font", Kind::Font, on<Label, [](Label& l, V v) { l.setFont(v.text); }>},
    {"fontSize", Kind::Number, on<Label, [](Label& l, V v) { l.setFontSize(v.x); }>},
    {"outline", Kind::Outline, on<Label, [](Label& l, V v) { l.setOutline(outline(v)); }>},
    {"shadow", Kind::Shadow, on<Label, [](Label& l, V v) { l.setShadow(shadow(v)); }>},
    {"align", Kind::Choice,
     on<Label, [](Label& l, V v) { l.setAlign(static_cast<Align>(v.x), l.verticalAlign()); }>,
     "left center right"},
    {"valign", Kind::Choice,
     on<Label, [](Label& l, V v) { l.setAlign(l.align(), static_cast<VerticalAlign>(v.x)); }>,
     "top center bottom"},
    {"wrap", Kind::Number,
     on<Label,
        [](Label& l, V v) {
            l.setArea({v.x, l.area().height});
        }>},
    {"text", Kind::Text, on<Label, [](Label& l, V v) { l.setText(v.text); }>, "", true},
};
const Property ofNumbers[] = {
    {"font", Kind::Text, on<PictureLabel, [](PictureLabel& l, V v) { l.setFont(v.text); }>},
    {"text", Kind::Text, on<PictureLabel, [](PictureLabel& l, V v) { l.setText(v.text); }>},
};
const Property ofRichTexts[] = {
    {"width", Kind::Number, on<RichText, [](RichText& r, V v) { r.setWidth(v.x); }>},
    {"lineHeight", Kind::Number, on<RichText, [](RichText& r, V v) { r.setLineHeight(v.x); }>},
    {"align", Kind::Choice, on<RichText, [](RichText& r, V v) { r.setAlign(static_cast<Align>(v.x)); }>,
     "left center right"},
};
const Property ofBars[] = {
    {"picture", Kind::Picture, on<ProgressBar, [](ProgressBar& b, V v) { b.setPicture(v.text); }>},
    {"percent", Kind::Number, on<ProgressBar, [](ProgressBar& b, V v) { b.setPercent(v.x); }>},
    {"kind", Kind::Choice, on<ProgressBar, [](ProgressBar& b, V v) { b.setFromRight(v.x != 0); }>,
     "left right"},
};
const Property ofIndicators[] = {
    {"picture", Kind::Picture, on<Indicator, [](Indicator& i, V v) { i.setPicture(v.text); }>},
    {"percent", Kind::Number, on<Indicator, [](Indicator& i, V v) { i.setPercent(v.x); }>},
    {"kind", Kind::Choice,
     on<Indicator, [](Indicator& i, V v) { i.setKind(static_cast<Indicator::Kind>(v.x)); }>,
     "left right clockwise counterClockwise"},
};
const Property ofCheckBoxes[] = {
    {"box", Kind::Picture, on<CheckBox, [](CheckBox& c, V v) { c.setBox(v.text); }>},
    {"mark", Kind::Picture, on<CheckBox, [](CheckBox& c, V v) { c.setMark(v.text); }>},
    {"selected", Kind::Flag, on<CheckBox, [](CheckBox& c, V v) { c.setSelected(v.x != 0); }>},
};
const Property ofFields[] = {
    {"textStyle", Kind::TextStyle, on<TextField, [](TextField& f, V v) { f.setStyle(Theme_Text(v.text)); }>},
    {"text", Kind::Text, on<TextField, [](TextField& f, V v) { f.setText(v.text); }>},
    {"placeholder", Kind::Text, on<TextField, [](TextField& f, V v) { f.setPlaceholder(v.text); }>},
    {"placeholderColor", Kind::Color,
     on<TextField, [](TextField& f, V v) { f.setPlaceholderColor(v.color); }>},
    {"maxLength", Kind::Whole, on<TextField, [](TextField& f, V v) { f.setMaxLength(roundToInt(v.x)); }>},
    {"hidden", Kind::Flag, on<TextField, [](TextField& f, V v) { f.setHidden(v.x != 0); }>},
};
const Property ofViews[] = {
    {"direction", Kind::Choice,
     on<ScrollView, [](ScrollView& s, V v) { s.setDirection(static_cast<Direction>(v.x)); }>,
     "vertical horizontal both"},
    {"bounce", Kind::Flag, on<ScrollView, [](ScrollView& s, V v) { s.setBounce(v.x != 0); }>},
    {"inner", Kind::Pair,
     on<ScrollView,
        [](ScrollView& s, V v) {
            s.setInnerSize({v.x, v.y});
        }>,
     "", true},
};
const Property ofLists[] = {
    {"gap", Kind::Number, on<ListView, [](ListView& l, V v) { l.setGap(v.x); }>},
};
const Property ofPageViews[] = {
    {"turnShare", Kind::Number, on<PageView, [](PageView& p, V v) { p.setTurnShare(v.x); }>},
};

const Property ofFigures[] = {
    {"figure", Kind::Figure, on<Figure, [](Figure& f, V v) { f.setFigure(v.text); }>},
    {"animation", Kind::Text, on<Figure, [](Figure& f, V v) { f.setAnimation(0, v.text, true); }>},
};
const Property ofVectors[] = {
    {"file", Kind::Vector,
     on<VectorAnimation, [](VectorAnimation& a, V v) { a.setAsset(loadVectorAsset(v.text)); }>},
    {"fps", Kind::Number, on<VectorAnimation, [](VectorAnimation& a, V v) { a.setFps(v.x); }>},
    {"play", Kind::Flag,
     on<VectorAnimation, [](VectorAnimation& a, V v) { v.x != 0 ? a.start(true) : a.stop(); }>},
};

template <class T>
NodePtr makeNode() {
    if constexpr (requires { T::create(); })
        return T::create();
    else
        return std::make_shared<T>();
}

NodeType type(const char* name, NodePtr (*make)(), std::initializer_list<std::span<const Property>> own) {
    NodeType it{name, make, {}};
    std::vector<const Property*> lateProperties;
    auto add = [&](std::span<const Property> properties) {
        for (const Property& property : properties)
            (property.last ? lateProperties : it.properties).push_back(&property);
    };
    for (auto properties : own) add(properties);
    add(ofNodes);
    it.properties.insert(it.properties.end(), lateProperties.begin(), lateProperties.end());
    return it;
}
} // namespace

const std::vector<NodeType>& nodeTypes() {
    static const std::vector<NodeType> types = {
        type("node", makeNode<Node>, {}),
        type("layer", makeNode<Layer>, {}),
        type("panel", makeNode<Panel>, {ofPanels, ofWidgets}),
        type("sprite", makeNode<Sprite>, {ofSprites}),
        type("image", makeNode<Image>, {ofImages, ofWidgets}),
        type("button", makeNode<Button>, {ofButtons, ofWidgets}),
        type("text", makeNode<Label>, {ofTexts}),
        type("number", [] { return NodePtr(PictureLabel::create("")); }, {ofNumbers}),
        type("rich", makeNode<RichText>, {ofRichTexts}),
        type("bar", makeNode<ProgressBar>, {ofBars, ofWidgets}),
        type("indicator", [] { return NodePtr(std::make_shared<Indicator>()); }, {ofIndicators}),
        type("check", makeNode<CheckBox>, {ofCheckBoxes, ofWidgets}),
        type("field", makeNode<TextField>, {ofFields, ofWidgets}),
        type("scroll", makeNode<ScrollView>, {ofViews, ofPanels, ofWidgets}),
        type("list", makeNode<ListView>, {ofLists, ofViews, ofPanels, ofWidgets}),
        type("pages", makeNode<PageView>, {ofPageViews, ofViews, ofPanels, ofWidgets}),
        type("figure", makeNode<Figure>, {ofFigures}),
        type("vector", makeNode<VectorAnimation>, {ofVectors}),
    };
    return types;
}

const Property* NodeType::find(std::string_view wanted) const {
    for (const Property* property : properties)
        if (property->name == wanted) return property;
    return nullptr;
}

const NodeType* findNodeType(std::string_view name) {
    for (const NodeType& type : nodeTypes())
        if (type.name == name) return &type;
    return nullptr;
}

std::vector<std::string> NodeType::keys() const {
    std::vector<std::string> all{"type", "style", "children"};
    for (const Property* property : properties) all.emplace_back(property->name);
    return all;
}
