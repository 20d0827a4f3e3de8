// Tells the game when a player enters, reconnects or leaves. What the game does then is in
// EventEngine_OnSession() (EventEngineHandlers.cpp), because Session knows none of the game's features.
#pragma once
#include "core/Callback.h"

enum class SessionMoment {
    ActorCreated, // the server has created a new player's character
    Entered,      // a login has succeeded; not reported after a reconnect
    Reconnected,  // the player was in the game when the connection broke, and can go on playing
    Leaves        // a logout begins: the connection is still open, and the player's data is still there
};
// The function that is called for each of these moments. The client sets it at startup.
inline void (*SessionMoment_Listener)(SessionMoment moment) = nullptr;

inline void SessionMoment_Report(SessionMoment moment) { guarded(SessionMoment_Listener, moment); }
