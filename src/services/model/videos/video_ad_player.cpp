/*
 * Plays one rewarded video for a caller and hands back its result. With faked watches ShowVideo
 * answers at once; otherwise it keeps the callback and the tag, has unused assets unloaded, and
 * ShowWaitingVideo then starts the video. HandleFinish passes the outcome to the kept callback.
 */
#include "services/model/videos/video_ad_player.h"

#include "app/settings/application_settings.h"
#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "services/model/videos/rewarded_video_manager.h"

VideoAdPlayer::VideoAdPlayer(Container& container)
    : _rewardedVideoManager(container.Get<RewardedVideoManager>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _assetBundleManager(container.Get<AssetBundleManager>()) {
  // The callback stays, as the result may come after the video has closed.
  _rewardedVideoManager.OnEnd.Add(*this, [this] { _isPlaying = false; });
  _rewardedVideoManager.OnFinish.Add<&VideoAdPlayer::HandleFinish>(*this);
}

bool VideoAdPlayer::IsVideoAvailable() const {
  return _applicationSettings.FakeAdWatches() || _rewardedVideoManager.IsVideoAvailable();
}

bool VideoAdPlayer::CanPlayAd() const {
  // Faked watches don't count here, unlike in IsVideoAvailable.
  return _rewardedVideoManager.IsVideoAvailable() && !_rewardedVideoManager.IsWatchingVideo();
}

void VideoAdPlayer::ShowVideo(Callback<const VideoEventArgs&> onComplete, const std::string& requesterID) {
  Log::Plain(
      Format("VideoAdPlayer - _onCompleteAction exists: {0}, IsWatchingVideo: {1}, IsVideoAvailable: {2}",
             {static_cast<bool>(_onCompleteAction), _rewardedVideoManager.IsWatchingVideo(), IsVideoAvailable()}));
  if (_applicationSettings.FakeAdWatches()) {
    Log::Plain("VideoAdPlayer - Faking add watch");
    const VideoResult result = _applicationSettings.FakeAdResult;
    return onComplete({result, result == VideoResult::Completed});
  }
  if (_isPlaying) Log::Warning("#AD#Video playback requested, but there is another video not yet finished.");
  if (!CanPlayAd()) return;

  _rewardedVideoManager.GiveUpOpenRequest();  // its own caller hears of that
  // The manager doesn't know a request that still waits for memory, so it is failed here, while
  // _onCompleteAction is still its own.
  if (_waitingTag) HandleFinish({VideoResult::Error, false, *std::exchange(_waitingTag, std::nullopt)});
  _isPlaying = true;
  _onCompleteAction = std::move(onComplete);
  _waitingTag = requesterID;
  _assetBundleManager.UnloadUnusedAssets({*this, [this] { ShowWaitingVideo(); }});
}

void VideoAdPlayer::ShowWaitingVideo() {
  // After two quick requests, the first unload to finish shows the newer tag and the second finds
  // nothing.
  if (!_waitingTag) return;
  _rewardedVideoManager.ShowVideo(*std::exchange(_waitingTag, std::nullopt));
  Log::Plain("#AD#Showing video with callback");
}

void VideoAdPlayer::HandleFinish(const VideoEventArgs& video) {
  Log::Plain("#AD# Video finished");
  _isPlaying = false;
  // Taken out before the call, so that the callback can ask for another video and its new callback
  // survives.
  std::exchange(_onCompleteAction, {})(video);
  if (!video.ShouldGiveReward) return;
  Log::Plain("#AD# Watching success");
  OnVideoWatchedSuccessfully();
}
