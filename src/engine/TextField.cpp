#include "core/Callback.h"
#include "core/Text.h"
#include "engine/Painter.h"
#include "engine/Widgets.h"

std::shared_ptr<TextField> TextField::create() {
    auto field = std::make_shared<TextField>();
    field->line = Label::create();
    field->line->setAnchor({0, 0.5});
    field->setTouch(true);
    field->changed();
    return field;
}

void TextField::setText(std::string_view text) {
    content = validText(text);
    changed();
}

void TextField::setPlaceholder(std::string_view text) {
    hint = text;
    changed();
}

void TextField::setPlaceholderColor(Color color) {
    hintColor = color;
    changed();
}

void TextField::setTextColor(Color color) {
    looks.color = color;
    changed();
}

void TextField::setStyle(const TextStyle& style) {
    looks = style;
    changed();
}

void TextField::setMaxLength(int characters) {
    maxLength = characters;
    changed();
}

void TextField::setHidden(bool on) {
    hidden = on;
    changed();
}

void TextField::openKeyboard() { isOpen = true; }
void TextField::closeKeyboard() { isOpen = false; }

void TextField::typed(std::string_view text) {
    content += validText(text);
    changed();
    guarded(onChanged);
}

void TextField::key(Key key) {
    if (key == Key::Back || key == Key::Enter) return closeKeyboard();
    if (key != Key::Backspace || content.empty()) return;
    auto codepoints = toCodepoints(content);
    codepoints.pop_back();
    content = fromCodepoints(codepoints);
    changed();
    guarded(onChanged);
}

void TextField::touched(TouchPhase phase, const Touch& touch) {
    if (phase == TouchPhase::Ended) openKeyboard();
    Widget::touched(phase, touch);
}

void TextField::exited() { closeKeyboard(); }

void TextField::changed() {
    auto codepoints = toCodepoints(content);
    if (maxLength > 0 && codepoints.size() > static_cast<std::size_t>(maxLength)) {
        codepoints.resize(static_cast<std::size_t>(maxLength));
        content = fromCodepoints(codepoints);
    }
    TextStyle style = looks;
    if (content.empty()) style.color = hintColor;
    line->setStyle(style);
    line->setText(content.empty() ? hint : hidden ? std::string(codepoints.size(), '*') : content);
}

void TextField::draw(Painter& painter) {
    line->setPosition(0, size().height / 2);
    drawPart(painter, *line);
}

NodePtr TextField::cloneSelf() const {
    auto copy = create();
    copyWidgetTo(*copy);
    copy->content = content;
    copy->hint = hint;
    copy->looks = looks;
    copy->hintColor = hintColor;
    copy->maxLength = maxLength;
    copy->hidden = hidden;
    copy->changed();
    return copy;
}
