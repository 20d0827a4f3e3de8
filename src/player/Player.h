// The player who is logged in: attributes from the server, general requests, and a data part for each
// feature. Other modules get the player with getHero() (EntityClient.h).
#pragma once
#include "game/Entity/Entity.h"
#include <string_view>

// The player's data parts, one for each feature, in the order of their creation: class and getter.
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

#define DECLARE_PART(Part, getter) class Part; // NOLINT(bugprone-macro-parentheses)
PLAYER_PARTS(DECLARE_PART)
#undef DECLARE_PART

class Player : public Entity {
  public:
    // One attribute, as the server sends it in a player record or an update. Such a message consists of a bit
    // mask that tells which attributes follow, an unused length, and the values of these attributes.
    struct Attr {
        int id;
        std::int64_t value;
        std::string text; // only for Player_God_Name
    };
    // Reads the attributes from a player record or an update. If reader.failed() is true afterwards, the
    // message was too short, and the result must not be used.
    static std::vector<Attr> readRecord(CLgcIBuff& reader);
    void store(const Attr& attr);
    void begin(); // resets the player to level 0 and creates new, empty data parts
    void initAttrs(CLgcIBuff& reader, int length);
    // Call it after a reconnect, which creates a new player object. Takes over from `before`, the old object,
    // the data that the server sends only on request.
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
    bool hasMaxLevel() const;
    void onIntAttrChanged(int id, std::int64_t old, std::int64_t now) override;

    void lgcRequestRename(std::string_view name);
    void lgcRequestChangePortrait(int heroId);
    void lgcRequestBuyStamina();
    // Asks for the server's time. The reply repeats `tag`: the id (PartId) of the screen that asked, or 0.
    void lgcRequestNowTime(int tag);
};
