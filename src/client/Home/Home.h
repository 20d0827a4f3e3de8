// The home screen: an island with the heroes of the main line-up, and the buttons that lead to all features.
#pragma once
#include "ui/ScreenName.h"
#include <functional>
#include <string_view>

void Home_InitData(); // updates everything on the home screen

// Plays the home screen's leave animation, then calls `then`. Does nothing while that animation already runs.
void Home_OnButtonClickedShowHideAnimation(std::function<void()> then);

// Updates the red dot on the home screen's button that leads to `screen`. Call it when something has changed
// there.
void Home_RefreshTip(ScreenName screen);
void Home_GoToVirtrial(); // opens today's trial; if none or several are open today, the list of all trials

void Home_SetTreasureTip(bool on); // sets the shop's red dot, for goods that the player has not seen
void Home_SetSignRemid(bool on);   // shows or hides the sign-in's red dot, until the home screen is refreshed
void Home_SetActorName(std::string_view name);
void Home_ShowTeam(bool on);
void Home_PauseAnimation(); // the heroes stand still until the home screen is refreshed
