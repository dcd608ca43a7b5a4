#pragma once
#include <optional>
#include <vector>

#include "engine/core/run/container.h"
#include "events/jigsaw/model/todos/i_event_todo.h"

class GameServerData;
class InteractionEventManager;

// What the kinds share. Unless one says otherwise it reads its progress off the game, so that what the player did
// before it was drawn counts, and saves nothing. One whose goal can't be read is complete at once.
class EventTodoBase : public IEventTodo {
 public:
  const std::string& ConfigID() const override { return _config.ConfigID; }
  bool IsComplete() const override { return CurrentProgress() >= GoalProgress(); }
  float GoalProgress() const override { return static_cast<float>(_goal); }

  void Configure(const EventTodoConfig& config) final;
  std::string Serialize() const override { return {}; }
  void Deserialize(std::string_view) override {}
  void Initialize() final { Observe(_watch.emplace()); }
  void Dispose() final { _watch.reset(); }

 protected:
  struct Watch : Tracked {};  // owns the handlers

  virtual void ReadConfig() {}
  virtual void Observe(Watch&) {}

  std::string Word(std::size_t index) const { return index < _words.size() ? _words[index] : ""; }
  void ReadGoal(std::size_t word, std::string_view advice = "");
  void Report(int32_t from, int32_t to) { OnProgressMade(*this, static_cast<float>(from), static_cast<float>(to)); }

  int32_t _goal = 1;

 private:
  EventTodoConfig _config;
  std::vector<std::string> _words;
  std::optional<Watch> _watch;
};

// "FEED_ANY_ANY 5": so many of this deed from now on.
class BasicEventToDo : public EventTodoBase {
 public:
  explicit BasicEventToDo(Container& container);
  float CurrentProgress() const override { return static_cast<float>(_progress); }
  std::string Serialize() const override { return std::to_string(_progress); }
  void Deserialize(std::string_view serialized) override;

 private:
  void ReadConfig() override { ReadGoal(1); }
  void Observe(Watch& watch) override;

  InteractionEventManager& _interactions;
  int32_t _progress = 0;
};

// A gift: complete when it is drawn.
class DailyTodo : public EventTodoBase {
 public:
  float CurrentProgress() const override { return 1; }
};

class SavedGameTodo : public EventTodoBase {
 public:
  explicit SavedGameTodo(Container& container);

 protected:
  GameServerData& _game;
};

// "DOG003": this dog lives here. It tells of no progress.
class DogUnlockToDo : public SavedGameTodo {
 public:
  using SavedGameTodo::SavedGameTodo;
  float CurrentProgress() const override;
};

// "5": the sanctuary has this level.
class LevelupTodo : public SavedGameTodo {
 public:
  using SavedGameTodo::SavedGameTodo;
  float CurrentProgress() const override;

 private:
  void ReadConfig() override { ReadGoal(0, "Wants format '<level>'\n"); }
  void Observe(Watch& watch) override;
};

// "3": all dogs have so many outfits; "3 DOG001": this one has; "Hat01 DOG001": it has this outfit.
class DogSkinUnlockTodo : public SavedGameTodo {
 public:
  using SavedGameTodo::SavedGameTodo;
  bool IsSpecific() const { return _isSpecific; }
  float CurrentProgress() const override { return static_cast<float>(_progress); }

 private:
  void ReadConfig() override;
  void Observe(Watch& watch) override;
  void Check();
  int32_t CountSkins() const;

  bool _isSpecific = false;
  int32_t _progress = 0;
};

// "8": the profile has so many posts, written or not. It tells of no progress.
class DogBlogPostsTodo : public SavedGameTodo {
 public:
  using SavedGameTodo::SavedGameTodo;
  float CurrentProgress() const override;

 private:
  void ReadConfig() override { ReadGoal(0); }
};

// "2": so many purchases of packs have been counted.
class BuyBundlesTodo : public SavedGameTodo {
 public:
  using SavedGameTodo::SavedGameTodo;
  float CurrentProgress() const override { return static_cast<float>(CountPurchases()); }

 private:
  void ReadConfig() override { ReadGoal(0); }
  void Observe(Watch& watch) override;
  int32_t CountPurchases() const;
};
