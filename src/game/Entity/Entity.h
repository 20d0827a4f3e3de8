// Base class of the player and of hero cards, whose data come from the server. An entity has attributes, such
// as its level, which are numbered in GameDef.h, and parts, each of which holds the data of one feature.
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

// Key with which attributes are scrambled in memory (encodeInt64Value). Messages about changed attributes
// name the player or card by its uid, which is scrambled with the same key.
constexpr std::int64_t Entity_AttrKey = 0x4E6D62A7;

// The data of one feature that belong to an entity, for example the buffs of a card. The entity owns its
// parts and outlives them.
class EntityPart {
  public:
    virtual ~EntityPart() = default;
    virtual int getId() const { return EntityPartType_Invalid; }
    virtual void init(Entity& /*owner*/) {} // sets up the part; called once, after it was added to `owner`
    virtual void uninit() { mOwner = nullptr; }
    // Requests the data that the server sends only on request. Called when the player enters the game, also
    // after a reconnect.
    virtual void requestInitialData() {}
    Entity* getOwner() const { return mOwner; }

  protected:
    friend class Entity;
    Entity* mOwner = nullptr;
};

class Entity : public std::enable_shared_from_this<Entity> {
  public:
    static constexpr int AttrMax = int{Card_AttrCount} + Player_AttrCount - 1; // 99: attribute ids 0 to 98

    virtual ~Entity() = default;
    void init(); // resets the type and removes all attributes and parts
    int getType() const { return mTypeId; }
    std::int64_t getUid() const { return getInt64(Entity_Uid); }
    void setUid(std::int64_t uid) { setInt64(Entity_Uid, uid); }

    // Attributes are 0 or "" until they are set. When a number that was already set changes,
    // onIntAttrChanged() is called. Attributes of cards never fall below 0.
    int getInt(int id) const { return static_cast<int>(getInt64(id)); }
    std::int64_t getInt64(int id) const {
        return mStored[id] ? decodeInt64Value(mAttrValues[id], Entity_AttrKey) : 0;
    }
    void setInt(int id, std::int64_t value);    // clamped to 32 bits
    void updateInt(int id, std::int64_t delta); // adds delta to the attribute
    void setInt64(int id, std::int64_t value);
    // Stores a value that is already scrambled with Entity_AttrKey, such as the uid in updates of the player.
    void setIntSrc(int id, std::int64_t scrambled);
    void setInt64Src(int id, std::int64_t scrambled) { setIntSrc(id, scrambled); }
    const std::string& getString(int id) const;
    void setString(int id, std::string text) { mTexts[id] = std::move(text); }

    virtual std::string getName() const { return {}; }
    virtual void onIntAttrChanged(int /*id*/, std::int64_t /*before*/, std::int64_t /*after*/) {}

    void addPart(std::shared_ptr<EntityPart> part);
    void removePart(int partId);
    EntityPart* getPart(int partId) const;
    void swapPart(Entity& other, int partId); // exchanges the part; both entities must have it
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

    std::array<std::int64_t, AttrMax> mAttrValues{}; // scrambled with Entity_AttrKey
    std::bitset<AttrMax> mStored;
    std::map<int, std::string> mTexts;
    std::vector<std::pair<int, std::shared_ptr<EntityPart>>> mParts;
};

// Flags of an attribute, added up as decimal numbers. They have no effect, with one exception: setInt()
// stores 0 for negative values if AttrFlags_Nonnegative is the attribute's only flag.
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
