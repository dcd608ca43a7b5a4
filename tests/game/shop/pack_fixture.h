#pragma once
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "shop/model/shop_manager.h"
#include "shop/model/shop_pack_purchase_manager.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "tests/game/numbers.h"

// The shop's packs in the real game, without its window.
class PackTest : public DogLifeTest {
 protected:
  using Texts = std::vector<std::string>;

  static GameServerData& Saved() { return Get<GameServerData>(); }
  static ShopData& Stock() { return Saved().ShopData; }
  static ShopManager& Shop() { return Get<ShopManager>(); }
  static ShopPackPurchaseManager& Till() { return Get<ShopPackPurchaseManager>(); }
  static int32_t Coins() { return Saved().Currencies.SoftCurrency(); }
  static int32_t Gems() { return Saved().Currencies.HardCurrency(); }
  static void SetMoney(int32_t coins, int32_t gems) {
    Saved().Currencies.SetSoftCurrency(coins);
    Saved().Currencies.SetHardCurrency(gems);
  }
  static void SetLevel(int32_t level) { Saved().SanctuaryData.Level = level; }

  // A row, written with ' for ". Unless it says otherwise, it gives no coins for nothing, without limit.
  static std::string Row(const std::string& id, const std::string& columns = "") {
    std::string row = "{'ID': '" + id + "'" + (columns.empty() ? "" : ", " + columns);
    if (columns.find("'RewardTypeString'") == columns.npos) row += ", 'RewardTypeString': 'SC'";
    if (columns.find("'Count'") == columns.npos) row += ", 'Count': -1";
    return Replace(row + "}", "'", "\"");
  }
  static void SetTable(const Texts& rows) {
    Get<DatabaseManager>().ShopPacks.ReadText(R"({"DataValid": true, "_items": [)" + Join(rows, ",") + "]}");
  }
  // A shop that has only ever had these rows.
  static void UsePacks(const Texts& rows) {
    SetTable(rows);
    Stock().Clear();
    Stock().RotatingBundles.Clear();
    SetUpAgain();
  }
  // The game's own packs at these prices, in coins or gems, and all others for 25.
  static void UsePrices() {
    std::map<std::string, int32_t> prices{
        {"HCPACK_SAVINGS", 500}, {"SCPACK_001", 20}, {"BUNDLE_CARPENTER", 35}, {"FURNITURE_Sofa_ArmchairGranny2x2", 8}};
    for (const ShopPackDefinition* pack : Get<DatabaseManager>().ShopPacks.GetAllItemsSynchronous())
      if (pack->NonIAPCost > 0) prices.try_emplace(pack->ID, 25);
    UseNumbers(&DatabaseManager::ShopPacks, &ShopPackDefinition::NonIAPCost, prices);
    SetUpAgain();
  }
  static void SetUpAgain() {
    Shop().Cleanup();
    Shop().SetupShopData();
  }
  static void RunChecks() {
    for (int32_t tick = 0; tick < 61; ++tick) Shop().Tick();
  }
  void PassMinutes(int32_t minutes) { Play(Format("clock {0}{1}", {minutes < 0 ? "" : "+", minutes * 60})); }

  static Texts Active() {
    Texts ids;
    for (const auto& [id, left] : Stock().BundleList) ids.push_back(id);
    return ids;
  }

  // "bought", or the reason why not.
  static std::string Buy(const ShopPackDefinition& row) {
    std::string answers;
    Till().BuyPack(row, [&](bool isBought, const std::string& reason) { answers += isBought ? "bought" : reason; });
    return answers;
  }
  static std::string Buy(std::string_view id) { return Buy(*Shop().GetShopPack(id)); }
};
