// Every screen that has been built, one a line, in the order of the alphabet; its record Screen_<name> stands at the end
// of its file.
#include "client/Common/Screen.h"

// clang-format off
#define SCREENS(screen) \
    screen(AccountManage) \
    screen(Bulletin) \
    screen(ExitBox) \
    screen(Home) \
    screen(Loading) \
    screen(Login) \
    screen(LogoTW) \
    screen(MsgBox) \
    screen(MsgBoxEx) \
    screen(NetException) \
    screen(ServerList) \
    screen(Update) \
    screen(UpdateBox) \
    screen(Wait) \
    // the last line
// clang-format on

#define DECLARE(name) extern const ScreenCode Screen_##name;
SCREENS(DECLARE)

const ScreenCode* findScreen(std::string_view name) {
    struct Entry {
        std::string_view name;
        const ScreenCode* code;
    };
#define ENTRY(name) {#name, &Screen_##name},
    static constexpr Entry screens[] = {SCREENS(ENTRY){}};
    for (const Entry& screen : screens)
        if (screen.name == name) return screen.code;
    return nullptr;
}
