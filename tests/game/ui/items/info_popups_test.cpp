/*
 * Opens the real info popups in a running game and reads what the player would see: texts, slots,
 * pictures and buttons. Requests go through the script's info command, which gives the popup time
 * to come, or straight to the request bus where timing or an exact item matters. Some tests first
 * put their own rows into the content tables, so that the expected words and numbers follow from
 * the test itself. Popups are reused from request to request, hence the many checks that nothing
 * of the previous content remains.
 */
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "economy/model/gacha/material_gacha_data_provider.h"
#include "engine/core/data/enums.h"
#include "quests/model/unlock_manager.h"
#include "shop/view/interfaces/i_popup_bundle_confirm.h"
#include "tests/game/numbers.h"
#include "tests/game/ui/items/slot_fixture.h"
#include "ui/elements/localised_text.h"
#include "ui/info/controller/info_root_controller.h"
#include "ui/info/controller/rewards/info_controller_furniture.h"
#include "ui/info/view/item_info_view.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::IsSupersetOf;
using testing::Not;

namespace {

using enum RewardTypes;

class InfoPopupTest : public SlotTest {
 protected:
  // Names the direct children in their order. A name tells type, item and count, as in
  // ItemSlot(SC.SCx5), so comparing names checks the contents too. The path must lead to an object
  // that exists.
  static std::vector<std::string> SlotsIn(const std::string& path) {
    std::vector<std::string> names;
    for (const Object* slot : Scenes::FindObject(path)->Children()) names.push_back(slot->Name);
    return names;
  }

  static void ExpectWhole(const Object& popup, const std::string& id) {
    popup.ForEachInChildren<LocalisedText>([&](const LocalisedText& text) {
      // Leaves only this one text out. A hidden text is not seen by the player, so its key does
      // not matter.
      if (!text.IsActive()) return;
      EXPECT_TRUE(Get<ILocalisationManager>().DoesKeyExist(text.Key)) << id << ": " << text.Owner().Path();
      EXPECT_THAT(text.Key, Not(HasSubstr("UNKNOWN"))) << id;
    });
    for (const auto& slot : popup.GetAllInChildren<ItemSlot>())
      EXPECT_TRUE(IconIn(slot->Owner()) || slot->Owner().Find("Empty")) << id;  // or it is a blank's
    // Not every popup has such a picture. Where there is one, either the flat image or the inner
    // of two nested objects called Box must be on.
    const Handle<Object> picture = popup.Find("Stage/Window/Picture");
    if (picture)
      EXPECT_TRUE(picture->Find("Image")->IsActive() || picture->FindDeep("Box")->FindDeep("Box")->IsActive()) << id;
  }
};

struct Popup {
  RewardTypes Type;
  const char* Root;
  // Googletest finds this through the argument's type and prints the root's name for a failing
  // case instead of raw bytes.
  friend void PrintTo(const Popup& popup, std::ostream* out) { *out << popup.Root; }
};
class EveryRowTest : public InfoPopupTest, public testing::WithParamInterface<Popup> {};

TEST_P(EveryRowTest, IsExplainedWithoutAMissingPictureOrText) {
  const std::vector<RewardBundleItem> rewards = AllRewardsOf(*Player, GetParam().Type);
  // Opens the popup with the first row, so there must be at least one. The loop then asks for row
  // after row without closing, and each must replace the one before.
  Play("info " + NameOf(GetParam().Type) + " " + rewards.front().ItemID);
  for (const RewardBundleItem& reward : rewards) {
    Get<InfoPopupRequestBus>().ShowInfoPopup(reward.ItemID, reward.RewardType);
    Settle();
    ExpectWhole(Script::FindShown(GetParam().Root), reward.ItemID);
  }
  // Read once after the loop, so it covers the complaints of all rows.
  EXPECT_THAT(Complaints(), IsEmpty());
  Play("tap " + At(*Script::FindShown(GetParam().Root).FindDeep("CloseButton")), "seconds 1");
  EXPECT_FALSE(Scenes::FindObject(GetParam().Root));
}

// The cases are named by type because roots repeat: ItemInfoCanvas stands for three types and
// PopupInfoCurrencyView for two, while googletest wants each name once.
INSTANTIATE_TEST_SUITE_P(InfoPopups, EveryRowTest,
                         testing::Values(Popup{Item, "ItemInfoCanvas"}, Popup{DogSkin, "ItemInfoCanvas"},
                                         Popup{Dog, "ItemInfoCanvas"}, Popup{Furniture, "PopupInfoFurnitureView"},
                                         Popup{Recipe, "PopupInfoRecipeView"}, Popup{Bundle, "PopupInfoBundleView"},
                                         Popup{RandomPool, "PopupInfoRandomPoolView"},
                                         Popup{MaterialGacha, "PopupInfoMaterialGacha"},
                                         Popup{HC, "PopupInfoCurrencyView"}, Popup{SC, "PopupInfoCurrencyView"}),
                         [](const auto& info) { return NameOf(info.param.Type); });

TEST_F(InfoPopupTest, TheCardTellsOfOneItemAndNothingOfTheOneBefore) {
  // The numbers are set here so that the card's words can be foretold: 2400 seconds are shown as
  // 40m, and an affection of 2.5 as it is.
  UseNumbers(&DatabaseManager::DogItems, &DogItem::PlayTime, {{"FOOD_BISCUITS_T1", 2400}});
  UseNumbers(&DatabaseManager::DogItems, &DogItem::BaselineAffection, {{"FOOD_BISCUITS_T1", 2.5f}});
  Get<GameServerData>().Inventory.AddItem("MATERIAL_WOOD", 17);
  Play("info stack FOOD_BISCUITS_T1 FLAV_HONEY");
  EXPECT_THAT(Texts("ItemInfoCanvas"), IsSupersetOf({"Uncommon", "Treat", "2.5", "40m", "With", "Kitchen", "Feeding"}));
  EXPECT_FALSE(IsShown("ItemInfoCanvas/Stage/Card/AddOns/Color"));

  Play("info Item MATERIAL_WOOD");
  // The first text must be a real name and not a key ending in _NAME. The last may be anything.
  EXPECT_THAT(Texts("ItemInfoCanvas/Stage/Card/Head/Words"),
              ElementsAre(Not(HasSubstr("_NAME")), "Common", "Material", testing::_));
  EXPECT_THAT(Texts("ItemInfoCanvas/Stage/Card/Head/Item"), ElementsAre("×", "17"));
  // An exact list, unlike the one for the biscuit, so a way left over from the biscuit would fail
  // here.
  EXPECT_THAT(Texts("ItemInfoCanvas/Stage/Card/Ways"),
              ElementsAre("From", "Shop", "Letters", "Parcels", "For", "Crafting"));
  EXPECT_FALSE(IsShown("ItemInfoCanvas/Stage/Card/AddOns"));

  Play("info Dog DOG002", "frames 6");
  // The whole canvas now holds three texts; rarity, stock and ways of the wood must all be gone.
  EXPECT_THAT(Texts("ItemInfoCanvas"), ElementsAre("Leo", "Husky × Malamute", HasSubstr("radiator")));

  // The request names the stack without a number, and the card takes the 3 from the inventory.
  Get<GameServerData>().Inventory.AddItem(RedHoneyBiscuit().WithQuantity(3));
  Get<InfoPopupRequestBus>().ShowInfoPopup(RedHoneyBiscuit());
  EXPECT_THAT(Texts("ItemInfoCanvas/Stage/Card/Head/Item/Stock"), ElementsAre("×", "3")) << "of this very stack";

  // The type is given as Unknown, yet the piece is found by its ID and shown as furniture.
  Play("info Unknown Sofa_Used3x2");
  EXPECT_THAT(Texts("ItemInfoCanvas"), IsSupersetOf({"Settee, already broken in", "Furniture", "Decorating"}));
  // A tap beside the card closes it.
  Play("tap 30,30", "seconds 0.2");
  EXPECT_FALSE(IsShown("ItemInfoCanvas"));
}

TEST_F(InfoPopupTest, TheCardStandsAboveAnItemAndKeepsAwayFromTheEdge) {
  Play("info Item FOOD_CAN");
  const Object& canvas = Script::FindShown("ItemInfoCanvas");
  canvas.Get<ItemInfoView>()->SetPosition(canvas.ToWorld({-440, -200}));
  const Vector2 card = canvas.ToLocal(canvas.Find("Stage/Card")->Position());
  // From the item at (-440, -200) the card goes up by 300 to 100. Straight above it would come too
  // near the left edge, so it moves 200 to the right, to -240. The small tolerance allows for the
  // way to world coordinates and back.
  EXPECT_LT(Distance(card, {-240, 100}), 0.1f);
}

TEST_F(InfoPopupTest, WaysThatThereAreNotOrThatFindNoPlaceAreSkipped) {
  // Seven entries stand in GetnUse, but only three ways may appear. What cannot be read as a way,
  // such as x, is left out, and so is a way for which the card has no room.
  Get<DatabaseManager>().DogItems.ReadText(R"({"DataValid": true, "_items": [{"ID": "ODD", "ItemTypeString": "Other",
      "ItemName": "FREE", "Description": "FREE", "GetnUse": "99,0,x,-1,1,2,3"}]})");
  Play("info Item ODD");
  EXPECT_THAT(Texts("ItemInfoCanvas/Stage/Card/Ways"), ElementsAre("From", "Shop", "Kitchen", "Workshop"));
}

TEST_F(InfoPopupTest, APoolListsWhatAlwaysComesAboveWhatMayBeNothing) {
  // Thread 0 always gives something, either 5 SC or 1 HC. Thread 2 may give nothing, as one of its
  // items has a count of 0.
  Get<DatabaseManager>().RandomPoolRewards.ReadText(R"({"DataValid": true, "_items": [{"ID": "P", "ItemName": "FREE",
      "SpriteName": "basket", "SpriteBundle": "dogitems", "Payload": [
      {"ThreadIndex": 0, "Items": [{"ItemTypeString": "SC", "ItemID": "SC", "ItemCount": 5},
                                   {"ItemTypeString": "HC", "ItemID": "HC", "ItemCount": 1}]},
      {"ThreadIndex": 2, "Items": [{"ItemCount": 0}, {"ItemTypeString": "HC", "ItemID": "HC", "ItemCount": 9}]}]}]})");
  const std::string window = "PopupInfoRandomPoolView/Stage/Window/";
  Play("info RandomPool P");
  // The two choices of thread 0 share a single slot, because only one of them comes.
  EXPECT_EQ(SlotsIn(window + "Content").size(), 1u);
  // The item with count 0 gets no slot of its own; it only puts its thread into this lower part.
  EXPECT_THAT(SlotsIn(window + "PerhapsContent"), ElementsAre("ItemSlot(HC.HCx9)"));

  const std::string choice = At(*Script::FindShown(window + "Content").Children()[0]);
  // Holding the slot for 0.6 seconds opens the thread behind it, and both choices are then listed
  // one by one.
  Play("press " + choice, "seconds 0.6", "release " + choice);
  EXPECT_THAT(SlotsIn(window + "Content"), ElementsAre("ItemSlot(SC.SCx5)", "ItemSlot(HC.HCx1)"));
  EXPECT_FALSE(IsShown(window + "Perhaps"));

  // The number after the slash picks a thread by its ThreadIndex and not by its place in the list:
  // the pool has 0 and 2, so 1 is an error.
  Play("info RandomPool P/1");
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "thread index 1 not found in random pool P"));
  EXPECT_THAT(Texts(window + "Words"), IsEmpty());
}

TEST_F(InfoPopupTest, ABoxTellsWhatItHoldsAtThePlayersLevelAndForTheShopItsPriceAndPlans) {
  const std::string window = "PopupInfoMaterialGacha/Stage/Window/";
  auto& levels = Get<DatabaseManager>().MaterialGachaLevelToGuarantee;
  // The Total row gives the 12 of the headline. Of the two Epic rows the later one counts, so 1
  // and not 9. The Common row with 0 is not mentioned, and the rarity written as 3 is read as
  // Rare.
  levels.ReadText(R"({"DataValid": true, "_items": [
      {"BoxID": "SILVER_CHEST", "SanctuaryLevel": 1, "RarityString": "Epic", "Value": 9},
      {"BoxID": "SILVER_CHEST", "SanctuaryLevel": 1, "RarityString": "Common", "Value": 0},
      {"BoxID": "SILVER_CHEST", "SanctuaryLevel": 1, "RarityString": "3", "Value": 2},
      {"BoxID": "SILVER_CHEST", "SanctuaryLevel": 1, "RarityString": "Epic", "Value": 1},
      {"BoxID": "SILVER_CHEST", "SanctuaryLevel": 1, "RarityString": "Total", "Value": 12}]})");
  Play("info MaterialGacha SILVER_CHEST");
  EXPECT_EQ(Texts(window + "Words/Contents")[0],
            "12 things for the workshop\nAt least <color=#7A5EA3>2 × Rare</color>\n"
            "At least <color=#C08122>1 × Epic</color>")
      << "plans come later";
  // Asking about a box is not an offer, so there is nothing to buy; offerbox below brings the
  // price and the button.
  EXPECT_FALSE(IsShown(window + "Buttons/BuyButton"));

  // The rows above are for level 1 only, so at level 2 the box promises 0 things.
  Get<GameServerData>().SanctuaryData.Level = 2;
  Play("offerbox SILVER_CHEST 40", "tap " + window + "Buttons/InfoButton", "seconds 0.5");
  EXPECT_EQ(Texts(window + "Words/Contents")[0], "0 things for the workshop");
  EXPECT_THAT(Texts(window + "Blueprints"), ElementsAre("No new plans in here just now"));

  // Unlocking the milestones opens plans that the player does not own yet, which the box can then
  // list.
  for (const auto* milestone : Get<DatabaseManager>().MilestoneUnlocks.GetAllItemsSynchronous())
    Get<UnlockManager>().UnlockMilestoneTemp(milestone->ID);
  auto plans = Get<WorkshopRecipeManager>().GetUnlockedButUnownedGachaRecipes();
  // Keeps the rare plans as the expected list, and makes sure that there were others for the popup
  // to leave out.
  EXPECT_GT(std::erase_if(plans, [](const auto* plan) { return plan->Rarity != Rarities::Rare; }), 0u)
      << "a silver chest never holds these";
  ASSERT_GT(plans.size(), 1u);
  // The list in plans was taken before this and does not change, so the popup must show one fewer
  // than it holds.
  Get<GameServerData>().RecipeData.UnlockRecipe(plans[0]->ID, "Workshop");
  int32_t bought = 0;
  // The popup only reports the wish to buy. The test counts the reports, and one tap must give
  // exactly one.
  Script::FindShown("PopupInfoMaterialGacha").Get<IPopupBundleConfirm>()->OnBuyRequested.Add(*Grid, [&] { ++bought; });
  Play("tap " + window + "Buttons/InfoButton", "seconds 1.5");
  EXPECT_EQ(SlotsIn(window + "Blueprints/List/Viewport/Content").size(), plans.size() - 1);
  EXPECT_THAT(Texts(window + "Buttons/BuyButton"), ElementsAre("40"));
  Play("tap " + window + "Buttons/BuyButton");
  EXPECT_EQ(bought, 1);

  // The box is asked about once more, now without a price. With plans unlocked, a second line
  // speaks of them.
  Play("key Escape", "seconds 0.8", "info MaterialGacha SILVER_CHEST");
  EXPECT_EQ(Texts(window + "Words/Contents")[0], "0 things for the workshop\nNow and then a plan for furniture");
}

TEST_F(InfoPopupTest, WhatNobodyKnowsOpensNoErrorWindowAndBlocksNothing) {
  for (const char* request : {"Item NOTHING", "Furniture NOTHING", "Recipe NOTHING", "Bundle NOTHING",
                              "RandomPool NOTHING", "RandomPool POOL_SHED/x", "MaterialGacha NOTHING", "HC NOTHING"}) {
    // Counted anew for each request, so a scene that one of them left open would show up in its
    // own round.
    const std::size_t before = Scenes::All().size();
    Play(std::string("info ") + request);
    // Exactly one more: the popup comes even for an unknown ID, and an error window on top would
    // make it two.
    EXPECT_EQ(Scenes::All().size(), before + 1) << request;
    Play("key Escape", "seconds 0.8");
    EXPECT_EQ(Scenes::All().size(), before) << request;
  }
  const std::size_t before = Scenes::All().size();
  // These requests have no popup at all, so the number of scenes must not change, and no Escape is
  // needed.
  Play("info EventRelated X", "info DonationSCM X", "info unlock ItemChance X", "info unlock None");
  EXPECT_EQ(Scenes::All().size(), before);
}

TEST_F(InfoPopupTest, EachKindOfUnlockShowsWhatItBrings) {
  // The number is that of the slots expected. Kitchen names three recipes, but NOTHING does not
  // exist and gets no slot, which leaves 2.
  const std::pair<std::string, std::size_t> unlocks[] = {{"Kitchen RECIPE_BISCUITS_T0 RECIPE_BUN_PLAIN NOTHING", 2},
                                                         {"Workshop RECIPE_SOFA_BRICK5X2", 1},
                                                         {"Shop SHOP_FOOD_CAN FOOD_BISCUITS_T0", 2},
                                                         {"Item FOOD_CAN", 1}};
  for (const auto& [unlock, slots] : unlocks) {
    Play("info unlock " + unlock);
    // The first word goes into the view's name: Kitchen gives PopupInfoUnlockKitchenItemsView.
    // Item adds nothing, as its view is plainly PopupInfoUnlockItemsView.
    const std::string kind = unlock == "Item FOOD_CAN" ? "" : unlock.substr(0, unlock.find(' '));
    EXPECT_EQ(SlotsIn("PopupInfoUnlock" + kind + "ItemsView/Stage/Window/Well").size(), slots) << unlock;
  }
  Play("info unlock CoinCap");
  EXPECT_TRUE(IsShown("PopupInfoUnlockCoinCapView"));
  EXPECT_THAT(Complaints(), IsEmpty());
  // One Escape is enough after five requests, because each popup took the place of the one before.
  Play("key Escape", "seconds 0.8");
  EXPECT_FALSE(Get<InfoRootController>().IsPopupOpen());
}

TEST_F(InfoPopupTest, RequestsAreDroppedWhileThePopupComesAndItClosesOnce) {
  auto& bus = Get<InfoPopupRequestBus>();
  int32_t closed = 0;
  Get<InfoController_Furniture>().OnViewClosed.Add(*Grid, [&] { ++closed; });
  // Goes straight to the bus, so that the popup is still on its way when the next request arrives.
  // That one, for the brick sofa, is dropped, and the settee appears.
  bus.ShowInfoPopup("Sofa_Used3x2", Furniture);
  Play("info Furniture Sofa_Brick5x2");
  EXPECT_THAT(Texts("PopupInfoFurnitureView"), Contains("Settee, already broken in"));
  // The same request again, but now the popup stands open, so it is accepted and the content
  // changes without a closing.
  Play("info Furniture Sofa_Brick5x2");
  EXPECT_THAT(Texts("PopupInfoFurnitureView"), Contains("Sunday sofa"));
  bus.OnHideInfoRequested();
  // Comes while the popup is being closed and is dropped, so nothing opens again and the closing
  // is reported once.
  Play("info Furniture Sofa_Used3x2");
  EXPECT_FALSE(IsShown("PopupInfoFurnitureView"));
  EXPECT_EQ(closed, 1);
}

}  // namespace
