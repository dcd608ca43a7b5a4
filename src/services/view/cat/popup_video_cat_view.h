#pragma once
#include "ui/popups/i_popup_video_cat_view.h"
#include "ui/popups/popup_base_view.h"

// Asks whether the player will watch a video for the cat's gift.
class PopupVideoCatView : public PopupBaseView, public virtual IPopupVideoCatView {
 public:
  void OnCreate() override;

 private:
  Handle<ButtonView> AcceptButton;
  Handle<ButtonView> RefuseButton;  // does what the close button does
  DESCRIBE_MORE(PopupBaseView, AcceptButton, RefuseButton)
};
