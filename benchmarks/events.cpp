#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "benchmarks/bench.h"
#include "benchmarks/busy_calendar.h"
#include "benchmarks/played_game.h"
#include "engine/scene/objects/scene.h"

// What comes before each save, with all kinds of events running: they write themselves into the saved game.
MEASURE(eventsave) {
  const BusyCalendar server;
  PlayedGame game(server.Address());
  for (const char* line : {"load tests/data/games/crowded.json", BusyCalendar::LineForAll, "seconds 2"}) game.Do(line);

  Container& scene = Scenes::Current().GetContainer();
  auto& persistence = scene.Get<PersistenceManager>();
  auto& entries = scene.Get<GameServerData>().LTEventData.SerializedData;
  entries.clear();
  const double milliseconds = MillisecondsOf([&] { persistence.OnPreSave(); });
  if (entries.size() != BusyCalendar::Kinds) throw std::logic_error("Not all kinds were written");
  return {.ours = milliseconds, .limit = 0.5};
}
