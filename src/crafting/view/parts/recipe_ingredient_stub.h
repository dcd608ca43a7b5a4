#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/event.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/model/i_guidable_object.h"
#include "ui/widgets/stub_factory.h"

class GuidanceTarget;
class InventoryData;
class ItemSlot;
class Label;

// An ingredient or material, with how many the player has over how many are needed.
//
//   _factory.Create(*_ingredients, "INGREDIENT_CARROT", 2).OnIngredientRequested.Add(...);
class RecipeIngredientStub : public Component, public IGuidableObject, public IClickHandler {
 public:
  using Factory = StubFactory<RecipeIngredientStub>;

  Event<const std::string&> OnIngredientRequested;  // by a tap; neither by a swipe nor by holding it

  void SetElements(const std::string& itemID, int32_t ammountNeeded);
  void Refresh(int32_t ammountNeeded);
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override;
  bool EnableGuidanceTarget(bool isEnabled);  // false when it has none

  void Initialise(Container& container) override;

 private:
  void OnClick(Touch& touch) override;

  Handle<ItemSlot> _itemView;
  Handle<GuidanceTarget> _guidanceTarget;
  Handle<Label> _text;
  Maybe<const InventoryData> _inventory;
  std::string _itemID;
  DESCRIBE(_itemView, _guidanceTarget)
};
