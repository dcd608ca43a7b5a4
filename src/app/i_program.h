#pragma once

// The running program, for those who may end it.
struct IProgram {
  virtual ~IProgram() = default;
  virtual void Quit() = 0;  // over once the player's game is saved
};
