/*
 * Checks the game's clock, the beat that ticks on it and the repair of stored dates after the
 * device's clock was wrong. The fixture freezes UTC time at a fixed start, and tests move it by
 * hand, so nothing here waits. Listen writes the tick manager's events down as short words with
 * seconds since the start, and TickAt moves the clock, ticks once and returns what was heard. The
 * later tests work on the saved JSON itself, so that they cover dates which they don't know by
 * name.
 */
#include <gmock/gmock.h>

#include <regex>

#include "app/state/game_server_data.h"
#include "app/time/game_runtime_manager.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class TimeTest : public testing::Test, public Tracked {
 protected:
  TimeTest() {
    DateTime::SetUtcNow(start);
    services.BindInstance<GameServerData>(game);
    services.Bind<TimeManager>();
    services.Bind<TickManager>();
  }
  // The set time is shared by the whole process; clearing it gives later tests the real clock
  // again.
  ~TimeTest() override { DateTime::SetUtcNow(std::nullopt); }

  TimeManager& Time() { return services.Get<TimeManager>(); }
  TickManager& Ticks() { return services.Get<TickManager>(); }
  std::string At(DateTime time) const { return ToText((time - start).TotalSeconds()); }

  void Listen() {
    Ticks().OnTick.Add(*this, [this] { heard.emplace_back("tick"); });
    Ticks().OnApplicationUnpaused.Add(*this, [this](DateTime last) { heard.push_back("back since " + At(last)); });
    Ticks().OnPreTimeChunkTick.Add(
        *this, [this](DateTime from, DateTime to) { heard.push_back("before " + At(from) + " " + At(to)); });
    Ticks().OnTimeChunkTick.Add(
        *this, [this](DateTime from, DateTime to) { heard.push_back("chunk " + At(from) + " " + At(to)); });
  }
  // The seconds count from the start, not from the last call, so a smaller number sets the clock
  // back.
  std::vector<std::string> TickAt(double seconds) {
    heard.clear();
    DateTime::SetUtcNow(start.AddSeconds(seconds));
    Ticks().Tick();
    return heard;
  }

  const DateTime start{2024, 3, 7, 10, 0, 0, DateTimeKind::Utc};
  GameServerData game;
  // Declared after game, so the container goes first and never refers to game data that is already
  // gone.
  Container services;
  std::vector<std::string> heard;
};

TEST_F(TimeTest, TheWholeGameCanBeMovedAheadAndStaysThere) {
  EXPECT_EQ(Time().GetTime(), start);
  Time().CheatTime(TimeSpan::FromDays(1));
  Time().CheatTime(TimeSpan::FromMinutes(-10));
  EXPECT_EQ(Time().GetTime(), start.AddDays(1).AddMinutes(-10));
  // The Unix time stays with the device's clock and ignores the shift.
  EXPECT_EQ(TimeManager::GetUnixTimeStampNow(), start.ToUnixSeconds());
  EXPECT_TRUE(game.SaveQueued);

  // The shift is part of the saved game: a new time manager given the reloaded data tells the same
  // time.
  GameServerData loaded;
  loaded.FromJson(game.ToJson());
  Container later;
  later.BindInstance<GameServerData>(loaded);
  later.Bind<TimeManager>();
  EXPECT_EQ(later.Get<TimeManager>().GetTime(), Time().GetTime());

  // With no game data bound there is nowhere to keep the shift, and CheatTime changes nothing.
  Container without;
  without.Bind<TimeManager>();
  without.Get<TimeManager>().CheatTime(TimeSpan::FromDays(1));
  EXPECT_EQ(without.Get<TimeManager>().GetTime(), start);
}

// Each part is tried at its first and last second. The next visit is at 6, 12 or 18 o'clock; hour
// 30, counted from local midnight, is 6 o'clock the next morning.
TEST_F(TimeTest, TheDayHasFourPartsAndThreeVisits) {
  using enum TimeOfDay;
  const struct {
    int32_t hour, minute, second;
    TimeOfDay expected;
    int32_t nextHour;
  } cases[] = {{0, 0, 0, Night, 6},  {5, 59, 59, Night, 6},  {6, 0, 0, Dawn, 12},  {11, 59, 59, Dawn, 12},
               {12, 0, 0, Noon, 18}, {17, 59, 59, Noon, 18}, {18, 0, 0, Dusk, 30}, {23, 59, 59, Dusk, 30}};
  for (const auto& time : cases) {
    // Built as local time and then converted, so the result doesn't depend on the time zone of the
    // machine.
    const DateTime local(2024, 3, 7, time.hour, time.minute, time.second, DateTimeKind::Local);
    DateTime::SetUtcNow(local.ToUniversalTime());
    EXPECT_TRUE(Time().IsTimeOfDay(time.expected)) << time.hour;
    EXPECT_EQ(Time().GetNextInteractionTime(), local.Date().AddHours(time.nextHour)) << time.hour;
  }
  // The clock still stands at 23:59:59, from the last case.
  EXPECT_TRUE(Time().IsTimeOfDay("dusk"));
  EXPECT_FALSE(Time().IsTimeOfDay("dawn"));
}

TEST_F(TimeTest, TimesAreCountedAndWritten) {
  EXPECT_EQ(Time().GetRemainingTimeUntil(start.AddSeconds(5)), TimeSpan::FromSeconds(5));
  EXPECT_EQ(Time().GetRemainingTimeUntil(start.AddSeconds(-5)), TimeSpan());
  // 9,999,999 ticks are one short of a full second, and the fraction is cut off, not rounded.
  EXPECT_EQ(TimeManager::GetUnixTimeStampFromUTCDateTime(DateTime(1970, 1, 2) + TimeSpan(9'999'999)), 86'400);
  EXPECT_EQ(TimeManager::GetDateTimeFromUnixTimestamp(86'400), DateTime(1970, 1, 2));
  // What lies below a millisecond is kept: 12,345,678 ticks are 1 second, 234 milliseconds and
  // 5,678 ticks.
  EXPECT_EQ(TimeManager::Midnight(start + TimeSpan(12'345'678), 1), DateTime(2024, 3, 8) + TimeSpan(5'678));
  // Hour and minute are replaced, but the seconds stay: 10:00:07 becomes 20:30:07 on the next day.
  EXPECT_EQ(TimeManager::DateTimeAtTime(start.AddSeconds(7), 1, 20, 30), DateTime(2024, 3, 8, 20, 30, 7));

  const TimeSpan long_(1, 2, 3, 4), short_(5, 3, 9);
  EXPECT_EQ(TimeManager::GetTimeString(long_, true), "1:02:03:04");
  EXPECT_EQ(TimeManager::GetTimeString(short_, false), "05:03");
  EXPECT_EQ(TimeManager::GetFriendlyTimeString(long_, false), "1d2h3m");
  // Parts that are zero are left out, so no minutes appear, and a span of nothing gives an empty
  // text.
  EXPECT_EQ(TimeManager::GetFriendlyTimeString(TimeSpan(2, 0, 5), true), "2h5s");
  EXPECT_EQ(TimeManager::GetFriendlyTimeString(TimeSpan(), true), "");
  EXPECT_EQ(TimeManager::GetEventCountdownTimeString(long_), "1 Day");
  EXPECT_EQ(TimeManager::GetEventCountdownTimeString(TimeSpan(2, 0, 0, 0)), "2 Days");
  EXPECT_EQ(TimeManager::GetEventCountdownTimeString(short_), "05:03:09");
}

// Until the first replay a tick is silent. Three moments make two spans, and each is announced
// before it is played, in order.
TEST_F(TimeTest, TheBeatBeginsWithTheFirstReplay) {
  Listen();
  EXPECT_THAT(TickAt(100), IsEmpty());
  Ticks().TickTimeChunks({start, start.AddSeconds(50), start.AddSeconds(100)});
  EXPECT_THAT(heard, ElementsAre("before 0 50", "chunk 0 50", "before 50 100", "chunk 50 100"));
  EXPECT_THAT(TickAt(100), ElementsAre("back since 0"));  // the replay doesn't count as a tick
  EXPECT_THAT(TickAt(101.5), ElementsAre("tick"));
}

TEST_F(TimeTest, ATickAfterMoreThanASecondAReturnAfterMoreThanThree) {
  Listen();
  // A replay without any spans is enough to start the beat.
  Ticks().TickTimeChunks({});
  EXPECT_THAT(TickAt(0.4), IsEmpty());
  EXPECT_THAT(TickAt(1), IsEmpty());
  EXPECT_THAT(TickAt(1.2), ElementsAre("tick"));
  // Exactly one second after the last tick is too early, and exactly three, from 1.2 to 4.2, is
  // still a plain tick. At 7.21 the gap is 3.01, which counts as a return.
  EXPECT_THAT(TickAt(2.2), IsEmpty());
  EXPECT_THAT(TickAt(4.2), ElementsAre("tick"));
  EXPECT_THAT(TickAt(7.21), ElementsAre("back since 4.2"));
  EXPECT_THAT(TickAt(1), IsEmpty());  // the device's clock was set back
  EXPECT_THAT(TickAt(2.1), ElementsAre("tick"));
  // A tenth of a second passes on the device, but the beat follows the game's shifted clock and
  // sees a whole day go by.
  Time().CheatTime(TimeSpan::FromDays(1));
  EXPECT_THAT(TickAt(2.2), ElementsAre("back since 2.1"));
}

// Any date in the stored text, also one of which no test knows. "Never" has fewer digits, or more.
const std::regex StoredDate(R"x("_iDT":(\d{18})\b)x");

// Copies the text and adds 365 days to the stored dates, or just to the one whose index is given;
// the others are written back unchanged. Each round copies up to the digits, writes the new number
// and goes on behind the match.
std::string PutAYearAhead(const std::string& json, std::optional<std::size_t> only = {}) {
  std::string ahead;
  auto rest = json.begin();
  std::size_t index = 0;
  for (std::smatch date; std::regex_search(rest, json.end(), date, StoredDate); rest = date[0].second) {
    const TimeSpan by = TimeSpan::FromDays(only.value_or(index) == index ? 365 : 0);
    ahead.append(rest, date[1].first).append(std::to_string(std::stoll(date.str(1)) + by.Ticks));
    ++index;
  }
  return ahead.append(rest, json.end());
}

TEST_F(TimeTest, AfterAClockThatWasAYearAheadNothingWaitsLongerThanBefore) {
  // Lists how long each stored date still lies ahead, in the order of the text, with zero for
  // those that have passed. The same index therefore means the same date in two lists.
  const auto waits = [this] {
    std::vector<TimeSpan> spans;
    const std::string json = game.ToJson();
    for (std::sregex_iterator date(json.begin(), json.end(), StoredDate), end; date != end; ++date)
      spans.push_back(std::max(DateTime::FromFileTimeUtc(std::stoll(date->str(1))) - Time().GetTime(), TimeSpan()));
    return spans;
  };
  game.FromJson(*Files::Read("tests/data/saves/version_15.json"));
  const DateTime now = game.ShopData.LastRotatingBundleRefresh;
  DateTime::SetUtcNow(now);
  const std::string json = game.ToJson();
  const std::vector<TimeSpan> before = waits();
  // Makes sure that at least four dates really lie ahead; a list of zeros would prove nothing.
  ASSERT_GT(std::ranges::count_if(before, [](TimeSpan wait) { return wait > TimeSpan(); }), 3);

  // Save and clock are both a year ahead, so the waits are as before. Setting the clock back must
  // move the dates along with it.
  game.FromJson(PutAYearAhead(json));
  DateTime::SetUtcNow(now.AddDays(365));
  Ticks().Tick();
  EXPECT_EQ(waits(), before);
  DateTime::SetUtcNow(now);
  Ticks().Tick();
  EXPECT_EQ(waits(), before) << "nor shorter";

  DateTime::SetUtcNow(DateTime(1970, 1, 1));  // its battery was empty
  Ticks().Tick();
  DateTime::SetUtcNow(now);
  Ticks().Tick();
  EXPECT_EQ(waits(), before);

  // One date at a time is ahead while the others are right. The wait may get shorter here, but
  // none may grow.
  for (std::size_t date = 0; date < before.size(); ++date) {  // as older builds have left them
    game.FromJson(PutAYearAhead(json, date));
    Ticks().FollowClockBack();
    const std::vector<TimeSpan> after = waits();
    for (std::size_t i = 0; i < before.size(); ++i) EXPECT_LE(after[i], before[i]) << date << ": " << i;
  }
}

TEST_F(TimeTest, AClockThatWasAheadOnlyWhereNothingTicksIsKnownAtTheNextStart) {
  DateTime::SetUtcNow(start.AddDays(10));
  Ticks().Tick();
  game.LiveStreamData.FirstDoubleInCooldown = Time().GetTime();
  // The last played time gives no hint that the clock was fast, yet the cooldown must still come
  // back to the start. Reading the game from its own JSON stands for the next start.
  game.ActiveBuffData.LastPlayedTime = start;
  game.FromJson(game.ToJson());
  DateTime::SetUtcNow(start);
  Ticks().FollowClockBack();
  EXPECT_EQ(game.LiveStreamData.FirstDoubleInCooldown.DateTime(), start);
}

// A pause is told twice, first as paused and then as a change; the return is told just as a
// change.
TEST_F(TimeTest, ThePhonesSignalsReachTheGame) {
  GameRuntimeManager runtime;
  runtime.OnAppPauseChanged.Add(
      *this, [this](bool isPaused) { heard.push_back(isPaused ? "changed: paused" : "changed: back"); });
  runtime.OnAppPaused.Add(*this, [this] { heard.emplace_back("paused"); });
  runtime.OnAppFocusChange.Add(*this, [this](bool hasFocus) { heard.push_back(hasFocus ? "focus" : "no focus"); });
  Device::Current().OnFocus(false);
  Device::Current().OnPause(true);
  Device::Current().OnPause(false);
  EXPECT_THAT(heard, ElementsAre("no focus", "paused", "changed: paused", "changed: back"));

  // The token is given out once and then refused until it is reset.
  EXPECT_TRUE(runtime.GetFirstLoadToken());
  EXPECT_FALSE(runtime.GetFirstLoadToken());
  runtime.DebugResetFirstLoad();
  EXPECT_TRUE(runtime.GetFirstLoadToken());
}

}  // namespace
