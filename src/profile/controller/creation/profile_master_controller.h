#pragma once
#include "profile/controller/creation/profile_creation_controller.h"

// Owns the window in which a new player gets a name. Its closing is reported as UPDATE_PROFILE_NAME.
class ProfileMasterController : public ControllerBase {
 public:
  explicit ProfileMasterController(Container& container);

  void SetupProfileCreation();  // nothing while it is open

 private:
  ProfileCreationController::Factory& _profileCreationControllerFactory;
  std::shared_ptr<ProfileCreationController> _profileCreationController;
};
