/*
 * Declares the step between choosing a stream and entering it. The window, its pack popups and the
 * launch screen hang on this controller, and the level is fixed when it is built.
 */
#pragma once
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "livestream/model/levels/live_stream_data_instance.h"

class ISceneLoader;
class LiveStreamLaunchController;
struct ILiveStreamLevelSelectView;
struct SpriteRef;

// The window with a level's streams. A chosen one gets its launch screen, and is entered from there. The HUD's router
// opens it:
//
//   _inputController.TriggerButton(ButtonIDs::LIVESTREAM);
class LiveStreamLevelSelectController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<LiveStreamLevelSelectController>(int32_t level)>;

  LiveStreamLevelSelectController(Container& container, int32_t level);

  // Raised after the view is filled and wired; not raised if the loader delivers none.
  Event<> OnLoadingComplete;

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(Handle<ILiveStreamLevelSelectView> view);
  void ShowPack(const std::vector<InventoryItem>& items, const SpriteRef& sprite, const std::string& header,
                const std::string& body);
  void HandleLevelSelected(const LiveStreamRef& stream);
  void StartStream(const LiveStreamRef& stream);
  void Report(std::string_view interactionID);

  Container& _container;
  ISceneLoader& _sceneLoader;
  const int32_t _level;
  Handle<ILiveStreamLevelSelectView> _view;
  // While it holds a screen, further taps on cards are ignored; StartStream reads the selection
  // through it.
  Handle<LiveStreamLaunchController> _launchController;
};
