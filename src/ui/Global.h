// Global settings, and what all screens need to know about items: their type and how they are shown.
#pragma once
#include "engine/Picture.h"
#include "engine/Types.h"
#include "game/Goods.h"
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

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

// How an item is shown. imgDebris is a small sign on fragments (the player collects them to make an item) and
// on souls (he collects them to summon a hero). Frame, background and this sign are pictures in loaded sprite
// sheets, or empty.
struct ItemInfo {
    int num = 0;
    std::string imgFrame = {}, imgBg = {}, imgIcon = {}, imgDebris = {}, strName = {};
    ResType resType = ResType::File; // of the icon
    std::optional<Color> color = {}; // of the name
};

int Global_GetItemType(int id);                     // returns a GoodsType_...
std::int64_t Global_GetZeroTime(std::int64_t time); // returns when the day of `time` began
// Returns true if this piece of equipment belongs to a set that gives the hero a bonus.
bool Global_IsAssemble(int heroId, int itemId);
// Returns the first item of each of these rewards (rows of cfg_giftreward); an empty list if one of the ids
// is unknown.
std::vector<ItemCount> getItemIdsByRewardIds(const std::vector<int>& rewardIds);
// Returns for each item how a message box shows it (for other screens see ItemCell.h): no value if the item's
// count is 0 or less, and an empty ItemInfo if its id is unknown.
std::vector<std::optional<ItemInfo>> Global_GetItemInfo(const std::vector<ItemCount>& items);
