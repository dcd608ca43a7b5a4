/*
 * Declares the editor's window and its installer. The window is a frame: controls and face are
 * created under two parent objects and handed out by their interfaces.
 */
#pragma once
#include "profile/view/interfaces/i_avatar_master_view.h"
#include "ui/popups/popup_base_view.h"

// The window in which the player's face is put together.
class AvatarMasterView : public PopupBaseView, public virtual IAvatarMasterView {
 public:
  // Both getters create a new view on each call.
  Handle<IAvatarSelectionView> GetSelectionView() override;
  Handle<IAvatarDisplayView> GetDisplayView() override;
  void SetCloseButtonVisible(bool shouldBeVisible) override { _closeButton->SetVisible(shouldBeVisible); }

  void Initialise(Container& container) override;

 private:
  Handle<ButtonView> _acceptButton, _guidanceButton;
  Handle<Object> _avatarSelection, _avatarDisplay;
  DESCRIBE_MORE(PopupBaseView, _acceptButton, _guidanceButton, _avatarSelection, _avatarDisplay)
};

class ViewInstaller_AvatarUI : public Installer {
 public:
  void Install(Container& container) override;

 private:
  // The window creates the first two itself; the selection view creates the other two.
  Template _display, _selection, _catagory, _color;
  DESCRIBE(_display, _selection, _catagory, _color)
};
