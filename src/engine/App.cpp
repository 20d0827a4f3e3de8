#include "engine/App.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "engine/AppInput.h"
#include "engine/Audio.h"
#include "engine/Director.h"
#include "engine/Painter.h"
#include "engine/Texture.h"
#ifdef __GLIBC__
#include <malloc.h>
#endif
#include <chrono>
#include <cstdlib>
#include <epoxy/gl.h>
#include <SDL.h>
#include <thread>

struct App::State {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    std::unique_ptr<Painter> painter;
    AppInput input;
    bool visible = true, inBackground = false;

    bool makeWindow(const std::string& title, int width, int height);
    void updateScreenSize();
    void handleEvents();
    void setInBackground(bool entered);
};

namespace {
// Has SDL fallen back to a driver without a display? Then the player would see no window.
bool isDisplayMissing() {
    const std::string driver = SDL_GetCurrentVideoDriver();
    return (driver == "offscreen" || driver == "dummy") && !std::getenv("SDL_VIDEODRIVER");
}

const char* driversFor(const AppOptions& options) {
    if (!options.visible) return "offscreen";
    // Without XDG_RUNTIME_DIR there is no Wayland, and trying it only prints an error.
    const bool x11Only = std::string_view(SDL_GetPlatform()) == "Linux" && !std::getenv("XDG_RUNTIME_DIR");
    return x11Only ? "x11" : nullptr;
}
} // namespace

std::unique_ptr<App> App::open(const AppOptions& options, std::string& why) {
#ifdef __GLIBC__
    // Pictures are decoded into buffers of several MB. With this threshold, freeing them returns the memory
    // to the system.
    mallopt(M_MMAP_THRESHOLD, 256 << 10);
    // Keeps up to 16 MiB of freed memory for the next frame, because returning it to the system and
    // requesting it again is slow.
    mallopt(M_TRIM_THRESHOLD, 16 << 20);
#endif
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // the click that activates the window also taps
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1"); // sends a long composed text whole, not in pieces
    SDL_SetMainReady();
    if (const char* driver = std::getenv("SDL_VIDEODRIVER"); driver && !*driver)
        unsetenv("SDL_VIDEODRIVER");                        // treats an empty value as unset
    SDL_SetHint(SDL_HINT_VIDEODRIVER, driversFor(options)); // SDL_VIDEODRIVER takes precedence
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0 || (options.visible && isDisplayMissing())) {
        why = "There is no display to open a window on.";
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return nullptr;
    }
    std::unique_ptr<App> app(new App);
    app->state = std::make_unique<State>();
    State& state = *app->state;
    state.visible = options.visible;
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0); // no depth buffer: nodes are drawn back to front
    if (!state.makeWindow(options.title, options.width, options.height)) {
        why = std::string("The window could not be opened: ") + SDL_GetError();
        return nullptr;
    }
    SDL_GL_SetSwapInterval(1);
    SDL_StopTextInput(); // no keyboard until a text field gets the focus
    state.painter = makeGlPainter(options.forceGpuBatches);
    if (options.sound && options.visible) Audio_Open();
    return app;
}

App::~App() {
    Audio_Close();
    state->painter.reset();
    if (state->context) SDL_GL_DeleteContext(state->context);
    if (state->window) SDL_DestroyWindow(state->window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool App::State::makeWindow(const std::string& title, int width, int height) {
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI |
                         (visible ? SDL_WINDOW_SHOWN : SDL_WINDOW_HIDDEN);
    window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
    if (!window) return false;
    if (!context) context = SDL_GL_CreateContext(window);
    if (!context || SDL_GL_MakeCurrent(window, context) != 0) return false;
    updateScreenSize();
    return true;
}

void App::State::updateScreenSize() {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    if (width > 0 && height > 0) Director::get().setScreenSize(width, height);
}

static std::string takeText(char* fromSdl) {
    std::string text = fromSdl ? fromSdl : "./";
    SDL_free(fromSdl);
    return text;
}

std::string App::programFolder() { return takeText(SDL_GetBasePath()); }
std::string App::writableFolder() {
    char* const folder = SDL_GetPrefPath("", "Nimbus");
    if (!folder)
        Log_PrintError("Files are saved in the folder where the game was started, because the usual one "
                       "can't be used:",
                       SDL_GetError());
    return takeText(folder);
}

void App::resize(int width, int height) {
    // A hidden window's surface can't be resized, so a new window replaces it.
    SDL_Window* oldWindow = state->window;
    if (state->visible)
        SDL_SetWindowSize(oldWindow, width, height);
    else if (state->makeWindow(SDL_GetWindowTitle(oldWindow), width, height))
        SDL_DestroyWindow(oldWindow);
    else
        state->window = oldWindow;
    state->updateScreenSize();
}

// --- the main loop

void App::run() {
    using Clock = std::chrono::steady_clock;
    auto last = Clock::now(), next = last;
    while (!Director::get().ended()) {
        const auto now = Clock::now();
        state->handleEvents();
        const double elapsed = std::chrono::duration<double>(now - last).count();
        Audio_Step();
        Director::get().step(elapsed);
        last = now;
        state->input.showKeyboard(state->window);
        if (!state->inBackground) drawFrame();
        next += std::chrono::duration_cast<Clock::duration>(
            std::chrono::duration<double>(Director::get().frameInterval()));
        // After a slow frame the next ones keep their interval instead of catching up.
        next = std::max(next, Clock::now() - std::chrono::milliseconds(1));
        std::this_thread::sleep_until(next);
    }
}

void App::State::handleEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        if (event.type == SDL_QUIT) Director::get().end();
        if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED)
            updateScreenSize();
        if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_MINIMIZED)
            setInBackground(true);
        if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_RESTORED)
            setInBackground(false);
        if (event.type == SDL_APP_DIDENTERBACKGROUND) setInBackground(true);
        if (event.type == SDL_APP_WILLENTERFOREGROUND) setInBackground(false);
        input.handle(event, window);
    }
}

// Called when the app enters or leaves the background. In the background nothing is drawn, but the connection
// stays open and the clocks go on.
void App::State::setInBackground(bool entered) {
    inBackground = entered;
    Audio_Background(entered);
    if (!entered) return;
    input.cancelTouch();
    freePixelBuffers(); // normally endFrame() does this, but no frame is drawn now
}

void App::drawFrame() {
    beginFrame(*state->painter, {0, 0, 0, 255});
    guarded([this] { Director::get().draw(*state->painter); });
    endFrame(*state->painter);
    SDL_GL_SwapWindow(state->window);
    glFlush(); // without a display nothing is swapped, and the driver would queue frames without drawing them
}
