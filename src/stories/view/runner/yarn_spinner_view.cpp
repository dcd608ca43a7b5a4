/*
 * Passes what the story runner produces on to the callbacks in YarnRunable: lines and commands as
 * they come, options with their texts already looked up and filled in. Initialise makes this view
 * the runner's presenter and hands it the object's variable storage. CheckVariables reads values
 * back through the runner, so option texts and the story share one set of variables.
 */
#include "stories/view/runner/yarn_spinner_view.h"

#include <optional>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/objects/object.h"
#include "stories/model/i_yarn_function_loader.h"

void YarnSpinnerView::Initialise(Container&) {
  _runner.SetPresenter(*this);
  // An object without a storage leaves the runner's own setting untouched.
  if (const auto storage = Owner().Get<IStoryVariableStorage>()) _runner.SetVariableStorage(*storage);
}

void YarnSpinnerView::SetYarnProgram(std::shared_ptr<const StoryProgram> script, Maybe<IYarnFunctionLoader> loader) {
  _runner.Add(std::move(script));
  if (loader) loader->YarnFunctionLoader(_runner);
}

void YarnSpinnerView::RunLine(const StoryLine& line, const IStoryLineProvider& provider, Callback<> onComplete) {
  YarnRunable.RunLineCallback(line, provider, std::move(onComplete));
}

void YarnSpinnerView::RunOptions(const StoryOptionSet& options, const IStoryLineProvider& provider,
                                 Callback<int32_t> chooser) {
  // The texts keep the order of options.Options, so the two can be matched by position.
  std::vector<std::string> texts;
  for (const StoryLine& option : options.Options)
    texts.push_back(CheckVariables(provider.GetLocalisedTextForLine(option)));
  YarnRunable.RunOptionsCallback(options, std::move(texts), std::move(chooser));
}

void YarnSpinnerView::RunCommand(const StoryCommand& command, Callback<> onComplete) {
  YarnRunable.RunCommandCallback(command, std::move(onComplete));
}

// Letters go to the text until '[' opens a name; ']' puts the value in its place. With $name
// holding "Rex", "Hi [$name]!" becomes "Hi Rex!". Brackets don't nest: a second '[' begins the
// name anew.
std::string YarnSpinnerView::CheckVariables(std::string_view input) const {
  if (input.empty()) Log::Warning("Line is missing, please check the Localisation file: ");
  std::string text;
  std::optional<std::string> name;
  for (const char letter : input) {
    if (letter == '[')
      name.emplace();
    else if (letter == ']')
      text += ParseVariable(std::exchange(name, std::nullopt).value_or(""));
    else
      (name ? *name : text) += letter;
  }
  return text;
}

// The storage is asked first, so a story that sets its own $time hides the clock. A name without a
// value comes back as it stands, without brackets.
std::string YarnSpinnerView::ParseVariable(const std::string& name) const {
  if (const StoryValue value = _runner.GetVariableStorage().GetValue(name); !value.IsNull()) return value.AsText();
  return name == "$time" ? ToText(static_cast<float>(Clock::Time())) : name;
}
