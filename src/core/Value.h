// A value whose type is known only at run time: an argument of formatText() or the log, the parameter of an
// event or a timer, or custom data of a node (Node::values). For a record with fixed fields use a struct.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <type_traits>
#include <typeindex>
#include <variant>
#include <vector>

class Value {
  public:
    using List = std::vector<Value>;
    using Map = std::map<std::string, Value>;

    Value() = default; // an empty value: isNothing() returns true
    template <class T>
    requires std::is_integral_v<T> &&(!std::is_same_v<T, bool>)Value(T number)
        : data(static_cast<std::int64_t>(number)) {}
    template <class T>
    requires std::is_same_v<T, bool> Value(T flag) : data(flag) {}
    template <class T>
    requires std::is_enum_v<T> Value(T number) : data(static_cast<std::int64_t>(number)) {}
    Value(double fraction) : data(fraction) {}
    Value(std::string text) : data(std::move(text)) {}
    Value(std::string_view text) : data(std::string(text)) {}
    Value(const char* text) : data(std::string(text)) {}
    Value(List list) : data(std::make_shared<List>(std::move(list))) {}
    Value(Map map) : data(std::make_shared<Map>(std::move(map))) {}
    // Holds a shared object of any type, such as a node. as<T>() returns it if T is that type, else null.
    template <class T>
    Value(std::shared_ptr<T> object)
        : data(Object{std::const_pointer_cast<std::remove_const_t<T>>(object), typeid(T)}) {}

    bool isNothing() const { return data.index() == 0; }
    bool isInt() const { return std::holds_alternative<std::int64_t>(data); }
    bool isDouble() const { return std::holds_alternative<double>(data); }
    bool isNumber() const { return isInt() || isDouble(); }
    bool isText() const { return std::holds_alternative<std::string>(data); }
    bool isFlag() const { return std::holds_alternative<bool>(data); }
    bool isList() const { return std::holds_alternative<std::shared_ptr<List>>(data); }
    bool isMap() const { return std::holds_alternative<std::shared_ptr<Map>>(data); }

    // If the value has another type, these return the fallback, an empty text, list or map, or a null
    // pointer. Integers and fractions are converted into each other.
    std::int64_t toInt(std::int64_t fallback = 0) const;
    double toDouble(double fallback = 0) const;
    bool toFlag(bool fallback = false) const;
    const std::string& text() const;
    const List& list() const;
    const Map& map() const;
    template <class T>
    std::shared_ptr<T> as() const {
        auto object = std::get_if<Object>(&data);
        return object && object->type == typeid(T) ? std::static_pointer_cast<T>(object->pointer) : nullptr;
    }

    // Returns the value as text, for placeholders and the log, such as "nil", "true", "12" or "0.5". Returns
    // a text unchanged.
    std::string toText() const;

    // Two lists or maps are equal only if they are the same object, not if they have the same content.
    friend bool operator==(const Value& a, const Value& b) { return a.data == b.data; }

  private:
    struct Object {
        std::shared_ptr<void> pointer;
        std::type_index type;
        bool operator==(const Object& other) const { return pointer == other.pointer; }
    };
    std::variant<std::monostate, std::int64_t, double, std::string, bool, std::shared_ptr<List>,
                 std::shared_ptr<Map>, Object>
        data;
};
