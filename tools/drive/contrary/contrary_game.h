#pragma once
#include <string>

#include "app/roof/program.h"
#include "engine/outside/temporary_folder.h"
#include "tools/drive/contrary/character.h"

// A new game in the hands of a ContraryPlayer, up to the last of the early lessons. A seed is always the same player,
// who does the same again.
//
//   std::cout << ContraryGame(options).Play();
class ContraryGame {
 public:
  explicit ContraryGame(Program::Options options);
  std::string Play();  // says how it went; throws where the player finds no way on

 private:
  Program::Options _options;
  std::optional<TemporaryFolder> _ownFolder;  // without one in the options
  Character _character;
};
