#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "economy/model/inventory_item.h"
#include "engine/core/run/callback.h"

class DogModel;
struct DogDescription;
struct DogItem;
struct FurnitureDefinition;
struct Recipe;
struct RewardBundle;
struct SkinDefinition;

// One reward on its way from the giver to the screen, a class for each type. The reward manager fills in what the
// player had before and the rows that belong to it; whoever shows it shares it.
//
//   const auto notice = std::make_shared<RewardItemNotificationParams>();
//   notice->ItemID = _localisation.GetString("FURNITURE_NO_ROOM");
//   _rewardManager.GiveReward(notice, RewardDisplayParams::DefaultParams());
struct RewardItemBaseParams {
  virtual ~RewardItemBaseParams() = default;

  std::string ItemID;
  int32_t StartAmount = 0;  // the balance, count or friendship before; counters run up from it
  int32_t AddAmount = 1;
  bool IsRewarded = false;  // it is never paid again
  Callback<> OnRewardedCallback;

  virtual RewardTypes RewardType() const = 0;
  virtual std::string ToString() const;
};

template <RewardTypes Type>
struct RewardItemParamsOf : RewardItemBaseParams {
  RewardTypes RewardType() const final { return Type; }
};

struct RewardItemCurrencyParams : RewardItemBaseParams {
  RewardItemCurrencyParams& SetCurrencyType(RewardTypes type);  // HC or SC
  RewardTypes RewardType() const final { return _rewardType; }
  std::string ToString() const override;

 private:
  RewardTypes _rewardType = RewardTypes::Unknown;
};

struct RewardItemItemParams : RewardItemParamsOf<RewardTypes::Item> {
  Maybe<const DogItem> Item;
  std::string ToString() const override;
};

// The stack's own quantity is paid, whatever AddAmount says.
struct RewardInventoryItemParams : RewardItemParamsOf<RewardTypes::InventoryItem> {
  ::InventoryItem InventoryItem;
  std::string ToString() const override;
};

struct RewardItemLoyaltyParams : RewardItemParamsOf<RewardTypes::Loyalty> {
  std::shared_ptr<DogModel> Dog;
  std::string ToString() const override;
};

struct RewardItemUnlockFunctionalityParams : RewardItemParamsOf<RewardTypes::UnlockFunctionality> {
  std::string ToString() const override;
};

// Shown only: the kitchen and the workshop pay their recipes themselves.
struct RewardItemRecipeParams : RewardItemParamsOf<RewardTypes::UnlockRecipe> {
  explicit RewardItemRecipeParams(const ::Recipe& recipe);
  const ::Recipe& Recipe;
  std::string ToString() const override;
};

struct RewardItemAnimationParams : RewardItemParamsOf<RewardTypes::UnlockAnimation> {
  std::shared_ptr<::DogModel> DogModel;
  std::string AnimationID;
  std::string ToString() const override;
};

struct RewardItemDogParams : RewardItemParamsOf<RewardTypes::Dog> {
  Maybe<const DogDescription> Dog;
  std::string ToString() const override;
};

struct RewardItemFurnitureParams : RewardItemParamsOf<RewardTypes::Furniture> {
  Maybe<const FurnitureDefinition> Furniture;  // a piece without a row is paid all the same
  std::string ToString() const override;
};

struct RewardItemDonationPackageParams : RewardItemParamsOf<RewardTypes::DonationPackage> {
  RewardTypes DonationRewardType = RewardTypes::Unknown;
  int32_t FromSeed = 0;    // of the sender
  int32_t Difficulty = 0;  // the parcel's quality
  std::string ToString() const override { return "RewardItem(DonationPackage)"; }
};

struct RewardItemDogSkinParams : RewardItemParamsOf<RewardTypes::DogSkin> {
  Maybe<const DogDescription> Dog;
  std::string SkinID;
  Maybe<const SkinDefinition> Skin;
  std::string SkinCode() const;  // "DOG001|02"
  std::string ToString() const override;
};

struct RewardItemToDoParams : RewardItemParamsOf<RewardTypes::ToDo> {
  std::string LocalisedText;
  int32_t EndAmount = 0, GoalAmount = 0;
};

// Its ItemID is the text.
struct RewardItemNotificationParams : RewardItemParamsOf<RewardTypes::Notification> {
  Maybe<const ::DogItem> DogItem;
  std::string DogID;
};

// Its ItemID names the buff, and AddAmount the seconds.
struct RewardItemBuffParams : RewardItemParamsOf<RewardTypes::Buff> {};

struct RewardItemBundleParams : RewardItemParamsOf<RewardTypes::Bundle> {
  Maybe<const RewardBundle> Bundle;
  std::string ToString() const override;
};
