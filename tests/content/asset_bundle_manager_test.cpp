/*
 * Runs AssetBundleManager and its two bulk loaders against the fixture's content server and checks
 * which assets arrive, how many requests that takes and what is logged. The usual path is to
 * register the manifest, ask for assets and run frames until the callbacks have answered. The
 * server's list of requests and the log grow for the whole of a test, so counts and warnings
 * include what earlier steps did.
 */
#include "content/bundles/asset_bundle_manager.h"

#include "content/bundles/asset_bundle_bulk_loader.h"
#include "content/bundles/sprite_atlas_bulk_loader.h"
#include "content_fixture.h"
#include "engine/scene/objects/scene.h"

namespace {

using testing::ElementsAre;

class AssetBundleManagerTest : public ContentFixture {
 protected:
  AssetBundleManagerTest() {
    // The order counts: the progress test takes Bundles[0] for database and Bundles[1] for
    // dogitems.
    Serve("database", {{"Thing.json", "{}"}, {"Other.json", "[1]"}});
    AtlasBuilder atlas;
    Picture red(8, 8);
    std::ranges::fill(red.Pixels, 0xff0000ff);
    for (const char* name : {"bone", "ball"}) atlas.Add({.Name = name}, red);
    Contents files{{"note.txt", "woof"}};
    atlas.Build("items", files);
    Serve("dogitems", files);
    _bundles = std::make_unique<AssetBundleManager>();
  }

  bool Register(const std::string& url) {
    std::optional<bool> isRead;
    _bundles->RegisterBundleManifestFromUrl(url, false, [&](bool result) { isRead = result; }, true);
    RunUntil([&] { return isRead.has_value(); });
    return *isRead;
  }
  // Each placeholder becomes the platform's name, so the address ends in
  // /content/1/Android/Android, where Serve writes the manifest.
  bool Register() { return Register(Address() + "/[BUILD_TARGET]/[BUILD_TARGET]"); }

  template <class T>
  Asset<T> Load(std::string_view bundle, std::string_view name, bool dontWarn = false) {
    // Two levels of empty: no value means that no answer has come yet, while a null asset is an
    // answer, namely that there is nothing to give.
    std::optional<Asset<T>> answer;
    _bundles->GetAssetFromBundleAsync<T>(bundle, name, [&](Asset<T> asset) { answer = asset; }, dontWarn);
    EXPECT_FALSE(answer) << "answers come in a later frame";
    RunUntil([&] { return answer.has_value(); });
    return *answer;
  }

  // Held by pointer so that a test can replace it and so play the next start of the game, with
  // only the files on disk left over.
  std::unique_ptr<AssetBundleManager> _bundles;
};

TEST_F(AssetBundleManagerTest, FetchesABundleOnceForAllWhoAsk) {
  ASSERT_TRUE(Register());
  EXPECT_EQ(_bundles->ManifestURL(), Address() + "/Android/Android");
  std::vector<std::string> answers;
  for (const char* id : {"Database", "database"})
    _bundles->GetAssetFromBundleAsync<std::string>(id, "Thing", [&](auto text) { answers.push_back(*text); });
  _bundles->LoadAssetBundle("database", [&] { answers.push_back("opened"); });
  RunUntil([&] { return answers.size() == 3; });
  EXPECT_EQ(CountRequests("/database"), 1);

  _bundles = std::make_unique<AssetBundleManager>();  // the next run of the game
  ASSERT_TRUE(Register());
  EXPECT_EQ(*Load<std::string>("database", "Other"), "[1]");
  EXPECT_EQ(CountRequests("/database"), 1) << "the same hash is the same file";

  // Without this the manifest would list database twice, with the old hash and the new one. The
  // new hash makes the kept file useless, so the count rises to 2.
  _manifest = {};
  Serve("database", {{"Thing.json", "new"}});
  _bundles = std::make_unique<AssetBundleManager>();
  ASSERT_TRUE(Register());
  EXPECT_EQ(*Load<std::string>("database", "Thing"), "new");
  EXPECT_EQ(CountRequests("/database"), 2);

  for (const auto& kept : std::filesystem::directory_iterator(Files::DataFolder() + "/AssetBundleCache"))
    Files::Write(kept.path(), "damaged");
  _bundles = std::make_unique<AssetBundleManager>();
  ASSERT_TRUE(Register());
  EXPECT_EQ(*Load<std::string>("database", "Thing"), "new");
  EXPECT_EQ(CountRequests("/database"), 3);
}

TEST_F(AssetBundleManagerTest, ReadsPackedFilesInTheSameWay) {
  std::optional<bool> isRead;
  _bundles->RegisterBundleManifestFromStreamingAssets(false, [&](bool result) { isRead = result; }, false);
  std::string early;  // asked before anybody knows which bundles there are
  _bundles->GetAssetFromBundleAsync<std::string>("dogitems", "note", [&](auto text) { early = text ? *text : "none"; });
  RunUntil([&] { return !early.empty(); });
  EXPECT_TRUE(isRead.value());
  EXPECT_EQ(early, "woof");
  EXPECT_EQ(_server.Requests().size(), 0u);
}

TEST_F(AssetBundleManagerTest, AnswersOnceWhateverBecomesOfTheScene) {
  ASSERT_TRUE(Register());
  int answers = 0;
  Asset<Sprite> bone;
  _bundles->GetAssetFromBundleAsync<Sprite>("dogitems", "bone", [&](auto sprite) { ++answers, bone = sprite; });
  // The scene changes while the request is still open. That must neither lose the answer nor give
  // it twice, which the five further frames would show.
  Scenes::OnChanged();
  RunUntil([&] { return answers > 0; });
  for (int frame = 0; frame < 5; ++frame) RunFrame();
  EXPECT_EQ(answers, 1);
  ASSERT_TRUE(bone) << "the download went on";

  Scenes::OnChanged();
  EXPECT_FALSE(_bundles->IsBundleLoaded("dogitems"));
  EXPECT_EQ(bone->Read().At(4, 4), (Color{1, 0, 0, 1})) << "who shows a picture keeps it";
  // Until here a scene change closed the open bundle, though the sprite in hand stayed readable.
  // With the switch off, the bundle stays open too.
  _bundles->UnloadOnSceneChange = false;
  EXPECT_TRUE(Load<Sprite>("dogitems", "ball"));
  Scenes::OnChanged();
  EXPECT_TRUE(_bundles->IsBundleLoaded("dogitems"));
}

TEST_F(AssetBundleManagerTest, ReportsAFailedDownloadAndTriesAgainLater) {
  ASSERT_TRUE(Register());
  std::vector<std::string> reports;
  _bundles->OnDownloadAsset.Add(*_bundles, [&](bool isBeginning) { reports.push_back(isBeginning ? "begin" : "end"); });
  _bundles->OnDownloadFailure.Add(
      *_bundles, [&](const std::string& id, const std::string& place) { reports.push_back(id + " " + place); });
  _bundles->OnAssetLoading.Add(*_bundles, [&](bool isComplete) { reports.push_back(isComplete ? "idle" : "busy"); });

  // The fault lasts for two requests, as many as one load makes, so each load below uses up its
  // own fault and the last one gets the real file. Twelve reports make six for each try.
  _server.Add({.Requests = "*/dogitems", .Times = 2, .Status = 503});
  EXPECT_FALSE(Load<std::string>("dogitems", "note"));
  ASSERT_EQ(reports.size(), 12u) << "it is tried twice";
  EXPECT_THAT(
      std::span(reports).last(6),
      ElementsAre("busy", "begin", "end", "dogitems " + Address() + "/Android/dogitems", "dogitems Bundle", "idle"));
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "Unable to download Asset bundle from " + Address() +
                                                   "/Android/dogitems, because Http Error, StatusCode 503"));

  for (const Backend::Mishap mishap : {Backend::Mishap::ReplyCutShort, Backend::Mishap::ReplyGarbled}) {
    _server.Add({.Requests = "*/dogitems", .Times = 2, .Happens = mishap});
    EXPECT_FALSE(Load<std::string>("dogitems", "note")) << "nothing but what the manifest lists is taken";
  }
  EXPECT_EQ(*Load<std::string>("dogitems", "note"), "woof");
}

TEST_F(AssetBundleManagerTest, DownloadsAtTheSameTimeMoveOneShareWhichNeverFalls) {
  Serve("zones", {{"note.txt", "late"}});
  ASSERT_TRUE(Register());
  std::vector<float> shares;
  _bundles->OnDownloadAssetProgress.Add(*_bundles, [&](float share) { shares.push_back(share); });
  // Only dogitems and zones are answered late, so database comes in alone and its part of the
  // total can be measured. RunFrame doesn't wait for late replies, so frames go on meanwhile.
  _server.SetClock(DateTime::UtcNow());
  for (const char* request : {"*/dogitems", "*/zones"}) _server.Add({.Requests = request, .Delay = 1});
  bool areHere = false;
  _bundles->Download({"database", "dogitems"}, [&](bool isComplete) { areHere = isComplete; });
  RunUntil([&] { return _bundles->IsBundleLoaded("database"); });
  RunFrame();
  // The share is counted in bytes from the manifest: with sizes of 100 and 300, say, it stands at
  // 100 / 400 = 0.25 once database is here.
  const auto database = static_cast<float>(_manifest.Bundles[0].Size);
  EXPECT_FLOAT_EQ(shares.back(), database / (database + static_cast<float>(_manifest.Bundles[1].Size)));

  // A third bundle makes the total larger. With 100 more bytes, 100 / 500 = 0.2 would be less than
  // the 0.25 already told, and such a fall must not be reported.
  _bundles->LoadAssetBundle("zones", {});
  for (int frame = 0; frame < 3; ++frame) RunFrame();
  EXPECT_TRUE(_bundles->IsDownloading() && !areHere);
  _server.ClearFaults();
  RunUntil([&] { return areHere && !_bundles->IsDownloading(); });
  EXPECT_TRUE(std::ranges::is_sorted(shares));
}

TEST_F(AssetBundleManagerTest, StoppedDownloadsAnswerAsFailed) {
  ASSERT_TRUE(Register());
  std::vector<bool> answers;
  const auto ask = [&] {
    _bundles->GetAssetFromBundleAsync<std::string>("dogitems", "note",
                                                   [&](auto text) { answers.push_back(text != nullptr); });
  };
  ask();
  _bundles->StopAllDownloads();
  ask();
  RunUntil([&] { return answers.size() == 2; });
  EXPECT_THAT(answers, testing::UnorderedElementsAre(false, true));
}

TEST_F(AssetBundleManagerTest, AManifestThatFailedMayComeFromElsewhere) {
  EXPECT_FALSE(Register(_server.Address() + "/content/2/Android/Android"));
  EXPECT_TRUE(Register());
  EXPECT_TRUE(_bundles->IsBundleRegistered("DogItems"));
  // Reading the same manifest again finds its bundles already known and must stay silent. The
  // direct RegisterBundle below does warn of a repeat.
  EXPECT_TRUE(Register()) << "as after a logout";
  EXPECT_FALSE(_log.Contains(LogLevel::Warning, "multiple times"));
  _bundles->RegisterBundle({.BundleID = "DogItems"}, false);
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "Attempt to register AssetBundle (DogItems) multiple times"));
}

TEST_F(AssetBundleManagerTest, TakesOnlyPlainNamesFromAManifest) {
  // Four entries that must be refused, three for their names and the last for its hash. Serve then
  // adds toys and writes all five, so a good entry must survive among bad ones.
  _manifest.Bundles = {{"../../device/PlayerAccountInstance.json", "0"}, {"..", "0"}, {"", "0"}, {"good", "../0"}};
  Serve("toys", {{"a", "b"}});
  ASSERT_TRUE(Register());
  EXPECT_TRUE(_bundles->IsBundleRegistered("toys"));
  for (const auto& [name, hash, size] : _manifest.Bundles)
    EXPECT_EQ(_bundles->IsBundleRegistered(name), name == "toys") << name;
}

TEST_F(AssetBundleManagerTest, SaysWhatIsMissingUnlessToldNotTo) {
  ASSERT_TRUE(Register());
  EXPECT_FALSE(Load<std::string>("cupboard", "bone"));
  EXPECT_TRUE(_log.Contains(LogLevel::Warning,
                            "Attempt to access Asset \"bone\" from BundleID cupboard, but bundle wasn't loaded"));
  // The quiet request has to come first: the log keeps everything, so after the loud one below the
  // check for no warning would fail.
  EXPECT_FALSE(Load<Sprite>("dogitems", "bowl", true));
  EXPECT_FALSE(_log.Contains(LogLevel::Warning, "bowl"));
  EXPECT_FALSE(Load<Sprite>("dogitems", "bowl"));
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "Asset \"bowl\" not found in BundleID dogitems"));
  // The name fits but the type doesn't: the note is text, so a request for a Sprite gives null,
  // and the same name as text succeeds.
  EXPECT_FALSE(_bundles->GetAssetFromBundle<Sprite>("dogitems", "note"));
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "Unable to find asset named note with type = Sprite"));
  EXPECT_EQ(*_bundles->GetAssetFromBundle<std::string>("dogitems", "note"), "woof");
}

TEST_F(AssetBundleManagerTest, HoldsKeepABundleOpen) {
  ASSERT_TRUE(Register());
  ASSERT_TRUE(Load<Sprite>("dogitems", "bone"));
  const auto isOpenAfter = [&](void (AssetBundleManager::*call)(std::string_view)) {
    (_bundles.get()->*call)("DogItems");
    return _bundles->IsBundleLoaded("dogitems");
  };
  // With a hold as +1 and a release as -1 the count runs -1, 0, 1, 0. The bundle closes at the
  // last step, when a release brings the count back to zero.
  EXPECT_TRUE(isOpenAfter(&AssetBundleManager::ReleaseAssetBundle)) << "a release without a hold only counts";
  EXPECT_TRUE(isOpenAfter(&AssetBundleManager::PreserveAssetBundle));
  EXPECT_TRUE(isOpenAfter(&AssetBundleManager::PreserveAssetBundle));
  EXPECT_FALSE(isOpenAfter(&AssetBundleManager::ReleaseAssetBundle));
  EXPECT_TRUE(Load<Sprite>("dogitems", "bone"));
  EXPECT_FALSE(_bundles->IsBundleLoaded("dogitems")) << "from then on it closes after each use";
  EXPECT_FALSE(Load<Sprite>("dogitems", "bowl"));
  EXPECT_TRUE(_bundles->GetSpriteFromAtlas("dogitems", "items", "bone")) << "and nothing was taken just now";
  EXPECT_FALSE(_bundles->IsBundleLoaded("dogitems"));
  _bundles->PreserveAssetBundle("cupboard");
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "marking asset cupboard to not unload, but it doesn't exist"));
}

TEST_F(AssetBundleManagerTest, LoadsBatchesInOrder) {
  ASSERT_TRUE(Register());
  std::vector<std::string> answers;
  // The name is copied into the callback, since the string made from the loop's literal is gone
  // before the answer comes.
  const auto note = [&](const std::string& name) {
    return [&, name](Asset<Sprite> sprite) { answers.push_back(name + (sprite ? "" : " is missing")); };
  };
  const auto end = [&] { answers.push_back("end"); };
  AssetBundleBulkLoader<Sprite> loader(*_bundles);
  // All three items carry the same end, yet it is called once, after the last answer: 3 + 1 = 4
  // entries.
  for (const char* name : {"bone", "bowl", "ball"}) loader.AddItem("dogitems", name, note(name), end);
  loader.LoadAllItems();
  RunUntil([&] { return answers.size() == 4; });
  EXPECT_THAT(answers, ElementsAre("bone", "bowl is missing", "ball", "end"));

  answers.clear();
  SpriteAtlasBulkLoader sprites(*_bundles, "dogitems", "items");
  for (const char* name : {"bone", "bowl"}) sprites.AddLoadItem(name, note(name));
  sprites.LoadAllItems(end);
  // Added while the batch is running, ball still joins it and is answered before the end. The
  // second LoadAllItems is refused with an error, so only one end is listed.
  sprites.AddLoadItem("ball", note("ball"));
  sprites.LoadAllItems(end);
  EXPECT_TRUE(_log.Contains(LogLevel::Error, "Bulk atlas load already in progress for atlas items"));
  RunUntil([&] { return std::ranges::count(answers, "end") > 0; });
  EXPECT_THAT(answers, testing::UnorderedElementsAre("bone", "bowl is missing", "ball", "end"));
  EXPECT_EQ(answers.back(), "end");
}

TEST_F(AssetBundleManagerTest, GathersAllOfAType) {
  ASSERT_TRUE(Register());
  std::vector<std::string> names;
  _bundles->GetAllAssetsFromBundleAsync<Sprite>("dogitems", [&](const std::vector<Asset<Sprite>>& sprites) {
    for (const auto& sprite : sprites) names.push_back(sprite->Name);
  });
  RunUntil([&] { return !names.empty(); });
  EXPECT_THAT(names, ElementsAre("ball", "bone"));
  bool isAnswered = false;
  _bundles->GetAllAssetsFromBundleAsync<Sprite>("cupboard", [&](const auto& sprites) { isAnswered = sprites.empty(); });
  RunUntil([&] { return isAnswered; });
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "cupboard, but bundle wasn't loaded"));
  EXPECT_FALSE(_log.Contains(LogLevel::Error, "cupboard"));
}

TEST_F(AssetBundleManagerTest, ACachedBundleWithDamagedContentsIsFetchedAgain) {
  ASSERT_TRUE(Register());
  ASSERT_TRUE(Load<std::string>("database", "Thing"));
  _bundles->UnloadAllAssetBundles();
  const std::string path = std::filesystem::directory_iterator(Files::DataFolder() + "/AssetBundleCache")->path();
  std::string bytes = *Files::Read(path);
  // The { of the asset, 0x7b, becomes z, 0x7a. Name and size stay right, so only a look at the
  // contents can tell that the copy is damaged.
  bytes[bytes.find("Thing.json") + 10] ^= 1;  // the first byte of the asset
  Files::Write(path, bytes);
  EXPECT_TRUE(Load<std::string>("database", "Thing"));
  EXPECT_EQ(CountRequests("/database"), 2);
}

TEST(AssetBundlePathTest, GivesTheFolderOfAPathOrAddress) {
  // A separator at the end is dropped first, then the last part goes: a/b/c/ gives a/b. Both kinds
  // of slash count, and a path with nothing before its last part comes back whole.
  const std::pair<const char*, const char*> cases[] = {{"a/b/c/", "a/b"},
                                                       {"a\\b\\", "a"},
                                                       {"https://x/Android/Android", "https://x/Android"},
                                                       {"alone", "alone"},
                                                       {"/alone", "/alone"}};
  for (const auto& [path, parent] : cases) EXPECT_EQ(AssetBundleManager::GetParentPath(path), parent);
}

TEST(AssetBundleAddressTest, FillsInOnlyItsOwnPlaceholder) {
  AssetBundleManager bundles;
  LogRecorder log;
  // Only {0} is replaced; other braces stay, even one that never closes. With false, https also
  // becomes http here, while with true the address is kept as it is.
  bundles.RegisterBundle({.BundleID = "Toys", .AssetURL = "https://x/{0}/{tag}/{"}, false);
  EXPECT_EQ(bundles.GetAssetBundle("toys")->AssetURL, "http://x/Android/{tag}/{");
  bundles.RegisterBundle({.BundleID = "Books", .AssetURL = "https://x/{0}"}, true);
  EXPECT_EQ(bundles.GetAssetBundle("books")->AssetURL, "https://x/{0}");
}

}  // namespace
