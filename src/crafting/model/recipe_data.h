#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "economy/model/inventory_item.h"
#include "engine/core/run/event.h"
#include "utility/serializable/serializable_date_time.h"
#include "utility/serializable/serializable_dictionary.h"

class UnlockManager;

// The kitchen and the workshop: what is being made, what is done, and what the player may make.
class RecipeData : public DataBucketBase {
 public:
  int32_t OvenQueueSize = 0;  // 0 before the first upgrade
  SerializableDateTime OvenStartTime;
  std::vector<InventoryItem> OvenQueueItems, CompletedKitchenInvItems;

  int32_t WorkshopQueueSize = 0;
  SerializableDateTime WorkshopStartTime;
  std::vector<InventoryItem> WorkshopQueueInvItems, CompletedWorkshopItems;

  SerializableIntDictionary PurchasedRecipes;
  std::vector<std::string> GachaUnlockedBlueprints;
  std::vector<std::string> UnlockedRecipes;
  std::vector<std::string> TempUnlockedRecipes;  // until a game is loaded

  // Marks for what is new.
  std::vector<std::string> NewWorkshopRecipeTypeList;
  bool NewKitchenRecipe = false;

  void PurchaseRecipe(std::string_view recipeID);
  bool IsRecipePurchased(std::string_view recipeID) const { return PurchasedRecipes.ContainsKey(recipeID); }
  void UnlockRecipe(const std::string& recipeID, std::string_view recipeType);  // "Kitchen" or "Workshop"
  void UnlockTempRecipe(const std::string& recipeID);
  bool IsRecipeUnlocked(std::string_view recipeID) const;                             // here, or by a milestone
  std::optional<std::string> GetRecipeUnlockString(std::string_view recipeID) const;  // how, if there is a way

  void Clear() override;
  void RegisterManagers(Container& scene) override;

  Event<const std::string&> OnRecipePurchased, OnKitchenRecipeUnlocked, OnWorkshopRecipeUnlocked;
  DESCRIBE(OvenQueueSize, OvenStartTime, OvenQueueItems, CompletedKitchenInvItems, WorkshopQueueSize, WorkshopStartTime,
           WorkshopQueueInvItems, CompletedWorkshopItems, PurchasedRecipes, GachaUnlockedBlueprints, UnlockedRecipes,
           NewWorkshopRecipeTypeList, NewKitchenRecipe)

 private:
  Handle<UnlockManager> _unlockManager;
};
