#pragma once
#include "stories/model/i_yarn_function_loader.h"

// Gives a story all of the game's functions, which change nothing and always answer the same.
class YarnSpinnerFunctionHandlerMock : public IYarnFunctionLoader {
 public:
  void YarnFunctionLoader(StoryRunner& runner) override;
};
