/*
 * Checks how rows are read from JSON and what they work out from their columns. Read fills a fresh
 * row, and the tests look at the values that text columns turn into, at the defaults for missing
 * or unknown ones and at the warnings logged. Later tests use whole rows: reward pools, email
 * chains, quests with an end time and the text pieces for quest messages. Several rows are written
 * and read again, to show that what they worked out is kept.
 */
#include <gmock/gmock.h>

#include "content/rows/dogs/dog_story_image.h"
#include "content/rows/id_to_type.h"
#include "content/rows/rewards/minigame_reward.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/values/random.h"

namespace {

using testing::ElementsAre;

// Columns that the JSON leaves out keep the values of a new row.
template <class T>
T Read(std::string_view json) {
  T row;
  ReadJson(json, row);
  return row;
}

TEST(Rows, TextColumnsBecomeTheirValuesAndUnknownOnesAreReported) {
  // An empty or absent text gives the default silently, while an unknown one gives the same
  // default and a warning. Case counts: "rare" isn't "Rare".
  struct Case {
    std::string json;
    DogItemTypes type;
    Rarities rarity;
    bool isReported;
  };
  for (const auto& [json, type, rarity, isReported] : std::vector<Case>{
           {R"({"ItemTypeString":"Toy","_rarityString":"Rare"})", DogItemTypes::Toy, Rarities::Rare, false},
           {R"({"ItemTypeString":""})", DogItemTypes::Other, Rarities::None, false},
           {R"({"ItemTypeString":"Hat"})", DogItemTypes::Other, Rarities::None, true},
           {R"({"_rarityString":"rare"})", DogItemTypes::Other, Rarities::None, true}}) {
    const LogRecorder log;
    const auto item = Read<DogItem>(json);
    EXPECT_EQ(item.ItemType, type) << json;
    EXPECT_EQ(item.Rarity, rarity) << json;
    EXPECT_EQ(log.Contains(LogLevel::Warning, "in DogItem record"), isReported) << json;
  }
  const LogRecorder log;
  EXPECT_EQ(Read<ShopPackDefinition>(R"({"ID":"P","RewardTypeString":"Hat"})").RewardType, RewardTypes::Unknown);
  // The level number comes from the ID, so 12 wins over the 3 in its own column.
  EXPECT_EQ(Read<SanctuaryLevel>(R"({"ID":"12","LevelNum":3})").LevelNum, 12);
  // An unknown name is left out of the list and the known ones stay.
  const auto sofa = Read<FurnitureDefinition>(R"({"_allowedIdleAnimationStrings":["SitFrontIdle","Moonwalk"]})");
  EXPECT_THAT(sofa.AllowedIdleAnimations, ElementsAre(DogAnimations::SitFrontIdle));
}

TEST(Rows, ThoseWithoutATableAreReadLikeTheOthers) {
  const LogRecorder log;
  EXPECT_EQ(Read<IDToType>(R"({"id":"RED","idTypeString":"DogSkin"})").IDType, IDType::DogSkin);
  // The text column decides even when it is empty, so the stored 64 is lost. Here an empty text is
  // reported, unlike in DogItem above.
  EXPECT_EQ(Read<IDToType>(R"({"id":"RED","IDType":64,"idTypeString":""})").IDType, IDType{});
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "in ID to type record: RED-."));
  EXPECT_EQ(Read<MinigameReward>(R"({"DogID":"D","ItemID":"I","Affection":3})").ToString(), "MinigameReward(D,I)=L:3");
  EXPECT_EQ(Read<DogStoryImage>(R"({"SpriteID":"S"})").SpriteID, "S");
}

TEST(Rows, AColourNeedsAllFourParts) {
  // With three parts the colour isn't filled in halfway but stays at its default.
  EXPECT_EQ(Read<DogItem>(R"({"defaultColorRGB":[1,0,0]})").DefaultColor, Color());
  EXPECT_EQ(Read<DogItem>(R"({"defaultColorRGB":[1,0,0,0.5]})").DefaultColor, (Color{1, 0, 0, 0.5f}));
}

TEST(Rows, ADogsLevelsBeyondTheListsGetTheNearestEntry) {
  // Charges are counted from level 1: level 2 gives the second entry, 99 the last, and 0 or less
  // the first. INT32_MIN is among the cases because taking one off it would overflow. An empty
  // list gives 0. Rewards are different: they need the exact level, so level 3 has none.
  const auto dog = Read<DogDescription>(R"({"MaxFeedCharges":[1,2,3],"_xpGainPerLevel":[10,20],
                                           "ChapterRewardBundleIDs":[{"Level":2,"RewardBundle":"BOWL"}]})");
  for (const auto& [level, charges] : {std::pair(0, 1), {1, 1}, {2, 2}, {99, 3}, {INT32_MIN, 1}})
    EXPECT_EQ(dog.MaxFeedChargesForLevel(level), charges) << level;
  EXPECT_EQ(dog.GetXpRequirementForLevel(-1), 10);
  EXPECT_EQ(dog.GetXpRequirementForLevel(2), 20);
  EXPECT_EQ(DogDescription().GetXpRequirementForLevel(0), 0);
  EXPECT_EQ(dog.GetRewardForLevel(2), "BOWL");
  EXPECT_EQ(dog.GetRewardForLevel(3), "");
}

TEST(Rows, ASkinIsNamedWithItsDog) {
  // The part after the bar is the skin, and an ID without a bar is taken whole.
  EXPECT_EQ(Read<SkinDefinition>(R"({"ID":"DOG001|Hat01"})").SkinID(), "Hat01");
  EXPECT_EQ(Read<SkinDefinition>(R"({"ID":"Hat01"})").SkinID(), "Hat01");
}

TEST(Rows, RewardsKeepTheirKindWhenStored) {
  const RewardBundleItem reward("DOG001", 1, RewardTypes::Dog);
  const auto again = Read<RewardBundleItem>(WriteJson(reward));
  EXPECT_EQ(again.RewardType, RewardTypes::Dog);
  EXPECT_EQ(again.ToString(), "Dog.DOG001x1");
}

TEST(PropertyDictionary, StoredListsAreMadeToFit) {
  // There are three values for four keys, so the last key is dropped. The second "flavour" gets a
  // new name, because keys must differ and its value would be lost otherwise.
  const auto read =
      Read<PropertyDictionary>(R"({"keys":["flavour","colour","flavour","more"],"values":["a","b","c"]})");
  EXPECT_THAT(read.Keys(), ElementsAre("flavour", "colour", "flavour_2"));
  EXPECT_THAT(read.Values(), ElementsAre("a", "b", "c"));

  // Setting "flavour" twice keeps the later value, "a". The pairs go in in another order than they
  // were read, and the two still count as equal.
  PropertyDictionary other;
  for (const auto& [key, value] : {std::pair("flavour_2", "c"), {"colour", "b"}, {"flavour", "x"}, {"flavour", "a"}})
    other.Set(key, value);
  EXPECT_EQ(read, other);
  EXPECT_TRUE(other.Remove("colour"));
  EXPECT_FALSE(other.Remove("colour"));
  EXPECT_NE(read, other);
}

TEST(RandomPoolReward, DrawsOnceFromEachThreadByWeight) {
  // In thread 0 an entry without an item has weight 1 against 3 for the coins, so coins come in 3
  // of 4 draws. In thread 4 the weight of 0 rules out CAKE, so BONE is certain. Threads are drawn
  // in order, which puts BONE last, and two rewards mean that coins came as well.
  const auto pool = Read<RandomPoolReward>(R"({"ID":"POOL","Payload":[
      {"ThreadIndex":0,"Items":[{"Weight":1},{"ItemTypeString":"SC","ItemID":"coins","ItemCount":5,"Weight":3}]},
      {"ThreadIndex":4,"Items":[{"ItemTypeString":"Item","ItemID":"BONE","ItemCount":1,"Weight":1},
                                {"ItemTypeString":"Item","ItemID":"CAKE","ItemCount":1,"Weight":0}]}]})");
  // The fixed seed makes every run draw the same, so the margin of 100 around 3000 can't fail by
  // chance.
  Random::Shared().Seed(1);
  int coins = 0;
  constexpr int Draws = 4000;
  for (int i = 0; i < Draws; ++i) {
    const auto rewards = pool.GetRewardsFromPool();
    ASSERT_LE(rewards.size(), 2);
    ASSERT_EQ(rewards.back().ItemID, "BONE");
    coins += rewards.size() == 2;
  }
  EXPECT_NEAR(coins, Draws * 3 / 4, 100);
  // Counts the entries with an item, not their amounts: coins, BONE and CAKE.
  EXPECT_EQ(pool.TotalItemCount(), 3);
  EXPECT_TRUE(pool.GetThread(0)->HasEmptyReward());
  // Threads are found by their ThreadIndex, not by their place in the list; the second one has
  // index 4.
  EXPECT_FALSE(pool.GetThread(1));
}

TEST(RandomPoolReward, AThreadWithoutWeightsGivesNothing) {
  const LogRecorder log;
  // One thread has an item but no weight, the other no items. Neither may give a reward, and the
  // error names the pool.
  const auto pool = Read<RandomPoolReward>(R"({"ID":"POOL","Payload":[{"Items":[{"ItemID":"BONE"}]},{"Items":[]}]})");
  EXPECT_TRUE(pool.GetRewardsFromPool().empty());
  EXPECT_TRUE(log.Contains(LogLevel::Error, "RandomPoolRewardItem couldn't be generated from pool POOL!"));
}

TEST(RandomPoolReward, CountsTheFewestAndTheMost) {
  // Each thread gives one of its items, so the fewest are 2 + 1 and the most 5 + 1. The thread
  // without items adds nothing.
  const auto pool = Read<RandomPoolReward>(R"({"Payload":[
      {"Items":[{"ItemID":"A","ItemCount":5},{"ItemID":"B","ItemCount":2}]},{"Items":[{"ItemID":"C","ItemCount":1}]},{}]})");
  EXPECT_EQ(pool.GetMinItemCount(), 3);
  EXPECT_EQ(pool.GetMaxItemCount(), 6);
}

TEST(EmailChain, IsUnreadWhenItMoves) {
  auto chain = Read<EmailChain>(R"({"EmailEntries":["A","B","C"],"IsRead":true})");
  // The chain is at position 0 already, so this isn't a move and it stays read. Positions count
  // from zero, which makes 2 the entry "C".
  chain.SetLastActivatedPosition(0);
  EXPECT_TRUE(chain.IsRead);
  chain.SetLastActivatedPosition(2);
  EXPECT_FALSE(chain.IsRead);
  EXPECT_EQ(chain.CurrentEntryID(), "C");
}

TEST(QuestInstance, EndsWhenItsRowSays) {
  // "time" adds a span to the moment of cloning, so one day from noon on 1 March is noon on 2
  // March. A date stands for itself, with or without the word "Date". Blank text means no end,
  // held as the greatest date.
  const DateTime noon(2026, 3, 1, 12);
  for (const auto& [text, end] : {std::pair("", DateTime::MaxValue()),
                                  {" ", DateTime::MaxValue()},
                                  {"time 1.00:00:00", DateTime(2026, 3, 2, 12)},
                                  {"Date 2026-12-24T18:00:00", DateTime(2026, 12, 24, 18)},
                                  {"12/24/2026 18:00:00", DateTime(2026, 12, 24, 18)}}) {
    const auto row =
        Read<QuestInstance>(R"({"ID":"CAKE","ChainID":"C","Type":1,"EndTimeString":")" + std::string(text) + R"("})");
    // The clone is written and read again, since its end time has to outlast a save without being
    // worked out anew.
    const auto stored = Read<QuestInstance>(WriteJson(row.Clone(noon)));
    EXPECT_EQ(stored.EndTime, end) << text;
    EXPECT_EQ(stored.CreatedTime, noon);
    EXPECT_EQ(stored.Type, QuestType::Story);
    EXPECT_EQ(stored.IsLimitedTime(), end != DateTime::MaxValue());
  }
  // A text that can't be understood throws, as a quest without an end would hide the mistake.
  EXPECT_THROW(Read<QuestInstance>(R"({"EndTimeString":"time soon"})").Clone(noon), InvalidDataError);
  EXPECT_THROW(Read<QuestInstance>(R"({"EndTimeString":"soon"})").Clone(noon), InvalidDataError);
}

TEST(QuestTextDataBlob, FindsThePiecesThatSuitTheSender) {
  DatabaseManager database;
  auto& texts = database.QuestTextDataBlob;
  // A body must match the task, the personality and the formality. The prefix DOG lists neither
  // personality nor formality and so suits every sender.
  texts.ReadText(R"({"DataValid":true,"bodyTexts":[
      {"_text":"DRY","_personalities":["Dry"],"_formalities":["Casual"],"_taskTypeID":"PET"},
      {"_text":"GLAD","_personalities":["Cheerful"],"_formalities":["Casual"],"_taskTypeID":"PET"},
      {"_text":"OTHER","_personalities":["Dry"],"_formalities":["Casual"],"_taskTypeID":"FEED"}],
    "prefixTexts":[{"_text":"DOG","_contextString":"Dog"},
      {"_text":"ANY","_personalities":["Dry"],"_formalities":["Casual"],"_contextString":"Any"},
      {"_text":"STIFF","_personalities":["Dry"],"_formalities":["Formal"],"_contextString":"Any"}],"suffixTexts":[]})");
  const std::vector<std::string> dry = {"Dry"}, casual = {"Casual"};
  const auto keys = [](const auto& pieces) {
    std::vector<std::string> texts;
    for (const auto* piece : pieces) texts.push_back(piece->Text);
    return texts;
  };
  EXPECT_THAT(keys(texts.GetBodyTextFor("PET", dry, casual)), ElementsAre("DRY"));
  EXPECT_THAT(keys(texts.GetBodiesForTaskType("PET")), ElementsAre("DRY", "GLAD"));
  // ANY is found for a dog as well, because the context "Any" fits. STIFF has that context too but
  // is left out for its formality.
  EXPECT_THAT(keys(texts.GetPrefixTextFor(TaskContext::Dog, dry, casual)), ElementsAre("DOG", "ANY"));
  // Gathered from bodies and prefixes together, each named once: "Formal" occurs only in a prefix.
  EXPECT_THAT(texts.GetAllStoredFormalities(), ElementsAre("Casual", "Formal"));
  EXPECT_THAT(texts.GetPersonalitiesForTaskType("FEED"), ElementsAre("Dry"));
}

}  // namespace
