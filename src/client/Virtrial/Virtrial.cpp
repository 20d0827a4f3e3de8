#include "client/Virtrial/Virtrial.h"
#include "client/Virtrial/VirtrialMain.h"
#include "game/Trial.h"
#include "player/EntityClient.h"
#include "player/VirtrialPart.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

AccountState<VirtrialState> Virtrial;

const VirtrialKind* Virtrial_Find(int kind) {
    for (const VirtrialKind& each : VirtrialKinds)
        if (each.kind == kind) return &each;
    return nullptr;
}

int Virtrial_GetToday() {
    const std::vector<int> openKinds = openTrials(getHero()->getVirtrialPart()->getCurWeek());
    return openKinds.size() == 1 ? openKinds.front() : 0;
}

void Virtrial_Open(int kind) {
    VirtrialMain_SetData(kind);
    UIManager_Show("VirtrialMain");
}

void Virtrial_ShowHeroes(const NodePtr& root, HeroFigures& on, std::span<const VirtrialKind> kinds) {
    std::vector<int> heroes;
    for (const VirtrialKind& kind : kinds) {
        heroes.push_back(kind.hero);
        find(root, "node_hero" + std::to_string(heroes.size()))->setScale(kind.size);
    }
    on.show(heroes, 1.5);
}

void Virtrial_ShowRules(const NodePtr& root, const VirtrialKind& kind) {
    for (int i = 0; i < 3; ++i)
        StringEffecf_SetStringToCfg(*find<Label>(root, "lab_rule" + std::to_string(i + 1)),
                                    kind.firstRule + i);
}
