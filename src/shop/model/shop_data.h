#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "utility/observable/observable_list_item_count.h"
#include "utility/observable/observable_list_key_time.h"
#include "utility/observable/observable_object.h"
#include "utility/serializable/serializable_dictionary.h"

// The shop's packs, each by its id, and the grocery's free items.
struct ShopData : DataBucketBase {
  bool PurchaseRestored = false;   // what was bought before a reset has been delivered again
  ObservableInt HasPurchasedPack;  // 1 from the first pack of hard currency on
  int32_t MultiBuyCount = 0;
  ObservableListItemCount BundleList;  // the active ones, by how many are left
  ObservableListKeyTime BundleStartTime;
  ObservableListItemCount BundlePopState;
  std::vector<std::string> ExpiredBundles;
  ObservableListKeyTime RunOutBundles;  // those of them whose lifetime is over, by its start

  std::vector<SerializableKeyIntPair> FreeShopItemList;  // today's; -1: it has been taken
  ObservableListItemCount FreeItemState;
  SerializableDateTime FreeItemTimer = DateTime::MinValue();             // when the next one can be taken
  SerializableDateTime LastFreeDailyUpdateTimer = DateTime::MinValue();  // when they were last chosen

  SerializableDateTime LastRotatingBundleRefresh = DateTime::MinValue();
  int32_t RotatingPackSeed = 0;
  SerializableStringDictionary RotatingBundles;

  void Clear() override;  // but for the rotating packs
  DESCRIBE(PurchaseRestored, HasPurchasedPack, MultiBuyCount, BundleList, BundleStartTime, BundlePopState,
           ExpiredBundles, RunOutBundles, FreeShopItemList, FreeItemState, FreeItemTimer, LastFreeDailyUpdateTimer,
           LastRotatingBundleRefresh, RotatingPackSeed, RotatingBundles)
};
