#include "ui/buttons/text_button_view.h"

#include "engine/core/log.h"
#include "engine/scene/drawing/label.h"

void TextButtonView::UpdateText(const std::string& text) {
  const Handle<Object> child = Owner().Find("Text");
  if (const Handle<Label> label = child ? child->Get<Label>() : nullptr)
    label->SetText(text);
  else
    Log::Warning("UpdateText called without a Text component on button called " + Owner().Name);
}
