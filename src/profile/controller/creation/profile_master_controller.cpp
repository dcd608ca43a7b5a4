/*
 * Opens the naming window through its factory, keeps at most one at a time, and destroys it when
 * it asks to be closed.
 */
#include "profile/controller/creation/profile_master_controller.h"

ProfileMasterController::ProfileMasterController(Container& container)
    : _profileCreationControllerFactory(container.Get<ProfileCreationController::Factory>()) {}

void ProfileMasterController::SetupProfileCreation() {
  if (_profileCreationController) return;
  _profileCreationController = _profileCreationControllerFactory();
  // The member is emptied before Destroy runs, so a later setup can build a new window.
  _profileCreationController->OnCloseRequested.Add(
      *this, [this] { std::exchange(_profileCreationController, nullptr)->Destroy(); });
  InitialiseChildController(*_profileCreationController);
}
