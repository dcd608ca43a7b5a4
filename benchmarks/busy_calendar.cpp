/*
 * Starts a back end on a copy of the shipped content in which each event lasts as long as the
 * interval at which it returns, so that none pauses.
 */
#include "benchmarks/busy_calendar.h"

#include <filesystem>
#include <regex>

#include "benchmarks/played_game.h"
#include "engine/outside/files.h"

BusyCalendar::BusyCalendar() {
  const std::string authored = _folder.Path + "/authored", events = authored + "/events.json";
  std::filesystem::copy("backend/content", authored, std::filesystem::copy_options::recursive);
  // "Days": 3, "Every": 14 becomes "Days": 14, "Every": 14. The pattern depends on this order and
  // spacing in events.json.
  Files::Write(events, std::regex_replace(Files::Read(events).value(), std::regex(R"("Days": \d+, "Every": (\d+))"),
                                          R"("Days": $1, "Every": $1)"));
  _backend.emplace(Backend::Options{
      .DataFolder = _folder.Path + "/data", .ContentFolder = BuildFolder() + "/content", .AuthoredFolder = authored});
}
