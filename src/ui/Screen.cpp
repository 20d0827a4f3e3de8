#include "ui/Screen.h"
#include "core/Callback.h"
#include "engine/Director.h"
#include "engine/Sprite.h"
#include "engine/Touch.h"
#include "ui/AudioManager.h"
#include <stdexcept>
#include <utility>

static constexpr const char* contentKey = "screen";

WidgetPtr onClick(const NodePtr& where, std::string_view name, std::function<void()> act) {
    auto widget = ui<Widget>(where, name);
    onClick(widget, std::move(act));
    return widget;
}

void onClick(const WidgetPtr& widget, std::function<void()> act) {
    if (!widget) return; // null if an included layout file is broken
    if (!widget->hasPressZoomNode()) widget->setPressZoomNode(widget);
    widget->onTap([act = std::move(act)] {
        AudioManager.playButtonEffect();
        act();
    });
}

NodePtr ScreenLayerBase::root() const {
    const auto living = loadedContent.lock();
    return living ? living->layer.lock() : nullptr;
}

std::shared_ptr<ScreenContent> ScreenLayerBase::content() const {
    auto living = loadedContent.lock();
    if (!living) throw std::logic_error("the widgets of a screen were used while it was not loaded");
    return living;
}

// Puts a dialog box into the middle of the screen. All boxes are scaled by one factor, the same for width and
// height, so that they keep their shapes on every screen.
static NodePtr centreBox(const NodePtr& box) {
    NodePtr holder = std::make_shared<Node>();
    holder->squeeze = Node::Squeeze::Evenly;
    holder->setPosition(DesignWidth / 2, DesignHeight / 2);
    holder->add(box);
    return holder;
}

NodePtr ScreenLayerBase::build(const Layout* layout, Color backdrop, std::shared_ptr<ScreenContent> made) {
    NodePtr layer = backdrop == NoBackdrop ? std::make_shared<Layer>() : ColorLayer::create(backdrop);
    if (layout) {
        layer->add(dynamic_cast<Layer*>(layout->root.get()) ? layout->root : centreBox(layout->root));
        layer->values = layout->root->values; // the layout's name, for log messages about missing widgets
        made->player = layout->player;
    }
    made->layer = layer;
    layer->values[contentKey] = Value(made);
    loadedContent = made;
    return layer;
}

Size screenScale() {
    const Rect visible = Director::get().visibleArea();
    return {visible.width / DesignWidth, visible.height / DesignHeight};
}

void squeezeToScreen(Node& layer) {
    const auto [across, down] = screenScale();
    layer.squeezeTo({across, down});
}

void fitToScreen(Node& layer, std::function<void()> fit) {
    struct Fit : Animated {
        std::function<void()> function;
        Rect fittedArea = Director::get().visibleArea();
        bool advance(Node&, double) override {
            const Rect area = Director::get().visibleArea();
            if (std::exchange(fittedArea, area) != area) guarded(function);
            return true;
        }
    };
    fit(); // now, so that the layer already fits when it is first drawn
    const auto animation = std::make_shared<Fit>();
    animation->function = std::move(fit);
    // In this phase, because the window's size may also change while a battle is paused.
    layer.animate(AnimationPhase::RealTime, animation);
}

void playOpening(LayoutPlayer& player, double speed) {
    if (Director::get().paused()) return player.showFrame(player.lastFrame());
    player.setSpeed(speed);
    player.play(0);
}

WidgetPtr screenControl(const NodePtr& layer, int index) {
    const auto entry = layer->values.find(contentKey);
    const auto content = entry == layer->values.end() ? nullptr : entry->second.as<ScreenContent>();
    if (!content || index < 1 || index > static_cast<int>(content->tabControl.size())) return nullptr;
    return content->tabControl[index - 1];
}

// The destructor of this struct removes everything from the layer. Widgets and callbacks may hold references
// to the layer that owns them, so the layer would never be destroyed otherwise.
struct ReleasedLayer {
    NodePtr layer;
    std::shared_ptr<ScreenContent> content;
    ~ReleasedLayer() {
        Director::get().touches().forget(*layer); // a finger may still be down on it
        content = nullptr;
        layer->removeAllChildren();
    }
};

void releaseScreenLayer(const NodePtr& layer) {
    if (!layer) return;
    auto released = std::make_shared<ReleasedLayer>();
    released->layer = layer;
    if (auto entry = layer->values.extract(contentKey)) {
        released->content = entry.mapped().as<ScreenContent>();
        released->content->layer.reset();
    }
    Director::get().keepUntilFrameEnd(released);
}
