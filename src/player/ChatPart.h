// The latest chat lines, in the channel that all players read and in that of the player's guild.
#pragma once
#include "player/PlayerPart.h"
#include <deque>
#include <map>

enum ChatPartChannelType : int { ChatChannel_Cross = 1, ChatChannel_World, ChatChannel_Gang };

struct ChatLine {
    std::int64_t actorId = 0, worldId = 0;
    int lv = 0, power = 0;
    std::int64_t gangId = 0;
    int portrait = 0; // id of the hero in the portrait
    std::string name, msg;
};

class ChatPart : public PlayerPart<EntityPartType_Chat> {
  public:
    // Free messages to all players that are left today, of Chat_FreeMessages (game/Chat.h).
    std::int64_t WorldChatFreeCount = 0;
    // Wall clock times at which the player last sent a line to the world and to his guild; 0: never.
    std::int64_t WorldChatFreeTime = 0, GangChatFreeTime = 0;

    // By channel: the player's last message, as he typed it. It is removed from here and from the text field when
    // the server sends it to the channel. After a reconnect this map is empty, so old messages that the server
    // repeats remove nothing from the text field.
    std::map<int, std::string> pendingTexts;

    // Stores a received line. Drops it and returns false if it is neither for all players nor for the
    // player's guild.
    bool AddMsg(int channel, ChatLine line);
    void AddWordMsg(ChatLine line); // adds a line to the world channel
    void AddGangMsg(ChatLine line);
    // Returns a channel's lines, oldest first. Removes lines from a guild that the player has left.
    const std::deque<ChatLine>& getLines(int channel);
    void lgcWorldChat(std::string_view text);
    void lgcGangChat(std::string_view text);

  private:
    std::deque<ChatLine> mWorldChatInfoList, mGangChatInfoList;
};
