/*
 * Runs the whole game once for a new player and checks camera limits, night, zones and seasons in
 * it. The suite starts the program, accepts the terms and enters the first room; the tests then
 * share that one game through static members. What a test changes is still so in the next, so
 * their order matters: the first expects the starting zone, and the last one in the suite leaves
 * it for good. The lamp test at the end needs no game.
 */
#include <gmock/gmock.h>

#include <filesystem>

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "engine/core/clock.h"
#include "engine/core/log.h"
#include "engine/scene/alpha_group.h"
#include "engine/scene/camera.h"
#include "engine/scene/scene.h"
#include "tools/drive/script.h"
#include "world/controller/atmospheric_controller.h"
#include "world/controller/zone_controller.h"
#include "world/view/lighting/day_night_light.h"

using testing::ElementsAre;
using testing::FloatNear;

namespace {

// The real game with a new player, who stands in the sanctuary. All tests share it and go on from there.
class SanctuaryTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    // Takes up what is logged during the start, before any test has its own recorder.
    const LogRecorder silence;
    // Leftovers of an earlier run would bring back an old player, who sees no terms to accept.
    std::filesystem::remove_all(folder);
    program = std::make_unique<Program>(Program::Options{
        .DataFolder = folder, .ContentFolder = CONTENT_FOLDER, .Size = {540, 960}, .Seed = 1, .IsScripted = true});
    script = std::make_unique<Script>(*program);
    script->Do("until LoginUIView/Content/Window/Terms");
    script->Do("tap LoginUIView/Content/Window/Terms/GDPRButton");
    EnterZone();
  }
  static void TearDownTestSuite() {
    const LogRecorder silence;
    // The script works on the program, so it goes first.
    script = nullptr;
    program = nullptr;
    // The clock is shared by the whole process; left at the time set by a test, it would mislead
    // suites that run later.
    DateTime::SetUtcNow(std::nullopt);
    Clock::SetStepped(false);
    std::filesystem::remove_all(folder);
  }
  void TearDown() override {
    // A test fails on any line of level Error or above that was logged while it ran, even if its
    // own checks pass.
    for (const LogLine& line : log.Lines()) EXPECT_LT(line.level, LogLevel::Error) << line.text;
  }

  static void EnterZone() {
    // The lighting view marks a loaded zone; the second after it lets things settle.
    script->Do("until LightingView");
    script->Do("seconds 1");
  }
  static GameServerData& Game() { return Scenes::App().Get<GameServerData>(); }
  template <class T>
  static T& Get() {
    // Asks the current scene each time, so after a change of zone the new scene's objects are
    // found. A reference kept from before would belong to the old one.
    return Scenes::Current().GetContainer().Get<T>();
  }
  static std::vector<std::string> ShownIn(const std::string& path) {
    std::vector<std::string> shown;
    for (const Object* child : Scenes::FindObject(path)->Children())
      if (child->IsActive()) shown.push_back(child->Name);
    return shown;
  }
  static int ShiningLamps() {
    int count = 0;
    // Searches below the children too, so lamps may be nested.
    Scenes::FindObject("LightingView")->ForEachInChildren<DayNightLight>([&](const DayNightLight& lamp) {
      count += lamp.IsShining();
    });
    return count;
  }

  // The process number keeps runs that go on side by side out of each other's data.
  static inline const std::string folder = testing::TempDir() + "/sanctuary" + std::to_string(getpid());
  static inline std::unique_ptr<Program> program;
  static inline std::unique_ptr<Script> script;
  // Not static, so each test begins with an empty record.
  LogRecorder log;
};

TEST_F(SanctuaryTest, BeginsInTheFirstRoomAndShowsNothingBesideIt) {
  EXPECT_EQ(Game().ZoneData.CurrentZone, "ZONE_INDOOR_UNPACKING");
  const Rect room = Get<ZoneController>().GetCameraBounds();
  EXPECT_EQ(room, (Rect{0, 0, 3200, 1536}));
  for (const char* drag : {"drag 100,500 500,500", "drag 500,500 100,500"}) {
    // Twelve drags of 400 pixels push the view to one end of the room, first the left and then the
    // right.
    for (int i = 0; i < 12; ++i) script->Do(drag);
    const Rect seen = Camera::Main()->View().World();
    EXPECT_THAT(seen.height, FloatNear(1536, 0.1f));
    EXPECT_TRUE(std::abs(seen.x) < 0.1f || std::abs(seen.MaxX() - 3200) < 0.1f) << seen.x;
    // The saved position must follow the camera as it pans, not just when the zone is left.
    EXPECT_EQ(Game().ZoneData.CurrentZoneZoomPosition, Camera::Main()->Owner().Position());
  }
}

TEST_F(SanctuaryTest, IsDarkAtNightUnlessThePlayerWantsItSimple) {
  const auto darknessAt = [](const std::string& time) {
    script->Do("clock 2026-06-11T" + time);
    // Twelve seconds let the fade reach the value that belongs to the hour.
    script->Do("seconds 12");
    return Scenes::FindObject("ZoneView/Night")->Get<AlphaGroup>()->Alpha;
  };
  for (const auto& [time, darkness] : std::map<std::string, float>{
           {"03:00", 1}, {"06:00", 0.5f}, {"08:00", 0.0625f}, {"12:00", 0}, {"18:00", 0.5f}, {"23:00", 1}})
    EXPECT_THAT(darknessAt(time), FloatNear(darkness, 0.01f)) << time;
  EXPECT_EQ(ShiningLamps(), 1);

  auto& device = Scenes::App().Get<GameLocalData>();
  device.HighGraphics = false;
  EXPECT_EQ(darknessAt("23:00"), 0);
  EXPECT_EQ(ShiningLamps(), 0);
  // Switching back must bring the night again without a restart; it also leaves the setting as the
  // next test found it.
  device.HighGraphics = true;
  EXPECT_GT(darknessAt("23:00"), 0.99f);
}

TEST_F(SanctuaryTest, AnotherZoneBringsItsWallpapersAndSeasons) {
  const auto go = [](const std::string& zone, ZoneController::Stay stay) {
    bool isThere = false;
    Get<ZoneController>().SwitchZone(
        zone, [&] { isThere = true; }, "GameScene", stay);
    // The callback has to come within this second. Waiting for the new zone's lighting follows
    // after it.
    script->Do("seconds 1");
    EXPECT_TRUE(isThere);
    EnterZone();
  };
  go("ZONE_GARDEN", ZoneController::Stay::Temporary);
  // A temporary visit changes the camera bounds but not the saved zone.
  EXPECT_EQ(Game().ZoneData.CurrentZone, "ZONE_INDOOR_UNPACKING");
  EXPECT_EQ(Get<ZoneController>().GetCameraBounds().width, 4096);
  go("ZONE_INDOOR", ZoneController::Stay::ForGood);
  EXPECT_EQ(Game().ZoneData.CurrentZoneActual(), "ZONE_INDOOR");

  // The projection compares by ZoneID. The entry is used unchecked, so this must stay behind the
  // move to the zone.
  const auto& walls = std::ranges::find(Game().ZoneData.ZoneMaps, "ZONE_INDOOR", &ZoneMap::ZoneID)->Wallpapers;
  EXPECT_EQ(walls.GetValue("ZONE_INDOOR_WallpaperWall"), "Wall_Sage_Sprigs");
  EXPECT_EQ(walls.GetValue("ZONE_INDOOR_WallpaperFloor"), "Floor_Oak_Boards");

  const auto inSeason = [](Seasons season) {
    Get<AtmosphericController>().SetCurrentSeason(season);
    return ShownIn("AtmosphericView");
  };
  // Layers add up or replace each other: autumn is shown with summer, Christmas shows winter
  // alone.
  EXPECT_THAT(inSeason(Seasons::Autumn), ElementsAre("Summer", "Autumn"));
  EXPECT_THAT(inSeason(Seasons::Christmas), ElementsAre("Winter"));
  EXPECT_THAT(inSeason(Seasons::Undefined), ElementsAre("Summer"));

  const auto isShown = [](const std::string& strip) {
    return Scenes::FindObject("ParallaxLayer(ZONE_INDOOR_" + strip + ")")->IsActive();
  };
  Get<ZoneController>().HideForegroundItems(true);
  EXPECT_TRUE(isShown("far"));
  EXPECT_FALSE(isShown("front") || isShown("near"));
  // Bringing the foreground back must restore both strips, or they would stay hidden for the tests
  // after it.
  Get<ZoneController>().HideForegroundItems(false);
  EXPECT_TRUE(isShown("front") && isShown("near"));
}

TEST(DayNightLightTest, ShinesInItsSeasons) {
  DayNightLight lamp;
  const auto shinesIn = [&](Seasons season) {
    lamp.HandleSeasonSet(season);
    return lamp.IsShining();
  };
  // The season alone lights nothing before the lamp is enabled.
  EXPECT_FALSE(shinesIn(Seasons::Winter));
  lamp.EnableLight(true);
  EXPECT_TRUE(shinesIn(Seasons::Winter));
  // With a list set, summer is refused and spring accepted; Undefined passes on either side, as
  // the season or as an entry.
  lamp.ActiveSeasons = {Seasons::Winter, Seasons::Spring};
  EXPECT_FALSE(shinesIn(Seasons::Summer));
  EXPECT_TRUE(shinesIn(Seasons::Spring));
  EXPECT_TRUE(shinesIn(Seasons::Undefined));
  lamp.ActiveSeasons = {Seasons::Winter, Seasons::Undefined};
  EXPECT_TRUE(shinesIn(Seasons::Summer));
}

}  // namespace
