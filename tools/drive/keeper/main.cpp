#include <iostream>

#include "engine/core/data/text.h"
#include "tools/drive/keeper/career.h"
#include "tools/drive/leaks.h"
#include "tools/drive/one_run.h"

// The whole game, played through by somebody who isn't a person.
int main(int count, char** words) try {
  const auto level = count > 1 ? ParseInt(words[1]) : std::nullopt;
  if (!level) {
    std::cerr << "Usage: keeper LEVEL [outages | weekly] --data FOLDER [OPTIONS]\n"
                 "Plays until the sanctuary has that level: with outages over a network that comes and goes, weekly\n"
                 "with live streams on one day of the week only.\n"
              << Program::Help();
    return 1;
  }
  const std::string_view habit = count > 2 ? words[2] : "";
  const int habits = habit == "outages" || habit == "weekly" ? 1 : 0;
  KeepFreedMemory();
  KeepGraphicsDriver();
  Career career(Program::ReadOptions(count - 1 - habits, words + 1 + habits), std::cout);
  career.HasOutages = habit == "outages";
  career.IsLiveWeekly = habit == "weekly";
  career.PlayTo(*level);
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
