// Summoning: the player pays for a draw from one of three boxes (SummonType_...) and gets random heroes and
// items. Some draws are free. These functions are shared by the screen with the boxes, the result screen and
// the home screen.
#pragma once
#include "engine/Widgets.h"
#include "player/DrawCardPart.h"
#include "player/Net.h"
#include "ui/AccountState.h"
#include <cstdint>
#include <functional>
#include <optional>

std::optional<bool> Summon_IsFree(int type); // is the next single draw free? Nothing while this is unknown
// Seconds until a draw from the box `type` is free; negative if it is free now. Nothing if no free draw is
// left today, or if the server time isn't known yet.
std::optional<std::int64_t> Summon_SecondsToFree(int type);
void Summon_CountDown(const NodePtr& label, int type, std::int64_t left, std::function<void()> done = {});
// Requests one draw from the box `type`, or ten. If the player can't pay the price, only tells him so.
void SummonUI_DrawRequest(int type, bool ten);

// Shows a light behind an item, and lets the light rotate. The picture is one of "bg_light_...".
void Summon_Shine(const std::shared_ptr<Image>& light, const std::string& picture);

struct SummonState {
    // Every tenth single draw from the second box (SummonType_Inter) is sure to bring a hero. This is the
    // number of draws up to and including the next such draw.
    int drawsToHero = 10;
    AskOnce draw; // sends no second request for a draw before the reply to the first
};
extern AccountState<SummonState> Summon;
