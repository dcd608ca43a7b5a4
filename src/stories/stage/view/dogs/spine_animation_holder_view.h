#pragma once
#include "engine/scene/objects/component.h"
#include "stories/stage/view/interfaces/i_stage_dog_views.h"

// The parent of the stage's dogs. Its scale turns the pixels of their rigs into the stage's units, at twice their size.
class SpineAnimationHolderView : public Component, public virtual ISpineAnimationHolderView {
 public:
  void AddSpineAnimation(DogModel& dogModel, Callback<IDogView&> onCompleteAction) override;
};
