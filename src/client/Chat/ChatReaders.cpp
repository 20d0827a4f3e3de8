// Reads what the server sends about the chat: new messages, how many messages the player may still send
// without paying, and the replies to those that he has sent.
#include "client/Chat/Chat.h"
#include "client/Session/MessageList.h"
#include "player/ChatPart.h"

void Net_OnMsgId_Chat_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t freeCount = reader.inputUInt();
    reader.inputUInt();
    if (reader.failed()) return;
    player.getChatPart()->WorldChatFreeCount = freeCount;
    ChatWorld_ShowPrice(); // a new day may have begun while the chat is open
}

void LgcNet_OnMsgId_Lgc_Chat_WorldChat(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr int sent = 2;
    const int result = reader.inputByte();
    const std::int64_t freeCount = result == sent ? reader.inputUInt() : 0;
    if (reader.failed()) return;
    ChatWorld_Answered();
    if (result != sent) return ChaterWorld_HandleResult(result);
    player.getChatPart()->WorldChatFreeCount = freeCount;
    Chat_Sent(ChatChannel_World);
    ChatWorld_InitData();
}

void LgcNet_OnMsgId_Lgc_Chat_GangChat(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int result = reader.inputByte();
    if (!reader.failed()) ChatGang_HandleResult(result);
}

void LgcNet_OnMsgId_Lgc_Chat_Recv(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int channel = reader.inputByte();
    ChatLine line;
    line.actorId = reader.inputUInt();
    line.worldId = reader.inputUInt();
    line.lv = reader.inputInt();
    line.power = reader.inputInt();
    line.gangId = reader.inputInt();
    line.portrait = reader.inputByte();
    line.name = reader.inputString();
    line.msg = reader.inputString();
    const bool isOwn = line.actorId == player.getActorId();
    if (reader.failed() || !player.getChatPart()->AddMsg(channel, std::move(line))) return;
    if (isOwn) Chat_Sent(channel);
    channel == ChatChannel_World ? ChatWorld_InitData() : ChatGang_InitData();
}
