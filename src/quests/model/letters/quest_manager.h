#pragma once
#include "engine/core/run/container.h"
#include "quests/model/letters/i_quest_manager.h"

class DatabaseManager;
class EmailChainManager;
class QuestCharacterManager;
class TimeManager;

// Keeps the quests of the saved game, and ends those whose time is up.
class QuestManager : public IQuestManager, public Tracked {
 public:
  explicit QuestManager(Container& container);

  std::vector<std::shared_ptr<QuestInstance>> ActiveQuests() const override { return _loadedQuests; }
  void AddQuest(std::shared_ptr<QuestInstance> quest) override;
  void DeleteQuest(std::string_view id, bool teardown) override;
  void ClearQuests();

  std::shared_ptr<QuestInstance> GetPreloadedQuestByID(std::string_view id) const override;
  std::vector<std::shared_ptr<TaskInstance>> GetTasksForLoadedQuests(std::span<const std::string> ids) const override;
  std::shared_ptr<TaskInstance> GetTaskForLoadedQuest(std::string_view id) const override;

  void GetQuestByID(std::string_view id, Answer callback, bool loadIfMissing) override;
  void LoadBespokeQuest(std::string_view id, Answer callback = {}) override;
  // A row as a quest that begins now, with its conversation. The quest itself isn't added.
  void PopulateLoadedQuest(Maybe<const QuestInstance> row, Answer callback);

  void OnGameLoaded() override;
  void Tick();

 private:
  std::vector<std::shared_ptr<QuestInstance>>& _loadedQuests;
  DatabaseManager& _databaseManager;
  EmailChainManager& _emailManager;
  QuestCharacterManager& _questCharacterManager;
  TimeManager& _timeManager;
};
