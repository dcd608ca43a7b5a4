#include "ui/ui_components.h"

#include "engine/scene/component_types.h"
#include "ui/elements/localised_text.h"
#include "ui/elements/text_button_view.h"
#include "ui/popups/basic_window_view.h"
#include "ui/popups/blocker_layer.h"
#include "ui/popups/popup_beta_reward_view.h"
#include "ui/popups/popup_certificate_view.h"
#include "ui/popups/popup_view.h"

void AddUiComponents() {
  ComponentTypes::Add<LocalisedText, ButtonView, TextButtonView>();
  ComponentTypes::Add<BlockerLayer, PopupView, PopupCertificateView, PopupBetaRewardView>();
}
