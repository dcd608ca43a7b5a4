/*
 * Declares the controller that links the raffle's window to the manager that draws the tickets and
 * to the counters that must wait for the animation.
 */
#pragma once
#include "app/controllers/controller_base.h"
#include "events/common/controller/event_window.h"
#include "events/jigsaw/view/interfaces/i_raffle_view.h"

class JigsawAndRaffleEvent;
class MainCurrencyController;
class RaffleManager;

// One opening of the raffle's window, a scene below its event's.
class RaffleViewController : public ControllerBase {
 public:
  explicit RaffleViewController(Container& container);

 private:
  void SetupViews() override;
  void TakeView(const Handle<IRaffleView>& view);
  void BuyTickets(int32_t count);
  void EarnCoupons();
  void HoldCounters(bool isHeld) const;
  void CleanupViews() override;

  RaffleManager& _raffleManager;
  JigsawAndRaffleEvent& _event;
  // A handle and not a reference, because HoldCounters tests it before use.
  Handle<MainCurrencyController> _counters;
  EventWindow<IRaffleView> _window;
  Handle<IRaffleView> _view;
};
