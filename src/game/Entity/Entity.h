// An entity mirrors something that the server owns, the player or a hero card: typed attributes under small
// numbers (GameDef.h), and parts that hold the data of single features.
#pragma once
#include "core/Digest.h"
#include "core/Packet.h"
#include "game/GameDef.h"
#include <array>
#include <bitset>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

class Entity;

// Key that scrambles integers in memory. In attribute updates the server sends uids scrambled with it, too.
constexpr std::int64_t Entity_AttrKey = 0x4E6D62A7;

// A feature's data on an entity, which owns the part and outlives it.
class EntityPart {
  public:
    virtual ~EntityPart() = default;
    virtual int getId() const { return EntityPartType_Invalid; }
    virtual void init(Entity& /*owner*/) {} // called once, after the part was added to its owner
    virtual void uninit() { mOwner = nullptr; }
    // Called when play begins: requests what the server doesn't send unasked.
    virtual void requestInitialData() {}
    Entity* getOwner() const { return mOwner; }

  protected:
    friend class Entity;
    Entity* mOwner = nullptr;
};

class Entity : public std::enable_shared_from_this<Entity> {
  public:
    static constexpr int AttrMax = int{Card_AttrCount} + Player_AttrCount - 1; // numbers 0 to 98

    virtual ~Entity() = default;
    void init(); // resets the type and removes all attributes and parts
    int getType() const { return mTypeId; }
    std::int64_t getUid() const { return getInt64(Entity_Uid); }
    void setUid(std::int64_t uid) { setInt64(Entity_Uid, uid); }

    // An attribute that was never stored reads 0 or "". The first store of an attribute triggers no
    // callback; later ones that change its value call onIntAttrChanged, after the new value is in
    // place. Card attributes never fall below 0.
    int getInt(int id) const { return static_cast<int>(getInt64(id)); }
    std::int64_t getInt64(int id) const {
        return mStored[id] ? decodeInt64Value(mAttrValues[id], Entity_AttrKey) : 0;
    }
    void setInt(int id, std::int64_t value);    // clamped to 32 bits
    void updateInt(int id, std::int64_t delta); // adds delta to the attribute
    void setInt64(int id, std::int64_t value);
    void setIntSrc(int id, std::int64_t scrambled); // for a value that is already scrambled
    void setInt64Src(int id, std::int64_t scrambled) { setIntSrc(id, scrambled); }
    const std::string& getString(int id) const;
    void setString(int id, std::string text) { mTexts[id] = std::move(text); }

    virtual std::string getName() const { return {}; }
    virtual void onIntAttrChanged(int /*id*/, std::int64_t /*old*/, std::int64_t /*now*/) {}

    void addPart(std::shared_ptr<EntityPart> part);
    void removePart(int partId);
    EntityPart* getPart(int partId) const;
    void swapPart(Entity& other, int partId); // both entities must have the part
    void requestInitialData();                // calls requestInitialData() of every part
    // Creates a part, adds it to this entity and calls its init().
    template <class Part>
    Part& makePart() {
        auto part = std::make_shared<Part>();
        Part& made = *part;
        static_cast<EntityPart&>(made).mOwner = this;
        addPart(std::move(part));
        made.init(*this);
        return made;
    }

  protected:
    int mTypeId = Type_Entity;

  private:
    void store(int id, std::int64_t value);

    std::array<std::int64_t, AttrMax> mAttrValues{}; // scrambled
    std::bitset<AttrMax> mStored;
    std::map<int, std::string> mTexts;
    std::vector<std::pair<int, std::shared_ptr<EntityPart>>> mParts;
};

// Type and flags of an attribute. Flags are decimal numbers that are added up. Only one of them has an
// effect: if an attribute has AttrFlags_Nonnegative and no other flag, setInt() stores at least 0.
enum {
    AttrFlags_Private = 1,
    AttrFlags_Public = 2,
    AttrFlags_MinVerfy = 10,
    AttrFlags_MaxVerfy = 20,
    AttrFlags_Nonnegative = 100,
    AttrFlags_ReadOnly = 1000
};
struct AttrInfo {
    int type, flags;
};
constexpr AttrInfo attr_info(int id) {
    if (id == Entity_Uid) return {AttrType_Int64, AttrFlags_ReadOnly + AttrFlags_Private};
    if (id < Card_AttrCount) return {AttrType_Int, AttrFlags_Nonnegative};
    return {id == Player_God_Name ? AttrType_String : AttrType_Int, AttrFlags_Private};
}
