#pragma once
#include <memory>

#include "engine/core/values/values.h"
#include "ui/i_view.h"

class Object;
struct RewardItemBaseParams;

// A reward's icon and amount, which pop up, linger and shrink away.
struct IRewardFloatingView : virtual IView {
  Event<IRewardFloatingView&> OnAnimationCompleted;  // it destroys itself then

  virtual void SetParent(Object& parent) = 0;
  virtual void SetPosition(Vector3 position) = 0;  // in the world
};

struct IRewardFloatingViewFactory {
  virtual ~IRewardFloatingViewFactory() = default;
  virtual Handle<IRewardFloatingView> Create(std::shared_ptr<RewardItemBaseParams> rewardParams) = 0;
};
