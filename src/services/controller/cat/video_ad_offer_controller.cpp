/*
 * Decides every few seconds whether a cat with a video offer should come, and steers its visit
 * until the gift is paid. A tap opens the popup, accepting plays the video, and the result sends
 * the cat on with or without a gift. _isGiftOwed links the video to the payment: the first of the
 * dropped gift, a lost focus or the clean-up pays and clears it. _data keeps the time and the
 * outcome of the last offer, which set the wait for the next.
 */
#include "services/controller/cat/video_ad_offer_controller.h"

#include <limits>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/time/game_runtime_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/run/every.h"
#include "quests/model/unlock_manager.h"
#include "services/controller/cat/video_ad_offer_cat_controller.h"
#include "services/controller/cat/video_ad_offer_reward_controller.h"
#include "services/model/videos/video_ad_player.h"
#include "ui/popups/popup_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "utility/values/random_extensions.h"

namespace {
constexpr float UPDATE_FREQUENCY = 5;  // seconds
constexpr char NoItem[] = "ignored";   // the ID with which currencies are paid
}  // namespace

VideoAdOfferController::VideoAdOfferController(Container& container)
    : _container(container),
      _data(container.Get<GameServerData>().GameplayData.VideoAdCatData),
      _timeManager(container.Get<TimeManager>()) {}

// Who leaves before the cat has put its gift down has watched the video all the same. The phone may end a game that
// was put away without another word.
void VideoAdOfferController::SetupController() {
  _container.Get<GameRuntimeManager>().OnAppFocusChange.Add(*this, [this](bool hasFocus) {
    if (!hasFocus) PayGift();
  });
}

Vector3 VideoAdOfferController::GetCatPosition() const {
  if (_currentVideoAdOfferCatController) {
    const Vector2 position = _currentVideoAdOfferCatController->GetCatPosition();
    return {position.x, position.y, 0};
  }
  Log::Warning("Something is trying to get the Video Ad Cat position when its controller doesn't exist");
  constexpr float Nowhere = -std::numeric_limits<float>::infinity();
  return {Nowhere, Nowhere, Nowhere};
}

// --- when it comes

void VideoAdOfferController::UpdateController() {
  if (Every(UPDATE_FREQUENCY, _updateTimer) && ShouldCatCome()) CreateCat();
}

// The checks run in order. A visit under way rules out another and doesn't use up _forceVideo; a
// forced visit skips the unlock, the video and the wait, once.
bool VideoAdOfferController::ShouldCatCome() {
  if (_currentVideoAdOfferCatController) return false;
  if (std::exchange(_forceVideo, false)) return true;
  if (!_container.Get<UnlockManager>().IsUnlocked("VIDEO_CAT", false) || !CanPlayVideo()) return false;
  const auto& constants = _container.Get<ConstantsManager>().Game;
  // The wait depends on what was noted about the last offer. With a constant of 4, a cat that came
  // at 10:00 can be followed by one just after 14:00.
  const float hours = _data.WatchedLastOfferedAd ? constants.VideoAdCatAcceptTime : constants.VideoAdCatRepeatTime;
  return _timeManager.GetTime() - _data.LastAdOfferTime > TimeSpan::FromHours(hours);
}

bool VideoAdOfferController::CanPlayVideo() const {
  return _container.Get<ApplicationSettings>().FakeAdWatches() || _container.Get<VideoAdPlayer>().CanPlayAd();
}

void VideoAdOfferController::CreateCat() {
  _interactedWithCat = false;
  _currentVideoAdOfferCatController = _container.Get<VideoAdOfferCatController::Factory>()({
      .OnCatTap = {*this, [this] { HandleCatTapped(); }},
      .OnDismissVideo = {*this, [this] { HandleDismissVideo(); }},
      .OnRewardDropped = {*this, [this] { HandleRewardDropped(); }},
      .OnCatAnimatedOut = {*this, [this] { HandleCatAnimatedOut(); }},
  });
  InitialiseChildController(*_currentVideoAdOfferCatController);
  // Told only once the controller is set and initialised, so that a listener can ask
  // GetCatPosition.
  OnVideoAdCatEnterSanctuary();
  // The wait counts from the arrival, not from when the cat leaves.
  _data.SetAdOfferTime(_timeManager.GetTime());
  _container.Get<DatabaseManager>().VideoCatRewards.GetAllItemsAsync({});  // a clean-up can't wait for them
}

// --- the offer. A cat that has been tapped waits until it is sent on, so every way out of here does that.

void VideoAdOfferController::HandleCatTapped() {
  _interactedWithCat = true;
  if (_container.Get<ISceneLoader>().IsUILoaded(UIScene::VideoAdCatPopupUI)) return SendCatOn(false);  // still closing
  _acceptButtonWorkaround = false;
  _container.Get<PopupController>().ShowVideoCatDialog({*this, [this] { HandleAccept(); }},
                                                       {*this, [this] { HandlePopupClosed(); }});
}

void VideoAdOfferController::HandleAccept() {
  if (!_currentVideoAdOfferCatController) return;
  // Kept now, because the gift is created from this point later, when the cat may have walked on.
  _rewardPoint = _currentVideoAdOfferCatController->GetRewardPosition();
  _data.WatchedLastOfferedAd = true;
  _acceptButtonWorkaround = true;
  if (!CanPlayVideo()) return SendCatOn(false);
  const auto giveIfWatched = [this](const VideoEventArgs& video) {
    // Noted before the cat is sent on, so that a lost focus or the clean-up can still pay if the
    // cat doesn't get to drop the gift.
    _isGiftOwed = video.ShouldGiveReward;
    SendCatOn(video.ShouldGiveReward);
  };
  _container.Get<VideoAdPlayer>().ShowVideo({*this, giveIfWatched}, "OfferCat");
}

// After an accept the closing popup must not send the cat off, as HandleAccept or the video's
// callback does it. Closing without an accept finds the flag false and sends it on without a gift.
void VideoAdOfferController::HandlePopupClosed() {
  if (!std::exchange(_acceptButtonWorkaround, false)) SendCatOn(false);
}

void VideoAdOfferController::HandleDismissVideo() {
  _data.WatchedLastOfferedAd = false;
  _interactedWithCat = true;
}

void VideoAdOfferController::SendCatOn(bool leaveGift) {
  if (_currentVideoAdOfferCatController) _currentVideoAdOfferCatController->AnimateCatOut(leaveGift);
}

void VideoAdOfferController::HandleRewardDropped() {
  const auto gift = _container.Get<VideoAdOfferRewardController::Factory>()(
      _rewardPoint, {*this, [this] { _currentVideoAdOfferRewardController->Destroy(); }});
  // Set before the child is initialised, since its callback destroys it through this member.
  _currentVideoAdOfferRewardController = gift.get();
  InitialiseChildController(*gift);
  PayGift();
}

void VideoAdOfferController::HandleCatAnimatedOut() {
  DestroyCat();
  // A cat that nobody tapped counts as an offer not taken, which selects VideoAdCatRepeatTime for
  // the next wait.
  if (!_interactedWithCat) _data.WatchedLastOfferedAd = false;
}

void VideoAdOfferController::CleanupController() {
  PayGift();
  DestroyCat();
}

void VideoAdOfferController::DestroyCat() {
  if (!_currentVideoAdOfferCatController) return;
  // The member is cleared before Destroy, so a call that comes back in from there finds no cat,
  // and the leaving is told once.
  std::exchange(_currentVideoAdOfferCatController, nullptr)->Destroy();
  OnVideoAdCatLeaveSanctuary();
}

// --- what is in the gift

void VideoAdOfferController::PayGift() {
  // Cleared before the rows are asked for: a second call while they load pays nothing more.
  if (!std::exchange(_isGiftOwed, false)) return;
  _container.Get<DatabaseManager>().VideoCatRewards.GetAllItemsAsync(
      {*this, [this](const auto& rows) { GiveReward(rows); }});
}

void VideoAdOfferController::GiveReward(const std::vector<const VideoCatRewardData*>& rows) {
  if (rows.empty()) return Log::Warning("Tried to get reward from empty data list");
  Random random;
  const auto row = RandomExtensions::WeightedRandom(random, rows, &VideoCatRewardData::Weight);
  if (row->Type == "DonationSCM") GiveDonations(row->Value);
  if (row->Type == "HC") _container.Get<IRewardManager>().GiveReward(RewardTypes::HC, NoItem, row->Value);
  if (row->Type == "ChancePool") GiveItemsWorth(row->Value);
}

void VideoAdOfferController::GiveDonations(int32_t minutes) {
  const int32_t coins = _container.Get<DonationCoinManager>().GetCoinsForDonationTimeS(ToInt(minutes * 60.0));
  _container.Get<IRewardManager>().GiveReward(RewardTypes::SC, NoItem, coins);
}

void VideoAdOfferController::GiveItemsWorth(int32_t coins) {
  const auto giveOne = [this, coins](DogItemManager::Items items) {
    // Leaves only items that cost less than the sum, so one that has a price is given at least
    // once. For 100 coins an item of 30 comes 100 / 30 = 3 times, and the remainder is dropped.
    std::erase_if(items, [coins](const DogItem* item) { return item->DefaultCostSC >= coins; });
    const Maybe<const DogItem> item = ListExtensions::RandomItem(items);
    if (!item) return GiveDonations(coins);
    // A cost of 0 can't be divided by, so such an item gets a quantity of 0.
    const int32_t quantity = item->DefaultCostSC == 0 ? 0 : coins / item->DefaultCostSC;
    _container.Get<IRewardManager>().GiveReward(RewardTypes::Item, item->ID, quantity);
  };
  _container.Get<DogItemManager>().GetAvailableItemsAsync({*this, giveOne});
}
