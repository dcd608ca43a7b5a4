/*
 * Logs in to a backend in a temporary folder, loads the game, fills it and then saves it 30 times.
 * Time spent on the main thread is counted, while waiting for background work is not. Callbacks
 * arrive through RunAnswers, so the loops that wait for a flag have to keep calling it.
 */
#include <chrono>
#include <stdexcept>
#include <thread>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "backend/backend.h"
#include "benchmarks/bench.h"
#include "engine/core/log/log.h"
#include "engine/core/run/pending_work.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_apple_sign_in_service.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "engine/outside/temporary_folder.h"
#include "platform/accounts/facebook_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/platform_server.h"
#include "platform/settings/platform_settings_manager.h"

// What saving a game of 500 KB takes from the frames: the request, and later its answer.
namespace {

void FillGame(GameServerData& game) {
  const auto named = [](const char* kind, int number) { return kind + std::to_string(number); };
  for (int i = 0; i < 60; ++i) {
    const auto dog = std::make_shared<DogModel>();
    dog->ID = named("DOG", i);
    for (int story = 0; story < 30; ++story) dog->CompletedQuestYarns.push_back(named("STORY_OF_THE_DOG_", story));
    game.DogData.ActiveDogs.Add(dog);
  }
  ZoneMap& zone = game.ZoneData.ZoneMaps.emplace_back();
  // Forty pieces to a row: number 85 lies at {5, 2}.
  for (int i = 0; i < 1000; ++i) zone.AddFurnitureAtLocation(named("Sofa_CuteYellow", i), {i % 40, i / 40});
  for (int i = 0; i < 1500; ++i) game.FurnitureInventory.Increment(named("Special_PictureGallery", i), i + 1);
  for (int i = 0; i < 1000; ++i) game.Inventory.AddItem(named("FOOD_BISCUITS_T", i), i + 1);
  // Tops the game up to the wanted size. Measuring it writes the whole game as JSON, so that
  // happens once per 50 posts, and the size may overshoot by part of such a batch. The numbers run
  // on without repeats: i = 2 and post = 3 give 103.
  for (int i = 0; game.ToJson().size() < 500'000; ++i)
    for (int post = 0; post < 50; ++post)
      game.ProfileData.UnlockedStories.push_back({.ID = named("DOG001_SC01_SCS", i * 50 + post)});
}

// Sleeps until the background work is done and then times just the callbacks posted to the main
// thread.
double RunAnswers() {
  while (PendingWork::Count() > 0) std::this_thread::sleep_for(std::chrono::microseconds(50));
  return MillisecondsOnce([] { MainThread::RunPosted(); });
}

}  // namespace

MEASURE(save) {
  const LogRecorder quiet;
  // Declared before the backend and the managers, so it is destroyed after them.
  const TemporaryFolder folder;
  Files::SetDataFolder(folder.Path + "/game");
  const Backend backend({.DataFolder = folder.Path + "/server", .ContentFolder = folder.Path});
  ApplicationSettings settings;
  settings.SaveLocally = false;
  PlatformServer server(backend.Address(), {.CacheKey = std::string(32, '1'), .CacheVector = std::string(32, '2')});
  Container app;
  app.BindInstance(settings);
  app.BindInstance(server);
  app.Bind<GameServerData>();
  app.Bind<PlatformSettingsManager>();
  app.Bind<LocalFacebookService, IFacebookService>();
  app.Bind<FacebookManager>();
  app.Bind<LocalAppleSignInService, IAppleSignInService>();
  app.Bind<PlayerAccountManager>();
  app.Bind<PersistenceManager>();
  auto& persistence = app.Get<PersistenceManager>();
  bool isLoaded = false;
  app.Get<PlayerAccountManager>().Login({}, [&] { persistence.LoadGame([&] { isLoaded = true; }); });
  while (!isLoaded) RunAnswers();
  FillGame(app.Get<GameServerData>());

  double shortest = 1000;
  for (int run = 0; run < 30; ++run) {
    bool isSaved = false;
    // Adds the request and each round of answers: 0.5 ms and two rounds of 0.2 ms make 0.9. The
    // callback writes to isSaved by reference, so the run mustn't end before it has come.
    double spent = MillisecondsOnce([&] { persistence.SaveGame([&] { isSaved = true; }); });
    while (!isSaved) spent += RunAnswers();
    // The least of the runs is the one that other work on the machine disturbed least.
    shortest = std::min(shortest, spent);
  }
  RunAnswers();  // the last save is still being marked as confirmed
  return {.ours = shortest, .limit = 2};
}
