#pragma once
#include <string>

#include "engine/motion/clip_player.h"
#include "ui/buttons/button_view.h"
#include "ui/i_view.h"

// What all popups and windows have: a close button, a closing motion, and the wish to be closed, which
// whoever opened them fulfils.
//
//   class ShopView : public PopupBaseView, public virtual IShopView { ... DESCRIBE_MORE(PopupBaseView, _tabs) };
//   <ShopView _animationPanel="MainPanel" _closeButton="MainPanel/CloseButton"/>
class PopupBaseView : public Component, public virtual IView, public virtual ICloseRequester {
 public:
  // How long it takes; nothing when it has been played already. From then on the window only swallows touches.
  float PlayClosing();
  void OnCloseActionCalled() { OnCloseRequested(); }  // without waiting for the motion
  void TapCloseButton();                              // if one is shown

  void OnCreate() override;

 protected:
  void CallActionAfterAnimation();  // asks to be closed when the motion is over

  Handle<ClipPlayer> _animationPanel;
  Handle<ButtonView> _closeButton;

 private:
  void HandleCloseTap(IButtonView& button);
  Task RequestCloseLater();

  std::string _endAniName = "Popup@ScaleOut";
  bool _isClosing = false;
  DESCRIBE(_animationPanel, _closeButton, _endAniName)
  CALLABLE(&PopupBaseView::OnCloseActionCalled)
};
