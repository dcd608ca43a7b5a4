#pragma once
#include "engine/motion/particle_view.h"
#include "tutorial/model/guidance_target_name.h"
#include "world/view/interfaces/i_dragged_item_view_world.h"

// One collected thing on its way from a machine to the HUD's button behind which the player finds it. It ends by
// itself.
class CollectAnimationView : public Component {
 public:
  void SetElements(const InventoryItem& item);

 protected:
  virtual Task Animate() = 0;
  Task FlyToButton(float seconds);
  void FlyTo(std::function<Vector2()> screenPoint, float seconds);  // wherever the camera goes meanwhile

  Handle<ParticleView> _particle;

 private:
  Vector2 ButtonOnScreen() const;

  Handle<IDraggedItemViewWorld> _itemView;
  GuidanceTargetName _button{};
  Vector2 _withoutButton;  // where it flies then, in shares of the screen
  DESCRIBE(_itemView, _particle, _button, _withoutButton)
};

// A treat hops out of the oven.
class KitchenCollectAnimationView : public CollectAnimationView {
  Task Animate() override;
  DESCRIBE_MORE(CollectAnimationView)
};

// A piece of furniture is held up in the middle of the screen.
class WorkshopCollectAnimationView : public CollectAnimationView {
  Task Animate() override;
  DESCRIBE_MORE(CollectAnimationView)
};
