#pragma once
#include <functional>

#include "debug/view/interfaces/i_debug_menu_view.h"
#include "ui/window_controller.h"

// The debug menu, for as long as it is open. What its buttons do goes on without it, in DebugMenuButtons.
//
//   _inputController.TriggerButton(ButtonIDs::DEBUG);
class DebugMenuController : public WindowController<IDebugMenuView> {
 public:
  using Factory = std::function<std::shared_ptr<DebugMenuController>()>;
  explicit DebugMenuController(Container& container)
      : WindowController(container, UIScene::DebugMenuUI, "DebugMenuCanvas"), _container(container) {}

 private:
  void Fill(IDebugMenuView& view) override;

  Container& _container;
};
