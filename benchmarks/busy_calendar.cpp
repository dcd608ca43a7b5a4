#include "benchmarks/busy_calendar.h"

#include <filesystem>
#include <regex>

#include "benchmarks/played_game.h"
#include "engine/outside/files.h"

BusyCalendar::BusyCalendar() : _folder(NewFolder()) {
  const std::string authored = _folder + "/authored", events = authored + "/events.json";
  std::filesystem::copy("backend/content", authored, std::filesystem::copy_options::recursive);
  Files::Write(events, std::regex_replace(Files::Read(events).value(), std::regex(R"("Days": \d+, "Every": (\d+))"),
                                          R"("Days": $1, "Every": $1)"));
  _backend.emplace(Backend::Options{
      .DataFolder = _folder + "/data", .ContentFolder = BuildFolder() + "/content", .AuthoredFolder = authored});
}

BusyCalendar::~BusyCalendar() {
  _backend.reset();
  std::filesystem::remove_all(_folder);
}
