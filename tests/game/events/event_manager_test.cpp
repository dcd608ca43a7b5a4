/*
 * Checks how the event manager starts, restores, ends and saves runs, against a schedule that the
 * test writes itself. Schedule turns rows into JSON, puts the text into the settings and restarts
 * the game, so it comes before Restore and before a run is looked up. Runs then wait for the
 * notice board, which UnlockTheBoard opens. Times are seconds from Beginning, and SetClock moves
 * the game to such a moment. What would be saved is read from GameServerData, after a pre-save
 * made for the purpose.
 */
#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "app/time/time_manager.h"
#include "content/downloads/dlc_data_manager.h"
#include "content/downloads/encryption_manager.h"
#include "events/loginbonus/controller/login_bonus_event.h"
#include "platform/settings/platform_settings_manager.h"
#include "tests/game/events/event_fixture.h"
#include "ui/hud/button_manager.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;
using testing::UnorderedElementsAre;

constexpr int64_t Hour = 3600;

// With a schedule of its own, of login bonuses without rewards.
class EventManagerTest : public EventTest {
 protected:
  EventManagerTest() : EventTest({}) {}

  // The defaults make a run that is already going on: it began an hour before the test and ends an
  // hour after, needs no unlocking and has an empty tuning.
  struct Row {
    std::string ID;
    int64_t From = -Hour, To = Hour;  // seconds from the test's beginning
    std::string Tuning = "{}", Scene = "LoginBonusEvent", Unlock = {};
  };
  void Schedule(const std::vector<Row>& rows) {
    std::vector<std::string> items;
    for (const Row& row : rows) {
      LTEventScheduleData item;
      item.ID = row.ID;
      item.LTEventConfigID = row.Scene;
      item.LTEventBundleID = "events";
      item.LTEventTuningData = row.Tuning;
      item.UnlockReqID = row.Unlock;
      item.StartNotificationLocID = "EVENT_START_LOGINBONUS";
      item.SetStartUnixTimestamp(Beginning + row.From);
      item.SetEndUnixTimestamp(Beginning + row.To);
      items.push_back(WriteJson(item));
    }
    UseSchedule(R"({"_items":[)" + Join(items, ",") + "]}");
  }
  // The schedule is itself JSON inside a JSON string, so WriteJson quotes it once more. Settings
  // has to be filled before Restart for the new game to begin with it.
  void UseSchedule(const std::string& text) {
    Settings =
        R"({"EnableDeveloperFeatures": true, "_useLocalEvents": true, "LocalEventJSon":)" + WriteJson(text) + "}";
    Restart();
    Play("step 50", "enter");
  }
  void Restore(const std::vector<LTEventServerDataStore>& entries) {
    Play(R"(load {"LTEventData": {"Cleared": false, "serializedData":)" + WriteJson(entries) + "}}");
  }
  // The four collected days are a mark: a run that shows 4 was restored from this entry, and one
  // that shows 0 began afresh.
  static LTEventServerDataStore Entry(std::string id, std::string data = R"({"CurrentState":2,"DaysCollected":4})") {
    return {std::move(id), "LoginBonusEvent", "events", std::move(data)};
  }

  void UnlockTheBoard() {
    Get<ButtonManager>().UnlockButton(ButtonIDs::NOTICEBOARD, true);
    Play("frames 5");
  }
  // Moves the clock by the difference instead of setting it, as the game's time may differ from
  // the device's. If the game is 10 seconds ahead, the device's clock is put 10 seconds before the
  // wanted moment.
  void SetClock(int64_t seconds) {
    const DateTime wanted = DateTime::FromUnixSeconds(Beginning + seconds);
    DateTime::SetUtcNow(DateTime::UtcNow() + (wanted - Get<TimeManager>().GetTime()));
  }
  static std::vector<std::string> StoredIDs() {
    std::vector<std::string> ids;
    for (const auto& entry : Get<GameServerData>().LTEventData.SerializedData) ids.push_back(entry.LTEventUniqueID);
    return ids;
  }
  // Has the running events write themselves into GameServerData first, so a call changes what
  // StoredIDs finds afterwards.
  static std::vector<std::string> SavedIDs() {
    Get<PersistenceManager>().OnPreSave();
    return StoredIDs();
  }
  std::vector<std::string> Errors() const {
    std::vector<std::string> texts;
    for (const LogLine& line : Log->Lines())
      if (line.level == LogLevel::Error) texts.push_back(line.text);
    return texts;
  }

  // Taken once, when the test is built, so rows and SetClock keep the same zero however far the
  // clock is moved.
  const int64_t Beginning = DateTime::UtcNow().ToUnixSeconds();
};

TEST_F(EventManagerTest, StartsWhatIsDueOnceAndOnlyWithTheBoard) {
  Schedule({{"now"},
            {"too"},
            {"over", -Hour, -1},
            {"later", Hour / 2},
            {.ID = "locked", .Unlock = "RECIPE_PUPCAKE_T1"},
            {.ID = "lockedLater", .From = Hour / 2, .Unlock = "RECIPE_PUPCAKE_T1"},
            {.ID = "unknown", .Scene = "NoSuchEvent"}});
  const auto announced = [] { return Get<IEventNotificationSource>().GetFutureEventsWithStartNotifications(); };
  EXPECT_THAT(RunningIDs(), IsEmpty());
  EXPECT_THAT(announced(), IsEmpty());
  Get<ButtonManager>().UnlockButton(ButtonIDs::NOTICEBOARD, true);  // two checks while the scenes load
  UnlockTheBoard();
  EXPECT_THAT(RunningIDs(), ElementsAre("now", "too"));
  // Two checks came while the scenes were loading, and still each of the two runs has one scene.
  EXPECT_EQ(std::ranges::count(Scenes::All(), "LoginBonusEvent", &Scene::Name), 2);
  EXPECT_THAT(Errors(), Contains(HasSubstr("NoSuchEvent")).Times(1));
  EXPECT_EQ(&Scenes::App().Named("now")->Get<LoginBonusSaveData>(), &Running<LoginBonusEvent>("now").SaveData());
  EXPECT_NE(&Running<LoginBonusEvent>("too").SaveData(), &Running<LoginBonusEvent>("now").SaveData());
  // That is "later". "lockedLater" also lies ahead, but its recipe is missing, and the runs of the
  // present have begun.
  EXPECT_THAT(announced(), SizeIs(1)) << "only what will start";

  // Exactly the start of "later". A check at this second must leave it alone, and 61 seconds on it
  // has to run.
  SetClock(Hour / 2);
  Get<ButtonManager>().UnlockButton(ButtonIDs::NOTICEBOARD, true);
  EXPECT_THAT(Log->Lines(), Not(Contains(Field(&LogLine::text, HasSubstr("LTEvent later")))))
      << "not at the very start";
  Play("clock +61", "frames 5");
  EXPECT_THAT(RunningIDs(), ElementsAre("now", "too", "later"));

  LoginBonusEvent& event = Running<LoginBonusEvent>("now");
  SetClock(Hour);
  // Called by hand, so that the run looks at the clock at exactly its last second, before a frame
  // moves time on.
  event.OnUpdate();
  EXPECT_EQ(event.GetEventState(), LTEventState::Started) << "the very end still belongs to it";
  Play("frames 2");
  EXPECT_EQ(event.GetEventState(), LTEventState::Ended);
  // "later" is gone too: it began half an hour after the others but has the same default end.
  EXPECT_THAT(SavedIDs(), IsEmpty());
  EXPECT_FALSE(IsShown("NoticeBoardButton"));
}

TEST_F(EventManagerTest, WhenTheClockIsPutRightAnEndedRunStaysIdleAndTheManagerLetsItGoOn) {
  Schedule({{"now"}, {.ID = "race", .Scene = "CinnamonBunEvent"}});
  UnlockTheBoard();
  const LoginBonusEvent& ended = Running<LoginBonusEvent>("now");
  ended.SaveData().DaysCollected = 4;
  // One second past the end, since the last second still belongs to the run.
  SetClock(Hour + 1);
  Play("seconds 3");
  EXPECT_THAT(RunningIDs(), IsEmpty());

  SetClock(0);
  Play("seconds 3");
  EXPECT_EQ(ended.GetEventState(), LTEventState::Ended);
  EXPECT_THAT(RunningIDs(), UnorderedElementsAre("now", "race"));
  // The manager makes a new object instead of waking the ended one, so the four days must have
  // been handed over through the save.
  EXPECT_NE(&Running<LoginBonusEvent>("now"), &ended);
  EXPECT_EQ(Running<LoginBonusEvent>("now").SaveData().DaysCollected, 4) << "no gift comes twice";
  EXPECT_THAT(Errors(), IsEmpty());

  // Two hours on lies past the end of both runs, so they end while the game is closed. The way
  // back puts the clock inside their hours again.
  ComeBackAfter(TimeSpan::FromHours(2));
  EXPECT_THAT(RunningIDs(), IsEmpty());
  ComeBackAfter(TimeSpan::FromHours(-2));
  EXPECT_EQ(Running<LoginBonusEvent>("now").SaveData().DaysCollected, 4) << "nor if it ended while nobody played";
}

TEST_F(EventManagerTest, RestoresWhatItCanAndKeepsWhatItCannotRead) {
  Schedule({{"good"}, {"badSave"}, {.ID = "badTuning", .Tuning = "{oh"}, {"lasting", -Hour, 2 * Hour}});
  // Each entry but the first and last has its own trouble: a repeated ID, broken save data, a
  // broken tuning in the schedule, a blank ID, an ID the schedule doesn't have, and an unknown
  // scene.
  Restore({Entry("good"),
           Entry("good", "{}"),
           Entry("badSave", "[dog"),
           Entry("badTuning"),
           Entry(" "),
           Entry("gone"),
           {"old", "NoSuchEvent", "events", "{}"},
           Entry("lasting")});
  UnlockTheBoard();
  EXPECT_THAT(RunningIDs(), ElementsAre("good", "lasting"));
  // The first of the two "good" entries counts. The second has no days, and would have given 0.
  EXPECT_EQ(Running<LoginBonusEvent>("good").SaveData().DaysCollected, 4);
  EXPECT_FALSE(Get<LTEventManager>().AnyAlerts());
  EXPECT_THAT(Analytics("LTEvent_Start"), IsEmpty());
  EXPECT_THAT(Errors(), Contains("Attempted to load duplicate event:good"));
  // Unreadable entries are kept while the schedule still has their run. "gone", "old" and the
  // blank one aren't in it and are dropped.
  EXPECT_THAT(SavedIDs(), UnorderedElementsAre("good", "lasting", "badSave", "badTuning"));

  const LoginBonusEvent& gone = Scenes::App().Named("gone")->Get<LoginBonusEvent>();
  EXPECT_EQ(gone.GetEventState(), LTEventState::Ended);
  EXPECT_EQ(gone.UniqueID(), "gone");
  EXPECT_EQ(gone.SaveData().DaysCollected, 4) << "it ends knowing what it has paid";

  // 3700 seconds is past the default end of 3600, which also clears the two unreadable entries.
  // "lasting" goes on until 7200.
  Play("clock +3700");
  EXPECT_THAT(SavedIDs(), ElementsAre("lasting"));
}

TEST_F(EventManagerTest, ASceneChangeLosesNothing) {
  Schedule({{"a"}, {"b"}});
  Restore({Entry("a"), Entry("b")});
  // 7 goes into a save that is still under way when 8 is set. Finding 7 at the end would mean that
  // the scene change had restored the older state.
  Running<LoginBonusEvent>("b").SaveData().DaysCollected = 7;
  Get<GameServerData>().SaveState(true);  // the change's own has to wait for this one
  Running<LoginBonusEvent>("b").SaveData().DaysCollected = 8;
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  for (Play("frames 1"); Scenes::IsChanging();) Play("frames 1");
  // SavedIDs makes a pre-save in each frame of the restore. A list that is only half restored must
  // not replace the stored one, or the remaining events would be lost.
  for (int32_t frames = 0; frames < 500 && !Get<LTEventManager>().IsReady(); ++frames) {
    ASSERT_THAT(SavedIDs(), ElementsAre("a", "b")) << "during the restore";
    Play("frames 1");
  }
  EXPECT_EQ(Running<LoginBonusEvent>("b").SaveData().DaysCollected, 8);
}

TEST_F(EventManagerTest, TheCalendarMovesARunWhoseStartDiffers) {
  Schedule({{"moved"}, {"kept"}});
  // The schedule is copied into the downloaded file before the local text is emptied, so that Load
  // has to read it from there.
  Get<DLCDataManager>().SaveDLCToFile("EventScheduleData.json",
                                      EncryptionManager::Encrypt(Get<ApplicationSettings>().LocalEventJSon));
  Get<ApplicationSettings>().LocalEventJSon = "";
  auto& calendar = const_cast<std::vector<CalendarItem>&>(Get<PlatformSettingsManager>().GetHollowmereCalendars());
  // "moved" has another start than its row and takes both times from the calendar. "kept" has the
  // same start, so its differing end of 200 is ignored.
  calendar = {{.id = "moved", .startTime = 100, .endTime = 200},
              {.id = "kept", .startTime = Beginning - Hour, .endTime = 200}};
  const auto schedule = LTEventSchedule::Load(Scenes::Current().GetContainer());
  EXPECT_EQ(schedule->GetItem("moved")->PreStartTime.ToUnixSeconds(), 100);
  EXPECT_EQ(schedule->GetItem("moved")->EndTime.ToUnixSeconds(), 200);
  EXPECT_EQ(schedule->GetItem("kept")->EndTime.ToUnixSeconds(), Beginning + Hour);
}

TEST_F(EventManagerTest, WithoutAScheduleTheSavedEventsAreLeftAlone) {
  // Readable JSON, but without "_items". Unlike an ID missing from a good schedule, an entry must
  // outlast this, or one bad download would wipe the progress.
  UseSchedule(R"({"rows": []})");
  Restore({Entry("a")});
  EXPECT_THAT(Errors(), Contains("LTEVENT: Invalid LTEvent Schedule data, schedule corrupt"));
  EXPECT_THAT(SavedIDs(), ElementsAre("a"));
}

TEST_F(EventManagerTest, DevelopersStartStopAndResetEvents) {
  Schedule({});
  Play("command startevent trial LoginBonusEvent", "command startevent trial LoginBonusEvent events", "frames 5");
  EXPECT_EQ(Running<LoginBonusEvent>("trial").GetEventState(), LTEventState::PreStarted);
  EXPECT_FALSE(IsShown("NoticeBoardButton"));
  Play("clock +601", "command shownoticeboard", "until LoginBonusPanel");  // with an empty tuning
  Play("command stopevent trial", "seconds 0.5");
  EXPECT_FALSE(IsShown("NoticeBoard"));

  // Clearing holds for one save: the first comes out empty, and the next writes the running event
  // again. After ShutdownForReset there is no run left to write.
  Get<GameServerData>().LTEventData.Clear();
  EXPECT_THAT(SavedIDs(), IsEmpty());
  EXPECT_THAT(SavedIDs(), ElementsAre("trial"));
  Get<LTEventManager>().ShutdownForReset();
  EXPECT_THAT(SavedIDs(), IsEmpty());
}

TEST_F(EventManagerTest, TwoClaimsTakeTurnsInTheirWindow) {
  const std::string tuning = R"({"Rewards": [{"ItemTypeString": "SC", "ItemCount": 5}]})";
  Schedule({{.ID = "a", .Tuning = tuning}, {.ID = "b", .Tuning = tuning}});
  UnlockTheBoard();
  // The days of "b" tell whose window is open: 0 while "a" has its turn, and 1 when "b" has
  // claimed. Escape makes room for the second.
  for (const int32_t days : {0, 1}) {
    Play("until LoginBonusUI/Stage/MainPanel/CloseButton");
    EXPECT_EQ(Running<LoginBonusEvent>("b").SaveData().DaysCollected, days);
    Play("key Escape", "seconds 1");
  }
  EXPECT_FALSE(IsShown("LoginBonusUI"));
}

}  // namespace
