#pragma once
#include <cstdint>
#include <vector>

#include "content/rows/items/dog_item.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"

class DatabaseManager;
class DogItemManager;
class GameServerData;
class InteractionEventManager;
class TimeManager;
struct ShopPackDefinition;

// What the shop has on its shelves at the sanctuary's level, and the three free items of the day, which are drawn at
// six in the morning and taken one by one, three hours apart. It gives nothing and queues no save.
//
//   for (const DogItem* toy : _grocery.GetUnlockedByType(DogItemTypes::Toy)) AddCell(*toy);
//   if (_grocery.IsFreeItemCollectable()) { Give(shopData.FreeShopItemList[index]); _grocery.MarkFreeItemClaimed(); }
class GroceryManager : public Tracked {
 public:
  using Items = std::vector<const DogItem*>;  // never null

  explicit GroceryManager(Container& container);

  void SetupGroceryData();
  void Cleanup();
  void Tick();

  // The shelves. The lists stay where they are, and change with the level.
  void GetDataFromJson(Callback<> onCompleted);
  void ForceUpdate() { GetDataFromJson({}); }
  const Items& GetUnlockedDogItems() const { return _unlocked.All; }
  const Items& GetUnlockedIngredients() const { return _unlocked.Ingredients; }  // the tin of food first
  const Items& GetUnlockedToys() const { return _unlocked.Toys; }
  const Items& GetUnlockedMtrls() const { return _unlocked.Materials; }
  const Items& GetUnlockedByType(DogItemTypes type) const { return _unlocked.Of(type); }  // of these three, else none
  Items GetLivestreamUnlockedByType(DogItemTypes type) const { return _notForSale.Of(type); }
  void Reference123(RewardTypes type, Callback<const std::vector<const ShopPackDefinition*>&> callback);  // its packs

  // The free items, which are kept in ShopData.
  bool NewStuff() const;
  bool IsFreeItemCollectable() const;
  bool AllFreeItemsClaimed() const;
  int32_t GetFreeItemIndex() const;  // of the next one to take
  void MarkFreeItemClaimed();
  Event<int32_t> OnFreeItemClaimed;  // its index

  DateTime GetFreeItemResetTime() const;
  bool CheckIfNewFreeRefresh() const;
  void CheckFreeItems(Callback<> callback = {});  // draws them if that is due
  void GenerateFreeItems(Callback<> callback = {});
  void PickFreeItemFrom(Items& list, int32_t index);

 private:
  struct Shelves {
    Items All, Ingredients, Toys, Materials;
    void Add(const DogItem& item);
    const Items& Of(DogItemTypes type) const;
  };

  void HandleLevelChanged(int32_t oldValue, int32_t newValue);
  void FillShelves(const Items& catalogue);

  GameServerData& _gameServerData;
  TimeManager& _timeManager;
  DatabaseManager& _databaseManager;
  DogItemManager& _dogItemManager;
  InteractionEventManager& _eventManager;
  Shelves _unlocked, _notForSale;
  bool _setupComplete = false;
};
