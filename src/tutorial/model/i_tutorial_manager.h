#pragma once
#include <string_view>

// Runs the scene's tutorials, one at a time. A scene may be without.
struct ITutorialManager {
  virtual ~ITutorialManager() = default;
  virtual void StartTutorial(std::string_view tutorialID, bool startImmediately) = 0;  // or after those that wait
};
