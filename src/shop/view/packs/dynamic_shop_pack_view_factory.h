#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "engine/scene/objects/component.h"
#include "shop/view/interfaces/i_shop_pack_view.h"

class AssetBundleManager;

// Makes a pack's view from the template that its row names.
//
//   _viewFactory.CreateView(pack.Definition->InShopPrefabID, pack, *_list, {*this, [this](auto view) { ... }});
class DynamicShopPackViewFactory : public Tracked {
 public:
  explicit DynamicShopPackViewFactory(Container& container);

  // Answers in a later frame, with none where there is no such template. Nothing is made once the callback's owner
  // has ended.
  void CreateView(const std::string& packDisplayName, const ShopPackInstance& inst, Object& parent,
                  Callback<Handle<IShopPackView>> callback) const;

 private:
  AssetBundleManager& _assetBundleManager;
};

// For windows that show packs.
class ViewInstaller_DynamicShopPackViewFactory : public Installer {
 public:
  void Install(Container& container) override { container.Bind<DynamicShopPackViewFactory>(); }
};
