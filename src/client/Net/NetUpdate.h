// The steps before the game connection: the version check against the update server, the download of its
// patches, and the HTTP check of a platform login.
#pragma once
#include "core/MessageClient.h"
#include "ui/AccountState.h"
#include <string>

struct NetUpdateState {
    std::shared_ptr<GameNetClient> gameNetClient; // to the update server
    int expectedMessage = 0; // id of the message that the update server must send next; 0: none
    int timeoutTimer = 0;    // id of the timeout timer for that message

    // The logged-in user, from the login check to the next logout.
    struct Identity {
        std::string userid, pid, t, hash;
        int non_kid = 1;
    } identity;
};
extern RunState<NetUpdateState> NetUpdate;

void NetUpdate_MsgFunctionInit();
void NetUpdate_RequestUpdatePatchFile(int version, int offset); // call when the player agrees to the download
void NetUpdate_ForgetLogin(); // call at a logout; also cancels a login check that is still running

// Handles the reply to the HTTP request with the tag "LOGINCHECK": a prefix, "|" and a JSON object that names
// the user. Then connects to the game server. ChannelSdk.cpp, whose login needs no HTTP request, calls this
// with a text of the same form.
void NetUpdate_OnHttpRequestCompleted(bool ok, const std::string& tag, const std::string& text,
                                      std::size_t bytes);
