/*
 * Buys the shop's packs for coins and gems and checks the price taken, the goods delivered, the
 * limits recorded and the reasons given for a refusal. Some tests run over the game's real tables
 * and so guard the data as well as the code, while others put in rows of their own. Money and
 * stock are read from the save before and after a purchase. Packs of coins depend on the money
 * held, so money is set first, the bundles are updated next, and the pack is looked up last.
 */
#include <fstream>
#include <sstream>

#include "app/settings/application_settings.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "crafting/model/grocery_manager.h"
#include "tests/game/shop/pack_fixture.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class PackPurchaseTest : public PackTest {
 protected:
  // The tests count on what these saves hold: 1500 coins and 400 gems are the start of the sums
  // below.
  PackPurchaseTest() {
    LoadGame("mack");
    LoadGame("shop");
  }

  // How much the player has of a reward, wherever the save keeps that kind. A dog's skin is either
  // there or not, so it counts as 0 or 1.
  static int32_t Owned(const RewardBundleItem& thing) {
    // clang-format off
    switch (thing.RewardType) {
      case RewardTypes::SC:        return Coins();
      case RewardTypes::HC:        return Gems();
      case RewardTypes::Furniture: return Saved().FurnitureInventory.GetCount(thing.ItemID);
      case RewardTypes::DogSkin:   return Saved().DogData.IsUnlockedOrPending(thing.ItemID);
      default:                     return Saved().Inventory.GetItemCount(thing.ItemID);
    }
    // clang-format on
  }
  static int32_t AllItems() {
    int32_t count = 0;
    for (const InventoryItem& stack : Saved().Inventory.Items()) count += stack.Quantity;
    return count;
  }
  static std::vector<const ShopPackDefinition*> Table() {
    return Get<DatabaseManager>().ShopPacks.GetAllItemsSynchronous();
  }
  // Of what isn't left to chance.
  static std::vector<RewardBundleItem> ContentsOf(const ShopPackDefinition& pack) {
    // A pack with an amount of its own holds just that. Otherwise its reward is looked up as a
    // bundle, and no bundle gives an empty list, which the callers take as contents left to
    // chance.
    if (pack.Currency > 0) return {{pack.RewardID, pack.Currency, pack.RewardType}};
    const auto bundle = Get<DatabaseManager>().RewardBundles.GetItemSynchronous(pack.RewardID);
    return bundle ? bundle->Payload : std::vector<RewardBundleItem>();
  }
};

TEST_F(PackPurchaseTest, EveryRowIsPaidAndDelivered) {
  // The first purchase of gems is doubled, which would upset the sums, so the player has bought
  // before.
  Stock().HasPurchasedPack = 1;
  // Well above the 100,000 coins set for each row, so that the cap doesn't cut a payout short.
  Saved().Currencies.SetSoftCurrencyCap(200'000);
  for (const ShopPackDefinition* row : Table()) {
    SCOPED_TRACE(row->ID);
    SetMoney(100'000, 100'000);
    Shop().UpdateCurrencyBundles();
    // Makes the row available whatever its own conditions are, so that the whole table can be
    // bought.
    Shop().ActivateShopPack(row->ID, true);
    const ShopPackDefinition& pack = *Shop().GetShopPack(row->ID);

    const std::vector<RewardBundleItem> contents = ContentsOf(pack);
    std::map<std::string, RewardBundleItem> expected = {{"SC", {"SC", Coins(), RewardTypes::SC}},
                                                        {"HC", {"HC", Gems(), RewardTypes::HC}}};
    // The price is taken off the expected money before the goods are added, so a pack may both
    // cost and give the same currency.
    expected.at(pack.PriceType == CurrencyType::SC ? "SC" : "HC").ItemCount -= pack.NonIAPCost;
    // What is owned is noted when an ID first comes up, and the amount is then added. Two entries
    // of one ID add up: 2 owned with 3 and 1 to come makes 6.
    for (const RewardBundleItem& thing : contents)
      expected.try_emplace(thing.ItemID, thing.ItemID, Owned(thing), thing.RewardType).first->second.ItemCount +=
          thing.ItemCount;
    const int32_t items = AllItems();
    EXPECT_EQ(Buy(pack), "bought");
    for (const auto& [id, thing] : expected) EXPECT_EQ(Owned(thing), thing.ItemCount) << id;
    // Contents left to chance can't be foretold, so it is enough that the inventory has grown.
    EXPECT_TRUE(!contents.empty() || AllItems() > items) << "a surprise";

    // A pack with a limit has to be entered among the purchases, or it could be bought without
    // end. A negative count means no limit.
    const bool isCounted = Saved().GameplayData.SkusPurchased.GetCount(pack.ID) == 1;
    EXPECT_TRUE(isCounted || pack.Count < 0) << "a limit that wouldn't hold";
    EXPECT_TRUE(pack.PriceType != CurrencyType::HC || pack.RewardType == RewardTypes::MaterialGacha ||
                !pack.InPopupPrefabID.empty())
        << "an empty confirmation";
  }
}

TEST_F(PackPurchaseTest, ChangingMoneyBackAndForthNeverPays) {
  double coinsForAGem = 0;  // at best
  // The packs of coins change with the coins held, so every amount below the cap is tried to find
  // the best rate for a gem.
  for (int32_t coins = 0; coins < Saved().Currencies.SoftCurrencyCap(); ++coins) {
    SetMoney(coins, 0);
    Shop().UpdateCurrencyBundles();
    for (const ShopPackDefinition* pack : Shop().GetPackData(RewardTypes::SC))
      coinsForAGem = std::max(coinsForAGem, 1.0 * pack->Currency / pack->NonIAPCost);
  }
  for (const ShopPackDefinition* pack : Table()) {
    // Without a price in coins or gems a pack can't be part of a round of changing money.
    if (pack->PriceType == CurrencyType::NoInGamePrice) continue;
    // Gems count twice, as if it were always the first purchase, which is the best case for the
    // player.
    const double first = pack->RewardType == RewardTypes::HC ? 2 : 1;
    double money = 0;
    for (const RewardBundleItem& thing : ContentsOf(*pack)) {
      if (thing.RewardType == RewardTypes::SC) money += thing.ItemCount;
      if (thing.RewardType == RewardTypes::HC) money += thing.ItemCount * first * coinsForAGem;
    }
    // Both sides are in coins. At a best rate of 50 coins for a gem, a pack for 10 gems may hold
    // money worth 500 coins at most.
    EXPECT_LE(money, pack->NonIAPCost * (pack->PriceType == CurrencyType::HC ? coinsForAGem : 1)) << pack->ID;
  }
}

TEST_F(PackPurchaseTest, TheGiftIsHadOnceAndWhatWasBoughtSurvivesARestart) {
  UsePrices();
  ListenToDeeds();
  ShopPackInstance seen;
  // Assigned to an instance that already exists, which must still hear of changes in the shop.
  seen = Shop().GetInstanceForID("BUNDLE_NAP");
  int32_t updates = 0;
  seen.OnUpdated.Add(*this, [&] { ++updates; });
  EXPECT_EQ(Buy("HCPACK_WELCOME"), "bought");
  // 400 from the save and twice 10 from the pack.
  EXPECT_EQ(Gems(), 420) << "the first gems come double";
  EXPECT_THAT(TakeDeeds(), testing::IsSupersetOf({"BUY_ANY", "BUY_HCPACK_WELCOME"}));
  for (const char* id : {"HCPACK_SAVINGS", "BUNDLE_NAP", "BUNDLE_CARPENTER"}) Buy(id);
  // Three packs were bought, and only one of them is the pack listened to.
  EXPECT_EQ(updates, 1);
  const auto end = Shop().GetInstanceForID("BUNDLE_FINISHING_TOUCH").EndTime();
  ASSERT_TRUE(end);
  // The picks are kept as text, so that a new draw after the restart would show.
  const std::string picks = WriteJson(Shop().GetRotatingPacks());

  Restart();
  Play("enter");
  // The savings add 10 gems and are paid in coins. The other two cost 25 and 35 gems, which leaves
  // 370.
  EXPECT_EQ(Gems(), 420 + 10 - 25 - 35);
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Bed_Basket3x2"), 1);
  EXPECT_EQ(Shop().GetCountForPack("BUNDLE_NAP"), 2);
  // An offer with an end must keep it, or a restart would give the player more time.
  EXPECT_EQ(Shop().GetInstanceForID("BUNDLE_FINISHING_TOUCH").EndTime(), end);
  EXPECT_EQ(WriteJson(Shop().GetRotatingPacks()), picks);
  EXPECT_EQ(Buy("HCPACK_WELCOME"), "PACK_NOT_ON_OFFER");
}

TEST_F(PackPurchaseTest, ARefusalTakesNothingAndHasAText) {
  // Affordable with the 10 coins set below, so these rows can't be refused for lack of money.
  const std::string price = "'PriceType': 1, 'NonIAPCost': 5, ";
  const std::pair<std::string, std::string> cases[] = {
      {"'PriceType': 1, 'NonIAPCost': 11", "NOT_ENOUGH_SC"},
      {"'PriceType': 2, 'NonIAPCost': 11", "NOT_ENOUGH_HC"},
      {"'PriceType': 4", "INVALID_PRICE_TYPE"},
      {price + "'StartTime': 'L99'", "PACK_NOT_ON_OFFER"},
      {price + "'RewardTypeString': 'Furniture', 'RewardID': 'Bed_Basket3x2'", "PACK_NOT_DELIVERABLE"},
      {price + "'RewardTypeString': 'Item', 'RewardID': 'NO_ROW', 'Count': 1", "PACK_NOT_DELIVERABLE"},
      {price + "'RewardTypeString': 'Bundle', 'RewardID': 'NO_ROW'", "PACK_NOT_DELIVERABLE"}};
  // One less than the 11 that the first two rows cost.
  SetMoney(10, 10);
  for (const auto& [columns, reason] : cases) {
    UsePacks({Row("PACK", columns)});
    // The whole state is compared as text, so a change in any part of it counts as something
    // taken.
    const std::string before = Play("state");
    EXPECT_EQ(Buy("PACK"), reason);
    EXPECT_EQ(Play("state"), before) << columns;
    // The reason doubles as the key of the text that the player reads.
    EXPECT_TRUE(Get<ILocalisationManager>().DoesKeyExistWithFallback(reason));
  }
}

TEST_F(PackPurchaseTest, APackIsBusyUntilItsAnswerWhateverListenersDo) {
  UsePacks({Row("PACK", "'PriceType': 2, 'NonIAPCost': 1, 'Currency': 7, 'Count': 2")});
  Texts heard;
  Till().OnShopPackPurchaseSuccessful.Add(*this, [&](const ShopPackDefinition& pack) {
    // Tries to buy the pack again from within its own purchase, which must be refused without
    // ending the first one.
    heard.push_back(Buy(pack));
    throw std::runtime_error("a listener's slip");
  });
  Saved().Currencies.OnHCUpdated.Add(*this, [](int32_t, int32_t) { throw std::runtime_error("another's"); });
  // By the time of the answer the pack is free again, so the purchase made here goes through. Its
  // own listener is refused in turn, which gives two refusals before "bought".
  Till().BuyPack(*Shop().GetShopPack("PACK"), [&](bool, const std::string&) { heard.push_back(Buy("PACK")); });
  EXPECT_THAT(heard, ElementsAre("FAILED_PURCHASE_IN_PROGRESS", "FAILED_PURCHASE_IN_PROGRESS", "bought"));
  // Two purchases with two listeners that throw. Neither exception may keep the goods or the
  // answer back.
  EXPECT_EQ(TakeExceptions().size(), 4u);
  // 1500 and twice 7, so both purchases were delivered once each.
  EXPECT_EQ(Coins(), 1514);
  EXPECT_EQ(Saved().GameplayData.SkusPurchased.GetCount("PACK"), 2);
}

TEST_F(PackPurchaseTest, ACallersOwnPackIsDeliveredAndAFakedOneOnlyRecorded) {
  // Built by hand and not found in the shop's table, so it has to be delivered from its own
  // fields.
  ShopPackDefinition gift;
  gift.ID = "Free";
  gift.RewardType = RewardTypes::Item;
  gift.RewardID = "MATERIAL_GEAR";
  gift.Count = 3;
  gift.NonIAPCost = 50;
  EXPECT_EQ(Buy(gift), "bought");
  EXPECT_EQ(Saved().Inventory.GetItemCount("MATERIAL_GEAR"), 3);
  EXPECT_EQ(Get<GroceryManager>().GetFreeItemIndex(), 1);

  Till().FakePackPurchaseNoBonus(Shop().GetShopPack("HCPACK_WELCOME"));
  Till().FakePackPurchaseNoBonus(Shop().GetShopPack("BUNDLE_NAP"));
  EXPECT_EQ(Shop().GetCountForPack("BUNDLE_NAP"), 2);
  // Of the two faked packs only the first is entered among the purchases.
  EXPECT_EQ(WriteJson(Saved().GameplayData.SkusPurchased), R"({"_items":[{"K":"HCPACK_WELCOME","V":1}]})");
  // Still 1500 + 400, so neither the gift's price nor the faked packs have moved any money.
  EXPECT_EQ(Coins() + Gems(), 1900);
}

TEST_F(PackPurchaseTest, AfterAResetWhatWasBoughtComesAgainOnceTheShopIsSetUp) {
  ObservableListItemCount& owed = Saved().GameplayData.SkusToRepurchase;
  owed.Increment("NO_ROW", 1);
  owed.Increment("FURNITURE_Sofa_ArmchairGranny2x2", 2);
  Shop().Cleanup();
  Till().Initialize();
  Shop().Cleanup();
  // Counts entries and not pieces: one unknown pack and one sofa, although two sofas are owed. The
  // debt must outlast a scene that ends too early.
  EXPECT_EQ(owed.Count(), 2) << "the scene has ended before the table came";
  Till().Initialize();
  Shop().SetupShopData();
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Sofa_ArmchairGranny2x2"), 2);
  // The unknown pack is struck off as well, with a warning, so that it isn't tried again at each
  // start.
  EXPECT_TRUE(Stock().PurchaseRestored && !owed.Any());
  // What was paid for once is delivered again without a price.
  EXPECT_EQ(Gems(), 400);
  EXPECT_THAT(Warnings(), Contains("No pack found for NO_ROW"));
}

TEST_F(PackPurchaseTest, ThePageOnChestsIsTrueToTheTablesInEveryLanguage) {
  // The last part of the address, with its slash, is also the name of the page's file in each
  // language's folder.
  const std::string address = Get<ApplicationSettings>().LootboxInfoURL, file = address.substr(address.rfind('/'));
  DatabaseManager& tables = Get<DatabaseManager>();
  for (const auto& [language, folder] :
       {std::pair(SystemLanguage::English, ""), {SystemLanguage::German, "/de"}, {SystemLanguage::Japanese, "/ja"}}) {
    Get<ILocalisationManager>().UpdateCurrentLanguage(language);
    // Gives the new language time to load before names and numbers are read in it.
    Play("seconds 0.5");
    std::stringstream page;
    page << std::ifstream(std::string("backend/content/pages") + folder + file).rdbuf();
    // Some languages put a space before the percent sign. It is taken out so that one form fits
    // all pages.
    const std::string text = Replace(page.str(), " %", "%");
    for (const ShopPackDefinition* pack : Shop().GetPackData(RewardTypes::MaterialGacha)) {
      const MaterialGachaBoxData& box = *tables.MaterialGachaBoxData.GetItemSynchronous(pack->RewardID);
      const std::string heading = "<tr><th>" + Get<ILocalisationManager>().GetString(box.NameID);
      // Builds a row of the table as the page has it, so the order of the cells counts too.
      // Weights of 1 and 3 become 25.0% and 75.0%, written as the current language writes numbers.
      const auto chances = [&](const auto& entries, auto weight) {
        double sum = 0;
        for (const auto& entry : entries) sum += entry.*weight;
        std::string row = heading;
        for (const auto& entry : entries) row += "<td>" + ShownNumber(100.0 * (entry.*weight) / sum, "0.0") + "%";
        return row;
      };
      EXPECT_THAT(text, HasSubstr(chances(box.RecipePickWeight, &SerializableKeyIntPair::V)));
      EXPECT_THAT(text, HasSubstr(chances(box.RarityWeights, &decltype(box.RarityWeights)::value_type::Weight)));
      std::string totals = heading;
      // The levels are the columns of the page, and they are part of the row's ID in the table.
      for (const int32_t level : {1, 10, 20, 30}) {
        const std::string id = Format("{0}_{1}_Total", {box.ID, level});
        totals += "<td>" + ToText(tables.MaterialGachaLevelToGuarantee.GetItemSynchronous(id)->Value);
      }
      EXPECT_THAT(text, HasSubstr(totals));
    }
  }
}

}  // namespace
