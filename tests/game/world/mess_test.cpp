/*
 * Plays the cleaning of messes in the indoor scene: how they come, how taps and drags clear them,
 * what they pay and report, and where they may lie. The tests drive the game with text commands
 * through Play, then look at the objects under CleanupItemViews, the saved data and the reported
 * events. A view appears some time after it is asked for, so a wait stands between spawning and
 * looking. Places are in world coordinates and go through OnScreen before a finger uses them,
 * which needs the camera to be where it will stay.
 */
#include <set>

#include "content/tables/constants_manager.h"
#include "economy/model/currencies/cleanup_manager.h"
#include "tests/game/world/indoor_fixture.h"
#include "tools/drive/guided/finger.h"
#include "world/controller/cleanup/cleanup_master_controller.h"
#include "world/controller/cleanup/interaction_controller.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"
#include "world/view/cleanup/cleanup_item_view_base.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

class MessTest : public IndoorTest {
 protected:
  static CleanupMasterController& Master() { return Get<CleanupMasterController>(); }
  static const std::vector<Object*>& Messes() { return Scenes::FindObject("CleanupItemViews")->Children(); }
  static Vector2 MiddleOf(const Object& mess) { return Vector2(mess.Position()) + Vector2{90, 30}; }
  // A pile counts as on screen once it has a view; the order is that of the controller's own list,
  // which the ordered match below relies on.
  static std::vector<std::string> PilesOnScreen() {
    std::vector<std::string> ids;
    for (const auto& pile : Master().Piles())
      if (pile->GetView()) ids.push_back(pile->ID());
    return ids;
  }

  // In the open, wherever its cell is.
  Object& Spawn(const std::string& id) {
    // The half second lets the view arrive; without it back() would take an older mess or find an
    // empty list.
    Play("command spawnmess " + id, "seconds 0.5");
    Messes().back()->SetPosition(Vector2{2200, 600});
    LookAt({2200, 600});
    return *Messes().back();
  }
};

TEST_F(MessTest, EachKindTakesTwoTapsAndPays) {
  Enter();
  Get<CleanupManager>().RewardAmmountMultiplierBuff = 0.25f;
  const std::tuple<std::string, int32_t, std::string> kinds[] = {
      {"mess_pawprint", 3, "CLEAN_SANCTUARY_PAWPRINT"}, {"mess_pile", 6, "CLEAN_SANCTUARY_PILES"},
      {"mess_poop", 7, "CLEAN_SANCTUARY_POOP"},         {"mess_weed", 5, "CLEAN_SANCTUARY_WEEDS"},
      {"mess_hole", 7, "CLEAN_SANCTUARY_HOLES"},        {"mess_trash", 6, ""}};
  for (const auto& [id, coins, deed] : kinds) {
    const int32_t before = Saved().Currencies.SoftCurrency();
    // Spawn runs first and moves the camera, so the screen position is worked out from the final
    // view.
    const std::string tap = "tap " + OnScreen(MiddleOf(Spawn(id)));
    // Two taps without a pause count as one, so the mess must still be there. The third tap, 0.6 s
    // later, is the second that counts.
    Play(tap, tap, "seconds 0.6");
    ASSERT_THAT(Messes(), SizeIs(1)) << id << ": the second tap came too soon";
    Play(tap, "seconds 0.6");
    EXPECT_THAT(Messes(), IsEmpty()) << id;
    EXPECT_EQ(Saved().Currencies.SoftCurrency() - before, coins) << id;
    std::vector<std::string> expected{deed, "COLLECT_SC", "SANCTUARY_CLEAN_SINGLE", "SANCTUARY_CLEAN_FULL"};
    // Trash has no deed of its own; dropping the empty name leaves it three expected reports
    // instead of four.
    std::erase(expected, "");
    EXPECT_EQ(TakeReported(), expected);
  }
  EXPECT_EQ(Saved().ZoneData.CleanlinessData.ItemsCleaned, 6);
}

TEST_F(MessTest, TrashFollowsTheFingerAtAnyFrameRateAndIsFlickedAway) {
  Enter();
  // This pile stays through both rounds, so the room is never fully clean and SANCTUARY_CLEAN_FULL
  // must not be reported.
  Play("command spawnmess mess_pile");
  for (const char* step : {"step 16.667", "step 33.333"}) {
    const Handle<Object> trash = &Spawn("mess_trash");
    const Vector2 camera = CameraPlace(), from = MiddleOf(*trash), to = from + Vector2{150, 200};
    // The finger jumps by 150 and 200 and then rests. The trash has 2.5 s to catch up to within 3
    // units, at about 60 and about 30 frames a second.
    Play(step, "press " + OnScreen(from), "move " + OnScreen(to), "seconds 2.5");
    EXPECT_LT(Distance(MiddleOf(*trash), to), 3) << step;
    // The drag belongs to the trash, so the camera must not pan with it.
    EXPECT_EQ(CameraPlace(), camera);
    Play("release " + OnScreen(to), "seconds 0.6");
    // The handle turns false once the object is destroyed, so it can be asked after the flick.
    EXPECT_FALSE(trash);
    EXPECT_THAT(TakeReported(), ElementsAre("COLLECT_SC", "SANCTUARY_CLEAN_SINGLE")) << "the pile is still there";
  }
}

TEST_F(MessTest, GathersSinceTheLastCleaningAndNoPileComesTwice) {
  Enter();
  auto& constants = Get<ConstantsManager>().Game;
  constants.CleanupItemSpawnRate = 900;
  // 2000 s at a rate of 900 hold two whole intervals (2000 / 900 = 2.2), and two messes are
  // expected even though CleanupItem5 is also forced.
  Saved().ZoneData.CleanlinessData.LastCleaned = DateTime::UtcNow().AddSeconds(-2000);
  Master().EnableCleanup(true);
  Get<InteractionController>().ForceInteractable("CleanupItem5", true);
  Play("seconds 0.5");
  EXPECT_THAT(PilesOnScreen(), ElementsAre("CleanupItem4", "CleanupItem5"));
  EXPECT_THAT(Messes(), SizeIs(2));

  // With no cooldown and a life of 0.2 s, piles follow each other quickly enough to bring the
  // count from two to six within 2 s.
  constants.InteractableCooldown = 0;
  constants.InteractableLifetime = 0.2f;
  Get<InteractionController>().ResetCooldown();
  Play("seconds 2");
  EXPECT_THAT(Messes(), SizeIs(6));
  EXPECT_FALSE(Master().Piles().front()->IsInteractable()) << "its time is over, and it stays";

  // Switched off, on and off again without a frame between, so views asked for in the middle step
  // arrive when cleaning is already off and must not stay.
  Master().EnableCleanup(false);
  Master().EnableCleanup(true);
  Master().EnableCleanup(false);
  Play("seconds 0.5");
  EXPECT_THAT(Messes(), IsEmpty()) << "also those that were on their way";

  // The taps are 0.3 s apart, which is long enough for both to count, unlike the two in one go
  // above.
  Play("tap " + OnScreen(MiddleOf(Spawn("mess_pile"))), "seconds 0.3");
  Play("tap " + OnScreen(MiddleOf(*Messes().back())), "seconds 0.6");
  Enter({}, R"("CleanlinessData":{"IsActive":{"_d":true}})");
  Play("seconds 0.5");
  EXPECT_THAT(Messes(), SizeIs(1)) << "a new scene doesn't bring the pool again, only the timer's first";
}

TEST_F(MessTest, KeepsOffRugsAndTheForegroundAndSurvivesAMissingTemplate) {
  Enter();
  Get<MapManager>().AddFurnitureAtLocation("", "Carpet_Nature7x4", {5, 4});
  // The controllers are given a pointer to this row, so it is declared before them and outlives
  // them.
  CleanupItem row;
  row.PrefabAssetBundle = "furniture";
  row.PrefabName = "mess_poop";
  row.MinGridX = 5;
  row.MaxGridX = 6;
  std::vector<std::shared_ptr<CleanupItemController>> piles;
  const auto spawn = [&]() -> CleanupItemController& {
    piles.push_back(Get<CleanupItemController::Factory>()(&row, "Test"));
    piles.back()->SetInteractable(true);
    return *piles.back();
  };
  for (int i = 0; i < 30; ++i) spawn();
  Play("seconds 0.3");
  ASSERT_THAT(Messes(), SizeIs(30));
  // A set sorts and drops repeats, so the match on 5 and 6 proves that both ends of the range are
  // used and nothing outside it.
  std::set<int32_t> columns;
  for (const Object* mess : Messes()) {
    const Vector2Int cell = mess->Get<CleanupItemViewBase>()->Spot();
    columns.insert(cell.x);
    // The carpet is four cells deep from row 4, so it covers rows 4 to 7 and the first row free of
    // it is 8.
    EXPECT_GE(cell.y, 8) << mess->Name;
  }
  EXPECT_THAT(columns, ElementsAre(5, 6));

  // Rugs are allowed now, so what still keeps messes out of a cell is the foreground. The loop
  // below also checks the first thirty again.
  row.AllowedOnRugs = true;
  row.MinGridX = row.MaxGridX = 8;  // where the desk stands
  for (int i = 0; i < 30; ++i) spawn();
  Play("seconds 0.3");
  for (const Object* mess : Messes())
    EXPECT_FALSE(Get<DogPlaces>().IsHiddenCell(mess->Get<CleanupItemViewBase>()->Spot()));

  row.PrefabName = "mess_unheard_of";
  const CleanupItemController& missing = spawn();
  // The controller is busy while its template is being sought. When the search fails it must
  // become available again, or the pile could never come back.
  EXPECT_FALSE(missing.IsAvailableForInteraction());
  Play("command spawnmess nothing", "seconds 0.3");
  EXPECT_TRUE(missing.IsAvailableForInteraction());
}

TEST_F(MessTest, ATimerEndsWithItsInteractable) {
  struct Box : Tracked, IInteractableController {
    bool isOn = false;
    std::string ID() const override { return "Box"; }
    void SetInteractable(bool isEnabled) override { OnInteractableChanged(*this, isOn = isEnabled); }
    bool IsInteractable() const override { return isOn; }
    bool IsAvailableForInteraction() const override { return false; }
    bool IsValidInteractable() const override { return true; }
  } kept, removed;
  Enter();
  Get<ConstantsManager>().Game.InteractableLifetime = 0.5f;
  for (Box* box : {&kept, &removed}) {
    Get<InteractionController>().AddInteractable(*box);
    box->SetInteractable(true);
  }
  // Removal must end the running timer: at 0.4 s of 0.5 s the kept box is still on, at 0.6 s it is
  // off, and the removed one is left on because nobody switches it off any more.
  Get<InteractionController>().RemoveInteractable(removed);
  Play("seconds 0.4");
  EXPECT_TRUE(kept.isOn);
  Play("seconds 0.2");
  EXPECT_FALSE(kept.isOn);
  EXPECT_TRUE(removed.isOn);
}

TEST_F(MessTest, IsWithinReachOnEachCellThatCountsAsOpen) {
  CleanupItem row;
  row.PrefabAssetBundle = "furniture";
  row.PrefabName = "mess_poop";
  for (const std::string zone : {"ZONE_INDOOR", "ZONE_GARDEN"}) {
    Play(R"(load {"GameplayData":{"ActiveButtons":1073741823},"ZoneData":{"CurrentZone":")" + zone + R"("}})");
    for (const Vector2Int cell : Get<MapManager>().GetFreeCells(BlockingLevel::Furniture)) {
      if (cell.y > 8 || Get<DogPlaces>().IsHiddenCell(cell)) continue;
      Get<ICleanupItemViewFactory>().Create(row, "Test", cell, {});
      while (Messes().empty()) Play("frames 1");
      LookAt(MiddleOf(*Messes().back()));
      EXPECT_TRUE(Finger::FreePlaceOn(*Messes().back())) << zone << " " << cell.x << ", " << cell.y;
      // Cleared before the next cell, since the wait for a view ends as soon as the list isn't
      // empty.
      Messes().back()->Destroy();
    }
  }
}

}  // namespace
