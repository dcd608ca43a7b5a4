#pragma once
#include <cstdint>

// A seeded generator whose every draw is written out here, so that a seed gives the same on every
// build. Game rules draw from Random::Shared(); looks and sounds from Random::Looks().
class Random {
 public:
  explicit Random(int32_t seed) { Seed(seed); }
  Random();  // a seed of its own, different each time

  static Random& Shared();
  static Random& Looks();
  static void SeedAll(int32_t seed);  // these two and every later Random(): the whole run can be repeated

  void Seed(int32_t seed);

  // The upper end is never drawn. A range may be empty, which gives `from`, but not reversed
  // (OutOfRangeError).
  int32_t Next();  // from 0 to 2^31 - 2
  int32_t Next(int32_t end);
  int32_t Next(int32_t from, int32_t end);
  double NextDouble();  // in [0, 1)

  // For the game's rules, which also give their ranges reversed.
  int32_t Range(int32_t from, int32_t end);  // end is never drawn, also when it is the lower one
  float Range(float from, float to);         // both ends included

  struct State {
    uint64_t words[4];
    friend bool operator==(const State&, const State&) = default;
  };
  const State& GetState() const { return _state; }
  void SetState(const State& state) { _state = state; }

 private:
  uint64_t Draw();
  int64_t DrawBelow(int64_t count);

  State _state;
};
