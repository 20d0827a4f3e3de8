// Layout files: a tree of named nodes with keyed frames (docs/FORMATS.md). The extension that a caller gives
// is ignored.
#pragma once
#include "core/Log.h"
#include "engine/LayoutPlayer.h"
#include "engine/Node.h"
#include <memory>
#include <string>
#include <string_view>

struct Layout {
    NodePtr root;           // null when the file is missing or broken (logged)
    LayoutPlayerPtr player; // plays the file's keyed frames on this tree
    explicit operator bool() const { return root != nullptr; }
};
Layout loadLayout(std::string_view path);
NodePtr cloneTree(const Node& tree); // not handlers, listeners, actions, players and value maps

// The node of that name below `where`. A miss is logged with file and name and gives a detached stand-in, so
// that a screen loses one control and not its life.
template <class T = Node>
std::shared_ptr<T> ui(const NodePtr& where, std::string_view name);
// A real question: null when there is none.
template <class T = Node>
std::shared_ptr<T> uiIf(const NodePtr& where, std::string_view name) {
    return where ? std::dynamic_pointer_cast<T>(where->find(name)) : nullptr;
}
void logMissingNode(const NodePtr& where, std::string_view name, const char* kind);

template <class T>
std::shared_ptr<T> ui(const NodePtr& where, std::string_view name) {
    if (auto found = uiIf<T>(where, name)) return found;
    logMissingNode(where, name, typeid(T).name());
    if constexpr (requires { T::create(); })
        return T::create();
    else
        return std::make_shared<T>();
}

// For the data check: every mistake in a layout, an effect, a figure, a vector animation or the theme, with
// line, column and remedy.
struct LayoutProblem {
    int line, column;
    std::string text;
    std::string missing; // the name of a picture or file that is not there, or not yet
    bool mild = false;   // it works, but it may not look right
};
std::vector<LayoutProblem> checkLayout(std::string_view path);
