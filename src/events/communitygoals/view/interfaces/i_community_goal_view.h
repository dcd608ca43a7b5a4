#pragma once
#include "engine/core/values/values.h"
#include "ui/i_view.h"

struct CommunityGoalDefinition;

struct ICommunityGoalView : virtual IView {
  Event<const CommunityGoalDefinition&> OnLinkButtonTapped;
  Event<Vector3> OnAnimationFinished;  // of SetCollected; where the reward is shown, in the world

  virtual void SetCollected() = 0;
  virtual void UpdateGoal(const CommunityGoalDefinition& goal) = 0;
};
