/*
 * Shows an offer's button with a countdown that is rewritten each frame. SetInstance stores the
 * offer and decides whether the timer is seen at all.
 */
#include "shop/view/side_buttons/default_pack_side_button_view.h"

#include "app/time/time_manager.h"
#include "content/texts/short_time.h"
#include "shop/model/shop_manager.h"
#include "shop/view/packs/optional_parts.h"

void DefaultPackSideButtonView::SetInstance(const ShopPackInstance& inst) {
  _instance = inst;
  ShowPart(_timer, TimeLeft().has_value());
}

void DefaultPackSideButtonView::OnStart() {
  _mainButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnButtonPressed(_instance); });
  OnUpdate();
}

void DefaultPackSideButtonView::OnUpdate() {
  if (const auto left = TimeLeft()) WritePart(_timer, ShortTime(*left, GetContainer().Get<ILocalisationManager>()));
}

std::optional<TimeSpan> DefaultPackSideButtonView::TimeLeft() const {
  // The offer's own end comes first. Without one, a pack with a RotationGroup of 1 or more counts
  // down to the rotation, and others have no timer.
  if (const auto end = _instance.EndTime()) return *end - GetContainer().Get<TimeManager>().GetTime();
  if (!_instance.Definition || _instance.Definition->RotationGroup < 1) return std::nullopt;
  return GetContainer().Get<ShopManager>().GetBundleRotationTimerRemaining();
}
