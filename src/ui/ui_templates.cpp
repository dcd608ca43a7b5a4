/*
 * Binds the factories for notify texts and text buttons; each maker captures its template by
 * value, so it doesn't reach back into this component when it runs.
 */
#include "ui/ui_templates.h"

#include "ui/buttons/button_view.h"
#include "ui/elements/notify_text_view.h"

void UiTemplates::Install(Container& container) {
  container.BindMade<NotifyTextView::Factory>(
      [toast = _notifyText] { return std::make_shared<NotifyTextView::Factory>(toast); });
  container.BindMade<ButtonView::Factory>(
      [button = _textButton] { return std::make_shared<ButtonView::Factory>(button); });
}
