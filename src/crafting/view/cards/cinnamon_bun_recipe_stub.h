#pragma once
#include "crafting/view/cards/recipe_stub.h"

// The card of an event's recipe, which also says how many of the event's points a dish earns.
class CinnamonBunRecipeStub : public RecipeStub, public ICinnamonBunRecipeStub {
 public:
  void SetCustomValues(int32_t eventValue) override;

  void OnCreate() override;

 private:
  Handle<Image> _unlockCurrencyIcon;
  Handle<Label> _eventPoints;
  DESCRIBE_MORE(RecipeStub, _unlockCurrencyIcon, _eventPoints)
};
