/*
 * Checks the authored content in backend/content against the rules that the game's data has to
 * meet, without starting a server. The tests share one Authored object, loaded at the first call
 * of Shipped(), and compare it with JSON files under assets and with the packer's constant. The
 * tests of events and news ask it about chosen moments, so today's date has no influence. The
 * paths are relative, so the tests have to run from the folder that holds backend and assets.
 */
#include "backend/authored.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <map>
#include <set>

#include "engine/core/data/document.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/files.h"
#include "engine/outside/packed_files.h"

namespace {

constexpr int64_t Day = 24 * 60 * 60;

// The files that players get.
const Authored& Shipped() {
  static const Authored authored("backend/content");
  return authored;
}

TEST(Authored, SomethingIsAlwaysGoingOnAndStaysWithItsId) {
  const int64_t start = DateTime(2026, 3, 1).ToUnixSeconds();
  std::map<std::string, int64_t> running;  // id to the start of its run
  // Steps of a quarter day over 120 days give 480 moments, each compared only with the one before
  // it. A run that ended drops out of running, so its ID may come back later with another start.
  for (int64_t now = start; now < start + 120 * Day; now += Day / 4) {
    std::map<std::string, int64_t> next;
    int64_t last = 0;
    for (const Authored::EventCycle& event : Shipped().Events)
      for (const auto& run : event.Around(now)) {
        last = std::max(last, run.End);
        if (run.Start <= now && now < run.End) {
          EXPECT_TRUE(next.emplace(run.ID, run.Start).second) << run.ID << " runs twice";
          if (running.contains(run.ID)) EXPECT_EQ(running[run.ID], run.Start) << run.ID << " moved while it ran";
        }
      }
    EXPECT_GE(next.size(), 2u);
    EXPECT_GT(last, now + 28 * Day) << "who stays offline has nothing to come";
    running = next;
  }
}

TEST(Authored, TheCalendarNamesTheRowsOfTheSchedule) {
  // Multisets, so that an ID named twice in the calendar also needs two rows.
  std::multiset<std::string> named, rows;
  for (const Authored::EventCycle& event : Shipped().Events) named.insert(event.IDs.begin(), event.IDs.end());
  const Document schedule = Document::Parse(Files::Read("assets/downloads/EventScheduleData.json").value());
  for (const Document& row : schedule["rows"].Items())
    if (row["ID"].Exists()) rows.insert(row["ID"].AsText());
  EXPECT_EQ(named, rows);
}

TEST(Authored, EveryStoreLoadsTheContentThatThePackerWrites) {
  for (const char* store : {"dlcVersionsiOS", "dlcVersionsAndroid", "dlcVersionsAmazon"})
    EXPECT_EQ(Shipped().Settings["settings"][store][0]["dlcVersion"].AsText(), PackedFiles::ContentVersion) << store;
}

TEST(Authored, GiftsAndTextsFitTheirPlace) {
  // A copy, since the coupons' letters are appended below. That happens after the ID check, which
  // therefore leaves them out.
  std::vector<Authored::Letter> letters = Shipped().Letters;
  std::set<std::string> ids;
  for (const Authored::Letter& letter : letters) EXPECT_TRUE(!letter.ID.empty() && ids.insert(letter.ID).second);
  for (const Authored::Coupon& coupon : Shipped().Coupons) letters.push_back(coupon.Letter);
  for (const Authored::Letter& letter : letters) {
    EXPECT_FALSE(letter.Message.empty());
    EXPECT_LE(letter.Message.size(), 120u) << letter.Message;
    EXPECT_GT(letter.Amount, 0) << letter.Message;
    // "Item|BONE" gives "Item", which differs from the whole gift and so has to be in the second
    // set. "SC" has no bar, find returns npos and substr keeps it all, so it counts as alone.
    const std::string type = letter.Gift.substr(0, letter.Gift.find('|'));
    const bool isAlone = type == letter.Gift;
    EXPECT_TRUE(
        isAlone
            ? std::set<std::string>({"N", "HC", "SC"}).contains(type)
            : std::set<std::string>({"Item", "UnlockRecipe", "Dog", "Furniture", "DogSkin", "Bundle"}).contains(type))
        << letter.Gift;
  }
  for (const Authored::Post& post : Shipped().NewsAt(0)) {
    EXPECT_NO_THROW(DateTime::Parse(post.Date));
    ASSERT_FALSE(post.Texts.empty());
    EXPECT_EQ(post.Texts[0].Language, "en");
    if (!post.Rewards.empty()) EXPECT_FALSE(post.Texts[0].Button.empty()) << "nobody could take the rewards";
    if (!post.Picture.empty()) EXPECT_TRUE(std::filesystem::exists("backend/content/pictures/" + post.Picture));
  }
}

TEST(Authored, TheNewsComeRoundWithTheYear) {
  const auto datesAt = [](DateTime now) {
    std::vector<std::string> dates;
    for (int32_t newest = 0;
         const Authored::Post& post : Shipped().NewsAt(DateTime(now.Ticks(), DateTimeKind::Utc).ToUnixSeconds())) {
      // exchange hands out the previous ID while it stores this one, so the IDs must rise
      // strictly, starting above 0.
      EXPECT_GT(post.ID, std::exchange(newest, post.ID)) << "nobody would hear of it";
      dates.push_back(post.Date);
    }
    return dates;
  };
  using testing::ElementsAre;
  // An hour before 15 December the yearly post still bears last year's date and comes first; at
  // midnight it becomes the newest.
  EXPECT_THAT(datesAt(DateTime(2026, 12, 14, 23)),
              ElementsAre("2025-12-15", "2026-02-09", "2026-03-23", "2026-10-06", "2026-11-10"));
  EXPECT_THAT(datesAt(DateTime(2026, 12, 15)),
              ElementsAre("2026-02-09", "2026-03-23", "2026-10-06", "2026-11-10", "2026-12-15"));
}

TEST(ShippedPages, AreThereForTheGamesButtons) {
  const Document settings = Document::Parse(Files::Read("assets/settings/application.json").value());
  for (const char* page : {"PrivacyPolicyURL", "TermsOfService", "DoNotSellURL"})
    EXPECT_TRUE(Files::Exists("backend/content" + settings[page].AsText("/nothing"))) << page;
}

}  // namespace
