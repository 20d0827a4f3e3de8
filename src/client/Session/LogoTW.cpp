// The screen with the maker's logo, the first one at every start of the game.
#include "client/Session/Update.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"

namespace {
struct Widgets {};
ScreenLayer<Widgets> layer;

NodePtr LogoTW_Load() {
    constexpr Color white{255, 255, 255};
    return layer.load(
        "Login/LogoTW", [](Widgets&, const NodePtr&) {}, white);
}

void LogoTW_OnAnimationLast() {
    layer.player()->onLastFrame({});
    StartScene_ShowLayer("Update");
    Update_SetShowStatus(Update_checkMD5);
}

void LogoTW_Show() {
    layer.player()->onLastFrame(LogoTW_OnAnimationLast);
    layer.player()->play(0);
}

void LogoTW_Hide() {
    if (layer) layer.player()->stop();
}
} // namespace
extern const ScreenCode Screen_LogoTW{.load = LogoTW_Load, .show = LogoTW_Show, .hide = LogoTW_Hide};
