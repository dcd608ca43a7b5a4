#pragma once
#include <optional>

#include "ui/popups/popup_controller.h"

// The turn of whatever comes unasked: a popup, a guide, a new dog. Whoever goes gives it back, also one that is still
// waiting.
//
//   _visit.Begin(_container.Get<PopupController>(), {*this, [this] { OpenWindow(); }});
//   _visit.End();    // when it has gone
class PopupVisit : public Tracked {
 public:
  ~PopupVisit() { End(); }

  void Begin(PopupController& popups, Callback<> open) {  // nothing happens while it waits or is there
    if (_wish) return;
    _popups = &popups;
    _wish.emplace();
    popups.BeginVisit({*_wish, [this, open] {
                         _isIn = true;
                         open();
                       }});
  }
  void End() {
    _wish.reset();
    if (std::exchange(_isIn, false) && _popups) _popups->EndVisit();
  }

 private:
  struct Wish : Tracked {};

  Handle<PopupController> _popups;
  std::optional<Wish> _wish;
  bool _isIn = false;
};
