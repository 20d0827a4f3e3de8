// Converts what nodes draw into triangles in screen pixels, grouped into batches, each of which is one draw
// call. To need few of them, a batch may mix pictures from up to eight textures, letters, plain boxes and
// recoloured shapes (ProgramType), and triangles are clipped by ClipStack, not by the graphics card.
#pragma once
#include "engine/ClipStack.h"
#include "engine/Painter.h"
#include "engine/Texture.h"
#include <array>

struct BatchVertex {
    float x, y;
    std::uint16_t u, v;
    std::array<std::uint8_t, 4> color; // premultiplied
    std::uint8_t slot, program;        // slot: index in Batch::textures; program: ProgramType
    std::uint8_t kind;                 // BatchKind
    std::uint8_t isAdditive;           // 1: the colour is added to what is behind it
};
enum BatchKind : std::uint8_t {
    BatchKind_Picture,
    BatchKind_Letters,
    BatchKind_Plain,
    BatchKind_Sharpened // a picture that is enlarged so much that it would look blurred
};

struct Batch {
    std::size_t firstIndex = 0, firstVertex = 0, vertexCount = 0;
    BlendFactor source = BlendFactor::One, destination = BlendFactor::OneMinusSourceAlpha;
    std::array<const Texture*, 8> textures{};
    int textureCount = 0;
    bool recolors = false; // some shape has another ProgramType than Normal, such as Gray
    // Has BatchKind_Sharpened pictures, for which the shader samples the texture five times per pixel. Such a
    // batch has at most two textures, because shaders for few textures are faster.
    bool sharpens = false;
};

struct Drawing {
    std::vector<BatchVertex> vertices;
    std::vector<std::uint16_t> indices; // relative to the batch's first vertex
    std::vector<Batch> batches;
    void clear(); // keeps the allocated memory
};

class BatchPainter : public Painter {
  public:
    BatchPainter();
    void drawPicture(const Picture& picture, const Rect& rect, bool flipX, bool flipY) override;
    void drawPicture(const Picture& picture, const Rect& rect, const Affine& transform, Color tint) override;
    void drawSector(const Picture& picture, const Rect& rect, double share, bool clockwise) override;
    void fill(const Rect& rect, Color color) override;
    void drawLetters(std::span<const LetterQuad> letters, Color color, const Sheen& sheen) override;
    void pushClip(const Rect& rect, Vec2 fadeWidths = {}) override {
        clips.push(rect, toPixels(), fadeWidths);
    }
    void popClip() override { clips.pop(); }
    bool isVisible(const Rect& rect) const override { return clips.isVisible(toPixels().bounds(rect)); }
    bool beginFadeGroup(const Rect& rect) override;
    void endFadeGroup() override;
    void begin(const Target& onto, Color background) override;
    DrawStatistics finish() override;

  protected:
    // Called before a texture is drawn, to load it. Returns false if it can't be loaded.
    virtual bool loadForDrawing(const Texture&) { return true; }
    int mostTextures = 8; // per batch
    Drawing drawing;
    // Nodes that are faded as a whole (beginFadeGroup) are collected in `fadeGroups`, which is drawn first,
    // opaquely, into the off-screen texture `sheet`. `drawing` then shows them with their opacity.
    Drawing fadeGroups;
    Texture sheet;
    Color background;

  private:
    using Point = ClipStack::Point;
    Affine toPixels() const { return unitsToPixels.after(look.toScreen); }
    bool hidesAll(const Texture& texture, const Rect& rect, const Affine& matrix) const;
    void drawTransformed(const Picture& picture, const Rect& rect, const Affine& matrix, bool flipX,
                         bool flipY);
    // Draws a text in place of a picture: the word, if the picture consists only of one, or the name of a
    // missing picture.
    void drawTextFor(const Picture& picture, const Rect& rect);
    // To draw a shape, call these functions in this order; the last one for each rectangle of the shape.
    void setBrushColor(Color color, bool tinted);
    void prepare(const Texture* texture, BatchKind kind, std::size_t corners);
    void addQuad(const Affine& matrix, const Rect& rect, const Rect& uv, bool isUnclipped = false);

    void emit(std::span<const Point> corners, bool fades = false);
    void shade(std::span<const Point> corners, BatchVertex* vertices, bool fades) const;

    // The node that is now being faded as a whole: its place on the screen and on the off-screen texture
    // `sheet`, and the painter's state from before beginFadeGroup(), which endFadeGroup() restores.
    struct FadeGroup {
        Rect screenRect, sheetRect;
        Look look;
        Target target;
        Affine unitsToPixels;
        ClipStack clips;
    };
    std::optional<FadeGroup> fading;
    // The next free place on the off-screen texture `sheet`, which faded nodes fill row by row.
    Vec2 freePlace{0, 0};
    double nextRow = 0; // where on `sheet` the next row of nodes begins

    Affine unitsToPixels;
    ClipStack clips;
    BatchVertex brush{}; // the values that all vertices of the current shape share
    // A vertical gradient, used instead of brush.color for letters with a sheen: the colour `from` at the
    // height `low`, the colour `to` at the height `high`, in pixels.
    struct Ramp {
        double low = 0, high = 0;
        std::array<std::uint8_t, 4> from{}, to{};
    };
    std::optional<Ramp> ramp;
    int quadCount = 0;
};
