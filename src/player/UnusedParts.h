// The player's data for features that the game doesn't offer. Nothing uses these classes, but class Player
// still creates HeroSoulPart, FriendPart and RacePart.
#pragma once
#include "game/Entity/Card.h"
#include "player/PlayerPart.h"
#include <map>
#include <string>
#include <vector>

class HeroSoulPart : public PlayerPart<EntityPartType_HeroSoul> {
  public:
    int mbStarted = 0;
    std::int64_t mStartTime = 0, mDuration = 0;
    std::vector<int> mDailyHeroSoulShade, mActivityHeroSoulShade;
};

enum FriendStatus : int {
    FriendStatus_Formal = 1,
    FriendStatus_Agree,
    FriendStatus_BeAgreed,
    FriendStatus_Refuse,
    FriendStatus_BeRefused,
    FriendStatus_Apply,
    FriendStatus_BeApplied,
    FriendStatus_Remove,
    FriendStatus_Msg
};

struct RecoFriend { // a player who is suggested as a friend
    std::int64_t mActorId = 0;
    std::string mActorName;
    int mActorLevel = 0, mFightPower = 0, mWorldId = 0, mStatus = 0;
};

struct Friend {
    std::int64_t mFriendId = 0;
    int mWorldId = 0, mFStatus = 0;
    std::string mLatestMsg;
    std::int64_t mHandleTime = 0;
    std::string mActorName;
    int mActorLevel = 0, mFightPower = 0;
    bool mOnline = false;
};

class FriendPart : public PlayerPart<EntityPartType_Friend> {
  public:
    std::vector<Friend> mFriendMsgArray;
    std::vector<RecoFriend> mFriendRecoArray;
    int mCurFriendNum = 0, mCurOnlineFriendNum = 0;
    std::vector<CardPtr> mCardArray;
    std::int64_t mCurFriendId = 0;
    bool showFlag = false;
    int totalShowNum = 0;
    std::vector<int> mLineupInfoList;
};

class RacePart : public PlayerPart<EntityPartType_Race> {
  public:
    std::map<std::string, int> arenaMyselfData;
};

class TreasurePart : public PlayerPart<EntityPartType_Treasure> {};

class NightShadowPart : public PlayerPart<EntityPartType_NightShadow> {};
