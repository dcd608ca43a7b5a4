#pragma once
#include <algorithm>
#include <string>
#include <vector>

#include "stories/model/i_event_yarn_saved_state.h"
#include "utility/serializable/serializable_dictionary.h"

// What a run remembers of its stories. A save record derives from it and describes the two fields as its own.
class EventStoryMemory : public IEventYarnSavedState {
 public:
  std::string GetYarnValue(std::string_view name) const override { return _yarnVariables.GetValue(name).value_or(""); }
  void SetYarnValue(std::string_view name, std::string value) override {
    _yarnVariables.SetValue(name, std::move(value));
  }
  void ResetYarnToDefaults() override {}
  std::vector<std::string> GetAllYarnKeys() const override {
    std::vector<std::string> keys;
    for (const auto& variable : _yarnVariables) keys.push_back(variable.K);
    return keys;
  }
  bool IsYarnCompleted(std::string_view node) const override { return std::ranges::count(_playedYarns, node) > 0; }
  void SetCompletedPlayed(std::string_view node) override {
    if (!IsYarnCompleted(node)) _playedYarns.emplace_back(node);
  }

 protected:
  SerializableStringDictionary _yarnVariables;
  std::vector<std::string> _playedYarns;
};
