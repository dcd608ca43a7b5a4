/*
 * Declares the text store behind ILocalisationManager. Lookups are const and go to one of two
 * maps, picked by the current language, with English as the second resort. The loaders share those
 * maps and three flags that tell which sources have been read. Loading from the bundle ends in a
 * callback, so lookups made before then see the texts merged so far.
 */
#pragma once
#include <string>
#include <unordered_map>
#include <unordered_set>

#include "content/texts/i_localisation_manager.h"
#include "engine/core/run/container.h"
#include "utility/serializable/serializable_dictionary.h"

// Declared by name alone, as the class holds just references to them.
struct ApplicationSettings;
class AssetBundleManager;
class DLCDataManager;
class ILanguageChoice;

// Reads the texts of the player's language, and the English ones that stand in where it has none. A
// later source's texts replace those of the earlier ones.
class LocalisationManager : public Tracked, public ILocalisationManager {
 public:
  static constexpr std::string_view BundleID = "Localisation";

  explicit LocalisationManager(Container& container);

  std::string GetString(std::string_view key) const override { return GetText(key, nullptr); }
  // Looks in the current language alone; with English current it gives the same answer as
  // DoesKeyExistInFallback.
  bool DoesKeyExist(std::string_view key) const override { return CurrentTexts().contains(key); }
  bool DoesKeyExistInFallback(std::string_view key) const override { return _english.contains(key); }
  bool DoesKeyExistWithFallback(std::string_view key) const override {
    return DoesKeyExist(key) || DoesKeyExistInFallback(key);
  }
  std::array<std::string, 8> GetShortTimeSpanStrings() const override;

  SystemLanguage Language() const override { return _language; }
  std::string_view LanguageCode() const override;
  std::vector<SystemLanguage> AvailableLanguages() const override;
  void UpdateCurrentLanguage(SystemLanguage language, Callback<> onComplete = {}) override;

  void LoadSystemStrings() override;
  void LoadLanguageStrings(Callback<> onComplete) override;
  void LoadDLCLanguageStrings() override;

  float GetLineSpacing() const override;
  int32_t GetMinFontSize() const override;
  bool GetShouldDisableBestFit() const override;
  bool HasSpecialFontForLanguage(SystemLanguage language, std::string_view fontName,
                                 ForcedFontType forcedFontType = ForcedFontType::None) const override;
  std::string GetSpecialFontForLanguage(SystemLanguage language, std::string_view fontName,
                                        ForcedFontType forcedFontType = ForcedFontType::None) const override;

 private:
  // Being transparent, together with std::equal_to<>, lets the maps be searched by string_view
  // without building a string for each lookup.
  struct Hash : std::hash<std::string_view> {
    using is_transparent = void;
  };
  using Dictionary = SerializableStringDictionary;  // the stored form
  using Texts = std::unordered_map<std::string, std::string, Hash, std::equal_to<>>;
  // A linked list whose nodes live in the nested calls of GetText and FillIn, so a node must not
  // be kept after its call returns. The outermost has a null next.
  struct Outer {  // the texts that a text is being put into
    std::string_view key;
    const Outer* next;
    bool Contains(std::string_view other) const { return key == other || (next && next->Contains(other)); }
  };

  const Texts& CurrentTexts() const { return _language == SystemLanguage::English ? _english : _texts; }
  std::string GetText(std::string_view key, const Outer* outer) const;
  std::string FillIn(std::string text, const Outer& outer) const;

  // May change _language, so it has to run before texts are loaded for it.
  void EnsureValidLanguage();
  std::vector<SystemLanguage> LanguagesInUse() const;
  void LoadAssets(const std::vector<std::string>& assets, const Callback<>& onComplete);
  void Merge(SystemLanguage language, const Dictionary& added, std::string_view asset, std::string_view source);

  // Held by reference, so these four must outlive this object.
  AssetBundleManager& _bundles;
  DLCDataManager& _downloads;
  const ApplicationSettings& _settings;
  ILanguageChoice& _choice;

  // Stands after _settings because its first value is read from there, and members are initialised
  // in the order they are declared.
  SystemLanguage _language;
  // _texts stays empty while English is current.
  Texts _texts, _english;
  // Mutable because the const lookups add to it; emptied when the language changes.
  mutable std::unordered_set<std::string> _missingTexts;  // each is reported once
  bool _systemStringsLoaded = false, _customStringsLoaded = false, _downloadedStringsLoaded = false;
};
