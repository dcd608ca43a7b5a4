/*
 * Draws repeatable numbers from four words of state that a seed fills. A hidden generator hands a
 * seed to each Random made without one, the two common generators included, so seeding that one
 * first and then renewing those two repeats a whole run.
 */
#include "engine/core/values/random.h"

#include <bit>
#include <random>

#include "engine/core/log/errors.h"

namespace {

// Needs the constructor with a seed: the one without would come back here for its own.
Random& Seeds() {
  static Random seeds(static_cast<int32_t>(std::random_device()()));
  return seeds;
}

}  // namespace

Random::Random() : Random(Seeds().Next()) {}

Random& Random::Shared() {
  static Random shared;
  return shared;
}

Random& Random::Looks() {
  static Random looks;
  return looks;
}

void Random::SeedAll(int32_t seed) {
  // Made before the reseeding, or a first use here would take extra seeds from the new sequence
  // and change what follows.
  Random &shared = Shared(), &looks = Looks();  // they take a seed when they are first used
  Seeds().Seed(seed);
  shared = Random();
  looks = Random();
}

// splitmix64: neighbouring seeds give states that have nothing in common.
void Random::Seed(int32_t seed) {
  // Through 32 unsigned bits, so -1 starts from 4294967295 rather than from 64 set bits.
  uint64_t sum = static_cast<uint32_t>(seed);
  for (uint64_t& word : _state.words) {
    sum += 0x9e3779b97f4a7c15;
    uint64_t mixed = sum;
    mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
    word = mixed ^ (mixed >> 31);
  }
}

// xoshiro256**
uint64_t Random::Draw() {
  // The steps build on each other's results: another order gives other numbers for the same seed.
  auto& [a, b, c, d] = _state.words;
  const uint64_t drawn = std::rotl(b * 5, 7) * 9;
  const uint64_t shifted = b << 17;
  c ^= a;
  d ^= b;
  b ^= c;
  a ^= d;
  c ^= shifted;
  d = std::rotl(d, 45);
  return drawn;
}

// One draw for each number, whatever the range: a range that changes doesn't shift what follows.
int64_t Random::DrawBelow(int64_t count) {
  // The upper half of a 128-bit product scales the draw to 0 up to count - 1: half of 2^64 with a
  // count of 10 gives 5. A count of 0 gives 0.
  return static_cast<int64_t>(static_cast<unsigned __int128>(Draw()) * static_cast<uint64_t>(count) >> 64);
}

int32_t Random::Next() { return Next(INT32_MAX); }

int32_t Random::Next(int32_t end) {
  if (end < 0) throw OutOfRangeError("end");
  return static_cast<int32_t>(DrawBelow(end));
}

int32_t Random::Next(int32_t from, int32_t end) {
  if (from > end) throw OutOfRangeError("from");
  return static_cast<int32_t>(from + DrawBelow(int64_t{end} - from));
}

double Random::NextDouble() { return static_cast<double>(Draw() >> 11) * 0x1p-53; }

float Random::Range(float from, float to) {
  // 24 bits divided by their highest value, so the share can reach 1 and the upper end can be
  // drawn.
  const double part = static_cast<double>(Draw() >> 40) / 0xffffff;
  return static_cast<float>(from * (1 - part) + to * part);
}

int32_t Random::Range(int32_t from, int32_t end) {
  // Reversed ends count downwards: from 5 to 2 gives 5, 4 or 3.
  return static_cast<int32_t>(from <= end ? from + DrawBelow(int64_t{end} - from)
                                          : from - DrawBelow(int64_t{from} - end));
}
