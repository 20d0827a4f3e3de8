// Collects what nodes draw into few batches. Colours are premultiplied from loading to the screen.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include <memory>
#include <span>
#include <vector>

struct LetterQuad {
    const Texture* sheet;
    Rect where; // in the node's own space
    Rect uv;    // 0 to 1 of the sheet, y down
};

// From `low` to `high` in the node's own space letters grow lighter.
struct Sheen {
    double low = 0, high = 0, white = 0;
};

struct DrawStatistics {
    int drawCalls = 0, quads = 0, textures = 0;
};

class Painter {
  public:
    virtual ~Painter() = default;

    // Where and how the current node draws; kept by the walk over the tree.
    struct Look {
        Affine toScreen;    // into design units of the screen
        double opacity = 1; // multiplied down the tree, without the node's own
        Color tint;
        double own = 1; // the node's own opacity
        ProgramType program = ProgramType::Normal;
        BlendFactor source = BlendFactor::One, destination = BlendFactor::OneMinusSourceAlpha;

        bool seeThrough() const {
            const double shows = opacity * own;
            return shows > 0 && (shows < 1 || program == ProgramType::Translucent);
        }
    };
    Look look;

    // The whole picture into a rectangle of the node's own space; nine-patches keep their edges.
    virtual void picture(const Picture& picture, const Rect& where, bool flipX = false,
                         bool flipY = false) = 0;
    // Moved by `within` first; `tint` comes on top of the node's own.
    virtual void picture(const Picture& picture, const Rect& where, const Affine& within, Color tint) = 0;
    // A share (0 to 1) of the picture around its centre, from twelve o'clock.
    virtual void sector(const Picture& picture, const Rect& where, double share, bool clockwise) = 0;
    // Both in that very colour: the node's opacity fades it, the node's tint does not touch it.
    virtual void fill(const Rect& where, Color color) = 0;
    virtual void letters(std::span<const LetterQuad> letters, Color color,
                         const Sheen& sheen) = 0; // see Text.h
    // Intersects with what is there, and follows the node's scaling. The picture may fade towards the right
    // edge or the lower one, over so much.
    virtual void pushClip(const Rect& where, Vec2 fades = {}) = 0;
    virtual void popClip() = 0;
    virtual bool sees(const Rect& where) const = 0; // is any of it on the screen and inside the clips?
    // Who is made of parts that overlap fades as one picture: what is drawn between the two is drawn in full, then
    // shown with the opacity that the look had. False, and no end to call, where nobody would see it.
    virtual bool beginWhole(const Rect& where) = 0;
    virtual void endWhole() = 0;

    // The part of the screen's design space that is drawn, and the pixels it fills.
    struct Target {
        Rect area;
        int width = 0, height = 0;
    };
    virtual void begin(const Target& onto, Color background) = 0;
    virtual DrawStatistics finish() = 0;
    double pixelsPerUnit() const { return target.area.width > 0 ? target.width / target.area.width : 1; }

  protected:
    Target target;
};

std::unique_ptr<Painter> makeGlPainter(bool asOnACard = false); // the context must be current
std::unique_ptr<Painter> makeCountingPainter();      // does all but the drawing: for tests and benchmarks
void beginFrame(Painter& painter, Color background); // the Director's screen
DrawStatistics endFrame(Painter& painter);
