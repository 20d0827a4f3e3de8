// The player's mailbox: a list of unread letters and one of read letters, each with the newest first. Text
// and gifts of a letter are requested when the player opens it.
#pragma once
#include "player/PlayerPart.h"
#include <memory>
#include <vector>

enum MailState : int { MailState_Unread = 1, MailState_Read, MailState_Taken };

struct Mail {
    int mID = 0, mState = MailState_Unread;
    std::string mTitle;
    std::int64_t mReveiceTime = 0; // seconds of the server's clock
    bool mHasPrizen = false;
    std::string mSenderName = {}; // empty: sent by the game itself
    // The gifts, known only after the letter was opened. mPacks lists items as "kind,id,count,...", with the
    // kinds 0 hero's soul, 1 item and 2 equipment.
    std::int64_t mDiamond = 0, mGold = 0, mHonor = 0, mCrystal = 0, mSP = 0;
    std::string mPacks = {};
    // Returns true if the player has read the letter, but not taken its gifts.
    bool isReadWithGifts() const { return mHasPrizen && mState == MailState_Read; }
};
using MailPtr = std::shared_ptr<Mail>;

class MailPart : public PlayerPart<EntityPartType_Mail> {
  public:
    void clearMailList();
    void addUnReadMail(MailPtr mail);
    void addReadMail(MailPtr mail);
    void addMail(MailPtr mail);            // adds it to the unread or the read letters, depending on mState
    bool destroyMail(const MailPtr& mail); // removes an unread letter; false if it isn't among them
    void readMail(const MailPtr& mail);    // moves an unread letter to the read ones
    const std::vector<MailPtr>& getUnReadMailList() const { return mUnReadMailArray; }
    const std::vector<MailPtr>& getReadMailList() const { return mReadMailArray; }
    int getUnReadMailCount() const { return static_cast<int>(mUnReadMailArray.size()); }
    int getReadMailCount() const { return static_cast<int>(mReadMailArray.size()); }
    MailPtr getMailForId(int id) const; // null: no such letter
    bool hasReadMailWithGifts() const;
    bool hasWaitingMail() const; // true if a letter is unread or still has gifts to take

    void RequestOpenMail(int id); // requests a letter's text and the list of its gifts
    void RequestReadMail();       // asks to open the mailbox; its screen appears when the reply arrives
    void RequestGetPrize(int id); // takes the gifts of a letter

  private:
    std::vector<MailPtr> mUnReadMailArray, mReadMailArray;
};
