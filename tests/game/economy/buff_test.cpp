#include <gmock/gmock.h>

#include "app/state/game_server_data.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "economy/model/buff_manager.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class BuffTest : public testing::Test, public Tracked {
 protected:
  BuffTest() {
    services.BindInstance(game);
    services.Bind<TimeManager>();
    services.Bind<TickManager>();
    services.Bind<BuffManager>();
    SetTime(0);
    auto& ticks = services.Get<TickManager>();
    ticks.OnTick.Add(*this, [this] { heard.emplace_back("tick"); });
    ticks.OnTimeChunkTick.Add(*this, [this](DateTime from, DateTime to) {
      heard.push_back(ToText((from - start).TotalSeconds()) + " to " + ToText((to - start).TotalSeconds()));
    });
  }
  ~BuffTest() override { DateTime::SetUtcNow(std::nullopt); }

  void SetTime(double seconds) { DateTime::SetUtcNow(start.AddSeconds(seconds)); }
  std::vector<std::string> HearAt(double seconds) {
    SetTime(seconds);
    services.Get<TickManager>().Tick();
    return std::exchange(heard, {});
  }

  const DateTime start{2024, 3, 7, 10, 0, 0, DateTimeKind::Utc};
  GameServerData game;
  Container services;
  std::vector<std::string> heard;
};

TEST_F(BuffTest, TheGameCatchesUpOnWhatItMissed) {
  game.ActiveBuffData.LastPlayedTime = SerializableDateTime(start.AddSeconds(-3600));
  EXPECT_THAT(HearAt(1.5), IsEmpty()) << "nothing ticks before the first replay";
  services.Get<BuffManager>().PerformSetup();
  EXPECT_THAT(HearAt(3), ElementsAre("-3600 to 1.5", "tick"));
  EXPECT_EQ(DateTime(game.ActiveBuffData.LastPlayedTime), start.AddSeconds(3));
  EXPECT_THAT(HearAt(500), ElementsAre("3 to 500"));
  EXPECT_THAT(HearAt(502), ElementsAre("tick"));
}

TEST_F(BuffTest, AClockThatWasSetBackGivesNoTime) {
  game.ActiveBuffData.LastPlayedTime = SerializableDateTime(start.AddSeconds(3600));
  services.Get<BuffManager>().PerformSetup();
  EXPECT_THAT(heard, ElementsAre("0 to 0"));
}

}  // namespace
