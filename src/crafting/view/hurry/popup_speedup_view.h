/*
 * Declares a popup that redraws its time and price on every update from one stored end time, and
 * leaves the hurrying itself to whoever listens to its buttons.
 */
#pragma once
#include <optional>

#include "ui/popups/popup_base_view.h"
#include "ui/purchase/i_popup_speedup_view.h"

class ItemSlot;
class Label;

// The popup of the oven's and the bench's hurry buttons.
class PopupSpeedupView : public PopupBaseView, public virtual IPopupSpeedupView {
 public:
  void SetTitle(const std::string& title) override;
  void SetEndTime(DateTime endTime) override;
  void SetFree() override;
  void SetIcon(const InventoryItem& crtItem) override;
  void SetIcon(const RewardBundleItem& crtItem) override;

  void OnCreate() override;
  void OnUpdate() override { Refresh(); }

 private:
  Handle<Object> Part(const std::string& path) const;
  ItemSlot& MakeSlot() const;
  void Refresh();

  Handle<Object> _itemSlot;
  Handle<Label> _timerText, _instantText;
  Handle<IButtonView> _instantButton, _videoButton;
  std::optional<DateTime> _endTime;  // while it counts
  // Stays true once set, so a free popup does not go back to showing a price.
  bool _isFree = false;
  DESCRIBE_MORE(PopupBaseView, _itemSlot)
};
