#include <algorithm>
#include <array>

#include "app/state/game_server_data.h"
#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "content/tables/database_manager.h"
#include "engine/scene/objects/scene.h"
#include "shop/controller/offers/forced_bundle_popup_controller.h"
#include "shop/model/shop_manager.h"

namespace {

constexpr int32_t Packs = 200, TicksOfARound = 61;

// All are on offer and have a lifetime. A quarter each: offers that have popped up, packs with a rule for their end,
// packs of a date, and rotating ones.
void Stock(Container& scene) {
  const char* kinds[] = {R"("PopupType": 1)", R"("EndTimeString": "L30")", R"("StartTime": "2026-01-01T08:00:00")",
                         R"("PackGroup": "rotation", "RotationGroup": 1)"};
  std::vector<std::string> rows;
  for (int32_t number = 0; number < Packs; ++number)
    rows.push_back(
        Format(R"({{"ID": "BUNDLE_NUMBER_{0}", "RewardTypeString": "Bundle", "Count": 3, "EndTime": 600, {1}}})",
               {number, kinds[number % 4]}));
  auto& table = scene.Get<DatabaseManager>().ShopPacks;
  table.ReadText(R"({"DataValid": true, "_items": [)" + Join(rows, ",") + "]}");
  for (const ShopPackDefinition* row : table.GetAllItemsSynchronous())
    if (row->PopupType != 0) scene.Get<GameServerData>().ShopData.BundlePopState.SetValue(row->ID, 1);
  auto& shop = scene.Get<ShopManager>();
  shop.SetupShopData();
  for (const ShopPackDefinition* row : table.GetAllItemsSynchronous()) shop.ActivateShopPack(row->ID, false);
}

// The ticks of the shop and of the offers in each frame of a round, the quickest first. One of them has the checks.
std::array<double, TicksOfARound> Ticks() {
  PlayedGame game;
  game.Do("seconds 2");
  Container& scene = Scenes::Current().GetContainer();
  Stock(scene);
  auto& shop = scene.Get<ShopManager>();
  auto& offers = scene.Get<ForcedBundlePopupController>();
  const auto tick = [&] {
    shop.Tick();
    offers.Tick();
  };
  std::array<double, TicksOfARound> least;
  least.fill(1000);
  for (int32_t round = 0; round < 100; ++round)
    for (double& time : least) time = std::min(time, MillisecondsOnce(tick));
  std::ranges::sort(least);
  return least;
}

}  // namespace

MEASURE(shop) { return {.ours = Ticks()[TicksOfARound - 2], .limit = 0.05}; }
MEASURE(shop_checks) { return {.ours = Ticks().back(), .limit = 0.3}; }
