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

// A fighter as a list of attributes: the entry of a replay record and of a gauntlet opponent. Only the
// attributes of CardAttrFields are used.
struct CardAttrs {
    int pos = 0;       // battlefield slot
    int isMonster = 0; // the kind of the card that it was taken from; a card made from it is always a dummy
    std::array<int, Card_AttrCount> values{};
    int& operator[](int attr) { return values[attr]; }
    int operator[](int attr) const { return values[attr]; }
};
struct CardAttrField {
    const char* name;
    int attr;
};
std::span<const CardAttrField> CardAttrFields(); // "id" to "skill6lv", in the order of records and files

class Card : public Entity {
  public:
    // One card record: a presence bit set, a length that nobody uses, a value for each bit.
    struct Record {
        std::vector<std::pair<int, std::int64_t>> values; // attribute and value, ascending
    };
    static Record readRecord(CLgcIBuff& reader); // look at reader.failed() before storing any of it
    void updateAttrs(const Record& record);

    // The ways to make a card; each starts it afresh.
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
    CardAttrs getAttrs() const; // what InitForAttrs takes

    int getCurHp() const { return getInt(Card_CurHP); }
    int getMaxHp() const { return getInt(Card_MaxHP); }
    int getPower() const { return getInt(Card_Power); }
    void setCurHp(double hp);                        // between 0 and the maximum, fractions cut off
    int addHp(double delta, Card* source = nullptr); // answers the new hp; a loss counts for the source
    bool isOwned() const { return getInt(Card_IsGain) == 1; } // else his souls are being collected
    void resetMaxHp() { setInt(Card_CurHP, getMaxHp()); }     // full hp
    void setAnger(int anger) { mAnger = anger; }
    int getAnger() const { return mAnger; }
    void addBattleDamage(double amount);
    void setBattleDamage(std::int64_t amount) { mBattleDamage = amount; }
    std::int64_t getBattleDamge() const { return mBattleDamage; }

    using SkillLevels = std::vector<std::pair<int, int>>; // skill id and level
    void setSkillLevel();                                 // rebuilds the map from the hero's skills
    const SkillLevels& getSkillLevel() const { return mSkillLevels; }
    std::optional<int> getSkillLevel(int skillId) const; // nothing for a skill that the card does not have
    int getSkillLevel4Id(int skillId) const; // what counts in battle: a monster uses its own level

    void calc(); // everything below, in this order
    void beginCalc();
    void calcBaseProp();
    void calcPlusProp();
    void endCalc(); // alone after a bonus has changed in battle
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
