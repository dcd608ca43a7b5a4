#pragma once
#include "app/controllers/controller_base.h"

class GameServerData;
class InputController;

// Looks after the HUD's alerts that come with time: one of them every half second, in turn.
class CooldownController : public ControllerBase {
 public:
  void Initialise(Container& container);
  void UpdateController() override;

 private:
  enum class Item : int32_t { Rest, Computer, Kitchen, Workshop, Furniture, Count };
  void Check(Item item);

  Maybe<GameServerData> _gameServerData;
  Maybe<InputController> _inputController;
  int32_t _updateItem = 0;
  float _updateTimer = 0;
};
