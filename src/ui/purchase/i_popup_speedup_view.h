#pragma once
#include "engine/core/values/date_time.h"
#include "ui/popups/i_popup_view.h"

class InventoryItem;
struct RewardBundleItem;

// Counts a timer down and shows what ending it now would cost. When the time is up it asks to be closed.
struct IPopupSpeedupView : virtual IPopupViewSimple {
  Event<> OnVideoSelected, OnInstantSelected;

  virtual void SetTitle(const std::string& title) = 0;  // a key
  virtual void SetEndTime(DateTime endTime) = 0;
  virtual void SetFree() = 0;
  virtual void SetIcon(const InventoryItem& crtItem) = 0;
  virtual void SetIcon(const RewardBundleItem& crtItem) = 0;
};
