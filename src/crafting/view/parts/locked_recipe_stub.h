#pragma once
#include "tutorial/model/i_guidable_object.h"
#include "ui/widgets/stub_factory.h"

struct Recipe;

// The card of a recipe that the player can't have yet. It says what would open it.
class LockedRecipeStub : public Component, public IGuidableObject {
 public:
  using Factory = StubFactory<LockedRecipeStub>;

  Maybe<const Recipe> RecipeData;

  void SetElements(const Recipe& data);
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override { return _guidanceTarget; }

 private:
  Handle<IGuidanceTargetCore> _guidanceTarget;
  DESCRIBE(_guidanceTarget)
};
