/*
 * Plays the computer's windows as a player would: reading and answering letters, swapping
 * requests, filling empty slots, opening chests and following the to-do list. Most tests load the
 * village, open the computer by its button and then compare the rows, bubbles or actions on screen
 * with the purse and the save. Deeds are often reported directly, and the clock is moved by
 * command to let rests and deadlines pass. The waits between taps matter, because some checks
 * catch a window or a letter halfway through its animation.
 */
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "economy/model/buffs/buff_manager.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/quests/windows/computer_fixture.h"
#include "tests/game/videos.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "ui/items/inventory_item_view.h"

namespace {

using testing::_;
using testing::Contains;
using testing::ContainsRegex;
using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::IsSupersetOf;
using testing::Not;
using testing::SizeIs;
using testing::StartsWith;

class Computer : public QuestWindowTest {
 protected:
  void OpenInVillage() {
    LoadVillage();
    Tap("ComputerButton");
  }
  static std::string InSlot(std::size_t slot) { return Saved().RoutineQuestData.CurrentIDs[slot]; }
  // Being registered is not enough: a target covered by an open letter is inactive and counts as
  // missing.
  static bool HasTarget(std::string_view id) {
    const auto target = Get<IGuidanceTargetRegistry>().GetGuidanceByID(id);
    return target && target->IsActiveInHierarchy();
  }
  // Taps on through the reward screens, as their number is not known here. The limit of 40 keeps a
  // window that never closes from hanging the test, and the assertion then reports it.
  void OpenChest() {
    Play("tap ClaimButton", "until RewardBigCanvas");
    for (int taps = 0; taps < 40 && IsOpen(UIScene::RewardBigUI); ++taps) Tap("200,300", 0.6);
    ASSERT_FALSE(IsOpen(UIScene::RewardBigUI));
  }
};

TEST_F(Computer, ANewGameReadsAndAnswersItsFirstLetter) {
  Play("enter", "hud COMPUTER", "seconds 0.3");
  EXPECT_THAT(Rows(), IsEmpty()) << "nothing is sold before requests begin";
  EXPECT_THAT(TextsIn(Shown("List")), ElementsAre(StartsWith("No letters")));
  Play("command loadquest MackC1P1Email1", "frames 5");
  EXPECT_THAT(Rows(), IsEmpty()) << "until the next rebuild";
  Play("tap CloseUIButton", "seconds 0.31", "hud COMPUTER", "seconds 0.6");  // while the last one is still going
  EXPECT_THAT(TextsIn(Shown("List")), ElementsAre("!", "Wren Ashby", "The full report", "Story", "x40"));
  EXPECT_TRUE(HasTarget("MESSAGE_MackC1P1Email1") && HasTarget("MESSAGE_REQUESTS_BUTTON"));

  // Deeds are recorded from here on, so opening the computer is not in the list checked at the
  // end.
  ListenToDeeds();
  const int32_t coins = Purse().SoftCurrency();
  Tap(Row("MackC1P1Email1"));
  EXPECT_THAT(Bubbles(), ElementsAre(StartsWith("Bagel has four breakfasts")));
  EXPECT_TRUE(HasTarget("MESSAGE_REPLY_BUTTON") && HasTarget("MESSAGE_CLOSE_BUTTON"));
  EXPECT_FALSE(HasTarget("MESSAGE_MackC1P1Email1") || HasTarget("MESSAGE_REQUESTS_BUTTON")) << "they are covered";
  Tap("ReplyButton");
  EXPECT_THAT(Bubbles(), ElementsAre(_, "You are appointed. Leave the whistle at home."));
  EXPECT_FALSE(HasTarget("MESSAGE_REPLY_BUTTON"));
  EXPECT_EQ(Purse().SoftCurrency(), coins + 40);
  // The quest has left the save as soon as the reply is sent, although the conversation is still
  // open to read.
  EXPECT_EQ(SavedRecords(), 0u);
  Tap("DeleteButton");
  EXPECT_THAT(TextsIn(Shown("List")), ElementsAre(StartsWith("No letters")));
  // Being paid reports deeds of its own; these are taken out so that only those of the letter are
  // compared in order.
  Deeds.erase(std::ranges::remove(Deeds, "COLLECT_SC").begin(), Deeds.end());
  EXPECT_THAT(Deeds, ElementsAre("OPEN_EMAIL(MackC1P1Email1)", "MESSAGE_OPEN_TAPPED", "QUEST_COMPLETED_ANY",
                                 "QUEST_COMPLETED_ANY", "MESSAGE_REPLY_TAPPED"));
}

TEST_F(Computer, CareSlidesItsNoticesInAndRepliesPayAcrossARestart) {
  LoadVillage();
  // Waits for the notice to slide in, copies its texts, and then lets the small reward window
  // close so that it is not in the way of the next action.
  const auto notice = [this] {
    Play("seconds 1.6");
    const Texts texts = TextsIn(Shown("Holder/Requirement"));
    PlayUntil([] { return !IsOpen(UIScene::RewardSmallUI); }, 12);
    return texts;
  };
  Play("visit DOG001", "pet DOG001 3");
  EXPECT_THAT(notice(), ElementsAre("Stroke any dog ×1", "1/1"));
  Tap("FoodButton");
  // The position is read before the press, because the treat is lifted and carried from there on.
  const Vector2 treat = Shown("Page/List").GetInChildren<InventoryItemView>()->Owner().Position();
  const std::string muzzle = OnScreen(ViewOf("DOG001").GetInteractPos());
  Play("press " + OnScreen(treat), "move " + OnScreen(treat + Vector2{0, 150}), "move " + muzzle, "seconds 0.3",
       "release " + muzzle, "seconds 0.3", "key Escape");
  EXPECT_THAT(notice(), ElementsAre("Give Mack a treat ×3", "1/3"));
  Play("command spawnmess mess_poop", "seconds 0.5");
  // The newest mess is the last child. It is moved to a fixed place beside the dog, so the taps
  // hit it wherever it was spawned.
  Object& mess = *Scenes::FindObject("CleanupItemViews")->Children().back();
  mess.SetPosition(Vector2(ViewOf("DOG001").Owner().Position()) + Vector2{-450, 400});
  for (int taps = 0; taps < 2; ++taps) Tap(OnScreen(Vector2(mess.Position()) + Vector2{90, 30}), 0.4);
  EXPECT_THAT(notice(), ElementsAre("Clear up a mess ×1", "1/1"));

  Reopen();
  // The story stands on top, and the requests follow from the last slot to the first.
  EXPECT_THAT(Rows(), ElementsAre("StoryPostman", "ForcedTidy", "ForcedBake", "DailyTaskMessage"));
  EXPECT_EQ(Play("text " + Part("StoryPostman", "Progress")), "1/3");
  const int32_t coins = Purse().SoftCurrency();
  Reply("DailyTaskMessage");
  Reply("ForcedTidy");
  EXPECT_EQ(Purse().SoftCurrency(), coins + 130);
  // Two slots are empty now, but they share a single placeholder.
  EXPECT_THAT(Rows(), ElementsAre("StoryPostman", "ForcedBake", "..."));
  EXPECT_TRUE(HasTarget("MESSAGE_ForcedBake"));
  EXPECT_FALSE(Shows("ForcedBake", "Badge")) << "read, and not done";

  Reopen();
  // Each of the two requests answered brought one star, and both are still there after the
  // restart.
  EXPECT_EQ(Saved().RewardBoxStars, 2);
  Play("clock +1000", "seconds 0.5");
  // The two new requests stand above ForcedBake, which has been read.
  ASSERT_THAT(Rows(), ElementsAre("StoryPostman", InSlot(2), InSlot(0), "ForcedBake"));
  // A missing text, an unfilled bracket or a raw key with an underscore would show that a
  // generated letter was not put together fully.
  EXPECT_THAT(TextsIn(Shown("List")), Each(Not(ContainsRegex("Key not found|\\[|_"))));
  for (const std::string& id : {InSlot(0), InSlot(2)})
    EXPECT_TRUE(Shows(id, "Portrait/RandomPortraitFromSeed/Head")) << id;
  // The name is taken from the row first, to make sure the open letter shows the same sender.
  const std::string sender = Play("text " + Part(InSlot(0), "Sender"));
  Tap(Row(InSlot(0)));
  EXPECT_EQ(Play("text TopSection/Name"), sender);
  EXPECT_THAT(TextsIn(Shown("Conversation")), Each(Not(ContainsRegex("Key not found|\\[|_"))));
  EXPECT_THAT(Actions(), ElementsAre(StartsWith("Still to do")));

  Tap("TopSection/CloseButton");
  std::set<std::string> answers;
  for (const std::string& id : {InSlot(0), InSlot(2)}) {
    DoTask(id);
    Tap(Row(id));
    Tap("ReplyButton");
    answers.insert(Bubbles().back());
    Tap("DeleteButton");
  }
  EXPECT_THAT(answers, SizeIs(2)) << "each task has its own";
  EXPECT_THAT(answers, Each(Not(HasSubstr("Key not found"))));

  Play("key Escape", "seconds 1", "command genquest 1", "seconds 1", "hud COMPUTER", "seconds 1");  // a villager's
  // The villager's quest is the last one in the save, as it has just been generated.
  const std::string villagers = Saved().QuestInstances.back()->ID;
  DoTask(villagers);
  Tap(Row(villagers));
  Tap("ReplyButton");
  // A villager has an answer of their own instead of the general one.
  EXPECT_THAT(Bubbles().back(), Not(HasSubstr("Done, with pleasure")));
}

TEST_F(Computer, AShortLetterIsReadWhileANoticeStands) {
  LoadVillage();
  // Finishes the story's task by a deed, so its notice is still standing when the letter is
  // opened.
  Play("deed FEED_ANY_DOG001 3");
  Tap("ComputerButton");
  Tap(Row("StoryPostman"));
  Play("seconds 0.5");
  const Rect notice = Script::BoundsOf(Shown("Holder/Requirement"));
  // The notice must leave the heading, the messages and the buttons free.
  for (const std::string part : {"TopSection", "Messages/Viewport/Content", "BottomSection"})
    EXPECT_FALSE(notice.Overlaps(Script::BoundsOf(Shown(part)))) << part;
}

TEST_F(Computer, ADogRestsWhereAListLeavesRoom) {
  OpenInVillage();
  Play("seconds 1");
  // The picture is shown only if the content leaves space: the list of the village is too long, a
  // short conversation is not.
  EXPECT_FALSE(IsShown("List/Resting/Picture")) << "its rows reach down to it";
  Tap(Row("StoryPostman"));
  EXPECT_TRUE(IsShown("Messages/Resting/Picture"));
}

TEST_F(Computer, WhatLeavesOvenAndBenchCountsAndALongListScrollsToIt) {
  LoadVillage();
  Play(R"(load {"GameplayData":{"ActiveButtons":1073741823},"ZoneData":{"CurrentZone":"ZONE_INDOOR"},)"
       R"("RecipeData":{"OvenQueueSize":3,"WorkshopQueueSize":3}})");
  // Brings the list to six rows, too many to be seen at once, and gives the daily letter a baking
  // task for the oven to fulfil.
  Play("command loadquest StoryCarpenter", "command loadquest StoryVet",
       "command attachcustomtask DailyTaskMessage_1 0 BAKE_TREAT 1 treatid=FOOD_BISCUITS_T0");
  ASSERT_TRUE(Get<KitchenRecipeManager>().AddQueuedItem({"RECIPE_BISCUITS_T0_L2", 1}));  // buttered will do
  ASSERT_TRUE(Get<WorkshopRecipeManager>().AddQueuedItem({"RECIPE_SOFA_USED3X2", 1}));
  // Enough time for both the oven and the bench to finish.
  Play("clock +20000", "seconds 1.1");
  for (const std::string spot : {"OPEN_KITCHEN", "OPEN_WORKSHOP"}) {
    Play("look " + spot + " 900", "seconds 0.5", "tap " + spot, "seconds 0.5");
    PlayUntil([] { return !IsOpen(UIScene::RewardSmallUI); }, 12);
  }
  Tap("ComputerButton");
  for (const char* quest : {"ForcedBake", "DailyTaskMessage", "StoryCarpenter"})
    EXPECT_EQ(Play("text " + Part(quest, "Progress")), "1/1") << quest;

  // The row lies outside the visible part, so the hand first points to the edge. Once the list is
  // dragged to it, the ordinary pointer takes over.
  Play("point MESSAGE_DailyTaskMessage", "seconds 1");
  EXPECT_EQ(Existing(Hand())->Name, "EdgePointer") << "the last of six";
  Play("drag 500,500 500,1100", "seconds 1");
  EXPECT_EQ(Existing(Hand())->Name, "Pointer");
  Reply("DailyTaskMessage");
  EXPECT_THAT(QuestIDs(), Not(Contains("DailyTaskMessage")));
}

TEST_F(Computer, RequestsFillTheWoodenAndTheSilverChest) {
  OpenInVillage();
  for (const char* chest : {"Wooden chest", "Silver chest"}) {
    EXPECT_EQ(Play("text StarBox/Unlocked/Plate/Name"), chest);
    for (int replies = 0; !Shown("StarBox").Find("Unlocked/Plate/ClaimButton")->IsActive(); ++replies) {
      // The silver chest has six stars and each answer brings at least one, so a sixth reply in
      // vain means that something is stuck.
      ASSERT_LT(replies, 6);
      const std::string quest = Routine().CurrentQuestIDs().at(0);
      DoTask(quest);
      Reply(quest);
      // Lets the emptied slot rest for its 960 seconds and fill again, so that there is a request
      // to answer in the next round.
      Play("clock +1000", "frames 3");
    }
    // The whole inventory is compared as text, so the test need not know what the chest holds.
    const std::string before = Play("state Inventory");
    OpenChest();
    EXPECT_NE(Play("state Inventory"), before);
    Reopen();
  }
  EXPECT_EQ(Play("text StarBox/Unlocked/Plate/Name"), "Gold chest");
}

TEST_F(Computer, AStoryRunsToItsEndAndBringsTheNext) {
  OpenInVillage();
  Chains().GetEmailEntry("StoryPostman_2")->TextIDs.assign(8, "MAIL_StoryPostman_2_1");  // more than fits
  DoTask("StoryPostman");
  Tap(Row("StoryPostman"));
  // After 1.3 seconds the player's reply is there and the next letter is still being typed; 0.4
  // more and it has arrived. Shorter or longer waits would miss the dots.
  Tap("ReplyButton", 1.3);
  EXPECT_THAT(Bubbles(), SizeIs(2)) << "the player's is there while he types";
  EXPECT_TRUE(Shown("StoryPostman_2").Find("MessageDots")->IsActive());
  Play("seconds 0.4");
  const Texts threeLetters = Bubbles();
  EXPECT_THAT(threeLetters, SizeIs(3));
  EXPECT_THAT(Actions(), ElementsAre(StartsWith("Still to do")));

  DoTask("StoryPostman");
  // The conversation is rebuilt from the save and must show the same bubbles.
  Reopen();
  Tap(Row("StoryPostman"));
  EXPECT_EQ(Bubbles(), threeLetters);
  Tap("ReplyButton");
  EXPECT_THAT(Bubbles(), SizeIs(4));
  const Rect view = Script::BoundsOf(Shown("Messages")), newest = Script::BoundsOf(Shown("StoryPostman_2_reply"));
  // The content is taller than the view and the newest bubble together, so that bubble can be seen
  // only if the list has scrolled to it. One unit of tolerance allows for rounding.
  EXPECT_GT(Shown("Messages/Viewport/Content").GetRect()->Size().y, view.height + newest.height);
  EXPECT_TRUE(newest.y >= view.y - 1 && newest.MaxY() <= view.MaxY() + 1);
  Play("key Escape", "seconds 0.5");
  EXPECT_THAT(Rows(), ElementsAre("StoryTobinCake", "ForcedTidy", "ForcedBake", "DailyTaskMessage"));
}

TEST_F(Computer, LettersOfOtherShapesAreReadWholeAndPaidOnce) {
  LoadVillage();
  // The postman's four entries without tasks: he writes twice, is answered, and wants a reply to his last.
  const auto chain = Chains().GetEmailChain("StoryPostman");
  for (const std::string& id : chain->EmailEntries) {
    EmailEntry& entry = *Chains().GetEmailEntry(id);
    // Builds the entry anew with its texts and rewards but without its task, so nothing has to be
    // done before it is answered.
    entry = EmailEntry(id, entry.TextIDs, "", entry.Rewards);
    entry.IsReplyRequired = id != "StoryPostman_1" && id != "StoryPostman_2";
  }
  // Opens the computer on this letter directly, not through the list.
  Get<InputController>().TriggerButton(ButtonIDs::COMPUTER, {.SubMenu = "COMPUTER_INBOX", .ItemID = "StoryPostman"});
  Play("until ReplyButton", "seconds 0.8");
  EXPECT_EQ(Purse().SoftCurrency(), 120) << "the first needs no reply";
  EXPECT_THAT(Bubbles(), IsEmpty()) << "it is typed again";
  // Tapped while the letters are still being typed: the rest must appear at once and not be
  // skipped.
  Tap("ReplyButton", 0.4);
  EXPECT_THAT(Bubbles(), SizeIs(2)) << "a hasty reply loses none";
  Tap("ReplyButton");
  EXPECT_THAT(Bubbles(), SizeIs(4));
  EXPECT_THAT(Actions(), ElementsAre("Put away"));
  EXPECT_EQ(Purse().HardCurrency(), 3);
  EXPECT_THAT(QuestIDs(), Not(Contains("StoryPostman")));

  Tap("CloseUIButton");  // with the conversation open
  EXPECT_FALSE(Scenes::FindObject("ComputerCanvas"));
  // A dog's place on screen changes only if the drag reaches the camera, which a window left open
  // would prevent.
  const std::string before = BodyOf("DOG001");
  Play("drag 700,700 300,700");
  EXPECT_NE(BodyOf("DOG001"), before) << "the camera is free";
}

TEST_F(Computer, ARequestIsSwappedByVideoForGemsAndFree) {
  OpenInVillage();
  HaveShortVideos();
  // True if the slot has a new quest whose row appears exactly once; a missing row fails as much
  // as a doubled one.
  const auto swap = [this](const std::string& button) {
    const std::string old = InSlot(1);
    Tap(Part(old, "RefreshButton"));
    Tap("ButtonPanel/" + button, 1);
    return InSlot(1) != old && std::ranges::count(Rows(), InSlot(1)) == 1;
  };
  Play("command givehc 7");
  EXPECT_TRUE(swap("VideoButton"));
  EXPECT_TRUE(swap("HCButton")) << "the video is spent";
  // Gems pay for the second swap only, so 7 less 5 leaves 2.
  EXPECT_EQ(Purse().HardCurrency(), 2);
  // Just over eight hours (28800 seconds), after which a swap costs nothing.
  Play("clock +28900", "frames 2");
  Reopen();
  EXPECT_TRUE(swap("FreeButton"));
  Play("phone video none");
  // With 2 gems the price of 5 cannot be paid, so the quest stays and nothing is taken.
  EXPECT_FALSE(swap("HCButton"));
  EXPECT_EQ(Purse().HardCurrency(), 2);
}

TEST_F(Computer, AnEmptySlotIsFilledEarlyButNeverSoldOnceItHasFilledItself) {
  LoadVillage();
  Finish("ForcedBake");
  Finish("DailyTaskMessage");
  Play("phone video none", "command givehc 20");
  Tap("ComputerButton");
  // The rest of 16 minutes has just begun, and 5 is the price of ending it early.
  EXPECT_THAT(TextsIn(Shown("Card/Timer")), ElementsAre(_, "15:59", "Fetch", "5"));
  Tap("Timer/CashButton");
  Tap("HCButton");
  EXPECT_EQ(Purse().HardCurrency(), 15);
  EXPECT_THAT(Rows(), ElementsAre("StoryPostman", InSlot(0), "ForcedTidy", "..."));

  Tap("Timer/CashButton");
  // The slot fills itself while the offer is still open. The popup has to close without charging,
  // or the player would pay for nothing.
  Play("clock +1000", "seconds 0.5");
  EXPECT_FALSE(IsOpen(UIScene::PopupItemUI));
  EXPECT_EQ(Purse().HardCurrency(), 15);
  EXPECT_THAT(Rows(), Not(Contains("...")));
}

TEST_F(Computer, TheToDosLeadToTheirLetters) {
  Play("enter", "hud COMPUTER", "seconds 0.3");
  Tap("Tabs/ToDo");
  EXPECT_THAT(TextsIn(Shown("List")), ElementsAre(StartsWith("Nobody has asked")));
  LoadVillage();
  Tap("ComputerButton");
  ListenToDeeds();
  Tap("Tabs/ToDo");
  const Texts toDos = TextsIn(Shown("List"));
  // Only the first two tasks are compared, each with its progress, and not what follows them.
  EXPECT_THAT(Texts(toDos.begin(), toDos.begin() + 4),
              ElementsAre("Give Mack a treat ×3", "0/3", "Clear up a mess ×1", "0/1"));
  Tap("ToDo(ForcedTidy)/Task/CompletedButton");
  // The task is done while its letter is open, so the list has to be up to date on the way back.
  DoTask("ForcedTidy");
  EXPECT_THAT(Deeds, Contains("OPEN_EMAIL(ForcedTidy)"));
  Tap("TopSection/CloseButton", 0.4);
  EXPECT_THAT(TextsIn(Shown("List")), Contains("1/1")) << "still on the same tab";
  Quests().DeleteQuest("ForcedTidy", true);  // as by the end of its event
  EXPECT_THAT(TextsIn(Shown("List")), Not(Contains("1/1")));
}

TEST_F(Computer, ALetterWhoseTimeRunsOutWhileItIsReadPaysNothing) {
  LoadVillage();
  QuestInstance& quest = *Quests().GetPreloadedQuestByID("StoryPostman");
  // The letter ends a day after it was created. The clock then moves 90000 seconds, which is 25
  // hours, so the reply comes too late although the task was done in time.
  quest.EndTime = quest.CreatedTime.DateTime() + TimeSpan::FromDays(1);
  DoTask("StoryPostman");
  Tap("ComputerButton");
  Tap(Row("StoryPostman"));
  const int32_t coins = Purse().SoftCurrency();
  Play("clock +90000", "frames 3");
  Tap("ReplyButton");
  EXPECT_EQ(Purse().SoftCurrency(), coins);
  EXPECT_THAT(Actions(), ElementsAre("Put away"));
}

TEST_F(Computer, ASlotThatCannotBeFilledLeavesTheRowsAlone) {
  LoadVillage();
  Finish("ForcedBake");
  Tap("ComputerButton");
  // The handle goes empty if the row is destroyed, so it shows whether the list was rebuilt when
  // it should have been left alone.
  const Handle<Object> row = &Shown(Row("ForcedTidy"));
  // With quests switched off, the slot stays empty after its rest and the timer has to stop at
  // zero.
  Saved().RoutineQuestData.QuestsActive = false;
  Play("clock +1000", "seconds 0.2");
  EXPECT_TRUE(row);
  EXPECT_EQ(Play("text Timer/Time"), "00:00");
}

TEST_F(Computer, RowsShowTheirKindTheirTimeAndWhatTheyPayNow) {
  LoadVillage();
  Play("command loadquest StoryVet", "command loadquest StoryWren");
  // The types are changed by hand after loading, to get a routine quest outside the slots and an
  // event with a deadline.
  Quests().GetPreloadedQuestByID("StoryWren")->Type = QuestType::Routine;
  QuestInstance& event = *Quests().GetPreloadedQuestByID("StoryVet");
  event.Type = QuestType::Event;
  event.EndTime = event.CreatedTime.DateTime() + TimeSpan::FromMinutes(2);
  // With a count of 0 the progress cannot be found by dividing; the bar has to show such a task as
  // full.
  Quests().GetTaskForLoadedQuest("ForcedTidy")->EventCount = 0;
  Get<InputController>().TriggerButton(ButtonIDs::COMPUTER, {.ItemID = "StoryVet"});
  Play("seconds 0.5");
  // The event comes first, then the stories, then the requests.
  EXPECT_THAT(Rows(), ElementsAre("StoryVet", "StoryPostman", "StoryWren", "ForcedTidy", _, _));
  EXPECT_THAT(Shown("Holder").Children(), IsEmpty()) << "a chain is opened only with a tab";
  EXPECT_THAT(TextsIn(Shown(Row("StoryVet"))), IsSupersetOf({"Event", "01:59"}));
  EXPECT_FALSE(Shows("StoryWren", "RefreshButton")) << "it is in no slot";
  EXPECT_EQ(Shown(Part("ForcedTidy", "Progress")).Get<ProgressBar>()->Value(), 1);

  ListenToDeeds();
  Tap("Tabs/ToDo");
  EXPECT_THAT(TextsIn(Shown("List")), IsSupersetOf({"Clear up a mess ×0", "0/0", "Give Mack a treat ×3", "0/3"}));
  Tap("Tabs/Inbox");
  Routine().OutcomeAmmountBuff = 0.33f;
  // The field is set directly, so the change has to be announced by hand for the rows to show new
  // amounts. A reward of 80 becomes 80 × 1.33 = 106.4, shown as 106, while the story's 120 stays
  // as it is.
  Get<BuffManager>().OnBuffsChanged();
  // The two minutes of the event are over, so its row must go.
  Play("clock +120", "frames 5");
  EXPECT_EQ(Play("text " + Part("ForcedTidy", "Reward")), "x106");
  EXPECT_EQ(Play("text " + Part("StoryPostman", "Reward")), "x120");
  EXPECT_THAT(Rows(), Not(Contains("StoryVet")));
  EXPECT_TRUE(HasTarget("MESSAGE_ForcedTidy"));
  Tap(Row("ForcedTidy"));
  EXPECT_THAT(Deeds, ElementsAre("REQUEST_OPEN_TAPPED", "OPEN_EMAIL(ForcedTidy)", "MESSAGE_OPEN_TAPPED"));
  Tap("GuidanceButton");
  EXPECT_TRUE(IsOpen(UIScene::GuidanceUI));
}

}  // namespace
