/*
 * Puts the time left until the bundle rotation into a localised text, asking the shop manager anew
 * on every update.
 */
#include "shop/view/banners/shop_rotation_countdown_timer.h"

#include "content/texts/short_time.h"
#include "shop/model/shop_manager.h"

void ShopRotationCountdownTimer::OnUpdate() {
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  const TimeSpan left = GetContainer().Get<ShopManager>().GetBundleRotationTimerRemaining();
  _timer->SetText(Format(texts.GetString(REFRESH_KEY), {ShortTime(left, texts)}));
}
