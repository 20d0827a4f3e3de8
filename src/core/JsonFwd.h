// The name of the JSON type, for headers: the library itself costs a second or more in every file that includes it.
#pragma once
#include <nlohmann/json_fwd.hpp>

using Json = nlohmann::ordered_json;
