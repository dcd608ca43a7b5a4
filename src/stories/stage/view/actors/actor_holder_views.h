#pragma once
#include "engine/scene/objects/object.h"
#include "stories/stage/view/interfaces/i_actor_views.h"

// The parents of the actors, one for each kind. They lie at the stage's origin, unscaled.
class YarnHolderView : public Component, public virtual IYarnHolderView {
 public:
  Object& GetTransform() const override { return Owner(); }
  void DestroySelf() override { Owner().Destroy(); }
};

class YarnSpriteHolderView : public YarnHolderView, public virtual IYarnSpriteHolderView {};
class YarnSpineHolderView : public YarnHolderView, public virtual IYarnSpineHolderView {};
class YarnNPCHolderView : public YarnHolderView, public virtual IYarnNPCHolderView {};
