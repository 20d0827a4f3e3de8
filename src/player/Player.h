// The player who is logged in: what the server told about it, and its small requests. getHero() (EntityClient.h)
// gives it to every other module. What belongs to one feature lies in a data part of its own.
#pragma once
#include "game/Entity/Entity.h"
#include <string_view>

// The data parts, in the order in which they are made: class and getter.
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
    // the last line
// clang-format on

#define DECLARE_PART(Part, getter) class Part;
PLAYER_PARTS(DECLARE_PART)
#undef DECLARE_PART

class Player : public Entity {
  public:
    // A player record, and an update of it: a presence bit set, a length that nobody uses, a value for each bit.
    struct Attr {
        int id;
        std::int64_t value;
        std::string text; // of the name
    };
    // Look at reader.failed() before storing any of it.
    static std::vector<Attr> readRecord(CLgcIBuff& reader);
    void store(const Attr& attr);
    void begin(); // level 0, with all parts, which know nothing yet
    void initAttrs(CLgcIBuff& reader, int length);
    // The same player's record from before the connection broke: what the server tells only to who asks stays known.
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
    bool isHighest() const; // no experience raises the team any more
    void onIntAttrChanged(int id, std::int64_t old, std::int64_t now) override;

    void lgcRequestRename(std::string_view name);
    void lgcRequestChangePortrait(int heroId);
    void lgcRequestBuyStamina();
    void lgcRequestNowTime(int tag); // PartId: the reply brings it back
};
