#include "player/ChatPart.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "player/Net.h"
#include "player/Player.h"

static std::int64_t now() { return TimerHandler.scheduler->clocks().wall(); }

static void append(std::deque<ChatLine>& lines, ChatLine line) {
    constexpr std::size_t maxLines = 30;
    if (lines.size() >= maxLines) lines.pop_front();
    lines.push_back(std::move(line));
}

void ChatPart::AddWordMsg(ChatLine line) { append(mWorldChatInfoList, std::move(line)); }
void ChatPart::AddGangMsg(ChatLine line) { append(mGangChatInfoList, std::move(line)); }

bool ChatPart::AddMsg(int channel, ChatLine line) {
    Log_PrintEmphasis("ChatPart:AddMsg", channel);
    if (channel == ChatChannel_World) {
        AddWordMsg(std::move(line));
        return true;
    }
    const auto guild = player().getInt64(Player_God_ClanId);
    if (channel != ChatChannel_Gang || line.gangId == 0 || line.gangId != guild) return false;
    AddGangMsg(std::move(line));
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
