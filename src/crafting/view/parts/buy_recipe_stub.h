/*
 * Declares a card that holds a recipe, gives access to its button and has an event that carries a
 * recipe to buy.
 */
#pragma once
#include "tutorial/model/i_guidable_object.h"
#include "ui/buttons/i_button_view.h"
#include "ui/widgets/stub_factory.h"

// A forward declaration is enough, since this header only names Recipe in references and template
// arguments.
struct Recipe;

// A small card that only offers a recipe, at its full price.
class BuyRecipeStub : public Component, public IGuidableObject {
 public:
  using Factory = StubFactory<BuyRecipeStub>;

  Maybe<const Recipe> RecipeData;
  Event<const Recipe&> OnBuyRecipeRequested;

  void SetElements(const Recipe& data);
  IButtonView& GetButtonView() const;
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override { return _guidanceTarget; }

  void Initialise(Container& container) override;

 private:
  Handle<IGuidanceTargetCore> _guidanceTarget;
  DESCRIBE(_guidanceTarget)
};
