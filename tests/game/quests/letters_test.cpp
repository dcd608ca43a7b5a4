/*
 * Follows letters from the loading of a quest through its tasks and entries to the payment and
 * removal, and checks their wording on the way. State is read through the fixture's shortcuts to
 * the game's managers, and SavedRecords shows whether anything of a quest stays in the saved game.
 * Read puts a letter together with the game's own formatters, and IsPlainText recognises traces of
 * unfinished formatting. Other tests cover failing commands, broken table rows, end times and
 * tables that load late.
 */
#include "app/commands/command_manager.h"
#include "quests/model/generation/quest_generator.h"
#include "quests/model/letters/email_entry_manager.h"
#include "quests/model/letters/quest_character_manager.h"
#include "quests/model/letters/quest_text_builder.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/model/tasks/task_manager.h"
#include "quests/model/tasks/task_text_formatter.h"
#include "quests/quests_installer.h"
#include "tests/game/quests/quest_fixture.h"

namespace {

using testing::Contains;
using testing::ContainsRegex;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

class Letters : public QuestTest {
 protected:
  static int64_t Coins() { return Get<GameServerData>().Currencies.SoftCurrency(); }

  // Subject and newest letter, as the computer puts them together.
  std::string Read(const QuestInstance& quest) {
    // The callbacks write into this local text, so they must all have run before the return. Three
    // line ends prove that sender, title and body each arrived once.
    std::string text;
    const Callback<std::string> add = [&](const std::string& part) { text += part + "\n"; };
    Get<QuestCharacterManager>().GetCharacterByID(quest.CharID, [&](Maybe<const QuestCharacter> sender) {
      const auto task = Chains().GetCurrentTaskForChain(quest.ChainID);
      const auto& keys = Chains().GetCurrentEntryForChain(quest.ChainID)->TextIDs;
      auto& formatter = Get<TaskTextFormatter>();
      add(formatter.GetSenderName(*sender));
      formatter.FormatText(Chains().GetEmailChain(quest.ChainID)->Title, sender, task.get(), add);
      formatter.FormatText(Get<QuestTextBuilder>().LocaliseQuestText(keys, *sender), sender, task.get(), add, true);
    });
    EXPECT_EQ(std::ranges::count(text, '\n'), 3) << text;
    return text;
  }
  // Rejects open brackets and underscores left from placeholders and keys, the notice of a key not
  // found, and a lost space between sentences, as in "sit.Good" or a tag directly followed by a
  // capital.
  static auto IsPlainText() { return Not(ContainsRegex("\\[|_|Key not found|[a-z][.!?][A-Z]|>[A-Z]")); }
};

TEST_F(Letters, ALetterIsPaidOnceAndLeavesNothingBehind) {
  // Loading the same quest twice must leave one.
  Play("enter", "command loadquest MackC1P1Email1", "command loadquest MackC1P1Email1");
  ASSERT_THAT(QuestIDs(), ElementsAre("MackC1P1Email1"));
  EXPECT_TRUE(Chains().CheckAllEmailsForAlert());

  ListenToDeeds();
  Get<RoutineQuestManager>().OutcomeAmmountBuff = 1;  // not for stories
  const int64_t coins = Coins();
  const auto quest = Quests().ActiveQuests()[0];
  const auto entry = Chains().GetCurrentEntryForChain(quest->ChainID);
  // Claims the same entry twice. The coins rise by 40 once, so neither the second claim nor the
  // buff set above adds anything.
  for (int taps = 0; taps < 2; ++taps) Get<EmailClaimManager>().ClaimAndCompleteEntry(quest, entry);
  EXPECT_EQ(Coins(), coins + 40);
  EXPECT_THAT(TakeDeeds(), ElementsAre("QUEST_COMPLETED_ANY", "COLLECT_SC"));
  EXPECT_FALSE(Chains().IsEmailChainCompleted(quest->ChainID));

  // With everything read, an unread letter can come from nothing but the entry activated next.
  Chains().MarkAllChainsRead();
  Chains().ActivateNextEntry(quest->ChainID);
  EXPECT_TRUE(Chains().CheckAnyEmailUnread());
  Answer(quest->ID);
  EXPECT_EQ(SavedRecords(), 0);
  EXPECT_FALSE(Chains().CheckAllEmailsForAlert());
}

TEST_F(Letters, ATaskCountsItsOwnDeedsAcrossARestartAndABuffRaisesOnlyTheCopyOfItsReward) {
  LoadGame("mack");
  Play("command loadquest StoryPostman", "command loadquest DailyTaskMessage");
  Chains().MarkAllChainsRead();
  std::vector<std::string> heard;
  Get<TaskManager>().OnQuestRequirementObserved.Add(*this, [&](const auto& task, auto, int32_t, bool isDone) {
    heard.push_back(task->TaskTypeID + ToText(task->ObservedCount) + (isDone ? "!" : ""));
  });
  // Of these four deeds the last one counts, taking the task from 0 to 2. The general target, the
  // lower-case name and the amount 0 are passed over, or more would be heard.
  Play("deed FEED_ANY_ANY", "deed feed_any_dog001", "deed FEED_ANY_DOG001 0", "deed FEED_ANY_DOG001 2");
  EXPECT_FALSE(Chains().CheckAllEmailsForAlert());
  Play("visit DOG001", "pet DOG001 6", "deed PET_ANY");
  EXPECT_THAT(heard, ElementsAre("FEED_DOG2", "PET_ANY1!"));
  EXPECT_TRUE(Chains().CheckAllEmailsForAlert());

  Restart();
  EXPECT_THAT(Play("enter", "quests"), HasSubstr("for FEED_ANY_DOG001 2/3"));
  ListenToDeeds();
  // 50 coins raised by a quarter are 62.5, paid as 62. The active entry shows the raised amount,
  // while the table's row must keep its 50 for later letters.
  Get<RoutineQuestManager>().OutcomeAmmountBuff = 0.25f;
  const int64_t coins = Coins();
  Answer("DailyTaskMessage");
  EXPECT_EQ(Coins(), coins + 62);
  EXPECT_THAT(TakeDeeds(), Contains("EMAIL_TASK_CLAIMED"));
  EXPECT_EQ(Chains().GetEmailEntry("DailyTaskMessage_1")->Rewards[0].ItemCount, 62);
  EXPECT_EQ(Tables().BespokeEmailEntries.GetItemSynchronous("DailyTaskMessage_1")->Rewards[0].ItemCount, 50);
}

TEST_F(Letters, TheStoryRunsThroughTenLettersEvenWhenItsRequestIsSwapped) {
  LoadVillage();
  EXPECT_THAT(TakeExceptions(), IsEmpty());
  // Swaps the request in the middle of the story, which must go on all the same.
  Get<RoutineQuestManager>().RefreshQuest("ForcedTidy");
  const auto story = [] {
    const auto quests = Quests().ActiveQuests();
    const auto found = std::ranges::find(quests, QuestType::Story, &QuestInstance::Type);
    return found == quests.end() ? nullptr : *found;
  };
  std::set<std::string> told;
  // The limit of 50 ends the loop should the story never finish. The set counts different letters,
  // so a repeated one does not help to reach ten.
  for (int letters = 0; letters < 50 && story(); ++letters) {
    told.insert(story()->ID);
    EXPECT_THAT(Read(*story()), IsPlainText());
    Answer(story()->ID);
  }
  EXPECT_GE(told.size(), 10u);
  EXPECT_THAT(Warnings(), IsEmpty());
}

TEST_F(Letters, GeneratedRequestsReadAsSentences) {
  LoadVillage();
  // Opens what some requests depend on, since the end of the test expects every task type in the
  // table to have turned up.
  Play("command unlocktemp LiveStream", "command setlevel 20");
  std::set<std::string> types;
  for (int i = 0; i < 400; ++i) {
    Get<QuestGenerator>().GenerateRandomQuest(i % 3, QuestType::Routine, false, [&](const auto& quest) {
      ASSERT_TRUE(quest);
      types.insert(Quests().GetTaskForLoadedQuest(quest->ID)->TaskTypeID);
      EXPECT_THAT(Read(*quest), IsPlainText());
      // Comes last, because the task and the text are looked up through the loaded quest.
      Quests().DeleteQuest(quest->ID, true);
    });
  }
  EXPECT_EQ(types.size(), Tables().TaskTypes.Count());
}

TEST_F(Letters, EmojisComeAsOftenAsTheSenderLikes) {
  Play("enter");
  const auto text = [](int32_t love) {
    const std::vector<std::string> keys = {"QUEST_HELLO_DRY_CASUAL_1", "QUEST_BYE_CHEERFUL_CASUAL_1"};
    // The last value, love, decides the number of hearts: 0 gives none and 2 gives two.
    return Get<QuestTextBuilder>().LocaliseQuestText(keys, {"ch_1", 1, "Ann", {}, {}, "", "", love});
  };
  EXPECT_EQ(text(0), "So. You are the best! ");
  EXPECT_EQ(text(2), R"(So. You are the best! <sprite name="red-heart"><sprite name="red-heart">)");
}

TEST_F(Letters, AFailingLineStopsTheRestButAMissingTaskDoesNot) {
  Play("enter");
  // Runs the lines as entry "E1" and returns the milestones they unlocked, with a dot if the end
  // was reported. "A." is a full run, "A" one that stopped after unlocking A.
  const auto run = [](std::deque<std::string> lines) {
    bool isDone = false;
    Get<GameServerData>().UnlockedMilestones.clear();
    Get<EmailEntryManager>().RunAllCommands(lines, "E1", [&] { isDone = true; });
    return Join(Get<GameServerData>().UnlockedMilestones, " ") + (isDone ? "." : "");
  };
  EXPECT_EQ(run({"UNLOCK [THIS]", "", " ", "unlock Flavor", "unlock B", "lock B"}), "E1 Flavor.");
  EXPECT_EQ(run({"attachtask 5 [THIS]", "attachcustomtask [THIS] 0 NONE 1", "loadquest NONE", "unlock A"}), "A.");
  // Each line is broken in its own way, by an unknown command, too few arguments or a wrong value.
  // B must stay locked, and the error must name the line.
  for (const char* line : {"bark", "unlock", "attachcustomtask E1 0 PET_ANY", "genquest hard", "genquest 1 maybe"}) {
    EXPECT_EQ(run({"unlock A", line, "unlock B"}), "A") << line;
    EXPECT_TRUE(Log->Contains(LogLevel::Error, line));
  }
  EXPECT_EQ(SavedRecords(), 0);
}

TEST_F(Letters, QuestsEndWithTheirTimeAndBrokenOnesNeverBegin) {
  Play("enter");
  // TORN lists an entry that does not exist, SOON below has an unreadable end time, and MUTE names
  // an unknown chain. A and B are sound and end after an hour and half an hour.
  SetRows(Tables().BespokeEmailChains, R"({"ID": "A", "EmailEntries": ["DailyTaskMessage_1"]},
      {"ID": "B", "EmailEntries": ["ForcedBake_1"]}, {"ID": "TORN", "EmailEntries": ["StoryVet_1", "NONE"]})");
  SetRows(Tables().BespokeQuests, R"({"ID": "A", "ChainID": "A", "EndTimeString": "time 01:00:00"},
      {"ID": "B", "ChainID": "B", "EndTimeString": "time 00:30:00"}, {"ID": "TORN", "ChainID": "TORN"},
      {"ID": "SOON", "ChainID": "A", "EndTimeString": "soon"}, {"ID": "MUTE", "ChainID": "NONE"})");
  for (const char* id : {"TORN", "SOON", "MUTE", "NONE"}) {
    // Tells a callback that reported no quest from one that was not called, which would leave this
    // empty.
    std::optional<bool> hasBegun;
    Quests().LoadBespokeQuest(id, [&](const auto& quest) { hasBegun = quest != nullptr; });
    EXPECT_EQ(hasBegun, false) << id;
    EXPECT_EQ(SavedRecords(), 0) << id;
  }

  std::vector<std::string> removed;
  Quests().OnQuestRemoved.Add(*this, [&](const auto& quest) { removed.push_back(quest->ID); });
  // After 600 seconds both quests still run. The 3600 added below make 70 minutes, past both ends,
  // and B goes first because it ends first, though A was loaded first.
  Play("command loadquest A", "command loadquest B", "clock +600", "frames 1");
  // The task is attached twice to B's letter, and the final count of 0 shows that neither leaves a
  // record behind.
  for (int tasks = 0; tasks < 2; ++tasks) Play("command attachcustomtask ForcedBake_1 0 PET_ANY 1");
  EXPECT_THAT(removed, IsEmpty());
  Play("clock +3600", "frames 1");
  EXPECT_THAT(removed, ElementsAre("B", "A"));
  EXPECT_EQ(SavedRecords(), 0);
}

TEST_F(Letters, ALetterWaitsForTheTableOfItsTask) {
  Play("enter");
  // A container of its own below the scene's, with fresh tables and quest models, so that loading
  // can be watched from the beginning.
  Container fresh(&Scenes::Current().GetContainer());
  fresh.Bind<DatabaseManager>();
  fresh.Bind<CommandManager>();
  InstallQuestModels(fresh);
  fresh.Start();
  fresh.Get<DatabaseManager>().SetupDatabase({});
  ASSERT_TRUE(PlayUntil([&] { return fresh.Get<DatabaseManager>().SetupComplete(); }, 2));

  // Asks twice while the table of task types is still empty, as the next check confirms. The
  // letter has to wait for it and then arrive once, with one task.
  for (int times = 0; times < 2; ++times) fresh.Get<IQuestManager>().LoadBespokeQuest("StoryVet");
  ASSERT_EQ(fresh.Get<DatabaseManager>().TaskTypes.Count(), 0);
  ASSERT_TRUE(PlayUntil([] { return SavedRecords() > 0; }, 2));
  EXPECT_THAT(QuestIDs(), ElementsAre("StoryVet"));
  EXPECT_EQ(Saved().ActiveTasks.size(), 1);
  EXPECT_FALSE(Get<EmailEntryManager>().IsEmailRequirementsMet("StoryVet_1"));
}

}  // namespace
