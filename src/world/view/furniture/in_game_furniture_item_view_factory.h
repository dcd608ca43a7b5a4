#pragma once
#include "engine/core/run/container.h"
#include "world/view/interfaces/i_furniture_item_view.h"

class AssetBundleManager;
class FurnitureView;

// Makes a piece's view from the template that its row names. It ends with its scene, and what it still waits for with
// it.
class InGameFurnitureItemViewFactory : public Tracked, public IFurnitureItemViewFactory {
 public:
  explicit InGameFurnitureItemViewFactory(Container& container);

  void Create(std::shared_ptr<FurnitureLocation> piece, Callback<Handle<IFurnitureItemView>> onCreated) override;

 private:
  AssetBundleManager& _assetBundleManager;
  Handle<FurnitureView> _group;
};
