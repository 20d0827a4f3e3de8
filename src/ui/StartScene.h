// The scene for the logo and the update, before the screen manager (UIManager.h) exists. StartScene_End
// replaces it with the UI scene, which stays for the rest of the run.
#pragma once
#include "engine/Node.h"
#include <string_view>

void StartScene_Start();
// Loads the screen and shows it. Does nothing after StartScene_End.
void StartScene_ShowLayer(std::string_view screen);
void StartScene_AddLayer(const NodePtr& layer);
void StarScene_RemoverLayer(const NodePtr& layer); // destroys it; StartScene_ShowLayer() can build it again
ScenePtr StarScene_GetStarScene();                 // null after StartScene_End
void StartScene_End();
void StartScene_Clean();                // releases the scene and its screens
void StartScene_SetKeyPad(Node& layer); // lets the back key open the exit box, also over a battle
