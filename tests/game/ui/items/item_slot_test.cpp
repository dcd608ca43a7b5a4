/*
 * Checks item slots and their relatives, the world renderer, the inventory cell and the object
 * pool, inside the running game. Most tests make a slot in the fixture's grid, give it an item,
 * let some frames pass and then read labels, pictures, popups or the log. Loading ends some frames
 * after the request, so a check made before Settle() would see the slot half done. Input tests
 * press, drag and tap at screen places worked out from the objects themselves.
 */
#include "economy/model/donations/donation_coin_manager.h"
#include "engine/draw/picture.h"
#include "engine/outside/files.h"
#include "tests/game/ui/items/slot_fixture.h"
#include "ui/info/view/pack_popup_source.h"
#include "ui/items/inventory_item_view.h"
#include "ui/items/item_renderer_world.h"
#include "ui/slots/factories/item_slot_factory_dog_skin.h"
#include "ui/slots/item_slot_all.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

TEST_F(SlotTest, EveryRowOfEveryTableHasItsPictureInASlot) {
  for (const char* kind : {"Item", "Furniture", "Recipe", "DogSkin", "Dog", "Bundle", "RandomPool", "MaterialGacha",
                           "HC", "SC", "DonationSCM"}) {
    Play(std::string("slots ") + kind);
    // The content is looked up again after each command, so the loop reads the slots of the kind
    // just asked for. An empty list fails too, as otherwise a kind without slots would pass the
    // picture check unseen.
    const auto& slots = Script::FindShown("ItemSlots/SlotGallery/List/Viewport/Content").Children();
    EXPECT_FALSE(slots.empty()) << kind;
    for (const Object* slot : slots) EXPECT_TRUE(IconIn(*slot)) << slot->Name;
  }
  EXPECT_THAT(Complaints(), IsEmpty());
}

// Expected texts are compared whole and in order, so an extra label fails as much as a missing
// one. A quantity of 1 shows as x1 for coins and materials but not for furniture, while an outfit
// or a pool shows no number even at 3.
TEST_F(SlotTest, EachKindShowsItsQuantityInItsOwnWay) {
  using enum RewardTypes;
  const int32_t tenMinutes = Get<DonationCoinManager>().GetCoinsForDonationTimeS(600);
  // The donation reward counts minutes: 10 of them must read as the coins for 600 seconds. Were
  // that amount 10 as well, the test could not tell the converted number from the raw one.
  ASSERT_GT(tenMinutes, 10);
  const struct {
    RewardBundleItem reward;
    bool isHidden;
    std::vector<std::string> texts;
  } cases[] = {{{"SC", 1, SC}, false, {"x1"}},
               {{"SC", 5, SC}, true, {}},
               {{"SC", 10, DonationSCM}, false, {"x" + ToText(tenMinutes)}},
               {{"MATERIAL_WOOD", 1, Item}, false, {"x1"}},
               {{"FOOD_BISCUITS_T0_L2", 4, Item}, false, {"2", "x4"}},  // with its level
               {{"Sofa_Used3x2", 1, Furniture}, false, {}},
               {{"Sofa_Used3x2", 3, Furniture}, false, {"x3"}},
               {{"DOG001|Hat01", 3, DogSkin}, false, {}},
               {{"POOL_PANTRY", 3, RandomPool}, false, {}},
               {{"DOG002", 1, Dog}, false, {"x1"}}};
  for (const auto& one : cases) {
    ItemSlot& slot = NewSlot();
    slot.SetItemInformation(one.reward, {}, one.isHidden);
    Settle();
    EXPECT_EQ(Texts(slot.Owner()), one.texts) << one.reward.ToString();
  }
}

// Whoever passes a callback may be holding something back until it comes, so it has to be called
// exactly once even if the item is unknown, its template is missing or the slot has been
// destroyed.
TEST_F(SlotTest, WhoWaitsForASlotHearsOfItOnceWhateverIsMissing) {
  using enum RewardTypes;
  SkinDefinition withoutTemplate;  // its bundle is the program's own
  int32_t loaded = 0;
  const auto count = [&loaded] { ++loaded; };
  ItemSlot& slot = NewSlot();
  for (const RewardTypes type : {Item, Furniture, Recipe, DogSkin, Bundle, RandomPool, MaterialGacha, Buff, ToDo}) {
    slot.SetItemInformation("NO_SUCH_THING", type, count);
    Settle();
    // The exchange reads the count and sets it back to 0, so a second call for one type can't hide
    // a missing call for the next.
    EXPECT_EQ(std::exchange(loaded, 0), 1) << static_cast<int>(type);
    EXPECT_FALSE(IconIn(slot.Owner()));
  }

  Get<ItemSlotMasterFactory>().RegisterFactory(
      [&](const std::string&, float, OnSlotCreated created, Object& parent) {
        Get<ItemSlotFactoryDogSkin>().CreateItem(&withoutTemplate, 1, created, parent);
      },
      ToDo);
  slot.SetItemInformation("", ToDo, count);
  Settle();
  EXPECT_EQ(std::exchange(loaded, 0), 1);
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Null fallback object found for DogSkinSlot"));

  slot.SetItemInformation("Sofa_Used3x2", Furniture, count);
  // Destroyed before a frame has passed, with the request still open. The slot reference is dead
  // from here on, so only the counter is looked at afterwards.
  slot.Owner().Destroy();
  Settle();
  EXPECT_EQ(loaded, 1);
}

TEST_F(SlotTest, TheLatestRequestWinsOverASlowEarlierOne) {
  ItemSlot& slot = NewSlot();
  slot.SetItemInformation("SC", RewardTypes::SC);  // so that the coins come at once, and the outfit's bundle doesn't
  Settle();
  int32_t loaded = 0;
  slot.SetItemInformation("DOG001|Hat01", RewardTypes::DogSkin, [&] { ++loaded; });
  slot.SetItemInformation("SC", RewardTypes::SC, 7, [&] { ++loaded; });
  Settle();
  // Both callbacks arrive, also that of the request that was overtaken. The single child and the
  // text x7 show that the outfit, coming in late, added nothing to the slot.
  EXPECT_EQ(loaded, 2);
  EXPECT_EQ(slot.Owner().Children().size(), 1u);
  EXPECT_THAT(Texts(slot.Owner()), ElementsAre("x7"));

  const auto icon = Copy("itemIcon").Get<ItemRenderer>();
  icon->SetItemInformation("Sofa_Used3x2", [&] { ++loaded; });
  icon->SetItemInformation("HC", [&] { ++loaded; });
  Settle();
  // The count goes on from 2, so the two requests to the bare icon bring it to 4, and the picture
  // belongs to the second of them.
  EXPECT_EQ(loaded, 4);
  EXPECT_EQ(IconIn(icon->Owner()), Picture("dogitems", "Icon_HardCurrency"));
}

TEST_F(SlotTest, AStackInTheWorldHasItsColourAndItsFlavourAboveItUntilTheNextItem) {
  Object& toy = Template(Get<SceneFiles>(), "worldItemIcon").Copy(*Scenes::Current().Find("ItemSlots"));
  const auto renderer = toy.Get<ItemRendererWorld>();
  const auto icon = toy.Find("Icon")->Get<SpriteView>();
  renderer->SetSortingOrder(40);
  renderer->SetItemInformation(RedHoneyBiscuit());
  Settle();
  EXPECT_NE(icon->Tint, Color());
  const auto flavor = toy.Find("Icon/Flavor")->Get<SpriteView>();
  EXPECT_EQ(flavor->Picture, Picture("dogitems", "honey-pot"));
  // Orders are counted up from the one given: with 40 for the icon, the outline gets 41 and the
  // flavour 42, so the flavour is drawn over both.
  EXPECT_EQ(toy.Find("Icon/Outline")->Get<SpriteView>()->Order, 41);
  EXPECT_EQ(flavor->Order, 42);

  bool isReported = false;
  renderer->SetItemInformation("SC", [&] { isReported = true; });
  // Cancelling drops the callback but not the picture: the coins still appear. The new item also
  // has to clear what the biscuit left behind, so the tint is back at its default and the handle
  // to the flavour has become empty.
  renderer->CancelLoad();
  Settle();
  EXPECT_FALSE(isReported);
  EXPECT_EQ(icon->Picture, Picture("dogitems", "Icon_Coins"));
  EXPECT_EQ(icon->Tint, Color());
  EXPECT_FALSE(flavor);
}

TEST_F(SlotTest, WhateverTheKitchenBakesLooksTheColourThatItIsGiven) {
  // The recipes are read synchronously below, so their table is asked for first and given some
  // frames to load.
  Get<DatabaseManager>().Recipes.EnsureAssetLoaded();
  Settle();
  std::map<std::string, ItemSlot*> slots;
  for (const Recipe* recipe : Get<DatabaseManager>().Recipes.GetAllItemsSynchronous()) {
    if (recipe->RecipeType != "Kitchen") continue;
    InventoryItem stack(recipe->Outcome, 1);
    // Slots are kept by item ID. Two recipes with the same outcome leave one entry, so the size
    // checked later counts different items and not recipes.
    stack.SetProperty("color", "COLOR_BLUE");
    (slots[stack.ID] = &NewSlot())->SetItemInformation(stack);
  }
  Settle();
  Play("shot " + Folder + "/blue.png");
  const auto screen = ::Picture::Decode(*Files::Read(Folder + "/blue.png"));
  ASSERT_GE(slots.size(), 12u);
  for (const auto& [id, slot] : slots) {
    const Vector2 middle = Script::PlaceOf(*slot->Owner().FindDeep("Icon"));
    int32_t blue = 0;
    for (int32_t y = -30; y < 30; ++y)
      for (int32_t x = -30; x < 30; ++x) {
        // Rows of the image are counted from the opposite end to the script's places, hence the
        // subtraction from the height. A pixel counts as blue when its blue exceeds its red by
        // more than 0.3.
        const Color seen = screen.At(ToInt(middle.x) + x, screen.Height - ToInt(middle.y) + y);
        blue += seen.b > seen.r + 0.3f;
      }
    // The square has 60 * 60 = 3600 pixels and more than a fifth of them, 720, must be blue. The
    // rest leaves room for the background and for parts that take no colour.
    EXPECT_GT(blue, 60 * 60 / 5) << id;
  }
  EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(SlotTest, AFingerOnASlotScrollsTheListAndOnlyARestingOneExplains) {
  Play("slots Recipe");
  Object& grid = Script::FindShown("ItemSlots/SlotGallery/List/Viewport/Content");
  // Copy() puts its object into Grid, so Grid is pointed at the list now shown. The extra slot
  // goes to index 31, right beside recipe slot 30, and the loop tries both sorts under the same
  // conditions.
  Grid = &grid;
  Object& other = Copy("itemSlotAll");
  other.SetSiblingIndex(31);
  other.Get<ItemSlotAll>()->SetItemInformation("FOOD_CAN");
  Settle();
  for (const auto& [index, popup] : {std::pair{30, "PopupInfoRecipeView"}, {31, "ItemInfoCanvas"}}) {
    const Object& slot = *grid.Children()[static_cast<std::size_t>(index)];
    Play("tap " + At(slot), "seconds 0.5");
    const float before = grid.Position().y;
    // The finger sets off at once, so the list moves and no popup opens. The check after it also
    // covers the short tap before it.
    Play("drag " + At(slot) + " " + At(slot, {0, 60}) + " 0.6", "seconds 1.5");
    EXPECT_NE(grid.Position().y, before);
    EXPECT_FALSE(IsShown(popup));

    // The drag has moved the slot, so its place is worked out anew. Here the finger rests 0.6
    // seconds before it moves 80 up: the popup is open by then and the list must stay within one
    // unit of where it was.
    const std::string spot = At(slot), beside = At(slot, {0, 80});
    const float resting = grid.Position().y;
    Play("press " + spot, "seconds 0.6", "move " + beside, "frames 2");
    EXPECT_TRUE(IsShown(popup));
    EXPECT_NEAR(grid.Position().y, resting, 1);
    Play("release " + beside, "seconds 0.4", "key Escape", "seconds 1");
    EXPECT_FALSE(IsShown(popup));
  }
}

TEST_F(SlotTest, WhileTheGameStandsStillOnlyAPackExplainsItselfAndOnceForEachPress) {
  ItemSlot& slot = NewSlot();
  slot.SetItemInformation("SC", RewardTypes::SC);
  int32_t requests = 0;
  slot.Owner().Add<PackPopupSource>().OnShowInfoRequested.Add(slot, [&](auto&...) { ++requests; });
  Settle();
  // With the clock's scale at 0 a press of a whole second must still bring one request from the
  // pack source, not one per frame, while the currency popup of the slot stays away.
  Clock::SetScale(0);
  Play("press " + At(slot.Owner()), "seconds 1", "release " + At(slot.Owner()));
  Clock::SetScale(1);
  EXPECT_EQ(requests, 1);
  EXPECT_FALSE(IsShown("PopupInfoCurrencyView"));
}

TEST_F(SlotTest, ACellIsTappedDraggedOrHeldButNeverTwoOfThese) {
  const auto cell = Get<InventoryItemView::FactorySized>()(InventoryItemView::Size::Small, RedHoneyBiscuit(), *Grid);
  std::string heard;
  const auto note = [&heard](char letter) {
    return [&heard, letter](auto&...) {
      // A letter is added only if it differs from the last one, so a drag that reports on many
      // frames still reads as a single d and a whole gesture as pde.
      if (!heard.ends_with(letter)) heard += letter;
    };
  };
  cell->OnButtonDown.Add(*cell, note('p'));
  cell->OnButtonDrag.Add(*cell, note('d'));
  cell->OnEndButtonDrag.Add(*cell, note('e'));
  cell->OnButtonTap.Add(*cell, note('t'));
  Settle();
  const std::string spot = At(cell->Owner());
  for (const bool explains : {false, true}) {
    cell->GetSlot().SetInputActive(explains);
    Play("tap " + spot, "seconds 0.5");
    EXPECT_EQ(std::exchange(heard, ""), "pt");
    Play("drag " + spot + " " + At(cell->Owner(), {40, 0}), "seconds 0.5");
    EXPECT_EQ(std::exchange(heard, ""), "pde");
  }
  // The loop has left the slot's input switched on, so the long press explains the item. The
  // release after it must not count as a tap, which is why p stands alone.
  Play("press " + spot, "seconds 0.7", "release " + spot);
  EXPECT_EQ(heard, "p");
  EXPECT_THAT(Texts("ItemInfoCanvas/Stage/Card/AddOns"), ElementsAre("With", testing::_, "Strawberry red"));
}

TEST_F(SlotTest, APoolHandsOutWhatWasReleasedLastAndRefusesWhatIsNotOut) {
  SimpleObjectPool<ItemSlot> pool([this] { return &NewSlot(); });
  const Handle<ItemSlot> first = &pool.GetItem(), second = &pool.GetItem();
  // The second is released after the first, so the next GetItem() must return the second.
  // Dispose() then destroys the first, which lies in the pool, and leaves the second, which is
  // out, alive and active.
  pool.ReleaseItem(*first);
  pool.ReleaseItem(*second);
  EXPECT_THROW(pool.ReleaseItem(*second), InvalidOperationError);
  EXPECT_FALSE(second->Owner().IsActive());
  EXPECT_EQ(&pool.GetItem(), second.Get());
  pool.Dispose();
  EXPECT_FALSE(first);
  EXPECT_TRUE(second && second->Owner().IsActive());
}

}  // namespace
