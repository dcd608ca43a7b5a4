#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/run/container.h"
#include "quests/model/generation/task_generator.h"
#include "quests/model/letters/i_quest_manager.h"

class EmailChainManager;
class EmailEntryManager;
class QuestCharacter;
class QuestCharacterGenerator;
class QuestCharacterManager;
class QuestTextBuilder;
struct RewardBundleItem;
class TaskManager;
class TaskRewardGenerator;
class TimeManager;

// Turns one seed into a whole request: task, sender, reward and letter. All their IDs are made of the seed: quest and
// task 123, entries 123_req and 123_rep, chain 123_chn, sender ch_123.
//
//   _questGenerator.GenerateRandomQuest(1, QuestType::Routine, false, {*this, [this](auto quest) { Place(quest); }});
class QuestGenerator : public Tracked {
 public:
  explicit QuestGenerator(Container& container);

  void LoadTables(Callback<> onLoaded);  // from then on a quest is made inside the call

  // The answer is a quest that is under way; or null, and nothing has been added. Its task is as unlike those of the
  // current quests as can be.
  void GenerateRandomQuest(int32_t difficulty, QuestType type, bool useBespokeNPC, IQuestManager::Answer callback,
                           std::vector<std::string> currentQuestIDs = {});
  // Villagers have no requests made to measure: this adds nothing and never answers.
  void GenerateQuestForNPC(const QuestInstance&, const IQuestManager::Answer&) {}

 private:
  struct Draft : TaskGenerator::Generated {
    int32_t Seed;
    QuestType Kind;
  };

  int32_t DrawUnusedSeed() const;
  void FindSender(const Draft& draft, bool useBespokeNPC, const IQuestManager::Answer& callback);
  std::shared_ptr<QuestInstance> WriteRequest(const Draft& draft, Maybe<const QuestCharacter> sender);
  std::shared_ptr<QuestInstance> Register(const Draft& draft, const QuestCharacter& sender,
                                          std::vector<RewardBundleItem> rewards, std::vector<std::string> textIDs);

  DatabaseManager& _databaseManager;
  EmailChainManager& _emailChainManager;
  EmailEntryManager& _emailEntryManager;
  TaskGenerator& _taskGenerator;
  QuestCharacterManager& _characterManager;
  QuestCharacterGenerator& _characterGenerator;
  QuestTextBuilder& _textBuilder;
  TaskRewardGenerator& _rewardGenerator;
  TaskManager& _taskManager;
  TimeManager& _timeManager;
  IQuestManager& _questManager;
};
