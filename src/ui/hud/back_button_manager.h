#pragma once
#include <vector>

#include "engine/core/run/lifetime.h"
#include "ui/hud/i_backbutton_handler.h"

// Who wants to know of the back key: the window in front is asked first, of equal ones the newest. A handler that has
// ended needs no farewell.
class BackButtonManager : public Tracked {
 public:
  void RegisterBackButtonHandler(IBackbuttonHandler& handler);  // one that is there keeps its place
  void DeregisterBackButtonHandler(IBackbuttonHandler& handler);
  // Whether somebody did something. Only those are asked whose canvas lies above that order.
  bool TriggerBackbutton(int32_t order = INT32_MIN);

 private:
  std::vector<Handle<IBackbuttonHandler>> _backbuttonHandlers;  // the newest first
};
