#pragma once
#include <string>
#include <vector>

// How an editor would show a field or an operation. They change nothing in the game.

struct ReadOnlyAttribute {};

namespace Framework {

struct ButtonMethodAttribute {
  enum class EDrawOrder { BeforeInspector, AfterInspector };
  EDrawOrder drawOrder = EDrawOrder::AfterInspector;
};

struct DropdownAttribute {
  std::vector<std::string> dropdownValues;
};

struct FoldoutAttribute {
  std::string name;
  bool foldEverything = false;
};

struct MinMaxRangeAttribute {
  float min;
  float max;
};
struct RangedFloat {
  float min;
  float max;
};
struct RangedInt {
  int min;
  int max;
};

struct SeparatorAttribute {
  std::string title;
  bool withOffset = false;
  int colorIndex = -1;  // the default colour
};

struct ConditionalFieldAttribute {
  std::string fieldToCheck;
  bool inverse = false;
  std::vector<std::string> compareValues;  // in upper case
};

}  // namespace Framework
