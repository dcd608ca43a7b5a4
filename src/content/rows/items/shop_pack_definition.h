#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/rows/rewards/reward_types.h"
#include "content/tables/database_record.h"

enum class CurrencyType : int32_t { Free, SC, HC, NoInGamePrice, Ad };

// One pack of the shop.
struct ShopPackDefinition : DatabaseRecord {
  std::string PackName;  // a text key
  std::string Icon;
  RewardTypes RewardType = RewardTypes::Unknown;
  std::string RewardID;
  CurrencyType PriceType = CurrencyType::Free;
  int32_t NonIAPCost = 0;  // the price, in that currency
  float Discount = 0;
  int32_t Currency = 0, Count = 0;
  std::string StartTime;
  int32_t EndTime = 0;
  std::string EndTimeString;
  int32_t PopupType = 0;      // not 0: its start removes the packs that pop up in turn
  int32_t RotationGroup = 0;  // above 0: it takes turns with the packs of that group
  std::vector<std::string> OldBundleIDs;
  std::string InShopPrefabID, InPopupPrefabID, ButtonPrefabID, ButtonImageID;
  std::string PackGroup;
  int32_t EventCurrencyReward = 0;  // points in a bonus event
  int32_t OrderPriority = 0;

  void AfterLoad();
  void BeforeStore();
  std::string ToString() const;

 private:
  std::string _rewardTypeString;
  DESCRIBE_MORE_AS(DatabaseRecord, "PackName", PackName, "Icon", Icon, "RewardTypeString", _rewardTypeString,
                   "RewardID", RewardID, "PriceType", PriceType, "NonIAPCost", NonIAPCost, "Discount", Discount,
                   "Currency", Currency, "Count", Count, "StartTime", StartTime, "EndTime", EndTime, "EndTimeString",
                   EndTimeString, "PopupType", PopupType, "RotationGroup", RotationGroup, "OldBundleIDs", OldBundleIDs,
                   "InShopPrefabID", InShopPrefabID, "InPopupPrefabID", InPopupPrefabID, "ButtonPrefabID",
                   ButtonPrefabID, "ButtonImageID", ButtonImageID, "PackGroup", PackGroup, "EventCurrencyReward",
                   EventCurrencyReward, "OrderPriority", OrderPriority)
};
