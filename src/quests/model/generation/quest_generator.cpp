/*
 * Makes one request in a single pass: once the tables are loaded it draws an unused seed, then a
 * task, a sender, a reward and the text. A Draft carries the seed, the kind and the task from step
 * to step through callbacks. A null or empty result at any step ends the pass with a null answer,
 * before Register has stored anything. The shared random generator is the state that the steps
 * have in common, so their order decides what a seed yields.
 */
#include "quests/model/generation/quest_generator.h"

#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "quests/model/generation/quest_character_generator.h"
#include "quests/model/generation/task_reward_generator.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/email_entry_manager.h"
#include "quests/model/letters/quest_character_manager.h"
#include "quests/model/letters/quest_text_builder.h"
#include "quests/model/tasks/task_manager.h"
#include "utility/collections/list_extensions.h"

QuestGenerator::QuestGenerator(Container& container)
    : _databaseManager(container.Get<DatabaseManager>()),
      _emailChainManager(container.Get<EmailChainManager>()),
      _emailEntryManager(container.Get<EmailEntryManager>()),
      _taskGenerator(container.Get<TaskGenerator>()),
      _characterManager(container.Get<QuestCharacterManager>()),
      _characterGenerator(container.Get<QuestCharacterGenerator>()),
      _textBuilder(container.Get<QuestTextBuilder>()),
      _rewardGenerator(container.Get<TaskRewardGenerator>()),
      _taskManager(container.Get<TaskManager>()),
      _timeManager(container.Get<TimeManager>()),
      _questManager(container.Get<IQuestManager>()) {}

void QuestGenerator::LoadTables(Callback<> onLoaded) {
  // Written from the end backwards: the texts load last, after the task tables, and these after
  // the reward and character tables. Whether there are names is ignored here, since a sender that
  // can't be made shows up later as a null answer.
  const Callback<> loadTexts{*this, [=, this] { _characterGenerator.LoadTexts([=](bool) { onLoaded(); }); }};
  WhenLoaded({&_databaseManager.RoutineTaskRewards, &_databaseManager.BespokeCharacters},
             {*this, [=, this] { _taskGenerator.LoadTables(loadTexts); }});
}

void QuestGenerator::GenerateRandomQuest(int32_t difficulty, QuestType type, bool useBespokeNPC,
                                         IQuestManager::Answer callback, std::vector<std::string> currentQuestIDs) {
  const auto generate = [=, this] {
    const int32_t seed = DrawUnusedSeed();
    const auto currentTasks = _questManager.GetTasksForLoadedQuests(currentQuestIDs);
    const Draft draft{_taskGenerator.GenerateRandomTask(difficulty, seed, currentTasks), seed, type};
    // The callback is answered on both paths, so whoever asked doesn't wait in vain when no task
    // could be made.
    draft.Task ? FindSender(draft, useBespokeNPC, callback) : callback(nullptr);
  };
  LoadTables({*this, generate});
}

// Never 0, the mark of written senders.
int32_t QuestGenerator::DrawUnusedSeed() const {
  Random fresh;  // the shared one is where the last quest left it
  // Starting at 0 makes the loop run at least once. If task 123 exists, a draw of 123 is thrown
  // away, because the new task, quest, entries and chain would all take their IDs from that
  // number.
  int32_t seed = 0;
  while (seed == 0 || _taskManager.GetTaskInstance(ToText(seed))) seed = fresh.Next();
  return seed;
}

void QuestGenerator::FindSender(const Draft& draft, bool useBespokeNPC, const IQuestManager::Answer& callback) {
  const TaskInstance& task = *draft.Task;
  if (!useBespokeNPC) {
    // The lambda copies the draft, and with it a share in the task, so both are still there if the
    // sender comes after this method has returned.
    const auto write = [=, this](const auto& sender) { callback(WriteRequest(draft, sender.get())); };
    return _characterGenerator.Generate(draft.Seed, draft.Type->InteractionID, task.DogID, {*this, write});
  }
  const auto choose = [=, this](const QuestCharacterManager::Characters& senders) {
    // Seeding right before the pick ties the sender to the seed, and the reward is then drawn from
    // where this pick leaves the generator.
    Random::Shared().Seed(draft.Seed);
    callback(WriteRequest(draft, ListExtensions::RandomItem(senders)));
  };
  const auto dogID = task.IsDogTask() ? std::optional(task.DogID) : std::nullopt;
  _characterManager.GetBespokeCharactersByRequirements(task.EventID, dogID, {*this, choose});
}

// The reward's draw follows the sender's, and so belongs to the seed too.
std::shared_ptr<QuestInstance> QuestGenerator::WriteRequest(const Draft& draft, Maybe<const QuestCharacter> sender) {
  if (!sender) return nullptr;
  auto rewards = _rewardGenerator.GenerateRewardsForRoutineTask(*draft.Task);
  if (rewards.empty()) return nullptr;
  // The builder is given the seed itself, unlike the reward above, which takes the shared
  // generator as it finds it.
  auto textIDs = _textBuilder.BuildText(*sender, draft.Type->Context, draft.Type->InteractionID, draft.Seed);
  return textIDs ? Register(draft, *sender, std::move(rewards), std::move(*textIDs)) : nullptr;
}

std::shared_ptr<QuestInstance> QuestGenerator::Register(const Draft& draft, const QuestCharacter& sender,
                                                        std::vector<RewardBundleItem> rewards,
                                                        std::vector<std::string> textIDs) {
  const std::string id = ToText(draft.Seed);
  EmailEntry request(id + "_req", std::move(textIDs), draft.Task->UniqueID, std::move(rewards));
  request.IsReplyRequired = true;
  EmailEntry reply(id + "_rep", {EmailEntry::UsualReply}, "", {});
  reply.FromPlayer = true;

  const auto chain = std::make_shared<EmailChain>(id + "_chn", draft.Type->Description);
  // The chain keeps the IDs in this order, the request before the player's reply. It holds IDs
  // only, while the entries themselves are copied into the entry manager.
  for (const EmailEntry* entry : {&request, &reply}) {
    chain->AddEmailEntry(entry->EmailEntryID);
    _emailEntryManager.AddEntry(std::make_shared<EmailEntry>(*entry));
  }
  _emailChainManager.AddChain(chain);
  // A bespoke sender came out of the character manager, so only a generated one has to be added
  // for the quest's sender ID to be found.
  if (!sender.IsBespoke()) _characterManager.AddCharacter(std::make_shared<QuestCharacter>(sender));
  _taskManager.AddTask(draft.Task);
  const auto quest =
      std::make_shared<QuestInstance>(id, sender.ID, draft.Seed, chain->ID, draft.Kind, _timeManager.GetTime());
  // Added last, when the sender, task, chain and entries that it leads to are already with their
  // managers.
  _questManager.AddQuest(quest);
  return quest;
}
