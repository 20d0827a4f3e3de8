// The replay record of one battle: a snapshot of every fighter, the leading heroes' skills, the random seed
// or every number that was drawn, and the result. The server fights an arena battle headless and sends
// its record; the client fights it again.
#pragma once
#include "core/JsonFwd.h"
#include "game/Entity/Card.h"

constexpr int BattleVideo_Version = 1;
constexpr int BattleVideo_BoutMax = 999999; // ends the entries of a report
namespace BattleVideo_Mode {
enum Kind : int { RandomSeed = 1, RandomNum, Report };
}
namespace BattleVideo_State {
enum Kind : int { Stop = 0, Play, Record };
}
namespace BattleAction { // kinds of entries in a report; their message format is not defined yet
enum Kind : int {
    Unknow = 1,
    Skill,
    Dodge,
    Damage,
    Death,
    AddBuff,
    RemoveBuff,
    SuckHp,
    Rebound,
    Revive,
    DropCard,
    DropItem,
    DropEquip,
    AddFury,
    Max
};
}

class BattleVideo {
  public:
    using Skills = std::array<int, 3>;

    // Starts a record from the cards of a battle. That battle must begin with full
    // hp and no anger, as every replay does.
    void Init(int battleId, int battleType, int mode, int attacker, int defender, const CardMap& attackCards,
              const CardMap& defenseCards, const Skills& attackSkill = {}, const Skills& defenseSkill = {});
    void ToOBuff(CLgcOBuff& writer) const;

    // Reads exactly one record. Returns false and changes nothing if the record cannot be fought: another
    // version, a slot on the wrong side, a hero without a row, counts that the message cannot hold, or a
    // report with entries, whose format is not defined yet.
    bool InitWithIBuff(CLgcIBuff& reader);

    // The record as JSON, without the numbers that were drawn. `error`
    // receives the reason if the record is refused.
    Json ToJson() const;
    bool FromJson(const Json& json, std::string* error = nullptr);
    void Write(const std::string& path) const; // throws when the file cannot be written
    void Read(const std::string& path);        // throws when it cannot be read or is refused

    // Starts playback from the beginning: seeds the random generator or rewinds the recorded numbers.
    void PlayInit();
    CardMap GetAttackCard() const { return makeCards(mAttackCards); }
    CardMap GetDefenseCard() const { return makeCards(mDefenseCards); }
    const Skills& GetAttackSkill() const { return mAttackSkill; }
    const Skills& GetDefenseSkill() const { return mDefenseSkill; }
    static CardPtr CrateCard(const CardAttrs& record);

    void SaveRandomNum(int number) { mRandomNums.push_back(number); }
    std::optional<int> LoadRandomNum(); // no value if all numbers are used up
    void SetRandomSeed(int seed) { mRandomSeed = seed; }
    std::optional<int> GetRandomSeed() const { return mRandomSeed; }
    void SetState(BattleVideo_State::Kind state) { mState = state; }
    BattleVideo_State::Kind GetState() const { return mState; }
    int GetMode() const { return mMode; }
    void SetResult(int ret) { mResult = ret; }
    int GetResult() const { return mResult; }
    void CheckResult(std::optional<int> ret) const; // logs an error if the replay ended differently
    void PrintSkills() const;                       // this and the two below write to the log
    void PrintRandomNum() const;
    void PrintCardInfo() const;

    int mVersion = BattleVideo_Version;
    int mBattleId = 0, mBattleType = 0, mMode = 0;
    int mAttacker = 0, mDefender = 0; // actor ids, 0 nobody
    Skills mAttackSkill{}, mDefenseSkill{};
    std::map<int, CardAttrs> mAttackCards, mDefenseCards; // by slot
    std::optional<int> mRandomSeed;
    std::vector<int> mRandomNums; // in the order drawn
    int mResult = 2;              // 0 the attacker won, 1 it lost, 2 not known

  private:
    static CardMap makeCards(const std::map<int, CardAttrs>& records);

    std::size_t mRandomNumStar = 0; // numbers used so far
    BattleVideo_State::Kind mState = BattleVideo_State::Stop;
};
