/*
 * Opens a bundle by sorting its files into atlases, their pages and everything else, and then
 * serves assets by name. Pictures come from the atlases, which keep their own state; other files
 * are read and decoded anew at each request, either at once or as a background job.
 */
#include "content/bundles/asset_bundle.h"

#include "engine/core/log/log.h"

namespace {

constexpr std::string_view AtlasEnding = ".atlas", PageEnding = ".page";

// One queue for all bundles, made at its first use.
BackgroundJobs& Jobs() {
  static BackgroundJobs jobs;
  return jobs;
}

}  // namespace

AssetBundle::AssetBundle(std::shared_ptr<const Bundle> file) : _file(std::move(file)) {
  for (const std::string& name : _file->Names()) {
    if (name.ends_with(AtlasEnding))
      _atlases.try_emplace(name.substr(0, name.size() - AtlasEnding.size()), _file->Read(name),
                           [file = _file](const std::string& page) { return file->Read(page); });
    else if (!name.ends_with(PageEnding))
      _names.push_back(name);
  }
  // Pages appear in no list of names; the pictures on them do.
  for (const auto& [name, atlas] : _atlases) std::ranges::move(atlas.Names(), std::back_inserter(_names));
}

void AssetBundle::FreeUnused() {
  for (auto& [name, atlas] : _atlases) atlas.FreeUnused();
}

Maybe<Atlas> AssetBundle::GetAtlas(std::string_view name) {
  const auto found = _atlases.find(name);
  return found == _atlases.end() ? nullptr : &found->second;
}

Maybe<Atlas> AssetBundle::AtlasWith(std::string_view spriteName) const {
  for (auto& [name, atlas] : _atlases)
    if (atlas.Has(spriteName)) return &atlas;
  return nullptr;
}

// A missing file gives null silently, one that can't be decoded gives null and a warning.
Asset<void> AssetBundle::Read(const Bundle& file, std::string_view name, Reader read) {
  try {
    const SharedBytes bytes = file.Read(name);
    return bytes ? read(bytes) : nullptr;
  } catch (const std::exception& error) {
    Log::Warning("The asset " + std::string(name) + " can't be read: " + error.what());
    return nullptr;
  }
}

void AssetBundle::LoadFile(std::string_view name, Reader read, std::function<void(Asset<void>)> then) {
  // The job fills this holder and the completion empties it. Neither captures the bundle object,
  // only its file, so the bundle may close meanwhile.
  const auto asset = std::make_shared<Asset<void>>();
  Jobs().Add([asset, file = _file, name = std::string(name), read] { *asset = Read(*file, name, read); },
             [asset, then = std::move(then)](const std::exception_ptr&) { then(std::move(*asset)); });
}

bool AssetBundle::IsSpriteReady(std::string_view name) const {
  const Maybe<Atlas> atlas = AtlasWith(name);
  return atlas && atlas->IsReady(name);
}

Asset<Sprite> AssetBundle::GetSprite(std::string_view name) {
  const Maybe<Atlas> atlas = AtlasWith(name);
  return atlas ? atlas->Get(name) : nullptr;
}

void AssetBundle::LoadSprite(std::string_view name, Callback<Asset<Sprite>> then) {
  if (const Maybe<Atlas> atlas = AtlasWith(name)) return atlas->Load(name, std::move(then));
  // Posted, so that the caller doesn't get its answer before this call has returned.
  MainThread::Post([then = std::move(then)] { then(nullptr); });
}
