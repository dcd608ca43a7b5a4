/*
 * Plays the kitchen window, mostly by touch, and compares the screen, the reports and the saved
 * game. The loaded game starts with 5000 coins, 200 gems, 12 carrots and three oven places, and
 * the sums in the tests build on these. The usual path is to open the window, turn the carousel to
 * a card, choose a flavour or colour and bake; the dish then waits in the oven's queue until the
 * clock is moved on. Reports pile up until they are taken, so tests empty them before the step
 * they want to look at.
 */
#include "crafting/controller/kitchen/kitchen_controller.h"
#include "crafting/view/cards/recipe_upgrade_stub.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "crafting/view/kitchen/oven_stub.h"
#include "crafting/view/parts/buy_recipe_stub.h"
#include "economy/model/buffs/buff_manager.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/layout/rect_transform.h"
#include "tests/game/crafting/crafting_fixture.h"
#include "tests/game/numbers.h"
#include "tests/game/videos.h"
#include "ui/hud/input_controller.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

const std::string Biscuit = "RECIPE_BISCUITS_T0", Waffle = "RECIPE_BISCUITS_T2", Pupcake = "RECIPE_PUPCAKE_T0";

// A player of level 15 with coins, gems and a full larder. Controls are tapped where the guiding hand would point.
class KitchenTest : public CraftingTest {
 protected:
  KitchenTest() {
    Play("step 50", "load tests/data/games/kitchen.json");
    Listen();
  }
  void Open() {
    Get<InputController>().TriggerButton(ButtonIDs::KITCHEN);
    Play("until KitchenUI", "seconds 0.6");
  }
  // Owning one recipe brings its whole kind: after Own(Biscuit) the waffle's card can be selected
  // as well.
  static void Own(const std::string& recipeID) { Oven().PurchaseAllRecipeTiers(*Oven().GetRecipe(recipeID)); }
  // Call this only while the window is open, since the result is dereferenced straight away.
  static KitchenController& Kitchen() {
    return *Get<InputController>().GetKitchenControllerIfOpen<KitchenController>();
  }
  // Turns left three times at most, so a card that never appears ends in a failed TapTarget and
  // not in an endless loop.
  void TapFirstCard(const std::string& chain) {
    for (int turns = 0; turns < 3 && !CanPointAt("KITCHEN_RECIPE_" + chain); ++turns)
      TapTarget("CAROUSEL_LEFT_" + chain);
    TapTarget("KITCHEN_RECIPE_" + chain);
  }
  // The first tap opens the menu of flavours or colours, and the item's target can be pointed at
  // only while that menu is open.
  void Add(const std::string& button, const std::string& itemID) {
    TapTarget(button);
    TapTarget("KITCHEN_INGREDIENT_" + itemID);
  }
  std::vector<std::string> TakeKitchenReports() { return TakeReportedFrom("KITCHEN_"); }
};

TEST_F(KitchenTest, BiscuitsAreBoughtQueuedAndAllCollectedAfterARestart) {
  Open();
  EXPECT_THAT(TakeKitchenReports(), ElementsAre("KITCHEN_BUTTON_RECIPES", "KITCHEN_OPEN"));
  for (const std::string part : {"/Dish", "/Ingredients/INGREDIENT_APPLE"}) Press(Waffle + part);
  EXPECT_THAT(TakeKitchenReports(), IsEmpty()) << "an unbought card takes these touches";
  EXPECT_FALSE(CanPointAt("KITCHEN_RECIPE_" + Biscuit)) << "the carousel opens at the waffle";
  EXPECT_THAT(Play("tree Biscuits"), Not(HasSubstr("UpgradeButton")));

  TapFirstCard(Biscuit);
  EXPECT_EQ(Coins(), 5000 - 40);
  EXPECT_THAT(Play("tree Biscuits"), testing::AllOf(Not(HasSubstr("LockedPanel")), HasSubstr("UpgradeButton")));
  // The same touch does two things: on an unbought card it buys, for 40 coins here, and on an
  // owned one it selects.
  TapFirstCard(Biscuit);
  EXPECT_THAT(TakeKitchenReports(), ElementsAre("KITCHEN_UNLOCK_ANY", "KITCHEN_SELECT_RECIPE"));
  // Three bakes fill the oven and use one carrot each. The fourth is refused and must take no
  // carrot, which leaves 9.
  for (int bakes = 0; bakes < 4; ++bakes) TapTarget("KITCHEN_BAKE");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("The oven is full"));
  EXPECT_EQ(Count("INGREDIENT_CARROT"), 12 - 3);
  // The card shows what is owned before the slash and what one bake needs after it.
  EXPECT_THAT(Play("text " + Biscuit + "/Ingredients/INGREDIENT_CARROT/Text"), HasSubstr("9/1"));
  Play("key Escape", "seconds 0.8");
  TapTarget("KITCHEN_CLOSE");
  EXPECT_FALSE(Scenes::Find("KitchenUI"));

  // Three biscuits of 60 seconds need 180, so all are done when the game comes back. One touch
  // collects them: 3 bakes of 2 make 6.
  Play("clock +600");
  Restart();
  Play("step 50", "enter", "look OPEN_KITCHEN");
  Press("540,960");
  EXPECT_EQ(Count("FOOD_BISCUITS_T0"), 6);
}

TEST_F(KitchenTest, FlavoursAndColoursMakeStacksOfTheirOwnAndEachDishIsGivenOnce) {
  Own(Biscuit);
  Own(Pupcake);
  Open();
  TapFirstCard(Biscuit);
  TakeReported();
  Add("KITCHEN_FLAVOUR", "FLAV_HONEY");
  Add("KITCHEN_COLOR", "COLOR_RED");
  // The outcome's id is recipe, flavour and colour joined by bars; an empty choice keeps its bar,
  // as in the ids ending in two bars further down.
  EXPECT_EQ(Kitchen().GetSelectedFoodOutcomeID(), Biscuit + "|FLAV_HONEY|COLOR_RED");
  EXPECT_THAT(TakeKitchenReports(), ElementsAre("KITCHEN_SELECT_FLAVOURS", "KITCHEN_SELECT_FLAVOUR_FLAV_HONEY",
                                                "KITCHEN_SELECT_COLORS", "KITCHEN_SELECT_COLOR_COLOR_RED"));
  for (int bakes = 0; bakes < 2; ++bakes) {  // the second has run out of both, and is reported like the first
    TapTarget("KITCHEN_BAKE");
    EXPECT_THAT(TakeKitchenReports(),
                ElementsAre("KITCHEN_BAKE_START_ANY", "KITCHEN_BAKE_START_FOOD_BISCUITS_T0|FLAV_HONEY|COLOR_RED",
                            "KITCHEN_BAKE_START_FOOD_BISCUITS_T0", "KITCHEN_BAKE_START_RARITY_COMMON"));
  }
  TapFirstCard(Pupcake);
  Add("KITCHEN_FLAVOUR", "FLAV_CHICKEN");
  TapTarget("KITCHEN_BAKE");
  EXPECT_EQ(Count("FLAV_HONEY") + Count("FLAV_CHICKEN") + Count("COLOR_RED"), 0);

  // The queue takes 60 + 60 + 300 seconds. After the first 60 just one dish is done, so there must
  // be one panel, and the pupcakes are still in the queue.
  Play("clock +60", "seconds 0.3");
  EXPECT_EQ(Scenes::FindObject("KitchenUI")->GetAllInChildren<InPanelDoneView>().size(), 1u);
  EXPECT_THAT(Play("tree QueuePop"), HasSubstr("FOOD_PUPCAKE_T0"));
  Play("clock +600", "seconds 0.3");
  // Both bakes were reported with honey and red, but the second had neither left, so its two
  // biscuits form a plain stack.
  EXPECT_THAT(Told(Saved().Inventory.GetItems("FOOD_BISCUITS_T0")),
              ElementsAre("FOOD_BISCUITS_T0 x2 FLAV_HONEY COLOR_RED", "FOOD_BISCUITS_T0 x2"));
  EXPECT_THAT(Told(Saved().Inventory.GetItems("FOOD_PUPCAKE_T0")), ElementsAre("FOOD_PUPCAKE_T0 x2 FLAV_CHICKEN"));
  EXPECT_EQ(Play("text OvenEmpty/Text"), "Empty");
  // One place is in the oven itself, so three places show two in the row.
  EXPECT_EQ(Scenes::FindObject("QueueViewport")->Children()[0]->Children().size(), 2u);
}

TEST_F(KitchenTest, EachQuickTapBakesOne) {
  Own(Biscuit);
  Open();
  TapFirstCard(Biscuit);
  Play("tapon BakeButton 0.95 0.33");
  EXPECT_EQ(Oven().GetQueueRecipeItems().size(), 3u);
}

TEST_F(KitchenTest, MissingCarrotsAndAMissingFlavourAreBoughtFromThePopups) {
  Own(Biscuit);
  // Takes away all 12 carrots of the loaded game.
  Saved().Inventory.AddItem("INGREDIENT_CARROT", -12);
  Open();
  TapFirstCard(Biscuit);
  // The sounds are read right after the tap, without the pause that Press would add.
  EXPECT_THAT(Play("tap BakeButton", "sounds"), testing::AllOf(HasSubstr("CraftFail"), Not(HasSubstr("CraftSuccess"))));
  Play("seconds 0.6", "key Escape", "seconds 0.8");
  TapTarget("KITCHEN_BAKE");
  Play("seconds 0.4", "tap HCButton", "seconds 1");
  // The popup sells just the one carrot that was missing, and buying it does not bake.
  EXPECT_EQ(Count("INGREDIENT_CARROT"), 1);

  Add("KITCHEN_FLAVOUR", "FLAV_BEEF");
  // Beef is not in the larder, so choosing it opens the popup and the outcome stays plain until it
  // is bought.
  EXPECT_EQ(Kitchen().GetSelectedFoodOutcomeID(), Biscuit + "||");
  Play("tap HCButton", "seconds 1");
  Press("RecipesButton");
  EXPECT_THAT(Play("tree Crafting/Flavour"), HasSubstr("Slot")) << "what is baked in is seen";
  TapTarget("KITCHEN_BAKE");
  // Buying the flavour also selects it; no second choice is made before this bake.
  EXPECT_THAT(Told(Oven().GetQueueRecipeItems()), ElementsAre(Biscuit + " x2 FLAV_BEEF"));
}

TEST_F(KitchenTest, ADishIsHurriedByAVideoForTheGemsShownOrFreeInATutorial) {
  HaveShortVideos();
  Open();
  for (int bakes = 0; bakes < 3; ++bakes) Oven().AddQueuedItem({"RECIPE_DONUT_T3", 2});
  Play("seconds 0.1");
  TapTarget("BISCUIT_HURRY");
  Play("tap VideoButton", "seconds 4");
  EXPECT_THAT(Play("sounds"), HasSubstr("kitchen-loop")) << "it bakes on";
  // A video takes off half an hour: 2:00:00 becomes 1:30:00, and the few seconds played since
  // bring it just below.
  EXPECT_THAT(Play("text TimerBacking/Timer"), testing::StartsWith("01:29:5"));

  // The price is read before the popup opens, so the button, the popup and the gems taken must all
  // agree.
  const int32_t shown = *ParseInt(Play("text HurryItemButton/Text"));
  TapTarget("BISCUIT_HURRY");
  EXPECT_EQ(Play("text InstantButton/CostText"), ToText(shown));
  Play("tap InstantButton", "seconds 1");
  EXPECT_EQ(Gems(), 200 - shown);
  EXPECT_EQ(Count("FOOD_DONUT_T3"), 2);

  Oven().IsSkipFree = true;
  Play("seconds 0.1");
  EXPECT_THAT(Play("tree HurryItemButton"), testing::AllOf(HasSubstr("Free"), Not(HasSubstr("Currency"))));
  // When the skip is free, this one tap finishes the dish; no popup asks, and the gems stay as
  // they were.
  TapTarget("BISCUIT_HURRY");
  EXPECT_EQ(Gems(), 200 - shown);
  EXPECT_EQ(Count("FOOD_DONUT_T3"), 4);
  // One report for each way: by video, by gems and for free.
  EXPECT_THAT(TakeReported(), Contains("KITCHEN_HURRY").Times(3));
}

TEST_F(KitchenTest, TheOvenGrowsToEightPlacesAndItsButtonGoes) {
  Open();
  Press("UpgradeQueueButton");
  // The first button declines and leaves the oven at three places; the second one pays.
  Answer(0);
  EXPECT_EQ(Oven().GetQueueSize(), 3);
  for (const int32_t price : {12, 16, 20, 24, 28}) {
    Play("seconds 0.3");
    EXPECT_EQ(Play("text CurrencyDisplay/Text"), ToText(price));
    Press("UpgradeQueueButton");
    Answer(1);
  }
  // The five prices add up to 100, half of the 200 gems, and take the oven from three places to
  // eight.
  EXPECT_EQ(Gems(), 100);
  EXPECT_THAT(Play("tree QueuePop"), Not(HasSubstr("UpgradeQueueButton")));
  const Object& viewport = *Scenes::FindObject("QueueViewport");
  EXPECT_EQ(viewport.Children()[0]->Children().size(), 7u);
  // The longest row must still fit into its viewport without being cut off.
  EXPECT_LE(viewport.Children()[0]->GetRect()->Size().x, viewport.GetRect()->Size().x);
}

TEST_F(KitchenTest, APlaceCostsNothingWithoutTheGemsOrAtTheLargestOven) {
  Open();
  // The offer is opened first and the oven grown behind it, so the dialog is out of date when it
  // is accepted and must charge nothing.
  Press("UpgradeQueueButton");
  while (Oven().UpgradeQueueSize()) continue;
  Answer(1);
  EXPECT_THAT(Play("seconds 0.6", "tree PopupCanvas"), HasSubstr("The biggest oven there is"));
  EXPECT_EQ(Gems(), 200);

  // 11 gems are one short of the first price, 12.
  Play(R"(load {"RecipeData":{"OvenQueueSize":3},"Currencies":{"HC":{"_d":11}}})");
  Open();
  // Opened, dismissed with the back key and opened again, to show that a dismissed offer leaves
  // the button working.
  Press("UpgradeQueueButton");
  Play("key Escape", "seconds 0.8");
  Press("UpgradeQueueButton");
  Listen();
  // Without enough gems the first button leads to the shop, which closes the kitchen.
  Answer(0);
  Play("seconds 0.6");
  EXPECT_FALSE(Scenes::Find("KitchenUI"));
  EXPECT_THAT(TakeReported(), Contains("BUTTON_TAP_SHOP"));
  EXPECT_EQ(Gems(), 11);
  EXPECT_EQ(Oven().GetQueueSize(), 3);
}

TEST_F(KitchenTest, ACountdownLaysOutOnlyWhatChangesAndComesBackWhenABuffEndsTooSoon) {
  Open();
  Get<BuffManager>().StartBuff("BUFF_KITCHEN", 40);
  Play("frames 1");
  Oven().AddQueuedItem({Biscuit, 2});  // 40 s with the buff, 60 s without
  Play("seconds 0.2");
  OvenStub& card = *Scenes::FindObject("KitchenUI")->GetInChildren<OvenStub>();
  // Moves the clock by 0.05 seconds, updates the card by hand and tells whether one of its
  // rectangles was marked for layout.
  const auto laysOut = [&] {
    Get<TimeManager>().CheatTime(TimeSpan::FromSeconds(0.05));  // without a frame, which would clear the marks
    card.OnUpdate();
    return std::ranges::any_of(card.Owner().GetAllInChildren<RectTransform>(),
                               [](const auto& rect) { return rect->LayoutPart.IsMarked; });
  };
  for (int step = 0; step < 10; ++step) EXPECT_FALSE(laysOut());
  // The button changes from a price to a free skip, which does need a new layout. This also shows
  // that the ten quiet steps were not quiet because marks go unseen.
  Oven().IsSkipFree = true;
  EXPECT_TRUE(laysOut());

  // The buff began a frame before the dish and so ends just before the dish would be done at 40
  // seconds. The dish falls back to its full 60: after about 42 seconds some 18 are left, hence a
  // text starting with 00:1.
  Play("clock +37.5", "frames 1", "clock +0.9", "seconds 3");
  EXPECT_THAT(Play("text TimerBacking/Timer"), testing::StartsWith("00:1"));
  EXPECT_EQ(Count("FOOD_BISCUITS_T0"), 0);
}

TEST_F(KitchenTest, AKindOfTreatIsUpgradedForOnePriceAndBakesItsNewTier) {
  Own(Biscuit);
  Own(Pupcake);
  // This raises a single chain, while the button in the window raises the whole kind.
  Oven().UpgradeChain(Pupcake);
  // One coin below the price of 3800, so the first press must be refused and take nothing.
  Saved().Currencies.SetSoftCurrency(3799);
  Open();
  EXPECT_THAT(Play("tree Pupcakes"), Not(HasSubstr("UpgradeButton"))) << "its first chain has no next tier";
  TapFirstCard(Biscuit);
  Press("Biscuits/UpgradeButton");
  EXPECT_EQ(Play("text Description"), "All biscuits rise to grade 2.");
  Press("Buttons/UpgradeButton");
  EXPECT_EQ(Coins(), 3799);
  Play("key Escape", "seconds 0.8");
  Saved().Currencies.SetSoftCurrency(3800);
  // The dialog is still open after the refusal and takes the price as soon as the coins are there.
  Press("Buttons/UpgradeButton");
  EXPECT_EQ(Coins(), 0);
  // The upgrade was opened from the biscuit, yet the waffle's chain has risen too.
  EXPECT_EQ(Oven().GetCurrentRecipeInChain(Waffle)->ID, Waffle + "_L2");
  EXPECT_THAT(Play("tree Biscuits"), testing::AllOf(HasSubstr("FOOD_BISCUITS_T0_L2"), Not(HasSubstr("UpgradeButton"))));

  TakeReported();
  TapTarget("KITCHEN_BAKE");
  // A higher tier is reported under the name of its chain's first dish and then under its own, so
  // whoever listens for the first one still hears it.
  EXPECT_THAT(TakeKitchenReports(),
              ElementsAre("KITCHEN_BAKE_START_ANY", "KITCHEN_BAKE_START_FOOD_BISCUITS_T0||",
                          "KITCHEN_BAKE_START_FOOD_BISCUITS_T0", "KITCHEN_BAKE_START_RARITY_COMMON",
                          "KITCHEN_BAKE_START_FOOD_BISCUITS_T0_L2||", "KITCHEN_BAKE_START_FOOD_BISCUITS_T0_L2"));
}

TEST_F(KitchenTest, WhoTapsOnAtTheBooksArrowsBuysNoRecipe) {
  // Nothing is owned here, so a touch that slipped through to a card would buy it and show in the
  // coins.
  Open();
  for (const std::string arrow : {"Next", "Previous"})
    Play("tapon Biscuits/" + arrow + "Button 8 0.35 170", "seconds 1");
  EXPECT_EQ(Coins(), 5000);
}

TEST_F(KitchenTest, ASwipeChoosesNothingAndATutorialCanHideWhatItLikes) {
  Own(Biscuit);
  Open();
  TakeReported();
  for (const std::string part : {"/Dish", "/Ingredients/INGREDIENT_APPLE"}) {
    const Vector2 from = Script::PlaceOf(Waffle + part);
    // Both ends have the same height, so this is a level swipe of 45, starting on a spot that
    // would select the card if tapped.
    Play(Format("drag {0},{1} {2},{1}", {from.x, from.y, from.x + 45}), "seconds 0.8");
  }
  EXPECT_THAT(TakeKitchenReports(), IsEmpty());
  // The same spot does select when it is tapped, so the swipe before it was not ignored for want
  // of a target.
  Press(Waffle + "/Ingredients/INGREDIENT_APPLE");
  TapTarget("KITCHEN_FLAVOUR");
  // Neither end of the drag may count as a choice: no flavour is reported, and no popup offers the
  // missing beef.
  Play("drag FLAV_BEEF FLAV_HONEY", "seconds 0.6");
  EXPECT_THAT(TakeKitchenReports(), ElementsAre("KITCHEN_SELECT_RECIPE", "KITCHEN_SELECT_FLAVOURS"));
  EXPECT_FALSE(Scenes::Find("PopupItemUI"));

  // The result tells whether the item was found. With the flavour menu open, a colour is not.
  EXPECT_FALSE(Kitchen().EnablePropertyGuidanceTarget("COLOR_RED", true));
  EXPECT_TRUE(Kitchen().EnablePropertyGuidanceTarget("FLAV_HONEY", false));
  EXPECT_FALSE(CanPointAt("KITCHEN_INGREDIENT_FLAV_HONEY"));
  Play("key Escape", "seconds 0.6");
  EXPECT_FALSE(CanPointAt("KITCHEN_INGREDIENT_FLAV_BEEF")) << "the back key closes the menu, and only that";
  Kitchen().EnableBakeButton(false);
  // The first argument is for the flavour button, the second for the colour button.
  Kitchen().EnablePropertyButtons(false, true);
  EXPECT_FALSE(CanPointAt("KITCHEN_BAKE") || CanPointAt("KITCHEN_FLAVOUR"));
  EXPECT_TRUE(CanPointAt("KITCHEN_COLOR"));
}

TEST_F(KitchenTest, TheFirstFrameIsWholeAndCardsFollowBuffs) {
  Oven().UpgradeQueueSize();
  Oven().AddQueuedItem({Waffle, 2});
  // Set before the window opens, because the first frame already has to show the reduced price.
  Oven().UnlockCostReductionBuff = 0.25f;
  Get<InputController>().TriggerButton(ButtonIDs::KITCHEN);
  // No pause follows, unlike in Open, so the labels are read as they first appear. An underscore
  // would mean a raw id, and the pattern refuses an empty text as well.
  Play("until KitchenUI");
  for (const auto& label : Scenes::FindObject("KitchenUI")->GetAllInChildren<Label>())
    if (label->IsActive()) EXPECT_THAT(label->Text(), testing::MatchesRegex("[^_]+")) << label->Owner().Path();
  EXPECT_EQ(Play("text ItemName"), "Apple waffle");
  // The reduction divides the price: 40 / 1.25 = 32.
  EXPECT_EQ(Play("text " + Waffle + "/LockedPanel/BuyButton/Cost"), "32");

  Play("seconds 0.6");
  // 39 would cover the 32 shown but not the full 40, and the full price is what must be owned.
  // With 40 the purchase goes through and takes only 32, leaving 8.
  Saved().Currencies.SetSoftCurrency(39);
  TapTarget("KITCHEN_RECIPE_" + Waffle);
  EXPECT_EQ(Coins(), 39) << "the full price must be there";
  Play("key Escape", "seconds 0.8");
  Saved().Currencies.SetSoftCurrency(40);
  TapTarget("KITCHEN_RECIPE_" + Waffle);
  EXPECT_EQ(Coins(), 8);

  Get<BuffManager>().StartBuff("BUFF_KITCHEN", 60);
  // The waffle's 600 seconds at one and a half times the speed are 400, or 6 min 40 s.
  EXPECT_EQ(Play("text " + Waffle + "/Facts/CookTime/Text"), "6 min 40 s");
}

TEST_F(KitchenTest, TheBookIsThereUntilTheWindowHasGone) {
  Open();
  Get<InputController>().CloseAllMenus();
  // After two frames the window is still closing, and its cards must not vanish before it does.
  Play("frames 2");
  const Handle<Object> window = Scenes::FindObject("KitchenUI");
  ASSERT_TRUE(window);
  EXPECT_TRUE(window->FindDeep("Biscuits"));
  Play("seconds 1");
  EXPECT_FALSE(window);
}

TEST_F(KitchenTest, ANewPlayerSeesWhatIsLockedAndNoFlavours) {
  // Level 1 and no milestones: recipes can be owned and baked, but neither flavours nor colours
  // are offered.
  Play(R"(load {"SanctuaryData":{"Level":{"_d":1}},"UnlockedMilestones":[]})");
  Own(Biscuit);
  Open();
  EXPECT_THAT(Play("tree Biscuits"), HasSubstr("Opens at sanctuary level 2"));
  TapFirstCard(Biscuit);
  EXPECT_TRUE(CanPointAt("KITCHEN_BAKE"));
  EXPECT_FALSE(CanPointAt("KITCHEN_FLAVOUR") || CanPointAt("KITCHEN_COLOR"));
}

TEST_F(KitchenTest, CardsThatEventsAndOtherLayoutsPlace) {
  Open();
  Object& page = *Scenes::FindObject("Book");
  const Recipe& biscuit = *Oven().GetRecipe(Biscuit);
  auto& factory = Get<IRecipeStubFactory>();
  // While subscribed, this function makes the card for BUN in place of the usual one.
  factory.SubscribeRecipeToFactory("BUN", [](const Recipe&, Object& parent) -> IRecipeStub& {
    auto& card = *Template(Get<SceneFiles>(), "eventRecipeCard").Copy(parent).Get<ICinnamonBunRecipeStub>();
    card.SetCustomValues(15);
    return card;
  });
  Recipe bun = biscuit;
  bun.ID = bun.Chain = "BUN";
  bun.Rarity = Rarities::Event;
  bun.Price = 0;
  factory.Create(bun, page);
  EXPECT_THAT(Play("seconds 0.1", "tree BUN"), testing::AllOf(HasSubstr("+15"), HasSubstr("EventBanner"),
                                                              HasSubstr("Free"), Not(HasSubstr("Currency"))));
  // The second call finds nothing left to remove and says so.
  EXPECT_TRUE(factory.UnsubscribeRecipeFromFactory("BUN"));
  EXPECT_FALSE(factory.UnsubscribeRecipeFromFactory("BUN"));
  page.Find("BUN")->Destroy();

  Recipe older = *Oven().GetRecipe(Biscuit + "_L2");  // its chain's next tier is the real one of that name
  older.Ingredients = {{"INGREDIENT_BASIC_T0", 3}, {"INGREDIENT_CARROT", 1}, {"INGREDIENT_OATS", 1}};
  older.Timer = 15;
  const RecipeUpgradeStub::Factory upgrades(Template(Get<SceneFiles>(), "recipeUpgradeCard"));
  // Gives the texts of the marks that are switched on, in the order listed. A value that is the
  // same in both tiers leaves its mark hidden.
  const auto marks = [&](const Recipe& recipe) {
    Object& card = upgrades.Create(page, recipe).Owner();
    std::vector<std::string> texts;
    for (const auto* mark : {"More0", "More1", "More2", "Gains/Amount", "Gains/CookTime", "Gains/Loyalty"})
      if (card.Find(mark)->IsActive()) texts.push_back(card.Find(mark)->GetInChildren<Label>()->Text());
    card.Destroy();
    return texts;
  };
  UseNumbers(&DatabaseManager::DogItems, &DogItem::BaselineAffection,
             {{"FOOD_BISCUITS_T0", 2}, {"FOOD_BISCUITS_T0_L2", 3}});
  // Three of the first ingredient become one, and 15 seconds become 60. Both tiers give the same
  // dish here, so no loyalty is gained; for the plain biscuit, loyalty rises from 2 to 3 and the
  // times are equal.
  EXPECT_THAT(marks(older), ElementsAre("-2", "+45 s"));
  EXPECT_THAT(marks(biscuit), ElementsAre("+1"));
  older.Outcome = "NO_SUCH_DISH";
  EXPECT_THAT(marks(older), IsEmpty());
  // With the chain at its last tier there is nothing to compare with, and the marks stay off.
  Oven().UpgradeChain(Biscuit);
  EXPECT_THAT(marks(biscuit), IsEmpty());

  std::string wanted;
  page.GetContainer()
      .Get<BuyRecipeStub::Factory>()
      .Create(page, biscuit)
      .OnBuyRecipeRequested.Add(*this, [&](const Recipe& recipe) { wanted = recipe.ID; });
  Play("seconds 0.1", "tap UnlockRecipeButton");
  // The stub hands over the recipe that is wanted, and its button shows the price with a minus
  // sign.
  EXPECT_EQ(wanted + Play("text UnlockRecipeButton/Text"), Biscuit + "-40");
}

}  // namespace
