// Collects what nodes draw into few batches. Colours are premultiplied from loading to the screen.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include <memory>
#include <span>
#include <vector>

struct MeshVertex {
    Vec2 place; // in the node's own space
    Vec2 uv;    // 0 to 1 of the texture, y down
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
        ColorProgram program = ColorProgram::Normal;
        BlendFactor source = BlendFactor::One, destination = BlendFactor::OneMinusSourceAlpha;
    };
    Look look;

    // The whole picture into a rectangle of the node's own space; nine-patches keep their edges.
    virtual void picture(const Picture& picture, const Rect& where, bool flipX = false,
                         bool flipY = false) = 0;
    virtual void picture(const Picture& picture, const Rect& where, const Affine& within, Color tint) = 0;
    virtual void mesh(const Texture& texture, std::span<const MeshVertex> vertices,
                      std::span<const std::uint16_t> triangles) = 0;
    virtual void fill(const Rect& where, Color color) = 0;
    virtual void pushClip(const Rect& where) = 0; // intersects with what is there; follows the node's scaling
    virtual void popClip() = 0;
};

// Counts instead of drawing, for tests and for frames without a window.
class CountingPainter;

// Draws with OpenGL ES 2 into the current context.
class GlPainter;
struct DrawStatistics {
    int drawCalls = 0, quads = 0, textures = 0;
};
std::unique_ptr<Painter> makeGlPainter(); // the context must be current
void beginFrame(Painter& painter, Color background);
DrawStatistics endFrame(Painter& painter);
