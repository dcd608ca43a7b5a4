#pragma once
#include <functional>

#include "engine/scene/drawing/shape_mask.h"
#include "engine/scene/drawing/sprite_view.h"
#include "stories/stage/view/interfaces/i_scenery_views.h"

// Shafts of light that open from thin lines and close again, once, when the view starts. No command makes one.
//
//   <godRay position="0 1"/>
class GodRayView : public Component, public virtual IGodRayView {
 public:
  using Factory = std::function<Handle<GodRayView>()>;

  Task PerformGodRay() override;  // ends when they are half closed
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override { Start(PerformGodRay()); }

 private:
  Handle<SpriteView> _godRaySpriteRenderer;
  Handle<ShapeMask> _spriteMask;
};
