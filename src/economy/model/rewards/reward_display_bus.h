#pragma once
#include <memory>

#include "economy/model/rewards/reward_display_params.h"
#include "economy/model/rewards/reward_item_params.h"
#include "engine/core/run/tell.h"

// Where paid rewards are handed to whoever shows them in this scene.
struct RewardDisplayBus {
  Event<const std::shared_ptr<RewardItemBaseParams>&, const RewardDisplayParams&> OnRewardGiven;

  void RequestRewardDisplay(const std::shared_ptr<RewardItemBaseParams>& reward,
                            const RewardDisplayParams& displayParams) const {
    Tell(OnRewardGiven, reward, displayParams);
  }
};
