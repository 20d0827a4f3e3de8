#include "core/Log.h"
#include "core/Text.h"
#include "engine/Label.h"
#include "engine/Painter.h"
#include "engine/Text.h"

struct PictureLabel::Glyphs {
    std::vector<std::string> texts; // of the characters without a picture
    std::vector<TextPiece> pieces;
    TextBlock block;
    mutable LetterScale scale;
};

// What the picture of a character is called: most are called as they look.
static std::string pictureName(char32_t character) {
    static constexpr std::pair<char32_t, const char*> names[] = {
        {'+', "plus"}, {'-', "minus"}, {'/', "slash"},  {',', "comma"},
        {'.', "dot"},  {':', "colon"}, {'%', "percent"}};
    for (auto& [sign, name] : names)
        if (sign == character) return name;
    return fromCodepoints({&character, 1});
}

std::shared_ptr<PictureLabel> PictureLabel::create(std::string_view font, std::string_view text) {
    auto label = std::make_shared<PictureLabel>();
    label->squeeze = Squeeze::Evenly;
    label->content = text;
    label->setFont(font);
    return label;
}

void PictureLabel::setText(std::string_view text) {
    if (text == content) return;
    content = text;
    changed();
}

void PictureLabel::setFont(std::string_view font) {
    fontName = font;
    changed();
}

void PictureLabel::changed() {
    auto made = std::make_shared<Glyphs>();
    std::string folder =
        (fontName.starts_with("Font/") ? "" : "Font/") + fontName.substr(0, fontName.rfind('.')) + "/";
    // A letter of the default font is as high as the digits.
    double digit = Pictures_Exists(folder + "0") ? Pictures_Get(folder + "0")->size.height : 0;
    if (digit <= 0 && !fontName.empty()) Log_Once(LogLevel_Warning, "there is no picture font " + folder);
    TextStyle plain;
    if (digit > 0) plain.size = digit;
    plain.outline = Outline{};

    std::u32string characters = toCodepoints(content);
    made->texts.reserve(characters.size());
    for (std::size_t i = 0; i < characters.size(); i++) {
        bool level = characters.compare(i, 2, U"LV") == 0 && Pictures_Exists(folder + "LV");
        std::string file = folder + (level ? "LV" : pictureName(characters[i]));
        if (characters[i] > ' ' && Pictures_Exists(file))
            made->pieces.push_back({{}, plain, Pictures_Get(file)});
        else
            made->pieces.push_back(
                {made->texts.emplace_back(fromCodepoints({&characters[i], 1})), plain, {}});
        if (level) i++;
    }
    made->block = layOutText(made->pieces, 0);
    glyphs = made;
    setSize(made->block.size);
}

void PictureLabel::draw(Painter& painter) {
    if (glyphs) drawText(painter, glyphs->block, glyphs->pieces, size().height, size().height, glyphs->scale);
}

NodePtr PictureLabel::cloneSelf() const {
    auto copy = create(fontName, content);
    copyPropertiesTo(*copy);
    return copy;
}
