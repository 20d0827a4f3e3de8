// Settings of the whole run, and what every screen asks about items: their kind, and how they are shown.
#pragma once
#include "engine/Picture.h"
#include "engine/Types.h"
#include "game/Goods.h"
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// Folders, relative to the search paths. Layouts and pictures are found without Interface in front too.
namespace Dir {
constexpr const char *Data = "Data/", *Effect = "Effect/", *Font = "Font/",
                     *VectorAnimation = "VectorAnimation/", *Image = "Image/", *Ini = "Ini/",
                     *Interface = "Interface/", *Particles = "Image/Particles/", *SaveData = "SaveData/",
                     *Script = "Script/", *Script_Fight = "Script/Fight/", *Script_UI = "Script/UI/",
                     *Sound = "Sound/";
}
constexpr const char* DefaultFont = "Font/quillo.ttf";

// Tags of server-time requests: the reply brings back the tag, which tells what was waiting for the time.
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
    PartId_Map1,           // to Map6
    PartId_EliteMap1 = 33, // to EliteMap6
    PartId_Barrier = 39,
    PartId_HomeStaminaTip,
    PartId_FortfieldPointBossShow
};
static_assert(PartId_RoleInfo == 8 && PartId_ItemCompose == 22);

struct GlobalState {
    Size winSize{1136, 640};
    bool CloseGuide = false;      // no guide step is offered
    std::int64_t nowTime() const; // by the server's clock (Countdown.h); 0 until a message has told it
};
extern GlobalState Global;

// How an item is shown. Frame, background and mark are frames of loaded sheets; none of them may be there.
struct ItemInfo {
    int num = 0;
    std::string imgFrame = {}, imgBg = {}, imgIcon = {}, imgDebris = {}, strName = {};
    ResType resType = ResType::File; // of the icon
    std::optional<Color> color = {}; // of the name
};

int Global_GetItemType(int id); // GoodsType_...
std::int64_t Global_GetZeroTime(std::int64_t time);
bool Global_IsAssemble(int heroId, int itemId); // the item belongs to one of the hero's equipment sets
std::vector<ItemCount> getItemIdsByRewardIds(const std::vector<int>& rewardIds);
// As message boxes show them (ItemCell.h has the looks of other places), in the places of the input; without
// anything for a count of 0 or less, except an unknown id, whose num is 0.
std::vector<std::optional<ItemInfo>> Global_GetItemInfo(const std::vector<ItemCount>& items);
