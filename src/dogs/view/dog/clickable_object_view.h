#pragma once
#include "dogs/view/interfaces/i_clickable_object.h"
#include "engine/scene/touch/touch.h"

// Tells of taps on its object, which needs something to be touched by, such as a TouchBox.
// Nothing in the game uses it yet.
class ClickableObjectView : public Component, public virtual IClickableObject, public IClickHandler {
 public:
  void DestroySelf() override { Owner().Destroy(); }

 private:
  void OnClick(Touch&) override { OnClickableObjectClickedHandle(); }
};
