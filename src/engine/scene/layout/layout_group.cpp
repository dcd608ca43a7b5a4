/*
 * Holds what all groups share: finding the children, asking each what it wants, and setting sizes
 * and positions. During a pass FindChildren fills the list first, then the derived group's Measure
 * and Place use it through WantedBy, StartOf and PlaceChild. Each axis is handled by itself, so
 * setting one leaves the other's size as it is.
 */
#include "engine/scene/layout/layout_group.h"

#include "engine/scene/layout/layout.h"

namespace {

float& Along(Axis axis, Vector2& vector) { return axis == Axis::X ? vector.x : vector.y; }
float Along(Axis axis, const Vector2& vector) { return axis == Axis::X ? vector.x : vector.y; }

}  // namespace

bool TextForm<Margins>::Read(std::string_view text, Margins& margins, TextSource* source) {
  if (float all = 0; ReadText(text, all)) {
    margins = {all, all, all, all};
    return true;
  }
  // The rectangle only carries the numbers: x is top, y right, width bottom, height left. If this
  // fails too, margins stay untouched.
  Rect sides;  // four numbers
  if (!ReadText(text, sides)) return false;
  margins = {sides.x, sides.y, sides.width, sides.height};
  return true;
}

void LayoutGroup::OnEnable() { Layout::AddArranger(Owner()); }
void LayoutGroup::OnDisable() { Layout::RemoveArranger(Owner()); }

Room LayoutGroup::Wanted(Axis axis) const {
  // A Preferred below 0 makes WantedBy pass over this answer and fall back on the present size.
  return KeepsSize ? Room{-1, -1, 0} : _wanted[static_cast<std::size_t>(axis)];
}

void LayoutGroup::FindChildren() {
  _children.clear();
  for (const Object* child : Owner().Children()) {
    if (!child->IsActive() || !child->GetRect()) continue;
    const Handle<LayoutElement> element = child->Get<LayoutElement>();
    if (!element || !element->IsActive() || !element->IsIgnored) _children.push_back(child->GetRect());
  }
}

float LayoutGroup::SizeAlong(Axis axis) const { return Along(axis, Owner().GetRect()->Size()); }

float LayoutGroup::StartOf(Axis axis, float needed) const {
  const auto alignment = static_cast<int32_t>(ChildAlignment);
  // Relies on the order of Alignment, three to a row: MiddleRight is 5, so 5 % 3 = 2 gives 1 along
  // x and 5 / 3 = 1 gives 0.5 along y.
  const float share = static_cast<float>(axis == Axis::X ? alignment % 3 : alignment / 3) / 2;
  // Children that need too much stick out by the same share: 120 centred in 100 starts at -10.
  return (axis == Axis::X ? Padding.Left : Padding.Top) + (SizeAlong(axis) - Padding.Along(axis) - needed) * share;
}

Room LayoutGroup::WantedBy(const RectTransform& child, Axis axis, bool isStretched) {
  std::optional<Room> found;
  Room said{-1, -1, -1};
  for (const auto& component : child.Owner().Components()) {
    if (!component->IsActive()) continue;
    // Asked first, because a LayoutElement is an ILayoutElement as well and its -1 values must not
    // count as a measured wish.
    if (const auto* explicitly = dynamic_cast<const LayoutElement*>(component.get()))
      said = explicitly->Wanted(axis);
    else if (const auto* element = dynamic_cast<const ILayoutElement*>(component.get()))
      if (const Room wanted = element->Wanted(axis); wanted.Preferred >= 0) found = wanted;
  }
  isStretched |= said.Share > 0;
  // The present size of a stretched child comes from the last stretching; taken as a wish, it
  // would keep the child from shrinking again.
  const float own = isStretched ? 0 : Along(axis, child.Size());
  Room room = found.value_or(Room{own, own, 0});
  if (isStretched) room.Share = std::max(said.Share, 1.f);
  if (said.Least >= 0) room.Least = said.Least;
  if (said.Preferred >= 0) room.Preferred = said.Preferred;
  // A text that prefers 50 under a stated Least of 80 gets 80.
  room.Preferred = std::max(room.Preferred, room.Least);
  return room;
}

void LayoutGroup::Resize(RectTransform& rect, Axis axis, float size) {
  Vector2 whole = rect.Size();
  Along(axis, whole) = size;
  rect.SetSize(whole);
}

void LayoutGroup::PlaceChild(RectTransform& child, Axis axis, float start, float size) {
  // Size before position, which depends on it through the pivot.
  Resize(child, axis, size);
  PlaceChild(child, axis, start);
}

void LayoutGroup::PlaceChild(RectTransform& child, Axis axis, float start) {
  constexpr Vector2 corner{0, 1};
  const Vector2 size = child.Size();
  // With both anchors in the parent's upper left corner the size delta is the size itself, so it
  // is written back to keep the child as large as it was.
  if (child.AnchorMin() != corner || child.AnchorMax() != corner) {
    child.SetAnchors(corner, corner);
    child.SetSizeDelta(size);
  }
  // Positions are those of the pivot, and y points up: start 20 and size 100 with the pivot in the
  // middle give x = 70 or y = -70.
  Vector2 position = child.AnchoredPosition();
  if (axis == Axis::X)
    position.x = start + size.x * child.Pivot().x;
  else
    position.y = -start - size.y * (1 - child.Pivot().y);
  child.SetAnchoredPosition(position);
}
