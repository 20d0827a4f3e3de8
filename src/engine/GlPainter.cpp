// Draws the batches of BatchPainter with OpenGL ES 2.
#include "engine/BatchPainter.h"
#include "engine/Director.h"
#include "engine/GlTextures.h"
#include "engine/GlyphSheets.h"
#include "engine/Texture.h"
#include <cstddef>
#include <cstring>
#include <epoxy/gl.h>
#include <map>
#include <optional>
#include <set>
#include <stdexcept>

namespace {
// `how`, in the fragment shaders `kind`, has four values of a BatchVertex: slot, program, kind, isAdditive.
const char* const VertexSource = R"(
attribute vec2 place;
attribute vec2 uv;
attribute vec4 color;
attribute vec4 how;
uniform vec4 view;
varying vec2 spot;
varying vec4 paint;
varying vec4 kind;
void main() {
    gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
    spot = uv;
    paint = color;
    kind = how;
})";

const char* const RecolorSource = R"(
vec4 recolor(vec4 t) {
    float p = kind.y; // the node's ProgramType
    if (p > 0.5 && p < 1.5) t.rgb = vec3(0.4 * (t.r + t.g + t.b)); // Gray
    vec4 c = t * paint;
    if (p > 3.5) return vec4(0.9 * (c.r + c.g + c.b), 0.4 * c.g, 0.4 * c.b, c.a); // BlendRed
    if (p > 2.5) return vec4(0.5 * c.rgb, 0.2 * c.a); // Translucent
    if (p < 1.5) return c; // Normal or Gray
    // BlendGreen
    if (c.r > 0.3) c.r *= 0.5;
    bool light = c.r + c.g + c.b > 0.5;
    c.r = (light ? 0.3 : 0.1) * c.r + 0.4 * c.g + 0.4 * c.b;
    c.g = (light ? 0.6 : 0.7) * (c.r + c.g + c.b);
    c.b = (light ? 0.7 : 0.8) * (c.r + c.g + c.b);
    return c;
})";

// The mipmap bias of -0.6 keeps a picture at full resolution until it is shown at less than half its size.
const char* const LookSource = R"(
vec4 look(sampler2D from, vec2 grain) { return texture2D(from, spot, -0.6); }
)";

// Sharpens edges, but keeps each pixel between the darkest and the lightest of itself and its four
// neighbours, so that edges get no bright or dark rims.
const char* const SharpLookSource = R"(
vec4 look(sampler2D from, vec2 grain) {
    vec4 c = texture2D(from, spot, -0.6);
    if (kind.z < 2.5) return c;
    vec2 x = vec2(grain.x, 0.0), y = vec2(0.0, grain.y);
    vec4 l = texture2D(from, spot - x), r = texture2D(from, spot + x);
    vec4 u = texture2D(from, spot - y), d = texture2D(from, spot + y);
    vec4 low = min(c, min(min(l, r), min(u, d))), high = max(c, max(max(l, r), max(u, d)));
    return clamp(c + 1.5 * (c - 0.25 * (l + r + u + d)), low, high);
}
)";

// Returns a fragment shader for batches with up to `textures` textures; the fewer, the faster.
std::string fragmentSource(int textures, bool recolors, bool sharpens) {
    std::string source = R"(
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
varying vec2 spot;
varying vec4 paint;
varying vec4 kind;
)";
    for (int i = 0; i < textures; i++) source += "uniform sampler2D t" + std::to_string(i) + ";\n";
    source += "uniform vec2 grain[" + std::to_string(textures) + "];\n";
    source += sharpens ? SharpLookSource : LookSource;
    source += "vec4 texel() {\n    if (kind.z > 1.5 && kind.z < 2.5) return vec4(1.0);\n";
    const auto look = [](int texture) {
        const std::string number = std::to_string(texture);
        return "return look(t" + number + ", grain[" + number + "]);\n";
    };
    for (int i = 0; i + 1 < textures; i++)
        source += "    if (kind.x < " + std::to_string(i) + ".5) " + look(i);
    source += "    " + look(textures - 1) + "}\n";
    if (recolors) source += RecolorSource;
    source += R"(
void main() {
    vec4 t = texel();
    if (kind.z > 0.5 && kind.z < 1.5) t = vec4(t.a);
    vec4 c = )";
    source += recolors ? "recolor(t);\n" : "t * paint;\n";
    return source + "    gl_FragColor = kind.w > 0.5 ? vec4(c.rgb, 0.0) : c;\n}\n";
}

GLuint compile(GLenum kind, const std::string& source) {
    GLuint shader = glCreateShader(kind);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    GLint ok = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &ok);
    if (ok) return shader;
    char log[1000] = "";
    glGetShaderInfoLog(shader, sizeof log, nullptr, log);
    throw std::runtime_error(std::string("the graphics driver refuses a shader: ") + log);
}

struct Program {
    GLuint id = 0;
    GLint view = -1, grain = -1;
};

Program link(int textures, bool recolors, bool sharpens = false) {
    Program program{glCreateProgram()};
    GLuint parts[] = {compile(GL_VERTEX_SHADER, VertexSource),
                      compile(GL_FRAGMENT_SHADER, fragmentSource(textures, recolors, sharpens))};
    for (GLuint part : parts) glAttachShader(program.id, part);
    const char* const attributes[] = {"place", "uv", "color", "how"};
    for (GLuint i = 0; i < 4; i++) glBindAttribLocation(program.id, i, attributes[i]);
    glLinkProgram(program.id);
    for (GLuint part : parts) glDeleteShader(part);
    program.view = glGetUniformLocation(program.id, "view");
    program.grain = glGetUniformLocation(program.id, "grain");
    glUseProgram(program.id);
    for (int i = 0; i < textures; i++)
        glUniform1i(glGetUniformLocation(program.id, ("t" + std::to_string(i)).c_str()), i);
    return program;
}

GLenum factor(BlendFactor it) {
    switch (it) {
    case BlendFactor::Zero:
        return GL_ZERO;
    case BlendFactor::One:
        return GL_ONE;
    case BlendFactor::SourceAlpha:
        return GL_SRC_ALPHA;
    case BlendFactor::OneMinusSourceAlpha:
        return GL_ONE_MINUS_SRC_ALPHA;
    }
    return GL_ONE;
}

bool isGraphicsCard() {
    const auto* const name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    const auto isPartOf = [name](const char* word) { return name && std::strstr(name, word); };
    return std::ranges::none_of(std::array{"llvmpipe", "softpipe", "SwiftShader"}, isPartOf);
}

// What the painter of the screen shares with the painters that draw into textures: shader programs and vertex
// buffers.
class Device {
  public:
    explicit Device(bool forceGpuBatches) : mostTextures(forceGpuBatches || isGraphicsCard() ? 8 : 1) {
        GlTextures_BeginContext();
        glGenBuffers(2, buffers);
        // Compiles these programs before the first frame, because the driver takes long for each.
        for (const bool recolors : {false, true})
            for (const int textures : std::set{std::min(mostTextures, 2), mostTextures})
                programs[{recolors, textures}] = link(textures, recolors);
    }
    ~Device() {
        for (auto& [what, program] : programs) glDeleteProgram(program.id);
        if (sharpeningProgram) glDeleteProgram(sharpeningProgram->id);
        glDeleteBuffers(2, buffers);
        GlTextures_EndContext();
    }
    const Program& program(const Batch& batch) {
        // Programs for fewer textures are faster: takes the smallest that suffices for the batch.
        if (!batch.sharpens) return programs.lower_bound({batch.recolors, batch.textureCount})->second;
        if (!sharpeningProgram) // compiled when first needed, because small screens never need it
            sharpeningProgram = link(std::min(mostTextures, 2), true, true);
        return *sharpeningProgram;
    }
    GLuint buffers[2]{};
    // Textures per batch: eight on a graphics card, where draw calls are slow; one if the processor renders,
    // because it samples all textures of the batch for every pixel.
    const int mostTextures;

  private:
    std::map<std::pair<bool, int>, Program> programs;
    std::optional<Program> sharpeningProgram;
};

class GlPainter : public BatchPainter {
  public:
    explicit GlPainter(std::shared_ptr<Device> shared, bool flipped = false)
        : device(std::move(shared)), upsideDown(flipped) {
        mostTextures = device->mostTextures;
    }

    DrawStatistics finish() override {
        GlTextures_FinishLoading();
        for (const auto& it : texturePainters) drawInto(*it.first, [&it] { it.second->finish(); });
        texturePainters.clear();
        if (!upsideDown) GlTextures_PreloadNext();
        if (!fadeGroups.batches.empty())
            drawInto(sheet, [this] { show(fadeGroups, sheet.width, sheet.height, {0, 0, 0, 0}, false); });
        else
            GlTextures_Free(sheet);
        show(drawing, target.width, target.height, background, upsideDown);
        return BatchPainter::finish();
    }

  protected:
    bool loadForDrawing(const Texture& texture) override {
        if (!texture.render) return GlTextures_Load(texture);
        if (!GlTextures_IsOnCard(texture)) renderInto(texture);
        return true;
    }

  private:
    void show(const Drawing& all, int width, int height, Color ground, bool flipped) {
        glViewport(0, 0, width, height);
        glDisable(GL_DEPTH_TEST);
        glDisable(GL_CULL_FACE);
        glDisable(GL_SCISSOR_TEST);
        double alpha = ground.a / 255.0;
        auto shade = [&](int value) { return static_cast<float>(value / 255.0 * alpha); };
        glClearColor(shade(ground.r), shade(ground.g), shade(ground.b), static_cast<float>(alpha));
        glClear(GL_COLOR_BUFFER_BIT);
        glEnable(GL_BLEND);
        upload(GL_ARRAY_BUFFER, 0, all.vertices.data(), all.vertices.size() * sizeof(BatchVertex));
        upload(GL_ELEMENT_ARRAY_BUFFER, 1, all.indices.data(), all.indices.size() * sizeof(std::uint16_t));
        for (GLuint i = 0; i < 4; i++) glEnableVertexAttribArray(i);
        const float flip = flipped ? -1 : 1;
        const std::array view{2 / static_cast<float>(width), flip * 2 / static_cast<float>(height), -1.0f,
                              -flip};
        for (std::size_t i = 0; i < all.batches.size(); i++)
            draw(all.batches[i],
                 i + 1 < all.batches.size() ? all.batches[i + 1].firstIndex : all.indices.size(), view);
    }

    void upload(GLenum kind, int buffer, const void* data, std::size_t bytes) {
        glBindBuffer(kind, device->buffers[buffer]);
        glBufferData(kind, static_cast<GLsizeiptr>(bytes), data, GL_STREAM_DRAW);
    }

    void draw(const Batch& batch, std::size_t endIndex, const std::array<float, 4>& view) {
        if (endIndex == batch.firstIndex) return;
        std::array<std::array<float, 2>, 8> grain{}; // size of one texture pixel, in texture coordinates
        for (int i = 0; i < batch.textureCount; i++) {
            glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(i));
            GlTextures_Bind(*batch.textures[i]);
            grain[i] = {1.0f / static_cast<float>(batch.textures[i]->width),
                        1.0f / static_cast<float>(batch.textures[i]->height)};
        }
        const Program& program = device->program(batch);
        glUseProgram(program.id);
        glUniform4fv(program.view, 1, view.data());
        glUniform2fv(program.grain, batch.textureCount, grain[0].data());
        glBlendFunc(factor(batch.source), factor(batch.destination));
        std::size_t base = batch.firstVertex * sizeof(BatchVertex);
        auto attribute = [&](GLuint index, GLint parts, GLenum type, GLboolean share, std::size_t offset) {
            glVertexAttribPointer(index, parts, type, share, sizeof(BatchVertex),
                                  reinterpret_cast<const void*>(base + offset));
        };
        attribute(0, 2, GL_FLOAT, GL_FALSE, offsetof(BatchVertex, x));
        attribute(1, 2, GL_UNSIGNED_SHORT, GL_TRUE, offsetof(BatchVertex, u));
        attribute(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(BatchVertex, color));
        attribute(3, 4, GL_UNSIGNED_BYTE, GL_FALSE, offsetof(BatchVertex, slot));
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(endIndex - batch.firstIndex), GL_UNSIGNED_SHORT,
                       reinterpret_cast<const void*>(batch.firstIndex * sizeof(std::uint16_t)));
    }

    static void drawInto(const Texture& texture, const std::function<void()>& draws) {
        GlTextures_Create(texture);
        GLint previousFramebuffer = 0;
        glGetIntegerv(GL_FRAMEBUFFER_BINDING, &previousFramebuffer);
        GLuint framebuffer = 0;
        glGenFramebuffers(1, &framebuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.id, 0);
        draws();
        glBindFramebuffer(GL_FRAMEBUFFER, static_cast<GLuint>(previousFramebuffer));
        glDeleteFramebuffers(1, &framebuffer);
    }

    // Prepares a texture whose content is drawn by code, such as a masked picture. Only collects what to
    // draw: finish() draws it, once the pictures in it are loaded.
    void renderInto(const Texture& texture) {
        GlTextures_Create(texture);
        GlPainter& painter =
            *texturePainters.emplace_back(&texture, std::make_unique<GlPainter>(device, true)).second;
        painter.begin({{0, 0, double(texture.width), double(texture.height)}, texture.width, texture.height},
                      {0, 0, 0, 0});
        texture.render(painter);
    }

    std::shared_ptr<Device> device;
    std::vector<std::pair<const Texture*, std::unique_ptr<GlPainter>>> texturePainters;
    // Draws upside down. True for `texturePainters`: textures hold their top row first, but OpenGL stores
    // what it draws with the lowest row first.
    bool upsideDown;
};
} // namespace

Pixels readScreen(int width, int height) {
    Pixels pixels(width, height);
    std::size_t rowBytes = static_cast<std::size_t>(width) * 4;
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    for (int y = 0; y < height; y++)
        glReadPixels(0, height - 1 - y, width, 1, GL_RGBA, GL_UNSIGNED_BYTE,
                     &pixels.rgba[rowBytes * static_cast<std::size_t>(y)]);
    return pixels;
}

std::unique_ptr<Painter> makeGlPainter(bool forceGpuBatches) {
    return std::make_unique<GlPainter>(std::make_shared<Device>(forceGpuBatches));
}

void beginFrame(Painter& painter, Color background) {
    GlyphSheets_BeginFrame();
    Size pixels = Director::get().screenPixels();
    painter.begin(
        {Director::get().visibleArea(), static_cast<int>(pixels.width), static_cast<int>(pixels.height)},
        background);
}

DrawStatistics endFrame(Painter& painter) {
    const DrawStatistics drawn = painter.finish();
    GlTextures_EndFrame();
    return drawn;
}
