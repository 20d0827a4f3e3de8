#include "engine/AppInput.h"
#include "engine/Director.h"
#include "engine/Touch.h"
#include <memory>
#include <SDL.h>

// SDL measures windows and the mouse in points, which are several pixels wide on high-density screens.
static Vec2 pixelsPerPoint(SDL_Window* window) {
    int width = 1, height = 1;
    SDL_GetWindowSize(window, &width, &height);
    const Size pixels = Director::get().screenPixels();
    return {pixels.width / std::max(width, 1), pixels.height / std::max(height, 1)};
}

// Passes on the touches of one finger and ignores all other fingers. If this finger has not moved for a
// second, a new one replaces it: the first may only be gripping the device, or its release event was lost.
void AppInput::handleFinger(std::int64_t id, TouchPhase phase, Vec2 pixels) {
    TouchDispatcher& touches = Director::get().touches();
    if (phase == TouchPhase::Began && activeFinger && touches.isFingerResting()) cancelTouch();
    if (phase == TouchPhase::Began && !activeFinger) activeFinger = id;
    if (activeFinger != id) return;
    if (phase == TouchPhase::Ended) activeFinger.reset();
    touches.putTouch(phase, Director::get().fromPixels(pixels));
}

void AppInput::cancelTouch() {
    if (activeFinger) Director::get().touches().putTouch(TouchPhase::Cancelled, {});
    activeFinger.reset();
}

void AppInput::handle(const SDL_Event& event, SDL_Window* window) {
    using enum TouchPhase;
    auto fingerAt = [&] {
        const Size pixels = Director::get().screenPixels();
        return Vec2{event.tfinger.x * pixels.width, event.tfinger.y * pixels.height};
    };
    TouchDispatcher& touches = Director::get().touches();
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.button != SDL_BUTTON_LEFT || event.button.which == SDL_TOUCH_MOUSEID) break;
        handleFinger(mouseId, event.type == SDL_MOUSEBUTTONDOWN ? Began : Ended,
                     Vec2{event.button.x, event.button.y} * pixelsPerPoint(window));
        break;
    case SDL_MOUSEMOTION:
        if (event.motion.which == SDL_TOUCH_MOUSEID) break;
        handleFinger(mouseId, Moved, Vec2{event.motion.x, event.motion.y} * pixelsPerPoint(window));
        break;
    case SDL_FINGERDOWN:
        handleFinger(event.tfinger.fingerId, Began, fingerAt());
        break;
    case SDL_FINGERMOTION:
        handleFinger(event.tfinger.fingerId, Moved, fingerAt());
        break;
    case SDL_FINGERUP:
        handleFinger(event.tfinger.fingerId, Ended, fingerAt());
        break;
    case SDL_KEYDOWN:
        keyDown(event.key.keysym.sym, event.key.keysym.mod & (KMOD_CTRL | KMOD_GUI));
        break;
    case SDL_KEYUP:
        if (event.key.keysym.sym == SDLK_ESCAPE || event.key.keysym.sym == SDLK_AC_BACK)
            touches.putKey(Key::Back);
        if (event.key.keysym.sym == SDLK_MENU) touches.putKey(Key::Menu);
        break;
    case SDL_TEXTINPUT:
        touches.putText(event.text.text);
        break;
    case SDL_TEXTEDITING:
        touches.putComposing(event.edit.text);
        break;
    case SDL_TEXTEDITING_EXT: // the same for a long text, which the receiver has to free
        touches.putComposing(event.editExt.text);
        SDL_free(event.editExt.text);
        break;
    default:
        break;
    }
}

// Keys that edit a text act when pressed and repeat while held; all others act on release.
void AppInput::keyDown(int key, bool command) {
    struct Editing {
        int code;
        Key key;
    };
    static constexpr Editing keys[] = {
        {SDLK_RETURN, Key::Enter},  {SDLK_KP_ENTER, Key::Enter}, {SDLK_BACKSPACE, Key::Backspace},
        {SDLK_DELETE, Key::Delete}, {SDLK_LEFT, Key::Left},      {SDLK_RIGHT, Key::Right},
        {SDLK_HOME, Key::Home},     {SDLK_END, Key::End},
    };
    TouchDispatcher& touches = Director::get().touches();
    if (!touches.focus()) return;
    for (const Editing& it : keys)
        if (it.code == key) touches.putKey(it.key);
    if (command && key == SDLK_v) {
        const std::unique_ptr<char, decltype(&SDL_free)> clipboard(SDL_GetClipboardText(), SDL_free);
        if (clipboard) touches.putText(clipboard.get());
    }
}

void AppInput::showKeyboard(SDL_Window* window) {
    const NodePtr field = Director::get().touches().focus();
    if (!field) return hideKeyboard();
    if (!isKeyboardShown) SDL_StartTextInput();
    isKeyboardShown = true;
    // Tells the input method where the text field is, so that it shows its suggestions beside the field.
    const Rect area = Director::get().visibleArea(), box = field->worldRect();
    const Vec2 scale = Director::get().pixelsPerUnit() / pixelsPerPoint(window);
    const SDL_Rect fieldOnWindow{static_cast<int>((box.x - area.x) * scale.x),
                                 static_cast<int>((area.y + area.height - box.y - box.height) * scale.y),
                                 static_cast<int>(box.width * scale.x),
                                 static_cast<int>(box.height * scale.y)};
    SDL_SetTextInputRect(&fieldOnWindow);
}

void AppInput::hideKeyboard() {
    if (isKeyboardShown) SDL_StopTextInput();
    isKeyboardShown = false;
}
