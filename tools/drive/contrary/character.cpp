/*
 * Draws a character from a seed and then picks habits by weight. Every draw comes from the one
 * generator, so adding or reordering draws changes who each seed is.
 */
#include "tools/drive/contrary/character.h"

#include <algorithm>

#include "engine/core/data/text.h"

Character::Character(int32_t seed) : Chance(seed) {
  // Leaves both chances at 0, which no draw is below, and no traits. NextHabit needs at least one,
  // so ask IsWilful first.
  if (seed == Willing) return;
  _wilfulness = Chance.Range(0.05f, 0.5f);
  if (Chance.Next(2) == 0) _restlessness = Chance.Range(0.02f, 0.3f);
  for (const Habit& habit : Habit::All())
    if (Chance.Next(2) == 0) _traits.push_back({&habit, Chance.Range(0.1f, 1.f)});
  if (_traits.empty()) _traits.push_back({&Habit::All().front(), 1});
  std::ranges::sort(_traits, std::greater(), &Trait::Strength);
}

const Habit& Character::NextHabit() {
  double all = 0;
  for (const Trait& trait : _traits) all += trait.Strength;
  double left = all * Chance.NextDouble();
  // With strengths 0.6 and 0.4, a draw of 0.7 leaves 0.1 after the first and falls below 0 at the
  // second, which is taken.
  for (const Trait& trait : _traits)
    if ((left -= trait.Strength) < 0) return *trait.What;
  // Reached only if rounding leaves a rest.
  return *_traits.back().What;
}

std::string Character::ToString() const {
  std::vector<std::string> names;
  for (const Trait& trait : _traits) names.push_back(trait.What->Name);
  return Format("Does as they like in {0:0} % of all moments, and leaves after {1:0} % of that: {2}",
                {_wilfulness * 100, _restlessness * 100, Join(names, ", ")});
}
