#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "engine/outside/system_language.h"

// The texts that players read, by key, in the language they play in. Those with places for numbers and
// names ({0}) are filled in by the caller.
//
//   _title->SetText(_localisation->GetString("KITCHEN_TITLE"));
class ILocalisationManager {
 public:
  enum class ForcedFontType : int32_t { None, Yarn, BoldTitle };

  virtual ~ILocalisationManager() = default;

  virtual std::string GetString(std::string_view key) const = 0;  // the English text where there is no other
  virtual bool DoesKeyExist(std::string_view key) const = 0;      // in the language of now
  virtual bool DoesKeyExistInFallback(std::string_view key) const = 0;
  virtual bool DoesKeyExistWithFallback(std::string_view key) const = 0;
  virtual std::array<std::string, 8> GetShortTimeSpanStrings() const = 0;  // one day, days, one hour, hours ...

  virtual SystemLanguage Language() const = 0;
  virtual std::string_view LanguageCode() const = 0;  // "en", "zh-Hans"
  virtual std::vector<SystemLanguage> AvailableLanguages() const = 0;
  virtual void UpdateCurrentLanguage(SystemLanguage language, Callback<> onComplete = {}) = 0;

  // In the order of the start: from the program itself, from the bundles, and from the server.
  virtual void LoadSystemStrings() = 0;
  virtual void LoadLanguageStrings(Callback<> onComplete) = 0;
  virtual void LoadDLCLanguageStrings() = 0;

  // What a language needs to look right.
  virtual float GetLineSpacing() const = 0;
  virtual int32_t GetMinFontSize() const = 0;
  virtual bool GetShouldDisableBestFit() const = 0;
  virtual bool HasSpecialFontForLanguage(SystemLanguage language, std::string_view fontName,
                                         ForcedFontType forcedFontType = ForcedFontType::None) const = 0;
  virtual std::string GetSpecialFontForLanguage(SystemLanguage language, std::string_view fontName,
                                                ForcedFontType forcedFontType = ForcedFontType::None) const = 0;

  Event<SystemLanguage> OnLanguageChanged;  // once the texts are there
};
