#pragma once
#include <map>
#include <string>

#include "content/rows/items/shop_pack_definition.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "shop/model/purchase_callback.h"

class DatabaseManager;
class GameServerData;
class GroceryManager;
class HardCurrencyManager;
class InteractionEventManager;
class IRewardManager;
class ServerErrorLogger;
class ShopManager;

// Takes a pack's price and delivers what it holds, without asking; views buy through IShopPackPurchaseController.
// Purchases for coins and free ones aren't counted, so a limit on such a pack lasts only until its rule starts it
// again.
class ShopPackPurchaseManager : public Tracked {
 public:
  explicit ShopPackPurchaseManager(Container& container);

  void Initialize();  // delivers again what was bought before a reset of the game, once the shop is set up

  // The row may be the caller's own. Answers once, inside the call; a refusal takes nothing.
  void BuyPack(const ShopPackDefinition& row, PurchaseCallback resultCallback);
  void FakePackPurchaseNoBonus(Maybe<const ShopPackDefinition> row);  // as bought, for who hands it out itself

  Event<const ShopPackDefinition&> OnShopPackPurchaseSuccessful;

 private:
  std::string ReasonToRefuse(const ShopPackDefinition& row) const;  // empty: there is none
  bool CheckContents(const ShopPackDefinition& row) const;
  bool HasContents(const ShopPackDefinition& row) const;
  void Pay(const ShopPackDefinition& row);
  void GiveRewardToPlayer(const ShopPackDefinition& row);
  void GiveContents(const ShopPackDefinition& row);
  void InvokeCallbackForPack(const ShopPackDefinition& row, bool result, const std::string& reason);
  void RestorePurchases();

  IRewardManager& _rewardManager;
  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
  InteractionEventManager& _interactionEventManager;
  ShopManager& _shopManager;
  HardCurrencyManager& _hardCurrencyManager;
  GroceryManager& _groceryManager;
  ServerErrorLogger& _serverErrorLogger;
  std::map<std::string, PurchaseCallback> _pending;  // by pack
};
