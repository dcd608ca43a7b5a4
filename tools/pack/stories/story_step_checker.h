#pragma once
#include <string>
#include <vector>

#include "story_content.h"
#include "story_walker.h"

// What is wrong with one step by itself: its commands, functions, words and texts. The more the path knows, the more
// words can be checked; an empty one checks those that are written out.
class StoryStepChecker {
 public:
  StoryStepChecker(const StoryContent& content, const StoryProgram& program, const StoryPath& path,
                   std::string storyDog)
      : _content(content), _program(program), _path(path), _storyDog(std::move(storyDog)) {}

  std::vector<std::string> Check(const StoryStep& step);

 private:
  void CheckCommand(const StoryStep& step);
  void CheckOptions(const StoryStep& step);
  void CheckExpression(const StoryExpression& expression, bool isUsed = true);
  void CheckCall(const StoryExpression& call, bool isUsed);
  void CheckWord(const std::string& name, StoryArgument kind, const StoryExpression& word,
                 StoryContent::Context& context);
  void CheckShownValue(const StoryExpression& value);
  void CheckMarks(const StoryExpression& shown, StoryStep::Type in);

  const StoryContent& _content;
  const StoryProgram& _program;
  const StoryPath& _path;
  std::string _storyDog;
  std::vector<std::string> _problems;
};
