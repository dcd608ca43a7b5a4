/*
 * Plays the game's own streams with a simulated player and checks that they ask only for what a
 * level has, fit the screens, pay back their toys and are won or lost at the intended power.
 * ForEachLevel walks the levels upwards in one saved game and hands each level's streams to a
 * check. PlayAt turns a config and a seed into a stream, starts it and lets time pass between the
 * player's actions until there is a result. StreamPlayer picks the items and moves, and the
 * executor carries them out. The order of levels matters, as unlocks and saved power carry over to
 * the next.
 */
#include <set>

#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "livestream/model/levels/live_stream_level_generator.h"
#include "livestream/model/levels/live_stream_request_generator.h"
#include "livestream/model/live_stream_level_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/livestream/stream_rules_fixture.h"
#include "tools/drive/stream_player.h"

using enum LiveStreamActionType;
using StreamPlayer::Purse;
using testing::ElementsAre;

namespace {

// Seeds run from 0 to 11. Tests that use a part of them mean whole streams: Seeds / 4 is 3 and
// Seeds / 2 is 6.
constexpr int32_t LastLevel = 30, Seeds = 12;

// A keen player acts every two seconds and finds the best combo; an easy one reads the top card every four.
enum class Manner { Keen, Easy };

// The game's own streams, level by level.
class StreamBalanceTest : public StreamRulesTest {
 protected:
  void ForEachLevel(const std::function<void(const LevelGroupBlob&)>& check) {
    for (int32_t level = 1; level <= LastLevel; ++level) {
      SCOPED_TRACE(Format("level {0}", {level}));
      if (level > 1) Saved().SanctuaryData.Level = level;
      // Given one level after the lesson, so the streams of level 5 are still checked without it.
      if (level == 6) Get<UnlockManager>().UnlockMilestoneTemp("Color");    // taught at level 5
      if (level == 10) Get<UnlockManager>().UnlockMilestoneTemp("Flavor");  // taught by Leo, who comes at 4 or so
      check(*Get<LiveStreamLevelData>().GetLevelBlob(level));
    }
  }

  // Without a purse the player does nothing. A skip is an action, too.
  LiveStreamResult PlayAt(float shareOfPower, const LiveStreamLevelConfig& config, int32_t seed,
                          std::optional<Purse> purse, Manner manner = Manner::Keen) {
    const auto stream = std::make_shared<LiveStreamDataInstance>(config);
    // One seed feeds both generators, so a failure can be played again from the seed in its
    // message. The requests are made from the generated level, which must therefore come first.
    stream->GennedLevel = Get<LiveStreamLevelGenerator>().GenerateLevel(config, seed);
    stream->RequestSet = Get<LiveStreamRequestGenerator>().GenerateRequests(config, *stream->GennedLevel, seed);
    // A player who does nothing still needs a packed selection to start with, and gets the small
    // one.
    stream->Selected = StreamPlayer::Pack(*Studio, *stream, purse.value_or(Purse::Small));
    // The share is taken of the config's own mark: 0.8 of a mark of 100 gives a power of 80.
    SetPower(shareOfPower * config.AutoCompletePower);
    Start(stream);
    const double pause = manner == Manner::Keen ? 2 : 4;
    // The pause comes before the first action as well, so nobody answers a card the moment it
    // appears.
    for (Pass(pause); !Result; Pass(pause))
      if (purse) manner == Manner::Keen ? ActKeenly(*stream) : ActOnTopCard(*stream);
    return *Result;
  }

  void ActKeenly(const LiveStreamDataInstance& stream) {
    // A copy, because the requests that can be served are struck from it while the executor keeps
    // its own list.
    std::vector<LiveStreamRequestRef> hopeless = Executor().ActiveRequests();
    std::erase_if(hopeless, [&](const auto& active) {
      return StreamPlayer::MoveFor(*Studio, stream, *active->Request).has_value();
    });
    // Skips only when more than half of the cards cannot be served. With two hopeless cards of
    // three, 4 > 3 and the first is skipped; with one of two, 2 > 2 fails and the player makes a
    // move instead. Either way it is one action a turn.
    if (2 * hopeless.size() > Executor().ActiveRequests().size())
      return Executor().HandleRequestSkipRequested(hopeless.front());
    if (const auto move = StreamPlayer::BestMove(*Studio, stream)) Make(*move, stream);
  }

  // Looks at the first card alone and skips it when nothing packed will serve it, even if another
  // card could be answered.
  void ActOnTopCard(const LiveStreamDataInstance& stream) {
    if (Executor().ActiveRequests().empty()) return;
    const LiveStreamRequestRef top = Executor().ActiveRequests().front();
    if (const auto move = StreamPlayer::MoveFor(*Studio, stream, *top->Request)) return Make(*move, stream);
    Executor().HandleRequestSkipRequested(top);
  }

  void Make(const StreamPlayer::Move& move, const LiveStreamDataInstance& stream) {
    // A move without a cell is petting; otherwise the cell is an index into the items selected for
    // this stream.
    if (!move.Cell) return Executor().HandleDogPet(Dog(move.Dog));
    Executor().HandleItemGiven(Dog(move.Dog), stream.Selected->GetSelectedItems()[*move.Cell]);
  }

  // For "shape" the value is a category, and one available item of that category is enough. For
  // other keys the value is itself looked up as an item id.
  static bool IsThere(const std::string& key, const std::string& value) {
    const auto& catalogue = Get<DogItemManager>();
    if (key != "shape") return catalogue.IsItemAvailable(value);
    return std::ranges::any_of(catalogue.GetAllItems(), [&](const DogItem* item) {
      return item->Category == value && catalogue.IsItemAvailable(item->ID);
    });
  }

  static void CheckAsksOnlyWhatIsThere(const LiveStreamLevelConfig& config, int32_t level) {
    const int64_t dogs = std::ssize(config.ForcedDogs) + config.RandomGennedDogs;
    EXPECT_GE(dogs, 2);
    // The limit rises with the level: two dogs up to level 7, three from 8 to 12, four from 13 on.
    EXPECT_LE(dogs, level < 8 ? 2 : level < 13 ? 3 : 4);  // docs/economy.md says why
    EXPECT_THAT(config.ForcedDogs, testing::IsSubsetOf({"DOG001", "DOG006"}));
    // Action and slots must come together, or viewers would ask for treats that no slot can hold,
    // or a slot would stay without use. The same goes for toys below.
    EXPECT_EQ(std::ranges::count(config.Actions, Feed) > 0, config.ShowFoodSlots());
    EXPECT_EQ(std::ranges::count(config.Actions, Toy) > 0, config.ShowToySlots());
    for (const RequestStream& thread : config.RequestThreads) {
      EXPECT_GT(thread.RequestTime, 0);
      // A request for a certain property may match nothing that was packed, and then skipping is
      // the only way past it.
      EXPECT_TRUE(thread.validProperties.empty() || config.SkipEnabled);
      for (const std::string& key : thread.validProperties)
        for (const LiveStreamCharacterRef& viewer : config.Characters)
          for (const LiveStreamActionType action : config.Actions)
            if (const auto value = viewer->TypeToPropDict(action).TryGetValue(key))
              EXPECT_TRUE(IsThere(key, *value)) << *value;
    }
  }

  static void CheckFitsTheScreens(const LiveStreamLevelConfig& config) {
    EXPECT_LE(config.ActiveRequests + config.ShowWaiting, 5);
    EXPECT_LE(config.FoodSlots + config.ToySlots, 4);  // without scrolling the tray
    EXPECT_THAT(config.CharactersToSelect, testing::AllOf(testing::Gt(0), testing::Le(4)));
    EXPECT_LE(config.CharactersToSelect, std::ssize(config.Characters));
    // Three goals, each strictly above the one before, starting above zero. Two equal goals fail.
    EXPECT_THAT(config.Goals, ElementsAre(testing::Gt(0), testing::Gt(config.Goals[0]), testing::Gt(config.Goals[1])));
  }
};

TEST_F(StreamBalanceTest, StreamsAskForNothingThatALevelLacks) {
  std::set<std::string> prizes;
  ForEachLevel([&](const LevelGroupBlob& blob) {
    // The last level has no boss, since there is no level above it to win.
    EXPECT_EQ(blob.BossThread.Configs.empty(), blob.Level == LastLevel);
    EXPECT_EQ(blob.GrindLevels.size() >= 2, blob.Level > 1);
    std::vector<LiveStreamLevelThread> threads = blob.GrindLevels;
    threads.push_back(blob.BossThread);
    for (const LiveStreamLevelThread& thread : threads) {
      for (const LiveStreamLevelConfig& config : thread.Configs) {
        CheckAsksOnlyWhatIsThere(config, blob.Level);
        CheckFitsTheScreens(config);
      }
      for (const LiveStreamRewardThread& prize : thread.RewardPool.RewardThreads)
        for (const LiveStreamRewardWeighting& reward : prize.Rewards) {
          // The first level is exempt from the check, but its prizes still count for the set used
          // after the walk.
          if (blob.Level > 1) EXPECT_TRUE(Get<DogItemManager>().IsItemAvailable(reward.ID)) << reward.ID;
          prizes.insert(reward.ID);
        }
    }
  });
  // Runs after the walk because the set is complete only then. Only the text before the first
  // semicolon is looked at, and of that its last character.
  for (const DogItem* item : Get<DogItemManager>().GetAllItems())
    if (Split(item->GetnUse, ";")[0].ends_with('5')) EXPECT_TRUE(prizes.contains(item->ID)) << item->ID;
  for (const auto& config : Get<LiveStreamLevelData>().GetLevelBlob(8)->BossThread.Configs)
    EXPECT_TRUE(config.SkipEnabled);  // or its tutorial never ends
}

TEST_F(StreamBalanceTest, EveryBossTakesBothPowerAndPlay) {
  ForEachLevel([&](const LevelGroupBlob& blob) {
    // Filled in by the callback below. If no row arrived in time it would stay 0, and the
    // comparison with the config's mark would fail for any real mark.
    float mark = 0;
    Get<DatabaseManager>().SanctuaryLevels.GetItemAsync(ToText(blob.Level),
                                                        [&](auto row) { mark = static_cast<float>(row->XP) / 100; });
    for (const LiveStreamLevelConfig& config : blob.BossThread.Configs) {
      EXPECT_FLOAT_EQ(config.AutoCompletePower, mark);
      // The player does nothing here, so this tests power alone: the full mark wins from level 2
      // on but not at level 1.
      EXPECT_EQ(PlayAt(1, config, 0, std::nullopt).Success(), blob.Level > 1) << "the first is won by playing";
      if (blob.Level >= 4) EXPECT_FALSE(PlayAt(0.99f, config, 0, std::nullopt).Success());
      if (blob.Level >= 4) EXPECT_FALSE(PlayAt(0.8f, config, 0, std::nullopt).Success());
      const float enough = blob.Level <= 20 ? 0.8f : 0.9f;  // docs/economy.md says why
      for (int32_t seed = 0; seed < Seeds; ++seed) {
        const LiveStreamResult strong = PlayAt(enough, config, seed, Purse::Small);
        EXPECT_GE(strong.Score, strong.GoalScore()) << "seed " << seed;
        // The gap of 0.17 makes this 0.63 of the mark up to level 20 and 0.73 above. From level 13
        // on, good play must not make up for it.
        const LiveStreamResult hasty = PlayAt(enough - 0.17f, config, seed, Purse::Small);
        if (blob.Level >= 13) EXPECT_LT(hasty.Score, hasty.GoalScore()) << "seed " << seed;
        // The best purse must not replace power either: at 0.3 of the mark the boss is lost from
        // level 4 on.
        const LiveStreamResult weak = PlayAt(0.3f, config, seed, Purse::Large);
        if (blob.Level >= 4) EXPECT_LT(weak.Score, weak.GoalScore()) << "seed " << seed;
      }
    }
  });
}

TEST_F(StreamBalanceTest, TheFirstGoalGivesBackWhatTheToysHaveCost) {
  const auto worth = [](const std::string& id, int32_t count) {
    return Get<DogItemManager>().GetItem(id)->DefaultCostSC * count;
  };
  ForEachLevel([&](const LevelGroupBlob& blob) {
    std::vector<LiveStreamLevelThread> threads = blob.GrindLevels;
    threads.push_back(blob.BossThread);
    for (const LiveStreamLevelThread& thread : threads)
      for (const LiveStreamLevelConfig& config : thread.Configs) {
        int32_t price = 0;
        // Only toys are counted, and a slot uses up several of them: two toys worth 30 each at 3
        // per slot come to 2 * 30 * 3 = 180.
        for (const InventoryItem& toy : StreamPlayer::Pack(*Studio, {config}, Purse::Small).SelectedToys)
          price += worth(toy.ID, config.ItemsRequiredPerToySlot);
        // The pool's first thread belongs to the first goal. Each reward in it has to cover the
        // price by itself, so an unlucky draw cannot leave the player short.
        for (const LiveStreamRewardWeighting& reward : thread.RewardPool.RewardThreads.front().Rewards)
          EXPECT_GE(worth(reward.ID, reward.Quantity), price) << reward.ID;
      }
  });
}

// What the card recommends is lowest for somebody who has won the last boss at 80 % of its mark.
TEST_F(StreamBalanceTest, ABossWhoseCardSaysReadyIsWonAtAnEasyPace) {
  ForEachLevel([&](const LevelGroupBlob& blob) {
    const auto range = Get<LiveStreamLevelManager>().GetRecommendedScoreRange(blob.Level);
    for (const LiveStreamLevelConfig& config : blob.BossThread.Configs) {
      for (int32_t seed = 0; seed < Seeds; ++seed) {
        // Turns the recommended power into a share of the mark, as PlayAt expects: 60 recommended
        // for a mark of 100 gives 0.6.
        const auto result =
            PlayAt(range.IntendedLevel / range.AutoCompleteLevel, config, seed, Purse::Small, Manner::Easy);
        EXPECT_GE(result.Score, result.GoalScore()) << "seed " << seed;
      }
    }
    // Sets the scene for the next level, whose recommendation is read at the start of its round.
    // After a mark of 100 the player counts as having had 80.
    Saved().LiveStreamData.PreviousPowerLevel = 0.8f * range.AutoCompleteLevel;
  });
}

TEST_F(StreamBalanceTest, ABossWhoseCardAsksForHeartsIsHardlyEverWon) {
  ForEachLevel([&](const LevelGroupBlob& blob) {
    for (const LiveStreamLevelConfig& config : blob.BossThread.Configs) {
      // Zero means that the card of this boss asks for no least power, so there is nothing to
      // test.
      if (config.LeastShare == 0) continue;
      const auto wins = [&](float share) {
        int32_t count = 0;
        for (int32_t seed = 0; seed < Seeds; ++seed) {
          const LiveStreamResult result = PlayAt(share, config, seed, Purse::Large);
          count += result.Score >= result.GoalScore();
        }
        return count;
      };
      // At the least share 3 wins of 12 are the most allowed; with 0.15 more, 3 are the fewest. A
      // least share of 0.5 is thus tried at 0.5 and 0.65.
      EXPECT_LE(wins(config.LeastShare), Seeds / 4);
      EXPECT_GE(wins(config.LeastShare + 0.15f), Seeds / 4) << "it takes good play and no more hearts";
    }
  });
}

TEST_F(StreamBalanceTest, EverySmallStreamIsWonByPlayingAndHasItsLastGoalWithinReach) {
  ForEachLevel([&](const LevelGroupBlob& blob) {
    for (const LiveStreamLevelThread& thread : blob.GrindLevels) {
      // Gathered over all configs and seeds of a thread, so the third goal has to be reached once
      // in the thread and not in each of its streams.
      int32_t best = 0;
      for (const LiveStreamLevelConfig& config : thread.Configs)
        for (int32_t seed = 0; seed < Seeds / 2; ++seed) {
          const LiveStreamResult result = PlayAt(0.85f, config, seed, Purse::Small);
          EXPECT_GE(result.Score, result.GoalScore()) << "seed " << seed;
          best = std::max(best, PlayAt(1, config, seed, Purse::Large).GetPerformance());
        }
      EXPECT_EQ(best, 3);
    }
  });
}

}  // namespace
