// The window, the main loop around Director::step, and drawing without a display.
#pragma once
#include <functional>
#include <memory>
#include <string>

struct AppOptions {
    std::string title = "Nimbus";
    int width = 1136, height = 640;
    bool visible = true; // false: a hidden window, which needs no display, for tests and screenshots
    bool sound = true;
    // For tests: draws several textures per draw call, as on a graphics card, even with software rendering.
    bool forceGpuBatches = false;
};

class App {
  public:
    // Opens the window. Returns null, and the reason in `why`, if that fails. A visible window needs a
    // display: SDL's drivers "offscreen" and "dummy", which have none, are accepted only if SDL_VIDEODRIVER
    // names them.
    static std::unique_ptr<App> open(const AppOptions& options, std::string& why);
    ~App();
    void run(); // runs frames until Director::end() is called
    void drawFrame();
    void resize(int width, int height);

    // Both paths end in a separator.
    static std::string programFolder(); // contains the executable
    // Returns the folder where the platform lets a game save its own files, or the current folder if there is
    // none.
    static std::string writableFolder();

  private:
    App() = default;
    struct State;
    std::unique_ptr<State> state;
};
