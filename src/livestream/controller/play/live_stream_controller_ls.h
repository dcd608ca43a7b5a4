#pragma once
#include <vector>

#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"
#include "livestream/model/play/live_stream_result.h"

class ISceneLoader;
class LiveStreamManager;
struct ILiveStreamInGameView;

// The road of a stream in its scene: play screen, score-in and count-in, the tray, the summary; and all of it again
// when the player tries once more. The scene's master starts it when the studio can be seen.
class LiveStreamController_LS : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<LiveStreamController_LS>()>;

  explicit LiveStreamController_LS(Container& container);

  void UpdateController() override;

 protected:
  void SetupController() override;

  virtual void HandleStreamReady(const LiveStreamRef& stream);
  virtual void InGameUILoaded(ILiveStreamInGameView& view);
  virtual void HandleStreamEnded(const LiveStreamResult& result, const std::vector<RewardedThread>& rewards);

  void CountIn(Callback<> onStarted);
  ControllerBase& OpenTray(IController& parent);

  Container& _container;

 private:
  void ClosePlayScreen();

  ISceneLoader& _sceneLoader;
  LiveStreamManager& _liveStreamManager;
  Handle<ILiveStreamInGameView> _view;
  Handle<ControllerBase> _inventoryController;
};
