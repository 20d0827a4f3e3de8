// The letters of an account. Whoever writes one hands it to Mail_Put and calls tell().
#pragma once
#include "server/Feature.h"

struct AccountMail {
    int id = 0, state = 1; // 1 unread, 2 read, 3 read and emptied
    std::string title, text, sender = {};
    std::int64_t time = 0;
    int diamonds = 0, gold = 0, honour = 0, stamina = 0;
    std::vector<ItemCount> goods = {};
    bool hasPrize() const { return diamonds || gold || honour || stamina || !goods.empty(); }
};
struct Mails {
    AccountKind kind = AccountKind::New; // what it finds when it first enters
    bool filled = false;
    int lastId = 0;
    std::vector<AccountMail> all;
};
void Mail_Put(Caller& caller, AccountMail mail);
void Mail_PutThanks(Caller& caller,
                    int chapter); // from who was freed at its end; the last one ends the story
