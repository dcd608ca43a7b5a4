/*
 * Checks how DLCManager builds its download address, retrieves the manifest and passes on errors.
 * The fixture binds local settings, a bundle manager and remote settings into one container, from
 * which each test makes its manager. Tests change those bound objects directly, even after the
 * manager exists, and then look at the address, the callback's answer, the log or the registered
 * bundles.
 */
#include "content/downloads/dlc_manager.h"

#include "content_fixture.h"

namespace {

class DLCManagerTest : public ContentFixture {
 protected:
  DLCManagerTest() {
    Serve("toys", {{"a", "b"}});
    _container.BindInstance(_settings);
    _container.BindInstance(_bundles);
    _container.BindInstance(_remote);
    _settings.UseStreamingAssetsDLC = false;
    _remote.Data = PlatformSettingsData{};
    // The "1" here is the version that turns up as the "1/" folder in the expected addresses
    // below.
    _remote.Data->settings.dlcVersionsAndroid = {{0, "1"}};
  }

  // An empty result means the callback hasn't come yet, which a plain bool couldn't tell from a
  // failed retrieval.
  bool Retrieve(DLCManager& manager) {
    std::optional<bool> result;
    manager.RetrieveManifest([&](bool isRead) { result = isRead; });
    RunUntil([&] { return result.has_value(); });
    return *result;
  }

  DLCSettings _settings;
  AssetBundleManager _bundles;
  PlatformSettingsManager _remote;
  Container _container;
};

TEST_F(DLCManagerTest, BuildsTheAddressFromTheRemoteSettings) {
  _settings.DefaultManifestURL = "https://default/AssetBundles/[BUILD_TARGET]/[BUILD_TARGET]";
  DLCManager manager(_container);
  EXPECT_EQ(manager.DLCURL(), _settings.DefaultManifestURL);
  for (const auto& [address, expected] :
       {std::pair("https://x", "https://x/1/"), {"https://x/", "https://x/1/"}, {"https://x//", "https://x//1/"}}) {
    _remote.Data->dlc_url = address;
    EXPECT_EQ(manager.DLCURL(), std::string(expected) + "[BUILD_TARGET]/[BUILD_TARGET]");
  }
  _remote.Data = std::nullopt;
  EXPECT_EQ(manager.GetDlcVersion(), "1") << "a version once found stays";
}

TEST_F(DLCManagerTest, FetchesTheManifestAndTellsOfErrors) {
  _remote.Data->dlc_url = _server.Address() + "/content";
  DLCManager manager(_container);
  int errors = 0;
  manager.OnDLCError.Add(manager, [&] { ++errors; });
  _server.Add({.Requests = "*/Android", .Times = 1, .Status = 500});
  EXPECT_FALSE(Retrieve(manager));
  // One failed retrieval raises OnDLCError twice. The count then has to stay at 2 through the
  // successful retry and the failure of "toys".
  EXPECT_EQ(errors, 2);
  EXPECT_FALSE(_log.Contains(LogLevel::Plain, "IsManifestLoaded:True"));
  EXPECT_TRUE(Retrieve(manager));
  EXPECT_TRUE(_log.Contains(LogLevel::Plain, "IsManifestLoaded:True"));
  EXPECT_TRUE(_log.Contains(LogLevel::Plain, "Stack:")) << "who asks again is named";
  EXPECT_TRUE(_bundles.IsBundleRegistered("toys"));
  _bundles.OnDownloadFailure("toys", "later");
  EXPECT_EQ(errors, 2) << "other failures are none of its business";
}

TEST_F(DLCManagerTest, PackedFilesNeedNoServer) {
  _settings.UseStreamingAssetsDLC = true;
  _remote.Data = std::nullopt;
  DLCManager manager(_container);
  EXPECT_TRUE(Retrieve(manager));
  EXPECT_EQ(_bundles.ManifestURL(), "StreamingAssets");
  EXPECT_EQ(_server.Requests().size(), 0u);
}

}  // namespace
