/*
 * Shows either what a queued recipe will yield or the empty text, never both at once.
 */
#include "crafting/view/parts/oven_queue_stub.h"

#include "content/rows/items/recipe.h"
#include "economy/model/inventory_item.h"
#include "ui/slots/item_slot.h"

void OvenQueueStub::SetElements(const InventoryItem& recipeItem, Maybe<const Recipe> data) {
  _itemView->Owner().SetActive(static_cast<bool>(data));
  _emptyText->SetActive(!data);
  if (!data) return;
  // Workshop outcomes are drawn as furniture by ID; for other recipes the outcome's ID is put on
  // recipeItem.
  if (data->RecipeType == "Workshop")
    _itemView->SetItemInformation(data->Outcome, RewardTypes::Furniture, {}, true);
  else
    _itemView->SetItemInformation(recipeItem.WithID(data->Outcome), {}, true);
}
