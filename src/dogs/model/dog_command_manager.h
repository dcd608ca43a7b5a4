/*
 * Declares the command handlers with one shared signature, so that a single private Add can
 * register each of them through a member pointer. They are private because callers reach them by
 * command name, not directly.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class CommandManager;
class DatabaseManager;
class DogData;

// The developers' commands about dogs. One with words missing throws, before it has changed anything.
class DogCommandManager : public Tracked {
 public:
  explicit DogCommandManager(Container& container);

 private:
  using Words = std::vector<std::string>;
  using Handler = void (DogCommandManager::*)(const Words& words, const Callback<>& onComplete);
  void Add(std::string_view name, Handler handler, std::string_view help);

  void RemoveDog(const Words& words, const Callback<>& onComplete);
  void AddDog(const Words& words, const Callback<>& onComplete);
  void SetDogLevel(const Words& words, const Callback<>& onComplete);
  void GiveAllXP(const Words& words, const Callback<>& onComplete);
  void LogDogLevels(const Words& words, const Callback<>& onComplete);

  // References to services from the container, not owned; they must outlive this object.
  CommandManager& _commandManager;
  DogData& _dogData;
  DatabaseManager& _databaseManager;
};
