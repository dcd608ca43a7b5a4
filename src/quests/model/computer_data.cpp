/*
 * Resets the computer's saved state and tidies it after loading.
 */
#include "quests/model/computer_data.h"

void ComputerData::Clear() {
  EmailChains.clear();
  EmailEntries.clear();
  QuestInstances.clear();
  ActiveTasks.clear();
  GeneratedCharacters.clear();
  RoutineQuestData.Clear();
  RewardBoxesGenerated = 0;
  RewardBoxStars = 0;
  CurrentBoxID.clear();
  ResetRoutine = false;
}

// Removes null records, so that loops over the lists can use their entries without a test.
void ComputerData::AfterLoad() {
  std::erase(EmailChains, nullptr);
  std::erase(EmailEntries, nullptr);
  std::erase(QuestInstances, nullptr);
  std::erase(ActiveTasks, nullptr);
  std::erase(GeneratedCharacters, nullptr);
}
