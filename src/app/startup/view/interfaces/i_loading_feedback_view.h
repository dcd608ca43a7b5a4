#pragma once
#include <string_view>
#include <vector>

#include "engine/core/data/text.h"

// Says in a line what the game is busy with.
struct ILoadingFeedbackView {
  virtual ~ILoadingFeedbackView() = default;
  virtual void SetFeedbackText(std::string_view key, std::vector<FormatValue> args = {}) = 0;
  virtual void SetFeedbackTextExplicit(std::string_view message) = 0;  // as it is, not a key
};
