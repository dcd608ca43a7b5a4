/*
 * Applies a stroke or a gift to a dog, tells listeners what it is worth and saves the game. The
 * worth of a gift and the favourites it matches come from the item calculator; matches that the
 * player hasn't discovered yet are then unlocked and announced. Listeners of a gift are called
 * before the dog holds it, so they still see its former state.
 */
#include "dogs/model/dog_interaction_manager.h"

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/reward_item_params.h"

namespace {

// The item's type is tested first, so a toy gets the toy text whichever property matched. An
// unknown key gives an empty string.
std::string_view DiscoveryTextKey(const DogItem& row, const FavoriteMapItem& favorite) {
  if (row.ItemType == DogItemTypes::Toy) return "UNLOCK_FAV_TOY_DOG";
  if (favorite.FavoriteKey == "shape") return "UNLOCK_FAV_TREAT_DOG";
  if (favorite.FavoriteKey == "flavor") return "UNLOCK_FAV_FLAVOR_DOG";
  if (favorite.FavoriteKey == "color") return "UNLOCK_FAV_COLOR_DOG";
  return "";
}

}  // namespace

DogInteractionManager::DogInteractionManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _timeManager(container.Get<TimeManager>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _dogItemCalculator(container.Get<DogItemCalculator>()),
      _rewardManager(container.Get<IRewardManager>()),
      _localisationManager(container.Get<ILocalisationManager>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

float DogInteractionManager::PetDog(DogModel& dog) {
  // At the limit nothing happens: no event, no charge, no save.
  if (dog.CurrentPettingCharges() >= dog.MaxPettingCharges()) return 0;
  const float gain = dog.Description->LPMPerPetForLevel(dog.Level);
  // Raised before the charge is counted, while OnAffectionAction below comes after it; a listener
  // that reads the charges sees different numbers in the two.
  OnDogPet(dog, gain);
  dog.SetCurrentPettingCharges(dog.CurrentPettingCharges() + 1);
  // Only the stroke that takes the charges from 0 to 1 starts this clock. Later ones leave it
  // running, so continued petting doesn't push it back.
  if (dog.CurrentPettingCharges() == 1) dog.LastPettingChargeLoss = _timeManager.GetTime();
  OnAffectionAction({dog, {}, gain});
  _gameServerData.SaveState(false);
  return gain;
}

void DogInteractionManager::GiveDogItem(DogModel& dog, const InventoryItem& item) {
  const auto row = _dogItemManager.GetItem(item.ID);
  if (!row) return;
  // The dog must have a description here. An item that the catalogue lacks has already returned
  // above, without events.
  const auto [gain, crits] = _dogItemCalculator.CalculateLPMGain(item, *dog.Description);
  OnAffectionAction({dog, crits, gain});
  OnItemGiven(dog, item, gain);
  if (row->ItemType == DogItemTypes::Toy) {
    dog.GiveToy(item, row);
    DiscoverFavorites(dog, *row, crits);
  } else if (row->ItemType == DogItemTypes::Food) {
    DiscoverFavorites(dog, *row, crits);
    dog.AddStomachItem(item);
  }
  _gameServerData.SaveState(false);
}

void DogInteractionManager::DiscoverFavorites(DogModel& dog, const DogItem& row,
                                              const std::vector<FavoriteMapItem>& crits) {
  for (const FavoriteMapItem& favorite : crits) {
    // Skips what only a story may reveal and what is no longer locked.
    if (favorite.YarnOnlyDiscover || dog.GetUnlockStageForFavID(favorite.FavoriteID) != UnlockStages::Locked) continue;
    // Moving the stage on before the notice keeps the same favourite from being announced again
    // with the next gift.
    dog.SetUnlockStageForFavID(favorite.FavoriteID, UnlockStages::Hidden);
    const std::string_view key = DiscoveryTextKey(row, favorite);
    const std::string text = key.empty() ? "" : _localisationManager.GetString(key);
    ShowFavoritePopout(Replace(text, "{0}", _localisationManager.GetString(dog.ID)), favorite, dog);
  }
}

// The picture is that of the favourite shape, or else of the favourite flavour or colour.
void DogInteractionManager::ShowFavoritePopout(std::string text, const FavoriteMapItem& favorite, const DogModel& dog) {
  const auto notice = std::make_shared<RewardItemNotificationParams>();
  // ItemID carries the finished text here, not an ID.
  notice->ItemID = std::move(text);
  notice->DogID = dog.ID;
  // The category may arrive later, so the lambda holds the notice and the item itself and no
  // reference to the favourite or the dog. FavoriteValue is tried both as a category and as an
  // item ID; if neither exists, the default picture stays.
  const auto show = [this, notice,
                     item = _dogItemManager.GetItem(favorite.FavoriteValue)](Maybe<const DogItemCategory> category) {
    RewardDisplayParams display = RewardDisplayParams::DefaultParams();
    if (category)
      display.SetIconID(category->SpriteBundle, category->SpriteName);
    else if (item)
      display.SetIconID(item->SpriteBundle, item->SpriteName);
    _rewardManager.GiveReward(notice, display);
  };
  _databaseManager.DogItemCategories.GetItemAsync(favorite.FavoriteValue, {*this, show});
}
