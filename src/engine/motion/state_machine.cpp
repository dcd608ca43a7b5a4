/*
 * Moves through named states once a frame: in the motion step, the first change in list order that
 * fits the current state is taken, and the clip of its target plays. Numbers, switches and
 * triggers share one map of floats, so conditions compare them all alike. Initialise must run
 * before Play, which uses the clip player fetched there.
 */
#include "engine/motion/state_machine.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/run/frame.h"
#include "engine/scene/objects/object.h"

bool StateCondition::Holds(float value) const {
  switch (comparison) {
    case '<':
      return value < number;
    case '>':
      return value > number;
    case '=':
      return value == number;
    default:
      return value != number;
  }
}

bool TextForm<StateCondition>::Read(std::string_view text, StateCondition& condition, TextSource*) {
  const std::vector<std::string> words = Split(Trim(text), " ", false);
  // "Skip" becomes Skip != 0 and "!Skip" becomes Skip = 0; isOff doubles as the index that drops
  // the "!". A lone "!" leaves no name and fails.
  if (words.size() == 1) {
    const bool isOff = words[0].starts_with('!');
    condition = {words[0].substr(isOff), isOff ? '=' : '!', 0};
    return !condition.name.empty();
  }
  if (words.size() != 3 || words[1].size() != 1 || std::string_view("<>=").find(words[1]) == std::string_view::npos)
    return false;
  condition = {words[0], words[1][0]};
  return ReadText(words[2], condition.number);
}

void StateMachine::Initialise(Container&) {
  _player = &Owner().GetOrAdd<ClipPlayer>();
  for (const MachineState& state : States)
    if (!state.Clip.empty()) _player->AddClip(state.Clip);
}

void StateMachine::OnCreate() {
  // A state already chosen through Play is kept.
  if (_state.empty() && !States.empty()) Play(States.front().Name);
  Frame::Add(Step::Motion, *this, [this] {
    if (IsActive()) Advance();
  });
}

void StateMachine::Play(std::string_view state) {
  const auto found = std::ranges::find(States, state, &MachineState::Name);
  if (found == States.end()) return Log::Warning(Format("{0} has no state \"{1}\"", {Owner().Path(), state}));
  _state = state;
  if (found->Clip.empty())
    _player->Stop();
  else
    _player->Play(found->Clip);
}

void StateMachine::SetNumber(std::string_view name, float value) { _values[std::string(name)] = {value}; }
void StateMachine::SetTrigger(std::string_view name) { _values[std::string(name)] = {1, true}; }

void StateMachine::Advance() {
  const auto change = std::ranges::find_if(Changes, [this](const StateChange& possible) { return Holds(possible); });
  if (change == Changes.end()) return;
  // Only the triggers named by the change taken go off; others stay set for a later change.
  for (const StateCondition& condition : change->When)
    if (Value& value = _values[condition.name]; value.isTrigger) value.now = 0;
  Play(change->To);
}

bool StateMachine::Holds(const StateChange& change) const {
  // Without From, a change to the current state is refused, or it would restart that state every
  // frame while its conditions hold.
  if (change.From.empty() ? change.To == _state : change.From != _state) return false;
  if (change.AtEnd && _player->IsPlaying()) return false;
  return std::ranges::all_of(change.When, [this](const StateCondition& condition) {
    const auto value = _values.find(condition.name);
    // A name that was never set counts as 0, so "!Skip" holds from the start.
    return condition.Holds(value == _values.end() ? 0 : value->second.now);
  });
}
