/*
 * Wires the popup's buttons: one accepts the video, the other closes the popup.
 */
#include "services/view/cat/popup_video_cat_view.h"

void PopupVideoCatView::OnCreate() {
  PopupBaseView::OnCreate();
  AcceptButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnAccept(); });
  RefuseButton->OnButtonTap.Add(*this, [this](IButtonView&) { CallActionAfterAnimation(); });
}
