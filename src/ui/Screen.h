// A screen is a module X with X_Load and, where it needs them, X_Show, X_Hide and X_UnLoad. Its state stands
// in a record of its own (AccountState.h); its widgets sit in one struct that dies with the layer:
//
//   namespace {
//   struct Widgets {
//       std::shared_ptr<Label> info;
//   };
//   ScreenLayer<Widgets> layer;
//
//   NodePtr Bulletin_Load() {
//       return layer.load("Login/Bulletin", [](Widgets& ui, const NodePtr& root) {
//           ui.info = find<Label>(root, "text_info");
//           onClick(root, "button_close", [] { UIManager_Hide("Bulletin"); });
//       });
//   }
//   void Bulletin_Show() { layer->info->setText("..."); }
//   } // namespace
//   extern const ScreenCode Screen_Bulletin{.load = Bulletin_Load, .show = Bulletin_Show};
//
// Then name it in ScreenList.cpp and give it a row in cfg_interface. What other modules call is
// declared in Bulletin.h instead, and a refresh from outside begins with `if (!layer) return;`, after it has
// updated the state. A small whole one is Login/UpdateBox.cpp.
#pragma once
#include "engine/Layout.h"
#include "engine/LayoutPlayer.h"
#include "engine/Touch.h"
#include "engine/Views.h"
#include "engine/Widgets.h"
#include "ui/AccountState.h"
#include "ui/UIManager.h"
#include <functional>
#include <memory>
#include <optional>
#include <string_view>

template <class T = Node>
std::shared_ptr<T> find(const NodePtr& where, std::string_view name) {
    return ui<T>(where, name);
}

// The widget of that name clicks when it is tapped, and then acts.
WidgetPtr onClick(const NodePtr& where, std::string_view name, std::function<void()> act);
void onClick(const WidgetPtr& widget, std::function<void()> act); // a cell of a list

// What the screen manager calls, by the screen's name.
struct ScreenCode {
    NodePtr (*load)(); // builds the screen once; later calls answer the same layer
    void (*show)() = nullptr;
    void (*hide)() = nullptr; // stops what runs; may be called again when it is hidden already
    void (*unload)() = nullptr;
    // The screen takes every touch that none of its widgets took, unless it says otherwise here.
    bool (*touchBegan)(const Touch&) = [](const Touch&) { return true; };
    void (*touchMoved)(const Touch&) = nullptr;
    void (*touchEnded)(const Touch&) = nullptr;
    bool closesBeside = false; // a tap on the ground beside the box hides it, and so does its button_close
    // For a screen that is a place (Home/Places.h) and needs more than to be shown: prepares it and shows it, or asks
    // the server, whose answer does.
    void (*enter)() = nullptr;
    // The red dot on its button in the hub: does something wait here for the player? Answered from the player's data
    // alone, for the screen need not be loaded; without an answer the dot stays as it is.
    std::optional<bool> (*reminds)() = nullptr;
};

// By name, null where there is none. The start hands the client's list in (client/ScreenList.h), tests their own.
inline const ScreenCode* (*screenCode)(std::string_view name) = nullptr;

constexpr Color NoBackdrop{0, 0, 0, 0};        // behind a page
constexpr Color DimBackdrop{0, 0, 0, 125};     // behind a message and what tells of the player
constexpr Color DuskBackdrop{13, 14, 34, 180}; // behind all other boxes
constexpr Color GiftBackdrop{18, 14, 48, 247}; // behind what is given: nothing beside it is to be read

// What a layer owns of its screen.
struct ScreenContent {
    virtual ~ScreenContent() = default;
    LayoutPlayerPtr player;
    std::vector<WidgetPtr> tabControl;
    std::weak_ptr<Node> layer;
};

class ScreenLayerBase {
  public:
    NodePtr root() const; // null while the screen is not loaded
    explicit operator bool() const { return root() != nullptr; }
    const LayoutPlayerPtr& player() const { return content()->player; } // of the layout's own keyed frames
    // What the guide can point at, in the order in which its steps count it.
    std::vector<WidgetPtr>& tabControl() const { return content()->tabControl; }

  protected:
    std::shared_ptr<ScreenContent> content() const; // throws when the screen is not loaded
    NodePtr build(const Layout* layout, Color backdrop, std::shared_ptr<ScreenContent> made);

  private:
    std::weak_ptr<ScreenContent> held; // the layer owns it
};

template <class Widgets>
class ScreenLayer : public ScreenLayerBase {
  public:
    using Bind = std::function<void(Widgets& ui, const NodePtr& root)>;
    // A layer as large as the screen with the layout in it: one that is not a layer itself is a box in its
    // middle. Builds it once; while it lives, later calls answer the same one. Null without such a layout.
    NodePtr load(std::string_view layoutFile, const Bind& bind, Color backdrop = NoBackdrop) {
        if (auto living = root()) return living;
        const Layout layout = loadLayout(layoutFile);
        return layout ? make(&layout, bind, backdrop) : nullptr;
    }
    // The same without a file: `bind` fills an empty layer.
    NodePtr load(const Bind& bind, Color backdrop = NoBackdrop) {
        if (auto living = root()) return living;
        return make(nullptr, bind, backdrop);
    }
    Widgets& operator*() const { return static_cast<Held&>(*content()).widgets; }
    Widgets* operator->() const { return &**this; }

  private:
    struct Held : ScreenContent {
        Widgets widgets;
    };
    NodePtr make(const Layout* layout, const Bind& bind, Color backdrop) {
        auto made = std::make_shared<Held>();
        const NodePtr layer = build(layout, backdrop, made);
        bind(made->widgets, layer);
        return layer;
    }
};

// The whole layout fits into what the screen shows of the design area: each axis is squeezed by itself. Nodes that
// say so keep their shape (Node::squeeze), also those that are added later.
void squeezeToScreen(Node& layer);
Size screenShares(); // by which it is: of the design's width and height
// For what needs more than that: called at once, and when the window has another size.
void fitToScreen(Node& layer, std::function<void()> fit);

// Plays a box's own opening once. In an engine pause, where nothing moves, it stands open at once.
void playOpening(LayoutPlayer& player, double speed = 1);

WidgetPtr screenControl(const NodePtr& layer,
                        int index); // of its tabControl, from 1; null when there is none

// The screen forgets the layer, so that the next load builds a new one. Its widgets live to the end of the
// frame: it may have been one of them that asked for it.
void releaseScreenLayer(const NodePtr& layer);
