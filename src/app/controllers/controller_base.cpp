/*
 * Takes a controller through its life: set-up, registration with the manager, start and
 * destruction. Parents hold their children by shared pointers and hand them their own manager, so
 * a parent has to be initialised first. Destroy goes down the tree before a controller cleans up
 * after itself.
 */
#include "app/controllers/controller_base.h"

#include "app/controllers/controller_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/data/type_name.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

namespace {

std::string NameOf(const ControllerBase& controller) { return ReadableName(typeid(controller).name()); }

}  // namespace

bool ControllerBase::InitialiseController(ControllerManager& manager) {
  // Set before the set-up steps, because these may initialise children, which fails without a
  // manager.
  _manager = &manager;
  if (_isSetup) return false;
  SetupController();
  SetupViews();
  _isSetup = true;
  // Registered only after its set-up, so children initialised in there are registered, and later
  // started, before their parent.
  manager.RegisterController(*this);
  return true;
}

void ControllerBase::InitialiseChildController(ControllerBase& controller) {
  if (!_manager) {
    throw InvalidOperationError(
        Format("Attempt to initialise a child Controller ({0}) when the parent ({1}) is not yet initialised",
               {NameOf(controller), NameOf(*this)}));
  }
  controller.InitialiseController(*_manager);
  // Set after the child's initialisation, so the child has no parent yet while its own set-up
  // runs.
  controller._parent = this;
  std::erase_if(_childControllers, [](const auto& child) { return child->IsDestroyed(); });
  _childControllers.push_back(controller.shared_from_this());
}

void ControllerBase::StartController() {
  if (!_isSetup) throw InvalidOperationError("Controller Starting before it was setup");
  _isStarted = true;
}

void ControllerBase::Destroy() {
  // A second call returns here, so the clean-ups run once.
  if (std::exchange(_isDestroyed, true)) return;
  // Keeps the controller alive to the end of this method, even if others let go of it on the way.
  const std::shared_ptr<ControllerBase> self = shared_from_this();
  // The list is taken out of the member first, so nothing that happens while the children end can
  // change it under the loop.
  for (const auto& child : std::exchange(_childControllers, {})) child->Destroy();
  Clean(&ControllerBase::CleanupViews);
  Clean(&ControllerBase::CleanupController);
  if (_manager)
    _manager->DeregisterController(*this);
  else
    Log::Error(Format("Controller destroyed with no deregister action {0}", {NameOf(*this)}));
  EndLife();
}

// What fails here keeps neither the rest nor the others from ending.
void ControllerBase::Clean(void (ControllerBase::*step)()) {
  try {
    (this->*step)();
  } catch (const std::exception& error) {
    Log::Error(Format("Error destroying child controllers {0} in parent controller {1},\n{2}",
                      {NameOf(*this), _parent ? NameOf(*_parent) : "none", error.what()}));
  }
}
