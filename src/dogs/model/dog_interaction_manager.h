#pragma once
#include <string>
#include <vector>

#include "dogs/model/dog_favorites_data.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"

class DatabaseManager;
class DogItemCalculator;
class DogItemManager;
class DogModel;
class GameServerData;
class ILocalisationManager;
class InventoryItem;
class IRewardManager;
class TimeManager;
struct DogItem;

struct AffectionEventParams {
  DogModel& Dog;
  std::vector<FavoriteMapItem> Crit;  // the favourites that an item matched; none for a stroke
  float LoyaltyPerMinGain = 0;
};

// What a treat, a toy or a stroke does to a dog. Whether it may be given, and where it comes from, is up to the
// caller.
//
//   if (dog.FeedChargesRemaining() > 0) _interactionManager.GiveDogItem(dog, treat);
class DogInteractionManager : public Tracked {
 public:
  explicit DogInteractionManager(Container& container);

  void Setup() { _setupComplete = true; }
  bool SetupComplete() const { return _setupComplete; }
  void Tick() {}

  float PetDog(DogModel& dog);  // the loyalty a minute that it adds; 0 when the dog has had enough
  void GiveDogItem(DogModel& dog, const InventoryItem& item);
  void ShowFavoritePopout(std::string text, const FavoriteMapItem& favorite, const DogModel& dog);

  Event<const AffectionEventParams&> OnAffectionAction;
  Event<DogModel&, const InventoryItem&, float> OnItemGiven;  // these two before the dog has it
  Event<DogModel&, float> OnDogPet;

 private:
  void DiscoverFavorites(DogModel& dog, const DogItem& row, const std::vector<FavoriteMapItem>& crits);

  GameServerData& _gameServerData;
  const TimeManager& _timeManager;
  const DogItemManager& _dogItemManager;
  const DogItemCalculator& _dogItemCalculator;
  IRewardManager& _rewardManager;
  const ILocalisationManager& _localisationManager;
  DatabaseManager& _databaseManager;
  bool _setupComplete = false;
};
