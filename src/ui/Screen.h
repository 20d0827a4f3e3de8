// A screen is a module X with X_Load and, where it needs them, X_Show, X_Hide and X_UnLoad. Its state is an
// AccountState, which is reset when the player logs out, or a RunState, which isn't (AccountState.h). Its
// widgets are in a struct that is destroyed with the layer:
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
// Then add the screen to ScreenList.cpp and to the table cfg_interface. Functions that other modules call are
// declared in Bulletin.h. They may be called while the screen is not loaded, so they first update the state,
// and use the widgets only if the variable `layer` is true. A complete example is Session/UpdateBox.cpp.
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

// Finds the widget by its name. A tap on it plays the sound of a button and calls `act`.
WidgetPtr onClick(const NodePtr& where, std::string_view name, std::function<void()> act);
void onClick(const WidgetPtr& widget, std::function<void()> act); // for widgets without a name: list cells

// The functions of a screen, which the screen manager calls.
struct ScreenCode {
    NodePtr (*load)(); // builds the screen once; later calls return the same layer
    void (*show)() = nullptr;
    void (*hide)() = nullptr; // stops timers and animations; may be called for a hidden screen, too
    void (*unload)() = nullptr;
    // By default the screen takes every touch that none of its widgets took.
    bool (*touchBegan)(const Touch&) = [](const Touch&) { return true; };
    void (*touchMoved)(const Touch&) = nullptr;
    void (*touchEnded)(const Touch&) = nullptr;
    bool closesOnOutsideTap = false; // true: a tap beside the box or on its button_close hides it
    // Opens the screen when the player taps its button on the home screen or a shortcut to it
    // (Home/Places.h). For screens that need more than UIManager_Show(): prepares the screen and shows it, or
    // sends a request whose reply shows it.
    void (*enter)() = nullptr;
    // Tells whether the screen's button on the home screen gets a red dot: something on this screen waits for
    // the player. Reads only the player's data, because the screen may not be loaded. If it returns nothing,
    // the dot stays as it is.
    std::optional<bool> (*hasRedDot)() = nullptr;
};

// Finds a screen's code by the screen's name, or returns null. The client sets this function at startup, to
// one that searches its list of screens (client/ScreenList.h). Some tests set a function with their own list.
inline const ScreenCode* (*screenCode)(std::string_view name) = nullptr;

// The colours that cover the screens behind a new one.
constexpr Color NoBackdrop{0, 0, 0, 0};        // for full-screen pages, which hide other screens anyway
constexpr Color DimBackdrop{0, 0, 0, 125};     // behind message boxes, and boxes such as sign-in or chat
constexpr Color DuskBackdrop{13, 14, 34, 180}; // behind all other boxes
constexpr Color GiftBackdrop{18, 14, 48, 247}; // behind gifts: makes the screens behind unreadable

// The data of a loaded screen: its layout's animation, the widgets that the newcomer's guide can point at
// and, in ScreenLayer::Content, the screen's own widgets. The node `layer` owns this object, so both are
// destroyed together.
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
    const LayoutPlayerPtr& player() const { return content()->player; } // plays the layout's timeline
    // The widgets that the newcomer's guide can point at. The guide's steps name them by their number in this
    // list, from 1.
    std::vector<WidgetPtr>& tabControl() const { return content()->tabControl; }

  protected:
    std::shared_ptr<ScreenContent> content() const; // throws when the screen is not loaded
    NodePtr build(const Layout* layout, Color backdrop, std::shared_ptr<ScreenContent> made);

  private:
    std::weak_ptr<ScreenContent> loadedContent; // expires when the screen's layer is destroyed
};

template <class Widgets>
class ScreenLayer : public ScreenLayerBase {
  public:
    using Bind = std::function<void(Widgets& ui, const NodePtr& root)>;
    // Builds a layer as large as the screen and puts the layout into it; a layout whose root is not a layer
    // is shown as a box in the middle of the screen. As long as the layer lives, later calls return the same
    // one. Returns null if there is no such layout.
    NodePtr load(std::string_view layoutFile, const Bind& bind, Color backdrop = NoBackdrop) {
        if (auto living = root()) return living;
        const Layout layout = loadLayout(layoutFile);
        return layout ? make(&layout, bind, backdrop) : nullptr;
    }
    // Builds a layer without a layout file: `bind` fills it with widgets. As long as the layer lives, later
    // calls return the same one.
    NodePtr load(const Bind& bind, Color backdrop = NoBackdrop) {
        if (auto living = root()) return living;
        return make(nullptr, bind, backdrop);
    }
    Widgets& operator*() const { return static_cast<Content&>(*content()).widgets; }
    Widgets* operator->() const { return &**this; }

  private:
    struct Content : ScreenContent {
        Widgets widgets;
    };
    NodePtr make(const Layout* layout, const Bind& bind, Color backdrop) {
        auto made = std::make_shared<Content>();
        const NodePtr layer = build(layout, backdrop, made);
        bind(made->widgets, layer);
        return layer;
    }
};

// Scales the layer to the screen's proportions, width and height separately, so that the whole layout is
// visible. Node::squeeze lets single nodes keep their shape, even if they are added later.
void squeezeToScreen(Node& layer);
Size screenScale(); // the factors by which squeezeToScreen() scales width and height
// Calls `fit` now, and again each time the size of the window has changed. For layouts that need more than
// squeezeToScreen() to fit to the screen.
void fitToScreen(Node& layer, std::function<void()> fit);

// Plays the opening animation in a box's layout once. While the engine is paused, nothing moves: then shows
// the last frame of the animation.
void playOpening(LayoutPlayer& player, double speed = 1);

// Returns one of the widgets at which the newcomer's guide can point. `index` is its place in the screen's
// list of them, ScreenLayerBase::tabControl(), and counts from 1. Null if there is no such widget.
WidgetPtr screenControl(const NodePtr& layer, int index);

// Separates the layer from its screen, so that the next load builds a new one. The widgets live until the end
// of the frame, because this may be called from the callback of one of them.
void releaseScreenLayer(const NodePtr& layer);
