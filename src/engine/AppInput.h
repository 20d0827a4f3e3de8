// Turns what the window reports into touches, keys and text of the Director.
#pragma once
#include "engine/Types.h"
#include <cstdint>
#include <optional>

struct SDL_Window;
union SDL_Event;
enum class TouchPhase;

class AppInput {
  public:
    void handle(const SDL_Event& event, SDL_Window* window);
    void letGo();                          // the application goes to the background: the finger is gone
    void showKeyboard(SDL_Window* window); // while a field is being written in
    void hideKeyboard();

  private:
    void finger(std::int64_t id, TouchPhase phase, Vec2 pixels);
    void keyDown(int key, bool command);
    static constexpr std::int64_t mouse = -1;
    std::optional<std::int64_t> down; // one finger at a time; the left mouse button is one
    bool keyboard = false;
};
