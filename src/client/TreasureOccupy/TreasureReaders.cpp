// Reads the server's messages about the treasure islands: the state of all islands after the login, later of
// one island at a time.
#include "client/Home/Home.h"
#include "client/Session/MessageList.h"
#include "client/TreasureOccupy/TreasureHome.h"
#include "client/TreasureOccupy/TreasureOccupy.h"
#include "player/TreasureOccupyPart.h"
#include "ui/Countdown.h"
#include "ui/StringEffect.h"

namespace {
int readNode(CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    return id <= treasureIslands ? static_cast<int>(id) : 0; // 0: there is no such island
}

int readState(CLgcIBuff& reader) {
    const int state = reader.inputByte();
    if (state > OccupyState_Reward) reader.fail();
    return state;
}

void showChange() {
    TreasureOccupy_Refresh();
    TreasureHome_Refresh();
    Home_RefreshTip("TreasureHome");
}
} // namespace

void Net_OnMsgId_TreasureOccupy_Update(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 10;
    const std::int64_t now = reader.inputUInt(), count = reader.checkCount(reader.inputUInt(), entrySize);
    std::map<int, TreasureNode> nodes;
    for (std::int64_t i = 0; i < count; ++i) {
        const int id = readNode(reader);
        TreasureNode node;
        node.state = readState(reader);
        node.startTime = reader.inputUInt();
        node.type = reader.inputByte();
        if (id != 0) nodes[id] = node;
    }
    if (reader.failed()) return;
    Countdown_SetServerTime(now);
    player.getTreasureOccupyPart()->updateOccupyInfo(std::move(nodes));
    showChange();
}

void LgcNet_OnMsgId_Lgc_TreasureOccupy_NewNode(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int id = readNode(reader), state = readState(reader);
    if (reader.failed() || id == 0) return;
    player.getTreasureOccupyPart()->updateOccupyState(id, state);
    StringEffect_FloatWords2(4131);
    showChange();
}

void LgcNet_OnMsgId_Lgc_TreasureOccupy_Occupy(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int id = readNode(reader), type = reader.inputByte();
    const std::int64_t start = reader.inputUInt();
    const int state = readState(reader);
    if (reader.failed() || id == 0) return;
    player.getTreasureOccupyPart()->updateOccupyInfoByNodeId(id, type, start, state);
    showChange();
}

void LgcNet_OnMsgId_Lgc_TreasureOccupy_GetReward(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int id = readNode(reader), state = readState(reader);
    const std::int64_t diamonds = reader.inputUInt(), gold = reader.inputUInt(),
                       experience = reader.inputUInt();
    if (reader.failed() || id == 0) return;
    player.getTreasureOccupyPart()->updateOccupyInfoByNodeId(id, 0, 0, state);
    Home_RefreshTip("TreasureHome");
    TreasureHome_GetReward(diamonds, gold, experience);
}
