#include "player/ChatPart.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "player/Net.h"
#include "player/Player.h"

static std::int64_t now() { return TimerHandler.scheduler->clocks().wall(); }

bool ChatPart::AddMsg(int channel, ChatLine line) {
    constexpr std::size_t kept = 30;
    Log_PrintEmphasis("ChatPart:AddMsg", channel);
    const bool world = channel == ChatChannel_World;
    const auto guild = player().getInt64(Player_God_ClanId);
    if (!world && (channel != ChatChannel_Gang || line.gangId == 0 || line.gangId != guild)) return false;
    auto& lines = world ? mWorldChatInfoList : mGangChatInfoList;
    if (lines.size() >= kept) lines.pop_front();
    lines.push_back(std::move(line));
    return true;
}

const std::deque<ChatLine>& ChatPart::getLines(int channel) {
    if (channel == ChatChannel_World) return mWorldChatInfoList;
    const auto guild = player().getInt64(Player_God_ClanId);
    std::erase_if(mGangChatInfoList, [&](const ChatLine& line) { return line.gangId != guild; });
    return mGangChatInfoList;
}

void ChatPart::lgcWorldChat(std::string_view text) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_Chat_WorldChat).outputString(text));
    WorldChatFreeTime = now();
}

void ChatPart::lgcGangChat(std::string_view text) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_Chat_GangChat).outputString(text));
    GangChatFreeTime = now();
}
