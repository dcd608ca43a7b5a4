/*
 * Decides whether a touch hits the solid part of any active layer beside this object, not just its
 * box. Each picture is reduced to bands of 16 lines, each with its leftmost and rightmost solid
 * part, so a touch costs one lookup per layer. Gaps between those two ends count as solid.
 */
#include "world/view/furniture/furniture_collider.h"

#include <algorithm>
#include <map>

#include "engine/scene/objects/object.h"

namespace {

constexpr int32_t Band = 16;  // lines of the picture
constexpr float Margin = 20;  // a finger isn't as narrow as a lamp's foot

// The top byte must be 128 or more.
bool IsSolid(uint32_t pixel) { return pixel >> 24 > 127; }

}  // namespace

bool FurnitureCollider::IsTouchedAt(Vector2 world) const {
  if (!TouchBox::IsTouchedAt(world)) return false;
  return std::ranges::any_of(Owner().Parent()->Children(), [&](const Object* layer) {
    const Handle<SpriteView> view = layer->Get<SpriteView>();
    if (!view || !view->Picture || !layer->IsActive() || _shadow.Get() == layer) return false;
    const Rect bounds = view->LocalBounds();
    const Vector2 place = layer->ToLocal(world);
    if (!bounds.Contains(place)) return false;
    const Outline& outline = OutlineOf(*view->Picture);
    // Both are shares of the layer's bounds: in a picture 160 high, with 10 bands, a fromTop of
    // 0.25 falls in band 2.
    const float fromTop = (bounds.MaxY() - place.y) / bounds.height, across = (place.x - bounds.x) / bounds.width;
    const auto band = static_cast<std::size_t>(fromTop * static_cast<float>(outline.size()));
    const auto& [first, last] = outline.at(std::min(band, outline.size() - 1));
    // A band with nothing solid has first 1 and last 0, and is refused before the margin could
    // widen it.
    return first < last && across > first - Margin / bounds.width && across < last + Margin / bounds.width;
  });
}

// Reading a picture back takes a while, so that is done once, at the first touch.
const FurnitureCollider::Outline& FurnitureCollider::OutlineOf(const Sprite& sprite) {
  static std::map<std::string, Outline> outlines;
  // Pictures of the same name share one outline. References into a std::map stay valid as others
  // are added.
  Outline& outline = outlines[sprite.Name];
  if (!outline.empty()) return outline;
  const Picture picture = sprite.Read();
  for (int32_t top = 0; top < picture.Height; top += Band) {
    int32_t first = picture.Width, last = 0;
    for (int32_t y = top; y < std::min(top + Band, picture.Height); ++y)
      for (int32_t x = 0; x < picture.Width; ++x)
        if (IsSolid(picture.Pixels[static_cast<std::size_t>(y) * picture.Width + x]))
          first = std::min(first, x), last = std::max(last, x + 1);
    const auto width = static_cast<float>(picture.Width);
    outline.emplace_back(static_cast<float>(first) / width, static_cast<float>(last) / width);
  }
  return outline;
}
