/*
 * Loads the queued sprites in rounds: each answer counts _remaining down, and items added
 * meanwhile wait for the next round. One hold on the bundle spans all rounds and is released after
 * the last answer.
 */
#include "content/bundles/sprite_atlas_bulk_loader.h"

#include "engine/core/log/log.h"

void SpriteAtlasBulkLoader::LoadAllItems(Callback<> onBulkLoadComplete) {
  if (_remaining > 0) return Log::Error("Bulk atlas load already in progress for atlas " + _atlasName);
  if (_loadItems.empty()) return onBulkLoadComplete();
  _assetBundleManager.PreserveAssetBundle(_bundleId);
  LoadQueuedItems(onBulkLoadComplete);
}

void SpriteAtlasBulkLoader::LoadQueuedItems(const Callback<>& onBulkLoadComplete) {
  _remaining = _loadItems.size();
  // The exchange empties the queue first, so callbacks can add items without disturbing this loop.
  for (auto& [spriteName, onLoad] : std::exchange(_loadItems, {}))
    _assetBundleManager.GetSpriteFromAtlasAsync(_bundleId, _atlasName, spriteName,
                                                {*this, [this, onLoad, onBulkLoadComplete](Asset<Sprite> sprite) {
                                                   // Runs before the count goes down, so a
                                                   // LoadAllItems() called from within it is refused.
                                                   onLoad(std::move(sprite));
                                                   if (--_remaining > 0) return;
                                                   if (!_loadItems.empty()) return LoadQueuedItems(onBulkLoadComplete);
                                                   _assetBundleManager.ReleaseAssetBundle(_bundleId);
                                                   onBulkLoadComplete();
                                                 }});
}
