// The player's heroes: a card for every hero that the server lists, owned or only collecting souls.
#pragma once
#include "client/Player/PlayerPart.h"
#include "game/Entity/Card.h"

class CardPart : public PlayerPart<EntityPartType_Card> {
  public:
    // The whole list is replaced. Each card has its hero in the tables: others are left out.
    void setCards(const std::vector<Card::Record>& records);

    // Groups the cards anew and puts them into the order of a screen: the hero list begins with the heroes who
    // can be called and the leading one, the soul list with the stars.
    void sortkindCardList();
    void sortkindSoulList();

    const std::vector<CardPtr>& getCards() const { return mCardArray; }
    const std::vector<CardPtr>& getIsCallCard() const { return mIsCallCard; }   // owned
    const std::vector<CardPtr>& getCanCallCard() const { return mCanCallCard; } // enough souls to call them
    const std::vector<CardPtr>& getNoCallCard() const { return mNoCallCard; }

    // Null when there is none.
    CardPtr findCardForGuid(int guid) const;
    CardPtr findCardByGuidFromIsCall(int guid) const; // an owned one
    CardPtr findLeadingCard() const;                  // when the player owns it

    std::vector<int> getAllShowCardPortraitId() const; // heroes who may be the player's portrait

    // Skill slots (1 to 6) that opened since the player looked.
    void addToCardNewSkill(int guid, int slot) { mCardNewSkill[guid].push_back(slot); }
    void deleteCardNewSkill(int guid, int slot); // one mark
    bool isSkillTagInCardNewSkill(int guid, int slot) const;

    void requestSummonHeroBySoul(int guid);
    void requestCardAddStar(int guid);
    void requestCardEvolve(int guid, int seal); // 0: the next stage
    void requestCardUpgradeSkill(int guid, int slot);
    void requestCardUpgrade(int guid, bool asFarAsItGoes);

  private:
    void group();
    std::vector<CardPtr> mCardArray, mIsCallCard, mCanCallCard, mNoCallCard;
    std::map<int, std::vector<int>> mCardNewSkill; // by guid
};
