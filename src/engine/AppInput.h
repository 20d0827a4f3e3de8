// Converts the window's events into touches, keys and text, and passes them to the Director.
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
    void cancelTouch();
    // Shows the on-screen keyboard while a text field has the focus, else hides it. Call it once a frame.
    void showKeyboard(SDL_Window* window);
    void hideKeyboard();

  private:
    void handleFinger(std::int64_t id, TouchPhase phase, Vec2 pixels);
    void keyDown(int key, bool command);
    static constexpr std::int64_t mouseId = -1; // the mouse counts as a finger with this id
    std::optional<std::int64_t> activeFinger;   // id of the finger whose touches count; others are ignored
    bool isKeyboardShown = false;
};
