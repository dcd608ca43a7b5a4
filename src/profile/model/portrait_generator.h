#pragma once
#include <array>
#include <cstdint>

// Knuth's subtractive generator, from which a seed's face is drawn. Saved games keep no faces: any change here
// gives all characters other ones.
//
//   PortraitGenerator generator(seed);
//   const AvatarPart& nose = *noses[generator.RandomRange(0, std::ssize(noses))];
class PortraitGenerator {
 public:
  explicit PortraitGenerator(int32_t seed);  // the sign doesn't count

  double NextSample();                            // in [0, 1)
  int32_t RandomRange(int32_t from, int32_t to);  // `to` is never drawn

 private:
  std::array<int32_t, 56> _table{};  // from 1
  int32_t _a = 0, _b = 21;
};
