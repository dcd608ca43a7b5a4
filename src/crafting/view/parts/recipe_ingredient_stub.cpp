/*
 * Shows an ingredient with its owned and needed counts, and reports a tap on it with the item's
 * ID. Initialise must run first, because Refresh reads the inventory and the label found there.
 * SetElements stores the ID that Refresh and OnClick use, so a later refresh needs only the
 * amount.
 */
#include "crafting/view/parts/recipe_ingredient_stub.h"

#include "app/state/game_server_data.h"
#include "engine/scene/drawing/label.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/slots/item_slot.h"

void RecipeIngredientStub::Initialise(Container& container) {
  _inventory = &container.Get<GameServerData>().Inventory;
  _text = Owner().Find("Text")->Get<Label>();
}

void RecipeIngredientStub::SetElements(const std::string& itemID, int32_t ammountNeeded) {
  Owner().Name = _itemID = itemID;
  _itemView->SetItemInformation(itemID, RewardTypes::Item, {}, true);
  Refresh(ammountNeeded);
  if (_guidanceTarget)
    _guidanceTarget->OverrideID(GuidanceTargetID(GuidanceTargetName::KITCHEN_INGREDIENT, itemID)).Register();
}

void RecipeIngredientStub::Refresh(int32_t ammountNeeded) {
  const int32_t owned = _inventory->GetItemCount(_itemID);
  // Owning exactly what is needed counts as enough: 2 of 2 gets the second colour, 1 of 2 the
  // first.
  _text->SetText(Format(owned < ammountNeeded ? "<color=#f23d4a>{0}/{1}</color>" : "<color=#107c5a>{0}/{1}</color>",
                        {owned, ammountNeeded}));
}

Handle<IGuidanceTargetCore> RecipeIngredientStub::GetGuidanceTarget() const { return _guidanceTarget.Get(); }

bool RecipeIngredientStub::EnableGuidanceTarget(bool isEnabled) {
  if (_guidanceTarget) _guidanceTarget->Owner().SetActive(isEnabled);
  return static_cast<bool>(_guidanceTarget);
}

void RecipeIngredientStub::OnClick(Touch& touch) {
  if (!touch.IsDragging) OnIngredientRequested(_itemID);
}
