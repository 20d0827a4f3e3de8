// The player's heroes. Each hero of the game has a card here, also those that the player doesn't own yet. A
// card also counts the hero's souls: items that summon him, and later give him more stars.
#pragma once
#include "game/Entity/Card.h"
#include "player/PlayerPart.h"
#include <initializer_list>
#include <optional>

class CardPart : public PlayerPart<EntityPartType_Card> {
  public:
    // Deletes all cards and creates new ones from the records that the server sent. Leaves out heroes that
    // are missing in the table cfg_hero.
    void setCards(const std::vector<Card::Record>& records);

    void clearCardList();       // also removes the cards from EntityManager
    void addCard(CardPtr card); // the card must already be in EntityManager

    // kindCardList() and kindSoulList() divide the cards into three groups: owned heroes, heroes with enough
    // souls to be summoned, and the others. Each function sorts the owned heroes in its own way.
    void kindCardList();     // owned heroes by level, highest first, for the screen HeroList
    void kindSoulList();     // owned heroes by stars, most first, for the screen SoulList
    void clearNewCardList(); // empties the groups of owned, summonable and other heroes
    // Calls kindCardList(), and sorts getCards() for the screen HeroList: heroes that can be summoned, the
    // leading hero (who stands for the player), the other owned heroes, the rest.
    void sortkindCardList();
    // Calls kindSoulList(), and sorts getCards() for the screen SoulList: owned heroes, heroes that can be
    // summoned, the rest.
    void sortkindSoulList();
    // Moves the leading hero to the front of getIsCallCard(), because the line-up screen shows him first.
    // This lasts until the next call of kindCardList() or kindSoulList().
    void putLeadingCardFirst();

    const std::vector<CardPtr>& getCards() const { return mCardArray; }
    int getCardCount() const { return static_cast<int>(mCardArray.size()); }
    int getGainCardCount() const { return static_cast<int>(mIsCallCard.size()); }
    const std::vector<CardPtr>& getIsCallCard() const { return mIsCallCard; } // heroes that the player owns

    // These return null if there is no such card.
    CardPtr findCardForGuid(int guid) const;
    CardPtr findCardByGuidFromIsCall(int guid) const; // searches only the heroes that the player owns
    CardPtr findLeadingCard() const;                  // null if the player doesn't own the leading hero
    CardPtr getCardForIndex(int position) const;      // position in getCards(), from 1

    struct God {
        int id, advanceLevel;
    };
    // Returns the id and advance level of a hero that the player owns; no value for other heroes.
    std::optional<God> findGodForGuid(int guid) const;
    // Returns the id of a hero that the player owns; no value for other heroes.
    std::optional<int> getResIdByGuidFromIsCall(int guid) const;

    // Returns the ids of the heroes who are advanced enough to be the player's portrait. Leaves out heroes 1
    // to 5, whose portraits every player may choose.
    std::vector<int> getAllShowCardPortraitId() const;

    // Marks a hero's skill slot (1 to 6) as unlocked since the player last looked at the hero.
    void addToCardNewSkill(int guid, int slot) { mCardNewSkill[guid].push_back(slot); }
    void deleteCardNewSkill(int guid, int slot); // removes the mark
    bool isSkillTagInCardNewSkill(int guid, int slot) const;

    void requestSummonHeroBySoul(int guid);
    void requestCardAddStar(int guid);
    // Requests one of the hero's five seals (upgrades), number `seal`, in exchange for its material. `seal` 0
    // requests his next advance level, which needs all five.
    void requestCardEvolve(int guid, int seal);
    void requestCardUpgradeSkill(int guid, int slot);
    void requestCardUpgrade(int guid, bool toMaximum);

  private:
    void group(std::initializer_list<int> order);
    std::vector<CardPtr> mCardArray, mIsCallCard, mCanCallCard, mNoCallCard;
    // Slots of the skills that are marked as newly unlocked, by the hero's guid.
    std::map<int, std::vector<int>> mCardNewSkill;
};
