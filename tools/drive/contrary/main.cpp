#include <iostream>

#include "tools/drive/contrary/contrary_game.h"
#include "tools/drive/leaks.h"
#include "tools/drive/one_run.h"

// A new game by somebody who does as they like, who isn't a person. Each seed is somebody else.
int main(int count, char** words) try {
  const Program::Options options = Program::ReadOptions(count, words);
  if (options.WantsHelp) {
    std::cout << "Plays a new game against the guide's wishes, and fails where it finds no way on.\n"
              << Program::Help();
    return 0;
  }
  KeepFreedMemory();
  KeepGraphicsDriver();
  std::cout << ContraryGame(options).Play() << std::endl;
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
