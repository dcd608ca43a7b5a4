/*
 * Loads the game and then opens the test scene's controller as a child, behind the loading circle
 * until that controller says that it is done.
 */
#include "app/roof/master_game_controller_yarn_test_scene.h"

#include "debug/controller/yarn_test/yarn_test_scene_controller.h"
#include "ui/scenes/i_scene_loader.h"

void MasterGameController_YarnTestScene::Initialise(Container&) {
  MakeSharedServices();
  MakeServices<YarnTestSceneController>();
}

void MasterGameController_YarnTestScene::SetupController() {
  MasterGameController::SetupController();
  _loadingUI.ShowUI(true, true);
  // Listens before LoadGame begins, since the login view may load on the way.
  UncoverLogin();
  LoadGame({*this, [this] { OpenTestScene(); }});
}

// No title has come before this scene, and the login's questions lie below the loading circle.
void MasterGameController_YarnTestScene::UncoverLogin() {
  _container.Get<ISceneLoader>().OnViewLoaded.Add(*this, [this](UIScene ui, Handle<IView>) {
    if (ui == UIScene::LoginUI) _loadingUI.ShowUI(false, true);
  });
}

void MasterGameController_YarnTestScene::OpenTestScene() {
  auto& testScene = _container.Get<YarnTestSceneController>();
  // Added before the child is initialised, so a load that ends within that call still uncovers the
  // scene.
  testScene.OnLoadingComplete.Add(*this, [this] { _loadingUI.ShowUI(false, true); });
  InitialiseChildController(testScene);
}
