#include "ui/UIManager.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "engine/Picture.h"
#include "game/Scp/Scp.h"
#include "ui/AudioManager.h"
#include "ui/Screen.h"
#include "ui/ScreenMoment.h"
#include <algorithm>
#include <set>
#include <utility>

UIManagerState UIManager;

namespace {
// The name of a screen. A function that runs callbacks first copies the name that it was given, and uses only
// the copy, because a callback may destroy the original.
using Name = const std::string&;

const CfgRow* rowOf(Name name) { return GetEntry(cfg_interface, name); }

NodePtr loadedLayer(Name name) {
    const auto found = UIManager.LayerManager.find(name);
    return found == UIManager.LayerManager.end() ? nullptr : found->second.layer;
}

const ScreenCode& codeOf(Name name) {
    static constexpr ScreenCode none{nullptr};
    const ScreenCode* code = screenCode(name);
    return code ? *code : none;
}

void callShow(Name name) {
    if (const auto it = UIManager.LayerManager.find(name); it != UIManager.LayerManager.end())
        it->second.isShown = true;
    guarded(codeOf(name).show);
}

void callHide(Name name) {
    if (const auto it = UIManager.LayerManager.find(name); it != UIManager.LayerManager.end())
        it->second.isShown = false;
    guarded(codeOf(name).hide);
}

// Returns true if the layer has a parent, unless it is in a scene that has ended. A scene that is only
// covered, for example by a battle, has not ended.
bool attached(const Node& layer) {
    const Node* top = &layer;
    while (top->parent()) top = top->parent();
    return layer.parent() && (!dynamic_cast<const Scene*>(top) || Director::get().isInScene(layer));
}

// Tells the touch dispatcher that another screen is visible now, so that it ignores taps that were meant for
// the previous one. Does nothing for the overlays that only block touches until a reply comes.
void ignoreOldTaps(Name name) {
    if (name == "Loading" || name == "Wait") return;
    TouchDispatcher& touches = Director::get().touches();
    rowOf(name)->getInt("FullScreen") == 1 ? touches.ignoreQuickTapsOnPage() : touches.ignoreQuickTaps();
}

// Returns true for the newcomer's guide and the exit box. They lie above the player's current screen, which must
// look and sound the same after they close, and still gets all replies from the server.
bool isOnlyAbove(Name name) { return name == "NewbieGuide" || name == "ExitBox"; }

// Removes the screen from all groups of screens (UIManager.h), so that it doesn't appear again with its
// group.
void forgetEntries(Name name) {
    const auto forgetIn = [&](LayerStack& stack) {
        std::erase_if(stack, [&](const ShownLayer& entry) { return entry.UIName == name; });
    };
    for (const auto& group : UIManager.LayerGroupStack) forgetIn(*group.stack);
    if (UIManager.CurLayerStack) forgetIn(*UIManager.CurLayerStack);
}

// Destroys a screen and removes it from all groups of screens. If it is a full-screen page, also removes the
// group that this page has opened.
void release(Name name) {
    const auto it = UIManager.LayerManager.find(name);
    if (it == UIManager.LayerManager.end()) return;
    const auto [layer, isShown] = it->second;
    // If the screen disappeared because its page was closed or a battle's scene ended, its hide function was
    // not called yet.
    if (isShown) callHide(name);
    UIManager.LayerManager.erase(name);
    std::erase_if(UIManager.LayerGroupStack, [&](const auto& group) { return group.UIName == name; });
    forgetEntries(name);
    layer->remove();
    releaseScreenLayer(layer);
}

void hideAllGroups() {
    LayerStack shown;
    for (const auto& group : UIManager.LayerGroupStack)
        shown.insert(shown.end(), group.stack->begin(), group.stack->end());
    for (const ShownLayer& entry : shown) {
        // The hide function of an earlier screen may have destroyed this one.
        if (loadedLayer(entry.UIName) != entry.UILayer) continue;
        entry.UILayer->remove();
        callHide(entry.UIName);
    }
}

// Returns the empty group of screens for the full-screen page `name`: a new group on top of the stack or, if
// the page is open already, its old group, which is emptied and keeps its place in the stack.
std::shared_ptr<LayerStack> openGroup(Name name) {
    auto& groups = UIManager.LayerGroupStack;
    const auto existing =
        std::find_if(groups.rbegin(), groups.rend(), [&](const auto& group) { return group.UIName == name; });
    if (existing != groups.rend()) return existing->stack = std::make_shared<LayerStack>();
    groups.push_back({name, std::make_shared<LayerStack>()});
    return groups.back().stack;
}

bool contains(const LayerStack& stack, Name name) {
    return std::any_of(stack.begin(), stack.end(),
                       [&](const ShownLayer& entry) { return entry.UIName == name; });
}

// Shows all screens of a group again, after the page that covered them has closed. If the show function of a
// screen opens another page, the rest stays hidden; screens that it hides are skipped.
void showGroupAgain(const std::shared_ptr<LayerStack>& stack) {
    UIManager.CurLayerStack = stack;
    for (const ShownLayer& entry : LayerStack(*stack)) {
        if (UIManager.CurLayerStack != stack) return;
        if (!contains(*stack, entry.UIName)) continue;
        const NodePtr layer = UIManager_LoadLayer(entry.UIName);
        if (layer) UIManager_ShowCurrentLayer(entry.UIName, layer, entry.LayerLevel);
    }
}

// Removes a full-screen page and all boxes on top of it, then shows the previous page with its boxes again.
void closeGroup(Name name) {
    auto& groups = UIManager.LayerGroupStack;
    const auto closed =
        std::find_if(groups.begin(), groups.end(), [&](const auto& group) { return group.UIName == name; });
    if (closed == groups.end()) return;
    const auto stack = closed->stack;
    groups.erase(closed);
    for (const ShownLayer& entry : LayerStack(*stack)) entry.UILayer->remove();
    if (!groups.empty()) showGroupAgain(groups.back().stack);
}
} // namespace

void UIManager_Init(const ScenePtr& scene, const NodePtr& baseLayer) {
    if (!scene) return Log_PrintError("scene = ", Value());
    if (scene == UIManager.MainScene) return;
    UIManager.MainScene = scene;
    if (!UIManager.BaseUILayer) UIManager.BaseUILayer = baseLayer;
    scene->add(UIManager.BaseUILayer);
    fitToScreen(*scene, [] {
        for (const auto& loaded : UIManager.LayerManager) squeezeToScreen(*loaded.second.layer);
    });
}

void UIManager_RunningScene() {
    if (!UIManager.MainScene) return Log_PrintError("Error UIManager.MainScene == nil");
    Director::get().runScene(UIManager.MainScene);
}

std::vector<std::string> UINames() {
    std::vector<std::string> names;
    for (const CfgRow& row : GetCfg(cfg_interface)->rows())
        if (row.getInt("LazyLoad") == 1)
            names.push_back(row.getText("Name")); // all other rows belong to the start scene
    return names;
}

NodePtr UIManager_LoadLayer(ScreenName screen) {
    const std::string name(screen.text);
    const CfgRow* row = rowOf(name);
    if (!row) {
        Log_PrintEmphasis("错误cfg_interface.csv表格没有配置:", name);
        return nullptr;
    }
    if (NodePtr loaded = loadedLayer(name)) return loaded;
    const ScreenCode& code = codeOf(name);
    if (!code.load) {
        Log_Once(LogLevel_Error, "The screen " + name + " has no code: ScreenList.cpp does not name it.");
        return nullptr;
    }
    NodePtr layer;
    guarded([&] { layer = code.load(); });
    // If the screen's load() has called this function itself, the layer is stored already.
    if (NodePtr loaded = loadedLayer(name)) return loaded;
    if (!layer) {
        Log_PrintError("The screen could not be loaded:", name);
        return nullptr;
    }
    std::function<void(const Touch&)> ended = code.touchEnded;
    if (code.closesOnOutsideTap) {
        const auto hide = [name] { UIManager_Hide(name); };
        ended = [hide](const Touch&) { hide(); };
        if (const NodePtr closeButton = layer->find("button_close")) onClick(layer, "button_close", hide);
    }
    regTouch(*layer, code.touchBegan, ended, code.touchMoved, row->getInt("Exclusive") == 1);
    squeezeToScreen(*layer);
    UIManager.LayerManager[name] = {layer};
    return layer;
}

void UIManager_Show(ScreenName screen) {
    const std::string name(screen.text);
    if (!UIManager_LoadLayer(name)) return;
    const CfgRow* row = rowOf(name);
    if (row->getInt("FullScreen") == 1) {
        hideAllGroups();
        UIManager.CurLayerStack = openGroup(name);
    }
    // Loads the screen again, because the hide function of another screen may have destroyed it.
    const NodePtr layer = UIManager_LoadLayer(name);
    if (!layer) return;
    const int level = row->getInt("Level");
    if (UIManager.CurLayerStack) UIManager.CurLayerStack->push_back({name, layer, level});
    UIManager_InsterLayer(name);
    UIManager_ShowCurrentLayer(name, layer, level);
}

void UIManager_ShowCurrentLayer(ScreenName screen, const NodePtr& given, int level) {
    const std::string name(screen.text);
    const NodePtr layer = given;
    if (UIManager.BaseUILayer && !attached(*layer)) {
        UIManager.BaseUILayer->add(layer, level);
        ignoreOldTaps(name);
    }
    callShow(name);
    if (!attached(*layer)) return; // the screen's show function hid it or opened another page
    if (rowOf(name)->getInt("FreeUnusedResWhenShow") == 1) Pictures_DropUnused();
    const std::string& music = rowOf(name)->getText("Music");
    Log_PrintInfo("music = ", music);
    if (!isOnlyAbove(name)) AudioManager.playBgMusic(music);
    Log_PrintInfo("UIManager_ShowCurrentLayer UIName = ", name);
    ScreenMoment_Report(ScreenMoment::Shown, name);
}

void UIManager_Hide(ScreenName screen) {
    // The screens whose hide functions are running. If such a function hides its own screen, nothing happens.
    static std::set<std::string> screensBeingHidden;
    const std::string name(screen.text);
    Log_PrintInfo("UIManager_Hide UIName = ", name);
    const CfgRow* row = rowOf(name);
    const NodePtr layer = loadedLayer(name);
    if (!row || !layer) return;
    const bool opensGroup = row->getInt("FullScreen") == 1;
    // If the screen is a box that a full-screen page covers, it must not appear again when the page closes.
    if (!attached(*layer) && !opensGroup) forgetEntries(name);
    if (!attached(*layer) || !screensBeingHidden.insert(name).second) return;
    ScreenMoment_Report(ScreenMoment::Hides, name);
    callHide(name);
    screensBeingHidden.erase(name);
    layer->remove();
    ignoreOldTaps(name);
    forgetEntries(name);
    if (opensGroup) closeGroup(name);
    UIManager_RefreshLastLayer(name);
    const bool shownAgain = attached(*layer), stillHeld = loadedLayer(name) == layer;
    if (row->getInt("ReleaseWhenClose") == 0 || shownAgain || !stillHeld) return;
    guarded(codeOf(name).unload);
    release(name);
}

void UIManager_UnLoad(ScreenName screen) {
    const std::string name(screen.text);
    if (!loadedLayer(name) || !rowOf(name)) return;
    UIManager_Hide(name);
    ScreenMoment_Report(ScreenMoment::Unloaded, name);
    release(name);
}

bool UIManager_IsLoaded(ScreenName screen) { return loadedLayer(std::string(screen.text)) != nullptr; }

void UIManager_Refresh(ScreenName screen) {
    const std::string name(screen.text);
    if (const NodePtr layer = loadedLayer(name); layer && attached(*layer)) callShow(name);
}

bool UIManager_IsOpen(ScreenName screen) {
    const std::string name(screen.text);
    const NodePtr layer = loadedLayer(name);
    const auto& groups = UIManager.LayerGroupStack;
    return layer &&
           (attached(*layer) || (UIManager.CurLayerStack && contains(*UIManager.CurLayerStack, name)) ||
            std::any_of(groups.begin(), groups.end(),
                        [&](const auto& group) { return contains(*group.stack, name); }));
}

void UIManager_InsterLayer(ScreenName screen) {
    const std::string name(screen.text);
    const CfgRow* row = rowOf(name);
    if (row && row->getInt("Refresh") != -1) UIManager.ShowManager.push_back(name);
}

void UIManager_RefreshLastLayer(ScreenName screen) {
    if (isOnlyAbove(std::string(screen.text))) return;
    auto& shownScreens = UIManager.ShowManager;
    if (!shownScreens.empty() && shownScreens.back() == screen.text) shownScreens.pop_back();
    while (!shownScreens.empty() && !UIManager_IsOpen(shownScreens.back()))
        shownScreens.pop_back(); // this screen was hidden earlier
    if (shownScreens.empty()) return;
    const std::string last = shownScreens.back();
    const NodePtr layer = loadedLayer(last);
    const CfgRow* row = rowOf(last);
    if (layer && row && attached(*layer) && row->getInt("Refresh") == 1) callShow(last);
}

void UIManager_ShowLayerOnRunningScene(ScreenName screen) {
    const std::string name(screen.text);
    const NodePtr layer = UIManager_LoadLayer(name);
    const ScenePtr running = Director::get().runningScene();
    if (!layer || !running) return;
    const NodePtr parent = running == UIManager.MainScene ? UIManager.BaseUILayer : running;
    if (layer->parent() != parent.get()) {
        parent->add(layer, rowOf(name)->getInt("Level"));
        // Quick taps are ignored for a moment after a new screen has appeared. The newcomer's guide is an
        // exception, because the player may already be tapping the button that the guide points at.
        if (name != "NewbieGuide") ignoreOldTaps(name);
    }
    squeezeToScreen(*layer); // the layer may have missed a change of the window's size
    layer->setGlobalZ(parent == running ? OverBattle : 0); // or hp bars would be drawn over it
    callShow(name);
}

std::optional<std::string> UIManager_GetCurrentShowLayer() {
    const LayerStack stack = UIManager_GetCurLayerStack();
    if (stack.empty()) return std::nullopt;
    for (auto entry = stack.rbegin(); entry != stack.rend(); ++entry)
        if (!isOnlyAbove(entry->UIName)) return entry->UIName;
    return stack.back().UIName;
}

LayerStack UIManager_GetCurLayerStack() {
    return UIManager.CurLayerStack ? *UIManager.CurLayerStack : LayerStack{};
}

// Unloads all screens except those of the login. Clears the lists of shown screens first, so that unloading
// one screen doesn't show another one again.
void UIManager_Clean() {
    static const std::set<std::string, std::less<>> loginScreens = {"Login", "ServerList", "AccountManage",
                                                                    "Loading", "NetException"};
    UIManager.CurLayerStack = nullptr;
    UIManager.LayerGroupStack.clear();
    UIManager.ShowManager.clear();
    for (const auto& loaded : std::map(UIManager.LayerManager))
        if (!loginScreens.contains(loaded.first)) UIManager_UnLoad(loaded.first);
    ScreenMoment_Report(ScreenMoment::Cleaned);
}

TouchListenerPtr regTouch(Node& layer, std::function<bool(const Touch&)> began,
                          std::function<void(const Touch&)> ended, std::function<void(const Touch&)> moved,
                          bool exclusive) {
    if (!began && !ended && !moved) return nullptr;
    TouchListener listener;
    listener.began = std::move(began);
    listener.ended = std::move(ended);
    listener.moved = std::move(moved);
    listener.swallow = exclusive;
    return addTouchListener(layer, std::move(listener));
}
