#pragma once
#include <string>
#include <string_view>
#include <vector>

// What a limited-time event keeps of its stories: their "$EVENT_" variables, as texts, and which of them were played.
// It is part of the saved game, and so outlasts the stories' scene.
struct IEventYarnSavedState {
  virtual ~IEventYarnSavedState() = default;

  virtual std::string GetYarnValue(std::string_view name) const = 0;  // empty for one that was never set
  virtual void SetYarnValue(std::string_view name, std::string value) = 0;
  virtual void ResetYarnToDefaults() = 0;
  virtual std::vector<std::string> GetAllYarnKeys() const = 0;

  virtual bool IsYarnCompleted(std::string_view node) const = 0;
  virtual void SetCompletedPlayed(std::string_view node) = 0;  // listed once, however often it is played
};
