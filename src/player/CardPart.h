// The player's heroes: a card for every hero that the server lists, also for those
// whose souls are still being collected.
#pragma once
#include "game/Entity/Card.h"
#include "player/PlayerPart.h"
#include <initializer_list>
#include <optional>

class CardPart : public PlayerPart<EntityPartType_Card> {
  public:
    // Replaces the whole list. Heroes that the tables do not know are left out.
    void setCards(const std::vector<Card::Record>& records);

    void clearCardList();       // also removes the cards from EntityManager
    void addCard(CardPtr card); // the card must already be in EntityManager

    // Sort the cards into three groups: owned, ready to be summoned, and not ready yet. Owned
    // cards are in the order of a screen: by level first for the hero list (kindCardList), by
    // stars first for the soul list (kindSoulList).
    void kindCardList();
    void kindSoulList();
    void clearNewCardList();
    // Group the cards as above, and sort the whole list for the same two screens: the hero
    // list begins with cards that are ready to be summoned, followed by the leading hero; the
    // soul list begins with the owned cards.
    void sortkindCardList();
    void sortkindSoulList();
    // Moves the leading hero to the front of the owned cards, where the line-up shows him. This
    // lasts until the cards are grouped again.
    void putLeadingCardFirst();

    const std::vector<CardPtr>& getCards() const { return mCardArray; }
    int getCardCount() const { return static_cast<int>(mCardArray.size()); }
    int getGainCardCount() const { return static_cast<int>(mIsCallCard.size()); }
    const std::vector<CardPtr>& getIsCallCard() const { return mIsCallCard; } // owned

    // These return null if there is no such card.
    CardPtr findCardForGuid(int guid) const;
    CardPtr findCardByGuidFromIsCall(int guid) const; // only among owned cards
    CardPtr findLeadingCard() const;                  // only if the player owns it
    CardPtr getCardForIndex(int position) const;      // `position` counts from 1

    struct God {
        int id, advanceLevel;
    };
    std::optional<God> findGodForGuid(int guid) const;           // nothing if the player doesn't own the hero
    std::optional<int> getResIdByGuidFromIsCall(int guid) const; // hero id of an owned card

    std::vector<int> getAllShowCardPortraitId() const; // heroes who may be the player's portrait

    // Mark the skill slots (1 to 6) that were unlocked since the player last looked at the hero.
    void addToCardNewSkill(int guid, int slot) { mCardNewSkill[guid].push_back(slot); }
    void deleteCardNewSkill(int guid, int slot); // removes the mark of this slot
    bool isSkillTagInCardNewSkill(int guid, int slot) const;

    void requestSummonHeroBySoul(int guid);
    void requestCardAddStar(int guid);
    void requestCardEvolve(int guid, int seal); // `seal` 0: the hero's next advance level
    void requestCardUpgradeSkill(int guid, int slot);
    void requestCardUpgrade(int guid, bool asFarAsItGoes);

  private:
    void group(std::initializer_list<int> order);
    std::vector<CardPtr> mCardArray, mIsCallCard, mCanCallCard, mNoCallCard;
    std::map<int, std::vector<int>> mCardNewSkill; // by guid
};
