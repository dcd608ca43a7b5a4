#pragma once
#include <array>
#include <cstdint>
#include <string_view>
#include <unordered_map>
#include <variant>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/lifetime.h"
#include "engine/core/values/date_time.h"
#include "engine/core/values/values.h"

class DatabaseManager;

// The game's tuning values, sorted into groups. They are rows of the table "GameConstant"; until
// those are imported every value is 0 unless it says otherwise.

struct DisplayConstants {
  int32_t GridPixelSizeX = 0, GridPixelSizeY = 0;  // of a zone's grid cell, in world units
  Vector2 GridPixelSize() const { return {static_cast<float>(GridPixelSizeX), static_cast<float>(GridPixelSizeY)}; }
};

struct GameConstants {
  inline static float MaxButtonSpamLimit = 0;  // seconds between two taps; the build's settings say it

  float TutorialGuidanceDelay = 12;  // seconds

  float VideoSpeedupTime = 0;    // seconds off a crafting timer for a video
  float SpeedupHCPerSecond = 0;  // hard currency for each second that a hurry saves

  float InteractableCooldown = 0, InteractableLifetime = 0;  // seconds
  int32_t CleanupPilesMax = 0;                               // messes at a time
  int32_t CleanupItemsNeededForBuff = 0;
  float CleanupItemSpawnRate = 0;

  float GreetingCooldown = 0, GreetingWaitTime = 0;  // seconds
  float BaseLoyaltyPerMin = 0;                       // of a dog that nobody feeds or pets
  float MaxLoyaltyAccumTime = 0;                     // seconds away for which that still counts

  float VideoAdCatAcceptTime = 0, VideoAdCatRepeatTime = 0;  // hours until the cat comes again

  int32_t LSMinLevelForGrindDouble = 0;  // sanctuary level from which ordinary streams can be doubled
  float LSDoubleCooldownM = 0;           // minutes that the window for doubling lasts
  float LSMaxDoublesInGrindCooldown = 0;

  int32_t LuckDigCost = 0, LuckDigCostAddon = 0;  // hard currency: at first, and more for each dig of the day
  int32_t LuckDigMaxTime = 0;                     // digs a day

  // What finishing a timer now costs in hard currency. A timer that has ended costs 1 too.
  int32_t CalculateInstantCost(double remainingSeconds) const;
  int32_t CalculateInstantCost(DateTime timerEndTime, DateTime now) const;
};

struct UIConstants {
  float RewardSpeed = 0;  // of reward presentations; a whole number
};

struct DonationConstants {
  float OnlineConst = 0, OnlineMult = 0;  // coins a second: Mult * (Static + growing value) + Const
  float OfflineMult = 0;                  // after the first 90 minutes away
  float OfflineGlobalMult = 0;            // of everything earned away
  float StaticValue = 0;
  float DynamicValue = 0;             // the growing value before level 1 ...
  float DynamicValueMultiplier1 = 0;  // ... what each level adds ...
  float DynamicValueMultiplier2 = 0;  // ... and what each fifth level adds instead
  float BuffDuration = 0;
  int32_t DonationDeliveryMaxSize = 0, DonationDeliveryUpgradeCost = 0;
  std::array<float, 3> DonationTimeDifficulty{};  // seconds that a parcel travels, by quality
  float DonationTimeBetweenCollection = 0;        // seconds
  float DonationTimeBetweenAds = 0;
  int32_t DonationX3Cost = 0;                      // hard currency, at least ...
  int32_t DonationX3CoinsPerHC = 1;                // ... and one for so many coins that it adds
  std::array<float, 4> OptimisationValues{};       // how parcels prefer what the player lacks: weights - 100 ...
  std::array<float, 4> OptimisationEndPoints{};    // ... and percentages at which the bands end
  std::array<float, 3> Diffculty1PackageChance{};  // percentages: good, great, amazing
  std::array<float, 3> Diffculty2PackageChance{};
  std::array<float, 3> Diffculty3PackageChance{};
  float DailyParcelDuration = 0;
  float LinkedDonations = 0;
};

// Of the oven and of the workbench alike.
struct KitchenConstants {
  float OvenQueueStartSize = 0;
  float OvenQueueUpgradeCost = 0;  // hard currency for each place there is
  int32_t OvenQueueMaxSize = 0;
  int32_t RecipeUpgradeCost = 0;
};

struct ShopConstants {
  float ItemDealResetTime1 = 0, ItemDealResetTime2 = 0, ItemDealResetTime3 = 0;  // hours of the day
  float FreeItemResetTime = 0;
  float BundleRotationTime = 0;  // seconds
};

class ConstantsManager : public Tracked {
 public:
  explicit ConstantsManager(DatabaseManager& databaseManager);
  ConstantsManager(const ConstantsManager&) = delete;

  DisplayConstants Display;
  GameConstants Game;
  UIConstants UI;
  DonationConstants Donations;
  KitchenConstants Kitchen;
  ShopConstants Shop;
  int32_t DLCVersion = 0;  // of the content

  std::vector<std::string_view> Keys() const;  // in capitals, of the rows that the table must have
  void ImportConstantsAsync(Callback<> onComplete = {});
  bool LoadConstant(std::string_view key, float value);  // false for a key that nobody knows; case doesn't matter

 private:
  using Field = std::variant<int32_t*, float*>;
  using Fields = std::unordered_map<std::string_view, Field>;  // by their keys in capitals

  DatabaseManager& _databaseManager;
  Fields _fields;
  Fields _idleFields;  // a table may set them, but they change nothing in the game
};
