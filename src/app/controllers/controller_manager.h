#pragma once
#include <memory>
#include <vector>

#include "app/controllers/controller_base.h"

// The scene's controllers, in the order in which they joined: starts, updates and forgets them. Sleeps
// until the scene's first frame.
class ControllerManager : public Tracked {
 public:
  // Sets up the whole tree below the scene's master controller.
  void DeferredGameStart(ControllerBase& masterGameController);
  void DestroyMasterController();  // and all below it, when the scene is about to go

  void RegisterController(ControllerBase& controller);
  void DeregisterController(ControllerBase& controller);

  void Tick();
  void LateTick();

 private:
  void ForgetDestroyed();

  using Controllers = std::vector<std::shared_ptr<ControllerBase>>;
  Controllers _controllersToAdd, _controllersToRemove;
  Controllers _updateControllers;  // those that have started; walked while others join and leave
  std::shared_ptr<ControllerBase> _masterGameController;
  bool _isStarted = false;
};
