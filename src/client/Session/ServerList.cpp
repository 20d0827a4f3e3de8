#include "client/Session/ServerList.h"
#include "client/Session/Login.h"
#include "client/Session/UserInfo.h"
#include "ui/GridView.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

RunState<ServerListState> ServerList;

namespace {
constexpr int maxRow = 2; // servers per line

struct Widgets {
    NodePtr last;
    GridView servers;
};
ScreenLayer<Widgets> layer;

// Returns the position of the server of the last login, as it was saved. If a patch has put another server in
// this position since then, finds the right one by its world.
int lastLoginIndex() {
    const int index = g_saveUserInfo.LastLoginIndex, world = g_saveUserInfo.WorldId;
    const auto& servers = Settings.LogicServer;
    const ServerRow* saved = ServerList_GetServer(index);
    if ((saved && saved->WorldId == world) || std::ranges::count(servers, world, &ServerRow::WorldId) != 1)
        return index;
    return 1 + static_cast<int>(std::ranges::find(servers, world, &ServerRow::WorldId) - servers.begin());
}

void choose(int index) {
    ServerList->currentIndex = index;
    UIManager_Hide("ServerList");
}

bool ServerList_CheckServerState(int index) {
    constexpr int inMaintenance = 2051;
    const ServerRow* server = ServerList_GetServer(index);
    if (server && server->Status == ServerStatus_Closed) StringEffecf_FloatWord(inMaintenance);
    return server && server->Status != ServerStatus_Closed;
}

void fillCell(const WidgetPtr& cell, int index) {
    cell->tag = index + 1;
    onClick(cell, [server = index + 1] {
        if (ServerList_CheckServerState(server)) choose(server);
    });
    ServerList_Describe(cell, *ServerList_GetServer(index + 1), {103, 125, 155});
}

NodePtr ServerList_Load() {
    return layer.load(
        "Login/ServerList",
        [](Widgets& ui, const NodePtr& root) {
            const int count = static_cast<int>(Settings.LogicServer.size());
            ServerList->lastIndex = std::clamp(lastLoginIndex(), 1, std::max(count, 1));
            ServerList->currentIndex = ServerList->lastIndex;
            ui.last = onClick(root, "image_lastlogin_bg", [] { choose(ServerList->lastIndex); });
            const auto view = find<ScrollView>(root, "scrollview_servelist");
            const NodePtr board = find(root, "panel_bg"); // the window; its height shrinks for few servers
            const Size full = view->size(), window = board->size();
            const int lines = std::max(1, (count + 1) / maxRow);
            const double line = 74, spare = std::max(0.0, full.height - line * lines);
            board->setSize({window.width, window.height - spare});
            view->setSize({full.width, full.height - spare});
            view->setY(view->position().y + spare / 2);
            find(root, "node_content")->setY(-spare);
            const auto cell = find<Widget>(root, "imgae_server_bg");
            ui.servers.create(view, cell, fillCell);
            // If there are more servers than fit, moves the rows a little closer together: then a part of the
            // next row shows that the list can be scrolled.
            constexpr int serversThatFit = 8;
            ui.servers.setGap({35, count > serversThatFit ? 0 : 10.0});
        },
        DimBackdrop);
}

void ServerList_Show() {
    Login_SetCovered(true);
    if (const ServerRow* last = ServerList_GetServer(ServerList->lastIndex))
        ServerList_Describe(layer->last, *last, {255, 0, 4});
    layer->servers.reloadList(maxRow, static_cast<int>(Settings.LogicServer.size()));
}

void ServerList_Hide() {
    Login_SetCovered(false);
    Login_Show(); // shows the newly chosen server
}
} // namespace
extern const ScreenCode Screen_ServerList{
    .load = ServerList_Load, .show = ServerList_Show, .hide = ServerList_Hide, .closesOnOutsideTap = true};

const ServerRow* ServerList_GetServer(int index) {
    const auto& servers = Settings.LogicServer;
    return index >= 1 && index <= static_cast<int>(servers.size()) ? &servers[index - 1] : nullptr;
}

void ServerList_Describe(const NodePtr& box, const ServerRow& server, Color closed) {
    const Color color = server.Status == ServerStatus_Closed ? closed
                        : server.Status == "火爆"            ? Color{255, 0, 4}
                                                             : Color{16, 179, 29};
    const auto write = [&](const char* name, const std::string& text) {
        const auto label = find<Label>(box, name);
        writeToFit(label, text);
        label->setTextColor(color);
    };
    write("text_server_id", server.Id);
    write("text_server_name", server.Name);
    write("text_server_status", server.Status);
    // Makes a long id, such as "100区", narrow enough to end before the name.
    const NodePtr id = find(box, "text_server_id");
    id->setScale(1);
    const double space = find(box, "text_server_name")->worldRect().x - id->worldRect().x;
    id->setScale(std::min(1.0, 0.95 * space / id->worldRect().width));
    if (const NodePtr lamp = box->find("sprite_lamp")) lamp->setColor(color);
}
