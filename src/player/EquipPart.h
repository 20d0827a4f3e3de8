// The player's equipment: all pieces, and which hero wears them. Slot types: 0 weapon, 1 helmet, 2
// ornament, 3 armour, 4 talisman, 5 shoes.
#pragma once
#include "game/Entity/Equip.h"
#include "player/PlayerPart.h"
#include <array>
#include <map>
#include <memory>
#include <span>
#include <vector>

constexpr int EquipSlotCount = 6, EquipType_All = 6;

// A piece of equipment in the list from which a hero is equipped.
struct EquipCandidate {
    std::int64_t guid = 0;
    int resId = 0, level = 0;
    std::int64_t belongTo = 0;
    int assemble = 0; // 1: part of one of the hero's sets
};

class EquipPart : public PlayerPart<EntityPartType_EquipPart> {
  public:
    using Worn = std::array<std::int64_t, EquipSlotCount>; // guids of the pieces by slot type; 0: none

    void clearEquipList();
    void addToEquipList(const EquipRecord& piece);
    void deleteEquip(std::int64_t guid);
    void updateEquipLevel(std::int64_t guid, int level);
    void updateEquipToCard(int cardGuid, const Worn& pieces);

    int getEquipCount() const { return getCerternTypeEquipCount(EquipType_All); }
    int getCerternTypeEquipCount(int type) const;
    int getCerternTypeEquipCountWithoutBelong(int type) const;
    // `place` counts from 1. Type 6 means all pieces.
    const EquipRecord* getEquipByTypeAndIndex(int type, int place) const;
    const EquipRecord* getEquipForIndex(int place) const {
        return getEquipByTypeAndIndex(EquipType_All, place);
    }
    const EquipRecord* getEquipInfoByGuid(std::int64_t guid) const; // or null
    std::optional<int> getResIdByGuid(std::int64_t guid) const;
    const Worn* getEquipToCard(int cardGuid) const;             // null: nothing sent for this hero yet
    std::vector<const EquipRecord*> wornBy(int cardGuid) const; // in slot order
    bool isEquipOnCard(int resId, int cardGuid) const;
    std::optional<EquipAttr> getEquipAttrByEquipGuid(std::int64_t guid) const;
    int getEquipPower(std::int64_t guid) const;

    // Returns all pieces of this slot type. Pieces of the hero's sets come first, then those that somebody
    // wears, then by quality, level and id, the highest first.
    std::vector<EquipCandidate> getEquipByTypeWithAssemble(int heroId, int type) const;
    // Returns the same list without pieces that somebody wears.
    std::vector<EquipCandidate> getEquipByTypeWithAssembleWithoutWear(int heroId, int type) const;
    void sortEquiList(int type);  // worn pieces first, then by level, quality and id
    void sortEquiList2(int type); // free pieces first, then by quality, level and id

    void requestUpdateWearOp(int cardGuid, std::int64_t guid, bool wear);
    void requestEquipStrengthen(bool asFarAsItGoes, std::int64_t guid);
    void requestSellEquip(std::int64_t guid);
    void requestEquipSuperStrengthen(int cardGuid);
    void requestOnekeyWear(int cardGuid, const std::vector<std::int64_t>& guids);

  private:
    using List = std::vector<std::shared_ptr<EquipRecord>>;
    const List& listOf(int type) const;
    std::array<List, EquipType_All + 1> lists; // by slot type; the last list has all pieces
    std::map<int, Worn> mEquipToCard;
};

int EquipPart_GetLevelCap(); // highest level to which the player may strengthen equipment
