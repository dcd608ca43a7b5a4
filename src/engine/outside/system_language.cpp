/*
 * Translates between locale names, the stored language numbers and the short codes for the server.
 * LanguageOfLocale looks a name up in a table, with Chinese decided beforehand by its region;
 * LanguageCode indexes an array by the enum's number.
 */
#include "engine/outside/system_language.h"

#include <unordered_map>

SystemLanguage LanguageOfLocale(std::string_view locale) {
  using enum SystemLanguage;
  static const std::unordered_map<std::string_view, SystemLanguage> languages = {
      {"af", Afrikaans},     {"ar", Arabic},        {"eu", Basque},        {"be", Belarusian}, {"bg", Bulgarian},
      {"ca", Catalan},       {"zh", Chinese},       {"cs", Czech},         {"da", Danish},     {"nl", Dutch},
      {"en", English},       {"et", Estonian},      {"fo", Faroese},       {"fi", Finnish},    {"fr", French},
      {"de", German},        {"el", Greek},         {"he", Hebrew},        {"iw", Hebrew},     {"hu", Hungarian},
      {"is", Icelandic},     {"id", Indonesian},    {"in", Indonesian},    {"it", Italian},    {"ja", Japanese},
      {"ko", Korean},        {"lv", Latvian},       {"lt", Lithuanian},    {"nb", Norwegian},  {"nn", Norwegian},
      {"no", Norwegian},     {"pl", Polish},        {"pt", Portuguese},    {"ro", Romanian},   {"ru", Russian},
      {"sh", SerboCroatian}, {"hr", SerboCroatian}, {"sr", SerboCroatian}, {"sk", Slovak},     {"sl", Slovenian},
      {"es", Spanish},       {"sv", Swedish},       {"th", Thai},          {"tr", Turkish},    {"uk", Ukrainian},
      {"vi", Vietnamese},    {"hi", Hindi},         {"C", English},        {"POSIX", English}, {"", English}};
  // "de_DE.UTF-8" becomes "de_DE" here and "de" for the lookup. Without a separator the whole name
  // is kept.
  const std::string_view name = locale.substr(0, locale.find_first_of(".@"));
  // Must come before the general "zh_" test, which takes every other region as traditional. A bare
  // "zh" has no region and falls through to plain Chinese in the table.
  if (name.starts_with("zh_CN") || name.starts_with("zh_SG")) return ChineseSimplified;
  if (name.starts_with("zh_")) return ChineseTraditional;
  const auto found = languages.find(name.substr(0, name.find('_')));
  return found == languages.end() ? Unknown : found->second;
}

std::string_view LanguageCode(SystemLanguage language) {
  // In the order of the enum, so a language added there needs its code at the same place here. The
  // last four stand for simplified and traditional Chinese, Hindi and Unknown.
  static constexpr std::string_view codes[] = {"af", "ar", "eu", "by", "bg", "ca", "zh", "cs", "da", "nl", "en",
                                               "et", "fo", "fi", "fr", "de", "el", "iw", "hu", "is", "in", "it",
                                               "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sh", "sk",
                                               "sl", "es", "sv", "th", "tr", "uk", "vi", "EN", "EN", "EN", "en"};
  // A stored number may be out of range. A negative one turns into a huge index and so fails the
  // same check.
  const auto index = static_cast<std::size_t>(language);
  return index < std::size(codes) ? codes[index] : "EN";
}
