/*
 * Plays through the drawer from which a dog gets its food and toys: opening it, lifting an item
 * out of its list, holding it out and letting go. The fixture loads the save, visits the dog and
 * then listens to deeds, so every test begins with the drawer closed. HoldOut lifts an item and
 * leaves the finger down, and Give adds the release. Results are read from three sides: the cells
 * in the list, the dog's model and the deeds that were reported.
 */
#include "dogs/controller/behaviours/dog_anticipation_behaviour.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/view/dog/toy_world_view.h"
#include "economy/model/inventory_manager.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "tutorial/view/interfaces/i_guidance_target.h"
#include "ui/hud/input_controller.h"
#include "ui/items/inventory_item_view.h"

namespace {

using namespace testing;

// Ends in a slash, so parts of the panel are appended without one.
const std::string Mack = "DOG001", Panel = "DogInventoryUI/Stage/MainPanel/";

class Drawer : public DogLifeTest {
 protected:
  Drawer() {
    LoadGame("mack");
    Play("visit DOG001", "seconds 1.1");
    ListenToDeeds();
  }

  void Tap(const std::string& path) { Play("tap " + path, "seconds 0.6"); }
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  // The registry gives something that tests as true while a target of that name is registered,
  // which tells whether the tutorial could point at it.
  static bool IsPointedAt(std::string_view target) {
    return static_cast<bool>(Get<IGuidanceTargetRegistry>().GetGuidanceByID(target));
  }

  // The cells are looked up afresh on each call, because a change to the inventory can rebuild the
  // list. Keep no cell across such a change.
  static std::vector<Handle<InventoryItemView>> Cells() {
    return Scenes::FindObject(Panel + "Page/List")->GetAllInChildren<InventoryItemView>();
  }
  static std::vector<std::string> Listed() {
    std::vector<std::string> stacks;
    for (const auto& cell : Cells())
      stacks.push_back(Format("{0} {1}", {cell->GetItem().Quantity, cell->GetItem().ID}));
    return stacks;
  }
  // The offset is added to the cell's place in the world before OnScreen turns it into text for
  // Play. An index beyond the list throws from at().
  static std::string PlaceOfCell(int32_t index, float above = 0) {
    return OnScreen(Vector2(Cells().at(index)->Owner().Position()) + Vector2{0, above});
  }
  static std::string Muzzle(float aside = 0) { return OnScreen(ViewOf(Mack).GetInteractPos() + Vector2{aside, 0}); }
  static bool IsLifted() { return Get<DraggedItemManager>().IsItemDragging(); }

  // Moving up by 150 passes the hundred that lifts an item; a sideways move would scroll the list
  // instead. The muzzle is approached from 40 aside, and the pause gives the dog time to react.
  // The finger is still down afterwards, so the caller has to release it or end the drag.
  void HoldOut(int32_t cell) {
    Play("press " + PlaceOfCell(cell), "move " + PlaceOfCell(cell, 150), "move " + Muzzle(40), "move " + Muzzle(),
         "seconds 0.3");
  }
  void Give(int32_t cell) {
    HoldOut(cell);
    Play("release " + Muzzle(), "seconds 0.5");
  }
};

TEST_F(Drawer, ADogIsFedUntilItRefusesAndCarriesItsToyAlsoAfterARestart) {
  TapBubble(Mack);
  Play("seconds 0.6");
  EXPECT_THAT(TakeDeeds(), Contains("FOOD_INV_OPENED").Times(1));
  EXPECT_TRUE(IsShown("DogInfoCanvas"));
  EXPECT_TRUE(IsPointedAt("SOME_INV_STUB_Food") && IsPointedAt("CLOSE_DOG_INV"));

  Give(1);  // of two stacks of one treat, the one with a flavour
  Give(3);
  EXPECT_THAT(TakeDeeds(), Contains("FEED_ANY_ANY").Times(2));
  // The dog has had two treats and refuses the third. TakeDeeds empties the record as it reads it,
  // so the two earlier feedings don't count here.
  Give(0);
  EXPECT_THAT(TakeDeeds(), Not(Contains("FEED_ANY_ANY")));
  // The flavoured stack went from 3 to 2 and the cakes from 4 to 3, while the first stack still
  // has its 6 because a refused treat goes back. The same matcher is used after the restart, so
  // the save has to agree with what the drawer showed.
  const auto pantry =
      ElementsAre("6 FOOD_BISCUITS_T0", "2 FOOD_BISCUITS_T0", "2 FOOD_BISCUITS_T0_L2", "3 FOOD_PUPCAKE_T0", _, _, _, _);
  EXPECT_THAT(Listed(), pantry);

  Tap("ToyButton");
  EXPECT_THAT(TakeDeeds(), Contains("TOY_INV_OPENED").Times(1));
  Give(1);
  EXPECT_THAT(Listed(), Not(Contains(HasSubstr("TOY_BALL_T3"))));
  Tap(Panel + "BackButton");
  EXPECT_FALSE(IsShown("DogInventoryUI") || IsPointedAt("SOME_INV_STUB_Food") || IsPointedAt("CLOSE_DOG_INV"));

  Restart();
  Play("enter", "seconds 1");
  // Asserted, since the next line reads the first element. The stomach keeps the order of feeding,
  // so the flavoured treat comes first.
  ASSERT_EQ(Dog(Mack).StomachItems().size(), 2u);
  EXPECT_EQ(Dog(Mack).StomachItems()[0].InventoryItem.GetPropertyValueOrDefault("flavor", ""), "FLAV_CHICKEN");
  EXPECT_EQ(Dog(Mack).CurrentPlayItem().InventoryItem.ID, "TOY_BALL_T3");
  EXPECT_TRUE(ViewOf(Mack).Owner().GetInChildren<ToyWorldView>()->Owner().IsActive());
  Tap("FoodButton");
  EXPECT_THAT(Listed(), pantry);
}

TEST_F(Drawer, ListsWhatHasPriorityFirstAndKeepsItsTabWhileTheInventoryChanges) {
  // The toy stands between two foods in the order of priority, but the food list passes over it:
  // the donuts are followed at once by the biscuits.
  for (const char* id : {"FOOD_DONUT_T2", "TOY_BALL_T0", "FOOD_BISCUITS_T0"})
    Get<DogItemManager>().AddPriorityDogItemID(id);
  Get<InputController>().TriggerButton(ButtonIDs::FOOD_INVENTORY);
  Get<InventoryManager>().AddItem("FOOD_DONUT_T2", 5);  // before the view is there
  Play("seconds 0.6");
  EXPECT_THAT(Listed(), ElementsAre("7 FOOD_DONUT_T2", "6 FOOD_BISCUITS_T0", "3 FOOD_BISCUITS_T0", _, _, _, _, _));

  Tap(Panel + "FoodTabs/Cakes");
  Play("seconds 3");
  // A negative amount takes items away. The other cake leaves the list, yet the chosen tab stays
  // on instead of falling back to the full list.
  Get<InventoryManager>().AddItem("FOOD_PUPCAKE_T3", -1);
  EXPECT_THAT(Play("sounds"), HasSubstr("MenuOpenFood"));
  EXPECT_THAT(Listed(), ElementsAre("4 FOOD_PUPCAKE_T0"));
  EXPECT_TRUE(IsShown(Panel + "FoodTabs/Cakes/TabOn"));

  Tap("ToyButton");
  EXPECT_THAT(Listed(), SizeIs(5));
  Tap(Panel + "ToyTabs/Cuddlers");
  EXPECT_THAT(Listed(), ElementsAre("1 TOY_COMFORT_T1"));
  // The button of the tab that is already open closes the drawer, whereas the other tab's button
  // merely switches to it.
  Tap("ToyButton");
  EXPECT_FALSE(IsShown("DogInventoryUI"));
}

TEST_F(Drawer, WhenEmptyItLeadsToShopAndKitchenOnlyAfterTheTutorial) {
  auto& inventory = Get<InventoryManager>();
  inventory.RemoveItems(inventory.Items());
  // Gives kitchen first, then shop. Toys lead to the shop alone, food to both, and before the
  // tutorial is done neither link is shown.
  const auto links = [] {
    const std::string row = Panel + "Page/Empty/Words/Links/";
    return std::pair(IsShown(row + "KitchenButton"), IsShown(row + "ShopButton"));
  };
  Tap("FoodButton");
  EXPECT_THAT(TakeDeeds(), Contains("FOOD_INV_OPENED"));
  EXPECT_EQ(Play("text " + Panel + "Page/Empty"), "Nothing left. You can see the bottom.");
  EXPECT_THAT(links(), Pair(false, false));
  EXPECT_FALSE(IsPointedAt("SOME_INV_STUB_Food"));

  Get<GameServerData>().TutorialData.CompletedTutorials.emplace_back("COLLECT_DONATIONS");
  Tap("ToyButton");
  EXPECT_THAT(links(), Pair(false, true));
  Tap("FoodButton");
  EXPECT_THAT(links(), Pair(true, true));
  // The open drawer has to notice the new item by itself and at once, as no time is played before
  // the check.
  inventory.AddItem("FOOD_CAN", 1);
  EXPECT_FALSE(IsShown(Panel + "Page/Empty"));
}

TEST_F(Drawer, OnlyTheFirstFingerLiftsAndOnlyByMoreThanAHundredUpwards) {
  Tap("FoodButton");
  // The trailing 1 is the number of the finger. It moves up by 350, far more than is needed, and
  // still lifts nothing.
  Play("press 140,150 1", "move 140,500 1", "frames 2");
  EXPECT_FALSE(IsLifted());
  // Now the first finger: it scrolls the list 300 to the left and then goes up from 150 to 250.
  // Exactly 100 isn't enough; the move to 251 below makes it 101 and lifts, even though the list
  // was being scrolled.
  Play("release 140,500 1", "press 600,150", "move 560,150", "move 300,150", "move 300,250", "frames 2");
  EXPECT_FALSE(IsLifted());
  EXPECT_LT(Cells()[0]->Owner().Position().x, ViewOf(Mack).Owner().Position().x - 540) << "the list has scrolled";
  Play("move 300,251", "frames 2");
  EXPECT_TRUE(IsLifted());
}

TEST_F(Drawer, AFingerMayRestOnATreatBeforeItPullsAndATapExplainsIt) {
  Tap("FoodButton");
  // A second of rest must neither explain the treat nor spoil the pull that follows.
  Play("press " + PlaceOfCell(0), "seconds 1");
  Play("move " + PlaceOfCell(0, 150), "move " + Muzzle(), "release " + Muzzle(), "seconds 1");
  EXPECT_EQ(Dog(Mack).StomachItems().size(), 1u);
  EXPECT_FALSE(IsShown("ItemInfoCanvas"));
  Tap(PlaceOfCell(0));
  EXPECT_TRUE(IsShown("ItemInfoCanvas"));
}

TEST_F(Drawer, ALiftedTreatOutlastsARebuildAndEndsWithTheDrawer) {
  Tap("FoodButton");
  Play("press " + PlaceOfCell(0), "move " + PlaceOfCell(0, 150));
  // The new item rebuilds the list under the finger, and the lifted treat has to survive the loss
  // of the cell it came from. The first stack drops from 6 to 5 once the dog has eaten it.
  Get<InventoryManager>().AddItem("FOOD_CAN", 1);
  Play("frames 2", "move " + Muzzle(), "frames 2");
  EXPECT_TRUE(Does<DogAnticipationBehaviour>(Mack));
  Play("release " + Muzzle(), "seconds 4");
  EXPECT_EQ(Listed()[0], "5 FOOD_BISCUITS_T0");

  HoldOut(0);
  ASSERT_TRUE(Does<DogAnticipationBehaviour>(Mack));
  // Closing the menus ends the drag and the dog's anticipation at once, before another frame. The
  // release that still follows must feed nothing, so the stomach holds just the treat from before.
  Get<InputController>().CloseAllMenus();
  EXPECT_FALSE(Does<DogAnticipationBehaviour>(Mack) || IsLifted());
  Play("frames 2", "release " + Muzzle(), "seconds 0.5");
  EXPECT_THAT(Dog(Mack).StomachItems(), SizeIs(1));
}

TEST_F(Drawer, MakesWayWhileADogIsPetted) {
  Tap("FoodButton");
  const float open = Cells()[0]->Owner().Position().y;
  // A stroke away from the body and back counts as petting. The drawer sinks by more than 300
  // meanwhile and returns to within 1 of its old height after the release.
  const std::string further = OnScreen(Vector2(ViewOf(Mack).Owner().Position()) + Vector2{50, 70});
  Play("press " + BodyOf(Mack), "move " + further, "move " + BodyOf(Mack), "seconds 0.4");
  EXPECT_LT(Cells()[0]->Owner().Position().y, open - 300);
  EXPECT_FALSE(IsShown("DogInventoryUI/Stage/Rim/Hint"));
  Play("release " + BodyOf(Mack), "seconds 0.6");
  EXPECT_NEAR(Cells()[0]->Owner().Position().y, open, 1);
}

TEST_F(Drawer, ADogInTheFrontRowGetsWhatIsLetGoBeforeItButNotWhatIsPutBack) {
  Dog(Mack).SetGridPosition({9, 0});
  Play("visit DOG001", "seconds 1");
  Tap("FoodButton");
  // Lifts the first item, waits until the dog looks forward to it and only then lowers it. A
  // failed assertion in here leaves the lambda but not the test, so the checks after it still run.
  const auto lower = [this](const std::string& to) {
    Play("press " + PlaceOfCell(0), "move 540,420", "move 540,400", "seconds 0.3", "move " + to);
    ASSERT_TRUE(Does<DogAnticipationBehaviour>(Mack));
    Play("release " + to, "frames 2");
  };
  // Both points are low on the screen, close to the dog in front. At 110 the treat is put back
  // into the drawer, at 200 the dog gets it.
  lower("540,110");
  EXPECT_THAT(Play("sounds"), HasSubstr("ItemTrashed"));
  EXPECT_FALSE(Does<DogAnticipationBehaviour>(Mack));
  EXPECT_THAT(Dog(Mack).StomachItems(), IsEmpty());
  Play("seconds 0.5");
  lower("540,200");
  EXPECT_THAT(Dog(Mack).StomachItems(), SizeIs(1));
}

}  // namespace
