#pragma once
#include <map>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/task.h"
#include "engine/outside/phone/i_rewarded_video_service.h"

class PhoneScreen;

// Stands in where there is no advertising component: a clip on the phone's screen, whose end a test may choose.
class LocalRewardedVideoService : public IRewardedVideoService, public Tracked {
 public:
  explicit LocalRewardedVideoService(Container& container);

  enum class Ending { Rewarded, ClosedFirst, Skipped, Failed, FailedWithoutClose };
  Ending Next = Ending::Rewarded;  // unless the player leaves early
  float Seconds = 5;               // that a video lasts; a skipped one half of it
  void SetAvailable(bool isAvailable);

  struct {
    std::string AppKey, UserId;
    std::vector<AdUnit> Units;
    bool Consent = false, IsPaused = false;
    std::map<std::string, std::string> MetaData;
    std::vector<std::string> Placements;  // of all that was to be shown
  } Told;

  void Initialise(const std::string& appKey, const std::vector<AdUnit>& units) override;
  void SetUserId(const std::string& userId) override { Told.UserId = userId; }
  void SetConsent(bool isGiven) override { Told.Consent = isGiven; }
  void SetMetaData(const std::string& key, const std::string& value) override { Told.MetaData[key] = value; }
  void SetPaused(bool isPaused) override { Told.IsPaused = isPaused; }
  void ValidateIntegration() override;
  bool IsRewardedVideoAvailable() const override { return Offers(AdUnit::RewardedVideo); }
  void ShowRewardedVideo(const std::string& placement) override;
  void LoadInterstitial() override;
  bool IsInterstitialReady() const override { return _isInterstitialReady; }
  void ShowInterstitial(const std::string& placement) override;

 private:
  bool Offers(AdUnit unit) const;
  bool CanShow() const;
  Task PlayRewarded(std::string placement, Ending ending);
  Task PlayInterstitial(std::string placement);
  Task PlayClip(double seconds, Callback<> clicked);

  PhoneScreen& _screen;
  bool _isInitialised = false, _isAvailable = true, _isInterstitialReady = false;
  bool _wasLeft = false;  // the last clip, before its end
};
