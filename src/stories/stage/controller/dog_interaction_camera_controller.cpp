/*
 * Turns the words of camera and background commands into numbers and places and passes them to two
 * views, which do the moving and drawing. Places come from the dog list controller, as they do for
 * sprites and people, so a camera target is worded like an actor's place. The default background
 * starts from the player's current zone instead and joins the path of SetBackground once the
 * zone's row is there.
 */
#include "stories/stage/controller/dog_interaction_camera_controller.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "stories/stage/controller/yarn_dog_list_controller.h"
#include "stories/stage/stage_words.h"
#include "stories/stage/view/interfaces/i_scenery_views.h"

using StageWords::Number;

DogInteractionCameraController::DogInteractionCameraController(Container& container)
    : _dogInteractionCameraView(container.Get<IDogInteractionCameraView>()),
      _yarnDogListController(container.Get<YarnDogListController>()),
      _backgroundView(container.Get<IDogInteractionBackgroundView>()),
      _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

Task DogInteractionCameraController::Shake() { return _dogInteractionCameraView.Shake(); }

// The place is worked out once, when the command runs, so the camera heads for where a named dog
// was then and doesn't follow it.
Task DogInteractionCameraController::Swipe(std::string position, std::string speed) {
  co_await _dogInteractionCameraView.MoveToPosition(_yarnDogListController.GetPositionFromString(position),
                                                    Number(speed));
}

Task DogInteractionCameraController::Zoom(std::string position, std::string zoomLevel, std::string timer) {
  co_await _dogInteractionCameraView.Zoom(_yarnDogListController.GetPositionFromString(position), Number(zoomLevel),
                                          Number(timer));
}

Task DogInteractionCameraController::SetBackground(std::string bundleId, std::string spriteId) {
  return _backgroundView.SetBackground(std::move(bundleId), std::move(spriteId));
}

// Returns before the row has come. A zone that is missing or names no default picture leaves the
// background as it is.
void DogInteractionCameraController::SetDefaultBackground() {
  const auto show = [this](Maybe<const ZoneDefinition> zone) {
    if (zone && !zone->DefaultYarnBackground.empty())
      Start(SetBackground(zone->BackgroundSpriteBundle, zone->DefaultYarnBackground));
  };
  _databaseManager.ZoneDefinitions.GetItemAsync(_gameServerData.ZoneData.CurrentZoneActual(), {*this, show});
}

void DogInteractionCameraController::SetBackgroundPosition(const std::string& positionString) {
  _backgroundView.SetPosition(_yarnDogListController.GetPositionFromString(positionString));
}
