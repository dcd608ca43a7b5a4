/*
 * Measures from its construction to its destruction with the steady clock, which a change of the
 * system time doesn't disturb, and logs in the destructor; it needs a name, as a nameless one
 * would end at once.
 */
#pragma once
#include <chrono>
#include <string>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

// Logs how long a block of code takes:  const PerfTimer timer("Loading the tables");
class PerfTimer {
 public:
  explicit PerfTimer(std::string text) : _text(std::move(text)) {}
  // A copy would log the same block a second time.
  PerfTimer(const PerfTimer&) = delete;
  ~PerfTimer() {
    const auto elapsed = std::chrono::steady_clock::now() - _start;
    const auto milliseconds = std::chrono::duration_cast<std::chrono::milliseconds>(elapsed).count();
    Log::Plain(Format("<color=red>Profiled {0}: {1:0.00}ms</color>", {_text, milliseconds}));
  }

 private:
  std::string _text;
  // Declared after _text and so set after it: moving the text isn't measured.
  std::chrono::steady_clock::time_point _start = std::chrono::steady_clock::now();
};
