#pragma once
#include "crafting/view/cards/recipe_stub.h"
#include "ui/widgets/stub_factory.h"

// A plan's card: the piece of furniture, and what it costs to build.
class WorkshopItemView : public RecipeStub {
 public:
  using Factory = StubFactory<WorkshopItemView>;

  void SetElements(const Recipe& data) override;

  void Initialise(Container& container) override;

 private:
  void ShowOutcome() override;

  Handle<LocalisedText> _recipeDescription;
  Handle<Label> _craftCost;
  DESCRIBE_MORE(RecipeStub, _recipeDescription, _craftCost)
};
