#pragma once
#include <optional>
#include <string>

// The device's date and time zone in a scripted run, which are the same on every machine: a new data folder
// begins on Tuesday, 12 May 2026, at ten in the morning, one hour ahead of UTC; a used one goes on where its last
// run ended. Whoever steps the frames moves the clock (DateTime::SetUtcNow).
class ScriptedTime {
 public:
  ScriptedTime();
  ~ScriptedTime();  // the machine's own again
  ScriptedTime(const ScriptedTime&) = delete;

 private:
  std::string _path;
  std::optional<std::string> _machineZone;
};
