#pragma once
#include "app/controllers/controller_base.h"

class InventoryData;
struct IToyDeskView;
struct Recipe;

// The desk beside the workshop, laid out for repairing and upgrading toys. Toys neither wear nor have recipes, so its
// two panels stay empty and the tabs for their kinds have nothing to choose from.
class ToyDeskController : public ControllerBase {
 public:
  explicit ToyDeskController(Container& container);

  Event<> OnLoadingComplete;

  // As the recipe says: no buff acts here.
  bool HasMaterials(const Recipe& recipe) const;
  void RemoveMaterials(const Recipe& recipe);

 private:
  void SetupViews() override;
  void CleanupViews() override;
  void OnViewLoaded(Handle<IToyDeskView> view);
  void HandleShowRepairRequested();
  void HandleShowUpgradeRequested();
  void HandleOnWorkshopRequested();
  void HandleOnTumblerRequested() {}
  void HandleOnBallsRequested() {}
  void HandleOnSqueakRequested() {}
  void HandleOnChewsRequested() {}
  void HandleOnRagRequested() {}
  void SwitchTo(std::shared_ptr<ControllerBase> panel);

  Container& _container;
  InventoryData& _inventory;
  Handle<IToyDeskView> _toyDeskView;
  std::shared_ptr<ControllerBase> _panelController;
};
