#include "world/view/spots/zone_action_spot_wallpaper_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/text.h"
#include "engine/scene/drawing/painter.h"
#include "world/model/map_manager.h"

namespace {

// "1700|636"
Vector2 ReadSize(const std::string& text) {
  const auto parts = Split(text, "|");
  const auto width = ParseDouble(parts.front()), height = ParseDouble(parts.back());
  if (parts.size() != 2 || !width || !height) return {100, 100};
  return {static_cast<float>(*width), static_cast<float>(*height)};
}

}  // namespace

void ZoneActionSpotWallpaperView::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _databaseManager = &container.Get<DatabaseManager>();
  _mapManager = &container.Get<MapManager>();
}

void ZoneActionSpotWallpaperView::SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) {
  _spot = &spot;
  _onComplete = std::move(onComplete);
  Owner().Name = spot.SpotName;
  Owner().SetLocalPosition(spot.PositionVector());
  const Vector2 size = ReadSize(spot.TapActionModifier);
  _area = {0, 0, size.x, size.y};
  _mapManager->GetCurrentZoneMap({*this, [this, &spot](ZoneMap& map) {
                                    const auto wallpaper = map.Wallpapers.GetKeyValue(spot.ID, true);
                                    wallpaper->OnValueUpdated.Add<&ZoneActionSpotWallpaperView::HandleWallpaperChanged>(
                                        *this);
                                    HandleWallpaperChanged({}, wallpaper->Value());
                                  }});
}

void ZoneActionSpotWallpaperView::DestroySelf() { Owner().Destroy(); }

void ZoneActionSpotWallpaperView::HandleWallpaperChanged(const Text&, const Text& furnitureID) {
  Load(furnitureID.value_or("").empty() ? _spot->SpriteName : *furnitureID);
}

void ZoneActionSpotWallpaperView::Load(std::string furnitureID) {
  _furnitureID = furnitureID;
  _databaseManager->FurnitureDefinitions.GetItemAsync(
      furnitureID, {*this, [this, furnitureID](Maybe<const FurnitureDefinition> row) {
                      if (!row) return Show(furnitureID, nullptr);
                      _assetBundleManager->GetAssetFromBundleAsync<Sprite>(
                          row->GetResourcesBundle(), furnitureID, {*this, [this, furnitureID](Asset<Sprite> picture) {
                                                                     Show(furnitureID, std::move(picture));
                                                                   }});
                    }});
}

// Without a picture of its own a wallpaper looks like the one that was there at first: the house has no holes.
void ZoneActionSpotWallpaperView::Show(const std::string& furnitureID, std::shared_ptr<const Sprite> picture) {
  if (furnitureID != _furnitureID) return;
  if (!picture) Log::Error(Format("Unable to find sprite {0} for Wallpaper ZAS: {1}", {furnitureID, _spot->ID}));
  if (!picture && furnitureID != _spot->SpriteName) return Load(_spot->SpriteName);
  if (picture) _picture = std::move(picture);
  std::exchange(_onComplete, {})();
}

void ZoneActionSpotWallpaperView::OnDraw(Painter& painter) {
  if (!_picture) return;
  Brush brush = painter.MakeBrush(*this, {});
  brush.Order.Layer = _layer.Index;
  brush.Order.Order = _spot->LayerOrder;
  brush.State.Light = 1;
  brush.PaintTiled(_area, *_picture);
}
