#include "engine/draw/text/line_breaks.h"

#include <unicode/ubrk.h>

#include <map>
#include <memory>

#include "engine/core/log/errors.h"

namespace {

using Breaker = std::unique_ptr<UBreakIterator, decltype(&ubrk_close)>;

UBreakIterator* BreakerFor(const std::string& language) {
  static std::map<std::string, Breaker> breakers;
  const auto known = breakers.find(language);
  if (known != breakers.end()) return known->second.get();
  UErrorCode error = U_ZERO_ERROR;
  const std::string rules = language + "@lb=strict";  // no Japanese line begins with a small kana or a long-vowel mark
  Breaker breaker(ubrk_open(UBRK_LINE, rules.c_str(), nullptr, 0, &error), ubrk_close);
  if (U_FAILURE(error)) throw InvalidOperationError(std::string("Lines can't be broken: ") + u_errorName(error));
  return breakers.emplace(language, std::move(breaker)).first->second.get();
}

}  // namespace

std::vector<bool> FindLineBreaks(std::u32string_view text, const std::string& language) {
  std::u16string units;
  std::vector<std::size_t> letterOf;  // for each unit, and for the end
  for (std::size_t i = 0; i < text.size(); ++i) {
    const char32_t letter = text[i];
    if (letter < 0x10000) {
      units += static_cast<char16_t>(letter);
    } else {
      units += {static_cast<char16_t>(0xD7C0 + (letter >> 10)), static_cast<char16_t>(0xDC00 + (letter & 0x3FF))};
      letterOf.push_back(i);
    }
    letterOf.push_back(i);
  }

  std::vector<bool> breaks(text.size());
  UBreakIterator* const breaker = BreakerFor(language);
  UErrorCode error = U_ZERO_ERROR;
  ubrk_setText(breaker, units.data(), static_cast<int32_t>(units.size()), &error);
  for (int32_t at = ubrk_next(breaker); at != UBRK_DONE && at < static_cast<int32_t>(units.size());
       at = ubrk_next(breaker))
    breaks[letterOf[at]] = true;
  ubrk_setText(breaker, u"", 0, &error);  // it would keep looking at a text that has gone
  return breaks;
}
