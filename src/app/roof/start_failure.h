#pragma once
#include <exception>
#include <stdexcept>

// What keeps the program from starting. The terminal has the error's own text; a player who began the game by its
// icon sees none, so they are told by a box of the system's, in the language of the device.
namespace StartFailure {

struct AlreadyRunning : std::runtime_error {
  using runtime_error::runtime_error;
};

void Show(const std::exception& error);

}  // namespace StartFailure
