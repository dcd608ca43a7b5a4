#pragma once

// The saved game, for those who only begin it anew.
class IGameState {
 public:
  virtual ~IGameState() = default;
  virtual void ResetState() = 0;  // deletes what is stored, and starts from the default state
};
