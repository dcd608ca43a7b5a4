/*
 * Checks which dog items count as unlocked, and how animations translate into names and back. The
 * item test fills the game's tables with three items and one milestone, whose IDs decide the
 * outcome: a bare ID, one with SHOP_ and one with GACHA_ open separate lists. The mapping test
 * needs no running game.
 */
#include "dogs/model/dog_item_manager.h"

#include "content/tables/database_manager.h"
#include "dogs/model/dog_animation_mapping.h"
#include "engine/core/data/enums.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/game_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> IDsOf(auto&& items) {
  std::vector<std::string> ids;
  for (const DogItem* item : items) ids.push_back(item->ID);
  return ids;
}

using DogItemManagerTest = GameTest;

TEST_F(DogItemManagerTest, ShopAndBoxesHaveUnlocksOfTheirOwnWhichAreReadWhenAListIsWalked) {
  Play("enter");
  auto& tables = Get<DatabaseManager>();
  tables.DogItems.ReadText(R"({"DataValid": true, "_items": [{"ID": "A", "ItemTypeString": "Toy"},
      {"ID": "B", "ItemTypeString": "Toy"}, {"ID": "C", "ItemTypeString": "Food"}]})");
  tables.MilestoneUnlocks.ReadText(R"({"DataValid": true, "_items": [{"ID": "M", "Unlocks": [
      {"ID": "A"}, {"ID": "SHOP_B"}, {"ID": "SHOP_C"}, {"ID": "GACHA_C"}]}]})");
  const auto items = Scenes::Current().GetContainer().Make<DogItemManager>();
  EXPECT_THROW(items->GetItem("A"), InvalidOperationError);
  items->Setup({});

  // Fetched before the milestone opens and walked after it; a list filled at once would be empty
  // here.
  auto toys = items->GetUnlockedItemsOfType(DogItemTypes::Toy);
  Get<UnlockManager>().UnlockMilestoneTemp("M");
  EXPECT_THAT(IDsOf(toys), ElementsAre("A"));
  EXPECT_THAT(IDsOf(items->GetUnlockedShopItems()), ElementsAre("B", "C"));
  EXPECT_THAT(IDsOf(items->GetUnlockedGachaItemsOfType(DogItemTypes::Food)), ElementsAre("C"));
  std::vector<std::string> onSale;
  // The callback form answers from the shop's unlocks: B, where GetUnlockedItemsOfType gives A for
  // the same type.
  items->GetUnlockedItemsOfTypeAsync(DogItemTypes::Toy, [&](const auto& found) { onSale = IDsOf(found); });
  EXPECT_THAT(onSale, ElementsAre("B"));
}

TEST(DogAnimationMapping, EachAnimationHasANameOfItsOwnAndWhatIsUnknownSleeps) {
  std::set<std::string_view> names;
  for (const DogAnimations animation : AllValues<DogAnimations>()) names.insert(DogAnimationMapping::Map(animation));
  // Two animations sharing a name would leave the set smaller than the enum.
  EXPECT_EQ(names.size(), AllValues<DogAnimations>().size());
  EXPECT_EQ(DogAnimationMapping::Map(static_cast<DogAnimations>(47)), "Lie_Front/Sleep");
  const LogRecorder log;
  EXPECT_EQ(DogAnimationMapping::GetAnimation("Greet"), DogAnimations::Greet);
  // The lookup is case-sensitive, so this misses Greet, falls back to sleep and leaves a warning
  // for the recorder made beforehand.
  EXPECT_EQ(DogAnimationMapping::GetAnimation("greet"), DogAnimations::LieFrontSleep);
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Unable to find DogAnimation greet"));
}

}  // namespace
