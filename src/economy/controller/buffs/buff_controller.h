#pragma once
#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_buff_view.h"

class BuffManager;
class ISceneLoader;
struct ActiveBuffData;

// Keeps the HUD's strip in step with the running buffs, for as long as the sanctuary lasts.
class BuffController : public ControllerBase {
 public:
  explicit BuffController(Container& container);

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IBuffView>& view);
  void UpdateBuffs();

  BuffManager& _buffManager;
  ISceneLoader& _sceneLoader;
  const ActiveBuffData& _activeBuffData;
  Handle<IBuffView> _view;
};
