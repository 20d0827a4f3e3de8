// The widgets that don't scroll: button, image, panel, progress bar, checkbox and text field. The others are
// in Views.h.
#pragma once
#include "engine/Widget.h"

class Button : public Widget {
  public:
    Button();
    static std::shared_ptr<Button> create();
    enum class Look { Normal, Pressed, Disabled };
    void setPicture(Look look, std::string_view name, ResType type = ResType::File);
    void setPictures(std::string_view normal, std::string_view pressed, std::string_view disabled,
                     ResType type = ResType::File);
    void setZoomWhenPressed(bool on);
    void setText(std::string_view text);
    const std::string& text() const;
    Label& title(); // the label on the button
    void setSize(Size size) override;
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  protected:
    void pressedChanged(bool pressed) override;

  private:
    PicturePtr pictures[3];
    std::shared_ptr<Label> label;
    bool zooms = false, pressed = false;
};

// Shows a picture in its own size or, after a call of setSize(), stretched to that size.
class Image : public Widget {
  public:
    static std::shared_ptr<Image> create(std::string_view picture = "", ResType type = ResType::File);
    void setPicture(std::string_view name, ResType type = ResType::File);
    const PicturePtr& picture() const { return shownPicture; }
    void setWidth(double width) { setSize({width, size().height}); }
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    PicturePtr shownPicture;
};

class Panel : public Widget {
  public:
    static std::shared_ptr<Panel> create(Size size = {});
    void setBackground(std::string_view picture, ResType type = ResType::File);
    void setBackgroundColor(std::optional<Color> color);
    // Tiles the panel with this picture, scaled a little so that no tile is cut off.
    void setPattern(std::string_view picture);
    void setClipping(bool on) { clipping = on; }
    bool clips() const override { return clipping; }
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  protected:
    void copyPanelTo(Panel& copy) const;

  private:
    PicturePtr background, pattern;
    std::optional<Color> fillColor;
    bool clipping = false;
};

class ProgressBar : public Widget {
  public:
    static std::shared_ptr<ProgressBar> create(std::string_view picture = "", ResType type = ResType::File);
    void setPicture(std::string_view name, ResType type = ResType::File);
    void setPercent(double percent); // clamped to 0 to 100; NaN is ignored
    double percent() const { return shownPercent; }
    void setFromRight(bool on) { fromRight = on; }
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    PicturePtr shownPicture;
    double shownPercent = 100;
    bool fromRight = false;
};

class CheckBox : public Widget {
  public:
    static std::shared_ptr<CheckBox> create();
    void setPictures(std::string_view box, std::string_view mark, ResType type = ResType::File);
    void setBox(std::string_view name, ResType type = ResType::File);
    void setMark(std::string_view name, ResType type = ResType::File);
    void setSelected(bool on); // ticks the box or not, without calling the function of onChange()
    bool selected() const { return ticked; }
    // Sets the function that is called after a tap.
    void onChange(std::function<void(bool selected)> function) { changed = std::move(function); }
    void touched(TouchPhase phase, const Touch& touch) override;
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    PicturePtr box, mark;
    std::function<void(bool)> changed;
    bool ticked = false;
};

// A text input. A tap inside opens the keyboard; a tap elsewhere, or hiding or removing the field, closes it.
class TextField : public Widget {
  public:
    TextField();
    static std::shared_ptr<TextField> create();
    void setText(std::string_view text);
    const std::string& text() const { return content; }
    void setPlaceholder(std::string_view text);
    const std::string& placeholder() const { return hint; }
    void setPlaceholderColor(Color color);
    void setTextColor(Color color);
    void setStyle(const TextStyle& style);
    void setMaxLength(int characters); // 0: no limit
    void setHidden(bool hidden);       // true: shows dots in place of the characters, as for a password
    void setSize(Size size) override;
    bool isKeyboardOpen() const { return isOpen; }
    void openKeyboard();
    std::function<void()> onChanged; // called after changes by the player, not by code

    // The touch dispatcher calls these functions with the keyboard's input while the field has the focus; see
    // TouchTarget.
    void typed(std::string_view text) override;
    void composing(std::string_view text) override;
    void key(Key key) override;
    void closeKeyboard() override;

    void touched(TouchPhase phase, const Touch& touch) override;
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  protected:
    void exited() override;

  private:
    void changed();
    void drawCaret(Painter& painter) const;
    // Returns the height of a row of text if the field has several rows: its style must have a line height,
    // and the field must be at least two rows high. Returns 0 for a field with a single row, which scrolls
    // sideways.
    double rowHeight() const;
    struct CaretPlace {
        int row = 0;
        double x = 0; // distance from the text's left edge
    };
    CaretPlace placeAfter(std::size_t characters) const; // where the first characters of shownText() end
    // Returns the number of characters before the caret place that is nearest to the finger.
    std::ptrdiff_t caretIndexAt(Vec2 finger) const;
    void moveCaret(std::ptrdiff_t to);
    // The text as it is displayed: as dots after setHidden(true), and with the text that the player is
    // still composing with an input method.
    std::u32string shownText() const;

    std::string content, hint;
    std::u32string characters, // the same text as `content`, one element for each character
        draft;                 // text that the player is still composing with an input method
    std::size_t caret = 0;
    TextStyle textStyle;
    Color hintColor{150, 140, 125, 255};
    std::shared_ptr<Label> line;
    int maxLength = 0;
    // How far the text is moved left, or up if it has several rows, to show the caret.
    double scrollOffset = 0;
    bool hidesCharacters = false, isOpen = false;
    struct Blink;
    std::shared_ptr<Blink> blink;
};
