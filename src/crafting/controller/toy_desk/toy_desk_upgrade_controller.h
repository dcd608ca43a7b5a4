#pragma once
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "crafting/view/interfaces/i_toy_desk_view.h"

class InventoryItem;

// The toy desk's upgrade panel. No toy has an upgrade, so it only keeps the panel and takes it away again.
class ToyDeskUpgradeController : public ControllerBase {
 public:
  Event<> OnUpgradeRequested;

  void RegisterView(IToyDeskUpgradeView& upgradeView) {
    _upgradeView = &upgradeView;
    upgradeView.OnUpgradeRequested.Add<&ToyDeskUpgradeController::HandleOnUpgradeRequested>(*this);
  }
  void CreateUpgradeStubs(const std::string& /*toyType*/) {}
  void ShowCatagory(const std::string& /*toyType*/) {}
  Maybe<const Recipe> CheckForAdvancedRecipe(const InventoryItem& /*toy*/, const std::vector<const Recipe*>&) const {
    return nullptr;
  }

 private:
  void HandleOnUpgradeRequested(const Recipe&) {}
  void CleanupViews() override {
    if (_upgradeView) _upgradeView->DestroySelf();
  }

  Handle<IToyDeskUpgradeView> _upgradeView;
};
