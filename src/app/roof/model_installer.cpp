/*
 * Binds the feature services into the container of one scene, feature by feature in a fixed order;
 * the few that come from no feature's function are bound here directly.
 */
#include "app/roof/model_installer.h"

#include "app/time/tick_manager.h"
#include "content/downloads/server_dlc_settings_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "crafting/crafting_installer.h"
#include "dogs/dogs_installer.h"
#include "economy/economy_installer.h"
#include "engine/core/run/container.h"
#include "events/core/lt_event_stat_block.h"
#include "livestream/live_stream_installer.h"
#include "quests/quests_installer.h"
#include "services/model/support/zendesk_manager.h"
#include "shop/shop_installer.h"
#include "tutorial/tutorial_installer.h"
#include "ui/ui_installer.h"
#include "world/world_installer.h"

void InstallModels(Container& scene) {
  scene.Bind<TickManager>();
  InstallDogModels(scene);
  InstallUiModels(scene);
  InstallQuestModels(scene);
  InstallTutorialModels(scene);
  InstallWorldModels(scene);
  // Made by a function because its constructor takes the scene's DatabaseManager, which is fetched
  // only when the function runs. The function refers to the container, so it must not outlive it.
  scene.BindMade<ConstantsManager>(
      [&scene] { return std::make_shared<ConstantsManager>(scene.Get<DatabaseManager>()); });
  scene.Bind<LTEventStatBlock>();
  InstallCraftingModels(scene);
  InstallEconomyModels(scene);
  InstallShopModels(scene);
  InstallLiveStreamModels(scene);
  scene.Bind<ServerDLCSettingsManager>();
  scene.Bind<ZendeskManager>();
}
