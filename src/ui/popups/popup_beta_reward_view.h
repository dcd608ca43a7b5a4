/*
 * A popup with nothing of its own beyond PopupBaseView's closing.
 */
#pragma once
#include "ui/popups/i_popup_view.h"
#include "ui/popups/popup_base_view.h"

class PopupBetaRewardView : public PopupBaseView, public virtual IPopupViewSimple {
  DESCRIBE_MORE(PopupBaseView)
};
