// What comes before the game connection: the version check against the update server, with the patches that it
// offers, and the HTTP check of a platform login.
#pragma once
#include "core/MessageClient.h"
#include "ui/AccountState.h"
#include <string>

struct NetUpdateState {
    std::shared_ptr<GameNetClient> gameNetClient; // to the update server
    int awaited = 0;  // what the server has yet to say or to answer: without it the client can't go on
    int patience = 0; // the timer that ends the wait for it

    // Who logged in: from the check to the next logout.
    struct Identity {
        std::string userid, pid, t, hash;
        int non_kid = 1;
    } identity;
};
extern RunState<NetUpdateState> NetUpdate;

void NetUpdate_MsgFunctionInit();
void NetUpdate_RequestUpdatePatchFile(int version, int offset); // once the player wants it
void NetUpdate_ForgetLogin(); // at a logout; a check that is still under way logs nobody in

// For "LOGINCHECK" the text is a prefix, "|" and a JSON object: a channel's login brings the same. It names the
// user, and the game connection opens.
void NetUpdate_OnHttpRequestCompleted(bool ok, const std::string& tag, const std::string& text,
                                      std::size_t bytes);
