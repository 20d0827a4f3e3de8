// The player who is logged in: attributes from the server, general requests, and a data part for each
// feature. Other modules get the player with getHero() (EntityClient.h).
#pragma once
#include "game/Entity/Entity.h"
#include <string_view>

// The data parts, in the order of their creation: class and getter.
// clang-format off
#define PLAYER_PARTS(part) \
    part(CardPart, getCardPart) \
    part(BarrierPart, getBarrierPart) \
    part(DrawCardPart, getDrawCardPart) \
    part(SignPart, getSignPart) \
    part(EquipPart, getEquipPart) \
    part(LineupPart, getLineupPart) \
    part(SkepPart, getSkepPart) \
    part(GrowthPart, getGrowthPart) \
    part(PeopleGift, getPeopleGiftPart) \
    part(MailPart, getMailPart) \
    part(ChatPart, getChatPart) \
    part(BuffPart, getBuffPart) \
    part(HeroSoulPart, getHeroSoulPart) \
    part(FriendPart, getFriendPart) \
    part(RacePart, getRacePart) \
    part(FishGiftPart, getFishGiftPart) \
    part(ShopPart, getShopPart) \
    part(PayPart, getPayPart) \
    part(RankPart, getRankPart) \
    part(VipPart, getVipPart) \
    part(ArenaPart, getArenaPart) \
    part(VirtrialPart, getVirtrialPart) \
    part(CorpsPart, getCorpsPart) \
    part(ProtectXianPart, getProtectXianPart) \
    part(SingleChargePart, getSingleChargePart) \
    part(OccupyPart, getOccupyPart) \
    part(TreasureOccupyPart, getTreasureOccupyPart) \
    // ends the macro, so that every line above can end with a backslash
// clang-format on

#define DECLARE_PART(Part, getter) class Part;
PLAYER_PARTS(DECLARE_PART)
#undef DECLARE_PART

class Player : public Entity {
  public:
    // One attribute of a player record or of an update. Such a message has a bit set of the attributes
    // present, an unused length, and a value for each bit set.
    struct Attr {
        int id;
        std::int64_t value;
        std::string text; // only for Player_God_Name
    };
    // Check reader.failed() before using the result.
    static std::vector<Attr> readRecord(CLgcIBuff& reader);
    void store(const Attr& attr);
    void begin(); // resets the player to level 0, with all parts empty
    void initAttrs(CLgcIBuff& reader, int length);
    // Call after a reconnect: takes over the data that the server sends only on request. `before` is the
    // player object from before the reconnect.
    void takeOver(Player& before);

#define DECLARE_GETTER(Part, getter) Part* getter() const;
    PLAYER_PARTS(DECLARE_GETTER)
#undef DECLARE_GETTER

    std::string getName() const override { return getString(Player_God_Name); }
    int getActorId() const { return getInt(Player_God_ActorID); }
    int getUserId() const { return getInt(Player_God_UserID); }
    std::int64_t getDiamonds() const { return getInt64(Player_God_Money) + getInt64(Player_God_BindMoney); }
    bool isMoneyEnough(std::int64_t amount) const { return amount <= getDiamonds(); }
    bool isGoldEnough(std::int64_t amount) const { return amount <= getInt64(Player_God_Gold); }
    bool isHighest() const; // has the player reached the highest level?
    void onIntAttrChanged(int id, std::int64_t old, std::int64_t now) override;

    void lgcRequestRename(std::string_view name);
    void lgcRequestChangePortrait(int heroId);
    void lgcRequestBuyStamina();
    void lgcRequestNowTime(int tag); // the reply contains the same tag (PartId)
};
