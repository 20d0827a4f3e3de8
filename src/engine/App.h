// The window, the main loop around Director::step, and drawing without a display.
#pragma once
#include <functional>
#include <memory>
#include <string>

struct AppOptions {
    std::string title = "Nimbus";
    int width = 1136, height = 640;
    bool visible = true; // false: a context for tests and pictures, no window to look at
    bool sound = true;
    bool asOnACard = false; // without one, too, draws as a graphics card likes it
};

class App {
  public:
    // Null when there is no display (the drivers "offscreen" and "dummy" count only when SDL_VIDEODRIVER
    // names them): `why` then says so in one line.
    static std::unique_ptr<App> open(const AppOptions& options, std::string& why);
    ~App();
    void run(); // frames until the Director ends
    void drawFrame();
    void resize(int width, int height);

    static std::string programFolder();  // both end in a separator
    static std::string writableFolder(); // where the platform keeps a game's own files

  private:
    App() = default;
    struct State;
    std::unique_ptr<State> state;
};
