#pragma once
#include <map>
#include <optional>
#include <string>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/core/run/task.h"
#include "services/model/videos/advertising_manager.h"
#include "services/model/videos/video_event_args.h"

class IAnalytics;

// Follows one video at a time on the phone's advertising service, and makes one result of the two things that the
// service tells in either order: whether it pays, and that it has closed. App-wide; features use the VideoAdPlayer.
class RewardedVideoManager : public Tracked, private RewardedVideoPlayer {
 public:
  explicit RewardedVideoManager(Container& container);

  void InitializeAdvertisingManager();  // no video is available before; throws without an app key
  void ApplyDataSharingConsent(bool allowSharing);
  void SetPause(bool paused);
  void ShowIntegrationAnalysisResults();
  void ProcessOfferwallRewards(const std::map<std::string, std::string>&) {}  // the game has no wall of offers

  bool IsVideoAvailable() const;
  bool IsWatchingVideo() const { return _isWatchingVideo; }
  std::string CurrentTag() const { return _request ? _request->Tag : ""; }
  void ShowVideo(const std::string& tag);
  void GiveUpOpenRequest();  // it gets its result now: an error, unless it has been granted

  Event<> OnAvailable, OnUnavailable, OnStart, OnEnd;
  Event<const VideoEventArgs&> OnFinish;

 private:
  struct Request {
    std::string Tag;
    std::optional<bool> IsGranted = {};
    bool HasEnded = false;
  };

  std::optional<std::string> AppId() const override;
  std::optional<std::string> UserId() const override;
  void OnInitialised() override;
  void OnVideoAvailable() override;
  void OnVideoUnavailable() override;
  void OnVideoStart() override;
  void OnVideoEnd() override;
  void OnVideoReward(const std::string& msg) override;

  bool CheckInitialised() const;
  void FinishWhenComplete();
  void Finish(bool isGranted);

  Container& _container;
  IAnalytics& _analytics;
  std::optional<AdvertisingManager> _advertisingManager;
  bool _isWatchingVideo = false;
  std::optional<Request> _request;
  TaskRun _patience;
};
