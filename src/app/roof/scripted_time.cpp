/*
 * Swaps the process's clock and time zone for fixed ones while the object lives, and leaves its
 * last time in a file for the next run.
 */
#include "app/roof/scripted_time.h"

#include <cstdlib>

#include "engine/core/log/log.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/files.h"

namespace {

void SetZone(const std::optional<std::string>& zone) { zone ? setenv("TZ", zone->c_str(), 1) : unsetenv("TZ"); }

}  // namespace

ScriptedTime::ScriptedTime() : _path(Files::DataFolder() + "/ScriptedTime.txt") {
  if (const char* zone = std::getenv("TZ")) _machineZone = zone;
  // POSIX counts the offset westward, so -1 lies one hour ahead of UTC: 9:00 UTC reads 10:00, in
  // summer too.
  SetZone("CET-1");
  const auto lastEnd = DateTime::TryParse(Files::Read(_path).value_or(""));
  DateTime::SetUtcNow(lastEnd.value_or(DateTime(2026, 5, 12, 9, 0, 0, DateTimeKind::Utc)));
}

ScriptedTime::~ScriptedTime() {
  try {
    Files::Write(_path, DateTime::UtcNow().ToString("o"));
  } catch (const FileError& error) {
    Log::Warning(error.what());
  }
  DateTime::SetUtcNow(std::nullopt);
  SetZone(_machineZone);
}
