#include "ui/popups/basic_window_view.h"

void BasicWindowView::OnCreate() {
  PopupBaseView::OnCreate();
  if (_blockerPanel) _blockerPanel->OnButtonTap.Add<&BasicWindowView::HandleBlockerTap>(*this);
}
