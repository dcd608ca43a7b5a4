/*
 * Adds a badge to the common left panel button, which the notice board controller switches on
 * while some event wants attention.
 */
#pragma once
#include "events/common/view/common_left_panel_button.h"
#include "ui/widgets/badge_view.h"

// The board's button in the HUD's column.
class NoticeBoardLeftPanelView : public CommonLeftPanelButton, public virtual IExtensibleHUDNotifiableButtonElement {
 public:
  void ShowAttention(bool isShown) override { _attentionBadge->ToggleVisible(isShown); }

 private:
  Handle<BadgeView> _attentionBadge;
  DESCRIBE_MORE(CommonLeftPanelButton, _attentionBadge)
};
