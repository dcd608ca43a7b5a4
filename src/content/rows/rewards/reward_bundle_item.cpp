/*
 * Converts the kind of a reward between its stored name and the enum: parsing falls back to
 * Unknown with an error, and BeforeStore writes the name back.
 */
#include "content/rows/rewards/reward_bundle_item.h"

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

RewardBundleItem::RewardBundleItem(std::string itemID, int32_t itemCount, std::string itemTypeString)
    : ItemID(std::move(itemID)), ItemCount(itemCount), _itemTypeString(std::move(itemTypeString)) {
  ParseTypeString();
}

void RewardBundleItem::ParseTypeString() {
  const auto type = ParseEnum<RewardTypes>(_itemTypeString);
  if (!type)
    Log::Error("Error parsing RewardType " + _itemTypeString + " while deserializing RewardItemBundle with item ID " +
               ItemID);
  RewardType = type.value_or(RewardTypes::Unknown);
}

// Needed because an item built from a RewardTypes value leaves _itemTypeString empty, and only the
// text is stored.
void RewardBundleItem::BeforeStore() { _itemTypeString = NameOf(RewardType); }

std::string RewardBundleItem::ToString() const { return _itemTypeString + "." + ItemID + "x" + ToText(ItemCount); }
