#pragma once
#include <utility>

#include "engine/core/run/callback.h"
#include "ui/i_popup_controller.h"

// Lets a controller have one popup at a time; what it asks for meanwhile is dropped.
//
//   if (_popupGate.Enter()) _popups.ShowDialog({.Title = "SHOP_PURSE_FULL", .OnCloseTap = _popupGate.Leave(*this)});
class PopupGate {
 public:
  bool Enter() { return !std::exchange(_popupRequested, true); }

  // For one of the popup's ends: frees the gate and goes on. The owner is whoever holds the gate.
  Callback<> Leave(const Tracked& owner, std::function<void()> then = {}) {
    return {owner, [this, then = std::move(then)] {
              _popupRequested = false;
              if (then) then();
            }};
  }

  void OfferCoins(IPopupController& popups, const Tracked& owner) {
    if (Enter()) popups.ShowNotEnoughSC(popups.CurrentScene, popups.CurrentView, {}, Leave(owner));
  }

 private:
  bool _popupRequested = false;
};
