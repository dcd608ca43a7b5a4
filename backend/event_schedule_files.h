#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "backend/authored.h"
#include "backend/content_folder.h"

// The two files of the content that depend on the day. The packed schedule has its rows without times; what is served
// has a copy of a row for each of its runs around now, and the manifest has that text's hashes.
class EventScheduleFiles {
 public:
  EventScheduleFiles(const ContentFolder& content, std::vector<Authored::EventCycle> events)
      : _content(content), _events(std::move(events)) {}

  // Nothing for any other file, and for content without a schedule.
  std::optional<ServerReply> Read(std::string_view path, int64_t now) const;

 private:
  std::optional<Document> ReadPacked(const std::string& path) const;
  std::string WithRuns(const Document& schedule, int64_t now) const;

  const ContentFolder& _content;
  std::vector<Authored::EventCycle> _events;
};
