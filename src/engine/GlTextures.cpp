#include "engine/GlTextures.h"
#include "core/Callback.h"
#include "engine/Director.h"
#include "engine/Texture.h"
#include <chrono>
#include <deque>
#include <epoxy/gl.h>
#include <future>
#include <set>

namespace {
constexpr int TenSecondsInFrames = 300;

// Should the texture be loaded at half its size? Yes on screens with about one pixel per design unit: most
// pictures have two pixels per unit, so they would flicker when they move, and take four times the memory.
bool needsHalfSize(const Texture& texture) {
    const Director& director = Director::get();
    return texture.readContent && !texture.mayBeEnlarged &&
           director.screenPixels().height <= 1.05 * director.visibleArea().height;
}

// Does the texture need mipmaps? Yes on screens with less than 1.5 pixels per design unit: most pictures have
// two pixels per unit, so those that are scaled down further, such as icons, would look jagged.
bool needsMipmaps(const Texture& texture) {
    static const bool isSupported = epoxy_is_desktop_gl() || epoxy_has_gl_extension("GL_OES_texture_npot");
    const Size pixels = Director::get().screenPixels();
    return isSupported && texture.readContent && !texture.mayBeEnlarged && !needsHalfSize(texture) &&
           std::min(pixels.width / DesignWidth, pixels.height / DesignHeight) < 1.5;
}

std::size_t bytesOf(const Texture& texture) {
    return static_cast<std::size_t>(texture.width) * texture.height * 4 / (texture.isHalfSize ? 4 : 1);
}

bool isOpaque(const Pixels& pixels) {
    const std::uint8_t* const all = pixels.rgba.get();
    for (std::size_t i = 3; i < pixels.bytes(); i += 4)
        if (all[i] != 255) return false;
    return true;
}

// A texture that is being loaded: another thread reads and decodes its file, while this thread still collects
// what the nodes of the frame draw.
struct LoadingTexture {
    const Texture* texture;
    bool isHalfSize;
    std::future<std::optional<Pixels>> pixels;

    explicit LoadingTexture(const Texture& wanted) : texture(&wanted), isHalfSize(needsHalfSize(wanted)) {
        pixels = std::async([&wanted, smaller = isHalfSize] {
            return wanted.readContent ? wanted.readContent(smaller) : std::nullopt;
        });
    }
};

struct GlTexturesState {
    // The number of the current graphics context, or 0 if there is none; then no texture is on the graphics
    // card, and the lists below are empty.
    int context = 0;
    int contextsMade = 0, frame = 0;
    int loadedAt = 0; // the frame in which the last texture was loaded
    // Those on the graphics card that may be freed, because they can be loaded again.
    std::set<const Texture*> reloadable;
    std::deque<LoadingTexture> loading; // needed in this frame
    // To load before they are first drawn, one after another: `preloading` is the first of `preloads`.
    std::deque<std::shared_ptr<const Texture>> preloads;
    std::optional<LoadingTexture> preloading;
};
GlTexturesState& GlTextures = *new GlTexturesState; // never deleted: textures may outlive all other statics

void createTexture(const Texture& texture, GLenum format, const void* pixels, int width, int height) {
    if (!texture.id || texture.context != GlTextures.context) glGenTextures(1, &texture.id);
    texture.context = GlTextures.context;
    glBindTexture(GL_TEXTURE_2D, texture.id);
    for (GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
    for (GLenum size : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, size, GL_LINEAR);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, static_cast<GLint>(format), width, height, 0, format, GL_UNSIGNED_BYTE,
                 pixels);
}

// Waits until the first texture of `loading` is read, and puts it onto the graphics card.
void finishFirst() {
    LoadingTexture& first = GlTextures.loading.front();
    const Texture& texture = *first.texture;
    std::optional<Pixels> pixels;
    guarded([&] { pixels = first.pixels.get(); });
    texture.isHalfSize = first.isHalfSize;
    GlTextures.loading.pop_front();
    texture.broken = !pixels;
    if (texture.broken) return createTexture(texture, GL_RGBA, "\0\0\0", 1, 1); // transparent
    texture.opaque = isOpaque(*pixels);
    createTexture(texture, GL_RGBA, pixels->rgba.get(), pixels->width, pixels->height);
    if (needsMipmaps(texture)) {
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
        glGenerateMipmap(GL_TEXTURE_2D);
    }
    GlTextures.reloadable.insert(&texture);
    GlTextures.loadedAt = GlTextures.frame;
}

// Frees the textures that have not been drawn for longest, until the others fit into the memory budget.
// Textures drawn within the last second stay, even if they exceed it.
void keepWithinBudget() {
    constexpr std::size_t budget = 48 << 20;
    constexpr int recentFrames = 30;
    std::size_t bytes = 0;
    for (const Texture* texture : GlTextures.reloadable) bytes += bytesOf(*texture);
    while (bytes > budget) {
        const Texture& oldest = **std::ranges::min_element(GlTextures.reloadable, {}, &Texture::drawnAt);
        if (oldest.drawnAt > GlTextures.frame - recentFrames) return;
        bytes -= bytesOf(oldest);
        GlTextures_Free(oldest);
    }
}
} // namespace

void GlTextures_BeginContext() { GlTextures.context = ++GlTextures.contextsMade; }

void GlTextures_EndContext() {
    GlTextures.context = 0;
    GlTextures.loading.clear();
    // Waits for the thread that may still be loading a texture of `preloads`, which is cleared next.
    GlTextures.preloading.reset();
    GlTextures.preloads.clear();
    GlTextures.reloadable.clear();
}

bool GlTextures_Load(const Texture& texture) {
    constexpr std::size_t mostLoading = 8; // at the same time; each takes several MB
    auto& loading = GlTextures.loading;
    auto& preloading = GlTextures.preloading;
    texture.drawnAt = GlTextures.frame;
    if (texture.broken) return false;
    if (GlTextures_IsOnCard(texture)) return true;
    if (std::ranges::find(loading, &texture, &LoadingTexture::texture) != loading.end()) return true;
    if (loading.size() == mostLoading) finishFirst();
    if (preloading && preloading->texture == &texture)
        loading.push_back(*std::exchange(preloading, {}));
    else
        loading.emplace_back(texture);
    return true;
}

void GlTextures_FinishLoading() {
    while (!GlTextures.loading.empty()) finishFirst();
}

void prepareTexture(std::shared_ptr<const Texture> texture) {
    auto& preloads = GlTextures.preloads;
    if (GlTextures.context && std::ranges::find(preloads, texture) == preloads.end())
        preloads.push_back(std::move(texture));
}

// Skips a texture if nothing but the list `preloads` refers to it any more.
void GlTextures_PreloadNext() {
    using namespace std::chrono_literals;
    auto& preloads = GlTextures.preloads;
    auto& preloading = GlTextures.preloading;
    if (preloading && preloading->pixels.wait_for(0s) == std::future_status::ready) {
        GlTextures.loading.push_back(*std::exchange(preloading, {}));
        finishFirst();
    }
    while (!preloading && !preloads.empty()) {
        const Texture& next = *preloads.front();
        next.drawnAt = GlTextures.frame + TenSecondsInFrames; // keepWithinBudget() won't free it until then
        if (preloads.front().use_count() > 1 && !GlTextures_IsOnCard(next) && !next.broken)
            preloading.emplace(next);
        else
            preloads.pop_front();
    }
}

void GlTextures_EndFrame() {
    // Keeps the pixel buffers until ten seconds after the last texture was loaded, because the next screen
    // may need them.
    if (++GlTextures.frame > GlTextures.loadedAt + TenSecondsInFrames) freePixelBuffers();
    keepWithinBudget();
}

bool GlTextures_IsOnCard(const Texture& texture) {
    return texture.id && texture.context == GlTextures.context &&
           texture.isHalfSize == needsHalfSize(texture);
}

void GlTextures_Create(const Texture& texture) {
    if (!GlTextures_IsOnCard(texture))
        createTexture(texture, GL_RGBA, nullptr, texture.width, texture.height);
}

// Sheets of letters grow while the nodes of the frame draw, so their new rows are uploaded only now.
void GlTextures_Bind(const Texture& texture) {
    if (texture.glyphAlpha.empty()) return glBindTexture(GL_TEXTURE_2D, texture.id);
    if (texture.id && texture.context == GlTextures.context) {
        glBindTexture(GL_TEXTURE_2D, texture.id);
    } else {
        createTexture(texture, GL_ALPHA, nullptr, texture.width, texture.height);
        texture.changedFrom = 0;
        texture.changedTo = static_cast<int>(texture.glyphAlpha.size()) / texture.width;
    }
    if (texture.changedFrom < texture.changedTo) {
        glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, texture.changedFrom, texture.width,
                        texture.changedTo - texture.changedFrom, GL_ALPHA, GL_UNSIGNED_BYTE,
                        &texture.glyphAlpha[texture.changedFrom * texture.width]);
    }
    texture.changedFrom = texture.height;
    texture.changedTo = 0;
}

void GlTextures_Free(const Texture& texture) {
    if (!texture.id || texture.context != GlTextures.context) return;
    glDeleteTextures(1, &texture.id);
    texture.id = 0;
    GlTextures.reloadable.erase(&texture);
}

Texture::~Texture() { GlTextures_Free(*this); }
