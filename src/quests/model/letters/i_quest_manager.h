#pragma once
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/quests/quest_instance.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "quests/model/tasks/task_instance.h"

// The quests under way, written or generated. What is looked for and isn't there is null.
//
//   _questManager.LoadBespokeQuest("StoryVet");
//   for (const auto& quest : _questManager.ActiveQuests()) AddRow(quest);
class IQuestManager {
 public:
  using Answer = Callback<std::shared_ptr<QuestInstance>>;

  virtual ~IQuestManager() = default;

  Event<const std::shared_ptr<QuestInstance>&> OnQuestAdded;
  Event<const std::shared_ptr<QuestInstance>&> OnQuestRemoved;  // only with teardown, and after it

  virtual std::vector<std::shared_ptr<QuestInstance>> ActiveQuests() const = 0;  // in order of arrival
  virtual void AddQuest(std::shared_ptr<QuestInstance> quest) = 0;
  // With teardown its conversation, its tasks and a generated sender go too.
  virtual void DeleteQuest(std::string_view id, bool teardown) = 0;

  virtual std::shared_ptr<QuestInstance> GetPreloadedQuestByID(std::string_view id) const = 0;
  // What their conversations ask for now.
  virtual std::vector<std::shared_ptr<TaskInstance>> GetTasksForLoadedQuests(
      std::span<const std::string> ids) const = 0;
  virtual std::shared_ptr<TaskInstance> GetTaskForLoadedQuest(std::string_view id) const = 0;

  virtual void GetQuestByID(std::string_view id, Answer callback, bool loadIfMissing) = 0;
  // Begins a written quest. One that is under way is the answer, and nothing else happens.
  virtual void LoadBespokeQuest(std::string_view id, Answer callback = {}) = 0;

  virtual void OnGameLoaded() = 0;
};
