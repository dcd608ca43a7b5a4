/*
 * Builds the list of plans over several frames. The set-up calls only queue a recipe and make sure
 * that a Spawn task is running, which drains both queues. Plan cards are remembered for
 * highlighting and refreshing; locked cards are not. ResetStubs drops cards and queues alike, so
 * that the view can be filled again.
 */
#include "crafting/view/workshop/workshop_recipe_view.h"

#include "content/rows/items/recipe.h"
#include "crafting/view/parts/locked_recipe_stub.h"
#include "crafting/view/workshop/workshop_item_view.h"
#include "engine/scene/widgets/scroll_area.h"

void WorkshopRecipeView::Initialise(Container&) { _recipesContent = Owner().Find("ScrollView/Viewport/Content"); }

void WorkshopRecipeView::SetUpRecipeStub(const Recipe& recipe) {
  // Only the address is queued, so the recipe must stay alive until its card is made.
  _waitingStubsToSpawn.push_back(&recipe);
  StartSpawner();
}

void WorkshopRecipeView::SetUpLockedStub(const Recipe& recipe) {
  _waitingLockedToSpawn.push_back(&recipe);
  StartSpawner();
}

void WorkshopRecipeView::StartSpawner() {
  if (!_spawner.IsRunning()) _spawner = Start(Spawn());
}

Task WorkshopRecipeView::Spawn() {
  while (!_waitingStubsToSpawn.empty() || !_waitingLockedToSpawn.empty()) {
    // Plans go before locked cards, and the choice is made anew each round. With 4 plans, 2 locked
    // recipes and 3 cards per frame, the rounds make 3 plans, 1 plan and 2 locked cards.
    const bool areLocked = _waitingStubsToSpawn.empty();
    auto& waiting = areLocked ? _waitingLockedToSpawn : _waitingStubsToSpawn;
    for (int32_t made = 0; made < _recipesPerFrame && !waiting.empty(); ++made) {
      const Recipe& recipe = *waiting.front();
      waiting.pop_front();
      if (areLocked)
        CreateLockedCard(recipe);
      else
        CreateCard(recipe);
    }
    co_await NextFrame();
  }
}

void WorkshopRecipeView::CreateCard(const Recipe& recipe) {
  auto& card = GetContainer().Get<WorkshopItemView::Factory>().Create(*_recipesContent, recipe);
  card.OnMakeRecipeRequested.Add<&WorkshopRecipeView::HandleOnMakeRecipe>(*this);
  card.OnBuyRecipeRequested.Add(*this, [this](const Recipe& wanted) { OnBuyRecipeRequested(wanted); });
  _availableRecipeStubs.push_back(&card);
}

void WorkshopRecipeView::CreateLockedCard(const Recipe& recipe) {
  GetContainer().Get<LockedRecipeStub::Factory>().Create(*_recipesContent, recipe);
}

void WorkshopRecipeView::HandleOnMakeRecipe(const Recipe& recipe) {
  OnMakeRecipeRequested(recipe);
  for (const auto& card : _availableRecipeStubs)
    if (card) card->HighlightStub(card->GetData().ID == recipe.ID);
}

void WorkshopRecipeView::ResetStubs() {
  // The task is stopped too, so that it can't go on adding cards to the emptied list.
  _spawner.Stop();
  _recipesContent->DestroyChildren();
  _waitingStubsToSpawn.clear();
  _waitingLockedToSpawn.clear();
  // Both refresh methods use these handles unchecked, so none may stay behind after its card.
  _availableRecipeStubs.clear();
  Owner().Find("ScrollView")->Get<ScrollArea>()->ScrollToStart();
}

// A recipe that still waits in a queue has no card yet and is passed over.
void WorkshopRecipeView::Refresh(const std::string& recipeID) {
  for (const auto& card : _availableRecipeStubs)
    if (card->GetData().ID == recipeID) card->Refresh();
}

void WorkshopRecipeView::RefreshAllStubs() {
  for (const auto& card : _availableRecipeStubs) card->Refresh();
}
