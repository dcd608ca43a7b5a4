/*
 * Checks a zone as the player meets it: camera limits, darkness, change of zone, seasons,
 * decorations, signs and carried items. The fixture enters the game before each test, so each
 * starts in the first room with a game of its own. Tests send text commands through Play and then
 * read the camera, the saved zone data or the scene's objects. After a change of zone the objects
 * and controllers are looked up anew, because the scene has been replaced.
 */
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/bundles/asset_bundle_manager.h"
#include "engine/motion/state_machine.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/camera.h"
#include "tests/game/game_fixture.h"
#include "world/controller/atmosphere/atmospheric_controller.h"
#include "world/controller/zone/zone_controller.h"
#include "world/view/atmosphere/day_night_light.h"
#include "world/view/interfaces/i_dragged_item_view_world.h"
#include "world/view/spots/upgrade_timer_ui_view.h"
#include "world/view/zone/anim.h"
#include "world/view/zone/scroll.h"

using testing::ElementsAre;
using testing::FloatNear;
using testing::HasSubstr;
using testing::Not;

namespace {

class ZoneTest : public GameTest {
 protected:
  ZoneTest() { Play("enter"); }

  static ZoneData& Zones() { return Scenes::App().Get<GameServerData>().ZoneData; }
  // Looks at direct children and keeps their order, which the ordered matches on seasons depend
  // on.
  static std::vector<std::string> ShownIn(const std::string& path) {
    std::vector<std::string> shown;
    for (const Object* child : Scenes::FindObject(path)->Children())
      if (child->IsActive()) shown.push_back(child->Name);
    return shown;
  }
  static int ShiningLamps() {
    int count = 0;
    Scenes::FindObject("LightingView")->ForEachInChildren<DayNightLight>([&](const DayNightLight& lamp) {
      // Adds the answer as 0 or 1, so the sum is the number of lamps that are lit.
      count += lamp.IsShining();
    });
    return count;
  }
};

TEST_F(ZoneTest, BeginsInTheFirstRoomAndShowsNothingBesideIt) {
  EXPECT_EQ(Zones().CurrentZone, "ZONE_INDOOR_UNPACKING");
  const Rect room = Get<ZoneController>().GetCameraBounds();
  EXPECT_EQ(room, (Rect{0, 0, 3200, 1536}));
  for (const char* drag : {"drag 1000,900 100,900", "drag 100,900 1000,900"}) {
    // Six drags are more than the room needs, so the camera is pushed against its limit at one
    // end.
    for (int i = 0; i < 6; ++i) Play(drag);
    const Rect seen = Camera::Main()->View().World();
    EXPECT_THAT(seen.height, FloatNear(1536, 0.1f));
    // The view must end exactly at the left wall, 0, or at the right one, 3200; beyond either
    // there would be emptiness.
    EXPECT_TRUE(std::abs(seen.x) < 0.1f || std::abs(seen.MaxX() - 3200) < 0.1f) << seen.x;
  }

  // Moves and zooms away from the default, so that a restart which forgot the camera would be
  // noticed.
  Play("drag 1000,900 700,900", "wheel 10", "seconds 2");
  // A copy, since the camera itself doesn't outlive the restart.
  const CameraView left = Camera::Main()->View();
  Restart();
  Play("enter");
  EXPECT_EQ(Camera::Main()->View().Position, left.Position) << "everything is as the player left it";
  EXPECT_EQ(Camera::Main()->View().Size, left.Size);
}

TEST_F(ZoneTest, IsDarkAtNightUnlessThePlayerWantsItSimple) {
  const auto darknessAt = [this](const std::string& time) {
    // The darkness fades towards its new value, and 12 s give it time to settle.
    Play("clock 2026-06-11T" + time, "seconds 12");
    return Scenes::FindObject("ZoneView/Night")->Get<AlphaGroup>()->Alpha;
  };
  // The times sort as text, so the clock runs forward through one day, and the lamps are counted
  // at its end, at 23:00.
  for (const auto& [time, darkness] : std::map<std::string, float>{
           {"03:00", 1}, {"06:00", 0.5f}, {"08:00", 0.0625f}, {"12:00", 0}, {"18:00", 0.5f}, {"23:00", 1}})
    EXPECT_THAT(darknessAt(time), FloatNear(darkness, 0.01f)) << time;
  EXPECT_EQ(ShiningLamps(), 1);

  auto& device = Scenes::App().Get<GameLocalData>();
  // With simple graphics the night is left out altogether: no darkness, no lamps and no night
  // sounds, though the clock still says 23:00.
  device.HighGraphics = false;
  EXPECT_EQ(darknessAt("23:00"), 0);
  EXPECT_EQ(ShiningLamps(), 0);
  EXPECT_THAT(Play("sounds"), Not(HasSubstr("night"))) << "it sounds like the day, too";
  device.HighGraphics = true;
  EXPECT_GT(darknessAt("23:00"), 0.99f);
}

TEST_F(ZoneTest, AnotherZoneBringsItsWallpapersAndSeasons) {
  const auto go = [this](const std::string& zone, ZoneController::Stay stay) {
    bool isThere = false;
    // The callback writes to a local by reference, so it must have run before this helper returns;
    // the waits after it see to that.
    Get<ZoneController>().SwitchZone(zone, [&] { isThere = true; }, "GameScene", stay);
    Play("seconds 1", "until LightingView", "seconds 1");
    EXPECT_TRUE(isThere);
  };
  go("ZONE_GARDEN", ZoneController::Stay::Temporary);
  // A temporary stay shows the garden, as its width of 4096 proves, but leaves the saved zone as
  // it was.
  EXPECT_EQ(Zones().CurrentZone, "ZONE_INDOOR_UNPACKING");
  EXPECT_EQ(Get<ZoneController>().GetCameraBounds().width, 4096);
  go("ZONE_INDOOR", ZoneController::Stay::ForGood);
  EXPECT_EQ(Zones().CurrentZoneActual(), "ZONE_INDOOR");

  // The found entry is used without a check, so the visit must already have created a map for this
  // zone.
  const auto& walls = std::ranges::find(Zones().ZoneMaps, "ZONE_INDOOR", &ZoneMap::ZoneID)->Wallpapers;
  EXPECT_EQ(walls.GetValue("ZONE_INDOOR_WallpaperWall"), "Wall_Sage_Sprigs");
  EXPECT_EQ(walls.GetValue("ZONE_INDOOR_WallpaperFloor"), "Floor_Oak_Boards");

  const auto inSeason = [](Seasons season) {
    Get<AtmosphericController>().SetCurrentSeason(season);
    return ShownIn("AtmosphericView");
  };
  // Autumn lies over the summer layer, Christmas uses the winter one, and an undefined season
  // falls back to summer.
  EXPECT_THAT(inSeason(Seasons::Autumn), ElementsAre("Summer", "Autumn"));
  EXPECT_THAT(inSeason(Seasons::Christmas), ElementsAre("Winter"));
  EXPECT_THAT(inSeason(Seasons::Undefined), ElementsAre("Summer"));

  const auto isShown = [](const std::string& strip) {
    return Scenes::FindObject("ParallaxLayer(ZONE_INDOOR_" + strip + ")")->IsActive();
  };
  Get<ZoneController>().HideForegroundItems(true);
  EXPECT_TRUE(isShown("far"));
  // The strips in front go, while the far one stays as the background.
  EXPECT_FALSE(isShown("front") || isShown("near"));
  Get<ZoneController>().HideForegroundItems(false);
  EXPECT_TRUE(isShown("front") && isShown("near"));
}

TEST_F(ZoneTest, WhoseZoneIsNoMoreGoesWhereTheDogsAre) {
  // The saved zone doesn't exist, and one dog is in it. The player goes to the zone of the other
  // dog, and the stranded dog is moved there too.
  Play(R"(load {"ZoneData": {"CurrentZone": "ZONE_WITHDRAWN"}, "DogData": {"ActiveDogs": {"_items": [)"
       R"({"ID": "DOG001", "CurrentZone": "ZONE_WITHDRAWN"}, {"ID": "DOG002", "CurrentZone": "ZONE_INDOOR"}]}}})");
  EXPECT_EQ(Zones().CurrentZone, "ZONE_INDOOR");
  EXPECT_EQ(Get<GameServerData>().DogData.GetDog("DOG001")->CurrentZone, "ZONE_INDOOR");
}

TEST_F(ZoneTest, ABackgroundInOnePieceBoundsTheCameraToo) {
  ZoneDefinition zone;
  zone.BackgroundSpriteBundle = "zones";
  zone.Offset = {100, 50};
  int completed = 0;
  for (const char* picture : {"DeskProfile", "Missing"}) {
    zone.BackgroundSprite = picture;
    Get<IZoneView>().SetZoneData(zone, [&] { ++completed; });
    Play("seconds 0.2");
    // The picture is 1024 by 660 and lies at the zone's offset. A missing picture must keep these
    // bounds and still report completion, or whoever waits for the zone would wait forever.
    EXPECT_EQ(Get<IZoneView>().GetCameraBounds(), (Rect{100, 50, 1024, 660}));
  }
  EXPECT_EQ(completed, 2);
  // The camera's size is half the height it shows: 660 / 2 = 330.
  EXPECT_EQ(Camera::Main()->Size, 330);
}

TEST_F(ZoneTest, DecorationsDriftAndMoveInTurn) {
  Object& bunting = Object::Create("Bunting", *Scenes::FindObject("ZoneView"));
  const auto& picture = bunting.Add<SpriteView>();
  bunting.Add<Scroll>().Speed = 0.1f;
  std::vector<StateMachine*> flags;
  for (int i = 0; i < 2; ++i) {
    Object& flag = Object::Create("Flag", bunting);
    // Kept inactive while it is put together, so the state machine starts with its states and
    // changes in place.
    flag.SetActive(false);
    flag.Add<ClipPlayer>();
    flags.push_back(&flag.Add<StateMachine>());
    flags.back()->States = {{"Still", ""}, {"Waved", ""}};
    flags.back()->Changes = {{"Still", "Waved", {{"DoAnimation", '>', 0}}}};
    flag.SetActive(true);
  }
  // Added after the flags, so they are already there as its children.
  bunting.Add<Anim>().WaitBetween = 0.4f;
  Play("seconds 0.2");
  const float shift = picture.Shift.x;
  // After 0.2 s the first flag has had its turn. The second follows once the wait of 0.4 s is
  // over, which 0.7 s covers.
  EXPECT_EQ(std::pair(flags[0]->State(), flags[1]->State()),
            (std::pair<std::string_view, std::string_view>("Waved", "Still")));
  Play("seconds 0.5");
  EXPECT_EQ(flags[1]->State(), "Waved");
  // Half a second at 0.1 makes 0.05. Adding 1 before the remainder keeps this right when the shift
  // wraps: from 0.98 to 0.03 gives 0.05 as well.
  EXPECT_THAT(std::fmod(picture.Shift.x - shift + 1, 1.f), FloatNear(0.05f, 0.005f));
}

TEST_F(ZoneTest, AnUpgradesSignShowsItsTimeAndCanBeTapped) {
  Handle<UpgradeTimerUIView> sign;
  // The template comes through a callback, so the handle may be empty until the wait below is
  // over.
  Get<AssetBundleManager>().GetTemplateAsync("", "upgradeTimer", [&](const Template& found) {
    sign = found.Copy(*Scenes::FindObject("ZoneView")).Get<UpgradeTimerUIView>();
  });
  Play("seconds 0.2");
  // Placed in the middle of the view, where a tap can reach it.
  sign->Owner().SetPosition(Camera::Main()->View().Position);
  sign->SetTimerText("12:05");
  int taps = 0;
  sign->OnButtonTap.Add(*sign, [&] { ++taps; });
  Play("frames 1", "tap DeliveryTimeText");
  EXPECT_EQ(taps, 1);
  EXPECT_EQ(Play("text DeliveryTimeText"), "12:05");
}

TEST_F(ZoneTest, ACarriedItemTellsWhenTheFirstFingerLetsGo) {
  // The trailing 1 names a second finger. Lifting it must not drop the item, which hangs on the
  // first.
  Play("press 500,900", "press 600,900 1");
  const auto carried = Get<IDraggedItemViewWorldFactory>().Create({"FOOD_BISCUITS_T0", 1});
  std::vector<std::string> released;
  carried->OnItemReleased.Add(Zones(), [&](const InventoryItem& item) { released.push_back(item.ID); });
  Play("release 600,900 1", "frames 2");
  EXPECT_TRUE(released.empty());
  Play("release 500,900", "frames 2");
  EXPECT_THAT(released, ElementsAre("FOOD_BISCUITS_T0"));
}

TEST(DayNightLightTest, ShinesInItsSeasons) {
  DayNightLight lamp;
  const auto shinesIn = [&](Seasons season) {
    lamp.HandleSeasonSet(season);
    return lamp.IsShining();
  };
  // The lamp needs both to be switched on and to have a fitting season. No listed seasons means
  // any season.
  EXPECT_FALSE(shinesIn(Seasons::Winter));
  lamp.EnableLight(true);
  EXPECT_TRUE(shinesIn(Seasons::Winter));
  lamp.ActiveSeasons = {Seasons::Winter, Seasons::Spring};
  EXPECT_FALSE(shinesIn(Seasons::Summer));
  EXPECT_TRUE(shinesIn(Seasons::Spring));
  // An undefined season fits any list, and a list that holds Undefined fits any season.
  EXPECT_TRUE(shinesIn(Seasons::Undefined));
  lamp.ActiveSeasons = {Seasons::Winter, Seasons::Undefined};
  EXPECT_TRUE(shinesIn(Seasons::Summer));
}

}  // namespace
