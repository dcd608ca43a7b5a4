/*
 * Plays deeds in a scripted game and follows them to three places: the saved totals, the
 * percentages held by the local games service, and the banners and list on the phone. Totals grow
 * even while nobody is signed in, and the service gets them at a later sign-in. The helpers look
 * everything up anew on each call, so they can be used on both sides of a restart.
 */
#include "economy/model/i_reward_manager.h"
#include "economy/view/currencies/score_ui_view.h"
#include "engine/outside/phone/local/local_games_service.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "engine/scene/layout/rect_transform.h"
#include "services/model/achievements/achievement_ids.h"
#include "services/model/achievements/achievement_manager.h"
#include "tests/game/crafting/crafting_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class AchievementsTest : public CraftingTest {
 protected:
  static LocalGamesService& Service() { return Scenes::App().Get<LocalGamesService>(); }
  static PhoneScreen& Phone() { return Get<PhoneScreen>(); }
  // The service keeps its percentages under its own ids, so the game's id is translated first.
  static double Percent(std::string_view id) {
    return Service().GetPercent(Get<AchievementIDs>().GetGoogleIDFromInternalID(id));
  }
  static int32_t Total(std::string_view id) {
    return Saved().AchievementProgressData.AchievementEventProgress.GetCount(id);
  }
  static std::vector<std::string> TakeBanners() {
    std::vector<std::string> titles;
    // Dismissing a banner lets the next one come up, so the loop empties the phone and a second
    // call returns only what has come since.
    for (; Phone().GetBanner(); Phone().DismissBanner()) titles.push_back(Phone().GetBanner()->Title);
    return titles;
  }
};

TEST_F(AchievementsTest, AFirstBakeBringsItsBannerOnceAndStandsInTheList) {
  Play("step 50", "load tests/data/games/kitchen.json");
  Oven().UpgradeQueueSize();
  Oven().AddQueuedItem({"RECIPE_BISCUITS_T0", 2});
  Play("clock +600", "seconds 0.5", "look OPEN_KITCHEN", "tap 540,960", "seconds 1");
  EXPECT_EQ(Play("text PhoneDisplay/Phone/Banner/Card/Title"), "First Batch");
  // The bounds have to be read before TakeBanners dismisses the card.
  const Rect banner = Script::FindShown("PhoneDisplay/Phone/Banner/Card").GetRect()->WorldBounds();
  Scenes::FindObject("CurrencyUI")->ForEachInChildren<ScoreUIView>([&](const Component& purse) {
    EXPECT_FALSE(banner.Overlaps(purse.Owner().GetRect()->WorldBounds())) << purse.Owner().Path();
  });
  EXPECT_THAT(TakeBanners(), ElementsAre("First Batch"));
  Restart();
  Play("enter", "frames 5");
  EXPECT_THAT(TakeBanners(), IsEmpty());

  Get<AchievementManager>().ViewAchievementsDashboard();
  const auto& rows = Phone().GetPage().value().Rows;
  ASSERT_EQ(rows.size(), 29u);
  const std::string shown = "text PhoneDisplay/Phone/Page/List/Viewport/Content/Rows/";
  EXPECT_EQ(Play("frames 2", shown + "Row1/Progress/Percent"), "Unlocked");
  EXPECT_EQ(Play(shown + "Row2/Progress/Percent"), "1 %");

  Play("language German", "seconds 0.5");
  Get<AchievementManager>().ViewAchievementsDashboard();
  EXPECT_EQ(Play("frames 2", shown + "Row1/Title"), "Erstes Blech");
  EXPECT_EQ(Play("text PhoneDisplay/Phone/Page/Bar/Title"), "Erfolge");
}

TEST_F(AchievementsTest, EveryAchievementIsCompletedByItsLastDeedAndNoSooner) {
  Play("enter", "frames 5");
  for (const auto& [id, serviceID] : Get<AchievementIDs>().IDs) {
    // PET_ANY_100 is split at its last underscore into the deed PET_ANY and the target 100. A
    // story's id is itself the deed, and once is enough.
    const bool isStory = id.starts_with("YARN_FINISH_");
    const std::string deed = isStory ? id : id.substr(0, id.rfind('_'));
    const int32_t target = isStory ? 1 : ParseInt(id.substr(id.rfind('_') + 1)).value();
    // Stops one short of the target. Ids that differ only in their number share one total, so what
    // is already there is subtracted: with 50 done, a target of 100 takes 49 more.
    Play(Format("deed {0} {1}", {deed, target - 1 - Total(deed)}));
    // These two stay at 0 until they are complete. The others move in steps, so 99 of 100 reads as
    // 99 percent.
    const bool hasSteps = id != "COLLECT_SC_50000" && id != "PROFILE_STORY_POST_10";
    EXPECT_DOUBLE_EQ(Percent(id), hasSteps ? 100.0 * (target - 1) / target : 0) << id;
    Play("deed " + deed);
    EXPECT_EQ(Percent(id), 100) << id;
  }
  EXPECT_EQ(TakeBanners().size(), 29u);
  Play("deed YARN_FINISH_MackC1P2", "deed DOG_TAP");
  EXPECT_EQ(Saved().AchievementProgressData.AchievementEventProgress.Count(), 10 + 9);
}

TEST_F(AchievementsTest, DeedsCountOnceAfterRestartsAndAreReportedAtTheNextSignIn) {
  Service().SetSignInAnswer(IGamesService::SignInStatus::Cancelled);
  Play("step 100", "enter");
  // If the counting of an earlier round lived on after a restart, the 30 deeds below would be
  // counted several times over.
  for (int restarts = 0; restarts < 10; ++restarts) Play("restart", "enter");
  Play("deed PET_ANY 30", "deed YARN_FINISH_LeoC1P2");
  Get<IRewardManager>().GiveReward(RewardTypes::HC, "", 25);
  EXPECT_EQ(Total("PET_ANY"), 30);
  EXPECT_EQ(Percent("PET_ANY_100"), 0);

  Restart();
  Play("enter", "frames 5");
  // The sign-in now goes through and brings the saved totals along: 30 of 100 and 25 of 100.
  EXPECT_DOUBLE_EQ(Percent("PET_ANY_100"), 30);
  EXPECT_DOUBLE_EQ(Percent("COLLECT_HC_100"), 25);
  EXPECT_EQ(Percent("YARN_FINISH_LeoC1P2"), 100);
}

TEST_F(AchievementsTest, WhoSignsInOnlyForTheListFindsItUpToDate) {
  Service().SetSignInAnswer(IGamesService::SignInStatus::InternalError);
  Play("enter", "frames 5");
  // The refusal leaves the 30 deeds counted with nobody signed in. Asking for the list raises the
  // question again, and there is no page until the answer is yes.
  Phone().Answer(false);
  Play("frames 2", "deed ITEM_ANY_ANY 30");
  Get<AchievementManager>().ViewAchievementsDashboard();
  Play("frames 2");
  EXPECT_FALSE(Phone().GetPage());
  Phone().Answer(true);
  Play("frames 4");
  // 0.375 is 30 of 80, which a float holds exactly, so plain equality will do.
  EXPECT_EQ(Phone().GetPage().value().Rows.at(11).Progress, 0.375f);
}

TEST_F(AchievementsTest, ABuildWithoutThemNeitherCountsNorSignsIn) {
  // The settings are put in place before the restart, so that the new start finds them.
  Settings = R"({"EnableAchievements":false})";
  Restart();
  Play("enter", "frames 5", "deed PET_ANY");
  EXPECT_EQ(Total("PET_ANY"), 0);
  EXPECT_FALSE(Service().IsAuthenticated());
}

}  // namespace
