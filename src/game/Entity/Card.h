// A hero card: a hero of the player, or a fighter that is created for one battle, from a row of cfg_monster
// or from a list of attributes. The card computes its stats (calc), keeps hp and anger (which ultimates cost)
// during a battle, and owns the parts for its buffs and skills.
#pragma once
#include "game/Entity/Entity.h"
#include "game/Scp/Rows.h"
#include <optional>
#include <span>

class BattleHero;
class BuffPart;
class SkillPart;

// The attributes of a fighter in a replay record of a battle, or of an opponent in the gauntlet (a series of
// twelve fights). Only the attributes that cardAttrFields() lists are used.
struct CardAttrs {
    int pos = 0; // battlefield slot
    // CardType_* of the original card, only for messages and replay files. A card that is created from these
    // attributes is always a CardType_Dummy.
    int isMonster = 0;
    std::array<int, Card_AttrCount> values{};
    int& operator[](int attr) { return values[attr]; }
    int operator[](int attr) const { return values[attr]; }
};
struct CardAttrField {
    const char* name;
    int attr;
};
// Returns all fields of a fighter, from "id" to "skill6lv", in the order in which messages and replay files
// have them.
std::span<const CardAttrField> cardAttrFields();

class Card : public Entity {
  public:
    // Attributes of a card as the server sends them: all, or only the changed ones.
    struct Record {
        std::vector<std::pair<int, std::int64_t>> values; // attribute number and value, ascending by number
    };
    // Reads a record from a message: a bitmask of the attributes that follow, their length (unused), and
    // their values. Check reader.failed() before using the result.
    static Record readRecord(CLgcIBuff& reader);
    void updateAttrs(const Record& record);

    // These functions reset the card and fill it: with data from the server, from a row of cfg_monster, or
    // with a list of attributes.
    void initForRecord(const Record& record, const std::shared_ptr<Entity>& player = nullptr);
    void initForMonster(int monsterId, const std::shared_ptr<Entity>& player = nullptr);
    void InitForAttrs(const CardAttrs& table);

    bool isMonsterCard() const { return mFlag == CardType_Monster; }
    int getFlag() const { return mFlag; }
    BattleHero* getBattleHero() const; // the fighter on this card's battlefield slot, or null
    int getId() const { return getInt(Card_Id); }
    const HeroRow* getHeroEntry() const;
    const HeroCrackRow* getHeroCrackEntry() const;
    int getGuid() const { return getInt(Card_Guid); }
    int getPos() const { return mPos; }
    void setPos(int slot) { mPos = slot; }
    std::shared_ptr<Entity> getPlayer() const { return mPlayer.lock(); }
    CardAttrs getAttrs() const; // copies the card's attributes, for InitForAttrs() of another card

    int getCurHp() const { return getInt(Card_CurHP); }
    int getMaxHp() const { return getInt(Card_MaxHP); }
    int getPower() const { return getInt(Card_Power); }
    void setCurHp(double hp); // stores a whole number from 0 to getMaxHp(); fractions are cut off
    // Changes hp by `delta` and returns the new hp. A loss counts as damage dealt by `source` in this battle.
    int addHp(double delta, Card* source = nullptr);
    // False while the player still collects the soul crystals (items) that unlock this hero.
    bool isOwned() const { return getInt(Card_IsGain) == 1; }
    void resetMaxHp() { setInt(Card_CurHP, getMaxHp()); } // restores full hp
    void setAnger(int anger) { mAnger = anger; }
    int getAnger() const { return mAnger; }
    void addBattleDamage(double amount);
    void setBattleDamage(std::int64_t amount) { mBattleDamage = amount; }
    std::int64_t getBattleDamge() const { return mBattleDamage; }

    using SkillLevels = std::vector<std::pair<int, int>>; // skill id and level
    void setSkillLevel();                                 // reads the skill levels from the attributes
    const SkillLevels& getSkillLevel() const { return mSkillLevels; }
    std::optional<int> getSkillLevel(int skillId) const; // no value if the card does not have the skill
    // Returns the skill's level in a battle, or 0 if the card does not have the skill. All skills of a
    // monster have the level of the monster.
    int getSkillLevel4Id(int skillId) const;

    void calc();         // computes all stats and the fighting power: beginCalc(), then endCalc()
    void beginCalc();    // removes passive buffs, then computes base values and bonuses
    void calcBaseProp(); // base values of the stats, from level and stars
    void calcPlusProp(); // bonuses from equipment, advance level, and seals for the next advance level
    // Computes the totals, the fighting power and the skill levels. Call it in place of calc() if only a
    // bonus has changed, for example by a buff in battle.
    void endCalc();
    void calcForPercent(); // totals of the stats: base value plus bonuses
    void calcFightPower(); // one number for the strength of the hero, from all stats

    BuffPart* buffPart() const;
    SkillPart* skillPart() const;
    void onIntAttrChanged(int id, std::int64_t before, std::int64_t after) override;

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
