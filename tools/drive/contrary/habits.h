#pragma once
#include <span>
#include <string>

#include "tools/drive/keeper/visit.h"

class Random;
class Script;

// What people do in a game before anybody asks them to, by touches alone and with whatever is open. Each does it once,
// or a few times in a row, and leaves things as they are.
//
//   for (const Habit& habit : Habit::All()) habit.Indulge({script, visit, random});
struct Habit {
  struct Moment {
    Script& Screen;
    Visit& Here;
    Random& Chance;
  };
  std::string Name;  // what such a player does: "builds"
  void (*Indulge)(const Moment& moment);

  static std::span<const Habit> All();
};
