/*
 * Collects what is wrong with one step as a list of messages. The form of a command or a choice is
 * checked first, then each of the step's values: its function calls, down through all operands,
 * and the marks in its text. Words reach StoryContent only when the path is certain of their
 * value. All checks append to one member list, which Check hands over at the end.
 */
#include "story_step_checker.h"

#include <algorithm>
#include <cctype>
#include <ranges>

#include "engine/core/data/text.h"
#include "engine/draw/text/text_markup.h"
#include "engine/story/compiler/wording.h"
#include "story_marks.h"

namespace {

using Argument = StoryArgument;
using Kinds = StoryExpression::Type;
using Steps = StoryStep::Type;

constexpr std::size_t MostOptions = 2;

bool IsNumeric(Argument kind) {
  return std::ranges::count(
      std::array{Argument::Number, Argument::Whole, Argument::Share, Argument::Seconds, Argument::WalkSeconds}, kind);
}

// " (dog, point, seconds)"
std::string Usage(const std::vector<Argument>& kinds) {
  std::vector<std::string> names;
  for (const Argument kind : kinds) names.emplace_back(NameForWriters(kind));
  return names.empty() ? "" : " (" + Join(names, ", ") + ")";
}

// The parser takes a tag that it knows out of the text, so letters that are left over show that it
// didn't know this one.
bool IsKnownTag(const std::string& tag) { return ParseMarkup(tag, 1, {}).Letters.empty(); }

}  // namespace

std::vector<std::string> StoryStepChecker::Check(const StoryStep& step) {
  if (step.Is == Steps::Command) CheckCommand(step);
  if (step.Is == Steps::Choose) CheckOptions(step);
  for (const StoryExpression& value : step.Values) {
    // Only the value of a "do" step is thrown away, so only there may a function give nothing.
    CheckExpression(value, step.Is != Steps::Do);
    CheckMarks(value, step.Is);
  }
  // Moving the list out leaves the member empty, so the next step starts without the problems of
  // this one.
  return std::move(_problems);
}

void StoryStepChecker::CheckCommand(const StoryStep& step) {
  const auto command = FindStoryCommand(step.Name);
  if (!command && FindStoryFunction(step.Name))
    return _problems.push_back(Format("{0} is a function, not a command: write do {0}(...)", {step.Name}));
  if (!command)
    return _problems.push_back(
        Format("there is no command \"{0}\"{1}",
               {step.Name, Suggestion(step.Name, StoryCommands() | std::views::transform(&StoryCommandWord::Name))}));
  // The words of a retired command aren't held against its arguments, but Check still looks at its
  // values as expressions.
  if (command->Is == StoryCommandWord::Retired) return;

  const std::vector<Argument>& kinds = command->Arguments;
  // A flag takes up one value more than the arguments, and isn't counted as a word: with a flag,
  // three values fit two arguments.
  if (const std::size_t count = step.Values.size() - command->HasFlag(); count != kinds.size())
    return _problems.push_back(
        Format("{0} takes {1}{2}, not {3}", {step.Name, Counted(kinds.size(), "word"), Usage(kinds), count}));
  // One context serves all words of the command, from left to right, so that a later word can be
  // judged by the dog or bundle that an earlier one named.
  StoryContent::Context context{.StoryDog = _storyDog};
  for (std::size_t i = 0; i < kinds.size(); ++i) {
    const StoryExpression& word = step.Values[i];
    // A word that is written out with a $ is the variable's name and not its value, which only
    // fits where a variable is asked for.
    if (word.Is == Kinds::Text && word.Text.starts_with('$') && kinds[i] != Argument::Variable)
      _problems.push_back(Format("{0}: for the value of {1} write {{{1}}}", {step.Name, word.Text}));
    else
      CheckWord(step.Name, kinds[i], word, context);
  }
}

void StoryStepChecker::CheckOptions(const StoryStep& step) {
  // "Skip" takes no button, so three options of which one is "Skip" count as two and pass.
  const std::size_t shown =
      step.Values.size() - std::ranges::count(step.Values, StoryProgram::Skip, &StoryExpression::Text);
  if (shown > MostOptions)
    _problems.push_back(Format("there are buttons for two options, and this choice has {0}", {shown}));
  if (shown == 0) _problems.push_back("\"Skip\" gets no button, so the player would have nothing to choose");
}

void StoryStepChecker::CheckExpression(const StoryExpression& expression, bool isUsed) {
  if (expression.Is == Kinds::Function) CheckCall(expression, isUsed);
  for (const StoryExpression& operand : expression.Operands) {
    // An operand's value is always used, even below a "do", so a function that gives nothing is a
    // problem here.
    CheckExpression(operand);
    if (expression.Is == Kinds::Shown) CheckShownValue(operand);
  }
}

void StoryStepChecker::CheckCall(const StoryExpression& call, bool isUsed) {
  const auto function = FindStoryFunction(call.Text);
  if (!function && FindStoryCommand(call.Text))
    return _problems.push_back(Format("{0} is a command, not a function: write [{0} ...]", {call.Text}));
  if (!function)
    return _problems.push_back(
        Format("there is no function \"{0}\"{1}",
               {call.Text, Suggestion(call.Text, StoryFunctions() | std::views::transform(&StoryFunctionWord::Name))}));
  if (isUsed && function->Gives == StoryFunctionWord::Nothing)
    _problems.push_back(call.Text + " gives no value: it can only stand after \"do\"");

  const std::vector<Argument>& kinds = function->Arguments;
  const std::size_t count = call.Operands.size();
  // With three arguments, an optional last one allows two or three values; a repeating last one
  // allows three or more.
  const bool fits = count == kinds.size() ||
                    (function->Is == StoryFunctionWord::LastIsOptional && count + 1 == kinds.size()) ||
                    (function->Is == StoryFunctionWord::LastRepeats && count > kinds.size());
  if (!fits)
    return _problems.push_back(
        Format("{0} takes {1}{2}, not {3}", {call.Text, Counted(kinds.size(), "value"), Usage(kinds), count}));
  StoryContent::Context context;
  // Values beyond the last argument are checked as that one: with two arguments, the third and
  // fourth value are of the second kind.
  for (std::size_t i = 0; i < count; ++i)
    CheckWord(call.Text, kinds[std::min(i, kinds.size() - 1)], call.Operands[i], context);
}

void StoryStepChecker::CheckWord(const std::string& name, Argument kind, const StoryExpression& word,
                                 StoryContent::Context& context) {
  if (const auto function = word.Is == Kinds::Function ? FindStoryFunction(word.Text) : nullptr) {
    const auto wanted = IsNumeric(kind)           ? StoryFunctionWord::Number
                        : kind == Argument::Truth ? StoryFunctionWord::Truth
                                                  : StoryFunctionWord::Text;
    // Any function will do for a text. One that gives nothing is left out here because CheckCall
    // has its own message for it.
    if (kind != Argument::Text && function->Gives != wanted && function->Gives != StoryFunctionWord::Nothing)
      _problems.push_back(Format("{0}: {1} gives no {2}", {name, word.Text, NameForWriters(kind)}));
    if (function->Is == StoryFunctionWord::LastRepeats)  // it gives one of them
      for (const StoryExpression& one : word.Operands) {
        // Each candidate gets a copy of the context, so that a dog named by one of them doesn't
        // count for the others or for the words that follow.
        StoryContent::Context own = context;
        CheckWord(name, kind, one, own);
      }
  }
  // A function call is never certain, so for one the check ends here; what it gives was compared
  // above.
  const auto value = _path.Evaluate(word);
  if (!value) return;
  const std::string text = value->AsText();
  if (const std::string problem = _content.Check(kind, text, context); !problem.empty())
    return _problems.push_back(name + ": " + problem);
  // Only a word that has passed is remembered, so later words aren't judged by a wrong dog, bundle
  // or reward type.
  if (kind == Argument::Dog || kind == Argument::StageDog) context.Dog = text;
  if (kind == Argument::Bundle || kind == Argument::PortraitBundle) context.Bundle = text;
  if (kind == Argument::RewardType) context.RewardType = text;
}

void StoryStepChecker::CheckShownValue(const StoryExpression& value) {
  const auto known = _path.Evaluate(value);
  // Known text with a letter in it is reported, while "12" or "?!" needs no translation. The
  // letter is unsigned because isalpha isn't defined for negative values.
  if (known && known->IsText() &&
      std::ranges::any_of(known->AsText(), [](unsigned char letter) { return std::isalpha(letter); }))
    _problems.push_back(
        Format("\"{0}\" would be shown and never translated: write the whole line out", {known->AsText()}));
  // The call itself has no certain value, but it shows one of its operands, so each of them is
  // checked.
  if (value.Is == Kinds::Function && value.Text == "ChooseRandomString")
    std::ranges::for_each(value.Operands, [&](const StoryExpression& one) { CheckShownValue(one); });
}

void StoryStepChecker::CheckMarks(const StoryExpression& shown, Steps in) {
  const auto text = shown.Is == Kinds::Shown ? _program.Texts.find(shown.Text) : _program.Texts.end();
  if (text == _program.Texts.end()) return;
  // The count from before this text lets the end of the method keep at most one problem for it,
  // and look at the pairs only if there was none.
  const std::size_t before = _problems.size();
  const std::vector<std::string> marks = MarksOf(text->second.English);
  for (const std::string& mark : marks) {
    if (in == Steps::Choose && (mark[0] == '[' || mark[0] == ']') && !mark.starts_with("[$"))
      _problems.push_back(Format("an option would lose its \"{0}\": square brackets hold a variable there", {mark}));
    if (mark[0] != '<' || mark.size() == 1) continue;
    // In a line, ++ stands where the markup has #, so color=++FF0000 is tested as color=#FF0000.
    if (!IsKnownTag(in == Steps::Line ? Replace(mark, "++", "#") : mark))
      _problems.push_back(Format("there is no tag {0}: there are <b>, <i>, <color=#RRGGBB> and <size=120%>", {mark}));
  }
  if (_problems.size() > before + 1) _problems.resize(before + 1);  // its closing tag is as wrong
  if (!AreTagsPaired(marks) && _problems.size() == before)
    _problems.push_back("each tag needs its closing tag, as in <i>this</i>");
}
