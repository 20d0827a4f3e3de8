// Owns every screen of the UI scene. A screen is built once, on its first use, by its code (Screen.h) and its
// row of cfg_interface. A full-screen one opens a stack group and hides the others; hiding it brings back the
// group below. All operations may be called from inside any callback of any screen, the one concerned
// included.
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
        bool shows = false; // shown, and not told to hide since
    };
    std::map<std::string, Screen> LayerManager; // loaded screens, attached or not
    struct Group {
        std::string UIName; // the full-screen screen that opened it
        std::shared_ptr<LayerStack> stack;
    };
    std::vector<Group> LayerGroupStack;        // bottom first
    std::shared_ptr<LayerStack> CurLayerStack; // takes what is shown next
    std::vector<std::string> ShowManager;      // recorded names, in show order
};
extern UIManagerState UIManager;

void UIManager_Init(const ScenePtr& scene, const NodePtr& baseLayer);
void UIManager_RunningScene(); // the UI scene runs from now on

// Builds the screen if needed, without showing it: its input is handed to it between load and show. Null when
// it has no row or no code yet.
NodePtr UIManager_LoadLayer(ScreenName name);
void UIManager_Show(ScreenName name);
void UIManager_Hide(ScreenName name); // however often it was shown
void UIManager_UnLoad(ScreenName name);
bool UIManager_IsLoaded(ScreenName name);
void UIManager_Refresh(ScreenName name); // what it shows has changed; nothing while it isn't on display
bool UIManager_IsOpen(ScreenName name);  // can be seen, or will be when what covers it has gone

constexpr int OverBattle = 100; // the global order of what lies over a battle: above hp bars and texts

// Over whatever scene runs, a battle included, and outside the stack.
void UIManager_ShowLayerOnRunningScene(ScreenName name);

std::optional<std::string> UIManager_GetCurrentShowLayer(); // the topmost screen below the guide
LayerStack UIManager_GetCurLayerStack();
void UIManager_Clean(); // at logout: only the login screens stay

// Steps of Show and Hide.
void UIManager_ShowCurrentLayer(ScreenName name, const NodePtr& layer, int level);
void UIManager_InsterLayer(ScreenName name);
void UIManager_RefreshLastLayer(ScreenName name);

// Touches that none of the layer's widgets took. An exclusive layer keeps what it claims from those beneath.
// Without any function nothing is added.
TouchListenerPtr regTouch(Node& layer, std::function<bool(const Touch&)> began,
                          std::function<void(const Touch&)> ended, std::function<void(const Touch&)> moved,
                          bool exclusive);
