/*
 * Measures progress for the kinds of to-do. Configure splits the config text into words, from
 * which a kind reads its goal or the ID it looks for; Initialize then calls Observe, whose
 * handlers report progress until Dispose drops the watch they hang on. BasicEventToDo counts and
 * saves its own progress, while the kinds built on SavedGameTodo look theirs up in the game's
 * data.
 */
#include "events/jigsaw/model/todos/event_todo_kinds.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"

namespace {

// Added in 64 bits and clamped, so 2,147,483,647 plus 5 stays at the maximum instead of wrapping
// to a negative.
int32_t Sum(int32_t a, int32_t b) {
  return static_cast<int32_t>(std::clamp<int64_t>(int64_t{a} + b, INT32_MIN, INT32_MAX));
}

}  // namespace

void EventTodoBase::Configure(const EventTodoConfig& config) {
  _config = config;
  _words = Split(Trim(config.StringConfig), " ");
  ReadConfig();
}

void EventTodoBase::ReadGoal(std::size_t word, std::string_view advice) {
  // Words count from 0 here but from 1 in the message: for "FEED_ANY_ANY x" it names word 2.
  const std::optional<int32_t> goal = ParseInt(Word(word));
  _goal = goal.value_or(0);
  if (!goal)
    Log::Error(Format("Invalid todo config '{0}' config: {1}\n{2}Word {3} is no whole number.",
                      {ConfigID(), Trim(_config.StringConfig), advice, word + 1}));
}

// --- deeds

BasicEventToDo::BasicEventToDo(Container& container) : _interactions(container.Get<InteractionEventManager>()) {}

void BasicEventToDo::Deserialize(std::string_view serialized) {
  const std::optional<int32_t> progress = ParseInt(serialized);
  if (!progress) throw InvalidDataError(Format("The progress of {0} is no number: {1}", {ConfigID(), serialized}));
  _progress = *progress;
}

void BasicEventToDo::Observe(Watch& watch) {
  // The deed is copied when observing starts, so Configure must come before Initialize.
  _interactions.OnEventObserved.Add(watch, [this, deed = Word(0)](std::string_view id, int32_t count) {
    if (id != deed) return;
    const int32_t before = std::exchange(_progress, Sum(_progress, count));
    Report(before, _progress);
  });
}

// --- dogs, levels, posts and packs

SavedGameTodo::SavedGameTodo(Container& container) : _game(container.Get<GameServerData>()) {}

float DogUnlockToDo::CurrentProgress() const { return _game.DogData.ActiveDogs.HasDog(Word(0)) ? 1 : 0; }

float LevelupTodo::CurrentProgress() const { return static_cast<float>(_game.SanctuaryData.Level.Value()); }

void LevelupTodo::Observe(Watch& watch) {
  _game.SanctuaryData.Level.OnValueUpdated.Add(watch, [this](int32_t from, int32_t to) { Report(from, to); });
}

float DogBlogPostsTodo::CurrentProgress() const { return static_cast<float>(_game.ProfileData.UnlockedStories.size()); }

int32_t BuyBundlesTodo::CountPurchases() const {
  int32_t sum = 0;
  for (const auto& pack : _game.GameplayData.SkusPurchased) sum = Sum(sum, pack.V);
  return sum;
}

void BuyBundlesTodo::Observe(Watch& watch) {
  _game.GameplayData.SkusPurchased.OnItemAdded.Add(watch, [this](const auto& pack) {
    // The step is derived from the new total: 4 purchases are reported as 3 to 4.
    if (pack.V > 0) Report(CountPurchases() - 1, CountPurchases());  // the shop also lists packs with none
  });
}

// --- outfits

void DogSkinUnlockTodo::ReadConfig() {
  // "3 DOG001" gives a goal of 3; "Hat01 DOG001" has no number in front, so it means one specific
  // outfit and a goal of 1.
  const std::optional<int32_t> count = ParseInt(Word(0));
  _isSpecific = !count;
  _goal = count.value_or(1);
}

void DogSkinUnlockTodo::Observe(Watch& watch) {
  _game.DogData.OnDogSkinAdded.Add(watch, [this](const std::string&, const std::string&) { Check(); });
  // Catches up with outfits the player already has, which no handler will announce.
  Check();
}

void DogSkinUnlockTodo::Check() {
  // Once complete, the count is frozen, so a later loss of outfits can't undo it.
  if (IsComplete()) return;
  const int32_t before = std::exchange(_progress, CountSkins());
  if (_progress != before) Report(before, _progress);
}

int32_t DogSkinUnlockTodo::CountSkins() const {
  const std::string dogID = Word(1);
  if (!_isSpecific) return dogID.empty() ? _game.DogData.CountAllDogSkins() : _game.DogData.CountDogSkins(dogID);
  if (!dogID.empty()) return _game.DogData.DoesDogHaveSkin(dogID, Word(0)) ? 1 : 0;
  // The 0 returned here stays below the goal of 1, so such a to-do isn't completed.
  Log::Error("No dog ID specified when looking for specific dog skin");
  return 0;
}
