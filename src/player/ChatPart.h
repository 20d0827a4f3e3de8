// What was said last to everybody and in the guild.
#pragma once
#include "player/PlayerPart.h"
#include <deque>

enum ChatPartChannelType : int { ChatChannel_Cross = 1, ChatChannel_World, ChatChannel_Gang };

struct ChatLine {
    std::int64_t actorId = 0, worldId = 0;
    int lv = 0, power = 0;
    std::int64_t gangId = 0;
    int portrait = 0; // a hero
    std::string name, msg;
};

class ChatPart : public PlayerPart<EntityPartType_Chat> {
  public:
    std::int64_t WorldChatFreeCount = 0;                      // lines that cost nothing today
    std::int64_t WorldChatFreeTime = 0, GangChatFreeTime = 0; // when the last one was sent; 0: none yet

    bool AddMsg(int channel, ChatLine line); // false: it belongs to no channel of his
    void AddWordMsg(ChatLine line);          // to everybody
    void AddGangMsg(ChatLine line);
    // Oldest first. What another guild said stays with that guild.
    const std::deque<ChatLine>& getLines(int channel);
    void lgcWorldChat(std::string_view text);
    void lgcGangChat(std::string_view text);

  private:
    std::deque<ChatLine> mWorldChatInfoList, mGangChatInfoList;
};
