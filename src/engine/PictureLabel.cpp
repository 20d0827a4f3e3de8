#include "core/Log.h"
#include "core/Text.h"
#include "engine/Label.h"
#include "engine/Painter.h"
#include "engine/Text.h"

struct PictureLabel::Glyphs {
    std::vector<std::string> texts; // characters that the picture font lacks; `pieces` has views of them
    std::vector<TextPiece> pieces;
    TextBlock block;
    mutable LetterScale scale;
};

// The file name of a character's picture: the character itself, or a word for punctuation.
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
    auto newGlyphs = std::make_shared<Glyphs>();
    std::string folder =
        (fontName.starts_with("Font/") ? "" : "Font/") + fontName.substr(0, fontName.rfind('.')) + "/";
    // Characters without a picture are drawn in the default font, as high as the digits' pictures.
    double digitHeight = Pictures_Exists(folder + "0") ? Pictures_Get(folder + "0")->size.height : 0;
    if (digitHeight <= 0 && !fontName.empty())
        Log_Once(LogLevel_Warning, "there is no picture font " + folder);
    TextStyle style;
    if (digitHeight > 0) style.size = digitHeight;
    style.outline = Outline{};

    std::u32string characters = toCodepoints(content);
    newGlyphs->texts.reserve(characters.size());
    for (std::size_t i = 0; i < characters.size(); i++) {
        bool isLevel = characters.compare(i, 2, U"LV") == 0 && Pictures_Exists(folder + "LV");
        std::string file = folder + (isLevel ? "LV" : pictureName(characters[i]));
        if (characters[i] > ' ' && Pictures_Exists(file))
            newGlyphs->pieces.push_back({{}, style, Pictures_Get(file)});
        else
            newGlyphs->pieces.push_back(
                {newGlyphs->texts.emplace_back(fromCodepoints({&characters[i], 1})), style, {}});
        if (isLevel) i++;
    }
    newGlyphs->block = layOutText(newGlyphs->pieces, 0);
    glyphs = newGlyphs;
    setSize(newGlyphs->block.size);
}

void PictureLabel::draw(Painter& painter) {
    if (glyphs) drawText(painter, glyphs->block, glyphs->pieces, size().height, size().height, glyphs->scale);
}

NodePtr PictureLabel::cloneSelf() const {
    auto copy = create(fontName, content);
    copyPropertiesTo(*copy);
    return copy;
}
