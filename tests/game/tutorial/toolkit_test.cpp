/*
 * Checks the real lessons together with the helpers their scripts share: supplies, boxes,
 * pointers, and how the kitchen, the workshop and the streams are led through. A test loads a
 * game, starts lessons, sends deeds or changes the save, and then asks for the running step, for
 * Pointers or for Deeds. Several go through "focus off" and Restart, which is how a player leaves
 * and comes back; lines such as "tutorials on" and "enter" are needed again after that. Lessons
 * started one after the other queue up, and the first one runs.
 */
#include "crafting/model/kitchen_recipe_manager.h"
#include "tests/game/numbers.h"
#include "tests/game/tutorial/tutorial_fixture.h"
#include "tutorial/runner/tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"
#include "tutorial/scripts/toolkit/packing_boxes.h"
#include "tutorial/scripts/toolkit/tutorial_supplies.h"
#include "tutorial/view/overlay/guidance_view.h"
#include "ui/hud/button_manager.h"
#include "world/view/interfaces/i_camera_dragger.h"

using namespace testing;

namespace {

TEST_F(TutorialScripts, SuppliesAreOnlyToppedUp) {
  Play("enter");
  TutorialSupplies supplies(Scenes::Current().GetContainer());
  // Four red balls don't count as the plain ones the lesson asks for. One plain ball is there, so
  // asking for 2 adds a single one.
  InventoryItem paintedBall("TOY_BALL_T0", 4);
  paintedBall.SetProperty("color", "COLOR_RED");
  Saved().Inventory.AddItem(paintedBall);
  Saved().Inventory.AddItem("TOY_BALL_T0", 1);
  // Half a coin short of the 17 that must be claimable below.
  Saved().DonationData.AccumulatedCoins = 16.5f;
  // The second round must add nothing: the gift of 50 would otherwise come to 100.
  for (int32_t twice = 0; twice < 2; ++twice) {
    supplies.EnsureWeHaveItem("TOY_BALL_T0", 2);
    supplies.EnsureWeHaveHC(1);
    supplies.EnsureWeHaveMaterials("RECIPE_BISCUITS_T0");
    // An unknown recipe has to be passed over without harm to the supplies that follow.
    supplies.EnsureWeHaveMaterials("NO_SUCH_RECIPE");
    supplies.EnsureWeHaveDonations();
    supplies.GiveOnce("KITCHEN", RewardTypes::SC, "", 50);
  }
  EXPECT_EQ(Saved().Inventory.GetItemCount("TOY_BALL_T0"), 2);
  EXPECT_EQ(Saved().Currencies.HardCurrency(), 1);
  EXPECT_EQ(Saved().DonationData.GetClaimableDonations(), 17);
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), 50);
  for (const auto& ingredient : Get<KitchenRecipeManager>().GetRecipe("RECIPE_BISCUITS_T0")->Ingredients)
    EXPECT_EQ(Saved().Inventory.GetItemCount(ingredient.DogItemID), ingredient.ItemCount);
}

TEST_F(TutorialScripts, OnlyBoxesAreUnpackedAndTheirCellsAreCleared) {
  LoadHouse(R"({"InstanceID": 1, "FurnitureID": "Sofa_Used3x2", "Position": {"x": 10, "y": 7}},
               {"InstanceID": 2, "FurnitureID": "Special_PlantFig1x1", "Position": {"x": 15, "y": 9}})");
  Play("tutorial UNBOXING", "seconds 1");
  // The sofa is tapped while the unboxing lesson runs; it is no box, so nothing may go into the
  // inventory.
  Get<MapFurnitureController>().GetFurnitureView(Vector2Int{10, 7})->OnButtonTap();
  EXPECT_EQ(Saved().FurnitureInventory.TotalItemCount(), 0);
  Play("follow UNBOXING");
  EXPECT_THAT(Placed(), ElementsAre("Sofa_Used3x2"));
  // The seven pieces come out of the box alone, as the sofa is still standing in its place.
  EXPECT_EQ(Saved().FurnitureInventory.TotalItemCount(), 7);
}

TEST_F(TutorialScripts, MackTakesAFreeCellWhenHisSeatIsTaken) {
  Play("enter");
  // The sofa is put where he would sit before the lesson that brings him starts.
  Get<MapManager>().AddFurnitureAtLocation("", "Sofa_Used3x2", {9, 6});
  Play("tutorial FIRST_DOG", "frames 2");
  const DogModel& mack = *Saved().DogData.GetDog("DOG001");
  EXPECT_FALSE(mack.IsOnFurniture());
  // A default Vector2Int would mean that no cell had been chosen, so it is ruled out before the
  // cell is checked for furniture.
  EXPECT_NE(mack.CurrentGridPosition(), Vector2Int());
  EXPECT_FALSE(Get<MapManager>().IsBlockedCell(mack.CurrentGridPosition(), BlockingLevel::Furniture));
}

TEST_F(TutorialScripts, TheRoundOfCareTakesAnyOrderAndLeavesNoHandBehind) {
  LoadMack();
  DogModel& mack = Dog("DOG001");
  EXPECT_EQ(Play("tutorial POST_KITCHEN"), "POST_KITCHEN: Wait for Affection Loop") << "also right after a start";
  Play("deed FEED_ANY_ANY");
  // Each kind of care moves his wish on to one not yet met: fed, he wants petting, then a toy.
  // Only after the third is the loyalty of 25 there to be claimed.
  EXPECT_EQ(mack.CurrentDesire(), DogDesireState::WantsPetting);
  Play("deed PET_ANY");
  EXPECT_EQ(mack.CurrentDesire(), DogDesireState::WantsToy);
  Play("deed ITEM_ANY_ANY");
  EXPECT_EQ(mack.AccumulatedLoyaltyToClaim, 25);
  Play("follow POST_KITCHEN");
  EXPECT_THAT(Pointers(), IsEmpty());

  Play("tutorial TUTORIAL_REPLY_MESSAGE_2", "tutorial ACCESSORY", "deed QUEST_COMPLETED_ANY");
  // Shows that Pointers does report a hand when there is one, so the empty list above means
  // something.
  EXPECT_THAT(Pointers(), Contains("HUD_WOOFBOOK_BUTTON"));
}

TEST_F(TutorialScripts, TheHandStaysWithMacksHeartWhenAnotherDogWantsSomething) {
  LoadHouse();
  LoadGame("dogs");
  Play("tutorial POST_CRAFTING", "deed PET_ANY", "deed FEED_ANY_ANY", "deed ITEM_ANY_ANY");
  // Hiding and showing the bubble makes the other dog's wish appear anew, just when the hand
  // should stay with the first dog.
  ViewOf("DOG006").SetHideBubble(true);
  ViewOf("DOG006").SetHideBubble(false);
  Play("seconds 1");
  const auto target = Scenes::FindObject("Guidance")->GetInChildren<GuidanceView>()->PointedAt();
  // An ASSERT, since the next line uses the target and can't go on without one.
  ASSERT_TRUE(target);
  EXPECT_TRUE(target->GetTransform().IsIn(ViewOf("DOG001").Owner())) << target->GetTransform().Path();
}

TEST_F(TutorialScripts, WhoLooksMackUpFromHisCardNeedNotOpenTheBookAgain) {
  LoadMack();
  EXPECT_EQ(Play("tutorial WOOFBOOK", "seconds 4", "nod", "tutorial"), "WOOFBOOK: OpenWoofbook");
  // This is what the button on the dog's card reports. It leads past the book, so WOOFBOOK must
  // end here and the next lesson go on from the open page.
  Play("deed BUTTON_TAP_DOG_SUMMARY_WOOF_BOOK_DETAIL_FRIENDSHIP");
  EXPECT_EQ(Play("tutorial"), "SELECT_MACK: Show Loyalty Collection Avatar");
}

TEST_F(TutorialScripts, WhoComesBackToMacksJourneyIsNotSentOutOfItToOpenIt) {
  for (const std::string lesson : {"WOOFBOOK", "SELECT_MACK"}) {
    LoadMack();
    Dog("DOG001").ShowWoofBook = true;
    // The player leaves with the guide's words read and the game in the background, whichever of
    // the two lessons was running.
    Play("tutorial " + lesson, "seconds 4", "nod", "focus off");
    Restart();
    Play("tutorials on", "enter", "seconds 4", "nod");
    EXPECT_EQ(Play("tutorial"), "SELECT_MACK: Wait for close") << lesson;
  }
}

TEST_F(TutorialScripts, ThePlanThatIsBoughtOutOfTurnIsNotWaitedFor) {
  LoadMack();
  // The second lesson is only queued, so the plan is bought before its turn comes. Ending the
  // first one then lets it start, find the plan there and give way to the next lesson.
  Play("tutorial TUTORIAL_LEVELUP_PART2", "tutorial TUTORIAL_UNLOCK_CRAFTING");
  Saved().RecipeData.PurchaseRecipe("RECIPE_SOFA_USED3X2");
  Get<ITutorialManager>().ForceCompleteTutorial("TUTORIAL_LEVELUP_PART2");
  EXPECT_EQ(Play("tutorial"), "TUTORIAL_SELECT_CRAFTING: SelectBluePrint");
}

TEST_F(TutorialScripts, WhoHasStrayedIntoTheGardenIsShownTheDoorBack) {
  Play(R"(load {"ZoneData": {"CurrentZone": "ZONE_GARDEN"}})", "tutorial KITCHEN");
  FollowTo("KITCHEN");
  // Once through the door is enough; a second tap would mean that the hand sends the player back
  // and forth.
  EXPECT_THAT(Deeds, Contains("tap KITCHEN_DOOR_ZONE_INDOOR").Times(1));
}

TEST_F(TutorialScripts, TheRedBiscuitIsTakenToWhereBagelLives) {
  InventoryItem biscuit("FOOD_BISCUITS_T0", 1);
  biscuit.SetProperty("color", "COLOR_RED");
  biscuit.SetProperty("flavor", "FLAV_HONEY");
  LoadHouse();
  LoadGame("dogs");
  Saved().Inventory.AddItem(biscuit);
  // The dog is moved after the game is loaded, since the load brings the dogs' zones with it.
  Dog("DOG006").CurrentZone = "ZONE_GARDEN";
  Play("tutorial COLORS_FEED", "seconds 1");
  FollowTo("COLORS_FEED");
  EXPECT_THAT(Deeds, Contains("tap KITCHEN_DOOR_ZONE_GARDEN").Times(1));
  EXPECT_THAT(Deeds, Contains("feed DOG006"));
}

TEST_F(TutorialScripts, TheHandShowsTheWayOutOfAWrittenPost) {
  LoadMack();
  // Gives the profile a story to be opened, so that following the lesson can lead into it and has
  // to lead out again.
  Saved().ProfileData.UnlockStoryElement("DOG001", "MackC1P1");
  Play("tutorial OPEN_PROFILE");
  FollowTo("OPEN_PROFILE");
  EXPECT_THAT(Deeds, Contains("tap SOME_PROFILE_STORY_CLOSE").Times(1));
}

TEST_F(TutorialScripts, AFullPurseDoesNotHoldUpTheDonations) {
  LoadMack();
  Play("command givesc 100000", "seconds 1");
  // Without a purse that is really full the test would prove nothing, so it stops here if there is
  // room left.
  ASSERT_EQ(Saved().Currencies.RemainingSCSpace(), 0);
  Play("tutorial COLLECT_DONATIONS", "follow COLLECT_DONATIONS");
  EXPECT_TRUE(Saved().ComputerData.RoutineQuestData.QuestsActive);
  // What doesn't fit into the purse isn't lost: the donations are still lying there after the
  // lesson.
  EXPECT_GE(Saved().DonationData.AccumulatedCoins, 17);
}

TEST_F(TutorialScripts, APurseThatFillsUpMeanwhileEndsTheWaitForDonations) {
  LoadMack();
  EXPECT_EQ(Play("tutorial COLLECT_DONATIONS", "seconds 2", "nod", "tutorial"), "COLLECT_DONATIONS: Unlock Sanctuary");
  // The step waits for coins to be collected, which a full purse no longer allows, so it must end
  // by itself.
  Play("command givesc 100000", "seconds 1");
  EXPECT_NE(Play("tutorial"), "COLLECT_DONATIONS: Unlock Sanctuary");
}

TEST_F(TutorialScripts, ColoursAreLearntChoiceByChoiceWithoutFlavoursAndWithoutBagel) {
  LoadMack();
  Play("command givesc 500", "tutorial COLORS");
  std::vector<std::string> offered;
  GuidedPlayer player(*Player);
  player.OnActing.Add(*this, [&](const std::string& deed) {
    // Only taps on choices in the kitchen are looked at; the doors and the ingredients are left
    // out.
    if (!deed.starts_with("tap KITCHEN") || deed.ends_with("DOOR") || deed.starts_with("tap KITCHEN_INGREDIENT"))
      return;
    std::string buttons;
    // One sign for each button, in the order flavour, colour, bake: "x" if it is shown, "-" if
    // not. "xx-" means that both choices are there but baking isn't offered yet.
    for (const char* path : {"Flavour/Blank", "Color/Blank", "BakeButton"})
      buttons += Finger::FindShown(path).empty() ? '-' : 'x';
    // A picture that is the same as the last is skipped, so the list holds the changes only.
    if (offered.empty() || offered.back() != buttons) offered.push_back(buttons);
  });
  player.FinishTutorial("COLORS_FEED");
  EXPECT_THAT(offered, ElementsAre("---", "x--", "xx-", "xxx"));
  // The free hurrying that the lesson may grant must not outlast it.
  EXPECT_FALSE(Get<KitchenRecipeManager>().IsSkipFree);
}

TEST_F(TutorialScripts, NobodyIsSentToHurryAnEmptyOven) {
  LoadMack();
  Play("tutorial COLORS");
  // Three steps are forced on without anything being baked, so the lesson has no dish in the oven
  // to hurry and must give way.
  for (int32_t steps = 0; steps < 3; ++steps) Get<ITutorialManager>().CurrentTutorial()->ForceCompleteStep();
  EXPECT_THAT(Play("tutorial"), Not(StartsWith("COLORS:")));
}

TEST_F(TutorialScripts, AFullMackHasRoomForTheChickenPupcake) {
  LoadMack();
  DogModel& mack = Dog("DOG001");
  Play("command givesc 500");
  while (mack.FeedChargesRemaining() > 0) mack.AddStomachItem({"FOOD_BISCUITS_T0", 1});
  Play("tutorial FLAVOURS", "follow FLAVOURS");
  EXPECT_FALSE(Finger::FindShown("Flavour/Blank").empty()) << "whoever stays may bake what they like";
  Play("until GuidanceAvatarUI", "seconds 1", "nod", "tap CloseUIButton", "seconds 1", "tap FoodButton", "seconds 1");
  EXPECT_THAT(Pointers(), AllOf(Contains("KITCHEN_DOOR_ZONE_INDOOR"), Not(Contains("CLOSE_DOG_INV"))))
      << "back from the garden, and not out of the drawer";
  EXPECT_TRUE(Get<ICameraDragger>().ShowsWell(ViewOf("DOG001").Owner().Position())) << "the oven is far from him";
  Play("follow FLAVOURS_FEED");
  // The newest item in the stomach is the lesson's own dish, not one of the plain biscuits from
  // above.
  EXPECT_EQ(mack.StomachItems().back().InventoryItem.GetPropertyValueOrDefault("flavor", ""), "FLAV_CHICKEN");
}

TEST_F(TutorialScripts, TheDishThatWasFetchedFromTheOvenIsFedBeforeAnotherLessonBegins) {
  // Both timers are fixed so that the clock step of 300 below finishes either dish: 60 for the
  // biscuits, exactly 300 for the pupcake.
  UseNumbers(&DatabaseManager::Recipes, &Recipe::Timer, {{"RECIPE_BISCUITS_T0", 60}, {"RECIPE_PUPCAKE_T0", 300}});
  const auto bake = [&](const std::string& lesson) {
    Play("tutorial " + lesson);
    GuidedPlayer(*Player).PlayUntil([] { return !Get<KitchenRecipeManager>().IsQueueEmpty(); });
    // CRAFTING is queued while the dish is in the oven, as a rival for the turn. The clock then
    // runs the dish out and the player fetches it unaided.
    Play("tutorial CRAFTING", "tap CloseUIButton", "seconds 1", "clock +300", "seconds 1", "touch KITCHEN_DOOR");
  };
  LoadMack();
  Play("command givesc 500");
  bake("COLORS");
  EXPECT_EQ(Play("seconds 1", "tutorial"), "COLORS_FEED: Tobin Guidance Color");
  // Both lessons are finished before the second round, so that CRAFTING can be queued afresh
  // there.
  Play("follow COLORS_FEED", "follow TUTORIAL_CRAFTING_HURRY");
  bake("FLAVOURS");
  EXPECT_EQ(Play("seconds 1", "nod", "seconds 1", "tutorial"), "FLAVOURS_FEED: Feed Mack Flavor");
}

TEST_F(TutorialScripts, DetailsThatAreKnownArePassedOver) {
  LoadMack();
  DogModel& mack = Dog("DOG001");
  mack.UnlockAllLockedInfo();
  // These two details are set as already displayed, the rest only as unlocked, so the lesson about
  // the first is passed over and the next one still has something to fill in.
  mack.UnlockedSex = mack.UnlockedAdoption = UnlockStages::Displayed;
  EXPECT_EQ(Play("tutorial TUTORIAL_FILL_SEX"), "TUTORIAL_FILL_COAT: Fill Coat");
  Play("follow TUTORIAL_FILL_BREED");
  EXPECT_EQ(mack.UnlockedBreed, UnlockStages::Displayed);
}

// Whatever is queued begins anew in the next scene, whichever that is.
TEST_F(TutorialScripts, EveryStepCanDoWithoutMackAndWithoutGuidance) {
  const auto setUpEveryStep = [] {
    TutorialManager& manager = Get<TutorialManager>();
    for (const auto& tutorial : manager.Tutorials()) {
      if (tutorial->ID == "START" || tutorial->ID == "FIRST_DOG" || tutorial->ID == "SWITCH_ZONE") continue;
      // The lessons are started directly, past the queue, so each is set up in this scene whether
      // or not its turn would come here.
      tutorial->StartTutorial(manager);
      // The loop has no step of its own: each round either the deed ANY moves the tutorial on or
      // the step is forced, until none is left.
      for (tutorial->TriggerNextStep(); tutorial->CurrentStep();)
        if (!tutorial->ObserveInteraction("ANY")) tutorial->ForceCompleteStep();
    }
  };
  // First with no dog loaded at all; the rounds below repeat it in a story and in a stream.
  Play("enter");
  setUpEveryStep();
  Play("seconds 1");
  for (const char* line : {"story MackC1P2", "stream boss"}) {
    // Empties the queue, so that lessons left over from the last round don't start in the next
    // scene.
    Play(R"(load {"TutorialData": {"ActiveTutorials": []}})");
    LoadMack();
    Play(line, "seconds 1");
    setUpEveryStep();
    Play("seconds 1");
  }
}

// The win is paid at the next start, and only this lesson brings the workshop.
TEST_F(TutorialScripts, ALevelThatAKillHasCutOffBringsItsLesson) {
  LoadMack();
  // Only the level is given and the win is left at its default. The level is raised at the next
  // start, and that must bring the lesson too.
  Saved().LiveStreamData.IfCutOff = {.Level = 2};
  Play("focus off");
  Restart();
  Play("tutorials on", "enter");
  EXPECT_EQ(Saved().SanctuaryData.Level, 2);
  EXPECT_EQ(Play("tutorial"), "CRAFTING: Unlock Crafting");
}

// The sanctuary may have a higher level already: the guided stream is the first one all the same.
TEST_F(TutorialScripts, AFirstStreamIsAskedForUntilItIsWonWhateverTheLevel) {
  LoadMack();
  Saved().SanctuaryData.Level = 5;
  Saved().LiveStreamData.LoadTutorialScene = true;
  // The higher level alone doesn't count as the first stream won.
  EXPECT_EQ(Play("tutorial TUTORIAL_LIVESTREAM_IN_GAME"), "TUTORIAL_LIVESTREAM_IN_GAME: FinishTut");
  // The level of this win, 2, is lower than the 5 already reached; what counts for the lesson is
  // that the stream was won.
  Saved().LiveStreamData.IfCutOff = {.Level = 2, .IsWon = true};
  Play("focus off");
  Restart();
  Play("tutorials on", "enter", "seconds 1");
  EXPECT_TRUE(Saved().TutorialData.IsCompleted("TUTORIAL_LIVESTREAM_IN_GAME")) << Play("tutorial");
  EXPECT_FALSE(Saved().LiveStreamData.LoadTutorialScene);
}

TEST_F(TutorialScripts, WhoComesBackToAnotherLessonReadsItsOwnWords) {
  LoadMack();
  Get<ButtonManager>().UnlockButton(ButtonIDs::LIVESTREAM, true);
  Play("tutorial MESSAGES", "seconds 1", "tutorial TUTORIAL_LEVELUP_PART2", "focus off");
  Restart();
  Play("tutorials on", "enter", "seconds 3");
  EXPECT_EQ(Play("tutorial"), "TUTORIAL_LEVELUP_PART2: WaitForLevelSelect");
  // The lesson that ran before the restart was another one, so the words on show must be checked
  // as well as the step.
  EXPECT_EQ(Play("text Backing/Words"), "Open the live stream.");
}

// It is asked for before the end of the story that brings Bagel out of his crate.
TEST_F(TutorialScripts, TheFirstStreamWaitsForBagelWhenHisStoryWasBrokenOff) {
  Play(R"(load {"DogData": {"ActiveDogs": {"_items": [{"ID": "DOG006", "CompletedQuestYarns": ["BagelC0P0"]}]}}})");
  EXPECT_EQ(Play("tutorial OPEN_LIVESTREAM"), "OPEN_LIVESTREAM: Wait for the cast");
  // With this story told the cast is complete, and after the restart the same lesson gets past its
  // waiting step.
  Saved().DogData.GetDog("DOG006")->SetQuestYarnCompleted("BagelC1P1");
  Restart();
  Play("enter");
  EXPECT_EQ(Play("tutorial"), "OPEN_LIVESTREAM: OpenLiveStream");
}

struct WrongDrawer {
  // WayOn is the target the hand must use to get out of the drawer, without the word "tap". For
  // the toy lesson that is the right drawer itself, for the others a close button.
  std::string Tutorial, Drawer, WayOn;
};
struct WrongDrawerTest : TutorialScripts, testing::WithParamInterface<WrongDrawer> {};

TEST_P(WrongDrawerTest, TheHandLeadsOutOfIt) {
  const auto& [tutorial, drawer, wayOn] = GetParam();
  LoadMack();
  // The toy drawer is opened first and the wrong one from there, so the lesson sees the player
  // change drawers and not just open one.
  Play("tutorial " + tutorial, "nod", "hud TOY_INVENTORY", "seconds 1", "hud " + drawer, "seconds 1");
  FollowTo(tutorial);
  EXPECT_THAT(Deeds, Contains("tap " + wayOn));
}

// The cases are named after their lesson, so a second row for the same lesson would need another
// way of naming.
INSTANTIATE_TEST_SUITE_P(Tutorials, WrongDrawerTest,
                         Values(WrongDrawer{"FIRST_TOY", "FOOD_INVENTORY", "HUD_TOY_INV"},
                                WrongDrawer{"TUTORIAL_OPEN_SHOP", "FOOD_INVENTORY", "CLOSE_DOG_INV"},
                                WrongDrawer{"POST_KITCHEN", "FURN_INVENTORY", "CLOSE_DOG_INV_DECORATE"}),
                         [](const auto& wrong) { return wrong.param.Tutorial; });

}  // namespace
