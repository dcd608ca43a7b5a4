/*
 * Gives a strip its picture and keeps it in step with the camera. Initialise loads a
 * ChunkedPicture and subscribes to the scroll; from then on each scroll sets a new sideways
 * position. The sign of the layer's multiplier decides both the sorting layer and the mirroring.
 */
#include "world/view/zone/zone_parallax_view.h"

#include <cmath>

#include "engine/scene/objects/object.h"
#include "world/view/interfaces/i_camera_dragger.h"
#include "world/view/zone/chunked_picture.h"

namespace {
constexpr Color foregroundFade{1, 1, 1, 0.85f};
}

void ZoneParallaxView::Initialise(Container& container) {
  const float speed = _layer.ParallaxMultiplier;
  auto& picture = Owner().Add<ChunkedPicture>();
  picture.Layer = SortingLayer::Named(speed > 0 ? "Foreground" : "ParallaxBackground");
  picture.Order = ToInt(speed * 100);
  picture.IsMirroredBeyond = speed < 0;  // what lags behind is narrower than a photo of the whole zone
  if (_layer.IsForeground()) picture.Tint = foregroundFade;
  // A strip of speed 1.5 over 4 chunks asks for 12 columns, one of speed -0.5 for 8.
  const float columns = std::max(std::abs(speed), 1.f) * static_cast<float>(_zone.Chunks.x) * 2;
  picture.Load(_zone.BackgroundSpriteBundle, _layer.SpriteName, {ToInt(columns), _zone.Chunks.y});
  container.Get<ICameraDragger>().OnViewScroll.Add<&ZoneParallaxView::HandleOnViewScroll>(*this);
}

void ZoneParallaxView::SetVisible(bool isVisible) { Owner().SetActive(isVisible); }

void ZoneParallaxView::HandleOnViewScroll(Vector2 position, float, float) {
  Owner().SetPosition(Vector2{-position.x * _layer.ParallaxMultiplier, 0});
}
