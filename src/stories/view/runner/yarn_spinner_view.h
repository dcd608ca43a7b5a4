#pragma once
#include "engine/scene/objects/component.h"
#include "engine/story/story_runner.h"
#include "stories/view/interfaces/i_yarn_spinner_view.h"

// Has the story runner of the dialogue window. The story's variables are kept by the storage on the same object.
class YarnSpinnerView : public Component, public virtual IYarnSpinnerView, private IStoryPresenter {
 public:
  void Initialise(Container& container) override;

  void SetYarnProgram(std::shared_ptr<const StoryProgram> script, Maybe<IYarnFunctionLoader> loader) override;
  void StartDialogue(std::string_view startingNode) override { _runner.StartDialogue(startingNode); }
  StoryRunner& DialogueRunnerInstance() override { return _runner; }

  std::string CheckVariables(std::string_view input) const;  // an option's text, with the value for each [$name]

 private:
  void DialogueStarted() override { YarnRunable.RunStartDialogueCallback(); }
  void RunLine(const StoryLine& line, const IStoryLineProvider& provider, Callback<> onComplete) override;
  void RunOptions(const StoryOptionSet& options, const IStoryLineProvider& provider,
                  Callback<int32_t> chooser) override;
  void RunCommand(const StoryCommand& command, Callback<> onComplete) override;
  void DialogueComplete() override { YarnRunable.DialogueEndedCallback(); }
  void DialogueFailed(const std::string&) override { YarnRunable.DialogueEndedCallback(); }

  std::string ParseVariable(const std::string& name) const;

  StoryRunner _runner;
  DESCRIBE()
};
