/*
 * Checks that NameManager picks titles, mottos and posts from lists in the "database" bundle, at
 * random or by a seed. The lists are loaded when first asked for, so answers come through
 * callbacks, which Await turns into return values. Tests also cover lists that are broken or
 * missing.
 */
#include "content/texts/name_manager.h"

#include <gmock/gmock.h>

#include "local_content_fixture.h"

namespace {

using Post = std::pair<std::string, std::string>;

class NameManagerTest : public LocalContentFixture {
 protected:
  std::string Await(const std::function<void(Callback<std::string>)>& ask) {
    std::optional<std::string> answer;
    ask([&](std::string text) { answer = text; });
    // If no answer comes, RunUntil records the failure and returns here, hence the empty text
    // below.
    RunUntil([&] { return answer.has_value(); });
    return answer.value_or("");
  }

  NameManager names{container};
};

TEST_F(NameManagerTest, PicksFromAListThatIsThenAtHand) {
  AddBundle("database", {{"Titles.json", R"({"Items":["Duchess"]})"}, {"Mottos.json", "no list"}});
  EXPECT_EQ(Await([&](auto onLoad) { names.GetRandomTitle(onLoad); }), "Duchess");
  std::string again;
  // No frames run after this call, so the answer has to come at once from the list loaded before.
  names.GetRandomTitle([&](std::string title) { again = title; });
  EXPECT_EQ(again, "Duchess");

  EXPECT_EQ(Await([&](auto onLoad) { names.GetRandomMotto(onLoad); }), "");
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Error loading data blob:"));
}

TEST_F(NameManagerTest, ASeedGivesTheSamePostAndLeavesTheGamesDrawsAlone) {
  AddBundle("database", {{"TwitterNames.json", R"({"Items":["a","b","c","d","e","f","g"]})"},
                         {"TwitterComments.json", R"({"Items":["1","2","3","4","5","6","7"]})"}});
  // Each seed is asked for twice, and its set holds one post only if both answers were the same.
  std::map<int32_t, std::set<Post>> posts;
  std::set<Post> all;
  const Random::State before = Random::Shared().GetState();
  for (const int32_t seed : {1, 2, 3, 4, 5, 1, 2, 3, 4, 5}) {
    bool isAnswered = false;
    names.GetPostFromSeed(seed, [&](const std::string& name, const std::string& comment) {
      // Inserting a post that is already there gives false, and "|| true" still marks the second
      // round as answered.
      isAnswered = posts[seed].insert({name, comment}).second || true;
      all.insert({name, comment});
    });
    RunUntil([&] { return isAnswered; });
  }
  for (const auto& [seed, same] : posts) EXPECT_EQ(same.size(), 1) << seed;
  // Shows that the seed matters: a fixed answer would pass the check above.
  EXPECT_GT(all.size(), 2);
  EXPECT_EQ(Random::Shared().GetState(), before);

  const auto ask = [&](auto onLoad) { names.GetTwitterNameFromSeed(12, onLoad); };
  EXPECT_EQ(Await(ask), Await(ask));
}

TEST_F(NameManagerTest, WithoutNamesASeedGetsNoAnswer) {
  AddBundle("database", {});
  bool isAnswered = false;
  names.GetTwitterNameFromSeed(1, [&](const std::string&) { isAnswered = true; });
  // No callback comes for an empty list, so the test waits for the log entry instead.
  RunUntil([&] { return log.Contains(LogLevel::Error, "TwitterNames list was empty"); });
  EXPECT_FALSE(isAnswered);

  std::optional<bool> hasNames;
  names.LoadTwitterNames([&](bool answer) { hasNames = answer; });
  RunUntil([&] { return hasNames.has_value(); });
  EXPECT_EQ(hasNames, false) << "who must not wait for ever asks this first";
}

}  // namespace
