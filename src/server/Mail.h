// The mails that a player has got. To send him a mail, call Mail_Put() and then sendChanges().
#pragma once
#include "server/Feature.h"

struct AccountMail {
    int id = 0, state = 1; // 1 unread, 2 read, 3 prize taken
    std::string title, text, sender = {};
    std::int64_t time = 0;
    int diamonds = 0, gold = 0, honour = 0, stamina = 0;
    std::vector<ItemCount> goods = {};
    bool hasPrize() const { return diamonds || gold || honour || stamina || !goods.empty(); }
};
struct Mails {
    AccountKind kind = AccountKind::New; // decides which mails the account starts with
    bool filled = false;
    int lastId = 0;
    std::vector<AccountMail> all;
};
void Mail_Put(Caller& caller, AccountMail mail);
// Adds a letter of thanks from the character whom the player freed at the end of a campaign chapter. The last
// chapter's letter ends the story.
void Mail_PutThanks(Caller& caller, int chapter);
