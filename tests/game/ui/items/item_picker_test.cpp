/*
 * Plays the item picker window through script commands, with the fixture itself bound as the
 * purchase manager so that a test decides how a purchase ends. A tap on a buy button leaves its
 * callback in Answer, and the test calls that with the number bought. What was picked is read back
 * from the log. An item ring, copied into the slot gallery, is tested here as well.
 */
#include "app/state/game_server_data.h"
#include "shop/model/i_item_purchase_manager.h"
#include "tests/game/ui/items/slot_fixture.h"
#include "ui/hud/input_controller.h"
#include "ui/items/picker/item_selection_window_view.h"

namespace {

class ItemPickerTest : public SlotTest, public IItemPurchaseManager {
 protected:
  // The base fixture has opened the slot gallery, so it is closed before the picker is played. The
  // binding must stand before a buy button is tapped, since Answer is filled through it.
  ItemPickerTest() {
    CloseSlotGallery();
    Scenes::Current().GetContainer().BindInstance<IItemPurchaseManager>(*this);
  }
  void PurchaseMissingItem(const DogItem&, int32_t, Callback<Maybe<const DogItem>, int32_t> onComplete) override {
    Answer = std::move(onComplete);
  }
  static Object& Row(std::size_t index) {
    return *Script::FindShown("ItemPicker").FindDeep("Content")->Children().at(index);
  }
  int64_t Picks() const {
    return std::ranges::count_if(Log->Lines(), [](const LogLine& line) { return line.text.starts_with("Picked "); });
  }

  Callback<Maybe<const DogItem>, int32_t> Answer;
};

TEST_F(ItemPickerTest, TheWantedCategoryComesFirstAndWhatThePlayerHasIsTakenWithOneTap) {
  Get<GameServerData>().Inventory.AddItem("TOY_CHEW_T1", 1);
  Play("pick Toy Toy_Chew");
  for (std::size_t i = 0; i < 5; ++i) {
    EXPECT_EQ(Row(i).Name.starts_with("TOY_CHEW"), i < 3) << Row(i).Name;
    EXPECT_EQ(Row(i).FindDeep("Desired")->IsActive(), i < 3);
  }
  Play("tap " + At(*Script::FindShown("TOY_CHEW_T1").Find("SelectButton")));
  EXPECT_TRUE(Log->Contains(LogLevel::Plain, "Picked TOY_CHEW_T1"));
  EXPECT_FALSE(IsShown("ItemPicker"));
}

TEST_F(ItemPickerTest, APurchaseChoosesAWayElsewhereOrAnotherWindowCloses) {
  // Picks() counts over the whole log and nothing clears it between the rounds, so the totals are
  // 0 after the refusal and 1 after the purchase. The closing check still expects 1, because a
  // window shut by a menu picks nothing.
  for (const int32_t bought : {0, 1}) {
    Play("pick Toy");
    Play("tap " + At(*Row(4).Find("BuyButton")));
    EXPECT_TRUE(IsShown("ItemPicker"));
    Answer(nullptr, bought);
    EXPECT_FALSE(IsShown("ItemPicker"));
    EXPECT_EQ(Picks(), bought);
  }
  Play("pick Toy");
  Get<InputController>().OnMenuOpened(ButtonIDs::SETTINGS);
  EXPECT_FALSE(IsShown("ItemPicker"));
  EXPECT_EQ(Picks(), 1);
}

TEST_F(SlotTest, TheRingsRightArrowBringsTheLastItemToTheMiddle) {
  Object& ring = Template(Get<SceneFiles>(), "itemRing").Copy(Script::FindShown("SlotGallery"));
  std::vector<Object*> items;
  for (int i = 0; i < 4; ++i)
    ring.Get<ItemSelectionWindowView>()->AddItem(*items.emplace_back(&Copy("ringItem"))->Get<IItemView>());
  Settle();
  // The ring wraps round: of four items the one at index 3 comes to x 0, and index 0 moves left to
  // -225 at a smaller scale.
  Play("tap ArrowRight");
  EXPECT_EQ(items[3]->LocalPosition().x, 0);
  EXPECT_EQ(items[0]->LocalPosition().x, -225);
  EXPECT_GT(items[3]->LocalScale().x, items[0]->LocalScale().x);
  Play("tap ArrowLeft");
  EXPECT_EQ(items[0]->LocalPosition().x, 0);
}

}  // namespace
