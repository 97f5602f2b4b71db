/*
 * Follows a sheet from tab-separated text through JSON to typed records, then the same path with a
 * local server answering the requests. The server is found through the spreadsheet_host setting,
 * which outlives a test and is therefore removed at the end of each test that sets it. Row and
 * EKind are described to Boost so that columns can be matched to fields by name.
 */
#include <nlohmann/json.hpp>

#include <gtest/gtest.h>

#include "engine/base/RecordJson.h"
#include "engine/base/Settings.h"
#include "engine/draw/Image.h"
#include "engine/scene/World.h"
#include "game/framework/GoogleSheetConfigSO.h"
#include "tests/HeardLog.h"
#include "tests/publisher/TestServer.h"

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
  // An empty cell leaves its key out of the record, so the row with id 3 has no name at all.
  EXPECT_EQ(ConvertTSVTextToJsonListObject("id\tname\r\n3\t\n4\ta \"b\""),
            R"([{"id":"3"},{"id":"4","name":"a \"b\""}])");
  EXPECT_EQ(ConvertTSVTextToJsonListObject("id\tname"), "[]");
  // A row shorter than the header throws, and so does a column name that appears twice.
  EXPECT_THROW(ConvertTSVTextToJsonListObject("id\tname\n3"), std::out_of_range);
  EXPECT_THROW(ConvertTSVTextToJsonListObject("id\tid\n3\t4"), std::invalid_argument);

  auto rows = DeserializeJsonToList<Row>(
      ConvertTSVTextToJsonListObject("id\tname\topen\tkind\n3\t\tTRUE\tSweet\n4\t\"x\"\t\t"));
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_EQ(rows[0].id, 3);
  // The key is absent from the JSON, so the field keeps the default of Row.
  EXPECT_EQ(rows[0].name, "nobody");
  EXPECT_TRUE(rows[0].open);
  EXPECT_EQ(rows[0].kind, EKind::Sweet);
  EXPECT_EQ(rows[1].name, "\"x\"");
}

TEST(GoogleSheetTest, OnlyTheHostThatIsSetIsAsked) {
  TestServer server([](const TestServer::Request&) { return TestServer::Answer{.body = "id\n3"}; });
  std::string text;
  auto fetch = [&] { GetSheetTSVText("levels", "7", [&](const std::string& sheet) { text = sheet; }); };
  HeardLog log;
  // Without a host the fetch only logs which setting it lacks.
  fetch();
  EXPECT_NE(log.Take().find("spreadsheet_host"), std::string::npos);
  Settings::SetText("spreadsheet_host", server.Address());
  fetch();
  EXPECT_EQ(text, "id\n3");
  EXPECT_EQ(EditAddress("levels", "7"), server.Address() + "/spreadsheets/d/levels/edit#gid=7");
  Settings::Remove("spreadsheet_host");
}

struct Table : Framework::Attributes::GoogleSheetConfigSO<Row> {
  std::vector<Row>& Rows() { return _datas; }
};

TEST(GoogleSheetTest, APageThatIsNoSheetLeavesTheTableAsItIs) {
  std::string body;
  TestServer server([&](const TestServer::Request&) { return TestServer::Answer{.body = body}; });
  Settings::SetText("spreadsheet_host", server.Address());
  HeardLog log;
  Table& table = World::NewObject("table").Add<Table>();
  int synced = 0;
  // The server reads body by reference, so each pass changes its answer. Only the first answer
  // holds a row; the two pages and the bare header must neither touch that row nor run the
  // callback, which is why synced ends at 1.
  for (std::string answer : {"id\n3", "<html>Log in</html>", "<html>\nLog in\n</html>", "id"}) {
    body = answer;
    table.SyncRuntime([&] { ++synced; });
    ASSERT_EQ(table.Rows().size(), 1u) << answer;
    EXPECT_EQ(table.Rows()[0].id, 3);
  }
  EXPECT_EQ(synced, 1);
  World::Clear();
  Settings::Remove("spreadsheet_host");
}

}  // namespace
