/*
 * Plays a story as a stack of frames, one for each scene that is under way. Run takes steps from
 * the top frame until one of them opens a request with Wait: a line, a command or a set of options
 * that the presenter has to answer. The answer's callback closes the request and calls Run again.
 * Requests are numbered and _awaited holds the open one, so a late or repeated answer does
 * nothing. An exception from a step ends the story through Fail. SetPresenter has to come before
 * StartDialogue.
 */
#include "engine/story/story_runner.h"

#include <algorithm>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/story/story_operators.h"

namespace {

// Whatever a value holds, it stays one word of its command.
std::string AsWord(const std::string& text) { return text.empty() ? "_" : Replace(text, " ", "_"); }

}  // namespace

void StoryRunner::Add(std::shared_ptr<const StoryProgram> program) {
  if (!program) throw NullArgumentError("program");
  // Frames hold bare pointers to scenes in here, so a program has to stay once it is added.
  _programs.push_back(std::move(program));
}

void StoryRunner::StartDialogue(std::string_view scene) {
  Stop();
  try {
    _frames.push_back(Enter(scene, {}));
  } catch (const InvalidDataError& error) {
    return Fail(error.what());
  }
  // The start is a request too: if the presenter stops the story or starts another within
  // DialogueStarted, this number is out of date and begin does nothing.
  const Callback<> begin = Wait();
  _presenter->DialogueStarted();
  begin();
}

void StoryRunner::Stop() {
  _frames.clear();
  // _requests counts on, so no later request gets an old number, and answers still on their way
  // are ignored.
  _awaited = 0;
}

std::string StoryRunner::GetLocalisedTextForLine(const StoryLine& line) const {
  for (const auto& program : _programs)
    if (std::string text = program->GetText(line.ID, line.Substitutions, TextLanguage); !text.empty()) return text;
  return "";
}

Maybe<const StoryScene> StoryRunner::FindScene(std::string_view name) const {
  for (const auto& program : _programs)
    if (const auto scene = program->FindScene(name)) return scene;
  return nullptr;
}

StoryRunner::Frame StoryRunner::Enter(std::string_view name, std::vector<StoryValue> arguments) const {
  const auto scene = FindScene(name);
  if (!scene) throw InvalidDataError(Format("There is no scene \"{0}\"", {name}));
  if (scene->Arguments.size() != arguments.size())
    throw InvalidDataError(Format("The scene \"{0}\" takes {1} values", {name, scene->Arguments.size()}));
  return {scene.Get(), 0, std::move(arguments)};
}

// An answer that comes inside its request only closes it: the loop that is further up the stack goes on.
void StoryRunner::Run() {
  if (_isStepping) return;
  _isStepping = true;
  // A step may destroy the runner, through the presenter or a function; then this handle is empty
  // and no member may be touched, not even _isStepping.
  const Handle<StoryRunner> self = this;
  for (int32_t steps = 0; IsRunning() && _awaited == 0; ++steps) {
    try {
      // Steps 0 to 99,999 are taken and the next one fails. Answers given inside their requests
      // don't reset the count, as the same loop goes on.
      if (steps == MostStepsWithoutWaiting) throw InvalidDataError("It goes round in circles without ever waiting");
      Frame& frame = _frames.back();
      // next moves on before the step is taken: a jump can then overwrite it, and a Call at step 4
      // comes back to step 5. Running off the end of the steps makes at() throw.
      Take(frame.scene->Steps.at(frame.next++));
    } catch (const std::exception& error) {
      if (self) Fail(error.what());
      steps = 0;  // the presenter may have started another
    }
    if (!self) return;
  }
  _isStepping = false;
}

void StoryRunner::Take(const StoryStep& step) {
  using enum StoryStep::Type;
  if (step.Is == Line) {
    const StoryLine line = MakeLine(step.Values.at(0));
    return _presenter->RunLine(line, *this, Wait());
  }
  if (step.Is == Command) {
    const StoryCommand command = MakeCommand(step);
    return _presenter->RunCommand(command, Wait());
  }
  if (step.Is == Choose) return Offer(step);

  // Another story started by a function leaves IsRunning true but raises this count through Wait;
  // without the comparison the old step would act on the new story's frame.
  const uint64_t requests = _requests;
  std::vector<StoryValue> values = EvaluateAll(step.Values);
  if (!IsRunning() || requests != _requests) return;  // a function has stopped the story, or started another
  switch (step.Is) {
    case Set:
      return _storage->SetValue(step.Name, values.at(0));
    case Do:
      return;
    case JumpUnless:
      if (values.at(0).AsBool()) return;
      [[fallthrough]];
    case Jump:
      _frames.back().next = step.Targets.at(0);
      return;
    case Go:
      // Replaces the frame instead of adding one: if A calls B and B goes to C, the return from C
      // leads back to A.
      _frames.back() = Enter(step.Name, std::move(values));
      return;
    case Call:
      return _frames.push_back(Enter(step.Name, std::move(values)));
    case Return:
      _frames.pop_back();
      if (!IsRunning()) _presenter->DialogueComplete();
      return;
    default:
      throw InvalidDataError("Unknown step");
  }
}

void StoryRunner::Offer(const StoryStep& step) {
  StoryOptionSet options;
  for (const StoryExpression& option : step.Values) options.Options.push_back(MakeLine(option));
  const Callback<> goOn = Wait();
  // Checks the number before moving next, since goOn would notice a stale answer only afterwards.
  // With three targets, 0 to 2 are valid.
  const auto choose = [this, goOn, request = _awaited, &targets = step.Targets](int32_t index) {
    if (request != _awaited) return;
    if (index < 0 || index >= std::ssize(targets)) return Fail("There is no option " + ToText(index));
    _frames.back().next = targets[index];
    goOn();
  };
  _presenter->RunOptions(options, *this, {*this, choose});
}

Callback<> StoryRunner::Wait() {
  _awaited = ++_requests;
  return {*this, [this, request = _awaited] {
            if (request != _awaited) return;
            // Cleared before Run, whose loop stops while anything is awaited.
            _awaited = 0;
            Run();
          }};
}

void StoryRunner::Fail(const std::string& reason) {
  // The scene's name is read before Stop clears the frames, and the presenter is told after it, so
  // that it may start another story.
  const std::string where = IsRunning() ? " in the scene \"" + _frames.back().scene->Name + "\"" : "";
  const std::string error = "The story can't go on" + where + ": " + reason;
  Stop();
  Log::Error(error);
  if (_presenter) _presenter->DialogueFailed(error);
}

StoryValue StoryRunner::Evaluate(const StoryExpression& expression) {
  using enum StoryExpression::Type;
  switch (expression.Is) {
    case Null:
      return {};
    case Text:
      return expression.Text;
    case Number:
      return expression.Number;
    case Bool:
      return expression.Number != 0;
    case Variable:
      return _storage->GetValue(expression.Text);
    case Argument:
      // An earlier part of the same expression may have stopped the story, which leaves no frame
      // to read from.
      return IsRunning() ? _frames.back().arguments.at(std::lround(expression.Number)) : StoryValue();
    case Function:
      return CallFunction(expression);
    case Operator:
      return EvaluateOperator(expression);
    case Joined: {
      std::string text;
      for (const StoryExpression& part : expression.Operands) text += Evaluate(part).AsText();
      return text;
    }
    case Shown:
      return GetLocalisedTextForLine(MakeLine(expression));
  }
  throw InvalidDataError("Unknown expression");
}

std::vector<StoryValue> StoryRunner::EvaluateAll(const std::vector<StoryExpression>& expressions) {
  std::vector<StoryValue> values;
  for (const StoryExpression& expression : expressions) values.push_back(Evaluate(expression));
  return values;
}

StoryValue StoryRunner::EvaluateOperator(const StoryExpression& expression) {
  const std::string& sign = expression.Text;
  const StoryValue left = Evaluate(expression.Operands.at(0));
  if (expression.Operands.size() == 1) return ApplyOperator(sign, left);
  // The left side settles it, so the right one isn't evaluated and its functions aren't called.
  // The result is a truth value: 3 or f() gives true, not 3.
  if (sign == (left.AsBool() ? "or" : "and")) return left.AsBool();
  return ApplyOperator(sign, left, Evaluate(expression.Operands[1]));
}

StoryValue StoryRunner::CallFunction(const StoryExpression& call) {
  const std::vector<StoryValue> values = EvaluateAll(call.Operands);
  const auto found = _functions.find(call.Text);
  if (found == _functions.end()) {
    Log::Error("Unknown function " + call.Text);
    return {};
  }
  const auto& [count, body] = found->second;
  if (count != AnyCount && count != std::ssize(values))
    throw InvalidDataError(Format("{0} takes {1} values, not {2}", {call.Text, count, values.size()}));
  return body(values);
}

StoryLine StoryRunner::MakeLine(const StoryExpression& shown) {
  StoryLine line{shown.Text};
  for (const StoryExpression& operand : shown.Operands) {
    const StoryValue value = Evaluate(operand);
    line.Substitutions.push_back(value.IsNumber() ? ShowNumber(value.AsNumber()) : value.AsText());
  }
  return line;
}

// A command "give" with the values "big bone" and "" becomes "give big_bone _".
StoryCommand StoryRunner::MakeCommand(const StoryStep& step) {
  StoryCommand command{step.Name};
  for (const StoryExpression& word : step.Values) command.Text += " " + AsWord(Evaluate(word).AsText());
  return command;
}

std::map<std::string, int32_t> StoryRunner::ArgumentCounts() const {
  std::map<std::string, int32_t> counts;
  for (const auto& [name, function] : _functions) counts[name] = function.argumentCount;
  return counts;
}
