#pragma once
#include "dogs/view/interfaces/i_dog_crate_view.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/objects/sorting_group.h"
#include "world/view/camera/screen_edge_marker.h"

struct IButtonView;

// The crate out of which a newcomer looks, with a sign that stays in sight. The dog comes from the view's container.
class DogCrateView : public Component, public virtual IDogCrateView {
 public:
  Vector2 Position{955, 835};  // in the world, if nothing is in the way there

  bool IsOnScreen() const { return _attention->IsOnScreen(); }
  int32_t IsAboveOrBelowCamera() const { return _attention->IsAboveOrBelowCamera(); }
  void SetTouchable(bool isTouchable) override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  void HandleOnAttentionTapped(IButtonView&);

  Handle<ScreenEdgeMarker> _attention;
  Handle<SpriteView> _face;
  Handle<SortingGroup> _box;
  Handle<DogModel> _dogModel;
  DESCRIBE(Position, _attention, _face, _box)
};
