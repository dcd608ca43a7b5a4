#pragma once
#include "app/controllers/controller_base.h"

class GameServerData;
class YarnPlayer;
struct IYarnTestSceneView;

// Plays the story that YarnTestScene.xml names, without a way through the sanctuary. So that it finds its dog, nearly
// all dogs take the place of the saved ones, for good.
//
//   ./play --scene YarnTestScene
class YarnTestSceneController : public ControllerBase {
 public:
  explicit YarnTestSceneController(Container& container);

  Event<> OnLoadingComplete;

 protected:
  void SetupController() override { OnLoadingComplete(); }
  void SetupViews() override;

 private:
  void OnYarnSelected(const std::string& yarnID, const std::string& startNode);

  Container& _container;
  GameServerData& _gameServerData;
  YarnPlayer& _yarnPlayer;
  Handle<IYarnTestSceneView> _yarnTestSceneView;  // may be missing
};
