/*
 * Checks that a game's state survives being read from and written to JSON without a change, also
 * when read over a state that already holds something, and that a reset state is written like a
 * new one.
 */
#include "app/state/game_local_data.h"
#include "engine/core/document.h"
#include "tests/game/state_fixture.h"

namespace {

using testing::Test;

// Stored games rely on every name and on the order; the file was written by hand.
TEST(StateFormat, AStoredGameIsReadAndWrittenWhole) {
  // Parsing and writing once removes the spacing of the file, so that only names, values and order
  // are compared.
  const std::string stored = Document::Parse(StoredGame(15)).ToJson();
  GameServerData state;
  state.FromJson(stored);
  EXPECT_EQ(state.ToJson(), stored);

  state.GenerateDefaultState();
  state.FromJson(stored);
  EXPECT_EQ(state.ToJson(), stored) << "after a reset";
}

TEST(StateFormat, AResetGameIsANewOneAndStaysSoWhenLoaded) {
  // Both states are reset at the same fixed time, or the times they store could differ.
  DateTime::SetUtcNow(DateTime(2026, 1, 11, 12, 0, 0, DateTimeKind::Utc));
  GameServerData fresh, played;
  fresh.ResetState();
  played.FromJson(StoredGame(15));
  played.ShouldResetStateOnLoad = true;
  const ZoneMap* zone = &played.ZoneData.ZoneMaps.front();
  const DogsList* dogs = &played.DogData.ActiveDogs;
  EXPECT_NE(zone, nullptr);
  played.ResetState();
  // The reset happens in place, so references to the list of dogs stay valid.
  EXPECT_EQ(dogs, &played.DogData.ActiveDogs);

  // What a reset keeps on purpose.
  played.Currencies.ZurudePoints = played.Currencies.LastHCTransaction = 0;
  played.Currencies.HCServerBalanceSetup = false;
  played.RecipeData.NewKitchenRecipe = false;
  played.ZoneData.CurrentZoneZoomScale = 0;
  played.ShopData.LastRotatingBundleRefresh = fresh.ShopData.LastRotatingBundleRefresh;
  played.ShopData.RotatingPackSeed = 0;
  played.ShopData.RotatingBundles.Clear();
  EXPECT_EQ(played.ToJson(), fresh.ToJson());
  DateTime::SetUtcNow(std::nullopt);
}

}  // namespace
