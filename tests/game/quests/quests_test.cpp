/*
 * Tests two models in small containers of their own, with no scene: things opened by milestones,
 * and deeds passed on to listeners. The unlock tests feed in a few handwritten rows, record every
 * unlock that is announced, and rely on Setup being called before a milestone opens anything. The
 * deed test compares the IDs built by the helper functions with the exact words that listeners
 * receive.
 */
#include <gmock/gmock.h>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/deeds.h"
#include "tests/game/ui_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class UnlockTest : public testing::Test, public Tracked {
 protected:
  UnlockTest() {
    // SHOP belongs to two milestones, while OVEN and BENCH have one each. This overlap lets the
    // tests tell closing a milestone from closing a thing.
    tables.MilestoneUnlocks.ReadText(R"({"DataValid": true, "_items": [
      {"ID": "Lvl2", "UnlockString": "AT_LEVEL", "UnlockReplace": ["2"], "Unlocks": [{"ID": "OVEN"}, {"ID": "SHOP"}]},
      {"ID": "TUTORIAL", "Unlocks": [{"ID": "SHOP"}, {"ID": "BENCH"}]},
      {"ID": "NOTHING"}]})");
    texts.Texts["AT_LEVEL"] = "At level {0}";
    services.BindInstance(game);
    services.BindInstance(tables);
    services.BindInstance<ILocalisationManager>(texts);
    services.Bind<ApplicationSettings>();
    services.Bind<UnlockManager>();
    Unlocks().OnUnlock.Add(*this, [this](const std::string& id) { heard.push_back(id); });
  }
  UnlockManager& Unlocks() { return services.Get<UnlockManager>(); }
  bool IsOpen(std::string_view id) { return Unlocks().IsUnlocked(id, false); }

  // The container is declared after the objects bound into it, so it is destroyed before them.
  GameServerData game;
  DatabaseManager tables;
  OwnTexts texts;
  Container services;
  std::vector<std::string> heard;
};

TEST_F(UnlockTest, StaysOpenWhileOneOfItsMilestonesIsReached) {
  Unlocks().Setup({});
  // The first call announces OVEN and SHOP. TUTORIAL adds only BENCH, as SHOP is open already, and
  // the repeated calls stay silent.
  Unlocks().UnlockMilestone("Lvl2");
  Unlocks().UnlockMilestoneTemp("TUTORIAL");
  Unlocks().UnlockMilestone("Lvl2");
  Unlocks().UnlockMilestoneTemp("Lvl2");
  EXPECT_THAT(heard, ElementsAre("OVEN", "SHOP", "BENCH"));
  EXPECT_THAT(Unlocks().GetAllMilestones(), ElementsAre("Lvl2", "TUTORIAL"));

  // One lock takes back both the lasting and the temporary unlock of Lvl2; SHOP stays open through
  // TUTORIAL.
  Unlocks().LockMilestone("Lvl2");
  EXPECT_FALSE(IsOpen("OVEN"));
  EXPECT_TRUE(IsOpen("SHOP"));
  Unlocks().LockTempMilestone("TUTORIAL");
  // Locking a second time must do nothing, and no temporary milestone may be left in the save.
  Unlocks().LockTempMilestone("TUTORIAL");
  EXPECT_FALSE(IsOpen("SHOP"));
  EXPECT_THAT(game.UnlockedMilestones, IsEmpty());
}

TEST_F(UnlockTest, SavedMilestonesOpenTheirsAgainWithoutNews) {
  LogRecorder log;
  // Before Setup the milestone is only noted in the save and an error is logged. Setup then opens
  // it before it runs the callback, and even what the callback unlocks is not announced.
  Unlocks().UnlockMilestone("Lvl2");
  EXPECT_FALSE(IsOpen("OVEN"));
  EXPECT_TRUE(log.Contains(LogLevel::Error, "All Milestones has not been initialized"));

  Unlocks().Setup([&] {
    EXPECT_TRUE(IsOpen("OVEN"));
    Unlocks().UnlockMilestoneTemp("TUTORIAL");
  });
  EXPECT_TRUE(IsOpen("BENCH"));
  EXPECT_THAT(heard, IsEmpty());
  // A second Setup starts from the save, so the temporary TUTORIAL is lost.
  Unlocks().Setup({});
  EXPECT_TRUE(IsOpen("OVEN"));
  EXPECT_FALSE(IsOpen("BENCH")) << "its owner reaches it again";
}

TEST_F(UnlockTest, SaysHowToGetThere) {
  EXPECT_EQ(Unlocks().GetUnlockStringForID("OVEN"), "At level 2");
  // A milestone without an UnlockString is told apart from MOON, which stands in no row and yields
  // no value.
  EXPECT_EQ(Unlocks().GetUnlockStringForID("BENCH"), "");
  EXPECT_EQ(Unlocks().GetUnlockStringForID("MOON"), std::nullopt);
  texts.Texts["AT_LEVEL"] = "At {level}";
  EXPECT_EQ(Unlocks().GetUnlockStringForID("OVEN"), "At {level}") << "a translator's slip";
  EXPECT_TRUE(Unlocks().IsUnlocked(" ", true));
  EXPECT_FALSE(Unlocks().IsUnlocked("", false));
}

TEST(InteractionTest, TellsEveryListenerInTheWordsOfTheData) {
  using namespace InteractionIDs;
  GameServerData game;
  Container services;
  services.BindInstance(game);
  services.Bind<ApplicationSettings>();
  BindDeeds(services);
  auto& events = services.Get<InteractionEventManager>();
  std::vector<std::string> heard;
  // Exists only to be the owner of the subscription.
  struct : Tracked {
  } listener;
  events.OnEventObserved.Add(
      listener, [&](std::string_view id, int32_t count) { heard.push_back(std::string(id) + " x " + ToText(count)); });
  // A count of 0 is still passed on. The last two are wrapped because a braced list needs elements
  // of a single type.
  for (const std::string& id : {FEED_ID_ID(FOOD_UNIQUE_ID("PIE", "", ""), "DOG001"), BUTTON_TAP_ID(ButtonIDs::KITCHEN),
                                KITCHEN_BAKE_START_RARITY(Rarities::Barking), LIVESTREAM_SUMMARY_NEXT_INDEX(3),
                                std::string(SHOP_BUY_ANY), std::string(PET_ANY)})
    events.ObserveInteraction(id, 0);
  EXPECT_THAT(heard,
              ElementsAre("FEED_PIE||_DOG001 x 0", "BUTTON_TAP_KITCHEN x 0", "KITCHEN_BAKE_START_RARITY_BARKING x 0",
                          "LIVESTREAM_SUMMARY_NEXT_3 x 0", "BUY_ANY x 0", "PET_ANY x 0"));
}

}  // namespace
