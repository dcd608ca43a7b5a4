/*
 * Reports to Layout when these components are switched on or off. A LayoutElement arranges nothing
 * and only marks the change; a ContentSize counts as an arranger while it is enabled.
 */
#include "engine/scene/layout/layout_element.h"

#include "engine/scene/layout/layout.h"
#include "engine/scene/layout/rect_transform.h"

Room LayoutElement::Wanted(Axis axis) const {
  const auto along = [axis](Vector2 value) { return axis == Axis::X ? value.x : value.y; };
  return {along(Least), along(Preferred), along(Share)};
}

void LayoutElement::OnEnable() { Layout::Mark(Owner()); }
void LayoutElement::OnDisable() { Layout::Mark(Owner()); }

void ContentSize::OnEnable() { Layout::AddArranger(Owner()); }
void ContentSize::OnDisable() { Layout::RemoveArranger(Owner()); }
