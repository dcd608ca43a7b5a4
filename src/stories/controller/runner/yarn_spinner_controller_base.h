#pragma once
#include <memory>
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "stories/view/interfaces/i_yarn_spinner_view.h"

class AnalyticsManager;
class ILocalisationManager;

// Plays a compiled story through the dialogue window's runner. By itself it shows nothing: it passes over lines, takes
// the first option and knows no command. Each request is served by a task, which ends with the controller.
class YarnSpinnerControllerBase : public ControllerBase {
 protected:
  explicit YarnSpinnerControllerBase(Container& container);

  virtual void SetYarnProgram(std::shared_ptr<const StoryProgram> script);
  void StartDialogue(const std::string& node);
  void LogCompletion() const;
  void BubbleUpOnCloseRequested() { OnCloseRequested(); }

  virtual Task RunLine(StoryLine line, const IStoryLineProvider* provider, Callback<> onComplete);
  virtual Task RunOptions(StoryOptionSet options, std::vector<std::string> texts, Callback<int32_t> chooser);
  virtual Task RunCommmand(StoryCommand command, Callback<> onComplete);
  virtual void HandleDialogueEnded() {}

  Handle<IYarnSpinnerView> _yarnSpinnerView;  // once its window is there

 private:
  void InstallCallbacks();

  Maybe<IYarnFunctionLoader> _yarnFunctionLoader;
  AnalyticsManager& _analyticsManager;
  ILocalisationManager& _localisationManager;
  std::string _startNode;
};
