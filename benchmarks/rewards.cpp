/*
 * Measures RewardManager::GiveReward on a container with just the bindings made here, without a
 * played game. The item table and the inventory get the same 300 names, and the bundle pays the
 * last 100 of them again and again. The time is for the whole bundle, not for one item.
 */
#include "app/settings/application_settings.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "benchmarks/bench.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_data_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/localisation_manager.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "economy/model/rewards/reward_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/deeds.h"
#include "ui/hud/button_manager.h"

// Paying 100 items, those that lie last among 300 stacks, each with its lines in the log.
MEASURE(rewards) {
  const LogRecorder quiet;
  // Starting at 1000 makes all names equally long, so their order as text is that of their
  // numbers.
  const auto named = [](int number) { return "INGREDIENT_NUMBER_" + std::to_string(1000 + number); };
  Container scene;
  scene.Bind<ApplicationSettings>();
  scene.Bind<AssetBundleManager>();
  scene.Bind<DLCDataManager>();
  scene.Bind<GameLocalData, ILanguageChoice>();
  scene.Bind<LocalisationManager, ILocalisationManager>();
  scene.Bind<GameServerData>();
  scene.BindMade<DatabaseManager>([] { return std::make_shared<DatabaseManager>(); });
  BindDeeds(scene);
  scene.Bind<UnlockManager>();
  scene.Bind<ButtonManager>();
  scene.Bind<RewardDisplayBus>();
  scene.Bind<RewardManager>();

  std::vector<std::string> rows;
  for (int i = 0; i < 300; ++i) {
    rows.push_back(R"({"ItemTypeString":"Ingredient","_rarityString":"Common","ID":")" + named(i) + "\"}");
    // One of each to begin with, so a count of 2 or more at the end shows that a payment arrived.
    scene.Get<GameServerData>().Inventory.AddItem(named(i), 1);
  }
  scene.Get<DatabaseManager>().DogItems.ReadText(R"({"DataValid":true,"_items":[)" + Join(rows, ",") + "]}");
  RewardBundle bundle;
  for (int i = 200; i < 300; ++i) bundle.Payload.emplace_back(named(i), 1, RewardTypes::Item);

  const double ours = MillisecondsOf([&] { scene.Get<RewardManager>().GiveReward(bundle); });
  if (scene.Get<GameServerData>().Inventory.GetItemCount(named(299)) < 2) throw std::logic_error("Nothing was paid");
  return {.ours = ours, .limit = 2};
}
