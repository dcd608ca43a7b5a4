/*
 * Tests how rewarded videos are started, offered and settled, without the game's scenes. A request
 * goes through the ad player to a local service that ends the video in a chosen way, and the
 * answer comes back as one result with the request's tag. The service also keeps what it was told,
 * such as key, consent and placements, for the tests to read. StartAds has to come before a
 * request, or that request is dropped.
 */
#include "app/analytics/analytics_manager.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/local/local_rewarded_video_service.h"
#include "services/model/videos/ad_settings.h"
#include "services/model/videos/rewarded_video_manager.h"
#include "services/model/videos/video_ad_player.h"
#include "tests/game/app_fixture.h"

using enum LocalRewardedVideoService::Ending;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class VideosTest : public AppTest {
 protected:
  LocalRewardedVideoService& Service() { return Get<LocalRewardedVideoService>(); }
  RewardedVideoManager& Manager() { return Get<RewardedVideoManager>(); }
  void StartAds() {
    // A video of one second, which the waiting times in the tests are reckoned from.
    Service().Seconds = 1;
    Manager().InitializeAdvertisingManager();
    Play(0.2);
  }
  void Request(const std::string& tag) {
    const auto note = [this, tag](const VideoEventArgs& video) {
      EXPECT_EQ(video.Tag, tag);
      // Every video that pays nothing is reported as an error, a skipped one included.
      EXPECT_EQ(video.Result, video.ShouldGiveReward ? VideoResult::Completed : VideoResult::Error);
      _results.push_back(tag + (video.ShouldGiveReward ? " pays" : " failed"));
    };
    Get<VideoAdPlayer>().ShowVideo(note, tag);
  }
  std::vector<std::string> TakeResults() { return std::exchange(_results, {}); }

 private:
  std::vector<std::string> _results;
};

TEST_F(VideosTest, TheServiceStartsWithTheStoresKeyAndWithoutAnAccount) {
  // Restarts first, so that the key is chosen afresh and nothing of the previous case is left.
  const auto keyAfter = [this](auto change) {
    Restart();
    change(Get<AdSettings>());
    StartAds();
    return Service().Told.AppKey;
  };
  EXPECT_EQ(keyAfter([](AdSettings& ads) { ads.SimulateIOSBuild = true; }), "hollowmere-ios");
  // The device outlives the restart, so the old value is put back before the next case. Otherwise
  // the Amazon case would still run as an iPhone.
  const std::string phone = std::exchange(Device::Current().Platform, "iPhone");
  EXPECT_EQ(keyAfter([](AdSettings&) {}), "hollowmere-ios");
  Device::Current().Platform = phone;
  const std::string maker = std::exchange(Device::Current().Manufacturer, "Amazon");
  EXPECT_EQ(keyAfter([](AdSettings&) {}), "hollowmere-amazon");
  Device::Current().Manufacturer = maker;
  EXPECT_EQ(keyAfter([](AdSettings&) {}), "hollowmere-android");

  EXPECT_TRUE(Manager().IsVideoAvailable());
  EXPECT_TRUE(Service().Told.Consent);
  Manager().ApplyDataSharingConsent(false);
  // The flag is the reverse of consent: sharing refused becomes "true".
  EXPECT_EQ(Service().Told.MetaData["do_not_sell"], "true");
  Device::Current().OnPause(true);
  EXPECT_TRUE(Service().Told.IsPaused);
}

TEST_F(VideosTest, WithoutAKeyNothingStartsAndRequestsAreDropped) {
  Get<AdSettings>().AndroidIrnSrcAppKey.reset();
  EXPECT_THROW(StartAds(), ArgumentError);
  // Nothing was started, so this request gets no answer at all, not even a failure.
  Request("Early");
  Play(5);
  EXPECT_THAT(Service().Told.Units, IsEmpty());
  EXPECT_THAT(TakeResults(), IsEmpty());

  Get<AdSettings>().AndroidIrnSrcAppKey = "";
  StartAds();
  EXPECT_TRUE(Manager().IsVideoAvailable());
}

TEST_F(VideosTest, TheLogTellsOnceWhetherThereIsAVideo) {
  const LogRecorder log;
  StartAds();
  for (const bool isAvailable : {true, false, true}) {
    Service().SetAvailable(isAvailable);
    // Fifteen questions in all, but a line is written only when the answer changes, which makes
    // three.
    for (int asked = 0; asked < 5; ++asked) EXPECT_EQ(Manager().IsVideoAvailable(), isAvailable);
  }
  EXPECT_EQ(std::ranges::count_if(log.Lines(),
                                  [](const LogLine& line) { return line.text.find("Checking") != std::string::npos; }),
            3);
}

TEST_F(VideosTest, EachVideoHasOneResultAndLeavesNothingToTheNext) {
  StartAds();
  // The seconds are how long a case needs until its result is out. A skipped video or one that
  // never reports its closing takes longer than one that pays.
  const std::tuple<LocalRewardedVideoService::Ending, double, const char*> cases[] = {
      {Rewarded, 1.6, "First pays"},
      {ClosedFirst, 1.6, "First pays"},
      {Failed, 0.5, "First failed"},
      {Skipped, 4.2, "First failed"},
      {FailedWithoutClose, 3.6, "First failed"}};
  for (const auto& [ending, seconds, result] : cases) {
    for (const bool waits : {true, false}) {
      SCOPED_TRACE(Format("ending {0}, waits {1}", {static_cast<int32_t>(ending), waits}));
      Service().Next = ending;
      Request("First");
      // Without waiting, the next request comes after 1.6 seconds at the latest: a skipped video,
      // which needs 4.2, is then still unsettled.
      Play(waits ? seconds : std::min(seconds, 1.6));
      if (waits) EXPECT_THAT(TakeResults(), ElementsAre(result));
      Service().Next = Rewarded;
      Request("Next");
      // The new request itself has to settle the old one, so its result is there before any more
      // time is played.
      if (!waits) EXPECT_THAT(TakeResults(), ElementsAre(result));
      Play(5);
      // Had the first video answered a second time, its result would turn up here.
      EXPECT_THAT(TakeResults(), ElementsAre("Next pays"));
    }
  }
}

TEST_F(VideosTest, StrayCallbacksAndRequestsThatCrossDoNoHarm) {
  StartAds();
  // No video is on, so these callbacks have nothing to settle and must leave no result.
  Service().OnShowFailed();
  Service().OnClosed();
  Request("First");
  // Takes the place of the first request, which fails and never reaches the service as a
  // placement.
  Request("Second");
  Play(0.5);
  // The second video is already running, so this request is ignored and gets no result.
  Request("Dropped");
  Play(5);
  EXPECT_THAT(TakeResults(), ElementsAre("First failed", "Second pays"));
  EXPECT_THAT(Service().Told.Placements, ElementsAre("Second"));

  struct Window : Tracked {};
  auto window = std::make_unique<Window>();
  Get<VideoAdPlayer>().ShowVideo({*window, [](const VideoEventArgs&) { ADD_FAILURE() << "it has gone"; }}, "Gone");
  // The callback is bound to the window, so it must not be called once the window is gone.
  window.reset();
  Play(2);

  Service().Seconds = 20;
  Request("Long");
  Play(1);
  // The reward comes after 1 second of 20. At 16 seconds there is still no result, and at 21 the
  // video has ended and pays.
  Service().OnRewarded("Long");
  Play(15);
  EXPECT_THAT(TakeResults(), IsEmpty()) << "a reward waits for the end";
  Play(5);
  EXPECT_THAT(TakeResults(), ElementsAre("Long pays"));
}

}  // namespace
