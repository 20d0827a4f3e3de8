#include "ScreenStand.h"
#include "ui/Global.h"
#include <algorithm>
#include <array>

namespace {
struct Widgets {
    std::shared_ptr<Button> button;
};
constexpr std::size_t Places = 200;
std::vector<std::string> names; // of all screens, in the same order as `layers`
std::array<ScreenLayer<Widgets>, Places> layers;

NodePtr load(std::size_t place) {
    return layers[place].load([place](Widgets& ui, const NodePtr& root) {
        ScreenStand::logCall("+" + names[place]);
        ui.button = Button::create();
        ui.button->name = "button_" + names[place];
        ui.button->setSize({200, 80});
        ui.button->setPosition(568, 320);
        ui.button->onTap(
            // Captures `root`, which owns this callback: a reference cycle on purpose. Tests check that a
            // closed screen is released all the same.
            [place, root] { ScreenStand::logCall("tap" + names[place]); });
        root->add(ui.button);
    });
}

// The functions of a screen aren't told to which screen they belong. So there is a set of functions for each
// index in `names`.
template <std::size_t place>
constexpr ScreenCode Code{
    .load = [] { return load(place); },
    .show = [] { ScreenStand::logCall(names[place]); },
    .hide = [] { ScreenStand::logCall("-" + names[place]); },
    .unload = [] { ScreenStand::logCall("~" + names[place]); },
};
template <std::size_t... places>
const ScreenCode* codeAt(std::size_t place, std::index_sequence<places...>) {
    static constexpr const ScreenCode* codes[] = {&Code<places>...};
    return codes[place];
}
const ScreenCode* codeOf(std::string_view name) {
    if (names.empty()) names = UINames();
    const auto found = std::ranges::find(names, name);
    if (found == names.end()) return nullptr;
    return codeAt(static_cast<std::size_t>(found - names.begin()), std::make_index_sequence<Places>());
}
} // namespace

ScreenStand::ScreenStand() {
    Harness::findProjectFiles();
    Log.toConsole = false;
    Nimbus_End();
    Global.CloseGuide = true;
    initcfg();
    UIManager_Init(std::make_shared<Scene>(), std::make_shared<Layer>());
    screenCode = codeOf;
    Nimbus_SetCallbacks();
    UIManager_RunningScene();
}
ScreenStand::~ScreenStand() {
    Nimbus_End();
    screenCode = nullptr;
    calls.clear();
    onCall.clear();
    Log.toConsole = true;
}

void ScreenStand::logCall(const std::string& call) {
    calls += (calls.empty() ? "" : " ") + call;
    if (const auto found = onCall.find(call); found != onCall.end()) std::function(found->second)();
}
std::string ScreenStand::visible() {
    std::string shown;
    for (const NodePtr& layer : UIManager.BaseUILayer->children())
        for (const auto& [name, screen] : UIManager.LayerManager)
            if (screen.layer == layer && layer->running()) shown += (shown.empty() ? "" : " ") + name;
    return shown;
}
