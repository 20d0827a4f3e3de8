#include "Rules.h"
#include <algorithm>

static Target rowsOf(int table) { return {{INT_MIN, INT_MAX, table}}; }

// Ranges of item ids, each with the table that describes these items. Everything that can be owned, dropped
// or given has such an id, also heroes.
static const Target items = {
    // 4995 to 5000 are currencies and experience, which have no table.
    {1, 1000, cfg_hero},         {1001, 4994, cfg_leechdom},    {4995, 5000, 0},
    {5001, 10000, cfg_leechdom}, {10001, 11000, cfg_equipment}, {11001, 20000, cfg_leechdom}};
static const Target stages = {{1, 1000, cfg_barrier}, {1001, INT_MAX, cfg_elitebarrier}};

const std::vector<Reference> references = {
    {cfg_hero, "HeroSoulId", items},
    {cfg_hero, "GetWay", stages},
    {cfg_hero, "SkillGiftId", rowsOf(cfg_skill)},
    {cfg_hero, "HeroCrackId", rowsOf(cfg_herocrack)},
    {cfg_hero, "ConnectId", rowsOf(cfg_assemble)},
    {cfg_herocrack, "FirstSkillId CycleSkill", rowsOf(cfg_skill)},
    {cfg_herocrack, "CurEffect SealEffect1 SealEffect2 SealEffect3 SealEffect4 SealEffect5",
     rowsOf(cfg_effect)},
    {cfg_herocrack, "MaterialDemand", items},
    {cfg_assemble, "AssembleReq", rowsOf(cfg_equipment)},
    {cfg_assemble, "EffectList", rowsOf(cfg_effect)},
    {cfg_monster, "HeroId", rowsOf(cfg_hero)},
    {cfg_monster, "HeroCrackId", rowsOf(cfg_herocrack)},
    {cfg_skill, "Effect", rowsOf(cfg_animation)},
    {cfg_skill, "Buff", rowsOf(cfg_buff)},
    {cfg_buff, "EffectList", rowsOf(cfg_effect)},
    {cfg_buff, "EffectAdd", rowsOf(cfg_animation)},

    {cfg_complexitem, "Id Materials", items},
    {cfg_complexitem, "BarrierId", stages},
    {cfg_leechdom, "TargetItemId PairItemId", items},
    {cfg_equipment, "AddiAttr1", rowsOf(cfg_effect)},
    {cfg_giftreward, "Prize", items},
    {cfg_accumureward, "ItemId", rowsOf(cfg_giftreward)},
    {cfg_signreward, "ItemId", rowsOf(cfg_giftreward)},
    {cfg_open7daygift, "Prize", items},
    {cfg_prize, "ResourceId", items},
    {cfg_dayquest, "Prize", items},
    {cfg_effortquest, "Prize", items},
    {cfg_effortquest, "FrontEffort", rowsOf(cfg_effortquest)},
    {cfg_shopgrop, "ItemId", items},
    {cfg_shoppro, "SpecialItemId OrdinaryItemId", rowsOf(cfg_shopgrop)},
    {cfg_arena21rankprize, "Leechdom1 Leechdom2 Leechdom3 Leechdom4", items, {}, true},
    {cfg_protectxianreward, "DropCardGroup1 DropCardGroup2 DropCardGroup3 DropCardGroup4", items},

    {cfg_stage, "BarrierGroup", stages},
    {cfg_stage, "Treasure1 Treasure2 Treasure3", rowsOf(cfg_giftreward)},
    {cfg_elitestage, "BarrierGroup", stages},
    {cfg_elitestage, "Treasure1 Treasure2 Treasure3", rowsOf(cfg_giftreward)},
    {cfg_barrier, "BeChapter", rowsOf(cfg_stage)},
    {cfg_barrier, "ZoneCall", rowsOf(cfg_battlescene)},
    {cfg_barrier, "MonsterGroup1 MonsterGroup2 MonsterGroup3 MonsterInfo", rowsOf(cfg_monster)},
    {cfg_barrier, "DropShow DropCardGroup1 DropCardGroup2 DropCardGroup3 DropCardGroup4 DropCardGroup5",
     items},
    {cfg_barrier, "FirstPerfectPastDrop AddedDrop", items},
    {cfg_elitebarrier, "BeChapter", rowsOf(cfg_elitestage)},
    {cfg_elitebarrier, "ZoneCall", rowsOf(cfg_battlescene)},
    {cfg_elitebarrier, "MonsterGroup1 MonsterGroup2 MonsterGroup3 MonsterInfo", rowsOf(cfg_monster)},
    {cfg_elitebarrier, "DropShow DropCardGroup1 DropCardGroup2 DropCardGroup3 DropCardGroup4 DropCardGroup5",
     items},
    {cfg_elitebarrier, "FirstPerfectPastDrop AddedDrop", items},
    {cfg_attackonfortfield, "HeroId", rowsOf(cfg_hero)},
    {cfg_attackonfortfield, "elitebarrierId", stages},
    {cfg_virtrialbarrier, "elitebarrierId", stages},
    {cfg_occupy, "Barrier", stages},
    {cfg_arenadummy, "Lineup", rowsOf(cfg_hero)},

    {cfg_guideMain, "BranchOrder", rowsOf(cfg_guideBranch)},
    {cfg_guideBranch, "LayerName", rowsOf(cfg_interface), {"BattleScene"}},
    {cfg_guideBranch, "HeroId", rowsOf(cfg_hero), {-1}}, // -1: the player
    {cfg_dialogue, "BarrierId", rowsOf(cfg_barrier)},
    {cfg_dialogue, "CardId", rowsOf(cfg_hero), {-1}},
    {cfg_battledemo, "HeroId", rowsOf(cfg_hero)},
};

const std::vector<Range> ranges = {
    {cfg_interface, "LazyLoad Exclusive FullScreen ReleaseWhenClose FreeUnusedResWhenShow", 0, 1},
    {cfg_interface, "Refresh", -1, 1},
    {cfg_interface, "Level", 1, 9999}, // floating texts have 10000
    {cfg_string, "Size", 12, 48},
    {cfg_string, "Color", 0, 255, 3},
    {cfg_hero, "StarLevel", 1, 6},
    {cfg_hero, "Vocation", 1, 5},
    {cfg_hero, "energy", 0, 1},
    {cfg_hero, "HpK AttackK SuperAttackK DefendK SuperDefendK Present Hedge Fatal Tough", 1, INT_MAX, 6},
    {cfg_herocrack, "LevelDemand", 0, 60, 5},
    {cfg_herocrack, "MaterialDemand", 0, INT_MAX, 5},
    {cfg_monster, "Type", 0, 2},
    {cfg_monster, "Level Hp", 1, INT_MAX},
    {cfg_skill, "Type", 1, 6},
    {cfg_skill, "Target", 101, 704},
    {cfg_skill, "BuffProb", 0, 10000},
    {cfg_skill, "ParamEffect", 0, 2, 4},
    {cfg_buff, "Helpful Overlapped", 0, 1},
    {cfg_effect, "Type", 1, 11},
    {cfg_effect, "Param1", 0, 1},
    {cfg_leechdom, "Type", 1, 7},
    {cfg_leechdom, "Quality", 1, 5},
    {cfg_equipment, "Type", 0, 5},
    {cfg_equipment, "Quality", 1, 5},
    {cfg_smelt, "NeedGold", 1, INT_MAX, 7},
    {cfg_barrier, "BarrierType", 1, 2},
    {cfg_barrier, "GroupNum", 1, 3},
    {cfg_barrier, "MonsterGroup1 MonsterGroup2 MonsterGroup3", 0, INT_MAX, 9},
    {cfg_elitebarrier, "GroupNum", 1, 3},
    {cfg_elitebarrier, "MonsterGroup1 MonsterGroup2 MonsterGroup3", 0, INT_MAX, 9},
    {cfg_stage, "AchieveAmountS", 1, INT_MAX, 3},
    {cfg_elitestage, "AchieveAmountS", 1, INT_MAX, 3},
    {cfg_arenadummy, "Lineup LineupHeroStarLevel LineupHeroCrack LineupHeroSkill", 0, INT_MAX, 9},
    {cfg_guideBranch, "Direction", 0, 2},
    {cfg_guideBranch, "IsAutoTouch UIAnimation", 0, 1},
    {cfg_dialogue, "Direction", 1, 2},
    {cfg_dialogue, "NameColor", 0, 1},
    {cfg_battledemo, "Direction", 0, 2},
};

const std::vector<Parallel> parallels = {
    {cfg_complexitem, "Materials", "Count"},       {cfg_giftreward, "Prize", "Totality"},
    {cfg_open7daygift, "Prize", "Totality"},       {cfg_dayquest, "Prize", "PrizeNum"},
    {cfg_effortquest, "Prize", "PrizeNum"},        {cfg_prize, "ResourceId", "ResourceChance"},
    {cfg_shoppro, "SpecialItemId", "SpecialProb"}, {cfg_shoppro, "OrdinaryItemId", "OrdinaryProb"},
};

const std::vector<Wording> wordings = {
    {cfg_string, "Desc", 30, true},
    {cfg_hero, "Name", 5, true},
    {cfg_hero, "Desc", 60, true},
    {cfg_herocrack, "Name", 8, false}, // includes the title
    {cfg_skill, "Name", 6, true},
    {cfg_skill, "Desc", 80, true},
    {cfg_monster, "Name", 8, false},
    {cfg_leechdom, "Name", 8, false},
    {cfg_leechdom, "Desc", 60, false},
    {cfg_equipment, "Name", 8, true},
    {cfg_equipment, "Desc", 40, true},
    {cfg_barrier, "Name", 8, true},
    {cfg_elitebarrier, "Name", 10, false},
    {cfg_stage, "Name", 6, true},
    {cfg_elitestage, "Name", 6, true},
    {cfg_occupy, "Name", 6, true},
    {cfg_attackonfortfield, "DetectInfo", 80, false},
    {cfg_dayquest, "Name", 8, true},
    {cfg_effortquest, "Name", 8, true},
    {cfg_dialogue, "Dialogue", 60, true}, // two lines of a speech bubble
    {cfg_guideBranch, "GirlTxt", 60, true},
    {cfg_actorfirstname, "FirstName", 2, true},
    {cfg_actorlastname, "LastName", 3, true},
    {cfg_invalidstring, "InvalidString", 12, true},
    {cfg_invalidnamestring, "InvalidString", 12, true},
};

const std::vector<Distinct> distincts = {
    // No two heroes may have the same skills. Leaves out the first skill, the basic attack: each hero has his
    // own, so the whole lists always differ. Leaves out the rows from 301 on, too: they are raid bosses, who
    // have a hero's skills.
    {cfg_hero, "SkillGiftId", 1, 300},
    {cfg_stage, "BarrierGroup"}};

const std::vector<Needed> needed = {
    {cfg_hero, {{1, 34}}},
    {cfg_herobaseprop, {{1, 60}}},
    {cfg_upgrade, {{1, 60}}},
    {cfg_smelt, {{1, 60}}},
    {cfg_vip, {{1, 13}}},
    {cfg_price, {{1, 14}}},
    {cfg_barrier, {{1, 110}}},
    {cfg_elitebarrier, {{1001, 1036}, {2001, 2005}, {2011, 2015}, {2021, 2025}, {2301, 2306}}},
    {cfg_attackonfortfield, {{1, 24}}},
    {cfg_arenadummy, {{1, 250}}},
    {cfg_monster, {{5001, 5012}}}, // the monsters of the tutorial battle
    // These skills must exist, because the battle code mentions their ids.
    {cfg_skill,
     {{2901, 2906},
      {1022, 1022},
      {1050, 1050},
      {1053, 1053},
      {1077, 1077},
      {2022, 2022},
      {2025, 2025},
      {2030, 2030},
      {3000, 3000},
      {3004, 3004},
      {21202, 21202}}},
    {cfg_buff,
     {{10020, 10020}, {11180, 11180}, {11220, 11220}, {11250, 11250}, {11290, 11290}, {11400, 11400}}},
    {cfg_animation, {{10009, 10009}}},
    {cfg_leechdom, {{1001, 1034}, {2001, 2010}}},
    {cfg_giftreward, {{14, 15}, {21, 26}, {101, 109}, {121, 131}, {201, 218}, {301, 318}, {2601, 2618}}},
    {cfg_guideBranch, {{1, 51}}},
    {cfg_battledemo, {{1, 25}}},
    {cfg_string,
     {{1, 13},      {1001, 1006}, {1020, 1020}, {1022, 1029}, {1031, 1035}, {1037, 1038}, {1040, 1040},
      {1054, 1064}, {1070, 1077}, {1079, 1081}, {2001, 2002}, {2005, 2010}, {2012, 2012}, {2014, 2014},
      {2016, 2016}, {2022, 2053}, {3001, 3001}, {3008, 3017}, {3026, 3033}, {3036, 3040}, {3056, 3057},
      {3070, 3073}, {3110, 3110}, {3150, 3155}, {3158, 3159}, {3161, 3169}, {4003, 4006}, {4008, 4011},
      {4014, 4028}, {4043, 4044}, {4047, 4051}, {4053, 4064}, {4066, 4074}, {4077, 4082}, {4084, 4097},
      {4099, 4125}, {4127, 4140}, {4142, 4151}, {4158, 4163}, {4165, 4181}, {5001, 5002}, {5004, 5006},
      {5008, 5012}, {5014, 5016}, {5026, 5026}, {5028, 5038}, {5043, 5049}, {5052, 5066}}},
};

const std::vector<Repeated> repeated = {
    // The setting decides when the feature is announced, the row when its first fight is open.
    {"AttackfieldOpenLevel", cfg_attackonfortfield, "LimitLevel", {1, 7, 13, 19}}, // first row of each boss
    {"VirtrailOpenLevel", cfg_virtrialbarrier, "LimitLevel", {1, 6, 11}},          // first row of each trial
    {"OccupyNodeNeedLevel", cfg_occupy, "NeedLevel", {1}},
    {"OccupyNodeNeedLevel", cfg_string, "Desc", {4143}},
    {"InterStoreNeedLevel", cfg_string, "Desc", {2043}},
    {"LeaveNodeMinTime", cfg_string, "Desc", {4135}},
    {"MaxStamina", cfg_string, "Desc", {3033}},
    {"Player_RestoreStaminaInterval", cfg_string, "Desc", {1023}, 60},
    {"ArenaMaxChallengeCount", cfg_arenarule, "content", {2}},
    {"ArenaCDTime", cfg_arenarule, "content", {3}, 60},
};

// With a lower setting, players can't reach the last heroes, levels or stages.
const std::vector<LastRow> lastRows = {
    {"HeroCount", cfg_hero},
    {"Card_Max_Level", cfg_herobaseprop},
    {"MaxStarLevel", cfg_star},
    {"Player_Max_Level", cfg_upgrade},
    {"EquipMaxLevel", cfg_smelt},
    {"MaxBarrierID", cfg_barrier},
    {"MaxEliteBarrierID", cfg_elitebarrier, 1001},
};

const std::vector<int> countedTables = {cfg_actorfirstname,
                                        cfg_actorlastname,
                                        cfg_notice,
                                        cfg_herobaseprop,
                                        cfg_star,
                                        cfg_upgrade,
                                        cfg_barrier,
                                        cfg_price,
                                        cfg_stage,
                                        cfg_elitestage,
                                        cfg_vip,
                                        cfg_recharge,
                                        cfg_accumureward,
                                        cfg_signreward,
                                        cfg_battlescene,
                                        cfg_dayquest,
                                        cfg_effortquest,
                                        cfg_smelt,
                                        cfg_attackonfortfield,
                                        cfg_corpsicon,
                                        cfg_arenarule,
                                        cfg_arena21rankprize,
                                        cfg_virtrialbarrier,
                                        cfg_guideBranch,
                                        cfg_dialogue,
                                        cfg_open7daygift,
                                        cfg_occupy,
                                        cfg_arenadummy,
                                        cfg_assemble,
                                        cfg_battledemo,
                                        cfg_arenamaxrankprize};

const std::vector<FileName> fileNames = {
    {cfg_interface, "Interface/{RelativePath}{GUIFileName}", "LazyLoad", {1}}, // all except the logo screen
    {cfg_interface, "Sound/{Music}"},
    {cfg_hero, "Skeleton/{BoneRes}/{BoneRes}"},
    {cfg_attackonfortfield, "Skeleton/boss_{HeroId}/boss_{HeroId}"},
    {cfg_hero, "Image/SmallCard/{ImgSmallCard}"},
    {cfg_skill, "Image/Skill/{Icon}"},
    {cfg_leechdom, "Image/SmallCard/{ResourceId}", "Type", {1, 2}},
    {cfg_leechdom, "Image/Equip/{ResourceId}", "Type", {4}},
    {cfg_leechdom, "Image/Item/{ResourceId}", "Type", {5, 6, 7}},
    {cfg_equipment, "Image/Equip/{ResourceId}"},
    {cfg_corpsicon, "Image/Skill/{Icon}"},
    {cfg_dayquest, "Image/Skill/{Icon}"},
    {cfg_effortquest, "Image/Skill/{Icon}"},
    {cfg_battlescene, "Effect/{Initial}"},
    {cfg_battlescene, "Effect/{Middle}"},
    {cfg_battlescene, "Effect/{Finish}"},
    {cfg_battlescene, "Sound/{Music}"},
    {cfg_animation, "Effect/{AmStart}"},
    {cfg_animation, "Effect/{AmEnd}"},
    {cfg_animation, "Effect/{AmFly}"},
    {cfg_animation, "Effect/{AmHit}"},
    {cfg_animation, "Effect/{FollowAmHit}"},
    {cfg_animation, "Sound/{soundStart}"},
    {cfg_animation, "Sound/{soundName}"},
};

const std::vector<FileName> screenNames = {
    {cfg_interface, "{LgcFileName}", "Exclusive", {1}}, // leaves out parts of other screens, such as Map1
};

bool isComplete(const std::string& file) {
    constexpr const char* families[] = {"Effect/", "Image/", "Skeleton/", "Sound/"};
    return std::ranges::any_of(families, [&](const char* family) { return file.starts_with(family); });
}
