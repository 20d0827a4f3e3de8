// Where the game takes the player. The hub's buttons, the cards of the challenge hall and the quests' shortcuts name a
// place; what it asks of the player and what opens there stand once, in the table of Places.cpp.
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

void Places_Go(Place place);     // when its gate lets the player in; else he is told what is missing
bool Places_Allows(Place place); // asks the gate alone, with the same words for the player
void Places_Enter(Place place);  // past the gate: for the hub, which makes room between the two

// The shop that is open to the player (ShopType_...). 0: none is, and the player was told from which level on.
int Places_ChooseShop();
