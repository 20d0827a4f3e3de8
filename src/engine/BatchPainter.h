// Turns what nodes draw into triangles in pixels of the screen. Pictures of up to eight textures, letters,
// plain boxes and all colour programs share one batch, and clips are cut here, so that few draw calls are
// left.
#pragma once
#include "engine/Painter.h"
#include "engine/Texture.h"
#include <array>

struct BatchVertex {
    float x, y;
    std::uint16_t u, v;
    std::array<std::uint8_t, 4> color; // premultiplied
    std::uint8_t slot, program;
    std::uint8_t kind;  // BatchKind
    std::uint8_t light; // 1 adds to what is there
};
enum BatchKind : std::uint8_t {
    BatchKind_Picture,
    BatchKind_Letters,
    BatchKind_Plain,
    BatchKind_Sharpened // a picture much larger than it is drawn
};

struct Batch {
    std::size_t firstIndex = 0, firstVertex = 0, vertices = 0;
    BlendFactor source = BlendFactor::One, destination = BlendFactor::OneMinusSourceAlpha;
    std::array<const Texture*, 8> textures{};
    int textureCount = 0;
    bool recolors = false; // some colour program other than the normal one
    bool sharpens = false; // looks at each place five times, so it has no more than two textures
};

struct Drawing {
    std::vector<BatchVertex> vertices;
    std::vector<std::uint16_t> indices; // counted from the batch's first vertex
    std::vector<Batch> batches;
    void clear(); // but its room stays
};

class BatchPainter : public Painter {
  public:
    BatchPainter();
    void picture(const Picture& picture, const Rect& where, bool flipX, bool flipY) override;
    void picture(const Picture& picture, const Rect& where, const Affine& within, Color tint) override;
    void sector(const Picture& picture, const Rect& where, double share, bool clockwise) override;
    void fill(const Rect& where, Color color) override;
    void letters(std::span<const LetterQuad> letters, Color color, const Sheen& sheen) override;
    void pushClip(const Rect& where, Vec2 fades = {}) override;
    void popClip() override;
    bool sees(const Rect& where) const override { return sees(where, toPixels()); }
    bool beginWhole(const Rect& where) override;
    void endWhole() override;
    void begin(const Target& onto, Color background) override;
    DrawStatistics finish() override;

  protected:
    virtual bool ready(const Texture&) { return true; } // false: it cannot be loaded
    int mostTextures = 8;                               // in a batch
    Drawing drawing;
    Drawing wholes; // into the sheet, before all else
    Texture sheet;  // of those who fade
    Color background;

  private:
    struct Point {
        double x, y, u, v;
    };
    struct Plane { // what lies on its positive side is seen
        double x, y, distance;
        double of(const Point& p) const { return x * p.x + y * p.y + distance; }
    };
    struct Clip {
        Rect box;
        std::vector<Plane> slanted;  // the edges of clips that are turned
        std::optional<Plane> fade{}; // from 0 at the edge to 1, where all is seen
    };
    Affine toPixels() const { return unitsToPixels.after(look.toScreen); }
    bool sees(const Rect& where, const Affine& matrix) const;
    bool holds(const Rect& box) const; // in pixels: no clip cuts it, and it doesn't fade
    bool hidesAll(const Texture& texture, const Rect& where, const Affine& matrix) const;
    void shape(const Picture& picture, const Rect& where, const Affine& matrix, bool flipX, bool flipY);
    void textFor(const Picture& picture, const Rect& where); // a word, or the name of what is missing
    void prepare(const Texture* texture, BatchKind kind, std::size_t corners);
    void quad(const Affine& matrix, const Rect& where, const Rect& uv, bool whole = false);
    void polygon(std::span<const Point> corners);
    void cut(std::span<const Point> corners, const Rect& around);
    void emit(std::span<const Point> corners, const Plane* fade = nullptr);
    void shade(std::span<const Point> corners, BatchVertex* vertices, const Plane* fade) const;
    void paint(Color color, bool tinted);

    struct Whole { // where it is shown, and what holds again after it
        Rect onScreen, onSheet;
        Look look;
        Target target;
        Affine unitsToPixels;
        std::vector<Clip> clips;
    };
    std::optional<Whole> fading;
    Vec2 shelf{0, 0}; // the next place on the sheet
    double shelfTop = 0;

    Affine unitsToPixels;
    std::vector<Clip> clips;
    std::vector<Point> cutFrom, cutTo;
    BatchVertex brush{}; // what all corners of the current shape share
    struct Ramp {        // but for letters with a sheen, in pixels
        double low = 0, high = 0;
        std::array<std::uint8_t, 4> from{}, to{};
    };
    std::optional<Ramp> ramp;
    int quadCount = 0;
};
