/*
 * Plays through the shop window as a player would: buying from its tabs, waiting for free items,
 * jumping to sections, and leaving while lists are still being filled. Most checks compare a
 * balance, stock or list of entry names taken before an action with the same thing read after it.
 * Where Open or Tap would wait too long to catch a moment, the tests trigger buttons or play taps
 * directly. Packs, tutorials and money are put in place before the step that has to show them.
 */
#include "crafting/model/grocery_manager.h"
#include "shop/model/events/zurude_bonus_manager.h"
#include "shop/view/items/free_item_shop_view.h"
#include "shop/view/items/locked_regular_item_shop_view.h"
#include "tests/game/shop/shop_window_fixture.h"
#include "tutorial/view/interfaces/i_guidance_target.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

std::string GemPack(const std::string& id, int32_t priority, const std::string& view = "CurrencyPackShopView") {
  // Doubled braces are how Format writes a single one; {0} to {2} take the id, priority and view.
  return Format(
      "{{\"ID\": \"{0}\", \"RewardTypeString\": \"HC\", \"Currency\": 1, \"Count\": -1, \"Icon\": \"gem-stone\", "
      "\"PackName\": \"FREE\", \"RewardID\": \"HC\", \"OrderPriority\": {1}, \"InShopPrefabID\": \"{2}\"}}",
      {id, priority, view});
}

int32_t AllItems() {
  int32_t count = 0;
  // Asks the current scene for its manager at each call, so the count still works after Restart.
  // It adds up quantities rather than stacks, so one more of an item already owned raises it too.
  for (const InventoryItem& stack : Scenes::Current().GetContainer().Get<InventoryManager>().Items())
    count += stack.Quantity;
  return count;
}

// How far its top lies below that of its list.
float DepthOf(const std::string& path) {
  Object& element = Script::FindShown(path);
  // The content moves when the list is scrolled, so the distance is measured from its parent,
  // which stays put.
  const RectTransform& view = *element.GetInParents<ScrollArea>()->Content->Parent();
  // World Y grows upwards: with the view's top at 900 and the element's at 650 the depth is 250.
  // Zero means the element is at the very top, and a negative value that it has been scrolled
  // past.
  return view.WorldBounds().MaxY() - element.GetRect()->WorldBounds().MaxY();
}

// Uses PackTest, without the saved games that ShopWindowTest loads, so the shelf starts out empty.
// Going to another tab and back must not lose the note; reaching level 2 brings offers that
// replace it.
TEST_F(PackTest, ShelvesWithoutOffersSayWhatWillCome) {
  const std::string note = "Special/Viewport/Content/Empty";
  Play("enter", "hud SHOP", "seconds 2");
  EXPECT_TRUE(IsShown(note));
  Play("tap CurrencyTab", "seconds 1", "tap SpecialTab", "seconds 1");
  EXPECT_TRUE(IsShown(note));
  Play("key Escape", "seconds 1", "command setlevel 2", "hud SHOP", "seconds 2");
  EXPECT_TRUE(IsShown("ShopUI"));
  EXPECT_FALSE(IsShown(note));
}

TEST_F(ShopWindowTest, SomethingFromEverySectionIsBoughtAndStillThereAfterARestart) {
  Play("command startbundle BUNDLE_MACKS_STORY", "tap ShopButton", "until ShopUI");
  // The shop was opened by a tap instead of Open, so the wait for its first tab is called here.
  Settle();
  const auto expectMoreItems = [&](const std::string& button, const std::string& confirmation) {
    const int32_t before = AllItems();
    Tap(button);
    Play("seconds 0.5");
    // An empty confirmation stands for a button that buys at once.
    if (!confirmation.empty()) Tap(confirmation);
    EXPECT_GT(AllItems(), before) << button;
  };
  expectMoreItems("BUNDLE_MACKS_STORY/Price/BuyButton", "HCButton");
  EXPECT_TRUE(IsShown("BUNDLE_MACKS_STORY/SoldOut"));
  expectMoreItems(Entry("Limited", 0) + "/Price/BuyButton", "HCButton");
  expectMoreItems("SURPRISE_PANTRY/Price/BuyButton", "");
  // Skins and furniture are checked by their own records after the restart, not by the item count.
  Tap("SKIN_MACK_HAT/BuyButton");
  Tap("PopupConfirmDogSkinBuyView/Stage/Window/Buttons/BuyButton");
  Tap("FURNITURE_Special_Kennel3x3/BuyButton");
  Tap("PopupConfirmFurnitureBuyView/Stage/Window/Buttons/BuyButton");
  Tap("FURNITURE_Special_Lantern1x1/BuyButton");
  EXPECT_EQ(TextOf("FURNITURE_Special_Lantern1x1/Stock"), "1");

  Choose("DogItemsTab");
  expectMoreItems(Entry("Free", 0) + "/TakeButton", "");
  for (const std::string section : {"Ingredient", "Material", "Toy"})
    expectMoreItems(Entry(section, 0) + "/BuyButton", "");

  Choose("CurrencyTab");
  // Read only now, because the purchases above have already changed the balances.
  int32_t coins = Coins(), gems = Gems();
  EXPECT_TRUE(IsShown("HCPACK_WELCOME/Double"));
  Tap("HCPACK_SAVINGS/BuyButton");
  // Buying one gem pack takes the doubling off another: it belongs to the first gem purchase, not
  // to a single pack.
  EXPECT_FALSE(IsShown("HCPACK_WELCOME/Double"));
  Tap("SCPACK_001/BuyButton");
  Tap("HCButton");
  EXPECT_EQ(Coins(), coins - 500 + 300);
  // The savings pack costs 500 coins and gives 10 gems, doubled to 20; the coin pack then costs
  // those 20 and gives 300 coins. Gems thus end where they began, and the change of -200 coins
  // above is what shows that both purchases went through.
  EXPECT_EQ(Gems(), gems + 2 * 10 - 20);

  Choose("SpecialTab");
  expectMoreItems("GACHAPACK_SILVER/BuyButton", "PopupInfoMaterialGacha/Stage/Window/Buttons/BuyButton");
  EXPECT_THAT(Warnings(), IsEmpty());

  // Taken after the last purchase, so that the restart has to bring back the results of them all.
  const int32_t items = AllItems();
  coins = Coins();
  gems = Gems();
  Restart();
  Play("enter");
  EXPECT_EQ(AllItems(), items);
  EXPECT_EQ(Coins(), coins);
  EXPECT_EQ(Gems(), gems);
  EXPECT_THAT(Dog("DOG001").UnlockedSkins, Contains("Hat02"));
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Special_Kennel3x3"), 1);
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Special_Lantern1x1"), 1);
}

TEST_F(ShopWindowTest, TheFreeThingsAreTakenThreeHoursApart) {
  using enum FreeItemShopView::State;
  Open("Free");
  // These pointers are read again after the day has changed, so the three views must be refilled
  // in place, not replaced.
  const auto entries = Script::FindShown("Free/Entries").GetAllInChildren<FreeItemShopView>();
  const auto states = [&] {
    return std::vector{entries[0]->GetState(), entries[1]->GetState(), entries[2]->GetState()};
  };
  ASSERT_EQ(entries.size(), 3u);
  EXPECT_THAT(states(), ElementsAre(READY, WAITING_FOR_PREV, WAITING_FOR_PREV));

  for (std::size_t index = 0; index < 3; ++index) {
    // A copy, because taking the item changes the stored entry while the checks below still need
    // the amount that was offered.
    const auto offer = Stock().FreeShopItemList[index];
    const std::string entry = Entry("Free", index);
    const int32_t before = Owned(offer.K);
    if (index > 0) {
      // The wait is 180 minutes from the last take: after 179 the entry must still refuse, and the
      // one minute added below makes it ready.
      PassMinutes(179);
      Play("frames 2");
      EXPECT_TRUE(IsShown(entry + "/Waiting"));
      // Clicks the button object itself, which works even while the entry shows its waiting state
      // and a tap on the screen would not reach it.
      entries[index]->Owner().Find("TakeButton")->Get<ButtonView>()->TriggerPointerClick();
      EXPECT_EQ(Owned(offer.K), before) << "not even a tap that got through takes it early";
      PassMinutes(1);
      Play("seconds 0.6");
    }
    EXPECT_EQ(TextOf(entry + "/Offer"), ToText(offer.V));
    EXPECT_EQ(IsShown("DogItemsTab/Attention"), index == 0) << "it is asked for with each tab and each item";
    Tap(entry + "/TakeButton");
    EXPECT_EQ(Owned(offer.K), before + offer.V);
    EXPECT_EQ(TextOf(entry + "/Stock"), ToText(before + offer.V));
    EXPECT_TRUE(IsShown(entry + "/Taken"));
    EXPECT_FALSE(IsShown(entry + "/Offer")) << "it would read -1";
  }

  // With the two waits of 180 minutes this makes 1560 minutes, or 26 hours, so a new day has begun
  // whatever the hour at the start.
  PassMinutes(20 * 60);
  Play("seconds 7");
  EXPECT_THAT(states(), ElementsAre(READY, WAITING_FOR_PREV, WAITING_FOR_PREV));
  EXPECT_EQ(EntriesOf("Free")[0], InventoryItem(Stock().FreeShopItemList[0].K, 1).ToString()) << "the new day's";
}

TEST_F(ShopWindowTest, ASectionAskedForEndsAtTheTopOfItsTab) {
  for (const std::string section : {"Material", "Limited", "Ingredient"}) {
    // Asked for in lower case but looked up below by its real name, so the match must ignore case.
    // The window stays open between rounds, and each request has to move the list again.
    Open(ToLower(section));
    Play("seconds 1");
    EXPECT_NEAR(DepthOf("Content/" + section), 0, 1) << section;
  }
  // A name that fits no section must leave Ingredient, where the loop ended, at the top.
  Open("nothing");
  EXPECT_NEAR(DepthOf("Content/Ingredient"), 0, 1);
  Open("SC");
  // A section near the end of its list cannot reach the top, since the scrolling stops first;
  // coming within 700 is enough.
  EXPECT_LT(DepthOf("Content/SC"), 700) << "as far as the list goes";
  EXPECT_FALSE(IsShown("Content/Coupon"));
}

TEST_F(ShopWindowTest, ASectionIsAsTallAsItsRows) {
  Open("Ingredient");
  Play("seconds 2");
  const std::string last = Entry("Ingredient", EntriesOf("Ingredient").size() - 1);
  // Depth of the last entry's top plus its height gives its lower edge: 900 and 200 make 1100, and
  // Material must then begin between 1060 and 1140.
  const float end = DepthOf(last) + Script::FindShown(last).GetRect()->WorldBounds().height;
  EXPECT_NEAR(DepthOf("Content/Material"), end, 40);
}

TEST_F(ShopWindowTest, LeavingInMidFillHangsNothingAndTheHandFindsItsTargets) {
  const auto targetIsShown = [](const std::string& id) {
    const auto target = Get<IGuidanceTargetRegistry>().GetGuidanceByID(id);
    return target && target->IsActiveInHierarchy();
  };
  // Open would wait until the tab is full; this test needs to catch it half filled.
  Get<InputController>().TriggerButton(ButtonIDs::SHOP, {.SubMenu = "Toy"});
  ASSERT_TRUE(PlayUntil([] { return IsShown("Ingredient/Entries"); }, 5));
  Play("frames 3");
  // Few entries after three frames show that the list is filled bit by bit, so the switch below
  // really interrupts it.
  EXPECT_LE(EntriesOf("Ingredient").size(), 3u);
  // The request for Toy is still pending here and must not pull the window back to its tab once
  // the fill goes on.
  Window().SetTabActive(2);
  Play("seconds 4");
  EXPECT_TRUE(IsShown("SCPACK_001")) << "the player's choice holds";
  EXPECT_TRUE(targetIsShown("SHOP_DOG_ITEMS_TAB"));
  EXPECT_FALSE(targetIsShown("SHOP_ITEM_FOOD_CAN"));

  Choose("DogItemsTab");
  const auto& ingredients = Get<GroceryManager>().GetUnlockedIngredients();
  // One entry for each unlocked ingredient: the interrupted fill was completed, with nothing
  // missing or added twice.
  EXPECT_EQ(EntriesOf("Ingredient").size(), ingredients.size());
  EXPECT_TRUE(targetIsShown("SHOP_ITEM_FOOD_CAN"));
  const std::string last = "SHOP_ITEM_" + ingredients.back()->ID;
  Play("point " + last, "seconds 1");
  // The target lies outside the visible part of the list, so the hand points from the edge until
  // the list is scrolled to it.
  EXPECT_EQ(Existing(Hand())->Name, "EdgePointer");
  Script::FindShown("DogItems")
      .Get<ScrollArea>()
      ->ScrollTo(Script::FindShown(Entry("Ingredient", ingredients.size() - 1)), 0);
  Play("seconds 1");
  EXPECT_EQ(Existing(Hand())->Name, "Pointer") << "it was made while its tab was hidden";

  Close();
  Get<InputController>().TriggerButton(ButtonIDs::SHOP);
  // Two frames are too few for a full tab, so this closes the window in mid-fill; the refresh then
  // comes while it is closed.
  Play("until ShopUI", "frames 2");
  Close();
  Shop().ForceRefresh();
  Open("HC");
  EXPECT_TRUE(IsShown("HCPACK_WELCOME"));
  EXPECT_THAT(Warnings(), IsEmpty());
}

TEST_F(ShopWindowTest, PacksKeepTheirOrderThroughRefreshesAndAMissingTemplate) {
  // Higher priority comes first and equal ones keep their given order, hence C, A, B, D. LOST
  // would lead with 5, but its view does not exist: it is left out with a warning and must not
  // stop the others.
  UsePacks({GemPack("A", 1), GemPack("B", 1), GemPack("LOST", 5, "NoSuchView"), GemPack("C", 2), GemPack("D", 1)});
  Open();
  EXPECT_FALSE(IsShown("Content/Limited")) << "a section without packs";
  Shop().ForceRefresh();  // before its tab was ever shown
  Window().SetTabActive(2);
  // The pause grows from 1 to 6 frames, so the refreshes hit the filling at different stages;
  // entries left from an earlier round would show up as duplicates.
  for (int32_t frames = 1; frames <= 6; ++frames) {
    Play(Format("frames {0}", {frames}));
    Shop().ForceRefresh();
  }
  Settle();
  EXPECT_THAT(EntriesOf("Content/HC"), ElementsAre("C", "A", "B", "D"));
  EXPECT_THAT(Warnings(), Contains(HasSubstr("NoSuchView")));
}

TEST_F(ShopWindowTest, BannersAndFreeThingsComeWithTheirTutorialsAndTheEvent) {
  Open();
  EXPECT_TRUE(IsShown("Content/Stream"));
  EXPECT_FALSE(IsShown("Content/Bonus"));
  EXPECT_THAT(TextOf("Countdown"), HasSubstr("23 h"));
  Tap("Content/Coupon/Button");
  EXPECT_TRUE(IsShown("CouponWindowView"));
  // The first closes the coupon window, the second the shop beneath it.
  Close();
  Close();

  // Replaces the whole list, so tutorials finished in the loaded game count as open again, and the
  // stream banner and free items go with them.
  Saved().TutorialData.CompletedTutorials = {"START"};
  UsePacks({Row("STARRED", "'InShopPrefabID': 'CurrencyPackShopView', 'EventCurrencyReward': 7"),
            Row("PLAIN", "'InShopPrefabID': 'CurrencyPackShopView'")});
  auto& bonus = Get<ZurudeBonusManager>();
  bonus.AreBonusPointsEnabled = true;
  // That is 2 h 30 min 30 s. The text drops the seconds, and the spare 30 keep it from falling to
  // 29 min while the window opens.
  bonus.EndTime = Get<TimeManager>().GetTime() + TimeSpan::FromSeconds(150 * 60 + 30);
  int32_t requests = 0;
  bonus.OnBonusUIRequested.Add(*this, [&] { ++requests; });
  Open();
  EXPECT_FALSE(IsShown("Content/Stream"));
  EXPECT_EQ(TextOf("Bonus/Timer"), "2 h 30 min");
  Tap("Bonus/Button");
  EXPECT_EQ(requests, 1);
  Choose("DogItemsTab");
  EXPECT_FALSE(IsShown("Content/Free"));
  Choose("CurrencyTab");
  EXPECT_EQ(TextOf("STARRED/Points"), "7");
  EXPECT_FALSE(IsShown("PLAIN/Points"));
  EXPECT_TRUE(IsShown("PLAIN/Full") && !IsShown("PLAIN/BuyButton")) << "it gives no coins";
}

TEST_F(ShopWindowTest, WhatChangesBehindAnOpenWindowIsSeenInIt) {
  const auto pack = [](const std::string& id, const std::string& more) {
    return Row(id,
               "'RewardTypeString': 'Bundle', 'RewardID': 'PACK_BAKER', 'PriceType': 2, 'PackGroup': 'rotation', "
               "'InShopPrefabID': 'BundlePackShopView', " +
                   more);
  };
  UsePacks({Row("SCPACK_001", "'Currency': 300, 'NonIAPCost': 20, 'PriceType': 2"),
            Row("SCPACK_003",
                "'PriceType': 2, 'InShopPrefabID': 'CurrencyPackShopView', "
                "'InPopupPrefabID': 'CurrencyPackPopupView'"),
            pack("BRIEF", "'EndTime': 30"), pack("TODAY", "'RotationGroup': 1")});
  Open();
  EXPECT_THAT(EntriesOf("Limited"), ElementsAre("BRIEF", "TODAY"));
  // BRIEF ends after exactly these 30 minutes, and the open window must drop it without being
  // opened anew.
  PassMinutes(30);
  RunChecks();
  Play("seconds 1");
  EXPECT_THAT(EntriesOf("Limited"), ElementsAre("TODAY"));

  Choose("CurrencyTab");
  const int32_t cap = Saved().Currencies.SoftCurrencyCap();
  // The pack offers as many coins as still fit under the cap: x150, then x0 with the button
  // replaced by Full, then x60. Going from 0 back to 60 checks that the button returns.
  for (const int32_t space : {150, 0, 60}) {
    SetMoney(cap - space, 400);
    Play("frames 2");
    EXPECT_EQ(IsShown("SCPACK_003/BuyButton"), space > 0);
    EXPECT_EQ(IsShown("SCPACK_003/Full"), space == 0);
    EXPECT_EQ(TextOf("SCPACK_003/Amount"), Format("x{0}", {space}));
  }
  Play("seconds 0.5");  // the price has only just come back
  Tap("SCPACK_003/BuyButton");
  Tap("HCButton");
  // 60 below the cap plus the 60 bought.
  EXPECT_EQ(Coins(), cap);
  EXPECT_TRUE(IsShown("SCPACK_003/Full"));
}

TEST_F(ShopWindowTest, AnItemFliesWhenItIsBoughtAndOneForGemsAsksFirst) {
  auto& item = const_cast<DogItem&>(*Get<GroceryManager>().GetUnlockedIngredients().at(1));  // no row says so yet
  // Changes the shared item itself, and does so before Open, so that its entry is built with a gem
  // price.
  item.InShopCostsHC = true;
  item.DefaultCostHC = 3;
  Open("Ingredient");
  const std::string tin = Entry("Ingredient", 0);
  const int32_t tins = Owned("FOOD_CAN"), coins = Coins();
  Tap(tin + "/BuyButton");
  EXPECT_EQ(Coins(), coins - *ParseInt(TextOf(tin + "/BuyButton/Cost")));
  EXPECT_EQ(TextOf(tin + "/Stock"), ToText(tins + 1));
  // Tap has already waited 0.8 seconds, and the item must be gone 0.8 later, so the flight ends
  // roughly 0.8 to 1.6 seconds after the tap.
  EXPECT_TRUE(IsShown(tin + "/Item/Flying"));
  Play("seconds 0.8");
  EXPECT_FALSE(IsShown(tin + "/Item/Flying"));
  // Plays the taps directly, as the helper's pause would keep them from being quick. With the
  // first purchase they make four.
  for (int32_t taps = 0; taps < 3; ++taps) Play("tap " + tin + "/BuyButton", "seconds 0.1");
  EXPECT_EQ(Owned("FOOD_CAN"), tins + 4) << "each quick tap buys one";
  Play("seconds 0.3");

  const int32_t had = Owned(item.ID), gems = Gems();
  Tap(InventoryItem(item.ID, 1).ToString() + "/BuyButton");
  EXPECT_EQ(TextOf("ItemDisplay/" + item.ID + "/Amount"), "x1");
  // The first tap just opens the question; the 3 gems go when HCButton is tapped.
  EXPECT_EQ(Gems(), gems);
  Tap("HCButton");
  EXPECT_EQ(Gems(), gems - 3);
  EXPECT_EQ(Owned(item.ID), had + 1);
}

TEST_F(ShopWindowTest, ALockedEntrySaysWhatUnlocksIt) {
  // Taken before the level drops to 1, while the item still counts as unlocked, and copied so that
  // the change cannot affect it.
  const std::string late = Get<GroceryManager>().GetUnlockedIngredients().back()->ID;
  SetLevel(1);
  Open("Ingredient");
  Object& list = Script::FindShown("Ingredient/Entries");
  // Makes the locked entry by hand, so the test does not depend on which ones the shop chooses to
  // show.
  list.GetContainer().Get<LockedRegularItemShopView::Factory>().Create(list, InventoryItem(late, 1));
  Play("seconds 0.3");
  EXPECT_THAT(TextOf("Locked/Text"), HasSubstr("evel"));
}

}  // namespace
