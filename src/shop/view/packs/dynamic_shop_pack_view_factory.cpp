/*
 * Loads a pack view's template by name and copies it under a parent. The load is asynchronous, so
 * the copying waits in a callback. The new view gets its pack before the caller is told of it, so
 * the caller can use it right away.
 */
#include "shop/view/packs/dynamic_shop_pack_view_factory.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/log/log.h"
#include "engine/scene/files/references.h"
#include "engine/scene/objects/object.h"
#include "shop/model/shop_pack_instance.h"

DynamicShopPackViewFactory::DynamicShopPackViewFactory(Container& container)
    : _assetBundleManager(container.Get<AssetBundleManager>()) {}

void DynamicShopPackViewFactory::CreateView(const std::string& packDisplayName, const ShopPackInstance& inst,
                                            Object& parent, Callback<Handle<IShopPackView>> callback) const {
  // The name, the pack and the callback are captured by value, as the caller's arguments may be
  // gone when the template arrives. The parent is held by a handle, so its end can be noticed.
  const auto create = [=, parent = Handle(&parent)](const Template& found) {
    if (!callback || !parent) return;
    const Handle<IShopPackView> view = found ? found.Copy(*parent).Get<IShopPackView>() : nullptr;
    if (view) view->SetInstance(inst);
    callback(view);
    if (!view) Log::Warning(Format("No pack view '{0}' for {1}", {packDisplayName, inst.ToString()}));
  };
  _assetBundleManager.GetTemplateAsync("shoppackviews", packDisplayName, {*this, create});
}
