#pragma once
#include "crafting/view/cards/recipe_stub.h"
#include "ui/widgets/stub_factory.h"

// A recipe's card in the upgrade popup, with a mark wherever the next tier differs. Without a next tier, or without
// its own dish, it has none.
class RecipeUpgradeStub : public RecipeStub {
 public:
  using Factory = StubFactory<RecipeUpgradeStub>;

 private:
  void OnBaseLoadFinished() override;
  void CompareRecipes(const Recipe& next);
  void CompareDishes(const DogItem& next);
  void ShowTimeDifference(Object& mark, Label& text, float seconds) const;

  Handle<Object> _amountObject, _loyaltyObject, _cookTimeObject, _dogTimeObject;
  Handle<Label> _amountText, _loyaltyText, _cookTimeText, _dogTimeText;
  std::vector<Handle<Object>> _ingredientObjects;  // by the ingredients' positions
  std::vector<Handle<Label>> _ingredientTexts;
  DESCRIBE_MORE(RecipeStub, _amountObject, _loyaltyObject, _cookTimeObject, _dogTimeObject, _amountText, _loyaltyText,
                _cookTimeText, _dogTimeText, _ingredientObjects, _ingredientTexts)
};
