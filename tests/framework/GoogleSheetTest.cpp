#include <nlohmann/json.hpp>

#include <gtest/gtest.h>

#include "engine/base/RecordJson.h"
#include "engine/draw/Image.h"
#include "game/framework/GoogleSheetConfigSO.h"

namespace {

enum class EKind { Plain, Sweet };
BOOST_DESCRIBE_ENUM(EKind, Plain, Sweet)

struct Row {
  int id = 0;
  std::string name = "nobody";
  bool open = false;
  EKind kind = EKind::Plain;
  Image picture;
};
BOOST_DESCRIBE_STRUCT(Row, (), (id, name, open, kind, picture))

using namespace Framework::GoogleSheetHelper;

TEST(GoogleSheetTest, RowsBecomeRecords) {
  EXPECT_EQ(ConvertTSVTextToJsonListObject("id\tname\r\n3\t\n4\ta \"b\""),
            R"([{"id":"3"},{"id":"4","name":"a \"b\""}])");
  EXPECT_EQ(ConvertTSVTextToJsonListObject("id\tname"), "[]");
  EXPECT_THROW(ConvertTSVTextToJsonListObject("id\tname\n3"), std::out_of_range);
  EXPECT_THROW(ConvertTSVTextToJsonListObject("id\tid\n3\t4"), std::invalid_argument);

  auto rows = DeserializeJsonToList<Row>(
      ConvertTSVTextToJsonListObject("id\tname\topen\tkind\n3\t\tTRUE\tSweet\n4\t\"x\"\t\t"));
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_EQ(rows[0].id, 3);
  EXPECT_EQ(rows[0].name, "nobody");
  EXPECT_TRUE(rows[0].open);
  EXPECT_EQ(rows[0].kind, EKind::Sweet);
  EXPECT_EQ(rows[1].name, "\"x\"");
}

}  // namespace
