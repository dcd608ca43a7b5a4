/*
 * Loads a piece's template, copies it under the furniture group and sets the piece on it before
 * the caller gets the view, so that it arrives already placed. A missing template gives the caller
 * null.
 */
#include "world/view/furniture/in_game_furniture_item_view_factory.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/log/log.h"
#include "world/model/furniture_location.h"
#include "world/view/furniture/furniture_item_view.h"
#include "world/view/furniture/furniture_view.h"

InGameFurnitureItemViewFactory::InGameFurnitureItemViewFactory(Container& container)
    : _assetBundleManager(container.Get<AssetBundleManager>()), _group(&container.Get<FurnitureView>()) {}

void InGameFurnitureItemViewFactory::Create(std::shared_ptr<FurnitureLocation> piece,
                                            Callback<Handle<IFurnitureItemView>> onCreated) {
  // The definition mustn't be null here. The callback shares ownership of the piece but only
  // refers to the row.
  const FurnitureDefinition& row = *piece->Definition;
  const auto build = [this, &row, piece, onCreated](const Template& made) {
    // With nobody to take the view, none is made.
    if (!onCreated) return;
    if (!made) {
      onCreated(nullptr);
      return Log::Error("Missing furniture prefab for ID: " + row.ID);
    }
    const Handle<FurnitureItemView> view = made.Copy(_group->Owner()).Get<FurnitureItemView>();
    view->SetFurniture(piece);
    onCreated(view);
  };
  _assetBundleManager.GetTemplateAsync(row.GetResourcesBundle(), row.PrefabID, {*_group, build});
}
