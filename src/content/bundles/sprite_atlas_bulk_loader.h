#pragma once
#include <string>
#include <utility>
#include <vector>

#include "content/bundles/asset_bundle_manager.h"

// Hands out many sprites of one atlas, and holds its bundle open meanwhile.
class SpriteAtlasBulkLoader : public Tracked {
 public:
  SpriteAtlasBulkLoader(AssetBundleManager& assetBundleManager, std::string bundleId, std::string atlasName)
      : _assetBundleManager(assetBundleManager), _bundleId(std::move(bundleId)), _atlasName(std::move(atlasName)) {}

  void AddLoadItem(std::string spriteName, Callback<Asset<Sprite>> onLoad) {
    _loadItems.emplace_back(std::move(spriteName), std::move(onLoad));
  }
  // Every item is answered, also those that are added meanwhile; then this, once.
  void LoadAllItems(Callback<> onBulkLoadComplete);

 private:
  void LoadQueuedItems(const Callback<>& onBulkLoadComplete);

  AssetBundleManager& _assetBundleManager;
  std::string _bundleId, _atlasName;
  std::vector<std::pair<std::string, Callback<Asset<Sprite>>>> _loadItems;
  std::size_t _remaining = 0;
};
