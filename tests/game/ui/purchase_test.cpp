/*
 * Plays purchases through the whole game: script commands open popups, tap buttons and let time
 * pass, and the tests then compare gems, coins, items and the callbacks in _heard. Costs in coins
 * turn into gems by whole division by 15, plus one, and many counts are chosen to sit on either
 * side of a limit. A purchase calls the first callback, closing without one calls the second, and
 * leaving for the shop or the stream calls neither. Popups need time to open and close, hence the
 * pauses between commands.
 */
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/videos.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"
#include "ui/purchase/i_popup_item_view.h"
#include "ui/purchase/i_popup_speedup_view.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

class PurchaseTest : public GameTest {
 protected:
  PurchaseTest() {
    Play("enter", "seconds 1");
    Saved().Currencies.SetHardCurrency(20);
    Saved().Currencies.SetSoftCurrency(100);
  }

  // Fetched anew on each call, so it also gives the current data after Restart.
  static GameServerData& Saved() { return Get<GameServerData>(); }
  static IPopupController& Popups() { return Get<IPopupController>(); }
  static int32_t Gems() { return Saved().Currencies.HardCurrency(); }
  static int32_t Owned(std::string_view id) { return Saved().Inventory.GetItemCount(id); }
  static bool IsOpen(std::string_view window) { return static_cast<bool>(Scenes::Find(window)); }
  template <class View>
  static View& ViewAt(const std::string& root) {
    return *Script::FindShown(root).Get<View>();
  }
  Callback<> Note(std::string what) {
    return [=, this] { _heard.push_back(what); };
  }

  // Of an item that is worth one coin.
  void OfferCrumbs(int32_t count) {
    // A copy of wood that costs one coin makes the count equal to the value in coins. The 500
    // pieces of NO_ROW have no item behind them and must add nothing to the price. The item is
    // added once, since a test may make several offers.
    DogItem crumb = *Get<DogItemManager>().GetItem("MATERIAL_WOOD");
    crumb.ID = "CRUMB";
    crumb.DefaultCostSC = 1;
    if (!Get<DogItemManager>().GetItem("CRUMB")) Get<DogItemManager>().AddDebugItem(crumb);
    Recipe recipe;
    recipe.Ingredients = {{"NO_ROW", 500}, {"CRUMB", count}};
    Popups().ShowMissingItems(ParentSystem::Kitchen, recipe, Note("delivered"), Note("closed"));
    Play("seconds 0.6");
  }

  std::vector<std::string> _heard;
};

TEST_F(PurchaseTest, MissingIngredientsAreBoughtWithGemsAndAreThereAfterARestart) {
  for (const auto& [id, count] :
       {std::pair{"MATERIAL_WOOD", 73}, {"MATERIAL_BOLT", 19}, {"MATERIAL_BULB", 6}, {"MATERIAL_FEATHER", 1}})
    Saved().Inventory.AddItem(id, count);
  const auto cost = [](const char* id) { return Get<DogItemManager>().GetItem(id)->DefaultCostSC; };
  // Of the 75, 20, 6 and 2 pieces that the recipe takes, 2, 1, 0 and 1 are missing. The costs come
  // from the tables, so the price follows when they change.
  const int32_t price = (2 * cost("MATERIAL_WOOD") + cost("MATERIAL_BOLT") + cost("MATERIAL_FEATHER")) / 15 + 1;
  Play("missing RECIPE_SPECIAL_LAMPARC2X1", "seconds 1");
  EXPECT_THAT(Play("tree ItemDisplay"),
              testing::AllOf(HasSubstr("Wood"), HasSubstr("x2"), Not(HasSubstr("Light bulb"))));
  EXPECT_EQ(Play("text HCButton/Cost"), ToText(price));
  Play("tap HCButton", "seconds 1");
  EXPECT_FALSE(IsOpen("PopupItemUI"));

  Restart();
  Play("enter");
  EXPECT_EQ(Gems(), 20 - price);
  EXPECT_THAT(
      (std::array{Owned("MATERIAL_WOOD"), Owned("MATERIAL_BOLT"), Owned("MATERIAL_BULB"), Owned("MATERIAL_FEATHER")}),
      ElementsAre(75, 20, 6, 2));
}

TEST_F(PurchaseTest, APopupThatIsAskedForTwiceAndTappedTwicePaysOnce) {
  Popups().ShowBuyItem(ParentSystem::Workshop, "MATERIAL_WOOD", Note("first"));
  // This comes while the first request is still loading. It is turned away with its closing
  // callback, so "second closed" is heard before anything is bought.
  Popups().ShowBuyItem(ParentSystem::Workshop, "MATERIAL_WOOD", Note("second"), Note("second closed"));
  Play("seconds 1");
  const int32_t price = *ParseInt(Play("text HCButton/Cost"));
  const auto& view = ViewAt<IPopupItemView>("PopupItemCanvas");
  view.OnBuyRequested();
  view.OnBuyRequested();
  EXPECT_EQ(Gems(), 20 - price);
  EXPECT_EQ(Owned("MATERIAL_WOOD"), 1);
  EXPECT_THAT(_heard, ElementsAre("second closed", "first"));

  // A confirmation in coins must not inherit the gem button of the popup before it, and 100 coins
  // are exactly what the player has.
  Play("confirm SC 100 REFRESH_QUEST REFRESH_QUEST_DESC", "seconds 1.5");  // while that one is closing
  EXPECT_THAT(Play("tree ButtonPanel"), Not(HasSubstr("HCButton")));
  Play("tap SCButton");
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), 0);
}

TEST_F(PurchaseTest, WhoeverNeedsNoAnswerCanBuyToo) {
  Popups().ShowBuyItem(ParentSystem::Workshop, "MATERIAL_WOOD", nullptr);
  Play("seconds 1", "tap HCButton");
  EXPECT_EQ(Owned("MATERIAL_WOOD"), 1);
}

TEST_F(PurchaseTest, WhatHasNoRowIsNeitherChargedNorGiven) {
  Play("missing NO_ROW", "seconds 0.6");
  EXPECT_THAT(Play("tree PopupItemCanvas"), Not(HasSubstr("HCButton")));
  Play("key Escape", "seconds 1");
  // 15 / 15 + 1 makes 2 gems, which leaves 18 of 20.
  OfferCrumbs(15);
  Play("tap HCButton");
  EXPECT_EQ(Gems(), 18);
  EXPECT_EQ(Owned("NO_ROW"), 0);
}

TEST_F(PurchaseTest, WithTooFewGemsThePopupStaysUntilTheWayToTheShopIsTaken) {
  Play("hud");
  // 300 coins make 21 gems, one more than the player has; 299 make 19 + 1 = 20, which is just
  // enough. Escape closes the dialog about missing gems and leaves the item popup open beneath it,
  // while the dialog's button closes both.
  OfferCrumbs(300);
  Play("tap HCButton", "until PopupCanvas", "seconds 0.5", "key Escape", "seconds 1");
  EXPECT_TRUE(IsOpen("PopupItemUI"));
  Play("tap HCButton", "until PopupCanvas", "seconds 0.5");
  Play("tap PopupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel", "seconds 1");
  EXPECT_FALSE(IsOpen("PopupItemUI"));
  EXPECT_EQ(Gems(), 20);
  EXPECT_EQ(Owned("CRUMB"), 0);

  OfferCrumbs(299);
  Play("tap HCButton");
  EXPECT_EQ(Gems(), 0);
  EXPECT_THAT(_heard, ElementsAre("delivered"));
}

TEST_F(PurchaseTest, TheWaysToTheShopAndTheStreamCloseThePopupAndCostNothing) {
  auto& router = Get<InputController>();
  Get<UnlockManager>().UnlockMilestoneTemp("Lvl2");
  Recipe recipe;
  recipe.Ingredients = {{"MATERIAL_WOOD", 40}};
  Popups().ShowMissingItems(ParentSystem::Workshop, recipe, Note("delivered"), Note("closed"));
  EXPECT_THAT(Play("until PopupItemCanvas", "seconds 0.6", "tree PopupItemCanvas"), Not(HasSubstr("ShopButton")))
      << "there is none yet";
  Play("key Escape", "seconds 1", "hud");
  // Escape has called "closed" for the first popup, and the final check is about the later two.
  _heard.clear();

  Popups().ShowMissingItems(ParentSystem::Workshop, recipe, Note("delivered"), Note("closed"));
  Play("seconds 0.6", "tap ButtonPanel/ShopButton", "seconds 1");
  EXPECT_EQ(router.CurrentUI, ButtonIDs::SHOP);

  Popups().ShowBuyItem(ParentSystem::Workshop, "MATERIAL_WOOD", Note("delivered"), Note("closed"));
  Play("seconds 0.6", "tap LSButton", "seconds 1");
  EXPECT_EQ(router.CurrentUI, ButtonIDs::LIVESTREAM);
  EXPECT_FALSE(IsOpen("PopupItemUI"));
  EXPECT_EQ(Gems(), 20);
  EXPECT_THAT(_heard, IsEmpty());
}

TEST_F(PurchaseTest, AVideoBuysWhatIsCheapWhenItIsWatchedToItsEnd) {
  OfferCrumbs(75);
  EXPECT_THAT(Play("tree ButtonPanel"), Not(HasSubstr("VideoButton")));
  Play("key Escape", "seconds 1");
  // 75 coins make 6 gems and get no video; 74 make 5 and do.
  OfferCrumbs(74);
  Play("tap VideoButton", "until PopupCanvas", "seconds 0.5", "key Escape", "seconds 1");  // none is ready
  HaveShortVideos();
  // The skipped video gives nothing and leaves the popup open for another tap. After the one
  // watched to its end the crumbs still take a moment to arrive.
  Play("phone video skip", "seconds 0.1", "tap VideoButton", "seconds 1", "phone video ok", "tap VideoButton");
  EXPECT_EQ(Owned("CRUMB"), 0);
  Play("seconds 0.4");
  EXPECT_EQ(Owned("CRUMB"), 74);
  EXPECT_EQ(Gems(), 20);
  EXPECT_THAT(_heard, ElementsAre("closed", "delivered"));
}

TEST_F(PurchaseTest, PlusRepeatsOnlyWhileItIsHeld) {
  Play("confirm SC 40 REFRESH_QUEST REFRESH_QUEST_DESC", "seconds 0.6");
  auto& view = ViewAt<IPopupItemView>("PopupItemCanvas");
  int32_t count = 2;
  view.OnPlusRequested.Add(Scenes::Current(), [&] { view.SetMultiInfomation(++count, 40); });
  view.ShowMultiBuyButton();
  // Held for 0.4 seconds, the button makes one step, from 2 to 3, and 3 times 40 is 120. Held for
  // a full second it makes that step and then about 30 repeats; the margin of 2 allows for frame
  // timing.
  Play("frames 2", "press PlusButton", "seconds 0.4", "release PlusButton", "seconds 0.5");
  EXPECT_EQ(Play("text MultiplePanel/Count"), "x3");
  EXPECT_EQ(Play("text SCButton/Cost"), "120");
  Play("press PlusButton", "seconds 1", "release PlusButton", "seconds 0.5");
  EXPECT_NEAR(count, 3 + 30 + 1, 2);
}

class SpeedupTest : public PurchaseTest {
 protected:
  SpeedupTest() {
    Get<InteractionEventManager>().OnEventObserved.Add(Scenes::Current(), [this](std::string_view id, int32_t) {
      if (id == "BUTTON_TAP_SHOP_DELIVERIES_SPEED") _heard.push_back("reported");
    });
  }
  void Offer(double seconds) {
    _end = Get<TimeManager>().GetTime() + TimeSpan::FromSeconds(seconds);
    // The popup hands over the new end of the timer, and the difference from the old one is what
    // the video saved, in seconds.
    const auto shorten = [this](DateTime end) { _heard.push_back(Format("{0} less", {(_end - end).TotalSeconds()})); };
    Popups().ShowSpeedupConfirm(RewardBundleItem("Special_LampArc2x1", 1, RewardTypes::Furniture), _end, shorten,
                                Note("finished"));
    Play("seconds 0.6");
  }
  DateTime _end;
};

TEST_F(SpeedupTest, ItChargesWhatItShowsAndReportsEachTap) {
  Offer(1260);
  EXPECT_EQ(Play("text TimerText"), "20 min 59 s");
  const int32_t price = *ParseInt(Play("text InstantButton/CostText"));
  // One gem too few: the tap is reported all the same, but it leads to the dialog and the timer
  // isn't finished.
  Saved().Currencies.SetHardCurrency(price - 1);
  Play("tap InstantButton", "until PopupCanvas", "seconds 0.5", "key Escape", "seconds 1");
  Saved().Currencies.SetHardCurrency(price);
  Play("tap InstantButton", "seconds 1");
  EXPECT_THAT(_heard, ElementsAre("reported", "reported", "finished"));
  EXPECT_EQ(Gems(), 0);
}

TEST_F(SpeedupTest, WhenTheTimeIsUpItClosesAndTakesNothing) {
  Offer(60);
  const auto& view = ViewAt<IPopupSpeedupView>("PopupSpeedupCanvas");
  Play("clock +60", "frames 1");
  // The view is called directly, in the short time between the end of the timer and the popup's
  // disappearance. Such a late request is neither charged nor reported.
  view.OnInstantSelected();
  Play("seconds 1");
  EXPECT_FALSE(IsOpen("PopupSpeedupUI"));
  EXPECT_THAT(_heard, IsEmpty());
  EXPECT_EQ(Gems(), 20);
}

TEST_F(SpeedupTest, AVideoShortensTheTimerAndThePopupClosesOnce) {
  HaveShortVideos();
  Popups().OnViewClosed.Add(Scenes::Current(), Note("gone"));
  Offer(3600);
  Play("tap VideoButton");
  // Stops on the first frame that has both entries, so that the close request below falls right
  // after the timer is shortened. "gone" must still be heard once.
  for (int32_t frame = 0; frame < 60 && _heard.size() < 2; ++frame) Play("frames 1");
  ViewAt<IPopupSpeedupView>("PopupSpeedupCanvas").OnCloseRequested();
  Play("seconds 1");
  EXPECT_THAT(_heard,
              ElementsAre("reported", Format("{0} less", {Get<ConstantsManager>().Game.VideoSpeedupTime}), "gone"));
}

}  // namespace
