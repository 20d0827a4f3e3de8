// Reads the server's messages about stages and sweeps (stages repeated without fighting).
#include "client/Barrier/Barrier.h"
#include "client/Barrier/Reward.h"
#include "client/Session/MessageList.h"
#include "client/StageData/BarrierChoice.h"
#include "client/StageData/StageSource.h"
#include "core/Log.h"
#include "core/ReadId.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/BarrierPart.h"
#include "ui/UIManager.h"
#include <algorithm>

namespace {
// A kind of value that the server stores for each stage, such as its stars. Messages mark it with a tag:
// `allTag` in the message about all stages, `singleTag` in the one about a single stage.
struct Section {
    int allTag, singleTag;
    int length;
    void (BarrierPart::*set)(int number, int code);
};
constexpr Section sections[] = {
    // in the order in which the message about all stages contains them
    {BarrierInfo_BarrierBuyNums, BarrierInfo_SingleBarrierBuyNums, BARRIERINFO_LEN,
     &BarrierPart::setBarrierBuyNums},
    {BarrierInfo_BarrierhasTimes, BarrierInfo_SingleBarrierhasTimes, BARRIERINFO_LEN,
     &BarrierPart::setBarrierhasTimes},
    {BarrierInfo_EliteBarrierBuyNums, BarrierInfo_SingleEliteBarrierBuyNums, ELITEBARRIERINFO_LEN,
     &BarrierPart::setEliteBarrierBuyNums},
    {BarrierInfo_EliteBarrierhasTimes, BarrierInfo_SingleEliteBarrierhasTimes, ELITEBARRIERINFO_LEN,
     &BarrierPart::setEliteBarrierhasTimes},
    {BarrierInfo_BarrierStarFlag, BarrierInfo_SingleBarrierStarFlag, BARRIERINFO_LEN,
     &BarrierPart::setBarrierStarFlag},
    {BarrierInfo_EliteBarrierStarFlag, BarrierInfo_SingleEliteBarrierStarFlag, ELITEBARRIERINFO_LEN,
     &BarrierPart::setEliteBarrierStarFlag},
    {BarrierInfo_BarrierGetSFlag, BarrierInfo_SingleBarrierGetSFlag, MAX_BARRIER_SFLAG_LEN,
     &BarrierPart::setBarrierGetSFlag},
    {BarrierInfo_EliteBarrierGetSFlag, BarrierInfo_SingleEliteBarrierGetSFlag, MAX_BARRIER_SFLAG_LEN,
     &BarrierPart::setEliteBarrierGetSFlag}};

int readCode(CLgcIBuff& reader, const Section& section) {
    const int code = reader.inputChar();
    const bool areStars =
        section.allTag == BarrierInfo_BarrierStarFlag || section.allTag == BarrierInfo_EliteBarrierStarFlag;
    if (code < '0' || (areStars && code > '3')) reader.fail();
    return code;
}
void refresh() {
    Barrier_Update();
    StageSource_Refresh();
}
std::vector<int> readItems(CLgcIBuff& reader) {
    std::vector<int> items;
    for (int left = reader.checkCount(reader.inputInt(), 4); left > 0; --left)
        items.push_back(reader.inputInt());
    return items;
}
} // namespace

void Net_OnMsgId_Battle_BarrierInfo(Player& player, int, CLgcIBuff& reader, std::size_t) {
    std::vector<std::pair<const Section*, std::vector<int>>> received;
    for (const Section& section : sections) {
        // If the server leaves a section out, it sends another tag in its place, and no values.
        if (reader.inputChar() != section.allTag) continue;
        reader.inputChar(); // skips the value for stage 0: the first stage is number 1
        std::vector<int>& codes = received.emplace_back(&section, section.length - 1).second;
        for (int& code : codes) code = readCode(reader, section);
    }
    if (reader.failed()) return;
    for (const auto& [section, codes] : received) {
        int number = 0;
        for (const int code : codes) (player.getBarrierPart()->*section->set)(++number, code);
    }
    refresh();
}

void Net_OnMsgId_Battle_BarrierInfo_Single(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const auto* section = std::ranges::find(sections, reader.inputChar(), &Section::singleTag);
    if (section == std::end(sections)) return Log_PrintError("Error Type!");
    const int number = readId(reader), code = readCode(reader, *section);
    if (reader.failed()) return;
    (player.getBarrierPart()->*section->set)(number, code);
    refresh();
}

// Reads the reply when the player has bought attempts for a stage of the normal or the elite campaign. An
// earlier message has already updated the number of attempts, so only the screen needs an update.
void LgcNet_OnMsgId_Barrier_Buy(Player&, int, CLgcIBuff& reader, std::size_t) {
    if (reader.inputByte() != 1) return;
    reader.inputInt(); // skips the stage's number
    reader.inputInt(); // skips the number of attempts
    if (!reader.failed()) Barrier_Update();
}

void LgcNet_OnMsgId_EliteBarrier_Buy(Player& player, int id, CLgcIBuff& reader, std::size_t length) {
    LgcNet_OnMsgId_Barrier_Buy(player, id, reader, length);
}

void LgcNet_OnMsgId_Barrier_Raids(Player&, int, CLgcIBuff& reader, std::size_t) {
    const auto swept = std::exchange(Barrier->swept, std::nullopt);
    const int result = reader.inputByte(), announcedRounds = reader.inputInt();
    if (result != 1) return;
    const int rounds = reader.checkCount(announcedRounds, 4);
    SweepResult sweep;
    for (int i = 0; i < rounds; ++i) sweep.rounds.push_back(readItems(reader));
    sweep.extras = readItems(reader);
    sweep.shopType = reader.inputInt();
    if (reader.failed()) return;
    if (swept) sweep.stage = swept->stage;
    // Lowers the number of attempts left for the raid boss. An earlier message may already have done so: then
    // the number stays.
    if (swept && swept->stage.type == BATTLE_TYPE::FORTFIELD)
        AttackOnFortfieldPoint->leftCnt = std::min(AttackOnFortfieldPoint->leftCnt, swept->left);
    UIManager_UnLoad("Loading");
    Reward_SetData(std::move(sweep));
    UIManager_Show("Reward");
}
