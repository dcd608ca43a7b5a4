#include "world/view/zone/zone_view.h"

#include "engine/scene/objects/object.h"
#include "world/view/interfaces/i_camera_dragger.h"

void ZoneView::SetZoneData(const ZoneDefinition& zone, Callback<> onComplete) {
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
  const Vector2 chunk = _background->ChunkSize();
  _backgroundCollider->Area = {0, 0, chunk.x * static_cast<float>(zone.Chunks.x),
                               chunk.y * static_cast<float>(zone.Chunks.y)};
  _cameraBounds = {zone.Offset.x, zone.Offset.y, _backgroundCollider->Area.width, _backgroundCollider->Area.height};
  GetContainer().Get<ICameraDragger>().SetBoundingRect(_cameraBounds);

  _sun->Load(zone.BackgroundSpriteBundle, zone.BackgroundSprite + "_sun", zone.Chunks);
  _night->Load(zone.BackgroundSpriteBundle, zone.BackgroundSprite + "_night", zone.Chunks);
  for (const ZoneParallaxLayer& layer : zone.ParallaxLayers)
    _parallaxViews.push_back(&Object::Create(layer.ToString(), Owner()).Add<ZoneParallaxView>(zone, layer));
}

void ZoneView::HideForegroundItems(bool isHidden) {
  for (const auto& strip : _parallaxViews)
    if (strip->ParallaxLayer().IsForeground()) strip->SetVisible(!isHidden);
}
