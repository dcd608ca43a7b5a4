/*
 * Offers the pass in a popup that waits its turn among the visitors. SetupViews queues the visit,
 * its callback opens the window, and TakeView fills the view and raises OnShown. A finished
 * purchase closes the controller, while a lack of gems leads to GoToShop, which shuts the window
 * and calls SetupViews again once a pack has made the price affordable. _hasBeenToShop ties the
 * two rounds together: it gives the returning offer its own turn and ends the offer at a second
 * trip.
 */
#include "events/bakeoff/controller/cinnamon_bun_event_end_purchase_controller.h"

#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "shop/model/shop_manager.h"

CinnamonBunEventEndPurchaseController::CinnamonBunEventEndPurchaseController(Container& container,
                                                                             CinnamonBunEvent& event,
                                                                             std::string message)
    : _container(container),
      _event(event),
      _message(std::move(message)),
      _window(container.Get<ISceneLoader>(), "EndPurchaseUI", event.EventContractName()),
      _purchase(container, event) {}

void CinnamonBunEventEndPurchaseController::SetupViews() {
  const auto open = [this] { _window.Open({*this, [this](auto view) { TakeView(view); }}); };
  // After the race Tobin waits behind it to tell how it went, and whoever leaves the sanctuary before never hears him.
  const auto turn = _event.IsOver() ? Visitors::Turn::Soon : Visitors::Turn::Usual;
  _visit.Begin(_container.Get<Visitors>(), {*this, open}, _hasBeenToShop ? Visitors::Turn::Awaited : turn);
}

// Runs before a trip to the shop and again on cleanup, so it can find the window already closed.
void CinnamonBunEventEndPurchaseController::CloseWindow() {
  _window.Close();
  _visit.End();
}

void CinnamonBunEventEndPurchaseController::TakeView(const Handle<IEndPurchaseView>& view) {
  // Without a view there is nothing to offer, so the controller closes before OnShown is raised.
  if (!view) return OnCloseRequested();
  view->SetUpView(GetZurudePassRewards(), _purchase.Price(), _message);
  view->OnPurchaseRequested.Add<&CinnamonBunEventEndPurchaseController::ClaimZurudePassRewards>(*this);
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  OnShown();
}

std::vector<RewardBundleItem> CinnamonBunEventEndPurchaseController::GetZurudePassRewards() const {
  // While the race is on, the tier in progress is still within reach.
  const int32_t count = _event.IsOver() ? _event.CountWon() : _event.CurrentNode() + 1;
  std::vector<RewardBundleItem> rewards;
  // With the race on and CurrentNode at 2, count is 3 and tiers 0 to 2 are looked at; tiers
  // without a bonus are left out.
  for (int32_t tier = 0; tier < count; ++tier)
    if (const RewardBundleItem& reward = _event.Rewards()[tier].BonusReward; EventRewardTier::Exists(reward))
      rewards.push_back(reward);
  return rewards;
}

void CinnamonBunEventEndPurchaseController::ClaimZurudePassRewards() {
  _purchase.Request("Purchased Zurude Pass after event end", {*this, [this] { OnCloseRequested(); }},
                    {*this, [this] { GoToShop(); }});
}

void CinnamonBunEventEndPurchaseController::GoToShop() {
  CloseWindow();
  _purchase.OpenShop();
  // The first trip finds false here and goes on to wait for a pack; the second finds true and
  // closes.
  if (std::exchange(_hasBeenToShop, true)) return OnCloseRequested();
  _container.Get<ShopManager>().OnPackPurchased.Add(*this, [this](const auto&) {
    // A pack that still leaves the player short changes nothing, and the wait goes on.
    if (!_purchase.CanAfford()) return;
    // The return visit ends first, as its callback would close the controller while the offer is
    // back in the queue.
    _return.End();
    SetupViews();
  });
  // Tobin also waits for whoever comes back without the gems.
  if (_event.IsOver())
    _return.Begin(_container.Get<Visitors>(), {*this, [this] { OnCloseRequested(); }}, Visitors::Turn::Soon);
}
