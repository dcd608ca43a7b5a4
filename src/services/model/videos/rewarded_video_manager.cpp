/*
 * Turns the advertising service's separate messages about a video into a single OnFinish for the
 * request. ShowVideo opens the request, OnVideoStart clears what it has gathered, and
 * OnVideoReward and OnVideoEnd fill in one half each. FinishWhenComplete closes it once both
 * halves are there, or lets a countdown do so. Until InitializeAdvertisingManager has succeeded,
 * there is no video and pauses are dropped.
 */
#include "services/model/videos/rewarded_video_manager.h"

#include "app/analytics/i_analytics.h"
#include "app/settings/device_manager.h"
#include "app/time/game_runtime_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/i_platform_server.h"
#include "services/model/videos/ad_settings.h"

namespace {
constexpr double Patience = 3;  // seconds
}  // namespace

RewardedVideoManager::RewardedVideoManager(Container& container)
    : _container(container), _analytics(container.Get<IAnalytics>()) {
  container.Get<GameRuntimeManager>().OnAppPauseChanged.Add<&RewardedVideoManager::SetPause>(*this);
}

void RewardedVideoManager::InitializeAdvertisingManager() {
  if (_advertisingManager) return;
  _analytics.LogAnalytic("InitialisingAds");
  // The base is private, so the conversion has to happen inside this class; emplace couldn't do
  // it.
  RewardedVideoPlayer& player = *this;
  // If the constructor throws, the optional stays empty and a later call tries again.
  _advertisingManager.emplace(_container.Get<IRewardedVideoService>(), player);
}

std::optional<std::string> RewardedVideoManager::AppId() const {
  const AdSettings& settings = _container.Get<AdSettings>();
  // SimulateIOSBuild picks the iOS key on other devices too, before the platform is asked.
  if (_container.Get<DeviceManager>().IsiOS() || settings.SimulateIOSBuild) return settings.IOSIrnSrcAppKey;
  return _container.Get<IPlatformServer>().IsAmazon() ? settings.AmazonIrnSrcAppKey : settings.AndroidIrnSrcAppKey;
}

// Empty without an account, which is no reason to go without videos.
std::optional<std::string> RewardedVideoManager::UserId() const {
  return _container.Get<PlayerAccountManager>().UserID();
}

void RewardedVideoManager::OnInitialised() { _analytics.LogAnalytic("InitialisedAds"); }

bool RewardedVideoManager::CheckInitialised() const {
  if (!_advertisingManager) Log::Error("Advertising manager does not exist yet");
  return _advertisingManager.has_value();
}

void RewardedVideoManager::ApplyDataSharingConsent(bool allowSharing) {
  if (CheckInitialised()) _advertisingManager->ApplyDataSharingConsent(allowSharing);
}

void RewardedVideoManager::SetPause(bool paused) {
  // Pauses also come before there are ads, so this doesn't log an error as CheckInitialised would.
  if (_advertisingManager) _advertisingManager->SetGamePauseStatus(paused);
}

void RewardedVideoManager::ShowIntegrationAnalysisResults() {
  if (_advertisingManager) _advertisingManager->ShowIntegrationAnalysisResults();
}

bool RewardedVideoManager::IsVideoAvailable() const {
  return _advertisingManager && _advertisingManager->IsRewardedVideoAvailable();
}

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
  // Must come before _request is replaced, or the earlier request would go without its OnFinish.
  GiveUpOpenRequest();
  // Set before the service is called, so that an answer from within that call finds its request.
  _request = {.Tag = tag};
  _analytics.LogAnalytic("VideoStart");
  _advertisingManager->ShowVideo(tag);
}

void RewardedVideoManager::OnVideoStart() {
  Log::Plain("Video started");
  _isWatchingVideo = true;
  // A countdown begun for the earlier video would otherwise end this one.
  _patience.Stop();
  if (_request) _request = {.Tag = _request->Tag};  // what has come so far belongs to a video that was given up
  OnStart();
}

void RewardedVideoManager::OnVideoEnd() {
  _isWatchingVideo = false;
  OnEnd();
  // Looked at after OnEnd, whose listeners may have closed the request.
  if (!_request) return;
  _request->HasEnded = true;
  FinishWhenComplete();
}

void RewardedVideoManager::OnVideoReward(const std::string& msg) {
  Log::Plain(
      Format("Video finished with placement: {0}, OnFinish has callback: {1}, IsVideoAvailable: {2}, CurrentTag: {3}",
             {msg, static_cast<bool>(OnFinish), IsVideoAvailable(), CurrentTag()}));
  _isWatchingVideo = false;
  if (!_request) return;
  _request->IsGranted = msg != Failure;
  FinishWhenComplete();
}

// A video that is left early is never decided, and one that fails may never close. One that pays is waited for.
void RewardedVideoManager::FinishWhenComplete() {
  // A new message replaces the running countdown. Closed first: 3 seconds begin, and a grant
  // within them finishes as Completed. Granted first: no countdown, and the closing finishes it.
  _patience.Stop();
  if (_request->HasEnded && _request->IsGranted) return Finish(*_request->IsGranted);
  // True for a failure as well as for a video still undecided.
  if (_request->IsGranted != true)
    _patience = Frame::Tasks().After(*this, UnscaledSeconds(Patience), [this] { GiveUpOpenRequest(); });
}

void RewardedVideoManager::GiveUpOpenRequest() {
  if (_request) Finish(_request->IsGranted == true);
}

void RewardedVideoManager::Finish(bool isGranted) {
  _patience.Stop();
  // Emptied before OnFinish is raised, so that a listener can open a new request without losing it
  // here.
  const std::string tag = std::exchange(_request, std::nullopt)->Tag;
  if (isGranted && tag.empty()) _analytics.LogAnalytic("VideoWatched");
  if (isGranted && !tag.empty()) _analytics.LogAnalytic("VideoWatched", {{"Tag", tag}});
  OnFinish({isGranted ? VideoResult::Completed : VideoResult::Error, isGranted, tag});
}
