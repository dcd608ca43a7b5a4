/*
 * Declares the window that owns the player's card and the list of posts, and creates both through
 * injected factories.
 */
#pragma once
#include "profile/controller/posts/profile_posts_controller.h"
#include "profile/controller/window/profile_info_controller.h"
#include "profile/view/interfaces/i_profile_view.h"
#include "ui/window_controller.h"

class GuidanceController;

// The profile window, which the HUD opens and closes.
class ProfileController : public WindowController<IProfileView> {
 public:
  explicit ProfileController(Container& container);

 protected:
  void SetupController() override;
  void CleanupViews() override;

 private:
  void Fill(IProfileView& view) override;
  void SetupPosts();

  ProfileInfoController::Factory& _profileInfoFactory;
  ProfilePostsController::Factory& _profilePostsFactory;
  GuidanceController& _guidanceController;

  // Shared, because the closing action keeps a copy of both pointers.
  std::shared_ptr<ProfileInfoController> _profileInfoController;
  // Null until Fill has run, which CleanupViews checks before it arranges their cleanup.
  std::shared_ptr<ProfilePostsController> _profilePostsController;
};
