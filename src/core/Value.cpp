#include "core/Value.h"
#include "core/Text.h"
#include <cmath>

std::int64_t Value::toInt(std::int64_t fallback) const {
    if (auto number = std::get_if<std::int64_t>(&data)) return *number;
    auto fraction = std::get_if<double>(&data);
    return fraction && std::abs(*fraction) < 9.2e18 ? static_cast<std::int64_t>(*fraction) : fallback;
}

double Value::toDouble(double fallback) const {
    if (auto fraction = std::get_if<double>(&data)) return *fraction;
    auto number = std::get_if<std::int64_t>(&data);
    return number ? static_cast<double>(*number) : fallback;
}

bool Value::toFlag(bool fallback) const {
    auto flag = std::get_if<bool>(&data);
    return flag ? *flag : fallback;
}

const std::string& Value::text() const {
    static const std::string none;
    auto found = std::get_if<std::string>(&data);
    return found ? *found : none;
}

const Value::List& Value::list() const {
    static const List none;
    auto found = std::get_if<std::shared_ptr<List>>(&data);
    return found ? **found : none;
}

const Value::Map& Value::map() const {
    static const Map none;
    auto found = std::get_if<std::shared_ptr<Map>>(&data);
    return found ? **found : none;
}

std::string Value::toText() const {
    if (isNothing()) return "nil";
    if (isText()) return text();
    if (isFlag()) return toFlag() ? "true" : "false";
    if (isInt()) return std::to_string(toInt());
    if (isDouble()) return numberText(toDouble());
    std::string joined;
    const auto afterComma = [&]() -> std::string& { return joined.append(joined.empty() ? "" : ", "); };
    for (const Value& entry : list()) afterComma() += entry.toText();
    for (const auto& [key, entry] : map()) afterComma() += key + " = " + entry.toText();
    return isList() || isMap() ? "{" + joined + "}" : "object";
}
