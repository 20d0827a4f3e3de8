// Tests messages of the server about game modes (arena, gauntlet, trials, raid boss, treasure islands and
// guild territory) that are cut short, have wrong numbers, or arrive twice or late.
#include "client/ProtectXian/ProtectXianFight.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "client/Session/NetReceive.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Scheduler.h"
#include "player/ArenaPart.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "player/OccupyPart.h"
#include "player/TreasureOccupyPart.h"
#include "player/VirtrialPart.h"
#include "PlayStand.h"
#include "server/SampleModeMessages.h"
#include <sstream>

struct ModeMessagesTest : PlayStand {
    // Passes a message to the client. Returns false if it was broken.
    static bool receive(int id, std::span<const std::uint8_t> payload) {
        CLgcIBuff reader(payload);
        Net_OnReceivedEx(*getHero(), id, reader, payload.size());
        return !reader.failed();
    }
    static bool receive(const CLgcOBuff& message) { return receive(message.id(), message.payload()); }
    static std::string nameOf(const CLgcOBuff& message) {
        CLgcIBuff reader(message.payload());
        const bool isInner = message.id() == MsgId_Lgc_LogicServerNetHandle;
        return "message " + std::to_string(isInner ? reader.inputUShort() : message.id());
    }

    // Returns as text all data of the client that messages about game modes could change.
    static std::string state() {
        std::ostringstream out;
        const ArenaPart& arena = *getHero()->getArenaPart();
        out << arena.getCurrentRank() << ' ' << arena.getFightCount() << ' ' << arena.getBoughtCount() << ' '
            << arena.getHistoryMaxRank() << ' ' << arena.getChallengeCount() << ' ' << (arena.getCDTime() > 0)
            << ' ' << arena.getReportTable().size() << ' ' << arena.getNowTime();
        for (const ArenaOpponent& opponent : arena.getActorTable()) out << ' ' << opponent.ActorId;
        out << "\ngauntlet " << ProtectXianMain->barrierid << ' ' << ProtectXianMain->replaytimes << ' '
            << ProtectXianMain->otherActorId << ' ' << ProtectXianMain->hasPrize << ' '
            << ProtectXianMain->tabPlayerLineup.size() << ' ' << ProtectXianFight->tabCanLineup.size() << ' '
            << ProtectXianFight->tabOtherCard.size() << ' ' << ProtectXianFight->tabRetOther.size();
        const VirtrialPart& trials = *getHero()->getVirtrialPart();
        out << "\ntrials " << trials.getCurWeek();
        for (int kind = VIRTRIAL_STRONG; kind <= VIRTRIAL_GODDESS; ++kind) {
            out << ' ' << trials.getTrialLeftTimes(kind) << ':';
            for (int place = 1; place <= MAX_VIRTRIAL_LEN; ++place) out << trials.getTrialFlag(kind, place);
        }
        out << "\nboss " << AttackOnFortfieldPoint->bossIndex << ' ' << AttackOnFortfieldPoint->leftCnt << ' '
            << AttackOnFortfieldPoint->nowTime() << "\nislands";
        for (int node = 1; node <= treasureIslands; ++node) {
            const TreasureNode island = getHero()->getTreasureOccupyPart()->getOccupyInfoByNodeId(node);
            out << ' ' << island.state << ':' << island.type << ':' << island.startTime;
        }
        const OccupyPart& territory = *getHero()->getOccupyPart();
        out << "\nterritory " << territory.getNodeIndex() << ' ' << territory.getAssistCorpsNum() << ' '
            << territory.getOwnOccupyInfo().size() << ' ' << territory.getCorpsOccupyInfo().size() << ' '
            << (territory.getMemberInfo(77) != nullptr) << "\nbattle " << BattleScene_isStart() << " screens";
        for (const std::string& screen : UIManager.ShowManager) out << ' ' << screen;
        return out.str();
    }
};

TEST_F(ModeMessagesTest, AMessageThatEndsTooEarlyChangesNothing) {
    login("1001");
    const std::vector<CLgcOBuff> answers = sampleModeMessages();
    EXPECT_EQ(answers.size(), 31U);
    const std::string before = state();
    for (const CLgcOBuff& answer : answers)
        for (std::size_t length = 0; length < answer.payload().size(); ++length) {
            ASSERT_FALSE(receive(answer.id(), answer.payload().first(length)))
                << nameOf(answer) << " needs no more than " << length << " of " << answer.payload().size();
            ASSERT_EQ(state(), before) << nameOf(answer) << " after " << length << " bytes";
        }
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "Home");
}

TEST_F(ModeMessagesTest, MessagesWithInvalidNumbersChangeNothing) {
    login("1001");
    const auto outer = [](int id) { return CLgcOBuff().outputMsgHead(id); };
    const auto trials = [&](std::int64_t week, std::int64_t left, char stars) {
        CLgcOBuff message = outer(MsgId_Virtrial_UpdateToClient).outputUInt(week);
        for (int kind = 0; kind < 3; ++kind) message.outputUInt(left);
        for (int place = 0; place < 3 * MAX_VIRTRIAL_LEN; ++place) message.outputChar(stars);
        return message;
    };
    const auto boss = [](int index) {
        return LgcOBuff_New(MsgId_Lgc_FortFieldPoint_RequestBossInfo)
            .outputByte(0)
            .outputUShort(index)
            .outputByte(9)
            .outputUInt(77);
    };
    const auto island = [](int id, std::int64_t node, int state) {
        CLgcOBuff message = LgcOBuff_New(id).outputUInt(node);
        if (id == MsgId_Lgc_TreasureOccupy_Occupy) message.outputByte(1).outputUInt(5);
        message.outputByte(state);
        return message.outputUInt(1).outputUInt(2).outputUInt(3);
    };
    const auto gauntlet = [](int id, std::int64_t stage, int restarts) {
        return LgcOBuff_New(id)
            .outputUInt(stage)
            .outputUInt(restarts)
            .outputUInt(2900)
            .outputByte(1)
            .outputByte(1);
    };
    const CLgcOBuff wrong[] = {
        trials(8, 3, '1'),
        trials(3, 0xFFFFFFFF, '1'),
        trials(3, 3, '4'),
        trials(3, 3, ' '),
        boss(2),
        boss(24),
        boss(25),
        boss(0xFFFF),
        island(MsgId_Lgc_TreasureOccupy_NewNode, 0, 1),
        island(MsgId_Lgc_TreasureOccupy_NewNode, 7, 1),
        island(MsgId_Lgc_TreasureOccupy_NewNode, 1, 5),
        island(MsgId_Lgc_TreasureOccupy_Occupy, 0xFFFFFFFF, 3),
        island(MsgId_Lgc_TreasureOccupy_Occupy, 1, 200),
        island(MsgId_Lgc_TreasureOccupy_GetReward, 7, 2),
        island(MsgId_Lgc_TreasureOccupy_GetReward, 1, 9),
        outer(MsgId_TreasureOccupy_Update).outputUInt(5).outputUInt(0xFFFFFFFF).outputUInt(1).outputUInt(1),
        gauntlet(MsgId_Lgc_ProtectXian_Request, 0, 1),
        gauntlet(MsgId_Lgc_ProtectXian_Request, 14, 1),
        gauntlet(MsgId_Lgc_ProtectXian_ReplayBarrier, 1, 3),
        LgcOBuff_New(MsgId_Lgc_ProtectXian_GetLineup).outputUInt(0xFFFFFFFF).outputInt(1),
        LgcOBuff_New(MsgId_Lgc_LeaveNode)
            .outputByte(200)
            .outputUInt(5)
            .outputUInt(1)
            .outputUInt(1)
            .outputUInt(1),
        LgcOBuff_New(MsgId_Lgc_RequestOwnOccupyInfo)
            .outputUInt(5)
            .outputByte(200)
            .outputUInt(0)
            .outputUInt(0),
    };
    const std::string before = state();
    for (const CLgcOBuff& message : wrong) {
        receive(message);
        EXPECT_EQ(state(), before) << nameOf(message) << ", the " << &message - wrong + 1 << "th";
    }
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "Home");
}

// Replies arrive after the player has left the screen that sent the request, or although there was no
// request.
TEST_F(ModeMessagesTest, LateAndDuplicateRepliesLeaveNothingBehind) {
    login("1001");
    for (const CLgcOBuff& answer : sampleModeMessages()) {
        for (int time = 0; time < 2; ++time) EXPECT_TRUE(receive(answer)) << nameOf(answer);
        game.run(0.5);
        EXPECT_FALSE(UIManager_IsLoaded("Loading")) << nameOf(answer);
        if (BattleScene_isStart()) {
            ThirdPartSDK_Logout();
            game.run(1);
            EXPECT_FALSE(BattleScene_isStart()) << nameOf(answer);
            login("1001");
        }
        for (int screen = 0; screen < 4 && frontScreen() != "Home"; ++screen) {
            UIManager_Hide(frontScreen());
            game.run(0.2);
        }
        EXPECT_EQ(frontScreen(), "Home") << nameOf(answer);
    }
    ThirdPartSDK_Logout();
    game.run(1);
    EXPECT_TRUE(TimerHandler.TimeEntryIdList.empty());
    EXPECT_EQ(frontScreen(), "Login");
    login("1002");
    EXPECT_EQ(ProtectXianMain->barrierid, 0) << "the next player starts without this data";
}
