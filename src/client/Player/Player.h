// The player who is logged in: what the server told about it, and its small requests. getHero() (EntityClient.h)
// gives it to every other module.
#pragma once
#include "game/Entity/Entity.h"
#include <optional>

class Player : public Entity {
  public:
    // One player record: a presence bit set, a length that nobody uses, a value for each bit.
    struct Record {
        std::vector<std::pair<int, std::int64_t>> values; // attribute and value, ascending
        std::optional<std::string> name;
    };
    static Record readRecord(CLgcIBuff& reader); // look at reader.failed() before storing any of it
    void initAttrs(CLgcIBuff& reader, int length);

    std::string getName() const override { return getString(Player_God_Name); }
    int getActorId() const { return getInt(Player_God_ActorID); }
    int getUserId() const { return getInt(Player_God_UserID); }
    bool isMoneyEnough(std::int64_t amount) const; // diamonds, paid and bound
    bool isGoldEnough(std::int64_t amount) const;
    void onIntAttrChanged(int id, std::int64_t old, std::int64_t now) override;

    void lgcRequestRename(std::string_view name);
    void lgcRequestChangePortrait(int heroId);
    void lgcRequestBuyStamina();
    void lgcRequestNowTime(int tag); // PartId: the reply brings it back
};
