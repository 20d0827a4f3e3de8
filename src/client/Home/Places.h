// The places to which the game takes the player. The home screen's buttons, the cards of the challenge
// hall and the shortcuts of quests name a place; the table in Places.cpp has its screen and its conditions.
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

void Places_Go(Place place); // opens the place, or tells the player what is missing
// The two steps of Places_Go(). The home screen plays its leave animation between them.
bool Places_Allows(Place place); // if false, has told the player what is missing
void Places_Enter(Place place);

// Returns a shop that is open to the player (ShopType_...). If there is none, returns 0 and tells the player
// which level opens one.
int Places_ChooseShop();
