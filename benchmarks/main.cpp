/*
 * Runs the measurements and offers them their timing helpers. Each measurement enters itself in a
 * map through the constructor of KnownMeasurement, and main picks from that map by name. A chosen
 * one runs in a forked child, which measures, prints and checks the limit, while the parent learns
 * the result from the exit status alone.
 */
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <limits>
#include <map>
#include <span>
#include <stdexcept>
#include <string>

#include "benchmarks/bench.h"
#include "engine/core/run/heap.h"

namespace {

// The map is made on the first call, so registrations during static initialisation find it ready
// in whatever order they come.
std::map<std::string_view, Measurement (*)()>& Measurements() {
  static std::map<std::string_view, Measurement (*)()> measurements;
  return measurements;
}

void Print(std::string_view name, const Measurement& measurement) {
  const std::string unit(measurement.unit);
  std::printf("%-12s %10.3f %s", std::string(name).c_str(), measurement.ours, unit.c_str());
  if (measurement.limit) std::printf(" of %g", *measurement.limit);
  // A ratio above 1 means that ours is faster: a reference of 6 ms against 2 ms prints 3.00.
  if (measurement.reference)
    std::printf(", the reference %.3f: %.2f", *measurement.reference, *measurement.reference / measurement.ours);
  std::printf("\n");
  std::fflush(stdout);
}

void CheckLimit(const Measurement& measurement) {
  // A single run is too noisy to hold a time against its limit, but limits in other units still
  // apply.
  if (IsTakenOnce && measurement.unit == "ms") return;
  if (measurement.limit && measurement.ours > *measurement.limit) throw std::runtime_error("It has passed its limit");
}

// False when it has failed.
bool RunInProcess(const std::function<void()>& work) {
  const pid_t process = fork();
  if (process == 0) {
    try {
      work();
    } catch (const std::exception& error) {
      std::fprintf(stderr, "%s\n", error.what());
      std::exit(1);
    }
    // The child has to end here, or it would return into the parent's loop and go on with the
    // other measurements.
    std::exit(0);
  }
  int status = 1;
  // The status is 0 just for a normal exit with code 0, so a crash by a signal counts as a failure
  // too.
  return process > 0 && waitpid(process, &status, 0) == process && status == 0;
}

}  // namespace

KnownMeasurement::KnownMeasurement(std::string_view name, Measurement (*measure)()) { Measurements()[name] = measure; }

double MillisecondsOnce(const std::function<void()>& work) {
  const auto start = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

Measurement ByTurns(const std::function<void()>& ours, const std::function<void()>& reference) {
  constexpr double Never = std::numeric_limits<double>::infinity();
  double leastOurs = Never, leastReference = Never;
  const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(1);
  // At least ten rounds and at least a second: rounds of 10 ms give about 100, rounds of 300 ms
  // stop after ten. Taking turns spreads a slow spell of the machine over both sides.
  for (int runs = 0; runs < 10 || std::chrono::steady_clock::now() < end; ++runs) {
    leastOurs = std::min(leastOurs, MillisecondsOnce(ours));
    leastReference = std::min(leastReference, MillisecondsOnce(reference));
    if (IsTakenOnce) break;
  }
  return {.ours = leastOurs, .reference = leastReference};
}

double MillisecondsOf(const std::function<void()>& work) {
  return ByTurns(work, [] {}).ours;
}

double LeastOfProcesses(int count, const std::function<double()>& measure) {
  // Ordinary memory would be copied by the fork and a child's result lost with it. The children
  // run one after another, so the shared number needs no lock.
  void* const shared = mmap(nullptr, sizeof(double), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
  if (shared == MAP_FAILED) throw std::bad_alloc();
  double& least = *new (shared) double(std::numeric_limits<double>::infinity());
  for (int i = 0; i < (IsTakenOnce ? 1 : count); ++i)
    if (!RunInProcess([&] { least = std::min(least, measure()); })) throw std::runtime_error("A run has failed");
  return least;
}

// ./bench [--once] [NAME...]: all measurements, or those named.
int main(int count, char** arguments) {
  std::span names(arguments + 1, arguments + count);
  IsTakenOnce = !names.empty() && names[0] == std::string_view("--once");
  if (IsTakenOnce) names = names.subspan(1);
  // Names are checked before the first measurement starts, so a mistyped one doesn't show up after
  // a long run.
  for (const std::string_view name : names)
    if (!Measurements().contains(name))
      return std::fprintf(stderr, "There is no measurement %s\n", std::string(name).c_str()), 1;
  GiveLargeBlocksBack();  // as in the game
  int failures = 0;
  for (const auto& known : Measurements()) {
    if (!names.empty() && std::ranges::find(names, known.first) == names.end()) continue;
    const auto measure = [&] {
      const Measurement measurement = known.second();
      Print(known.first, measurement);
      CheckLimit(measurement);
    };
    if (RunInProcess(measure)) continue;
    std::fprintf(stderr, "%s has failed\n", std::string(known.first).c_str());
    ++failures;
  }
  return failures > 0;
}
