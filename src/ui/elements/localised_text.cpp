#include "ui/elements/localised_text.h"

#include "content/i_localisation_manager.h"
#include "engine/core/log.h"
#include "engine/scene/label.h"
#include "engine/scene/object.h"

// A hidden label hears of another language, too, so that it is right when it is shown.
void LocalisedText::Initialise(Container& container) {
  _label = Owner().Get<Label>();
  _localisationManager = container.Find<ILocalisationManager>();
  if (_localisationManager) _localisationManager->OnLanguageChanged.Add<&LocalisedText::HandleOnLanguageChanged>(*this);
  if (!Key.empty()) LocalizeLabel();
}

void LocalisedText::OnEnable() {
  if (!_localisationManager) Log::Error(Format("Attempted to enable LocalisedText:({0}) with no registered LocalisationManager.", {Owner().Name}));
}

void LocalisedText::OnStart() {
  if (IsDynamic || _disableLocalisation) return;
  if (Key.empty()) Key = GetCurrentText();
  LocalizeLabel();
}

void LocalisedText::SetKeyAndUpdate(std::string_view key, std::vector<FormatValue> args) {
  _disableLocalisation = false;
  Key = key;
  _args = std::move(args);
  LocalizeLabel();
}

void LocalisedText::SetTextExplicit(std::string_view message) {
  _disableLocalisation = true;
  Key = message;
  if (_label) _label->SetText(message);
}

void LocalisedText::LocalizeLabel() {
  if (_disableLocalisation || !_localisationManager || !_label) return;
  std::string text = Key.empty() ? "" : _localisationManager->GetString(Key);
  if (!_args.empty()) {
    if (auto filled = TryFormat(text, _args)) text = std::move(*filled);
    else Log::Warning("Localised string format exception for :" + Key);   // the raw text is better than none
  }
  _label->SetText(ShouldStripNewlines ? Replace(text, "\n", "") : text);
}

std::string LocalisedText::GetCurrentText() const { return _label ? _label->Text() : ""; }
