#pragma once
#include <string>

#include "app/startup/full_screen_loading_ui_controller.h"
#include "app/state/custom_yarn_data.h"

class AssetBundleManager;
class BrokenStories;
class GameLocalData;
class GameServerData;
class ISceneLoader;

// Leaves the sanctuary for a story; one in its life, since it ends with the scene. The request travels to the stage
// in the device's settings.
//
//   _yarnPlayer.PlayYarn(yarn.ID, dog.ID);
//
// All answer false, and change nothing, when a story is under way already or this one has proved broken.
class YarnPlayer : public Tracked {
 public:
  explicit YarnPlayer(Container& container);

  // Calls back once the screen is covered. Without a dog, the node, bundle and event of the last request stay.
  bool PlayYarn(const std::string& yarnId, const std::string& dogId = "", Callback<> onFadeout = {});
  bool PlayCustomYarn(CustomYarnData request);  // always without a dog
  bool PlayYarnForEvent(std::string eventUniqueID, std::string yarnBundleID, std::string yarnFilename,
                        std::string yarnNodeID);

  bool WouldPlay(const std::string& yarnId, const std::string& dogId) const;

 private:
  bool Play(CustomYarnData request, Callback<> onFadeout);
  void SaveAndOpenStage();

  AssetBundleManager& _assetBundleManager;
  ISceneLoader& _sceneLoader;
  FullScreenLoadingUIController _loadingUI;
  GameLocalData& _gameLocalData;
  GameServerData& _gameServerData;
  const BrokenStories& _brokenStories;
  bool _isYarnAlreadyQueued = false;
};
