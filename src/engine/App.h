// The window, the main loop around Director::step, and drawing without a display.
#pragma once
#include <functional>
#include <memory>
#include <string>

struct AppOptions {
    std::string title = "Nimbus";
    int width = 1136, height = 640;
    bool visible = true; // false: only a graphics context, for tests and for making pictures
    bool sound = true;
    bool forceGpuBatches = false; // uses the batches meant for a graphics card, even if there is none
};

class App {
  public:
    // Returns null, and the reason in `why`, if the window can't be opened. For a visible window SDL's
    // drivers "offscreen" and "dummy" count as a display only if SDL_VIDEODRIVER names them.
    static std::unique_ptr<App> open(const AppOptions& options, std::string& why);
    ~App();
    void run(); // runs frames until Director::end() is called
    void drawFrame();
    void resize(int width, int height);

    // Both paths end in a separator.
    static std::string programFolder();
    static std::string writableFolder(); // where the platform keeps a game's own files

  private:
    App() = default;
    struct State;
    std::unique_ptr<State> state;
};
