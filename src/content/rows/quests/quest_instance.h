#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"
#include "utility/serializable/serializable_date_time.h"

enum class QuestType : int32_t { Routine, Story, Event };

// A quest that somebody writes about by e-mail. The table holds the written ones; those under way live
// in the saved game.
class QuestInstance : public DatabaseRecord {
 public:
  QuestInstance() = default;
  QuestInstance(std::string id, std::string charID, int32_t seed, std::string chainID, QuestType type,
                DateTime createdTime, DateTime endTime = DateTime::MaxValue());

  std::string CharID;
  int32_t Seed = 0;  // of a generated quest
  std::string ChainID;
  QuestType Type = QuestType::Routine;
  SerializableDateTime CreatedTime;
  SerializableDateTime EndTime{DateTime::MaxValue()};

  bool IsLimitedTime() const { return EndTime != DateTime::MaxValue(); }

  // This row as a quest that begins now, with the end that its text says or else with the one it has. Throws
  // InvalidDataError when the text can't be read.
  QuestInstance Clone(DateTime createdTime, bool loadEndTime = true) const;
  std::string ToString() const { return "QuestInstance(" + ID + ")"; }

 private:
  DateTime ReadEndTime(DateTime createdTime) const;

  std::string _endTimeString;  // "date 2026-12-24", "time 7.00:00:00" from the beginning, or none
  DESCRIBE_MORE_AS(DatabaseRecord, "CharID", CharID, "Seed", Seed, "ChainID", ChainID, "Type", Type, "CreatedTime",
                   CreatedTime, "EndTime", EndTime, "EndTimeString", _endTimeString)
};
