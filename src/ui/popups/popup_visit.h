#pragma once
#include <optional>

#include "engine/core/run/frame.h"
#include "ui/popups/popup_controller.h"

// The turn of whatever comes unasked: a popup, a guide, a new dog. Whoever goes gives it back, also one that is still
// waiting.
//
//   _visit.Begin(_container.Get<PopupController>(), {*this, [this] { OpenWindow(); }});
//   _visit.End();    // when it has gone
class PopupVisit : public Tracked {
 public:
  ~PopupVisit() { End(); }

  // Nothing happens while it waits or is there.
  void Begin(PopupController& popups, Callback<> open, bool isAwaited = false) {
    if (_wish) return;
    _popups = &popups;
    _wish.emplace();
    const auto comeIn = [visit = Handle<PopupVisit>(this), open] {
      visit->_isIn = true;
      if (!Frame::Guard(open) && visit) visit->End();  // whatever goes wrong in there, the next one has its turn
    };
    popups.BeginVisit({*_wish, comeIn}, isAwaited);
  }
  void End(bool isFollowed = false) {
    _wish.reset();
    if (std::exchange(_isIn, false) && _popups) _popups->EndVisit(isFollowed);
  }

 private:
  struct Wish : Tracked {};

  Handle<PopupController> _popups;
  std::optional<Wish> _wish;
  bool _isIn = false;
};
