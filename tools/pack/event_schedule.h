#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "tables.h"

class References;

// The schedule of the events as authors write it: rows without times in downloads/EventScheduleData.json, and each
// row's tuning as a record in a file of its own, events/ID.json.
class SourceSchedule {
 public:
  static constexpr std::string_view Name = "EventScheduleData", Tunings = "events/*.json";

  SourceSchedule(const std::filesystem::path& file, const std::filesystem::path& assets);  // throws InvalidDataError

  // Packs and bundles that a tuning brings are checked like the rows of their tables, and it may refer to them.
  std::vector<std::string> Check(const References& references, const std::vector<SourceTable>& tables) const;
  std::string ToStoredForm() const;  // each row with its tuning as a text

 private:
  const SourceTable* TuningOf(const SourceRow& row) const;  // or null

  SourceTable _schedule;
  std::vector<SourceTable> _tunings;  // each has one row
};
