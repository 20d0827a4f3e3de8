// The hub of the game: the guild's island, where the heroes of the main line-up stand and every feature has its
// place.
#pragma once
#include "ui/UINames.h"
#include <functional>
#include <string_view>

void Home_InitData(); // shows what the player has now

// The screen makes room, then the function is called. Nothing happens while another one is awaited.
void Home_OnButtonClickedShowHideAnimation(std::function<void()> then);

// What waits behind that screen's button has changed: its red dot, and nothing else, is worked out again.
void Home_RefreshTip(ScreenName screen);
void Home_GoToVirtrial(); // to the trial of the day, or to all of them

void Home_SetTreasureTip(bool on); // the shop's dot: it has goods that the player has not seen
void Home_SetSignRemid(bool on);   // the sign-in dot, until the next refresh
void Home_SetActorName(std::string_view name);
void Home_ShowTeam(bool on);
void Home_PauseAnimation(); // the heroes stand still until the next refresh
