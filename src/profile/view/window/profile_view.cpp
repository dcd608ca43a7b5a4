/*
 * Creates the two parts of the profile window when they are first asked for, and binds the
 * templates that views are made from. A getter keeps the handle it has created and returns it on
 * later calls. The factories must therefore be bound before a getter runs.
 */
#include "profile/view/window/profile_view.h"

#include "profile/view/faces/avatar_display_view.h"
#include "profile/view/posts/dog_select_view.h"
#include "profile/view/posts/profile_posts_view.h"
#include "profile/view/window/profile_info_view.h"

void ProfileView::Initialise(Container&) {
  _guidanceButton->Clicked.Add(*this, [this] { OnGuidanceRequested(); });
}

Handle<IProfileInfoView> ProfileView::GetProfileInfoView() {
  if (!_infoView) _infoView = &GetContainer().Get<ProfileInfoView::Factory>().Create(*_infoPanel);
  return _infoView;
}

Handle<IProfilePostsView> ProfileView::GetProfilePostsView() {
  if (!_postsView) _postsView = &GetContainer().Get<ProfilePostsView::Factory>().Create(*_postsPanel);
  return _postsView;
}

void ProfileInjection::Install(Container& container) {
  DogSelectView::Factory::Bind(container, _dogSelect);
  DogStoryView::Factory::Bind(container, _dogStory);
}

// The base step has to be called by hand, because this override replaces it: without it the dog
// templates would stay unbound.
void ViewInstaller_ProfileUI::Install(Container& container) {
  ProfileInjection::Install(container);
  ProfileInfoView::Factory::Bind(container, _info);
  ProfilePostsView::Factory::Bind(container, _posts);
  AvatarDisplayView::Factory::Bind(container, _avatarDisplay);
}
