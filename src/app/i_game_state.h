#pragma once

// The saved game, for those who log players in.
class IGameState {
 public:
  virtual ~IGameState() = default;
  virtual void ResetState() = 0;  // deletes what is stored, and starts from the default state

  // Somebody logs in: until their game has been loaded, what is in memory isn't theirs and is never saved.
  virtual void ExpectLoad() = 0;
};
