#pragma once
#include <cstdint>

#include "engine/core/run/lifetime.h"

class Program;

// A bad network: a third of the visits have none at all, and in another third the server goes for some minutes.
//
//   const Outages outages(game, seed);  // for this run of the program
class Outages : public Tracked {
 public:
  Outages(Program& game, int32_t seed);

 private:
  void HandleFrame();

  Program& _game;
  double _begin = 0, _end = 0;  // of the server's absence, by real time
  bool _isServerThere = true;
};
