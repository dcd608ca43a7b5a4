/*
 * Keeps a wall or floor covered with the furniture the player has picked. SetZoneActionSpot sizes
 * the rectangle, then follows the wallpaper value of the current map; each value leads through a
 * furniture row to a sprite, both fetched asynchronously. _furnitureID names the latest request,
 * and answers for another are dropped. Failures go through ShowDefault, and all paths that show
 * something end in UpdateWallpaperSprite, which also reports the first completion.
 */
#include "world/view/spots/zone_action_spot_wallpaper_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/data/text.h"
#include "world/model/map_manager.h"

namespace {

// "1700|636"
Vector2 CalculateColliderSize(const std::string& text) {
  const auto parts = Split(text, "|");
  const auto width = ParseDouble(parts.front()), height = ParseDouble(parts.back());
  // "1700|636" gives 1700 by 636. "1700" alone parses as both width and height, so the count of
  // parts is checked too, and the result is 100 by 100.
  if (parts.size() != 2 || !width || !height) return {100, 100};
  return {static_cast<float>(*width), static_cast<float>(*height)};
}

}  // namespace

void ZoneActionSpotWallpaperView::Initialise(Container& container) {
  ZoneActionSpotView::Initialise(container);
  _databaseManager = &container.Get<DatabaseManager>();
  _mapManager = &container.Get<MapManager>();
}

void ZoneActionSpotWallpaperView::SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) {
  Place(spot);
  // Stored before anything is requested, because the first picture to be shown takes it.
  _onComplete = std::move(onComplete);
  SetColliderSize(CalculateColliderSize(spot.TapActionModifier));
  _spriteRenderer->Order = spot.LayerOrder;
  const auto follow = [this](ZoneMap& map) {
    const auto wallpaper = map.GetWallpaper(_spot->ID, true);
    wallpaper->OnValueUpdated.Add<&ZoneActionSpotWallpaperView::HandleWallpaperChanged>(*this);
    // The event tells only of later changes, so the present value is handled by hand.
    HandleWallpaperChanged({}, wallpaper->Value());
  };
  _mapManager->GetCurrentZoneMap({*this, follow});
}

void ZoneActionSpotWallpaperView::SetColliderSize(Vector2 size) {
  _collider->Area = {0, 0, size.x, size.y};
  for (const auto& renderer : {_spriteRenderer, _selectionBoxRenderer}) {
    renderer->Size = size;
    // The touch area starts at the spot's corner, while the pictures are placed by their middle:
    // 1700 by 636 puts them at (850, 318).
    renderer->Owner().SetLocalPosition(size * 0.5f);
  }
  SetSelected(false);
}

Rect ZoneActionSpotWallpaperView::Area() const {
  const Vector2 corner = Owner().Position();
  return {corner.x, corner.y, _collider->Area.width, _collider->Area.height};
}

void ZoneActionSpotWallpaperView::HandleWallpaperChanged(const Text&, const Text& furnitureID) {
  // No value and an empty string both mean that nothing is chosen.
  if (!furnitureID.value_or("").empty()) return Load(*furnitureID);
  // Clearing the ID also makes answers still on their way fail their comparison, so an old choice
  // can't cover the default.
  _furnitureID.clear();
  if (_spot->SpriteName.empty()) return ShowDefault("has no default furniture specified. Using Default Sprite");
  ShowDefault("has no furniture specified. Using DefaultSprite = " + _spot->SpriteName);
}

// Of two that are asked for in quick succession the later one counts, whichever arrives first.
void ZoneActionSpotWallpaperView::Load(std::string furnitureID) {
  // The callbacks hold this copy and compare it with the member. If "A" is asked for and then "B",
  // the answer for "A" finds "B" there and stops.
  const std::string id = _furnitureID = std::move(furnitureID);
  const auto show = [this, id](Asset<Sprite> picture) {
    if (id != _furnitureID) return;
    if (!picture) return ShowDefault("couldn't find sprite: " + id + ". Using default sprite");
    UpdateWallpaperSprite(std::move(picture));
  };
  const auto fetch = [this, id, show](Maybe<const FurnitureDefinition> row) {
    if (id != _furnitureID) return;
    if (!row) return ShowDefault("couldn't find Furniture definition for : " + id + ". Using default sprite");
    // The row gives the bundle, and the furniture's ID is also the name of the sprite in it.
    _assetBundleManager->GetAssetFromBundleAsync<Sprite>(row->GetResourcesBundle(), id, {*this, show});
  };
  _databaseManager->FurnitureDefinitions.GetItemAsync(id, {*this, fetch});
}

// The spot's own wallpaper suits it best; the house has no holes.
void ZoneActionSpotWallpaperView::ShowDefault(const std::string& reason) {
  Log::Plain("Wallpaper ZoneActionSpot " + _spot->ID + " " + reason);
  // The second condition ends the chain: a failed choice loads the spot's own wallpaper, and if
  // that fails too, _furnitureID already equals SpriteName and DefaultSprite is used.
  if (!_spot->SpriteName.empty() && _furnitureID != _spot->SpriteName) return Load(_spot->SpriteName);
  UpdateWallpaperSprite(DefaultSprite);
}

void ZoneActionSpotWallpaperView::UpdateWallpaperSprite(SpriteRef sprite) {
  if (sprite)
    _spriteRenderer->Picture = std::move(sprite);
  else
    Log::Error("Unable to find sprite for Wallpaper ZAS: " + _spot->ID);
  // The callback is taken out before it is called, so the caller is told once, even when there was
  // no sprite to show.
  std::exchange(_onComplete, {})();
}
