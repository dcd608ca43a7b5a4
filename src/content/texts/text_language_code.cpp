/*
 * Maps a system language to a text code through a plain switch without state; the views returned
 * point at string literals, so they stay valid for the whole run.
 */
#include "content/texts/text_language_code.h"

std::string_view TextLanguageCode(SystemLanguage language) {
  using enum SystemLanguage;
  switch (language) {
    // All three values share one code, so traditional Chinese also gets the simplified texts.
    case Chinese:
    case ChineseSimplified:
    case ChineseTraditional:
      return "zh-Hans";
    case Danish:
      return "da";
    case Dutch:
      return "nl";
    case Finnish:
      return "fi";
    case French:
      return "fr";
    case German:
      return "de";
    case Greek:
      return "el";
    case Indonesian:
      return "id";
    case Italian:
      return "it";
    case Japanese:
      return "ja";
    case Korean:
      return "ko";
    case Norwegian:
      return "nb";
    case Portuguese:
      return "pt";
    case Russian:
      return "ru";
    case Spanish:
      return "es";
    case Swedish:
      return "sv";
    case Thai:
      return "th";
    case Turkish:
      return "tr";
    case Vietnamese:
      return "vi";
    // Catches each value not listed above.
    default:
      return "en";
  }
}
