/*
 * Declares the controller that carries one dig at a time from tap to reward. The dig controller
 * uses the running flag and the queue to put off a close or a reset, and the dig spot to place the
 * reward.
 */
#pragma once
#include <functional>
#include <vector>

#include "economy/view/interfaces/i_lucky_dig_views.h"
#include "engine/core/run/callback.h"
#include "ui/window_controller.h"

class HardCurrencyManager;
class LuckyDigController;

// The dig's window while it is open. Gems are taken only when the dog uncovers the reward.
class LuckyDigWindowController : public WindowController<ILuckyDigWindowView> {
 public:
  using Factory = std::function<std::shared_ptr<LuckyDigWindowController>()>;
  explicit LuckyDigWindowController(Container& container);

  bool AnimationInProgress() const { return _animationInProgress; }  // until the dog is back
  // The queue is emptied only when a sequence finishes, so add to it while AnimationInProgress is
  // true; otherwise the callback waits for the next dig.
  void QueueActionForAnimationEnd(Callback<> callback) { _readyToReset.push_back(std::move(callback)); }
  void RefreshUI();
  Vector3 GetCurrentDigSpotPosition() const { return _view->GetCurrentDigSpotPosition(); }

 protected:
  void CleanupViews() override;

 private:
  enum class DigCost : int32_t { Free, HC };

  void Fill(ILuckyDigWindowView& view) override;
  void ShowMounds();
  void HandleFreeDig();
  void HandlePaidDig();
  void StartDig(DigCost cost);
  void HandleShouldGiveReward();
  bool TryPay();
  void HandleSequenceFinished();

  Container& _container;
  LuckyDigController& _luckyDig;
  HardCurrencyManager& _hardCurrencyManager;
  // Set from the start of a dig until its reward is due, otherwise -1.
  int32_t _currentDigIndex = -1;
  DigCost _currentCost = DigCost::Free;
  bool _animationInProgress = false;
  std::vector<Callback<>> _readyToReset;
};
