/*
 * Links the view beside it to the popup controller: each request passes its pack and both
 * callbacks on, and the controller is looked up only then.
 */
#include "shop/controller/offers/forced_bundle_popup_listener.h"

#include "shop/controller/offers/forced_bundle_popup_controller.h"
#include "shop/view/interfaces/i_request_forced_bundle_popup.h"

void ForcedBundlePopupListener::OnCreate() {
  const auto show = [this](const ShopPackInstance& pack, const auto& onBuyPressed, const auto& onCloseTap) {
    GetContainer().Get<ForcedBundlePopupController>().ShowBundlePopup(pack, onBuyPressed, onCloseTap);
  };
  Owner().Get<IRequestForcedBundlePopup>()->OnForcedBundlePopupRequested.Add(*this, show);
}
