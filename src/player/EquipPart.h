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

// A piece of the player's equipment, as a row in the list from which he chooses what a hero wears.
struct EquipCandidate {
    std::int64_t guid = 0;
    int resId = 0, level = 0;
    std::int64_t belongTo = 0;
    int assemble = 0; // 1: belongs to a set that gives a bonus to the hero who is being equipped
};

class EquipPart : public PlayerPart<EntityPartType_EquipPart> {
  public:
    using Worn = std::array<std::int64_t, EquipSlotCount>; // guids of a hero's pieces by slot type; 0: none

    void clearEquipList();
    void addToEquipList(const EquipRecord& piece);
    void deleteEquip(std::int64_t guid);
    void updateEquipLevel(std::int64_t guid, int level);
    void updateEquipToCard(int cardGuid, const Worn& pieces);

    int getEquipCount() const { return getCerternTypeEquipCount(EquipType_All); }
    int getCerternTypeEquipCount(int type) const;
    int getCerternTypeEquipCountWithoutBelong(int type) const;
    // Returns a piece by its position in the list of its slot type, or in the list of all pieces (type 6).
    // The first piece has the position 1. Null if there is no piece at this position.
    const EquipRecord* getEquipByTypeAndIndex(int type, int place) const;
    const EquipRecord* getEquipForIndex(int place) const {
        return getEquipByTypeAndIndex(EquipType_All, place);
    }
    const EquipRecord* getEquipInfoByGuid(std::int64_t guid) const; // null: no such piece
    std::optional<int> getResIdByGuid(std::int64_t guid) const;
    // Returns what a hero wears; null if the server has not sent that for this hero yet.
    const Worn* getEquipToCard(int cardGuid) const;
    std::vector<const EquipRecord*> wornBy(int cardGuid) const; // the hero's pieces, in slot order
    bool isEquipOnCard(int resId, int cardGuid) const;
    std::optional<EquipAttr> getEquipAttrByEquipGuid(std::int64_t guid) const;
    int getEquipPower(std::int64_t guid) const;

    // Returns all pieces of a slot type, to choose one for a hero. Pieces of the sets that give this hero a
    // bonus come first. After that, worn pieces come before free ones, and free ones are sorted by quality,
    // level and id, the highest first.
    std::vector<EquipCandidate> getEquipByTypeWithAssemble(int heroId, int type) const;
    // Like getEquipByTypeWithAssemble(), but leaves out pieces that a hero wears.
    std::vector<EquipCandidate> getEquipByTypeWithAssembleWithoutWear(int heroId, int type) const;
    void sortEquiList(int type);  // worn pieces first, then free ones by level, quality and id
    void sortEquiList2(int type); // free pieces first, by quality, level and id, then worn ones

    void requestUpdateWearOp(int cardGuid, std::int64_t guid, bool wear);
    void requestEquipStrengthen(bool toMaximum, std::int64_t guid);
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
