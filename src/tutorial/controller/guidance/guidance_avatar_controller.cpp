/*
 * Loads the guide's scene, gives it the row to speak and passes the view's wish to close on as its
 * own event. GuidanceController hears of the normal end and of a failed load in the same way.
 */
#include "tutorial/controller/guidance/guidance_avatar_controller.h"

#include "content/rows/guidance_data.h"
#include "tutorial/view/interfaces/i_guidance_avatar_ui_view.h"
#include "ui/scenes/i_scene_loader.h"

GuidanceAvatarController::GuidanceAvatarController(Container& container, const GuidanceData& guidance)
    : _sceneLoader(container.Get<ISceneLoader>()), _guidance(guidance) {}

void GuidanceAvatarController::SetupViews() {
  _sceneLoader.LoadUIAsync<IGuidanceAvatarUIView>(UIScene::GuidanceAvatarUI, "GuidanceAvatarUI",
                                                  {*this, [this](auto view) { ShowView(view); }}, false);
}

// A tutorial waits for the guide to finish: one who doesn't turn up has finished.
void GuidanceAvatarController::ShowView(Handle<IGuidanceAvatarUIView> view) {
  // The listener in GuidanceController destroys this controller, so nothing may follow the call.
  if (!view) return OnCloseRequested();
  _view = std::move(view);
  _view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  _view->SetGuidance(_guidance);
}

// Also false while the scene is still loading.
bool GuidanceAvatarController::ShowNextPanel() { return _view && _view->ShowNextPanel(); }

void GuidanceAvatarController::CleanupViews() { _sceneLoader.UnloadUIAsync(UIScene::GuidanceAvatarUI, _view); }
