// Screens built in code, under the names of real ones, that write down what the screen manager calls.
#pragma once
#include "client/Nimbus.h"
#include "client/ScreenList.h"
#include "engine/Harness.h"
#include "game/Scp/Scp.h"
#include "ui/Global.h"
#include "ui/Screen.h"
#include <map>
#include <string>
#include <utility>

// The framework with an empty UI scene, as it is after the hand-over.
struct ScreenStand {
    Harness game;
    ScreenStand() {
        Harness::findProjectFiles();
        Log.toConsole = false;
        Nimbus_End();
        Global.CloseGuide = true;
        initcfg();
        UIManager_Init(std::make_shared<Scene>(), std::make_shared<Layer>());
        screenCode = codeOf;
        Nimbus_HandDown();
        UIManager_RunningScene();
    }
    ~ScreenStand() {
        Nimbus_End();
        screenCode = nullptr;
        calls.clear();
        onCall.clear();
        Log.toConsole = true;
    }

    static inline std::string calls; // "+Home" load, "Home" show, "-Home" hide, "~Home" unload
    static inline std::map<std::string, std::function<void()>> onCall; // by the same texts

    // The names of the screens on the UI scene, the front one last.
    static std::string visible() {
        std::string names;
        for (const NodePtr& layer : UIManager.BaseUILayer->children())
            for (const auto& [name, screen] : UIManager.LayerManager)
                if (screen.layer == layer && layer->running()) names += (names.empty() ? "" : " ") + name;
        return names;
    }
    static std::string taken() { return std::exchange(calls, ""); }
    static void called(const std::string& call) {
        calls += (calls.empty() ? "" : " ") + call;
        if (const auto found = onCall.find(call); found != onCall.end()) std::function(found->second)();
    }

  private:
    struct Widgets {
        std::shared_ptr<Button> button;
    };
    // The functions of a screen know no name: one set of them for each place in this list.
    static inline std::vector<std::string> names;
    template <std::size_t place>
    struct Code {
        static inline ScreenLayer<Widgets> layer;
        static std::string name() { return names[place]; }
        static NodePtr load() {
            return layer.load([](Widgets& ui, const NodePtr& root) {
                called("+" + name());
                ui.button = Button::create();
                ui.button->name = "button_" + name();
                ui.button->setSize({200, 80});
                ui.button->setPosition(568, 320);
                ui.button->onTap([root] { called("tap" + name()); }); // holds what it hangs in
                root->add(ui.button);
            });
        }
        static void show() { called(name()); }
        static void hide() { called("-" + name()); }
        static void unload() { called("~" + name()); }
        static constexpr ScreenCode code{load, show, hide, unload};
    };
    template <std::size_t... places>
    static const ScreenCode* at(std::size_t place, std::index_sequence<places...>) {
        static constexpr const ScreenCode* codes[] = {&Code<places>::code...};
        return codes[place];
    }
    static const ScreenCode* codeOf(std::string_view name) {
        if (names.empty()) names = UINames();
        const auto found = std::ranges::find(names, name);
        if (found == names.end()) return nullptr;
        return at(static_cast<std::size_t>(found - names.begin()), std::make_index_sequence<200>());
    }
};
