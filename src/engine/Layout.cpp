#include "engine/Layout.h"
#include "engine/JsonReader.h"
#include "engine/LayoutPlan.h"
#include "engine/Views.h"

// The key in Node::values under which a layout's root has the name of its file, for error messages.
static constexpr const char* FileKey = "layout file";

Layout loadLayout(std::string_view path) {
    const LayoutDataPtr data = layoutData(path);
    if (!data) return {};
    Layout layout{data->root.build(), nullptr};
    layout.root->values[FileKey] = data->file;
    layout.player = std::make_shared<LayoutPlayer>(data->timeline, layout.root);
    return layout;
}

static std::string fileOf(const Node* node) {
    for (; node; node = node->parent())
        if (const auto found = node->values.find(FileKey); found != node->values.end())
            return found->second.text();
    return "a tree of no layout";
}

NodePtr cloneTree(const Node& tree) {
    NodePtr copy = tree.cloneSelf();
    // If a node's class creates its children itself, the copy already has them.
    if (!copy->children().empty()) return copy;
    // Copies the items of a list in the order of the list; children() returns them in drawing order.
    if (const auto* list = dynamic_cast<const ListView*>(&tree)) {
        for (int i = 0; i < list->count(); ++i) copy->add(cloneTree(*list->item(i)));
    } else {
        for (const NodePtr& child : tree.children()) copy->add(cloneTree(*child));
    }
    return copy;
}

void logMissingNode(const NodePtr& where, std::string_view name, const char* kind) {
    const std::string_view type(kind + std::string_view(kind).find_first_not_of("0123456789"));
    const std::string error = fileOf(where.get()) + " has no " + std::string(type) + " called " +
                              std::string(name) + (where ? " below \"" + where->name + "\"" : "");
    Log_Once(LogLevel_Error, error);
    if (onMissingNode) onMissingNode(error);
}

std::vector<LayoutProblem> checkLayout(std::string_view path) {
    auto reader = JsonReader::open(path);
    if (!reader) return {{0, 0, "there is no such file", {}}};
    reader->checksFiles = true;
    if (path == "theme")
        checkTheme(*reader);
    else if (path.starts_with("Skeleton/"))
        readFigure(*reader);
    else
        readLayout(*reader);
    return reader->problems();
}
