#pragma once
#include <string>

#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/i_hud_panel_close_view.h"

// The shop's window.
struct IShopWindowView : virtual IHUDPanelCloseView, virtual ICloseRequester, virtual IGuidanceRequester {
  Event<> OnCouponRequested;
  Event<> OnDonationStreamRequested;
  Event<> OnCheckFreeItems;  // answered with SetDogItemAttention

  virtual void ScrollTo(const std::string& posIndex) = 0;  // a section's id; empty: it stays where it is
  virtual void SetDogItemAttention(bool showAttention) = 0;
};
