/*
 * Registers for the table of recipes and fills a general displayable slot with the row and its
 * whole quantity.
 */
#include "ui/slots/factories/item_slot_factory_recipe.h"

#include "content/tables/database_manager.h"
#include "ui/slots/renderers/item_slot_displayable.h"

ItemSlotFactoryRecipe::ItemSlotFactoryRecipe(Container& container) : ItemSlotFactory(container) {
  RegisterForTable(*this, _databaseManager.Recipes, RewardTypes::Recipe);
}

void ItemSlotFactoryRecipe::CreateItem(Maybe<const Recipe> recipe, float quantity, OnSlotCreated onCreated,
                                       Object& parent) const {
  // A missing row is logged and answered with none, so the caller isn't left waiting for a slot.
  if (!recipe) {
    Log::Error("Null recipe passed to ItemSlotFactoryRecipe");
    return onCreated(nullptr);
  }
  Create<ItemSlotDisplayable>(Recipe::SlotBundle, Recipe::SlotPrefabID, std::move(onCreated), parent,
                              [=](ItemSlotDisplayable& renderer) { renderer.SetItem(recipe.Get(), ToInt(quantity)); });
}
