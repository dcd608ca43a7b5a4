/*
 * Declares the raffle window as a popup behind IRaffleView. SetRewards and SetRare must come
 * before PlayRaffleAnimation, which takes no arguments and plays whatever was stored last.
 */
#pragma once
#include "events/jigsaw/view/interfaces/i_raffle_view.h"
#include "events/jigsaw/view/raffle/raffle_animation_controller.h"
#include "events/jigsaw/view/raffle/raffle_item_view.h"
#include "ui/popups/popup_base_view.h"

// The raffle's window: the drum, the prizes, and tickets singly or by the ten.
class RaffleView : public PopupBaseView, public virtual IRaffleView {
 public:
  void SetRewards(std::vector<RewardBundleItem> rewards) override { _rewards = std::move(rewards); }
  void SetRare(bool isRare) override { _isRare = isRare; }
  // The controller gets its own copy of the prizes, so a later SetRewards doesn't disturb a draw
  // that is playing.
  void PlayRaffleAnimation() override { _animController->PlayRaffleAnimation(_rewards, _isRare); }
  void ShowNotEnoughCoupons() override;

  void OnCreate() override;
  void OnStart() override;

 private:
  // The button's handler keeps a reference to request, so pass an event that lives as long as this
  // view.
  void RaiseUnlessDrawing(ButtonView& button, Event<>& request);
  void BuildItemViews();
  void HandleSoldoutUpdated(int32_t index, bool soldout);
  Task ShowSoldoutLater(int32_t index);

  Handle<Object> _raffleItemViewParent, _notEnoughCouponsCanvas;
  Handle<ButtonView> _raffleButton, _raffleX10Button, _earnCoupons, _closeEarnCoupons;
  Handle<Label> _raffleCostText, _raffleX10CostText;
  Handle<RaffleAnimationController> _animController;

  // Entry i shows the provider's item i; sold-out updates rely on that order.
  std::vector<Handle<RaffleItemView>> _itemViews;
  std::vector<RewardBundleItem> _rewards;
  bool _isRare = false;
  DESCRIBE_MORE(PopupBaseView, _raffleItemViewParent, _raffleButton, _raffleCostText, _raffleX10Button,
                _raffleX10CostText, _earnCoupons, _closeEarnCoupons, _animController, _notEnoughCouponsCanvas)
};
