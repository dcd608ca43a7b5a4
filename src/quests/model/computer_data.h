#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "content/rows/quests/email_chain.h"
#include "content/rows/quests/quest_character.h"
#include "content/rows/quests/quest_instance.h"
#include "quests/model/letters/email_entry.h"
#include "quests/model/routine/routine_quest_data.h"
#include "quests/model/tasks/task_instance.h"

// What happens on the computer: conversations by e-mail, the quests in them, and what these ask for. Each
// list is in order of arrival. Its records are shared, since command lines and tables answer later.
struct ComputerData : DataBucketBase {
  template <class T>
  using List = std::vector<std::shared_ptr<T>>;

  List<EmailChain> EmailChains;
  List<EmailEntry> EmailEntries;
  List<QuestInstance> QuestInstances;
  List<TaskInstance> ActiveTasks;
  List<QuestCharacter> GeneratedCharacters;
  ::RoutineQuestData RoutineQuestData;
  int32_t RewardBoxesGenerated = 0;
  int32_t RewardBoxStars = 0;  // in the box that is being filled
  std::string CurrentBoxID;
  bool ResetRoutine = false;  // the routine quests are to be replaced

  void Clear() override;
  void AfterLoad();
  DESCRIBE(EmailChains, EmailEntries, QuestInstances, ActiveTasks, GeneratedCharacters, RoutineQuestData,
           RewardBoxesGenerated, RewardBoxStars, CurrentBoxID, ResetRoutine)
};
