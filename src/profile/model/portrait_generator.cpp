/*
 * Fills a table from the seed, then makes each number by subtracting one entry from another and
 * storing the result back.
 */
#include "profile/model/portrait_generator.h"

#include <cstdlib>
#include <limits>

namespace {

constexpr int32_t M = std::numeric_limits<int32_t>::max();

// Large seeds do overflow, and their faces depend on it.
int32_t WrappingMinus(int32_t a, int32_t b) {
  // Unsigned subtraction wraps, where signed overflow would be undefined.
  return static_cast<int32_t>(static_cast<uint32_t>(a) - static_cast<uint32_t>(b));
}

int32_t Lifted(int32_t value) { return value < 0 ? value + M : value; }

}  // namespace

PortraitGenerator::PortraitGenerator(int32_t seed) {
  // The lowest int32_t has no positive counterpart, so abs can't take it; M stands in.
  int32_t m = 161803398 - (seed < -M ? M : std::abs(seed)), k = 1;
  _table[55] = m;
  for (int32_t i = 1; i <= 54; ++i) {
    // 21 and 55 share no factor, so this reaches each of 1 to 54 once.
    int32_t& entry = _table[21 * i % 55];
    entry = k;
    k = Lifted(WrappingMinus(m, k));
    m = entry;
  }
  for (int32_t round = 0; round < 4; ++round)
    for (int32_t i = 1; i <= 55; ++i) _table[i] = Lifted(WrappingMinus(_table[i], _table[1 + (i + 30) % 55]));
}

double PortraitGenerator::NextSample() {
  _a = _a % 55 + 1;
  _b = _b % 55 + 1;
  const int32_t difference = WrappingMinus(_table[_a], _table[_b]);
  // M itself would give 1.0, which the range excludes.
  _table[_a] = difference == M ? M - 1 : Lifted(difference);
  return _table[_a] * (1.0 / M);
}

int32_t PortraitGenerator::RandomRange(int32_t from, int32_t to) {
  // The subtraction is done in double, so a wide range can't overflow.
  return static_cast<int32_t>(NextSample() * (static_cast<double>(to) - from) + from);
}
