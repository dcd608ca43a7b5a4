/*
 * Builds a container of stream models on top of the loaded game's own, so that a test can run a
 * stream by hand. Start gives a stream to the manager and takes it through warm-up to the air;
 * Pass then drives the executor, and the outcome lands in Result and Rewards. Saved state is read
 * from the game and not from Studio, so the game has to be loaded before Studio is made.
 */
#pragma once
#include "app/analytics/i_analytics.h"
#include "app/settings/read_settings.h"
#include "app/state/game_server_data.h"
#include "livestream/live_stream_installer.h"
#include "livestream/model/levels/live_stream_level_data.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "livestream/model/live_stream_tuning_constants.h"
#include "quests/model/interaction_event_manager.h"
#include "tests/game/game_fixture.h"

// The stream's rules over a real sanctuary with all dogs, but without the studio: the test moves the clock and ticks.
class StreamRulesTest : public GameTest, public Tracked {
 protected:
  struct Analytics : IAnalytics {
    void SetItsTheFirstLoad() override {}
    void LogAnalytic(std::string_view name, const std::map<std::string, std::string>& data) override {
      Last[std::string(name)] = data;
    }
    std::map<std::string, std::map<std::string, std::string>> Last;
  };

  StreamRulesTest() {
    Play("load tests/data/games/dogs.json");
    Studio.emplace(&Scenes::Current().GetContainer());
    InstallLiveStreamModels(*Studio);
    BindSettings<LiveStreamTuningConstants>(*Studio, "live_stream_tuning");
    Studio->Bind<Analytics, IAnalytics>();
    Studio->Bind<InteractionEventManager>();
    Studio->Bind<LiveStreamExecutor>();
    // The result is dropped: the call is there to have the container make the executor before a
    // stream starts.
    Executor();
    Manager().OnStreamEnded.Add(*this, [this](const auto& result, const auto& rewards) {
      Result = result;
      Rewards = rewards;
    });
  }

  LiveStreamManager& Manager() { return Studio->Get<LiveStreamManager>(); }
  LiveStreamExecutor& Executor() { return Studio->Get<LiveStreamExecutor>(); }
  LiveStreamPowerLevelManager& Power() { return Studio->Get<LiveStreamPowerLevelManager>(); }
  static GameServerData& Saved() { return Get<GameServerData>(); }
  static DogModel& Dog(std::string_view id) { return *Saved().DogData.ActiveDogs.GetDog(id); }

  void SetPower(float power) { Power().SetTotalCollectedLoyalty(Power().TotalLoyaltyFromPowerLevel(power)); }

  void Start(LiveStreamRef stream) {
    // Rewards isn't cleared, so until the new stream ends it still holds the prizes of the one
    // before.
    Result.reset();
    Manager().SetLiveStreamInstance(std::move(stream));
    Manager().WarmupStream();
    Manager().StartStream();
  }

  void Pass(double seconds) {
    // An eighth is exact in binary, so Pass(1) makes exactly 8 ticks. A time between steps is
    // rounded up: 0.3 makes 3.
    constexpr double Step = 0.125;
    for (; seconds > 0; seconds -= Step) {
      Clock::Step(Step);
      Executor().Tick();
    }
  }

  std::optional<Container> Studio;
  std::optional<LiveStreamResult> Result;  // of the last stream, once it has ended
  std::vector<RewardedThread> Rewards;
};
