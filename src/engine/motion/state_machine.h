#pragma once
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/motion/clip_player.h"

// "Rare", "!Rare" or "RemainingItems > 1" (also <, =): a switch, trigger or number of a StateMachine.
struct StateCondition {
  std::string name;
  char comparison = '!';
  float number = 0;
  bool Holds(float value) const;
};
template <>
struct TextForm<StateCondition> {
  static bool Read(std::string_view text, StateCondition& condition, TextSource* source);
};

struct MachineState {
  std::string Name, Clip;  // which plays on entering; none: everything stays as it is
  DESCRIBE(Name, Clip)
};

struct StateChange {
  std::string From, To;  // from any other state if empty
  std::vector<StateCondition> When;
  bool AtEnd = false;  // not before the clip has ended
  DESCRIBE(From, To, When, AtEnd)
};

// Leads from clip to clip by what the code tells it. The first state is the one it begins in.
//
//   <StateMachine>
//     <States Name="Idle"/>
//     <States Name="Draw" Clip="DrawTicket"/>
//     <Changes From="Draw" To="Idle" AtEnd="true"/>
//     <Changes To="Idle" When="Skip"/>
//   </StateMachine>
class StateMachine : public Component {
 public:
  std::vector<MachineState> States;
  std::vector<StateChange> Changes;

  std::string_view State() const { return _state; }
  void Play(std::string_view state);  // at once, also the current one again

  void SetSwitch(std::string_view name, bool isOn) { SetNumber(name, isOn ? 1.f : 0.f); }
  void SetNumber(std::string_view name, float value);
  void SetTrigger(std::string_view name);  // a switch that goes off when a change has used it
  void ResetTrigger(std::string_view name) { SetSwitch(name, false); }
  ClipPlayer& Player() const { return *_player; }

  void Initialise(Container& container) override;
  void OnCreate() override;

 private:
  struct Value {
    float now = 0;
    bool isTrigger = false;
  };
  void Advance();
  bool Holds(const StateChange& change) const;

  std::string _state;
  std::unordered_map<std::string, Value> _values;
  Handle<ClipPlayer> _player;

  DESCRIBE(States, Changes)
  CALLABLE(&StateMachine::Play, &StateMachine::SetTrigger, &StateMachine::ResetTrigger)
};
