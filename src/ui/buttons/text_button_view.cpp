/*
 * Writes a button's caption into its child "Text", or swaps that child for a price.
 */
#include "ui/buttons/text_button_view.h"

#include "engine/core/log/log.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"
#include "ui/theme/ui_configured_button.h"

void TextButtonView::UpdateText(const std::string& text) {
  const Handle<Object> child = Owner().Find("Text");
  if (const Handle<Label> label = child ? child->Get<Label>() : nullptr)
    label->SetText(text);
  else
    Log::Warning("UpdateText called without a Text component on button called " + Owner().Name);
}

// Going through LocalisedText also switches its translation off, so a later change of language
// leaves this text alone.
void TextButtonView::SetTextExplicit(const std::string& text) {
  const Handle<Object> child = Owner().Find("Text");
  if (const Handle<LocalisedText> localised = child ? child->Get<LocalisedText>() : nullptr)
    localised->SetTextExplicit(text);
  else
    UpdateText(text);
}

// Expects the children "Text", "Currency" and "Cost", the last with a Label; only the themed part
// is optional.
void TextButtonView::UpdateToCurrencyType(const std::string& cost) {
  Owner().Find("Text")->SetActive(false);
  Owner().Find("Currency")->SetActive(true);
  Object& costText = *Owner().Find("Cost");
  costText.SetActive(true);
  costText.Get<Label>()->SetText(cost);
  if (const auto themed = Owner().Get<UIConfiguredButton>()) themed->ButtonType = UIButtonType::Green;
}
