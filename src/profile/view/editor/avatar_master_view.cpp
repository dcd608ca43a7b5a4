/*
 * Passes on the accept and guidance taps and creates the window's two inner views, the controls
 * and the face, when asked. The installer must have bound their factories before that.
 */
#include "profile/view/editor/avatar_master_view.h"

#include "profile/view/editor/avatar_selection_view.h"
#include "profile/view/faces/avatar_display_view.h"

void AvatarMasterView::Initialise(Container&) {
  _acceptButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnAcceptRequested(); });
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
}

// Each call creates another view under the same parent, so a caller has to keep the handle.
Handle<IAvatarSelectionView> AvatarMasterView::GetSelectionView() {
  return &GetContainer().Get<AvatarSelectionView::Factory>().Create(*_avatarSelection);
}

Handle<IAvatarDisplayView> AvatarMasterView::GetDisplayView() {
  AvatarDisplayView& display = GetContainer().Get<AvatarDisplayView::Factory>().Create(*_avatarDisplay);
  // The face is drawn from the saved profile before it is handed over.
  display.CreateAvatar();
  return &display;
}

void ViewInstaller_AvatarUI::Install(Container& container) {
  AvatarDisplayView::Factory::Bind(container, _display);
  AvatarSelectionView::Factory::Bind(container, _selection);
  AvatarCatagoryView::Factory::Bind(container, _catagory);
  AvatarColorView::Factory::Bind(container, _color);
}
