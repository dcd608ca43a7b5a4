/*
 * Loads a zone's background and, once that has answered, sets up what depends on it. A zone in
 * pieces goes through SetZoneData, a count of answers and ShowZone; a zone without pieces goes
 * through SetBackgroundImage. Both set the camera's bounds before the caller's onComplete runs,
 * provided there is a picture to measure.
 */
#include "world/view/zone/zone_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/log/log.h"
#include "engine/scene/objects/object.h"
#include "world/view/interfaces/i_camera_dragger.h"

void ZoneView::SetZoneData(const ZoneDefinition& zone, Callback<> onComplete) {
  _offset = zone.Offset;
  if (zone.Chunks.x <= 0 || zone.Chunks.y <= 0) {
    Log::Plain("Chunks is null");
    return SetBackgroundImage(zone.BackgroundSpriteBundle, zone.BackgroundSprite, std::move(onComplete));
  }
  // The count starts again before Load, since each answer adds to it: a zone of 3 by 2 reports 0
  // of 6, then 1 to 6. The callback holds the zone by reference, so the definition must outlive
  // the load.
  OnChunkLoadComplete(_loadedChunks = 0, zone.Chunks.x * zone.Chunks.y);
  _background->Load(zone.BackgroundSpriteBundle, zone.BackgroundSprite, zone.Chunks,
                    {*this, [this, &zone, onComplete] { HandleChunkLoaded(zone, onComplete); }});
}

void ZoneView::HandleChunkLoaded(const ZoneDefinition& zone, const Callback<>& onComplete) {
  const int32_t required = zone.Chunks.x * zone.Chunks.y;
  OnChunkLoadComplete(++_loadedChunks, required);
  if (_loadedChunks < required) return;
  ShowZone(zone);
  onComplete();
}

void ZoneView::ShowZone(const ZoneDefinition& zone) {
  for (const auto& picture : {_background, _sun, _night}) picture->Owner().SetPosition(zone.Offset);
  // Pieces of 10 by 8 in a zone of 4 by 2 make an area of 40 by 16.
  const Vector2 chunk = _background->ChunkSize();
  SetCameraDraggerRect({chunk.x * static_cast<float>(zone.Chunks.x), chunk.y * static_cast<float>(zone.Chunks.y)});

  _sun->Load(zone.BackgroundSpriteBundle, zone.BackgroundSprite + "_sun", zone.Chunks);
  _night->Load(zone.BackgroundSpriteBundle, zone.BackgroundSprite + "_night", zone.Chunks);
  for (const ZoneParallaxLayer& layer : zone.ParallaxLayers)
    _parallaxViews.push_back(&Object::Create(layer.ToString(), Owner()).Add<ZoneParallaxView>(zone, layer));
}

void ZoneView::SetBackgroundImage(const std::string& bundleId, const std::string& spriteName, Callback<> onComplete) {
  const auto show = [this, onComplete](Asset<Sprite> picture) {
    _backgroundImage->Picture = std::move(picture);
    if (_backgroundImage->Picture) {
      const Rect area = _backgroundImage->LocalBounds();
      // Puts the picture's corner, not its pivot, on the offset: with bounds that begin at (-5,
      // -3), the object goes 5 to the right of it and 3 above.
      _backgroundImage->Owner().SetPosition(_offset - Vector2{area.x, area.y});
      SetCameraDraggerRect({area.width, area.height});
    }
    // Runs without a picture too, so that the caller isn't left waiting.
    onComplete();
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundleId, spriteName, {*this, show});
}

// Without any picture the camera stays where the scene has it.
void ZoneView::SetCameraDraggerRect(Vector2 backgroundSize) {
  if (backgroundSize.x <= 0) return;
  _cameraBounds = {_offset.x, _offset.y, backgroundSize.x, backgroundSize.y};
  // The touch area is measured from the collider's own object, the camera's bounds from the world.
  const Vector2 corner = _backgroundCollider->Owner().ToLocal(_offset);
  _backgroundCollider->Area = {corner.x, corner.y, backgroundSize.x, backgroundSize.y};
  GetContainer().Get<ICameraDragger>().SetBoundingRect(_cameraBounds);
}

void ZoneView::HideForegroundItems(bool isHidden) {
  for (const auto& strip : _parallaxViews)
    if (strip->ParallaxLayer().IsForeground()) strip->SetVisible(!isHidden);
}
