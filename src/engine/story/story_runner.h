#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/core/data/text.h"
#include "engine/core/run/lifetime.h"
#include "engine/story/i_story_presenter.h"
#include "engine/story/in_memory_variable_storage.h"
#include "engine/story/story_program.h"

// Plays compiled stories: hands lines, options and commands to a presenter, and waits for each to be answered.
//
//   runner.SetPresenter(*this);
//   runner.Add(program);
//   runner.AddFunction("Double", 1, [](StoryArguments values) { return values[0].AsNumber() * 2; });
//   runner.StartDialogue("Prologue");
//
// What can't go on (an unknown scene, a function that throws, a story that never waits) is logged as an error, ends the
// story and is told to the presenter. A function that nobody has added logs an error and gives null.
using StoryArguments = std::span<const StoryValue>;

class StoryRunner : public Tracked, public IStoryLineProvider {
 public:
  using Function = std::function<StoryValue(StoryArguments)>;
  static constexpr int32_t AnyCount = -1;
  static constexpr int32_t MostStepsWithoutWaiting = 100'000;

  StoryRunner() = default;
  StoryRunner(const StoryRunner&) = delete;

  // Both must last while a story runs. Until a storage is set, the runner has one of its own.
  void SetPresenter(IStoryPresenter& presenter) { _presenter = &presenter; }
  void SetVariableStorage(IStoryVariableStorage& storage) { _storage = &storage; }
  IStoryVariableStorage& GetVariableStorage() const { return *_storage; }

  void Add(std::shared_ptr<const StoryProgram> program);  // of two scenes with one name, the earlier counts
  // It may give nothing, or whatever a StoryValue can be made of. A second one of a name replaces the first.
  template <class Body>
  void AddFunction(std::string name, int32_t argumentCount, Body body);
  std::map<std::string, int32_t> ArgumentCounts() const;  // of all functions, by name

  void StartDialogue(std::string_view scene);  // runs up to the first wait, in place of any story before
  void Stop();                                 // the presenter isn't told
  bool IsRunning() const { return !_frames.empty(); }

  std::string GetLocalisedTextForLine(const StoryLine& line) const override;
  std::string TextLanguage = "en";
  std::function<std::string(double)> ShowNumber = [](double number) { return ToText(number); };  // within a line

 private:
  struct Frame {
    const StoryScene* scene;
    std::size_t next = 0;
    std::vector<StoryValue> arguments;
  };
  struct Registered {
    int32_t argumentCount;
    Function body;
  };

  Maybe<const StoryScene> FindScene(std::string_view name) const;
  Frame Enter(std::string_view scene, std::vector<StoryValue> arguments) const;
  void Run();
  void Take(const StoryStep& step);
  void Offer(const StoryStep& step);
  Callback<> Wait();
  void Fail(const std::string& reason);

  StoryValue Evaluate(const StoryExpression& expression);
  std::vector<StoryValue> EvaluateAll(const std::vector<StoryExpression>& expressions);
  StoryValue EvaluateOperator(const StoryExpression& expression);
  StoryValue CallFunction(const StoryExpression& call);
  StoryLine MakeLine(const StoryExpression& shown);
  StoryCommand MakeCommand(const StoryStep& step);

  Maybe<IStoryPresenter> _presenter;
  InMemoryVariableStorage _ownStorage;
  IStoryVariableStorage* _storage = &_ownStorage;
  std::vector<std::shared_ptr<const StoryProgram>> _programs;
  std::map<std::string, Registered, std::less<>> _functions;

  std::vector<Frame> _frames;
  uint64_t _requests = 0, _awaited = 0;  // how many there were, and which is open; 0 for none
  bool _isStepping = false;
};

template <class Body>
void StoryRunner::AddFunction(std::string name, int32_t argumentCount, Body body) {
  _functions[std::move(name)] = {argumentCount, [body = std::move(body)](StoryArguments values) mutable -> StoryValue {
                                   if constexpr (std::is_void_v<decltype(body(values))>)
                                     return body(values), StoryValue();
                                   else
                                     return body(values);
                                 }};
}
