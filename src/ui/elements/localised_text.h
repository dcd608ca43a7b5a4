#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/text.h"
#include "engine/core/run/container.h"
#include "engine/outside/system_language.h"
#include "engine/scene/objects/component.h"

class ILocalisationManager;
class Label;
class Theme;

// Shows the text of a key in the player's language on the label beside it, and again whenever that
// changes. A label without a key takes its own first text for one.
//
//   _title->SetKeyAndUpdate("LS_SUMMARY_LEVEL", {nextLevel});
//   _name->SetTextExplicit(profile.PlayerName);  // shown as it is
class LocalisedText : public Component {
 public:
  std::string Key;
  bool IsDynamic = false;  // its text always comes from code
  bool ShouldStripNewlines = false;

  void SetKeyAndUpdate(std::string_view key, std::vector<FormatValue> args = {});
  void SetTextExplicit(std::string_view message);
  void FormatLabel(const std::vector<std::string>& values);  // a key and its arguments, which may be keys themselves
  void LocalizeLabel();
  std::string GetCurrentText() const;

  void Initialise(Container& container) override;
  void OnEnable() override;
  void OnStart() override;

 private:
  void HandleOnLanguageChanged(SystemLanguage);
  std::string Filled(const std::vector<FormatValue>& args) const;
  void Show(std::string_view text);

  std::vector<FormatValue> _args;
  bool _disableLocalisation = false;
  Maybe<ILocalisationManager> _localisationManager;
  Maybe<Theme> _theme;
  Handle<Label> _label;
  DESCRIBE(Key, IsDynamic, ShouldStripNewlines)
};
