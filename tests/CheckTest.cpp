/*
 * Tests the checks that read a source text and return a list of mistakes. Each test runs a table
 * of cases, made of an input and a word that the one expected mistake must contain, through
 * ExpectToTell.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "tools/check/Mistakes.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// No word wants no mistake.
void ExpectToTell(const Mistakes& mistakes, const char* word) {
  // Exactly one mistake may come back: a second one fails the case even if the first holds the
  // word.
  if (word) {
    EXPECT_THAT(mistakes, ElementsAre(HasSubstr(word)));
  } else {
    EXPECT_THAT(mistakes, ElementsAre());
  }
}

}  // namespace

TEST(CheckTest, TellsWhatAPictureWouldLose) {
  const std::pair<const char*, const char*> cases[] = {
      {R"(<linearGradient x2="0" y2="100%"/>)", nullptr},
      {R"(<radialGradient r="40" gradientUnits="userSpaceOnUse"/><circle r="1"/>)", nullptr},
      {"<!-- 1 > 0, <text> -->", nullptr},
      {"\n<linearGradient x2='0' y2='1'/>", "a.svg:2: a gradient with y2"},
      {R"(<radialGradient cx=".3"/>)", "cx=\"30%\""},
      {R"(<use href="#a"/>)", "<use>"},
      {"<clipPath></clipPath>", "<clipPath>"}};
  for (auto [body, word] : cases) {
    SCOPED_TRACE(body);
    ExpectToTell(MistakesOfSvg({"a.svg", fmt::format(R"(<svg viewBox="0 0 9 9">{}</svg>)", body)}), word);
  }
}

TEST(CheckTest, KeepsTheRoomsInOrder) {
  // Tea and Teapot share their first letters, so the third case fails if folders are compared by
  // prefix instead of by whole name.
  const std::tuple<const char*, const char*, const char*> cases[] = {
      {"game/levels/Tea/A.cpp", "game/levels/Tea/A.h", nullptr},
      {"game/levels/Tea/A.cpp", "game/shell/level/Step.h", nullptr},
      {"game/levels/Tea/A.cpp", "game/levels/Teapot/A.h", "kit"},
      {"game/levels/Tea/A.cpp", "../Teapot/A.h", "top folder"},
      {"game/kits/tool/A.cpp", "game/shell/progress/UserData.h", "only level/"},
      {"game/kits/tool/A.cpp", "game/levels/Tea/A.h", "above"},
      {"engine/draw/A.cpp", "game/framework/Sounds.h", "above"}};
  for (auto [file, included, word] : cases) {
    SCOPED_TRACE(included);
    ExpectToTell(MistakesOfCode({file, fmt::format("#include \"{}\"\n", included)}), word);
  }
}

TEST(CheckTest, WantsALevelsTypesInANamespaceOfItsOwn) {
  // The brace in the char literal closes nothing. If it were counted, the namespace would end
  // before EKind, and the last case below couldn't find Cooking::EKind.
  const Source kit{
      "game/kits/a/A.h",
      "namespace Cooking {\nstruct Spoon {\n  char brace = '}';\n};\nenum class EKind { A };\n}\n"};
  const std::pair<const char*, const char*> cases[] = {
      {"namespace Soup {\nclass Spoon : public Tool {  // }\n};\nenum class EKind { A };\n}\nclass Step;\n",
       nullptr},
      {"namespace Soup {\nvoid Stir();\n}\nstruct Spoon {};\n", "B.cpp:4: Spoon belongs"},
      {"namespace Cooking {\nenum class EKind { B };\n}\n", "Cooking::EKind is also in game/kits/a/A.h"}};
  for (auto [text, word] : cases)
    ExpectToTell(MistakesOfNamespaces({kit, {"game/levels/B/B.cpp", text}}), word);
}

TEST(CheckTest, WantsEveryLevelOnceInTheTable) {
  const std::pair<const char*, const char*> cases[] = {
      {R"({"id": 5, "level": "B"}, {"id": 6, "link": "https://example.org/6"})", nullptr},
      {R"({"id": 2, "level": "B"}, {"id": 3, "level": "Gone"})", "Gone has no folder"},
      {R"({"id": 2, "level": "B"},)", "parse error"},
      {R"({"id": 1, "level": "B"})", "id 1 stands twice"},
      {R"({"id": 3, "level": "B"}, {"id": 2, "link": "https://example.org/2"})", "out of order"},
      {R"({"id": 2, "level": "B"}, {"id": 3, "level": "B"})", "B stands twice"},
      {R"({"id": 2, "link": "https://example.org/B"})", "B has no line"}};
  for (auto [lines, word] : cases) {
    SCOPED_TRACE(lines);
    // Doubled braces are how fmt writes a single one. Id 1 for A is there in each case, so a case
    // has to account for B alone.
    ExpectToTell(MistakesOfTable({"t", fmt::format(R"([{{"id": 1, "level": "A"}}, {}])", lines)}, {"A", "B"}),
                 word);
  }
}
