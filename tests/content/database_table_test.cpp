/*
 * Checks how database tables load from bundles, answer questions and take in downloads and
 * overrides, and how DatabaseManager sets them up. A question put to a table that isn't loaded
 * waits until frames have run; after that, callbacks are called inside the call. Tests fill a
 * table through a bundle, through ReadText or through a download, and hold rows in a Maybe to see
 * that these outlive their replacement.
 */
#include <gmock/gmock.h>

#include "content/tables/database_manager.h"
#include "content/tables/quest_text_data_blob.h"
#include "engine/outside/files.h"
#include "local_content_fixture.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Snack : DatabaseRecord {
  int32_t Price = 0;
  DESCRIBE_MORE(DatabaseRecord, Price)
};

std::string Table(const std::string& rows) { return R"({"DataValid":true,"_items":[)" + rows + "]}"; }

// Two rows share the ID BONE. Asking by ID gives the first, at 5, while counts and lists keep all
// three rows.
const std::string Snacks = Table(R"({"ID":"BONE","Price":5},{"ID":"CAKE","Price":9},{"ID":"BONE","Price":7})");

class DatabaseTableTest : public LocalContentFixture {
 protected:
  static std::vector<int32_t> Prices(const std::vector<const Snack*>& rows) {
    std::vector<int32_t> prices;
    for (const Snack* row : rows) prices.push_back(row->Price);
    return prices;
  }
  void Load(DatabaseTableBase& table) {
    bool isLoaded = false;
    table.EnsureAssetLoaded([&] { isLoaded = true; });
    RunUntil([&] { return isLoaded; });
  }

  OverridableDatabaseTable<Snack> table{&bundles, &downloads, "Snacks"};
};

TEST_F(DatabaseTableTest, AnswersInTheOrderOfTheQuestionsThenInsideTheCall) {
  AddBundle("database", {{"Snacks.json", Snacks}});
  std::vector<std::string> answers;
  table.GetItemAsync("BONE", [&](auto row) { answers.push_back("item " + ToText(row->Price)); });
  table.GetCountAsync([&](int32_t count) { answers.push_back("count " + ToText(count)); });
  table.GetItemNumberAsync(3, [&](auto row) { answers.push_back(row ? "a fourth" : "no fourth"); });
  EXPECT_FALSE(table.GetItemSynchronous("BONE"));
  EXPECT_THAT(answers, IsEmpty());
  RunUntil([&] { return answers.size() == 3; });
  EXPECT_THAT(answers, ElementsAre("item 5", "count 3", "no fourth"));

  std::vector<int32_t> all, cheap;
  table.GetAllItemsAsync([&](const auto& rows) { all = Prices(rows); });
  table.GetItemsWhereAsync([](const Snack& snack) { return snack.Price < 9; },
                           [&](const auto& rows) { cheap = Prices(rows); });
  EXPECT_THAT(all, ElementsAre(5, 9, 7));
  EXPECT_THAT(cheap, ElementsAre(5, 7));
}

TEST_F(DatabaseTableTest, AnAskerThatHasGoneIsNotAnswered) {
  struct Asker : Tracked {};
  AddBundle("database", {{"Snacks.json", Snacks}});
  bool isAnswered = false;
  {
    Asker asker;
    // The callback is bound to asker, which is destroyed at the end of the block while the
    // question still waits. The table loads all the same, but the answer is dropped.
    table.GetCountAsync({asker, [&](int32_t) { isAnswered = true; }});
  }
  Load(table);
  EXPECT_FALSE(isAnswered);
}

TEST_F(DatabaseTableTest, ATableThatCantBeReadAnswersEmpty) {
  // In turn: a name that the bundle lacks, broken JSON, rows marked as invalid, and a list where
  // an object is expected.
  for (const std::string text : {"", "{", R"({"DataValid":false,"_items":[{"ID":"BONE"}]})", "[1]"}) {
    DatabaseTable<Snack> broken{&bundles, nullptr, text.empty() ? "Nowhere" : "Snacks"};
    AddBundle("database", {{"Snacks.json", text}});
    // Makes the load read the file just written and not what an earlier round opened.
    bundles.UnloadAllAssetBundles();
    Load(broken);
    bool isAnswered = false;
    broken.GetItemAsync("BONE", [&](auto row) { isAnswered = !row; });
    EXPECT_TRUE(isAnswered) << text;
    EXPECT_EQ(broken.Count(), 0) << text;
  }
}

TEST_F(DatabaseTableTest, QuestTextsThatAreInvalidServeUntilTheyAreReadAgain) {
  QuestTextDataBlob texts{&bundles, nullptr, "Letters"};
  // Each call replaces the file and asks again. Invalid texts are used, so the count is 1, but
  // read anew next time; once valid ones are in, the empty list that follows isn't read and the
  // count stays at 2.
  const auto countAfter = [&](const std::string& file) {
    AddBundle("database", {{"Letters.json", file}});
    bundles.UnloadAllAssetBundles();
    bool isAnswered = false;
    texts.EnsureLoaded([&] { isAnswered = true; });
    RunUntil([&] { return isAnswered; });
    return texts.Count();
  };
  EXPECT_EQ(countAfter("{"), 0);
  EXPECT_EQ(countAfter(R"({"bodyTexts":[{}]})"), 1);
  EXPECT_EQ(countAfter(R"({"DataValid":true,"bodyTexts":[{},{}]})"), 2);
  EXPECT_EQ(countAfter(R"({"DataValid":true,"bodyTexts":[]})"), 2) << "valid ones are read once";

  Files::Write(folder + "/letters.json", R"({"DataValid":true,"bodyTexts":[{}]})");
  EXPECT_EQ(QuestTextDataBlob::FromFile(folder + "/letters.json").Count(), 1);
  EXPECT_EQ(QuestTextDataBlob::FromFile(folder + "/none.json").Count(), 0);
}

TEST_F(DatabaseTableTest, ABundleThatCouldntBeFetchedIsAskedForAgain) {
  AddBundle("database", {});
  // The bundle was added but its file is gone, so the load fails. PreloadData must finish all the
  // same, and the failure mustn't count as loaded, or Load below would leave the table empty.
  std::filesystem::remove(folder + "/database");
  bool isOver = false;
  struct Host : Tracked {
    Task Preload(DatabaseTableBase* table, bool* isOver) {
      co_await table->PreloadData();
      *isOver = true;
    }
  } host;
  Frame::Tasks().Start(host, host.Preload(&table, &isOver));
  RunUntil([&] { return isOver; });
  EXPECT_EQ(table.Count(), 0);

  AddBundle("database", {{"Snacks.json", Snacks}});
  Load(table);
  EXPECT_EQ(table.Count(), 3);
}

TEST_F(DatabaseTableTest, ADownloadTakesThePlaceOfTheRowsButNotOfThoseHeld) {
  AddBundle("database", {{"Snacks.json", Snacks}});
  Load(table);
  const Maybe<const Snack> held = table.GetItemSynchronous("CAKE");

  // A table that says it is valid but has no rows is refused as well. The rows in use stay the
  // very same objects, as the comparison of pointers shows.
  const std::pair<std::string, std::string> unusables[] = {{Table(""), "Downloaded database invalid at Snacks"},
                                                           {"{", "Unable to read the downloaded DB Table Snacks"}};
  for (const auto& [unusable, error] : unusables) {
    Download({{"Snacks", unusable}});
    table.UpdateDatabaseFromDLC();
    EXPECT_TRUE(log.Contains(LogLevel::Error, error)) << unusable;
    EXPECT_EQ(table.GetItemSynchronous("CAKE").Get(), held.Get());
  }
  Download({{"Snacks", Table(R"({"ID":"CAKE","Price":1})")}});
  table.UpdateDatabaseFromDLC();
  EXPECT_EQ(table.GetItemSynchronous("CAKE")->Price, 1);
  // A download replaces the whole table: three rows become one. The held row keeps its old price.
  EXPECT_EQ(table.Count(), 1);
  EXPECT_EQ(held->Price, 9);
}

TEST_F(DatabaseTableTest, OverridesTakeTheFirstRowsPlaceUntilTheyGo) {
  table.ReadText(Snacks);
  const auto make = [](std::string id, int32_t price) {
    Snack snack;
    snack.ID = std::move(id);
    snack.Price = price;
    return snack;
  };
  const auto prices = [&] { return Prices(table.GetAllItemsSynchronous()); };
  const std::vector<Snack> overrides = {make("CAKE", 1), make("PIE", 2)};
  table.UnloadOverrides({make("CAKE", 1)});  // an event that ended while the game was closed
  // Nothing was loaded to take away, yet the row goes to the end: 5, 9, 7 becomes 5, 7, 9.
  EXPECT_THAT(prices(), ElementsAre(5, 7, 9));
  // The override of CAKE pushes out the row at 9, and both overrides are added at the end. Once
  // they go, CAKE comes back at 9, while PIE has no row of its own and disappears, except for
  // whoever holds it.
  table.LoadOverrides(overrides);
  EXPECT_THAT(prices(), ElementsAre(5, 7, 1, 2));
  const Maybe<const Snack> held = table.GetItemSynchronous("PIE");
  table.UnloadOverrides(overrides);
  EXPECT_THAT(prices(), ElementsAre(5, 7, 9));
  EXPECT_FALSE(table.GetItemSynchronous("PIE"));
  EXPECT_EQ(held->Price, 2);

  // Only the first BONE, at 5, gives way; the second, at 7, stays.
  table.LoadOverrides({make("BONE", 3)});
  EXPECT_THAT(prices(), ElementsAre(7, 9, 3));
}

TEST_F(DatabaseTableTest, GivesObjectsTheirRows) {
  struct Guest : Tracked, IDBPopulator<Snack> {
    explicit Guest(std::string wish) : wish(std::move(wish)) {}
    std::string GetChildID() const override { return wish; }
    void SetChild(const Snack& row) override { snack = &row; }
    std::string ToString() const override { return "Guest(" + wish + ")"; }
    std::string wish;
    Maybe<const Snack> snack;
  };
  table.ReadText(Snacks);
  Guest first("CAKE"), second("SOUP");
  int answers = 0;
  // The guest without a row comes first, so this shows that a miss neither warns nor stops the
  // others. For a single object the same miss does warn. Each call reports its end once, hence 2.
  table.PopulateChildren({Handle<IDBPopulator<Snack>>(&second), Handle<IDBPopulator<Snack>>(&first)},
                         [&] { ++answers; });
  EXPECT_EQ(first.snack->Price, 9);
  EXPECT_FALSE(log.Contains(LogLevel::Warning, ""));
  table.PopulateChild(Handle<IDBPopulator<Snack>>(&second), [&] { ++answers; });
  EXPECT_TRUE(
      log.Contains(LogLevel::Warning, "Unable to populate child record Guest(SOUP). Searched through 3 records"));
  EXPECT_FALSE(second.snack);
  EXPECT_EQ(answers, 2);
}

TEST_F(DatabaseTableTest, TheDatabaseIsSetUpAlsoWithoutContent) {
  DatabaseManager database(container);
  std::vector<std::string> calls;
  database.WhenSetupComplete([&] { calls.push_back("told"); });
  database.SetupDatabase([&] { calls.push_back("first"); });
  database.SetupDatabase([&] { calls.push_back("second"); });
  // The second call finds the setup running and answers at once without waiting for it. When the
  // setup ends, its own callback comes before the one from WhenSetupComplete, though that was
  // registered earlier.
  EXPECT_THAT(calls, ElementsAre("second"));
  RunUntil([&] { return database.SetupComplete(); });
  database.WhenSetupComplete([&] { calls.push_back("at once"); });
  EXPECT_THAT(calls, ElementsAre("second", "first", "told", "at once"));
}

TEST_F(DatabaseTableTest, TakesUpWhatWasDownloadedAfterAStartWithoutNetwork) {
  DatabaseManager database(container);
  database.SetupDatabase({});
  RunUntil([&] { return database.SetupComplete(); });
  Download({{"ShopPack", R"({"DataValid":true,"_items":[{"ID":"NEW","RewardTypeString":"SC"}]})"}});
  // The first setup ended without this file; this one must take it in within the call, as no frame
  // runs before the check.
  database.SetupDatabase({});
  EXPECT_TRUE(database.ShopPacks.GetItemSynchronous("NEW"));
}

TEST_F(DatabaseTableTest, TakesUpAFileThatArrivesAtALaterRetrieval) {
  DatabaseManager database(container);
  Download({{"ShopPack", ""}});  // listed, but its download failed
  database.SetupDatabase({});
  RunUntil([&] { return database.SetupComplete(); });
  for (const std::string id : {"NEW", "NEWER"}) {
    Download({{"ShopPack", Table(R"({"RewardTypeString":"SC","ID":")" + id + "\"}")}});
    database.SetupDatabase({});
    const auto row = database.ShopPacks.GetItemSynchronous(id);
    EXPECT_TRUE(row) << id;
    database.SetupDatabase({});
    EXPECT_EQ(database.ShopPacks.GetItemSynchronous(id).Get(), row.Get()) << "it isn't read again in every scene";
  }
}

TEST_F(DatabaseTableTest, AfterAResetTablesLoadAnewAndHeldRowsStay) {
  AddBundle("database", {{"Guidance.json", Table(R"({"ID":"PACKED"})")}});
  DatabaseManager database(container);
  database.Guidance.ReadText(Table(R"({"ID":"OLD"})"));
  const auto held = database.Guidance.GetItemSynchronous("OLD");
  // The reset empties the table and lets it load again, this time from the bundle. The held row
  // outlives it.
  database.ResetManager();
  EXPECT_EQ(database.Guidance.Count(), 0);
  Load(database.Guidance);
  EXPECT_TRUE(database.Guidance.GetItemSynchronous("PACKED"));
  EXPECT_EQ(held->ID, "OLD");
}

}  // namespace
