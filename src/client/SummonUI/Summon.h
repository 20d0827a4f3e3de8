// Draws from the three boxes, for the screen with the boxes, the one with what was in them, and the hub.
#pragma once
#include "engine/Widgets.h"
#include "player/DrawCardPart.h"
#include "player/Net.h"
#include "ui/AccountState.h"
#include <cstdint>
#include <functional>
#include <optional>

std::optional<bool> Summon_IsFree(int type); // the next single draw; nothing until the server has told it
std::optional<std::int64_t> Summon_SecondsToFree(int type); // nothing when no time brings one today
void Summon_CountDown(const NodePtr& label, int type, std::int64_t left, std::function<void()> done = {});
std::int64_t Summon_GetPrice(int type, bool ten = false);
void SummonUI_DrawRequest(int type, bool ten); // or tells the player what is missing

// The light behind a thing, one of "bg_light_...", which turns.
void Summon_Shine(const std::shared_ptr<Image>& light, const std::string& picture);

// The better box brings a hero with each tenth single draw.
struct SummonState {
    int drawsToHero = 10;
    AskOnce draw;
};
extern AccountState<SummonState> Summon;
