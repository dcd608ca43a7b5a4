#pragma once
#include <cstdint>
#include <string_view>

// The languages a device may be set to; the numbers are stored in players' settings.
enum class SystemLanguage : int32_t {
  Afrikaans,
  Arabic,
  Basque,
  Belarusian,
  Bulgarian,
  Catalan,
  Chinese,
  Czech,
  Danish,
  Dutch,
  English,
  Estonian,
  Faroese,
  Finnish,
  French,
  German,
  Greek,
  Hebrew,
  Hungarian,
  Icelandic,
  Indonesian,
  Italian,
  Japanese,
  Korean,
  Latvian,
  Lithuanian,
  Norwegian,
  Polish,
  Portuguese,
  Romanian,
  Russian,
  SerboCroatian,
  Slovak,
  Slovenian,
  Spanish,
  Swedish,
  Thai,
  Turkish,
  Ukrainian,
  Vietnamese,
  ChineseSimplified,
  ChineseTraditional,
  Hindi,
  Unknown
};

// From a locale's name such as "de_DE.UTF-8".
SystemLanguage LanguageOfLocale(std::string_view locale);

// The two letters that the server and the news go by. Some are older than today's standard.
std::string_view LanguageCode(SystemLanguage language);
