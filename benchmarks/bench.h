#pragma once
#include <functional>
#include <optional>
#include <string_view>

// The program ./bench prints a line for each measurement: its name, our cost, that of the reference
// or the limit, and how many times ours fits into it. A measurement stands in any file of this folder:
//
//   MEASURE(store) {
//     const GameState state = FullState();
//     return {.ours = MillisecondsOf([&] { WriteJson(state); }), .reference = MillisecondsOf([&] { Serialize(state);
//     })};
//   }

struct Measurement {
  double ours;
  std::optional<double> reference;
  std::string_view unit = "ms";
};

// The shortest of many runs, which the machine's other work disturbs least.
double MillisecondsOf(const std::function<void()>& work);

struct KnownMeasurement {
  KnownMeasurement(std::string_view name, Measurement (*measure)());
};

#define MEASURE(name)                                                \
  static Measurement Measure_##name();                               \
  static const KnownMeasurement Known_##name(#name, Measure_##name); \
  static Measurement Measure_##name()
