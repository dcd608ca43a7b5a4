#include "app/state/game_server_data.h"
#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "engine/core/log/errors.h"
#include "engine/outside/phone/local/local_games_service.h"
#include "engine/outside/phone/local/local_notification_service.h"
#include "engine/scene/objects/scene.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "services/model/notifications/push_notification_manager.h"

namespace {

template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

void Fill(RecipeManager& station) {
  while (station.UpgradeQueueSize()) continue;
  while (station.AddQueuedItem({station.Recipes().back()->ID, 1})) continue;
}

}  // namespace

// One coin reward reported to the bus while signed in: the mean of 1,000, each of which is progress for the service.
// The frames in which the service answers and its file is handed to the writer are counted in.
MEASURE(achievements) {
  constexpr int Rewards = 1'000;
  PlayedGame game;
  game.Do("seconds 1");
  auto& bus = Get<InteractionEventManager>();
  const double all = MillisecondsOnce([&] {
    for (int reward = 0; reward < Rewards; ++reward) bus.ObserveInteraction(InteractionIDs::COLLECT_SC, 1);
    game.Do("frames 2");
  });
  if (Get<LocalGamesService>().GetPercent("biscuit-tin") < 20) throw InvalidOperationError("Nothing was reported");
  return {.ours = all / Rewards, .limit = 0.1};
}

// The whole pass of the notifications, with fourteen dogs and both queues full.
MEASURE(leave) {
  PlayedGame game;
  for (const std::string name : {"furnished", "kitchen", "dogs"}) game.Do("load tests/data/games/" + name + ".json");
  Fill(Get<KitchenRecipeManager>());
  Fill(Get<WorkshopRecipeManager>());
  Get<LocalNotificationService>().SetPermission(INotificationService::Permission::Allowed);
  game.Do("notifications on");
  const double ours = MillisecondsOf([] { Get<PushNotificationManager>().SetNotifications(); });
  if (Get<GameServerData>().DogData.ActiveDogs.Count() != 14 ||
      Get<LocalNotificationService>().GetScheduled().size() < 2)
    throw InvalidOperationError("The pass had too little to do");
  return {.ours = ours, .limit = 5};
}
