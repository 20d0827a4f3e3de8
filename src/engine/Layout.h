// Loads layout files (docs/FORMATS.md): trees of named nodes, with keyframe animations. The extension of a
// file name is ignored.
#pragma once
#include "core/Log.h"
#include "engine/LayoutPlayer.h"
#include "engine/Node.h"
#include <memory>
#include <string>
#include <string_view>

struct Layout {
    NodePtr root;           // null if the file is missing or broken, which is logged
    LayoutPlayerPtr player; // plays the file's keyframe animations on this tree
    explicit operator bool() const { return root != nullptr; }
};
Layout loadLayout(std::string_view path);
// Copies a tree with its properties, but without event handlers, touch listeners, actions, keyframe
// animations and Node::values.
NodePtr cloneTree(const Node& tree);

// Returns the node called `name` below `where`. If there is none, logs an error with the layout file's name,
// and returns a detached placeholder, so that the screen lacks one control but still works.
template <class T = Node>
std::shared_ptr<T> ui(const NodePtr& where, std::string_view name);
// Like ui(), for a node that may be missing: returns null, without an error.
template <class T = Node>
std::shared_ptr<T> uiOrNull(const NodePtr& where, std::string_view name) {
    return where ? std::dynamic_pointer_cast<T>(where->find(name)) : nullptr;
}
void logMissingNode(const NodePtr& where, std::string_view name, const char* kind);
// Is called for each such error. Tests set it, so that they fail.
inline void (*onMissingNode)(const std::string& error) = nullptr;

template <class T>
std::shared_ptr<T> ui(const NodePtr& where, std::string_view name) {
    if (auto found = uiOrNull<T>(where, name)) return found;
    logMissingNode(where, name, typeid(T).name());
    if constexpr (requires { T::create(); })
        return T::create();
    else
        return std::make_shared<T>();
}

// A mistake that was found while reading a layout or another JSON file, with a hint how to mend it.
struct LayoutProblem {
    int line, column;
    std::string text;
    std::string missingFile; // the name of the missing picture or file, if that is the problem
    bool isWarning = false;  // only a warning, such as for a text that is too large for its place
};
// Returns all mistakes in a layout, an effect, a figure, a vector animation or the theme, for `tools/check`.
std::vector<LayoutProblem> checkLayout(std::string_view path);
