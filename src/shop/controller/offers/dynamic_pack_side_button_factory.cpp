/*
 * Loads the template that a pack names and copies it under the parent, handing the caller a view
 * that already knows its pack.
 */
#include "shop/controller/offers/dynamic_pack_side_button_factory.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/log/log.h"
#include "engine/scene/files/references.h"
#include "shop/model/shop_pack_instance.h"

DynamicPackSideButtonFactory::DynamicPackSideButtonFactory(Container& container)
    : _assetBundleManager(container.Get<AssetBundleManager>()) {}

void DynamicPackSideButtonFactory::CreateView(const ShopPackInstance& instance, Handle<Object> parent,
                                              Callback<Handle<IPackSideButtonView>> callback) {
  // Instance, parent and callback are captured by value, since they are used after CreateView has
  // returned.
  const auto create = [=](Template button) {
    const Handle<IPackSideButtonView> view =
        button && parent ? button.Copy(*parent).Get<IPackSideButtonView>() : nullptr;
    if (view) view->SetInstance(instance);
    // Called with null too, so that the caller isn't left waiting; a missing template is logged
    // after that.
    callback(view);
    const ShopPackDefinition& pack = *instance.Definition;
    if (!button) Log::Warning("Null prefab for " + pack.ButtonPrefabID + " in pack " + pack.ID);
  };
  _assetBundleManager.GetTemplateAsync("shoppackviews", instance.Definition->ButtonPrefabID, {*this, create});
}
