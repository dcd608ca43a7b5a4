#pragma once
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "livestream/model/play/live_stream_result.h"

class ISceneLoader;
class LiveStreamManager;
enum class UnlockDisplayTypes : int32_t;
struct ILiveStreamSummaryView;

// What follows a stream. A video doubles its prizes, or gives a failed one another take; closing pays and leads home.
class LiveStreamSummaryController : public ControllerBase {
 public:
  using Factory =
      std::function<std::shared_ptr<LiveStreamSummaryController>(LiveStreamResult, std::vector<RewardedThread>)>;

  LiveStreamSummaryController(Container& container, LiveStreamResult result, std::vector<RewardedThread> rewards);

  Handle<ControllerBase> InfoUI;  // the popup about an unlock, while one is open

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(Handle<ILiveStreamSummaryView> view);
  void AfterVideo(void (LiveStreamSummaryController::*reward)());
  void OfferRestart();
  void Double();
  void ShowInfo(UnlockDisplayTypes type, const std::vector<std::string>& ids);
  void HandleCloseRequested(const std::vector<InventoryItem>& items);

  Container& _container;
  ISceneLoader& _sceneLoader;
  LiveStreamManager& _liveStreamManager;
  const LiveStreamResult _result;
  const std::vector<RewardedThread> _rewards;
  Handle<ILiveStreamSummaryView> _view;
};
