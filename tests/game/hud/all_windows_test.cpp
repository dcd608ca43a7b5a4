#include "engine/core/data/enums.h"
#include "engine/draw/late_page.h"
#include "tests/game/game_fixture.h"
#include "tests/game/memory_in_use.h"
#include "ui/hud/input_controller.h"

namespace {

using enum ButtonIDs;

TEST_F(GameTest, EveryWindowOfTheHudOpensAndClosesTwentyTimesAndLeavesNothing) {
  LatePage::AreUsed = false;  // pictures count
  Play("load assets/saves/highest_level.json", "hud", "step 100", "seconds 2", "hud EXIT", "seconds 1");
  const std::size_t scenes = Scenes::All().size();
  int64_t settled = 0;
  for (int round = 1; round <= 20; ++round) {
    for (const ButtonIDs window :
         {WOOF_BOOK, PROFILE, COMPUTER, SHOP, KITCHEN, WORKSHOP, TOYDESK, FURN_INVENTORY, FOOD_INVENTORY, SETTINGS,
          LIVESTREAM, MILESTONECHECKLIST, ABOUT, SNAPSHOT, NOTICEBOARD, SHELF}) {
      Get<InputController>().TriggerButton(window);
      Play("seconds 1");
      ASSERT_GT(Scenes::All().size(), scenes) << NameOf(window) << " hasn't opened";
      for (int key = 0; key < 6 && Scenes::All().size() > scenes; ++key)
        Play("key Escape", "seconds 1");  // the checklist has a guide and a certificate
      ASSERT_EQ(Scenes::All().size(), scenes) << NameOf(window) << " hasn't closed: " << Scenes::All().back()->Name();
    }
    if (round % 5 != 0) continue;
    EXPECT_THAT(TakeExceptions(), testing::IsEmpty());  // which empties the log
    Play("log");
    Game->GetBackend()->ForgetRequests();
    if (round == 5) settled = MemoryInUse();
  }
  EXPECT_LT(MemoryInUse() - settled, 1'000'000);
}

}  // namespace
