#pragma once
#include <cstdint>
#include <memory>

#include "ui/i_view.h"

class Object;
struct RewardDisplayParams;
struct RewardItemBaseParams;

// A notice that slides in at the side of the screen, stays for a while and leaves once it may.
struct IRewardItemSideView : virtual IView {
  Event<> OnCompletedAnimation;  // once, when it has left; it destroys itself then

  virtual void SetParent(Object& parent) = 0;
  virtual void SetSiblingIndex(int32_t index) = 0;
  virtual void AllowClose() = 0;
  virtual const RewardItemBaseParams& GetRewardParams() const = 0;
  virtual void UpdateAmountToShow(int32_t startAmount, int32_t addAmount) = 0;  // more of the same has come
  virtual void ShowIcon(const RewardDisplayParams& display) = 0;                // if its giver chooses the picture
  virtual bool IsClosing() const = 0;                                           // it is on its way out
};

struct IRewardItemSideViewFactory {
  virtual ~IRewardItemSideViewFactory() = default;
  // None for a reward that has no notice.
  virtual Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams> rewardParams,
                                             const RewardDisplayParams& rewardDisplayParams) = 0;
};
