/*
 * Keeps a table of states, with the handlers and outgoing transitions of each, and moves the
 * current state through it. IssueCommand looks up the transition, subscribes to its OnComplete,
 * runs the exit handlers and begins it. CompleteTransition follows when the transition reports
 * back, within Begin or much later, and only then does the current state change. Two marks keep
 * commands from overlapping: _transition from before the exit handlers until completion, and
 * _isInitialising while change and enter handlers run.
 */
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/callback.h"
#include "utility/states/state_controller.h"
#include "utility/states/transition.h"

// Goes from state to state by commands:
//
//   FiniteStateMachine<DoorState> door({Open, Closed, Locked});
//   door.AddTransition(Open, Closed, "close")
//       .AddTransition(Closed, Locked, "lock", [this] { return _hasKey; })
//       .OnEnter(Locked, {*this, [this] { _sign->Show(); }});
//   door.Begin(Open);
//   door.IssueCommand("close");
//
// A command that its state doesn't know, whose condition doesn't hold, or that comes during a transition
// does nothing. Otherwise come the exit handlers, the transition itself, the change handlers and the
// enter handlers, in this order.
template <class TState>
class FiniteStateMachine : public Tracked {
 public:
  explicit FiniteStateMachine(const std::vector<TState>& states) {
    if (states.empty()) throw ArgumentError("A FiniteStateMachine needs at least 1 state", "states");
    for (const TState& state : states)
      if (!_states.try_emplace(state).second) throw DuplicateKeyError("states");
  }
  static FiniteStateMachine FromEnum()
    requires std::is_enum_v<TState>
  {
    return FiniteStateMachine(AllValues<TState>());
  }

  std::string Name;
  const TState& CurrentState() const { return _currentState; }
  bool IsTransitioning() const { return _transition != nullptr; }

  // A later transition replaces one from the same state by the same command. It leads to its own ToState.
  FiniteStateMachine& AddTransition(const TState& from, const TState& to, std::string_view command,
                                    std::shared_ptr<Transition<TState>> transition = nullptr) {
    State& state = Find(from, "from");
    Find(to, "to");
    // The default completes within its Begin, so the whole change then happens inside
    // IssueCommand.
    if (!transition) transition = std::make_shared<DefaultStateTransition<TState>>(from, to);
    state.transitions[std::string(command)] = std::move(transition);
    return *this;
  }
  FiniteStateMachine& AddTransition(const TState& from, const TState& to, std::string_view command,
                                    std::function<bool()> condition) {
    Find(from, "from");
    Find(to, "to");
    if (command.empty()) throw ArgumentError("command cannot be null or empty", "command");
    return AddTransition(from, to, command,
                         std::make_shared<DefaultStateTransition<TState>>(from, to, std::move(condition)));
  }

  FiniteStateMachine& OnEnter(const TState& state, Callback<> handler) {
    return Add(Find(state, "state").controller.OnEntered, std::move(handler));
  }
  FiniteStateMachine& OnExit(const TState& state, Callback<> handler) {
    return Add(Find(state, "state").controller.OnExited, std::move(handler));
  }
  FiniteStateMachine& OnChange(Callback<TState, TState> handler) {  // the state before and the new one
    return Add(_onStateChange, std::move(handler));
  }
  FiniteStateMachine& OnChange(const TState& from, const TState& to, Callback<> handler) {
    Find(from, "from");
    Find(to, "to");
    // Has to come before the wrapping: the lambda below is never empty, so the check in Add would
    // let a missing handler through.
    RequireHandler(handler);
    return OnChange([from, to, handler = std::move(handler)](const TState& before, const TState& now) {
      if (before == from && now == to) handler();
    });
  }

  void Begin(const TState& firstState) {  // tells nobody
    Find(firstState, "firstState");
    _currentState = firstState;
  }

  void IssueCommand(std::string_view command) {
    if (IsTransitioning()) return;
    const auto current = _states.find(_currentState);
    // Happens without Begin when the default value of TState isn't among the states.
    if (current == _states.end()) throw MissingKeyError("CurrentState");
    const auto found = current->second.transitions.find(command);
    if (found == current->second.transitions.end()) return;
    // During change and enter handlers _transition is already empty, so the first check doesn't
    // stop them. A command that the new state doesn't know has returned silently before this.
    if (_isInitialising) return Log::Warning("Do not call IssueCommand from OnStateChange and OnStateEnter handlers");
    // A shared copy, which keeps the transition alive even if an exit handler replaces it in the
    // table.
    const auto transition = found->second;
    if (!transition->TestCondition()) return;

    // Set before the exit handlers run, so that commands from them are ignored.
    _transition = transition;
    // Subscribed before Begin, because a transition may complete inside it and nobody would hear.
    transition->OnComplete.template Add<&FiniteStateMachine::CompleteTransition>(*this);
    try {
      current->second.controller.Exit();
      transition->Begin();
    } catch (...) {  // it would never complete
      // An exception from a change or enter handler can also pass here, when Begin completed at
      // once. Then _transition is already empty and the new state stays; otherwise the machine is
      // freed and remains in the old state.
      if (_transition == transition) EndTransition();
      throw;
    }
  }

 private:
  struct State {
    StateController controller;
    // std::less<> lets a string_view be looked up without building a string.
    std::map<std::string, std::shared_ptr<Transition<TState>>, std::less<>> transitions;
  };

  State& Find(const TState& state, std::string_view parameter) {
    const auto found = _states.find(state);
    if (found == _states.end()) throw ArgumentError("unknown state", parameter);
    return found->second;
  }

  template <class Handler>
  static void RequireHandler(const Handler& handler) {
    if (!handler) throw NullArgumentError("handler");
  }
  template <class... Args, class Handler>
  FiniteStateMachine& Add(Event<Args...>& event, Handler handler) {
    RequireHandler(handler);
    event.Add(*this, [handler = std::move(handler)](const Args&... args) { handler(args...); });
    return *this;
  }

  std::shared_ptr<Transition<TState>> EndTransition() {
    // The transition stays in the table for later use; a subscription left behind would complete
    // it twice next time.
    _transition->OnComplete.template Remove<&FiniteStateMachine::CompleteTransition>(*this);
    return std::exchange(_transition, nullptr);
  }

  void CompleteTransition() {
    // The transition is released first, so handlers see a machine at rest in its new state. The
    // returned pointer keeps ToState alive until it has been copied.
    const TState before = std::exchange(_currentState, EndTransition()->ToState());
    struct Initialising {  // ends with a handler that throws, too
      bool& is;
      explicit Initialising(bool& flag) : is(flag) { is = true; }
      ~Initialising() { is = false; }
    } const initialising(_isInitialising);
    _onStateChange(before, _currentState);
    _states.at(_currentState).controller.Enter();
  }

  std::map<TState, State> _states;
  TState _currentState{};
  Event<TState, TState> _onStateChange;
  std::shared_ptr<Transition<TState>> _transition;  // under way
  bool _isInitialising = false;
};
