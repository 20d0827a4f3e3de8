// Declares the JSON type, for headers: including the library itself makes each file compile a
// second longer or more.
#pragma once
#include <nlohmann/json_fwd.hpp>

using Json = nlohmann::ordered_json;
