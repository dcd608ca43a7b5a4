/*
 * Plays one visit: it sets the date, enters the game, follows the lessons up to the last of the
 * opening, and then takes turns between doing what is due and resting until the time is over.
 * Arrive has to come first, as it makes the _visit that the later steps work with. The diary
 * carries the results to the next run, and any exception on the way becomes a report of where the
 * keeper got stuck.
 */
#include "tools/drive/keeper/keeper.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/clock.h"
#include "engine/outside/files.h"
#include "tools/drive/keeper/activities/building.h"
#include "tools/drive/keeper/activities/daily_round.h"
#include "tools/drive/script.h"

namespace {

constexpr double BusyStep = 1 / 20.0, IdleStep = 1 / 3.0;                // seconds of a frame
constexpr double TimeToLeave = 7 * 60, VisitLength = 8 * 60, Rest = 30;  // seconds
constexpr double LongestVisit = 3600;
constexpr int32_t MostDaysForALevel = 10;
constexpr const char* LastOfTheOpening = "TUTORIAL_CRAFTING_HURRY";

// Adds one for each story whose state equals the argument, so the same walk counts the told and
// the untold ones.
int32_t CountStories(bool areTold) {
  int32_t count = 0;
  for (const auto& dog : Visit::Game().DogData.ActiveDogs)
    for (const DogYarn* story : dog->GetAllStoryYarns()) count += dog->IsQuestYarnCompleted(story->ID) == areTold;
  return count;
}

}  // namespace

std::string Keeper::LookIn() {
  constexpr std::ptrdiff_t Told = 20;
  try {
    Arrive();
    LearnTheGame();
    Stay();
    Leave();
  } catch (const std::exception& error) {
    // Without a visit there are no deeds to report yet, so the exception goes on unchanged.
    if (!_visit) throw;
    WriteDeeds();
    const auto& deeds = _visit->Deeds();
    throw InvalidOperationError(Format(
        "The keeper is stuck: {0}\n{1}\nIt last did: {2}\nTutorial: {3}\nThe screen: {4}",
        {error.what(), Summary(), Join(std::vector(deeds.end() - std::min(Told, std::ssize(deeds)), deeds.end()), "; "),
         Sight::IsPlayable() ? _script.Do("tutorial") : "", _script.Do("shot " + Files::DataFolder() + "/stuck.png")}));
  }
  return Summary();
}

// The visit is written down first: after a kill the next one follows, later than all that the game has saved.
void Keeper::Arrive() {
  // The index is the count before the increment: the first visit has index 0 here and number 1
  // afterwards. Taking the later of the two times means that the clock isn't set back.
  DateTime::SetUtcNow(std::max(DateTime::UtcNow(), Diary::TimeOfVisit(_diary.Visits++)));
  _diary.Write();
  // Taken before the game is entered, so that entering counts towards the length of the visit.
  _arrival = Clock::RealTime();
  _script.SetStep(BusyStep);
  _script.Do("tutorials on");
  _script.Do("enter");
  _visit.emplace(_script, _diary);
  _activities = DailyRound(*_visit);
}

void Keeper::LearnTheGame() {
  const TutorialData& lessons = Visit::Game().TutorialData;
  if (lessons.IsCompleted("START") && lessons.ActiveTutorials.empty() && !lessons.IsCompleted("FIRST_DOG"))
    throw InvalidOperationError(
        "this game was written without an opening, so it has no kitchen: take one of assets/saves");
  // The condition also notes the level, so that one reached during the opening is recorded while
  // it goes on.
  _visit->Guided.PlayUntil([this] {
    NoteLevel();
    return Visit::Game().TutorialData.IsCompleted(LastOfTheOpening);
  });
}

void Keeper::Stay() {
  // Once IsLeaving is set at the foot of the loop, DoAllThatIsDue runs again before the visit can
  // end, even if it is already past eight minutes.
  for (DoAllThatIsDue(); Seconds() < VisitLength || !_visit->IsLeaving; DoAllThatIsDue()) {
    // Rests end at the next limit: at 410 seconds it rests 10 and not 30, because leaving begins
    // at 420. Past the limit the rest is 0.
    const double rest = std::clamp((_visit->IsLeaving ? VisitLength : TimeToLeave) - Seconds(), 0.0, Rest);
    CheckGame();
    // Longer frames make resting cheap: 30 seconds take 90 of them instead of 600.
    _script.SetStep(IdleStep);
    _script.RunSeconds(rest);
    _script.SetStep(BusyStep);
    _idleSeconds += rest;
    _visit->IsLeaving = Seconds() >= TimeToLeave;
  }
}

void Keeper::DoAllThatIsDue() {
  // What the game itself points to comes first. any_of stops at the first activity that did
  // something and the next turn starts from the top, so the order of _activities is their rank.
  while (_visit->Guided.FollowGame() || std::ranges::any_of(_activities, &Activity::Do)) {
    _visit->Pause();
    CheckGame();
    NoteLevel();
    if (Seconds() > LongestVisit) throw InvalidOperationError("The visit doesn't end");
  }
}

void Keeper::CheckGame() const {
  _script.CheckExceptions();
  if (_script.Game().IsOver()) throw InvalidOperationError("The game was closed");
  if (IsRepeated(_visit->Deeds(), 100)) throw InvalidOperationError("It is led in a circle");
}

void Keeper::NoteLevel() {
  // Only the time since the last call is added, so it may be called at any moment. With 30 new
  // seconds of which 20 were rest, Seconds grows by 30 and BusySeconds by 10.
  const double seconds = Seconds() - std::exchange(_counted, Seconds());
  _diary.SoFar.Seconds += seconds;
  _diary.SoFar.BusySeconds += seconds - std::exchange(_idleSeconds, 0);

  // New entries get the number of this visit: if 3 were listed and 5 are told now, two are added.
  // A lower count cuts off the end.
  _diary.Stories.resize(CountStories(true), _diary.Visits);
  const GameServerData& game = Visit::Game();
  if (!Sight::IsPlayable()) return;  // a new dog's story may be coming
  const auto bench = Sight::Find<WorkshopRecipeManager>();
  // Until the bench is ready the level stays unnoted, and a later call tries again. Two levels
  // gained between calls give one row, for the higher one.
  if (_diary.Level() >= game.SanctuaryData.Level || !bench || !bench->SetupComplete()) return;
  _diary.Levels.push_back({.Level = game.SanctuaryData.Level,
                           .Visits = _diary.Visits,
                           .Dogs = game.DogData.ActiveDogs.Count(),
                           .Stories = static_cast<int32_t>(_diary.Stories.size()),
                           .Materials = _visit->Spare(DogItemTypes::Material),
                           .MaterialsNeeded = Building::MaterialsNeeded(),
                           .Until = _diary.SoFar});
  _diary.Write();
}

// The first game of each level is kept: tools/tester-saves makes the testers' games of them.
void Keeper::Leave() {
  NoteLevel();
  _diary.Untold = CountStories(false);
  _diary.Write();
  WriteDeeds();
  const Diary::Milestone& latest = _diary.Levels.back();
  if (latest.Visits == _diary.Visits)
    Files::Write(Format("{0}/games/{1:00}.json", {Files::DataFolder(), latest.Level}), Visit::Game().ToJson());
  constexpr int32_t MostVisits = MostDaysForALevel * Diary::VisitsADay;
  const double played = _diary.SoFar.Seconds - latest.Until.Seconds;  // a visit may have been cut off, or a long one
  // Both limits have to be passed: more than 50 visits, and more than 50 * 480 = 24000 seconds of
  // play since the latest level.
  if (latest.Level < Diary::HighestLevel && played > MostVisits * VisitLength &&
      _diary.Visits - latest.Visits > MostVisits)
    throw InvalidOperationError(Format("No new level for {0} days", {MostDaysForALevel}));
}

void Keeper::WriteDeeds() const {
  Files::Write(Format("{0}/visits/{1:000}.txt", {Files::DataFolder(), _diary.Visits}), Join(_visit->Deeds(), "\n"));
}

std::string Keeper::Summary() const {
  const GameServerData& game = Visit::Game();
  return Format("level {0} on day {1}, visit {2}: {3:0.0} minutes, {4} dogs, {5:0} loyalty, {6} coins, {7} gems",
                {game.SanctuaryData.Level.Value(), Diary::DayOf(_diary.Visits), _diary.Visits, Seconds() / 60,
                 game.DogData.ActiveDogs.Count(), game.LiveStreamData.TotalCollectedLoyalty, Visit::Coins(),
                 game.Currencies.HardCurrency()});
}

double Keeper::Seconds() const { return Clock::RealTime() - _arrival; }
