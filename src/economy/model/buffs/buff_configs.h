/*
 * Buffs of different kinds are plain data here, with one virtual hook, AddAmounts, that applies a
 * class's own fields to the services it finds in the scene's container. BuffDatabase reads a list
 * of each concrete class and hands them all out as BuffConfig, so the code that starts and stops a
 * buff needn't know its kind. ZeroBuffFields belongs to the same contract: it runs before saved
 * buffs are started again, so a field that a new kind adds to must be reset there too, or the
 * amount could be counted twice.
 */
#pragma once
#include "economy/model/buffs/buff_config.h"

class RecipeManager;

// What buffs can act on. The services use a field as a factor or divisor (1 + field), so 0.5 is "half as much again".

class BuffConfig_CleanupBuff : public BuffConfig {
  bool AddAmounts(Container& scene, int32_t times) const override;
  float _rewardAmmountMultiplier = 0;
  DESCRIBE_MORE(BuffConfig, _rewardAmmountMultiplier)
};

class BuffConfig_DogBuff : public BuffConfig {
  bool AddAmounts(Container& scene, int32_t times) const override;
  std::string _dogID;
  float _loyaltyMultiplier = 0, _foodLengthMultiplier = 0, _toyLengthMultiplier = 0;
  DESCRIBE_MORE(BuffConfig, _dogID, _loyaltyMultiplier, _foodLengthMultiplier, _toyLengthMultiplier)
};

class BuffConfig_DonationBuff : public BuffConfig {
  bool AddAmounts(Container& scene, int32_t times) const override;
  float _CoinMultiplier = 0;
  DESCRIBE_MORE(BuffConfig, _CoinMultiplier)
};

class BuffConfig_EventPointBuff : public BuffConfig {
  bool AddAmounts(Container& scene, int32_t times) const override;
  float _bonusMultiplier = 0;
  DESCRIBE_MORE(BuffConfig, _bonusMultiplier)
};

class BuffConfig_CraftingBuff : public BuffConfig {
  bool AddAmounts(Container& scene, int32_t times) const final;
  // All that a station's class has to supply. AddAmounts is final, so kitchen and workshop can't
  // drift apart in how the four amounts are applied.
  virtual RecipeManager& Station(Container& scene) const = 0;
  float _CraftSpeedIncrease = 0, _UnlockCostReduction = 0, _CraftingIngredientReduction = 0;
  int32_t _CraftingQuantityIncrease = 0;
  DESCRIBE_MORE(BuffConfig, _CraftSpeedIncrease, _UnlockCostReduction, _CraftingIngredientReduction,
                _CraftingQuantityIncrease)
};

class BuffConfig_KitchenBuff : public BuffConfig_CraftingBuff {
  RecipeManager& Station(Container& scene) const override;
  DESCRIBE_MORE(BuffConfig_CraftingBuff)
};

class BuffConfig_WorkshopBuff : public BuffConfig_CraftingBuff {
  RecipeManager& Station(Container& scene) const override;
  DESCRIBE_MORE(BuffConfig_CraftingBuff)
};

class BuffConfig_QuestBuff : public BuffConfig {
  bool AddAmounts(Container& scene, int32_t times) const override;
  float _rewardAmmountMultiplier = 0, _questRefreshReduction = 0;
  DESCRIBE_MORE(BuffConfig, _rewardAmmountMultiplier, _questRefreshReduction)
};

// Sets every field that one of these adds to back to 0.
void ZeroBuffFields(Container& scene);
