#include "economy/counters_installer.h"

#include "economy/controller/coupon/coupon_window_controller.h"
#include "economy/controller/currencies/hc_controller.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/controller/currencies/sanctuary_score_controller.h"
#include "economy/controller/currencies/sc_controller.h"
#include "economy/controller/inventory/inventory_controller.h"
#include "economy/controller/small_rewards/reward_small_deal_display_controller.h"
#include "economy/view/coupon/coupon_window_view.h"
#include "economy/view/currencies/main_currencies_view.h"
#include "economy/view/inventory/inventory_view.h"
#include "economy/view/notices/reward_item_notification_side_view.h"
#include "economy/view/notices/reward_item_side_view_dynamic_factory.h"
#include "economy/view/notices/reward_item_side_views.h"
#include "economy/view/notices/reward_item_to_do_side_view.h"
#include "economy/view/small_rewards/reward_floating_view.h"
#include "economy/view/small_rewards/reward_small_view.h"
#include "economy/view/small_rewards/view_installer_reward_small_ui.h"
#include "engine/scene/files/component_types.h"
#include "shop/model/big_currency_effect_manager.h"

void InstallSmallRewardControllers(Container& scene) {
  scene.Bind<BigCurrencyEffectManager>();
  scene.BindFactory<RewardSmallDealDisplayController::Factory, RewardSmallDealDisplayController>();
  scene.BindFactory<InventoryController::Factory, InventoryController>();
}

void InstallSmallRewardViews(Container& scene) {
  scene.Bind<RewardItemSideViewDynamicFactory, IRewardItemSideViewDynamicFactory>();
}

void InstallCounterControllers(Container& sanctuary) {
  sanctuary.Bind<MainCurrencyController>();
  sanctuary.Bind<HCController>();
  sanctuary.Bind<SCController>();
  sanctuary.Bind<SanctuaryScoreController>();
  sanctuary.Bind<CouponWindowController>();
}

void AddCounterComponents() {
  ComponentTypes::Add<MainCurrenciesView, ScoreUIView, SanctuaryScoreView, ItemFlyView>();
  ComponentTypes::Add<ViewInstaller_RewardSmallUI, RewardSmallView, RewardFloatingView>();
  ComponentTypes::Add<RewardItemBuffSideView, RewardItemDogSkinSideView, RewardItemDonationPackageSideView,
                      RewardItemFurnitureSideView, RewardItemItemSideView, RewardItemNotificationSideView,
                      RewardItemParcelReadySideView, RewardItemRecipeSideView, RewardItemToDoSideView>();
  ComponentTypes::Add<ViewInstaller_QuestRequirement, QuestRequirementView>();
  ComponentTypes::Add<InventoryView, CouponWindowView>();
}
