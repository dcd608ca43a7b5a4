/*
 * Follows the ways through a story from a list of open paths, each with its frames and the facts
 * that are certain on it. A path is taken from the front and goes step by step until it ends or
 * splits; conditions, choices and scene changes put its continuations at the back. Facts hold
 * values under variable and argument names, and outcomes of conditions under names that begin with
 * "?". A step that changes something must remove the facts that depend on it. Before a path goes
 * on, it is compared with those that were at the same place, which is what ends loops through the
 * list.
 */
#include "story_walker.h"

#include <algorithm>
#include <deque>

#include "engine/core/data/text.h"
#include "engine/story/story_operators.h"

namespace {

using Kinds = StoryExpression::Type;
using Steps = StoryStep::Type;

// The first two limit what is remembered for one place in IsNew, the last how deep calls may nest
// in Enter.
constexpr std::size_t MostWays = 8, MostFacts = 40, MostCalls = 12;

// The functions that give the same answer all through a story, unless another one is called for the same thing.
const std::map<std::string, std::string> ChangedBy = {{"GetLoyalty", "AdoptDog"},
                                                      {"GetVariable", "SetVariable"},
                                                      {"IsQuestYarnCompleted", "SetQuestYarnCompleted"},
                                                      {"IsTimeOfDay", ""}};

// The second argument at depth 3 is "#3.1 ". The dot and the blank end the numbers, so that a
// search for depth 1 doesn't find depth 11.
std::string ArgumentName(std::size_t depth, std::size_t place) {
  return "#" + ToText(depth) + "." + ToText(place) + " ";
}

// The name under which a condition's outcome is known; nothing for one that can change unnoticed.
std::optional<std::string> NameOfCondition(const StoryExpression& expression, const StoryPath& path) {
  if (expression.Is == Kinds::Variable) return "?" + expression.Text + " ";
  if (expression.Is == Kinds::Argument) {
    const std::string name = ArgumentName(path.Frames.size(), expression.Number);
    // A known argument goes by its value, so the outcome also holds in other scenes. An unknown
    // one keeps its numbered name, by which Leave can forget it.
    const auto known = path.Known.find(name);
    return "?" + (known == path.Known.end() ? name : known->second.AsText() + " ");
  }
  if (expression.Is == Kinds::Shown || (expression.Is == Kinds::Function && !ChangedBy.contains(expression.Text)))
    return {};
  const bool isNumber = expression.Is == Kinds::Number || expression.Is == Kinds::Bool;
  std::string name = "?" + (isNumber ? ToText(expression.Number) : expression.Text) + " ";
  // The parts follow in order: asking GetVariable for Mood becomes "?GetVariable ?Mood ". One part
  // without a name leaves the whole condition without one.
  for (const StoryExpression& operand : expression.Operands) {
    const auto part = NameOfCondition(operand, path);
    if (!part) return {};
    name += *part;
  }
  return name;
}

std::optional<bool> TruthOf(const StoryExpression& condition, const StoryPath& path) {
  // A value that can be worked out comes before a remembered outcome.
  if (const auto value = path.Evaluate(condition)) return value->AsBool();
  const auto known = path.Known.find(NameOfCondition(condition, path).value_or(""));
  return known == path.Known.end() ? std::nullopt : std::optional(known->second.AsBool());
}

bool IsLogical(const StoryExpression& expression) {
  return expression.Is == Kinds::Operator &&
         (expression.Text == "not" || expression.Text == "and" || expression.Text == "or");
}

std::optional<StoryValue> EvaluateLogical(const StoryExpression& expression, const StoryPath& path) {
  const std::optional<bool> left = TruthOf(expression.Operands.front(), path);
  if (expression.Text == "not") return left ? std::optional<StoryValue>(!*left) : std::nullopt;
  const std::optional<bool> right = TruthOf(expression.Operands.back(), path);
  const bool decides = expression.Text == "or";
  // One side can be enough: false decides "and", true decides "or". An unknown side equals
  // neither, so "true and unknown" stays unknown.
  if (left == decides || right == decides) return decides;
  return left && right ? std::optional<StoryValue>(!decides) : std::nullopt;
}

void Assume(const StoryExpression& condition, bool truth, StoryPath& path) {
  if (IsLogical(condition) && condition.Text == "not") return Assume(condition.Operands[0], !truth, path);
  // A true "and" makes both operands true, and a false "or" makes both false. The other outcomes
  // don't tell which operand was the cause, so they are kept for the condition as a whole.
  if (IsLogical(condition) && truth == (condition.Text == "and"))
    for (const StoryExpression& operand : condition.Operands) Assume(operand, truth, path);
  else if (const auto name = NameOfCondition(condition, path))
    path.Known[*name] = truth;
}

// Looks for the part anywhere in a name, so that larger conditions which contain it are forgotten
// too.
void Forget(const std::string& part, StoryPath& path) {
  std::erase_if(path.Known, [&](const auto& fact) { return fact.first.find(part) != std::string::npos; });
}

void ForgetWhatChanges(const StoryExpression& call, StoryPath& path) {
  for (const auto& [asking, changing] : ChangedBy) {
    if (call.Text != changing || call.Operands.empty()) continue;
    const auto subject = path.Evaluate(call.Operands[0]);
    // Setting Mood forgets what contains "?GetVariable ?Mood "; if the subject isn't certain, all
    // answers of that function go.
    Forget("?" + asking + " " + (subject ? "?" + subject->AsText() + " " : ""), path);
  }
}

class Walker {
 public:
  // Both references are kept, so the program and the visitor must outlive the walker.
  Walker(const StoryProgram& program, const std::function<bool(const StoryStep&, StoryPath&)>& visit)
      : _program(program), _visit(visit) {}

  void Walk(StoryPath start) {
    // The start needs at least one frame, because TakeStep reads the last one.
    for (_open.push_back(std::move(start)); !_open.empty();) {
      StoryPath path = std::move(_open.front());
      _open.pop_front();
      if (IsNew(path))
        while (TakeStep(path)) {
        }
    }
  }

 private:
  // False when the way has ended, or goes on from the list.
  bool TakeStep(StoryPath& path) {
    StoryPath::Frame& frame = path.Frames.back();
    // The frame moves on before the visit, so a visitor sees it pointing behind the step. The
    // frame is used again afterwards, so a visitor must not add or remove frames.
    const StoryStep& step = frame.Scene->Steps[frame.Next++];
    // The visitor comes before the step's effect, and sees the facts that its values are evaluated
    // with.
    if (!_visit(step, path)) return false;
    switch (step.Is) {
      case Steps::Set:
        Set(step, path);
        return true;
      case Steps::Do:
        ForgetWhatChanges(step.Values[0], path);
        return true;
      case Steps::Jump:
        frame.Next = step.Targets[0];
        return true;
      case Steps::JumpUnless:
        // The path is moved away here, so the caller must not go on with it.
        Branch(step, std::move(path));
        return false;
      case Steps::Choose:
        for (const int32_t target : step.Targets) _open.emplace_back(path).Frames.back().Next = target;
        return false;
      case Steps::Go:
      case Steps::Call:
        Enter(step, std::move(path));
        return false;
      case Steps::Return:
        Leave(path);
        return !path.Frames.empty();
      default:
        return true;
    }
  }

  static void Set(const StoryStep& step, StoryPath& path) {
    // The value comes first because it may use the variable itself: with n known as 2, n + 1 gives
    // 3. An uncertain value leaves the variable unknown.
    const auto value = path.Evaluate(step.Values[0]);
    Forget("?" + step.Name + " ", path);
    path.Known.erase(step.Name);
    if (value) path.Known[step.Name] = *value;
  }

  void Branch(const StoryStep& step, StoryPath path) {
    const std::optional<bool> known = TruthOf(step.Values[0], path);
    for (const bool truth : {true, false}) {
      // An unknown condition equals neither truth, so both ways are opened, each with its outcome
      // assumed. The true way goes on with the next step, the false one at the target.
      if (known == !truth) continue;
      StoryPath& way = _open.emplace_back(path);
      if (!known) Assume(step.Values[0], truth, way);
      if (!truth) way.Frames.back().Next = step.Targets[0];
    }
  }

  void Enter(const StoryStep& step, StoryPath path) {
    const auto scene = _program.FindScene(step.Name);
    // A call to a scene that doesn't exist is stepped over, while a "go" to one ends the way.
    if (!scene && step.Is == Steps::Call) _open.push_back(path);
    // A scene that is already there three times isn't entered again, which keeps recursion finite.
    if (!scene || std::ranges::count(path.Frames, scene.Get(), &StoryPath::Frame::Scene) > 2 ||
        path.Frames.size() > MostCalls)
      return;
    std::vector<std::optional<StoryValue>> values;
    // Arguments are evaluated in the caller's frame, before Leave forgets its arguments and the
    // depth changes.
    for (const StoryExpression& value : step.Values) values.push_back(path.Evaluate(value));
    // "Go" replaces the current frame, while a call keeps it for the return.
    if (step.Is == Steps::Go) Leave(path);
    path.Frames.push_back({scene.Get()});
    for (std::size_t i = 0; i < values.size(); ++i)
      if (values[i]) path.Known[ArgumentName(path.Frames.size(), i)] = *values[i];
    _open.push_back(std::move(path));
  }

  static void Leave(StoryPath& path) {
    // Must come before the frame is removed, since the depth is part of the names. Otherwise the
    // next scene at this depth would find these arguments.
    Forget("#" + ToText(path.Frames.size()) + ".", path);
    path.Frames.pop_back();
  }

  // A way that knows all that an earlier one knew here can meet nothing new.
  bool IsNew(StoryPath& path) {
    std::vector<StoryPath::Facts>& earlier = _seen[{path.Frames, path.Notes}];
    const auto isIn = [](const StoryPath::Facts& facts, const auto& fact) {
      const auto found = facts.find(fact.first);
      return found != facts.end() && found->second == fact.second;
    };
    for (const StoryPath::Facts& facts : earlier)
      if (std::ranges::all_of(facts, [&](const auto& fact) { return isIn(path.Known, fact); })) return false;
    // From the ninth way on, only facts shared with the last one are kept. After sixteen nothing
    // is kept, and since a way without facts covers all others, no more are walked from this
    // place.
    if (earlier.size() >= MostWays)
      std::erase_if(path.Known, [&](const auto& fact) { return !isIn(earlier.back(), fact); });
    if (earlier.size() == 2 * MostWays || path.Known.size() > MostFacts) path.Known.clear();
    earlier.push_back(path.Known);
    return true;
  }

  const StoryProgram& _program;
  const std::function<bool(const StoryStep&, StoryPath&)>& _visit;
  std::deque<StoryPath> _open;
  std::map<std::pair<std::vector<StoryPath::Frame>, std::vector<std::string>>, std::vector<StoryPath::Facts>> _seen;
};

}  // namespace

std::optional<StoryValue> StoryPath::Evaluate(const StoryExpression& expression) const {
  switch (expression.Is) {
    case Kinds::Null:
      return StoryValue();
    case Kinds::Text:
      return expression.Text;
    case Kinds::Number:
      return expression.Number;
    case Kinds::Bool:
      return expression.Number != 0;
    case Kinds::Variable:
    case Kinds::Argument: {
      const auto known = Known.find(expression.Is == Kinds::Variable ? expression.Text
                                                                     : ArgumentName(Frames.size(), expression.Number));
      return known == Known.end() ? std::nullopt : std::optional(known->second);
    }
    case Kinds::Function:
    case Kinds::Shown:
      return {};
    case Kinds::Operator:
    case Kinds::Joined:
      break;
  }
  // Logical operators go first because one known side may decide them; everything below needs all
  // operands.
  if (IsLogical(expression)) return EvaluateLogical(expression, *this);
  std::vector<StoryValue> values;
  for (const StoryExpression& operand : expression.Operands) {
    const auto value = Evaluate(operand);
    if (!value) return {};
    values.push_back(*value);
  }
  if (expression.Is == Kinds::Operator)
    return values.size() == 1 ? ApplyOperator(expression.Text, values[0])
                              : ApplyOperator(expression.Text, values[0], values[1]);
  std::string text;
  for (const StoryValue& value : values) text += value.AsText();
  return text;
}

void WalkStory(const StoryProgram& program, StoryPath start,
               const std::function<bool(const StoryStep&, StoryPath&)>& visit) {
  Walker(program, visit).Walk(std::move(start));
}
