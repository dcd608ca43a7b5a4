#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/tables/database_record.h"

enum class TaskContext : int32_t { Dog, Kitchen, Workshop, Sanctuary, Shop, Any };

// A kind of task that generated quests ask for. Its interaction ID may hold DOGID, TREATID, ITEMID
// and CHAINID, which become the dog, treat, toy or chain that the quest is about.
struct TaskTypeData : DatabaseRecord {
  TaskContext Context = TaskContext::Dog;
  std::string EnglishName;  // for authors
  std::vector<std::string> RequiredParams;
  std::string InteractionID;
  std::string Description;  // a text key
  int32_t Difficulty1CheckValue = 0, Difficulty2CheckValue = 0, Difficulty3CheckValue = 0;
  std::string UnlockRequired;

  void AfterLoad();

 private:
  std::string _contextString;
  DESCRIBE_MORE(DatabaseRecord, _contextString, EnglishName, RequiredParams, InteractionID, Description,
                Difficulty1CheckValue, Difficulty2CheckValue, Difficulty3CheckValue, UnlockRequired)
};
