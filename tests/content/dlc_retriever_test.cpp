/*
 * Runs DLCRetriever against files in a server folder and checks what it requests, stores and
 * reports. Offer publishes an encrypted file and lists it in the manifest, Restart replaces the
 * data manager and the retriever while the stored files stay, and Retrieve runs frames until the
 * callback answers. Tests therefore publish a change, restart and retrieve, then compare the
 * requests, the progress lines in _fetched and the stored texts. The encrypted form and the server
 * settings read from downloaded data are tested here too.
 */
#include "content/downloads/dlc_retriever.h"

#include "content/downloads/encryption_manager.h"
#include "content/downloads/server_dlc_settings_manager.h"
#include "content_fixture.h"
#include "engine/core/log/errors.h"

namespace {

using testing::ElementsAre;

class DLCRetrieverTest : public ContentFixture, public Tracked {
 protected:
  // The order of these calls is the order in the manifest, and so the order of fetching that the
  // tests expect. Restart makes the first _data and _retriever, which are null until then.
  DLCRetrieverTest() {
    Offer("ShopPack", "packs");
    Offer("Texts", "words");
    Offer("Schedule", "dates");
    Restart();
  }

  // Offering a name again replaces its entry and moves it to the end of the manifest: a second
  // "Texts" gives ShopPack, Schedule, Texts. The entry holds two checksums, first that of the
  // plain content and then that of the encrypted file.
  void Offer(const std::string& name, const std::string& content) {
    const std::string stored = EncryptionManager::Encrypt(content);
    Files::Write(_root + "/server/1/" + name + ".json", stored);
    std::erase_if(*_offered.Items, [&](const ManifestItemData& item) { return item.file == name; });
    _offered.Items->push_back({name, name, "json", Crypto::Md5(content), Crypto::Md5(stored)});
    WriteManifest(WriteJson(_offered));
  }
  // Takes the text as it is, so that a test can publish a manifest with entries that Offer
  // wouldn't make.
  void WriteManifest(const std::string& text) const {
    Files::Write(_root + "/server/1/_manifest.json", EncryptionManager::Encrypt(text));
  }

  // The next run of the game.
  void Restart(DLCSettings settings = {}) {
    _data = std::make_unique<DLCDataManager>();
    // The network state is read through this function when the retriever asks, so a test can
    // change _isOnline without a Restart.
    _retriever = std::make_unique<DLCRetriever>(*_data, settings, [this] { return _isOnline; });
    _retriever->SetDLCEndPoint(Address() + "/");
    // Each line reads "file index/total, then remaining", as in "ShopPack.json 1/3, then 2". The
    // index and total are taken while the event runs, since they move on with the next file.
    _retriever->OnBeginRetrieveNextDLC.Add(*this, [this](const std::string& file, int32_t remaining) {
      _fetched.push_back(file + " " + std::to_string(_retriever->CurrentDLCIndex()) + "/" +
                         std::to_string(_retriever->TotalFilesToDownload()) + ", then " + std::to_string(remaining));
    });
    // Request counts after a Restart cover the new run alone.
    _server.ForgetRequests();
    _fetched.clear();
  }

  // Only for when no retrieval is under way, because starting a second one throws.
  bool Retrieve(bool forceAll = false) {
    std::optional<bool> result;
    _retriever->RetrieveManifestAndRequiredDLC(forceAll, [&](bool isComplete) { result = isComplete; });
    RunUntil([&] { return result.has_value(); });
    return *result;
  }
  std::string Stored(std::string_view name) const { return _data->LoadAndDecrypt(name).value_or("nothing"); }

  // Starts with an empty list, as Offer dereferences Items at once.
  JsonHelper::Wrapper<ManifestItemData> _offered{std::vector<ManifestItemData>()};
  std::unique_ptr<DLCDataManager> _data;
  std::unique_ptr<DLCRetriever> _retriever;
  bool _isOnline = true;
  std::vector<std::string> _fetched;
};

TEST_F(DLCRetrieverTest, FetchesWhatIsMissingOrHasChanged) {
  EXPECT_TRUE(Retrieve());
  EXPECT_THAT(_fetched,
              ElementsAre("ShopPack.json 1/3, then 2", "Texts.json 2/3, then 1", "Schedule.json 3/3, then 0"));
  EXPECT_EQ(Stored("Texts.json"), "words");
  // A file is found with or without its extension, but upper and lower case must match.
  EXPECT_TRUE(_data->ManifestContains("Texts.json") && _data->ManifestContains("Texts") &&
              !_data->ManifestContains("texts"));
  const std::size_t requests = _server.Requests().size();
  EXPECT_TRUE(Retrieve());
  EXPECT_EQ(_server.Requests().size(), requests) << "once all is there, nothing is asked again";

  Offer("Texts", "better words");
  // Without a new run the changed manifest would go unnoticed: the second Retrieve above sent no
  // request at all.
  Restart();
  EXPECT_TRUE(Retrieve());
  EXPECT_THAT(_fetched, ElementsAre("Texts.json 1/1, then 0"));
  EXPECT_EQ(Stored("Texts.json"), "better words");

  Restart();
  // Forcing raises the progress event for all three files although their contents match. The
  // single request is the one for the manifest.
  EXPECT_TRUE(Retrieve(true));
  EXPECT_EQ(_fetched.size(), 3u);
  EXPECT_EQ(_server.Requests().size(), 1u) << "all are gone through, but those that are right aren't fetched";
}

TEST_F(DLCRetrieverTest, FetchesAFileThatWasAddedByHand) {
  ASSERT_TRUE(Retrieve());
  Files::Write(_root + "/server/1/Extra.json", EncryptionManager::Encrypt("more"));
  // The file isn't in the manifest, and only the checksum of its plain content is given. A name
  // that leads out of the folder is refused here already, by an exception, and not at the next
  // retrieval.
  _retriever->AddFileToRetrievalQueue({"Extra", "Extra", "json", Crypto::Md5("more")});
  EXPECT_TRUE(Retrieve());
  EXPECT_EQ(Stored("Extra.json"), "more");
  EXPECT_ANY_THROW(_retriever->AddFileToRetrievalQueue({"Up", "../Up", "json"}));
}

TEST_F(DLCRetrieverTest, TriesAgainAndThenGivesUp) {
  // Three failures and then a success make four requests. With the endless fault further down, the
  // fourth failure is the last attempt and the retrieval answers false.
  _server.Add({.Requests = "*/Texts.json", .Times = 3, .Status = 500});
  EXPECT_TRUE(Retrieve());
  EXPECT_EQ(CountRequests("/Texts.json"), 4);

  Offer("Texts", "new words");
  Restart();
  _server.Add({.Requests = "*/Texts.json", .Status = 500});
  EXPECT_FALSE(Retrieve());
  EXPECT_EQ(CountRequests("/Texts.json"), 4);
  _server.ForgetRequests();
  _server.ClearFaults();
  // Having given up, the retriever answers true without asking the server, even though the fault
  // is gone. AllowRetry is what makes it fetch the file again.
  EXPECT_TRUE(Retrieve());
  EXPECT_TRUE(_server.Requests().empty()) << "it would hold up every scene";
  _retriever->AllowRetry();
  EXPECT_TRUE(Retrieve()) << "a failed retrieval doesn't stand for success later on";
  EXPECT_EQ(Stored("Texts.json"), "new words");

  Restart();
  // A refused manifest isn't tried again within the same retrieval: each of the two calls sends
  // one request. Unlike a failed file, it needs no AllowRetry before the next call.
  _server.Add({.Requests = "*/_manifest.json", .Times = 1, .Status = 500});
  EXPECT_FALSE(Retrieve());
  EXPECT_TRUE(Retrieve());
  EXPECT_EQ(CountRequests("/_manifest.json"), 2) << "without a manifest it may well be there by the next scene";
}

TEST_F(DLCRetrieverTest, KeepsTheOldFileWhenSomethingElseArrives) {
  ASSERT_TRUE(Retrieve());
  Offer("ShopPack", "more packs");
  Offer("Texts", "new words");
  // This file decrypts well, but its content doesn't match the checksum in the manifest. It must
  // not overwrite the stored "packs".
  Files::Write(_root + "/server/1/ShopPack.json", EncryptionManager::Encrypt("not those packs"));
  Restart();
  EXPECT_FALSE(Retrieve());
  EXPECT_EQ(Stored("ShopPack.json"), "packs");
  EXPECT_EQ(Stored("Texts.json"), "new words") << "the others go on";
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "DLC item:ShopPack.json has invalid MD5:"));

  // A manifest that arrives but can't be read is asked for four times, where one refused with
  // status 500 is asked for once.
  Files::Write(_root + "/server/1/_manifest.json", "<html>Please log in</html>");
  Restart();
  EXPECT_FALSE(Retrieve());
  EXPECT_EQ(CountRequests("/_manifest.json"), 4);
  EXPECT_TRUE(_data->LoadDLCManifest()) << "the stored manifest is still the old one";
}

TEST_F(DLCRetrieverTest, MakesDoWithStoredFilesWithoutNetwork) {
  _isOnline = false;
  EXPECT_FALSE(Retrieve()) << "there are none yet";
  _isOnline = true;
  ASSERT_TRUE(Retrieve());
  _isOnline = false;
  Restart();
  EXPECT_TRUE(Retrieve());
  EXPECT_TRUE(_data->ManifestContains("ShopPack"));
  // Complete stored files don't help when the settings forbid their use offline. The Restart after
  // this one goes back to the default settings, so there the deleted file alone is the cause of
  // the failure.
  Restart({.CanUseOfflineDLC = false});
  EXPECT_FALSE(Retrieve());
  Files::Delete(Files::DataFolder() + "/DownloadedData/Texts.json");
  Restart();
  EXPECT_FALSE(Retrieve()) << "one is missing";
}

TEST_F(DLCRetrieverTest, StopsWhenTold) {
  // The long delay keeps Texts.json, the second file, under way. Once _fetched has two lines its
  // download has begun, and both the refused second call and the stop meet a running retrieval.
  _server.Add({.Requests = "*/Texts.json", .Delay = 60});
  std::optional<bool> result;
  _retriever->RetrieveManifestAndRequiredDLC(false, [&](bool isComplete) { result = isComplete; });
  while (_fetched.size() < 2) Frame::Run(1.0 / 60);
  EXPECT_THROW(_retriever->RetrieveManifestAndRequiredDLC(false, nullptr), InvalidOperationError);
  _retriever->StopDLCDownload();
  RunUntil([&] { return result.has_value(); });
  EXPECT_FALSE(*result);
  _server.ClearFaults();
}

TEST_F(DLCRetrieverTest, NeverLeavesItsFolder) {
  const std::string account = Files::DataFolder() + "/PlayerAccountInstance.json";
  Files::Write(account, "mine");
  // The plain name is allowed and is stored in the download folder, apart from the account file of
  // the same name one folder up. Of the eight entries the four bad ones are dropped, which leaves
  // 4, and dropping them doesn't make the retrieval fail.
  Offer("PlayerAccountInstance", "theirs");
  for (const char* name : {"../PlayerAccountInstance", "..", "a/b", ""})
    _offered.Items->push_back({"bad", name, "json", "0", "0"});
  WriteManifest(WriteJson(_offered));
  EXPECT_TRUE(Retrieve());
  EXPECT_EQ(Files::Read(account), "mine");
  EXPECT_EQ(_data->DLCManifestItems.Items.size(), 4u);
}

TEST_F(DLCRetrieverTest, NeedsAnEndPoint) {
  _retriever->SetDLCEndPoint("");
  EXPECT_THROW(_retriever->RetrieveManifestAndRequiredDLC(false, nullptr), InvalidOperationError);
  _retriever->SetDLCEndPoint("https://x//");
  EXPECT_EQ(_retriever->DLCEndPoint(), "https://x/");
}

TEST(EncryptionManagerTest, ReadsItsFormAndNothingElse) {
  const std::string stored = EncryptionManager::Encrypt("Plumping the cushions …");
  EXPECT_EQ(EncryptionManager::Decrypt(stored), "Plumping the cushions …");
  std::string other = stored;
  other[0] = other[17] = '?';
  EXPECT_EQ(EncryptionManager::Decrypt(other), "Plumping the cushions …") << "the single characters mean nothing";
  LogRecorder log;
  // Text that is empty, too short, cut off, too long by one character or without the right form
  // gives no value, and no exception.
  for (const std::string& bad :
       {std::string(), std::string("short"), stored.substr(0, stored.size() - 5), stored + "!", std::string(100, 'x')})
    EXPECT_EQ(EncryptionManager::Decrypt(bad), std::nullopt) << bad;
}

TEST_F(DLCRetrieverTest, ServerSettingsCountAsSoonAsTheyCanBeRead) {
  // Every call makes a new manager over the same _data. The flag is read right after
  // HandleGameLoadComplete with no frames run, so completion has to be reported within that call,
  // and only when there is data.
  const auto load = [&](DLCSettings settings) {
    Container container;
    container.BindInstance(settings);
    container.BindInstance(*_data);
    ServerDLCSettingsManager manager(container);
    bool isComplete = false;
    manager.OnLoadingComplete.Add(manager, [&] { isComplete = true; });
    manager.HandleGameLoadComplete();
    EXPECT_EQ(manager.Data().has_value(), isComplete);
    return isComplete;
  };
  EXPECT_FALSE(load({}));
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "Server DLC Settings missing data"));
  // Settings given locally are enough where nothing has been downloaded.
  EXPECT_TRUE(load({.LocalServerDLCSettingsJSON = R"({"_items": [{"ID": "CORE"}]})"}));
  Offer("ServerDLCSettings", R"({"DataValid": true, "_items": [{"ID": "OTHER"}, {"ID": "CORE"}]})");
  ASSERT_TRUE(Retrieve());
  EXPECT_TRUE(load({}));
  EXPECT_FALSE(_log.Contains(LogLevel::Error, "Invalid"));
}

}  // namespace
