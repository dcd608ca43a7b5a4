/*
 * Cuts signs, words and values off the front of `_rest`, and reads expressions by recursive
 * descent. `Expression` starts at the loosest level of `Levels`, `Operation` goes one level
 * tighter at each step, and `Operand` reads what is left at the bottom: a literal, a variable, a
 * call, or a bracket that starts again at the top. Texts call `Expression` for what stands in
 * braces, so the two can nest. What has been taken is never put back, so a choice is made by
 * peeking first.
 */
#include "engine/story/compiler/story_line_reader.h"

#include <algorithm>
#include <cctype>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

using Kinds = StoryExpression::Type;

// The count goes up at each try for a sign and runs on through the whole line. The two levels with
// a sign in front count before they go deeper, so nested brackets end after about 350 instead of
// using up the stack.
constexpr int32_t MostParts = 700;  // a value takes seven: this limits how deep those of one line go

// From the loosest to the tightest.
struct Level {
  std::vector<std::string_view> signs;
  bool standsInFront = false;
};
// The first sign that fits is taken, so "<=" must stand before "<": otherwise "$a <= 1" would
// leave "= 1" behind.
const Level Levels[] = {{{"or"}},     {{"and"}},         {{"not"}, true}, {{"==", "!=", "<=", ">=", "<", ">"}},
                        {{"+", "-"}}, {{"*", "/", "%"}}, {{"-"}, true}};

bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }
bool IsOfName(char letter) { return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_'; }

}  // namespace

// This trimming is what skips the blanks between signs, as `Peek` and `PeekWord` both come through
// here. `Take` leaves the blanks after a sign, so a text keeps those that follow its quote or a
// closing brace.
bool StoryLineReader::IsAtEnd() {
  _rest = Trim(_rest);
  return _rest.empty();
}

bool StoryLineReader::Take(std::string_view sign) {
  if (!Peek(sign)) return false;
  _rest.remove_prefix(sign.size());
  return true;
}

bool StoryLineReader::TakeWord(std::string_view word) { return PeekWord() == word && Take(word); }

void StoryLineReader::Expect(std::string_view sign) {
  if (!Take(sign)) ThrowExpected(Format("\"{0}\"", {sign}));
}

void StoryLineReader::ExpectEnd() {
  if (IsAtEnd()) return;
  if (_rest.starts_with('=')) throw InvalidDataError("two values are compared with \"==\", not with \"=\"");
  throw InvalidDataError(Format("the line should end before \"{0}\"", {_rest}));
}

std::string StoryLineReader::Name(std::string_view what) {
  const std::string name(PeekWord());
  if (name.empty()) ThrowExpected(what);
  _rest.remove_prefix(name.size());
  return name;
}

std::string StoryLineReader::Variable() {
  if (!Take("$")) ThrowExpected("a variable such as $asked");
  return "$" + Name("the variable's name");
}

StoryExpression StoryLineReader::Expression() { return Operation(0); }

std::vector<StoryExpression> StoryLineReader::Values() {
  std::vector<StoryExpression> values;
  if (!Take("(") || Take(")")) return values;
  do values.push_back(Expression());
  while (Take(","));
  Expect(")");
  return values;
}

StoryExpression StoryLineReader::CommandWord() {
  if (Take("\"")) return QuotedText();
  return TextUpTo(" \t]");
}

StoryExpression StoryLineReader::Operation(std::size_t level) {
  if (level == std::size(Levels)) return Operand();
  const auto takeSign = [&] {
    const auto& signs = Levels[level].signs;
    const auto found =
        std::ranges::find_if(signs, [&](auto sign) { return IsOfName(sign[0]) ? TakeWord(sign) : Take(sign); });
    if (++_parts > MostParts) throw InvalidDataError("this line has too many values: divide it");
    return found == signs.end() ? std::string() : std::string(*found);
  };
  if (Levels[level].standsInFront) {
    const std::string sign = takeSign();
    if (sign.empty()) return Operation(level + 1);
    // The same level again lets "not not $a" through. Comparisons are tighter, so "not $a == 1"
    // negates the whole comparison.
    StoryExpression operand = Operation(level);
    if (sign == "-" && operand.Is == Kinds::Number) return {Kinds::Number, "", 0 - operand.Number};
    return {Kinds::Operator, sign, 0, {std::move(operand)}};
  }
  StoryExpression left = Operation(level + 1);
  // The right side is read one level tighter, so equal signs group from the left: 10 - 2 - 3 is
  // (10 - 2) - 3.
  for (std::string sign; !(sign = takeSign()).empty();)
    left = {Kinds::Operator, sign, 0, {std::move(left), Operation(level + 1)}};
  return left;
}

StoryExpression StoryLineReader::Operand() {
  if (TakeWord("null")) return {};
  if (TakeWord("true")) return {Kinds::Bool, "", 1};
  if (TakeWord("false")) return {Kinds::Bool};
  if (Take("\"")) return Simplified(QuotedText());
  if (Take("(")) {
    StoryExpression inner = Expression();
    Expect(")");
    return inner;
  }
  if (!IsAtEnd() && IsDigit(_rest[0])) return Number();
  if (_rest.starts_with('$')) {
    const std::string name = Variable();
    const auto argument = std::ranges::find(_arguments, name);
    if (argument == _arguments.end()) return {Kinds::Variable, name};
    // Number holds the place among the scene's arguments: with $who and $what, $what gives 1. An
    // argument hides a variable of the same name.
    return {Kinds::Argument, name, static_cast<double>(argument - _arguments.begin())};
  }
  const std::string name = Name("a value");
  if (!Peek("("))
    throw InvalidDataError(
        Format("{0} isn't a value: a text is written \"{0}\", a variable ${0}, a function {0}()", {name}));
  return {Kinds::Function, name, 0, Values()};
}

StoryExpression StoryLineReader::Number() {
  // The whole run of digits and dots is judged as one number, so "1.2.3" isn't split. A minus
  // never gets here: `Operation` takes it.
  const std::string_view digits = _rest.substr(0, _rest.find_first_not_of("0123456789."));
  const auto number = ParseDouble(digits);
  if (!number) throw InvalidDataError(Format("\"{0}\" isn't a number", {digits}));
  _rest.remove_prefix(digits.size());
  return {Kinds::Number, "", *number};
}

StoryExpression StoryLineReader::QuotedText() {
  StoryExpression text = TextUpTo("\"");
  Expect("\"");
  return text;
}

// Each value adds itself and a new text, so the count of operands is always odd: "Hi {$name}!"
// gives "Hi ", $name, "!". With empty `ends` it reads to the end of the line; otherwise the ending
// sign stays for the caller.
StoryExpression StoryLineReader::TextUpTo(std::string_view ends) {
  StoryExpression joined{Kinds::Joined, "", 0, {{Kinds::Text}}};
  while (!_rest.empty() && ends.find(_rest[0]) == ends.npos) {
    char letter = _rest[0];
    _rest.remove_prefix(1);
    if (letter == '}') throw InvalidDataError("this \"}\" has no \"{\" before it");
    if (letter == '{') {
      joined.Operands.push_back(Expression());
      Expect("}");
      joined.Operands.push_back({Kinds::Text});
      continue;
    }
    // The letter after a backslash skips the checks for braces and ends, so \{ and \" are plain
    // letters. A backslash at the very end stands for itself.
    if (letter == '\\' && !_rest.empty()) {
      letter = _rest[0];
      _rest.remove_prefix(1);
    }
    joined.Operands.back().Text += letter;
  }
  return joined;
}

std::string_view StoryLineReader::PeekWord() {
  if (IsAtEnd()) return {};
  return {_rest.begin(), std::ranges::find_if_not(_rest, IsOfName)};
}

void StoryLineReader::ThrowExpected(std::string_view what) {
  if (IsAtEnd()) throw InvalidDataError(Format("{0} is missing at the end of the line", {what}));
  throw InvalidDataError(Format("{0} is missing before \"{1}\"", {what, _rest}));
}

StoryExpression Simplified(StoryExpression joined) {
  std::vector<StoryExpression>& parts = joined.Operands;
  if (parts.size() == 1) return parts[0];
  // "{$a}" is read as "", $a, "" and becomes $a itself, so a number in quotes and braces stays a
  // number.
  return parts.size() == 3 && parts[0].Text.empty() && parts[2].Text.empty() ? parts[1] : joined;
}
