/*
 * Gathers texts from three sources and answers lookups by key. The constructor reads the program's
 * own strings, LoadLanguageStrings adds those of the bundle and LoadDLCLanguageStrings the
 * downloaded ones; all pass through Merge into _texts or, for English, _english. GetText looks in
 * the current language, then in English, and fills in the texts that a text refers to. A language
 * change empties _texts and goes through the sources again in the same order, so that later ones
 * still win.
 */
#include "content/texts/localisation_manager.h"

#include <algorithm>

#include "app/i_language_choice.h"
#include "app/settings/application_settings.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_data_manager.h"
#include "content/texts/text_language_code.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/wanted_language.h"
#include "utility/values/number_marks.h"

namespace {

using enum SystemLanguage;

// One rule: a listed language together with a listed font name leads to the path.
struct SpecialFont {
  std::vector<SystemLanguage> languages;
  std::vector<std::string_view> names;
  std::string_view path;
};

// Searched from the top, and the first match wins. Names must match exactly: in Japanese,
// "Affogato-Medium SDF Outline" falls under the second rule and "Affogato-Medium SDF
// Outline-Light" under the third.
const SpecialFont SpecialFonts[] = {
    {{Japanese}, {"Affogato-Black SDF"}, "Fonts/Japanese/Mgenplus/JapaneseRoundedMgenPlusBold"},
    {{Japanese},
     {"Affogato-Medium SDF", "Affogato-Medium-CountOutline", "Affogato-Medium SDF Outline", "Affogato",
      "LiberationSans SDF"},
     "Fonts/Japanese/Mgenplus/JapaneseRoundedMgenPlus"},
    {{Japanese}, {"Affogato-Medium SDF Outline-Light"}, "Fonts/Japanese/Mgenplus/JapaneseRoundedMgenPlusOutline"},
    {{Chinese, ChineseSimplified, ChineseTraditional},
     {"Affogato-Black SDF", "Affogato-Medium SDF", "Affogato-Medium-CountOutline"},
     "Fonts/Chinese/TengXiangJiaLiZhunCuYuanJian-2 SDF"},
    {{Chinese, ChineseSimplified, ChineseTraditional}, {"Affogato"}, "Fonts/Chinese/TengXiangJiaLiZhunCuYuanJian-2"},
    {{Russian, Korean, Vietnamese, Turkish, Greek},
     {"Mission Script", "Bebas Kai", "Arial Rounded MT Bold", "Arial Narrow Bold Italic"},
     "Arial"},
    {{Thai},
     {"Mission Script", "Bebas Kai", "Arial Rounded MT Bold", "Arial Narrow Bold Italic"},
     "Fonts/Thai/Sarabun-Regular"},
};

// A forced type matters for Japanese alone, where it gives the bold font whatever the name and
// whichever type is forced. Other languages go by the table.
std::optional<std::string_view> FindSpecialFont(SystemLanguage language, std::string_view fontName,
                                                ILocalisationManager::ForcedFontType forcedFontType) {
  if (forcedFontType != ILocalisationManager::ForcedFontType::None && language == Japanese)
    return "Fonts/Japanese/Mgenplus/JapaneseRoundedMgenPlusBold";
  for (const SpecialFont& font : SpecialFonts)
    if (std::ranges::count(font.languages, language) && std::ranges::count(font.names, fontName)) return font.path;
  return std::nullopt;
}

bool IsChinese(SystemLanguage language) {
  return language == Chinese || language == ChineseSimplified || language == ChineseTraditional;
}

}  // namespace

// The language from the settings is a first value; LoadSystemStrings runs EnsureValidLanguage,
// which may replace it before any text is read.
LocalisationManager::LocalisationManager(Container& container)
    : _bundles(container.Get<AssetBundleManager>()),
      _downloads(container.Get<DLCDataManager>()),
      _settings(container.Get<ApplicationSettings>()),
      _choice(container.Get<ILanguageChoice>()),
      _language(_settings.CurrentLanguage()) {
  LoadSystemStrings();  // the first scene's labels ask before anybody else can
  Log::Plain(Format("Language is initialised: {0}", {NameOf(_language)}));
}

// The order matters: the player's choice comes first, then the Chinese variants become one, and
// then the result is checked against the supported languages. A choice of ChineseSimplified thus
// needs Chinese in that list, or it ends as English.
void LocalisationManager::EnsureValidLanguage() {
  // The enum's zero value stands for no choice, and OverrideLanguage lets the language already set
  // win over the choice.
  if (const auto chosen = _choice.ChosenLanguage(); chosen != SystemLanguage{} && !_settings.OverrideLanguage)
    _language = chosen;
  if (IsChinese(_language)) _language = Chinese;
  if (!std::ranges::count(_settings.SupportedLanguages, _language)) _language = English;
  NumberMarks::SetLanguage(_language);
}

std::vector<SystemLanguage> LocalisationManager::AvailableLanguages() const { return _settings.SupportedLanguages; }

void LocalisationManager::UpdateCurrentLanguage(SystemLanguage language, Callback<> onComplete) {
  // Nothing changes here, so neither onComplete nor OnLanguageChanged is called.
  if (language == _language) return;
  Log::Plain(Format("Updating local language from {0} to {1}", {NameOf(_language), NameOf(language)}));
  _language = language;
  // Must come before LoadSystemStrings, because EnsureValidLanguage reads the choice back and
  // would otherwise work from the earlier one.
  _choice.ChooseLanguage(language);
  // The English texts stay, as they are needed in every language.
  _texts.clear();
  _missingTexts.clear();
  // Clearing these two lets their loaders run again. _downloadedStringsLoaded keeps its value,
  // since it tells the step below whether downloaded texts have to be merged for the new language
  // too.
  _systemStringsLoaded = _customStringsLoaded = false;
  LoadSystemStrings();
  // Downloaded texts go in after those of the bundle so that they replace them, and listeners hear
  // of the change last. They get the language that was asked for, while Language() gives the one
  // EnsureValidLanguage settled on: Chinese after a request for ChineseSimplified.
  const auto end = [=, this] {
    if (_downloadedStringsLoaded) LoadDLCLanguageStrings();
    onComplete();
    OnLanguageChanged(language);
  };
  LoadLanguageStrings({*this, end});
}

void LocalisationManager::LoadSystemStrings() {
  if (std::exchange(_systemStringsLoaded, true)) return;
  // Has to come before LanguagesInUse, which depends on the settled language.
  EnsureValidLanguage();
  for (const SystemLanguage language : LanguagesInUse()) {
    const std::string asset = "localisation/Core_" + NameOf(language);
    // An asset that can't be read counts as an empty dictionary, which Merge reports and skips.
    Merge(language, JsonDataUtility::LoadFromResources<Dictionary>(asset).value_or(Dictionary()), NameOf(language),
          asset);
  }
  WantedLanguage::Code = LanguageCode();
}

void LocalisationManager::LoadLanguageStrings(Callback<> onComplete) {
  if (_customStringsLoaded) return onComplete();
  const auto load = [=, this](const std::vector<std::string>& assets) {
    LoadAssets(assets, {*this, [=, this, areThere = !assets.empty()] {
                          // The bundle can go now, as Merge has put the texts into the maps of
                          // this class.
                          _bundles.UnloadAssetBundle(BundleID);
                          _customStringsLoaded = areThere;  // or the next title asks once more
                          onComplete();
                        }});
  };
  _bundles.GetAllAssetNamesFromBundleAsync(BundleID, {*this, load});
}

void LocalisationManager::LoadAssets(const std::vector<std::string>& assets, const Callback<>& onComplete) {
  std::vector<std::pair<SystemLanguage, std::string>> wanted;
  for (const SystemLanguage language : LanguagesInUse()) {
    // Both sides are in lower case, so "Menu_Japanese.json" and "menu_japanese.JSON" both count
    // for Japanese. One language may have several files.
    const std::string ending = ToLower("_" + NameOf(language) + ".json");
    const std::size_t before = wanted.size();
    for (const std::string& asset : assets)
      if (ToLower(asset).ends_with(ending)) wanted.emplace_back(language, asset);
    if (wanted.size() == before)
      Log::Warning(Format("No language asset files found for language : {0}", {NameOf(language)}));
  }
  // Without a request no answer would ever count down to zero, so the caller is told here.
  if (wanted.empty()) return onComplete();
  static const Dictionary none;
  // Shared by the callbacks, which may run after this method has returned. It holds the full
  // number before the first request, so an answer that comes at once can't end the count early.
  const auto remaining = std::make_shared<std::size_t>(wanted.size());
  for (const auto& [language, asset] : wanted) {
    const auto merge = [=, this, language = language, asset = asset](const auto& texts) {
      // A file that fails to load adds nothing but still counts as answered; otherwise onComplete
      // would not come.
      Merge(language, texts ? *texts : none, asset, "bundle Localisation");
      if (--*remaining == 0) onComplete();
    };
    _bundles.GetAssetFromBundleAsync<Dictionary>(BundleID, asset, {*this, merge}, true);
  }
}

void LocalisationManager::LoadDLCLanguageStrings() {
  // Remembered for UpdateCurrentLanguage. It doesn't stop a second call, which merges the
  // downloads anew.
  _downloadedStringsLoaded = true;
  for (const SystemLanguage language : LanguagesInUse()) {
    const std::string asset = "LocalisationDLC_" + NameOf(language) + ".json";
    Merge(language, _downloads.LoadAndDecrypt<Dictionary>(asset).value_or(Dictionary()), NameOf(language), asset);
  }
}

// An older request may still bring texts of a language that is no longer in use.
void LocalisationManager::Merge(SystemLanguage language, const Dictionary& added, std::string_view asset,
                                std::string_view source) {
  if (added.Count() == 0)
    return Log::Warning(Format("Unable to load Localisation asset {0} from {1}", {asset, source}));
  if (!std::ranges::count(LanguagesInUse(), language)) return;
  // English has its own map even when it is the current language.
  Texts& texts = language == English ? _english : _texts;
  for (const auto& [key, text] : added) texts.insert_or_assign(key, text);
}

// English is listed once when it is current, so its files aren't read twice.
std::vector<SystemLanguage> LocalisationManager::LanguagesInUse() const {
  return _language == English ? std::vector{English} : std::vector{_language, English};
}

// The outer chain holds the keys of the texts being filled in around this one, and is null for a
// call from GetString.
std::string LocalisationManager::GetText(std::string_view key, const Outer* outer) const {
  if (key.empty()) return "";
  if (const auto found = CurrentTexts().find(key); found != CurrentTexts().end())
    return FillIn(Replace(found->second, "\\n", "\n"), {key, outer});
  // The set takes a key once, so a label that asks again and again logs one warning until the
  // language changes.
  if (_missingTexts.emplace(key).second)
    Log::Warning(Format("Key: \"<color=red>{0}</color>\" not found for Language {1}. Falling back to language: English",
                        {key, NameOf(_language)}));
  if (const auto found = _english.find(key); found != _english.end()) return FillIn(found->second, {key, outer});
  // The key itself is shown, so a missing text is visible on screen and doesn't stop the caller.
  return Format("Key not found: \"<color=red>{0}</color>\"", {key});
}

// Puts in the texts whose keys stand in "[[...]]", except those that would never end.
std::string LocalisationManager::FillIn(std::string text, const Outer& outer) const {
  constexpr std::size_t MaxKeys = 5;
  if (text.find("[[") == text.npos) return text;
  // Done before the search, so line breaks don't use up the five keys.
  text = Replace(text, "[[BR]]", "\n");
  std::vector<std::string> keys;
  // Collects keys before anything is replaced, as replacing would shift the positions. In "Hi
  // [[NAME]]" begin is 3 and end is 9, so the key is the 4 characters from 5.
  for (std::size_t begin = 0, end; keys.size() < MaxKeys; begin = end + 2) {
    begin = text.find("[[", begin);
    end = text.find("]]", begin);
    if (end == text.npos) break;
    keys.push_back(text.substr(begin + 2, end - begin - 2));
  }
  for (const std::string& key : keys)
    if (!outer.Contains(key)) text = Replace(text, "[[" + key + "]]", GetText(key, &outer));
  return text;
}

std::array<std::string, 8> LocalisationManager::GetShortTimeSpanStrings() const {
  return {GetString("SHORT_DAY"),    GetString("SHORT_DAYS"),    GetString("SHORT_HOUR"),   GetString("SHORT_HOURS"),
          GetString("SHORT_MINUTE"), GetString("SHORT_MINUTES"), GetString("SHORT_SECOND"), GetString("SHORT_SECONDS")};
}

std::string_view LocalisationManager::LanguageCode() const { return TextLanguageCode(_language); }

float LocalisationManager::GetLineSpacing() const {
  if (_language == Korean) return 0.8f;
  return _language == Japanese || IsChinese(_language) ? 1.0f : 0.7f;
}

// Korean goes with Chinese here, stands alone in GetLineSpacing and is left out of
// GetShouldDisableBestFit, so a new language has to be placed in each of the three.
int32_t LocalisationManager::GetMinFontSize() const {
  if (_language == Japanese) return 80;
  return _language == Korean || IsChinese(_language) ? 60 : 70;
}

bool LocalisationManager::GetShouldDisableBestFit() const { return _language == Japanese || IsChinese(_language); }

bool LocalisationManager::HasSpecialFontForLanguage(SystemLanguage language, std::string_view fontName,
                                                    ForcedFontType forcedFontType) const {
  return FindSpecialFont(language, fontName, forcedFontType).has_value();
}

// Gives back the name it was given when there is no special font, so the result can be used
// without asking HasSpecialFontForLanguage first.
std::string LocalisationManager::GetSpecialFontForLanguage(SystemLanguage language, std::string_view fontName,
                                                           ForcedFontType forcedFontType) const {
  return std::string(FindSpecialFont(language, fontName, forcedFontType).value_or(fontName));
}
