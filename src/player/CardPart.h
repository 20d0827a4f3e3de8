// The player's heroes: a card for every hero that the server lists, owned or only collecting souls.
#pragma once
#include "game/Entity/Card.h"
#include "player/PlayerPart.h"
#include <initializer_list>
#include <optional>

class CardPart : public PlayerPart<EntityPartType_Card> {
  public:
    // The whole list is replaced. Each card has its hero in the tables: others are left out.
    void setCards(const std::vector<Card::Record>& records);

    void clearCardList();       // the registry forgets them, too
    void addCard(CardPtr card); // one that is registered

    // Three groups: owned, can be called, not yet. The owned ones stand in the order of a screen: the hero list
    // begins with the highest level, the soul list with the most stars.
    void kindCardList();
    void kindSoulList();
    void clearNewCardList();
    // Groups the cards, and puts the whole list into the order of the screen: the hero list begins with those who
    // can be called and the leading hero, the soul list with the owned ones.
    void sortkindCardList();
    void sortkindSoulList();
    // The line-up begins with the leading hero, and so does whatever shows the owned ones after it, until they are
    // grouped anew.
    void putLeadingCardFirst();

    const std::vector<CardPtr>& getCards() const { return mCardArray; }
    int getCardCount() const { return static_cast<int>(mCardArray.size()); }
    int getGainCardCount() const { return static_cast<int>(mIsCallCard.size()); }
    const std::vector<CardPtr>& getIsCallCard() const { return mIsCallCard; } // owned

    // Null when there is none.
    CardPtr findCardForGuid(int guid) const;
    CardPtr findCardByGuidFromIsCall(int guid) const; // an owned one
    CardPtr findLeadingCard() const;                  // when the player owns it
    CardPtr getCardForIndex(int position) const;      // from 1

    struct God {
        int id, advanceLevel;
    };
    std::optional<God> findGodForGuid(int guid) const;           // an owned hero
    std::optional<int> getResIdByGuidFromIsCall(int guid) const; // the hero's id, of an owned one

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
    void group(std::initializer_list<int> order);
    std::vector<CardPtr> mCardArray, mIsCallCard, mCanCallCard, mNoCallCard;
    std::map<int, std::vector<int>> mCardNewSkill; // by guid
};
