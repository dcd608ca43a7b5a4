/*
 * Loads the template that a mess's row names, copies it under the factory's own object and tells
 * the copy which mess it is before handing it over. A failure is logged and reaches the caller as
 * a null handle.
 */
#include "world/view/cleanup/in_game_cleanup_item_view_factory.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/world/cleanup_item.h"
#include "engine/core/log/log.h"
#include "engine/scene/files/references.h"
#include "world/view/cleanup/cleanup_item_view_base.h"

void InGameCleanupItemViewFactory::Create(const CleanupItem& cleanupItem, const std::string& id, Vector2Int spot,
                                          Callback<Handle<ICleanupItemView>> onCreated) {
  // The id and the spot are copied into the callback, but the row is held by reference, so it must
  // outlive the loading.
  GetContainer().Get<AssetBundleManager>().GetTemplateAsync(
      cleanupItem.PrefabAssetBundle, cleanupItem.PrefabName,
      {*this, [=, this, &cleanupItem](const Template& mess) { onCreated(Copy(mess, cleanupItem, id, spot)); }});
}

Handle<ICleanupItemView> InGameCleanupItemViewFactory::Copy(const Template& mess, const CleanupItem& cleanupItem,
                                                            const std::string& id, Vector2Int spot) const {
  if (!mess) {
    Log::Error("Missing furniture prefab for ID: " + cleanupItem.PrefabName);
    return nullptr;
  }
  Object& copy = mess.Copy(Owner());
  const Handle<CleanupItemViewBase> view = copy.Get<CleanupItemViewBase>();
  if (!view) {
    Log::Error("Missing CleanupItemViewBase for ID: " + cleanupItem.PrefabName);
    // Without its component the copy is of no use, so it mustn't stay in the scene.
    copy.Destroy();
    return nullptr;
  }
  view->SetMess(cleanupItem, id, spot);
  return view;
}
