#pragma once
#include <optional>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "services/model/videos/video_event_args.h"

class AssetBundleManager;
class RewardedVideoManager;
struct ApplicationSettings;

// Videos that pay when they are watched. App-wide; there are none in the first seconds after the start.
//
//   if (!_videoAdPlayer.IsVideoAvailable()) return _popupController.ShowAdNotReady();
//   _videoAdPlayer.ShowVideo({*this, [this](const VideoEventArgs& video) { PayIfWatched(video); }}, "Speedup");
class VideoAdPlayer : public Tracked {
 public:
  explicit VideoAdPlayer(Container& container);

  bool IsVideoAvailable() const;  // always, with FakeAdWatches
  bool CanPlayAd() const;         // a real one, and none is playing

  // Answered once; not at all when none can be played just now.
  void ShowVideo(Callback<const VideoEventArgs&> onComplete, const std::string& requesterID);

  Event<> OnVideoWatchedSuccessfully;

 private:
  void ShowWaitingVideo();
  void HandleFinish(const VideoEventArgs& video);

  RewardedVideoManager& _rewardedVideoManager;
  const ApplicationSettings& _applicationSettings;
  AssetBundleManager& _assetBundleManager;
  Callback<const VideoEventArgs&> _onCompleteAction;
  std::optional<std::string> _waitingTag;  // of a request for which memory is still being freed
  bool _isPlaying = false;                 // from the request until the video is over
};
