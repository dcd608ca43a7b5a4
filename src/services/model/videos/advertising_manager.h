#pragma once
#include <string>
#include <string_view>

#include "services/model/videos/rewarded_video_player.h"

// Starts the phone's advertising service, and once that is ready turns its events into calls of one owner. Clicks, and
// what else an interstitial tells than its opening and closing, are nobody's concern.
class AdvertisingManager : public Tracked {
 public:
  // Throws an ArgumentError, and tells the service nothing, when the owner has no app key or no user id.
  AdvertisingManager(IRewardedVideoService& service, RewardedVideoPlayer& rvp);

  bool IsRewardedVideoAvailable() const;
  void RequestVideo() {}                         // the service loads them by itself
  void ShowVideo(const std::string& placement);  // "" for none

  void StartInterstitialPreload() { _service.LoadInterstitial(); }
  bool IsAnInterstitialReady() const { return _service.IsInterstitialReady(); }
  void ShowInterstitial(const std::string& placementName) { _service.ShowInterstitial(placementName); }

  void SetGamePauseStatus(bool isPaused) { _service.SetPaused(isPaused); }
  void ApplyDataSharingConsent(bool allowSharing);
  void ShowIntegrationAnalysisResults() { _service.ValidateIntegration(); }
  static bool SupportsAppTrackingTransparency() { return false; }
  static bool InaccuratelyCheckIfiOSVersionIsGreaterThanOrEqualTo(std::string_view) { return false; }

  void SubscribeEvents();
  void UnsubscribeEvents();

 private:
  struct Subscriptions : Tracked {};  // the owner of all handlers, which end with it

  void HandleOnSdkInitializationCompletedEvent();

  IRewardedVideoService& _service;
  RewardedVideoPlayer& player;
  std::optional<Subscriptions> _subscriptions;
  bool _initComplete = false;
  mutable std::optional<bool> _lastAnswer;  // whether there was a video, as the log has it
};
