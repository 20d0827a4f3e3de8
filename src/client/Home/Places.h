// A place is a feature that the player can open: with a button of the home screen, a card of the challenge
// hall, or the shortcut of a quest. The table in Places.cpp says which screen a place opens and which level
// or progress the player needs for it.
#pragma once

enum class Place {
    Role,
    SignIn,
    FirstCharge,
    Activities,
    Mail,
    Talk,
    Heroes,
    Bag,
    Quests,
    Guild,
    Hall,
    Boss,
    Summon,
    Arena,
    Shops,
    Treasure,
    Trials,
    Gauntlet,
    Map,
    EliteMap,
    Recharge,
};

// Opens the place's screen or, if the player's level or progress is too low, tells him so.
void Places_Go(Place place);
// The two steps of Places_Go(), for the home screen, which plays its leave animation between them.
bool Places_Allows(Place place); // if false, it has told the player what he needs
void Places_Enter(Place place);

// Returns a shop that is open to the player (ShopType_...). If there is none, returns 0 and tells the player
// which level opens one.
int Places_ChooseShop();
