#pragma once
#include "profile/controller/posts/profile_posts_controller.h"
#include "profile/controller/window/profile_info_controller.h"

class GuidanceController;
class ISceneLoader;
struct IProfileView;

// The profile window, which the HUD opens and closes.
class ProfileController : public ControllerBase {
 public:
  explicit ProfileController(Container& container);

  Event<> OnLoadingComplete;  // both panels are there

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IProfileView>& view);
  void SetupPosts();

  ISceneLoader& _sceneLoader;
  ProfileInfoController::Factory& _profileInfoFactory;
  ProfilePostsController::Factory& _profilePostsFactory;
  GuidanceController& _guidanceController;

  Handle<IProfileView> _profileView;
  std::shared_ptr<ProfileInfoController> _profileInfoController;
  std::shared_ptr<ProfilePostsController> _profilePostsController;
};
