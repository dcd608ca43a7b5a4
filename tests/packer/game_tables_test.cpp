/*
 * Loads the real tables from assets/tables and holds them against one another: stories against
 * levels, rewards against what players are shown, constants against what the code asks for. The
 * fixture reads all tables anew for each test, so a table that can't be read fails all of them.
 * The path is relative, so the tests have to run in the folder that holds assets.
 */
#include <gmock/gmock.h>

#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "tools/pack/tables.h"

namespace {

// The tables as the game will read them.
class GameTables : public testing::Test {
 protected:
  GameTables() {
    // Names of the files that no table has claimed yet. A table takes its own out; erase gives 0
    // if there is no such file or another table has taken it, and what is left at the end belongs
    // to nobody.
    std::set<std::string> files;
    for (const auto& file : std::filesystem::directory_iterator("assets/tables"))
      if (file.path().extension() == ".json") files.insert(file.path().stem().string());
    std::vector<DatabaseTableBase*> tables = database.Tables();
    tables.push_back(&database.QuestTextDataBlob);
    for (DatabaseTableBase* table : tables) {
      EXPECT_EQ(files.erase(table->AssetName()), 1) << table->AssetName();
      // Goes through the packer's ReadTable first, so the table gets the packed form and not the
      // text as it was written.
      table->ReadText(ReadTable("assets/tables/" + table->AssetName() + ".json").stored);
      EXPECT_GT(table->Count(), 0) << table->AssetName();
    }
    EXPECT_THAT(files, testing::IsEmpty()) << "no table reads these";
    // Reading may complain in the log without failing, so a line of any level but Plain counts as
    // a failure.
    for (const LogLine& line : log.Lines())
      if (line.level != LogLevel::Plain) ADD_FAILURE() << line.text;
  }

  // Stands before the database, so that it exists while that is constructed.
  LogRecorder log;
  DatabaseManager database;
};

TEST_F(GameTables, EveryDogHasAStoryForEachOfItsLevels) {
  for (const DogDescription* dog : database.DogDescriptions.GetAllItemsSynchronous()) {
    std::set<int32_t> levels;
    for (const DogYarn* story : database.DogYarns.GetAllItemsSynchronous())
      if (story->DogID == dog->ID && story->IsStoryYarn) levels.insert(story->UnlockLevel);
    // Both ends count: a dog with a highest level of 10 needs stories for the eleven levels from 0
    // to 10.
    for (int32_t level = 0; level <= dog->MaxLevel(); ++level) EXPECT_TRUE(levels.contains(level)) << dog->ID << level;
    EXPECT_EQ(*levels.rbegin(), dog->MaxLevel()) << "nobody reaches the last story of " << dog->ID;
  }
}

// A list that is written from level 1 on makes every level cost what the next one should.
TEST_F(GameTables, AFriendshipsListBeginsWithLevelZero) {
  for (const DogDescription* dog : database.DogDescriptions.GetAllItemsSynchronous())
    EXPECT_EQ(dog->GetXpRequirementForLevel(0), 0) << dog->ID;
}

TEST_F(GameTables, TheDogsCanEarnWhatTheLastLevelNeeds) {
  const auto levels = database.SanctuaryLevels.GetAllItemsSynchronous();
  for (std::size_t i = 0; i < levels.size(); ++i) {
    // The rows must be in order, without gaps and beginning with level 1, and the XP must rise
    // from each to the next.
    EXPECT_EQ(levels[i]->LevelNum, static_cast<int32_t>(i) + 1);
    if (i > 0) EXPECT_GT(levels[i]->XP, levels[i - 1]->XP) << levels[i]->ID;
  }
  // Adds up what all levels of all dogs take. Level 0 is left out, as it costs nothing by the test
  // above.
  int64_t loyalty = 0;
  for (const DogDescription* dog : database.DogDescriptions.GetAllItemsSynchronous())
    for (int32_t level = 1; level <= dog->MaxLevel(); ++level) loyalty += dog->GetXpRequirementForLevel(level);
  // Leaves a fifth to spare: if the last level needs 1000, the dogs must be able to earn more than
  // 1200.
  EXPECT_GT(loyalty, levels.back()->XP * 1.2);
}

TEST_F(GameTables, WhatPlayersSeeTheyCanHave) {
  // Gathers the IDs that anything gives away, whatever their kind. An ID that is no dog, outfit or
  // piece does no harm, since the set is only asked for those.
  std::set<std::string> given = {"DOG001", "Wall_Sage_Sprigs", "Floor_Oak_Boards"};  // came with the house
  const auto add = [&](const std::vector<RewardBundleItem>& rewards) {
    for (const RewardBundleItem& reward : rewards) given.insert(reward.ItemID);
  };
  for (const RewardBundle* bundle : database.RewardBundles.GetAllItemsSynchronous()) add(bundle->Payload);
  for (const EmailEntryData* mail : database.BespokeEmailEntries.GetAllItemsSynchronous()) add(mail->Rewards);
  for (const ShopPackDefinition* pack : database.ShopPacks.GetAllItemsSynchronous()) given.insert(pack->RewardID);
  for (const Recipe* recipe : database.Recipes.GetAllItemsSynchronous()) given.insert(recipe->Outcome);
  for (const auto* hole : database.LuckyDiggingRewards.GetAllItemsSynchronous()) given.insert(hole->RewardID);

  for (const DogDescription* dog : database.DogDescriptions.GetAllItemsSynchronous())
    EXPECT_TRUE(given.contains(dog->ID)) << dog->ID;
  for (const SkinDefinition* skin : database.SkinDefinitions.GetAllItemsSynchronous())
    EXPECT_TRUE(given.contains(skin->ID)) << skin->ID;
  for (const FurnitureDefinition* piece : database.FurnitureDefinitions.GetAllItemsSynchronous())
    EXPECT_TRUE(given.contains(piece->ID) || !piece->IsPlayerPlaceable) << piece->ID;
}

// The heart of a level whose gift has an outfit is marked in the dog book.
TEST_F(GameTables, AStorySaysWhetherItsGiftHasAnOutfit) {
  for (const DogYarn* story : database.DogYarns.GetAllItemsSynchronous()) {
    const auto dog = database.DogDescriptions.GetItemSynchronous(story->DogID);
    // Stops the test here, because the next line needs the dog.
    ASSERT_TRUE(dog) << story->ID;
    const auto gift = database.RewardBundles.GetItemSynchronous(dog->GetRewardForLevel(story->UnlockLevel));
    // Holds in both directions: a story without a gift, or with a gift that has no outfit, must
    // not claim one.
    EXPECT_EQ(story->HasSkinUnlock,
              gift && std::ranges::count(gift->Payload, RewardTypes::DogSkin, &RewardBundleItem::RewardType) > 0)
        << story->ID;
  }
}

TEST_F(GameTables, TheCatFindsThingsThatItCanAfford) {
  const auto items = database.DogItems.GetAllItemsSynchronous();
  for (const VideoCatRewardData* reward : database.VideoCatRewards.GetAllItemsSynchronous())
    if (reward->Type == "ChancePool")
      EXPECT_GT(std::ranges::count_if(items, [&](const DogItem* item) { return item->DefaultCostSC < reward->Value; }),
                static_cast<std::ptrdiff_t>(items.size() / 2));
}

TEST_F(GameTables, EveryConstantIsThere) {
  ConstantsManager constants(database);
  constants.ImportConstantsAsync();
  EXPECT_FALSE(log.Contains(LogLevel::Warning, "Unknown GameConstant"));
  EXPECT_GT(constants.Display.GridPixelSizeX, 0);
  std::set<std::string> rows;
  // The keys are in capitals, so the rows' IDs are brought to the same form before they are
  // compared.
  for (const GameConstant* row : database.GameConstants.GetAllItemsSynchronous()) rows.insert(ToUpper(row->ID));
  // Finds both kinds of mismatch: a key without a row erases nothing, and a row without a key is
  // left over.
  for (const std::string_view key : constants.Keys()) EXPECT_EQ(rows.erase(std::string(key)), 1) << key;
  EXPECT_THAT(rows, testing::IsEmpty()) << "these change nothing in the game";
}

}  // namespace
