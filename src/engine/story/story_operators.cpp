/*
 * Works out the language's signs on values whose types may differ. Bools are settled first, then
 * numbers, and the rest is compared or joined as text. Both sides arrive already worked out, so
 * "and" and "or" can't spare the right one.
 */
#include "engine/story/story_operators.h"

#include <cmath>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

// A number that was stored as a text is still a number, and so is one that was never set. A blank makes it words.
bool ReadsAsNumber(const StoryValue& value) {
  const std::string text = value.IsText() ? value.AsText() : "";
  return text.empty() || (text == Trim(text) && ParseDouble(text));
}

bool AreNumbers(const StoryValue& left, const StoryValue& right) {
  // One side must be a real number: 5 == "5.0" holds, while "5" == "5.0" compares letters and
  // fails.
  return (left.IsNumber() || right.IsNumber()) && ReadsAsNumber(left) && ReadsAsNumber(right);
}

bool AreEqual(const StoryValue& left, const StoryValue& right) {
  if (left.IsBool() || right.IsBool()) return left.AsBool() == right.AsBool();
  if (AreNumbers(left, right)) return left.AsNumber() == right.AsNumber();
  return left.AsText() == right.AsText();
}

InvalidDataError UnknownSign(std::string_view sign) { return InvalidDataError("Unknown sign " + std::string(sign)); }

}  // namespace

StoryValue ApplyOperator(std::string_view sign, const StoryValue& value) {
  if (sign == "not") return !value.AsBool();
  if (sign == "-") return 0 - value.AsNumber();
  throw UnknownSign(sign);
}

StoryValue ApplyOperator(std::string_view sign, const StoryValue& left, const StoryValue& right) {
  if (sign == "and") return left.AsBool() && right.AsBool();
  if (sign == "or") return left.AsBool() || right.AsBool();
  if (sign == "==") return AreEqual(left, right);
  if (sign == "!=") return !AreEqual(left, right);
  // 1 + "2" is 3, but "1" + "2" is "12".
  if (sign == "+" && !AreNumbers(left, right)) return left.AsText() + right.AsText();
  const double a = left.AsNumber(), b = right.AsNumber();
  if (sign == "<") return a < b;
  if (sign == "<=") return a <= b;
  if (sign == ">") return a > b;
  if (sign == ">=") return a >= b;
  if (sign == "+") return a + b;
  if (sign == "-") return a - b;
  if (sign == "*") return a * b;
  // Dividing by zero gives 0, so no infinity gets into a variable.
  if (sign == "/") return b == 0 ? 0 : a / b;
  // The result has the sign of the left side: -7 % 3 is -1.
  if (sign == "%") return b == 0 ? 0 : std::fmod(a, b);
  throw UnknownSign(sign);
}
