#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/data/described.h"

// Something that a quest asks for: an interaction that must happen so many times.
struct TaskInstance {
  std::string UniqueID;    // by which its e-mail names it
  std::string TaskTypeID;  // whose text it shows
  bool Completed = false;
  int32_t Difficulty = 0;  // 0 to 2
  std::string EventID;     // the interaction that counts, exactly
  int32_t EventCount = 0;
  int32_t ObservedCount = 0;             // never above EventCount
  std::string DogID, TargetID, ChainID;  // what it is about: a dog, an item, a kind of item, or none

  bool IsDogTask() const { return !DogID.empty(); }
  bool IsItemTask() const { return !TargetID.empty(); }
  bool IsChainTask() const { return !ChainID.empty(); }
  bool IsRequirementsMet() const { return ObservedCount >= EventCount; }

  bool ObserveQuestEvent(std::string_view eventID, int32_t eventCount);  // tells whether it counted
  TaskInstance Clone() const;                                            // with its progress
  std::string ToString() const { return "QuestInstance(" + UniqueID + ")"; }
  DESCRIBE(UniqueID, TaskTypeID, Completed, Difficulty, EventID, EventCount, ObservedCount, DogID, TargetID, ChainID)
};
