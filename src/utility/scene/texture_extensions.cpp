/*
 * Draws a part of a texture stretched over a view of the wanted size and captures that as a new
 * texture, leaving the source's pixels alone.
 */
#include "utility/scene/texture_extensions.h"

#include "engine/draw/brush.h"
#include "engine/draw/camera_view.h"

namespace TextureExtensions {

std::shared_ptr<Texture> CopyAndScale(const std::shared_ptr<Texture>& src, int32_t width, int32_t height) {
  const Rect whole{0, 0, static_cast<float>(src->Width()), static_cast<float>(src->Height())};
  return CopyAndScaleArea(src, width, height, whole);
}

std::shared_ptr<Texture> CopyAndScaleArea(const std::shared_ptr<Texture>& src, int32_t width, int32_t height,
                                          const Rect& sourceRect) {
  const Vector2 size{static_cast<float>(width), static_cast<float>(height)};
  // A copy of the sprite, so that the new area stays out of the one that Of gives.
  Sprite part = *Sprite::Of(src);
  part.Area = sourceRect;
  DrawList list;
  list.Begin();
  Brush{list}.PaintStretched({0, 0, size.x, size.y}, part);
  // Size is half the height: for 200 by 100 the view centres on (100, 50) with 50, which fits the
  // picture exactly.
  const CameraView view{
      .Position = size * 0.5f, .Size = size.y / 2, .Screen = {width, height}, .Background = {0, 0, 0, 0}};
  return std::make_shared<Texture>(view.Capture(list, {width, height}));
}

void Scale(std::shared_ptr<Texture>& src, int32_t width, int32_t height) { src = CopyAndScale(src, width, height); }

}  // namespace TextureExtensions
