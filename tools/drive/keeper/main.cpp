/*
 * Reads the command line by position, plays a Career with it and returns 0, or 1 after the usage
 * text or the message of an exception.
 */
#include <iostream>

#include "engine/core/data/text.h"
#include "tools/drive/keeper/career.h"
#include "tools/drive/leaks.h"
#include "tools/drive/one_run.h"

// The whole game, played through by somebody who isn't a person.
int main(int count, char** words) try {
  const auto level = count > 1 ? ParseInt(words[1]) : std::nullopt;
  if (!level) {
    std::cerr
        << "Usage: keeper LEVEL [outages | weekly] [DAY] [OPTIONS]\n"
           "Plays until the sanctuary has that level, or to the end of that day: with outages over a network that\n"
           "comes and goes, weekly with live streams on one day of the week only.\n"
        << Program::Help();
    return 1;
  }
  const std::string_view habit = count > 2 ? words[2] : "";
  // An unknown word isn't taken for a habit; it is tried as the day, and failing that it is left
  // to the options.
  const int habits = habit == "outages" || habit == "weekly" ? 1 : 0;
  const auto day = count > 2 + habits ? ParseInt(words[2 + habits]) : std::nullopt;
  // For "keeper 10 weekly 30 X" this is 3, so ReadOptions gets "30" in the place of the program's
  // name, followed by X.
  const int settled = 1 + habits + (day ? 1 : 0);
  KeepFreedMemory();
  KeepGraphicsDriver();
  Career career(Program::ReadOptions(count - settled, words + settled), std::cout);
  career.HasOutages = habit == "outages";
  career.IsLiveWeekly = habit == "weekly";
  career.LastDay = day.value_or(career.LastDay);
  career.PlayTo(*level);
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
