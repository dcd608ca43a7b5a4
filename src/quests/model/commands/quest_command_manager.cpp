/*
 * Registers the console commands for quests and tasks and carries them out through the managers. A
 * handler reads its words, starts the work and calls onComplete when the answer has come, even if
 * that brought no quest or task. Words count from 1, after the command's name.
 */
#include "quests/model/commands/quest_command_manager.h"

#include "app/commands/command_manager.h"
#include "app/commands/command_words.h"
#include "engine/core/log/log.h"
#include "quests/model/generation/quest_generator.h"
#include "quests/model/letters/email_entry_manager.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/model/tasks/task_manager.h"

using namespace CommandWords;

namespace {

// "genquest 2" has two words, so index 1 gives 2; "genquest" alone draws a difficulty at random.
int32_t DifficultyOrAny(const std::vector<std::string>& words, std::size_t index) {
  return index < words.size() ? Whole(words, index) : Random::Shared().Range(0, 3);
}

}  // namespace

QuestCommandManager::QuestCommandManager(Container& container)
    : _taskManager(container.Get<TaskManager>()),
      _taskGenerator(container.Get<TaskGenerator>()),
      _questGenerator(container.Get<QuestGenerator>()),
      _questManager(container.Get<IQuestManager>()),
      _emailEntryManager(container.Get<EmailEntryManager>()),
      _routineQuestManager(container.Get<RoutineQuestManager>()) {
  const auto add = [&](std::string_view name, auto handler, std::string_view help) {
    // Binding to this leaves the words and onComplete as the handler's arguments.
    container.Get<CommandManager>().AddCommand(*this, name, std::bind_front(handler, this), help);
  };
  add("genquest", &QuestCommandManager::GenQuest, "Usage: genquest [difficulty] [use bespoke NPCs]");
  add("loadquest", &QuestCommandManager::LoadQuest,
      "Loads a bespoke quest from the database. \nUsage: loadquest <questID>");
  add("attachtask", &QuestCommandManager::AttachTask,
      "Attaches an already existing task to a email entry\nUsage: attachtask <task ID> <email entry ID>");
  add("attachcustomtask", &QuestCommandManager::AttachCustomTask,
      "Generates and attaches a task with the specified task type to an entry");
  add("genattachtask", &QuestCommandManager::GenAttachTask,
      "Generates and attaches a random task to an entry\nUsage: genattachtask <email ID> [difficulty] [seed]");
  add("deletequest", &QuestCommandManager::DeleteQuest, "Usage: deletequest <quest ID>");
}

void QuestCommandManager::GenQuest(const Words& words, const Callback<>& onComplete) {
  const int32_t difficulty = DifficultyOrAny(words, 1);
  // True unless a third word says otherwise: "genquest 2" still uses bespoke NPCs.
  const bool useBespokeNPC = words.size() <= 2 || Truth(words, 2);
  _questGenerator.GenerateRandomQuest(
      difficulty, QuestType::Routine, useBespokeNPC, [onComplete](const auto&) { onComplete(); },
      _routineQuestManager.CurrentQuestIDs());
}

void QuestCommandManager::LoadQuest(const Words& words, const Callback<>& onComplete) {
  _questManager.LoadBespokeQuest(Word(words, 1), [onComplete](const auto&) { onComplete(); });
}

void QuestCommandManager::DeleteQuest(const Words& words, const Callback<>& onComplete) {
  _questManager.DeleteQuest(Word(words, 1), true);
  onComplete();
}

void QuestCommandManager::AttachTask(const Words& words, const Callback<>& onComplete) {
  // The entry ID is read while the lambda is built, so a missing word throws before anything is
  // loaded, and words[1] below is then in range.
  const auto attach = [=, this, entryID = Word(words, 2)](const std::shared_ptr<TaskInstance>& task) {
    if (task) _emailEntryManager.ConnectTask(entryID, task->UniqueID);
    onComplete();
  };
  _taskManager.LoadBespokeTask(words[1], {*this, attach});
}

void QuestCommandManager::AttachCustomTask(const Words& words, const Callback<>& onComplete) {
  // Copies the words, because the answer may come after the caller's list has gone.
  const auto attach = [=, this](const std::shared_ptr<TaskInstance>& task) {
    AttachNewTask(words[1], task);
    onComplete();
  };
  _taskGenerator.GenerateCustomTask(words, {*this, attach});
}

void QuestCommandManager::GenAttachTask(const Words& words, const Callback<>& onComplete) {
  // Everything is parsed before the tables load: a wrong word has to throw inside the call, not
  // later in the callback.
  const std::string entryID = Word(words, 1);
  const int32_t difficulty = DifficultyOrAny(words, 2);
  // "genattachtask e1 2 77" uses seed 77. To repeat a task give the difficulty too, since it is
  // otherwise drawn before the seeding.
  const int32_t seed = words.size() > 3 ? Whole(words, 3) : Random::Shared().Next();
  const auto attach = [=, this] {
    // Seeded here and not before loading, as other code could draw from the shared generator in
    // between.
    Random::Shared().Seed(seed);  // for the type too: the same words give the same task
    AttachNewTask(entryID, _taskGenerator.GenerateRandomTask(difficulty, seed).Task);
    onComplete();
  };
  _taskGenerator.LoadTables({*this, attach});
}

// For new tasks: they are added to the task manager before an entry refers to their ID. AttachTask
// leaves that step out, because it loads a task that exists already.
void QuestCommandManager::AttachNewTask(const std::string& entryID, const std::shared_ptr<TaskInstance>& task) {
  _taskManager.AddTask(task);
  if (!task) return;
  _emailEntryManager.ConnectTask(entryID, task->UniqueID);
  Log::Plain("#Command# Attaching task to entry");
}
