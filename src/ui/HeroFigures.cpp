#include "ui/HeroFigures.h"
#include "engine/Layout.h"
#include "game/Scp/Rows.h"
#include "ui/SkeletonManager.h"

void HeroFigures::bind(const NodePtr& root, std::string_view name, int places, int first) {
    stands.clear();
    for (int i = 0; i < places; ++i) {
        const NodePtr node = ui(root, std::string(name) + std::to_string(first + i));
        node->squeeze = Node::Squeeze::Evenly;
        stands.push_back({.node = node});
    }
}

void HeroFigures::show(const std::vector<int>& heroIds, double scale, bool bosses) {
    for (std::size_t i = 0; i < stands.size(); ++i) {
        Stand& stand = stands[i];
        const auto* hero = i < heroIds.size() ? findRow<HeroRow>(heroIds[i]) : nullptr;
        const int heroId = hero ? hero->Id : 0;
        if (stand.figure) stand.figure->setPaused(false);
        if (stand.heroId == heroId && stand.scale == scale) continue;
        if (stand.figure) stand.figure->remove();
        stand = {.node = stand.node, .heroId = heroId, .scale = scale};
        if (hero)
            stand.figure = SkeletonManager_New(
                {.name = bosses ? SkeletonManager_PossessedName(hero->BoneRes, "boss") : hero->BoneRes,
                 .src = stand.node,
                 .scale = scale * hero->scale / 100});
    }
}

void HeroFigures::setPaused(bool paused) {
    for (const Stand& stand : stands)
        if (stand.figure) stand.figure->setPaused(paused);
}

void HeroFigures::setVisible(bool visible) {
    for (const Stand& stand : stands) stand.node->setVisible(visible);
}

FigurePtr HeroFigures::figure(int place) const {
    return place >= 0 && place < static_cast<int>(stands.size()) ? stands[place].figure : nullptr;
}

std::vector<int> heroIdsOfMonsters(const std::vector<int>& monsterIds) {
    std::vector<int> heroes;
    for (const int id : monsterIds) {
        const auto* monster = findRow<MonsterRow>(id);
        heroes.push_back(monster ? monster->HeroId : 0);
    }
    return heroes;
}
