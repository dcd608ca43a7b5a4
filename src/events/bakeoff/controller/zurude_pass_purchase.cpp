/*
 * Sells the pass for gems on behalf of both windows that offer it. Request shows either the notice
 * of too few gems or a question with the price, and Accept charges the player, unlocks the pass
 * and pays out what it entitles to. The callers decide what follows through the two callbacks.
 */
#include "events/bakeoff/controller/zurude_pass_purchase.h"

#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "events/core/lt_event_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

bool ZurudePassPurchase::IsPossibleIn(Container& scene) { return static_cast<bool>(scene.Find<InputController>()); }

int32_t ZurudePassPurchase::Price() const { return _event.Configuration().VIPUnlockCostHC; }

bool ZurudePassPurchase::CanAfford() const { return _container.Get<HardCurrencyManager>().CanAfford(Price()); }

void ZurudePassPurchase::Request(std::string purpose, Callback<> onPurchased, Callback<> onShopWanted) {
  // Further requests are dropped while a popup is up, so a double tap can't open two; dismissing
  // it clears the flag.
  if (std::exchange(_popupRequested, true)) return;
  auto& popups = _container.Get<IPopupController>();
  const Callback<> dismissed(*this, [this] { _popupRequested = false; });
  if (!CanAfford())
    return popups.ShowNotEnoughHC(popups.CurrentScene, popups.CurrentView, std::move(onShopWanted), dismissed);

  // The purpose and callback are captured by copy, as the dialog is answered after this method has
  // returned.
  const Callback<> accepted(*this, [=, this] { Accept(purpose, onPurchased); });
  const std::string question = _container.Get<ILocalisationManager>().GetString("BAKEOFF_ZURUDEPASS_PURCHASE_BODY");
  popups.ShowDialog({.Title = "BAKEOFF_ZURUDEPASS_PURCHASE_TITLE",
                     .Message = Format(question, {Price()}),
                     .SkipMessageLocalisation = true,
                     .Buttons = {{"ACCEPT", accepted}, {"CANCEL", dismissed}},
                     .ShowCloseButton = false});
}

void ZurudePassPurchase::Accept(const std::string& purpose, const Callback<>& onPurchased) {
  if (_event.ZurudePassPurchased()) return onPurchased();  // in another window meanwhile
  _container.Get<HardCurrencyManager>().SpendHC(Price(), purpose);
  // Must be set before the rewards are given, as ClaimBonusReward refuses without it.
  _event.SaveData().ZurudePassPurchased = true;
  _event.LogEventActionAnalytic("pass purchased");
  _event.GiveAllOutstandingRewards();
  if (!_event.FollowsClock()) _container.Get<LTEventManager>().KeepEnded(_event);
  // Saving comes after the payout, so the payment, the pass and the claims are stored together.
  _container.Get<GameServerData>().SaveState(false);
  onPurchased();
}

void ZurudePassPurchase::OpenShop() const {
  _container.Get<InputController>().TriggerButton(ButtonIDs::SHOP, {.SubMenu = "HC"});
}
