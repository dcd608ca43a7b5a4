/*
 * Shows a level's streams and leads a chosen one through its launch screen to the manager that
 * enters it. A tap on a card creates the launch screen as a child; its start request brings
 * control back here, where the selected treats and toys are written onto the stream before
 * EnterStream. The launch screen has to be alive at that moment, as the selection is read from it.
 * Pack popups are children too, and their close request destroys them.
 */
#include "livestream/controller/level_select/live_stream_level_select_controller.h"

#include "livestream/controller/launch/live_stream_launch_controller.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/view/interfaces/i_live_stream_level_select_view.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/info/controller/unlocks/info_controller_item_pack.h"
#include "ui/scenes/i_scene_loader.h"

LiveStreamLevelSelectController::LiveStreamLevelSelectController(Container& container, int32_t level)
    : _container(container), _sceneLoader(container.Get<ISceneLoader>()), _level(level) {}

void LiveStreamLevelSelectController::SetupViews() {
  _sceneLoader.LoadUIAsync<ILiveStreamLevelSelectView>(
      UIScene::LiveStreamLevelSelectUI, "LiveStreamLevelSelectUI",
      {*this, [this](Handle<ILiveStreamLevelSelectView> view) { HandleViewLoaded(view); }}, true);
}

void LiveStreamLevelSelectController::HandleViewLoaded(Handle<ILiveStreamLevelSelectView> view) {
  // Without a view nothing is wired, and OnLoadingComplete stays silent.
  if (!view) return;
  _view = view;
  view->Populate(_level);
  view->OnShowPackRequested.Add<&LiveStreamLevelSelectController::ShowPack>(*this);
  view->OnLevelSelected.Add<&LiveStreamLevelSelectController::HandleLevelSelected>(*this);
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnGuidanceRequested.Add(*this,
                                [this] { _container.Get<GuidanceController>().ShowGuidance("WINDOW_LIVESTREAM"); });
  OnLoadingComplete();
}

void LiveStreamLevelSelectController::ShowPack(const std::vector<InventoryItem>& items, const SpriteRef& sprite,
                                               const std::string& header, const std::string& body) {
  const auto popup = _container.Get<InfoController_ItemPack::Factory>()(items, sprite, header, body);
  popup->OnCloseRequested.Add<&ControllerBase::Destroy>(*popup);
  InitialiseChildController(*popup);
}

// The cards can still be tapped while a launch screen is on its way.
void LiveStreamLevelSelectController::HandleLevelSelected(const LiveStreamRef& stream) {
  if (_launchController) return;
  Report(InteractionIDs::LIVESTREAM_LEVEL_SELECTED);
  // A boss stream is reported twice, once under the general ID and once under its own.
  if (stream->IsBoss) Report(InteractionIDs::LIVESTREAM_LEVEL_SELECTED_BOSS);
  const auto launch = _container.Get<LiveStreamLaunchController::Factory>()();
  // Set before the screen is initialised, so that a second tap already finds it and returns above.
  _launchController = launch.get();
  launch->SetParams(stream);
  launch->OnCloseRequested.Add<&ControllerBase::Destroy>(*launch);
  // The lambda copies stream, because the parameter is only a reference and the start request
  // comes later.
  launch->OnStartStreamRequested.Add(*this, [this, stream] { StartStream(stream); });
  InitialiseChildController(*launch);
}

void LiveStreamLevelSelectController::StartStream(const LiveStreamRef& stream) {
  LiveStreamManager& manager = _container.Get<LiveStreamManager>();
  if (manager.IsStreamQueued()) return;  // its items are taken once
  // EnterStream is handed the stream alone, so the selection has to be on it by then.
  stream->Selected = {.SelectedFood = _launchController->SelectedTreats(),
                      .SelectedToys = _launchController->SelectedToys()};
  Report(InteractionIDs::LIVESTREAM_START_STREAM);
  manager.EnterStream(stream);
}

void LiveStreamLevelSelectController::Report(std::string_view interactionID) {
  _container.Get<InteractionEventManager>().ObserveInteraction(interactionID, 1);
}

// The loader lets it slide out first.
void LiveStreamLevelSelectController::CleanupViews() {
  // The member is emptied as its value is passed on; if the window closes before its view has
  // loaded, an empty handle is passed.
  _sceneLoader.UnloadUIAsync(UIScene::LiveStreamLevelSelectUI, std::exchange(_view, nullptr));
}
