/*
 * Draws the dish in the oven, once in its slot and once in the picture of it cooking, and leaves
 * the working state to MachineSlot.
 */
#include "crafting/view/kitchen/oven_stub.h"

#include "crafting/model/kitchen_recipe_manager.h"
#include "engine/scene/drawing/image.h"
#include "ui/items/item_renderer.h"
#include "ui/slots/item_slot.h"

void OvenStub::Initialise(Container& container) { Watch(container.Get<KitchenRecipeManager>(), "OvenEmpty"); }

void OvenStub::SetItemData(const InventoryItem& recipeItem, const Recipe& data) {
  ShowWorking(data);
  // The item carries the recipe's ID, so it takes the outcome's before it is drawn.
  const InventoryItem dish = recipeItem.WithID(data.Outcome);
  _itemView->SetItemInformation(dish, {}, true);
  _recipeCooking->Find("Image")->Get<ItemRenderer>()->SetItemInformation(dish);
}

SpriteRef OvenStub::GetCookingItemIcon() const {
  return _recipeCooking->Find("Image")->GetInChildren<Image>()->Picture;
}
