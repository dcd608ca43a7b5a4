#include "engine/outside/phone/local/local_rewarded_video_service.h"

#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/outside/phone/local/phone_screen.h"

LocalRewardedVideoService::LocalRewardedVideoService(Container& container) : _screen(container.Get<PhoneScreen>()) {}

void LocalRewardedVideoService::SetAvailable(bool isAvailable) {
  if (std::exchange(_isAvailable, isAvailable) == isAvailable || !_isInitialised) return;
  isAvailable ? OnAvailable() : OnUnavailable();
}

void LocalRewardedVideoService::Initialise(const std::string& appKey, const std::vector<AdUnit>& units) {
  Told.AppKey = appKey;
  Told.Units = units;
  Frame::Tasks().After(*this, NextFrame(), [this] {
    _isInitialised = true;
    OnInitialised();
    if (IsRewardedVideoAvailable()) OnAvailable();
  });
}

void LocalRewardedVideoService::ValidateIntegration() {
  Log::Plain(Format("Advertising integration: initialised {0}, app key {1}, {2} ad units",
                    {_isInitialised, Told.AppKey.empty() ? "missing" : "given", Told.Units.size()}));
}

bool LocalRewardedVideoService::Offers(AdUnit unit) const {
  return _isInitialised && _isAvailable && std::ranges::count(Told.Units, unit) > 0;
}

bool LocalRewardedVideoService::CanShow() const {
  return Next != Ending::Failed && Next != Ending::FailedWithoutClose && !_screen.GetVideo();
}

void LocalRewardedVideoService::ShowRewardedVideo(const std::string& placement) {
  Told.Placements.push_back(placement);
  Frame::Tasks().Start(*this, PlayRewarded(placement, Next));
}

Task LocalRewardedVideoService::PlayRewarded(std::string placement, Ending ending) {
  co_await NextFrame();
  if (!IsRewardedVideoAvailable() || !CanShow()) {
    OnShowFailed();
    if (ending != Ending::FailedWithoutClose && !_screen.GetVideo()) OnClosed();
    co_return;
  }
  OnOpened();
  OnImpressionData({AdUnit::RewardedVideo, placement});
  co_await PlayClip(Seconds, {*this, [this, placement] { OnClicked(placement); }});
  if (_wasLeft) ending = Ending::Skipped;
  if (ending == Ending::Rewarded) OnRewarded(placement);
  OnClosed();
  if (ending == Ending::ClosedFirst) OnRewarded(placement);
}

void LocalRewardedVideoService::LoadInterstitial() {
  Frame::Tasks().After(*this, NextFrame(), [this] {
    _isInterstitialReady = Offers(AdUnit::Interstitial);
    _isInterstitialReady ? OnInterstitialReady() : OnInterstitialLoadFailed();
  });
}

void LocalRewardedVideoService::ShowInterstitial(const std::string& placement) {
  Told.Placements.push_back(placement);
  Frame::Tasks().Start(*this, PlayInterstitial(placement));
}

Task LocalRewardedVideoService::PlayInterstitial(std::string placement) {
  const bool wasReady = std::exchange(_isInterstitialReady, false);
  co_await NextFrame();
  if (!wasReady || !CanShow()) {
    OnInterstitialShowFailed();
    co_return;
  }
  OnInterstitialOpened();
  OnInterstitialShowSucceeded();
  OnImpressionData({AdUnit::Interstitial, placement});
  co_await PlayClip(Seconds, {*this, [this] { OnInterstitialClicked(); }});
  OnInterstitialClosed();
}

Task LocalRewardedVideoService::PlayClip(double seconds, Callback<> clicked) {
  _wasLeft = false;
  const double end = Next == Ending::Skipped ? seconds / 2 : 0;
  PhoneScreen::Video video{seconds, clicked, {*this, [this] { _wasLeft = true; }}};
  while (video.SecondsLeft > end && !_wasLeft) {
    _screen.ShowVideo(video);
    co_await NextFrame();
    if (!Told.IsPaused) video.SecondsLeft -= Clock::UnscaledDelta();
  }
  _screen.ShowVideo(std::nullopt);
}
