/*
 * Connects a compiled story to the runner behind the dialogue view and answers what that runner
 * asks for. SetYarnProgram has to come before StartDialogue, because it sets the language, the
 * number format and the callbacks. From then on lines, options and commands each start a virtual
 * task that a subclass can override, and the task calls back to let the story go on. The start
 * node is remembered so that the completion events name the same story as the start events.
 */
#include "stories/controller/runner/yarn_spinner_controller_base.h"

#include "app/analytics/analytics_event.h"
#include "app/analytics/analytics_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/story/story_runner.h"
#include "stories/model/i_yarn_function_loader.h"

YarnSpinnerControllerBase::YarnSpinnerControllerBase(Container& container)
    : _yarnFunctionLoader(container.Find<IYarnFunctionLoader>()),
      _analyticsManager(container.Get<AnalyticsManager>()),
      _localisationManager(container.Get<ILocalisationManager>()) {}

void YarnSpinnerControllerBase::SetYarnProgram(std::shared_ptr<const StoryProgram> script) {
  // Needs _yarnSpinnerView to be set already; InstallCallbacks relies on it too.
  StoryRunner& runner = _yarnSpinnerView->DialogueRunnerInstance();
  runner.TextLanguage = _localisationManager.LanguageCode();
  runner.ShowNumber = [](double number) { return ShownNumber(number); };
  if (!_yarnFunctionLoader) Log::Error("Function handler is null");
  _yarnSpinnerView->SetYarnProgram(std::move(script), _yarnFunctionLoader);
  InstallCallbacks();
}

void YarnSpinnerControllerBase::InstallCallbacks() {
  YarnSpinnerRunable& runable = _yarnSpinnerView->YarnRunable;
  runable.RunLineCallback = {*this, [this](const StoryLine& line, const IStoryLineProvider& provider, Callback<> done) {
                               // RunLine takes the line by value, so its task keeps a copy while
                               // it is suspended. The provider goes as a plain pointer and must
                               // outlive the task's use of it.
                               Start(RunLine(line, &provider, std::move(done)));
                             }};
  runable.RunOptionsCallback = {*this, [this](const StoryOptionSet& options, auto texts, auto chooser) {
                                  Start(RunOptions(options, std::move(texts), std::move(chooser)));
                                }};
  runable.RunCommandCallback = {
      *this, [this](const StoryCommand& command, Callback<> done) { Start(RunCommmand(command, std::move(done))); }};
  runable.DialogueEndedCallback = {*this, [this] { HandleDialogueEnded(); }};
}

void YarnSpinnerControllerBase::StartDialogue(const std::string& node) {
  _startNode = node;
  _analyticsManager.LogAnalytic(AnalyticsEvent::YarnStarted, {{"YarnID", node}});
  _analyticsManager.LogAnalytic(AnalyticsEvent::YarnStartedID(node));
  _yarnSpinnerView->StartDialogue(node);
}

void YarnSpinnerControllerBase::LogCompletion() const {
  _analyticsManager.LogAnalytic(AnalyticsEvent::YarnCompleted, {{"YarnID", _startNode}});
  _analyticsManager.LogAnalytic(AnalyticsEvent::YarnCompletedID(_startNode));
}

Task YarnSpinnerControllerBase::RunLine(StoryLine, const IStoryLineProvider*, Callback<> onComplete) {
  // Waiting a frame first means that the runner isn't told to go on from inside its own request.
  co_await NextFrame();
  onComplete();
}

Task YarnSpinnerControllerBase::RunOptions(StoryOptionSet, std::vector<std::string>, Callback<int32_t> chooser) {
  chooser(0);
  co_await NextFrame();
}

Task YarnSpinnerControllerBase::RunCommmand(StoryCommand command, Callback<> onComplete) {
  const std::vector<std::string> words = Split(command.Text, " ", false);
  Log::Warning(Format("Unknown command {0}", {words.empty() ? "" : words[0]}));
  // Calling back even here lets the story go on past a command that nobody handles.
  onComplete();
  co_return;
}
