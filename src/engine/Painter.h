// Collects what nodes draw into few batches. Colours are premultiplied by alpha, from loading to the screen.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include <memory>
#include <span>
#include <vector>

struct LetterQuad {
    const Texture* sheet;
    Rect where; // in the node's own coordinates
    Rect uv;    // 0 to 1 of the sheet, y down
};

// Letters get lighter towards the top: from `low` to `high`, in the node's own coordinates, more white is
// mixed in, up to the share `white`.
struct Sheen {
    double low = 0, high = 0, white = 0;
};

struct DrawStatistics {
    int drawCalls = 0, quads = 0, textures = 0;
};

class Painter {
  public:
    virtual ~Painter() = default;

    // How the current node draws; set before each node by the loop that draws the tree.
    struct Look {
        Affine toScreen;    // into design units of the screen
        double opacity = 1; // all ancestors' opacities multiplied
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

    // Draws the whole picture into a rectangle in the node's own coordinates; nine-patches keep their edges.
    virtual void picture(const Picture& picture, const Rect& where, bool flipX = false,
                         bool flipY = false) = 0;
    // Draws the picture like the function above, but transformed by `within` first. `tint` is multiplied with
    // the node's own.
    virtual void picture(const Picture& picture, const Rect& where, const Affine& within, Color tint) = 0;
    // Draws a sector of the picture, from twelve o'clock around its centre. `share`: 0 to 1.
    virtual void sector(const Picture& picture, const Rect& where, double share, bool clockwise) = 0;
    // fill() and letters() apply the node's opacity to `color`, but not the node's tint.
    virtual void fill(const Rect& where, Color color) = 0;
    virtual void letters(std::span<const LetterQuad> letters, Color color,
                         const Sheen& sheen) = 0; // for drawText() in Text.h
    // Clips to a rectangle in the node's own coordinates, within the clips that are already set. `fades`: how
    // wide the content fades out at the right edge (x) or at the lower one (y).
    virtual void pushClip(const Rect& where, Vec2 fades = {}) = 0;
    virtual void popClip() = 0;
    virtual bool sees(const Rect& where) const = 0; // is any part of it on screen and inside the clips?
    // For a half transparent node of overlapping parts, which must not show through each other: everything
    // until endFadeGroup() is drawn opaquely into one picture, which then gets the look's opacity. Returns
    // false if the node is opaque or out of sight: draw it as usual, and don't call endFadeGroup().
    virtual bool beginFadeGroup(const Rect& where) = 0;
    virtual void endFadeGroup() = 0;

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

// Needs a current GL context. `forceGpuBatches`: several textures to a batch, even with a software renderer.
std::unique_ptr<Painter> makeGlPainter(bool forceGpuBatches = false);
std::unique_ptr<Painter> makeCountingPainter();      // does everything but draw: for tests and benchmarks
void beginFrame(Painter& painter, Color background); // onto the Director's screen
DrawStatistics endFrame(Painter& painter);
