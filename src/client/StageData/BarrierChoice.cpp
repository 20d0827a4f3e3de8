#include "client/StageData/BarrierChoice.h"
#include <utility>

AccountState<BarrierState> Barrier;

void Barrier_SetData(const BarrierEntryInfo& entry) {
    Barrier->curBarrierid = entry.barrierid;
    Barrier->curtype = entry.type;
    Barrier->id = entry.id;
    Barrier->count = entry.count;
    Barrier->need = entry.need;
    Barrier->pos = entry.pos;
}

BarrierEntryInfo Barrier_GetData() {
    return {Barrier->curBarrierid, Barrier->curtype, Barrier->id,
            Barrier->count,        Barrier->need,    Barrier->pos};
}

void Barrier_BattleData(std::vector<BattleDamage> mine, std::vector<BattleDamage> theirs) {
    Barrier->tabMyBattleData = std::move(mine);
    Barrier->tabEnBattleData = std::move(theirs);
}
