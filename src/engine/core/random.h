#pragma once
#include <cstdint>
#include <string>

// A seeded generator whose every draw is written out here, so that a seed gives the same on every
// build. Game rules draw from Random::Shared(); looks and sounds from Random::Looks().
class Random {
 public:
  explicit Random(int32_t seed);
  static Random& Shared();
  static Random& Looks();

  void Seed(int32_t seed);

  int32_t Next();                                          // in [0, 2^31 - 1)
  int32_t Next(int32_t end);                               // in [0, end); OutOfRangeError below 0
  int32_t Next(int32_t from, int32_t end);                 // in [from, end); from when both are the same
  double NextDouble();                                     // in [0, 1)
  float Range(float from, float to);                       // both ends included
  int32_t Range(int32_t from, int32_t end);                // as the game's rules ask: the upper end excluded, in any order

  struct State { uint64_t words[4]; };
  State GetState() const { return _state; }
  void SetState(const State& state) { _state = state; }

 private:
  uint64_t Draw();
  State _state;
};
