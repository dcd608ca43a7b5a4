/*
 * Prepares the saved game for tests of the windows and gives them short ways to tap, end a stream
 * and read the screen. Open loads the saves first and sets level and power after, or the load
 * would replace them. SetStanding alone changes both in a game that is already open.
 */
#pragma once
#include "app/state/game_server_data.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "livestream/model/sanctuary_power_level_tuning_constants.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/game_fixture.h"

// The live stream's windows in the real game, with all dogs and some treats and toys.
class StreamWindowsTest : public GameTest, public Tracked {
 protected:
  void Open(int32_t level, float power) {
    Play("step 33", "load tests/data/games/dogs.json", "load tests/data/games/studio.json");
    SetStanding(level, power);
  }

  void SetStanding(int32_t level, float power) {
    Saved().SanctuaryData.Level = level;
    auto& powers = Get<LiveStreamPowerLevelManager>();
    powers.SetTotalCollectedLoyalty(powers.TotalLoyaltyFromPowerLevel(power));
    Get<SanctuaryPowerLevelTuningConstants>().LoyaltyFromLessons = 1e9f;  // or all that these dogs have earned counts
  }

  void Tap(const std::string& path) { Play("tap " + path, "seconds 0.7"); }

  // Without the rest of its time.
  void EndStream() {
    LiveStreamLevelConfig& config = Get<LiveStreamManager>().CurrentConfig();
    // With no time left the stream ends by itself; the old time goes back only once the summary is
    // up.
    const float time = std::exchange(config.TotalTime, 0);
    Play("until LiveStreamSummaryView", "seconds 1");
    config.TotalTime = time;
  }

  static GameServerData& Saved() { return Scenes::App().Get<GameServerData>(); }
  static int32_t Owned(std::string_view itemID) { return Saved().Inventory.GetItemCount(itemID); }
  static std::vector<std::string> Shown(const std::string& parent) {
    std::vector<std::string> names;
    // Takes direct children only, in their order, and goes by their own active flag.
    for (const Object* child : Script::FindShown(parent).Children())
      if (child->IsActive()) names.push_back(child->Name);
    return names;
  }
};
