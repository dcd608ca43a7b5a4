/*
 * Converts places and sizes between rectangles, canvases, cameras and the screen. The first three
 * functions change a rectangle or add a child; the rest compute from what they are given and leave
 * it as it is. Those that compare two places go through the world position, since local ones count
 * from different parents.
 */
#include "utility/scene/rect_transform_extensions.h"

#include "engine/scene/drawing/display.h"

namespace RectTransformExtensions {

void Resize(RectTransform& rect, const Rect& area) {
  // Anchors are shares, not pixels: on a screen 400 wide, an area from 100 to 300 gets 0.25 and
  // 0.75.
  const auto [x, y] = Display::Size();
  const auto width = static_cast<float>(x), height = static_cast<float>(y);
  rect.SetAnchors({area.x / width, area.y / height}, {area.MaxX() / width, area.MaxY() / height});
}

// Offsets count to the right, so a margin of 10 is stored as -10.
void SetRight(RectTransform& rect, float right) { rect.SetOffsets(rect.OffsetMin(), {-right, rect.OffsetMax().y}); }

RectTransform& FindOrBuildPanel(Object& parent, std::string_view childName) {
  for (const Object* child : parent.Children())
    if (child->Name == childName && child->GetRect()) return *child->GetRect();
  return Object::Create(std::string(childName), parent).Add<RectTransform>();
}

Vector2 CanvaslessLossyScale(const RectTransform& rect) {
  const Object* object = &rect.Owner();
  Vector2 scale = object->LocalScale();
  // Stops below the nearest canvas above, so its scale stays out; without one it goes up to the
  // root.
  while ((object = object->Parent()) && !object->Get<Canvas>())
    scale = {scale.x * object->LocalScale().x, scale.y * object->LocalScale().y};
  return scale;
}

Rect ToScreenSpaceRect(const RectTransform& rect) {
  const Vector2 size = rect.Size(), scale = rect.Owner().WorldScale(), middle = rect.Owner().Position();
  const float width = size.x * scale.x, height = size.y * scale.y;
  return {middle.x - width / 2, middle.y - height / 2, width, height};
}

Vector2 TransformAnchoredPositionOnSameCanvas(const RectTransform& to, const RectTransform& from) {
  return to.AnchoredPosition() + to.Owner().ToLocal(from.Owner().Position());
}

Vector2 GetPositionOnOtherCanvas(const RectTransform& rect, const RectTransform& parentCanvas,
                                 const RectTransform& targetCanvas) {
  const Vector2 middle = parentCanvas.Owner().ToLocal(rect.Owner().ToWorld(rect.GetRect().Center()));
  const Vector2 from = parentCanvas.Size(), to = targetCanvas.Size();
  // 100 from the middle of a canvas 400 wide becomes 200 on one 800 wide.
  return {middle.x / from.x * to.x, middle.y / from.y * to.y};
}

Vector3 TransformPositionToOtherCanvas(const RectTransform& rect, const Canvas& originalCanvas,
                                       const Canvas& targetCanvas) {
  const Vector3 position = rect.Owner().Position();
  const Handle<Camera> from = originalCanvas.GetCamera(), to = targetCanvas.GetCamera();
  if (from == to) return position;
  // The screen is the common ground of both cameras; depth plays no part, so z is kept.
  const Vector2 seen = to->View().ScreenToWorld(from->View().WorldToScreen(position));
  return {seen.x, seen.y, position.z};
}

}  // namespace RectTransformExtensions
