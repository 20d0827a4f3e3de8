// Nodes that show a picture, a part of a picture, or a colour.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"

// A node that has the size of its picture, unless setSize() was called.
class PictureNode : public Node {
  public:
    void setSize(Size size) override;

  protected:
    void fitTo(const Picture& picture);
    void copyTo(PictureNode& copy) const;

  private:
    bool hasCustomSize = false;
};

class Sprite : public PictureNode {
  public:
    static std::shared_ptr<Sprite> create(std::string_view picture = "", ResType type = ResType::File);
    void setPicture(std::string_view name, ResType type = ResType::File);
    void setPicture(PicturePtr picture);
    const PicturePtr& picture() const { return shownPicture; }
    void setFlip(bool x, bool y);
    bool flippedX() const { return flipX; }
    bool flippedY() const { return flipY; }
    void setLight(bool on); // true: adds the picture's colours to those behind it
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    PicturePtr shownPicture;
    bool flipX = false, flipY = false, isLight = false;
};

// Returns a sprite that shows a scaled picture through a mask: the picture's alpha is multiplied by the
// mask's. The mask has its own scale. It lies in the picture's centre if `centred` is set, else in the
// lower-left corner.
std::shared_ptr<Sprite> maskedSprite(std::string_view picture, double scale, std::string_view mask,
                                     double maskScale, bool centred);

// A rectangle of one colour. Its opacity doesn't apply to its children.
class ColorLayer : public Layer {
  public:
    static std::shared_ptr<ColorLayer> create(Color color, Size size = {1136, 640});
    void draw(Painter& painter) override;
    bool multipliesOpacity() const override { return false; }
    NodePtr cloneSelf() const override;
};

// Shows a percentage of its picture: from the left or right side, or as a sector that begins at twelve
// o'clock.
class Indicator : public PictureNode {
  public:
    enum class Kind { FromLeft, FromRight, Clockwise, CounterClockwise };
    static std::shared_ptr<Indicator> create(std::string_view picture, Kind kind,
                                             ResType type = ResType::File);
    void setPicture(std::string_view name, ResType type = ResType::File);
    void setKind(Kind kind) { shownKind = kind; }
    void setPercent(double percent); // clamped to 0 to 100
    double percent() const { return shownPercent; }
    void draw(Painter& painter) override;
    NodePtr cloneSelf() const override;

  private:
    PicturePtr shownPicture;
    Kind shownKind = Kind::FromLeft;
    double shownPercent = 100;
};

// Returns all nodes below `node` that are marked as sprites, by the tag 102.
std::vector<NodePtr> getAllSprites(Node& node);
