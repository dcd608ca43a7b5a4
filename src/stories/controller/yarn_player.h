#pragma once
#include <string>

#include "app/startup/full_screen_loading_ui_controller.h"

class GameLocalData;
class GameServerData;
class ISceneLoader;

// Leaves the sanctuary for a dog's story; one in its life, since it ends with the scene.
//
//   _yarnPlayer.PlayYarn(yarn.ID, dog.ID);
//
// Stories have no stage yet. Behind the closed circle the story counts as told, and the sanctuary opens anew.
class YarnPlayer : public Tracked {
 public:
  explicit YarnPlayer(Container& container);

  // False when a story is under way already. Calls back once the screen is covered.
  bool PlayYarn(const std::string& yarnId, const std::string& dogId, Callback<> onFadeout = {});
  bool IsYarnAlreadyQueued() const { return _isYarnAlreadyQueued; }

 private:
  void CompleteStory();

  ISceneLoader& _sceneLoader;
  FullScreenLoadingUIController _loadingUI;
  GameLocalData& _gameLocalData;
  GameServerData& _gameServerData;
  bool _isYarnAlreadyQueued = false;
};
