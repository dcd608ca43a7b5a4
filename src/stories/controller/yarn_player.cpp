#include "stories/controller/yarn_player.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "ui/scenes/i_scene_loader.h"

YarnPlayer::YarnPlayer(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _loadingUI(container),
      _gameLocalData(container.Get<GameLocalData>()),
      _gameServerData(container.Get<GameServerData>()) {}

bool YarnPlayer::PlayYarn(const std::string& yarnId, const std::string& dogId, Callback<> onFadeout) {
  CustomYarnData& request = _gameLocalData.Yarn;
  if (std::exchange(_isYarnAlreadyQueued, true)) {
    Log::Warning(Format("Attempted to play Yarn({0}, {1}) when Yarn({2}) has already been queued!",
                        {yarnId, dogId, request.YarnID}));
    return false;
  }
  Log::Plain(Format("Attempting to PlayYarn({0}, {1})", {yarnId, dogId}));
  request.YarnID = yarnId;
  request.DogID = _gameLocalData.FocusOnDog = dogId;
  _loadingUI.ShowUI(true, false, {*this, [this, onFadeout = std::move(onFadeout)] {
                                    onFadeout();
                                    CompleteStory();
                                    _gameLocalData.SaveState(false);
                                    _gameServerData.SaveState(false);
                                    _sceneLoader.LoadSceneAsync("GameScene");
                                  }});
  return true;
}

void YarnPlayer::CompleteStory() {
  CustomYarnData& request = _gameLocalData.Yarn;
  if (const auto dog = _gameServerData.DogData.GetDog(request.DogID); dog && !request.YarnID.empty()) {
    dog->StoryInteractionAvailable = false;
    dog->SetQuestYarnCompleted(request.YarnID);
  }
  request.Clear();
}
