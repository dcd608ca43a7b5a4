#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/container.h"
#include "shop/model/catalogue/fill_pack_pricer.h"
#include "shop/model/catalogue/pack_catalogue.h"
#include "shop/model/shop_data.h"
#include "shop/model/shop_pack_instance.h"

class CommandManager;
class ConstantsManager;
class DatabaseManager;
class GameLocalData;
class GameServerData;
class TimeManager;
class TutorialEventBus;
struct ShopEventOverrides;

// Which packs are on offer ("active"), how often each can still be bought, and until when. Packs start and end by the
// rules in their rows (assets/tables/README.md). Only the sanctuary sets it up; elsewhere it knows no packs. It queues
// no save.
//
//   for (const ShopPackInstance& chest : _shopManager.GetAvailablePackData(RewardTypes::MaterialGacha, ""))
//     Show(chest);
//   _shopManager.ActivateShopPack("BUNDLE_WELCOME", true);
class ShopManager : public Tracked, public IDisposable {
 public:
  explicit ShopManager(Container& container);

  void SetupShopData();
  bool SetupComplete() const { return _setupComplete; }
  Event<> OnSetupComplete;  // once for each handler; Cleanup, too, answers those who still wait
  void Tick();
  void Cleanup();
  void Dispose() override;

  // The rows, on offer or not.
  Maybe<const ShopPackDefinition> GetShopPack(std::string_view id) const;
  Maybe<const ShopPackDefinition> GetShopPack(RewardTypes type, std::string_view id) const;
  std::vector<const ShopPackDefinition*> GetPackData(RewardTypes type) const;
  ShopPackInstance GetInstanceForDefinition(const ShopPackDefinition& row);  // of a caller's own row it keeps a copy
  ShopPackInstance GetInstanceForID(std::string_view id);

  // What is on offer.
  std::vector<ShopPackInstance> GetAvailablePackData(RewardTypes type, std::string_view packGroup);  // "": of any group
  bool IsActive(std::string_view id) const { return _shopData.BundleList.HasKey(id); }
  int32_t GetCountForPack(std::string_view id) const;  // purchases left; -1 when it isn't active
  // Whether the pack has a lifetime. Its end is known from its start on.
  bool GetEndTimeForDefinition(Maybe<const ShopPackDefinition> row, std::optional<DateTime>& end) const;
  bool NewStuff() const;  // the shop's list has grown or changed since the player's last look, in this scene
  void ClearNotification() { _hasNewStuff = false; }

  // Whatever its rules say, and also after it has expired. clearPrev forgets how often it was bought.
  void ActivateShopPack(const std::string& id, bool clearPrev);
  void ActivateShopPack(const std::string& id, int32_t maxCount, bool clearPrev);  // unless it was bought so often
  void DeactivateShopPack(std::string id);                                         // no rule starts it again

  // For the purchase manager.
  void CheckBundleToShowAfterAlreadyPurchasing(std::string_view id);
  void HandlePackPurchased(const ShopPackDefinition& row, int32_t count);
  Event<const ShopPackDefinition&> OnPackPurchased;

  // Of each rotation group one pack is shown at a time, and one of those pops up.
  void CheckBundleRotation();
  bool IsItsTurn(const ShopPackDefinition& pack) const;  // it is its group's pick, or of no group
  const SerializableStringDictionary& GetRotatingPacks() const { return _shopData.RotatingBundles; }  // group: pack
  TimeSpan GetBundleRotationTimerRemaining() const;
  Event<const std::string&> OnRotatingPopupDisplay;

  void UpdateCurrencyBundles();  // the pack that fills the purse

  // For events.
  void LoadOverrides(const ShopEventOverrides& overrides, bool clearPrev);
  void UnloadOverrides(const ShopEventOverrides& overrides);
  void OverrideShopPack(const ShopPackDefinition& row);
  void RevertShopPack(const ShopPackDefinition& row) { RevertShopPack(row.ID); }
  void RevertShopPack(const std::string& id);
  void ForceRefresh() const { OnForceRefresh(); }
  Event<> OnForceRefresh;  // what is on offer has changed under those who list it

 private:
  using Pack = PackCatalogue::Pack;

  // --- shop_manager.cpp
  void Setup(const std::vector<const ShopPackDefinition*>& rows);
  void Cleanse();
  void Listen();
  void CheckLevel(int32_t level);
  void SetSetupComplete(bool isComplete);
  bool HasRows(std::string_view caller) const;  // warns if not
  bool WasBought(std::string_view id) const;
  int32_t CountedPurchases(std::string_view id) const;
  void StartPack(const ShopPackDefinition& row);

  // --- shop_manager_rules.cpp
  bool IsExpired(std::string_view id) const;
  bool HasLivingRules(const Pack& pack) const;
  bool IsWaiting(const Pack& pack) const { return !IsActive(pack.Row->ID) && HasLivingRules(pack); }
  void StartPackIfValid(const Pack& pack);
  void StartSuccessorOf(std::string_view id);
  void EndByRule(const Pack& pack);
  void CheckCommonBundle();
  void CheckNewBundleByDogYarns();
  void CheckNewBundleByLevelUpdate(int32_t level);
  void CheckNewBundleByTutorial(std::string_view tutorial, std::string_view step);
  void CheckNewBundleByFavoriteUpdate(std::string_view dogID);  // or "all"
  void CheckNewBundleByTime();
  void CheckEndBundleByLevelUpdate(int32_t level);
  void CheckEndBundleByTutorialUpdate(std::string_view tutorial, std::string_view step);
  bool CheckExpiry();   // whether any has expired
  bool ResumeOffers();  // whether any goes on

  // --- shop_manager_rotation.cpp
  bool IsRotationDue() const;
  void PickRotatingPacks();
  void TrySelectRotatingPack(const ShopPackDefinition& row);
  void RemoveRotatingPopupPacks();
  void TryStartRotatingPopupPack();
  void DisplayRotatingPopupPack();

  struct Subscriptions : Tracked {};  // owns the handlers that last from the set-up to the clean-up

  GameServerData& _gameServerData;
  ShopData& _shopData;
  GameLocalData& _gameLocalData;
  TimeManager& _timeManager;
  DatabaseManager& _databaseManager;
  ConstantsManager& _constantsManager;
  TutorialEventBus& _tutorialEventBus;
  CommandManager& _commandManager;

  PackCatalogue _catalogue;
  FillPackPricer _fillPackPricer;
  std::optional<Subscriptions> _subscriptions;
  int32_t _ticks = 0;
  bool _setupComplete = false, _hasNewStuff = false;
};
