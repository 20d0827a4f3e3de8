#include "player/CardPart.h"
#include "game/Entity/EntityManager.h"
#include "game/Entity/Growth.h"
#include "game/Portrait.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include <algorithm>

namespace {
CardPtr findGuid(const std::vector<CardPtr>& cards, int guid) {
    const auto found =
        std::ranges::find_if(cards, [=](const CardPtr& card) { return card->getGuid() == guid; });
    return found == cards.end() || guid == 0 ? nullptr : *found;
}

// Sorts in descending order by the first attribute, then by the next ones.
void sortByAttrs(std::vector<CardPtr>& cards, std::initializer_list<int> attrs) {
    std::ranges::sort(cards, [attrs](const CardPtr& a, const CardPtr& b) {
        for (int attr : attrs)
            if (a->getInt(attr) != b->getInt(attr)) return a->getInt(attr) > b->getInt(attr);
        return false;
    });
}
} // namespace

void CardPart::clearCardList() {
    for (const CardPtr& card : mCardArray) EntityManager_RemoveEntity(card->getUid());
    mCardArray.clear();
}

void CardPart::addCard(CardPtr card) {
    if (card) mCardArray.push_back(std::move(card));
}

void CardPart::setCards(const std::vector<Card::Record>& records) {
    clearCardList();
    for (const Card::Record& record : records)
        addCard(EntityManager_NewCard(record, mOwner->shared_from_this()));
    sortkindCardList();
}

void CardPart::clearNewCardList() {
    mIsCallCard.clear();
    mCanCallCard.clear();
    mNoCallCard.clear();
}

void CardPart::group(std::initializer_list<int> order) {
    clearNewCardList();
    for (const CardPtr& card : mCardArray) {
        if (card->isOwned())
            mIsCallCard.push_back(card);
        else if (card->getHeroEntry()->HeroSoulCount <= card->getInt(Card_SoulCount))
            mCanCallCard.push_back(card);
        else
            mNoCallCard.push_back(card);
    }
    sortByAttrs(mIsCallCard, order);
}

void CardPart::kindCardList() { group({Card_Level, Card_StarLevel, Card_Power, Card_Id}); }
void CardPart::kindSoulList() { group({Card_StarLevel, Card_Level, Card_Id}); }

void CardPart::sortkindCardList() {
    kindCardList();
    const CardPtr leading = findLeadingCard();
    mCardArray = mCanCallCard;
    if (leading) mCardArray.push_back(leading);
    std::ranges::remove_copy(mIsCallCard, std::back_inserter(mCardArray), leading);
    std::ranges::copy(mNoCallCard, std::back_inserter(mCardArray));
}

void CardPart::sortkindSoulList() {
    kindSoulList();
    mCardArray = mIsCallCard;
    std::ranges::copy(mCanCallCard, std::back_inserter(mCardArray));
    std::ranges::copy(mNoCallCard, std::back_inserter(mCardArray));
}

void CardPart::putLeadingCardFirst() {
    const CardPtr leading = findLeadingCard();
    std::stable_partition(mIsCallCard.begin(), mIsCallCard.end(),
                          [&](const CardPtr& card) { return card == leading; });
}

CardPtr CardPart::findCardForGuid(int guid) const { return findGuid(mCardArray, guid); }
CardPtr CardPart::findCardByGuidFromIsCall(int guid) const { return findGuid(mIsCallCard, guid); }

CardPtr CardPart::findLeadingCard() const {
    const int id = Growth_LeadingHero();
    const auto found =
        std::ranges::find_if(mIsCallCard, [=](const CardPtr& card) { return card->getId() == id; });
    return found == mIsCallCard.end() ? nullptr : *found;
}

CardPtr CardPart::getCardForIndex(int position) const {
    return position >= 1 && position <= getCardCount() ? mCardArray[position - 1] : nullptr;
}

std::optional<CardPart::God> CardPart::findGodForGuid(int guid) const {
    const CardPtr card = findCardForGuid(guid);
    if (!card || !card->isOwned()) return std::nullopt;
    return God{card->getId(), card->getInt(Card_AdvanceLevel)};
}

std::optional<int> CardPart::getResIdByGuidFromIsCall(int guid) const {
    const CardPtr card = findCardByGuidFromIsCall(guid);
    return card ? std::optional(card->getId()) : std::nullopt;
}

std::vector<int> CardPart::getAllShowCardPortraitId() const {
    std::vector<int> ids;
    for (const CardPtr& card : mCardArray)
        if (card->getInt(Card_AdvanceLevel) >= Portrait_AdvanceLevel && !Portrait_IsFree(card->getId()))
            ids.push_back(card->getId());
    std::ranges::sort(ids);
    return ids;
}

void CardPart::deleteCardNewSkill(int guid, int slot) {
    const auto marks = mCardNewSkill.find(guid);
    if (marks == mCardNewSkill.end()) return;
    const auto mark = std::ranges::find(marks->second, slot);
    if (mark != marks->second.end()) marks->second.erase(mark);
}

bool CardPart::isSkillTagInCardNewSkill(int guid, int slot) const {
    const auto marks = mCardNewSkill.find(guid);
    return marks != mCardNewSkill.end() && std::ranges::find(marks->second, slot) != marks->second.end();
}

void CardPart::requestSummonHeroBySoul(int guid) {
    Net_Ask(LgcOBuff_New(MsgId_Card_SummonHero).outputInt(guid));
}
void CardPart::requestCardAddStar(int guid) {
    Net_Send(LgcOBuff_New(MsgId_Card_PromoteStarLevel).outputInt(guid));
}
void CardPart::requestCardEvolve(int guid, int seal) {
    Net_Send(LgcOBuff_New(MsgId_Card_Evolve).outputInt(guid).outputByte(seal));
}
void CardPart::requestCardUpgradeSkill(int guid, int slot) {
    Net_Send(LgcOBuff_New(MsgId_Card_UpgradeSkill).outputInt(guid).outputByte(slot));
}
void CardPart::requestCardUpgrade(int guid, bool toMaximum) {
    Net_Send(LgcOBuff_New(MsgId_Card_UpGrade).outputInt(guid).outputByte(toMaximum));
}
