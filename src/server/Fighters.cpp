#include "server/Fighters.h"
#include "game/Scp/Rows.h"
#include "server/Equip.h"
#include "server/Lineup.h"
#include <algorithm>
#include <utility>

namespace {
std::vector<const EquipRecord*> wornBy(const Account& account, int hero) {
    std::vector<const EquipRecord*> worn;
    for (const EquipRecord& piece : account.of<Equipment>().pieces)
        if (piece.belongTo == hero) worn.push_back(&piece);
    std::ranges::sort(worn, {},
                      [](const EquipRecord* piece) { return findRow<EquipmentRow>(piece->resId)->Type; });
    return worn;
}

// While an object of this class exists, new cards get the equipment of `account`. For this, the object
// replaces Equip.worn, which a client in the same process has set to the equipment of its own player.
class EquipmentScope {
  public:
    explicit EquipmentScope(const Account& account)
        : before(std::exchange(Equip.worn, [&account](int hero) { return wornBy(account, hero); })) {}
    ~EquipmentScope() { Equip.worn = std::move(before); }
    EquipmentScope(const EquipmentScope&) = delete;
    EquipmentScope& operator=(const EquipmentScope&) = delete;

  private:
    decltype(EquipState::worn) before;
};

// Creates a hero's card as the client does: by reading the server's message with his attributes.
CardPtr cardOf(const Account& account, int hero) {
    const CLgcOBuff message = account.heroUpdate(hero);
    CLgcIBuff reader(message.payload());
    reader.inputInt();
    reader.inputInt64();
    auto card = std::make_shared<Card>();
    card->initForRecord(Card::readRecord(reader));
    card->resetMaxHp();
    return card;
}
} // namespace

CardMap Fighters_Of(const Account& account, int lineup, int firstSlot) {
    const EquipmentScope scope(account);
    CardMap side;
    int slot = firstSlot;
    for (const int hero : account.of<Lineups>()[lineup].heroes) {
        if (account.owns(hero)) {
            side[slot] = cardOf(account, hero);
            side[slot]->setPos(slot);
        }
        ++slot;
    }
    return side;
}

CardPtr Fighters_ForHero(const Account& account, int hero) {
    const EquipmentScope scope(account);
    return account.owns(hero) ? cardOf(account, hero) : nullptr;
}

int Fighters_Power(const CardMap& side) {
    int power = 0;
    for (const auto& [slot, card] : side) power += card->getPower();
    return power;
}

void Fighters_ScaleTo(CardMap& side, int power) {
    const auto strengthen = [&](int share) {
        for (const auto& [slot, card] : side) {
            for (int stat = Card_MaxHP_Plus_P; stat < Card_MaxHP_Plus_P + 5; ++stat)
                card->setInt(stat, card->getInt(stat) + share);
            card->endCalc();
            card->resetMaxHp();
        }
        return Fighters_Power(side);
    };
    constexpr int step = 1000;
    const int before = Fighters_Power(side), after = strengthen(step);
    if (after > before) strengthen((power - after) * step / (after - before));
}

int Fighters_Power(const Account& account) { return Fighters_Power(Fighters_Of(account, LineupType::LEVEL)); }
