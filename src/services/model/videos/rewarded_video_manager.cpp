#include "services/model/videos/rewarded_video_manager.h"

#include "app/analytics/i_analytics.h"
#include "app/time/game_runtime_manager.h"
#include "engine/core/frame.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/outside/phone/i_rewarded_video_service.h"
#include "platform/accounts/player_account_manager.h"

namespace {
constexpr double Patience = 3;  // seconds
constexpr char Failure[] = "ERROR";
}  // namespace

RewardedVideoManager::RewardedVideoManager(Container& container)
    : _service(container.Get<IRewardedVideoService>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _analytics(container.Get<IAnalytics>()) {
  container.Get<GameRuntimeManager>().OnAppPauseChanged.Add<&RewardedVideoManager::SetPause>(*this);
}

void RewardedVideoManager::InitializeAdvertisingManager() {
  if (std::exchange(_isInitialised, true)) return;
  _analytics.LogAnalytic("InitialisingAds");
  _service.OnInitialised.Add(*this, [this] { _analytics.LogAnalytic("InitialisedAds"); });
  _service.OnAvailable.Add<&RewardedVideoManager::OnVideoAvailable>(*this);
  _service.OnUnavailable.Add<&RewardedVideoManager::OnVideoUnavailable>(*this);
  _service.OnOpened.Add<&RewardedVideoManager::OnVideoStart>(*this);
  _service.OnClosed.Add<&RewardedVideoManager::OnVideoEnd>(*this);
  _service.OnRewarded.Add<&RewardedVideoManager::OnVideoReward>(*this);
  _service.OnShowFailed.Add(*this, [this] { OnVideoReward(Failure); });
  _service.Initialise("", {IRewardedVideoService::AdUnit::RewardedVideo});
  _service.SetUserId(_playerAccountManager.UserID());
}

bool RewardedVideoManager::CheckInitialised() const {
  if (!_isInitialised) Log::Error("Advertising manager does not exist yet");
  return _isInitialised;
}

void RewardedVideoManager::ApplyDataSharingConsent(bool allowSharing) {
  if (CheckInitialised()) _service.SetMetaData("do_not_sell", allowSharing ? "false" : "true");
}

void RewardedVideoManager::SetPause(bool paused) {
  if (_isInitialised) _service.SetPaused(paused);
}

bool RewardedVideoManager::IsVideoAvailable() const { return _isInitialised && _service.IsRewardedVideoAvailable(); }

void RewardedVideoManager::OnVideoAvailable() {
  Log::Plain("Rewarded video available");
  OnAvailable();
}

void RewardedVideoManager::OnVideoUnavailable() {
  Log::Plain("Rewarded video unavailable");
  OnUnavailable();
}

// --- one video

void RewardedVideoManager::ShowVideo(const std::string& tag) {
  if (!CheckInitialised()) return;
  GiveUpOpenRequest();
  _request = {.Tag = tag};
  _analytics.LogAnalytic("VideoStart");
  _service.ShowRewardedVideo(tag);
}

void RewardedVideoManager::OnVideoStart() {
  Log::Plain("Video started");
  _isWatchingVideo = true;
  OnStart();
}

void RewardedVideoManager::OnVideoEnd() {
  _isWatchingVideo = false;
  OnEnd();
  if (!_request) return;
  _request->HasEnded = true;
  FinishWhenComplete();
}

void RewardedVideoManager::OnVideoReward(const std::string& msg) {
  Log::Plain(
      Format("Video finished with placement: {0}, OnFinish has callback: {1}, IsVideoAvailable: {2}, CurrentTag: {3}",
             {msg, static_cast<bool>(OnFinish), IsVideoAvailable(), _request ? _request->Tag : ""}));
  _isWatchingVideo = false;
  if (!_request) return;
  _request->IsGranted = msg != Failure;
  FinishWhenComplete();
}

// A video that is left early is never decided, and one that fails may never close. One that pays is waited for.
void RewardedVideoManager::FinishWhenComplete() {
  _patience.Stop();
  if (_request->HasEnded && _request->IsGranted) return Finish(*_request->IsGranted);
  if (_request->IsGranted != true)
    _patience = Frame::Tasks().After(*this, UnscaledSeconds(Patience), [this] { GiveUpOpenRequest(); });
}

void RewardedVideoManager::GiveUpOpenRequest() {
  if (_request) Finish(_request->IsGranted == true);
}

void RewardedVideoManager::Finish(bool isGranted) {
  _patience.Stop();
  const std::string tag = std::exchange(_request, std::nullopt)->Tag;
  if (isGranted && tag.empty()) _analytics.LogAnalytic("VideoWatched");
  if (isGranted && !tag.empty()) _analytics.LogAnalytic("VideoWatched", {{"Tag", tag}});
  OnFinish({isGranted ? VideoResult::Completed : VideoResult::Error, isGranted, tag});
}
