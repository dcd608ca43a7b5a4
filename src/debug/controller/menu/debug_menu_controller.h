#pragma once
#include "app/controllers/controller_base.h"
#include "debug/view/interfaces/i_debug_menu_view.h"

// The debug menu, for as long as it is open. What its buttons do goes on without it, in DebugMenuButtons.
//
//   _inputController.TriggerButton(ButtonIDs::DEBUG);
class DebugMenuController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<DebugMenuController>()> {
    using function::function;
  };
  explicit DebugMenuController(Container& container) : _container(container) {}

  Event<> OnLoadingComplete;

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(Handle<IDebugMenuView> view);

  Container& _container;
  Handle<IDebugMenuView> _debugView;
};
