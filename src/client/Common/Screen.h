// A screen is a module X with X_Load, X_Show, X_Hide and X_UnLoad; the screen list (ScreenList.cpp) names it
// once. Its state stands in a record of its own; its widgets sit in one struct that dies with the layer:
//
//   namespace {
//   struct Widgets {
//       std::shared_ptr<Label> info;
//   };
//   ScreenLayer<Widgets> layer;
//   } // namespace
//
//   NodePtr Bulletin_Load() {
//       return layer.load("Bulletin/Bulletin", [](Widgets& ui, const NodePtr& root) {
//           ui.info = find<Label>(root, "text_info");
//           find<Button>(root, "button_close")->onTap([] { UIManager_Hide("Bulletin"); });
//       });
//   }
//   void Bulletin_Show() {
//       if (layer) layer->info->setText(text);
//   }
#pragma once
#include "engine/Layout.h"
#include "engine/LayoutPlayer.h"
#include "engine/Touch.h"
#include "engine/Views.h"
#include "engine/Widgets.h"
#include <functional>
#include <memory>
#include <string_view>

template <class T = Node>
std::shared_ptr<T> find(const NodePtr& where, std::string_view name) {
    return ui<T>(where, name);
}

template <class Widgets>
class ScreenLayer {
  public:
    // Builds the layer once; while it lives, later calls answer the same one. Null when the layout is
    // missing.
    NodePtr load(std::string_view layoutFile,
                 const std::function<void(Widgets&, const NodePtr& root)>& bind) {
        if (auto living = root()) return living;
        const Layout layout = loadLayout(layoutFile);
        if (!layout) return nullptr;
        auto made = std::make_shared<Held>();
        made->player = layout.player;
        layout.root->values[holder] = Value(made);
        held = made;
        layer = layout.root;
        bind(made->widgets, layout.root);
        return layout.root;
    }
    NodePtr root() const { return layer.lock(); }
    explicit operator bool() const { return !held.expired(); }
    // Only after the test above: a refresh that finds no layer updates the state and returns.
    Widgets* operator->() const { return &held.lock()->widgets; }
    LayoutPlayerPtr player() const { // of the layout's own keyed frames
        const auto living = held.lock();
        return living ? living->player : nullptr;
    }

  private:
    static constexpr const char* holder = "screen widgets";
    struct Held {
        Widgets widgets;
        LayoutPlayerPtr player;
    };
    std::weak_ptr<Held> held; // owned by the layer
    std::weak_ptr<Node> layer;
};

// What the screen manager calls, by the screen's name. Any function but load may be missing.
struct ScreenCode {
    const char* name;
    NodePtr (*load)();
    void (*show)() = nullptr;
    void (*hide)() = nullptr;
    void (*unload)() = nullptr;
    bool (*touchBegan)(const Touch&) = nullptr;
    void (*touchMoved)(const Touch&) = nullptr;
    void (*touchEnded)(const Touch&) = nullptr;
};
const ScreenCode* findScreen(std::string_view name); // null: no such screen has been built yet
