#pragma once
#include <string>

#include "app/controllers/controller_base.h"

class DatabaseManager;
class GameServerData;
class YarnDogListController;
struct IDogInteractionBackgroundView;
struct IDogInteractionCameraView;

// The stage's camera and background. Arguments are the words of commands; both stay as the last one left them.
//
//   co_await _camera.Zoom("DOG001", "3", "1.5");
class DogInteractionCameraController : public ControllerBase {
 public:
  explicit DogInteractionCameraController(Container& container);

  Task Shake();
  Task Swipe(std::string position, std::string speed);
  Task Zoom(std::string position, std::string zoomLevel, std::string timer);  // 5 shows the whole stage

  Task SetBackground(std::string bundleId, std::string spriteId);
  void SetDefaultBackground();  // that of the player's zone; the picture comes later
  void SetBackgroundPosition(const std::string& positionString);

 private:
  IDogInteractionCameraView& _dogInteractionCameraView;
  YarnDogListController& _yarnDogListController;
  IDogInteractionBackgroundView& _backgroundView;
  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
};
