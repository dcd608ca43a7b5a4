/*
 * Stands between the rewarded video service and the player object. The constructor starts the
 * service, and once that reports completion the service's events are forwarded to the player's
 * methods. Availability is denied until then.
 */
#include "services/model/videos/advertising_manager.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

AdvertisingManager::AdvertisingManager(IRewardedVideoService& service, RewardedVideoPlayer& rvp)
    : _service(service), player(rvp) {
  using enum IRewardedVideoService::AdUnit;
  const std::optional<std::string> appKey = rvp.AppId(), userId = rvp.UserId();
  // Checked before anything is subscribed or started, so a throw here leaves nothing to undo.
  if (!appKey || !userId)
    throw ArgumentError("The advertising service needs the app key in AppId and the user id in UserId", "rvp");
  // Subscribed before Initialise, so that a completion reported inside that call isn't missed.
  _service.OnInitialised.Add<&AdvertisingManager::HandleOnSdkInitializationCompletedEvent>(*this);
  _service.Initialise(*appKey, {RewardedVideo, Interstitial});
  _service.SetUserId(*userId);
  _service.SetConsent(true);
}

void AdvertisingManager::HandleOnSdkInitializationCompletedEvent() {
  _service.OnInitialised.Remove<&AdvertisingManager::HandleOnSdkInitializationCompletedEvent>(*this);
  Log::Plain("AdvertisingManager Init completed");
  // Set before the player is told, so that it can ask for a video from within OnInitialised and
  // get the service's real answer.
  _initComplete = true;
  SubscribeEvents();
  player.OnInitialised();
}

void AdvertisingManager::SubscribeEvents() {
  // The handlers belong to this owner and not to the manager, so that UnsubscribeEvents can end
  // them all by destroying it.
  Tracked& owner = _subscriptions.emplace();
  _service.OnOpened.Add(owner, [this] { player.OnVideoStart(); });
  _service.OnClosed.Add(owner, [this] { player.OnVideoEnd(); });
  _service.OnAvailable.Add(owner, [this] { player.OnVideoAvailable(); });
  _service.OnUnavailable.Add(owner, [this] { player.OnVideoUnavailable(); });
  // A failed showing arrives by the same method as a reward, with Failure in place of the
  // placement.
  _service.OnShowFailed.Add(owner, [this] { player.OnVideoReward(RewardedVideoPlayer::Failure); });
  _service.OnRewarded.Add(owner, [this](const std::string& placement) { player.OnVideoReward(placement); });
  _service.OnInterstitialOpened.Add(owner, [this] { player.OnVideoStart(); });
  _service.OnInterstitialClosed.Add(owner, [this] { player.OnVideoReward(""); });
  _service.OnImpressionData.Add(
      owner, [this](const IRewardedVideoService::ImpressionData& data) { player.OnImpressionData(data); });
  Log::Plain("AdvertisingManager Events subscribed");
}

void AdvertisingManager::UnsubscribeEvents() {
  _subscriptions.reset();
  Log::Plain("AdvertisingManager Events unsubscribed");
}

bool AdvertisingManager::IsRewardedVideoAvailable() const {
  // The service isn't asked before it has initialised.
  const bool isAvailable = _initComplete && _service.IsRewardedVideoAvailable();
  if (std::exchange(_lastAnswer, isAvailable) != isAvailable)  // it is asked every few seconds
    Log::Plain(Format("AdvertisingManager Checking IsRewardedVideoAvailable={0}", {isAvailable}));
  return isAvailable;
}

void AdvertisingManager::ShowVideo(const std::string& placement) {
  if (!_initComplete) Log::Warning("AdvertisingManager A video was requested before the service has initialised");
  // The request is passed on even after the warning.
  _service.ShowRewardedVideo(placement);
}

void AdvertisingManager::ApplyDataSharingConsent(bool allowSharing) {
  // The key is the opposite of the parameter: allowing sharing sends "false".
  _service.SetMetaData("do_not_sell", allowSharing ? "false" : "true");
}
