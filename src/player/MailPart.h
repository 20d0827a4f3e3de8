// The mailbox: unread and read letters, each list newest first. A letter's text and
// gifts are requested when it is opened.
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
    // The gifts, known only after the letter was opened. `mPacks` lists items: "kind,id,count,...".
    std::int64_t mDiamond = 0, mGold = 0, mHonor = 0, mCrystal = 0, mSP = 0;
    std::string mPacks = {};
    // True if the letter was read, but its gifts were not taken.
    bool isForgotten() const { return mHasPrizen && mState == MailState_Read; }
};
using MailPtr = std::shared_ptr<Mail>;

class MailPart : public PlayerPart<EntityPartType_Mail> {
  public:
    void clearMailList();
    void addUnReadMail(MailPtr mail);
    void addReadMail(MailPtr mail);
    void addMail(MailPtr mail);            // into the list for its state
    bool destroyMail(const MailPtr& mail); // false if the letter is not in the unread list
    void readMail(const MailPtr& mail);
    const std::vector<MailPtr>& getUnReadMailList() const { return mUnReadMailArray; }
    const std::vector<MailPtr>& getReadMailList() const { return mReadMailArray; }
    int getUnReadMailCount() const { return static_cast<int>(mUnReadMailArray.size()); }
    int getReadMailCount() const { return static_cast<int>(mReadMailArray.size()); }
    MailPtr getMailForId(int id) const; // null: no such letter
    bool hasForgotten() const;
    bool hasWaitingMail() const; // is a letter unread or forgotten?

    void RequestOpenMail(int id);
    void RequestReadMail(); // the reply opens the mailbox
    void RequestGetPrize(int id);

  private:
    std::vector<MailPtr> mUnReadMailArray, mReadMailArray;
};
