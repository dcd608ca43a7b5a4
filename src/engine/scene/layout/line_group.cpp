/*
 * Lines children up along one axis and aligns or stretches them across the other. Along the line
 * wishes add up and spare or lacking room is divided among the children; across it the largest
 * wish counts and each child is placed by itself. RoomOf supplies the wishes for measuring and
 * placing alike, so both work from the same numbers.
 */
#include "engine/scene/layout/line_group.h"

Room LineGroup::RoomOf(const RectTransform& child, Axis axis) const {
  if (Controls(axis)) return WantedBy(child, axis, Expands(axis));
  // A size that the group doesn't control is both least and preferred, so it can't be squeezed.
  const float size = axis == Axis::X ? child.Size().x : child.Size().y;
  return {size, size, Expands(axis) ? 1.f : 0.f};
}

Room LineGroup::Measure(Axis axis) const {
  Room whole;
  for (const RectTransform* child : Children()) {
    const Room room = RoomOf(*child, axis);
    if (axis == _along) {
      whole = {whole.Least + room.Least, whole.Preferred + room.Preferred, whole.Share + room.Share};
    } else {
      whole = {std::max(whole.Least, room.Least), std::max(whole.Preferred, room.Preferred),
               std::max(whole.Share, room.Share)};
    }
  }
  // The check for no children matters: size() - 1 is unsigned and would wrap around.
  const float gaps = axis == _along && !Children().empty() ? Spacing * static_cast<float>(Children().size() - 1) : 0;
  whole.Least += Padding.Along(axis) + gaps;
  whole.Preferred += Padding.Along(axis) + gaps;
  return whole;
}

void LineGroup::Place(Axis axis) {
  if (axis == _along)
    PlaceAlong();
  else
    PlaceAcross(axis);
}

void LineGroup::PlaceAlong() {
  const Room whole = Measure(_along);
  const float size = SizeAlong(_along), left = size - whole.Preferred;
  // Less than all want: everybody gives up the same part of what they can do without.
  const float fullness = left >= 0 || whole.Preferred <= whole.Least
                             ? 1
                             : std::max(0.f, (size - whole.Least) / (whole.Preferred - whole.Least));
  const float forEach = left > 0 && whole.Share > 0 ? left / whole.Share : 0;
  // Once shares take up the rest, the line fills the whole size and alignment has nothing left to
  // move.
  const float needed = forEach > 0 ? size : whole.Preferred * fullness + whole.Least * (1 - fullness);
  float start = StartOf(_along, needed - Padding.Along(_along));
  for (RectTransform* child : Children()) {
    const Room room = RoomOf(*child, _along);
    // Two children with Least 50 and Preferred 100 in 160: fullness is (160 - 100) / (200 - 100) =
    // 0.6 and each gets 80. In 300 with shares 1 and 3, forEach is 100 / 4 = 25 and they get 125
    // and 175. Below the sum of Least the line overflows.
    const float place = Lerp(room.Least, room.Preferred, fullness) + forEach * room.Share;
    // A child that keeps its size is centred in its place: 40 wide in 100, it moves in by 30.
    if (Controls(_along))
      PlaceChild(*child, _along, start, place);
    else
      PlaceChild(*child, _along, start + (place - room.Preferred) / 2);
    start += place + Spacing;
  }
}

void LineGroup::PlaceAcross(Axis axis) {
  const float available = SizeAlong(axis) - Padding.Along(axis);
  for (RectTransform* child : Children()) {
    const Room room = RoomOf(*child, axis);
    // A stretched child fills the room but keeps its Least. For others the upper bound is raised
    // to Least, as std::clamp needs: Least 120 in a room of 100 gives 120.
    const float size = room.Share > 0 && Controls(axis)
                           ? std::max(available, room.Least)
                           : std::clamp(room.Preferred, room.Least, std::max(room.Least, available));
    if (Controls(axis))
      PlaceChild(*child, axis, StartOf(axis, size), size);
    else
      PlaceChild(*child, axis, StartOf(axis, room.Preferred));
  }
}
