#pragma once
#include <string>

#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/interfaces/i_reward_item_side_view.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/touch/touch.h"

// The life of all notices: the card slides in for a second and stays for three, which begin anew with each update, and
// then until it may go; it slides out, and the list closes the gap. A kind of notice takes its reward from its
// container and fills the card:
//
//   void RewardItemBuffSideView::Initialise(Container& container) { TakeReward<RewardItemBuffParams>(container); }
class RewardItemSideBaseView : public Component, public virtual IRewardItemSideView, public IClickHandler {
 public:
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetSiblingIndex(int32_t index) override { Owner().SetSiblingIndex(index); }
  void AllowClose() override { AllowedToClose = true; }
  const RewardItemBaseParams& GetRewardParams() const override { return *_rewardItemBaseParams; }
  void UpdateAmountToShow(int32_t startAmount, int32_t addAmount) override;
  void ShowIcon(const RewardDisplayParams&) override {}
  bool IsClosing() const override { return _closing; }
  void DestroySelf() override { Owner().Destroy(); }

  void OnCreate() override;
  void OnStart() override { _animation = Start(Animate()); }

 protected:
  template <class Params>
  void TakeReward(Container& container) {
    _rewardItemBaseParams = &container.Get<Params>();
  }
  template <class Params>
  const Params& Reward() const {
    return dynamic_cast<const Params&>(GetRewardParams());
  }

  virtual void Fill() {}
  virtual void ShowAmount(int32_t, int32_t) {}
  virtual void OnSlidIn() {}
  virtual void OnHoldOver() {}
  virtual void OnTap();  // closes it at once

  void LoadIcon(const Handle<Image>& icon, const std::string& bundle, const std::string& name, Callback<> onShown = {});
  void PlaySound(std::string_view eventID) const;
  std::string AmountText(int32_t more = 0) const;  // "+3"

 private:
  void OnClick(Touch&) override { OnTap(); }
  Task Animate();
  Task CloseSideRewardView();

  Handle<Object> _holder;  // the card

  Maybe<const RewardItemBaseParams> _rewardItemBaseParams;
  bool AllowedToClose = false, _closing = false;
  TaskRun _animation;
  TweenRun _slideIn;
  double _staysUntil = 0;
  DESCRIBE(_holder)
};
