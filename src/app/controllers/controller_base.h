#pragma once
#include <memory>
#include <vector>

#include "app/controllers/i_controller.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/core/run/frame.h"

class ControllerManager;

// The flow of one feature or window. A controller joins the tree when its parent initialises it: its
// set-up runs inside that call, it starts at the end of the frame and is updated from the next one on,
// until it is destroyed. It listens to models and holds its views by their interfaces:
//
//   _mapManager.OnFurnitureAdded.Add<&MapFurnitureController::AddFurniture>(*this);  // in SetupController
//   _sceneLoader.LoadUIAsync<IKitchenView>(UIScene::KitchenUI, ...);                 // in SetupViews
//
// A destroyed controller hears of nothing any more, so only what outlives it needs undoing in the
// clean-ups. Made by the container, alone or through a factory.
class ControllerBase : public Tracked, public virtual IController, public std::enable_shared_from_this<ControllerBase> {
 public:
  ControllerBase() = default;
  ControllerBase(const ControllerBase&) = delete;

  // False when it was set up before: then it only changes the manager.
  bool InitialiseController(ControllerManager& manager);
  void InitialiseChildController(ControllerBase& controller) override;
  void Destroy();

  template <class T>
  Maybe<T> GetChildController() const {
    for (const auto& child : _childControllers)
      if (T* const found = dynamic_cast<T*>(child.get())) return found;
    return nullptr;
  }

  virtual void StartController();
  virtual void UpdateController() {}
  virtual void LateUpdateController() {}

  bool IsStarted() const { return _isStarted; }
  bool IsDestroyed() const { return _isDestroyed; }

  // A window's controller asks whoever opened it to close it.
  Event<> OnCloseRequested;

 protected:
  virtual void SetupController() {}
  virtual void SetupViews() {}
  virtual void CleanupController() {}
  virtual void CleanupViews() {}

  // A task that ends with this controller.
  TaskRun Start(Task task) const { return Frame::Tasks().Start(*this, std::move(task)); }

 private:
  friend class ControllerManager;
  void Clean(void (ControllerBase::*step)());

  Handle<ControllerManager> _manager;
  std::vector<std::shared_ptr<ControllerBase>> _childControllers;
  Handle<ControllerBase> _parent;
  bool _isSetup = false, _isStarted = false, _isDestroyed = false;
};
