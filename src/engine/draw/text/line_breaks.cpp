#include "engine/draw/text/line_breaks.h"

#include <unicode/ubrk.h>

#include <map>
#include <memory>

#include "engine/core/log/errors.h"

namespace {

using Breaker = std::unique_ptr<UBreakIterator, decltype(&ubrk_close)>;

UBreakIterator* BreakerFor(const std::string& rules) {
  static std::map<std::string, Breaker> breakers;
  const auto known = breakers.find(rules);
  if (known != breakers.end()) return known->second.get();
  UErrorCode error = U_ZERO_ERROR;
  Breaker breaker(ubrk_open(UBRK_LINE, rules.c_str(), nullptr, 0, &error), ubrk_close);
  if (U_FAILURE(error)) throw InvalidOperationError(std::string("Lines can't be broken: ") + u_errorName(error));
  return breakers.emplace(rules, std::move(breaker)).first->second.get();
}

// The text as ICU reads it.
struct Units {
  std::u16string text;
  std::vector<std::size_t> letterOf;  // for each unit
};

Units ToUnits(std::u32string_view text) {
  Units units;
  for (std::size_t i = 0; i < text.size(); ++i) {
    const char32_t letter = text[i];
    if (letter < 0x10000) {
      units.text += static_cast<char16_t>(letter);
    } else {
      units.text += {static_cast<char16_t>(0xD7C0 + (letter >> 10)), static_cast<char16_t>(0xDC00 + (letter & 0x3FF))};
      units.letterOf.push_back(i);
    }
    units.letterOf.push_back(i);
  }
  return units;
}

template <class Use>
void ForEachBreak(const Units& units, const std::string& rules, const Use& use) {
  UBreakIterator* const breaker = BreakerFor(rules);
  UErrorCode error = U_ZERO_ERROR;
  const auto end = static_cast<int32_t>(units.text.size());
  ubrk_setText(breaker, units.text.data(), end, &error);
  for (int32_t at = ubrk_next(breaker); at != UBRK_DONE && at < end; at = ubrk_next(breaker)) use(units.letterOf[at]);
  ubrk_setText(breaker, u"", 0, &error);  // it would keep looking at a text that has gone
}

bool IsHiragana(char32_t letter) { return letter >= 0x3041 && letter <= 0x309F; }

// The dictionary knows no endings in hiragana, and would part "kuda-sai": a phrase that goes on in hiragana begins
// only after a particle.
bool BeginsPhrase(char32_t before, char32_t letter) {
  constexpr std::u32string_view Particles = U"はがをにでともへのや", Signs = U"、。！？…」』）";
  return !IsHiragana(letter) || Particles.find(before) != Particles.npos || Signs.find(before) != Signs.npos ||
         before < 0x3000;
}

// As in "4-mal".
bool FollowsANumbersHyphen(std::u32string_view text, std::size_t letter) {
  return letter > 1 && text[letter - 1] == '-' && text[letter - 2] >= '0' && text[letter - 2] <= '9';
}

}  // namespace

std::vector<LineBreak> FindLineBreaks(std::u32string_view text, const std::string& language) {
  const bool hasPhrases = language == "ja";
  const std::string rules = language + "@lb=strict";  // no Japanese line begins with a small kana or a long-vowel mark
  const Units units = ToUnits(text);
  std::vector<LineBreak> breaks(text.size());
  ForEachBreak(units, rules, [&](std::size_t letter) {
    if (!FollowsANumbersHyphen(text, letter)) breaks[letter] = hasPhrases ? LineBreak::AtNeed : LineBreak::Welcome;
  });
  if (!hasPhrases) return breaks;
  ForEachBreak(units, rules + ";lw=phrase", [&](std::size_t letter) {
    if (BeginsPhrase(text[letter - 1], text[letter])) breaks[letter] = LineBreak::Welcome;
  });
  return breaks;
}
