#pragma once
#include "engine/scene/objects/component.h"

class ControllerManager;
class GameLocalData;
class PersistenceManager;

// Where a scene's frames reach the game: wakes the controllers in the first one, writes changed device
// settings at the end of each, and saves the game when the player turns to another app. Every scene has one.
class GameManager : public Component {
 public:
  void OpenDebugMenu();  // where the scene has a HUD

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnLateUpdate() override;

 private:
  void HandleAppLeft();

  Maybe<ControllerManager> _controllerManager;
  Maybe<GameLocalData> _gameLocalData;
  Maybe<PersistenceManager> _persistenceManager;
};
