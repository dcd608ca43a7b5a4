#pragma once
#include <cstdint>
#include <string>
#include <utility>

#include "engine/core/values/values.h"
#include "ui/theme/internal_icons.h"

// SMALL floats up or slides in at the side, NONE shows nothing; the others are openings, card by card.
enum class RewardDisplayTypes : int32_t { SMALL, PARCEL, SHOP, LEVELUP, DOG, NONE };

// How the giver of a reward wants it to be shown.
//
//   RewardDisplayParams{RewardDisplayTypes::DOG}.SetTitle("Chapter done").SetDogID(dog.ID)
struct RewardDisplayParams {
  RewardDisplayTypes DisplayType = RewardDisplayTypes::SMALL;
  std::string Title = {};              // of an opening
  std::string FactoryIdentifyer = {};  // names the kind of notice; blank: that of the reward's type
  std::string IconBundleID = {}, IconID = {};
  InternalIcons InternalIconID = InternalIcons::Unknown;
  int32_t IconSeed = 0;                    // not 0: the portrait that this seed gives
  std::string TargetID = {}, SkinID = {};  // a dog, or the rig of the parcel or chest; and its skin
  bool ShouldOverridePosition = false;     // a floating reward starts elsewhere:
  Vector3 OverridePosition = {};           // here, in the world
  bool IsOverDialogs = false;              // a floating one that comes with a dialog is seen in front of it

  static RewardDisplayParams DefaultParams() { return {}; }
  static RewardDisplayParams None() { return {.DisplayType = RewardDisplayTypes::NONE}; }

  RewardDisplayParams& SetTitle(std::string title) { return Set(Title, std::move(title)); }
  RewardDisplayParams& SetIconID(std::string iconBundleID, std::string iconID) {
    return Set(IconBundleID, std::move(iconBundleID)).Set(IconID, std::move(iconID));
  }
  RewardDisplayParams& SetIconSeed(int32_t iconSeed) { return Set(IconSeed, iconSeed); }
  RewardDisplayParams& SetInternalIcon(InternalIcons icon) { return Set(InternalIconID, icon); }
  RewardDisplayParams& SetDogID(std::string dogID) { return Set(TargetID, std::move(dogID)); }
  RewardDisplayParams& SetFactory(std::string id) { return Set(FactoryIdentifyer, std::move(id)); }

 private:
  template <class T>
  RewardDisplayParams& Set(T& field, T value) {
    field = std::move(value);
    return *this;
  }
};
