/*
 * Declares the card and the factory that makes it. The card points at its recipe and its managers
 * without owning them, so those have to outlive it. It is empty after Initialise and becomes
 * usable with SetElements, which can be called again to show another recipe. Subclasses hook in
 * through ShowOutcome and OnBaseLoadFinished, and read the protected recipe, dish and managers
 * there. Taps leave as events that carry the recipe, and the listener decides what happens.
 */
#pragma once
#include <map>
#include <vector>

#include "content/rows/items/recipe.h"
#include "crafting/view/interfaces/i_recipe_stub.h"
#include "engine/scene/files/references.h"
#include "tutorial/model/guidance_target_name.h"
#include "ui/buttons/i_button_view.h"

class Button;
class DogItemManager;
class GameServerData;
class GuidanceTarget;
class ILocalisationManager;
class Image;
class ItemSlot;
class Label;
class LocalisedText;
class RecipeIngredientStub;
class RecipeManager;
struct DogItem;

// A recipe's card: the dish, what it takes and what it gives, under a price until it is bought.
// It follows the inventory and the purchases by itself.
class RecipeStub : public Component, public virtual IRecipeStub, public IGuidableObject {
 public:
  // Makes cards from one pattern, except for recipe IDs that have a creator of their own.
  // Unsubscribing such an ID brings the pattern back for later cards and answers false if there
  // was no creator.
  class Factory : public IRecipeStubFactory {
   public:
    explicit Factory(Template pattern) : _pattern(std::move(pattern)) {}
    IRecipeStub& Create(const Recipe& data, Object& parent) const override;
    void SubscribeRecipeToFactory(const std::string& recipeID, Creator creator) override;
    bool UnsubscribeRecipeFromFactory(const std::string& recipeID) override;

   private:
    Template _pattern;
    std::map<std::string, Creator> recipeToFactory;
  };

  void SetElements(const Recipe& data) override;
  // Needs an earlier SetElements, as it dereferences Data unchecked.
  const Recipe& GetData() const override { return *Data; }
  void Refresh() override;
  void HighlightStub(bool highlight) override;
  void SetIsPurchased();
  // Leaves the locked panel alone and lasts until the next Refresh, which sets both panels again
  // from the purchases.
  void SetBuyPanelActive() override { _buyRecipePanel->SetActive(true); }
  IGuidableObject& GetGuidableObject() override { return *this; }
  RectTransform& GetRectTransform() const override { return *Owner().GetRect(); }
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override;
  IButtonView& GetButtonView() const { return *_makeRecipeButton; }

  void Initialise(Container& container) override;

 protected:
  virtual void ShowOutcome();
  virtual void OnBaseLoadFinished() {}  // the dish is known, or known to be missing

  // Null until SetElements; it points at the recipe given there, so changes to that row show at
  // the next Refresh.
  Maybe<const Recipe> Data;
  // Null until the dish has been delivered, and also afterwards if there is none.
  Maybe<const DogItem> _itemOutcome;
  Maybe<RecipeManager> _recipeManager;
  Maybe<DogItemManager> _dogItemManager;
  Maybe<ILocalisationManager> _localisationManager;
  // Forms the guidance target's ID together with the owned name; a subclass that wants another has
  // to set it before SetElements.
  GuidanceTargetName _targetName = GuidanceTargetName::KITCHEN_RECIPE;
  Handle<ItemSlot> _itemView;

 private:
  // A dish is bought with its chain, a plan by itself.
  const std::string& OwnedAs() const { return Data->Chain.empty() ? Data->ID : Data->Chain; }
  // Checks neither purchase nor materials, so the listener has to. It needs Data, like the buy
  // request.
  void RequestMake() { OnMakeRecipeRequested(*Data); }
  void HandleOnRecipePurchased(const std::string& id);
  void CreateIngredients();
  void ShowDish(Maybe<const DogItem> dish);

  Handle<LocalisedText> _recipeName;
  Handle<Label> _timeToCook, _friendship, _playTime, _buyRecipeButtonText;
  Handle<Object> _lockedPanel, _buyRecipePanel, _ingredients, _eventBanner;
  Handle<Button> _itemButton;  // around the dish
  Handle<IButtonView> _makeRecipeButton, _buyRecipeButton;
  Handle<Image> _backing;
  Handle<GuidanceTarget> _guidanceTarget;  // both buttons lie under it
  Color _outlineColor{0.88235295f, 0.7529412f, 0.5921569f, 1};
  Color _highlightColor{0.9490196f, 0.5058824f, 0.13725491f, 1};
  // Copies the highlight colour and therefore has to be declared after it. With these defaults an
  // event's card has the same outline whether highlighted or not.
  Color _eventOutlineColor = _highlightColor;

  Maybe<GameServerData> _gameServerData;
  // In the order of Data->Ingredients and rebuilt with it; Refresh relies on equal positions.
  std::vector<Handle<RecipeIngredientStub>> _ingredientStubs;
  DESCRIBE(_recipeName, _timeToCook, _friendship, _playTime, _buyRecipeButtonText, _lockedPanel, _buyRecipePanel,
           _ingredients, _eventBanner, _itemView, _itemButton, _makeRecipeButton, _buyRecipeButton, _backing,
           _guidanceTarget, _outlineColor, _highlightColor, _eventOutlineColor)
};
