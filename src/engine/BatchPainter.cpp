#include "engine/BatchPainter.h"
#include "engine/Text.h"
#include "engine/Texture.h"
#include "engine/Theme.h"
#include <cmath>

namespace {
constexpr std::size_t MostVertices = 60000; // per batch, because its indices have 16 bits
// Width and height in pixels of `sheet`, the off-screen texture for nodes that are faded as a whole
// (beginFadeGroup). It takes 4 MB, but only while there are such nodes.
constexpr int SheetSide = 1024;

std::uint8_t toByte(double value) { return static_cast<std::uint8_t>(std::clamp(value, 0.0, 255.0) + 0.5); }

// Where a picture is cut along one axis, so that the middle of a nine-patch can be stretched without its
// edges: `from` are positions in the picture, `to` those in the target rectangle.
struct Cuts {
    double from[4], to[4];
    int count = 0;
    void add(double source, double target) {
        if (count > 0 && source <= from[count - 1]) return;
        from[count] = source;
        to[count++] = target;
    }
};
// Splits a picture along one axis into the edges of a nine-patch, `low` and `high` long, and its middle. The
// edges are scaled by `edgeScale`, or less if they wouldn't fit; the middle fills the rest. The picture is
// `full` long and is drawn `length` long; its texture holds only the part from `trimmedFrom` to `trimmedTo`.
Cuts cutsAlong(double full, double low, double high, double trimmedFrom, double trimmedTo, double length,
               double edgeScale) {
    double fixedLength = low + high;
    Cuts cuts;
    if (fixedLength <= 0) { // an ordinary picture, not a nine-patch
        cuts.add(trimmedFrom, trimmedFrom / full * length);
        cuts.add(trimmedTo, trimmedTo / full * length);
        return cuts;
    }
    double fixedScale = fixedLength * edgeScale > length ? length / fixedLength : edgeScale;
    double middleScale = full > fixedLength ? (length - fixedLength * fixedScale) / (full - fixedLength) : 0;
    auto map = [&](double at) {
        if (at <= low) return at * fixedScale;
        if (at >= full - high) return length - (full - at) * fixedScale;
        return low * fixedScale + (at - low) * middleScale;
    };
    cuts.add(trimmedFrom, map(trimmedFrom));
    for (double at : {low, full - high})
        if (at > trimmedFrom && at < trimmedTo) cuts.add(at, map(at));
    cuts.add(trimmedTo, map(trimmedTo));
    return cuts;
}
} // namespace

void Drawing::clear() {
    vertices.clear();
    indices.clear();
    batches.clear();
}

BatchPainter::BatchPainter() { sheet.width = sheet.height = SheetSide; }

void BatchPainter::begin(const Target& onto, Color color) {
    target = onto;
    const double scale = pixelsPerUnit();
    unitsToPixels = {scale, 0, 0, scale, -target.area.x * scale, -target.area.y * scale};
    background = color;
    drawing.clear();
    fadeGroups.clear();
    fading = std::nullopt;
    freePlace = {0, 0};
    nextRow = 0;
    clips.reset({double(target.width), double(target.height)});
    quadCount = 0;
    look = {};
}

DrawStatistics BatchPainter::finish() {
    std::vector<const Texture*> textures;
    for (const Drawing* each : {&drawing, &fadeGroups})
        for (const Batch& batch : each->batches)
            textures.insert(textures.end(), batch.textures.begin(),
                            batch.textures.begin() + batch.textureCount);
    std::sort(textures.begin(), textures.end());
    auto last = std::unique(textures.begin(), textures.end());
    return {static_cast<int>(drawing.batches.size() + fadeGroups.batches.size()), quadCount,
            static_cast<int>(last - textures.begin())};
}

// --- pictures

void BatchPainter::setBrushColor(Color color, bool tinted) {
    double alpha = look.opacity * look.ownOpacity * color.a / 255.0;
    if (tinted && color == Color{} && look.tint == Color{}) { // the usual case: no tint
        brush.color.fill(toByte(255 * alpha));
        return;
    }
    double r = color.r, g = color.g, b = color.b;
    if (tinted) {
        alpha *= look.tint.a / 255.0;
        r *= look.tint.r / 255.0;
        g *= look.tint.g / 255.0;
        b *= look.tint.b / 255.0;
    } else if (look.program == ProgramType::Gray) {
        // The shader grays only pictures. Boxes and letters are grayed here, by the same formula.
        r = g = b = std::min(255.0, 0.4 * (r + g + b));
    }
    brush.color = {toByte(r * alpha), toByte(g * alpha), toByte(b * alpha), toByte(255 * alpha)};
}

void BatchPainter::drawPicture(const Picture& picture, const Rect& rect, bool flipX, bool flipY) {
    setBrushColor({}, true);
    drawTransformed(picture, rect, toPixels(), flipX, flipY);
}

void BatchPainter::drawPicture(const Picture& picture, const Rect& rect, const Affine& transform,
                               Color tint) {
    setBrushColor(tint, true);
    drawTransformed(picture, rect, toPixels().after(transform), false, false);
}

// Is this an opaque picture that covers the whole screen, such as the background of a page over the home
// screen? Then nothing that was drawn before is visible.
bool BatchPainter::hidesAll(const Texture& texture, const Rect& rect, const Affine& matrix) const {
    if (!texture.opaque) return false; // most pictures
    const Rect box = matrix.bounds(rect);
    return brush.color[3] == 255 && look.program != ProgramType::Translucent &&
           look.source == BlendFactor::One && look.destination == BlendFactor::OneMinusSourceAlpha &&
           matrix.b == 0 && matrix.c == 0 && box.x <= 0 && box.y <= 0 && box.x + box.width >= target.width &&
           box.y + box.height >= target.height && !fading && clips.isUnclipped(box);
}

void BatchPainter::drawTransformed(const Picture& picture, const Rect& rect, const Affine& matrix, bool flipX,
                                   bool flipY) {
    if (brush.color[3] == 0 && look.source == BlendFactor::One) return;
    const Rect box = matrix.bounds(rect);
    if (!clips.isVisible(box)) return; // saves the work for what is scrolled out of view
    if (picture.missing || !picture.texture || !loadForDrawing(*picture.texture))
        return drawTextFor(picture, rect);
    if (rect.empty() || picture.size.width <= 0 || picture.size.height <= 0 || picture.trimmedRect.empty())
        return;
    const auto& [left, bottom, right, top] = picture.fixedEdges;
    // The corners of a nine-patch keep their shape, even if the node's width and height are scaled by
    // different factors to fit the screen (Node::squeeze).
    const Vec2 corner = left + bottom + right + top > 0 ? undistortingFactors(matrix) : Vec2{1, 1};
    Cuts x = cutsAlong(picture.size.width, left, right, picture.trimmedRect.x,
                       picture.trimmedRect.x + picture.trimmedRect.width, rect.width, corner.x);
    Cuts y = cutsAlong(picture.size.height, bottom, top, picture.trimmedRect.y,
                       picture.trimmedRect.y + picture.trimmedRect.height, rect.height, corner.y);
    Affine m = matrix;
    if (flipX) m = m.after({-1, 0, 0, 1, 2 * rect.x + rect.width, 0});
    if (flipY) m = m.after({1, 0, 0, -1, 0, 2 * rect.y + rect.height});
    double uPerUnit = picture.uv.width / picture.trimmedRect.width,
           vPerUnit = picture.uv.height / picture.trimmedRect.height;
    // Sharpens the parts of an animated character if they are shown much enlarged. `minDensity` excludes soft
    // lights, whose textures have few pixels.
    constexpr double minMagnification = 1.25, // screen pixels for each pixel of the texture
        minDensity = 1.5;                     // pixels of the texture for each design unit
    const double density = uPerUnit * picture.texture->width;
    const bool sharpens = picture.texture->mayBeEnlarged && density > minDensity &&
                          std::hypot(m.a, m.b) * rect.width / picture.size.width > minMagnification * density;
    const bool isUnclipped = clips.isUnclipped(box);
    const BatchKind kind = sharpens ? BatchKind_Sharpened : BatchKind_Picture;
    constexpr std::size_t mostCorners = 4 * 3 * 3; // a nine-patch has 3 x 3 parts
    // The part of `rect` that gets pixels: the texture doesn't contain the picture's transparent edges.
    const Rect drawn{rect.x + x.to[0], rect.y + y.to[0], x.to[x.count - 1] - x.to[0],
                     y.to[y.count - 1] - y.to[0]};
    if (hidesAll(*picture.texture, drawn, m)) drawing.clear();
    prepare(picture.texture.get(), kind, mostCorners);
    for (int i = 0; i + 1 < x.count; i++)
        for (int j = 0; j + 1 < y.count; j++) {
            Rect uv{picture.uv.x + (x.from[i] - picture.trimmedRect.x) * uPerUnit,
                    picture.uv.y +
                        (picture.trimmedRect.y + picture.trimmedRect.height - y.from[j + 1]) * vPerUnit,
                    (x.from[i + 1] - x.from[i]) * uPerUnit, (y.from[j + 1] - y.from[j]) * vPerUnit};
            Rect place{rect.x + x.to[i], rect.y + y.to[j], x.to[i + 1] - x.to[i], y.to[j + 1] - y.to[j]};
            if (place.empty()) continue;
            addQuad(m, place, uv, isUnclipped);
        }
}

void BatchPainter::drawSector(const Picture& image, const Rect& rect, double share, bool clockwise) {
    if (share >= 1) return drawPicture(image, rect, false, false);
    for (const double from : {0.0, 0.5}) { // draws each half turn by itself: a clip can't be wider
        if (share <= from) break;
        clips.pushSector(rect, toPixels(), from, std::min(share, from + 0.5), clockwise);
        drawPicture(image, rect, false, false);
        clips.pop();
    }
}

void BatchPainter::drawTextFor(const Picture& picture, const Rect& rect) {
    TextStyle style;
    std::string word = picture.text;
    if (word.empty()) {
        fill(rect, {70, 66, 84, 150});
        word = picture.name.substr(picture.name.find_last_of("/_") + 1);
        style.color = {214, 206, 226, 255};
        style.size = 16;
    } else {
        style = Theme_Text(picture.textStyle);
    }
    const Size textSize = measureText(word, style);
    const double fittingScale = std::min(
        {1.0, rect.width / std::max(textSize.width, 1.0), rect.height / std::max(textSize.height, 1.0)});
    if (fittingScale < 0.3) return;
    style.size *= fittingScale;
    TextPiece piece{word, style, {}};
    TextBlock block = layOutText({&piece, 1}, 0);
    block.lines[0].left = rect.x + (rect.width - block.size.width) / 2;
    // With these values, drawText() renders the glyphs in the normal size or, if the word is enlarged, in one
    // of a few larger sizes. So a word that pops in or pulsates doesn't need new glyphs in every frame.
    LetterScale scale{.scaleOnScreen = 1, .renderedScale = pixelsPerUnit()};
    const Affine view = look.toScreen;
    look.toScreen = keepShape(view, {rect.x + rect.width / 2, rect.y + rect.height / 2});
    drawText(*this, block, {&piece, 1}, rect.y + (rect.height + block.size.height) / 2, 1e9, scale);
    look.toScreen = view;
}

// --- the other shapes

void BatchPainter::fill(const Rect& rect, Color color) {
    setBrushColor(color, false);
    if (brush.color[3] == 0) return;
    prepare(nullptr, BatchKind_Plain, 4);
    addQuad(toPixels(), rect, {});
}

static Color lighter(Color color, double white) {
    const auto mixed = [=](std::uint8_t value) { return toByte(value + (255 - value) * white); };
    return {mixed(color.r), mixed(color.g), mixed(color.b), color.a};
}

void BatchPainter::drawLetters(std::span<const LetterQuad> all, Color color, const Sheen& sheen) {
    // The sheen mixes white into the letters' colour: `sheen.white` at their top, and this share of it at
    // their baseline.
    constexpr double footShare = 0.3;
    setBrushColor(lighter(color, sheen.white * footShare), false);
    if (brush.color[3] == 0) return;
    Affine m = toPixels();
    if (isUpright(m)) {
        m.tx = std::round(m.tx);
        m.ty = std::round(m.ty);
    }
    if (sheen.white > 0) {
        const auto bottomColor = brush.color;
        setBrushColor(lighter(color, sheen.white), false);
        ramp = {m.apply({0, sheen.low}).y, m.apply({0, sheen.high}).y, bottomColor, brush.color};
    }
    for (const LetterQuad& letter : all) {
        prepare(letter.sheet, BatchKind_Letters, 4);
        addQuad(m, letter.rect, letter.uv);
    }
    ramp = std::nullopt;
}

// --- nodes that are faded as a whole

bool BatchPainter::beginFadeGroup(const Rect& rect) {
    if (fading || !look.seeThrough() || !isVisible(rect)) return false;
    Rect box = clips.bounds().intersected(toPixels().bounds(rect));
    const double left = std::floor(box.x) - 1, low = std::floor(box.y) - 1;
    box = {left, low, std::ceil(box.x + box.width) + 1 - left, std::ceil(box.y + box.height) + 1 - low};
    // Finds a place for the node on the off-screen texture `sheet`. If too little space is left there, draws
    // the node with a half or a quarter of the resolution.
    for (double share = 1; share > 0.2; share /= 2) {
        const double width = std::ceil(box.width * share), height = std::ceil(box.height * share);
        const Vec2 place = freePlace.x + width <= SheetSide ? freePlace : Vec2{0, nextRow};
        if (width > SheetSide || place.y + height > SheetSide) continue;
        freePlace = {place.x + width, place.y};
        nextRow = std::max(nextRow, place.y + height);
        const Rect cell{place.x, place.y, box.width * share, box.height * share};
        fading = FadeGroup{box, cell, look, target, unitsToPixels, clips};
        clips.reset({SheetSide, SheetSide});
        clips.push(cell, {});
        const double units = SheetSide / (share * pixelsPerUnit());
        target = {{0, 0, units, units}, SheetSide, SheetSide};
        unitsToPixels =
            Affine{share, 0, 0, share, cell.x - share * box.x, cell.y - share * box.y}.after(unitsToPixels);
        look.opacity = look.ownOpacity = 1;
        if (look.program == ProgramType::Translucent) look.program = ProgramType::Normal;
        std::swap(drawing, fadeGroups);
        return true;
    }
    return false;
}

void BatchPainter::endFadeGroup() {
    std::swap(drawing, fadeGroups);
    const FadeGroup group = std::move(*fading);
    fading = std::nullopt;
    target = group.target;
    unitsToPixels = group.unitsToPixels;
    clips = group.clips;
    look = group.look;
    look.tint = {};
    if (look.program != ProgramType::Translucent) look.program = ProgramType::Normal;
    setBrushColor({}, true);
    prepare(&sheet, BatchKind_Picture, 4);
    const Rect& from = group.sheetRect; // stored with its lowest row first, so it is turned upside down here
    addQuad({}, group.screenRect,
            {from.x / SheetSide, (from.y + from.height) / SheetSide, from.width / SheetSide,
             -from.height / SheetSide});
    look = group.look;
}

// --- batches

// Chooses the batch for the next shape and sets `brush`, the values that all its vertices share. Uses the
// current batch if it has the same blending and room for the shape and its texture, else begins a new one.
void BatchPainter::prepare(const Texture* texture, BatchKind kind, std::size_t corners) {
    bool isAdditive = look.source == BlendFactor::One && look.destination == BlendFactor::One;
    BlendFactor to = isAdditive ? BlendFactor::OneMinusSourceAlpha : look.destination;
    auto slotIn = [&](Batch& batch) {
        if (!texture) return 0;
        for (int i = 0; i < batch.textureCount; i++)
            if (batch.textures[i] == texture) return i;
        if (batch.textureCount == (batch.sharpens ? std::min(mostTextures, 2) : mostTextures)) return -1;
        batch.textures[batch.textureCount] = texture;
        return batch.textureCount++;
    };
    int slot = -1;
    const bool sharpens = kind == BatchKind_Sharpened;
    if (!drawing.batches.empty() && drawing.batches.back().sharpens >= sharpens &&
        drawing.batches.back().source == look.source && drawing.batches.back().destination == to &&
        drawing.batches.back().vertexCount + corners < MostVertices)
        slot = slotIn(drawing.batches.back());
    if (slot < 0) {
        Batch batch;
        batch.firstIndex = drawing.indices.size();
        batch.firstVertex = drawing.vertices.size();
        batch.source = look.source;
        batch.destination = to;
        batch.sharpens = sharpens;
        drawing.batches.push_back(batch);
        slot = slotIn(drawing.batches.back());
    }
    brush.slot = static_cast<std::uint8_t>(slot);
    brush.kind = kind;
    brush.isAdditive = isAdditive;
    const bool isPicture = kind == BatchKind_Picture || kind == BatchKind_Sharpened;
    const bool isGrayAlready = !isPicture && look.program == ProgramType::Gray;
    const ProgramType program = isGrayAlready ? ProgramType::Normal : look.program;
    brush.program = static_cast<std::uint8_t>(program);
    drawing.batches.back().recolors |= program != ProgramType::Normal;
}

void BatchPainter::addQuad(const Affine& m, const Rect& r, const Rect& uv, bool isUnclipped) {
    Vec2 corner = m.apply({r.x, r.y}), right{m.a * r.width, m.b * r.width},
         up{m.c * r.height, m.d * r.height};
    double bottomV = uv.y + uv.height, rightU = uv.x + uv.width;
    Point points[4] = {{corner.x, corner.y, uv.x, bottomV},
                       {corner.x + right.x, corner.y + right.y, rightU, bottomV},
                       {corner.x + right.x + up.x, corner.y + right.y + up.y, rightU, uv.y},
                       {corner.x + up.x, corner.y + up.y, uv.x, uv.y}};
    if (isUnclipped) return emit(points);
    const auto [solid, faded] = clips.cut(points);
    if (solid.size() > 2) emit(solid);
    if (faded.size() > 2) emit(faded, true);
}

void BatchPainter::emit(std::span<const Point> corners, bool fades) {
    Batch& batch = drawing.batches.back();
    const auto inTexture = [](double share) {
        return static_cast<std::uint16_t>(std::clamp(share, 0.0, 1.0) * 65535 + 0.5);
    };
    // Writes the vertices in place: filling a temporary and copying it takes twice as long.
    drawing.vertices.resize(drawing.vertices.size() + corners.size());
    BatchVertex* vertex = drawing.vertices.data() + drawing.vertices.size() - corners.size();
    const BatchVertex shared = brush; // a copy, so the compiler knows that the writes below don't change it
    for (const Point& p : corners)
        *vertex++ = {static_cast<float>(p.x),
                     static_cast<float>(p.y),
                     inTexture(p.u),
                     inTexture(p.v),
                     shared.color,
                     shared.slot,
                     shared.program,
                     shared.kind,
                     shared.isAdditive};
    if (ramp || fades) shade(corners, vertex - corners.size(), fades);
    const std::size_t triangles = corners.size() - 2;
    drawing.indices.resize(drawing.indices.size() + 3 * triangles);
    std::uint16_t* index = drawing.indices.data() + drawing.indices.size() - 3 * triangles;
    for (std::size_t i = 1; i <= triangles; i++) {
        *index++ = static_cast<std::uint16_t>(batch.vertexCount);
        *index++ = static_cast<std::uint16_t>(batch.vertexCount + i);
        *index++ = static_cast<std::uint16_t>(batch.vertexCount + i + 1);
    }
    batch.vertexCount += corners.size();
    quadCount++;
}

void BatchPainter::shade(std::span<const Point> corners, BatchVertex* vertex, bool fades) const {
    for (std::size_t at = 0; at < corners.size(); ++at, ++vertex) {
        const Point& p = corners[at];
        auto& color = vertex->color;
        // A ramp's colour depends only on the height: a corner as high as the one before it gets the same
        // colour.
        if (at > 0 && p.y == corners[at - 1].y && !fades) {
            color = vertex[-1].color;
            continue;
        }
        if (ramp) {
            const double share = std::clamp((p.y - ramp->low) / (ramp->high - ramp->low), 0.0, 1.0);
            for (std::size_t i = 0; i < ramp->to.size(); ++i)
                color[i] = toByte(ramp->from[i] + (ramp->to[i] - ramp->from[i]) * share);
        }
        if (const double share = fades ? clips.opacityAt(p) : 1; share < 1)
            for (std::uint8_t& value : color) value = toByte(value * share);
    }
}

// --- drawing without a screen

std::unique_ptr<Painter> makeCountingPainter() { return std::make_unique<BatchPainter>(); }
