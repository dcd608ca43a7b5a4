/*
 * Keeps the handlers newest first and answers a press by asking them in canvas order until one has
 * done something.
 */
#include "ui/hud/back_button_manager.h"

#include <map>

void BackButtonManager::RegisterBackButtonHandler(IBackbuttonHandler& handler) {
  std::erase_if(_backbuttonHandlers, [](const auto& known) { return !known; });
  if (std::ranges::find(_backbuttonHandlers, Handle(&handler)) == _backbuttonHandlers.end())
    _backbuttonHandlers.insert(_backbuttonHandlers.begin(), &handler);
}

void BackButtonManager::DeregisterBackButtonHandler(IBackbuttonHandler& handler) {
  std::erase(_backbuttonHandlers, Handle(&handler));
}

bool BackButtonManager::TriggerBackbutton(int32_t order) {
  // A multimap keeps equal keys in the order of insertion, so the newest stays first among
  // handlers of one order. Being a copy, it also lets a handler deregister while it is asked.
  std::multimap<int32_t, Handle<IBackbuttonHandler>, std::greater<>> frontFirst;
  for (const Handle<IBackbuttonHandler>& handler : _backbuttonHandlers)
    if (handler && handler->CanvasOrder() > order) frontFirst.emplace(handler->CanvasOrder(), handler);
  return std::ranges::any_of(frontFirst,
                             [](const auto& entry) { return entry.second && entry.second->TriggerBackButton(); });
}
