#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "stories/stage/controller/yarn_dog_controller.h"

class DatabaseManager;
class DogItemManager;
class GameServerData;

// The dogs on the stage. Arguments are the words of commands, and those for a dog that isn't there do nothing; but
// what a story puts on one of the player's dogs it wears for good, on the stage or not.
//
//   co_await _dogs.AddDog("DOG001");
//   co_await _dogs.MoveDog("DOG001", "OnScreenLeft", "2");
class YarnDogListController : public ControllerBase {
 public:
  explicit YarnDogListController(Container& container);

  Task AddDog(std::string dogID);                                           // in any letter case, unlike all others
  Maybe<YarnDogController> GetDogController(std::string_view dogID) const;  // the first, when it was added twice

  Task MoveDog(std::string dogID, std::string position, std::string speed);
  Task ScaleDog(std::string dogID, std::string scale, std::string time);
  void SetDogPosition(const std::string& dogID, const std::string& position);
  void FlipDog(const std::string& dogID, const std::string& direction);
  void OrderDog(const std::string& dogID, const std::string& sortOrder);
  void SetAnimationOnDog(const std::string& dogID, const std::string& animationName);
  void QueueDogAnimation(const std::string& dogID, const std::string& animationID);

  void SetDogSkin(const std::string& dogID, const std::string& skinID);
  void SetSkinDefault(const std::string& dogID);
  void ReplaceDogSkin(const std::string& dogID, const std::string& skinNames);  // "01|Hat02"
  void GiveToy(const std::string& dogID, const std::string& toyID);
  void RemoveToy(const std::string& dogID);

  Vector2 GetDogHeadBonePosition(std::string_view dogID) const;
  // A place for anything but a dog: "(x,y)", or a dog's ID for its head. All else is the middle of the stage.
  Vector2 GetPositionFromString(std::string_view targetPosition) const;

 private:
  void ShowSkinsOf(const DogModel& savedDog);

  DatabaseManager& _databaseManager;
  YarnDogController::Factory& _yarnDogControllerFactory;
  DogItemManager& _dogItemManager;
  GameServerData& _gameServerData;
  std::vector<std::shared_ptr<YarnDogController>> _yarnDogControllers;  // its children: they end with it
};
