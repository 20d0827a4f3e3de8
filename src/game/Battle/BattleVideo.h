// The replay record of one battle: the attributes of every fighter at the start, the leading heroes' skills,
// the random seed or all random numbers, and the result. The server simulates an arena battle and sends its
// record. The client simulates the battle again and shows it.
#pragma once
#include "core/JsonFwd.h"
#include "game/Entity/Card.h"

constexpr int BattleVideo_Version = 1;
constexpr int BattleVideo_BoutMax = 999999; // in messages, end mark of a list of actions (mode Report)
// What a replay contains besides the fighters: the random seed, all random numbers, or a list of actions.
namespace BattleVideo_Mode {
enum Kind : int { RandomSeed = 1, RandomNum, Report };
}
namespace BattleVideo_State {
enum Kind : int { Stop = 0, Play, Record };
}
// Kinds of actions in replays of BattleVideo_Mode::Report. Not used yet, because the format of the list of
// actions in messages is not defined.
namespace BattleAction {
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

    // Fills the record with the data of a battle that is about to start. That battle must begin with full hp
    // and no anger, because every replay does.
    void Init(int battleId, int battleType, int mode, int attacker, int defender, const CardMap& attackCards,
              const CardMap& defenseCards, const Skills& attackSkill = {}, const Skills& defenseSkill = {});
    void ToOBuff(CLgcOBuff& writer) const;

    // Reads one record from a message. Returns false and changes nothing if it is invalid: it has another
    // version, a fighter on a slot of the other side, a hero without a row in cfg_hero, a count that is
    // larger than the rest of the message, or a list of actions, whose format is not defined yet.
    bool InitWithIBuff(CLgcIBuff& reader);

    Json ToJson() const; // returns the record as JSON, but without mRandomNums
    // Reads a record from JSON. If it is invalid, returns false, changes nothing, and writes the reason to
    // `error`.
    bool FromJson(const Json& json, std::string* error = nullptr);
    void Write(const std::string& path) const; // writes a JSON file; throws an exception if that fails
    void Read(const std::string& path);        // reads such a file; throws an exception if that fails

    // Prepares a replay from the beginning of the battle: sets the random seed, or goes back to the first of
    // the saved random numbers.
    void PlayInit();
    CardMap GetAttackCard() const { return makeCards(mAttackCards); }
    CardMap GetDefenseCard() const { return makeCards(mDefenseCards); }
    const Skills& GetAttackSkill() const { return mAttackSkill; }
    const Skills& GetDefenseSkill() const { return mDefenseSkill; }
    static CardPtr CrateCard(const CardAttrs& record);

    void SaveRandomNum(int number) { mRandomNums.push_back(number); }
    std::optional<int> LoadRandomNum(); // returns the next saved random number; no value after the last one
    void SetRandomSeed(int seed) { mRandomSeed = seed; }
    std::optional<int> GetRandomSeed() const { return mRandomSeed; }
    void SetState(BattleVideo_State::Kind state) { mState = state; }
    BattleVideo_State::Kind GetState() const { return mState; }
    int GetMode() const { return mMode; }
    void SetResult(int ret) { mResult = ret; }
    int GetResult() const { return mResult; }
    void CheckResult(std::optional<int> ret) const; // logs an error if `ret` is not the recorded result

    // These three write parts of the record to the log.
    void PrintSkills() const;
    void PrintRandomNum() const;
    void PrintCardInfo() const;

    int mVersion = BattleVideo_Version;
    int mBattleId = 0, mBattleType = 0, mMode = 0;
    int mAttacker = 0, mDefender = 0; // ids of the two players (actor ids); 0: nobody
    Skills mAttackSkill{}, mDefenseSkill{};
    std::map<int, CardAttrs> mAttackCards, mDefenseCards; // by slot
    std::optional<int> mRandomSeed;
    std::vector<int> mRandomNums; // in the order in which the battle used them
    int mResult = 2;              // 0: the attacker has won, 1: it has lost, 2: not known

  private:
    static CardMap makeCards(const std::map<int, CardAttrs>& records);

    std::size_t mRandomNumStar = 0; // how many of mRandomNums the replay has used
    BattleVideo_State::Kind mState = BattleVideo_State::Stop;
};
