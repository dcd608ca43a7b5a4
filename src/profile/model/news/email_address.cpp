/*
 * Judges an email address by its length and a pattern that ignores case.
 */
#include "profile/model/news/email_address.h"

#include <regex>

bool IsEmailAddress(const std::string& text) {
  constexpr std::size_t LongestAddress = 254;  // the matcher's stack grows with the text
  static const std::regex validEmailPattern(
      R"(("([^"\r\\]|\\["\r\\])*"|(?!\.)([-a-z0-9!#$%&'*+/=?^_`{|}~]|\.(?![.@]))*))"
      R"(@[a-z0-9][\w.-]*[a-z0-9]\.[a-z][a-z.]*[a-z])",
      std::regex::icase);
  // The length comes first, so a text of 255 characters never reaches the matcher.
  return text.size() <= LongestAddress && std::regex_match(text, validEmailPattern);
}
