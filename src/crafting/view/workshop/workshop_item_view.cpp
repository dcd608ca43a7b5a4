#include "crafting/view/workshop/workshop_item_view.h"

#include "app/state/game_server_data.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "crafting/view/parts/recipe_ingredient_stub.h"
#include "crafting/view/parts/shown_price.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/button.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

namespace {
constexpr Color NormalColor{225 / 255.f, 192 / 255.f, 151 / 255.f},
    HighlightColor{242 / 255.f, 129 / 255.f, 35 / 255.f};
}

void WorkshopItemView::Initialise(Container& container) {
  _recipeManager = &container.Get<WorkshopRecipeManager>();
  _itemButton->Clicked.Add<&WorkshopItemView::RequestMake>(*this);
  GetButtonView().OnButtonTap.Add(*this, [this](IButtonView&) { RequestMake(); });
  _buyButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnBuyRecipeRequested(*Data); });
}

void WorkshopItemView::SetElements(const Recipe& data) {
  Data = &data;
  Owner().Name = data.ID;
  _guidanceTarget->OverrideID(GuidanceTargetID(GuidanceTargetName::WORKSHOP_RECIPE, data.ID)).Register();
  HighlightStub(false);
  Owner().Find("RecipeName")->Get<LocalisedText>()->SetKeyAndUpdate(data.GetNameID());
  Owner().Find("RecipeDescription")->Get<LocalisedText>()->SetKeyAndUpdate(data.GetDescriptionID());
  _craftCost->SetText("-" + ShownNumber(data.CraftPrice));
  _itemView->SetItemInformation(data.Outcome, RewardTypes::Furniture, {}, true);
  CreateIngredients();
  Refresh();
}

void WorkshopItemView::CreateIngredients() {
  Object& row = *Owner().Find("Ingredients");
  row.DestroyChildren();
  _ingredientStubs.clear();
  const auto& factory = GetContainer().Get<RecipeIngredientStub::Factory>();
  for (const RecipeIngredient& ingredient : Data->Ingredients) {
    auto& stub = factory.Create(row, ingredient.DogItemID, _recipeManager->GetNeededCount(ingredient));
    stub.OnIngredientRequested.Add(*this, [this](const std::string&) { RequestMake(); });
    _ingredientStubs.push_back(&stub);
  }
}

void WorkshopItemView::Refresh() {
  SetIsPurchased();
  for (std::size_t index = 0; index < _ingredientStubs.size(); ++index)
    _ingredientStubs[index]->Refresh(_recipeManager->GetNeededCount(Data->Ingredients[index]));
  const std::string time = ShortTime(_recipeManager->GetCraftTime(*Data), GetContainer().Get<ILocalisationManager>());
  Owner().Find("CookTimer")->Get<Label>()->SetText(time);
}

void WorkshopItemView::SetIsPurchased() {
  const bool isBought = GetContainer().Get<GameServerData>().RecipeData.IsRecipePurchased(Data->ID);
  _lockedPanel->SetActive(!isBought);
  GetButtonView().SetVisible(isBought);
  if (isBought) return;
  ShowPrice(*_buyButtonText, _recipeManager->GetUnlockPrice(*Data), GetContainer().Get<ILocalisationManager>());
}

void WorkshopItemView::HighlightStub(bool highlight) { _backing->Tint = highlight ? HighlightColor : NormalColor; }

Handle<IGuidanceTargetCore> WorkshopItemView::GetGuidanceTarget() const { return _guidanceTarget.Get(); }
