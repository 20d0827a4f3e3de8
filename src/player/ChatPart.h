// The latest chat lines of the world channel and of the player's guild.
#pragma once
#include "player/PlayerPart.h"
#include <deque>

enum ChatPartChannelType : int { ChatChannel_Cross = 1, ChatChannel_World, ChatChannel_Gang };

struct ChatLine {
    std::int64_t actorId = 0, worldId = 0;
    int lv = 0, power = 0;
    std::int64_t gangId = 0;
    int portrait = 0; // id of a hero
    std::string name, msg;
};

class ChatPart : public PlayerPart<EntityPartType_Chat> {
  public:
    std::int64_t WorldChatFreeCount = 0; // free lines that are left today
    // When the player's last line was sent, by wall clock; 0: never.
    std::int64_t WorldChatFreeTime = 0, GangChatFreeTime = 0;

    // Returns false and drops the line if it is neither for the whole world nor for the player's guild.
    bool AddMsg(int channel, ChatLine line);
    void AddWordMsg(ChatLine line); // world channel
    void AddGangMsg(ChatLine line);
    // Oldest first. Lines from a guild that the player has left are removed.
    const std::deque<ChatLine>& getLines(int channel);
    void lgcWorldChat(std::string_view text);
    void lgcGangChat(std::string_view text);

  private:
    std::deque<ChatLine> mWorldChatInfoList, mGangChatInfoList;
};
