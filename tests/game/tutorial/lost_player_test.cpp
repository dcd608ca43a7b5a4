/*
 * Starts tutorial lessons for a player who has run ahead, used up what a lesson needs or wandered
 * off, and checks that the guidance still leads on. A test loads a game, bends its saved state or
 * opens windows of its own, and starts a lesson with the script line "tutorial ID"; without an ID
 * that line answers with the running step, or with "none". Play returns the answer of its last
 * line. FollowTo goes along with the hand up to the lesson given, and Deeds then tells which taps
 * that took.
 */
#include "dogs/model/dog_interaction_manager.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/i_quest_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/tutorial/tutorial_fixture.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/view/overlay/guidance_view.h"
#include "world/view/interfaces/i_camera_dragger.h"

using namespace testing;

namespace {

// Who does the next sensible thing before being asked, or leaves at a bad moment, is led on all the same.
struct Detour {
  // Lesson is the one that gets started, End the one to be followed to. They differ where the
  // detour is felt later on: TUTORIAL_UNLOCK_CRAFTING is followed as far as
  // TUTORIAL_CRAFTING_HURRY.
  std::string Name, Lesson;
  std::function<void(GameServerData&)> Before;
  std::string End;
  // GoogleTest finds this by argument-dependent lookup and prints the name of a failing case;
  // without it the parameter would show up as raw bytes.
  friend void PrintTo(const Detour& detour, std::ostream* out) { *out << detour.Name; }
};
struct LostPlayer : TutorialScripts, testing::WithParamInterface<Detour> {};

TEST_P(LostPlayer, IsLedOn) {
  const auto& [name, lesson, before, end] = GetParam();
  LoadMack();
  Get<UnlockManager>().UnlockMilestoneTemp("Lvl2");  // the settee's plan
  // This comes after the load, as it changes the loaded save, and before the lesson starts, so
  // that the lesson meets the changed state from its first step on.
  before(Saved());
  Play("tutorial " + lesson);
  FollowTo(end);
  // Getting to the end is not enough. Five entries that read exactly "close" are tolerated and a
  // sixth fails the case, which catches a player who gets on only by shutting windows again and
  // again.
  EXPECT_LT(std::ranges::count(Deeds, "close"), 6) << Join(Deeds, "; ");
}

void Spend(GameServerData& game) {
  // The purse is emptied by adding its negative balance: 500 coins get an increment of -500.
  game.Currencies.IncrementSC(-game.Currencies.SoftCurrency());
  game.Inventory.Clear();
}

void PlaceEverything(GameServerData& game) {
  // Nothing is put on the map. The stock is emptied and one piece put back, so a lesson finds an
  // inventory that holds just that.
  game.FurnitureInventory.Clear();
  game.FurnitureInventory.Increment("Wall_Shiba_Small", 1);
}

void Fill(GameServerData& game) {
  // Needs a loaded game: the dog is taken from the save and the petting goes through the manager
  // of the current scene.
  DogModel& mack = *game.DogData.GetDog("DOG001");
  // PetDog does the petting inside the condition, so the body stays empty; the loop ends once a
  // stroke no longer returns more than 0.
  while (Scenes::Current().GetContainer().Get<DogInteractionManager>().PetDog(mack) > 0) {
  }
  while (mack.FeedChargesRemaining() > 0) mack.AddStomachItem({"FOOD_BISCUITS_T0", 1});
}

// The assignment replaces the whole queue, so the sofa is the only thing in work whatever was
// there before.
void Build(GameServerData& game) { game.RecipeData.WorkshopQueueInvItems = {{"RECIPE_SOFA_USED3X2", 1}}; }

void AnswerLetter(GameServerData& game) {
  game.ComputerData.RoutineQuestData.ForcedQuestsShown = 1;
  // Both letters are moved on, so one function serves the detour about the request and the one
  // about the letter. Each is loaded as a quest before its chain is asked for the next entry.
  for (const char* letter : {"DailyTaskMessage", "MackC1P1Email1"}) {
    Scenes::Current().GetContainer().Get<IQuestManager>().LoadBespokeQuest(letter);
    Scenes::Current().GetContainer().Get<EmailChainManager>().ActivateNextEntry(letter);
  }
}

// The last argument turns Name into the test's suffix, as in
// Detours/LostPlayer.IsLedOn/HasFedEnough. GoogleTest wants these suffixes unique and made of
// letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(
    Detours, LostPlayer,
    Values(Detour{"HasPlacedEverything", "FURNITURE", PlaceEverything, "FURNITURE"},
           Detour{"HasNoPieceForTheSecondLesson", "TUTORIAL_PLACE_FURNITURE_BED", PlaceEverything,
                  "TUTORIAL_PLACE_FURNITURE_BED"},
           Detour{"HasSpentTheCoinsForThePlan", "TUTORIAL_UNLOCK_CRAFTING", Spend, "TUTORIAL_CRAFTING_HURRY"},
           Detour{"HasSpentTheCoinsForThePupcake", "FLAVOURS", Spend, "FLAVOURS_FEED"},
           Detour{"HasSpentTheCoinsForTheCan", "TUTORIAL_BUY_ITEM", Spend, "TUTORIAL_BUY_ITEM"},
           Detour{"IsBuildingTheSetteeAlready", "TUTORIAL_CRAFTING_CRAFT", Build, "TUTORIAL_CRAFTING_HURRY"},
           Detour{"HasCollectedTheSettee", "TUTORIAL_CRAFTING_HURRY", Spend, "TUTORIAL_CRAFTING_HURRY"},
           Detour{"HasStrokedEnough", "TODO", Fill, "TODO"},
           Detour{"HasFedEnough", "FIRST_FEEDING", Fill, "FIRST_FEEDING"},
           Detour{"HasAnsweredTheRequest", "TUTORIAL_READ_REQUEST", AnswerLetter, "TUTORIAL_REPLY_MESSAGE_2"},
           Detour{"HasAnsweredTheLetter", "MESSAGES", AnswerLetter, "TUTORIAL_REPLY_MESSAGE"}),
    [](const auto& detour) { return detour.param.Name; });

TEST_F(TutorialScripts, TheHandFindsAFoldedListOfFurniture) {
  LoadMack();
  // The player opens the list, leaves it with Escape once the guidance has come, and then folds
  // the panel, so the lesson has to go on with a list that shows no pieces.
  Play("tutorial FURNITURE", "tap DecorateButton", "until GuidanceUI", "seconds 1", "key Escape", "seconds 1");
  Play("tap Stage/Panel/MinimiseButton", "seconds 1");
  FollowTo("FURNITURE");
  // Exactly one such tap: the hand has the list unfolded and doesn't return to it.
  EXPECT_THAT(Deeds, Contains("tap HUD_FURNITURE_INV_FOLDED").Times(1));
}

TEST_F(TutorialScripts, ARequestThatIsMetAlreadyIsAnsweredWhereItIsRead) {
  LoadMack();
  Saved().ComputerData.RoutineQuestData.ForcedQuestsShown = 1;
  Get<IQuestManager>().LoadBespokeQuest("DailyTaskMessage");
  // The petting is done before the lesson starts, so the request is already met when it is read.
  // The second lesson only queues behind the first.
  Play("deed PET_ANY", "tutorial TUTORIAL_READ_REQUEST", "tutorial TUTORIAL_POST_TUTORIAL");
  FollowTo("TUTORIAL_REPLY_MESSAGE_2");
  // A hand that still sent the player off to pet the dog would first have to lead out of the
  // computer.
  EXPECT_THAT(Deeds, Not(Contains("tap HUD_CLOSE_BUTTON")));
}

TEST_F(TutorialScripts, WhoComesBackReadsWhatTheHandIsForAndNotTheLastLessonsLine) {
  // A std::string rather than a const char*, because the script line below is put together with +
  // from literals.
  for (const std::string lesson : {"TUTORIAL_SELECT_BISCUIT", "TUTORIAL_LEVELUP_PART2"}) {
    // The save is that of a player who left in the middle: a lesson is active, but the line last
    // shown belongs to another one.
    Play(R"(load {"TutorialData": {"ActiveTutorials": [")" + lesson + R"("], "LatestLine": "TUTORIAL_PET_MACK"}})",
         "seconds 1");
    EXPECT_TRUE(Get<GuidanceController>().IsTextVisible()) << lesson;
    // Visible text alone could still be the old line, so the saved line must have changed too.
    EXPECT_NE(Saved().TutorialData.LatestLine, "TUTORIAL_PET_MACK") << lesson;
  }
}

TEST_F(TutorialScripts, TheHandLeadsBackToThePageThatWasTurned) {
  const auto isPointedAt = [this](const std::string& target) {
    // Each question lets the game run on for 1.5 seconds, which gives the hand time to move to its
    // new target.
    Play("seconds 1.5");
    return Scenes::FindObject("Guidance")->GetInChildren<GuidanceView>()->PointedAt()->ID() == target;
  };
  LoadMack();
  Get<IQuestManager>().LoadBespokeQuest("MackC1P1Email1");
  Play("tutorial TUTORIAL_READ_MESSAGE", "hud COMPUTER", "seconds 1", "tap Tabs/ToDo/TabOff");
  EXPECT_TRUE(isPointedAt("MESSAGE_REQUESTS_BUTTON"));
  // Moving the letter on gets the message lesson out of the way, so that the biscuit lesson can
  // have the hand.
  Get<EmailChainManager>().ActivateNextEntry("MackC1P1Email1");

  Play("seconds 1", "tutorial TUTORIAL_UNLOCK_BISCUIT", "hud KITCHEN", "seconds 1", "tap Biscuits/NextButton");
  EXPECT_TRUE(isPointedAt("CAROUSEL_LEFT_RECIPE_BISCUITS_T0"));
  Play("tap Biscuits/PreviousButton");
  EXPECT_TRUE(isPointedAt("KITCHEN_RECIPE_RECIPE_BISCUITS_T0"));
}

TEST_F(TutorialScripts, WhoOpensTheWardrobeBeforeTheHandGetsThereHasFoundIt) {
  LoadMack();
  Dog("DOG001").UnlockedSkins = {"Hat01"};
  Play("tutorial ACCESSORY", "tap WoofBookButton", "seconds 1", "tap DOG001/Buttons/WardrobeButton", "seconds 1");
  // Having opened the wardrobe unaided, the player has nothing left to be shown: neither this
  // lesson nor a following one is running.
  EXPECT_EQ(Play("tutorial"), "none");
}

TEST_F(TutorialScripts, TheHandLeadsStraightToTheWardrobe) {
  LoadMack();
  Dog("DOG001").UnlockedSkins = {"Hat01"};
  Play("tutorial ACCESSORY");
  FollowTo("TUTORIAL_SELECT_WARDROBE");
  EXPECT_THAT(Deeds, Contains("tap WOOFBOOK_WARDROBE_DOG001"));
  // With a single way to go, the hand takes the wardrobe button of DOG001 itself, without the
  // detour of choosing a dog first.
  EXPECT_THAT(Deeds, Not(Contains("tap WOOFBOOK_SELECT_FIRST")));
}

TEST_F(TutorialScripts, MacksJourneyIsFoundByItsTabToo) {
  LoadMack();
  Dog("DOG001").ShowWoofBook = true;  // his first story is new
  Play("tutorial SELECT_MACK", "seconds 1", "nod", "tap WoofBookButton", "seconds 1");
  // The tab is tapped by name and not by way of the hand, yet the lesson must notice the page that
  // comes up.
  Play("tap DOG001/Buttons/DetailButton", "seconds 1", "tap TabView/Friendship", "seconds 0.5");
  EXPECT_EQ(Play("tutorial"), "SELECT_MACK: Show Loyalty Collection Avatar");
}

TEST_F(TutorialScripts, WhoIsToCareForMackSeesHim) {
  for (const char* lesson : {"FIRST_TOY", "POST_FURNITURE"}) {
    LoadMack();
    // The camera is moved far away first; otherwise he might be in view by chance and the check
    // would prove nothing.
    Get<ICameraDragger>().SetCameraPosition({5000, 0}, 960);
    Play(std::string("tutorial ") + lesson, "seconds 2");
    EXPECT_TRUE(Get<ICameraDragger>().ShowsWell(ViewOf("DOG001").Owner().Position())) << lesson;
    // Leaves no FIRST_TOY in the save, where it would come before the lesson of the next round.
    Saved().TutorialData.ActiveTutorials.clear();
  }
}

TEST_F(TutorialScripts, TheHandPointsPastWhatStandsBeforeTheWorkbench) {
  LoadHouse(R"({"FurnitureID": "Special_LampUsed1x1", "InstanceID": 2, "Position": {"x": 31, "y": 12}})");
  LoadGame("mack");
  Play("tutorial CRAFTING", "seconds 1", "nod", "look OPEN_WORKSHOP 960", "seconds 3");
  // The tap goes to the point on the screen where the pointer stands, not to the workbench by
  // name. If the lamp covered that point, it would catch the tap and no workshop would open.
  Play("tap " + OnScreen(Scenes::FindObject("Guidance/PointerCanvas/Room")->Position()), "seconds 1");
  EXPECT_TRUE(Scenes::Find("WorkshopUI"));
}

TEST_F(TutorialScripts, TheHandPointsPastADogThatSitsBeforeABox) {
  LoadMack();
  Play("tutorial UNBOXING", "seconds 1", "nod", "seconds 1");
  const auto hand = Scenes::FindObject("Guidance")->GetInChildren<GuidanceView>();
  for (const float row : {3.f, 4.f}) {  // its head just reaches the middle of the box, or hides it
    Dog("DOG001").SetGridPosition(Vector2{18, row});
    Play("seconds 1");
    // 25 looks at 0.1 seconds each watch the hand for 2.5 seconds per row; a single look could
    // miss a hand that moves now and then.
    for (int32_t looks = 0; looks < 25; ++looks) {
      Play("seconds 0.1");
      EXPECT_TRUE(hand->IsAtRest()) << "it hops about with the box";
    }
  }
  Play("tap " + OnScreen(Scenes::FindObject("Guidance/PointerCanvas/Room")->Position()), "seconds 1");
  EXPECT_THAT(Placed(), Not(Contains("Special_BoxOpen2x2_Collectable")));
}

TEST_F(TutorialScripts, WhoClosesADozenWindowsOfTheirOwnIsntTakenForStuck) {
  LoadMack();
  Play("tutorial KITCHEN", "seconds 1");
  const std::string step = Play("tutorial");
  // Thirteen rounds are one more than the twelve vain touches after which a step is set up anew,
  // so counting these windows as well would show.
  for (int32_t times = 0; times < 13; ++times) Play("hud SHOP", "seconds 1", "tap CloseUIButton", "seconds 1");
  EXPECT_EQ(Play("tutorial"), step);
}

TEST_F(TutorialScripts, ShortStrokesAddUpBeforeTheLessonIsPassedOver) {
  LoadMack();
  Play("tutorial FIRST_PETTING", "seconds 1", "nod");
  const auto isAsked = [&] { return Play("tutorial") == "FIRST_PETTING: WaitForPetting"; };
  for (int32_t strokes = 0; strokes < 22 && isAsked(); ++strokes) {
    // The place is worked out again for each stroke, since the dog may have moved. The stroke is
    // 100 units wide, from 50 left to 50 right of a point 70 above his position.
    const Vector2 back = Vector2(ViewOf("DOG001").Owner().Position()) + Vector2{0, 70};
    Play("drag " + OnScreen(back - Vector2{50, 0}) + " " + OnScreen(back + Vector2{50, 0}), "seconds 0.4");
  }
  EXPECT_FALSE(isAsked());
  // The step could also have ended because the player seemed stuck. The charge shows that the
  // strokes really were counted as petting.
  EXPECT_EQ(Dog("DOG001").CurrentPettingCharges(), 1) << "the lesson has been passed over";
}

TEST_F(TutorialScripts, AGuideWhoIsDueAtHomeWaitsForTheEndOfAStream) {
  const std::string lesson = "TUTORIAL_MILESTONECHECKLIST";
  Play("load tests/data/games/dogs.json", "load tests/data/games/studio.json", "tutorial " + lesson);
  Play("stream boss", "onair", "seconds 1");
  EXPECT_FALSE(Scenes::FindObject("GuidanceAvatarUI"));
  // The lesson has brought no guide during the stream, so one is called up directly here and
  // answered with a nod.
  Get<GuidanceController>().ShowGuidanceAvatar("LS_SKIP");
  Play("seconds 1", "nod");
  EXPECT_EQ(Play("tutorial"), lesson + ": OpenChecklist");
}

// --- the way into the first stream

struct StreamDetour : TutorialScripts {
  // Follows the guidance until the named step of OPEN_LIVESTREAM is running, then nods away what
  // the guide may be saying, so that the test's own touches reach the buttons.
  void PlayTo(const std::string& step) {
    LoadHouse();
    LoadGame("dogs");
    Play("tutorial OPEN_LIVESTREAM");
    GuidedPlayer(*Player).PlayUntil([&] { return Play("tutorial") == "OPEN_LIVESTREAM: " + step; });
    Play("nod");
  }
  // Takes the ID of a guidance target, where "tap" above is given object paths or screen
  // coordinates. The pause lets the window react before the next touch.
  void Touch(const char* target) { Play(std::string("touch ") + target, "seconds 0.8"); }
};

TEST_F(StreamDetour, TheItemsMayBeTakenInAnyOrder) {
  PlayTo("SelectLiveStreamTreats");
  for (const char* target : {"LIVESTREAM_TOY_BUTTON", "LIVESTREAM_ITEMSELECT_BUTTON_TOY_BALL_T0",
                             "LIVESTREAM_TREATS_BUTTON", "LIVESTREAM_ITEMSELECT_BUTTON_FOOD_BISCUITS_T0"})
    Touch(target);
  Play("nod");
  Touch("LIVESTREAM_START_STREAM_BUTTON");
  // The step asks for treats, but the toy was taken first. That the next lesson is the only active
  // one shows that OPEN_LIVESTREAM has ended regardless.
  EXPECT_THAT(Saved().TutorialData.ActiveTutorials, ElementsAre("TUTORIAL_LIVESTREAM_IN_GAME"));
}

TEST_F(StreamDetour, WhoPressesSlowlyTakesWhatTheHandShows) {
  PlayTo("SelectLiveStreamTreats");
  Touch("LIVESTREAM_TREATS_BUTTON");
  // The point is fixed before the press, so press and release hit the same spot even if something
  // moves during the second between them.
  const std::string biscuit = OnScreen(Get<IGuidanceTargetRegistry>()
                                           .GetGuidanceByID("LIVESTREAM_ITEMSELECT_BUTTON_FOOD_BISCUITS_T0")
                                           ->GetTransform()
                                           .Position());
  Play("press " + biscuit, "seconds 1", "release " + biscuit, "seconds 0.5");
  EXPECT_EQ(Play("tutorial"), "OPEN_LIVESTREAM: SelectLiveStreamToys");
}

TEST_F(StreamDetour, TreatsThatWereFedAwayComeBack) {
  PlayTo("SelectLiveStreamTreats");
  // The treats vanish while the step that asks for them is running; the lesson can only be
  // finished if they are supplied again.
  Saved().Inventory.Clear();
  FollowTo("OPEN_LIVESTREAM");
}

}  // namespace
