#pragma once
#include <optional>
#include <string>

#include "engine/core/container.h"
#include "engine/core/event.h"
#include "engine/core/task.h"
#include "services/model/videos/video_event_args.h"

class IAnalytics;
class IRewardedVideoService;
class PlayerAccountManager;

// Follows one video at a time on the phone's advertising service, and makes one result of the two things that the
// service tells in either order: whether it pays, and that it has closed. App-wide; features use the VideoAdPlayer.
class RewardedVideoManager : public Tracked {
 public:
  explicit RewardedVideoManager(Container& container);

  void InitializeAdvertisingManager();  // no video is available before
  void ApplyDataSharingConsent(bool allowSharing);
  void SetPause(bool paused);

  bool IsVideoAvailable() const;
  bool IsWatchingVideo() const { return _isWatchingVideo; }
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

  bool CheckInitialised() const;
  void OnVideoAvailable();
  void OnVideoUnavailable();
  void OnVideoStart();
  void OnVideoEnd();
  void OnVideoReward(const std::string& msg);
  void FinishWhenComplete();
  void Finish(bool isGranted);

  IRewardedVideoService& _service;
  PlayerAccountManager& _playerAccountManager;
  IAnalytics& _analytics;
  bool _isInitialised = false, _isWatchingVideo = false;
  std::optional<Request> _request;
  TaskRun _patience;
};
