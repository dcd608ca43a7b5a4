/*
 * Carries out the common part of the placed views by passing position, parent and destruction on
 * to the owning object.
 */
#pragma once
#include "engine/scene/objects/object.h"
#include "ui/widgets/i_placed_views.h"

/* The interface is a virtual base, so a view such as BadgeView, which also derives from
   IBadgeView, has a single IPlacedView that these overrides serve. */
class PlacedView : public Component, public virtual IPlacedView {
 public:
  void SetPosition(Vector2 position) override { Owner().SetPosition(Vector3{position.x, position.y, 0}); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void DestroySelf() override { Owner().Destroy(); }
};
