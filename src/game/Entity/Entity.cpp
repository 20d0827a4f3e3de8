/*
 * Keeps an entity's numbers scrambled in one array, its texts in a map and its parts in a list.
 * The setters for numbers all end in store(), the one place that writes the array and reports
 * changes.
 */
#include "game/Entity/Entity.h"
#include <algorithm>
#include <limits>

void Entity::init() {
    mTypeId = Type_Entity;
    // Clearing the bits is enough: getInt64() returns 0 for an unset bit, whatever the array still
    // holds.
    mStored.reset();
    mTexts.clear();
    mParts.clear();
}

void Entity::store(int id, std::int64_t value) {
    const std::int64_t scrambled = encodeInt64Value(value, Entity_AttrKey);
    // The first value is stored silently. After init(), setting a level to 5 calls nothing;
    // setting it to 6 then reports 5 and 6.
    if (!mStored[id]) {
        mStored[id] = true;
        mAttrValues[id] = scrambled;
        return;
    }
    if (mAttrValues[id] == scrambled) return;
    const std::int64_t old = decodeInt64Value(mAttrValues[id], Entity_AttrKey);
    // Written before the callback, so that a handler that reads the attribute already gets the new
    // value.
    mAttrValues[id] = scrambled;
    onIntAttrChanged(id, old, value);
}

void Entity::setInt(int id, std::int64_t value) {
    using Int = std::numeric_limits<std::int32_t>;
    // With 30 stored in a card attribute, updateInt(id, -50) therefore leaves 0, while a player
    // attribute would become -20.
    const std::int64_t minimum = attr_info(id).flags == AttrFlags_Nonnegative ? 0 : Int::min();
    store(id, std::clamp<std::int64_t>(value, minimum, Int::max()));
}

void Entity::updateInt(int id, std::int64_t delta) { setInt(id, getInt64(id) + delta); }
void Entity::setInt64(int id, std::int64_t value) { store(id, value); }
void Entity::setIntSrc(int id, std::int64_t scrambled) {
    // Unscrambled first, because store() scrambles its argument itself.
    store(id, decodeInt64Value(scrambled, Entity_AttrKey));
}

const std::string& Entity::getString(int id) const {
    static const std::string none;
    const auto text = mTexts.find(id);
    return text == mTexts.end() ? none : text->second;
}

void Entity::addPart(std::shared_ptr<EntityPart> part) {
    if (!part) return;
    // Keeps ids unique; getPart() would otherwise go on returning the older part.
    removePart(part->getId());
    mParts.emplace_back(part->getId(), std::move(part));
}

void Entity::removePart(int partId) {
    std::erase_if(mParts, [partId](const auto& part) { return part.first == partId; });
}

void Entity::swapPart(Entity& other, int partId) {
    const auto partOf = [partId](Entity& entity) -> std::shared_ptr<EntityPart>& {
        return std::ranges::find(entity.mParts, partId, [](const auto& part) { return part.first; })->second;
    };
    std::shared_ptr<EntityPart>&ownPart = partOf(*this), &otherPart = partOf(other);
    std::swap(ownPart, otherPart);
    ownPart->mOwner = this;
    otherPart->mOwner = &other;
}

void Entity::requestInitialData() {
    // A part must not add or remove parts of this entity here, as that would invalidate the loop's
    // iterators.
    for (const auto& [id, part] : mParts) part->requestInitialData();
}

EntityPart* Entity::getPart(int partId) const {
    for (const auto& [id, part] : mParts)
        if (id == partId) return part.get();
    return nullptr;
}
