#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "content/rows/items/dog_item.h"
#include "content/rows/quests/task_type_data.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "quests/model/tasks/task_instance.h"

class DatabaseManager;
class DogItemManager;
class GameServerData;
class KitchenRecipeManager;
class UnlockManager;

// Makes tasks out of the table of task types; whoever asked adds them to the TaskManager. It goes by the tables as
// they are, so that no frame falls between the draws of one seed:
//
//   _taskGenerator.LoadTables({*this, [this] { Attach(_taskGenerator.GenerateRandomTask(difficulty, seed).Task); }});
class TaskGenerator : public Tracked {
 public:
  struct Generated {  // both or neither
    std::shared_ptr<TaskInstance> Task;
    Maybe<const TaskTypeData> Type;
  };
  using Tasks = std::span<const std::shared_ptr<TaskInstance>>;

  explicit TaskGenerator(Container& container);

  void LoadTables(Callback<> onLoaded);

  // The type is drawn from the shared generator as it stands; dog, treat and toy come from the seed.
  Generated GenerateRandomTask(int32_t difficulty, int32_t seed,
                               Tasks currentTasks = {});                                // unlocked, and unlike these
  Generated GenerateRandomTask(int32_t difficulty, int32_t seed, TaskContext context);  // unlocked or not
  Generated GenerateRandomTask(int32_t difficulty, int32_t seed, const TaskTypeData& chosenTask);

  // From the words of a command: its name, an entry, difficulty, type, count, and pairs such as dogid=DOG001. Fewer
  // than five throw. Without such a type the answer is null.
  void GenerateCustomTask(std::vector<std::string> paramList, Callback<std::shared_ptr<TaskInstance>> callback);

 private:
  using Types = std::vector<const TaskTypeData*>;

  static Types TryFindUniqueTaskTypes(const Types& allTypes, Tasks currentTasks);
  Generated GenerateOneOf(const Types& candidates, int32_t difficulty, int32_t seed);
  Maybe<const DogItem> GetRandomItem(DogItemTypes type) const;
  std::shared_ptr<TaskInstance> GenerateCustomTask(std::span<const std::string> paramList,
                                                   const TaskTypeData& taskType) const;
  void ApplyParameter(TaskInstance& task, const std::string& key, const std::string& value) const;
  std::string DrawUnusedID() const;

  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
  DogItemManager& _dogItemManager;
  UnlockManager& _unlockManager;
  KitchenRecipeManager& _kitchenRecipeManager;
};
