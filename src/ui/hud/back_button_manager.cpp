#include "ui/hud/back_button_manager.h"

void BackButtonManager::RegisterBackButtonHandler(IBackbuttonHandler& handler) {
  std::erase_if(_backbuttonHandlers, [](const auto& known) { return !known; });
  if (std::ranges::find(_backbuttonHandlers, Handle(&handler)) == _backbuttonHandlers.end())
    _backbuttonHandlers.insert(_backbuttonHandlers.begin(), &handler);
}

void BackButtonManager::DeregisterBackButtonHandler(IBackbuttonHandler& handler) {
  std::erase(_backbuttonHandlers, Handle(&handler));
}

bool BackButtonManager::TriggerBackbutton() {
  const auto handlers = _backbuttonHandlers;  // a window that closes leaves
  return std::ranges::any_of(handlers, [](const auto& handler) { return handler && handler->TriggerBackButton(); });
}
