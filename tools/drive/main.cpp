/*
 * Builds the game and a script on top of it, then plays the input line by line until the input or
 * the game ends. The first failure stops everything: it is reported with the number and text of
 * its line, and the exit code is 1. What the game has only logged is checked after each line and
 * once more after its end.
 */
#include <iostream>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/heap.h"
#include "tools/drive/leaks.h"
#include "tools/drive/script.h"

// The real game without a screen, stepped by the lines of its standard input.
int main(int count, char** words) try {
  Program::Options options = Program::ReadOptions(count, words);
  if (options.WantsHelp) {
    std::cout << "Plays the game without a screen, by the lines of standard input; the line `help` lists them.\n"
              << Program::Help();
    return 0;
  }
  options.IsScripted = true;
  // A run without a seed still gets a fixed one, so the same lines play the same way again.
  if (!options.Seed) options.Seed = 1;
  GiveLargeBlocksBack();
  if (__has_feature(address_sanitizer)) KeepGraphicsDriver();
  // An optional lets the game be ended while the script is still there to check how it went.
  std::optional<Program> program(std::move(options));
  Script script(*program);
  int number = 0;
  for (std::string line; !program->IsOver() && std::getline(std::cin, line);) {
    ++number;
    try {
      if (const std::string answer = script.Do(line); !answer.empty()) std::cout << answer << std::endl;
      if (!Trim(line).starts_with("random ")) script.Remember(line);  // it remembers what it has played
      script.CheckExceptions();
    } catch (const std::exception& error) {
      throw InvalidOperationError(Format("Line {0}, \"{1}\": {2}", {number, line, error.what()}));
    }
  }
  program.reset();  // the game's end may fail, too
  script.CheckExceptions(true);
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
