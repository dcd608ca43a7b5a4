/*
 * Shows the coins that wait to be collected as a number and as a pile. OnUpdate has the amount
 * read anew at each tick of its timer, so no event is needed when it changes. PlayCollectAnimation
 * starts a clip of its own, which these refreshes leave alone.
 */
#include "world/view/spots/collect/zone_action_spot_donation_collect_view.h"

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/every.h"
#include "ui/ongoing_show.h"

void ZoneActionSpotDonationCollectView::Initialise(Container& container) {
  ZoneActionSpotView::Initialise(container);
  _gameServerData = &container.Get<GameServerData>();
  _timeManager = &container.Get<TimeManager>();
}

void ZoneActionSpotDonationCollectView::SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) {
  Place(spot);
  UpdateText("");
  onComplete();
}

void ZoneActionSpotDonationCollectView::OnUpdate() {
  if (Every(1, _timer)) UpdateUI();
}

// The pile's clip is neither begun again nor put in the place of a collection, which ends by itself.
void ZoneActionSpotDonationCollectView::UpdateUI() {
  const DonationData& donations = _gameServerData->DonationData;
  // Depends only on the time since the last collection, more than 24 hours, not on the amount.
  ShowAttention(donations.LastCollectTime.DateTime() < _timeManager->GetTime() - TimeSpan::FromHours(24));
  const int32_t coins = donations.GetClaimableDonations();
  _coinText->SetText(ShownNumber(coins));
  const std::string_view pile = PileFor(coins), shown = _coinAnimCtrller->State();
  // With no coins the last answer stays, so emptying a large pile doesn't undo it.
  if (coins != 0) _canMultiply = pile == "Lots";
  if (shown != pile && shown != "Collect") _coinAnimCtrller->Play(pile);
}

std::string_view ZoneActionSpotDonationCollectView::PileFor(int32_t coins) const {
  const double cap = _gameServerData->Currencies.SoftCurrencyCap();
  if (coins == 0) return "Empty";
  // With a cap of 10000, up to 500 coins are Tiny, up to 1500 Medium and more are Lots. The names
  // are also the animator's states, with which UpdateUI compares them.
  return coins <= cap * 0.05 ? "Tiny" : coins <= cap * 0.15 ? "Medium" : "Lots";
}

void ZoneActionSpotDonationCollectView::PlayCollectAnimation() {
  constexpr double SecondsToTheCounter = 2;
  _coinAnimCtrller->Play("Collect");
  GetContainer().Get<OngoingShow>().Last(SecondsToTheCounter);
}
