// Kinds of texts that the game server can send at any time to show them to the player, and the places on the
// screen where they can appear. The server chooses both.
#pragma once

enum TipType : int {
    TipType_System = 0,
    TipType_Operate,
    TipType_Friend,
    TipType_Attr = 4,
    TipType_Arena1,
    TipType_War,
    TipType_Mail,
    TipType_Race,
    TipType_WorldBoss,
    TipType_Arena2,
    TipType_Max
};
enum InfoPos : int {
    InfoPos_MsgBox = 1,
    InfoPos_ChatWindow = 2,
    InfoPos_ScreenTopAD = 4,
    InfoPos_CenterTip = 16,
    InfoPos_MouseTrack = 32
};
