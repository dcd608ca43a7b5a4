#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "crafting/view/interfaces/i_toy_desk_view.h"

class ToyDeskController;
struct DogItem;

// The toy desk's repair panel. It answers a request with a dialog, and neither takes nor gives anything.
class ToyDeskRepairController : public ControllerBase {
 public:
  ToyDeskRepairController(Container& container, const ToyDeskController& toyDeskController)
      : _container(container), _toyDeskController(toyDeskController) {}

  Event<> OnRepairRequested;

  void RegisterView(IToyDeskRepairView& repairView);  // it goes with this controller

  // No kind of toy has anything to list.
  void CreateRepairStubs(const std::string& /*toyType*/) {}
  void ShowCatagory(const std::string& /*toyType*/) {}

 private:
  void CleanupViews() override;
  void HandleOnRepairRequested(const Recipe& recipe);
  void ShowAlreadyFixed(const DogItem& toy) const;

  Container& _container;
  const ToyDeskController& _toyDeskController;
  Handle<IToyDeskRepairView> _repairView;
};
