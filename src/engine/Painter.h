// The interface with which nodes draw pictures, letters and boxes. The painter collects these in few batches,
// and draws them at the end of the frame. Pictures are premultiplied by alpha, from loading to the screen.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include <memory>
#include <span>
#include <vector>

struct LetterQuad {
    const Texture* sheet;
    Rect rect; // in the node's own coordinates
    Rect uv;   // 0 to 1 of the sheet, y down
};

// Makes letters lighter towards their top: mixes white into their colour, with the share `white` at the
// height `high`, and less at the height `low`. Heights are in the node's own coordinates.
struct Sheen {
    double low = 0, high = 0, white = 0;
};

struct DrawStatistics {
    int drawCalls = 0, quads = 0, textures = 0;
};

class Painter {
  public:
    virtual ~Painter() = default;

    // How the current node is drawn. The Director sets it before it calls the node's draw().
    struct Look {
        Affine toScreen;    // from the node's coordinates to design units of the screen
        double opacity = 1; // all ancestors' opacities multiplied
        Color tint;
        double ownOpacity = 1;
        ProgramType program = ProgramType::Normal;
        BlendFactor source = BlendFactor::One, destination = BlendFactor::OneMinusSourceAlpha;

        bool seeThrough() const {
            const double totalOpacity = opacity * ownOpacity;
            return totalOpacity > 0 && (totalOpacity < 1 || program == ProgramType::Translucent);
        }
    };
    Look look;

    // Draws the whole picture into a rectangle in the node's own coordinates. A nine-patch keeps its edges.
    virtual void drawPicture(const Picture& picture, const Rect& rect, bool flipX = false,
                             bool flipY = false) = 0;
    // Draws the picture like the function above, but applies `transform` first. `tint` is multiplied with the
    // node's own.
    virtual void drawPicture(const Picture& picture, const Rect& rect, const Affine& transform,
                             Color tint) = 0;
    // Draws a sector of the picture, for round progress displays: `share` (0 to 1) of a full turn around its
    // centre, from twelve o'clock.
    virtual void drawSector(const Picture& picture, const Rect& rect, double share, bool clockwise) = 0;
    // Fills a rectangle. Like drawLetters(), applies the node's opacity to `color`, but not the node's tint.
    virtual void fill(const Rect& rect, Color color) = 0;
    // Draws rendered letters. Nodes call drawText() (Text.h) instead, which uses this function.
    virtual void drawLetters(std::span<const LetterQuad> letters, Color color, const Sheen& sheen) = 0;
    // Clips to a rectangle in the node's own coordinates, within the clips that are already set.
    // `fadeWidths`: how wide the content fades out at the right edge (x) or at the lower one (y).
    virtual void pushClip(const Rect& rect, Vec2 fadeWidths = {}) = 0;
    virtual void popClip() = 0;
    virtual bool isVisible(const Rect& rect) const = 0; // is any part of it on screen and inside the clips?
    // Begins to fade a node as a whole, so that its overlapping parts don't show through each other:
    // everything until endFadeGroup() is drawn opaquely into one off-screen picture, which is then shown with
    // the node's opacity. Returns false if the node is opaque or out of sight, or if there is no space for
    // the picture: then draw the node as usual, and don't call endFadeGroup().
    virtual bool beginFadeGroup(const Rect& rect) = 0;
    virtual void endFadeGroup() = 0;

    // The image that the painter draws: it has `width` x `height` pixels, and shows the rectangle `area` of
    // the screen, in design units.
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

// Makes the painter that draws with OpenGL; needs a current GL context. `forceGpuBatches`: see AppOptions.
std::unique_ptr<Painter> makeGlPainter(bool forceGpuBatches = false);
// For tests and benchmarks: makes a painter that prepares and counts everything, but draws nothing.
std::unique_ptr<Painter> makeCountingPainter();
void beginFrame(Painter& painter, Color background); // begins an image as large as the screen
DrawStatistics endFrame(Painter& painter);
