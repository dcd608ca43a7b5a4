/*
 * Plays an event in which shop packs bring points and points buy the five rungs of its window, at
 * 10, 20, 30 and 40 for the first four. The tests compare the points left with the rungs marked in
 * PurchasedRewards. A run that ends spends the points on the open rungs from the lowest up, and
 * the remainder passes into the next run.
 */
#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/scroll_area.h"
#include "events/zurudebonus/controller/zurude_bonus_event_config.h"
#include "shop/model/events/zurude_bonus_manager.h"
#include "tests/game/events/event_fixture.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using namespace testing;

class ZurudeBonusTest : public EventTest {
 protected:
  ZurudeBonusTest() : EventTest({"ZurudeBonus"}) {
    Play("step 50", "enter", "load tests/data/games/dogs.json", "load tests/data/games/studio.json");
    Play(R"(load {"Currencies":{"SC":{"_d":0},"HC":{"_d":400}}})");
    ID = Play("event ZurudeBonus");
  }

  ZurudeBonusEventConfig& Market() const { return Running<ZurudeBonusEventConfig>(ID); }
  static GameCurrencies& Purse() { return Get<GameServerData>().Currencies; }
  // The highest rung is the first child, so Rung(0) is child 4 and Rung(4) is child 0.
  static Object& Rung(int32_t index) { return *Script::FindShown("Content/Rungs").Children()[4 - index]; }
  void TapRung(int32_t index) {
    const Vector2 place = Script::PlaceOf(*Rung(index).Find("Take"));
    Play(Format("tap {0},{1}", {place.x, place.y}), "seconds 0.7");
  }
  void OpenShop(const std::string& section) {
    Get<InputController>().TriggerButton(ButtonIDs::SHOP, {.SubMenu = section});
    Play("until ShopUI", "seconds 2");
  }

  std::string ID;
};

TEST_F(ZurudeBonusTest, IsPlayedFromItsFirstDayToTheNextRun) {
  OpenShop("SC");
  EXPECT_EQ(Script::FindShown("SCPACK_001/Points/Text").Get<Label>()->Text(), "20");
  Play("tap SCPACK_001/BuyButton", "seconds 0.8");
  Play("tap HCButton");
  Play("until ZurudeBonusUI", "seconds 2");
  EXPECT_EQ(Purse().ZurudePoints, 20);
  EXPECT_TRUE(Rung(1).Find("Take")->IsActive());
  // With 20 points the rung at 30 gives nothing. The one at 10 is taken by the first tap, and the
  // second tap does not pay again.
  TapRung(2);
  TapRung(0);
  TapRung(0);
  EXPECT_THAT(Market().SaveData().PurchasedRewards, ElementsAre(true, false, false, false, false));
  EXPECT_EQ(Purse().ZurudePoints, 10);
  EXPECT_TRUE(Rung(0).Find("Stamp")->IsActive());
  EXPECT_FALSE(Rung(1).Find("Take")->IsActive()) << "it is out of reach again";
  Play("key Escape", "seconds 1");
  EXPECT_FALSE(IsShown("ZurudeBonusUI"));
  EXPECT_TRUE(IsShown("ShopUI"));

  ComeBackAfter(TimeSpan::FromDays(1));
  Play("stream boss", "onair");
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  // Points from the command, 10 + 45 = 55, open no window, unlike those from the pack above.
  Play("enter", "command givezurudepoints 45", "seconds 1.5");
  EXPECT_FALSE(IsShown("ZurudeBonusUI"));
  OpenShop("Offers");
  // Ends the run with its window open over the shop; the window and the offer must both go.
  Play("tap Bonus/Button", "until ZurudeBonusUI", "endevent ZurudeBonus", "seconds 1");
  EXPECT_FALSE(IsShown("ZurudeBonusUI") || IsShown("ShopUI/Stage/Window/Special/Viewport/Content/Bonus"));
  EXPECT_EQ(Purse().ZurudePoints, 55 - 20 - 30) << "the end takes what can be paid, from the lowest";
  EXPECT_THAT(Analytics("LTEvent_Milestone"), SizeIs(2)) << "since the restart";
  EXPECT_FALSE(Get<ZurudeBonusManager>().AreBonusPointsEnabled);
  EXPECT_FALSE(Get<CommandManager>().HasCommand("givezurudepoints"));

  ID = Play("event ZurudeBonus");
  EXPECT_THAT(Market().SaveData().PurchasedRewards, AllOf(SizeIs(5), Each(false)));
  EXPECT_EQ(Market().EventCurrency(), 5);
}

TEST_F(ZurudeBonusTest, ABundleCostsItsPriceOnceAndAPackThatPassesNoPriceOpensNothing) {
  Play("command givezurudepoints 140");
  // The rungs below need not be taken first. This one costs 40, and neither a second try nor an
  // index outside 0 to 4 is accepted.
  EXPECT_TRUE(Market().TryPurchaseClaimableItem(3));
  for (const int32_t index : {3, -1, 5}) EXPECT_FALSE(Market().TryPurchaseClaimableItem(index)) << index;
  // Going from 100 to 120 points passes none of the prices, so the window stays shut; going from 0
  // to 20 opens it.
  Play("seconds 1", "buy SCPACK_001", "seconds 0.8", "tap HCButton", "seconds 2");
  EXPECT_EQ(Purse().ZurudePoints, 140 - 40 + 20);
  EXPECT_FALSE(IsShown("ZurudeBonusUI"));
}

TEST_F(ZurudeBonusTest, AnEndDuringAStreamIsPaidAtHome) {
  Play("command givezurudepoints 45", "stream boss", "onair", "endevent ZurudeBonus", "seconds 1");
  // Nothing is paid in the studio. Back in the game scene the rungs at 10 and 20 are, and the 15
  // left do not reach 30.
  EXPECT_EQ(Purse().ZurudePoints, 45);
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  Play("enter");
  EXPECT_EQ(Purse().ZurudePoints, 45 - 10 - 20);
}

TEST_F(ZurudeBonusTest, ARunWithoutTuningShowsAnEmptyStall) {
  Play("endevent ZurudeBonus", "command startevent Bare ZurudeBonusEvent events", "seconds 1", "clock +601",
       "frames 2");
  // Asked for directly, as no purchase opens the window here.
  Get<ZurudeBonusManager>().RequestBonusUI();
  Play("until ZurudeBonusUI/Stage/MainPanel/Empty", "seconds 2");
}

}  // namespace
