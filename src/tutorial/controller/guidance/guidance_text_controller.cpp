/*
 * Keeps the current row and draws it once the view is there. A row set during loading is only
 * stored, and ShowView catches up with it. Changes of the row and of the hint about buttons both
 * end in ShowLine, which works out from the two what the view gets.
 */
#include "tutorial/controller/guidance/guidance_text_controller.h"

#include "content/rows/guidance_data.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/scenes/i_scene_loader.h"

GuidanceTextController::GuidanceTextController(Container& container, const GuidanceData& guidance)
    : _sceneLoader(container.Get<ISceneLoader>()), _guidance(&guidance) {}

void GuidanceTextController::SetupViews() {
  _sceneLoader.LoadUIAsync<IGuidanceTextUIView>(UIScene::GuidanceTextUI, "GuidanceTextUI",
                                                {*this, [this](auto view) { ShowView(view); }}, false);
}

void GuidanceTextController::ShowView(Handle<IGuidanceTextUIView> view) {
  if (!view) return;
  _view = std::move(view);
  _view->OnGuidanceRequested.Add(*this, [this] {
    // Opens the page of the stored row, even while the hint about buttons stands in its place.
    if (_guidance) OnGuidanceRequested(*_guidance);
  });
  ShowLine();
}

void GuidanceTextController::SetGuidance(Maybe<const GuidanceData> guidance) {
  _guidance = guidance;
  ShowLine();
}

void GuidanceTextController::ShowWayToButtons(bool isNeeded) {
  // The exchange stores the new state and gives back the old one, so repeated calls with the same
  // answer draw nothing.
  if (std::exchange(_areButtonsMissed, isNeeded) != isNeeded) ShowLine();
}

void GuidanceTextController::ShowLine() {
  static const GuidanceData WayToButtons{DatabaseRecord("TUTORIAL_SHOW_BUTTONS"), {}};
  // The hint only replaces a line: with no row the view gets none, whatever the buttons do.
  if (_view) _view->SetGuidance(_guidance && _areButtonsMissed ? &WayToButtons : _guidance);
}

void GuidanceTextController::CleanupViews() { _sceneLoader.UnloadUIAsync(UIScene::GuidanceTextUI, _view); }
