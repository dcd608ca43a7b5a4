/*
 * Follows a dog from its arrival through petting, feeding and greeting, mostly with Mack alone in
 * the sanctuary. Touches go through scripts, while items are offered directly to the
 * DraggedItemManager; the results are read from the dog's model, its current behaviour and
 * animation, and the deeds reported. Deeds pile up until TakeDeeds empties the list, so tests call
 * it before a step whose deeds they want to see alone. Handles to scene objects turn null when the
 * scene is left, which is how the tests notice that a story begins.
 */
#include "dogs/controller/behaviours/dog_anticipation_behaviour.h"
#include "dogs/controller/behaviours/dog_greet_video_cat_behaviour.h"
#include "dogs/controller/behaviours/dog_greeting_behaviour.h"
#include "dogs/controller/behaviours/dog_idle_behaviour.h"
#include "dogs/controller/behaviours/dog_petting_behaviour.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/view/crate/dog_crate_view.h"
#include "economy/model/inventory_manager.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/camera.h"
#include "engine/sound/sounds.h"
#include "services/controller/i_video_ad_cat.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/popups/popup_visit.h"

namespace {

using testing::AnyOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

constexpr std::string_view Mack = "DOG001", Bagel = "DOG006";
constexpr const char *PettingSound = "PettingGame", *Crate = "ZoneView/Dogs/Crate";

class DogCare : public DogLifeTest {
 protected:
  // Listens last, so that loading and visiting don't leave deeds in the list.
  void LoadMack() {
    LoadGame("mack");
    Play("visit DOG001");
    ListenToDeeds();
  }
  // The dog needs half a second to come in before it can be put somewhere else.
  void AddBagelAt(Vector2 cell) {
    Play("command adddog DOG006", "seconds 0.5");
    Dog(Bagel).SetGridPosition(cell);
  }

  static DraggedItemManager& Hand() { return Get<DraggedItemManager>(); }
  // Measured from the point where the dog takes things, in world units along x; a negative
  // distance is to the left.
  static Vector2 Beside(std::string_view id, float distance) {
    return Vector2(ViewOf(id).GetInteractPos()) + Vector2{distance, 0};
  }
  // Moves the item to the place, then lets go. The stack isn't touched here: it shrinks only if a
  // dog takes the item.
  static void Offer(const InventoryItem& item, Vector2 at) {
    for (int move = 0; move < 2; ++move) Hand().DragItem(item, at);
    Hand().ReleaseItem(item, at);
  }
  static int32_t Stock(const InventoryItem& item) { return Get<InventoryManager>().GetItemCount(item); }

  // A story replaces the sanctuary, so the old controller's handle turning null shows that it has
  // begun. "enter" leads back, where the dog book has opened and must be closed before anything
  // else can be tapped. The assertion ends only this helper, not the calling test.
  void PlayThroughStory() {
    const Handle<DogListController> before = &Get<DogListController>();
    ASSERT_TRUE(PlayUntil([&] { return !before; }, 5));
    Play("enter");
    Get<InputController>().CloseAllMenus();  // the dog book
    Play("seconds 1");
  }

  const InventoryItem Plain{"FOOD_BISCUITS_T0", 1}, Can{"FOOD_CAN", 1}, Ball{"TOY_BALL_T0", 1};
};

TEST_F(DogCare, ANewDogArrivesMovesInIsPettedAndRises) {
  // With "false" the dog comes by way of its story and a crate. Without it, as in AddBagelAt, it
  // is in the room right away.
  Play("enter", "command adddog DOG001 false");
  PlayThroughStory();
  EXPECT_EQ(Dog(Mack).UnlockState, DogUnlockStates::InCrate);
  // A dog in its crate must not be found as a neighbour that could be fed or petted.
  EXPECT_FALSE(Get<DogListController>().GetClosestDog({}));
  Play("look " + std::string(Crate));
  Play("tap " + OnScreen(Vector2(Scenes::FindObject(Crate)->Position()) + Vector2{150, 100}));
  PlayThroughStory();
  ASSERT_EQ(Dog(Mack).UnlockState, DogUnlockStates::InWorld);
  EXPECT_FALSE(Scenes::FindObject(Crate));

  ListenToDeeds();
  Play("visit DOG001", "pet DOG001 10");
  EXPECT_EQ(Dog(Mack).CurrentPettingCharges(), 3);
  // One deed for each charge, however long the petting lasts.
  EXPECT_EQ(std::ranges::count(Deeds, "PET_ANY"), 3);
  EXPECT_THAT(TakeDeeds(), Contains("PET_DOG001_ANY"));

  // Two hours later the dog wants something again. The first tap on its bubble collects the
  // loyalty, which lifts it to level 2; the next one offers the story of that level.
  Play("clock +7200", "visit DOG001");
  TapBubble(Mack);
  EXPECT_THAT(TakeDeeds(), ElementsAre("DOG_TAP", "DOG_TAP_ID(DOG001)", "COLLECT_LOYALTY", "COLLECT_LOYALTY_DOG001"));
  EXPECT_EQ(Dog(Mack).Level, 2);

  Play("seconds 3");
  TapBubble(Mack);
  EXPECT_THAT(TakeDeeds(), Contains("BUTTON_TAP_DOG_STORY_ID(DOG001)"));
  PlayThroughStory();
  Restart();
  Play("enter");
  EXPECT_EQ(Dog(Mack).Level, 2);
  EXPECT_THAT(Dog(Mack).CompletedQuestYarns, ElementsAre("MackC0P0", "MackC1P1", "MackC1P2"));
  EXPECT_EQ(Dog(Mack).UnlockedBreed, UnlockStages::Hidden);
}

TEST_F(DogCare, ANewDogWaitsItsTurnAndForTheEndOfTheOpening) {
  Play("enter");
  const Handle<DogListController> sanctuary = &Get<DogListController>();
  // True once the new dog's story has taken over the sanctuary. Each obstacle below is set up
  // before the one before it is cleared, with no frame in between, or the dog could slip in
  // through the gap.
  const auto leaves = [&] { return PlayUntil([&] { return !sanctuary; }, 3); };
  PopupVisit another;
  another.Begin(Get<Visitors>(), {}, Visitors::Turn::Awaited);
  Play("command adddog DOG001 false");
  EXPECT_FALSE(leaves()) << "while another visitor is there";

  auto& tutorials = Get<ITutorialManager>();
  tutorials.StartTutorial("COLLECT_DONATIONS", true);
  another.End();
  while (Get<GuidanceController>().HideIfVisible()) Play("seconds 0.5");
  EXPECT_FALSE(leaves()) << "during the last lesson";
  tutorials.ForceCompleteTutorial("COLLECT_DONATIONS");
  // Shown right after the lesson ends, before a frame can pass.
  Get<GuidanceController>().ShowGuidanceAvatar("AVATAR_DONATIONS");
  EXPECT_FALSE(leaves()) << "while a guide speaks";
  // The window has to be open before the guide is sent away, for the same reason.
  Play("hud PROFILE");
  while (Get<GuidanceController>().HideIfVisible()) Play("seconds 0.5");
  EXPECT_FALSE(leaves()) << "while a window is open";
  Get<InputController>().CloseAllMenus();
  EXPECT_TRUE(leaves());
}

TEST_F(DogCare, ANewDogComesInTheEndToWhoeverLeavesALessonUndone) {
  Play("enter");
  const Handle<DogListController> sanctuary = &Get<DogListController>();
  Get<ITutorialManager>().StartTutorial("TUTORIAL_ADD_FURNITURE_BED", true);
  Play("command adddog DOG001 false");
  // An unfinished lesson holds the dog back for more than a minute, but not for more than three:
  // 60 seconds without it, then up to 120 more.
  EXPECT_FALSE(PlayUntil([&] { return !sanctuary; }, 60));
  EXPECT_TRUE(PlayUntil([&] { return !sanctuary; }, 120));
}

TEST_F(DogCare, ARemovedDogTakesItsCrateAlong) {
  // Leo's first story is told but he has no unlock state yet, which is what puts him in a crate.
  Play(R"(load {"DogData": {"ActiveDogs": {"_items": [{"ID": "DOG002", "CompletedQuestYarns": ["LeoC0P0"]}]}}})");
  ASSERT_TRUE(Scenes::FindObject(Crate));
  Play("command removedog DOG002", "frames 2");
  EXPECT_FALSE(Scenes::FindObject(Crate));
}

TEST_F(DogCare, ACrateStandsBesideTheFurnitureAndNobodyStaysBeforeIt) {
  LoadGame("furnished");
  LoadGame("mack");
  const std::string leo = R"({"ID": "DOG002", "CurrentZone": "ZONE_INDOOR", "CompletedQuestYarns": ["LeoC0P0"]})";
  const std::string mack = R"({"ID": "DOG001", "CurrentZone": "ZONE_INDOOR", "UnlockState": 2})";
  Play(R"(load {"DogData": {"ActiveDogs": {"_items": [)" + mack + ", " + leo + "]}}}");
  const auto place = [] { return Scenes::FindObject(Crate)->Position().x; };
  const float usual = place();
  // Puts Mack right where the crate stands; he has to walk off by himself, past x = 5, within 10
  // seconds.
  Dog(Mack).SetGridPosition(Vector2{4, 4});
  EXPECT_TRUE(PlayUntil([] { return Dog(Mack).CurrentGridPosition().x > 5; }, 10));

  Get<InputController>().SetDecorateMode(true);
  // The plant takes the crate's usual place, so the crate must move aside, by more than 100 units.
  Get<MapManager>().AddFurnitureAtLocation({}, "Special_PlantFig1x1", {3, 4});
  Get<InputController>().SetDecorateMode(false);
  Play("frames 2");
  EXPECT_GT(place(), usual + 100);
  // Loading with no changes sets the room up anew. The crate must find the same way around the
  // plant then, not only when decorating ends.
  Play("load {}");
  EXPECT_GT(place(), usual + 100);
}

TEST_F(DogCare, AWideStrokeIsHeardAsOne) {
  LoadMack();
  std::vector<std::string> begun;
  struct : Tracked {
  } listener;
  Scenes::App().Get<Sounds>().OnStart.Add(listener, [&](const Sounds::Heard& sound) { begun.push_back(sound.Path); });
  const auto rub = [&](float x) {
    Play("move " + OnScreen(Vector2(ViewOf(Mack).Owner().Position()) + Vector2{x, 60}));
  };
  Play("press " + BodyOf(Mack));
  // Each round goes from the dog to a point far beside it and back. Leaving the dog for a moment
  // mustn't end the stroke, or the sound would start five times.
  for (int strokes = 0; strokes < 5; ++strokes) {
    rub(40);
    rub(600);
    Play("seconds 0.2");
  }
  EXPECT_EQ(std::ranges::count(begun, std::string("event:/SFX/Quest/PettingGame")), 1);
  // The finger is still down but no longer moves, and that alone must silence the sound.
  Play("seconds 1");
  EXPECT_THAT(Play("sounds"), Not(HasSubstr(PettingSound)));
}

TEST_F(DogCare, ShortStrokesAddUpHoweverLongTheHandRests) {
  LoadMack();
  // Each stroke covers 100 units in steps of 10, since petting is counted by movement, and ends by
  // lifting the finger.
  const auto stroke = [&](int32_t times) {
    const Vector2 back = Vector2(ViewOf(Mack).Owner().Position()) + Vector2{0, 70};
    for (int32_t i = 0; i < times; ++i) {
      Play("press " + OnScreen(back));
      for (float x = 10; x <= 100; x += 10) Play("move " + OnScreen(back + Vector2{x, 0}));
      Play("release " + OnScreen(back + Vector2{100, 0}), "seconds 0.2");
    }
  };
  const Object& hand = *ViewOf(Mack).Owner().FindDeep("Stroke");
  // Four strokes aren't enough for a charge. The hand disappears during the ten seconds of rest,
  // but the progress must not: four more strokes complete the charge.
  stroke(4);
  EXPECT_EQ(Dog(Mack).CurrentPettingCharges(), 0);
  EXPECT_TRUE(hand.IsActive());
  Play("seconds 10");
  EXPECT_FALSE(hand.IsActive());
  stroke(4);
  EXPECT_EQ(Dog(Mack).CurrentPettingCharges(), 1);
  EXPECT_THAT(TakeDeeds(), Contains("PET_ANY"));
}

TEST_F(DogCare, ADragBesideADogMovesTheRoom) {
  LoadMack();
  const Vector2 before = Get<ICameraDragger>().ScreenToWorldPosition({});
  // 150 units to the side is still near the dog but no longer on it, so the drag belongs to the
  // room.
  const Vector2 floor = Vector2(ViewOf(Mack).Owner().Position()) + Vector2{150, 20};
  Play("press " + OnScreen(floor), "move " + OnScreen(floor - Vector2{60, 0}));
  EXPECT_FALSE(Does<DogPettingBehaviour>(Mack));
  Play("seconds 0.5");
  EXPECT_NE(Get<ICameraDragger>().ScreenToWorldPosition({}), before);
}

TEST_F(DogCare, TheSanctuaryOpensWhereThePlayerLeftItAndOtherwiseOnADog) {
  LoadMack();
  const auto placeOfMack = [] { return Vector2(ViewOf(Mack).Owner().Position()); };
  Get<ICameraDragger>().SetCameraPosition(placeOfMack() + Vector2{2000, 0}, 960);
  Play("seconds 1");
  // Makes sure that Mack is out of view, or the last check would hold without the camera having
  // moved.
  ASSERT_FALSE(Get<ICameraDragger>().ShowsWell(placeOfMack()));
  const Vector2 left = Camera::Main()->Owner().Position();
  Play("load {}");
  EXPECT_EQ(Vector2(Camera::Main()->Owner().Position()), left);
  // A saved position of (0, 0) counts as none, so the view opens on a dog instead.
  Play(R"(load {"ZoneData": {"CurrentZoneZoomPosition": {"x": 0, "y": 0}}})");
  EXPECT_TRUE(Get<ICameraDragger>().ShowsWell(placeOfMack()));
}

TEST_F(DogCare, PettingLeavesNothingBehindHoweverItEnds) {
  LoadMack();
  AddBagelAt({14, 12});
  // Rubs to and fro until the petting has begun. That switches the dog's wish off and the sound
  // on, both of which have to be undone however it ends.
  const auto begin = [&] {
    Play("visit DOG001");
    Play("press " + BodyOf(Mack));
    for (const float x : {40.f, -40.f, 40.f})
      Play("move " + OnScreen(Vector2(ViewOf(Mack).Owner().Position()) + Vector2{x, 60}));
    ASSERT_TRUE(Does<DogPettingBehaviour>(Mack));
    EXPECT_FALSE(Dog(Mack).DesireActive);
    EXPECT_THAT(Play("sounds"), HasSubstr(PettingSound));
  };
  // Looks for what petting could leave behind: a focused dog, a sound that goes on, and a room
  // that can't be dragged. The finger is lifted far from the dog, so that no tap reaches it.
  const auto expectAllFree = [&] {
    Play("release 20,1200", "seconds 1");
    EXPECT_FALSE(Get<DogFocusController>().GetFocusedDogController());
    EXPECT_THAT(Play("sounds"), Not(HasSubstr(PettingSound)));
    const Vector2 before = Get<ICameraDragger>().ScreenToWorldPosition({});
    Play("drag 800,1400 300,1400", "seconds 1");
    EXPECT_NE(Get<ICameraDragger>().ScreenToWorldPosition({}), before);
  };

  begin();
  // The room moves under a finger that holds still. The dog passes beneath it, but that is no
  // stroke.
  Get<ICameraDragger>().MoveToPoint(Beside(Mack, 80), 100);
  Play("seconds 2");
  EXPECT_EQ(Dog(Mack).CurrentPettingCharges(), 0) << "a still finger strokes nobody";
  expectAllFree();
  EXPECT_TRUE(Does<DogIdleBehaviour>(Mack) && Dog(Mack).DesireActive && !Dog(Mack).Busy);

  Get<DogFocusController>().FocusOnDog(&Dog(Bagel));
  begin();
  Play("release 20,1200");
  EXPECT_TRUE(Does<DogIdleBehaviour>(Mack)) << "though another dog had the focus";
  Get<DogFocusController>().UnFocusDog();

  begin();
  // Petting is cut off from outside here, while the finger is still down; interactions must be on
  // again for the next round.
  Get<DogListController>().EnableInteractions(false);
  expectAllFree();
  Get<DogListController>().EnableInteractions(true);

  begin();
  // Has to be the last round, as there is no Mack to pet afterwards.
  Play("command removedog DOG001");
  expectAllFree();
}

TEST_F(DogCare, AtAnEdgeOfTheScreenOnlyTheNearestDogsBubbleIsSeen) {
  LoadGame("furnished");
  LoadGame("dogs");
  Play("look 600,768", "seconds 1.1");
  std::vector<std::string> wanting, seen;
  for (const auto& dog : Get<DogListController>().CurrentDogs) {
    const DogView& view = ViewOf(dog->ID());
    const Object& bubble = view.GetThoughtBubble()->Owner();
    // Dogs that want something but are out of view. Their bubbles stay active even when they give
    // way to another, and are hidden by their alpha alone, so both have to be looked at.
    if (!bubble.IsActive() || view.IsOnScreen()) continue;
    wanting.push_back(dog->ID());
    if (bubble.Get<AlphaGroup>()->Alpha > 0) seen.push_back(dog->ID());
  }
  EXPECT_GT(wanting.size(), 3u);
  EXPECT_THAT(seen, ElementsAre("DOG002"));
}

TEST_F(DogCare, TheBubbleOfADogOutOfSightHidesNoFace) {
  LoadGame("furnished");
  LoadGame("dogs");
  Play("look 1200,700", "seconds 1.1");  // Mack lies where the bubbles from the right wait
  const RectTransform& bubble = *ViewOf("DOG004").GetThoughtBubble();
  ASSERT_FALSE(ViewOf("DOG004").IsOnScreen());
  EXPECT_GT(bubble.Owner().Get<AlphaGroup>()->Alpha, 0);
  // The top of the cloud must stay below Mack's head.
  EXPECT_LT(bubble.Owner().FindDeep("Cloud")->GetRect()->WorldBounds().MaxY(), ViewOf(Mack).GetDogHeadBonePosition().y);
}

TEST_F(DogCare, ADogAnswersAStrokeAndANewToyBeforeItGoesOn) {
  LoadMack();
  // Enough for a charge, so the dog thanks for it first and only then returns to one of its idle
  // poses.
  Play("pet DOG001 3", "seconds 0.5");
  EXPECT_EQ(ViewOf(Mack).GetAnimationName(), "Petting_Minigame/Post_Success");
  Play("seconds 2");
  EXPECT_THAT(std::string(ViewOf(Mack).GetAnimationName()), AnyOf("Sit_Front/Idle", "Lie_Front/Sleep"));
  EXPECT_FALSE(ViewOf(Mack).HideBubble());

  Get<InventoryManager>().AddItem(Ball);
  Offer(Ball, Beside(Mack, 0));
  Play("seconds 0.5");
  EXPECT_EQ(ViewOf(Mack).GetAnimationName(), "Item/Play");
  Play("seconds 1");
  EXPECT_TRUE(Does<DogWalkBehaviour>(Mack)) << "it carries it off";
  EXPECT_NE(ViewOf(Mack).GetAnimationName(), "Item/Play");
}

TEST_F(DogCare, WhileTheHouseIsDecoratedTouchesPassThroughDogs) {
  LoadMack();
  const std::string dog = ViewOf(Mack).Owner().Path();
  Get<InputController>().SetDecorateMode(true);
  // "tap" tells what was hit, so the dog's path must be missing from the answer while decorating
  // and be there again at the end.
  EXPECT_THAT(Play("tap " + BodyOf(Mack)), Not(HasSubstr(dog)));
  TapBubble(Mack);
  EXPECT_THAT(TakeDeeds(), Not(Contains("DOG_TAP")));

  Get<InputController>().SetDecorateMode(false);
  // Makes sure that there is a wish, and so a bubble to tap.
  Dog(Mack).SetTutorialForcedDesire(DogDesireState::WantsPetting);
  TapBubble(Mack);
  EXPECT_THAT(TakeDeeds(), Contains("DOG_TAP"));
  EXPECT_THAT(Play("tap " + BodyOf(Mack)), HasSubstr(dog));
}

TEST_F(DogCare, ADogFollowsATreatWithItsEyes) {
  LoadMack();
  const auto idle = ControllerOf(Mack).Behaviour();
  // The order matters, since a keen dog stays keen for longer: at 310 it isn't interested yet, at
  // 290 it is, and at 340 it still is, but at 351 it gives up. The two limits therefore lie
  // between 290 and 310 and between 340 and 351. Nearer, at 140, its look turns into the pose for
  // taking the item.
  const struct {
    float distance;
    bool isKeen;
    std::string_view animation;
  } moves[] = {{310, false, ""},          {290, true, ""},  {340, true, "Sit_Front/Curious"},
               {140, true, "Item/Hover"}, {351, false, ""}, {100, true, ""}};
  for (const auto& [distance, isKeen, animation] : moves) {
    Hand().DragItem(Can, Beside(Mack, distance));
    EXPECT_EQ(Does<DogAnticipationBehaviour>(Mack), isKeen) << distance;
    if (!animation.empty()) EXPECT_EQ(ViewOf(Mack).GetAnimationName(), animation);
  }
  Hand().CancelDrag();
  // The very same behaviour must come back, not just another idle one, and nothing may go on
  // listening for the release.
  EXPECT_EQ(ControllerOf(Mack).Behaviour(), idle);
  EXPECT_FALSE(Hand().OnItemReleased);
  EXPECT_EQ(Stock(Can), 12);
}

TEST_F(DogCare, AnItemLeavesItsStackExactlyWhenADogTakesIt) {
  LoadMack();
  AddBagelAt({9, 6});
  InventoryItem best("FOOD_BISCUITS_T0_L2", 1), chicken = Plain;
  best.SetProperty("flavor", "FLAV_CHICKEN");
  best.SetProperty("color", "COLOR_YELLOW");
  chicken.SetProperty("flavor", "FLAV_CHICKEN");

  Offer(best, Beside(Mack, 20));
  // One treat counts for many goals: for this dog and for any, with and without its properties,
  // for its chain, and for its exact level. A treat of level 2 is also reported under its name
  // without "_L2", so goals that ask for the plain kind are met too.
  EXPECT_THAT(TakeDeeds(),
              ElementsAre("FEED_FOOD_BISCUITS_T0|FLAV_CHICKEN|COLOR_YELLOW_DOG001",
                          "FEED_FOOD_BISCUITS_T0|FLAV_CHICKEN|COLOR_YELLOW_ANY", "FEED_FOOD_BISCUITS_T0_DOG001",
                          "FEED_FOOD_BISCUITS_T0_ANY", "FEED_ANY_DOG001", "FEED_ANY_ANY", "FEED_CHAIN_Biscuits_DOG001",
                          "FEED_CHAIN_Biscuits_ANY", "FEED_FOOD_BISCUITS_T0_L2|FLAV_CHICKEN|COLOR_YELLOW_DOG001",
                          "FEED_FOOD_BISCUITS_T0_L2|FLAV_CHICKEN|COLOR_YELLOW_ANY", "FEED_FOOD_BISCUITS_T0_L2_DOG001",
                          "FEED_FOOD_BISCUITS_T0_L2_ANY"));
  EXPECT_EQ(ViewOf(Mack).GetAnimationName(), "Item/Eat_C");
  EXPECT_TRUE(Does<DogIdleBehaviour>(Bagel)) << "who had hopes too";
  EXPECT_THAT(Dog(Bagel).StomachItems(), IsEmpty());

  // Let go 900 units away, where no dog can reach it.
  Hand().ReleaseItem(Can, Beside(Mack, -900));
  Offer({"FOOD_DONUT_T3", 1}, Beside(Mack, 20));
  EXPECT_EQ(Dog(Mack).StomachItems().size(), 1u) << "one was too far away, the other isn't in the pantry";
  Offer(chicken, Beside(Mack, 20));
  EXPECT_TRUE(PlayUntil([] { return Does<DogIdleBehaviour>(Mack); }, 5));
  // Drops the deeds of the chicken treat, so that the empty list below speaks for the refused one
  // alone.
  TakeDeeds();
  Offer(Plain, Beside(Mack, 20));
  EXPECT_THAT(Play("frames 1", "sounds"), HasSubstr("ItemError"));
  EXPECT_THAT(TakeDeeds(), IsEmpty());
  // Refused and missed items are still in their stacks; the can has kept all 12.
  EXPECT_EQ(std::tuple(Stock(best), Stock(chicken), Stock(Plain), Stock(Can)), std::tuple(1, 2, 6, 12));

  Offer(Ball, Beside(Mack, 20));
  EXPECT_THAT(TakeDeeds(), ElementsAre("ITEM_ANY_ANY", "ITEM_ANY_DOG001", "ITEM_TOY_BALL_T0_ANY",
                                       "ITEM_TOY_BALL_T0_DOG001", "ITEM_CHAIN_Balls_ANY", "ITEM_CHAIN_Balls_DOG001"));
  EXPECT_TRUE(Does<DogWalkBehaviour>(Mack));
  EXPECT_TRUE(PlayUntil([] { return Does<DogIdleBehaviour>(Mack); }, 15));
  Offer(Ball, Beside(Mack, -20));
  EXPECT_EQ(Stock(Ball), 2);
}

TEST_F(DogCare, ATreatIsForTheDogThatItIsDroppedOn) {
  LoadMack();
  AddBagelAt({9, 6});
  const Vector2 mack = ViewOf(Mack).Owner().Position();
  // Only the view is moved, to stand close to where the treat falls. Being dropped on Mack's body
  // must count for more than Bagel being near.
  ViewOf(Bagel).Owner().SetPosition(mack + Vector2{150, -200});
  Offer(Can, mack + Vector2{0, 60});
  EXPECT_EQ(Dog(Mack).StomachItems().size(), 1u);
  EXPECT_THAT(Dog(Bagel).StomachItems(), IsEmpty());
}

TEST_F(DogCare, AnAnswerThatTheDogCantPlayEndsAtOnce) {
  Play("enter", "command adddog DOG001");
  ASSERT_TRUE(PlayUntil([] { return Does<DogIdleBehaviour>(Mack); }, 1));
  ASSERT_THAT(ViewOf(Mack).GetValidAnimations(), IsEmpty()) << "its rig is still on its way";
  Get<InventoryManager>().AddItem(Can);
  Offer(Can, Beside(Mack, 0));
  // The treat counts as eaten although nothing could be played. The behaviour must not wait for
  // the end of an animation that never began, or the dog would be stuck.
  EXPECT_EQ(Dog(Mack).StomachItems().size(), 1u);
  EXPECT_TRUE(Does<DogIdleBehaviour>(Mack));
  EXPECT_FALSE(ViewOf(Mack).HideBubble());
}

TEST_F(DogCare, ADogGreetsThePlayerAndTheCat) {
  LoadMack();
  // Stands in for the cat of the video ads, so that the test can put it at an exact distance.
  struct Cat : Tracked, IVideoAdCat {
    Vector3 Position;
    Vector3 GetCatPosition() const override { return Position; }
  };
  Scenes::Current().GetContainer().Bind<Cat, IVideoAdCat>();
  Cat& cat = Get<Cat>();
  const auto greet = [] { ControllerOf(Mack).SetBehaviour(Get<DogGreetingBehaviour::Factory>()()); };

  Dog(Mack).SetTutorialForcedDesire(DogDesireState::WantsGreeting);
  greet();
  EXPECT_EQ(ViewOf(Mack).GetAnimationName(), "Greet/Pre");
  TapBubble(Mack);
  EXPECT_EQ(ViewOf(Mack).GetAnimationName(), "Greet/Greet");
  // Answering the greeting puts the next one off by an hour, 3600 seconds.
  EXPECT_NEAR((Dog(Mack).NextGreetTime - DateTime::UtcNow()).TotalSeconds(), 3600, 1);
  Play("seconds 2");
  EXPECT_TRUE(Does<DogWalkBehaviour>(Mack) && Dog(Mack).DesireActive);

  // Starts away from the door and must get at least to x = 12 in the time allowed, which shows
  // that it runs there before it greets.
  Dog(Mack).SetGridPosition({16, 6});
  greet();
  EXPECT_TRUE(PlayUntil([] { return Does<DogIdleBehaviour>(Mack); }, 2.5)) << "it runs to the door";
  EXPECT_LE(Dog(Mack).CurrentGridPosition().x, 12);

  const auto idle = ControllerOf(Mack).Behaviour();
  // A dog greets the cat within 100 units: at 101 nothing happens, at 99 it does. The cat enters
  // only once, so the distance must be looked at again while it moves. Afterwards the dog takes up
  // the same idle behaviour as before.
  cat.Position = ViewOf(Mack).Owner().Position() + Vector3{101, 0, 0};
  cat.OnVideoAdCatEnterSanctuary();
  Play("frames 2");
  EXPECT_TRUE(Does<DogIdleBehaviour>(Mack));
  cat.Position.x -= 2;
  Play("frames 2");
  EXPECT_TRUE(Does<DogGreetVideoCatBehaviour>(Mack));
  EXPECT_TRUE(PlayUntil([&] { return ControllerOf(Mack).Behaviour() == idle; }, 5));
}

TEST_F(DogCare, ABubbleAtTheEdgeLiesBesideTheButtonsAndLeadsToItsDog) {
  LoadGame("furnished");
  LoadMack();
  Dog(Mack).SetTutorialForcedDesire(DogDesireState::WantsGreeting);
  // Far to the right of the view that follows, so that the bubble has to wait at the right edge.
  Dog(Mack).SetGridPosition({25, 6});
  Play("look 600,768", "seconds 1");
  const Rect bubble = Script::BoundsOf(*ViewOf(Mack).Owner().FindDeep("Cloud"));
  EXPECT_GT(bubble.x, 540);
  EXPECT_FALSE(bubble.Overlaps(Script::BoundsOf(Script::FindShown("DecorateButton"))));
  TapBubble(Mack);
  Play("seconds 1");
  // The camera looked at x = 600 before; the tap must have brought the middle of the screen beyond
  // 2000, to the dog.
  EXPECT_GT(Get<ICameraDragger>().ScreenToWorldPosition({540, 0}).x, 2000);
}

}  // namespace
