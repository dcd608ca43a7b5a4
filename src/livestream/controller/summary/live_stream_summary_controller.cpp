/*
 * Shows the result of a stream and turns the player's choice into calls on the manager. Closing
 * pays the rewards and then leaves the stream; both video buttons go through AfterVideo, which
 * runs the passed method only if the video has earned it. A restart warms the stream up again and
 * closes the summary without paying or leaving. In both cases OnCloseRequested comes last, because
 * the parent destroys this controller on it.
 */
#include "livestream/controller/summary/live_stream_summary_controller.h"

#include "livestream/model/live_stream_manager.h"
#include "livestream/view/interfaces/i_live_stream_summary_view.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "services/model/videos/video_ad_player.h"
#include "ui/i_popup_controller.h"
#include "ui/info/controller/master_info_factory.h"
#include "ui/scenes/i_scene_loader.h"

LiveStreamSummaryController::LiveStreamSummaryController(Container& container, LiveStreamResult result,
                                                         std::vector<RewardedThread> rewards)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _liveStreamManager(container.Get<LiveStreamManager>()),
      _result(std::move(result)),
      _rewards(std::move(rewards)) {}

void LiveStreamSummaryController::SetupViews() {
  _sceneLoader.LoadUIAsync<ILiveStreamSummaryView>(
      UIScene::LiveStreamSummaryUI, "LiveStreamSummaryView",
      {*this, [this](Handle<ILiveStreamSummaryView> view) { HandleViewLoaded(view); }}, false);
  _container.Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::LIVESTREAM_SUMMARY_OPEN, 1);
}

void LiveStreamSummaryController::HandleViewLoaded(Handle<ILiveStreamSummaryView> view) {
  _view = view;
  // Whether doubling is on offer is asked once, as the view loads.
  view->SetParams(_result, _rewards, _liveStreamManager.CanDoubleRewards());
  view->OnCloseRequested.Add<&LiveStreamSummaryController::HandleCloseRequested>(*this);
  view->OnTryAgainRequested.Add(*this, [this] { AfterVideo(&LiveStreamSummaryController::OfferRestart); });
  view->OnDoubleRequested.Add(*this, [this] { AfterVideo(&LiveStreamSummaryController::Double); });
  view->OnPopupRequested.Add<&LiveStreamSummaryController::ShowInfo>(*this);
}

void LiveStreamSummaryController::AfterVideo(void (LiveStreamSummaryController::*reward)()) {
  VideoAdPlayer& videos = _container.Get<VideoAdPlayer>();
  // Without a video the method ends here and no reward is given.
  if (!videos.IsVideoAvailable()) return _container.Get<IPopupController>().ShowAdNotReady();
  const auto payIfWatched = [this, reward](const VideoEventArgs& video) {
    if (video.ShouldGiveReward) (this->*reward)();
  };
  videos.ShowVideo({*this, payIfWatched}, "LSTryAgain");
}

void LiveStreamSummaryController::OfferRestart() {
  _liveStreamManager.KeepPrice();
  // Runs only from the dialog's button. LiveStreamController_LS answers the manager's ready signal
  // with a new play screen.
  const auto restart = [this] {
    _liveStreamManager.WarmupStream();
    OnCloseRequested();
  };
  _container.Get<IPopupController>().ShowDialog({.Title = "LS_RESTART_TITLE",
                                                 .Message = "LS_RESTART_DESC",
                                                 .Img = PopupImg::Happy,
                                                 .Buttons = {{"LS_RESTART_BUTTON", {*this, restart}}},
                                                 .ShowCloseButton = false});
}

void LiveStreamSummaryController::Double() {
  // _result is const and stays as it was; the doubling is left to the manager, which is told here,
  // before closing calls GiveRewards.
  _liveStreamManager.DoubleRewards();
  _view->SetRewardsDoubled(true);
}

void LiveStreamSummaryController::ShowInfo(UnlockDisplayTypes type, const std::vector<std::string>& ids) {
  // At most one info popup is open: the old one goes before the new one is made, even if the
  // factory then returns none.
  if (InfoUI) InfoUI->Destroy();
  const std::shared_ptr<ControllerBase> popup = _container.Get<MasterInfoFactory>().DisplayInfo(type, ids);
  if (!popup) return;
  InfoUI = popup.get();
  popup->OnCloseRequested.Add<&ControllerBase::Destroy>(*popup);
  InitialiseChildController(*popup);
}

void LiveStreamSummaryController::HandleCloseRequested(const std::vector<InventoryItem>& items) {
  // The items come from the view and are paid along with the result, before the stream is left.
  _liveStreamManager.GiveRewards(_result, items);
  _liveStreamManager.ExitStream();
  OnCloseRequested();
}

void LiveStreamSummaryController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::LiveStreamSummaryUI, std::exchange(_view, nullptr));
}
