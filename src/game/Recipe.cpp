/*
 * Reads recipes from cfg_complexitem and follows them down through the materials of materials.
 * Recipe_ItemsNeeded() lets a Composer try the whole recipe against the bag and keep account of
 * what it takes; nothing is removed from the bag itself. Recipe_CanWinMissingMaterial() instead
 * follows a single chain of missing materials down to one without a recipe.
 */
#include "game/Recipe.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include <algorithm>

namespace {
// Serves one attempt. After a failure `taken` still holds what was taken up to then, so it has a
// meaning only if compose() returned true.
class Composer {
  public:
    explicit Composer(const BagCount& count) : bag(count) {}
    // Item id -> count taken from the bag. All materials share this map, so that no piece is used twice.
    std::map<int, int> taken;

    bool compose(int itemId, std::int64_t count) {
        // A recipe that needs its own product, directly or through other materials, cannot be completed.
        if (std::ranges::find(inProgress, itemId) != inProgress.end()) return false;
        inProgress.push_back(itemId);
        // Stops at the first material that can't be had. An item without materials would succeed
        // here at no cost, so both callers check for that first.
        const bool composed = std::ranges::all_of(Recipe_Materials(itemId), [&](const ItemCount& material) {
            return takeOrCompose(material.id, material.count * count);
        });
        inProgress.pop_back();
        return composed;
    }

  private:
    bool takeOrCompose(int itemId, std::int64_t need) {
        // Uses up the bag before composing the rest: with 5 in the bag, 3 already taken and 4
        // needed, it takes 2 and composes 2.
        const std::int64_t available = std::max(bag(itemId) - taken[itemId], 0),
                           used = std::min(available, need);
        taken[itemId] += static_cast<int>(used);
        if (used == need) return true;
        return !Recipe_Materials(itemId).empty() && compose(itemId, need - used);
    }

    // Just a reference, so the caller's function must outlive the Composer.
    const BagCount& bag;
    std::vector<int> inProgress;
};
} // namespace

bool Recipe_Exists(int itemId) { return GetEntry(cfg_complexitem, itemId) != nullptr; }

std::vector<ItemCount> Recipe_Materials(int itemId) {
    const CfgRow* row = GetEntry(cfg_complexitem, itemId);
    if (!row) return {};
    const auto ids = row->getList("Materials"), counts = row->getList("Count");
    const auto materialCount = static_cast<std::size_t>(std::max(row->getInt("MaterialSpecies"), 0));
    std::vector<ItemCount> materials;
    // The shortest of the three lengths counts, so a material without a count is dropped.
    for (std::size_t i = 0; i < std::min({materialCount, ids.size(), counts.size()}); ++i)
        materials.push_back({ids[i], counts[i]});
    return materials;
}

int Recipe_Fragments(int itemId) {
    const auto materials = Recipe_Materials(itemId);
    // Looks at the first material alone.
    return materials.empty() ? 0 : materials[0].count;
}

std::optional<std::map<int, int>> Recipe_ItemsNeeded(int itemId, int count, const BagCount& bag) {
    Composer composer(bag);
    // Starts with compose(), so finished pieces of the item itself that lie in the bag don't
    // reduce the need.
    if (Recipe_Materials(itemId).empty() || !composer.compose(itemId, count)) return std::nullopt;
    // Looking up a material in `taken` creates an entry even if the bag has none of it.
    std::erase_if(composer.taken, [](const auto& entry) { return entry.second == 0; });
    return composer.taken;
}

bool Recipe_CanWinMissingMaterial(int itemId, const BagCount& bag, int lastStage, int lastEliteStage) {
    constexpr int maxSteps = 20; // avoids an endless loop if a recipe needs its own product
    for (int step = 0; step < maxSteps; ++step) {
        const auto materials = Recipe_Materials(itemId);
        if (materials.empty()) {
            const CfgRow* row = GetEntry(cfg_complexitem, itemId);
            const auto stages = row ? row->getList("BarrierId") : std::span<const int>();
            return std::ranges::any_of(stages, [&](int stage) {
                // Elite stages are measured against their own progress, other stages against
                // `lastStage`.
                return isEliteStage(stage) ? stage <= lastEliteStage : stage > 0 && stage <= lastStage;
            });
        }
        const auto missing = std::ranges::find_if(
            materials, [&](const ItemCount& material) { return bag(material.id) < material.count; });
        // With nothing missing there is nothing to win.
        if (missing == materials.end()) return false;
        // Goes on with the missing material as the new item, checking for one piece of it.
        itemId = missing->id;
    }
    return false;
}
