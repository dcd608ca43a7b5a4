/*
 * Tables of inputs and expected texts for the text helpers: templates, number formats, parsing,
 * letter case, UTF-8 repair and splitting. They fix the edge cases in particular, such as rounding
 * of halves, limits of the integer types, empty texts and broken bytes. The Try and Parse
 * functions answer bad input with an empty optional, while Format throws InvalidDataError.
 */
#include "engine/core/data/text.h"

#include <gmock/gmock.h>

#include <limits>

#include "engine/core/log/errors.h"

namespace {

using testing::ElementsAre;

TEST(Text, FillsTemplates) {
  const std::vector<FormatValue> arguments = {7, "Rex", 1234567, 2.5, -3, true};
  // A width pads on the left, a negative one on the right: 7 as {0,5:D2} gives "   07" and as
  // {0,-4} gives "7   ". A minus sign does not count as a digit, so -3 as 00 is "-03". A percent
  // sign is copied and multiplies nothing.
  const std::pair<const char*, const char*> cases[] = {
      {"{1} is {0}", "Rex is 7"},
      {"{0:00}:{4:00}", "07:-03"},
      {"{0,5:D2}|{0,-4}|", "   07|7   |"},
      {"{2:#,###} {2:N0} {2:N}", "1,234,567 1,234,567 1,234,567.00"},
      {"{3:0.00} {3} {3:0} {3:+0.#%}", "2.50 2.5 2 +2.5%"},
      {"{1:S2}{1:D2}", "RexRex"},
      {"{{{0}}} {5}", "{7} True"},
      {"", ""},
  };
  for (const auto& [pattern, text] : cases) EXPECT_EQ(TryFormat(pattern, arguments), text) << pattern;
}

TEST(Text, ReportsBadTemplates) {
  const std::vector<FormatValue> arguments = {7, 2.5};
  // Refused are unpaired braces, indexes that are missing, negative or past the arguments, unknown
  // formats, D2 for a fraction and extreme widths.
  for (const char* pattern : {"{", "}", "{0", "{2}", "{-1}", "{}", "{x}", "{0} }", "{ {0} }", "{0,x}", "{1:D2}",
                              "{0:abc}", "{0,99999}", "{0,-2147483648}"})
    EXPECT_EQ(TryFormat(pattern, arguments), std::nullopt) << pattern;
  EXPECT_THROW(Format("{1}", {7}), InvalidDataError);
}

TEST(Text, FormatsNumbersWithHalvesToTheEvenNeighbour) {
  // Halves are judged by the number as it is written, not by its binary value: 2.675 is stored
  // slightly below that, yet becomes 2.68. A result that rounds to zero loses its minus sign.
  const std::tuple<double, const char*, const char*> cases[] = {
      {0.25, "0.0", "0.2"},
      {0.35, "0.0", "0.4"},
      {2.675, "0.00", "2.68"},
      {0.5, "0", "0"},
      {1.5, "0", "2"},
      {-0.04, "0.0", "0.0"},
      {-0.0, "0.0", "0.0"},
      {-1.25, "0.0", "-1.2"},
      {999.95, "#,##0.0", "1,000.0"},
      {0, "#,###", ""},
      {0, "0.##", "0"},
      {0.5, "#.0", ".5"},
      {12, "#0.0", "12.0"},
      {1e15, "N0", "1,000,000,000,000,000"},
      {99.999, "F2", "100.00"},
      {0.2500001, "0.0", "0.3"},
  };
  for (const auto& [number, format, text] : cases)
    EXPECT_EQ(FormatNumber(number, format), text) << number << " " << format;
  // This number has no positive counterpart in int64_t, so it cannot be formatted by negating it
  // first.
  EXPECT_EQ(FormatNumber(std::numeric_limits<int64_t>::min(), "N0"), "-9,223,372,036,854,775,808");
  EXPECT_EQ(FormatNumber(7, "D2"), "07");
}

TEST(Text, WritesNumbersShortAndPlain) {
  // The shortest text that reads back as the same float; widened to double it would show digits
  // such as 0.10000000149.
  EXPECT_EQ(ToText(0.1f), "0.1");
  EXPECT_EQ(ToText(100000.f), "100000");
  EXPECT_EQ(ToText(0.00001), "0.00001");
  EXPECT_EQ(ToText(1e20), "1e+20");
  EXPECT_EQ(ToText(1.2345678901234567e20), "1.2345678901234567e+20");
  EXPECT_EQ(ToText(-5.0), "-5");
  EXPECT_EQ(ToText(std::numeric_limits<uint64_t>::max()), "18446744073709551615");
}

TEST(Text, ReadsWholeTextsAsNumbers) {
  EXPECT_EQ(ParseInt(" +12 "), 12);
  EXPECT_EQ(ParseInt("-2147483648"), std::numeric_limits<int32_t>::min());
  EXPECT_EQ(ParseDouble("1.5e3"), 1500);
  EXPECT_EQ(ParseBool(" TRUE "), true);
  // 2147483648 is one more than int32_t holds, and is refused rather than clamped.
  for (const char* text : {"", " ", "12x", "1.5", "+-1", "2147483648", "0x10", "1,000"})
    EXPECT_FALSE(ParseInt(text)) << text;
  for (const char* text : {"", "nan", "inf", "1e999", "1,5", "."}) EXPECT_FALSE(ParseDouble(text)) << text;
  EXPECT_FALSE(ParseBool("1"));
}

TEST(Text, KnowsLettersOfAllLanguages) {
  EXPECT_EQ(ToUpper("Ren\u00e9e \u0436\u03c3 i"), "REN\u00c9E \u0416\u03a3 I");
  EXPECT_EQ(ToLower("\u00c9T\u00c9 \u0416"), "\u00e9t\u00e9 \u0436");
  EXPECT_TRUE(EqualsIgnoreCase("\u00c9t\u00e9", "\u00e9T\u00c9"));
  EXPECT_FALSE(EqualsIgnoreCase("abc", "ab"));
  EXPECT_TRUE(IsPunctuation(U'\u3002') && IsPunctuation(U'\u00bf') && IsPunctuation(U'-'));
  // Unicode counts the plus sign as a symbol, not as punctuation.
  EXPECT_FALSE(IsPunctuation(U'+') || IsPunctuation(U'a') || IsPunctuation(U' '));
  EXPECT_TRUE(IsWhiteSpace(U'\u3000') && IsWhiteSpace(U'\u00a0'));
}

TEST(Text, MendsBrokenLetters) {
  EXPECT_EQ(ToLetters("a\xC3\xA9\xF0\x9F\x90\xB6"), U"a\u00e9\U0001F436");
  // E4 B8 begins a letter of three bytes. The two become a single replacement mark, and the z that
  // interrupts them is kept.
  EXPECT_EQ(ToLetters("\xE4\xB8z\xFF"), U"\uFFFDz\uFFFD");
  // D800 is half of a surrogate pair and 110000 lies past the last code point, 10FFFF, so neither
  // is a letter.
  EXPECT_EQ(FromLetters(std::u32string{0xD800, 0x110000, U'a'}), "\uFFFD\uFFFDa");
  EXPECT_EQ(MendText("Ren\xC3"), "Ren\uFFFD");
}

TEST(Text, TakesTextsApartAndTogether) {
  EXPECT_THAT(Split("a,,b,", ","), ElementsAre("a", "", "b", ""));
  EXPECT_THAT(Split("a,,b,", ",", false), ElementsAre("a", "b"));
  // An empty text is one empty part, which disappears when empty parts are dropped.
  EXPECT_THAT(Split("", ","), ElementsAre(""));
  EXPECT_THAT(Split("", ",", false), ElementsAre());
  EXPECT_EQ(Replace("a--b-", "--", "+"), "a+b-");
  // An empty search text matches nothing instead of every position.
  EXPECT_EQ(Replace("ab", "", "x"), "ab");
  EXPECT_EQ(Trim(" \t\u3000 a b\u00a0\n"), "a b");
  EXPECT_EQ(Trim(" \u3000"), "");
}

}  // namespace
