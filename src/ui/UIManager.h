// The screen manager: loads, shows and hides all screens except the logo and the update at startup. A
// full-screen page and the boxes that are opened on top of it form a group. Showing another page hides this
// group, and hiding that page shows the group again. All functions may be called from the callbacks of any
// screen, even of the one that is being shown or hidden. How to write a screen: Screen.h.
#pragma once
#include "engine/Director.h"
#include "engine/Touch.h"
#include "ui/ScreenName.h"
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
    NodePtr BaseUILayer; // parent of all visible screens
    struct Screen {
        NodePtr layer;
        bool isShown = false; // show() was called, and hide() not yet
    };
    std::map<std::string, Screen> LayerManager; // all loaded screens by name, also those that are hidden
    struct Group {
        std::string UIName; // the full-screen page that opened the group
        std::shared_ptr<LayerStack> stack;
    };
    std::vector<Group> LayerGroupStack;        // groups of screens, the topmost at the end
    std::shared_ptr<LayerStack> CurLayerStack; // group to which the next shown screen is added
    std::vector<std::string> ShowManager;      // names of shown screens, the latest at the end
};
extern UIManagerState UIManager;

void UIManager_Init(const ScenePtr& scene, const NodePtr& baseLayer);
void UIManager_RunningScene(); // makes the UI scene the running one

// Builds the screen if needed, without showing it, so that the caller can set its data before
// UIManager_Show(). Returns null if the screen is missing in the table cfg_interface or in
// client/ScreenList.cpp.
NodePtr UIManager_LoadLayer(ScreenName name);
void UIManager_Show(ScreenName name);
void UIManager_Hide(ScreenName name); // one call is enough, even after several calls of UIManager_Show()
void UIManager_UnLoad(ScreenName name);
bool UIManager_IsLoaded(ScreenName name);
void UIManager_Refresh(ScreenName name); // calls its show function again, if the screen is visible
bool UIManager_IsOpen(ScreenName name);  // visible, or only covered by another page or a battle

constexpr int OverBattle = 100; // global z-order of screens that cover a battle: above hp bars and texts

// Shows the screen over the running scene, even over a battle. It stays visible when full-screen pages open
// or close, because it belongs to none of them.
void UIManager_ShowLayerOnRunningScene(ScreenName name);

// Returns the name of the topmost screen, without regard to the newcomer's guide and the exit box, which may
// lie above it.
std::optional<std::string> UIManager_GetCurrentShowLayer();
LayerStack UIManager_GetCurLayerStack();
void UIManager_Clean(); // call it at logout: unloads all screens except those of the login

// The next three functions are single steps of UIManager_Show() and UIManager_Hide().

// Makes a loaded screen visible and calls its show function. `level` is its z-order.
void UIManager_ShowCurrentLayer(ScreenName name, const NodePtr& layer, int level);
void UIManager_InsterLayer(ScreenName name); // adds the screen to the list of shown screens
// Call it after the screen `name` was hidden. Calls again the show function of the screen that was opened
// before `name`, if that earlier screen has a 1 in the column Refresh of cfg_interface.
void UIManager_RefreshLastLayer(ScreenName name);

// Adds a listener for touches that none of the layer's widgets took. `began` returns true to claim a touch;
// if `exclusive` is true, claimed touches don't reach the layers below. If all functions are empty, adds
// nothing and returns null.
TouchListenerPtr regTouch(Node& layer, std::function<bool(const Touch&)> began,
                          std::function<void(const Touch&)> ended, std::function<void(const Touch&)> moved,
                          bool exclusive);
