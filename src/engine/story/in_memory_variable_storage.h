/*
 * Keeps variables in a sorted map that can be searched by a string_view. Reading a missing name
 * gives a default value and adds nothing.
 */
#pragma once
#include <map>
#include <string>

#include "engine/story/i_story_variable_storage.h"

// Variables that end with their storage.
class InMemoryVariableStorage : public virtual IStoryVariableStorage {
 public:
  using Variables = std::map<std::string, StoryValue, std::less<>>;

  StoryValue GetValue(std::string_view name) const override {
    const auto found = _variables.find(name);
    return found == _variables.end() ? StoryValue() : found->second;
  }
  void SetValue(std::string_view name, const StoryValue& value) override { _variables[std::string(name)] = value; }
  void ResetToDefaults() override { _variables = Defaults; }
  const Variables& GetAll() const { return _variables; }

  // Takes effect only when `ResetToDefaults` copies it over everything, which also drops names
  // that it lacks.
  Variables Defaults;

 private:
  Variables _variables;
};
