#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/story/i_story_presenter.h"
#include "ui/i_view.h"

class IYarnFunctionLoader;
class StoryRunner;
struct StoryProgram;

// Who serves a story's requests. It stands still until a request's own callback is called, and for good when the
// request has nobody here.
struct YarnSpinnerRunable {
  Callback<> RunStartDialogueCallback;
  Callback<const StoryLine&, const IStoryLineProvider&, Callback<>> RunLineCallback;
  Callback<const StoryOptionSet&, std::vector<std::string>, Callback<int32_t>> RunOptionsCallback;  // with their texts
  Callback<const StoryCommand&, Callback<>> RunCommandCallback;
  Callback<> DialogueEndedCallback;  // at its last step, or at an error
};

// Between the engine's story runner and the controller that stages what it asks for.
struct IYarnSpinnerView : virtual IView {
  YarnSpinnerRunable YarnRunable;

  virtual void SetYarnProgram(std::shared_ptr<const StoryProgram> script, Maybe<IYarnFunctionLoader> loader) = 0;
  virtual void StartDialogue(std::string_view startingNode) = 0;
  virtual StoryRunner& DialogueRunnerInstance() = 0;
};
