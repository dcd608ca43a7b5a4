#pragma once
#include "app/controllers/controller_base.h"

class GameServerData;
class InputController;

// Looks after the HUD's alerts that come with time: one of them every half second, in turn.
class CooldownController : public ControllerBase {
 public:
  explicit CooldownController(Container& container);
  void UpdateController() override;

 private:
  enum class Item : int32_t { Rest, Computer, Kitchen, Workshop, Furniture, Count };
  void Check(Item item);

  const GameServerData& _gameServerData;
  InputController& _inputController;
  int32_t _updateItem = 0;
  float _updateTimer = 0;
};
