#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "shop/view/interfaces/i_pack_side_button_view.h"

class AssetBundleManager;

// Makes the side button that a pack's row names, out of the bundle "shoppackviews".
class DynamicPackSideButtonFactory : public Tracked {
 public:
  explicit DynamicPackSideButtonFactory(Container& container);

  // Answers in a later frame; with none when there is no such template, or the parent has gone.
  void CreateView(const ShopPackInstance& instance, Handle<Object> parent,
                  Callback<Handle<IPackSideButtonView>> callback);

 private:
  AssetBundleManager& _assetBundleManager;
};
