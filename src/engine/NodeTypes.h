// The types of nodes that a layout file may use, with their properties. This table is used to load layouts,
// to play their keyframe animations, and to find mistakes in them (`tools/check`).
#pragma once
#include "engine/Node.h"
#include "engine/PropertyValue.h"
#include <string_view>
#include <vector>

struct Property {
    const char* name;
    ValueKind kind;
    void (*set)(Node&, const PropertyValue&);
    const char* choices = "";
    bool last = false; // true: set after all other properties of the node
};

struct NodeType {
    const char* name;
    NodePtr (*make)();
    std::vector<const Property*> properties; // in the order in which they are set
    const Property* find(std::string_view property) const;
    std::vector<std::string> keys() const; // all keys that such a node may have in a layout
};

const std::vector<NodeType>& nodeTypes();
const NodeType* findNodeType(std::string_view name);
