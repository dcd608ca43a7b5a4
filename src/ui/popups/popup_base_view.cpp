/*
 * Turns a tap on the close button into the closing motion and, half a second later, a request to
 * be closed; without an animation panel the request goes out at once.
 */
#include "ui/popups/popup_base_view.h"

#include "ui/popups/blocker_layer.h"

void PopupBaseView::OnCreate() {
  if (_closeButton) _closeButton->OnButtonTap.Add<&PopupBaseView::HandleCloseTap>(*this);
}

void PopupBaseView::TapCloseButton() {
  if (_closeButton && _closeButton->IsActive() && !_isClosing) _closeButton->TriggerPointerClick();
}

void PopupBaseView::HandleCloseTap(IButtonView&) {
  if (_animationPanel) _closeButton->SetVisible(false);
  CallActionAfterAnimation();
}

void PopupBaseView::CallActionAfterAnimation() {
  if (!_animationPanel) return OnCloseRequested();
  PlayClosing();
  Start(RequestCloseLater());
}

Task PopupBaseView::RequestCloseLater() {
  co_await Seconds(0.5);
  OnCloseRequested();
}

float PopupBaseView::PlayClosing() {
  // A second call gets 0 and plays nothing, since _isClosing is never set back.
  if (!_animationPanel || std::exchange(_isClosing, true)) return 0;
  BlockerLayer::Cover(Owner());
  _animationPanel->Play(_endAniName);
  return _animationPanel->Length(_endAniName);
}
