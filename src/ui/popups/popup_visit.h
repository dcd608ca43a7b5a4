#pragma once
#include <optional>

#include "engine/core/run/frame.h"
#include "ui/popups/visitors.h"

// The turn of whatever comes unasked: a popup, a guide, a new dog. Whoever goes gives it back, also one that is still
// waiting.
//
//   _visit.Begin(_container.Get<Visitors>(), {*this, [this] { OpenWindow(); }});
//   _visit.End();    // when it has gone
class PopupVisit : public Tracked {
 public:
  ~PopupVisit() { End(); }

  // Nothing happens while it waits or is there.
  void Begin(Visitors& visitors, Callback<> open, Visitors::Turn turn = Visitors::Turn::Usual) {
    if (_wish) return;
    _visitors = &visitors;
    _wish.emplace();
    const auto comeIn = [visit = Handle<PopupVisit>(this), open] {
      visit->_isIn = true;
      if (!Frame::Guard(open) && visit) visit->End();  // whatever goes wrong in there, the next one has its turn
    };
    visitors.Add({*_wish, comeIn}, turn);
  }
  bool HasBegun() const { return _wish.has_value(); }
  void End() {
    _wish.reset();
    if (std::exchange(_isIn, false) && _visitors) _visitors->TakeLeave();
  }

 private:
  struct Wish : Tracked {};

  Handle<Visitors> _visitors;
  std::optional<Wish> _wish;
  bool _isIn = false;
};
