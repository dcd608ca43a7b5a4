/*
 * Plays one visit to the game, turning between what the game shows and what the character fancies.
 * LookIn arrives and then alternates Act, which does one thing, with Watch, which measures whether
 * the current lesson step moves on. A step that lasts too long first makes the player obedient,
 * and if that doesn't help either, the visit ends with an error or by leaving. The current Visit
 * holds the latest deeds, and BeginAnew moves them to the long list whenever a fresh one starts.
 */
#include "tools/drive/contrary/contrary_player.h"

#include <algorithm>
#include <set>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/clock.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/files.h"
#include "livestream/model/live_stream_executor.h"
#include "tools/drive/contrary/character.h"
#include "tools/drive/keeper/activities/daily_round.h"
#include "tools/drive/script.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// A step may last 90 seconds with distractions. After that the player only follows, and 240
// seconds more without progress end the attempt.
constexpr double LongestDistraction = 90, LongestFollowing = 240;  // seconds for a step
constexpr const char* LastOfTheOpening = "TUTORIAL_CRAFTING_HURRY";
constexpr const char* LastLessons[] = {"COLORS_FEED", "FLAVOURS_FEED", "TUTORIAL_REPLY_MESSAGE"};

const TutorialData& Lessons() { return Visit::Game().TutorialData; }

bool IsOnAir() { return static_cast<bool>(Sight::Find<LiveStreamExecutor>()); }

}  // namespace

bool ContraryPlayer::HasLearntAll() {
  return std::ranges::all_of(LastLessons, [](const char* id) { return Lessons().IsCompleted(id); });
}

void ContraryPlayer::LookIn() {
  const double arrival = Clock::RealTime();
  try {
    Arrive();
    while (!_visit->IsLeaving && !_script.Game().IsOver() && !HasLearntAll()) {
      Act();
      Watch();
    }
  } catch (const std::exception& error) {
    // Any error is thrown again with the player's situation added. The time of such a visit isn't
    // added to the diary.
    throw InvalidOperationError(Format("{0}\n{1}", {error.what(), Describe()}));
  }
  _diary.SoFar.Seconds += Clock::RealTime() - arrival;
}

void ContraryPlayer::Arrive() {
  constexpr double BusyStep = 1 / 20.0, Minutes = 60, Hours = 60 * Minutes;  // seconds
  // Three hours stand here twice and so come up in half of the draws.
  constexpr double Absences[] = {5 * Minutes, 3 * Hours, 3 * Hours, 24 * Hours};
  // Drawn on the first visit too, where it isn't used. Moving it into the condition would shift
  // all later draws of a seed.
  const double absence = Absences[_character.Chance.Next(std::ssize(Absences))];
  if (_diary.Visits > 1) DateTime::SetUtcNow(DateTime::UtcNow() + TimeSpan::FromSeconds(absence));
  _script.SetStep(BusyStep);
  _script.Do("tutorials on");
  _script.Do("enter");
  BeginAnew();
}

// What they have done and put off doesn't count any more.
void ContraryPlayer::BeginAnew() {
  // The deeds must be saved before emplace destroys the visit that holds them. The activities were
  // made from that visit and are cleared before it goes.
  if (_visit) _deeds.insert(_deeds.end(), _visit->Deeds().begin(), _visit->Deeds().end());
  _activities.clear();
  _visit.emplace(_script, _diary);
  _activities = DailyRound(*_visit);
}

// --- what to do next

void ContraryPlayer::Act() {
  const bool isFree = !_isFollowing && Sight::IsPlayable() && !IsOnAir();
  // The order matters: the character draws a number only in a free moment, and a window is tried
  // only once they feel wilful. If one was answered, the turn goes on as shown.
  if (isFree && _character.IsWilful() && !_visit->Guided.AnswerWindow())
    DoAsTheyLike();
  else
    DoAsShown();
}

void ContraryPlayer::DoAsTheyLike() {
  const Habit& habit = _character.NextHabit();
  BeginAnew();
  _visit->Say("UNASKED, " + habit.Name);
  habit.Indulge({_script, *_visit, _character.Chance});
  constexpr int32_t MostEscapes = 20;  // in the end everybody stays for a lesson, or it wouldn't be the game's fault
  // From the 20th visit on this also overrules a habit that wanted to leave. Restlessness is drawn
  // only if the habit hasn't already decided to go.
  _visit->IsLeaving = (_visit->IsLeaving || _character.IsRestless()) && _diary.Visits < MostEscapes;
  _visit->Say("AS SHOWN");
}

void ContraryPlayer::DoAsShown() {
  // A story doesn't count as being stuck, so the time for following starts again.
  if (_visit->Guided.HearStory())
    _followed = Clock::RealTime();  // it took its time
  else if (!Lessons().ActiveTutorials.empty() || !Lessons().IsCompleted(LastOfTheOpening))
    _visit->Guided.ActAsShown();
  else if (!DoWhatIsDue())
    GetReadyToLeave();
}

bool ContraryPlayer::DoWhatIsDue() {
  const auto isAtHome = [] { return Sight::Find<ISceneLoader>()->IsInSanctuary(); };  // a story may be about to begin
  // Stops at the first thing that was done: following the game, then going home, then the first
  // activity that finds work at home.
  const bool hasActed =
      _visit->Guided.FollowGame() || GoHome() || (isAtHome() && std::ranges::any_of(_activities, &Activity::Do));
  // Time has to pass even if nothing was done, so that something new can fall due.
  _visit->Pause();
  return hasActed;
}

// From the garden, into which they may have strayed: all that is due is in the house.
bool ContraryPlayer::GoHome() {
  constexpr const char* Door = "ZoneView/DoorHouse";
  return !Finger::FindShown(Door).empty() && _visit->Tap(Door);
}

void ContraryPlayer::GetReadyToLeave() {
  // Set first, so LookIn ends after this in any case. Until then whatever is still due gets done,
  // unless a lesson begins.
  _visit->IsLeaving = true;
  while (!_script.Game().IsOver() && Lessons().ActiveTutorials.empty() && DoWhatIsDue()) _script.CheckExceptions();
}

// --- whether that leads anywhere

void ContraryPlayer::Watch() {
  // Comes before the check for a playable screen, so errors are noticed during loading and stories
  // too.
  _script.CheckExceptions();
  if (!Sight::IsPlayable()) return;
  const double now = Clock::RealTime();
  // A new step starts the clock again and gives the character their freedom back. A step begun at
  // second 0 leads to following after 90 and to the end at about 330.
  if (const std::string step = _script.Do("tutorial"); std::exchange(_step, step) != step) {
    _stepBegan = now;
    _isFollowing = false;
  } else if (!_isFollowing && now - _stepBegan > LongestDistraction) {
    _followed = now;
    _isFollowing = true;
    // Clears what was put off, so that following starts with everything open to it again.
    BeginAnew();
  }
  if (!_isFollowing || now - _followed < LongestFollowing) return;
  // Only an open lesson makes this a dead end. Without one there is just nothing left to do, and
  // the player leaves.
  if (!Lessons().ActiveTutorials.empty()) throw InvalidOperationError("Dead end: " + _step);
  GetReadyToLeave();
}

std::string ContraryPlayer::Describe() {
  constexpr std::ptrdiff_t Told = 30;
  // Taken before BeginAnew moves these deeds into the long list. The latest ones below are copied
  // before that too, so the two lists in the report don't overlap.
  const std::set<std::string> inVain(_visit->Deeds().begin(), _visit->Deeds().end());
  // At most 30, or all of them if there are fewer.
  const std::vector latest(_deeds.end() - std::min(Told, std::ssize(_deeds)), _deeds.end());
  // Adds the current visit's deeds, so the file holds the complete list.
  BeginAnew();
  Files::Write(Files::DataFolder() + "/deeds.txt", Join(_deeds, "\n"));
  const auto router = Sight::Find<InputController>();
  return Format("{0}\nThe queue: {1}, open: {5}\nLast deeds: {2}\nThen in vain: {3}\nThe screen: {4}",
                {_character.ToString(), Join(Lessons().ActiveTutorials, ", "), Join(latest, "; "),
                 Join(std::vector(inVain.begin(), inVain.end()), "; "),
                 _script.Do("shot " + Files::DataFolder() + "/stuck.png"), router ? NameOf(router->CurrentUI) : ""});
}
