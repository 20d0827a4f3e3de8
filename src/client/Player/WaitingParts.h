// The data parts of features that have not been built yet: each answers that nothing was received. To build one,
// take its class out of here into <Feature>Part.h and include that in Player.cpp.
#pragma once
#include "client/Player/PlayerPart.h"

class BarrierPart : public PlayerPart<EntityPartType_Barrier> {};
class DrawCardPart : public PlayerPart<EntityPartType_DrawCard> {};
class SignPart : public PlayerPart<EntityPartType_Sign> {};
class EquipPart : public PlayerPart<EntityPartType_EquipPart> {};
class GrowthPart : public PlayerPart<EntityPartType_Growth> {};
class PeopleGift : public PlayerPart<EntityPartType_PeopleGift> {};
class MailPart : public PlayerPart<EntityPartType_Mail> {};
class ChatPart : public PlayerPart<EntityPartType_Chat> {};
class FishGiftPart : public PlayerPart<EntityPartType_FishGift> {};
class PayPart : public PlayerPart<EntityPartType_Pay> {};
class RankPart : public PlayerPart<EntityPartType_Rank> {};
class VipPart : public PlayerPart<EntityPartType_VIP> {};
class ArenaPart : public PlayerPart<EntityPartType_Arena> {};
class VirtrialPart : public PlayerPart<EntityPartType_Virtrial> {};
class CorpsPart : public PlayerPart<EntityPartType_Corps> {};
class ProtectXianPart : public PlayerPart<EntityPartType_ProtectXian> {};
class SingleChargePart : public PlayerPart<EntityPartType_SingleCharge> {};
class OccupyPart : public PlayerPart<EntityPartType_Occupy> {};
class TreasureOccupyPart : public PlayerPart<EntityPartType_TreasureOccupy> {};

class ShopPart : public PlayerPart<EntityPartType_Shop> {
  public:
    int getMysteryShopLeftTime() const { return 0; }
    int getSecretShopLeftTime() const { return 0; }
};

// Nothing in the game uses these.
class HeroSoulPart : public PlayerPart<EntityPartType_HeroSoul> {};
class FriendPart : public PlayerPart<EntityPartType_Friend> {};
class RacePart : public PlayerPart<EntityPartType_Race> {};
