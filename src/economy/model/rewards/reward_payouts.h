#pragma once
#include "economy/model/rewards/reward_item_params.h"
#include "engine/core/run/container.h"

class ButtonManager;
class DatabaseManager;
class GameServerData;
class InteractionEventManager;

// What each type of reward needs before it can be paid, and what it does to the saved game. For the RewardManager,
// which sees to it that the tables are loaded.
class RewardPayouts {
 public:
  explicit RewardPayouts(Container& container);

  // Fills in its rows and what the player has now. False: it isn't paid.
  bool Prepare(RewardItemBaseParams& reward);
  void Pay(const RewardItemBaseParams& reward);

 private:
  bool PrepareCoins(RewardItemBaseParams& reward);
  bool PrepareItem(RewardItemItemParams& reward);
  bool PrepareLoyalty(RewardItemLoyaltyParams& reward);
  bool PrepareFunctionality(const RewardItemBaseParams& reward);
  bool PrepareAnimation(RewardItemAnimationParams& reward);
  bool PrepareDog(RewardItemDogParams& reward);
  bool PrepareFurniture(RewardItemFurnitureParams& reward);
  bool PrepareSkin(RewardItemDogSkinParams& reward);

  void PayGems(int32_t amount);
  void PayCoins(int32_t amount);
  void PayItems(const InventoryItem& stack);
  void PayLoyalty(const RewardItemLoyaltyParams& reward);
  void PayFurniture(const RewardItemFurnitureParams& reward);

  Container& _container;
  GameServerData& _gameServerData;
  const DatabaseManager& _databaseManager;
  ButtonManager& _buttonManager;
  InteractionEventManager& _interactionEventManager;
};
