#include "economy/controller/reward_queue/reward_display_controller.h"

#include "economy/controller/big_rewards/reward_big_deal_display_controller.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/controller/small_rewards/reward_small_deal_display_controller.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "ui/popups/visitors.h"

namespace {

bool IsBig(const RewardDisplayParams& display) { return display.DisplayType != RewardDisplayTypes::SMALL; }

// In an opening its card would promise something.
bool PaysNothing(const RewardItemBaseParams& reward) {
  return reward.RewardType() == RewardTypes::ToDo || reward.RewardType() == RewardTypes::Notification;
}

}  // namespace

RewardDisplayController::RewardDisplayController(Container& container) : _container(container) {
  container.Get<RewardDisplayBus>().OnRewardGiven.Add<&RewardDisplayController::AddReward>(*this);
}

void RewardDisplayController::SetupController() {
  const auto currencies = _container.Find<MainCurrencyController>();
  _rewardSmallDealDisplayController =
      _container.Get<RewardSmallDealDisplayController::Factory>()(currencies ? currencies->GetCurrencyView() : nullptr);
  InitialiseChildController(*_rewardSmallDealDisplayController);
  _rewardBigDealDisplayController = _container.Get<RewardBigDealDisplayController::Factory>()();
  InitialiseChildController(*_rewardBigDealDisplayController);
  if (const auto visitors = _container.Find<Visitors>())
    visitors->KeepWaitingWhile(*this, [this] { return IsCurrentlyActive(); });
}

void RewardDisplayController::AddReward(const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                                        const RewardDisplayParams& rewardDisplayParams) {
  if (rewardDisplayParams.DisplayType == RewardDisplayTypes::NONE) return;
  if (!IsBig(rewardDisplayParams) && PaysNothing(*rewardParams))
    return _rewardDisplayPayloadItems.Enqueue({rewardDisplayParams, {rewardParams}});
  if (!_rewardItemsThisFrame) _rewardItemsThisFrame = RewardDisplayPayload{rewardDisplayParams};
  _rewardItemsThisFrame->RewardItemParams.push_back(rewardParams);
  if (IsBig(rewardDisplayParams)) {
    _rewardItemsThisFrame->RewardDisplayParams = rewardDisplayParams;  // the latest gives the opening its look
    Log::Plain(Format("Big display type:{0}, Title:{1}",
                      {NameOf(rewardDisplayParams.DisplayType), rewardDisplayParams.Title}));
  } else if (!IsBig(_rewardItemsThisFrame->RewardDisplayParams)) {
    EnqueueThisFrame();
  }
}

void RewardDisplayController::EnqueueThisFrame() {
  if (_rewardItemsThisFrame) _rewardDisplayPayloadItems.Enqueue(*std::exchange(_rewardItemsThisFrame, std::nullopt));
}

void RewardDisplayController::LateUpdateController() {
  EnqueueThisFrame();
  if (_rewardBigDealDisplayController->Running) return;
  if (!_rewardDisplayPayloadItems.IsEmpty())
    PerformDisplay(_rewardDisplayPayloadItems.Dequeue());
  else if (IsIdle())
    OnRewardDisplayClosed();
}

void RewardDisplayController::PerformDisplay(const RewardDisplayPayload& payload) {
  if (IsBig(payload.RewardDisplayParams))
    _rewardBigDealDisplayController->DisplayRewards(payload);
  else
    _rewardSmallDealDisplayController->DisplayRewards(payload);
}

bool RewardDisplayController::IsIdle() const {
  return !IsCurrentlyActive() && _rewardDisplayPayloadItems.IsEmpty() &&
         !(_rewardSmallDealDisplayController && _rewardSmallDealDisplayController->Running);
}

// Also between two openings.
bool RewardDisplayController::IsCurrentlyActive() const {
  if (_rewardItemsThisFrame || (_rewardBigDealDisplayController && _rewardBigDealDisplayController->Running))
    return true;
  return !_rewardDisplayPayloadItems.IsEmpty() && IsBig(_rewardDisplayPayloadItems.Peek().RewardDisplayParams);
}

Task RewardDisplayController::WaitForRewardsCoroutine(Callback<> onCompleteAction) {
  co_await Until([self = Handle(this)] { return !self || !self->IsCurrentlyActive(); });
  onCompleteAction();
}
