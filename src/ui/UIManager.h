// Owns all screens of the UI scene. A screen is built at its first use, by its code (Screen.h) and its row of
// cfg_interface. Showing a full-screen page starts a new group of screens and hides the other groups; hiding
// the page shows the previous group again. All functions may be called from the callbacks of any screen, even
// of the one that is shown or hidden.
#pragma once
#include "engine/Director.h"
#include "engine/Touch.h"
#include "ui/UINames.h"
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

struct ShownLayer {
    std::string UIName;
    NodePtr UILayer;
    int LayerLevel = 0;
};
using LayerStack = std::vector<ShownLayer>;

struct UIManagerState {
    ScenePtr MainScene;
    NodePtr BaseUILayer; // parent of every attached screen
    struct Screen {
        NodePtr layer;
        bool isShown = false; // show() was called, and hide() not yet
    };
    std::map<std::string, Screen> LayerManager; // loaded screens, attached or not
    struct Group {
        std::string UIName; // the full-screen page that opened it
        std::shared_ptr<LayerStack> stack;
    };
    std::vector<Group> LayerGroupStack;        // the last one is on top
    std::shared_ptr<LayerStack> CurLayerStack; // group to which the next shown screen is added
    std::vector<std::string> ShowManager;      // names of shown screens, the latest at the end
};
extern UIManagerState UIManager;

void UIManager_Init(const ScenePtr& scene, const NodePtr& baseLayer);
void UIManager_RunningScene(); // makes the UI scene the running one

// Builds the screen if needed, without showing it, so that the caller can set its data before
// UIManager_Show(). Returns null if the screen has no row in cfg_interface or no code.
NodePtr UIManager_LoadLayer(ScreenName name);
void UIManager_Show(ScreenName name);
void UIManager_Hide(ScreenName name); // one call is enough, even after several calls of UIManager_Show()
void UIManager_UnLoad(ScreenName name);
bool UIManager_IsLoaded(ScreenName name);
void UIManager_Refresh(ScreenName name); // calls its show function again, if the screen is visible
bool UIManager_IsOpen(ScreenName name);  // visible, or only covered by another page or a battle

constexpr int OverBattle = 100; // global z-order of screens that cover a battle: above hp bars and texts

// Shows the screen over the running scene, even over a battle, and adds it to no group.
void UIManager_ShowLayerOnRunningScene(ScreenName name);

std::optional<std::string> UIManager_GetCurrentShowLayer(); // the topmost screen below the guide
LayerStack UIManager_GetCurLayerStack();
void UIManager_Clean(); // at logout: only the login screens stay

// Steps of UIManager_Show() and UIManager_Hide(): attach the layer and call its show function; add the screen
// to ShowManager; after a screen was hidden, refresh the one that was shown before it.
void UIManager_ShowCurrentLayer(ScreenName name, const NodePtr& layer, int level);
void UIManager_InsterLayer(ScreenName name);
void UIManager_RefreshLastLayer(ScreenName name);

// Adds a listener for touches that none of the layer's widgets took. If it is exclusive, the touches that it
// claims don't reach the layers below. If all functions are empty, adds nothing and returns null.
TouchListenerPtr regTouch(Node& layer, std::function<bool(const Touch&)> began,
                          std::function<void(const Touch&)> ended, std::function<void(const Touch&)> moved,
                          bool exclusive);
