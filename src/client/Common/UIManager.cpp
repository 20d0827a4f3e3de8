#include "client/Common/UIManager.h"
#include "client/Common/Screen.h"
#include "client/Home/MoneyShare.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <set>
#include <utility>

UIManagerState UIManager;

namespace {
using Name = const std::string&; // a copy of the caller's: his may go while screens are called

const CfgRow* rowOf(Name name) { return GetEntry(cfg_interface, name); }

NodePtr loadedLayer(Name name) {
    const auto found = UIManager.LayerManager.find(name);
    return found == UIManager.LayerManager.end() ? nullptr : found->second;
}

const ScreenCode& codeOf(Name name) {
    static constexpr ScreenCode none{nullptr};
    const ScreenCode* code = UIManager.codeOf(name);
    return code ? *code : none;
}

// Hangs in a scene that can still be seen, now or when what covers it has gone.
bool attached(const Node& layer) {
    const Node* top = &layer;
    while (top->parent()) top = top->parent();
    const auto& scenes = Director::get().scenes();
    return layer.parent() && (!dynamic_cast<const Scene*>(top) ||
                              std::any_of(scenes.begin(), scenes.end(),
                                          [&](const ScenePtr& scene) { return scene.get() == top; }));
}

// The whole layout fits into what the screen shows of the design area.
void fitToScreen(Node& layer) {
    const Rect visible = Director::get().visibleArea();
    layer.setScale(visible.width / DesignWidth, visible.height / DesignHeight);
}

void forgetEntries(LayerStack& stack, Name name) {
    std::erase_if(stack, [&](const ShownLayer& entry) { return entry.UIName == name; });
}

// A released screen has no place in the stack. Only the one that opened a group comes back with it, built
// anew.
void release(Name name) {
    const NodePtr layer = loadedLayer(name);
    if (!layer) return;
    UIManager.LayerManager.erase(name);
    layer->remove();
    for (const auto& group : UIManager.LayerGroupStack)
        if (group.UIName != name) forgetEntries(*group.stack, name);
    if (UIManager.CurLayerStack) {
        const auto& groups = UIManager.LayerGroupStack;
        if (std::none_of(groups.begin(), groups.end(),
                         [&](const auto& group) { return group.stack == UIManager.CurLayerStack; }))
            forgetEntries(*UIManager.CurLayerStack, name);
    }
    releaseScreenLayer(layer);
}

void hideAllGroups() {
    LayerStack shown;
    for (const auto& group : UIManager.LayerGroupStack)
        shown.insert(shown.end(), group.stack->begin(), group.stack->end());
    for (const ShownLayer& entry : shown) {
        if (loadedLayer(entry.UIName) != entry.UILayer) continue; // an earlier one let it go
        entry.UILayer->remove();
        guarded(codeOf(entry.UIName).hide);
    }
}

std::shared_ptr<LayerStack> openGroup(Name name) {
    auto& groups = UIManager.LayerGroupStack;
    const auto same =
        std::find_if(groups.rbegin(), groups.rend(), [&](const auto& group) { return group.UIName == name; });
    if (same != groups.rend()) return same->stack;
    groups.push_back({name, std::make_shared<LayerStack>()});
    return groups.back().stack;
}

bool holds(const LayerStack& stack, Name name) {
    return std::any_of(stack.begin(), stack.end(),
                       [&](const ShownLayer& entry) { return entry.UIName == name; });
}

// Its screens may show others or hide themselves: then the rest is no longer asked for.
void showGroupAgain(const std::shared_ptr<LayerStack>& stack) {
    UIManager.CurLayerStack = stack;
    for (const ShownLayer& entry : LayerStack(*stack)) {
        if (UIManager.CurLayerStack != stack) return;
        if (!holds(*stack, entry.UIName)) continue;
        const NodePtr layer = UIManager_LoadLayer(entry.UIName);
        if (layer) UIManager_ShowCurrentLayer(entry.UIName, layer, entry.LayerLevel);
    }
}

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
    if (UIManager.MainScene) UIManager.MainScene->onFrame({});
    UIManager.MainScene = scene;
    if (!UIManager.BaseUILayer) UIManager.BaseUILayer = baseLayer;
    scene->add(UIManager.BaseUILayer);
    scene->onFrame([fitted = Director::get().visibleArea()](double) mutable { // a window may change its size
        if (fitted == Director::get().visibleArea()) return;
        fitted = Director::get().visibleArea();
        for (const auto& loaded : UIManager.LayerManager) fitToScreen(*loaded.second);
    });
}

void UIManager_RunningScene(SceneNames) {
    if (!UIManager.MainScene) return Log_PrintError("Error UIManager.MainScene == nil");
    Director::get().runScene(UIManager.MainScene);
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
        Log_Once(LogLevel_Error, "The screen " + name + " has not been built yet.");
        return nullptr;
    }
    NodePtr layer;
    guarded([&] { layer = code.load(); });
    if (NodePtr loaded = loadedLayer(name)) return loaded; // it asked for itself meanwhile
    if (!layer) {
        Log_PrintError("The screen could not be loaded:", name);
        return nullptr;
    }
    regTouch(*layer, code.touchBegan, code.touchEnded, code.touchMoved, row->getInt("Exclusive") == 1);
    fitToScreen(*layer);
    UIManager.LayerManager[name] = layer;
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
    const NodePtr layer = UIManager_LoadLayer(name); // hiding the others may have let it go
    if (!layer) return;
    const int level = row->getInt("Level");
    if (UIManager.CurLayerStack) UIManager.CurLayerStack->push_back({name, layer, level});
    UIManager_InsterLayer(name);
    UIManager_ShowCurrentLayer(name, layer, level);
}

void UIManager_ShowCurrentLayer(ScreenName screen, const NodePtr& given, int level) {
    const std::string name(screen.text);
    const NodePtr layer = given;
    if (UIManager.BaseUILayer && !attached(*layer)) UIManager.BaseUILayer->add(layer, level);
    guarded(codeOf(name).show);
    if (!attached(*layer)) return; // it hid itself, or showed something else in its place
    Log_PrintInfo("UIManager_ShowCurrentLayer UIName = ", name);
}

void UIManager_Hide(ScreenName screen) {
    static std::set<std::string> hiding; // a screen may hide itself once more while it is told
    const std::string name(screen.text);
    Log_PrintInfo("UIManager_Hide UIName = ", name);
    const CfgRow* row = rowOf(name);
    const NodePtr layer = loadedLayer(name);
    if (!row || !layer || !attached(*layer) || !hiding.insert(name).second) return;
    MoneyShare_StopAnimations(name);
    guarded(codeOf(name).hide);
    hiding.erase(name);
    layer->remove();
    if (row->getInt("FullScreen") == 1) closeGroup(name);
    if (UIManager.CurLayerStack) {
        LayerStack& stack = *UIManager.CurLayerStack;
        const auto entry = std::find_if(stack.begin(), stack.end(),
                                        [&](const ShownLayer& shown) { return shown.UIName == name; });
        if (entry != stack.end()) stack.erase(entry);
    }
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
    MoneyShare_Remove(name);
    release(name);
}

bool UIManager_IsLoaded(ScreenName screen) { return loadedLayer(std::string(screen.text)) != nullptr; }

void UIManager_InsterLayer(ScreenName screen) {
    const std::string name(screen.text);
    const CfgRow* row = rowOf(name);
    if (row && row->getInt("Refresh") != -1) UIManager.ShowManager.push_back(name);
}

void UIManager_RefreshLastLayer(ScreenName screen) {
    if (screen.text == "NewbieGuide") return;
    auto& recorded = UIManager.ShowManager;
    if (!recorded.empty() && recorded.back() == screen.text) recorded.pop_back();
    if (recorded.empty()) return;
    const std::string last = recorded.back();
    const NodePtr layer = loadedLayer(last);
    const CfgRow* row = rowOf(last);
    if (layer && row && attached(*layer) && row->getInt("Refresh") == 1) guarded(codeOf(last).show);
}

void UIManager_ShowLayerOnRunningScene(ScreenName screen) {
    const std::string name(screen.text);
    const NodePtr layer = UIManager_LoadLayer(name);
    const ScenePtr running = Director::get().runningScene();
    if (!layer || !running) return;
    const NodePtr parent = running == UIManager.MainScene ? UIManager.BaseUILayer : running;
    if (layer->parent() != parent.get()) parent->add(layer, rowOf(name)->getInt("Level"));
    guarded(codeOf(name).show);
}

std::optional<std::string> UIManager_GetCurrentShowLayer() {
    const LayerStack stack = UIManager_GetCurLayerStack();
    if (stack.empty()) return std::nullopt;
    for (auto entry = stack.rbegin(); entry != stack.rend(); ++entry)
        if (entry->UIName != "NewbieGuide") return entry->UIName;
    return "NewbieGuide";
}

LayerStack UIManager_GetCurLayerStack() {
    return UIManager.CurLayerStack ? *UIManager.CurLayerStack : LayerStack{};
}

// Without the stack and the record no screen is shown again while the others go.
void UIManager_Clean() {
    static const std::set<std::string, std::less<>> kept = {"Login", "ServerList", "AccountManage", "Loading",
                                                            "NetException"};
    UIManager.CurLayerStack = nullptr;
    UIManager.LayerGroupStack.clear();
    UIManager.ShowManager.clear();
    for (const auto& loaded : std::map(UIManager.LayerManager))
        if (!kept.contains(loaded.first)) UIManager_UnLoad(loaded.first);
    MoneyShare_ClearAll();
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
