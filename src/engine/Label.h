// Labels show text. After each change of its text or style a label has the right size at once, even if it is
// in no scene or there is no window.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include <optional>
#include <string>

enum class Align { Left, Center, Right };
enum class VerticalAlign { Top, Center, Bottom };

struct Outline {
    Color color{0, 0, 0, 255};
    double width = 2;
    bool operator==(const Outline&) const = default;
};
struct Shadow {
    Color color{0, 0, 0, 255};
    Vec2 offset{2, -2};
    bool operator==(const Shadow&) const = default;
};

struct TextStyle {
    std::string font; // "" is the default font
    double size = 22; // a full-width character is as wide as this
    Color color;
    std::optional<Outline> outline;
    std::optional<Shadow> shadow;
    double lineHeight = 0; // a multiple of the font size; 0: as the font specifies
    bool bold = false;
    double sheen = 0; // the share of white (0 to 1) at the top of the letters; it decreases downwards
};

Size measureText(std::string_view text, const TextStyle& style, double wrapWidth = 0);

class Label : public Node {
  public:
    static std::shared_ptr<Label> create(std::string_view text = "", const TextStyle& style = {});
    void setText(std::string_view text);
    const std::string& text() const { return content; }
    void setStyle(const TextStyle& style);
    const TextStyle& style() const { return textStyle; }
    void setFont(std::string_view file);
    void setFontSize(double size);
    void setTextColor(Color color); // the same as setColor(): a label has only one colour
    void setColor(Color color) override;
    void setOutline(std::optional<Outline> outline);
    void setShadow(std::optional<Shadow> shadow);
    void setAlign(Align align, VerticalAlign vertical = VerticalAlign::Top);
    Align align() const { return horizontalAlignment; }
    VerticalAlign verticalAlign() const { return verticalAlignment; }
    // The text wraps at this width and is cut off at this height; a height of 0 cuts nothing off. {} makes
    // the label as large as its text.
    void setArea(Size area);
    Size area() const { return fixedSize; }
    void setSize(Size size) override { setArea(size); }
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  protected:
    void squeezeChanged() override { changed(); }

  private:
    void changed();
    std::string content;
    TextStyle textStyle;
    Align horizontalAlignment = Align::Left;
    VerticalAlign verticalAlignment = VerticalAlign::Top;
    Size fixedSize;
    struct Lines;
    mutable std::shared_ptr<const Lines> lines; // the text broken into lines; made anew after a change
};

// Shows digits and signs as pictures, for decorated numbers: the folder Font/<name> has a picture for each.
// Characters without a picture are drawn in the default font.
class PictureLabel : public Node {
  public:
    static std::shared_ptr<PictureLabel> create(std::string_view font, std::string_view text = "");
    void setText(std::string_view text);
    const std::string& text() const { return content; }
    void setFont(std::string_view font);
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    void changed();
    std::string content, fontName;
    struct Glyphs;
    mutable std::shared_ptr<const Glyphs> glyphs;
};

// Shows texts and pictures in a row that wraps within a fixed width.
class RichText : public Node {
  public:
    struct Element {
        int tag = 0;
        Color color = {};
        int opacity = 255;
        std::string text = {};
        std::string picture = {}; // if not empty, is shown instead of the text
        std::string font = {};
        double size = 22;
        // Interprets <font color=00e520>...</font> and \n. Never set it for texts that players wrote.
        bool markup = false;
    };
    static std::shared_ptr<RichText> create(double width = 0); // 0: never wraps
    void append(Element element);
    void removeAll();
    void setWidth(double width);
    void setAlign(Align align);
    void setLineHeight(double fontSizes); // a multiple of the font size, by default 1.4
    double measuredHeight() const;
    const std::vector<Element>& elements() const { return parts; }
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  protected:
    void squeezeChanged() override { changed(); }

  private:
    void changed();
    std::vector<Element> parts;
    double wrapWidth = 0, lineHeight = 1.4;
    Align horizontalAlignment = Align::Left;
    struct Runs;
    mutable std::shared_ptr<const Runs> runs;
};
