#pragma once
#include <string>
#include <string_view>

#include "dogs/controller/behaviours/dog_anticipation_behaviour_base.h"
#include "dogs/controller/behaviours/dog_walk_behaviour.h"

class DogInteractionManager;
class DogItemCalculator;
class InteractionEventManager;
class InventoryManager;
class KitchenRecipeManager;
struct IAudioInterface;

// In the sanctuary a dog eats the treat or carries the toy off, and only then it leaves the inventory. One that is
// full, or has a toy, declines.
class DogAnticipationBehaviour : public DogAnticipationBehaviourBase {
 public:
  explicit DogAnticipationBehaviour(Container& container);

 protected:
  void HandleOnFeedPressed(const InventoryItem& item, const DogItem& dogItem) override;
  void HandleOnToyPressed(const InventoryItem& item, const DogItem& dogItem) override;

 private:
  bool TryTake(const InventoryItem& item, bool isWanted);
  void ReportMeal(const InventoryItem& item, const DogItem& dogItem);
  void ReportFood(const std::string& food, const InventoryItem& item);
  void ReportToy(const InventoryItem& item, const DogItem& dogItem);
  void Report(std::string_view interactionID);

  InteractionEventManager& _questManager;
  DogInteractionManager& _affectionManager;
  const DogItemCalculator& _dogItemCalculator;
  InventoryManager& _inventoryManager;
  const KitchenRecipeManager& _recipeManager;
  const DogWalkBehaviour::Factory& _walkFactory;
  IAudioInterface& _audioInterface;
  const GameServerData& _gameServerData;
};
