// Sample data for the screens of the guild's territory. The local server has no data for them.
#include "client/Occupy/CorpsNodeInfo.h"
#include "client/Occupy/NodeMonster.h"
#include "client/Occupy/SingleNode.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "Samples.h"
#include "ui/Global.h"

namespace {
// Returns the time of the first call. All times in the sample data are relative to it, so they fit together.
std::int64_t start() {
    static const std::int64_t first = Global.nowTime();
    return first;
}

// InvadeTime is 1800 after the start whatever the state is. Whether it lies ahead therefore
// depends on since: a start 300 ago leaves 1500 to go, one 4000 ago puts it 2200 in the past.
OccupyRecord makeRecord(int node, int type, std::int64_t since, int state, std::array<int, 6> guards) {
    OccupyRecord record;
    record.NodeId = node;
    record.type = type;
    record.startTime = since;
    record.InvadeTime = since + 1800;
    record.Guid = guards;
    record.State = state;
    return record;
}

// Clears first, so that records from a sample prepared earlier don't mix with these.
void setOwnRecords(OccupyPart& part, const OccupyPart::Records& own) {
    part.clearOwnOccupyInfo();
    for (const OccupyRecord& record : own) part.addOwnOccupyInfo(record);
}

// Fills the whole territory: own nodes, log, members and the nodes of other members. The lists of
// nodes and the log are emptied before they are filled, so it can be called for several screens in
// turn.
void territory() {
    const auto player = getHero();
    OccupyPart& part = *player->getOccupyPart();
    part.updateNodeIndexAndAssistCorpsNum(3, 4);
    const std::int64_t first = start() - 7000;
    // One record for each of the three states. No hero appears in two of them, as a hero can't
    // guard two nodes here.
    setOwnRecords(part, {makeRecord(3, 2, first, HoldState_Holding, {1, 8, 4, 12, 19, 21}),
                         makeRecord(2, 3, start() - 9000, HoldState_Invaded, {2, 3, 5, 6, 7, 9}),
                         makeRecord(1, 1, start() - 20000, HoldState_Done, {10, 11, 13, 14, 15, 16})});
    part.clearOccupyLog();
    // The log belongs to node 3, whose record starts at the same first. Its times rise up to first
    // + 4100, which is 2900 before start(), so no event lies in the future. The 77 in one event is
    // the member added below.
    for (const OccupyLogEvent& event : {OccupyLogEvent{3, 1, first, {}},
                                        {3, 2, first + 1200, {}},
                                        {3, 4, first + 1500, {1, 520, 24}},
                                        {3, 3, first + 1700, {77}},
                                        {3, 2, first + 4000, {}},
                                        {3, 5, first + 4100, {}}})
        part.addOccupyLog(first, event);
    part.addMemberInfo(77, {12, 43, "数星星的老船长"});
    part.addMemberInfo(78, {21, 8, "小满"});
    // Much longer than the other two names, to show how the screens deal with its width.
    part.addMemberInfo(79, {4, 60, "名字很长很长的海岛上的老朋友"});
    const OccupyRecord invaded = makeRecord(4, 3, start() - 4000, HoldState_Invaded, {1, 8, 4, 12, 19, 21});
    part.clearCorpsOccupyInfo();
    part.addCorpsOccupyInfo(77, invaded);
    // Member 77 now has two nodes, one invaded and one held, while 78 and 79 have one each.
    part.addCorpsOccupyInfo(77, makeRecord(1, 3, start() - 300, HoldState_Holding, invaded.Guid));
    part.addCorpsOccupyInfo(78, makeRecord(2, 3, start() - 900, HoldState_Holding, invaded.Guid));
    part.addCorpsOccupyInfo(79, invaded);
}

// The node is chosen after territory() has set the records that it refers to.
void place(int node) {
    territory();
    SingleNode_SetCurNodeIndex(node);
}

const Sample hub("OccupyMain", territory), map("OccupyNode", territory), guild("OccupyCorps", territory),
    empty("SingleNode", [] { place(3); });
const Sample choice("OccupyLineup", [] { // six heroes are guards elsewhere, the others can be chosen
    // Replaces all own records with a single one, so just its six heroes are taken.
    setOwnRecords(*getHero()->getOccupyPart(),
                  {makeRecord(2, 3, start() - 9000, HoldState_Holding, {2, 3, 5, 6, 7, 9})});
});
const Sample guardian("NodeMonster", [] { NodeMonster_SetCurIndex(4); });
// Owner 0 is none of the members added above, whose ids are 77 to 79.
const Sample own("CorpsNodeInfo", [] {
    territory();
    CorpsNodeInfo_SetCurInfoOwnerAndIndex(0, 1);
});
} // namespace
