/*
 * Loads the scene for one page, fills it with the row and passes the view's wish to close on to
 * GuidanceController, which then destroys this controller.
 */
#include "tutorial/controller/guidance/guidance_window_controller.h"

#include "content/rows/guidance_data.h"
#include "engine/core/log/log.h"
#include "tutorial/view/interfaces/i_guidance_ui_view.h"
#include "ui/scenes/i_scene_loader.h"

GuidanceWindowController::GuidanceWindowController(Container& container, const GuidanceData& guidance)
    : _sceneLoader(container.Get<ISceneLoader>()), _guidance(guidance) {}

void GuidanceWindowController::SetupViews() {
  Log::Plain("Showing Guidance for " + _guidance.ID);
  _sceneLoader.LoadUIAsync<IGuidanceUIView>(UIScene::GuidanceUI, "GuidanceUI",
                                            {*this, [this](auto view) { ShowView(view); }}, true);
}

void GuidanceWindowController::ShowView(Handle<IGuidanceUIView> view) {
  // Without this, GuidanceController would keep its handle after a failed load and turn away later
  // pages as if one were open.
  if (!view) return OnCloseRequested();
  _view = std::move(view);
  // Added before the page is filled in, so a request made during that isn't lost.
  _view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  _view->ShowGuidance(_guidance);
}

void GuidanceWindowController::CleanupViews() { _sceneLoader.UnloadUIAsync(UIScene::GuidanceUI, _view); }
