#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "dogs/model/fav_unlock_stages.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/task.h"

class DogInteractionCameraController;
class DogInteractionDialogueController;
class DogInteractionWorldController;
class DogModel;
class EmoteController;
class GameServerData;
class IStoryVariableStorage;
class YarnDogListController;

// What each command of content/stories/story_words.h does. Most only hand their words to a part of the stage.
//
//   co_await _commands->Perform({"Move", "DOG001", "OnScreenLeft", "2", "false"});
class YarnCommands : public Tracked {
 public:
  using Words = std::vector<std::string>;  // the first is the command's name

  struct Story {
    YarnDogListController& Dogs;
    const IStoryVariableStorage& Variables;
    std::string DogID;  // whose story it is, if anybody's
    std::function<Task()> Close;
  };
  YarnCommands(Container& container, Story story);

  // The words are those of a known command, and as many as it takes. `goOn` is called as soon as a story that doesn't
  // wait for the end may go on.
  Task Perform(Words words, Callback<> goOn = {});

 private:
  template <class Operation>
  void Add(std::string_view name, Operation operation);  // it acts at once, or answers with a task
  void AddBoxCommands();
  void AddDogCommands();
  void AddSpriteCommands();
  void AddSkeletonCommands();
  void AddPeopleCommands();
  void AddCameraCommands();
  void AddEmoteCommands();
  void AddUnlockCommands();

  std::string TitleBundle() const;
  Task GiveReward(Words words);
  Task WaitForRewards();
  Task WaitSeconds(std::string seconds);
  Task AddDog(std::string dogID);
  Task Transformation(std::string dogID, std::string skinID);
  void UnlockFact(const std::string& dogID, UnlockStages DogModel::* fact, std::string_view errorWithoutDog) const;
  void UnlockDogFav(const std::string& dogID, const std::string& favID) const;
  std::optional<Task> ShowPostIf(bool isNew) const;

  Container& _container;
  GameServerData& _gameServerData;
  Story _story;
  DogInteractionDialogueController& _box;
  DogInteractionWorldController& _world;
  Maybe<DogInteractionCameraController> _camera;
  EmoteController& _emotes;
  std::map<std::string_view, std::function<std::optional<Task>(const Words&)>> _operations;
};
