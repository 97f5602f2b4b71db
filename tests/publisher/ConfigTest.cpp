/*
 * Checks how the publisher asks for its configuration, reads the answer, keeps it across restarts
 * and turns it into an update popup, and how two version texts compare. The tests set the server's
 * answer first and then start or restart the game, since a start asks for the configuration. What
 * the game sent is read back through NextBody and Bodies, and what it logged through Lines and
 * Errors, which empty themselves on reading.
 */
#include <gtest/gtest.h>

#include "engine/canvas/Widgets.h"
#include "game/publisher/ForceUpdate.h"
#include "game/publisher/LogWrapper.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "tests/publisher/PublisherGame.h"

namespace {

constexpr char kConfig[] = "/kapigateway/abtestingservice/sdk-request/get-config";

class ConfigTest : public PublisherGame {
 protected:
  // From then on the publisher says this.
  void Say(const std::string& configs) {
    // The text is captured by value, because the server calls this long after Say has returned.
    // Other paths still get GoodAnswer, so event messages go on being acknowledged.
    answer = [configs](const TestServer::Request& request) {
      return request.path == kConfig ? TestServer::Answer{200, configs} : GoodAnswer(request);
    };
  }
};

TEST_F(ConfigTest, ValuesComeAndStay) {
  // Start waits for InitComplete, so that has to come even though every request fails.
  answer = [](const TestServer::Request&) { return TestServer::Answer{503, "later"}; };
  Start();
  std::string device = ZDeviceInfoRepo::DeviceId();
  // Compared as text, so the order of the keys and the form of the numbers count too. The device
  // id also fills accountId here.
  EXPECT_EQ(
      NextBody(kConfig),
      R"({"runningAbTesting":null,"packageName":"com.handmadedays.game","abTestingConfigs":{},"campaignMeta":{},)"
      R"("properties":{"platform":"android","appversion":"1.0.0","deviceId":")" +
          device + R"(","deviceName":"pc","deviceOs":")" + ZDeviceInfoRepo::DeviceOs() +
          R"(","firstLogin":)" + std::to_string(ZPlayerInfoRepo::FirstLogInMillis()) +
          R"(,"installVersion":"1.0.0","accountId":")" + device +
          R"(","level":0,"adLtv":null,"interAdCount":0,"rewardAdCount":0,"retentionDay":0}})");
  EXPECT_EQ(ZenhalConfig::UpdateFromNet(), ExecState::Failed);
  EXPECT_EQ(ZenhalConfig::AbTestingString(), "");
  EXPECT_EQ(ZenhalConfig::RunningAbTesting(), std::nullopt);
  EXPECT_FALSE(AnalyticConfigs::Instance()->zCoreAnalyticTestHttpV2);

  // The flag's key differs in case from the field it sets, and its value is a text instead of a
  // boolean; both must be accepted. The field "missing" has no value among the configs.
  Say(R"({"runningAbTesting":"spring","abTestingFields":["speed","fast","missing"],"campaignMeta":{"a":true},
          "configs":{"ZCOREanalyticTestHttpV2":"true","speed":1.5,"fast":true,
                     "zCoreAnalyticTestingSingleUrl":"http://elsewhere.example"}})");
  Restart();
  // Pairs of name and value follow the order of abTestingFields: true is written as True, and a
  // field without a value leaves nothing behind its colon.
  EXPECT_EQ(ZenhalConfig::AbTestingString(), "speed:1.5_fast:True_missing:");
  RunUntil([] { return AnalyticConfigs::Instance()->zCoreAnalyticTestHttpV2; });
  // The address from the answer is not taken over; the expected one is built on the test server's
  // own address.
  EXPECT_EQ(AnalyticConfigs::Instance()->zCoreAnalyticTestingSingleUrl,
            server->Address() + "/fake/event-log-v2");

  // Without a sensible answer the last one stays in force, and the next question tells of it.
  std::string abyss = std::string(100'000, '[') + std::string(100'000, ']');
  // The first is valid JSON but no object. The second nests 100,000 arrays, deep enough to exhaust
  // the stack of code that recurses once for each level.
  for (const std::string& odd : {std::string("null"), R"({"configs":{"a":)" + abyss + "}}"}) {
    Say(odd);
    Restart();
    EXPECT_EQ(ZenhalConfig::RunningAbTesting(), "spring");
  }
  EXPECT_TRUE(AnalyticConfigs::Instance()->zCoreAnalyticTestHttpV2);
  Json request = Json::parse(Bodies(kConfig).back());
  // Stored values go back with their JSON types: 1.5 stays a number, and the missing field is null
  // here although AbTestingString leaves it blank.
  EXPECT_EQ(request["abTestingConfigs"].dump(), R"({"speed":1.5,"fast":true,"missing":null})");
  EXPECT_EQ(request["campaignMeta"].dump(), R"({"a":true})");

  // A value of the wrong kind leaves its class as it was built.
  Say(R"({"configs":{"zCoreAnalyticTestHttpV2":"perhaps"}})");
  Restart();
  EXPECT_FALSE(ZenhalConfig::Instance<AnalyticConfig>()->zCoreAnalyticTestHttpV2);
  // Nothing has emptied the errors before in this test, so this also shows that the 503 and the
  // odd answers logged none.
  EXPECT_EQ(Errors(), std::vector<std::string>{"zCoreAnalyticTestHttpV2: \"perhaps\" is no flag"});
}

TEST_F(ConfigTest, OldAppsAreAskedToUpdate) {
  // Starts the game afresh with these configs and gives the popup, or an empty Ref if none was
  // made. The two frames come after InitComplete and give the popup time to appear.
  auto popup = [&](const std::string& configs) {
    Say(R"({"configs":{)" + configs + "}}");
    Quit();
    Start();
    RunFrames(2);
    return World::Find<ZenhalPopupForceUpdate>();
  };
  auto shown = [](Ref<ZenhalPopupForceUpdate> view, const char* name) {
    return view->Object().FindObject(name)->IsShown();
  };
  // The app is version 1.0.0. Against "1.0" the common parts are equal, so there is nothing to ask
  // for.
  EXPECT_FALSE(popup(R"("z_core_popupUpdate_targetVersion_android":"1.0")"));

  Ref<ZenhalPopupForceUpdate> must = popup(
      R"("z_core_popupUpdate_minVersion_android":"1.2","z_core_popupUpdate_targetVersion_android":"1.3",)"
      R"("z_core_popupUpdate_url_store_android":"file:///etc/passwd","z_core_popupUpdate_url_store_ios":null)");
  ASSERT_TRUE(must);
  // 1.0.0 is below the minimum of 1.2, so the update is compulsory and there is no button to
  // decline it.
  EXPECT_TRUE(shown(must, "Ok") && !shown(must, "OkCancel"));
  must->Object().FindObject("Ok")->Find<Button>()->Click();
  EXPECT_EQ(Lines().back(), "opens market://details?id=com.handmadedays.game")
      << "no address of another kind";
  // A compulsory popup stays after the click, or the player could go on with the old app.
  EXPECT_TRUE(must->Object().IsShown());

  Ref<ZenhalPopupForceUpdate> may =
      popup(R"("z_core_popupUpdate_targetVersion_android":"1.3",)"
            R"("z_core_popupUpdate_url_store_android":"https://example.com/app")");
  ASSERT_TRUE(may);
  // Without a minimum, 1.0.0 is merely below the target of 1.3, so this popup can be declined.
  EXPECT_TRUE(shown(may, "OkCancel") && !shown(may, "Ok"));
  may->ButtonUpdate();
  EXPECT_EQ(Lines().back(), "opens https://example.com/app");
  may->Object().FindObject("Cancel")->Get<Button>()->Click();
  EXPECT_FALSE(may->Object().IsShown());
}

TEST(VersionTest, OnlyCommonPartsCount) {
  struct Case {
    const char* left;
    const char* right;
    int result;
  };
  for (const Case& one : {Case{"1.2.0", "1.1.9", 1}, Case{"1.3", "1.3.0.1", 0}, Case{"1.a", "1.9", -1},
                          Case{"2.a", "1.9", 1}, Case{"", "1.0", -1}, Case{"1.2", "1.10", -1}}) {
    EXPECT_EQ(CorePopupForceUpdate::CompareVersion(one.left, one.right), one.result) << one.left;
  }
}

}  // namespace
