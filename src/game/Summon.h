// Summons: the player draws random heroes and items from three boxes.
#pragma once
#include "game/Scp/Scp.h"
#include <cstdint>

// The three boxes. A draw from the common box costs gold, from the other two diamonds.
enum SummonType : int { SummonType_Common = 1, SummonType_Inter, SummonType_Senior };
constexpr int Summon_SeniorVip = 8; // VIP level that opens the third box

inline std::int64_t Summon_Price(int type, bool ten = false) { // `ten`: for ten draws at once
    constexpr int tenForNine = 9;
    const int price = type == SummonType_Common  ? GetConfig("CommonDrawCardCost", 10000)
                      : type == SummonType_Inter ? GetConfig("InterDrawCardCost", 288)
                                                 : GetConfig("SeniorDrawCardCost", 450);
    return std::int64_t{price} * (ten ? tenForNine : 1);
}
