/*
 * Puts the update screen and the server list into states that are hard to reach with one local
 * server.
 */
#include "client/Session/Settings.h"
#include "client/Session/Update.h"
#include "Samples.h"
#include "ui/StartScene.h"
#include "ui/UIManager.h"

static void offerPatch() {
    StartScene_ShowLayer("Update");
    Update_SetShowStatus(Update_download);
    // The progress below is 1,048,576 of these 1,572,864 bytes, so the download stands at two
    // thirds.
    Update->patchfilesize = 1'572'864;
    Update_UpdateProgress(1'048'576);
}
static const Sample update("Update", offerPatch), updateBox("UpdateBox", [] {
    offerPatch();
    Update_SetCovered(true);
});

static void offerServers(std::vector<ServerRow> servers) {
    UIManager_UnLoad("ServerList"); // otherwise it would still show the servers from the login
    Settings.LogicServer = std::move(servers);
}
// The inner braces make one row with default values, not an empty list.
static const Sample onlyServer("ServerList:1", [] { offerServers({{}}); });
// The last two rows set no status, so they show how the list looks with the default.
static const Sample servers("ServerList", [] {
    offerServers({{.Id = "1区", .Name = "青麦滩", .Status = "火爆"},
                  {.Id = "2区", .Name = "萤火林", .Status = "火爆"},
                  {.Id = "3区", .Name = "回声湾", .Status = "维护"},
                  {.Id = "4区", .Name = "云上邮局"},
                  {.Id = "5区", .Name = "北岸灯塔"}});
});
