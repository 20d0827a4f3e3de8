// Text on the screen. Width and height are right at once after a change, also detached and without a window.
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
    double lineHeight = 0; // in font sizes; 0: what the font says
    bool bold = false;
    double sheen = 0; // so much white at the letters' tops, and less at their feet
};

Size measureText(std::string_view text, const TextStyle& style, double wrapWidth = 0);

class Label : public Node {
  public:
    static std::shared_ptr<Label> create(std::string_view text = "", const TextStyle& style = {});
    void setText(std::string_view text);
    const std::string& text() const { return content; }
    void setStyle(const TextStyle& style);
    const TextStyle& style() const { return looks; }
    void setFont(std::string_view file);
    void setFontSize(double size);
    void setTextColor(Color color); // a label has one colour: the same as setColor
    void setColor(Color color) override;
    void setOutline(std::optional<Outline> outline);
    void setShadow(std::optional<Shadow> shadow);
    void setAlign(Align align, VerticalAlign vertical = VerticalAlign::Top);
    Align align() const { return across; }
    VerticalAlign verticalAlign() const { return down; }
    void setArea(Size area); // text wraps and is cut there; a height of 0 only wraps; {} makes the label as
                             // large as its text
    Size area() const { return fixed; }
    void setSize(Size size) override { setArea(size); }
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  protected:
    void squeezeChanged() override { changed(); }

  private:
    void changed();
    std::string content;
    TextStyle looks;
    Align across = Align::Left;
    VerticalAlign down = VerticalAlign::Top;
    Size fixed;
    struct Lines;
    mutable std::shared_ptr<const Lines> lines; // laid out again after a change
};

// Digits and a few signs as pictures: the glyphs of a picture font in Font/<name>. An unknown character is
// drawn in the default font.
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

// Texts and pictures in a row that wraps within a fixed width.
class RichText : public Node {
  public:
    struct Element {
        int tag = 0;
        Color color = {};
        int opacity = 255;
        std::string text = {}; // or
        std::string picture = {};
        std::string font = {};
        double size = 22;
        bool markup = false; // <font color=00e520>...</font> and \n; never for what players wrote
    };
    static std::shared_ptr<RichText> create(double width = 0); // 0: one line as long as it gets
    void append(Element element);
    void removeAll();
    void setWidth(double width);
    void setAlign(Align align);
    void setLineHeight(double fontSizes); // of its rows, 1.4 unless set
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
    Align across = Align::Left;
    struct Runs;
    mutable std::shared_ptr<const Runs> runs;
};
