#pragma once
#include <vector>

#include "engine/core/values/random.h"
#include "tools/drive/contrary/habits.h"

// Somebody with a will of their own: half of the habits, each more or less strongly. A seed is always the same one.
class Character {
 public:
  static constexpr int32_t Willing = 0;  // the seed of one who only does what is shown

  explicit Character(int32_t seed);

  Random Chance;
  bool IsWilful() { return Chance.NextDouble() < _wilfulness; }      // at this moment
  bool IsRestless() { return Chance.NextDouble() < _restlessness; }  // then it closes the game
  const Habit& NextHabit();
  std::string ToString() const;  // "does as they like in 12 % of all moments: builds, leaves"

 private:
  struct Trait {
    const Habit* What;
    double Strength;
  };
  double _wilfulness = 0, _restlessness = 0;
  std::vector<Trait> _traits;  // the strongest first
};
