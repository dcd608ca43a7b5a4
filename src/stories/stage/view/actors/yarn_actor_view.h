#pragma once
#include "engine/scene/objects/object.h"
#include "stories/stage/view/interfaces/i_actor_views.h"

// What sprites, skeletons and people have in common. The actor's own object moves and grows; a flip mirrors the part
// below it that shows something. Their tasks outlast an actor that is removed meanwhile.
class YarnActorView : public Component, public virtual IYarnActorView {
 public:
  void Place(Vector2 position, float scale);

  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  Task SetPosition(Vector2 position, float speed) override;
  Task SetScale(float scale, float speed) override;
  void DestroySelf() override { Owner().Destroy(); }

 protected:
  static void Mirror(Object& part);
};
