/*
 * Offers two ways to cut a timer short: gems end it at once, a video moves its end forward.
 * Neither way touches the timer itself; the caller is told, or handed the new end, after the popup
 * has closed.
 */
#include "ui/purchase/speedup_purchase.h"

#include "app/audio/i_audio_interface.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

void SpeedupPurchase::Open() {
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
  Load<IPopupSpeedupView>("PopupSpeedupCanvas", [this](IPopupSpeedupView& view) { Fill(view); });
}

void SpeedupPurchase::Fill(IPopupSpeedupView& view) {
  OnTap(view.OnVideoSelected, [this] { PlayVideo("Speedup", [this] { Shorten(); }); });
  OnTap(view.OnInstantSelected, [this] { FinishNow(); });
  view.SetTitle("SPEED_UP_TITLE");
  view.SetEndTime(_offer.ExpireTime);
  _offer.ShowIcon(view);
}

void SpeedupPurchase::FinishNow() {
  // One reading of the time serves both the check and the cost, so the cost is reckoned for time
  // that is really left.
  const DateTime now = _container.Get<TimeManager>().GetTime();
  if (now >= _offer.ExpireTime) return;  // it has finished by itself, and the popup closes in this frame
  ReportTap();                           // whether or not it can be paid
  const int32_t cost = _container.Get<ConstantsManager>().Game.CalculateInstantCost(_offer.ExpireTime, now);
  Log::Plain(Format("onInstant cost={0}", {cost}));
  if (!PayHC(cost, "Speedup Crafting")) return;
  CloseTaken();
  _onBought();
}

// Runs once the video has earned its reward. With an end at 12:00 and 600 seconds a video, the
// caller gets 11:50, even if that has already passed.
void SpeedupPurchase::Shorten() {
  ReportTap();
  _offer.OnAdWatched(_offer.ExpireTime -
                     TimeSpan::FromSeconds(_container.Get<ConstantsManager>().Game.VideoSpeedupTime));
}

void SpeedupPurchase::ReportTap() const {
  _container.Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::BUTTON_TAP_SHOP_DELIVERIES_SPEED, 1);
}
