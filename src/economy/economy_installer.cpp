#include "economy/economy_installer.h"

#include "economy/controller/big_rewards/reward_big_deal_display_controller.h"
#include "economy/controller/currencies/currency_tracker_controller.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "economy/model/buffs/buff_database.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/currencies/cleanup_manager.h"
#include "economy/model/currencies/currency_cap_manager.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "economy/model/donations/donation_package_manager.h"
#include "economy/model/gacha/material_gacha_data_provider.h"
#include "economy/model/gacha/material_gacha_generator.h"
#include "economy/model/gacha/material_gacha_reward_handler.h"
#include "economy/model/gacha/random_pool_reward_handler.h"
#include "economy/model/inventory_manager.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "economy/model/rewards/reward_manager.h"

void InstallEconomyServices(Container& app) {
  app.Bind<HardCurrencyManager>();
  app.Bind<BuffDatabase>();
}

void InstallEconomyModels(Container& scene) {
  scene.Bind<CleanupManager>();
  scene.Bind<CurrencyCapManager>(Container::When::Start);
  scene.Bind<RewardManager, IRewardManager>();
  scene.Bind<RewardDisplayBus>();
  scene.Bind<InventoryManager>();
  scene.Bind<RandomPoolRewardHandler>();
  scene.Bind<MaterialGachaRewardHandler>();
  scene.Bind<MaterialGachaDataProvider>();
  scene.Bind<MaterialGachaGenerator>();
  scene.Bind<DonationCoinManager>(Container::When::Start);
  scene.Bind<DonationPackageManager>();
  scene.Bind<BuffManager>();
}

void InstallEconomySharedControllers(Container& scene) {
  scene.Bind<CurrencyTrackerController>();
  scene.BindFactory<RewardBigDealDisplayController::Factory, RewardBigDealDisplayController>();
  scene.Bind<RewardDisplayController>(Container::When::Start);
}
