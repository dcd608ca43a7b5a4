/*
 * The window around the avatar's editing: it hands out the controls and the display as separate
 * views, and asks through OnAcceptRequested for the choice to be accepted.
 */
#pragma once
#include "profile/view/interfaces/i_avatar_display_view.h"
#include "profile/view/interfaces/i_avatar_selection_view.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"

struct IAvatarMasterView : virtual IView, virtual ICloseRequester, virtual IGuidanceRequester {
  Event<> OnAcceptRequested;

  // Each call makes one.
  virtual Handle<IAvatarSelectionView> GetSelectionView() = 0;
  virtual Handle<IAvatarDisplayView> GetDisplayView() = 0;  // showing the saved avatar

  virtual void SetCloseButtonVisible(bool shouldBeVisible) = 0;
};
