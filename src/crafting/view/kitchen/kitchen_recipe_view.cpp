/*
 * Builds the page of the recipe book and keeps it up to date. SetupRecipeCarousel takes one kind's
 * recipes, makes a carousel, fills it with cards, and notes the carousel and its unlocked cards in
 * lists that the later calls search. Taps travel the other way, from card or carousel to the
 * page's own events. Initialise must have run first, as it finds the content and the managers;
 * ResetStubs empties the page so that it can be filled anew.
 */
#include "crafting/view/kitchen/kitchen_recipe_view.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/interfaces/i_recipe_stub.h"
#include "crafting/view/kitchen/kitchen_carousel.h"
#include "crafting/view/parts/locked_recipe_stub.h"
#include "engine/scene/widgets/scroll_area.h"
#include "tutorial/view/targets/guidance_target.h"

void KitchenRecipeView::Initialise(Container& container) {
  _content = Owner().Find("ScrollView/Viewport/Content");
  _recipeManager = &container.Get<KitchenRecipeManager>();
  _recipeData = &container.Get<GameServerData>().RecipeData;
}

void KitchenRecipeView::ResetStubs() {
  _content->DestroyChildren();
  // The lists are emptied along with the objects, because Refresh and the lookups use their
  // handles unchecked.
  _availableRecipeStubs.clear();
  carousels.clear();
}

// It opens at the rarest dish that could be baked now.
void KitchenRecipeView::SetupRecipeCarousel(const std::vector<const Recipe*>& recipeList) {
  if (recipeList.empty()) return;
  KitchenCarousel& carousel = CreateCarousel(*recipeList.front());
  int32_t start = 0;
  for (const Recipe* recipe : recipeList) {
    if (_recipeData->IsRecipeUnlocked(recipe->ID)) {
      // Count before the card is added is the card's own index, and later hits overwrite earlier
      // ones: with materials for cards 0 and 2 of three, start is 2.
      if (_recipeManager->HasMaterials(*recipe)) start = carousel.Count();
      AddCard(carousel, *recipe);
    } else if (!recipe->HideLocked) {
      carousel.AddItem(
          *GetContainer().Get<LockedRecipeStub::Factory>().Create(carousel.Owner(), *recipe).Owner().GetRect());
    }
  }
  // Every recipe was locked and hidden, so the carousel goes and never enters the list.
  if (carousel.Count() == 0) return carousel.Owner().Destroy();
  carousel.ShowUpgradeButton(_recipeManager->IsUpgradeOffered(recipeList.front()->ItemType));
  carousel.SetIndex(static_cast<float>(start));
  carousels.push_back(&carousel);
}

KitchenCarousel& KitchenRecipeView::CreateCarousel(const Recipe& first) {
  KitchenCarousel& carousel = *_carouselPrefab.Copy(*_content).Get<KitchenCarousel>();
  carousel.SetKind(first.ItemType);
  // The kind is copied and its chains are looked up at the tap, so listeners get the state of that
  // moment.
  carousel.OnUpgradeRecipeRequested.Add(
      *this, [this, type = first.ItemType] { OnUpgradeRecipeRequested(_recipeManager->GetCurrentChainsByType(type)); });
  GuidanceTarget& left = *carousel.Owner().GetInChildren<GuidanceTarget>();
  left.OverrideID(GuidanceTargetID(GuidanceTargetName::CAROUSEL_LEFT, first.Chain)).Register();
  return carousel;
}

void KitchenRecipeView::AddCard(KitchenCarousel& carousel, const Recipe& recipe) {
  IRecipeStub& stub = GetContainer().Get<IRecipeStubFactory>().Create(recipe, carousel.Owner());
  // Count is still 0 only for the carousel's first card; a locked card ahead of this one would
  // have taken that place.
  if (carousel.Count() == 0) stub.SetBuyPanelActive();
  carousel.AddItem(stub.GetRectTransform());
  stub.OnMakeRecipeRequested.Add<&KitchenRecipeView::HandleOnMakeRecipeRequested>(*this);
  stub.OnBuyRecipeRequested.Add(*this, [this](const Recipe& wanted) { OnBuyRecipeRequested(wanted); });
  _availableRecipeStubs.push_back(&stub);
}

void KitchenRecipeView::HandleOnMakeRecipeRequested(const Recipe& recipe) {
  OnMakeRecipeRequested(recipe);
  // The listeners have run by now and may have destroyed cards, hence the check on each handle.
  for (const auto& stub : _availableRecipeStubs)
    if (stub) stub->HighlightStub(stub->GetData().ID == recipe.ID);
}

void KitchenRecipeView::SetUpgradeButton(const std::string& carouselID, bool active) {
  for (const auto& carousel : carousels)
    if (carousel->TypeID == carouselID) carousel->ShowUpgradeButton(active);
}

void KitchenRecipeView::Refresh(const std::string& recipeID) {
  for (const auto& stub : _availableRecipeStubs)
    if (stub->GetData().ID == recipeID) stub->Refresh();
}

void KitchenRecipeView::RefreshAllStubs() {
  for (const auto& stub : _availableRecipeStubs) stub->Refresh();
}

void KitchenRecipeView::ResetStub(const std::string& currentStubID, const Recipe& newStubRecipe) {
  // The card keeps its place in the carousel, and is found under the new recipe's ID from then on.
  for (const auto& stub : _availableRecipeStubs)
    if (stub->GetData().ID == currentStubID) stub->SetElements(newStubRecipe);
}

void KitchenRecipeView::OnMakeRecipe() {
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/KitchenCraft");
}

void KitchenRecipeView::ScrollTo(const std::string& chainID) {
  for (const auto& carousel : carousels)
    if (carousel->Owner().FindDeep(chainID)) _content->GetInParents<ScrollArea>()->ScrollTo(carousel->Owner());
}

Handle<IGuidableObject> KitchenRecipeView::GetBakeRecipeView(const std::string& recipeID) const {
  for (const auto& stub : _availableRecipeStubs)
    if (stub->GetData().ID == recipeID) return &stub->GetGuidableObject();
  // Locked recipes end here too, since their cards are not in the list.
  return nullptr;
}
