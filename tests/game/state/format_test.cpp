/*
 * Checks that stored games and device settings are read and written without loss. The game tests
 * compare the whole JSON text, names and order included, and tell apart FromJson, which keeps what
 * the text leaves out, from ReplaceBy, which starts from a new game. The settings tests work on
 * real files in a folder of their own, with a clock that moves only when it is stepped.
 */
#include "app/state/game_local_data.h"
#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "tests/game/state_fixture.h"

namespace {

using testing::Test;

// A line for each value: /DogData/UnlockedDogs/0 "DOG006".
std::vector<std::string> Values(const Document& part, const std::string& path = {}) {
  // Empty records and lists end here too and are written as values, so one that is missing still
  // shows up as a difference.
  if (part.Size() == 0) return {path + " " + part.ToJson()};
  std::vector<std::string> lines;
  for (std::size_t i = 0; i < part.Size(); ++i) {
    const std::string name = part.IsRecord() ? part.Names()[i] : ToText(i);
    std::ranges::move(Values(part.Items()[i], path + "/" + name), std::back_inserter(lines));
  }
  return lines;
}

// Names the values that differ, for a whole game is a line of 10 KB.
testing::AssertionResult IsWrittenAs(const std::string& expected, const GameServerData& state) {
  const std::string written = state.ToJson();
  if (written == expected) return testing::AssertionSuccess();
  auto difference = testing::AssertionFailure() << "only written (+), only expected (-), or else in another order:";
  // Each written value strikes its equal from this list, and what is left was only expected. If
  // neither side has anything left, the texts differ only in order and the heading stands alone.
  std::vector<std::string> missing = Values(Document::Parse(expected));
  for (const std::string& value : Values(Document::Parse(written)))
    if (std::erase(missing, value) == 0) difference << "\n+ " << value;
  for (const std::string& value : missing) difference << "\n- " << value;
  return difference;
}

// Stored games rely on every name and on the order; the file was written by hand.
TEST(StateFormat, AStoredGameIsReadAndWrittenWhole) {
  const LogRecorder log;
  // Parsing and writing the file once gives it the writer's own spacing, so that the texts can be
  // compared as they are.
  const std::string stored = Document::Parse(StoredGame(15)).ToJson();
  GameServerData state;
  state.FromJson(stored);
  EXPECT_TRUE(IsWrittenAs(stored, state));

  // Reading over a state that is already filled must replace its lists and not add to them.
  state.GenerateDefaultState();
  state.FromJson(stored);
  EXPECT_TRUE(IsWrittenAs(stored, state)) << "after a reset";
}

TEST(StateFormat, ANewGameHasNothingOfTheLastOne) {
  const LogRecorder log;
  // Both games are made at the same moment, or their times could differ.
  DateTime::SetUtcNow(DateTime(2026, 1, 11, 12, 0, 0, DateTimeKind::Utc));
  GameServerData fresh, played;
  fresh.ReplaceBy("{}");
  played.FromJson(StoredGame(15));
  played.ReplaceBy("{}");
  EXPECT_TRUE(IsWrittenAs(fresh.ToJson(), played));
  EXPECT_EQ(fresh.SanctuaryData.Level, 1);
  EXPECT_FALSE(fresh.GameplayData.ShouldLetTheDogsOut);
  DateTime::SetUtcNow(std::nullopt);
}

TEST(StateFormat, AResetSurvivesBeingStored) {
  const LogRecorder log;
  GameServerData state, loaded;
  state.FromJson(StoredGame(15));
  state.ShouldResetStateOnLoad = true;
  state.ResetState();
  // The flag must be stored as false, or the next load would reset the game again. Times that were
  // set to zero have to come back as zero.
  loaded.FromJson(state.ToJson());
  EXPECT_FALSE(loaded.ShouldResetStateOnLoad);
  EXPECT_TRUE(loaded.ShopData.FreeItemTimer.IsZero());
  EXPECT_TRUE(loaded.GameplayData.LuckyDigData.LastResetTime.IsZero());
  EXPECT_TRUE(loaded.DogData.ActiveDogs.Count() == 0 && loaded.FurnitureInventory.Count() == 0);
}

TEST(StateFormat, AnOldTextLeavesOutWhatItDoesNotKnow) {
  GameServerData state;
  state.NewsData.LastSeenNewsID = 12;
  // NewsData is not in the text, so 12 stays. The unknown name is passed over, the null entry
  // makes no dog, and the dog without a Level gets 1.
  state.FromJson(R"({"SaveVersion": 9, "Unknown": [1], "DogData": {"ActiveDogs": {"_items": [
      {"ID": "DOG001", "LastLoyaltyCollection": {"InternalDateTime": 0}}, null]}}})");
  EXPECT_EQ(state.SaveVersion, 9);
  EXPECT_EQ(state.NewsData.LastSeenNewsID, 12);
  ASSERT_EQ(state.DogData.ActiveDogs.Count(), 1);
  EXPECT_TRUE(state.DogData.ActiveDogs[0]->LastLoyaltyCollection.IsZero());
  EXPECT_EQ(state.DogData.ActiveDogs[0]->Level, 1);
}

// The device's settings

class StateSettings : public Test {
 protected:
  StateSettings() {
    // The folder and the clock are set before the settings are made, so that these never touch the
    // real ones.
    Files::SetDataFolder(_folder + "/data");
    Clock::Reset();
    Clock::SetStepped(true);
    _settings.emplace();
  }
  ~StateSettings() override {
    // The settings go before the folder in which they are stored.
    _settings.reset();
    Clock::SetStepped(false);
    std::filesystem::remove_all(_folder);
  }

  std::string Stored() const { return Files::Read(_settings->SavePath()).value_or("none"); }
  bool SaveAndWait() {
    const bool isWorking = _settings->SaveStateQueued();
    // Writing goes on after SaveStateQueued returns, so the file may be read only after this. The
    // result tells whether a write was begun, not whether it succeeded.
    Settle();
    return isWorking;
  }

  // The process number keeps test programs that run side by side out of each other's files.
  const std::string _folder = testing::TempDir() + "settings-" + std::to_string(getpid());
  std::optional<GameLocalData> _settings;
};

TEST_F(StateSettings, AreStoredInOnePlace) {
  _settings->SetLoadComplete();
  // With true the file is written at once, without the queue.
  _settings->SaveState(true);
  EXPECT_EQ(Stored(),
            R"({"DataValid":true,"AudioVolume":{"_d":1},"MusicVolume":{"_d":0.5},"AmbienceVolume":{"_d":1},)"
            R"("CurrentDog":{"_d":""},"HighGraphics":{"_d":true},"LimitFrameRate":{"_d":false},)"
            R"("IgnoreBackgroundAudio":{"_d":false},"ShouldCheckDeviceGraphicsCapabilities":true,"FocusOnDog":"",)"
            R"("Yarn":{"DogID":"","YarnID":"","NodeID":"","AssetBundleID":"","EventUniqueID":""},"HasLoggedIn":false,)"
            R"("NotificationsEnabled":false,"AllowCookingAndCraftingNotifications":true,)"
            R"("AllowProgressionNotifications":true,"AllowDogEmptyNotifications":true,)"
            R"("AllowGeneralNotifications":true,"AllowEventTaskNotifications":true,"UserSelectedLanguage":0,)"
            R"("DontAskAgainPermissionStorageWrite":false,"ShareWithLogo":true})");
}

TEST_F(StateSettings, KnowTheChosenLanguageBeforeAnybodyLoadsThem) {
  const LogRecorder log;
  Files::Write(_settings->SavePath(), R"({"UserSelectedLanguage":15})");
  // LoadState is not called: the language is read straight from the file.
  EXPECT_EQ(_settings->ChosenLanguage(), SystemLanguage::German);
}

TEST_F(StateSettings, WaitUntilTheGameHasLoadedAndAreReadOnce) {
  const LogRecorder log;
  int loads = 0;
  _settings->OnDataLoaded.Add(*_settings, [&] { ++loads; });
  // Even an immediate save writes nothing before SetLoadComplete, so defaults cannot replace a
  // stored file that has not been read yet.
  _settings->SaveState(true);
  EXPECT_TRUE(_settings->LoadState());
  EXPECT_EQ(Stored(), "none");

  _settings->MusicVolume = 0.25f;
  _settings->SetLoadComplete();
  // A save that falls into the pause is not lost but written once the pause ends.
  _settings->PauseSaving(true);
  SaveAndWait();
  EXPECT_EQ(Stored(), "none");
  _settings->PauseSaving(false);
  SaveAndWait();
  EXPECT_FALSE(_settings->SaveQueued);

  // The file holds 0.25. A second LoadState does not read it again, or 0.75 would be lost, but it
  // still raises OnDataLoaded.
  _settings->MusicVolume = 0.75f;
  EXPECT_TRUE(_settings->LoadState());
  EXPECT_EQ(_settings->MusicVolume, 0.75f);
  EXPECT_EQ(loads, 2);

  // A new object has read nothing yet, so this one does take 0.25 from the file.
  _settings.emplace();
  EXPECT_TRUE(_settings->LoadState());
  EXPECT_EQ(_settings->MusicVolume, 0.25f);
}

TEST_F(StateSettings, AreTriedAgainEverySecondWhenTheyCannotBeWritten) {
  const LogRecorder log;
  // A folder in the place of the ".new" file makes every write fail.
  std::filesystem::create_directories(_settings->SavePath() + ".new");
  _settings->SetLoadComplete();
  _settings->SaveState(false);
  EXPECT_TRUE(SaveAndWait());
  // Nine steps of 0.1 are 0.9 seconds, still too early for another try. The 0.11 below makes 1.01,
  // clear of any rounding at the full second.
  for (int frame = 0; frame < 9; ++frame) {
    Clock::Step(0.1);
    EXPECT_FALSE(SaveAndWait());
  }
  EXPECT_EQ(log.Lines().size(), 1u);

  std::filesystem::remove(_settings->SavePath() + ".new");
  Clock::Step(0.11);
  EXPECT_TRUE(SaveAndWait());
  EXPECT_NE(Stored(), "none");
}

TEST_F(StateSettings, ThatCannotBeReadAreReported) {
  const LogRecorder log;
  Files::Write(_settings->SavePath(), "{\"MusicVolume\":");
  EXPECT_FALSE(_settings->LoadState());
  EXPECT_TRUE(log.Contains(LogLevel::Error, "Failed to load state: "));
  // A file that breaks off leaves the default volume in place.
  EXPECT_EQ(_settings->MusicVolume, 0.5f);
}

}  // namespace
