/*
 * Loads the buff view and draws the active buffs on it again whenever the buff manager reports a
 * change.
 */
#include "economy/controller/buffs/buff_controller.h"

#include "app/state/game_server_data.h"
#include "economy/model/buffs/buff_manager.h"
#include "ui/scenes/i_scene_loader.h"

BuffController::BuffController(Container& container)
    : _buffManager(container.Get<BuffManager>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _activeBuffData(container.Get<GameServerData>().ActiveBuffData) {}

void BuffController::SetupViews() {
  _sceneLoader.LoadUIAsync<IBuffView>(UIScene::BuffUI, "BuffUI",
                                      {*this, [this](const auto& view) { OnViewLoaded(view); }}, false);
}

void BuffController::OnViewLoaded(const Handle<IBuffView>& view) {
  _view = view;
  _buffManager.OnBuffsChanged.Add<&BuffController::UpdateBuffs>(*this);
  // Buffs that were running before the view arrived raise no new change, so they are drawn here
  // once.
  UpdateBuffs();
}

void BuffController::UpdateBuffs() {
  // The view is null after CleanupViews or a failed load, while the subscription may still call.
  if (!_view) return;
  _view->Refresh();
  for (const auto& buff : _activeBuffData.ActiveBuffs) _view->DisplayBuff(buff);
}

void BuffController::CleanupViews() { _sceneLoader.UnloadUIAsync(UIScene::BuffUI, std::exchange(_view, nullptr)); }
