#include <malloc.h>

#include <iostream>

#include "engine/core/data/text.h"
#include "tools/drive/keeper/career.h"
#include "tools/drive/leaks.h"

namespace {

// Each visit loads the same pictures anew. Memory that went back to the system would cost more than all the playing.
void KeepFreedMemory() {
  mallopt(M_MMAP_MAX, 0);
  mallopt(M_ARENA_MAX, 1);
  mallopt(M_TRIM_THRESHOLD, -1);
}

}  // namespace

// The whole game, played through by somebody who isn't a person.
int main(int count, char** words) try {
  const auto level = count > 1 ? ParseInt(words[1]) : std::nullopt;
  if (!level) {
    std::cerr << "Usage: keeper LEVEL --data FOLDER [OPTIONS]\nPlays until the sanctuary has that level.\n"
              << Program::Help();
    return 1;
  }
  KeepFreedMemory();
  KeepGraphicsDriver();
  Career(Program::ReadOptions(count - 1, words + 1), std::cout).PlayTo(*level);
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
