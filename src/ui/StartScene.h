// The scene on which the logo and the update run, before there is a screen manager. StartScene_End hands over
// to the UI scene, which stays for the rest of the run.
#pragma once
#include "engine/Node.h"
#include <string_view>

void StartScene_Start();
// Loads the screen and shows it; nothing happens when the start scene is gone.
void StartScene_ShowLayer(std::string_view screen);
void StartScene_AddLayer(const NodePtr& layer);
void StarScene_RemoverLayer(const NodePtr& layer); // the next show builds it anew
ScenePtr StarScene_GetStarScene();                 // null after the hand-over
void StartScene_End();
void StartScene_Clean();                // its screens and itself are let go
void StartScene_SetKeyPad(Node& layer); // the back key opens the exit box, also over a battle
