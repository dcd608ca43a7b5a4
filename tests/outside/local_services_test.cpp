#include <gmock/gmock.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

#include "engine/core/frame.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/i_analytics_service.h"
#include "engine/outside/phone/i_gallery_service.h"
#include "engine/outside/phone/i_games_service.h"
#include "engine/outside/phone/i_notification_service.h"
#include "engine/outside/phone/i_rewarded_video_service.h"
#include "engine/outside/phone/i_web_view.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class LocalServicesTest : public testing::Test {
 protected:
  LocalServicesTest() { Files::SetDataFolder(_folder); }
  ~LocalServicesTest() override { std::filesystem::remove_all(_folder); }

  template <class T>
  Callback<T> Into(std::optional<T>& answer) {
    return Callback<T>([&answer](T value) { answer = value; });
  }
  static void Wait(const auto& answer) {
    EXPECT_FALSE(answer) << "An answer comes in a later frame";
    for (int i = 0; i < 500 && !answer; ++i) {
      Frame::Run(0.01);
      if (!answer) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ASSERT_TRUE(answer);
  }

  const std::string _folder = std::filesystem::temp_directory_path() / ("services-" + std::to_string(getpid()));
};

TEST_F(LocalServicesTest, AVideoPaysAsATestWantsIt) {
  struct Diary : Tracked {
    std::vector<std::string> lines;
  } diary;
  LocalRewardedVideoService videos;
  const auto note = [&](Event<>& event, const char* what) {
    event.Add(diary, [&diary, what] { diary.lines.emplace_back(what); });
  };
  note(videos.OnOpened, "opened");
  note(videos.OnClosed, "closed");
  note(videos.OnShowFailed, "failed");
  videos.OnRewarded.Add(diary, [&](const std::string& placement) { diary.lines.push_back("reward " + placement); });
  const auto watch = [&](LocalRewardedVideoService::Ending ending) {
    diary.lines.clear();
    videos.Next = ending;
    videos.ShowRewardedVideo("Speedup");
    for (int i = 0; i < 40; ++i) Frame::Run(0.1);
    return diary.lines;
  };
  using enum LocalRewardedVideoService::Ending;

  EXPECT_FALSE(videos.IsRewardedVideoAvailable());
  EXPECT_THAT(watch(Rewarded), ElementsAre("failed", "closed"));
  videos.Initialise("key", "player");
  Frame::Run(0.1);
  EXPECT_THAT(watch(Rewarded), ElementsAre("opened", "reward Speedup", "closed"));
  EXPECT_THAT(watch(Skipped), ElementsAre("opened", "closed"));
  EXPECT_THAT(watch(Failed), ElementsAre("failed", "closed"));
}

TEST_F(LocalServicesTest, AchievementsAreKeptAndNeverFallBack) {
  {
    LocalGamesService games({"bake", "feed"});
    games.ReportProgress("bake", 30, {});
    games.ReportProgress("bake", 20, {});
    games.Unlock("feed", {});
    std::optional<bool> isKnown;
    games.Unlock("bark", Into(isKnown));
    Wait(isKnown);
    EXPECT_FALSE(*isKnown);
  }
  LocalGamesService games({"bake", "feed"});
  std::optional<std::vector<IGamesService::Achievement>> achievements;
  games.LoadAchievements(Into(achievements));
  Wait(achievements);
  ASSERT_EQ(achievements->size(), 2u);
  EXPECT_FALSE(achievements->at(0).IsCompleted);
  EXPECT_TRUE(achievements->at(1).IsCompleted);
  EXPECT_NE(Files::Read(_folder + "/games_service.json")->find("30"), std::string::npos);
}

TEST_F(LocalServicesTest, PicturesAreSavedOnlyWithPermission) {
  LocalGalleryService gallery;
  const SharedBytes picture(std::make_shared<const std::string>("picture"));
  const auto save = [&] {
    std::optional<std::optional<std::string>> path;
    gallery.SaveImage(picture, "Dogs", "1.png", Into(path));
    Wait(path);
    return *path;
  };
  gallery.Current = IGalleryService::Permission::Denied;
  EXPECT_FALSE(save());
  std::optional<IGalleryService::Permission> permission;
  gallery.RequestPermission(Into(permission));
  Wait(permission);
  EXPECT_EQ(Files::Read(save().value()), "picture");
  std::filesystem::create_directories(_folder + "/gallery/Dogs/1.png.new");  // as when the disk is full
  EXPECT_FALSE(save());
}

TEST_F(LocalServicesTest, WhatIsScheduledAndCountedStandsInFiles) {
  LocalNotificationService notifications;
  notifications.Send("main", {"Bagel", "misses you", "icon", DateTime(2024, 3, 7, 7)});
  EXPECT_NE(Files::Read(LocalNotificationService::Path())->find("2024-03-07T07:00:00"), std::string::npos);
  notifications.CancelAll();
  EXPECT_THAT(notifications.GetScheduled(), IsEmpty());
  EXPECT_EQ(Files::Read(LocalNotificationService::Path())->find("Bagel"), std::string::npos);

  LocalAnalyticsService analytics;
  std::optional<IAnalyticsService::Status> status;
  analytics.Start(Into(status));
  Wait(status);
  analytics.LogEvent("TutorialStarted", {{"TutorialID", "FEED"}});
  EXPECT_EQ(Files::Read(LocalAnalyticsService::Path()), "TutorialStarted {\"TutorialID\":\"FEED\"}\n");
}

TEST_F(LocalServicesTest, AWebViewThatEndsLoadsNothingMore) {
  struct : Tracked {
    int loaded = 0;
  } page;
  LocalWebViewService service;
  for (const bool lives : {true, false}) {
    auto view = service.Create();
    view->OnLoaded.Add(page, [&] { ++page.loaded; });
    view->Load("https://example.org/news");
    if (!lives) view.reset();
    Frame::Run(0.1);
    Frame::Run(0.1);
  }
  EXPECT_EQ(page.loaded, 1);
}

}  // namespace
