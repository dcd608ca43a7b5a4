/*
 * Checks which notifications the game leaves with the phone, when they fall due and what they say.
 * Most tests allow one kind with Allow, bring the saved game into a state that has something to
 * tell, and compare the result of Pass with lines of seconds and text. Others go through the
 * phone's question, loss of focus and restarts, where the game has to schedule by itself. The
 * clock is often set by hand, since due times are measured from now and moved out of the night.
 */
#include "app/state/game_local_data.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/model/grocery_manager.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "engine/outside/phone/local/local_notification_service.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "quests/model/unlock_manager.h"
#include "services/model/notifications/notification_sources.h"
#include "services/model/notifications/push_notification_manager.h"
#include "tests/game/crafting/crafting_fixture.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using Keys = PushNotificationSettings::Keys;

namespace {

class NotificationsTest : public CraftingTest {
 protected:
  // Both queues are enlarged for every test, so the tests can queue their recipes without
  // preparing the oven or bench first.
  NotificationsTest() {
    Play("step 100", "load tests/data/games/kitchen.json", "load tests/data/games/mack.json");
    Oven().UpgradeQueueSize();
    Bench().UpgradeQueueSize();
  }

  static LocalNotificationService& Service() { return Scenes::App().Get<LocalNotificationService>(); }
  static PushNotificationManager& Manager() { return Get<PushNotificationManager>(); }
  static PushNotificationSettings& Texts() { return Get<PushNotificationSettings>(); }
  static GameLocalData& Choices() { return Get<GameLocalData>(); }

  // Switches them on, with only one kind wanted, or none.
  void Allow(bool GameLocalData::* kind = nullptr) {
    Service().SetPermission(INotificationService::Permission::Allowed);
    Play("notifications on");
    // With nullptr no member matches and all five kinds are off. A second call also switches off
    // the kind allowed by the first, so a test can go from kind to kind.
    for (const auto each : {&GameLocalData::AllowGeneralNotifications, &GameLocalData::AllowProgressionNotifications,
                            &GameLocalData::AllowDogEmptyNotifications, &GameLocalData::AllowEventTaskNotifications,
                            &GameLocalData::AllowCookingAndCraftingNotifications})
      Choices().*each = each == kind;
  }
  // What a pass schedules, the earliest first: "1800 The text".
  static std::vector<std::string> Pass() {
    // A pass can be repeated within a test: what it schedules takes the place of the earlier
    // schedule instead of adding to it.
    Manager().SetNotifications();
    std::vector<std::string> lines;
    for (const auto& each : Service().GetScheduled())
      lines.push_back(Format("{0} {1}", {each.FireTime - TimeManager::GetUnixTimeStampNow(), each.Text}));
    return lines;
  }
  // Matches a line with this time and any one of the texts, since a test cannot know which of them
  // gets picked. The name fills the placeholder, and texts without one ignore it. Fractions of a
  // second are dropped by ToInt, as the lines hold whole seconds.
  static auto Says(double seconds, const Keys& keys, const std::string& name = {}) {
    std::vector<std::string> lines;
    for (const std::string& key : keys)
      lines.push_back(Format("{0} ", {ToInt(seconds)}) + Format(Get<ILocalisationManager>().GetString(key), {name}));
    return testing::AnyOfArray(lines);
  }
};

TEST_F(NotificationsTest, TheKitchensComesDownAfterThePlayerHasLeft) {
  Play("notifications on", "frames 2", "focus off", "focus on");
  EXPECT_THAT(Service().GetScheduled(), IsEmpty()) << "the question is open";
  Play("seconds 0.5", "tap PhoneDisplay/Phone/Question/Sheet/Yes", "frames 2");
  Oven().AddQueuedItem({"RECIPE_BISCUITS_T0", 2});
  Oven().AddQueuedItem({"RECIPE_BISCUITS_T1", 2});
  // Losing focus makes the schedule, and coming back does not cancel it. Nothing may show after
  // 290 seconds, but 11 more are enough: the one banner belongs to the end of the whole queue and
  // names the recipe queued last.
  Play("focus off", "focus on", "clock +290");
  EXPECT_FALSE(Get<PhoneScreen>().GetBanner());
  Play("clock +11", "seconds 1");
  EXPECT_EQ(Play("text PhoneDisplay/Phone/Banner/Card/Title"), "From the sofa");
  EXPECT_THAT(Play("text PhoneDisplay/Phone/Banner/Card/Text"),
              HasSubstr(Get<ILocalisationManager>().GetString("FOOD_BISCUITS_T1_NAME")));
}

TEST_F(NotificationsTest, TheScheduleOutlivesSceneAndProgramButNotTheSwitch) {
  const auto first = HasSubstr("Mack is at the gate");
  Allow(&GameLocalData::AllowGeneralNotifications);
  // Pass has not been called yet, so this notice can only come from the game's own scheduling
  // around the restart.
  Restart();
  EXPECT_THAT(Service().GetScheduled(), Contains(testing::Field(&LocalNotificationService::Scheduled::Text, first)));
  Play("enter", "restart", "enter");
  EXPECT_THAT(Service().GetScheduled(), Not(IsEmpty()));
  EXPECT_THAT(Pass(), Not(Contains(first))) << "that comes once in a game";
  // Seven days are 604800 seconds. Several passes have run by now, and there must still be just
  // one such line.
  EXPECT_THAT(Pass(), Contains(Says(7 * 86'400, Texts().SevenDayStrings, "Mack")).Times(1));
  // Switching off has to clear what is already scheduled, and the loss of focus afterwards must
  // not bring it back.
  Play("notifications off");
  EXPECT_THAT(Service().GetScheduled(), IsEmpty());
  Play("focus off");
  EXPECT_THAT(Service().GetScheduled(), IsEmpty());
}

TEST_F(NotificationsTest, NoneIsSentWithoutThePermissionOrAfterTheSwitchWentOffMeanwhile) {
  Play("notifications on", "frames 2", "notifications off");
  // The yes arrives when the switch is already off again, so it must not set anything up, not even
  // a channel.
  Get<PhoneScreen>().Answer(true);
  Play("frames 2", "focus off", "focus on");
  EXPECT_THAT(Service().GetChannels(), IsEmpty());
  Service().SetPermission(INotificationService::Permission::Denied);
  Play("notifications on", "frames 2", "focus off");
  EXPECT_THAT(Service().GetScheduled(), IsEmpty());
  // The first notice comes once in a game. A pass without permission must not use it up, or the
  // player would never get it.
  EXPECT_FALSE(Saved().GameplayData.FirstNotificationPosted);
}

TEST_F(NotificationsTest, OnlyTheBestOfEachWindowIsSentAndNothingAtNight) {
  Allow();
  const auto queue = [](int32_t time, const char* text, float priority) {
    Manager().QueueNotification(time, text, priority, true);
  };
  // 1200 and 3600 both lie in the first hour, where priority 3 beats 1. 3601 is just past it and
  // loses to 7200, 0 against 1, in the window that reaches to the end of the day. 90000 is beyond
  // 86400 seconds and has no rival.
  queue(1200, "best of the hour", 3);
  queue(3600, "second", 1);
  queue(3601, "second", 0);
  queue(7200, "best of the day", 1);
  queue(90'000, "beyond the day", 0);
  EXPECT_THAT(Pass(), ElementsAre("1200 best of the hour", "7200 best of the day", "90000 beyond the day"));

  Play("clock 2026-05-13T06:00", "command skiptime 1800");  // half past six in the game
  // Pins the clock to six exactly. The skipped 1800 seconds still count on top, so the times below
  // start from 6:30.
  DateTime::SetUtcNow(DateTime::Parse("2026-05-13T06:00").ToUniversalTime());
  // Night runs from 23:00 to 7:00. 1740 seconds lead to 6:59, so the notice moves to 1800, which
  // is seven. 16.5 hours lead to 23:00 sharp and on to seven the next morning, 24.5 hours or 88200
  // seconds away. One second less is 22:59:59 and stays.
  queue(1740, "a minute early", 0);
  queue(16 * 3600 + 1800, "at eleven", 0);
  queue(16 * 3600 + 1799, "just in time", 5);
  // Forced notices do not compete, so both are sent beside the queued one of the same hour. The
  // form without a title is still moved to the morning, while the one with a title keeps its 60
  // seconds.
  Manager().ForceQueueNotification(60, "never at night", false);
  Manager().ForceQueueNotification(60, "as asked", "Title", false);
  // Two notices fall due at 1800, and their order does not matter here.
  EXPECT_THAT(Pass(), testing::UnorderedElementsAre("60 as asked", "1800 a minute early", "1800 never at night",
                                                    "59399 just in time", "88200 at eleven"));
}

TEST_F(NotificationsTest, WhatIsDueAtNightIsToldOfInTheMorning) {
  Play("load tests/data/games/furnished.json", "load tests/data/games/dogs.json");
  // Two at night is five hours before the morning, which is the remainder expected below.
  DateTime::SetUtcNow(DateTime::Parse("2026-05-13T02:00").ToUniversalTime());
  Oven().AddQueuedItem({"RECIPE_BISCUITS_T1", 2});
  Get<GroceryManager>().GenerateFreeItems();
  Get<GroceryManager>().MarkFreeItemClaimed();
  for (const auto kind : {&GameLocalData::AllowCookingAndCraftingNotifications,
                          &GameLocalData::AllowGeneralNotifications, &GameLocalData::AllowProgressionNotifications}) {
    Allow(kind);
    // Without this check the loop below would pass even if nothing had been scheduled.
    EXPECT_THAT(Pass(), Not(IsEmpty()));
    for (const auto& each : Service().GetScheduled())  // at seven, on whichever day
      EXPECT_EQ((each.FireTime - TimeManager::GetUnixTimeStampNow()) % 86'400, 5 * 3'600) << each.Text;
  }
}

TEST_F(NotificationsTest, APhoneThatHasFlownGoesByTheNightWhereItIs) {
  Allow();
  DateTime::SetUtcNow(DateTime(2026, 5, 12, 19, 0, 0, DateTimeKind::Utc));
  EXPECT_TRUE(Get<TimeManager>().IsTimeOfDay(TimeOfDay::Dusk));
  // In this notation the sign is reversed: JST-9 is nine hours ahead of UTC, so 19:00 becomes
  // 4:00. A zone remembered from the start would still give dusk.
  setenv("TZ", "JST-9", 1);  // while the game is in memory
  EXPECT_TRUE(Get<TimeManager>().IsTimeOfDay(TimeOfDay::Night));
  Manager().QueueNotification(60, "at four in the morning", 0, true);
  // One minute past four is night, so the notice waits until seven, three hours or 10800 seconds
  // from now.
  EXPECT_THAT(Pass(), ElementsAre("10800 at four in the morning"));
}

TEST_F(NotificationsTest, QueuesShopAndDonationsTellWhenTheyAreDue) {
  Allow(&GameLocalData::AllowCookingAndCraftingNotifications);
  Oven().AddQueuedItem({"RECIPE_BISCUITS_T1", 2});  // 240 s
  // 240 less 149 leaves 91 seconds, which is still worth a notice. One second later 90 are left,
  // and none is sent.
  DateTime::SetUtcNow(DateTime::UtcNow().AddSeconds(149));
  EXPECT_THAT(Pass(), ElementsAre(HasSubstr("91 ")));
  DateTime::SetUtcNow(DateTime::UtcNow().AddSeconds(1));
  EXPECT_THAT(Pass(), IsEmpty());
  Bench().AddQueuedItem({"RECIPE_FLOOR_SLATE_SLABS", 1});
  EXPECT_THAT(Pass(), ElementsAre(Says(3240, Texts().FurnitureStrings,
                                       Get<ILocalisationManager>().GetString("Floor_Slate_Slabs_NAME"))));

  Allow(&GameLocalData::AllowGeneralNotifications);
  // A cap equal to the coins in hand makes the purse full. With room for 30 more, the donations
  // notice falls due when the bank will have filled.
  Saved().Currencies.SetSoftCurrencyCap(Coins());
  // Contains is used because this kind can bring other notices along, such as the first one of a
  // game.
  EXPECT_THAT(Pass(), Contains(Says(86'400, Texts().OneDayStrings, "Mack")));
  Saved().Currencies.SetSoftCurrencyCap(Coins() + 30);
  const float minutes = Get<DonationCoinManager>().GetOfflineTimeTillFullBankMins();
  EXPECT_THAT(Pass(), Contains(Says(minutes * 60, Texts().DonationStrings)));
  Saved().Currencies.SetSoftCurrencyCap(Coins());
  Get<GroceryManager>().GenerateFreeItems();
  Get<GroceryManager>().MarkFreeItemClaimed();
  EXPECT_THAT(Pass(), Contains(Says(3 * 3600, Texts().StoreStrings)));
  // One claim leaves the shop something to announce in three hours. After three claims in all
  // there is nothing more to announce.
  for (int more = 0; more < 2; ++more) Get<GroceryManager>().MarkFreeItemClaimed();
  EXPECT_THAT(Pass(), Not(Contains(Says(3 * 3600, Texts().StoreStrings))));
}

TEST_F(NotificationsTest, DogsTellOfTheirStoryOfANewDogAndOfEmptyBowls) {
  Allow(&GameLocalData::AllowProgressionNotifications);
  DogModel& mack = *Saved().DogData.GetDog("DOG001");
  for (const auto& [level, keys] : {std::pair{1, Texts().StoryStrings}, {4, Texts().NewDogStrings}}) {
    // The level is set first, because the XP limit asked for below is that of the current level.
    mack.Level = level;
    while (const auto story = mack.GetWaitingYarn()) mack.CompletedQuestYarns.push_back(story->ID);
    // One XP short of the limit, with no story left waiting, the next level is all there is to
    // tell. From level 1 it is told as a story, from level 4 as a new dog.
    mack.LevelXP = mack.CurrentLevelXPLimit() - 1;
    const auto levelUps = Get<DogLoyaltyManager>().GetDogLevelUpTimes();
    ASSERT_EQ(levelUps.size(), 1u) << level;
    EXPECT_THAT(Pass(), ElementsAre(Says(levelUps[0].Seconds, keys, "Mack")));
  }

  Play("load tests/data/games/furnished.json", "load tests/data/games/dogs.json");
  Allow(&GameLocalData::AllowDogEmptyNotifications);
  // With a single key there is no choice of text, and this one has no place for a name.
  Texts().LoyaltyEmptyStrings = {"OFFER_VIDEO"};
  EXPECT_THAT(Pass(), ElementsAre(Says(Get<DogLoyaltyManager>().GetTimeTillAllItemsDecayed(), {"OFFER_VIDEO"})));
}

TEST_F(NotificationsTest, StreamsAndEventsHaveTheirPlacesWhereASceneHasThem) {
  struct Sources : IEventNotificationSource {
    std::vector<FutureEvent> GetFutureEventsWithStartNotifications() override {
      return {{Now().AddSeconds(500), "OFFER_VIDEO"}};
    }
    std::vector<NotificationData> GetNextNotificationsForRunningEvents() override {
      // The entry at -5 is already past and must be left out.
      return {{700, "Task"}, {-5, "Old"}};
    }
  };
  Scenes::Current().GetContainer().Bind<Sources, IEventNotificationSource>();
  Allow(&GameLocalData::AllowEventTaskNotifications);
  // Both lie within the same hour and both are sent, so events do not compete for a window.
  EXPECT_THAT(Pass(), ElementsAre("500 Watch", "700 Task"));

  Allow(&GameLocalData::AllowProgressionNotifications);
  // Without the dog no level-up of its own mixes into the lines. The start of the event is told
  // under this kind too, the running task is not.
  Saved().DogData.RemoveDog("DOG001");
  EXPECT_THAT(Pass(), ElementsAre("500 Watch"));
  // Enough loyalty for a stream is not sufficient by itself: the milestone has to be unlocked as
  // well, and at the last sanctuary level the notice goes away again.
  Saved().LiveStreamData.TotalCollectedLoyalty = 100 * Get<ILiveStreamNotificationSource>().GetAutoCompleteLevel();
  EXPECT_THAT(Pass(), ElementsAre("500 Watch")) << "there are no streams yet";
  Get<UnlockManager>().UnlockMilestoneTemp("LiveStream");
  EXPECT_THAT(Pass(), ElementsAre("500 Watch", Says(3600, Texts().LiveStreamReadyStrings)));
  Saved().SanctuaryData.Level = Get<DatabaseManager>().SanctuaryLevels.GetAllItemsSynchronous().back()->LevelNum;
  EXPECT_THAT(Pass(), ElementsAre("500 Watch"));
}

TEST_F(NotificationsTest, AProducerThatFailsIsOnlyAnErrorAndEveryShippedTextFits) {
  // A reference to the live settings, not a copy. The shipped texts have to be checked before the
  // assignments further down replace some of them.
  const PushNotificationSettings& all = Texts();
  const auto expectTexts = [](std::initializer_list<Keys> arrays, bool hasName) {
    for (const Keys& keys : arrays) {
      EXPECT_GE(keys.size(), 3u);
      for (const std::string& key : keys) {
        EXPECT_TRUE(Get<ILocalisationManager>().DoesKeyExist(key)) << key;
        // The "@" stands in for the name, so it turns up in the result exactly when the text has a
        // place for one.
        EXPECT_EQ(Format(Get<ILocalisationManager>().GetString(key), {"@"}).find('@') != std::string::npos, hasName)
            << key;
      }
    }
  };
  expectTexts({all.OneDayStrings, all.SevenDayStrings, all.LoyaltyEmptyStrings, all.StoryStrings, all.NewDogStrings,
               all.KitchenStrings, all.FurnitureStrings},
              true);
  expectTexts({all.DonationStrings, all.StoreStrings, all.LiveStreamReadyStrings}, false);

  Allow(&GameLocalData::AllowGeneralNotifications);
  Choices().AllowCookingAndCraftingNotifications = true;
  Saved().Currencies.SetSoftCurrencyCap(Coins());
  // With no dog left, a text that needs a name cannot be filled. That is logged as an error and
  // the pass goes on: the first notice and the bench's still arrive, the latter with an empty text
  // because its list of keys is empty.
  Saved().DogData.RemoveDog("DOG001");
  Texts().KitchenStrings = {"LOADING_SANCTUARY_NUM"};
  Texts().FurnitureStrings = {};
  Oven().AddQueuedItem({"RECIPE_BISCUITS_T1", 2});
  Bench().AddQueuedItem({"RECIPE_FLOOR_SLATE_SLABS", 1});
  EXPECT_THAT(Pass(), ElementsAre(HasSubstr("1800 Mack is at the gate"), "3240 "));
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "no dog to name"));
}

}  // namespace
