/*
 * Builds the profile window from two child controllers, one for the player's card and one for the
 * posts. The card's controller exists from the setup on, the posts' only once the view is there.
 */
#include "profile/controller/window/profile_controller.h"

#include "tutorial/controller/guidance/guidance_controller.h"

ProfileController::ProfileController(Container& container)
    : WindowController(container, UIScene::ProfileUI, "ProfileUI"),
      _profileInfoFactory(container.Get<ProfileInfoController::Factory>()),
      _profilePostsFactory(container.Get<ProfilePostsController::Factory>()),
      _guidanceController(container.Get<GuidanceController>()) {}

void ProfileController::SetupController() {
  _profileInfoController = _profileInfoFactory();
  InitialiseChildController(*_profileInfoController);
}

void ProfileController::Fill(IProfileView& view) {
  view.OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance("WINDOW_PROFILE"); });
  _profileInfoController->RegisterView(view.GetProfileInfoView());
  SetupPosts();
}

void ProfileController::SetupPosts() {
  _profilePostsController = _profilePostsFactory();
  InitialiseChildController(*_profilePostsController);
  _profilePostsController->RegisterView(_view->GetProfilePostsView());
  // The card counts the written posts anew whenever the post viewer closes.
  _profilePostsController->OnUpdatePostsRequested.Add<&ProfileInfoController::UpdatePosts>(*_profileInfoController);
}

void ProfileController::CleanupViews() {
  // The closure holds its own shared pointers, so both controllers live until the view runs it,
  // even if this one has gone by then.
  if (_view && _profilePostsController)
    _view->CloseAction([posts = _profilePostsController, info = _profileInfoController] {
      posts->Cleanup();
      info->Cleanup();
    });
  WindowController::CleanupViews();
}
