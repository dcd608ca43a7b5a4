/*
 * Decides whether a reward can be given, and carries it out. Prepare looks up rows and models,
 * notes what the player has now and may cut AddAmount down to what fits; Pay then changes the
 * saved game and tells the interested managers. Both choose by RewardType and cast to the matching
 * class. Pay does no checks of its own: it uses the dogs, rows and button names that Prepare has
 * found, so it may only follow a Prepare that returned true.
 */
#include "economy/model/rewards/reward_payouts.h"

#include <algorithm>
#include <optional>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/donations/donation_package_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/hud/button_manager.h"
#include "utility/collections/list_extensions.h"

namespace {

// A cast to a reference throws std::bad_cast on a mismatch instead of giving null.
// RewardItemParamsOf ties each type to its class, which keeps the two in step.
template <class Params>
Params& As(RewardItemBaseParams& reward) {
  return dynamic_cast<Params&>(reward);
}
template <class Params>
const Params& As(const RewardItemBaseParams& reward) {
  return dynamic_cast<const Params&>(reward);
}

// Returns false so that a lookup can end in "row || Skip(...)": the warning is built and logged
// only when the row is missing.
bool Skip(const std::string& warning) {
  Log::Warning(warning);
  return false;
}

// Used by both Prepare and Pay, so they agree on the button. Case doesn't matter, and a name other
// than these three gives nullopt, which makes Prepare refuse the reward.
std::optional<ButtonIDs> ButtonNamed(const std::string& functionality) {
  if (EqualsIgnoreCase(functionality, "messages")) return ButtonIDs::COMPUTER;
  if (EqualsIgnoreCase(functionality, "shop")) return ButtonIDs::SHOP;
  if (EqualsIgnoreCase(functionality, "profile")) return ButtonIDs::PROFILE;
  return std::nullopt;
}

}  // namespace

// The donation and buff managers are not fetched here but by Pay, when such a reward is paid.
RewardPayouts::RewardPayouts(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _buttonManager(container.Get<ButtonManager>()),
      _interactionEventManager(container.Get<InteractionEventManager>()) {}

// --- before the payout

bool RewardPayouts::Prepare(RewardItemBaseParams& reward) {
  switch (reward.RewardType()) {
    case RewardTypes::HC:
      reward.StartAmount = _gameServerData.Currencies.HardCurrency();
      return true;
    case RewardTypes::SC:
      return PrepareCoins(reward);
    case RewardTypes::InventoryItem:
      reward.StartAmount = _gameServerData.Inventory.GetItemCount(As<RewardInventoryItemParams>(reward).InventoryItem);
      return true;
    case RewardTypes::Item:
      return PrepareItem(As<RewardItemItemParams>(reward));
    case RewardTypes::Loyalty:
      return PrepareLoyalty(As<RewardItemLoyaltyParams>(reward));
    case RewardTypes::UnlockFunctionality:
      return PrepareFunctionality(reward);
    case RewardTypes::UnlockAnimation:
      return PrepareAnimation(As<RewardItemAnimationParams>(reward));
    case RewardTypes::Dog:
      return PrepareDog(As<RewardItemDogParams>(reward));
    case RewardTypes::Furniture:
      return PrepareFurniture(As<RewardItemFurnitureParams>(reward));
    case RewardTypes::DogSkin:
      return PrepareSkin(As<RewardItemDogSkinParams>(reward));
    // There is nothing to look up for these four, so StartAmount stays as the giver left it.
    case RewardTypes::DonationPackage:
    case RewardTypes::Buff:
    case RewardTypes::ToDo:
    case RewardTypes::Notification:
      return true;
    // A bundle is opened by the RewardManager before it gets here, and a recipe is paid elsewhere;
    // neither has a payout in this class.
    default:
      return false;
  }
}

// A pack of coins never overfills the purse; the shop sells none for which there is no room. All other coins may: the
// player has earned, won or paid for them.
bool RewardPayouts::PrepareCoins(RewardItemBaseParams& reward) {
  GameCurrencies& currencies = _gameServerData.Currencies;
  reward.StartAmount = currencies.SoftCurrency();
  // The exchange reads the source and resets it at once, so a ShopItem mark limits one coin reward
  // only. With room for 30, a shop pack of 50 becomes 30, while 50 coins from another source stay
  // 50.
  if (std::exchange(currencies.CollectingWay, CurrencySource::CoinDonation) == CurrencySource::ShopItem)
    reward.AddAmount = std::min(reward.AddAmount, currencies.RemainingSCSpace());
  return true;
}

bool RewardPayouts::PrepareItem(RewardItemItemParams& reward) {
  reward.StartAmount = _gameServerData.Inventory.GetItemCount(reward.ItemID);
  reward.Item = _databaseManager.DogItems.GetItemSynchronous(reward.ItemID);
  // Pay needs just the ID and the amount, yet an item without a row is refused, unlike furniture.
  return reward.Item || Skip("Unable to find item " + reward.ItemID + " for reward");
}

// No more than the dog's level can take.
bool RewardPayouts::PrepareLoyalty(RewardItemLoyaltyParams& reward) {
  // ItemID names a dog here, and it must be among the active ones.
  reward.Dog = _gameServerData.DogData.ActiveDogs.GetDog(reward.ItemID);
  if (!reward.Dog) return Skip("Unable to find DogModel(" + reward.ItemID + " for loyalty reward");
  reward.StartAmount = reward.Dog->LevelXP;
  const int32_t room = reward.Dog->XPToNextLevel();
  if (room == 0) {
    // Nothing is paid, but the mark keeps these params from being paid later.
    reward.IsRewarded = true;
    return false;
  }
  // With 20 XP to the next level, a reward of 50 becomes 20 and the other 30 are dropped.
  reward.AddAmount = std::min(reward.AddAmount, room);
  return true;
}

bool RewardPayouts::PrepareFunctionality(const RewardItemBaseParams& reward) {
  const auto button = ButtonNamed(reward.ItemID);
  // A button that is already active is refused, so it is not unlocked or announced again.
  return button && !_buttonManager.IsButtonActive(*button);
}

bool RewardPayouts::PrepareAnimation(RewardItemAnimationParams& reward) {
  // "DOG001|Sit" stands for the animation Sit of the dog DOG001; one part or three are refused.
  // The dog must be active and not know the animation yet.
  const auto parts = Split(reward.ItemID, "|");
  if (parts.size() != 2) return false;
  reward.DogModel = _gameServerData.DogData.ActiveDogs.GetDog(parts[0]);
  reward.AnimationID = parts[1];
  return reward.DogModel && !reward.DogModel->HasAnimation(reward.AnimationID);
}

bool RewardPayouts::PrepareDog(RewardItemDogParams& reward) {
  DogData& dogs = _gameServerData.DogData;
  // An empty ItemID asks for a random unlocked dog. The ID drawn is written back, so that the
  // lookup, the payout and the screen mean the same dog; if it is still empty, there was none to
  // draw.
  if (reward.ItemID.empty()) reward.ItemID = ListExtensions::PopRandom(dogs.UnlockedDogs);
  if (reward.ItemID.empty()) return Skip("Attempting to add random dog, but none are unlocked");
  // Without this check Pay would hand AddDog a second model of a dog the player already has.
  if (dogs.ActiveDogs.HasDog(reward.ItemID))
    return Skip("Attempting to get dog " + reward.ItemID + " but it is already in the sanctuary");
  reward.Dog = _databaseManager.DogDescriptions.GetItemSynchronous(reward.ItemID);
  return reward.Dog || Skip("Unable to find dog " + reward.ItemID + " for reward");
}

bool RewardPayouts::PrepareFurniture(RewardItemFurnitureParams& reward) {
  if (reward.ItemID.empty()) return Skip("Attempting to add furniture with no ID");
  reward.StartAmount = _gameServerData.FurnitureInventory.GetCount(reward.ItemID);
  reward.Furniture = _databaseManager.FurnitureDefinitions.GetItemSynchronous(reward.ItemID);
  // A missing row is only logged, which is why PayFurniture tests Furniture before reading it.
  if (!reward.Furniture) Log::Plain("yo dawg this was null: " + reward.ItemID);
  return true;
}

bool RewardPayouts::PrepareSkin(RewardItemDogSkinParams& reward) {
  Log::Plain(Format("Fixing reward data: {0}", {reward.ToString()}));
  Log::Plain("Getting dog skin for reward: " + reward.ItemID);
  // "DOG001|02" stands for skin 02 of the dog DOG001. The dog's row, its list of skins and the
  // skin's own row must all agree before the skin is accepted.
  const auto parts = Split(reward.ItemID, "|");
  if (parts.size() != 2) return Skip("data is borked: " + reward.ItemID + " should be: DOGID|SKINID");
  const std::string &dogID = parts[0], &skinID = parts[1];
  reward.Dog = _databaseManager.DogDescriptions.GetItemSynchronous(dogID);
  if (!reward.Dog) return Skip("Dog " + dogID + " not found for skin " + skinID);
  reward.SkinID = skinID;
  if (!std::ranges::count(reward.Dog->Skins, skinID)) {
    for (const std::string& skin : reward.Dog->Skins) Log::Plain("#DogSkins# " + skin);
    return Skip("Skin not found: " + skinID + " for dog: " + dogID);
  }
  // SkinCode() is built from Dog and SkinID, so both must be set before this lookup.
  reward.Skin = _databaseManager.SkinDefinitions.GetItemSynchronous(reward.SkinCode());
  return reward.Skin || Skip("Dog skin " + reward.SkinCode() + " not found in SkinDefinitions DB");
}

// --- the effect

void RewardPayouts::Pay(const RewardItemBaseParams& reward) {
  switch (reward.RewardType()) {
    case RewardTypes::HC:
      return PayGems(reward.AddAmount);
    case RewardTypes::SC:
      return PayCoins(reward.AddAmount);
    case RewardTypes::Item:
      return PayItems({reward.ItemID, reward.AddAmount});
    case RewardTypes::InventoryItem:
      return PayItems(As<RewardInventoryItemParams>(reward).InventoryItem);
    case RewardTypes::Loyalty:
      return PayLoyalty(As<RewardItemLoyaltyParams>(reward));
    case RewardTypes::UnlockFunctionality:
      // value() would throw for an unknown name, but Prepare has already refused those.
      return _buttonManager.UnlockButton(ButtonNamed(reward.ItemID).value(), true);
    case RewardTypes::UnlockAnimation: {
      const auto& animation = As<RewardItemAnimationParams>(reward);
      return animation.DogModel->UnlockAnimation(animation.AnimationID);
    }
    case RewardTypes::Dog:
      // The player gets a new model made from the dog's row, which Prepare has made sure of.
      return _gameServerData.DogData.AddDog(std::make_shared<DogModel>(*As<RewardItemDogParams>(reward).Dog));
    case RewardTypes::Furniture:
      return PayFurniture(As<RewardItemFurnitureParams>(reward));
    case RewardTypes::DogSkin: {
      const auto& skin = As<RewardItemDogSkinParams>(reward);
      return _gameServerData.DogData.AddDogSkin(skin.Dog->ID, skin.SkinID);
    }
    case RewardTypes::DonationPackage:
      return _container.Get<DonationPackageManager>().GiveRewardPayout(As<RewardItemDonationPackageParams>(reward));
    case RewardTypes::Buff:
      return _container.Get<BuffManager>().StartBuff(reward.ItemID, reward.AddAmount);
    default:
      return;  // it is only shown
  }
}

void RewardPayouts::PayGems(int32_t amount) {
  Log::Plain(Format("Giving {0} x HC", {amount}));
  // The balance changes before the interaction is reported, so whoever reacts to it finds the new
  // one.
  _gameServerData.Currencies.IncrementHC(amount);
  _interactionEventManager.ObserveInteraction(InteractionIDs::COLLECT_HC, amount);
}

void RewardPayouts::PayCoins(int32_t amount) {
  Log::Plain(Format("Giving {0} x SC", {amount}));
  _gameServerData.Currencies.IncrementSC(amount);
  // Reports the amount after any cut: a shop pack reduced from 50 to 30 counts as 30 here too.
  _interactionEventManager.ObserveInteraction(InteractionIDs::COLLECT_SC, amount);
}

// Serves both kinds of item reward: an Item comes as a stack made from its ID and AddAmount, an
// InventoryItem as the giver's own stack.
void RewardPayouts::PayItems(const InventoryItem& stack) {
  Log::Plain(Format("Giving {0} x {1} items", {stack.Quantity, stack.ID}));
  _gameServerData.Inventory.AddItem(stack);
}

void RewardPayouts::PayLoyalty(const RewardItemLoyaltyParams& reward) {
  Log::Plain(Format("Giving {0} Loyalty to {1}", {reward.AddAmount, reward.ItemID}));
  // Prepare has limited the amount to the XP missing for the next level, so one reward cannot
  // carry a dog past it.
  reward.Dog->GiveXP(reward.AddAmount);
}

// Whoever hears of the new piece finds its marks set.
void RewardPayouts::PayFurniture(const RewardItemFurnitureParams& reward) {
  InventoryData& inventory = _gameServerData.Inventory;
  inventory.NewFurnitureAdded = true;
  // Wallpaper and floors get their own mark besides the general one: a "WallpaperFloor" piece sets
  // NewFurnitureAdded and NewFloorAdded. A wall piece of another category, or one without a row,
  // sets just the first.
  if (reward.Furniture && reward.Furniture->FurnitureType == FurnitureTypes::Wall) {
    if (reward.Furniture->Category == "WallpaperWall") inventory.NewWallpaperAdded = true;
    if (reward.Furniture->Category == "WallpaperFloor") inventory.NewFloorAdded = true;
  }
  _gameServerData.FurnitureInventory.Increment(reward.ItemID, reward.AddAmount);
}
