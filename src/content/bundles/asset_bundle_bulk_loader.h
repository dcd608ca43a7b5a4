#pragma once
#include <deque>
#include <string>

#include "content/bundles/asset_bundle_manager.h"

// Loads a batch of assets one after another, in the order in which they were added:
//
//   for (const std::string& chunk : chunks) _loader.AddItem("zones", chunk, {*this, ...}, {*this, ...});
//   _loader.LoadAllItems();
template <class T>
class AssetBundleBulkLoader : public Tracked {
 public:
  explicit AssetBundleBulkLoader(AssetBundleManager& assetBundleManager) : _assetBundleManager(assetBundleManager) {}

  // The last completion given counts for the whole batch.
  void AddItem(std::string bundleID, std::string assetID, Callback<Asset<T>> onLoaded, Callback<> onComplete) {
    _loadItems.push_back({std::move(bundleID), std::move(assetID), std::move(onLoaded)});
    _onComplete = std::move(onComplete);
  }

  void LoadAllItems() {
    if (_loadItems.empty()) return _onComplete();
    const Item item = std::move(_loadItems.front());
    _loadItems.pop_front();
    _assetBundleManager.GetAssetFromBundleAsync<T>(item.bundleID, item.assetID, {*this, [this, item](Asset<T> asset) {
                                                                                   item.onLoaded(std::move(asset));
                                                                                   LoadAllItems();
                                                                                 }});
  }

 private:
  struct Item {
    std::string bundleID, assetID;
    Callback<Asset<T>> onLoaded;
  };

  AssetBundleManager& _assetBundleManager;
  std::deque<Item> _loadItems;
  Callback<> _onComplete;
};
