#pragma once
#include "app/controllers/controller_base.h"

class AccountEraser;
class ISceneLoader;
struct IDeleteDataUIView;

// Asks twice, then has the account erased. It stays until the game restarts, or the failure has been read.
class DeleteDataUIController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<DeleteDataUIController>()> {
    using function::function;
  };

  explicit DeleteDataUIController(Container& container);

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IDeleteDataUIView>& view);

  ISceneLoader& _sceneLoader;
  AccountEraser& _eraser;
  Handle<IDeleteDataUIView> _view;
};
