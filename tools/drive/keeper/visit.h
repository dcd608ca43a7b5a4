#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "app/state/game_server_data.h"
#include "tools/drive/guided/guided_player.h"
#include "tools/drive/guided/sight.h"
#include "tools/drive/keeper/diary.h"

class QuestInstance;
enum class DogItemTypes : int32_t;
struct DogItem;
struct EmailEntry;

// One visit, as the keeper's activities share it: the way to the screen, the plans for the coins, and what was done.
// A touch is followed by its pause, and answers false when something was in its way; the activity then gives up, and
// is asked again once the screen is clear.
//
//   visit.Say("fetch the letters");
//   if (visit.Tap("ComputerButton") && visit.Tap(row)) ...
class Visit : public Tracked {
 public:
  using Counts = std::map<std::string, int32_t>;  // by item

  Visit(Script& script, Diary& diary);

  GuidedPlayer Guided;
  Finger Hand;
  bool IsLeaving = false;  // the last round, in which everything is made ready for the hours away
  Counts Reserved;         // for a live stream: no dog gets these

  // --- looking
  static const GameServerData& Game();
  static int32_t Coins() { return Game().Currencies.SoftCurrency(); }
  static int32_t Owned(const std::string& itemID) { return Game().Inventory.GetItemCount(itemID); }  // without flavour
  int32_t Spare(const InventoryItem& stack) const;
  int32_t Spare(DogItemTypes type) const;
  static float WorthOf(const DogItem& item);    // the loyalty that it gives in all
  static bool IsAskedFor(const DogItem& item);  // by a letter that hasn't had enough of it
  static std::vector<const DogController*> DogsFromNearest();
  int32_t Number() const { return _diary.Visits; }
  bool IsFirstOfDay() const { return Number() % Diary::VisitsADay == 1; }
  bool IsLastOfDay() const { return Number() % Diary::VisitsADay == 0; }
  bool IsDayForStreams() const { return !_diary.IsLiveWeekly || Diary::DayOf(Number()) % 7 == 1; }

  // --- coins: half of what comes in is for treats and toys, the rest for recipes and the house
  int32_t CareBudget() const;
  int32_t HouseBudget() const { return Coins() - CareBudget(); }
  void PayForCare(const std::function<void()>& purchase);
  static int32_t SpareGems();  // beside what the oven's next place costs

  void WeighLetter(const QuestInstance& quest, const EmailEntry& letter);  // once it is answered

  // --- doing
  void Say(const std::string& deed);          // throws when it is tried again and again
  bool IsFirstTime(const std::string& deed);  // in this visit; then it is said, too
  bool HasDone(const std::string& deed) const;
  const std::vector<std::string>& Deeds() const { return _deeds; }
  // For what a dog or a sofa may be in the way of: it is tried again a little later, but not for ever.
  void PutOff(const std::string& deed);
  bool IsPutOff(const std::string& deed) const;

  static constexpr double UsualPause = 0.7;  // seconds
  void Pause(double seconds = UsualPause);
  bool Tap(const std::string& path, double pause = UsualPause);
  bool Tap(const Handle<Object>& object, double pause = UsualPause);  // scrolls or pans to it first
  bool Reach(const Handle<Object>& object);
  bool GoTo(const DogController& dog);
  bool PanTo(const std::function<Vector2()>& place);
  bool WaitFor(const std::string& path);      // for some seconds, until it can be touched
  bool WatchVideo(const std::string& offer);  // taps the offer's button first
  void HearGuide();
  bool CloseWindows();  // false when one stays

 private:
  void CountCoins(int32_t before, int32_t now);

  Script& _script;
  Diary& _diary;
  std::vector<std::string> _deeds;
  std::map<std::string, double> _putOff;  // until then
};

// Something that a keeper does.
class Activity {
 public:
  explicit Activity(Visit& visit) : _visit(visit) {}
  virtual ~Activity() = default;

  // One thing, begun with no window open. False when there is nothing to do.
  virtual bool Do() = 0;

 protected:
  Visit& _visit;
};
