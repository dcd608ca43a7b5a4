/*
 * Taps, drags and waits at the fixed spots of the indoor room, such as doors, desk, oven,
 * workbench and donation box, and checks what they show, play and report. Most tests call Enter,
 * change the saved data or a manager, let time pass and then read clips, icons and visibility from
 * the objects under ZoneView. TakeReported also empties the list of events, so each check sees
 * just what came since the last one. Many waits are tuned to the length of a clip or a flight and
 * must change together with it.
 */
#include "crafting/model/kitchen_recipe_manager.h"
#include "engine/motion/skeleton_view.h"
#include "engine/motion/state_machine.h"
#include "engine/scene/drawing/sprite_view.h"
#include "tests/game/world/indoor_fixture.h"
#include "tutorial/view/interfaces/i_guidance_target.h"
#include "ui/hud/button_manager.h"
#include "world/controller/zone/zone_controller.h"
#include "world/view/atmosphere/day_night_light.h"
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"

using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;

namespace {

// World positions, which must follow the artwork if a spot is moved.
constexpr Vector2 GardenDoor{2850, 1174}, HouseDoor{215, 495}, DeskLamp{1480, 420}, Stairs{2430, 1146};

class SpotTest : public IndoorTest {
 protected:
  static Object& Find(const std::string& path) { return *Scenes::FindObject("ZoneView/" + path); }
  static bool IsShown(const std::string& path) { return Find(path).IsActive(); }
  // Copied into a string of its own, so the name stays valid when the clip changes.
  static std::string Playing(const std::string& rig) {
    return std::string(Find(rig).Get<SkeletonView>()->GetSkeleton()->Playing());
  }
  // An empty name means that the whole bubble is hidden, so one comparison covers both visibility
  // and picture.
  static std::string Icon(const std::string& spot) {
    return IsShown(spot + "/Attention") ? Find(spot + "/Attention/Icon").Get<SpriteView>()->Picture->Name : "";
  }
  template <class View>
  static View& ViewOf(std::string_view id) {
    // The cast is to a reference, so a view of the wrong type throws and fails the test instead of
    // giving null.
    return dynamic_cast<View&>(*Get<ZoneController>().GetZoneActionSpot(id)->GetView());
  }
};

TEST_F(SpotTest, TheDoorLeadsToTheGardenAndBackAndTheCameraBeginsAnew) {
  Enter();
  const Vector2 fresh = CameraPlace();
  Tap(GardenDoor);
  EXPECT_THAT(TakeReported(), ElementsAre("ZoneSpotTap", "ZoneSpotTap(DOOR_GARDEN)"));
  Play("until DoorHouse", "enter");
  EXPECT_EQ(Get<ZoneController>().Zone()->ID, "ZONE_GARDEN");
  // The garden starts from the same camera place as a fresh room, not from where the door was
  // tapped.
  EXPECT_EQ(CameraPlace(), fresh);

  // The house door can be tapped after the restart just because the move to the garden was saved.
  Restart();
  Play("enter");
  Tap(HouseDoor);
  Play("until DoorGarden", "enter");
  EXPECT_EQ(Saved().ZoneData.CurrentZone, "ZONE_INDOOR");
  EXPECT_EQ(CameraPlace(), fresh);
}

TEST_F(SpotTest, AFingerThatSlipsTapsAndOneThatDragsPans) {
  Enter();
  LookAt(Stairs);
  // A slip of 35 world units still counts as a tap, while 120 units below make a pan and report
  // nothing.
  Play(Format("drag {0} {1}", {OnScreen(Stairs), OnScreen(Stairs + Vector2{35, 0})}), "seconds 1");
  EXPECT_THAT(TakeReported(), ElementsAre("ZoneSpotTap", "ZoneSpotTap(STAIRS)"));
  LookAt(Stairs);
  Play(Format("drag {0} {1}", {OnScreen(Stairs), OnScreen(Stairs + Vector2{120, 0})}), "seconds 1");
  EXPECT_THAT(TakeReported(), IsEmpty());
  // The room follows the finger to the right, so the camera goes left by about the 120 dragged;
  // 100 leaves some room.
  EXPECT_LT(CameraPlace().x, Stairs.x - 100);
}

TEST_F(SpotTest, TheFloorPansAndItsTapsHoldUpNoOthers) {
  Enter();
  Tap({2400, 600});
  // Follows the floor tap without a pause. If the floor started the wait between taps, this one
  // would be lost.
  Tap(Stairs);
  EXPECT_THAT(TakeReported(), testing::Contains("ZoneSpotTap(STAIRS)"));
  Play("drag 500,800 800,800", "seconds 0.5");
  EXPECT_LT(CameraPlace().x, Stairs.x - 100);
}

TEST_F(SpotTest, TheDeskTakesTapsOnItsScreenAndLampAndMakesWayForDecorating) {
  Enter();
  const auto lamp = Scenes::FindObject("LightingView/DeskLampSwitch/Glow")->Get<DayNightLight>();
  EXPECT_TRUE(lamp->IsShining());
  Tap(DeskLamp);
  Tap(DeskLamp);
  // Had both taps counted, the lamp would be lit again.
  EXPECT_FALSE(lamp->IsShining()) << "the second tap came too soon";
  EXPECT_THAT(Play("sounds"), testing::HasSubstr("DeskLampOff"));
  Play("seconds 1");
  // Empties the list, so that the lamp's own reports don't mix with those of the desk.
  TakeReported();
  Tap({1340, 378});
  EXPECT_THAT(TakeReported(), ElementsAre("ZoneSpotTap", "ZoneSpotTap(DESK)"));
  Play("seconds 1");
  // A point above or beside the screen on the same piece of furniture must not open the desk.
  Tap({1400, 120});
  EXPECT_THAT(TakeReported(), testing::Not(testing::Contains("ZoneSpotTap(DESK)")));

  Get<ZoneController>().HideForegroundItems(true);
  // Both must be hidden, since either one shown makes the expression true.
  EXPECT_FALSE(IsShown("OPEN_PROFILE") || IsShown("DeskLamp"));
  EXPECT_TRUE(IsShown("OPEN_KITCHEN") && IsShown("EVENT_PANEL"));
}

TEST_F(SpotTest, TheOvenShowsItsQueueAndHandsOutItsTreatsOneByOne) {
  Enter();
  EXPECT_EQ(Playing("OPEN_KITCHEN/Oven"), "Inactive");
  EXPECT_EQ(Icon("OPEN_KITCHEN"), "attention-kitchen");
  std::vector<bool> on;
  // Added before the oven is filled, so the list catches the switch on as well as the switch off.
  ViewOf<IZoneActionSpotKitchenCollectView>("KITCHEN_COLLECT").OnOvenOn.Add(*this, [&](bool isOn) {
    on.push_back(isOn);
  });

  auto& kitchen = Get<KitchenRecipeManager>();
  Saved().RecipeData.OvenStartTime = DateTime::UtcNow();
  Saved().RecipeData.OvenQueueItems = {{"RECIPE_BISCUITS_T0", 2}, {"RECIPE_BISCUITS_T0", 2}};
  kitchen.OnItemAdded();
  EXPECT_EQ(Playing("OPEN_KITCHEN/Oven"), "Active");
  EXPECT_EQ(Icon("OPEN_KITCHEN"), "");

  // Handing in a time one second past the end finishes the whole queue without waiting for it.
  kitchen.CheckCompletedItems(kitchen.GetQueueFinishedTime().AddSeconds(1));
  EXPECT_EQ(Playing("OPEN_KITCHEN/Oven"), "Complete");
  Play("seconds 1.1");
  EXPECT_EQ(Playing("OPEN_KITCHEN/Oven"), "Complete_Idle");
  EXPECT_EQ(Icon("OPEN_KITCHEN"), "attention-kitchen-notify");
  EXPECT_TRUE(IsShown("OPEN_KITCHEN/Ready"));
  EXPECT_THAT(on, ElementsAre(true, false));

  // A reference to the live list of children, so its size changes as treats set off and land.
  const auto& flying = Find("OPEN_KITCHEN/Collected").Children();
  Play("look OPEN_KITCHEN 600", "collect oven", "seconds 0.9");
  EXPECT_EQ(Playing("OPEN_KITCHEN/Oven"), "Finshed");
  // The treats leave one after another: one is in the air after 0.9 s and two after 2 s. By then
  // the first has reached the button, and after 5.7 s both are gone. The assertion stops the test
  // before an empty list is indexed.
  ASSERT_EQ(flying.size(), 1u);
  Play("seconds 1.1");
  EXPECT_EQ(flying.size(), 2u);
  const auto button = Get<IGuidanceTargetRegistry>().GetGuidanceByID(GuidanceTargetName::HUD_FOOD_INV);
  EXPECT_LT(Distance(flying[0]->Position(), button->GetTransform().Position()), 1) << "the first has landed";
  Play("seconds 3.7");
  EXPECT_THAT(flying, IsEmpty());
  EXPECT_EQ(Playing("OPEN_KITCHEN/Oven"), "Inactive");
}

TEST_F(SpotTest, TheBenchComesWithTheWorkshopAndItsIconLeadsThere) {
  // The save already holds a finished sofa, so the bench begins with its box waiting.
  Enter(R"("RecipeData":{"CompletedWorkshopItems":[{"id":"Sofa_Used3x2","quantity":1}],)"
        R"("WorkshopStartTime":{"_iDT":135000000000000000},)"
        R"("WorkshopQueueInvItems":[{"id":"RECIPE_SOFA_USED3X2","quantity":1}]})");
  EXPECT_EQ(Playing("OPEN_WORKSHOP/Bench"), "Complete");
  EXPECT_EQ(Playing("OPEN_WORKSHOP/Bench/Box"), "Idle");
  Get<ButtonManager>().UnlockButton(ButtonIDs::WORKSHOP, false);
  EXPECT_FALSE(IsShown("OPEN_WORKSHOP/Bench") || IsShown("OPEN_WORKSHOP/Attention"));
  Get<ButtonManager>().UnlockButton(ButtonIDs::WORKSHOP, true);
  EXPECT_TRUE(IsShown("OPEN_WORKSHOP/Bench/Box"));

  const Object& icon = Find("OPEN_WORKSHOP/Attention");
  // At both zoom levels the icon must keep the same place across the screen and the same size. Its
  // scale times the pixels per unit stays at -0.75, and the minus sign mirrors it.
  for (const char* look : {"look 1500,700 500", "look 2000,768 768"}) {
    Play(look);
    const CameraView view = Camera::Main()->View();
    EXPECT_THAT(view.WorldToScreen(icon.Position()).x, FloatNear(1080, 0.1f));
    EXPECT_THAT(icon.LocalScale().x * view.PixelsPerUnit(), FloatNear(-0.75f, 0.001f));
  }
  // While the bench is out of view the icon just brings the camera there; the second tap, made on
  // the spot, collects.
  Play("tap ZoneView/OPEN_WORKSHOP/Attention/Icon", "seconds 1");
  EXPECT_THAT(TakeReported(), IsEmpty());
  EXPECT_EQ(CameraPlace().x, 4516);
  Play("tap ZoneView/OPEN_WORKSHOP/Attention/Icon");
  EXPECT_THAT(TakeReported(), ElementsAre("WORKSHOP_CRAFT_COMPLETE_Sofa_Used3x2", "WORKSHOP_CRAFT_ANY", "ZoneSpotTap",
                                          "ZoneSpotTap(WORKSHOP_COLLECT)"));

  Play("seconds 1");
  // The box plays its opening in the first second and is hidden by 2.2 s, when the bench is back
  // at work.
  EXPECT_TRUE(IsShown("OPEN_WORKSHOP/Bench/Box"));
  EXPECT_EQ(Playing("OPEN_WORKSHOP/Bench/Box"), "Open");
  Play("seconds 1.2");
  EXPECT_FALSE(IsShown("OPEN_WORKSHOP/Bench/Box"));
  EXPECT_EQ(Playing("OPEN_WORKSHOP/Bench"), "Active");

  // The camera moves while the piece is in flight. A target fixed in world coordinates at the
  // start would leave it beside the button.
  Play("seconds 1.2", "look OPEN_KITCHEN 600", "seconds 0.8");
  const auto button = Get<IGuidanceTargetRegistry>().GetGuidanceByID(GuidanceTargetName::HUD_FURNITURE_INV);
  EXPECT_LT(Distance(Find("OPEN_WORKSHOP/Collected").Children().at(0)->Position(), button->GetTransform().Position()),
            1)
      << "the piece lands on its button, though the camera has moved";
}

TEST_F(SpotTest, TheCoinPileGrowsWithItsShareOfThePurse) {
  Enter();
  Saved().Currencies.SetSoftCurrencyCap(1000);
  const auto& view = ViewOf<IZoneActionSpotDonationCollectView>("DONATION_COLLECT");
  const auto pile = Find("DONATION_COLLECT/Box").Get<StateMachine>();
  // With a cap of 1000 the steps lie at 5 and 15 percent: 50 is still Tiny and 51 Medium, 150 is
  // still Medium and 151 Lots. The map is sorted, so the pile grows from one round to the next.
  for (const auto& [coins, state] :
       std::map<int, std::string>{{0, "Empty"}, {50, "Tiny"}, {51, "Medium"}, {150, "Medium"}, {151, "Lots"}}) {
    // The added half must change neither the text nor the state, so 50.5 counts as 50.
    Saved().DonationData.AccumulatedCoins = static_cast<float>(coins) + 0.5f;
    Play("seconds 1.05");
    EXPECT_EQ(pile->State(), state) << coins;
    EXPECT_EQ(Play("text ZoneView/DONATION_COLLECT/Canvas/TxtCoin"), ToText(coins));
    EXPECT_EQ(view.CheckIfCanMultiply(), state == "Lots");
  }
  Play("seconds 0.85");
  // Another 0.85 s in the same state, long enough for the clip to run out unless it were started
  // over.
  EXPECT_FALSE(pile->Player().IsPlaying()) << "the same state doesn't begin its clip again";

  EXPECT_EQ(Icon("DONATION_COLLECT"), "");
  Play("collect coins");
  // Sets the last collection back by a whole day, which brings the attention icon.
  Saved().DonationData.LastCollectTime = DateTime::UtcNow().AddSeconds(-86'400);
  Play("seconds 1.3");
  EXPECT_EQ(pile->State(), "Collect");
  EXPECT_EQ(Icon("DONATION_COLLECT"), "attention-donation");
  Play("seconds 0.2");
  EXPECT_EQ(pile->State(), "Empty");
}

TEST_F(SpotTest, TheDonationBoxIsShownOnlyToWhomItWasGiven) {
  Enter();
  const auto box = Get<ZoneController>().GetZoneActionSpot("DONATION_COLLECT");
  // The button decides, not the call: SetVisible(true) can't show a box whose button is locked,
  // and SetVisible(false) can't hide one whose button is unlocked.
  Get<ButtonManager>().UnlockButton(ButtonIDs::DONATION, false);
  box->SetVisible(true);
  EXPECT_FALSE(IsShown("DONATION_COLLECT"));
  Get<ButtonManager>().UnlockButton(ButtonIDs::DONATION, true);
  box->SetVisible(false);
  EXPECT_TRUE(IsShown("DONATION_COLLECT"));
}

TEST_F(SpotTest, ASofaLeavesTheDonationBoxBehindItInReach) {
  Play("load tests/data/games/furnished.json", "seconds 1");
  // The save is loaded without Enter, so listening starts here, before the tap whose reports are
  // read.
  Listen();
  Tap(Vector2(Find("DONATION_COLLECT").Position()) + Vector2{0, -110});
  EXPECT_THAT(TakeReported(), ElementsAre("ZoneSpotTap", "ZoneSpotTap(DONATION_COLLECT)"));
}

TEST_F(SpotTest, TheNoticeBoardIsLockedWithItsButton) {
  Enter();
  EXPECT_FALSE(IsShown("EVENT_PANEL/Locked"));
  // The lock must appear at once, without entering the room again.
  Get<ButtonManager>().UnlockButton(ButtonIDs::NOTICEBOARD, false);
  EXPECT_TRUE(IsShown("EVENT_PANEL/Locked"));
}

}  // namespace
