/*
 * Plays through the workshop window: buying plans, crafting, hurrying, enlarging the bench, the
 * tabs with their badges, and the list of cards. Tests act by touch where touch is the point, and
 * change the saved game or the bench directly to set up a state. They then compare coins, gems,
 * materials, furniture and the reported events. Reports are used up when taken, so each check of
 * them covers what has happened since the last one.
 */
#include "crafting/view/done/in_panel_done_view.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/i_reward_manager.h"
#include "tests/game/crafting/crafting_fixture.h"
#include "tests/game/videos.h"
#include "ui/buttons/i_button_view.h"
#include "ui/hud/input_controller.h"
#include "world/controller/coordinate_calculator.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

const std::string Settee = "RECIPE_SOFA_USED3X2", Armchair = "RECIPE_SOFA_ARMCHAIRUSED2X2",
                  Brick = "RECIPE_SOFA_BRICK5X2";
// Cards is built from Panel, so Panel has to stay in front of it: constants of one file are
// initialised in the order in which they are written.
const std::string Panel = "WorkshopUI/MainPanel/ContentPanel/",
                  Cards = Panel + "Book/Content/Page/ScrollView/Viewport/Content";

// A player of level 8 with coins, gems, wood and fabric.
class WorkshopTest : public CraftingTest {
 protected:
  WorkshopTest() {
    Play("step 50", "load tests/data/games/workshop.json");
    Listen();
  }
  // Opens the window through the input controller, without needing the button in the room to be in
  // view. The extra 0.6 seconds pass before anything is touched.
  void Open() {
    Get<InputController>().TriggerButton(ButtonIDs::WORKSHOP);
    Play("until WorkshopUI", "seconds 0.6");
  }
  // The recipe is unlocked and purchased before the window opens, so the tap on its card selects
  // it and buys nothing. The reports of these steps are thrown away, and the test starts with
  // none.
  void OpenWith(const std::string& recipeID) {
    Saved().RecipeData.UnlockRecipe(recipeID, "Workshop");
    Saved().RecipeData.PurchaseRecipe(recipeID);
    Open();
    TapTarget("WORKSHOP_RECIPE_" + recipeID);
    TakeReported();
  }
  void Dismiss() { Play("key Escape", "seconds 0.8"); }

  // Gives the cards in the order of the list. Any card whose name doesn't begin with "RECIPE_"
  // becomes "locked", which lets tests check both how many of those there are and where they
  // stand.
  static std::vector<std::string> Listed() {
    std::vector<std::string> names;
    for (const Object* card : Scenes::FindObject(Cards)->Children())
      names.push_back(card->Name.starts_with("RECIPE_") ? card->Name : "locked");
    return names;
  }
  static bool HasBadge(int32_t tab) {
    return Scenes::FindObject(Format("{0}Book/Tab/Tab{1}/BadgeIcon", {Panel, tab}))->IsActive();
  }
  // The 1 stands for the place that isn't among the children of the queue's list: two children
  // there make three places.
  static std::size_t Places() {
    return 1 + Scenes::FindObject(Panel + "QueuePop/QueueScrollView/QueueViewport/ContentPanel")->Children().size();
  }
  // A piece without an entry in the inventory counts as 0, so tests can compare before and after
  // without adding an entry first.
  static int32_t Pieces(const std::string& furnitureID) {
    for (const auto& [id, count] : Saved().FurnitureInventory)
      if (id == furnitureID) return count;
    return 0;
  }
  std::vector<std::string> TakeWorkshopReports() { return TakeReportedFrom("WORKSHOP_"); }
};

TEST_F(WorkshopTest, ASetteeIsBoughtBuiltAndPlacedInTheRoom) {
  const int32_t before = Pieces("Sofa_Used3x2");
  Play("look OPEN_WORKSHOP", "tap OPEN_WORKSHOP", "until WorkshopUI", "seconds 0.6");
  for (const std::string part : {"/Piece", "/Ingredients/MATERIAL_WOOD"}) Press(Settee + part);
  EXPECT_THAT(TakeWorkshopReports(), IsEmpty()) << "an unbought card takes these touches";

  TapTarget("WORKSHOP_RECIPE_" + Settee);
  EXPECT_EQ(Coins(), 500 - 20);
  Press(Settee + "/Piece");
  // Adding the difference sets the balance whatever it was: with 480 coins this adds -475 and
  // leaves 5, the price of one craft. The balance must then be exactly 0.
  Saved().Currencies.IncrementSC(5 - Coins());  // just enough
  TapTarget("WORKSHOP_CRAFT");
  EXPECT_THAT(TakeWorkshopReports(), ElementsAre("WORKSHOP_UNLOCK_ANY", "WORKSHOP_SELECT_RECIPE",
                                                 "WORKSHOP_CRAFT_START_" + Settee, "WORKSHOP_CRAFT_START_ANY"));
  EXPECT_EQ(Coins(), 0);
  // One craft takes 2 of the 12 pieces of wood, so the card shows 10 at hand against 2 needed.
  EXPECT_THAT(Play("text " + Settee + "/Ingredients/MATERIAL_WOOD/Text"), HasSubstr("10/2"));
  EXPECT_EQ(Play("text TimerBacking/Timer"), "01:59");
  TapTarget("WORKSHOP_CLOSE");
  EXPECT_THAT(TakeWorkshopReports(), ElementsAre("WORKSHOP_CLOSE"));

  // The two minutes run out while the window is closed, so this covers a piece that is finished
  // out of sight.
  Play("clock +120", "seconds 1.1");
  Press("OPEN_WORKSHOP");
  ASSERT_EQ(Pieces("Sofa_Used3x2"), before + 1);

  Play("look 1260,768 768", "tap DecorateButton", "until FurnitureListItem(Sofa_Used3x2)", "seconds 0.6");
  // Both places are on the screen, so they are worked out after the view has been moved and the
  // furniture list has settled. Taken earlier, they could point elsewhere.
  const Vector2 from = Script::PlaceOf("FurnitureListItem(Sofa_Used3x2)"),
                to = Get<CoordinateCalculator>().CoordToScreenPosition({5, 8}, true);
  const auto at = [](Vector2 place) { return Format("{0},{1}", {place.x, place.y}); };
  // The drag leaves the list item in two steps along y, by 30 and then 260, before it goes to the
  // tile. Six frames pass there before the release. Placing the piece takes it out of the
  // inventory again, which brings the count back to where it began.
  Play("press " + at(from), "move " + at(from + Vector2{0, 30}), "move " + at(from + Vector2{0, 260}), "move " + at(to),
       "frames 6", "release " + at(to), "seconds 0.4");
  EXPECT_THAT(TakeReported(), Contains("PLACE_FURNITURE_Sofa_Used3x2"));
  EXPECT_EQ(Pieces("Sofa_Used3x2"), before);
}

TEST_F(WorkshopTest, NothingIsTakenWithoutMaterialsCoinsOrAPlace) {
  // This leaves 1 of 12 pieces of wood, one less than the settee needs. The first tap therefore
  // queues nothing, and pressing HCButton brings the wood up to 2.
  Saved().Inventory.AddItem("MATERIAL_WOOD", -11);
  OpenWith(Settee);
  TapTarget("WORKSHOP_CRAFT");
  EXPECT_TRUE(Bench().IsQueueEmpty());
  Play("seconds 0.4");
  Press("HCButton");
  Play("seconds 0.5");
  EXPECT_THAT(Play("text " + Settee + "/Ingredients/MATERIAL_WOOD/Text"), HasSubstr("2/2"));

  // With 4 coins the materials suffice but the price of 5 doesn't, so this refusal is about coins
  // alone.
  Saved().Currencies.IncrementSC(4 - Coins());
  TapTarget("WORKSHOP_CRAFT");
  EXPECT_TRUE(Bench().IsQueueEmpty());
  Dismiss();

  // Now there are 100 coins and 8 pieces of wood, enough for four settees at 5 coins and 2 wood.
  // The bench has three places, so the fourth tap fails for want of a place and takes nothing: 85
  // coins and 2 wood remain.
  Saved().Currencies.IncrementSC(96);
  Saved().Inventory.AddItem("MATERIAL_WOOD", 6);
  for (int crafts = 0; crafts < 4; ++crafts) TapTarget("WORKSHOP_CRAFT");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("The bench is full"));
  EXPECT_EQ(Coins(), 100 - 3 * 5);
  EXPECT_EQ(Count("MATERIAL_WOOD"), 2);
  EXPECT_EQ(Places(), 3u);
}

TEST_F(WorkshopTest, APieceThatFinishesInSightFliesOffIsGivenOnceAndTheNextMovesIn) {
  OpenWith(Armchair);
  // With the buff at 1 a craft still yields one piece: the count is 1 after the first and 3 after
  // the last.
  Bench().CraftingQuantityIncreaseBuff = 1;
  for (int crafts = 0; crafts < 3; ++crafts) TapTarget("WORKSHOP_CRAFT");
  TakeReported();
  const auto flying = [] { return Scenes::FindObject("WorkshopUI")->GetAllInChildren<InPanelDoneView>().size(); };

  Play("clock +120", "seconds 1.1");
  EXPECT_EQ(flying(), 1u);
  EXPECT_EQ(Pieces("Sofa_ArmchairUsed2x2"), 1);
  // The exact list of reports shows that the first piece was completed once. That the hurry button
  // can be pointed at afterwards shows that the next piece has moved in.
  EXPECT_THAT(TakeWorkshopReports(), ElementsAre("WORKSHOP_CRAFT_COMPLETE_Sofa_ArmchairUsed2x2", "WORKSHOP_CRAFT_ANY"));
  EXPECT_TRUE(CanPointAt("WORKSHOP_HURRY"));

  // Ten minutes are more than enough for both remaining pieces, so this also covers two that
  // finish within one jump of the clock.
  Play("clock +600", "seconds 1.1");
  EXPECT_EQ(Pieces("Sofa_ArmchairUsed2x2"), 3);
  EXPECT_THAT(Play("text WorkshopEmpty/Text"), HasSubstr("Nothing on the bench"));
  EXPECT_EQ(Places(), 3u);
}

TEST_F(WorkshopTest, ItIsHurriedForTheGemsShownForAVideoOrForNothing) {
  HaveShortVideos();
  Open();
  for (int crafts = 0; crafts < 3; ++crafts) Bench().AddQueuedItem({"RECIPE_FLOOR_SLATE_SLABS", 1});  // 54 minutes
  Play("seconds 0.1");

  // The price is kept as text and compared three times: on the window's button, in the dialog, and
  // with the gems that are really gone.
  const std::string price = Play("text HurryItemButton/Text");
  TapTarget("WORKSHOP_HURRY");
  EXPECT_EQ(Play("text InstantButton/CostText"), price);
  Press("InstantButton");
  EXPECT_EQ(ToText(500 - Gems()), price);
  EXPECT_EQ(Pieces("Floor_Slate_Slabs"), 1);

  TapTarget("WORKSHOP_HURRY");
  Press("VideoButton");
  Play("seconds 0.6");
  // The second piece also takes 54 minutes, and the video cuts 30 of them, which leaves just under
  // 24. Leaving out the last digit allows for the seconds that pass during the test.
  EXPECT_THAT(Play("text TimerBacking/Timer"), testing::StartsWith("23:5"));

  const int32_t gems = Gems();
  Bench().IsSkipFree = true;
  Play("seconds 0.1");
  EXPECT_EQ(Play("text HurryItemButton/Text"), "Free");
  TakeReported();
  // A free hurry completes the piece at this tap, with no button of the dialog pressed in between.
  TapTarget("WORKSHOP_HURRY");
  EXPECT_THAT(TakeWorkshopReports(),
              ElementsAre("WORKSHOP_CRAFT_HURRY", "WORKSHOP_CRAFT_COMPLETE_Floor_Slate_Slabs", "WORKSHOP_CRAFT_ANY"));
  EXPECT_EQ(Gems(), gems);
}

TEST_F(WorkshopTest, ATapInTheFrameInWhichTheTimeIsUpHurriesNothing) {
  Open();
  for (int crafts = 0; crafts < 2; ++crafts) Bench().AddQueuedItem({Settee, 1});
  Play("seconds 0.1");
  TapTarget("WORKSHOP_HURRY");
  // The button is fetched while the dialog is still up. Its handler is called directly after the
  // completion check, with no script step between them, so the tap arrives when its piece is
  // already done. It must neither cost gems nor finish the second settee.
  const auto instant = Scenes::FindObject("PopupSpeedupCanvas")->FindDeep("InstantButton")->Get<IButtonView>();
  Play("clock +121");
  Bench().CheckCompletedItems(Now());
  instant->OnButtonTap(*instant);
  EXPECT_EQ(Gems(), 500);
  EXPECT_FALSE(Bench().IsQueueEmpty());
}

TEST_F(WorkshopTest, TheBenchGrowsToEightPlacesAndItsButtonGoes) {
  Open();
  // A new place costs four gems for each place already there: 12, 16, 20, 24 and 28, together 100
  // of the 500 gems.
  for (std::size_t places = 3; places < 8; ++places) {
    ASSERT_EQ(Places(), places);
    EXPECT_EQ(Play("text CurrencyDisplay/Text"), std::to_string(places * 4));
    Press("UpgradeQueueButton");
    Answer(1);
    Play("seconds 0.3");
  }
  EXPECT_EQ(Places(), 8u);
  EXPECT_EQ(Gems(), 500 - 4 * (3 + 4 + 5 + 6 + 7));
  EXPECT_THAT(Play("tree QueuePop"), Not(HasSubstr("UpgradeQueueButton")));
}

TEST_F(WorkshopTest, ANewPlanPutsABadgeOnItsTabUntilItIsSeen) {
  // One plan belongs to the sofas and the other to tab 5. The first shows no badge because its tab
  // is open from the start, so its plan counts as seen.
  for (const std::string& plan : {Brick, std::string("RECIPE_FLOOR_SLATE_SLABS")})
    Get<IRewardManager>().GiveReward(RewardTypes::Recipe, plan, 1);
  Open();
  EXPECT_FALSE(HasBadge(0)) << "the window opens on the sofas";
  EXPECT_TRUE(HasBadge(5));
  EXPECT_EQ(Listed().front(), Brick) << "what the player has comes before what is for sale";
  EXPECT_THAT(Listed(), Contains("locked").Times(1));
  EXPECT_EQ(Listed().back(), "locked");

  Play("tap Tab/Tab1", "tap Tab/Tab5", "seconds 0.5");
  EXPECT_FALSE(HasBadge(5));
  EXPECT_THAT(Listed(), testing::Each(testing::AnyOf(testing::StartsWith("RECIPE_FLOOR"), "locked")));
  EXPECT_THAT(Listed(), Contains("locked").Times(1));
  EXPECT_THAT(Saved().RecipeData.NewWorkshopRecipeTypeList, IsEmpty());
}

TEST_F(WorkshopTest, ALongListIsMadeThreeCardsAtATimeWithTheLockedOneLast) {
  const std::vector<const Recipe*> plans = Bench().GetRecipesByItemType("Special");
  // The last plan stays locked, so the finished list has as many cards as there are plans and ends
  // with the locked one.
  for (const Recipe* plan : plans)
    if (plan != plans.back()) Saved().RecipeData.UnlockRecipe(plan->ID, "Workshop");
  Open();
  const auto tab = Scenes::FindObject(Panel + "Book/Tab/Tab3")->Get<IButtonView>();
  // The handler is called directly so that no frame passes before the first count. One card is
  // made at once and three more at a time after that, so two frames later there are 4 or 7.
  tab->OnButtonTap(*tab);
  EXPECT_EQ(Listed().size(), 1u);
  Play("frames 2");
  EXPECT_THAT(Listed().size(), testing::AnyOf(4u, 7u));
  EXPECT_THAT(Listed(), Not(Contains("locked")));
  Play("seconds 1");
  EXPECT_EQ(Listed().size(), plans.size());
  EXPECT_EQ(Listed().back(), "locked");
}

TEST_F(WorkshopTest, CardsFollowTheBuffsAndAPlanNeedsItsFullPrice) {
  Open();
  EXPECT_EQ(Play("text " + Settee + "/CookTimer"), "2 min");
  Get<BuffManager>().StartBuff("BUFF_WORKSHOP", 600);
  EXPECT_EQ(Play("text " + Settee + "/CookTimer"), "1 min 20 s");

  // The plan costs 20 and comes down to 16, which fits 20 / 1.25 and not 20 less a quarter, 15.
  // The lower price isn't enough to buy it: 19 coins are refused, while 20 are accepted and 16 of
  // them taken.
  Bench().UnlockCostReductionBuff = 0.25f;
  Saved().Currencies.IncrementSC(19 - Coins());
  TapTarget("WORKSHOP_RECIPE_" + Settee);
  EXPECT_FALSE(Saved().RecipeData.IsRecipePurchased(Settee));
  Dismiss();
  Saved().Currencies.IncrementSC(1);
  TapTarget("WORKSHOP_RECIPE_" + Settee);
  EXPECT_EQ(Coins(), 20 - 16);
}

TEST_F(WorkshopTest, ASwipeOverACardChoosesNothingAndTakesItOutOfSight) {
  // The armchair is already bought, so a swipe mistaken for a tap would select it and show up in
  // the reports.
  Saved().RecipeData.PurchaseRecipe(Armchair);
  Saved().RecipeData.UnlockRecipe(Brick, "Workshop");
  Open();
  for (const std::string part : {"/Piece", "/Ingredients/MATERIAL_WOOD"}) {
    // The place is read again for each part, because the swipe before may have moved the list.
    const Vector2 from = Script::PlaceOf(Armchair + part);
    Play(Format("drag {0},{1} {0},{2}", {from.x, from.y, from.y - 60}), "seconds 0.8");
  }
  Play("drag 540,800 540,1300", "seconds 0.8");
  EXPECT_THAT(TakeWorkshopReports(), IsEmpty());
  Play("point WORKSHOP_RECIPE_" + Armchair, "seconds 1");
  // The card has been dragged out of view, so the hand that should point at it is the one for the
  // edge.
  EXPECT_EQ(Existing(Hand())->Name, "EdgePointer");
}

}  // namespace
