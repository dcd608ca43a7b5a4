/*
 * Follows the bonus manager: its object is switched on or off at creation and at each later change
 * of AreBonusPointsEnabled, and the label is rewritten from EndTime on each update.
 */
#include "shop/view/banners/zurude_bonus_banner.h"

#include "app/time/time_manager.h"
#include "content/texts/short_time.h"
#include "shop/model/events/zurude_bonus_manager.h"

void ZurudeBonusBanner::OnCreate() {
  auto& bonus = GetContainer().Get<ZurudeBonusManager>();
  _openZurudeBonusUI->OnButtonTap.Add(bonus, [&bonus](IButtonView&) { bonus.RequestBonusUI(); });
  bonus.AreBonusPointsEnabled.OnValueUpdated.Add(*this, [this](bool, bool isOn) { Owner().SetActive(isOn); });
  // The handler above hears of later changes; the present value has to be applied here.
  Owner().SetActive(bonus.AreBonusPointsEnabled);
}

void ZurudeBonusBanner::OnUpdate() {
  Container& services = GetContainer();
  const TimeSpan left = services.Get<ZurudeBonusManager>().EndTime - services.Get<TimeManager>().GetTime();
  _timer->SetText(ShortTime(left, services.Get<ILocalisationManager>()));
}
