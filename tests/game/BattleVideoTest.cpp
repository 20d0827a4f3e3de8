// Tests the records from which battles are replayed, and the program nimbus-battle, which repeats a recorded
// battle.
#include "game/Battle/BattleVideo.h"
#include "core/Files.h"
#include "core/Json.h"
#include "core/Scheduler.h"
#include "core/Text.h"
#include "Field.h"
#include "game/Battle/HeroController.h"
#include "TempPath.h"
#include <filesystem>
#include <gtest/gtest.h>

namespace {
// Positions in the record of a battle, in bytes. After a header of 40 bytes come the number of the attacker's
// heroes, in one byte, and these heroes with 198 bytes each, then the same for the defender.
constexpr std::size_t FirstCount = 40, FirstCard = 41;

// Holds one record with two attacking heroes of Id 1 in slots 2 and 5 and one defender of Id 9 in
// slot 18. Each test gets its own fixture object, so it can change the record without affecting
// the others. Both Ids need a row in cfg_hero, because a record with an unknown hero is refused.
class BattleVideoTest : public testing::Test {
  protected:
    BattleVideoTest() {
        useTables({{"cfg_hero", {"Id=1 SkillGiftId=1|2|7 HeroCrackId=101|", "Id=9 HeroCrackId=901|"}},
                   {"cfg_skill",
                    {"Id=7 Type=1 Target=105 Damage=100 AttackK=100 CountAttack=1 IntervalAttack=0| "
                     "IntervalTime=200"}}});
        // Each attribute first gets a value of its own, 1000 plus its index, so that two
        // attributes swapped while writing or reading can't go unnoticed. Four of them are then
        // replaced with values chosen by hand.
        CardAttrs card;
        for (int i = 1; i < Card_AttrCount; ++i) card[i] = 1000 + i;
        card[Card_Id] = 1;
        card[Card_CurHP] = 5;
        card[Card_AdvanceLevel] = 0;
        card[Card_Level] = 3;
        video.mMode = BattleVideo_Mode::RandomNum;
        video.mBattleType = BATTLE_TYPE::Area;
        video.mAttacker = -5;
        video.mAttackSkill = {1, 2, 3};
        video.mRandomNums = {7, -9};
        video.mResult = 1;
        // The index expression also sets the card's position. The assignment copies the card after
        // that, so the key and the stored position agree: key 2 holds a card with pos 2.
        for (const int slot : {2, 5}) video.mAttackCards[card.pos = slot] = card;
        card[Card_Id] = 9;
        video.mDefenseCards[card.pos = 18] = card;
    }
    // Writes the record anew at each call, so a test can damage the returned bytes and still get
    // an undamaged copy the next time.
    std::vector<std::uint8_t> bytes() const {
        CLgcOBuff writer;
        video.ToOBuff(writer);
        const auto payload = writer.payload();
        return {payload.begin(), payload.end()};
    }
    BattleVideo video;
};
} // namespace

TEST_F(BattleVideoTest, ARecordIsReadBackAsItWasWritten) {
    for (const int mode : {0, 1, 2, 3}) {
        video.mMode = mode;
        if (mode == BattleVideo_Mode::RandomSeed) video.SetRandomSeed(-77);
        std::vector<std::uint8_t> sent = bytes();
        // The bytes that depend on the mode. Mode 2 has a count of 4 bytes and two numbers of 4
        // bytes each, which makes 12, so its whole record takes 40 + 1 + 396 + 1 + 198 + 12 + 4 =
        // 652 bytes.
        const std::size_t ofMode[] = {0, 4, 12, 4};
        EXPECT_EQ(sent.size(), 40 + 1 + 2 * 198 + 1 + 198 + ofMode[mode] + 4);
        sent.push_back(99); // a byte behind the record, which must not be read
        CLgcIBuff reader(sent);
        BattleVideo read;
        ASSERT_TRUE(read.InitWithIBuff(reader));
        EXPECT_EQ(reader.bytesLeft(), 1u);
        EXPECT_EQ(read.ToJson(), video.ToJson());
        EXPECT_EQ(read.mRandomNums, mode == 2 ? video.mRandomNums : std::vector<int>());
        // The seed belongs to one mode. Without this, it would still be set in the next rounds,
        // whose records have no room for it, and the compared JSON could differ.
        video.mRandomSeed.reset();
    }
}

// A record is taken as a whole or not at all. Even if the damage comes late, after both attackers
// have been read, the object must look untouched, with no cards and attacker 0. Each case
// overwrites one byte: 200 as the count of random numbers, for example, would need 800 bytes, but
// only 12 are left.
TEST_F(BattleVideoTest, BrokenRecordsAreRefusedWhole) {
    const struct {
        const char* what;
        std::size_t place;
        int value;
    } cases[] = {{"version", 0, 2},
                 {"more cards than there are bytes", FirstCount, 200},
                 {"an attacker on the defender's side", FirstCard, 12},
                 {"a slot that is none", FirstCard, 0},
                 {"no such hero", FirstCard + 1, 77},
                 {"a defender on the attacker's side", FirstCard + 2 * 198 + 1, 9},
                 {"more numbers than there are bytes", FirstCard + 3 * 198 + 1, 200},
                 {"fewer bytes", 0, -1}};
    for (const auto& it : cases) {
        std::vector<std::uint8_t> sent = bytes();
        // A negative value means that the last byte is cut off; the place isn't used then.
        if (it.value < 0)
            sent.pop_back();
        else
            sent[it.place] = static_cast<std::uint8_t>(it.value);
        CLgcIBuff reader(sent);
        BattleVideo read;
        EXPECT_FALSE(read.InitWithIBuff(reader)) << it.what;
        EXPECT_TRUE(read.mAttackCards.empty() && read.mDefenseCards.empty() && read.mAttacker == 0)
            << it.what;
    }
    // This mode has a different tail, so it needs a record of its own: the mark takes the 4 bytes
    // before the last 4, which is why it begins 8 bytes from the end.
    video.mMode = BattleVideo_Mode::Report;
    std::vector<std::uint8_t> sent = bytes();
    sent[sent.size() - 8] = 1; // turns the end mark of the report, 999999, into 999937
    CLgcIBuff reader(sent);
    EXPECT_FALSE(BattleVideo().InitWithIBuff(reader));
}

TEST_F(BattleVideoTest, ReplaysStartFresh) {
    const CardPtr card = video.GetAttackCard().at(5);
    // The record says 5 hp, but a replay begins with full hp. The expected value is the one that
    // the constructor gave to Card_MaxHP.
    EXPECT_EQ(card->getCurHp(), 1000 + Card_MaxHP);
    EXPECT_EQ(card->getAnger(), 0);
    EXPECT_EQ(card->getPos(), 5);
    EXPECT_EQ(card->getInt(Card_Tough), 1000 + Card_Tough)
        << "the recorded stats are used, not calculated again";

    // PlayInit goes back to the first number. Once both are used up, further calls keep returning
    // nothing instead of starting over, until PlayInit is called again.
    video.PlayInit();
    EXPECT_EQ(video.LoadRandomNum(), 7);
    EXPECT_EQ(video.LoadRandomNum(), -9);
    EXPECT_FALSE(video.LoadRandomNum());
    EXPECT_FALSE(video.LoadRandomNum());
    video.PlayInit();
    EXPECT_EQ(video.LoadRandomNum(), 7);
}

TEST_F(BattleVideoTest, UsedUpNumbersEndTheBattleAtOnce) {
    // With three enemies, the draw for the target goes from 1 to 3. A drawn 2 means the second of
    // them, the hero in slot 11.
    Field field("2 v 10 11 12");
    // The recorded random numbers run out during the second attack: it hits nobody, and the battle ends.
    EXPECT_EQ(field.fight("1-3=2 r1 r10000 1-3=1 r1"), "t1 1-3=2 r1 r10000 t2 11-100 t9 1-3=1 r1 end");
    // "1-3=9": the first attack should pick one of three targets, but the broken record says 9. So it hits
    // nobody.
    EXPECT_EQ(field.fight("1-3=9 1-3=1 r1"), "t1 1-3=9 t9 1-3=1 r1 end");
}

// Runs a replay as the client does, driven by a scheduler instead of direct calls of the battle's
// steps. The automatic skills are switched off first, to show that setting a video switches them
// on.
TEST_F(BattleVideoTest, UsedUpNumbersAreReportedOnce) {
    Scheduler scheduler;
    TimerHandler.scheduler = &scheduler;
    Global_IsServer = false;
    video.mRandomNums = {1};
    HeroController_AutoMySkill(false);
    BattleLogic_SetVideo(std::make_shared<BattleVideo>(video));
    EXPECT_TRUE(HeroController_GetAutoMySkill()) << "in a replay nobody taps the skills";
    int calls = 0;
    BattleLogic_SetCallBackFun([&](const BattleResult& result, int wavesLeft) {
        ++calls;
        EXPECT_FALSE(result.ret);
        EXPECT_EQ(wavesLeft, 1);
    });
    BattleLogic_Start();
    // The single random number is used up early, so most of these steps come after the end. They
    // would reveal a second report or a timer that the battle left behind.
    for (int i = 0; i < 100; ++i) scheduler.step(1);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(scheduler.count(), 0u);
    // The scheduler is a local variable, so the global pointer to it has to be cleared before the
    // test returns.
    TimerHandler.scheduler = nullptr;
}

// The program runs in a process of its own and can't see the tables set by useTables. So they are
// written as files: a line of names, a line of types, then the rows.
TEST_F(BattleVideoTest, NimbusBattleFightsAFile) {
    const std::string folder = tempPath() + ".files/";
    std::filesystem::create_directories(folder);
    const auto table = [&](const char* name, const char* text) {
        ASSERT_TRUE(Files_Write(folder + name, text));
    };
    table("cfg_hero.csv", "Id,SkillGiftId,HeroCrackId\nint,ints,ints\n1,1|2|7,101\n9,,901\n");
    table("cfg_herocrack.csv", "Id,BeginAtkTime,CycleSkill\nint,int,ints\n101,0,7\n901,1000000,\n");
    table("cfg_skill.csv", "Id,Type,Target,Damage,AttackK,CountAttack,IntervalAttack,IntervalTime\nint,int,"
                           "int,int,int,int,ints,int\n"
                           "7,4,202,0,0,1,0,100000\n8,1,202,100,100,1,0,100000\n");
    struct Answer {
        int code;
        std::string out, errors;
    };
    const auto run = [&](const Json& record, const std::string& options) {
        EXPECT_TRUE(Files_Write(folder + "record", writeJson(record)));
        const std::string command = NIMBUS_BUILD_DIR "/nimbus-battle " + folder + "record --tables " +
                                    folder + " " + options + " > " + folder + "out 2> " + folder + "errors";
        // On POSIX systems, std::system returns a wait status, from which WEXITSTATUS takes the
        // exit code.
        const int status = std::system(command.c_str());
        return Answer{WEXITSTATUS(status), Files_ReadPath(folder + "out").bytes,
                      Files_ReadPath(folder + "errors").bytes};
    };

    Json record = video.ToJson();
    // Modes 2 and 3 are refused, as shown below. With mode 1 the battle runs, and since it draws
    // no random number ("draws":0), its result doesn't depend on a seed.
    record["Mode"] = 1;
    record["AttackSkill"] = {0, 0, 0};
    const Answer fought = run(record, "--trace");
    EXPECT_EQ(fought.code, 0);
    // No skill does damage, so time runs out and the attacker loses. Each of his two heroes has gained 10
    // anger for using a skill.
    EXPECT_EQ(
        fought.out,
        R"({"ret":1,"rate":3,"ticks":2703,"draws":0,"cards":[{"slot":2,"hp":1023,"anger":10,"alive":true},)"
        R"({"slot":5,"hp":1023,"anger":10,"alive":true},{"slot":18,"hp":1023,"anger":0,"alive":true}]})"
        "\n");
    // The missing table is reported, but it doesn't stop the battle: the exit code above is still
    // 0.
    EXPECT_NE(fought.errors.find("cfg_buff"), std::string::npos) << "a table that is missing is named";

    // Each case spoils one key of the record that was just accepted, so the refusal can have no
    // other cause. A refusal means exit code 2, nothing on the standard output and a single line
    // of errors.
    const std::vector<std::pair<const char*, Json>> refused = {
        {"Mode", 2},        {"Mode", 3}, {"Version", 2}, {"AttackSkill", {1, 2}}, {"AttackCards", nullptr},
        {"BattleType", "x"}};
    for (const auto& [key, value] : refused) {
        Json broken = record;
        broken[key] = value;
        const Answer answer = run(broken, "--trace");
        EXPECT_EQ(answer.code, 2) << key << value;
        EXPECT_EQ(answer.out, "") << key << value;
        EXPECT_EQ(std::ranges::count(answer.errors, '\n'), 1) << answer.errors;
    }
    std::filesystem::remove_all(folder);
}
