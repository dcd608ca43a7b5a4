/*
 * Converts between the measures of a sprite: parts of the whole picture, world pixels with y up,
 * and page pixels with y down. Drawn and Area are the same rectangle in the last two, Scale apart.
 * Reading goes through Page, which lacks the empty margins, so they are put back or answered as
 * clear.
 */
#include "engine/draw/sprite.h"

#include <algorithm>
#include <cmath>

std::shared_ptr<const Sprite> Sprite::Of(std::shared_ptr<Texture> texture, float scale, Vector2 pivot) {
  // Taken before the texture is moved into Page.
  const auto width = static_cast<float>(texture->Width()), height = static_cast<float>(texture->Height());
  Sprite sprite;
  sprite.Page = std::move(texture);
  sprite.Size = {width / scale, height / scale};
  sprite.Pivot = pivot;
  sprite.Drawn = {0, 0, sprite.Size.x, sprite.Size.y};
  sprite.Area = {0, 0, width, height};
  sprite.Scale = scale;
  return std::make_shared<const Sprite>(std::move(sprite));
}

Sprite::Edges Sprite::BorderIn(Vector2 size, float scale) const {
  // Each direction shrinks by itself: at scale 1, borders of 20 and 10 in a width of 15 become 10
  // and 5, while top and bottom stay as they are if they fit.
  const float across = (Border.left + Border.right) * scale, down = (Border.top + Border.bottom) * scale;
  const float x = across > size.x ? scale * size.x / across : scale, y = down > size.y ? scale * size.y / down : scale;
  return {Border.top * y, Border.right * x, Border.bottom * y, Border.left * x};
}

Rect Sprite::Uv() const {
  const auto width = static_cast<float>(Page->Width()), height = static_cast<float>(Page->Height());
  return {Area.x / width, Area.y / height, Area.width / width, Area.height / height};
}

// With Scale 2 and Drawn.x 3 the part begins at -6, which leaves six clear columns on the left.
Picture Sprite::Read() const {
  const auto whole = [](float value) { return static_cast<int32_t>(std::lround(value)); };
  Picture drawn = Page->Read(whole(Area.x), whole(Area.y), whole(Area.width), whole(Area.height));
  if (Drawn.width == Size.x && Drawn.height == Size.y) return drawn;
  // A part that begins before its picture: what lies outside stays clear.
  return drawn.Part(-whole(Drawn.x * Scale), -whole((Size.y - Drawn.MaxY()) * Scale), whole(Size.x * Scale),
                    whole(Size.y * Scale));
}

float Sprite::AlphaAt(Vector2 point) const {
  const Vector2 at{point.x * Size.x, point.y * Size.y};
  if (!Drawn.Contains(at)) return 0;
  const auto x = static_cast<int32_t>(Area.x + (at.x - Drawn.x) * Scale),
             y = static_cast<int32_t>(Area.y + (Drawn.MaxY() - at.y) * Scale);
  // On the lower edge of Drawn, y comes out as Area.MaxY(), one row too far.
  return Page->Read(x, std::min(y, static_cast<int32_t>(Area.MaxY()) - 1), 1, 1).At(0, 0).a;
}
