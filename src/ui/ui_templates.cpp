#include "ui/ui_templates.h"

#include "engine/scene/drawing/label.h"
#include "ui/elements/notify_text_view.h"

void UiTemplates::Install(Container& container) {
  container.BindMade<NotifyTextView::Factory>([notifyText = _notifyText] {
    return std::make_shared<NotifyTextView::Factory>([notifyText](const std::string& text, Object& parent) {
      const Object& toast = notifyText.Copy(parent);
      if (!text.empty()) toast.GetInChildren<Label>()->SetText(text);
      return toast.Get<NotifyTextView>();
    });
  });
}
