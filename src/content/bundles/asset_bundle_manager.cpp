/*
 * Keeps the list of known content bundles, fetches them on demand and hands out what is in them. A
 * manifest, itself loaded as a bundle, fills the list. LoadAssetBundle fetches a bundle once for
 * all who wait for it, and EndLoading stores it in its definition and calls them, also after a
 * failure. Direct getters see only open bundles; the others wait through WhenLoaded, which also
 * lets a manifest finish first. To close a bundle is to drop the manager's reference: whoever
 * still holds it keeps it open.
 */
#include "content/bundles/asset_bundle_manager.h"

#include "content/bundles/bundle_manifest.h"
#include "content/bundles/plain_name.h"
#include "engine/core/data/text.h"
#include "engine/core/data/type_name.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/heap.h"
#include "engine/outside/packed_files.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/objects/scene.h"

namespace {

const std::string ManifestID = "Manifest";

BundleFetcher::Source SourceOf(const AssetBundleDefinition& definition) {
  return {definition.BundleID, definition.BundleHash, definition.AssetURL, definition.Size};
}

}  // namespace

AssetBundleManager::AssetBundleManager() {
  _fetcher.OnFailure.Add(*this, [this](const std::string& id, const std::string& url) { OnDownloadFailure(id, url); });
  Scenes::OnChanged.Add(*this, [this] {
    if (UnloadOnSceneChange) CloseBundles();     // what is still on its way arrives in the new scene
    // The job takes its own reference to the resources and not the manager, which needn't exist
    // any more by then. It is null if nobody has asked for the resources yet.
    MainThread::Post([resources = _resources] {  // once the new scene has taken what it shows, too
      if (resources) resources->FreeUnused();
      GiveFreedMemoryBack();
    });
  });
}

// "x/y/Manifest/" gives "x/y". A path without a separator, or with just one at its start, comes
// back whole, apart from separators at its end.
std::string AssetBundleManager::GetParentPath(std::string_view path) {
  constexpr std::string_view Separators = "/\\";
  path = path.substr(0, path.find_last_not_of(Separators) + 1);
  const std::size_t last = path.find_last_of(Separators);
  return std::string(last == 0 ? path : path.substr(0, last));
}

void AssetBundleManager::RegisterBundleManifestFromUrl(std::string_view url, bool autoLoadAssets,
                                                       Callback<bool> onComplete, bool allowHttps) {
  _manifestURL = Replace(url, "[BUILD_TARGET]", BUILD_TARGET);
  Log::Plain("DLC URL=" + _manifestURL);
  RegisterManifest(_manifestURL, autoLoadAssets, std::move(onComplete), allowHttps);
}

void AssetBundleManager::RegisterBundleManifestFromStreamingAssets(bool autoLoadAssets, Callback<bool> onComplete,
                                                                   bool allowHttps) {
  _manifestURL = "StreamingAssets";
  RegisterManifest(PackedFiles::BundleFolder() + "/" + std::string(BUILD_TARGET), autoLoadAssets, std::move(onComplete),
                   allowHttps);
}

void AssetBundleManager::RegisterManifest(std::string path, bool autoLoadAssets, Callback<bool> onComplete,
                                          bool allowHttps) {
  // One manifest at a time: a second request waits with copies of its arguments and starts over
  // when the first is done.
  if (_isLoadingManifest) {
    _afterManifest.push_back([=, this] { RegisterManifest(path, autoLoadAssets, onComplete, allowHttps); });
    return;
  }
  _isLoadingManifest = true;
  TriggerOnAssetLoadingEvent(false);
  RegisterOnce({.BundleID = ManifestID, .AssetURL = path, .AutoUnloadAfterUse = true}, allowHttps);
  const auto read = [=, this] {
    const bool isRead = ReadManifest(GetParentPath(path), allowHttps);
    // Cleared before anybody is called, so that the callbacks and the waiting requests don't queue
    // up again behind a manifest that is already done.
    _isLoadingManifest = false;
    TriggerOnAssetLoadingEvent(true);
    if (autoLoadAssets)
      LoadAssetBundles([onComplete] { onComplete(true); });
    else
      Frame::Guard([&] { onComplete(isRead); });
    // The queue is emptied before it is run, because a waiting request may start another manifest,
    // and those after it then enter the new queue.
    for (const auto& waiting : std::exchange(_afterManifest, {})) Frame::Guard(waiting);
  };
  LoadAssetBundle(ManifestID, {*this, read});
}

bool AssetBundleManager::ReadManifest(std::string_view folder, bool allowHttps) {
  const auto bundle = GetLoadedAssetBundle(ManifestID);
  if (!bundle) {  // the next attempt may come with another address
    // With the failed definition still in the list, RegisterOnce would find it and keep its old
    // address.
    std::erase(_assetBundleList, Find(ManifestID));
    return false;
  }
  // Each file in the bundle is tried as a manifest, and those that can't be read as one are passed
  // over.
  for (const std::string& name : bundle->Names()) {
    const Asset<BundleManifest> manifest = bundle->Get<BundleManifest>(name);
    if (!manifest) continue;
    for (const auto& [id, hash, size] : manifest->Bundles) {
      // The ID becomes the end of an address: folder "x/y" and "zones" give "x/y/zones". So it has
      // to be a plain name, as does the hash. A bad entry costs a warning, and the rest are still
      // registered.
      if (IsPlainName(id) && IsPlainName(hash))
        RegisterOnce({.BundleID = id,
                      .BundleHash = hash,
                      .AssetURL = std::string(folder) + "/" + id,
                      .Size = size,
                      .AutoLoadOnStartup = true},
                     allowHttps);
      else
        Log::Warning("The bundle manifest lists something that is no bundle: " + id);
    }
  }
  return true;
}

// Who starts again or logs out reads the same manifest again.
void AssetBundleManager::RegisterOnce(AssetBundleDefinition definition, bool allowHttps) {
  // The same ID with the same hash is passed over silently. With another hash it goes on to
  // RegisterBundle, which refuses an ID that is already registered.
  const Definition known = Find(definition.BundleID);
  if (!known || known->BundleHash != definition.BundleHash) RegisterBundle(std::move(definition), allowHttps);
}

void AssetBundleManager::RegisterBundle(AssetBundleDefinition definition, bool allowHttps) {
  if (IsBundleRegistered(definition.BundleID))
    return Log::Warning(Format("Attempt to register AssetBundle ({0}) multiple times", {definition.BundleID}));
  definition.BundleID = ToLower(definition.BundleID);
  if (!allowHttps)
    definition.AssetURL = Replace(Replace(definition.AssetURL, "https://", "http://"), "{0}", BUILD_TARGET);
  // Definitions are shared, so a load under way keeps its own even when ResetManager empties the
  // list.
  _assetBundleList.push_back(std::make_shared<AssetBundleDefinition>(std::move(definition)));
}

// Takes an ID in any case: the list holds lower case, so only the wanted one has to be converted.
AssetBundleManager::Definition AssetBundleManager::Find(std::string_view bundleId) const {
  const auto found = std::ranges::find(_assetBundleList, ToLower(bundleId), &AssetBundleDefinition::BundleID);
  return found == _assetBundleList.end() ? nullptr : *found;
}

void AssetBundleManager::LoadAssetBundle(std::string_view bundleId, Callback<> onLoad) {
  const Definition definition = Find(bundleId);
  // An unknown bundle is answered just like an open one, so onLoad is no proof that there is a
  // bundle; callers have to look.
  if (!definition || definition->Bundle) return MainThread::Post([onLoad] { onLoad(); });
  std::shared_ptr<Loading>& loading = _processingBundles[definition->BundleID];
  // Somebody is fetching it already: join them instead of fetching it twice.
  if (loading) return loading->waiting.push_back(std::move(onLoad));
  loading = std::make_shared<Loading>(std::vector{std::move(onLoad)});
  TriggerOnAssetLoadingEvent(false);
  // The completion holds the Loading itself, because StopAllDownloads takes it out of the map
  // while those waiting must still get their call.
  _fetcher.Fetch(SourceOf(*definition), [this, definition, loading = loading](std::shared_ptr<AssetBundle> bundle) {
    EndLoading(definition, *loading, std::move(bundle));
  });
}

void AssetBundleManager::EndLoading(const Definition& definition, Loading& loading,
                                    std::shared_ptr<AssetBundle> bundle) {
  // A stopped load has already left the map, and its ID may belong to a newer load by now, which
  // must not be erased.
  if (!loading.isStopped) _processingBundles.erase(definition->BundleID);
  // A bundle that arrives after a stop is dropped and treated as a failure.
  if (bundle && !loading.isStopped) {
    Log::Plain("AssetBundle loaded: " + definition->BundleID);
    definition->Bundle = std::move(bundle);
  } else {
    Log::Warning(Format("Unknown failure loading AssetBundle ({0})", {definition->BundleID}));
    OnDownloadFailure(definition->BundleID, "Bundle");
  }
  TriggerOnAssetLoadingEvent(true);
  // The entry is out of the map by now, so a callback that asks for the same bundle again starts a
  // new load and doesn't lengthen this list during the loop.
  for (const Callback<>& waiting : loading.waiting) Frame::Guard(waiting);
}

void AssetBundleManager::LoadAssetBundles(Callback<> onComplete) {
  // IDs are copied because loading takes several frames, in which the list may change.
  std::vector<std::string> ids;
  for (const Definition& definition : _assetBundleList)
    if (definition->AutoLoadOnStartup) ids.push_back(definition->BundleID);
  Frame::Tasks().Start(*this, LoadOneByOne(std::move(ids), std::move(onComplete)));
}

// At once if all are on the device.
void AssetBundleManager::Download(const std::set<std::string>& bundleIds, Callback<bool> onComplete) {
  // IDs that aren't registered are left out here, so they don't turn the result into false.
  std::vector<std::string> missing;
  for (const std::string& id : bundleIds)
    if (const Definition definition = Find(id);
        definition && !definition->Bundle && !BundleFetcher::IsHere(SourceOf(*definition)))
      missing.push_back(id);
  if (missing.empty()) return onComplete(true);
  // Shared by all the callbacks: with three missing bundles the first two only count down to 2 and
  // 1, and the third reports.
  const auto take = [=, this, left = std::make_shared<std::size_t>(missing.size())] {
    if (--*left > 0) return;
    // The callbacks come after failures too, so success is read from the bundles themselves.
    onComplete(std::ranges::all_of(missing, [this](const std::string& id) { return IsBundleLoaded(id); }));
  };
  for (const std::string& id : missing) LoadAssetBundle(id, {*this, take});
}

// The arguments are taken by value because the task outlives its caller; references would dangle
// after the first wait.
Task AssetBundleManager::LoadOneByOne(std::vector<std::string> bundleIds, Callback<> onComplete) {
  for (const std::string& id : bundleIds) {
    // Shared, so that the callback can still set it if the task has ended. A failed bundle sets it
    // too, and the next one gets its turn.
    const auto isOver = std::make_shared<bool>(false);
    LoadAssetBundle(id, [isOver] { *isOver = true; });
    co_await Until{[isOver] { return *isOver; }};
  }
  onComplete();
}

void AssetBundleManager::LoadSceneBundle(std::string_view bundleId, Callback<> onLoad) {
  LoadAssetBundle(bundleId, {*this, [this, id = ToLower(bundleId), onLoad] {
                               // This second reference keeps a scene's bundle open when
                               // CloseBundles drops the one in its definition. After a failure
                               // nothing is stored, and onLoad is called all the same.
                               if (auto bundle = GetLoadedAssetBundle(id)) _loadedSceneBundles[id] = std::move(bundle);
                               onLoad();
                             }});
}

bool AssetBundleManager::IsSceneBundleLoaded(std::string_view bundleId) const {
  return _loadedSceneBundles.contains(ToLower(bundleId));
}

std::shared_ptr<AssetBundle> AssetBundleManager::GetLoadedAssetBundle(std::string_view bundleId) const {
  if (bundleId.empty()) {
    // An empty ID means the resources packed with the app. They are opened at the first request
    // and kept, and need no manifest.
    if (!_resources) _resources = std::make_shared<AssetBundle>(PackedFiles::Resources());
    return _resources;
  }
  const Definition definition = Find(bundleId);
  return definition ? definition->Bundle : nullptr;
}

void AssetBundleManager::TriggerOnAssetLoadingEvent(bool isComplete) {
  // Counts what is under way, so that overlapping loads end together: two of them give levels 1,
  // 2, 1, 0, and listeners hear true only at 0.
  _assetLoadingLevel += isComplete ? -1 : 1;
  OnAssetLoading(_assetLoadingLevel < 1);
}

// Runs the step at once if the bundle is open, otherwise after an attempt to load it, successful
// or not. While a manifest is being read the bundle may not be listed yet, so the question is put
// again afterwards.
void AssetBundleManager::WhenLoaded(std::string_view bundleId, std::function<void()> then) {
  if (_isLoadingManifest && !bundleId.empty())
    _afterManifest.push_back([this, id = std::string(bundleId), then = std::move(then)] { WhenLoaded(id, then); });
  else if (IsBundleLoaded(bundleId))
    then();
  else
    LoadAssetBundle(bundleId, {*this, std::move(then)});
}

void AssetBundleManager::WhenTriedTwice(std::string_view bundleId, std::function<void()> then) {
  // If the first attempt has opened the bundle, the inner call goes straight on; if it has failed,
  // it fetches once more. After a stop in between there is no second attempt, since the load was
  // ended on purpose.
  WhenLoaded(bundleId, [this, id = std::string(bundleId), stops = _stops, then = std::move(then)] {
    if (stops == _stops && IsBundleRegistered(id))
      WhenLoaded(id, then);
    else
      then();
  });
}

std::shared_ptr<AssetBundle> AssetBundleManager::FindBundleWith(std::string_view bundleId,
                                                                std::string_view assetName) const {
  auto bundle = GetLoadedAssetBundle(bundleId);
  if (bundle && bundle->Contains(assetName)) return bundle;
  // Only a request without a bundle ID also searches the scene bundles; a named bundle is searched
  // alone.
  if (bundleId.empty())
    for (const auto& [id, scenes] : _loadedSceneBundles)
      if (scenes->Contains(assetName)) return scenes;
  return nullptr;
}

std::shared_ptr<AssetBundle> AssetBundleManager::BundleWith(std::string_view bundleId, std::string_view assetName,
                                                            bool dontWarnIfMissing) const {
  auto bundle = FindBundleWith(bundleId, assetName);
  // A bundle that isn't open is reported even when the caller accepts a missing asset, which
  // silences just the second warning.
  if (!bundle && !IsBundleLoaded(bundleId))
    Log::Warning(Format("Attempt to access Asset \"{0}\" from BundleID {1}, but bundle wasn't loaded",
                        {assetName, ToLower(bundleId)}));
  else if (!bundle && !dontWarnIfMissing)
    Log::Warning(Format("Asset \"{0}\" not found in BundleID {1}", {assetName, ToLower(bundleId)}));
  return bundle;
}

void AssetBundleManager::WarnOfType(std::string_view assetName, const char* type) {
  Log::Warning(Format("Unable to find asset named {0} with type = {1}", {assetName, ReadableName(type)}));
}

void AssetBundleManager::WarnOfBundle(std::string_view bundleId) {
  Log::Warning("Attempt to access all assets of BundleID " + ToLower(bundleId) + ", but bundle wasn't loaded");
}

void AssetBundleManager::GetTemplateAsync(std::string_view bundleId, std::string_view name, Callback<Template> onLoad) {
  Scenes::App().Get<SceneFiles>().LoadTemplate(ToLower(bundleId), name, std::move(onLoad));
}

std::vector<std::string> AssetBundleManager::GetAllAssetNamesFromBundle(std::string_view bundleId) const {
  if (const auto bundle = GetLoadedAssetBundle(bundleId)) {
    for (const std::string& name : bundle->Names()) Log::Plain("Found asset " + name);
    return bundle->Names();
  }
  Log::Error("Attempt to access BundleID " + ToLower(bundleId) + ", but bundle wasn't loaded");
  return {};
}

void AssetBundleManager::GetAllAssetNamesFromBundleAsync(std::string_view bundleId,
                                                         Callback<std::vector<std::string>> onLoad) {
  WhenLoaded(bundleId, [this, id = std::string(bundleId), onLoad] {
    // The names are collected now, while the bundle is open, and delivered later; by then it may
    // be closed.
    MainThread::Post([onLoad, names = GetAllAssetNamesFromBundle(id)] { onLoad(names); });
  });
}

// Stays as long as it is held, also when its bundle closes.
std::shared_ptr<Atlas> AssetBundleManager::AtlasWith(std::string_view bundleId, std::string_view atlasName,
                                                     std::string_view spriteName) {
  const auto bundle = BundleWith(bundleId, atlasName, false);
  const Maybe<Atlas> atlas = bundle ? bundle->GetAtlas(atlasName) : nullptr;
  if (!atlas) {
    Log::Warning(Format("Unable to find SpriteAtlas {1} for Sprite ({0})", {spriteName, atlasName}));
    return nullptr;
  }
  // May drop the manager's reference, but the local one keeps the atlas alive until the return.
  CloseAfterUse(bundleId);
  // The pointer leads to the atlas but shares ownership of the whole bundle, in which the atlas
  // lives.
  if (atlas->Has(spriteName)) return {bundle, atlas.Get()};
  Log::Warning(Format("Unable to find Sprite ({0}) in SpriteAtlas {1}", {spriteName, atlasName}));
  return nullptr;
}

Asset<Sprite> AssetBundleManager::GetSpriteFromAtlas(std::string_view bundleId, std::string_view atlasName,
                                                     std::string_view spriteName) {
  const auto atlas = AtlasWith(bundleId, atlasName, spriteName);
  return atlas ? atlas->Get(spriteName) : nullptr;
}

void AssetBundleManager::GetSpriteFromAtlasAsync(std::string_view bundleId, std::string_view atlasName,
                                                 std::string_view spriteName, Callback<Asset<Sprite>> onLoad) {
  // Names are copied, because the views may point to text that is gone when the bundle arrives.
  WhenTriedTwice(bundleId, [=, this, id = std::string(bundleId), atlasName = std::string(atlasName),
                            spriteName = std::string(spriteName)] {
    if (const auto atlas = AtlasWith(id, atlasName, spriteName))
      atlas->Load(spriteName, onLoad);
    else
      MainThread::Post([onLoad] { onLoad(nullptr); });
  });
}

void AssetBundleManager::GetSpriteFromAtlasIntoImage(std::string_view bundleId, std::string_view atlasName,
                                                     std::string_view spriteName, Image& targetImage) {
  // The callback is tied to the image it fills, since it has only a bare reference to it.
  GetSpriteFromAtlasAsync(bundleId, atlasName, spriteName, {targetImage, [&targetImage](Asset<Sprite> sprite) {
                                                              targetImage.SetPicture(std::move(sprite));
                                                            }});
}

// Each call needs its own ReleaseAssetBundle: after two of them the first release changes only the
// count, and the second closes the bundle.
void AssetBundleManager::PreserveAssetBundle(std::string_view bundleId) {
  const Definition definition = Find(bundleId);
  if (!definition) return Log::Warning("marking asset " + ToLower(bundleId) + " to not unload, but it doesn't exist");
  definition->AutoUnloadAfterUse = false;
  ++definition->ReferenceCount;
}

void AssetBundleManager::ReleaseAssetBundle(std::string_view bundleId) {
  const Definition definition = Find(bundleId);
  if (!definition) return Log::Warning("marking asset " + ToLower(bundleId) + " to unload, but it doesn't exist");
  if (--definition->ReferenceCount != 0) return;
  // From here on the bundle closes after use, whatever it did before it was preserved.
  definition->AutoUnloadAfterUse = true;
  UnloadAssetBundle(bundleId);
}

void AssetBundleManager::CloseAfterUse(std::string_view bundleId) {
  const Definition definition = Find(bundleId);
  if (definition && definition->AutoUnloadAfterUse) UnloadAssetBundle(bundleId);
}

void AssetBundleManager::UnloadAssetBundle(std::string_view bundleId) {
  const Definition definition = Find(bundleId);
  if (!definition || !definition->Bundle) return;
  Log::Plain(Format("Unloading Bundle {0} from memory", {definition->BundleID}));
  // The definition stays in the list, so the bundle can be loaded again later.
  definition->Bundle = nullptr;
}

void AssetBundleManager::UnloadAllAssetBundles() {
  Log::Plain("UnloadAllAssetBundles");
  // Stopped first, so that what still arrives can't open a bundle again.
  StopAllDownloads();
  CloseBundles();
}

void AssetBundleManager::CloseBundles() {
  for (const Definition& definition : _assetBundleList) definition->Bundle = nullptr;
  OnAssetBundlesUnloaded();
}

// Frees pictures in the listed bundles that are open. The packed resources aren't among them;
// their turn comes at a scene change.
void AssetBundleManager::UnloadUnusedAssets(Callback<> onComplete) {
  for (const Definition& definition : _assetBundleList)
    if (definition->Bundle) definition->Bundle->FreeUnused();
  MainThread::Post([onComplete] { onComplete(); });
}

void AssetBundleManager::ResetManager() {
  UnloadAllAssetBundles();
  // Without the list no bundle can be found until a manifest is registered again.
  _assetBundleList.clear();
}

void AssetBundleManager::Dispose() {
  Log::Plain("AssetBundleManager disposed.  Unloading AssetBundles");
  UnloadAllAssetBundles();
}

void AssetBundleManager::StopAllDownloads() {
  // Tells WhenTriedTwice that a load ended because of a stop, not a failure.
  ++_stops;
  // Marked before the fetcher aborts, so that a completion from then on finds its load stopped and
  // leaves the map alone.
  for (const auto& [id, loading] : std::exchange(_processingBundles, {})) loading->isStopped = true;
  _fetcher.Abort();
}

// The fetcher got its IDs in lower case, so it is asked in lower case.
bool AssetBundleManager::ClearCache(std::string_view bundleId) { return _fetcher.ClearCache(ToLower(bundleId)); }

// Looks only into what is open, without loading or warning; a missing file gives empty bytes.
SharedBytes AssetBundleManager::GetFile(std::string_view bundle, std::string_view name) {
  const auto found = FindBundleWith(bundle, name);
  const auto file = found ? found->Get<SharedBytes>(name) : nullptr;
  return file ? *file : SharedBytes();
}

Asset<Sprite> AssetBundleManager::GetSprite(std::string_view bundle, std::string_view name) {
  const auto found = FindBundleWith(bundle, name);
  return found ? found->Get<Sprite>(name) : nullptr;
}

bool AssetBundleManager::IsSpriteReady(std::string_view bundle, std::string_view name) {
  const auto found = FindBundleWith(bundle, name);
  return found && found->IsSpriteReady(name);
}

void AssetBundleManager::LoadFile(std::string_view bundle, std::string_view name, Callback<SharedBytes> then) {
  GetAssetFromBundleAsync<SharedBytes>(
      bundle, name, {*this, [then](Asset<SharedBytes> file) { then(file ? *file : SharedBytes()); }});
}

void AssetBundleManager::LoadSprite(std::string_view bundle, std::string_view name, Callback<Asset<Sprite>> then) {
  GetAssetFromBundleAsync<Sprite>(bundle, name, std::move(then));
}

void AssetBundleManager::ShowSprite(std::string_view bundle, std::string_view name, Callback<Asset<Sprite>> show,
                                    bool isOptional) {
  // A picture that is ready is shown before this call returns, without a frame in between, so show
  // must be able to run at once.
  if (IsSpriteReady(bundle, name)) return show(GetSprite(bundle, name));
  GetAssetFromBundleAsync<Sprite>(bundle, name, std::move(show), isOptional);
}
