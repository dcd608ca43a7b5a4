#include <iostream>

#include "engine/core/data/text.h"
#include "tools/drive/keeper/career.h"
#include "tools/drive/leaks.h"
#include "tools/drive/one_run.h"

// The whole game, played through by somebody who isn't a person.
int main(int count, char** words) try {
  const auto level = count > 1 ? ParseInt(words[1]) : std::nullopt;
  if (!level) {
    std::cerr << "Usage: keeper LEVEL [outages] --data FOLDER [OPTIONS]\n"
                 "Plays until the sanctuary has that level, with outages over a network that comes and goes.\n"
              << Program::Help();
    return 1;
  }
  const int hasOutages = count > 2 && words[2] == std::string_view("outages") ? 1 : 0;
  KeepFreedMemory();
  KeepGraphicsDriver();
  Career career(Program::ReadOptions(count - 1 - hasOutages, words + 1 + hasOutages), std::cout);
  career.HasOutages = hasOutages == 1;
  career.PlayTo(*level);
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
