#pragma once
#include <cstdint>

#include "engine/core/run/callback.h"

struct DogItem;

// Offers to buy what the player lacks. Looked for with Find: without it nothing is for sale.
struct IItemPurchaseManager {
  virtual ~IItemPurchaseManager() = default;

  // Answers with what was bought; with none and 0 when the player goes elsewhere for it; not at all to a "no".
  virtual void PurchaseMissingItem(const DogItem& item, int32_t count,
                                   Callback<Maybe<const DogItem>, int32_t> onComplete) = 0;
};
