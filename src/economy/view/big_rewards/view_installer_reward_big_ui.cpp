/*
 * Binds the factories for reward cards and reward entries, and registers the component types that
 * belong to them. Install puts both factories into the container, built around the templates that
 * the installer holds. AddBigRewardComponents stands apart from it and touches no container.
 */
#include "economy/view/big_rewards/view_installer_reward_big_ui.h"

#include "economy/view/big_rewards/reward_big_one_by_one_view.h"
#include "economy/view/big_rewards/reward_big_summary_view.h"
#include "economy/view/big_rewards/reward_big_view.h"
#include "economy/view/big_rewards/reward_rig_view.h"
#include "economy/view/reward_window/reward_item_view_factory.h"
#include "economy/view/reward_window/reward_item_views.h"
#include "economy/view/reward_window/reward_view.h"
#include "economy/view/reward_window/segmented_progress_bar_view.h"
#include "engine/scene/files/component_types.h"

void ViewInstaller_RewardBigUI::Install(Container& container) {
  // The template is copied into the lambda, while the container is held by reference and must
  // outlive it.
  container.BindMade<RewardCardView::Factory>(
      [&container, card = _card] { return std::make_shared<RewardCardView::Factory>(container, card); });
  // All nine are plain Templates, so the order must be the one the factory expects: the compiler
  // would accept a swapped pair.
  const RewardItemViewFactory entries(
      {_currency, _item, _loyalty, _recipe, _dog, _unlockFunction, _furniture, _donationPackage, _dogSkin}, Owner());
  container.BindMade<RewardItemViewFactory>([entries] { return std::make_shared<RewardItemViewFactory>(entries); });
}

void AddBigRewardComponents() {
  ComponentTypes::Add<ViewInstaller_RewardBigUI, RewardBigView, RewardRigView, RewardCardView>();
  ComponentTypes::Add<RewardBigOneByOneView, RewardBigSummaryView, RewardBigOneByOneCompleteView,
                      RewardBigSummaryCompleteView>();
  ComponentTypes::Add<RewardView, SegmentedProgressBarView>();
  ComponentTypes::Add<RewardItemCurrencyView, RewardItemItemView, RewardItemLoyaltyView, RewardItemRecipeView,
                      RewardItemDogView, RewardItemUnlockFunctionView, RewardItemFurnitureView,
                      RewardItemDonationPackageView, RewardItemDogSkinView>();
}
