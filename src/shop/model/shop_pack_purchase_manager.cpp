/*
 * Carries a purchase from request to answer within one call. BuyPack enters the pack in _pending,
 * looks for a reason to refuse, takes the price, delivers, and then saves. GiveRewardToPlayer does
 * the delivery, tells the listeners and answers the callback, which also takes the pack out of
 * _pending. RestorePurchases sends packs owed after a reset through that same delivery, without
 * payment, and needs the shop's setup to be complete.
 */
#include "shop/model/shop_pack_purchase_manager.h"

#include "app/errors/server_error_logger.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "crafting/model/grocery_manager.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "shop/model/shop_manager.h"

namespace {

// A pack with a price type outside these four is counted in SkusPurchased both by BuyPack and by
// FakePackPurchaseNoBonus; one for HC is counted by BuyPack alone.
bool HasInGamePrice(const ShopPackDefinition& row) {
  using enum CurrencyType;
  return row.PriceType == Free || row.PriceType == SC || row.PriceType == HC || row.PriceType == Ad;
}

}  // namespace

ShopPackPurchaseManager::ShopPackPurchaseManager(Container& container)
    : _rewardManager(container.Get<IRewardManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _interactionEventManager(container.Get<InteractionEventManager>()),
      _shopManager(container.Get<ShopManager>()),
      _hardCurrencyManager(container.Get<HardCurrencyManager>()),
      _groceryManager(container.Get<GroceryManager>()),
      _serverErrorLogger(container.Get<ServerErrorLogger>()) {}

// --- buying

void ShopPackPurchaseManager::BuyPack(const ShopPackDefinition& row, PurchaseCallback resultCallback) {
  // try_emplace leaves an existing entry as it is. A second request for the same ID, say from a
  // listener during delivery, is answered through its own callback, and the first one stays
  // pending. The entry has to exist before the checks below, because a refusal is answered through
  // it too.
  if (!_pending.try_emplace(row.ID, resultCallback).second) {
    Log::Error("Tried to buy pack that is currently in the process of being bought");
    return resultCallback(false, "FAILED_PURCHASE_IN_PROGRESS");
  }
  if (const std::string reason = ReasonToRefuse(row); !reason.empty()) return InvokeCallbackForPack(row, false, reason);

  const ShopPackDefinition pack = row;  // as it was paid, whatever those who hear of it do to the row
  Frame::Guard([&] { Pay(pack); });     // there is enough, so it has been taken, whatever else fails
  GiveRewardToPlayer(pack);
  if (pack.PriceType == CurrencyType::HC || !HasInGamePrice(pack))
    _gameServerData.GameplayData.SkusPurchased.Increment(pack.ID, 1);
  // Saved last, when price, goods and count are all in the state. The callback has run by then,
  // inside GiveRewardToPlayer.
  _gameServerData.SaveState(false);
}

// The first check that fails gives the answer. Contents come before the balance, so a pack that
// can't be delivered is reported as such even to a player who couldn't pay for it.
std::string ShopPackPurchaseManager::ReasonToRefuse(const ShopPackDefinition& row) const {
  if (row.PriceType == CurrencyType::Ad) return "INVALID_PRICE_TYPE";
  // Refuses only a pack that the shop manager finds and that isn't active. A row built on the
  // spot, as ItemShopView::MakePack does, passes if its ID isn't found there.
  if (_shopManager.GetShopPack(row.ID) && !_shopManager.IsActive(row.ID)) return "PACK_NOT_ON_OFFER";
  if (!CheckContents(row)) return "PACK_NOT_DELIVERABLE";
  // The exact amount is enough: with a balance of 100, a cost of 100 passes and 101 is refused.
  if (row.PriceType == CurrencyType::SC && _gameServerData.Currencies.SoftCurrency() < row.NonIAPCost)
    return "NOT_ENOUGH_SC";
  if (row.PriceType == CurrencyType::HC && !_hardCurrencyManager.CanAfford(row.NonIAPCost)) return "NOT_ENOUGH_HC";
  return "";
}

bool ShopPackPurchaseManager::CheckContents(const ShopPackDefinition& row) const {
  if (HasContents(row)) return true;
  Log::Error(row.RewardType == RewardTypes::Item ? "Can't find reward item : " + row.RewardID
                                                 : "Can't deliver " + row.ToString());
  return false;
}

// These tables are loaded with the scene.
bool ShopPackPurchaseManager::HasContents(const ShopPackDefinition& row) const {
  const auto isIn = [&row](const auto& table) { return static_cast<bool>(table.GetItemSynchronous(row.RewardID)); };
  // clang-format off
  switch (row.RewardType) {
    // Currencies need no lookup, since the amount stands in the row itself.
    case RewardTypes::HC:
    case RewardTypes::SC:            return true;
    case RewardTypes::Item:          return isIn(_databaseManager.DogItems);
    case RewardTypes::MaterialGacha: return isIn(_databaseManager.MaterialGachaBoxData);
    case RewardTypes::RandomPool:    return isIn(_databaseManager.RandomPoolRewards);
    case RewardTypes::Bundle:        return isIn(_databaseManager.RewardBundles);
    // Turns down types without a table here, such as Dog, before anything is paid; the default
    // branch of GiveContents would otherwise hand them on.
    default:                         return false;
  }
  // clang-format on
}

void ShopPackPurchaseManager::Pay(const ShopPackDefinition& row) {
  // Without this a negative cost would pay the player: -(-50) adds 50 to the soft currency.
  if (row.NonIAPCost <= 0) return;
  if (row.PriceType == CurrencyType::SC) _gameServerData.Currencies.IncrementSC(-row.NonIAPCost);
  if (row.PriceType == CurrencyType::HC) _hardCurrencyManager.SpendHC(row.NonIAPCost, "Purchase " + row.ID);
}

// The player has paid: an error of one who listens doesn't keep the goods from them, nor the purchase from ending.
void ShopPackPurchaseManager::GiveRewardToPlayer(const ShopPackDefinition& row) {
  // Each step has its own Guard, so an error here costs the rest of this block but not the
  // contents, the shop's bookkeeping or the answer that follow.
  Frame::Guard([&] {
    _interactionEventManager.ObserveInteraction(InteractionIDs::SHOP_BUY_ANY, 1);
    _interactionEventManager.ObserveInteraction(InteractionIDs::SHOP_BUY_ID(row.ID), 1);
    _shopManager.CheckBundleToShowAfterAlreadyPurchasing(row.ID);
  });
  Frame::Guard([&] { GiveContents(row); });
  Frame::Guard([&] { _shopManager.HandlePackPurchased(row, 1); });
  Frame::Guard([&] { OnShopPackPurchaseSuccessful(row); });
  // Comes last because it frees the ID: until then another BuyPack for this pack is refused.
  Frame::Guard([&] { InvokeCallbackForPack(row, true, ""); });
}

void ShopPackPurchaseManager::GiveContents(const ShopPackDefinition& row) {
  const auto give = [&](int32_t amount, RewardDisplayTypes display) {
    _rewardManager.GiveReward(row.RewardType, row.RewardID, amount, RewardDisplayParams{display});
  };
  switch (row.RewardType) {
    case RewardTypes::HC: {
      // The first pack of this reward type gives double, whatever it was paid with: with Currency
      // at 500 it gives 1000, and later ones give 500. The flag is set before the reward is given,
      // so a purchase made in the course of it isn't doubled again.
      const bool isFirst = _gameServerData.ShopData.HasPurchasedPack == 0;
      if (isFirst) _gameServerData.ShopData.HasPurchasedPack = 1;
      return give(isFirst ? ToInt(2.0 * row.Currency) : row.Currency, RewardDisplayTypes::SMALL);
    }
    case RewardTypes::SC:
      // Set ahead of the reward, so the source is already in place while the coins are being
      // given.
      _gameServerData.Currencies.CollectingWay = CurrencySource::ShopItem;
      return give(row.Currency, RewardDisplayTypes::SMALL);
    case RewardTypes::Item:
      give(row.Count, RewardDisplayTypes::NONE);
      if (row.PriceType == CurrencyType::Free) _groceryManager.MarkFreeItemClaimed();
      return;
    case RewardTypes::MaterialGacha:
      // Count and Currency play no part from here on: one purchase gives one reward.
      return give(1, RewardDisplayTypes::PARCEL);
    default:
      return give(1, RewardDisplayTypes::SMALL);
  }
}

void ShopPackPurchaseManager::InvokeCallbackForPack(const ShopPackDefinition& row, bool result,
                                                    const std::string& reason) {
  // extract removes the entry before the callback runs, so the callback may buy the same pack
  // again, and it stays alive for the length of the call.
  if (const auto pending = _pending.extract(row.ID))
    pending.mapped()(result, reason);
  else
    _serverErrorLogger.LogError("Recieved multiple purchase responses for " + row.ID);
}

// Gives no reward, takes no price, raises no success event and doesn't save; it only does the
// counting and tells the shop manager.
void ShopPackPurchaseManager::FakePackPurchaseNoBonus(Maybe<const ShopPackDefinition> row) {
  if (!row) return Log::Error("Shop pack null");
  if (!HasInGamePrice(*row)) _gameServerData.GameplayData.SkusPurchased.Increment(row->ID, 1);
  _shopManager.HandlePackPurchased(*row, 1);
}

// --- after a reset

void ShopPackPurchaseManager::Initialize() {
  if (_shopManager.SetupComplete())
    RestorePurchases();
  else
    _shopManager.OnSetupComplete.Add<&ShopPackPurchaseManager::RestorePurchases>(*this);
}

void ShopPackPurchaseManager::RestorePurchases() {
  ShopData& shop = _gameServerData.ShopData;
  ObservableListItemCount& owed = _gameServerData.GameplayData.SkusToRepurchase;
  // With nothing owed it leaves before PurchaseRestored is set, so purchases that come to be owed
  // later can still be delivered.
  if (!_shopManager.SetupComplete() || shop.PurchaseRestored || !owed.Any()) return;
  for (const auto& [id, count] : owed) {
    const Maybe<const ShopPackDefinition> row = _databaseManager.ShopPacks.GetItemSynchronous(id);
    if (!row) Log::Warning("No pack found for " + id);
    if (!row || !CheckContents(*row)) continue;
    // A count of 3 runs the whole delivery three times, events included, and then lowers the
    // pack's number in BundleList by 3.
    for (int32_t given = 0; given < count; ++given) GiveRewardToPlayer(*row);
    shop.BundleList.Increment(id, -count);
  }
  // Cleared only after the loop, which walks over this same list. PurchaseRestored then keeps a
  // later call from delivering again.
  owed.Clear();
  shop.PurchaseRestored = true;
  _gameServerData.SaveState(false);
}
