#include "ui/elements/localised_text.h"

#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/theme.h"
#include "engine/scene/objects/object.h"

// A hidden label hears of another language, too, so that it is right when it is shown.
void LocalisedText::Initialise(Container& container) {
  _label = Owner().Get<Label>();
  _theme = container.Find<Theme>();
  _localisationManager = container.Find<ILocalisationManager>();
  if (_localisationManager) _localisationManager->OnLanguageChanged.Add<&LocalisedText::HandleOnLanguageChanged>(*this);
  if (!Key.empty()) LocalizeLabel();
}

void LocalisedText::OnEnable() {
  if (!_localisationManager)
    Log::Error(
        Format("Attempted to enable LocalisedText:({0}) with no registered LocalisationManager.", {Owner().Name}));
}

void LocalisedText::OnStart() {
  if (IsDynamic || _disableLocalisation) return;
  if (Key.empty()) Key = GetCurrentText();
  LocalizeLabel();
}

void LocalisedText::HandleOnLanguageChanged(SystemLanguage) {
  if (!Key.empty()) LocalizeLabel();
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

void LocalisedText::FormatLabel(const std::vector<std::string>& values) {
  if (!_localisationManager) return;
  Key = values.at(0);
  std::vector<FormatValue> args;
  for (std::size_t i = 1; i < values.size(); ++i)
    args.push_back(_localisationManager->DoesKeyExistWithFallback(values[i])
                       ? _localisationManager->GetString(values[i])
                       : values[i]);
  Show(Filled(args));
}

void LocalisedText::LocalizeLabel() {
  if (_disableLocalisation || !_localisationManager) return;
  const std::string text = Filled(_args);
  Show(ShouldStripNewlines ? Replace(text, "\n", "") : text);
}

// A text whose places don't fit its arguments is still better than none.
std::string LocalisedText::Filled(const std::vector<FormatValue>& args) const {
  const std::string text = Key.empty() ? "" : _localisationManager->GetString(Key);
  if (args.empty()) return text;
  std::vector<FormatValue> shown;
  for (const FormatValue& arg : args) shown.emplace_back(ShownNumber(arg));
  const auto filled = TryFormat(text, shown);
  if (!filled) Log::Warning("Localised string format exception for :" + Key);
  return filled.value_or(text);
}

// Languages that share letters write them differently, so the fonts have to know which one it is. Labels are
// written for the line spacing of Latin letters.
void LocalisedText::Show(std::string_view text) {
  constexpr float LatinLineSpacing = 0.7f;
  if (_theme)
    _theme->SetLanguage(_localisationManager->LanguageCode(),
                        _localisationManager->GetLineSpacing() / LatinLineSpacing);
  if (_label) _label->SetText(text);
}

std::string LocalisedText::GetCurrentText() const { return _label ? _label->Text() : ""; }
