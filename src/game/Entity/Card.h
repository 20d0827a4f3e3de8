// A hero card: the player's own hero, or a fighter made for one battle from a monster row or from a list of
// attributes. It works out its stats (calc), keeps hp and anger through a battle, and owns the buff part and
// the skill part.
#pragma once
#include "game/Entity/Entity.h"
#include "game/Scp/Rows.h"
#include <optional>
#include <span>

class BattleHero;
class BuffPart;
class SkillPart;

// A fighter as plain attributes: an entry of a replay record, or an opponent of the gauntlet. Only the
// attributes of CardAttrFields are used.
struct CardAttrs {
    int pos = 0;       // battlefield slot
    int isMonster = 0; // CardType_* of the copied card; InitForAttrs always makes a CardType_Dummy
    std::array<int, Card_AttrCount> values{};
    int& operator[](int attr) { return values[attr]; }
    int operator[](int attr) const { return values[attr]; }
};
struct CardAttrField {
    const char* name;
    int attr;
};
// All fields, from "id" to "skill6lv", in the order in which messages and replay files have them.
std::span<const CardAttrField> CardAttrFields();

class Card : public Entity {
  public:
    // A card as the server sends it: a bit set of the attributes present, an unused
    // length, and a value for each bit set.
    struct Record {
        std::vector<std::pair<int, std::int64_t>> values; // attribute number and value, ascending by number
    };
    static Record readRecord(CLgcIBuff& reader); // check reader.failed() before using the result
    void updateAttrs(const Record& record);

    // These reset the card and fill it: from a server record, a monster row or a list of attributes.
    void initForRecord(const Record& record, const std::shared_ptr<Entity>& player = nullptr);
    void initForMonster(int monsterId, const std::shared_ptr<Entity>& player = nullptr);
    void InitForAttrs(const CardAttrs& table);

    bool isMonsterCard() const { return mFlag == CardType_Monster; }
    int getFlag() const { return mFlag; }
    BattleHero* getBattleHero() const; // the fighter on this card's slot, or a null pointer
    int getId() const { return getInt(Card_Id); }
    const HeroRow* getHeroEntry() const;
    const HeroCrackRow* getHeroCrackEntry() const;
    int getGuid() const { return getInt(Card_Guid); }
    int getPos() const { return mPos; }
    void setPos(int slot) { mPos = slot; }
    std::shared_ptr<Entity> getPlayer() const { return mPlayer.lock(); }
    CardAttrs getAttrs() const; // the input for InitForAttrs

    int getCurHp() const { return getInt(Card_CurHP); }
    int getMaxHp() const { return getInt(Card_MaxHP); }
    int getPower() const { return getInt(Card_Power); }
    void setCurHp(double hp); // at least 0, at most getMaxHp(); fractions are cut off
    // Returns the new hp. A loss is added to the damage that `source` has dealt.
    int addHp(double delta, Card* source = nullptr);
    // False while the player still collects the hero's souls.
    bool isOwned() const { return getInt(Card_IsGain) == 1; }
    void resetMaxHp() { setInt(Card_CurHP, getMaxHp()); } // restores full hp
    void setAnger(int anger) { mAnger = anger; }
    int getAnger() const { return mAnger; }
    void addBattleDamage(double amount);
    void setBattleDamage(std::int64_t amount) { mBattleDamage = amount; }
    std::int64_t getBattleDamge() const { return mBattleDamage; }

    using SkillLevels = std::vector<std::pair<int, int>>; // skill id and level
    void setSkillLevel();                                 // rebuilds the list from the hero's skills
    const SkillLevels& getSkillLevel() const { return mSkillLevels; }
    std::optional<int> getSkillLevel(int skillId) const; // nothing for a skill that the card does not have
    // For battle: 0 if the card lacks the skill. All skills of a monster have the monster's level.
    int getSkillLevel4Id(int skillId) const;

    void calc(); // all the steps below, in this order
    void beginCalc();
    void calcBaseProp();
    void calcPlusProp();
    void endCalc(); // called alone when a bonus changes in battle
    void calcForPercent();
    void calcFightPower();

    BuffPart* buffPart() const;
    SkillPart* skillPart() const;
    void onIntAttrChanged(int id, std::int64_t old, std::int64_t now) override;

  private:
    void start(int flag, const std::shared_ptr<Entity>& player);
    void wearEquipment();

    std::weak_ptr<Entity> mPlayer;
    int mPos = 0;
    int mFlag = CardType_Actor;
    int mAnger = 0;
    std::int64_t mBattleDamage = 0;
    SkillLevels mSkillLevels;
};
using CardPtr = std::shared_ptr<Card>;
using CardMap = std::map<int, CardPtr>; // by battlefield slot, ascending
