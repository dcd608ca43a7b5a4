#pragma once
#include <optional>
#include <string>

#include "engine/outside/phone/i_rewarded_video_service.h"

// The owner of an AdvertisingManager: who it is to the advertising service, and what it hears from there.
struct RewardedVideoPlayer {
  static constexpr char Failure[] = "ERROR";

  virtual ~RewardedVideoPlayer() = default;

  virtual std::optional<std::string> AppId() const = 0;
  virtual std::optional<std::string> UserId() const = 0;

  virtual void OnInitialised() = 0;
  virtual void OnVideoAvailable() = 0;
  virtual void OnVideoUnavailable() = 0;
  virtual void OnVideoStart() = 0;
  virtual void OnVideoEnd() = 0;
  // The placement of a video that pays, Failure for one that couldn't be shown, nothing after an interstitial.
  virtual void OnVideoReward(const std::string& msg) = 0;
  virtual void OnImpressionData(const IRewardedVideoService::ImpressionData&) {}
};
