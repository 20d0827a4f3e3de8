// What the whole client shares: folders, the size of the window, the server's time.
#pragma once
#include "engine/Types.h"
#include <cstdint>

// Folders, relative to the search paths. Layouts and pictures are also found without "Interface/" in front.
namespace Dir {
constexpr const char *Data = "Data/", *Effect = "Effect/", *Font = "Font/",
                     *VectorAnimation = "VectorAnimation/", *Image = "Image/", *Ini = "Ini/",
                     *Interface = "Interface/", *Particles = "Image/Particles/", *SaveData = "SaveData/",
                     *Script = "Script/", *Script_Fight = "Script/Fight/", *Script_UI = "Script/UI/",
                     *Sound = "Sound/";
}
constexpr const char* DefaultFont = "Font/quillo.ttf";

// Tags for requests of the server's time. The reply repeats the tag, which names the screen
// that waits for it.
enum PartId : std::int16_t {
    PartId_AccountManage = 2,
    PartId_LogoTW,
    PartId_Login,
    PartId_ServerList,
    PartId_Bulletin,
    PartId_Home,
    PartId_RoleInfo,
    PartId_ChangeHead,
    PartId_ChangeName,
    PartId_HeroList,
    PartId_SoulList,
    PartId_HeroListTips,
    PartId_HeroListCustom,
    PartId_Lineup,
    PartId_SelectSkill,
    PartId_SkillInfo,
    PartId_HeroUI,
    PartId_GetSoul,
    PartId_Skep,
    PartId_ItemSell,
    PartId_ItemCompose,
    PartId_MapMain = 25,
    PartId_EliteMapMain,
    PartId_Map1,           // 28 to 32 are reserved for Map2 to Map6
    PartId_EliteMap1 = 33, // 34 to 38 are reserved for EliteMap2 to EliteMap6
    PartId_Barrier = 39,
    PartId_HomeStaminaTip,
    PartId_FortfieldPointBossShow
};
static_assert(PartId_RoleInfo == 8 && PartId_ItemCompose == 22);

struct GlobalState {
    Size winSize{1136, 640};
    bool CloseGuide = false;      // true: the guide for new players is off
    std::int64_t nowTime() const; // the server's time (Countdown.h); 0 before the first message with it
};
extern GlobalState Global;

std::int64_t Global_GetZeroTime(std::int64_t time); // returns when the day of `time` began
