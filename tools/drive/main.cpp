#include <iostream>

#include "script.h"

// The real game without a screen, stepped by the lines of its standard input.
int main(int count, char** words) try {
  Program::Options options = Program::ReadOptions(count, words);
  options.IsScripted = true;
  if (!options.Seed) options.Seed = 1;
  Program program(std::move(options));
  Script script(program);
  int number = 0;
  for (std::string line; !program.IsOver() && std::getline(std::cin, line);) {
    ++number;
    if (line.empty() || line[0] == '#') continue;
    try {
      std::cout << script.Do(line) << std::endl;
    } catch (const std::exception& error) {
      std::cerr << "Line " << number << ", \"" << line << "\": " << error.what() << '\n';
      return 1;
    }
  }
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
