/*
 * Takes a stream through its scene on the manager's signals. The constructor subscribes before
 * SetupController warms the stream up, so a ready signal isn't missed even if it is raised within
 * that call. Ready loads the play screen, whose arrival starts the score-in, then the count-in,
 * then the stream itself and last the tray; the end signal clears screen and tray and opens the
 * summary. The virtual handlers let a subclass change a step and reuse CountIn and OpenTray.
 */
#include "livestream/controller/play/live_stream_controller_ls.h"

#include <algorithm>

#include "livestream/controller/play/live_stream_inventory_controller.h"
#include "livestream/controller/summary/live_stream_summary_controller.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/view/interfaces/i_live_stream_in_game_view.h"
#include "ui/info/info_popup_request_bus.h"
#include "ui/popups/visitors.h"
#include "ui/scenes/i_scene_loader.h"

LiveStreamController_LS::LiveStreamController_LS(Container& container)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _liveStreamManager(container.Get<LiveStreamManager>()) {
  _liveStreamManager.OnStreamReady.Add<&LiveStreamController_LS::HandleStreamReady>(*this);
  _liveStreamManager.OnStreamEnded.Add<&LiveStreamController_LS::HandleStreamEnded>(*this);
}

void LiveStreamController_LS::SetupController() {
  _container.Get<Visitors>().KeepWaitingWhile(*this, [] { return true; });  // letters wait at home
  _liveStreamManager.WarmupStream();
}

// A message, a parcel or a guide may come at any time, and mustn't cost the player the stream.
void LiveStreamController_LS::UpdateController() {
  constexpr UIScene Covers[] = {UIScene::PopupUI, UIScene::RewardBigUI, UIScene::GuidanceAvatarUI};
  const auto isOpen = [this](UIScene ui) { return _sceneLoader.IsUILoaded(ui); };
  // Worked out afresh on each update, so it falls back to false once the last of these windows is
  // gone.
  _container.Get<LiveStreamExecutor>().IsCovered = std::ranges::any_of(Covers, isOpen);
}

// Each take has a new screen; the loader waits until the last one has gone.
void LiveStreamController_LS::HandleStreamReady(const LiveStreamRef&) {
  ClosePlayScreen();
  const auto show = [this](Handle<ILiveStreamInGameView> view) {
    _view = view;
    InGameUILoaded(*view);
  };
  _sceneLoader.LoadUIAsync<ILiveStreamInGameView>(UIScene::LiveStreamInGame, "LiveStreamInGame", {*this, show}, false);
}

void LiveStreamController_LS::InGameUILoaded(ILiveStreamInGameView&) {
  CountIn({*this, [this] {
             ControllerBase& tray = OpenTray(*this);
             tray.OnCloseRequested.Add<&ControllerBase::Destroy>(tray);
           }});
}

void LiveStreamController_LS::CountIn(Callback<> onStarted) {
  const auto start = [this, onStarted = std::move(onStarted)] {
    // The stream starts before onStarted runs, so the tray is opened into a started stream.
    _liveStreamManager.StartStream();
    onStarted();
  };
  // The starting score is calculated before the score-in plays; count-in and start follow from
  // callbacks, one inside the other.
  _container.Get<LiveStreamExecutor>().CalculateStartingScore(_liveStreamManager.CurrentConfig());
  _view->PlayScoreIn({*this, [this, start] { _view->PlayCountIn({*this, start}); }});
}

ControllerBase& LiveStreamController_LS::OpenTray(IController& parent) {
  const auto tray =
      _container.Get<LiveStreamInventoryController::Factory>()(_liveStreamManager.CurrentSelected().GetSelectedItems());
  // Kept because the parent may be another controller than this one; HandleStreamEnded closes the
  // tray through it.
  _inventoryController = tray.get();
  parent.InitialiseChildController(*tray);
  return *tray;
}

void LiveStreamController_LS::HandleStreamEnded(const LiveStreamResult& result,
                                                const std::vector<RewardedThread>& rewards) {
  ClosePlayScreen();
  if (_inventoryController) _inventoryController->Destroy();
  _container.Get<InfoPopupRequestBus>().OnHideInfoRequested();
  const auto summary = _container.Get<LiveStreamSummaryController::Factory>()(result, rewards);
  summary->OnCloseRequested.Add<&ControllerBase::Destroy>(*summary);
  InitialiseChildController(*summary);
}

void LiveStreamController_LS::ClosePlayScreen() {
  // A second call does nothing: the end of a take closes the screen, and the next ready signal
  // then finds none.
  if (!_view) return;
  _view->StopLiveStreamAudio();
  _sceneLoader.UnloadUIAsync(UIScene::LiveStreamInGame, std::exchange(_view, nullptr));
}
