/*
 * Draws a picture, or a plain rectangle, into its element's rectangle. OnDraw settles the colour
 * first and leaves early if nothing would be seen, then chooses the picture, the area and the way
 * of painting. A picture given to ShowInstead goes before Picture without replacing it.
 */
#include "engine/scene/drawing/image.h"

#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

constexpr float DimmedAlpha = 0.45f;

Rect FitInside(const Rect& rect, Vector2 size) {
  // The smaller ratio wins, so neither side sticks out: 50 x 50 in 200 x 100 gets the factor 2,
  // becomes 100 x 100 and moves 50 to the right.
  const Vector2 fitting = size * std::min(rect.width / size.x, rect.height / size.y);
  return {rect.x + (rect.width - fitting.x) / 2, rect.y + (rect.height - fitting.y) / 2, fitting.x, fitting.y};
}

}  // namespace

void Image::SetPicture(SpriteRef picture) {
  Picture = std::move(picture);
  if (HidesEmpty) Owner().SetActive(static_cast<bool>(Picture));
}

void Image::TakePictureSize() {
  if (Picture) Owner().GetOrAdd<RectTransform>().SetSize(Picture->Size);
}

void Image::OnDraw(Painter& painter) {
  Color color = ShownColor();
  // Dimming multiplies: an alpha of 0.8 becomes 0.36.
  if (IsDimmed) color.a *= DimmedAlpha;
  if (!Owner().GetRect() || color.a <= 0 || IsClippedAway(painter)) return;
  const Brush brush = painter.MakeBrush(*this, color);
  const Rect rect = Owner().GetRect()->GetRect();
  const SpriteRef& picture = _instead ? _instead : Picture;
  // Has to come before the plain rectangle below, or an element waiting for its picture would show
  // as a block of colour.
  if (!picture && KeepsAspect) return;  // it is still to come
  if (!picture) return brush.PaintRectangle(rect);
  const Rect area = KeepsAspect ? FitInside(rect, picture->Size) : rect;
  switch (Kind) {
    case ImageKind::Sliced:
      return brush.PaintSliced(area, *picture, BorderScale);
    case ImageKind::Simple:
      return brush.PaintStretched(area, *picture);
    case ImageKind::Tiled:
      return brush.PaintTiled(area, *picture, Shift);
    case ImageKind::Filled:
      return brush.PaintFilled(area, *picture, From, Amount);
  }
}
