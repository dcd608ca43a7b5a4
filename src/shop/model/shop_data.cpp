/*
 * Puts purchases, offers and free items back to their starting values one field at a time, so a
 * new field needs its own line.
 */
#include "shop/model/shop_data.h"

void ShopData::Clear() {
  PurchaseRestored = false;
  HasPurchasedPack = 0;
  MultiBuyCount = 0;
  BundleList.Clear();
  BundleStartTime.Clear();
  BundlePopState.Clear();
  ExpiredBundles.clear();
  RunOutBundles.Clear();
  FreeItemTimer = SerializableDateTime(DateTime::MinValue());
  LastFreeDailyUpdateTimer = SerializableDateTime(DateTime::MinValue());
  FreeShopItemList.clear();
  FreeItemState.Clear();
}
