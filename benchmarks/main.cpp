#include <algorithm>
#include <chrono>
#include <cstdio>
#include <map>
#include <span>
#include <string>

#include "benchmarks/bench.h"

namespace {

std::map<std::string_view, Measurement (*)()>& Measurements() {
  static std::map<std::string_view, Measurement (*)()> measurements;
  return measurements;
}

void Print(std::string_view name, const Measurement& measurement) {
  const std::string unit(measurement.unit);
  std::printf("%-12s %10.3f %s", std::string(name).c_str(), measurement.ours, unit.c_str());
  if (measurement.reference) std::printf(" %10.3f %s", *measurement.reference, unit.c_str());
  if (measurement.reference && measurement.ours > 0) std::printf(" %8.2f", *measurement.reference / measurement.ours);
  std::printf("\n");
  std::fflush(stdout);
}

}  // namespace

KnownMeasurement::KnownMeasurement(std::string_view name, Measurement (*measure)()) { Measurements()[name] = measure; }

double MillisecondsOf(const std::function<void()>& work) {
  using Clock = std::chrono::steady_clock;
  using Milliseconds = std::chrono::duration<double, std::milli>;
  const auto begin = Clock::now();
  Milliseconds shortest = Milliseconds::max();
  for (int runs = 0; runs < 5 || Clock::now() - begin < std::chrono::milliseconds(500); ++runs) {
    const auto start = Clock::now();
    work();
    shortest = std::min<Milliseconds>(shortest, Clock::now() - start);
  }
  return shortest.count();
}

// ./bench [NAME...]: all measurements, or those named.
int main(int count, char** arguments) {
  const std::span names(arguments + 1, arguments + count);
  for (const std::string_view name : names)
    if (!Measurements().contains(name))
      return std::fprintf(stderr, "There is no measurement %s\n", std::string(name).c_str()), 1;
  for (const auto& [name, measure] : Measurements())
    if (names.empty() || std::ranges::find(names, name) != names.end()) Print(name, measure());
}
