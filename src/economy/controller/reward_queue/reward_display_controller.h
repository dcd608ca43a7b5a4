#pragma once
#include <memory>
#include <optional>

#include "app/controllers/controller_base.h"
#include "economy/model/rewards/reward_display_payload.h"
#include "utility/collections/priority_queue.h"

class RewardBigDealDisplayController;
class RewardSmallDealDisplayController;

// Decides when the scene's rewards are seen. A big one takes all that follow it in its frame into one opening, but no
// notices; openings come one at a time, and before the small rewards that wait. What the reward manager pays arrives by
// itself:
//
//   _rewardDisplay.AddReward(progressNotice, RewardDisplayParams::DefaultParams());
//   co_await _rewardDisplay.WaitForRewardsCoroutine();
class RewardDisplayController : public ControllerBase {
 public:
  explicit RewardDisplayController(Container& container);

  Event<> OnRewardDisplayClosed;  // in every frame in which it is idle

  void AddReward(const std::shared_ptr<RewardItemBaseParams>& rewardParams,
                 const RewardDisplayParams& rewardDisplayParams);
  bool IsIdle() const;                                             // nothing is shown, and nothing waits
  bool IsCurrentlyActive() const;                                  // an opening is on screen, or about to be
  Task WaitForRewardsCoroutine(Callback<> onCompleteAction = {});  // until it isn't; one frame at least

  void LateUpdateController() override;

 protected:
  void SetupController() override;

 private:
  void EnqueueThisFrame();
  void PerformDisplay(const RewardDisplayPayload& payload);

  Container& _container;
  std::shared_ptr<RewardBigDealDisplayController> _rewardBigDealDisplayController;
  std::shared_ptr<RewardSmallDealDisplayController> _rewardSmallDealDisplayController;
  PriorityQueue<RewardDisplayPayload> _rewardDisplayPayloadItems;
  std::optional<RewardDisplayPayload> _rewardItemsThisFrame;  // an opening that still takes cards
};
