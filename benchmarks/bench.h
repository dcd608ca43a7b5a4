#pragma once
#include <functional>
#include <optional>
#include <string_view>

// The program ./bench prints a line for each measurement: its name, our cost, and what it is held against. Of a
// reference, another way to the same end, it also says how many times ours fits into it; who passes a limit makes
// ./bench fail. A measurement stands in any file of this folder:
//
//   MEASURE(store) {
//     const GameState state = FullState();
//     return ByTurns([&] { WriteJson(state); }, [&] { Serialize(state); });
//   }
//
// Each has a process of its own, so that none profits from what another has left in the heap or has loaded.
//
// .ci/run takes each once (./bench --once), and then only holds the limits of what is counted: how long something
// takes depends on what else the machine does.

struct Measurement {
  double ours;
  std::optional<double> reference = {}, limit = {};
  std::string_view unit = "ms";
};

inline bool IsTakenOnce = false;  // the work of each measurement is done once, however many runs it would have

// The shortest of many runs, which the machine's other work disturbs least.
double MillisecondsOf(const std::function<void()>& work);
// The same for two that run alternately, and so meet the same heap and the same machine.
Measurement ByTurns(const std::function<void()>& ours, const std::function<void()>& reference);
double MillisecondsOnce(const std::function<void()>& work);
// For what happens only once in a process: the least of several processes. Before any thread has been started.
double LeastOfProcesses(int count, const std::function<double()>& measure);

struct KnownMeasurement {
  KnownMeasurement(std::string_view name, Measurement (*measure)());
};

#define MEASURE(name)                                                \
  static Measurement Measure_##name();                               \
  static const KnownMeasurement Known_##name(#name, Measure_##name); \
  static Measurement Measure_##name()
