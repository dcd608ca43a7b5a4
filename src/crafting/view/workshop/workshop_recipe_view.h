#pragma once
#include <deque>
#include <vector>

#include "crafting/view/interfaces/i_workshop_recipe_view.h"
#include "ui/widgets/stub_factory.h"

class WorkshopItemView;

// The list of plans. It makes a few cards in each frame, so that a long list doesn't hold one up.
class WorkshopRecipeView : public Component, public virtual IWorkshopRecipeView {
 public:
  using Factory = StubFactory<WorkshopRecipeView>;

  void SetUpRecipeStub(const Recipe& recipe) override;
  void SetUpLockedStub(const Recipe& recipe) override;
  void ResetStubs() override;
  void Refresh(const std::string& recipeID) override;
  void RefreshAllStubs() override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;

 private:
  void StartSpawner();
  Task Spawn();
  void CreateCard(const Recipe& recipe);
  void CreateLockedCard(const Recipe& recipe);
  void HandleOnMakeRecipe(const Recipe& recipe);

  int32_t _recipesPerFrame = 3;

  Handle<Object> _recipesContent;
  std::vector<Handle<WorkshopItemView>> _availableRecipeStubs;
  std::deque<const Recipe*> _waitingStubsToSpawn, _waitingLockedToSpawn;
  TaskRun _spawner;
  DESCRIBE(_recipesPerFrame)
};
