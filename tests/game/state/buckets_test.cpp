/*
 * Tests the parts of a saved game against real managers, without running the game itself. The
 * fixture binds the managers in one container, hands them to the state and stops the clock, so
 * that waiting times can be checked to the second. Each test then changes one part and checks its
 * values, the events its listeners hear and the lines it logs.
 */
#include <gmock/gmock.h>

#include <limits>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_favorites_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/deeds.h"
#include "tests/game/ui_fixture.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int32_t Most = std::numeric_limits<int32_t>::max();
// MackC1P1 and MackC1P2 hold DOG001 at level 1 and MackC1P3 holds it at level 2. MackWalk is no
// story and LeoC1P1 belongs to another dog, so neither may hold it back.
constexpr std::string_view Yarns = R"({"DataValid": true, "_items": [
  {"ID": "MackC1P1", "DogID": "DOG001", "IsStoryYarn": true, "UnlockLevel": 1},
  {"ID": "MackC1P2", "DogID": "DOG001", "IsStoryYarn": true, "UnlockLevel": 1},
  {"ID": "MackWalk", "DogID": "DOG001", "IsStoryYarn": false, "UnlockLevel": 1},
  {"ID": "MackC1P3", "DogID": "DOG001", "IsStoryYarn": true, "UnlockLevel": 2},
  {"ID": "LeoC1P1", "DogID": "DOG002", "IsStoryYarn": true, "UnlockLevel": 1}]})";

// Holds a whole game state with a fixed time. Scene is declared last and therefore destroyed
// first, before the objects that are bound in it. The clock is shared by the whole process, so the
// destructor has to release it for the tests that follow.
class StateBuckets : public testing::Test {
 protected:
  StateBuckets() {
    DateTime::SetUtcNow(Now);
    Scene.BindInstance(State);
    Scene.BindInstance(Database);
    Scene.BindInstance<ILocalisationManager>(Texts);
    Scene.Bind<ApplicationSettings>();
    Scene.Bind<TimeManager>();
    Scene.Bind<UnlockManager>();
    BindDeeds(Scene);
    Scene.Bind<DogFavoritesManager>();
    Scene.BindMade<ConstantsManager>([this] { return std::make_shared<ConstantsManager>(Database); });
    // DonationsAreCollectedNowAndThen counts on these 60 seconds.
    Scene.Get<ConstantsManager>().Donations.DonationTimeBetweenCollection = 60;
    Database.DogYarns.ReadText(Yarns);
    // Entry 1 of _xpGainPerLevel, 100, is what the dog needs to leave level 1. One feed charge and
    // three petting charges are few enough for a test to use up.
    ReadJson(R"({"ID": "DOG001", "SpineSkin": "01", "Skins": ["01", "02"], "_xpGainPerLevel": [0, 100, 200],
                 "MaxFeedCharges": [1], "MaxPettingCharges": [3], "ChapterRewardBundleIDs": [{"Level": 1}]})",
             Mack);
    // The state gets its managers from Scene, so this follows all the bindings and comes before
    // PostDeserialise.
    State.RegisterManagers(Scene);
    State.PostDeserialise();
  }
  ~StateBuckets() override {
    Scene.Dispose();
    DateTime::SetUtcNow(std::nullopt);
  }

  const LogRecorder Log;
  const DateTime Now = DateTime(2026, 1, 11, 12, 0, 0, DateTimeKind::Utc);
  DogDescription Mack;
  DatabaseManager Database;
  OwnTexts Texts;
  GameServerData State;
  Container Scene;
};

TEST_F(StateBuckets, MoneyNeitherOverflowsNorGoesBelowZero) {
  GameCurrencies& money = State.Currencies;
  std::vector<std::pair<int32_t, int32_t>> changes;
  money.OnSCUpdated.Add(money, [&](int32_t before, int32_t now) { changes.emplace_back(before, now); });
  EXPECT_EQ(money.IncrementSC(3), 3);
  // 3 - 5 would be below zero, so the call throws and the 3 coins stay. Neither this nor the step
  // of 0 reaches the listener, which hears only 0 to 3 and 3 to the maximum.
  EXPECT_THROW(money.IncrementSC(-5), InvalidOperationError);
  EXPECT_EQ(money.IncrementSC(0), 3);
  EXPECT_EQ(money.IncrementSC(Most), Most);
  EXPECT_THAT(changes, ElementsAre(std::pair(0, 3), std::pair(3, Most)));
  EXPECT_EQ(money.IncrementHC(Most), Most);
  EXPECT_EQ(money.IncrementHC(1), Most);

  money.SetSoftCurrency(10);
  EXPECT_EQ(money.RemainingSCSpace(), Most - 10);
  // The 10 coins are kept although the cap is now lower. The space left is 0 and not 4 - 10 = -6.
  money.SetSoftCurrencyCap(4);
  EXPECT_TRUE(Log.Contains(LogLevel::Plain, "Tried to set cap below the current coin amount."));
  EXPECT_EQ(money.RemainingSCSpace(), 0);
  EXPECT_EQ(State.GetCurrency(Currency::SC), 10);
  // A number that names no currency gives -1, which no real balance can be.
  EXPECT_EQ(State.GetCurrency(static_cast<Currency>(3)), -1);
}

TEST_F(StateBuckets, NoListenersErrorReachesWhoPaysAndWhoReceives) {
  int heard = 0;
  const auto fail = [](auto...) { throw std::runtime_error("a listener's slip"); };
  const auto hear = [&heard](auto...) { ++heard; };
  for (auto* const money : {&State.Currencies.OnSCUpdated, &State.Currencies.OnHCUpdated}) {
    // The failing listener is added first, so the second is heard only if the error is caught for
    // each listener and not around the whole call. Three changes give three calls heard and three
    // exceptions logged, and none reaches the caller.
    money->Add(State.Currencies, fail);
    money->Add(State.Currencies, hear);
  }
  State.Inventory.OnInventoryModified.Add(State.Inventory, fail);
  State.Inventory.OnInventoryModified.Add(State.Inventory, hear);
  State.Currencies.IncrementSC(5);
  State.Currencies.IncrementHC(5);
  State.Inventory.AddItem("BISCUIT", 1);
  EXPECT_EQ(heard, 3);
  EXPECT_EQ(std::ranges::count(Log.Lines(), LogLevel::Exception, &LogLine::level), 3);
}

TEST_F(StateBuckets, StacksWithOtherPropertiesAreOtherStacks) {
  InventoryData& inventory = State.Inventory;
  int changes = 0;
  inventory.OnInventoryModified.Add(inventory, [&] { ++changes; });
  InventoryItem red("BISCUIT", 2);
  red.SetProperty("color", "COLOR_RED");
  red.SetProperty("flavor", "FLAV_HONEY");
  // The same properties in another order must make the same stack, so the 2 and the 1 are later
  // counted together as 3.
  InventoryItem sameRed("BISCUIT", 1);
  sameRed.SetProperty("flavor", "FLAV_HONEY");
  sameRed.SetProperty("color", "COLOR_RED");
  EXPECT_EQ(red, sameRed);

  inventory.AddItem("BISCUIT", 3);
  inventory.AddItem(red);
  inventory.AddItem(sameRed);
  // Taking what is not there leaves 0 and no negative stack, yet it still raises the event: five
  // calls to AddItem, five changes.
  inventory.AddItem("BALL", -2);
  EXPECT_EQ(inventory.GetItemCount("BISCUIT"), 3);
  EXPECT_EQ(inventory.GetItemCount(red), 3);
  EXPECT_EQ(inventory.GetItemCount("BISCUIT", InventoryData::Counting::IgnoreMeta), 6);
  EXPECT_EQ(inventory.GetItemCount("BALL"), 0);
  // 3 - 5 stops at 0 and the plain stack disappears. The red ones are not used to make up the
  // difference.
  inventory.AddItem("BISCUIT", -5);
  EXPECT_THAT(inventory.Items(), ElementsAre(red));
  EXPECT_EQ(changes, 5);

  red.SetProperty("color", "");
  red.RemoveProperty("flavor");
  // Equality looks at the kind and its properties but not at the quantity, so 9 equals 2 here. The
  // ElementsAre above therefore does not check the number either.
  EXPECT_EQ(red, InventoryItem("BISCUIT", 9));
}

TEST_F(StateBuckets, RecipesAndStoriesAreUnlockedOnce) {
  std::vector<std::string> heard;
  const auto listen = [&](const std::string& id) { heard.push_back(id); };
  State.RecipeData.OnRecipePurchased.Add(State, listen);
  State.RecipeData.OnKitchenRecipeUnlocked.Add(State, listen);
  // The second round must raise no event and unlock no story again. SOFA is never heard, because
  // it is not a kitchen recipe, and SOUP is unlocked without an event.
  for (int time = 0; time < 2; ++time) {
    State.RecipeData.PurchaseRecipe("CAKE");
    State.RecipeData.UnlockRecipe("PIE", "Kitchen");
    State.RecipeData.UnlockRecipe("SOFA", "Workshop");
    State.RecipeData.UnlockTempRecipe("SOUP");
    EXPECT_EQ(State.ProfileData.UnlockStoryElement("DOG001", "SC01"), time == 0);
  }
  EXPECT_THAT(heard, ElementsAre("CAKE", "PIE"));
  EXPECT_TRUE(State.RecipeData.IsRecipeUnlocked("SOUP"));
  // Purchasing and unlocking are kept apart: CAKE was purchased but is not unlocked.
  EXPECT_FALSE(State.RecipeData.IsRecipeUnlocked("CAKE"));
  EXPECT_EQ(State.ProfileData.UnlockedStories.back().ID, "DOG001_SC01");
  EXPECT_EQ(State.ProfileData.UnlockedStories.back().CreationTime, Now);
}

TEST_F(StateBuckets, ADogRisesOnceTheStoriesOfItsLevelArePlayed) {
  DogModel dog(Mack);
  dog.RegisterManagers(Scene);
  EXPECT_THAT(dog.SkinNames, ElementsAre("01"));
  // No experience is taken while a story of the level waits, so all 50 are refused.
  EXPECT_EQ(dog.GiveXP(50).Given, 0);
  dog.SetQuestYarnCompleted("MackC1P1");
  EXPECT_EQ(dog.GetWaitingYarn()->ID, "MackC1P2");
  EXPECT_FALSE(dog.RewardsPending());
  dog.SetQuestYarnCompleted("MackC1P2");
  EXPECT_TRUE(dog.RewardsPending());

  int32_t added = 0;
  dog.OnXPAdded.Add(dog, [&](DogModel&, int32_t amount) { added += amount; });
  EXPECT_EQ(dog.GiveXP(40).After, 40);
  // From 40 only 60 are missing to 100, so 60 of the 1000 are given, the level rises and its count
  // begins again at 0. The other 940 are not carried over. The listener hears 40 + 60 = 100.
  const DogModel::XPGain gain = dog.GiveXP(1000);
  EXPECT_TRUE(gain.Given == 60 && gain.Before == 40 && gain.After == 0);
  EXPECT_EQ(dog.Level, 2);
  EXPECT_EQ(added, 100);
  dog.AccumulatedLoyaltyToClaim = 12.9f;
  // MackC1P3 now holds the dog at level 2, so claiming gives no experience. The 12 whole points
  // stay to be claimed later and only the fraction goes.
  dog.ClaimLoyalty();
  EXPECT_EQ(dog.LevelXP, 0) << "the story of level 2 waits";
  EXPECT_EQ(dog.AccumulatedLoyaltyToClaim, 12) << "and so does this";
  dog.CalculateLoyaltyCollected(true);
  EXPECT_EQ(dog.GetTotalLoyalty(), 100);

  dog.SetCurrentPettingCharges(99);
  EXPECT_EQ(dog.CurrentPettingCharges(), 3);
  dog.AddStomachItem({"BISCUIT", 1});
  EXPECT_EQ(dog.FeedChargesRemaining(), 0);
  // The single feed charge is already used. Feeding again does not throw but logs a warning.
  dog.AddStomachItem({"BISCUIT", 1});
  EXPECT_TRUE(Log.Contains(LogLevel::Warning, "Overfed dog Dog(DOG001)"));
}

// Its level took more when the game was saved.
TEST_F(StateBuckets, ADogThatHasMoreThanItsLevelTakesRisesAndLosesNothing) {
  DogModel dog(Mack);
  dog.RegisterManagers(Scene);
  for (const char* story : {"MackC1P1", "MackC1P2"}) dog.SetQuestYarnCompleted(story);
  // 150 is more than the 100 that level 1 takes. The rest is reported as 0 and not -50, and GiveXP
  // raises the level although it has nothing to give.
  dog.LevelXP = 150;
  EXPECT_EQ(dog.XPToNextLevel(), 0);
  EXPECT_EQ(dog.GiveXP(10).Given, 0);
  EXPECT_EQ(dog.Level, 2);
}

TEST_F(StateBuckets, SkinsWaitForTheirDog) {
  DogData& dogs = State.DogData;
  dogs.UnlockedDogs = {"DOG001"};
  // The dog is not there yet, so its skins wait as "dog|skin". The repeated 02 counts once, which
  // makes 2 with 03. DOG0010 begins with the same letters and must not be counted for DOG001.
  dogs.AddDogSkin("DOG001", "02");
  dogs.AddDogSkin("DOG001", "02");
  dogs.AddDogSkin("DOG001", "03");
  dogs.AddDogSkin("DOG0010", "02");
  EXPECT_EQ(dogs.CountDogSkins("DOG001"), 2);
  EXPECT_TRUE(dogs.DoesDogHaveSkin("DOG001", "02"));

  // Adding the dog hands over its waiting skins: 02 is one of its Skins, 03 is not and is dropped.
  // One unlocked and one still waiting for DOG0010 make 2 in all.
  dogs.AddDog(std::make_shared<DogModel>(Mack));
  EXPECT_THAT(dogs.GetDog("dog001")->UnlockedSkins, ElementsAre("02")) << "it has no skin 03";
  EXPECT_EQ(dogs.ActiveDogs.GetDog("dog001"), nullptr);
  EXPECT_THAT(dogs.PendingDogSkins, ElementsAre("DOG0010|02"));
  EXPECT_THAT(dogs.UnlockedDogs, IsEmpty());
  EXPECT_TRUE(dogs.IsUnlockedOrPending("DOG001|02") && dogs.IsUnlockedOrPending("DOG0010|02"));
  EXPECT_EQ(dogs.CountAllDogSkins(), 2);

  const auto clone = dogs.GetDog("DOG001")->Clone();
  // Feeding the clone must not fill the stomach of the original.
  clone->AddStomachItem({"BISCUIT", 1});
  EXPECT_EQ(clone->UnlockedSkins, dogs.GetDog("DOG001")->UnlockedSkins);
  EXPECT_THAT(dogs.GetDog("DOG001")->StomachItems(), IsEmpty());
}

TEST_F(StateBuckets, DonationsAreCollectedNowAndThen) {
  DonationData& donations = State.DonationData;
  donations.LastCollectTime = Now;
  donations.AccumulatedCoins = 41.9f;
  donations.LastAccumTime = Now.AddSeconds(30);
  EXPECT_FALSE(donations.CollectionAvailable());
  DateTime::SetUtcNow(Now.AddSeconds(60));
  EXPECT_TRUE(donations.CollectionAvailable());
  // Only whole coins are claimed: 41 of 41.9, which leaves 0.9 but for rounding. The next wait of
  // 60 seconds runs from LastAccumTime, Now + 30, and not from the claim at Now + 60, so 30
  // seconds remain.
  donations.ClaimDonations(donations.GetClaimableDonations());
  EXPECT_NEAR(donations.AccumulatedCoins, 0.9f, 1e-5f);
  EXPECT_EQ(donations.GetRemainingSecondsToCollect(), 30);
  donations.ForceDonationAvailable(17);
  EXPECT_TRUE(donations.CollectionAvailable());

  const auto parcel = donations.CreateDelivery(3600, "GENERATE_2", "Otis");
  EXPECT_TRUE(parcel->IsReady(DateTime::UtcNow())) << "until the game is loaded again";
  // Writing and reading the parcel stands for loading the game again. Only then does the delivery
  // time of 3600 seconds count.
  ReadJson(WriteJson(*parcel), *parcel);
  EXPECT_EQ(parcel->GetDeliveryState(DateTime::UtcNow()), DonationPackageData::DeliveryState::Delivering);
  EXPECT_TRUE(parcel->IsReady(DateTime::UtcNow().AddSeconds(3601)));
  donations.RemoveDonationPackageData(*parcel);
  EXPECT_THAT(donations.DonationPackages, IsEmpty());
}

TEST_F(StateBuckets, FurnitureIsFoundByItsCells) {
  FurnitureDefinition sofa;
  sofa.GridSize = {3, 2};
  ZoneMap& zone = State.ZoneData.ZoneMaps.emplace_back();
  const auto first = zone.AddFurnitureAtLocation("SOFA", {4, 5});
  const auto second = zone.AddFurnitureAtLocation("BED", {4, 5});
  // The size comes from the definition. From (4, 5), 3 by 2 cells cover x 4 to 6 and y 5 to 6, so
  // (6, 6) is inside and (7, 6) is not. Both pieces cover the same cells, and a search finds the
  // one added first.
  first->SetChild(sofa);
  second->SetChild(sofa);
  EXPECT_EQ(second->InstanceID, 2);
  EXPECT_EQ(zone.GetFurnitureAtLocation({6, 6}), first);
  EXPECT_EQ(zone.GetFurnitureAtLocation({7, 6}), nullptr);
  EXPECT_EQ(first->EntrancePosition(), (Vector2Int{5, 5}));
  // The cells are listed with y running fastest, so (4, 6) follows (4, 5).
  EXPECT_EQ(first->GetPositionCells()[1], (Vector2Int{4, 6}));
  EXPECT_EQ(first->ToString(), "FL(1=SOFA @ (4, 5))");

  EXPECT_FALSE(zone.RemoveFurnitureAtLocation({4, 5}, "BED")) << "the sofa was there first";
  // Removing needs the cell at which the piece was placed. Another cell that it covers is enough
  // to find it but not to remove it.
  EXPECT_FALSE(zone.RemoveFurnitureAtLocation({6, 6}));
  EXPECT_TRUE(zone.RemoveFurnitureAtLocation({4, 5}, "SOFA"));
  EXPECT_EQ(zone.Furniture.Count(), 1);
}

TEST_F(StateBuckets, ATaskCountsItsOwnEventUpToItsNumber) {
  TaskInstance task{.EventID = "PET_ANY", .EventCount = 5, .ObservedCount = 3};
  // The name must match as a whole, not just at its beginning.
  EXPECT_FALSE(task.ObserveQuestEvent("PET_ANY_ANY", 1));
  EXPECT_FALSE(task.ObserveQuestEvent("PET_ANY", 0));
  // 3 plus the largest int32_t would overflow, so the count has to stop at 5 without forming that
  // sum in 32 bits. A full task observes nothing more.
  EXPECT_TRUE(task.ObserveQuestEvent("PET_ANY", Most));
  EXPECT_EQ(task.ObservedCount, 5);
  EXPECT_FALSE(task.ObserveQuestEvent("PET_ANY", 1));
}

}  // namespace
