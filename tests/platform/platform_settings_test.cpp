/*
 * Checks how settings JSON turns into answers for a given build, device and time, and how often
 * the connectivity check sends a request. The manager's tests put JSON into its data through Read,
 * written by hand or taken from the test server's reply, and then question it. The last test
 * leaves the manager alone: it steps frames by hand and counts the requests that have arrived.
 */
#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/frame.h"
#include "platform/offline/connectivity_checker.h"
#include "platform/settings/platform_settings_data_hollowmere.h"
#include "platform/settings/platform_settings_manager.h"
#include "tests/platform/platform_fixture.h"

namespace {

class PlatformSettingsTest : public PlatformTest {
 protected:
  // The data is built anew on each call, so nothing from an earlier text remains when a test reads
  // twice.
  void Read(const std::string& json) { ReadJson(json, _manager.Data.emplace()); }

  const LogRecorder _log;
  PlatformSettingsManager _manager;
};

// The highest maxBuild that isn't above the build wins, wherever it stands in the list, and of
// equal ones the later. So 120 gives D rather than C, and 200 gives B although C and D follow it.
// Build 99 is below them all and gets nothing.
TEST_F(PlatformSettingsTest, TheLastVersionThatTheBuildHasReachedCounts) {
  Read(R"({"dlc_url":"https://c.example/","settings":{"dlcVersionsAndroid":[
    {"maxBuild":100,"dlcVersion":"A"},{"maxBuild":150.0,"dlcVersion":"B"},{"maxBuild":120,"dlcVersion":"C"},{"maxBuild":120,"dlcVersion":"D"}]}})");
  for (const auto& [build, version] :
       std::map<int32_t, std::optional<std::string>>{{99, {}}, {100, "A"}, {120, "D"}, {149, "D"}, {200, "B"}})
    EXPECT_EQ(_manager.GetDLCVersion(build), version) << build;
  EXPECT_EQ(_manager.GetDLCEndPoint(120), "https://c.example/D");
  EXPECT_EQ(_manager.GetDLCEndPoint(1), std::nullopt);
  EXPECT_TRUE(_log.Contains(LogLevel::Plain, "BuildVersion: 120 <==requires==> DLC version: D"));
}

TEST_F(PlatformSettingsTest, EachStoreHasItsOwnNumbers) {
  // Before any settings are read the analytics limit has a default, whereas asking for a minimum
  // version throws.
  EXPECT_EQ(_manager.MaxAnalyticsBuild(), 9999999);
  EXPECT_THROW(_manager.MinVersion(), InvalidOperationError);
  Read(R"({"min_version_amazon":1,"min_version_android":2,"min_version_ios":3,
           "store_url_amazon":"a","store_url_android":"g","store_url_ios":"i","store_url_web":"w"})");
  const auto expect = [&](float version, const std::string& address) {
    EXPECT_EQ(_manager.MinVersion(), version);
    EXPECT_EQ(_manager.StoreURL(), address);
  };
  expect(2, "g");
  Device::Current().Platform = "iPhone";
  expect(3, "i");
  // The web has an address of its own, but the number for iOS, 3, still applies to it.
  Device::Current().Platform = "Web";
  expect(3, "w");
  // This outranks the platform, which is still "Web" here.
  _manager.Initialise(true);
  expect(1, "a");
}

TEST_F(PlatformSettingsTest, TheFirstActiveItemOfTheCalendarDecides) {
  const int64_t now = PlatformSettingsManager::GetUnixTimeStampNow();
  const auto item = [](int64_t start, int64_t end, const std::string& type) {
    return "{\"startTime\":" + std::to_string(start) + ",\"endTime\":" + std::to_string(end) + ",\"type\":\"" + type +
           "\"}";
  };
  // An item runs from its start up to, but not including, its end, so at `now` the first is past
  // and the other two have begun.
  const std::string over = item(now - 9, now, "event"), bonus = item(now, now + 1, "weekendBonus"),
                    other = item(now, now + 1, "x");
  // In the last case "x" comes first and counts as an ordinary event, which hides the bonus behind
  // it.
  for (const auto& [items, type] :
       std::map<std::string, CalendarEventType>{{"", CalendarEventType::None},
                                                {over, CalendarEventType::None},
                                                {over + "," + bonus, CalendarEventType::Bonus},
                                                {other + "," + bonus, CalendarEventType::Event}}) {
    Read("{\"settings\":{\"platformSettings\":{\"Hollowmere\":{\"calendar\":[" + items + "]}}}}");
    EXPECT_EQ(_manager.GetActiveEventTypeForGame(KettlewickGame::Hollowmere), type) << items;
    EXPECT_EQ(_manager.IsEventActiveForGame(KettlewickGame::Hollowmere), type != CalendarEventType::None) << items;
  }
  // The data of the last pass still has an active Hollowmere item, so a shared calendar would show
  // here.
  EXPECT_FALSE(_manager.IsEventActiveForGame(KettlewickGame::SlowPost)) << "that one has a calendar of its own";
  Read("{}");
  EXPECT_TRUE(_manager.GetHollowmereCalendars().empty());
}

TEST_F(PlatformSettingsTest, TheServersOwnReplyFits) {
  Replies<JsonData> reply;
  Client->GetSettings(reply.Callback());
  const std::string json = reply.One().jsonString;
  Read(json);
  EXPECT_FALSE(_manager.Data->HasErrors(true));
  EXPECT_TRUE(_manager.ServerVersionHasValue());
  EXPECT_TRUE(_manager.GetDLCEndPoint(22));
  EXPECT_FALSE(_manager.GetHollowmereCalendars().empty());
  PlatformSettingsDataHollowmere own;
  ReadJson(json, own);

  // Passing true changes the object: the call still answers for the codes it found, and then drops
  // 41.
  PlatformSettingsData offline{.errors = {41, 41}};
  EXPECT_TRUE(offline.HasErrors(true));
  EXPECT_FALSE(offline.HasErrors(true));  // the second was taken away too
}

TEST_F(PlatformSettingsTest, ASignOfLifeIsAskedForEveryFewSeconds) {
  Container services;
  services.BindInstance<PlatformServer>(*Client);
  services.Bind<ConnectivityChecker>();
  auto& checker = services.Get<ConnectivityChecker>();
  const auto play = [](int seconds) {
    for (int i = 0; i < seconds * 10; ++i) {
      Frame::Run(0.1);
      Settle();
    }
  };
  checker.StartConnectionCheckingLoop();
  Settle();
  EXPECT_EQ(Arrived().size(), 1u);
  play(4);
  EXPECT_EQ(Arrived().size(), 1u);
  play(2);
  EXPECT_EQ(Arrived().size(), 2u);
  checker.StartConnectionCheckingLoop();
  // A second start replaces the running loop. At about five seconds apart, it asks at 6, 11 and 16
  // seconds, which makes 2 + 3 = 5; an old loop still running beside it would add more.
  play(11);
  EXPECT_EQ(Arrived().size(), 5u);

  EXPECT_TRUE(checker.IsOnline());
  SetConnected(false);
  // No frame has run since the connection went, so the answer doesn't wait for the next request.
  EXPECT_FALSE(checker.IsOnline());
}

}  // namespace
