/*
 * Checks what the shop's window shows for packs and what a tap on it does. Several tests put rows
 * into the pack table before they open the window, then find cards and popups by their paths in
 * the scene, tap them, and compare texts, visible parts, gems and goods. Others build a bundle
 * display by hand, or have the loader open a popup, to look at those views by themselves.
 */
#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/scene/files/scene_files.h"
#include "shop/view/bundle_display/bundle_display_view.h"
#include "shop/view/bundle_display/bundle_item_view.h"
#include "tests/game/shop/shop_window_fixture.h"
#include "ui/elements/notify_text_view.h"
#include "ui/info/view/interfaces/i_popup_info_item_pack_view.h"
#include "ui/items/inventory_item_view.h"
#include "ui/scenes/i_scene_loader.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

class PackViewsTest : public ShopWindowTest {
 protected:
  // The columns of a test come on top of this shared bundle row. InShopPrefabID is left to the
  // caller because it decides between the large and the small card.
  static std::string Bundle(const std::string& id, const std::string& columns) {
    return Row(id,
               "'RewardTypeString': 'Bundle', 'RewardID': 'PACK_BAKER', 'PackName': 'PACK_BAKER_NAME', "
               "'PackGroup': 'offer', 'Icon': 'basket', 'InPopupPrefabID': 'BundlePackPopupView', " +
                   columns);
  }
  static Texts Notices() {
    Texts texts;
    for (const auto& notice : Window().Owner().GetAllInChildren<NotifyTextView>())
      texts.push_back(notice->Owner().GetInChildren<Label>()->Text());
    return texts;
  }
};

TEST_F(PackViewsTest, ACardShowsItsLimitItsOldPriceAndItsTimeUntilItIsSoldOut) {
  UsePacks({Bundle("FEW",
                   "'InShopPrefabID': 'BundlePackShopView', 'PriceType': 2, 'NonIAPCost': 90, 'Discount': 0.1, "
                   "'Count': 2, 'EndTime': 90"),
            Bundle("ANY", "'InShopPrefabID': 'BundlePackShopView'")});
  Open();
  EXPECT_EQ(TextOf("FEW/Limit"), "2 for each customer");
  EXPECT_EQ(TextOf("FEW/Price/OldPrice"), "101");
  // Opening the window took a little of the 90 minutes, and what remains is cut down to whole
  // minutes.
  EXPECT_EQ(TextOf("FEW/Picture/Timer"), "Here for 1 h 29 min");
  EXPECT_EQ(Script::FindShown("FEW/Contents/Sure").Children().size(), 3u);
  for (const std::string part : {"Limit", "Left", "Limited", "Price/OldPrice", "Picture/Timer"})
    EXPECT_FALSE(IsShown("ANY/" + part)) << part;
  EXPECT_EQ(TextOf("ANY/Price/BuyButton/Cost"), "Free");

  Tap("FEW/Price/BuyButton");
  EXPECT_TRUE(IsShown("ItemDisplay/FEW") && !IsShown("ItemDisplay/FEW/Price/BuyButton"))
      << "the confirmation has its own";
  Tap("HCButton");
  EXPECT_EQ(TextOf("FEW/Left"), "1/2");
  Tap("FEW/Price/BuyButton");
  Tap("HCButton");
  EXPECT_TRUE(IsShown("FEW/SoldOut"));
  EXPECT_FALSE(IsShown("FEW/Left"));

  // 5400 seconds are the 90 minutes of FEW. Its card stays while the window is open, and just the
  // timer goes.
  Play("clock +5400", "frames 2");
  EXPECT_TRUE(IsShown("FEW/SoldOut") && !IsShown("FEW/Picture/Timer")) << "its time is over while it is looked at";
}

TEST_F(PackViewsTest, ARefusalIsToldInWordsOrNotAtAll) {
  UsePacks({Bundle("VIDEO", "'InShopPrefabID': 'BundlePackShopView', 'PriceType': 4"),
            Bundle("GEMS", "'InShopPrefabID': 'BundlePackShopView', 'PriceType': 2")});
  Open();
  // This opens a confirmation, and closing that is the player's own choice, so no notice follows.
  // PriceType 4 is refused by the shop itself, which has to say why.
  Tap("GEMS/Price/BuyButton");
  Close();
  EXPECT_THAT(Notices(), IsEmpty());
  Tap("VIDEO/Price/BuyButton");
  EXPECT_THAT(Notices(), ElementsAre(Get<ILocalisationManager>().GetString("INVALID_PRICE_TYPE")));
}

TEST_F(PackViewsTest, ASmallCardOpensItsOfferWhichClosesWhenItIsBought) {
  UsePacks({Bundle("SMALL", "'InShopPrefabID': 'BundlePackShopViewSmall', 'PriceType': 1, 'NonIAPCost': 10")});
  Open();
  const int32_t apples = Owned("INGREDIENT_APPLE");
  Tap("SMALL/Picture");
  // With PriceType 1 this tap completes the purchase, while PriceType 2 needs a further one on
  // HCButton.
  Tap("ItemDisplay/SMALL/Price/BuyButton");
  EXPECT_EQ(Owned("INGREDIENT_APPLE"), apples + 10);
  EXPECT_FALSE(IsShown("PopupBundleCanvas"));
}

TEST_F(PackViewsTest, ALuckyDipSetsApartWhatMayNotComeAndExplainsEachDraw) {
  Open("Surprises");
  EXPECT_EQ(Script::FindShown("SURPRISE_PANTRY/Contents/Sure").Children().size(), 1u);
  EXPECT_EQ(Script::FindShown("SURPRISE_PANTRY/Contents/Perhaps").Children().size(), 2u);
  EXPECT_TRUE(IsShown("SURPRISE_PANTRY/Contents/Words"));
  Tap("SURPRISE_PANTRY/Contents/Sure/Entry");
  EXPECT_TRUE(Get<ISceneLoader>().IsUILoaded(UIScene::PopupInfoRandomPoolUI));
}

TEST_F(PackViewsTest, AStandInWearsTheOutfitAndOneYesIsAllThatIsTaken) {
  Open();
  const auto worn = Dog("DOG001").SkinNames;
  const int32_t gems = Gems();
  Tap("SKIN_MACK_HAT/BuyButton");
  // The figure that wears the hat is a child of the anchor in the popup, so the dog's own saved
  // outfit stays as it was.
  EXPECT_EQ(Script::FindShown("Picture/Anchor").Children().size(), 1u);
  EXPECT_EQ(Dog("DOG001").SkinNames, worn);
  Close();

  Tap("FURNITURE_Sofa_ArmchairGranny2x2/BuyButton");  // of which two can be had
  const auto buy = Script::FindShown("Buttons/BuyButton").Get<ButtonView>();
  // Both taps come without a frame in between, before the popup can go. As two can be had, the
  // limit would not stop the second; if it counted, 16 gems would be gone instead of 8.
  buy->OnButtonTap(*buy);
  buy->OnButtonTap(*buy);
  Play("seconds 1");
  EXPECT_EQ(Gems(), gems - 8);
  EXPECT_FALSE(IsShown("PopupConfirmFurnitureBuyView"));
}

TEST_F(PackViewsTest, FurnitureIsShownByItsMovingIconOrElseByTheBestPicture) {
  Open();
  // The pair tells first whether a moving icon hangs at the anchor, then whether the plain image
  // shows. One excludes the other: (false, true) if the icon cannot be found, (true, false) if it
  // can.
  const auto confirm = [&](const std::string& columns) {
    Get<DatabaseManager>().FurnitureDefinitions.ReadText(
        R"({"DataValid": true, "_items": [{"ID": "Special_Kennel3x3", "Icon": "Special_Kennel3x3", )" + columns +
        "}]}");
    Tap("FURNITURE_Special_Kennel3x3/BuyButton");
    const bool moves = !Script::FindShown("Picture/Anchor").Children().empty();
    const bool isPlain = IsShown("Window/Picture/Image");
    Close();
    return std::pair(moves, isPlain);
  };
  EXPECT_EQ(confirm(R"("SpineIconPrefab": "Lost", "LargeIcon": "Lost")"), std::pair(false, true));

  // No furniture has such an icon yet: any bundle with a template will do.
  auto& bundles = Get<AssetBundleManager>();
  // The new ID points at the assets of dogitems, so EmptyItemSlot is found under the name where
  // furniture icons are sought.
  bundles.RegisterBundle({.BundleID = "furniturespineicons", .AssetURL = bundles.GetAssetBundle("dogitems")->AssetURL},
                         false);
  EXPECT_EQ(confirm(R"("SpineIconPrefab": "EmptyItemSlot")"), std::pair(true, false));
}

TEST_F(PackViewsTest, ABundleDisplayShowsWhatItHasPicturesFor) {
  Open();
  const BundleDisplayView::Factory factory(Template(Get<SceneFiles>(), "bundleDisplay"));
  BundleDisplayView& display = factory.Create(Window().Owner(), 4);
  // Entries arrive over time, so the labels are read half a second later.
  const auto labels = [&] {
    Play("seconds 0.5");
    Texts texts;
    for (const auto& label : display.Owner().GetAllInChildren<Label>()) texts.push_back(label->Text());
    return texts;
  };
  RewardBundle bundle;
  bundle.Payload = {{"HC", 1, RewardTypes::HC},
                    {"SC", 2000, RewardTypes::SC},
                    {"FOOD_CAN", 3, RewardTypes::Item},
                    {"DOG002", 1, RewardTypes::Dog},
                    {"Special_Kennel3x3", 1, RewardTypes::Furniture}};
  display.DisplayBundle(bundle);
  // The dog shows no count and leaves its label empty. Furniture gets no entry, just the warning.
  EXPECT_THAT(labels(), testing::UnorderedElementsAre("+1", "+2,000", "+3", ""));
  EXPECT_THAT(Warnings(), ElementsAre("unknown reward type : Furniture"));

  display.DisplayBundle(bundle);
  // The second display has had no time to appear when it is reset. If its entries still came,
  // labels such as "+1" would stand beside the three empty ones, which belong to the unlock types
  // other than None.
  display.Reset();  // also of what is still on its way
  using enum UnlockDisplayTypes;
  for (const UnlockDisplayTypes type : {Workshop, Kitchen, CoinCap, None}) display.DisplayUnlock(type);
  EXPECT_THAT(labels(), ElementsAre("", "", ""));

  int32_t inspected = 0;
  display.Owner().GetInChildren<BundleItemView>()->OnInspectRequested.Add(*this, [&] { ++inspected; });
  Play("tap BundleItem");
  EXPECT_EQ(inspected, 1);
}

TEST_F(PackViewsTest, TheItemPackPopupListsItsItems) {
  // Handed to the loader, which runs it on the view once that exists; the load does not wait for
  // the window, hence the "until" below.
  const auto fill = [](Handle<IPopupInfoItemPackView> view) {
    view->SetParams({{"FOOD_CAN", 2}, {"MATERIAL_WOOD", 5}}, {}, "PACK_BAKER_NAME", "PURCHASE_CONFIRM_DESC");
  };
  Get<ISceneLoader>().LoadUIAsync<IPopupInfoItemPackView>(UIScene::PopupInfoItemPackUI, "PopupInfoItemPackUI", fill,
                                                          true);
  Play("until PopupInfoItemPackUI", "seconds 0.5");
  EXPECT_EQ(Script::FindShown("Window/Items").GetAllInChildren<InventoryItemView>().size(), 2u);
  EXPECT_THAT(TextOf("Words/Name"), HasSubstr("dozen"));
}

}  // namespace
