#include "ui/popups/basic_window_view.h"

#include "engine/core/run/clock.h"

void BasicWindowView::OnCreate() {
  PopupBaseView::OnCreate();
  if (_blockerPanel) _blockerPanel->OnButtonTap.Add<&BasicWindowView::HandleBlockerTap>(*this);
  _openedAt = Clock::Time();
}

// A finger that was on its way to something else when the window came doesn't close it unread.
void BasicWindowView::HandleBlockerTap(IButtonView&) {
  constexpr double TimeToNotice = 0.5;
  if (Clock::Time() - _openedAt > TimeToNotice) CallActionAfterAnimation();
}
