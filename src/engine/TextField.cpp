#include "core/Callback.h"
#include "core/Text.h"
#include "engine/Director.h"
#include "engine/Painter.h"
#include "engine/Text.h"
#include "engine/Widgets.h"
#include <cmath>

// Lets the caret blink: it is visible for half a second, then hidden for half a second. Each change of the
// text or the caret's place makes it visible again.
struct TextField::Blink final : Animated {
    double sinceKey = 0;
    bool advance(Node& node, double seconds) override {
        sinceKey += seconds;
        return static_cast<TextField&>(node).isKeyboardOpen();
    }
};

TextField::TextField() : line(Label::create()), blink(std::make_shared<Blink>()) {
    line->setAnchor({0, 0.5});
    setTouch(true);
}
std::shared_ptr<TextField> TextField::create() { return std::make_shared<TextField>(); }

// --- text and look

void TextField::setText(std::string_view text) {
    characters = toCodepoints(text);
    if (maxLength > 0 && characters.size() > static_cast<std::size_t>(maxLength))
        characters.resize(static_cast<std::size_t>(maxLength));
    caret = characters.size();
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
    textStyle.color = color;
    changed();
}

void TextField::setStyle(const TextStyle& style) {
    textStyle = style;
    changed();
}

void TextField::setMaxLength(int limit) {
    maxLength = limit;
    setText(content);
}

void TextField::setHidden(bool on) {
    hidesCharacters = on;
    changed();
}

void TextField::setSize(Size size) {
    Widget::setSize(size);
    changed(); // the size decides whether the field has several rows
}

std::u32string TextField::shownText() const {
    std::u32string whole = hidesCharacters ? std::u32string(characters.size(), U'•') : characters;
    return whole.insert(caret, draft);
}

double TextField::rowHeight() const {
    const double height = textStyle.lineHeight * textStyle.size;
    return size().height >= 2 * height ? height : 0;
}

TextField::CaretPlace TextField::placeAfter(std::size_t count) const {
    if (rowHeight() == 0)
        return {0, measureText(fromCodepoints(shownText().substr(0, count)), textStyle).width};
    const std::string letters = fromCodepoints(shownText());
    const TextPiece piece{letters, textStyle, {}};
    const TextBlock block = layOutText({&piece, 1}, size().width);
    if (count == 0 || count > block.letters.size()) return {};
    const auto row = std::ranges::find_if(block.lines, [=](const TextLine& it) { return it.end >= count; });
    const PlacedLetter& last = block.letters[count - 1];
    return {static_cast<int>(row - block.lines.begin()),
            std::min<double>(last.x + last.width, size().width - 1)};
}

void TextField::changed() {
    content = fromCodepoints(characters);
    const std::u32string shownCharacters = shownText();
    TextStyle style = textStyle;
    if (shownCharacters.empty()) style.color = hintColor;
    line->setStyle(style);
    line->setText(shownCharacters.empty() ? hint : fromCodepoints(shownCharacters));
    blink->sinceKey = 0;
    const bool isMultiline = rowHeight() > 0;
    line->setAnchor({0, isMultiline ? 1 : 0.5});
    line->setArea({isMultiline ? size().width : 0, 0});

    // Scrolls the text until the caret is visible.
    const CaretPlace place = placeAfter(caret + draft.size());
    const double caretEnd = isMultiline ? (place.row + 1) * rowHeight() : place.x,
                 caretBegin = caretEnd - rowHeight(),
                 visibleLength = isMultiline ? size().height : size().width - 2,
                 textLength = isMultiline ? line->size().height : line->size().width;
    scrollOffset = isOpen ? std::clamp(scrollOffset, std::max(0.0, caretEnd - visibleLength), caretBegin) : 0;
    scrollOffset = std::clamp(scrollOffset, 0.0, std::max(0.0, textLength - visibleLength));
    line->setPosition(isMultiline ? Vec2{0, size().height + scrollOffset}
                                  : Vec2{-scrollOffset, size().height / 2});
}

void TextField::draw(Painter& painter) {
    painter.pushClip(box());
    drawPart(painter, *line);
    if (isOpen) drawCaret(painter);
    painter.popClip();
}

void TextField::drawCaret(Painter& painter) const {
    TextStyle plain = textStyle;
    plain.lineHeight = 0;
    const double height = measureText("|", plain).height;
    const CaretPlace begin = placeAfter(caret), end = placeAfter(caret + draft.size());
    const Vec2 origin = line->position(); // the text's upper-left corner; in a single row, its left middle
    const double from = origin.x + (begin.row == end.row ? begin.x : 0), at = origin.x + end.x,
                 low = origin.y - (end.row + 0.5) * rowHeight() - height / 2;
    // Underlines the text that is still being composed. If it has several rows, only the last one.
    painter.fill({from, low, at - from, 1}, textStyle.color);
    if (std::fmod(blink->sinceKey, 1.0) < 0.5) painter.fill({at, low, 2, height}, textStyle.color);
}

// --- keyboard

void TextField::openKeyboard() {
    if (isOpen) return;
    isOpen = true;
    animate(AnimationPhase::RealTime, blink);
    Director::get().touches().setFocus(self());
    changed();
}

void TextField::closeKeyboard() {
    if (!isOpen) return;
    isOpen = false;
    Director::get().touches().dropFocus(*this);
    // Adds the text that the player was still composing with an input method. Otherwise it would be missing
    // from a chat message if he taps "send" right after typing.
    if (!draft.empty()) return typed(fromCodepoints(draft));
    changed();
}

void TextField::exited() {
    closeKeyboard();
    Widget::exited();
}

void TextField::typed(std::string_view text) {
    draft.clear();
    std::u32string newCharacters = toCodepoints(text);
    // Removes control characters, such as line breaks.
    std::erase_if(newCharacters, [](char32_t character) { return character < U' ' || character == 0x7F; });
    const std::size_t charactersLeft =
        maxLength > 0 ? static_cast<std::size_t>(maxLength) - characters.size() : newCharacters.size();
    newCharacters.resize(std::min(newCharacters.size(), charactersLeft));
    characters.insert(caret, newCharacters);
    caret += newCharacters.size();
    changed();
    if (newCharacters.empty()) return;
    guardedCopy(onChanged);
}

void TextField::composing(std::string_view text) {
    draft = toCodepoints(text);
    changed();
}

void TextField::key(Key key) {
    if (!draft.empty() && key != Key::Back) return; // the input method handles the key
    switch (key) {
    case Key::Back:
    case Key::Menu:
    case Key::Enter:
        return closeKeyboard();
    case Key::Left:
        return moveCaret(static_cast<std::ptrdiff_t>(caret) - 1);
    case Key::Right:
        return moveCaret(static_cast<std::ptrdiff_t>(caret) + 1);
    case Key::Home:
        return moveCaret(0);
    case Key::End:
        return moveCaret(static_cast<std::ptrdiff_t>(characters.size()));
    case Key::Backspace:
        if (caret == 0) return;
        --caret;
        [[fallthrough]];
    case Key::Delete:
        if (caret == characters.size()) return;
        characters.erase(caret, 1);
        changed();
        guardedCopy(onChanged);
    }
}

void TextField::moveCaret(std::ptrdiff_t to) {
    caret = static_cast<std::size_t>(
        std::clamp<std::ptrdiff_t>(to, 0, static_cast<std::ptrdiff_t>(characters.size())));
    changed();
}

std::ptrdiff_t TextField::caretIndexAt(Vec2 finger) const {
    const std::string letters = fromCodepoints(shownText());
    const TextPiece piece{letters, textStyle, {}};
    const bool isMultiline = rowHeight() > 0;
    const TextBlock block = layOutText({&piece, 1}, isMultiline ? size().width : 0);
    const Vec2 at = finger - line->position();
    const double x = isMultiline ? std::clamp(at.x, 0.0, size().width - 1) : at.x;
    const auto row = isMultiline ? static_cast<std::size_t>(std::max(0.0, -at.y / rowHeight())) : 0;
    if (row >= block.lines.size()) return std::ssize(block.letters);
    const auto begin = block.letters.begin() + (row == 0 ? 0 : std::ptrdiff_t(block.lines[row - 1].end)),
               end = block.letters.begin() + std::ptrdiff_t(block.lines[row].end);
    const auto next =
        std::find_if(begin, end, [=](const PlacedLetter& letter) { return letter.x + letter.width / 2 > x; });
    return next - block.letters.begin();
}

void TextField::touched(TouchPhase phase, const Touch& touch) {
    if (phase == TouchPhase::Ended) {
        openKeyboard();
        if (draft.empty()) moveCaret(caretIndexAt(fromWorld(touch.current)));
    }
    Widget::touched(phase, touch);
}

NodePtr TextField::cloneSelf() const {
    auto copy = create();
    copyWidgetTo(*copy);
    copy->hint = hint;
    copy->textStyle = textStyle;
    copy->hintColor = hintColor;
    copy->maxLength = maxLength;
    copy->hidesCharacters = hidesCharacters;
    copy->setText(content);
    return copy;
}
