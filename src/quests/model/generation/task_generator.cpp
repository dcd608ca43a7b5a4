/*
 * Turns rows of the task type table into tasks, either by chance or from the words of a command.
 * Both ways copy the type's InteractionID into the task's EventID and put a dog, treat, toy or
 * chain in the place of its placeholders. By chance, the type is drawn first and the shared
 * generator is seeded only afterwards, so the seed settles the contents but not the type. The
 * tables are read synchronously, which is why LoadTables comes first.
 */
#include "quests/model/generation/task_generator.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "quests/model/unlock_manager.h"
#include "utility/collections/list_extensions.h"

namespace {

constexpr std::string_view Tin = "FOOD_CAN";  // nobody asks for what can't be baked

// Difficulty counts from 0: 0 takes Difficulty1CheckValue and 2 takes Difficulty3CheckValue.
// Outside that range, as with -1 or 3, the count is 0 and the array isn't read.
int32_t RequiredCount(const TaskTypeData& type, int32_t difficulty) {
  const int32_t counts[] = {type.Difficulty1CheckValue, type.Difficulty2CheckValue, type.Difficulty3CheckValue};
  return difficulty >= 0 && difficulty < std::ssize(counts) ? counts[difficulty] : 0;
}

// Puts the value in the place of the placeholder, and notes it in the task's field.
void Fill(TaskInstance& task, std::string_view placeholder, std::string TaskInstance::* field,
          const std::string& value) {
  // With DOG001 for DOGID, PET_DOGID_ANY becomes PET_DOG001_ANY, and the field keeps the plain
  // DOG001, so nobody has to cut it out of the ID again.
  task.EventID = Replace(task.EventID, placeholder, value);
  task.*field = value;
}

}  // namespace

TaskGenerator::TaskGenerator(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _unlockManager(container.Get<UnlockManager>()),
      _kitchenRecipeManager(container.Get<KitchenRecipeManager>()) {}

void TaskGenerator::LoadTables(Callback<> onLoaded) {
  WhenLoaded({&_databaseManager.TaskTypes, &_databaseManager.DogItems}, std::move(onLoaded));
}

// --- by chance

TaskGenerator::Generated TaskGenerator::GenerateRandomTask(int32_t difficulty, int32_t seed, Tasks currentTasks) {
  Types types = _databaseManager.TaskTypes.GetAllItemsSynchronous();
  // Locked types go before the comparison with current tasks, so the fallback to all types still
  // means all unlocked ones.
  std::erase_if(types, [this](const auto* type) { return !_unlockManager.IsUnlocked(type->UnlockRequired, true); });
  return GenerateOneOf(TryFindUniqueTaskTypes(types, currentTasks), difficulty, seed);
}

TaskGenerator::Generated TaskGenerator::GenerateRandomTask(int32_t difficulty, int32_t seed, TaskContext context) {
  Types types = _databaseManager.TaskTypes.GetAllItemsSynchronous();
  std::erase_if(types, [context](const auto* type) { return type->Context != context; });
  return GenerateOneOf(types, difficulty, seed);
}

// Those of a context that no task has; or else those that no task is of; or else all.
TaskGenerator::Types TaskGenerator::TryFindUniqueTaskTypes(const Types& allTypes, Tasks currentTasks) {
  // Say A and B share a context and C has another. With a task of A, B is unused but its context
  // is taken, so only C is left. With tasks of A and C no free context remains, and B is the
  // answer. With tasks of all three, the whole list comes back.
  Types used, unused;
  for (const TaskTypeData* type : allTypes)
    (std::ranges::count(currentTasks, type->ID, &TaskInstance::TaskTypeID) ? used : unused).push_back(type);
  Types elsewhere = unused;
  std::erase_if(elsewhere,
                [&](const auto* type) { return std::ranges::count(used, type->Context, &TaskTypeData::Context) > 0; });
  return !elsewhere.empty() ? elsewhere : !unused.empty() ? unused : allTypes;
}

TaskGenerator::Generated TaskGenerator::GenerateOneOf(const Types& candidates, int32_t difficulty, int32_t seed) {
  // This draw must come before the seeding in the overload below. With no candidates there is no
  // type, and both halves of the answer stay empty.
  const auto type = ListExtensions::RandomItem(candidates);
  return type ? GenerateRandomTask(difficulty, seed, *type) : Generated();
}

TaskGenerator::Generated TaskGenerator::GenerateRandomTask(int32_t difficulty, int32_t seed,
                                                           const TaskTypeData& chosenTask) {
  Random::Shared().Seed(seed);  // and all three are drawn, whatever the type is about
  // The order of these draws is part of what a seed means: swapping two of them would change the
  // tasks of existing seeds. The same seed also needs the same dogs and available items to give
  // the same task.
  const auto dog = ListExtensions::RandomItem(_gameServerData.DogData.ActiveDogs);
  const auto food = GetRandomItem(DogItemTypes::Food);
  const auto toy = GetRandomItem(DogItemTypes::Toy);

  const auto task = std::make_shared<TaskInstance>();
  task->UniqueID = ToText(seed);
  task->TaskTypeID = chosenTask.ID;
  task->Difficulty = difficulty;
  task->EventID = chosenTask.InteractionID;
  task->EventCount = RequiredCount(chosenTask, difficulty);
  // The test looks at the type's own text and not at the EventID as filled so far, so a value that
  // happens to contain a placeholder's name doesn't set off a later fill. Fields that the type
  // doesn't mention are left alone.
  const auto fill = [&](std::string_view placeholder, std::string TaskInstance::* field, const std::string& value) {
    if (chosenTask.InteractionID.find(placeholder) != std::string::npos) Fill(*task, placeholder, field, value);
  };
  fill("DOGID", &TaskInstance::DogID, dog ? dog->ID : "");
  // The target is the outcome that the recipes give for the drawn food, not the food's own ID.
  // CHAINID below takes the chain of that same food, so the two agree when a type names both.
  fill("TREATID", &TaskInstance::TargetID, food ? _kitchenRecipeManager.GetChainOutcomeForItem(food->ID) : "");
  fill("ITEMID", &TaskInstance::TargetID, toy ? toy->ID : "");
  fill("CHAINID", &TaskInstance::ChainID, food ? food->ItemTypeChain : "");
  _gameServerData.SaveState(false);
  return {task, &chosenTask};
}

Maybe<const DogItem> TaskGenerator::GetRandomItem(DogItemTypes type) const {
  auto items = _databaseManager.DogItems.GetAllItemsSynchronous();
  // This narrows a local list of pointers, and the table keeps its rows. If nothing is left there
  // is no item, which is why the callers test for one before they read its ID.
  std::erase_if(items, [&](const DogItem* item) {
    return item->ItemType != type || item->ID == Tin || !_dogItemManager.IsItemAvailable(item->ID);
  });
  return ListExtensions::RandomItem(items);
}

// --- as a command says

void TaskGenerator::GenerateCustomTask(std::vector<std::string> paramList,
                                       Callback<std::shared_ptr<TaskInstance>> callback) {
  // Checked before anything is looked up, so the error reaches the caller directly. It also makes
  // the indices 2 to 4 and the cut after the fifth word valid; with exactly five words there are
  // simply no pairs.
  if (paramList.size() < 5) throw OutOfRangeError("paramList", "A word is missing.");
  // The words are copied into the lambda because the row may come after this call has ended.
  const auto generate = [=, this](Maybe<const TaskTypeData> type) {
    const auto task = type ? GenerateCustomTask(paramList, *type) : nullptr;
    _gameServerData.SaveState(false);
    callback(task);
  };
  _databaseManager.TaskTypes.GetItemAsync(paramList[3], {*this, generate});
}

std::shared_ptr<TaskInstance> TaskGenerator::GenerateCustomTask(std::span<const std::string> paramList,
                                                                const TaskTypeData& taskType) const {
  const auto task = std::make_shared<TaskInstance>();
  task->UniqueID = DrawUnusedID();
  // A word that isn't a number counts as 0 here, and so does the count below.
  task->Difficulty = ParseInt(paramList[2]).value_or(0);
  task->TaskTypeID = taskType.ID;
  task->EventCount = ParseInt(paramList[4]).value_or(0);
  task->EventID = taskType.InteractionID;
  // Pairs are applied from left to right, each to the EventID that the one before has left. A word
  // that doesn't split into two parts, such as a=b=c, is passed over.
  for (const std::string& parameter : paramList.subspan(5))
    if (const auto pair = Split(parameter, "="); pair.size() == 2) ApplyParameter(*task, pair[0], pair[1]);
  return task;
}

// Known keys match in any case and have two spellings for treats and toys. Any other key is taken
// literally, case included, as a piece of the EventID to be replaced. A dog that isn't active is
// entered as an empty string.
void TaskGenerator::ApplyParameter(TaskInstance& task, const std::string& key, const std::string& value) const {
  const std::string name = ToLower(key);
  if (name == "dogid")
    Fill(task, "DOGID", &TaskInstance::DogID, _gameServerData.DogData.ActiveDogs.HasDog(value) ? value : "");
  else if (name == "treatid" || name == "foodid")
    Fill(task, "TREATID", &TaskInstance::TargetID, value);
  else if (name == "itemid" || name == "toyid")
    Fill(task, "ITEMID", &TaskInstance::TargetID, value);
  else if (name == "chainid")
    Fill(task, "CHAINID", &TaskInstance::ChainID, value);
  else if (!key.empty())
    task.EventID = Replace(task.EventID, key, value);
}

// The shared generator is seeded by many, so a number may well come twice.
std::string TaskGenerator::DrawUnusedID() const {
  // Compared with the active tasks only. Random tasks don't come through here: their ID is the
  // seed, so whoever chooses the seed has to see that it is unused.
  std::string id;
  do id = ToText(Random::Shared().Next());
  while (std::ranges::count(_gameServerData.ComputerData.ActiveTasks, id, &TaskInstance::UniqueID));
  return id;
}
