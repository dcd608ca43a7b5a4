#pragma once
#include <vector>

#include "content/rows/items/recipe.h"
#include "tutorial/model/i_guidable_object.h"
#include "ui/buttons/i_button_view.h"
#include "ui/widgets/stub_factory.h"

class Button;
class GuidanceTarget;
class Image;
class ItemSlot;
class Label;
class RecipeIngredientStub;
class WorkshopRecipeManager;

// A plan's card: the piece of furniture and what it takes, under a price until the plan is bought.
class WorkshopItemView : public Component, public IGuidableObject {
 public:
  using Factory = StubFactory<WorkshopItemView>;

  Maybe<const Recipe> Data;
  Event<const Recipe&> OnMakeRecipeRequested, OnBuyRecipeRequested;

  void SetElements(const Recipe& data);
  void Refresh();  // with the inventory, the purchases and the buffs as they are now
  void SetIsPurchased();
  void HighlightStub(bool highlight);
  IButtonView& GetButtonView() const { return *Owner().Find("MakeRecipeButton")->Get<IButtonView>(); }
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override;

  void Initialise(Container& container) override;

 private:
  void CreateIngredients();
  void RequestMake() { OnMakeRecipeRequested(*Data); }

  Handle<Label> _craftCost, _buyButtonText;
  Handle<ItemSlot> _itemView;
  Handle<Button> _itemButton;  // around the piece
  Handle<Object> _lockedPanel;
  Handle<IButtonView> _buyButton;
  Handle<Image> _backing;
  Handle<GuidanceTarget> _guidanceTarget;  // both buttons lie under it

  Maybe<WorkshopRecipeManager> _recipeManager;
  std::vector<Handle<RecipeIngredientStub>> _ingredientStubs;
  DESCRIBE(_craftCost, _buyButtonText, _itemView, _itemButton, _lockedPanel, _buyButton, _backing, _guidanceTarget)
};
