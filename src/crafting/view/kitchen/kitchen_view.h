/*
 * Holds the handles to the parts of the kitchen's window and the calls that draw into them. What
 * is common to stations, such as the queue and the cost of enlarging it, comes from StationView;
 * SetUpQueueStub, ShowOvenQueue and UpdateUpgradeQueueCost only hand over to it. Flavours() and
 * Colors() each gather one property's handles and events, so that the methods taking a Property
 * need no branches for the two.
 */
#pragma once
#include <map>

#include "crafting/view/interfaces/i_kitchen_view.h"
#include "crafting/view/parts/station_view.h"

class Image;
class InventoryManager;
class ItemSlot;
class KitchenRecipeManager;
class KitchenRecipeView;
class LocalisedText;
class OvenStub;
class RecipeIngredientStub;
enum class DogItemTypes : int32_t;

// The kitchen's window.
class KitchenView : public StationView, public virtual IKitchenView {
 public:
  // OnStart asks UnlockManager about these; while one is locked, its button and slot begin hidden.
  static constexpr std::string_view FLAVOUR_UNLOCK_ID = "FLAVOR_FUNC", COLOUR_UNLOCK_ID = "COLOR_FUNC";

  // OnStart calls this, and the book's button raises the same event.
  void ShowRecipes() { OnShowRecipesRequested(); }
  IKitchenRecipeView& GetKitchenRecipeView() override;
  IButtonView& GetRecipesButtonView() const override;
  Handle<IGuidableObject> GetBakeRecipeView(const std::string&) const override { return nullptr; }

  void ShowCrafting(const Recipe& recipe, const std::string& flavor, const std::string& color) override;
  void DisplayFlavour(const std::string& flavorID) override { Display(Flavours(), flavorID); }
  void DisplayColor(const std::string& colorID) override { Display(Colors(), colorID); }
  void CloseFlavourMenus() override;
  void ResetSelections() override;
  void EnableBakeButton(bool isEnabled) override { _bakeButton->SetVisible(isEnabled); }
  // Does not ask UnlockManager: the buttons follow the arguments.
  void EnablePropertyButtons(bool flavourButton, bool colorButton) override;
  bool EnablePropertyGuidanceTarget(const std::string& itemID, bool isEnabled) override;

  void ResetOvenStubs() override;
  void SetUpOvenStub(const InventoryItem& recipeItem, const Recipe& data) override;
  void SetUpQueueStub(const InventoryItem& recipeItem, Maybe<const Recipe> data) override {
    AddToQueue(recipeItem, data);
  }
  void ShowOvenQueue() override { PlayQueue(); }
  void UpdateUpgradeQueueCost(const std::string& cost) override { ShowUpgradeCost(cost); }

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnStart() override;

 private:
  // What the panel has once for flavours and once for colours.
  struct Property {
    // Key is the name under which the chosen item is set on the dish, such as "flavor"; UnlockID
    // is one of the two constants above.
    std::string_view Key, UnlockID;
    DogItemTypes Type;
    // The references come from dereferenced handles, so a Property can be made only once those are
    // filled, and it cannot be assigned to afterwards.
    ItemSlot& Slot;
    ButtonView &BlankButton, &MenuExit;
    Image& Border;
    Object &ConnectLine, &Menu, &MenuContent;
    Event<>& OnListRequested;
    Event<const std::string&>& OnRequested;
  };
  Property Flavours();
  Property Colors();

  RecipeManager& Machine() const override;
  int32_t DrawFinished(ItemSlot& slot, const InventoryItem& item) const override;
  void WireProperty(const Property& property);
  void OpenMenu(const Property& property);
  void FillMenu(const Property& property);
  void Display(const Property& property, const std::string& itemID);
  // Const, yet it can change the border and the line, as these are reached through property.
  void AddToDish(InventoryItem& dish, const Property& property, const std::string& itemID) const;

  Handle<Object> _selectRecipe, _craftingPanel;
  Handle<ButtonView> _bakeButton, _blankFlavorButton, _blankColorButton;
  Handle<ItemSlot> _recipeImage, _flavour, _color;
  Handle<LocalisedText> _recipeName;
  Handle<Image> _recipeImageBorder, _flavorBorder, _colorBorder;
  Handle<Object> _flavorConnetLine, _colorConnetLine;
  Handle<ButtonView> _menuBackground, _flavourMenuExit, _colorMenuExit;
  Handle<Object> _flavourMenu, _flavourMenuContent, _colorMenu, _colorMenuContent;

  Maybe<KitchenRecipeManager> _recipeManager;
  Maybe<InventoryManager> _inventory;
  // Made by ResetOvenStubs; the same stub stands for the empty oven and then takes the dish.
  Handle<OvenStub> _inOvenStub;
  // The page now shown; GetKitchenRecipeView replaces it whole.
  Handle<KitchenRecipeView> _recipeView;
  std::map<std::string, Handle<RecipeIngredientStub>> _propertyStubs;  // of the menu that was filled last
  DESCRIBE_MORE(StationView, _selectRecipe, _craftingPanel, _bakeButton, _blankFlavorButton, _blankColorButton,
                _recipeImage, _flavour, _color, _recipeName, _recipeImageBorder, _flavorBorder, _colorBorder,
                _flavorConnetLine, _colorConnetLine, _menuBackground, _flavourMenuExit, _colorMenuExit, _flavourMenu,
                _flavourMenuContent, _colorMenu, _colorMenuContent)
};
