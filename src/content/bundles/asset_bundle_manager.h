#pragma once
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "content/bundles/asset_bundle.h"
#include "content/bundles/bundle_fetcher.h"
#include "engine/core/run/container.h"
#include "engine/draw/asset_source.h"

class Template;

class Image;

// What is known of one content bundle, open or not.
struct AssetBundleDefinition {
  std::string BundleID;    // in lower case
  std::string BundleHash;  // MD5 of its file; the manifest has none
  std::string AssetURL;    // a file or an address
  int32_t Size = 1;        // in bytes
  bool AutoLoadOnStartup = false;
  bool AutoUnloadAfterUse = false;      // closed after each asset taken from it
  int32_t ReferenceCount = 0;           // holds; a release without one takes it below 0
  std::shared_ptr<AssetBundle> Bundle;  // while it is open
};

// The game's content, by bundle and name. Bundles are known from a manifest, opened (and downloaded if
// need be) at their first use, and closed when the scene changes; what is shown stays while it is shown.
//
//   _bundles.GetAssetFromBundleAsync<Sprite>("dogitems", item.SpriteName, {*this, [this](auto icon) { Show(icon); }});
//
// The answer always comes, in a later frame; it is null where there is no such asset. Bundle ids have
// no case. The bundle "" is what comes with the program.
class AssetBundleManager : public Tracked, public AssetSource, public IDisposable {
 public:
  static constexpr std::string_view BUILD_TARGET = "Android";

  AssetBundleManager();

  // Which bundles there are; the answer says whether the manifest could be read.
  void RegisterBundleManifestFromUrl(std::string_view url, bool autoLoadAssets, Callback<bool> onComplete,
                                     bool allowHttps);
  void RegisterBundleManifestFromStreamingAssets(bool autoLoadAssets, Callback<bool> onComplete, bool allowHttps);
  void RegisterBundle(AssetBundleDefinition definition, bool allowHttps);
  bool IsBundleRegistered(std::string_view bundleId) const { return Find(bundleId) != nullptr; }
  const std::string& ManifestURL() const { return _manifestURL; }
  static std::string GetParentPath(std::string_view path);

  // Opening them is answered, too, whether or not it worked.
  void LoadAssetBundle(std::string_view bundleId, Callback<> onLoad);
  void LoadAssetBundles(Callback<> onComplete);  // all that are marked for it, one after another
  void Download(const std::set<std::string>& bundleIds, Callback<bool> onComplete);  // says whether all are here
  bool IsDownloading() const { return _fetcher.IsDownloading(); }
  void LoadSceneBundle(std::string_view bundleId, Callback<> onLoad);  // its scenes are then found like the program's
  bool IsBundleLoaded(std::string_view bundleId) const { return GetLoadedAssetBundle(bundleId) != nullptr; }
  bool IsSceneBundleLoaded(std::string_view bundleId) const;
  std::shared_ptr<AssetBundle> GetLoadedAssetBundle(std::string_view bundleId) const;
  Maybe<const AssetBundleDefinition> GetAssetBundle(std::string_view bundleId) const { return Find(bundleId).get(); }

  template <class T>
  void GetAssetFromBundleAsync(std::string_view bundleId, std::string_view assetName,
                               std::type_identity_t<Callback<Asset<T>>> onLoad, bool dontWarnIfMissing = false) {
    WhenTriedTwice(bundleId, [=, this, bundleId = std::string(bundleId), assetName = std::string(assetName)] {
      const auto bundle = BundleWith(bundleId, assetName, dontWarnIfMissing);
      if (!bundle) return MainThread::Post([onLoad] { onLoad(nullptr); });
      bundle->template Load<T>(assetName, onLoad);
      CloseAfterUse(bundleId);
    });
  }
  template <class T>  // at once, and only from an open bundle
  Asset<T> GetAssetFromBundle(std::string_view bundleId, std::string_view assetName, bool dontWarnIfMissing = false) {
    const auto bundle = BundleWith(bundleId, assetName, dontWarnIfMissing);
    const Asset<T> asset = bundle ? bundle->template Get<T>(assetName) : nullptr;
    if (bundle && !asset && !dontWarnIfMissing) WarnOfType(assetName, typeid(T).name());
    if (asset) CloseAfterUse(bundleId);
    return asset;
  }
  template <class T>  // all that are of this type
  void GetAllAssetsFromBundleAsync(std::string_view bundleId,
                                   std::type_identity_t<Callback<std::vector<Asset<T>>>> onLoad);

  // Of templates/bundles/BUNDLE/, with the pictures that it shows; an empty one where there is none.
  void GetTemplateAsync(std::string_view bundleId, std::string_view name, Callback<Template> onLoad);

  std::vector<std::string> GetAllAssetNamesFromBundle(std::string_view bundleId) const;
  void GetAllAssetNamesFromBundleAsync(std::string_view bundleId, Callback<std::vector<std::string>> onLoad);
  Asset<Sprite> GetSpriteFromAtlas(std::string_view bundleId, std::string_view atlasName, std::string_view spriteName);
  void GetSpriteFromAtlasAsync(std::string_view bundleId, std::string_view atlasName, std::string_view spriteName,
                               Callback<Asset<Sprite>> onLoad);
  void GetSpriteFromAtlasIntoImage(std::string_view bundleId, std::string_view atlasName, std::string_view spriteName,
                                   Image& targetImage);  // none, too

  // Assets come from bundles only, never from an author's loose files.
  void EnableLocalAssets(bool) {}
  bool IsUsingLocalAssets() const { return false; }
  template <class T>
  Asset<T> LoadAssetLocal(std::string_view, std::string_view, bool = false) const {
    throw std::logic_error("Assets can't be loaded without their bundle.");
  }

  // Holds decide whether a bundle stays open after its use.
  void PreserveAssetBundle(std::string_view bundleId);
  void ReleaseAssetBundle(std::string_view bundleId);
  void UnloadAssetBundle(std::string_view bundleId);
  void UnloadAllAssetBundles();
  void UnloadUnusedAssets(Callback<> onComplete);  // pictures that nobody shows
  void ResetManager();                             // forgets the manifests, too
  void Dispose() override;
  bool UnloadOnSceneChange = true;

  void StopAllDownloads();  // what is under way answers as failed
  bool ClearCache(std::string_view bundleId);
  bool ClearCache() { return _fetcher.ClearCache(""); }

  // For the tasks of other services that go on while scenes change.
  const Tracked& GetCoroutineObject() const { return *this; }

  SharedBytes GetFile(std::string_view bundle, std::string_view name) override;
  Asset<Sprite> GetSprite(std::string_view bundle, std::string_view name) override;
  bool IsSpriteReady(std::string_view bundle, std::string_view name) override;
  void LoadFile(std::string_view bundle, std::string_view name, Callback<SharedBytes> then) override;
  void LoadSprite(std::string_view bundle, std::string_view name, Callback<Asset<Sprite>> then) override;
  // At once when its page is there, so that a list that is filled anew doesn't blink; or else as the others.
  void ShowSprite(std::string_view bundle, std::string_view name, Callback<Asset<Sprite>> show,
                  bool isOptional = false);

 private:
  using Definition = std::shared_ptr<AssetBundleDefinition>;
  struct Loading {
    std::vector<Callback<>> waiting;
    bool isStopped = false;
  };

  Definition Find(std::string_view bundleId) const;
  void RegisterManifest(std::string path, bool autoLoadAssets, Callback<bool> onComplete, bool allowHttps);
  bool ReadManifest(std::string_view folder, bool allowHttps);
  void RegisterOnce(AssetBundleDefinition definition, bool allowHttps);
  Task LoadOneByOne(std::vector<std::string> bundleIds, Callback<> onComplete);
  void EndLoading(const Definition& definition, Loading& loading, std::shared_ptr<AssetBundle> bundle);
  void TriggerOnAssetLoadingEvent(bool isComplete);
  void CloseBundles();

  void WhenLoaded(std::string_view bundleId, std::function<void()> then);
  void WhenTriedTwice(std::string_view bundleId, std::function<void()> then);
  std::shared_ptr<AssetBundle> FindBundleWith(std::string_view bundleId, std::string_view assetName) const;
  std::shared_ptr<AssetBundle> BundleWith(std::string_view bundleId, std::string_view assetName,
                                          bool dontWarnIfMissing) const;
  std::shared_ptr<Atlas> AtlasWith(std::string_view bundleId, std::string_view atlasName, std::string_view spriteName);
  static void WarnOfType(std::string_view assetName, const char* type);
  static void WarnOfBundle(std::string_view bundleId);
  void CloseAfterUse(std::string_view bundleId);

  std::string _manifestURL;
  bool _isLoadingManifest = false;
  std::vector<std::function<void()>> _afterManifest;
  int32_t _assetLoadingLevel = 0;
  uint32_t _stops = 0;                       // how often all downloads were stopped
  std::vector<Definition> _assetBundleList;  // in the order of registration
  std::map<std::string, std::shared_ptr<Loading>, std::less<>> _processingBundles;
  std::map<std::string, std::shared_ptr<AssetBundle>, std::less<>> _loadedSceneBundles;
  mutable std::shared_ptr<AssetBundle> _resources;
  BundleFetcher _fetcher;

 public:
  Event<bool> OnAssetLoading;  // false while anything loads, true once all is there
  Event<bool>& OnDownloadAsset = _fetcher.OnDownload;
  Event<float>& OnDownloadAssetProgress = _fetcher.OnProgress;
  Event<std::string, std::string> OnDownloadFailure;  // bundle id; its address, then "Bundle"
  Event<> OnAssetBundlesUnloaded;
};

template <class T>
void AssetBundleManager::GetAllAssetsFromBundleAsync(std::string_view bundleId,
                                                     std::type_identity_t<Callback<std::vector<Asset<T>>>> onLoad) {
  struct Gathered {
    std::vector<Asset<T>> assets;
    std::size_t missing;
  };
  const auto loadAll = [=, this, id = std::string(bundleId)] {
    const auto bundle = GetLoadedAssetBundle(id);
    if (!bundle) WarnOfBundle(id);
    if (!bundle || bundle->Names().empty()) return MainThread::Post([onLoad] { onLoad({}); });
    const std::vector<std::string>& names = bundle->Names();
    const auto gathered = std::make_shared<Gathered>(std::vector<Asset<T>>(names.size()), names.size());
    for (std::size_t i = 0; i < names.size(); ++i) {
      const auto take = [=](Asset<T> asset) {
        gathered->assets[i] = std::move(asset);
        if (--gathered->missing > 0) return;
        std::erase(gathered->assets, nullptr);
        onLoad(std::move(gathered->assets));
      };
      bundle->template Load<T>(names[i], take);
    }
  };
  WhenLoaded(bundleId, loadAll);
}
