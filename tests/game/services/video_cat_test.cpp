/*
 * Follows a cat that walks through the scene with the offer of a video: when it comes, how it
 * takes a refusal or a failed video, and when its gift is paid. A test loads a save with Enter,
 * waits for the cat, taps it and answers the popup. Rewards are noted in Paid as they are given,
 * while the record of visits sits in the save and decides how soon the cat returns. Many helpers
 * move the game's time on, so their order matters even where they look like plain questions.
 */
#include "content/tables/database_manager.h"
#include "dogs/controller/behaviours/dog_greet_video_cat_behaviour.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "services/controller/cat/video_ad_offer_controller.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/videos.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Mack and a player of level 4, whom the cat has never visited.
class VideoCatTest : public DogLifeTest {
 protected:
  void Enter(int32_t level = 4, const std::string& zone = "ZONE_INDOOR") {
    Play("step 50", R"(load {"DogData":{"ActiveDogs":{"_items":[{"ID":"DOG001","UnlockState":2}]}},
                             "GameplayData":{"ActiveButtons":1073741823},
                             "SanctuaryData":{"Reviewed":true,"Level":{"_d":)" +
                        ToText(level) + R"(}},"ZoneData":{"CurrentZone":")" + zone + R"("}})");
    Visits().Clear();
    // Paid gets a line for each item, such as "3 HC ignored" for three gems. The listener is added
    // after the load because it belongs to the manager of the game just entered.
    Get<IRewardManager>().OnRewardBundleItemBeginGiven.Add(*this, [this](const RewardBundleItem& item) {
      Paid.push_back(Format("{0} {1} {2}", {item.ItemCount, NameOf(item.RewardType), item.ItemID}));
    });
  }
  static VideoAdOfferData& Visits() { return Get<GameServerData>().GameplayData.VideoAdCatData; }
  static bool IsHere() { return IsShown("VideoCat"); }
  static Vector2 Cat() { return Vector2(Get<IVideoAdCat>().GetCatPosition()); }
  // False means that the cat didn't show within 5.2 seconds, and that time has then passed in the
  // game.
  bool Comes() { return PlayUntil(IsHere, 5.2); }
  bool Leaves() {
    return PlayUntil([] { return !IsHere(); }, 25);
  }
  // Plays 0.2 seconds to find out, so asking moves the game on. Standing still and walking to the
  // left both count as not walking.
  bool Walks() {
    const float before = Cat().x;
    Play("seconds 0.2");
    return Cat().x > before;
  }

  void TapCat() {
    // The cat's place is read after this wait, as it may have walked on. The view is then moved to
    // it and the tap lands a little above its feet.
    Play("seconds 0.3");
    Play(Format("look {0},{1}", {Cat().x, 768}));
    Play("tap " + OnScreen(Cat() + Vector2{30, 80}), "until PopupCanvas 1", "seconds 0.8");
  }
  void Refuse(const std::string& line = "tap RefuseButton") { Play(line, "seconds 1"); }
  void Accept() { Play("tap AcceptButton", "seconds 1"); }
  static void SetRewards(const std::string& rows) {
    Get<DatabaseManager>().VideoCatRewards.ReadText(R"({"DataValid":true,"_items":[)" + rows + "]}");
  }

  // Until the cat is about to put its gift down.
  void WatchForThreeGems() {
    Enter();
    HaveShortVideos();
    SetRewards(R"({"ID":"A","Type":"HC","Value":3,"Weight":1})");
    // A failed assertion leaves only this helper and not the test, so callers wrap it in
    // ASSERT_NO_FATAL_FAILURE.
    ASSERT_TRUE(Comes());
    TapCat();
    Accept();
  }

  std::vector<std::string> Paid;
};

TEST_F(VideoCatTest, ItCrossesTheDeskIsRefusedThenAcceptedAndItsGiftPays) {
  Enter();
  // No cat in the first 7 seconds, then one within the next 9: it waits for a video to be ready.
  EXPECT_FALSE(PlayUntil(IsHere, 7)) << "there is no video yet";
  ASSERT_TRUE(PlayUntil(IsHere, 9));
  PlayUntil([] { return Cat().x > 1400; }, 5);
  // Past 1400 the cat is up on the desk, 130 above the floor at 192. Past 1600 it is down again.
  EXPECT_FLOAT_EQ(Cat().y, 192 + 130);
  PlayUntil([] { return Cat().x > 1600; }, 5);
  EXPECT_FLOAT_EQ(Cat().y, 192);

  TapCat();
  // The cat stands still while its offer is open.
  EXPECT_FALSE(Walks());
  Refuse();
  EXPECT_TRUE(Walks());
  TapCat();
  Accept();
  EXPECT_TRUE(Get<PhoneScreen>().GetVideo());
  EXPECT_THAT(Get<LocalRewardedVideoService>().Told.Placements, ElementsAre("OfferCat"));
  EXPECT_EQ(Get<LocalRewardedVideoService>().Told.MetaData["do_not_sell"], "false");
  // Where the cat stood when the offer was accepted. The gift must land 134 to the right of that.
  const float stand = Cat().x;
  Play("seconds 5");
  EXPECT_THAT(Paid, IsEmpty()) << "not before it is put down";
  Play("until VideoCatGift 3");
  EXPECT_NEAR(Script::FindShown("VideoCatGift").Position().x, stand + 134, 1);
  Play("seconds 2");
  EXPECT_FALSE(IsShown("VideoCatGift"));
  EXPECT_TRUE(Leaves());
  EXPECT_EQ(Paid.size(), 1u);
  EXPECT_TRUE(Visits().WatchedLastOfferedAd);
}

TEST_F(VideoCatTest, ItWalksOnAfterEveryOfferThatPaysNothingAndTheNextOnePays) {
  Enter();
  HaveShortVideos();
  ASSERT_TRUE(Comes());
  // Four ways for a video to end without a reward. The same cat has to walk on after each of them
  // and still be there for the next tap.
  for (const std::string video : {"skip", "fail", "fail-only", "none"}) {
    TapCat();
    Play("phone video " + video);
    Accept();
    EXPECT_TRUE(PlayUntil([this] { return Walks(); }, 1)) << video;
  }
  TapCat();
  Refuse("key Escape");
  EXPECT_TRUE(Walks()) << "a refusal after an accept counts";
  EXPECT_TRUE(Visits().WatchedLastOfferedAd);
  EXPECT_THAT(Paid, IsEmpty());

  // Here the video closes before its reward is told, and the cat must pay all the same.
  Play("phone video close-first");
  TapCat();
  Accept();
  EXPECT_TRUE(Leaves());
  EXPECT_EQ(Paid.size(), 1u);
}

TEST_F(VideoCatTest, AVideoThatOutlivesItsScenePaysNobodyAndHoldsUpNoOther) {
  Enter();
  HaveShortVideos();
  // Long enough that the video is still running when the scene is loaded anew.
  Get<LocalRewardedVideoService>().Seconds = 3;
  ASSERT_TRUE(Comes());
  TapCat();
  Accept();
  Enter();
  HaveShortVideos();
  // Gives the old video the time to end, so that a late reward from it would show up in Paid.
  Play("seconds 3");
  ASSERT_TRUE(Comes());
  EXPECT_THAT(Paid, IsEmpty());
  TapCat();
  Accept();
  EXPECT_TRUE(Leaves());
  EXPECT_EQ(Paid.size(), 1u);
}

TEST_F(VideoCatTest, WhoLeavesBeforeTheGiftIsPutDownHasItAllTheSame) {
  ASSERT_NO_FATAL_FAILURE(WatchForThreeGems());
  EXPECT_THAT(Paid, IsEmpty());
  const int32_t gems = Get<GameServerData>().Currencies.HardCurrency();
  // The gift is still owed when the game restarts, and its three gems must be there after the next
  // start.
  Play("restart", "enter");
  EXPECT_EQ(Get<GameServerData>().Currencies.HardCurrency(), gems + 3);
}

TEST_F(VideoCatTest, WhoPutsTheGameAwayAfterTheVideoIsPaidAtOnce) {
  ASSERT_NO_FATAL_FAILURE(WatchForThreeGems());
  const int32_t gems = Get<GameServerData>().Currencies.HardCurrency();
  // Leaving the game pays at once. The cat still goes through with its walk afterwards, which must
  // not pay again.
  Play("focus off");
  EXPECT_EQ(Get<GameServerData>().Currencies.HardCurrency(), gems + 3);
  Play("focus on");
  EXPECT_TRUE(Leaves());
  EXPECT_EQ(Get<GameServerData>().Currencies.HardCurrency(), gems + 3) << "once is enough";
}

TEST_F(VideoCatTest, ItComesSoonerAfterAVisitThatNobodyNoticed) {
  Enter();
  HaveShortVideos();
  Play("step 250");
  Visits() = {.LastAdOfferTime = DateTime::UtcNow(), .WatchedLastOfferedAd = true};
  // 4 * 3600 - 10 is 14390 seconds. Even with the 5.2 that Comes waits this stays below 14400, and
  // the ten seconds added next go past it.
  Play(Format("clock +{0}", {4 * 3600 - 10}));
  EXPECT_FALSE(Comes());
  Play("clock +10");
  ASSERT_TRUE(Comes());
  EXPECT_TRUE(Leaves());
  EXPECT_FALSE(Visits().WatchedLastOfferedAd);
  // After a visit that was ignored 5300 seconds are too few and 5400 are enough, against 14400
  // after a watched video.
  Play("clock +5300");
  EXPECT_FALSE(Comes());
  Play("clock +100");
  EXPECT_TRUE(Comes());
}

TEST_F(VideoCatTest, AForcedCatWaitsForTheFirstAndClimbsNoDeskThatIsNotThere) {
  Enter(3, "ZONE_GARDEN");
  HaveShortVideos();
  EXPECT_FALSE(Comes()) << "it is locked";
  std::vector<std::string> told;
  Get<IVideoAdCat>().OnVideoAdCatEnterSanctuary.Add(*this, [&told] { told.push_back("in"); });
  Get<IVideoAdCat>().OnVideoAdCatLeaveSanctuary.Add(*this, [&told] { told.push_back("out"); });
  Play("command forcevideo");
  ASSERT_TRUE(Comes());
  // Asked for while the first cat is still here, so the second must wait until that one has left.
  Play("command forcevideo");
  PlayUntil([] { return Cat().x > 1400; }, 5);
  EXPECT_FLOAT_EQ(Cat().y, 192);
  EXPECT_TRUE(Leaves());
  EXPECT_TRUE(Comes());
  // The second cat is still in the scene, and the restart has to report its leaving too.
  Play("restart", "enter");
  EXPECT_THAT(told, ElementsAre("in", "out", "in", "out"));
}

TEST_F(VideoCatTest, ADogGreetsIt) {
  LoadGame("furnished");
  LoadGame("dogs");
  Play("step 50", "command forcevideo");
  const auto isGreeted = [] {
    return std::ranges::any_of(Get<GameServerData>().DogData.ActiveDogs,
                               [](const auto& dog) { return Does<DogGreetVideoCatBehaviour>(dog->ID); });
  };
  EXPECT_TRUE(PlayUntil(isGreeted, 20));
}

TEST_F(VideoCatTest, EachKindOfRowPaysItsOwnReward) {
  // Set before the restart so that the new game starts with it. Watching is faked here, so this
  // test prepares no videos.
  Settings = R"({"EnableDeveloperFeatures":true,"_fakeAdWatches":true})";
  Restart();
  Enter();
  const auto giftOf = [this](const std::string& rows) {
    SetRewards(rows);
    Play("step 300", "command forcevideo");
    EXPECT_TRUE(Comes());
    Play("step 50");
    TapCat();
    Accept();
    Play("step 300");
    EXPECT_TRUE(Leaves());
    // Hands over what was paid and leaves the list empty for the next case.
    return std::exchange(Paid, {});
  };
  const auto donations = [](int32_t minutes) {
    return Format("{0} SC ignored", {Get<DonationCoinManager>().GetCoinsForDonationTimeS(minutes * 60)});
  };
  // The first row has a weight of 0 and must never be picked, which leaves the gems.
  EXPECT_THAT(
      giftOf(R"({"ID":"A","Type":"DonationSCM","Value":45,"Weight":0},{"ID":"B","Type":"HC","Value":3,"Weight":1})"),
      ElementsAre("3 HC ignored"));
  EXPECT_THAT(giftOf(R"({"ID":"A","Type":"DonationSCM","Value":45,"Weight":1})"), ElementsAre(donations(45)));
  EXPECT_THAT(giftOf(R"({"ID":"A","Type":"ChancePool","Value":1,"Weight":1})"), ElementsAre(donations(1)));
  // With an empty table the offer still runs its course and the cat leaves, but nothing is paid.
  EXPECT_THAT(giftOf(""), IsEmpty());

  const auto found = giftOf(R"({"ID":"A","Type":"ChancePool","Value":120,"Weight":1})");
  ASSERT_EQ(found.size(), 1u);
  const auto words = Split(found[0], " ");
  const int32_t cost = Get<DogItemManager>().GetItem(words[2])->DefaultCostSC;
  ASSERT_GT(cost, 0);
  // The item is left to chance, so the count is worked out from what was found. At a cost of 50, a
  // value of 120 gives 2 of them and the rest is lost.
  EXPECT_EQ(ParseInt(words[0]), 120 / cost);
  EXPECT_TRUE(Get<DogItemManager>().IsItemAvailable(words[2]));
}

}  // namespace
