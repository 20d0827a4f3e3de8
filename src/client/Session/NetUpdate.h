// The steps before the game connection: the version check against the update server, the download of its
// patches, and the HTTP request that checks whether the player is logged in to the login service.
#pragma once
#include "core/MessageClient.h"
#include "ui/AccountState.h"
#include <string>

struct NetUpdateState {
    std::shared_ptr<GameNetClient> gameNetClient; // the connection to the update server
    int expectedMessage = 0; // id of the message that the update server must send next; 0: none
    int timeoutTimer = 0;    // id of the timeout timer for that message

    // The logged-in user, kept until the next logout. Comes from the login service; on a platform without
    // one, only `userid` is set, to the name that the player has entered.
    struct Identity {
        std::string userid, pid, t, hash;
        int non_kid = 1;
    } identity;
};
extern RunState<NetUpdateState> NetUpdate;

void NetUpdate_MsgFunctionInit();
// Requests the patch that updates this version, from byte `offset` on. Call it when the player agrees to the
// download.
void NetUpdate_RequestUpdatePatchFile(int version, int offset);
// Forgets the logged-in user, and cancels a login check that is still running. Call it at a logout.
void NetUpdate_ForgetLogin();

// Handles the reply to the HTTP request with the tag "LOGINCHECK": a prefix, "|" and a JSON object that names
// the logged-in user. Then connects to the game server. ChannelSdk.cpp, whose login needs no HTTP request,
// calls this function with a text of the same form.
void NetUpdate_OnHttpRequestCompleted(bool ok, const std::string& tag, const std::string& text,
                                      std::size_t bytes);
