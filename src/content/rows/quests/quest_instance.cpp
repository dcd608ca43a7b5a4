/*
 * Builds quests, and copies a written one into a quest that starts at a given time, working out
 * its end from text if asked to.
 */
#include "content/rows/quests/quest_instance.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

QuestInstance::QuestInstance(std::string id, std::string charID, int32_t seed, std::string chainID, QuestType type,
                             DateTime createdTime, DateTime endTime)
    : DatabaseRecord(std::move(id)),
      CharID(std::move(charID)),
      Seed(seed),
      ChainID(std::move(chainID)),
      Type(type),
      CreatedTime(createdTime),
      EndTime(endTime) {}

QuestInstance QuestInstance::Clone(DateTime createdTime, bool loadEndTime) const {
  // The copy doesn't receive _endTimeString; its end is fixed in EndTime from here on.
  return {ID, CharID, Seed, ChainID, Type, createdTime, loadEndTime ? ReadEndTime(createdTime) : EndTime.DateTime()};
}

DateTime QuestInstance::ReadEndTime(DateTime createdTime) const {
  const std::string_view text = _endTimeString;
  // No text means no end: MaxValue is what IsLimitedTime takes as unlimited.
  if (Trim(text).empty()) return DateTime::MaxValue();
  // Without a blank, find returns npos; the minimum turns that into the text's size, so that
  // substr(blank) gives an empty text and doesn't throw.
  const std::size_t blank = std::min(text.find(' '), text.size());
  const std::string kind = ToLower(text.substr(0, blank));
  if (kind == "date") return DateTime::Parse(text.substr(blank));
  // Text with neither word in front is parsed whole, so the part after a blank, such as a time of
  // day, is kept.
  if (kind != "time") return DateTime::Parse(text);
  const auto duration = TimeSpan::TryParse(text.substr(blank));
  if (!duration) throw InvalidDataError(ToString() + " has no readable end: " + _endTimeString);
  return createdTime + *duration;
}
