// Every screen that has been built is named here once; its record Screen_<name> stands at the end of its
// file.
#include "client/Common/Screen.h"

#define SCREENS(screen)                                                                                      \
    screen(LogoTW) screen(Update) screen(UpdateBox) screen(ExitBox) /* of the start, too */                  \
        screen(Login) screen(ServerList) screen(AccountManage) screen(Bulletin) screen(Loading) screen(Wait) \
            screen(MsgBox) screen(MsgBoxEx) screen(NetException) screen(Home)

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
