#include "economy/model/buffs/buff_configs.h"

#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "economy/model/currencies/cleanup_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "engine/core/log/log.h"
#include "events/core/lt_event_stat_block.h"
#include "quests/model/routine/routine_quest_manager.h"

namespace {

template <class Number>
void Add(Number& field, Number amount, int32_t times) {
  field += amount * static_cast<Number>(times);
}

void Zero(RecipeManager& station) {
  station.CraftSpeedIncreaseBuff = station.UnlockCostReductionBuff = station.CraftingIngredientReductionBuff = 0;
  station.CraftingQuantityIncreaseBuff = 0;
}

}  // namespace

bool BuffConfig_CleanupBuff::AddAmounts(Container& scene, int32_t times) const {
  Add(scene.Get<CleanupManager>().RewardAmmountMultiplierBuff, _rewardAmmountMultiplier, times);
  return true;
}

bool BuffConfig_DogBuff::AddAmounts(Container& scene, int32_t times) const {
  const auto dog = scene.Get<GameServerData>().DogData.GetDog(_dogID);
  if (!dog) {
    Log::Error("Could not find " + _dogID + (times > 0 ? " to apply buff" : " to stop buff"));
    return false;
  }
  Add(dog->LoyaltyPerMinuteMultBuff, _loyaltyMultiplier, times);
  Add(dog->FoodLengthMultBuff, _foodLengthMultiplier, times);
  Add(dog->ToyLengthMultBuff, _toyLengthMultiplier, times);
  return true;
}

bool BuffConfig_DonationBuff::AddAmounts(Container& scene, int32_t times) const {
  Add(scene.Get<DonationCoinManager>().BuffAmount, _CoinMultiplier, times);
  return true;
}

bool BuffConfig_EventPointBuff::AddAmounts(Container& scene, int32_t times) const {
  Add(scene.Get<LTEventStatBlock>().PointGainMultiplier, _bonusMultiplier, times);
  return true;
}

bool BuffConfig_CraftingBuff::AddAmounts(Container& scene, int32_t times) const {
  RecipeManager& station = Station(scene);
  Add(station.CraftSpeedIncreaseBuff, _CraftSpeedIncrease, times);
  Add(station.UnlockCostReductionBuff, _UnlockCostReduction, times);
  Add(station.CraftingIngredientReductionBuff, _CraftingIngredientReduction, times);
  Add(station.CraftingQuantityIncreaseBuff, _CraftingQuantityIncrease, times);
  return true;
}

RecipeManager& BuffConfig_KitchenBuff::Station(Container& scene) const { return scene.Get<KitchenRecipeManager>(); }
RecipeManager& BuffConfig_WorkshopBuff::Station(Container& scene) const { return scene.Get<WorkshopRecipeManager>(); }

bool BuffConfig_QuestBuff::AddAmounts(Container& scene, int32_t times) const {
  RoutineQuestManager& quests = scene.Get<RoutineQuestManager>();
  Add(quests.OutcomeAmmountBuff, _rewardAmmountMultiplier, times);
  Add(quests.RefreshTimerBuff, _questRefreshReduction, times);
  return true;
}

void ZeroBuffFields(Container& scene) {
  scene.Get<CleanupManager>().RewardAmmountMultiplierBuff = 0;
  for (const auto& dog : scene.Get<GameServerData>().DogData.ActiveDogs)
    dog->LoyaltyPerMinuteMultBuff = dog->FoodLengthMultBuff = dog->ToyLengthMultBuff = 0;
  scene.Get<DonationCoinManager>().BuffAmount = 0;
  scene.Get<LTEventStatBlock>().PointGainMultiplier = 0;
  Zero(scene.Get<KitchenRecipeManager>());
  Zero(scene.Get<WorkshopRecipeManager>());
  RoutineQuestManager& quests = scene.Get<RoutineQuestManager>();
  quests.OutcomeAmmountBuff = quests.RefreshTimerBuff = 0;
}
