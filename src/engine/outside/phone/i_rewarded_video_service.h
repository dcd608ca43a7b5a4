#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/run/event.h"

// A phone's advertising component: videos that pay when they are watched, which it loads by itself, and
// interstitials, which pay nothing. All events come on the main thread, never inside a call.
class IRewardedVideoService {
 public:
  enum class AdUnit : int32_t { RewardedVideo, Interstitial };
  struct ImpressionData {
    AdUnit Unit = AdUnit::RewardedVideo;
    std::string Placement;
  };

  virtual ~IRewardedVideoService() = default;
  virtual void Initialise(const std::string& appKey, const std::vector<AdUnit>& units) = 0;
  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SetConsent(bool isGiven) = 0;
  virtual void SetMetaData(const std::string& key, const std::string& value) = 0;
  virtual void SetPaused(bool isPaused) = 0;  // with the app
  virtual void ValidateIntegration() = 0;     // writes its report into the log
  Event<> OnInitialised;
  Event<const ImpressionData&> OnImpressionData;

  virtual bool IsRewardedVideoAvailable() const = 0;
  virtual void ShowRewardedVideo(const std::string& placement) = 0;  // for which feature; "" for none
  Event<> OnAvailable, OnUnavailable;
  Event<> OnOpened, OnClosed;
  Event<const std::string&> OnRewarded;  // the placement; before or after the video closes
  Event<const std::string&> OnClicked;   // the placement
  Event<> OnShowFailed;                  // a close may follow, or not

  virtual void LoadInterstitial() = 0;
  virtual bool IsInterstitialReady() const = 0;
  virtual void ShowInterstitial(const std::string& placement) = 0;
  Event<> OnInterstitialReady, OnInterstitialLoadFailed;
  Event<> OnInterstitialOpened, OnInterstitialClicked, OnInterstitialClosed;
  Event<> OnInterstitialShowSucceeded, OnInterstitialShowFailed;
};
