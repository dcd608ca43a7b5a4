#pragma once
#include "app/state/game_server_data.h"
#include "engine/scene/drawing/camera.h"
#include "quests/model/interaction_event_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/numbers.h"

// The living room of a player who has all buttons, and what is reported there.
class IndoorTest : public GameTest, public Tracked {
 protected:
  IndoorTest() { UseDonationRates(); }
  void Restart() override {
    GameTest::Restart();
    UseDonationRates();
  }
  // At level 1 a minute brings 6.6 coins; away, half of that for 90 minutes, and then 0.66.
  static void UseDonationRates() {
    UseNumbers(&DatabaseManager::GameConstants, &GameConstant::Value,
               {{"DonationStaticValue", 4},
                {"DonationGrowingValue", 1},
                {"DonationGrowingValueMultiplier1", 0.5f},
                {"DonationGrowingValueMultiplier2", 1},
                {"DonationOnlineMult", 0.02f},
                {"DonationOnlineConst", 0},
                {"DonationOfflineGlobalMult", 0.5f},
                {"DonationOfflineMult", 0.004f}});
  }

  // With more buckets of the saved game, or more of the zones': R"("DonationData":{"accumulatedCoins":5})".
  void Enter(const std::string& buckets = {}, const std::string& zones = {}) {
    const auto more = [](const std::string& members) { return members.empty() ? "" : "," + members; };
    Play(R"(load {"GameplayData":{"ActiveButtons":1073741823},"ZoneData":{"CurrentZone":"ZONE_INDOOR")" + more(zones) +
         "}" + more(buckets) + "}");
    Listen();
  }
  void Listen() {
    Get<InteractionEventManager>().OnEventObserved.Add(
        *this, [this](std::string_view id, int32_t) { _reported.emplace_back(id); });
  }
  std::vector<std::string> TakeReported() { return std::exchange(_reported, {}); }

  static GameServerData& Saved() { return Get<GameServerData>(); }
  static Vector2 CameraPlace() { return Camera::Main()->View().Position; }
  static std::string OnScreen(Vector2 world) {
    const Vector2 place = Camera::Main()->View().WorldToScreen(world);
    return Format("{0},{1}", {place.x, place.y});
  }
  void LookAt(Vector2 world) { Play(Format("look {0},{1}", {world.x, world.y})); }
  void Tap(Vector2 world) {
    LookAt(world);
    Play("tap " + OnScreen(world));
  }

 private:
  std::vector<std::string> _reported;
};
