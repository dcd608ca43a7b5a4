/*
 * Checks a request for a story, leaves it in the local data and opens the scene that plays it. The
 * public methods differ in how they build the request; all end in Play, which refuses or accepts
 * it. An accepted one covers the screen first, then saves, loads the sprites' bundle and finally
 * the scene, where DogInteractionController takes the request out again.
 */
#include "stories/controller/yarn_player.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/bundles/asset_bundle_manager.h"
#include "stories/model/broken_stories.h"
#include "ui/scenes/i_scene_loader.h"

YarnPlayer::YarnPlayer(Container& container)
    : _assetBundleManager(container.Get<AssetBundleManager>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _loadingUI(container),
      _gameLocalData(container.Get<GameLocalData>()),
      _gameServerData(container.Get<GameServerData>()),
      _brokenStories(container.Get<BrokenStories>()) {}

// An event's request may be left from a run that was killed before its stage opened: a dog's story takes nothing of it.
bool YarnPlayer::PlayYarn(const std::string& yarnId, const std::string& dogId, Callback<> onFadeout) {
  CustomYarnData request = dogId.empty() ? _gameLocalData.Yarn : CustomYarnData();
  request.YarnID = yarnId;
  request.DogID = dogId;
  return Play(std::move(request), std::move(onFadeout));
}

bool YarnPlayer::PlayCustomYarn(CustomYarnData request) {
  request.DogID.clear();
  return Play(std::move(request), {});
}

bool YarnPlayer::PlayYarnForEvent(std::string eventUniqueID, std::string yarnBundleID, std::string yarnFilename,
                                  std::string yarnNodeID) {
  return PlayCustomYarn({.YarnID = std::move(yarnFilename),
                         .NodeID = std::move(yarnNodeID),
                         .AssetBundleID = std::move(yarnBundleID),
                         .EventUniqueID = std::move(eventUniqueID)});
}

bool YarnPlayer::WouldPlay(const std::string& yarnId, const std::string& dogId) const {
  // Broken stories are matched by the text of ToString, here for a request with these two fields
  // alone.
  return !_isYarnAlreadyQueued && !_brokenStories.Contains({.DogID = dogId, .YarnID = yarnId});
}

bool YarnPlayer::Play(CustomYarnData request, Callback<> onFadeout) {
  if (_isYarnAlreadyQueued) {
    Log::Warning(Format("Attempted to play Yarn({0}, {1}) when Yarn({2}) has already been queued!",
                        {request.YarnID, request.DogID, _gameLocalData.Yarn.YarnID}));
    return false;
  }
  if (_brokenStories.Contains(request)) {
    Log::Warning("Not trying a broken story again: " + request.ToString());
    return false;
  }
  // Set only after both refusals, so a refused story doesn't block the next one. Nothing here
  // resets it.
  _isYarnAlreadyQueued = true;
  Log::Plain(Format("Attempting to PlayYarn({0}, {1})", {request.YarnID, request.DogID}));
  // Has to be read before the request is moved away in the next line.
  _gameLocalData.FocusOnDog = request.DogID;
  _gameLocalData.Yarn = std::move(request);
  _loadingUI.ShowUI(true, false, {*this, [this, onFadeout = std::move(onFadeout)] {
                                    // Runs before the save, so what it changes in the game's data
                                    // is saved too.
                                    onFadeout();
                                    SaveAndOpenStage();
                                  }});
  return true;
}

void YarnPlayer::SaveAndOpenStage() {
  _gameLocalData.SaveState(false);
  _gameServerData.SaveState(false);
  // The request is copied because the stage empties the field in the local data when it sets
  // itself up. The player isn't captured, so the message doesn't depend on it still being there.
  const auto onLoaded = [request = _gameLocalData.Yarn] {
    Log::Plain("Loaded into Yarn scene with yarn:" + request.YarnID +
               ", dog:" + (request.DogID.empty() ? "None" : request.DogID));
  };
  _assetBundleManager.LoadAssetBundle(
      "yarnsprites", {*this, [this, onLoaded] { _sceneLoader.LoadSceneAsync("DogInteractionScene", onLoaded); }});
}
