/*
 * Tests how requests are generated, placed in three slots, swapped and replaced after a rest. The
 * tests load a saved game, cut the tables down to a few rows to force a case, then move the clock
 * and play frames before they look at the slots. Much is read from the saved data itself, where
 * leftovers of a deleted or failed quest would show. Others fix the random seed and compare what
 * is generated as text.
 */
#include "app/commands/command_manager.h"
#include "content/texts/name_manager.h"
#include "engine/core/log/errors.h"
#include "quests/model/generation/quest_generator.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/quests_installer.h"
#include "tests/game/quests/quest_fixture.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

class Requests : public QuestTest {
 protected:
  static RoutineQuestManager& Routine() { return Get<RoutineQuestManager>(); }
  // Slots count from 0 and the index is not checked; in the village, slot 1 starts with
  // ForcedBake.
  static std::string InSlot(std::size_t slot) { return Saved().RoutineQuestData.CurrentIDs[slot]; }
};

TEST_F(Requests, ThreeWrittenOnesComeFirstAndASlotRestsBeforeItsNext) {
  LoadGame("mack");
  Play("seconds 0.2");
  // Before the tutorials are over the callback must not run, so its body fails the test.
  Routine().RefreshCompletedQuest([] { ADD_FAILURE() << "before the tutorials' end"; });
  EXPECT_THAT(QuestIDs(), IsEmpty());
  LoadGame("village");
  ASSERT_THAT(Routine().CurrentQuestIDs(), ElementsAre("DailyTaskMessage", "ForcedBake", "ForcedTidy"));
  EXPECT_TRUE(Routine().IsTimeForANewQuest());

  Finish("ForcedBake");
  Play("frames 1");
  EXPECT_FALSE(Routine().IsTimeForANewQuest());
  EXPECT_NEAR(Routine().NextQuestTime().TotalMinutes(), 16, 0.01);
  // The rest lasts 16 minutes, or 960 seconds. After 950 the slot is still empty; 11 more make 961
  // and it is filled.
  Play("clock +950", "frames 1");
  EXPECT_EQ(InSlot(1), "");
  Play("clock +11", "frames 1");
  // The names of the sender, the chain, the request and the reply are all built from the quest's
  // ID. The text of all quests is kept to compare it after the restart.
  const std::string id = InSlot(1), before = Play("quests");
  EXPECT_THAT(before, HasSubstr(id + " from ch_" + id + " at " + id + "_req"));
  EXPECT_THAT(Chains().GetEmailChain(id + "_chn")->EmailEntries, ElementsAre(id + "_req", id + "_rep"));

  Restart();
  EXPECT_EQ(Play("enter", "quests"), before);
  // The flag has the slots filled anew on the next frame. Three different contexts show that the
  // tasks are unlike each other, and exactly three characters show that the senders of replaced
  // quests are gone.
  Saved().ResetRoutine = true;
  Play("frames 1");
  std::set<TaskContext> contexts;
  for (const auto& task : Quests().GetTasksForLoadedQuests(Routine().CurrentQuestIDs()))
    contexts.insert(Tables().TaskTypes.GetItemSynchronous(task->TaskTypeID)->Context);
  EXPECT_THAT(contexts, SizeIs(3));
  EXPECT_THAT(Saved().GeneratedCharacters, SizeIs(3));

  for (const std::string& quest : QuestIDs()) Quests().DeleteQuest(quest, true);
  EXPECT_EQ(SavedRecords(), 0);
}

TEST_F(Requests, ASwapIsFreeAfterHoursAndAVideoStaysSpentForTheQuestItBrought) {
  LoadVillage();
  // This is just over four hours (14400 seconds), too soon for a free swap until the buff shortens
  // the wait.
  Play("clock +14500", "frames 1");
  EXPECT_FALSE(Routine().IsQuestSkipFree(InSlot(0)));
  Routine().RefreshTimerBuff = 1;
  EXPECT_TRUE(Routine().IsQuestSkipFree(InSlot(0)));
  // Asking about a quest that is in none of the slots is an error, not a plain no.
  EXPECT_THROW(Routine().IsQuestSkipAd("StoryPostman"), ArgumentError);

  int swaps = 0;
  // The quest brought by a video cannot be swapped by video again, while the other slots keep
  // their chance. The ordinary swap below gives the slot its video back.
  Routine().RefreshQuestAdWatch(InSlot(0), [&] { ++swaps; });
  Play("frames 2");
  EXPECT_FALSE(Quests().GetPreloadedQuestByID("DailyTaskMessage"));
  EXPECT_FALSE(Routine().IsQuestSkipFree(InSlot(0)));
  EXPECT_FALSE(Routine().IsQuestSkipAd(InSlot(0)));
  EXPECT_TRUE(Routine().IsQuestSkipAd(InSlot(1)));
  Routine().RefreshQuest(InSlot(0), [&] { ++swaps; });
  EXPECT_TRUE(Routine().IsQuestSkipAd(InSlot(0)));
  // Neither call has anything to swap, one quest being in no slot and none being completed, so the
  // callbacks must not run and the count stays at 2.
  Routine().RefreshQuest("StoryPostman", [&] { ++swaps; });
  Routine().RefreshCompletedQuest([&] { ++swaps; });
  EXPECT_EQ(swaps, 2);
}

TEST_F(Requests, AFailedGenerationLeavesNothingAndIsTriedAgain) {
  LoadVillage();
  for (const std::string& quest : QuestIDs()) Quests().DeleteQuest(quest, true);
  Play("frames 1");
  // Writes texts with one opening and two bodies, the first of which has no tags. The second
  // becomes usable only when a personality joins its formality, so a call without bodyTags leaves
  // no body to choose.
  const auto write = [](const std::string& bodyTags, const std::string& suffixes) {
    Tables().QuestTextDataBlob.ReadText(R"({"DataValid": true, "prefixTexts": [{"_contextString": "Dog"}],
        "bodyTexts": [{"_taskTypeID": "PET_ANY"}, {"_taskTypeID": "PET_ANY", "_formalities": ["Casual"])" +
                                        bodyTags + R"(}], "suffixTexts": [)" + suffixes + "]}");
  };
  const std::string tags = R"(, "_personalities": ["Dry"])", suffix = R"({"_contextString": "Dog"})";
  // The 1000 seconds outlast the 960 of a slot's rest, so a new attempt is due each time. No
  // letter, task or character of the broken attempt may stay in the save.
  const auto expectNothing = [&](const char* lacking) {
    Play("clock +1000", "frames 2");
    EXPECT_EQ(SavedRecords(), 0) << "without " << lacking;
  };
  // Each step repairs the lack before it and leaves the next one, so generation gets one stage
  // further every time: type, body, farewell, reward.
  SetRows(Tables().TaskTypes, R"({"ID": "PET", "_contextString": "Dog", "UnlockRequired": "MOON"})");
  expectNothing("a type");
  SetRows(Tables().TaskTypes, R"({"ID": "PET", "_contextString": "Dog", "InteractionID": "PET_ANY"})");
  write("", suffix);
  expectNothing("a body with tags");
  write(tags, "");
  expectNothing("a farewell");
  write(tags, suffix);
  SetRows(Tables().RoutineTaskRewards, R"({"ID": "MOON_CAKE", "ItemTypeString": "Item"})");
  expectNothing("a reward");

  SetRows(Tables().RoutineTaskRewards, R"({"ID": "DONATION_TIME_S", "ItemTypeString": "SC",
      "OneStarTaskValue": 600, "TwoStarTaskValue": 600, "ThreeStarTaskValue": 600})");
  // The clock is not moved here: after a failure, a frame is enough for the next try.
  Play("frames 1");
  ASSERT_THAT(Routine().CurrentQuestIDs(), SizeIs(3));
  const RewardBundleItem reward = Chains().GetCurrentRewardForChain(InSlot(0) + "_chn").at(0);
  EXPECT_EQ(reward.ItemID, "SC");
  // The 600 in the table is a value to be converted, so it must not turn up as the amount itself.
  EXPECT_THAT(reward.ItemCount, testing::AllOf(testing::Gt(0), testing::Ne(600)));
}

TEST_F(Requests, OneSeedGivesOneQuestWhetherTheTablesAreLoadedOrNot) {
  LoadVillage();
  // The child container has table, command, name and quest models of its own, so the first run
  // starts with tables that are not loaded and the second finds them loaded. The finished quest
  // still lands in the scene's save, where the lambda reads it.
  Container fresh(&Scenes::Current().GetContainer());
  fresh.Bind<DatabaseManager>();
  fresh.Bind<CommandManager>();
  fresh.Bind<NameManager>();
  InstallQuestModels(fresh);
  SetRows(fresh.Get<DatabaseManager>().TaskTypes,
          R"({"ID": "PET", "_contextString": "Dog", "InteractionID": "PET_DOGID_ANY"})");
  const auto generate = [&] {
    Random::SeedAll(5);
    const auto generator = fresh.Make<QuestGenerator>();
    std::shared_ptr<QuestInstance> quest;
    generator->GenerateRandomQuest(1, QuestType::Routine, false, [&](const auto& made) { quest = made; });
    // The comma operator draws a shared random number at each check and then tests the quest.
    // Waiting longer for tables therefore uses up more numbers, and the result must not depend on
    // that.
    PlayUntil([&] { return Random::Shared().Next(), quest != nullptr; }, 2);
    const std::string made = WriteJson(*Chains().GetCurrentEntryForChain(quest->ChainID)) +
                             WriteJson(*Saved().ActiveTasks.back()) + WriteJson(*Saved().GeneratedCharacters.back());
    // Without this the second run would find the first quest still in the save.
    Quests().DeleteQuest(quest->ID, true);
    return made;
  };
  const std::string first = generate();
  EXPECT_THAT(first, HasSubstr("PET_DOG001_ANY"));
  EXPECT_EQ(generate(), first);

  std::set<std::string> tasks;
  for (int times = 0; times < 5; ++times) {
    Play("frames 1", "command genattachtask ForcedBake_1 2 7");
    // The shared generator is seeded differently before each following command. The set keeps one
    // entry, so the task depends on the 7 given to the command and not on the shared state.
    Random::Shared().Seed(times);
    tasks.insert(WriteJson(*Saved().ActiveTasks.back()));
  }
  EXPECT_THAT(tasks, SizeIs(1));
  EXPECT_EQ(Quests().GetTaskForLoadedQuest("ForcedBake")->UniqueID, "7");
}

TEST_F(Requests, TasksAreFilledFromTheirTemplatesAndUnlikeTheCurrentOnes) {
  LoadGame("mack");
  auto& generator = Get<TaskGenerator>();
  SetRows(Tables().TaskTypes, R"({"ID": "A", "_contextString": "Dog", "InteractionID": "F_CHAINID_DOGID_Z"},
      {"ID": "B", "_contextString": "Dog", "InteractionID": "TREATID+ITEMID", "Difficulty3CheckValue": 9},
      {"ID": "C", "_contextString": "Shop"}, {"ID": "D", "_contextString": "Kitchen", "UnlockRequired": "MOON"})");
  // Gathers the types drawn over 40 seeds, so a type that is possible is very likely to show up at
  // least once.
  const auto typesBeside = [&](std::vector<std::string> current) {
    std::vector<std::shared_ptr<TaskInstance>> tasks;
    for (const std::string& type : current) tasks.emplace_back(std::make_shared<TaskInstance>())->TaskTypeID = type;
    std::set<std::string> types;
    for (int seed = 0; seed < 40; ++seed) types.insert(generator.GenerateRandomTask(0, seed, tasks).Type->ID);
    return types;
  };
  // A takes the Dog context, which rules out B as well and leaves C. With both contexts taken, a
  // type not in use is enough, which is B. When all three are in use, any of them may come again.
  // D stays out because it is locked.
  EXPECT_THAT(typesBeside({"A"}), ElementsAre("C"));
  EXPECT_THAT(typesBeside({"A", "C"}), ElementsAre("B"));
  EXPECT_THAT(typesBeside({"A", "B", "C"}), ElementsAre("A", "B", "C"));
  // Asked for by its context, D is given although MOON is not unlocked.
  EXPECT_EQ(generator.GenerateRandomTask(0, 1, TaskContext::Kitchen).Type->ID, "D");

  const auto describe = [](const TaskInstance& task) {
    return Format("{0} {1} {2},{3},{4}", {task.EventID, task.EventCount, task.DogID, task.TargetID, task.ChainID});
  };
  const auto filled = [&](const char* type, int32_t difficulty, int32_t seed) {
    return describe(*generator.GenerateRandomTask(difficulty, seed, *Tables().TaskTypes.GetItemSynchronous(type)).Task);
  };
  // The words CHAINID and DOGID are replaced inside the template, while F and Z stay as they are.
  for (int seed = 0; seed < 8; ++seed) EXPECT_EQ(filled("A", 3, seed), "F_Biscuits_DOG001_Z 0 DOG001,,Biscuits");
  // Difficulty counts from 0, so 2 reads Difficulty3CheckValue and gives 9.
  EXPECT_EQ(filled("B", 2, 1), "FOOD_BISCUITS_T0+TOY_BALL_T0 9 ,TOY_BALL_T0,");

  // Z=END replaces the Z of the template. An argument with no equals sign, or with two as in
  // F=a=b, is passed over, so the F remains.
  Play("command attachcustomtask E 1 A 4 DogID=DOG014 chainid=Tins Z=END Z F=a=b");
  EXPECT_EQ(describe(*Saved().ActiveTasks.back()), "F_Tins__END 4 ,,Tins");
}

TEST_F(Requests, AVillagerAsksForWhatTheyLikeBest) {
  LoadGame("mack");
  SetRows(Tables().TaskTypes, R"({"ID": "PET", "_contextString": "Dog", "InteractionID": "PET_DOGID_ANY"})");
  EXPECT_EQ(Play("command genquest", "quests"), "");
  SetRows(Tables().TaskTypes, R"({"ID": "PET", "_contextString": "Dog", "InteractionID": "PET_ANY"})");
  Play("command genquest 1");
  ASSERT_THAT(QuestIDs(), SizeIs(1));
  // The sender comes from the table of characters and likes this very task, so no character is
  // generated for the save, and the quest takes none of the three slots.
  EXPECT_EQ(Tables().BespokeCharacters.GetItemSynchronous(Saved().QuestInstances[0]->CharID)->FavTaskType(), "PET_ANY");
  EXPECT_THAT(Saved().GeneratedCharacters, IsEmpty());
  EXPECT_FALSE(Routine().IsInSlot(QuestIDs()[0]));
}

}  // namespace
