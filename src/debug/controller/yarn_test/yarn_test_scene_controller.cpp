/*
 * Connects the test scene's view to the story player. SetupViews first fills the game with dogs
 * and saves it, and only then lets the view show its selections. The view's two events then lead
 * to PlayYarn or PlayCustomYarn.
 */
#include "debug/controller/yarn_test/yarn_test_scene_controller.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "debug/view/interfaces/i_yarn_test_scene_view.h"
#include "stories/controller/yarn_player.h"

YarnTestSceneController::YarnTestSceneController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _yarnPlayer(container.Get<YarnPlayer>()),
      _yarnTestSceneView(container.Find<IYarnTestSceneView>().Get()) {
  // Without a view there is nothing to listen to, but SetupViews still replaces the dogs.
  if (!_yarnTestSceneView) return;
  _yarnTestSceneView->OnYarnSelected.Add<&YarnTestSceneController::OnYarnSelected>(*this);
  _yarnTestSceneView->OnCustomYarnSelected.Add(
      *this, [this](const CustomYarnData& request) { _yarnPlayer.PlayCustomYarn(request); });
}

void YarnTestSceneController::SetupViews() {
  const auto moveIn = [this](const std::vector<const DogDescription*>& dogs) {
    // Cleared first, so the new dogs don't stand beside saved ones with the same IDs.
    _gameServerData.DogData.ActiveDogs.Clear();
    for (const DogDescription* dog : dogs) _gameServerData.DogData.AddDog(std::make_shared<DogModel>(*dog));
    _gameServerData.SaveState(false);
    // Waits until the dogs are in, since a selection starts a story straight away.
    if (_yarnTestSceneView) _yarnTestSceneView->ShowSelections();
  };
  _container.Get<DatabaseManager>().DogDescriptions.GetItemsWhereAsync(
      [](const DogDescription& dog) { return dog.ID != "DOG003" && dog.ID != "DOG004"; }, {*this, moveIn});
}

void YarnTestSceneController::OnYarnSelected(const std::string& yarnID, const std::string& startNode) {
  // An empty ID leaves the stored node as it was.
  if (yarnID.empty()) return;
  // Set before PlayYarn, so the start node is in place when the story begins.
  _container.Get<GameLocalData>().Yarn.NodeID = startNode;
  _yarnPlayer.PlayYarn(yarnID);
}
