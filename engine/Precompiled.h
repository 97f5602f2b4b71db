#pragma once
// What nearly every file includes; compiled once.
#include <algorithm>
#include <array>
#include <cmath>
#include <coroutine>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <utility>
#include <vector>

#include <fmt/core.h>
#include <boost/describe.hpp>
#include <boost/mp11.hpp>
#include <nlohmann/json_fwd.hpp>
