#include "profile/controller/window/profile_controller.h"

#include "profile/view/interfaces/i_profile_view.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"

ProfileController::ProfileController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _profileInfoFactory(container.Get<ProfileInfoController::Factory>()),
      _profilePostsFactory(container.Get<ProfilePostsController::Factory>()),
      _guidanceController(container.Get<GuidanceController>()) {}

void ProfileController::SetupController() {
  _profileInfoController = _profileInfoFactory();
  InitialiseChildController(*_profileInfoController);
}

void ProfileController::SetupViews() {
  _sceneLoader.LoadUIAsync<IProfileView>(UIScene::ProfileUI, "ProfileUI",
                                         {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void ProfileController::OnViewLoaded(const Handle<IProfileView>& view) {
  if (!view) return;  // the HUD closes a window whose view is missing
  _profileView = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance("WINDOW_PROFILE"); });
  _profileInfoController->RegisterView(view->GetProfileInfoView());
  SetupPosts();
  OnLoadingComplete();
}

void ProfileController::SetupPosts() {
  _profilePostsController = _profilePostsFactory();
  InitialiseChildController(*_profilePostsController);
  _profilePostsController->RegisterView(_profileView->GetProfilePostsView());
  _profilePostsController->OnUpdatePostsRequested.Add<&ProfileInfoController::UpdatePosts>(*_profileInfoController);
}

void ProfileController::CleanupViews() {
  if (_profileView && _profilePostsController)
    _profileView->CloseAction([posts = _profilePostsController, info = _profileInfoController] {
      posts->Cleanup();
      info->Cleanup();
    });
  _sceneLoader.UnloadUIAsync(UIScene::ProfileUI, std::exchange(_profileView, nullptr));
}
