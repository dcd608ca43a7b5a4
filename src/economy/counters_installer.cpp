#include "economy/counters_installer.h"

#include "economy/controller/small_rewards/reward_small_deal_display_controller.h"

void InstallSmallRewardControllers(Container& scene) {
  scene.BindFactory<RewardSmallDealDisplayController::Factory, RewardSmallDealDisplayController>();
}
