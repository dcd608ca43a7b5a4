/*
 * Times how a played game's InteractionEventManager takes a batch of feeding interactions while
 * custom tasks wait for some of them.
 */
#include "app/state/game_server_data.h"
#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/scene/objects/scene.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

// 1,000 deeds against 20 tasks and the checklist, in the real game with all its listeners. Every fifth one counts.
MEASURE(interactions) {
  PlayedGame game;
  std::vector<std::string> ids;
  // The ids go round from Biscuits100 to Biscuits199, and the tasks ask for the first 20 of these,
  // so one run brings each task ten matches. They are built beforehand to keep that out of the
  // time.
  for (int i = 0; i < 1000; ++i) ids.push_back(InteractionIDs::FEED_CHAINID_ANY("Biscuits" + ToText(100 + i % 100)));
  for (int i = 0; i < 20; ++i)
    game.Do("command attachcustomtask NONE 0 FEED_CHAIN 2000000000 chainid=Biscuits" + ToText(100 + i));

  Container& scene = Scenes::Current().GetContainer();
  auto& events = scene.Get<InteractionEventManager>();
  const double ours = MillisecondsOf([&] {
    for (const std::string& id : ids) events.ObserveInteraction(id, 1);
  });
  // Ten is what a single run gives, so this also holds when the work is done only once.
  if (scene.Get<GameServerData>().ComputerData.ActiveTasks.at(19)->ObservedCount < 10)
    throw std::logic_error("Nothing was counted");
  return {.ours = ours, .limit = 1};
}
