// Reads the server's messages about the gauntlet, a series of fights: its state, both line-ups, the fights
// and the prizes.
#include "client/ProtectXian/ProtectXianFight.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "client/Session/MessageList.h"
#include "core/Log.h"
#include "game/Entity/Fighter.h"
#include "game/ProtectXian.h"
#include "player/EntityClient.h"
#include "player/ProtectXianPart.h"
#include "ui/MsgBoxEx.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

namespace {
struct Progress {
    std::int64_t stage, replays;
};
Progress readProgress(CLgcIBuff& reader) {
    const std::int64_t stage = reader.inputUInt();
    const Progress progress{stage, reader.inputUInt()};
    const char* wrongField = stage < 1 || stage > ProtectXianMainState::AllWon ? "barrierid"
                             : progress.replays > 2                            ? "replaytimes"
                                                                               : nullptr;
    if (!wrongField) return progress;
    Log_PrintError(std::string("Error: ProtectXianMain.") + wrongField + " is Error!");
    reader.fail();
    return progress;
}

void readState(CLgcIBuff& reader, bool withPrize) {
    const Progress progress = readProgress(reader);
    const std::int64_t opponent = reader.inputUInt();
    const int flag = reader.inputByte();
    const bool hasPrize = withPrize ? reader.inputByte() == 1 : ProtectXianMain->hasPrize;
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    const bool hasChanged =
        opponent != ProtectXianMain->otherActorId || hasPrize != ProtectXianMain->hasPrize;
    ProtectXianMain_setData(static_cast<int>(progress.stage), static_cast<int>(progress.replays), opponent,
                            flag);
    ProtectXianMain->hasPrize = hasPrize;
    // Opens the main screen, unless the box with the next opponent lies over it. If the screen is already
    // open and nothing has changed, this is a repeated reply, which must not bring it to the front.
    const bool preview = UIManager_GetCurrentShowLayer() == "ProtectXianFight";
    if (withPrize && !preview && (hasChanged || !UIManager_IsOpen("ProtectXianMain")))
        UIManager_Show("ProtectXianMain");
    ProtectXianMain_Refresh();
    UIManager_Refresh("ProtectXianFight");
}
} // namespace

void LgcNet_OnMsgId_Lgc_ProtectXian_Request(Player&, int, CLgcIBuff& reader, std::size_t) {
    readState(reader, true);
}

void LgcNet_OnMsgId_Lgc_ProtectXian_ReplayBarrier(Player&, int, CLgcIBuff& reader, std::size_t) {
    readState(reader, false);
}

void LgcNet_OnMsgId_lgc_ProtectXian_Update(Player&, int, CLgcIBuff& reader, std::size_t) {
    const Progress progress = readProgress(reader);
    if (reader.failed()) return;
    ProtectXianMain_setUpdataInfo(static_cast<int>(progress.stage), static_cast<int>(progress.replays));
}

void LgcNet_OnMsgId_Lgc_ProtectXian_LineupPlayer(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 20;
    std::vector<HeroFace> faces(
        static_cast<std::size_t>(reader.checkCount(std::max(0, reader.inputInt()), entrySize)));
    for (HeroFace& face : faces) {
        reader.inputInt(); // skips the hero's cell in the line-up, which isn't needed
        face.heroId = reader.inputInt();
        face.star = reader.inputInt();
        face.advance = reader.inputInt();
        face.level = reader.inputInt();
    }
    if (reader.failed()) return;
    ProtectXianMain_setPlayerLineup(std::move(faces));
    ProtectXianMain_Refresh();
    UIManager_Refresh("ProtectXianFight");
}

void LgcNet_OnMsgId_Lgc_ProtectXian_GetLineup(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 20;
    const int count = reader.checkCount(reader.inputUInt(), entrySize);
    std::map<int, ProtectXianFightState::Hero> heroes;
    for (int i = 0; i < count; ++i) {
        auto& hero = heroes[reader.inputInt()];
        hero.hasHp = reader.inputInt();
        hero.maxHp = reader.inputInt();
        hero.hasMp = reader.inputInt();
        hero.maxMp = reader.inputInt();
    }
    if (reader.failed()) return;
    if (heroes.empty()) return StringEffecf_FloatWord(1080);
    ProtectXianFight_setLineupCard(std::move(heroes));
}

void LgcNet_OnMsgId_Lgc_ProtectXian_GetOtherLineup(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 12;
    const int count = reader.checkCount(reader.inputUInt(), entrySize);
    std::map<int, ProtectXianFightState::FighterState> wounds;
    for (int i = 0; i < count; ++i) {
        const int hero = reader.inputInt(), hp = reader.inputInt(), anger = reader.inputInt();
        wounds[hero] = {.guid = hero, .hasHp = hp, .hasMp = anger};
    }
    if (!reader.failed()) ProtectXianFight_setOtherLineupCard(std::move(wounds));
}

void LgcNet_OnMsgId_Lgc_ProtectXian_Fight(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t id = 4;
    reader.inputByte();
    FightStart fight;
    const int count = reader.checkCount(reader.inputUInt(), Fighter_Size(FighterForm::Gauntlet));
    for (int i = 0; i < count && !reader.failed(); ++i)
        fight.fighters.push_back(Fighter_Read(reader, FighterForm::Gauntlet));
    fight.skills.resize(static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), id)));
    for (int& skill : fight.skills) skill = static_cast<int>(reader.inputUInt());
    fight.stage = reader.inputInt();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    ProtectXianFight_Start(fight);
}

void LgcNet_OnMsgId_Lgc_ProtectXian_FightResult(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool isOver = reader.inputByte() == 1;
    if (reader.failed() || !isOver) return;
    UIManager_UnLoad("Loading");
    UIManager_Hide("ProtectXianFight");
    ProtectXianMain_Refresh();
}

void LgcNet_OnMsgId_Lgc_ProtectXian_PushPrize(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t id = 4;
    std::vector<ItemCount> goods(static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), id)));
    for (ItemCount& item : goods) item = {reader.inputInt(), 1};
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    for (const ItemCount& gain :
         ProtectXian_Rewards(player.getInt(Player_God_Level), ProtectXianMain->barrierid))
        goods.push_back(gain);
    ProtectXianMain_OpenChest();
    MsgBoxEx_SetDataEx(
        {.titleId = MsgBoxTitle_Reward, .funOk = [] { getHero()->getProtectXianPart()->RequestState(); }},
        goods);
    UIManager_Show("MsgBoxEx");
}
