#pragma once
#include <functional>
#include <utility>

#include "engine/core/run/event.h"

// A way from one state of a FiniteStateMachine to another, at once or over time:
//
//   struct WalkToBowl : Transition<DogState> {
//     using Transition::Transition;
//     void Begin() override { _dog->Walk(bowl, [this] { Complete(); }); }
//   };
template <class TState>
class Transition {
 public:
  virtual ~Transition() = default;

  const TState& FromState() const { return _from; }
  const TState& ToState() const { return _to; }
  bool TestCondition() const { return !_condition || _condition(); }

  virtual void Begin() = 0;  // has to call Complete, now or later
  Event<> OnComplete;

 protected:
  Transition(TState from, TState to, std::function<bool()> testConditionFunction = nullptr)
      : _from(std::move(from)), _to(std::move(to)), _condition(std::move(testConditionFunction)) {}
  void Complete() { OnComplete(); }

 private:
  TState _from, _to;
  std::function<bool()> _condition;
};

template <class TState>
class DefaultStateTransition : public Transition<TState> {
 public:
  DefaultStateTransition(TState from, TState to, std::function<bool()> testConditionFunction = nullptr)
      : Transition<TState>(std::move(from), std::move(to), std::move(testConditionFunction)) {}
  void Begin() override { this->Complete(); }
};
